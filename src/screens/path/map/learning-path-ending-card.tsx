/** What stands under the map: that more is coming, what to strengthen first, or that everything there is has been done. */
import celebratePicture from '@assets/celebrate.webp';
import learnPicture from '@assets/learn.webp';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Hourglass from 'lucide-react-native/icons/hourglass';
import { Image, Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { spokenTitle } from '@/app/ui/spoken-title';
import type { LearningPathEnding } from '@/learning/practice/learning-path-exams';
import { withSmallInitial } from '@/learning/small-initial';
import { FittingText } from '@/platform/fitting-text';

type EndingCardProps = { ending: LearningPathEnding; onOpen: (stopId: string) => void };

/**
 * An open path gets a small badge that cannot be tapped. The other endings get a card, whose
 * button, if there is one, hands its stop to onOpen.
 */
export function LearningPathEndingCard({ ending, onOpen }: EndingCardProps) {
  // Returning here also narrows the type: messageFor does not accept an open ending, so this check
  // has to stay before that call.
  if (ending.kind === 'open') {
    return (
      <View
        accessibilityLabel="Próxima unidad, pronto"
        accessible
        className="min-h-[44px] flex-row items-center gap-2 self-center rounded-full border-2 border-dashed border-interactive bg-white/70 px-4"
        role="img"
      >
        <Icon color="secondary" icon={Hourglass} size={18} />
        <Text className="text-base font-bold text-secondary">Próxima unidad · pronto</Text>
      </View>
    );
  }
  const { title, text, action } = messageFor(ending);
  // Decides the look as well as the picture: on a complete path the button is only outlined, as
  // winning more crowns is optional, while a stop to repeat gets the filled one.
  const complete = ending.kind === 'complete';
  return (
    <View className="gap-4 rounded-[24px] border border-b-4 border-line bg-white p-5">
      <View className="flex-row items-center gap-4">
        <Image
          accessibilityLabel="Pimu"
          fadeDuration={0}
          resizeMode="contain"
          source={complete ? celebratePicture : learnPicture}
          style={pictureSize}
        />
        <Text
          aria-level={2}
          className="flex-1 text-[21px] leading-[26px] text-balance text-ink"
          role="heading"
          style={onboardingTitleStyle}
        >
          {title}
        </Text>
      </View>
      <Text className="text-body text-pretty text-secondary" {...spokenTitle(text)}>
        {text}
      </Text>
      {action && (
        <Pressable
          accessibilityLabel={action.label}
          className={`min-h-[56px] flex-row items-center justify-center gap-1.5 rounded-full px-5 ${complete ? 'border-2 border-b-4 border-brand bg-white active:bg-brand-soft' : 'border-b-4 border-brand-pressed bg-brand active:bg-brand-pressed'}`}
          onPress={() => onOpen(action.stopId)}
          role="button"
        >
          <FittingText
            className={`shrink text-lg font-bold ${complete ? 'text-brand' : 'text-white'}`}
            minimumFontScale={0.8}
          >
            {action.label}
          </FittingText>
          <Icon color={complete ? 'brand' : 'white'} icon={ChevronRight} size={22} strokeWidth={3} />
        </Pressable>
      )}
    </View>
  );
}

const pictureSize = { width: 72, height: 76 } as const;

/**
 * Without an action the card shows its text and no button.
 */
type Message = { title: string; text: string; action?: { label: string; stopId: string } };

/**
 * Chooses the words and the target together, so that the button always leads to the stop that the
 * text speaks of.
 */
function messageFor(ending: Exclude<LearningPathEnding, { kind: 'open' }>): Message {
  if (ending.kind === 'complete') {
    const title = '¡Completaste todo lo que hay por ahora!';
    const text = 'Pimu está preparando la próxima unidad.';
    // No node is named for more crowns, so the learner is just told that the next unit is coming.
    // With a node, the same text goes on with the offer and the button opens that node.
    if (ending.crownNodeId === undefined) return { title, text };
    return {
      title,
      text: `${text} Si quieres, puedes ganar las coronas que faltan.`,
      action: { label: 'Ganar más coronas', stopId: ending.crownNodeId },
    };
  }
  // What remains is a path walked to its end with one stop still to strengthen; exam tells which
  // kind of stop it is.
  const { exam, stopId } = ending;
  const title = '¡Ya recorriste todo el camino!';
  // Both branches open stopId and differ in wording. An exam's title continues the sentence after
  // "el", so its initial is adapted, while a node's title is quoted in «» and stays as written.
  return exam
    ? {
        title,
        text: `Antes de la próxima unidad, vamos a intentar otra vez el ${withSmallInitial(ending.title)}.`,
        action: { label: 'Repetir el examen', stopId },
      }
    : {
        title,
        text: `Antes de la próxima unidad, vamos a reforzar «${ending.title}».`,
        action: { label: 'Repasar ahora', stopId },
      };
}
