/** Turns the wording of exercise models, written model by model, into the configuration of their grade. */
import type { DifficultyLevel, EditorialCase, EditorialQuestion, GradeExerciseConfig } from './editorial-types';

export interface ModelWording {
  /** By name. A case shows the question named like it, or else "main". */
  readonly questions: Readonly<Record<string, string>>;
  /** In the generator's order: the case, its difficulty level and what it is about. */
  readonly cases: readonly (readonly [caseId: string, level: DifficultyLevel, about: string])[];
}

/** For grades whose models are told apart by their case alone. */
export function caseWordings(
  grade: GradeExerciseConfig['grade'],
  models: Readonly<Record<string, ModelWording>>,
): GradeExerciseConfig {
  const entries = Object.entries(models);
  return {
    grade,
    questions: entries.flatMap(([modelId, { questions }]) =>
      Object.entries(questions).map(
        ([name, pregunta]): EditorialQuestion => ({ questionId: questionId(grade, modelId, name), modelId, pregunta }),
      ),
    ),
    cases: entries.flatMap(([modelId, { questions, cases }]) =>
      cases.map(
        ([caseId, level, about]): EditorialCase => ({
          questionId: questionId(grade, modelId, Object.hasOwn(questions, caseId) ? caseId : 'main'),
          modelId,
          caseId,
          tipoClave: 'caseId',
          condicion: about,
          conditions: about,
          level,
        }),
      ),
    ),
  };
}

function questionId(grade: number, modelId: string, name: string): string {
  return `q.g${grade}.${modelId}.${name}`;
}
