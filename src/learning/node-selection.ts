/** Chooses the exercises of a node's practice. */
import type { Exercise } from '@/exercises/core/exercise';
import type { RandomSource } from '@/exercises/core/seeded-random';
import type { LearningPathNode } from './learning-path';
import type { ById } from './learning-path-progress';
import type { ExerciseSession } from './session-machine';
import type { PracticePurpose } from './skill-evidence';

export interface NodeSelectionOptions {
  readonly random?: RandomSource;
  /** The learner's sessions, read for what they show about each skill. */
  readonly sessions?: ById<ExerciseSession>;
  readonly purpose?: PracticePurpose;
  readonly questionCount?: number;
  /** Exercise ids and remembered keys of the questions that the learner saw lately. */
  readonly recentlyUsedExerciseIds?: readonly string[];
  /** Already chosen for the same session: never repeated, and counted towards its limits. */
  readonly existingExercises?: readonly Exercise[];
}

/** No node has candidates yet, so that every practice is empty. */
export function selectNodeExercises(
  _node: LearningPathNode,
  _options: NodeSelectionOptions | RandomSource = {},
  _recentExerciseIds?: readonly string[],
): Exercise[] {
  return [];
}
