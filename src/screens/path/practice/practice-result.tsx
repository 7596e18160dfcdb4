/** What a learner sees at the end of a practice: how it went, the crowns it brought, and what to do next. */
import bookPicture from '@assets/learning/objects/book.webp';
import crownPicture from '@assets/welcome/crown.webp';
import { LinearGradient } from 'expo-linear-gradient';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Undo from 'lucide-react-native/icons/undo-2';
import type { ReactNode } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { OpeningTitle } from '@/app/ui/big-title';
import { ExplanationIcon, ListenIcon } from '@/app/ui/explanation-action';
import { Icon } from '@/app/ui/icon';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { spokenTitle } from '@/app/ui/spoken-title';
import { crownsInWords, Screen } from '@/app/ui/ui-kit';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { LOW_BELOW } from '@/exercise-ui/text/page-width';
import type { NodePracticeOutcome } from '@/learning/practice/node-practice';
import { learningPathResultText } from '@/learning/session/practice-results';
import { usePageSize } from '@/platform/page-size';
import { NodeCrowns } from '../common/crown-rewards';
import { ResultBackdrop, ResultSparkles } from '../common/result-decor';
import { ScoreCard } from '../common/score-card';

/** Gold for a perfect practice, blue for any other that passed, orange for one to try again. */
const looks = {
  perfect: { stage: ['#FFD978', '#FFF3CF'], near: '#FFF0C2', far: '#FFF8E3' },
  passed: { stage: ['#DDEFFF', '#F3F9FF'], near: '#E1EFFE', far: '#EFF6FE' },
  failed: { stage: ['#FFD3C2', '#FFF1EA'], near: '#FFE7DC', far: '#FFF4EE' },
} as const;

/** With more questions than this, the dots would be too many to count. */
const MOST_DOTS = 12;

/**
 * The two optional callbacks decide what is offered: without one, its button is left out.
 * `explainHasAudio` and `easierQuestionCount` only change what those buttons show or say.
 */
type PracticeResultProps = {
  nodeTitle: string;
  outcome: NodePracticeOutcome;
  onContinue: () => void;
  /** Opens what explains the first exercise that was missed. */
  onExplain?: (() => void) | undefined;
  explainHasAudio?: boolean | undefined;
  onPracticeEasier?: (() => void) | undefined;
  /** How many questions the easier practice has. */
  easierQuestionCount: number;
};

/**
 * Everything shown follows from `outcome` and the page size. A passed practice has the node's
 * title above the mascot; a failed one has it below the score, together with the help buttons. On
 * a low page the mascot moves beside the words and the help moves into the footer.
 */
