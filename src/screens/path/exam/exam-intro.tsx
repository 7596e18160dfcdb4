/** What a learner sees before a unit exam: what it asks, how it works and the crowns it can bring. */

import crownPicture from '@assets/welcome/crown.webp';
import Check from 'lucide-react-native/icons/check';
import { useEffect } from 'react';
import { Image, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { AnimatedPimu } from '@/app/pimu/animated-pimu';
import { OpeningTitle } from '@/app/ui/big-title';
import { Icon } from '@/app/ui/icon';
import { spokenTitle } from '@/app/ui/spoken-title';
import { crownsInWords } from '@/app/ui/ui-kit';
import { keepNumbersTogether } from '@/exercise-ui/text/prompt-text';
import { nameInSentence } from '@/learning/learner/learner-name';
import {
  type ExamResult,
  type LearningPathProgress,
  learningPathNodePracticeStatus,
  type NodePracticeStatus,
} from '@/learning/path/learning-path-progress';
import { examAnswersToPass, examQuestionCount, type LearningPathExam } from '@/learning/practice/learning-path-exams';
import { useReducedMotion } from '@/platform/reduced-motion';
import { EXAM_COLORS, examEmblem } from '../map/exam-look';
import { learningPathLandmarkPresentationForNode } from '../map/landmarks';

/**
 * Draws the page before a unit exam from the exam itself, the learner's progress on the path and
 * an earlier result, if there is one. The status of each node in the exam feeds the heading, the
 * spoken summary and the row of round steps, while the number of questions gives both a rule tile
 * and the crowns still to be won. Nothing here begins the exam: `starting` only changes the
 * mascot's mood. The steps and the emblem each run their own animation and stand still with
 * reduced motion.
 */
const SOFT_VIOLET = '#D9D0F7';

type ExamIntroProps = {
  exam: LearningPathExam;
  progress: LearningPathProgress;
  /** The exam's record, once it has been taken. */
  previous: ExamResult | undefined;
  /** The learner's name; may be empty. */
  name: string;
  /** The exam is about to begin. */
  starting: boolean;
};

export function LearningPathExamIntro({ exam, progress, previous, name, starting }: ExamIntroProps) {
  // The order of the exam's nodes is also the order in which the steps are drawn and pop in.
  const steps = exam.nodes.map(({ id }) => ({ id, status: learningPathNodePracticeStatus(progress, id) }));
  const passedCount = steps.filter(({ status }) => status === 'passed').length;
  // A failed step counts as little as an unstarted one: the heading changes only when every step
  // is passed.
  const allPassed = passedCount === steps.length;
  const questionCount = examQuestionCount(exam);
  // Each question can bring one crown, and those won earlier are taken off: 12 questions with 5
  // crowns already won leave 7. Without an earlier result nothing is taken off, and at zero the
  // whole line about crowns disappears.
  const crownsLeft = questionCount - (previous?.crowns ?? 0);
  return (
    <View className="grow justify-evenly gap-4">
      <View
        className="items-center gap-1 rounded-[24px] border border-b-4 px-4 pt-4 pb-4"
        style={{ backgroundColor: EXAM_COLORS.background, borderColor: SOFT_VIOLET }}
      >
        <View className="flex-row items-center justify-center gap-4">
          <AnimatedPimu mood={starting ? 'celebrate' : 'think'} size={128} />
          <ExamEmblem />
        </View>
        <OpeningTitle lineHeight={34} size={28}>
          {exam.title}
        </OpeningTitle>
        <Text
          className="text-center text-lg font-bold text-balance"
          style={{ color: EXAM_COLORS.text }}
          textBreakStrategy="balanced"
          {...spokenTitle(exam.unitTitle)}
        >
          {keepNumbersTogether(exam.unitTitle)}
        </Text>
        {previous && <Text className="text-center text-base text-secondary">{resultSoFar(previous)}</Text>}
      </View>
      <View className="gap-3">
        <Text className="text-center text-lg font-extrabold text-ink">
          {allPassed ? `¡Ya recorriste todo esto${name && `, ${nameInSentence(name)}`}!` : 'Esto entra en el examen'}
        </Text>
        <View
          accessibilityLabel={`${passedCount} de ${steps.length} pasos de la unidad superados.`}
          accessible
          className="flex-row flex-wrap justify-center gap-2.5"
          role="img"
        >
          {steps.map(({ id, status }, index) => (
            <UnitStep delay={250 + index * 110} key={id} nodeId={id} status={status} />
          ))}
        </View>
      </View>
      <View className="gap-4">
        <View className="flex-row gap-2.5">
          <RuleTile label="preguntas" value={`${questionCount}`} />
          <RuleTile label="para aprobar" value={`${examAnswersToPass(exam)}`} />
          <RuleTile label="sin ayudas" value="Tú" />
        </View>
        {crownsLeft > 0 && (
          <View className="flex-row items-center justify-center gap-2">
            <Image aria-hidden fadeDuration={0} resizeMode="contain" source={crownPicture} style={crownSize} />
            <Text className="shrink text-base font-bold text-achievement-text">
              {previous?.crowns
                ? `Puedes ganar ${crownsInWords(crownsLeft)} más`
                : `Gana hasta ${crownsInWords(crownsLeft)}`}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const crownSize = { width: 30, height: 30 } as const;

/**
 * Whether the exam counts as passed depends on `passedAt` alone, so a weaker last attempt does not
 * take the pass out of the text. Until then, the score of the last attempt is shown.
 */
function resultSoFar({ passedAt, bestCorrect, lastCorrect, lastTotal }: ExamResult): string {
  return passedAt === undefined
    ? `La última vez: ${lastCorrect} de ${lastTotal}.`
    : `Ya lo aprobaste. Tu mejor resultado: ${bestCorrect} de ${lastTotal}.`;
}

// A step of the unit -------------------------------------------------------------------------------

const stepLooks: Record<NodePracticeStatus, { borderColor: string; backgroundColor: string }> = {
  passed: { borderColor: EXAM_COLORS.passedBorder, backgroundColor: EXAM_COLORS.passedBackground },
  failed: { borderColor: EXAM_COLORS.reviewBorder, backgroundColor: EXAM_COLORS.reviewBackground },
  unstarted: { borderColor: '#C7DBED', backgroundColor: '#FFFFFF' },
};

/** Pops in after its delay, in milliseconds. */
function UnitStep({ nodeId, status, delay }: { nodeId: string; status: NodePracticeStatus; delay: number }) {
  const still = useReducedMotion();
  // Starting at zero keeps the step hidden through its delay; otherwise it would stand there in
  // full and then vanish to pop in.
  const scale = useSharedValue(still ? 1 : 0);
  // The scale overshoots to 1.15 on its way, so the opacity taken from it is capped at 1.
  const pop = useAnimatedStyle(() => ({
    opacity: Math.min(1, scale.get()),
    transform: [{ scale: scale.get() }],
  }));
  useEffect(() => {
    if (still) {
      // Reduced motion can be switched on after mounting, when the scale may still be at zero or
      // halfway; without this the step could stay invisible.
      scale.set(1);
      return;
    }
    // The fourth step, with index 3, waits 250 + 3 * 110 = 580 ms, then grows for 180 ms and
    // settles for 140 ms. The next one starts 110 ms after it, so neighbouring pops overlap.
    scale.set(withDelay(delay, withSequence(withTiming(1.15, { duration: 180 }), withTiming(1, { duration: 140 }))));
    // No reset is needed here, because the next run of the effect either sets the full size or
    // starts a new pop.
    return () => cancelAnimation(scale);
  }, [still, delay, scale]);
  return (
    <Animated.View style={pop}>
      <View className="size-[56px] items-center justify-center rounded-full border-[3px]" style={stepLooks[status]}>
        <Image
          fadeDuration={0}
          resizeMode="contain"
          source={learningPathLandmarkPresentationForNode(nodeId).source}
          style={[landmarkSize, status === 'unstarted' && faded]}
        />
      </View>
      {status === 'passed' && (
        <View
          className="absolute -top-1 -right-1 size-[22px] items-center justify-center rounded-full border-2 border-white"
          style={{ backgroundColor: EXAM_COLORS.passedText }}
        >
          <Icon color="white" icon={Check} size={13} strokeWidth={4} />
        </View>
      )}
    </Animated.View>
  );
}

const landmarkSize = { width: 34, height: 34 } as const;
const faded = { opacity: 0.45 } as const;

// The emblem ---------------------------------------------------------------------------------------

const SHINE_TRAVEL = 80;

/** Floats, and a shine crosses it now and then. */
function ExamEmblem() {
  const still = useReducedMotion();
  const lift = useSharedValue(0);
  // At this distance the tilted band lies wholly outside the round frame, which clips it, so it is
  // unseen between crossings.
  const shine = useSharedValue(-SHINE_TRAVEL);
  const floating = useAnimatedStyle(() => ({ transform: [{ translateY: lift.get() }] }));
  // The shift stands before the rotation, so the band moves level across the emblem; the other way
  // round, it would slide along its own tilted axis.
  const crossing = useAnimatedStyle(() => ({ transform: [{ translateX: shine.get() }, { rotate: '20deg' }] }));
  useEffect(() => {
    if (still) return;
    // Repeats without end and runs backwards every other time, so the emblem rises 5 points and
    // sinks again in 2800 ms without a jump.
    lift.set(withRepeat(withTiming(-5, { duration: 1400 }), -1, true));
    // One round takes 3300 ms: the band crosses in 700 ms, rests out of sight for 2600 ms and then
    // jumps back to its starting side in no time, so the return is not seen.
    const cross = withSequence(
      withTiming(SHINE_TRAVEL, { duration: 700 }),
      withDelay(2600, withTiming(-SHINE_TRAVEL, { duration: 0 })),
    );
    // The delay stands outside the repeat, so the 900 ms are waited only before the first
    // crossing.
    shine.set(withDelay(900, withRepeat(cross, -1)));
    // Both animations are endless and have to be stopped here. Setting the starting values again
    // also brings the emblem to rest in its place when reduced motion is switched on.
    return () => {
      cancelAnimation(lift);
      cancelAnimation(shine);
      lift.set(0);
      shine.set(-SHINE_TRAVEL);
    };
  }, [still, lift, shine]);
  return (
    <Animated.View aria-hidden style={floating}>
      <View
        className="size-[96px] items-center justify-center overflow-hidden rounded-full border-4 bg-white"
        style={{ borderColor: EXAM_COLORS.border }}
      >
        <Image fadeDuration={0} resizeMode="contain" source={examEmblem} style={emblemSize} />
        {!still && <Animated.View style={[shineBand, crossing]} />}
      </View>
    </Animated.View>
  );
}

const emblemSize = { width: 68, height: 68 } as const;
/**
 * Much taller than the emblem's 96 points, so that its ends stay outside the frame even when it is
 * tilted.
 */
const shineBand = {
  position: 'absolute',
  width: 16,
  height: 144,
  backgroundColor: 'rgba(255, 255, 255, 0.6)',
} as const;

/**
 * The tiles of a row share its width equally whatever their text. The value is a string because
 * one tile shows a word where the others show numbers.
 */
function RuleTile({ value, label }: { value: string; label: string }) {
  return (
    <View
      className="min-w-0 flex-1 items-center rounded-card border bg-white px-1 py-2.5"
      style={{ borderColor: SOFT_VIOLET }}
    >
      <Text className="text-[28px] leading-[34px] font-extrabold" style={{ color: EXAM_COLORS.text }}>
        {value}
      </Text>
      <Text className="text-center text-sm font-bold text-secondary">{label}</Text>
    </View>
  );
}
