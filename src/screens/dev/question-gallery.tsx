/** Every question that the practices ask, as a learner meets it. Only the journeys open it, to look at them all. */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useLiveOperations } from '@/app/state/state-provider';
import { useGoBack } from '@/app/ui/go-back';
import { SessionQuestion, useExerciseSession } from '@/exercise-ui/question/session-question';
import { type RandomSource, seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { allLearningPathNodesForGrade, grades } from '@/learning/path/learning-path';
import { generateNodeSpecificCandidates } from '@/learning/practice/node-candidates';
import { GeneratedVisualReview } from './labs/generated-visual-review';
import { questionSamples } from './question-samples';

const SAMPLES = 'samples';
const GENERATED_VISUALS = 'generated-visuals';

/** Each case of each model that a practice source asks, once for every stop that asks it. */
function everyCase(practiceSource: string, random: RandomSource): Exercise[] {
  const nodes = grades.flatMap(allLearningPathNodesForGrade).filter((node) => node.practiceSource === practiceSource);
  return nodes.flatMap((node) => {
    const exercises = generateNodeSpecificCandidates(node, random);
    return [...new Map(exercises.map((exercise) => [caseName(exercise), exercise])).values()];
  });
}

function caseName({ id, generation }: Exercise): string {
  return id.startsWith(SAMPLES) ? id : `${generation?.generatorId} ${generation?.params.caseId}`;
}

type GalleryParams = {
  /**
   * A practice source, as the stops of the path name it, "samples" (or nothing) for one question of every kind, or
   * "generated-visuals" for what is hardest to draw.
   */
  source?: string;
  /** Whether a wrong answer may be tried again. */
  mode?: 'guided' | 'scored';
  seed?: string;
  /** Only the first questions. */
  count?: string;
  /** Only the cases whose names hold this text. */
  only?: string;
  /** Where to begin among the generated visuals, from 0. */
  sample?: string;
};

export function QuestionGallery() {
  const { source, sample } = useLocalSearchParams<GalleryParams>();
  const goBack = useGoBack();
  if (source !== GENERATED_VISUALS) return <SessionGallery onClose={goBack} />;
  return <GeneratedVisualReview initialSample={Math.trunc(Number(sample)) || 0} onClose={goBack} />;
}

function SessionGallery({ onClose }: { onClose: () => void }) {
  const { source: named, mode = 'scored', seed = '1', count, only = '' } = useLocalSearchParams<GalleryParams>();
  const source = named || SAMPLES;
  const { startDemoSession } = useLiveOperations();
  const [sessionId, setSessionId] = useState<string>();
  const [completions, setCompletions] = useState(0);
  const { instance } = useExerciseSession(sessionId);

  useEffect(() => {
    const context = { kind: 'development', grade: 2, activityId: source } as const;
    const all = source === SAMPLES ? questionSamples() : everyCase(source, seededRandom(seed));
    const questions = all.filter((exercise) => caseName(exercise).includes(only));
    setSessionId(startDemoSession({ mode, context }, () => questions.slice(0, count ? Number(count) : undefined)));
  }, [startDemoSession, source, mode, seed, count, only]);

  if (!instance) return null;
  return (
    <SessionQuestion
      developmentControl={
        // In the margin: the page is as long as the learner's.
        <Text className="absolute top-0 left-5 text-[9px] leading-[11px] font-normal text-muted" testID="case">
          {completions > 0 ? `Terminado: ${completions}` : caseName(instance.exercise)}
        </Text>
      }
      finishLabel="Terminar"
      onClose={onClose}
      onComplete={() => setCompletions((reported) => reported + 1)}
      onHelp={() => {}}
      sessionId={sessionId}
    />
  );
}
