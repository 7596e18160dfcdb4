import type { GradeExerciseConfig } from './editorial/editorial-types';
import type { Exercise } from './exercise';

export interface EditorialOptions {
  /** Give back an exercise unchanged while its generator has not named its case yet. */
  readonly deferIfUnresolved?: boolean;
}

/** The built-in configurations, in the order of the grades. */
export const gradeExerciseConfigs: readonly GradeExerciseConfig[] = [];

/** Gives an exercise its Spanish question and difficulty level. */
export function applyEditorialConfig(
  exercise: Exercise,
  _configs: readonly GradeExerciseConfig[] = gradeExerciseConfigs,
  _options: EditorialOptions = {},
): Exercise {
  return exercise;
}