export function LearningPathPracticeResult({
  nodeTitle,
  outcome,
  onContinue,
  onExplain,
  explainHasAudio = false,
  onPracticeEasier,
  easierQuestionCount,
}: PracticeResultProps) {
  const { passed, allCorrect, correct, total, crownsEarned, nodeCrowns, crownMaximum } = outcome;
  // `allCorrect` matters only once the practice has passed; a failed one is orange in any case.
  const look = looks[passed ? (allCorrect ? 'perfect' : 'passed') : 'failed'];
  const { headline, message } = learningPathResultText(outcome);
  // Exactly one of two things tells about crowns: this row inside the score card, or the strip
  // with `crownLine` below it. A failed practice gets the strip even if the node has crowns from
  // before.
  const showsCrownRow = passed && nodeCrowns > 0 && crownMaximum > 0;
  // The font scale raises the limit for a low page only after a failed practice: at a scale of 1.5
  // the page counts as low below one and a half times `LOW_BELOW`. After a passed one the limit
  // stays as it is.
  const { height, fontScale } = usePageSize();
  // Pimu then stands beside the words. Under a practice that did not pass there is more to read, also in larger letters.
  const low = height < LOW_BELOW * (passed ? 1 : fontScale);
  // The division applies only to the sizes of a page that is not low, so larger letters make the
  // mascot smaller and leave room for the text. A page 820 high gives 204 at a font scale of 1 and
  // 102 at a scale of 2. Below that height, a passed practice starts from 164 and a failed one
  // from 128. A low page takes 84 whatever the scale.
  const stageSize = low ? 84 : (height >= 820 ? 204 : passed ? 164 : 128) / fontScale;
  // Built once and placed in one of two spots, the footer if the page is low and the page itself
  // otherwise. It is false or undefined when the practice passed or there is nothing to offer, and
  // React then renders nothing.
  const help = !passed && (onExplain || onPracticeEasier) && (
    <View className="flex-row gap-3 self-stretch">
      {onExplain && (
        <ResultHelpButton
          accessibilityLabel={`Ver explicación del ejercicio que fallaste${explainHasAudio ? '. También puedes escucharla.' : ''}`}
          highlighted
          icon={
            <>
              <ExplanationIcon />
              {explainHasAudio && <ListenIcon size={24} />}
            </>
          }
          label="Ver explicación"
          onPress={onExplain}
        />
      )}
      {onPracticeEasier && (
        <ResultHelpButton
          accessibilityLabel={`Practicar más fácil, ${easierQuestionCount} preguntas`}
          icon={<Icon color="brand" icon={Undo} size={26} strokeWidth={2.4} />}
          label="Practicar más fácil"
          onPress={onPracticeEasier}
        />
      )}
    </View>
  );
  // The footer's divider appears under the same two conditions that bring help buttons into the
  // footer: a low page and a practice that did not pass.
  return (
    <Screen
      footer={
        <View className="gap-3">
          {/* On the page itself, it would lie below the edge. */}
          {low && help}
          <OnboardingFooterButton label="Continuar al mapa" onPress={onContinue} wide />
        </View>
      }
      footerDivider={low && !passed}
      spacing={0}
    >
      <ResultBackdrop far={look.far} near={look.near} />
      <View className={`grow items-center justify-center ${low ? 'gap-2' : 'gap-3'}`}>
        <View className="rounded-full border border-line bg-white px-4 py-1.5">
          <Text className="text-sm font-bold text-secondary">Resultado de la práctica</Text>
        </View>
        {passed && (
          <NodeLabel title={nodeTitle}>
            <View className="flex-row items-center gap-1.5 rounded-full bg-success-soft px-3 py-1">
              <Icon color="success" icon={CircleCheck} size={17} strokeWidth={2.5} />
              <Text className="text-sm font-extrabold text-success">Superado</Text>
            </View>
          </NodeLabel>
        )}
        <View className={`items-center gap-3 ${low ? 'flex-row self-stretch' : ''}`}>
          <MascotStage colors={look.stage} passed={passed} size={stageSize} />
          <View className={`items-center gap-1 ${low ? 'flex-1' : ''}`}>
            <OpeningTitle lineHeight={low ? 29 : 34} size={low ? 24 : 28}>
              {headline}
            </OpeningTitle>
            <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
              {message}
            </Text>
          </View>
        </View>
        <ScoreCard correct={correct} total={total}>
          {total <= MOST_DOTS && <ScoreDots correct={correct} total={total} />}
          {showsCrownRow && <NodeCrowns earned={crownsEarned} maximum={crownMaximum} total={nodeCrowns} />}
        </ScoreCard>
        {!showsCrownRow && (
          <View className="flex-row items-center justify-center gap-2.5 self-stretch rounded-control bg-achievement-soft px-4 py-1.5">
            <Image aria-hidden fadeDuration={0} resizeMode="contain" source={crownPicture} style={crownSize} />
            <Text
              className="shrink text-base font-bold text-balance text-achievement-text"
              textBreakStrategy="balanced"
            >
              {crownLine(outcome)}
            </Text>
          </View>
        )}
        {!passed && (
          <NodeLabel title={nodeTitle}>
            <View className="flex-row items-center gap-1.5 rounded-full bg-warning-soft px-3 py-1">
              <Image aria-hidden fadeDuration={0} resizeMode="contain" source={bookPicture} style={bookSize} />
              <Text className="text-sm font-extrabold text-warning">Para repasar</Text>
            </View>
          </NodeLabel>
        )}
        {!low && help}
      </View>
    </Screen>
  );
}

