/** Turns the wording of exercise models, written model by model, into the configuration of their grade. */
import type { DifficultyLevel, EditorialCase, EditorialQuestion, GradeExerciseConfig } from './editorial-types';

export interface ModelWording {
  /** By name. A case shows the question that it names, else the one named like it, else "main". */
  readonly questions: Readonly<Record<string, string | QuestionWording>>;
  /** In the generator's order. */
  readonly cases: readonly CaseWording[];
  /** Ids that learners' phones hold from earlier versions, one for each case in order. All cases then ask "main". */
  readonly keptIds?: readonly string[];
}

export interface QuestionWording {
  readonly asks: string;
  /** Other words for some cases of a question that phones know by its id. */
  readonly asksIn?: Readonly<Record<string, string>>;
  /** Takes the place of the exercise's own description. */
  readonly shows?: string;
  /** False keeps its exercises out of practice. */
  readonly practice?: false;
  /** The id that learners' phones hold from earlier versions, in place of the one made of grade, model and name. */
  readonly keptId?: string;
}

/**
 * The level and the words after it stay as they are once children have met the case: they are part of the key by which a
 * phone knows a question again. Correct one word, and the question counts as a new one.
 */
type CaseWording =
  /** The case, its difficulty level, what it is about, and the name of its question. */
  | readonly [caseId: string, level: DifficultyLevel, about: string, question?: string]
  /** Chosen by what the condition says of the exercise; with a case, only among those of this case. */
  | { readonly when: string; readonly level: DifficultyLevel; readonly caseId?: string; readonly question?: string }
  /** For every exercise of the model that no condition claims. */
  | { readonly always: string; readonly level: DifficultyLevel; readonly question?: string }
  /** For every exercise of the model that keeps the rule. */
  | { readonly rule: string; readonly level: DifficultyLevel; readonly question?: string };

/** What every exercise of a model has in common when only its numbers change. */
export const onlyNumbersVary = 'Variaciones numéricas dentro del mismo razonamiento';

export function gradeWording(
  grade: GradeExerciseConfig['grade'],
  models: Readonly<Record<string, ModelWording>>,
): GradeExerciseConfig {
  const worded = Object.entries(models).map(([modelId, model]) =>
    modelWording(`q.g${grade}.${modelId}`, modelId, model),
  );
  return {
    grade,
    questions: worded.flatMap(({ questions }) => questions),
    cases: worded.flatMap(({ cases }) => cases),
  };
}

function modelWording(idStart: string, modelId: string, { questions, cases, keptIds }: ModelWording) {
  const named = new Map(
    Object.entries(questions).map(([name, wording]) => [name, questionOf(modelId, `${idStart}.${name}`, wording)]),
  );
  const kept = keptIds?.map((id) => questionOf(modelId, id, questions.main ?? ''));
  if (kept && kept.length !== cases.length)
    throw new Error(`${modelId} keeps ${kept.length} ids for ${cases.length} cases`);
  return {
    questions: kept ?? [...named.values()],
    cases: cases.map((wording, index): EditorialCase => {
      const { caseId, question, ...row } = caseOf(wording);
      const asked = kept?.[index] ?? named.get(question ?? (caseId !== null && named.has(caseId) ? caseId : 'main'));
      if (!asked) throw new Error(`${modelId} has no question for ${row.condicion}`);
      return { questionId: asked.questionId, modelId, caseId, conditions: row.condicion, ...row };
    }),
  };
}

function questionOf(modelId: string, questionId: string, wording: string | QuestionWording): EditorialQuestion {
  const worded: QuestionWording = typeof wording === 'string' ? { asks: wording } : wording;
  const { asks, asksIn, shows, practice, keptId = questionId } = worded;
  return {
    questionId: keptId,
    modelId,
    pregunta: asks,
    ...(asksIn === undefined ? {} : { preguntaByCase: asksIn }),
    ...(shows === undefined ? {} : { contexto: shows }),
    ...(practice === undefined ? {} : { practiceEnabled: practice }),
  };
}

function caseOf(
  wording: CaseWording,
): Pick<EditorialCase, 'caseId' | 'tipoClave' | 'condicion' | 'level'> & { question: string | undefined } {
  if ('when' in wording) {
    const { when: condicion, level, caseId = null, question } = wording;
    const tipoClave = caseId === null ? 'Condición editorial sin caseId' : 'caseId + condición';
    return { caseId, tipoClave, condicion, level, question };
  }
  if ('always' in wording) {
    const { always: condicion, level, question } = wording;
    return { caseId: null, tipoClave: 'Modelo sin caseId', condicion, level, question };
  }
  if ('rule' in wording) {
    const { rule: condicion, level, question } = wording;
    return { caseId: null, tipoClave: 'Regla de modelo sin caseId', condicion, level, question };
  }
  const [caseId, level, condicion, question] = wording;
  return { caseId, tipoClave: 'caseId', condicion, level, question };
}
