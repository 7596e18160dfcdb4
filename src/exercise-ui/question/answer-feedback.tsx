/** The card under a checked answer: praise, encouragement for a second try, or the right answer and the way to it. */
import type { LucideIcon } from 'lucide-react-native';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import { Pressable, Text, View } from 'react-native';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { ExplanationIcon, ListenIcon } from '@/app/ui/explanation-action';
import { Icon } from '@/app/ui/icon';
import type { Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { saidAs } from '@/platform/screen-reader';
import { selectionMistake, spokenAnswer } from './correct-answer';
import { CorrectAnswerReveal, FEEDBACK_GROWTH, MultipleSelectionMistake } from './correct-answer-reveal';
import type { FeedbackState } from './question-flow';

const right = {
  border: '#9BD8B3',
  ground: '#EAF7EF',
  disc: '#D4EFDE',
  icon: '#16834A',
  divider: '#A9D9B9',
  title: '#126B3B',
  body: '#315542',
} as const;

/**
 * Both the second try and the solution use this palette, and Invitation takes its title colour
 * from here.
 */
const notYet = {
  border: '#EACB84',
  ground: '#FFF8E8',
  disc: '#FCEBC2',
  icon: '#946000',
  divider: '#E8CF91',
  title: '#76500B',
  body: '#5F4B28',
} as const;

/**
 * The record has to name each FeedbackState, so a new state does not compile until it has a look.
 */
const looks: Record<FeedbackState, { palette: typeof right | typeof notYet; icon: LucideIcon; iconSize: number }> = {
  correct: { palette: right, icon: CircleCheck, iconSize: 25 },
  'guided-retry': { palette: notYet, icon: RotateCcw, iconSize: 23 },
  solution: { palette: notYet, icon: Lightbulb, iconSize: 24 },
};

/**
 * Without onHelp none of the other fields has any effect: no way to the explanation is drawn.
 */
export type HelpOffer = {
  onHelp?: (() => void) | undefined;
  /** The learner keeps failing at this: the explanation is offered in words. */
  offerHelp?: boolean | undefined;
  /** The learner has never seen an explanation: the mascot introduces it. */
  introduceHelp?: boolean | undefined;
  helpHasAudio?: boolean | undefined;
};

type AnswerFeedbackProps = HelpOffer & {
  exercise: Exercise;
  response?: ExerciseResponse | undefined;
  state: FeedbackState;
  /** There is little room: praise is one line, and what the options on the page show already is not said again. */
  brief?: boolean;
};

/**
 * The state picks the look and the title, and decides which parts follow the title. Only the
 * solution state looks into the response, to tell which options were missed or wrong; the other
 * two depend on the state, the exercise type and brief.
 */
export function AnswerFeedback({ exercise, response, state, brief = false, ...help }: AnswerFeedbackProps) {
  const { palette, icon: StateIcon, iconSize } = looks[state];
  const mistake = state === 'solution' ? selectionMistake(exercise, response) : undefined;
  // Only the options of a multiple-choice exercise can show the answer on the page; for the other
  // types the card still has to spell it out, even when brief.
  const shownOnPage = brief && state === 'solution' && exercise.type === 'multiple-choice';
  // With neither the answer nor a way to the explanation below it, the title is all there is, so
  // it has to point to the options itself.
  const hasOnlyTitle = shownOnPage && !help.onHelp;
  const oneLine = brief && state === 'correct';
  // Only fraction-input is asked for hints; they appear as one line, numerator first, and only in
  // the guided retry.
  const hints = exercise.type === 'fraction-input' ? exercise.hints : undefined;
  // With 4 and 8 correct, choosing only 4 leaves wrong empty and gives "Casi."; choosing 6 gives
  // "Vamos a verlo." Without a mistake the optional chain yields undefined, which is not 0, so
  // that case also ends at "Vamos a verlo." When the title stands alone, a mistake means that
  // several answers were asked for, hence the plural.
  const titles: Record<FeedbackState, string> = {
    correct: '¡Muy bien!',
    'guided-retry': 'Inténtalo otra vez.',
    solution: hasOnlyTitle
      ? `Mira ${mistake ? 'las respuestas correctas' : 'la respuesta correcta'}.`
      : mistake?.wrong.length === 0
        ? 'Casi.'
        : 'Vamos a verlo.',
  };
  // Where the answer is left to the options on the page, a screen reader still hears it, because
  // spokenAnswer is added to the spoken title. Otherwise the mistake comes first and the full
  // answer after it, unless the mistake is marked plain.
  return (
    <View
      className={`w-full flex-row gap-3 rounded-[18px] border px-3.5 ${oneLine ? 'py-1' : 'py-3'}`}
      style={{ borderColor: palette.border, backgroundColor: palette.ground }}
    >
      <View
        aria-hidden
        className={`items-center justify-center self-center rounded-full ${oneLine ? 'size-[28px]' : 'size-[42px]'}`}
        style={{ backgroundColor: palette.disc }}
      >
        <StateIcon color={palette.icon} size={oneLine ? 20 : iconSize} strokeWidth={2.3} />
      </View>
      <View className="w-px self-stretch" style={{ backgroundColor: palette.divider }} />
      <View className="min-w-0 flex-1 justify-center gap-1.5">
        <Text
          {...(shownOnPage && saidAs(`${titles[state]} ${spokenAnswer(exercise)}`))}
          className="text-[19px] leading-[24px] font-extrabold"
          maxFontSizeMultiplier={FEEDBACK_GROWTH}
          style={{ color: palette.title }}
        >
          {titles[state]}
        </Text>
        {state === 'correct' && !oneLine ? <Body color={palette.body} text="¡Buen trabajo! Sigue así." /> : null}
        {state === 'guided-retry' ? (
          <>
            <Body color={palette.body} text="Tómate tu tiempo y prueba de nuevo." />
            {hints ? <Body color={palette.body} text={`${hints.numerator} ${hints.denominator}`} /> : null}
          </>
        ) : null}
        {state === 'solution' ? (
          <>
            {mistake && !shownOnPage ? <MultipleSelectionMistake mistake={mistake} /> : null}
            {mistake?.plain || shownOnPage ? null : <CorrectAnswerReveal exercise={exercise} />}
            <WayToExplanation {...help} />
          </>
        ) : null}
      </View>
    </View>
  );
}

function Body({ color, text }: { color: string; text: string }) {
  return (
    <Text className="text-[16px] leading-[22px] font-normal" maxFontSizeMultiplier={FEEDBACK_GROWTH} style={{ color }}>
      {text}
    </Text>
  );
}

/**
 * Three forms of the same action, from the most to the least prominent. The order of the checks
 * matters: a learner to whom help is both introduced and offered gets only the introduction.
 */
function WayToExplanation({ onHelp, offerHelp, introduceHelp, helpHasAudio = false }: HelpOffer) {
  if (!onHelp) return null;
  if (introduceHelp) {
    return (
      <View className="gap-2">
        <View className="flex-row items-center gap-2">
          <AnimatedPimu accessibilityLabel="Pimu" mood="think" size={56} />
          <Invitation text="Cuando algo no salga, yo te lo explico." />
        </View>
        <FeedbackHelpButton hasAudio={helpHasAudio} onPress={onHelp} />
      </View>
    );
  }
  if (offerHelp) {
    return (
      <View className="gap-2">
        <Invitation text="Esto cuesta un poco. ¿Vemos cómo se hace?" />
        <FeedbackHelpButton hasAudio={helpHasAudio} onPress={onHelp} />
      </View>
    );
  }
  // The link is at least 32 high, and hitSlop adds 8 above and 8 below, so a touch area of 48
  // matches the height of FeedbackHelpButton.
  return (
    <Pressable
      accessibilityLabel="¿Por qué? Ver explicación"
      className="min-h-[32px] flex-row items-center gap-0.5 self-start active:opacity-75"
      hitSlop={8}
      onPress={onHelp}
      role="button"
    >
      <Text className="shrink text-[16px] font-bold text-brand" maxFontSizeMultiplier={FEEDBACK_GROWTH}>
        ¿Por qué? Ver explicación
      </Text>
      <Icon color="brand" icon={ChevronRight} size={18} />
    </Pressable>
  );
}

/**
 * The colour is fixed rather than passed in, because invitations appear only in the solution card,
 * which has the notYet palette.
 */
function Invitation({ text }: { text: string }) {
  return (
    <Text
      className="shrink text-[16px] leading-[22px] font-bold"
      maxFontSizeMultiplier={FEEDBACK_GROWTH}
      style={{ color: notYet.title }}
    >
      {text}
    </Text>
  );
}

const HELP_INK = '#5A3A00';

/**
 * The hint and the listening icon appear together or not at all, so a screen reader learns of the
 * audio just as the eye does. The arrow is hidden from it as mere decoration.
 */
export function FeedbackHelpButton({ onPress, hasAudio }: { onPress: () => void; hasAudio: boolean }) {
  return (
    <Pressable
      accessibilityHint={hasAudio ? 'También puedes escucharla.' : undefined}
      accessibilityLabel="Ver explicación"
      className="min-h-[48px] flex-row items-center gap-1.5 self-start rounded-full border border-b-[3px] border-[#D99A12] bg-[#F9C85A] px-3.5 py-1 active:bg-[#F4B740]"
      onPress={onPress}
      role="button"
    >
      <ExplanationIcon color={HELP_INK} />
      <Text
        className="shrink text-[16px] font-extrabold"
        maxFontSizeMultiplier={FEEDBACK_GROWTH}
        style={{ color: HELP_INK }}
      >
        Ver explicación
      </Text>
      {hasAudio ? <ListenIcon /> : null}
      <ChevronRight aria-hidden color={HELP_INK} size={18} />
    </Pressable>
  );
}
