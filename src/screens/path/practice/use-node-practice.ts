/** The course of one practice of a node: opened or resumed, answered, finished, and perhaps practised again. */
import { useEffect, useEffectEvent, useState } from 'react';
import { practiceResultSound } from '@/app/state/sound-rules';
import { playStudentSound } from '@/app/state/sounds';
import { useDemo } from '@/app/state/state-provider';
import type { Exercise } from '@/exercises/core/record/exercise';
import type { LearningPathNode } from '@/learning/path/learning-path';
import {
  attachNodeSession,
  finishNodePractice,
  giveUpNodeSession,
  type NodePracticeOutcome,
  nodePracticeExercises,
  nodePracticeSessionConfig,
  prepareNodePractice,
} from '@/learning/practice/node-practice';
import { openNodePractice } from '@/learning/practice/open-practice';
import { applyStep } from '../common/apply-step';

type PracticeStage =
  | { readonly type: 'preparing' }
  /** No questions could be chosen. */
  | { readonly type: 'not-ready' }
  | { readonly type: 'questions'; readonly sessionId: string }
  | {
      readonly type: 'result';
      readonly outcome: NodePracticeOutcome;
      /** After a practice that did not pass: what explains the first missed exercise. */
      readonly missedExplanationId?: string;
    };

/** `leave` is called when there is nothing left to practise or to show. */
export function useNodePractice(
  node: LearningPathNode,
  explanationIdFor: (exercise: Exercise) => string | undefined,
  leave: () => void,
) {
  const { state, setState, startSession } = useDemo();
  const [stage, setStage] = useState<PracticeStage>({ type: 'preparing' });
  const [startedAnew, setStartedAnew] = useState(false);

  const resume = useEffectEvent((): boolean => {
    const prepared = applyStep(setState, (latest) => ({ state: prepareNodePractice(latest, node, Date.now()) }));
    const sessionId = prepared?.state.learningPath.activeRuns[node.id]?.sessionId;
    if (sessionId !== undefined) setStage({ type: 'questions', sessionId });
    return sessionId !== undefined;
  });
  const begin = useEffectEvent(() => {
    if (!state.learningPath.activeRuns[node.id]) {
      // It was finished before this page was opened: its completion waits on the map.
      leave();
      return;
    }
    try {
      const sessionId = startSession(
        nodePracticeSessionConfig(node.id),
        (random) => nodePracticeExercises(state, node, random),
        (latest, id) => attachNodeSession(latest, node, id),
      );
      setStage({ type: 'questions', sessionId });
    } catch (error) {
      console.warn(`The practice of ${node.id} could not start`, error);
      setStage({ type: 'not-ready' });
    }
  });
  useEffect(() => {
    if (stage.type !== 'preparing' || resume()) return;
    // Choosing exercises takes a small phone a moment: the page comes first.
    const timer = setTimeout(() => begin(), 0);
    return () => clearTimeout(timer);
  }, [stage]);

  return {
    stage,
    finish() {
      const finished = applyStep(setState, (latest) => finishNodePractice(latest, node, Date.now(), explanationIdFor));
      // What could not be saved is finished with the next visit.
      if (!finished?.outcome) {
        leave();
        return;
      }
      const { outcome, missedExplanationId } = finished;
      setStage({ type: 'result', outcome, ...(missedExplanationId === undefined ? {} : { missedExplanationId }) });
      const sound = practiceResultSound(outcome.passed);
      if (sound) playStudentSound(sound);
    },
    /** For questions that cannot be shown. */
    startAnew: startedAnew
      ? undefined
      : () => {
          setState((latest) => giveUpNodeSession(latest, node));
          setStartedAnew(true);
          setStage({ type: 'preparing' });
        },
    practiseAgain() {
      setState((latest) => openNodePractice(latest, node.id, Date.now()));
      setStage({ type: 'preparing' });
    },
  };
}
