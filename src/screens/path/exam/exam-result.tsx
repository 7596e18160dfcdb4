/** What a learner sees after a unit exam: whether it was passed, and which steps of the unit to practise again. */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Undo from 'lucide-react-native/icons/undo-2';
import { Image, Pressable, Text, View } from 'react-native';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { OpeningTitle } from '@/app/ui/big-title';
import { Icon } from '@/app/ui/icon';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { spokenTitle } from '@/app/ui/spoken-title';
import { Screen } from '@/app/ui/ui-kit';
import { keepNumbersTogether } from '@/exercise-ui/text/prompt-text';
import { withoutGroups } from '@/exercises/core/numbers/number-format';
import type { ExamOutcome } from '@/learning/practice/exam-practice';
import { examAnswersToPass, type LearningPathExam } from '@/learning/practice/learning-path-exams';
import { saidAs } from '@/platform/screen-reader';
import { CrownReward } from '../common/crown-rewards';
import { ResultBackdrop, ResultSparkles } from '../common/result-decor';
import { ScoreCard } from '../common/score-card';
import { EXAM_COLORS, examEmblem } from '../map/exam-look';

/**
 * Both looks have the same shape, so the screen picks one by `passed` and reads it without further
 * cases. `emblem` goes whole into the style of the round frame, while `near` and `far` are handed
 * to the backdrop.
 */
const looks = {
  passed: {
    emblem: { backgroundColor: EXAM_COLORS.passedBackground, borderColor: EXAM_COLORS.passedBorder },
    near: '#E3F5EA',
    far: '#F0FAF4',
  },
  review: {
    emblem: { backgroundColor: EXAM_COLORS.reviewBackground, borderColor: EXAM_COLORS.reviewBorder },
    near: '#FFE7DC',
    far: '#FFF4EE',
  },
} as const;

type ExamResultProps = {
  exam: LearningPathExam;
  outcome: ExamOutcome;
  onContinue: () => void;
  /**
   * Gets the node id of the topic, not its title. It is called only from rows with a mistake,
   * since a row without one shows no button.
   */
  onPracticeTopic: (nodeId: string) => void;
};

/**
 * Keeps no state and scores nothing itself: the marks, topics and crowns come from `outcome`, and
 * `exam` only adds the titles and the number of answers needed. Where the learner goes next is
 * left to the two callbacks.
 */
export function LearningPathExamResult({ exam, outcome, onContinue, onPracticeTopic }: ExamResultProps) {
  // `crownsEarned` is compared with 0 below instead of being used as a condition by itself,
  // because a bare 0 would be rendered as text outside a Text, which React Native rejects. With no
  // crowns, the top padding that makes room for the reward goes too.
  const { passed, correct, total, topics, crownsEarned } = outcome;
  const look = passed ? looks.passed : looks.review;
  // One sentence serves both the eye and the screen reader, as it is passed to `spokenTitle` and
  // shown as text. The failed wording asks the exam for its pass mark, since the outcome is only
  // read for what was reached.
  const result = passed
    ? `Superaste la unidad «${keepNumbersTogether(exam.unitTitle)}».`
    : `Necesitas ${examAnswersToPass(exam)} respuestas correctas. Puedes repetir el examen cuando quieras.`;
  return (
    <Screen footer={<OnboardingFooterButton label="Continuar al mapa" onPress={onContinue} wide />} spacing={0}>
      <ResultBackdrop far={look.far} near={look.near} />
      {crownsEarned > 0 && <CrownReward count={crownsEarned} />}
      <View className={`grow items-center justify-center gap-3 ${crownsEarned > 0 ? 'pt-16' : ''}`}>
        <View className="rounded-full px-4 py-1.5" style={{ backgroundColor: EXAM_COLORS.background }}>
          <Text
            className="text-center text-sm font-extrabold tracking-wide uppercase"
            style={{ color: EXAM_COLORS.text }}
          >
            {exam.title}
          </Text>
        </View>
        <View aria-hidden className="flex-row items-center gap-4">
          <AnimatedPimu mood={passed ? 'celebrate' : 'think'} size={128} />
          <View className="size-[128px] items-center justify-center rounded-full border-4" style={look.emblem}>
            <Image fadeDuration={0} resizeMode="contain" source={examEmblem} style={emblemSize} />
          </View>
          {passed && <ResultSparkles />}
        </View>
        <View className="items-center gap-1">
          <OpeningTitle lineHeight={34} size={28}>
            {headline(outcome)}
          </OpeningTitle>
          <Text
            className="text-center text-body text-balance text-secondary"
            textBreakStrategy="balanced"
            {...spokenTitle(result)}
          >
            {result}
          </Text>
        </View>
        <ScoreCard correct={correct} total={total} />
        <View className="self-stretch">
          {topics.map((topic) => (
            <TopicRow
              correct={topic.correct}
              key={topic.node.id}
              onPractice={() => onPracticeTopic(topic.node.id)}
              title={topic.node.title}
              total={topic.total}
            />
          ))}
        </View>
      </View>
    </Screen>
  );
}

/**
 * A pass settles the headline at once, whatever the marks. Otherwise the same advice is given,
 * with an encouraging word in front from half of the answers upwards.
 */
function headline({ passed, correct, total }: ExamOutcome): string {
  if (passed) return '¡Aprobaste el examen!';
  const advice = 'Repasa y vuelve a intentarlo';
  // Doubling avoids a fraction for odd totals. With 3 of 8, 6 < 8 gives the plain advice; with 4
  // of 8, 8 < 8 is false and "¡Casi!" is added.
  return 2 * correct < total ? advice : `¡Casi! ${advice}`;
}

/**
 * The frame is 128 wide with a border of 4, which leaves 120 inside, so an emblem of 92 has 14
 * free on each side.
 */
const emblemSize = { width: 92, height: 92 } as const;

type TopicRowProps = { title: string; correct: number; total: number; onPractice: () => void };

/**
 * The icon, its colour and the practice button all hang on one comparison, so they cannot
 * contradict each other.
 */
function TopicRow({ title, correct, total, onPractice }: TopicRowProps) {
  // 3 of 3 gives the check mark and no button; 2 of 3 gives the arrow and the button. A topic with
  // 0 of 0 would count as all right.
  const allRight = correct === total;
  return (
    <View className="min-h-[56px] flex-row items-center gap-2.5 border-b border-line py-1">
      <Icon color={allRight ? 'success' : 'warning'} icon={allRight ? CircleCheck : Undo} size={22} strokeWidth={2.4} />
      <Text
        className="min-w-0 flex-1 text-base font-bold text-balance text-ink"
        textBreakStrategy="balanced"
        {...spokenTitle(title)}
      >
        {title}
      </Text>
      <Text className="text-base font-extrabold text-secondary" {...saidAs(`${correct} de ${total}`)}>
        {correct}/{total}
      </Text>
      {!allRight && (
        <Pressable
          accessibilityLabel={`Practicar ${withoutGroups(title)}`}
          className="min-h-[42px] items-center justify-center rounded-full border border-b-[3px] border-brand-line bg-brand-soft px-3.5 active:bg-brand-tint"
          hitSlop={3}
          onPress={onPractice}
          role="button"
        >
          <Text className="text-base font-extrabold text-brand">Practicar</Text>
        </Pressable>
      )}
    </View>
  );
}
