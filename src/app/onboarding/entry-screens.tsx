/** The way into the app: where a learner starts, and who is practising today. */
import helloPicture from '@assets/hello.webp';
import { Redirect, useRouter } from 'expo-router';
import Crown from 'lucide-react-native/icons/crown';
import { Image, Pressable, Text, View } from 'react-native';
import { gradeName } from '@/exercises/core/record/school-grade';
import { type LearnerSummary, readyLearners } from '@/learning/learner/student-state';
import { FittingText } from '@/platform/fitting-text';
import { useReducedMotion } from '@/platform/reduced-motion';
import { AvatarImage, getAvatarOption } from '../state/avatars';
import { useDemo } from '../state/state-provider';
import { BigTitle } from '../ui/big-title';
import { Icon } from '../ui/icon';
import { Back, crownsInWords, Screen } from '../ui/ui-kit';

/**
 * Draws nothing itself. Onboarding is checked first, so a learner who has not finished it goes
 * there even when learnerChosen is already true. Once they are onboarded, learnerChosen decides
 * between the path and the question of who is practising.
 */
export function Index() {
  const { state, learnerChosen } = useDemo();
  if (!state.onboarded) return <Redirect href="/onboarding" />;
  return <Redirect href={learnerChosen ? '/my-path' : '/who'} />;
}

/**
 * Serves two moments. Before anybody has chosen, there is no back button and no highlighted card,
 * even though state already holds a live learner. Afterwards both appear, and the live learner's
 * card is the one that stands out.
 */
export function LearnerPickerScreen() {
  const router = useRouter();
  const { state, learners, learnerChosen, chooseLearner } = useDemo();
  const choose = async (learnerId: string) => {
    // Navigation waits for the switch to finish. If the switch fails, the line below is not
    // reached and the picker stays open.
    await chooseLearner(learnerId);
    // The screens of the chosen learner must be there first.
    setTimeout(() => router.dismissTo('/my-path'), 0);
  };
  // Whoever is being introduced would stay behind, unfinished, in a place that nobody else could have.
  if (!state.onboarded) return <Redirect href="/onboarding" />;
  return (
    <Screen>
      {learnerChosen && <Back />}
      <View className="grow justify-center gap-6 pb-10">
        <Image aria-hidden fadeDuration={0} resizeMode="contain" source={helloPicture} style={mascotSize} />
        <BigTitle lineHeight={39} size={32}>
          ¿Quién va a practicar hoy?
        </BigTitle>
        <View className="flex-row flex-wrap justify-center gap-3">
          {readyLearners(learners).map((learner) => (
            <LearnerCard
              highlighted={learnerChosen && learner.learnerId === state.learnerId}
              key={learner.learnerId}
              learner={learner}
              onPress={() => choose(learner.learnerId)}
            />
          ))}
        </View>
      </View>
    </Screen>
  );
}

/**
 * Declared below the screen that uses it, which works because it is read while rendering, after
 * the whole module has run.
 */
const mascotSize = { width: 120, height: 120, alignSelf: 'center' } as const;

type LearnerCardProps = { learner: LearnerSummary; highlighted: boolean; onPress: () => void };

/**
 * The label joins name, grade and crowns, so that a screen reader tells the whole card as one
 * button. A card takes 46% of the row: two take 92% and leave the rest for the gap, and a third
 * wraps.
 */
function LearnerCard({ learner, highlighted, onPress }: LearnerCardProps) {
  const { name, avatar, activeGrade, crowns } = learner;
  // With reduced motion the card does not move when pressed; the change of opacity still answers
  // the touch.
  const sinks = useReducedMotion() ? '' : 'active:translate-y-px';
  // Both looks change colours and leave the border widths alone, so highlighting a card does not
  // shift its content.
  const look = highlighted ? 'border-brand bg-brand-soft' : 'border-line bg-white';
  return (
    <Pressable
      accessibilityLabel={`${name}, ${gradeName(activeGrade)}, ${crownsInWords(crowns)}`}
      className={`w-[46%] items-center gap-2 rounded-[24px] border-2 border-b-4 px-3 py-5 active:opacity-85 ${look} ${sinks}`}
      onPress={onPress}
      role="button"
    >
      <View className="size-[92px] items-center justify-center rounded-full border border-line bg-white">
        <AvatarImage size={80} source={getAvatarOption(avatar).source} />
      </View>
      <FittingText className="w-full text-center text-xl font-extrabold text-ink" minimumFontScale={0.7}>
        {name}
      </FittingText>
      <View className="flex-row items-center gap-2">
        <Text className="text-base font-bold text-secondary">{activeGrade}.º</Text>
        <Icon color="achievement" filled icon={Crown} size={18} />
        <Text className="text-base font-bold text-achievement-text">{crowns}</Text>
      </View>
    </Pressable>
  );
}
