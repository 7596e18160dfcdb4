/** Every model and case of the early grades as a learner meets them. Only the journeys open it, to look at them all. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useDemo } from '@/app/state-provider';
import { SessionQuestion, useExerciseSession } from '@/exercise-ui/session-question';
import type { Exercise } from '@/exercises/core/exercise';
import { type RandomSource, seededRandom } from '@/exercises/core/seeded-random';
import type { ModelCases } from '@/exercises/whole-numbers/early-exercise';
import * as grade2AddSubtract from '@/exercises/whole-numbers/grade-2-add-subtract';
import * as grade2MultiplyDivide from '@/exercises/whole-numbers/grade-2-multiply-divide';
import * as grade3AddSubtract from '@/exercises/whole-numbers/grade-3-add-subtract';
import * as grade3Naturals from '@/exercises/whole-numbers/grade-3-natural-numbers';

const units: Readonly<Record<string, (random: RandomSource) => Exercise[]>> = {
  'grade2-add-subtract': everyCase(grade2AddSubtract.addSubtractModels, grade2AddSubtract.addSubtractPractice),
  'grade2-multiply-divide': everyCase(
    grade2MultiplyDivide.multiplyDivideModels,
    grade2MultiplyDivide.multiplyDividePractice,
  ),
  'grade3-add-subtract': everyCase(grade3AddSubtract.addSubtractModels, grade3AddSubtract.addSubtractPractice),
  'grade3-naturals': everyCase(grade3Naturals.naturalModels, grade3Naturals.naturalPractice),
};

/** Models take turns and then their cases: this many exercises hold each case of each model at least once. */
function everyCase<Group extends string>(
  groups: Readonly<Record<Group, ModelCases>>,
  practise: (group: Group, count: number, random: RandomSource) => readonly Exercise[],
) {
  return (random: RandomSource): Exercise[] =>
    (Object.keys(groups) as Group[]).flatMap((group) => {
      const cases = Object.values(groups[group]);
      const exercises = practise(group, cases.length * Math.max(...cases.map(({ length }) => length)), random);
      return [...new Map(exercises.map((exercise) => [caseName(exercise), exercise])).values()];
    });
}

function caseName({ generation }: Exercise): string {
  return `${generation?.generatorId} ${generation?.params.caseId}`;
}

type GalleryParams = {
  unit: string;
  /** Whether a wrong answer may be tried again. */
  mode?: 'guided' | 'scored';
  seed?: string;
  /** Only the first questions. */
  count?: string;
};

export function QuestionGallery() {
  const { unit, mode = 'scored', seed = '1', count } = useLocalSearchParams<GalleryParams>();
  const { startDemoSession } = useDemo();
  const { back } = useRouter();
  const [sessionId, setSessionId] = useState<string>();
  const [completions, setCompletions] = useState(0);
  const { instance } = useExerciseSession(sessionId);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the provider's operations change with every drawing.
  useEffect(() => {
    const context = { kind: 'development', grade: 2, activityId: unit } as const;
    const questions = units[unit]?.(seededRandom(seed)) ?? [];
    setSessionId(startDemoSession({ mode, context }, () => questions.slice(0, count ? Number(count) : undefined)));
  }, [unit, mode, seed, count]);

  if (!instance) return null;
  return (
    <SessionQuestion
      developmentControl={
        <Text className="text-xs text-muted" testID="case">
          {completions > 0 ? `Terminado: ${completions}` : caseName(instance.exercise)}
        </Text>
      }
      finishLabel="Terminar"
      onClose={back}
      onComplete={() => setCompletions((reported) => reported + 1)}
      onHelp={() => {}}
      sessionId={sessionId}
    />
  );
}
