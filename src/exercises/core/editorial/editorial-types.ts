/** What the editors decide for a school grade: the questions a learner reads and the cases each exercise model may draw. */
import type { SchoolGrade } from '../record/school-grade';

export type DifficultyLevel = 1 | 2 | 3;

export type EditorialKeyKind =
  | 'caseId'
  | 'caseId + condición'
  | 'Condición editorial sin caseId'
  | 'Modelo sin caseId'
  | 'Regla de modelo sin caseId';

export interface EditorialQuestion {
  readonly questionId: string;
  readonly modelId: string;
  /** Prompt with slots such as {a}, filled from the exercise. */
  readonly pregunta: string;
  /** In place of that prompt, by case. */
  readonly preguntaByCase?: Readonly<Record<string, string>>;
  /**
   * Description with the same slots; without it the exercise keeps its own description. Sessions word an exercise a
   * second time, from the description written here: it must then come out the same.
   */
  readonly contexto?: string;
  /** False keeps the exercises of this question out of practice. */
  readonly practiceEnabled?: boolean;
}

export interface EditorialCase {
  readonly questionId: string;
  readonly modelId: string;
  /** The generator's case; null for the key kinds that do not name one. */
  readonly caseId: string | null;
  readonly tipoClave: EditorialKeyKind;
  readonly condicion: string;
  /** The same text as `condicion`. */
  readonly conditions: string;
  readonly level: DifficultyLevel | null;
}

export interface GradeExerciseConfig {
  readonly grade: SchoolGrade;
  readonly questions: readonly EditorialQuestion[];
  readonly cases: readonly EditorialCase[];
}

/** The wording of the one model that fills its questions itself. */
export interface GroupTensConfig {
  readonly modelId: string;
  /** By question id. */
  readonly questionTemplates: Readonly<Record<string, EditorialQuestion>>;
  /** The generator chooses by position: their order matters. */
  readonly cases: readonly EditorialCase[];
}

/** What a worded exercise remembers of its case, among its generation parameters. */
export interface EditorialStamp {
  readonly questionId: string;
  readonly tipoClave: EditorialKeyKind;
  readonly condicion: string;
  readonly difficultyLevel?: DifficultyLevel;
}