const crownSize = { width: 28, height: 28 } as const;
const bookSize = { width: 20, height: 20 } as const;

/**
 * The order of the checks matters: a node without crowns must be caught first, or it would be told
 * that it has 0 of them. With 2 of 3 crowns and none new, the line reads "Tienes 2 de 3 coronas en
 * este paso." With new ones, it names the gain first and then the same total.
 */
function crownLine({ nodeCrowns, crownMaximum, crownsEarned }: NodePracticeOutcome): string {
  if (nodeCrowns === 0 || crownMaximum === 0) return 'Acierta más de la mitad para ganar coronas.';
  if (crownsEarned === 0) return `Tienes ${nodeCrowns} de ${crownMaximum} coronas en este paso.`;
  return `Ganaste ${crownsInWords(crownsEarned)}. Tienes ${nodeCrowns} de ${crownMaximum}.`;
}

/**
 * The title and its badge share a row, and the badge wraps below when the title is too long for
 * both.
 */
function NodeLabel({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View className="flex-row flex-wrap items-center justify-center gap-2">
      <Text
        className="text-center text-lg font-extrabold text-balance text-ink"
        textBreakStrategy="balanced"
        {...spokenTitle(title)}
      >
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * `size` is the side of the square stage, with the font scale already taken into account by the
 * caller.
 */
type MascotStageProps = { colors: readonly [string, string]; passed: boolean; size: number };

/**
 * The mascot takes 84 percent of the stage, about 171 of 204, which leaves a rim of the gradient
 * around it. The sparkles are a sibling that follows the gradient, so they are drawn over it and
 * are not laid out by its centring.
 */
function MascotStage({ colors, passed, size }: MascotStageProps) {
  return (
    <View>
      <LinearGradient colors={colors} style={[stage, { width: size, height: size }]}>
        <AnimatedPimu mood={passed ? 'celebrate' : 'think'} size={0.84 * size} />
      </LinearGradient>
      {passed && <ResultSparkles />}
    </View>
  );
}

/**
 * The radius is half of 204, the size on a tall page at a font scale of 1. Smaller stages are
 * round as well, because a radius beyond half the side is cut down to it: 84 gives 42. If the
 * stage is made larger, this has to grow with it.
 */
const stage = { borderRadius: 102, alignItems: 'center', justifyContent: 'center' } as const;

/** How many, not which ones. */
function ScoreDots({ correct, total }: { correct: number; total: number }) {
  // Places count from 0, so with 3 correct of 5 the places 0, 1 and 2 are green and the last two
  // grey. The dots are hidden from screen readers, which would find no words in them.
  return (
    <View aria-hidden className="flex-row flex-wrap justify-center gap-1.5">
      {drawTimes(total, (place) => (
        <View className={`size-[14px] rounded-full ${place < correct ? 'bg-success' : 'bg-line'}`} />
      ))}
    </View>
  );
}

/**
 * `accessibilityLabel` carries what the short visible label leaves out, such as the number of
 * questions or that the explanation can be heard.
 */
type ResultHelpButtonProps = {
  icon: ReactNode;
  label: string;
  accessibilityLabel: string;
  onPress: () => void;
  highlighted?: boolean;
};

/**
 * Both looks share one shape, and `highlighted` changes only the colours. The practice result sets
 * it for the explanation, so that this button stands out from the easier practice.
 */
function ResultHelpButton({ icon, label, accessibilityLabel, onPress, highlighted = false }: ResultHelpButtonProps) {
  const look = highlighted
    ? 'border-brand-line bg-brand-soft active:bg-brand-tint'
    : 'border-interactive bg-white active:bg-subtle';
  // `flex-1` lets two buttons share the row equally, while one alone fills it. The icons are
  // hidden from screen readers because the label of the whole button already speaks for them.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      className={`min-h-[84px] flex-1 items-center justify-center gap-1.5 rounded-card border border-b-4 px-2 py-3 ${look}`}
      onPress={onPress}
      role="button"
    >
      <View aria-hidden className="flex-row items-center gap-1.5">
        {icon}
      </View>
      <Text className="text-center text-base font-extrabold text-brand">{label}</Text>
    </Pressable>
  );
}
