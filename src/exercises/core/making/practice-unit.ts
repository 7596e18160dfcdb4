/**
 * How a unit practises: the models of a skill group take turns through their cases, a builder draws the numbers of each,
 * and one assembler makes the exercise. The order of draws decides which exercises a seed gives.
 */
import { applyEditorialConfig } from '../editorial/editorial-config';
import type { RandomSource } from '../numbers/seeded-random';
import type { Exercise } from '../record/exercise';
import type { NumberPresentation } from '../record/presentations';
import { choiceExercise, formatNumber, numberOrderExercise } from './generator-helpers';

/** Models with their cases, both in the order in which they take turns. */
export type ModelCases = Readonly<Record<string, readonly string[]>>;

/** What one builder call gives: a case, and options to choose from or numbers to put in order. */
export type ModelDraw = DrawnCase & (Choices | Ordering);

export interface DrawnCase extends ShownFields {
  /** The drawn values, in a fixed order. They name the question: equal values give an exercise of equal id. */
  params: Readonly<Record<string, number | string>>;
  /** Shown under the question: an expression, a sequence, a number. */
  data?: string;
  /** The explanation step and help screen of the model. */
  helpId: string;
  /** More values for the wording, which do not name the question. */
  promptParams?: Readonly<Record<string, string>>;
}

interface Choices {
  choices: readonly string[];
  correct: string;
  /** Without it, the choices are shuffled. */
  optionOrder?: 'fixed';
  /** Short texts stand side by side. */
  optionLayout?: 'grid';
  numberPresentation?: NumberPresentation;
  orderNumbers?: never;
}

interface Ordering {
  /** As first shown, never in order already. */
  orderNumbers: readonly number[];
}

const shownFields = [
  'earlyVisual',
  'dataChart',
  'measureBalance',
  'objectPicture',
  'decimalNumberLinePresentation',
] as const;

type ShownFields = Partial<Pick<Exercise, (typeof shownFields)[number]>>;

export type GroupBuilder = (model: string, caseId: string, random: RandomSource) => ModelDraw;

/** One function for each model of a group; the compiler knows the cases that it may be asked for. */
export function groupBuilder<const Models extends ModelCases>(
  models: Models,
  builders: { [Model in keyof Models]: (caseId: Models[Model][number], random: RandomSource) => ModelDraw },
): GroupBuilder {
  return (model, caseId, random) => {
    if (!Object.hasOwn(models, model)) throw new Error(`Modelo desconocido ${model}`);
    if (!models[model]?.includes(caseId)) throw new Error(`Caso desconocido ${caseId} de ${model}`);
    return (builders as Record<string, (caseId: string, random: RandomSource) => ModelDraw>)[model]!(caseId, random);
  };
}

export interface PracticeUnit<Group extends string> {
  epigraphId: string;
  /** Before each model's name in its model id. */
  modelPrefix: string;
  incorrectFeedback: string;
  skills: Readonly<Record<Group, string>>;
  models: Readonly<Record<Group, ModelCases>>;
  builders: Readonly<Record<Group, GroupBuilder>>;
  /** Records each number once more with its thousands grouped: `a` also as `aText`. */
  recordsNumberTexts?: boolean;
}

/** Models take turns first, then the cases of each. */
export function practiceOf<Group extends string>(
  unit: PracticeUnit<Group>,
  group: Group,
  count: number,
  random: RandomSource = Math.random,
): Exercise[] {
  if (!Object.hasOwn(unit.models, group)) throw new Error(`Grupo desconocido ${group}`);
  const models = Object.entries(unit.models[group]);
  return Array.from({ length: count }, (_, index) => {
    const [model, cases] = models[index % models.length]!;
    const caseId = cases[Math.floor(index / models.length) % cases.length]!;
    const draw = unit.builders[group](model, caseId, random);
    return assembled(unit, unit.skills[group], unit.modelPrefix + model, caseId, draw, random);
  });
}

function assembled(
  { epigraphId, incorrectFeedback, recordsNumberTexts = false }: PracticeUnit<string>,
  skill: string,
  modelId: string,
  caseId: string,
  draw: ModelDraw,
  random: RandomSource,
): Exercise {
  const parts = {
    epigraphId,
    model: modelId,
    variant: 0,
    prompt: 'Preparando pregunta',
    correctFeedback: '¡Bien!',
    incorrect: incorrectFeedback,
    skill,
    helpStepId: draw.helpId,
    random,
  };
  const { data: description, helpId } = draw;
  const exercise: Exercise = draw.orderNumbers
    ? numberOrderExercise({ ...parts, numbers: draw.orderNumbers })
    : choiceExercise({
        ...parts,
        description,
        numberPresentation: draw.numberPresentation,
        optionOrder: draw.optionOrder,
        optionLayout: draw.optionLayout,
        choices: draw.choices,
        correct: draw.correct,
      });
  const identity = { caseId, ...draw.params };
  return applyEditorialConfig({
    ...exercise,
    id: `${epigraphId}/${modelId}/${encodeURIComponent(valuesText(identity))}`,
    ...shownBy(draw),
    help: { explanation: { epigraphId, stepId: helpId }, screen: { epigraphId, helpId } },
    generation: {
      generatorId: modelId,
      ...exercise.generation,
      params: {
        ...exercise.generation?.params,
        ...identity,
        ...(recordsNumberTexts ? numberTexts(draw.params) : {}),
        ...draw.promptParams,
      },
    },
  });
}

/** "caseId=small;a=34;b=25". */
function valuesText(values: ModelDraw['params']): string {
  return Object.entries(values)
    .map(([name, value]) => `${name}=${value}`)
    .join(';');
}

function numberTexts(values: ModelDraw['params']): Record<string, string> {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => typeof value === 'number')
      .map(([name, value]) => [`${name}Text`, formatNumber(value)]),
  );
}

function shownBy(draw: ModelDraw): ShownFields {
  return Object.fromEntries(shownFields.filter((field) => draw[field]).map((field) => [field, draw[field]]));
}

// Choices

/** The right text and, after it, the first three other texts among the candidates. */
export function completeChoices(correct: string, candidates: readonly string[]): Choices {
  const wrong = [...new Set(candidates)].filter((text) => text !== correct).slice(0, 3);
  if (wrong.length < 3) throw new Error(`Faltan distractores para ${correct}`);
  return { choices: [correct, ...wrong], correct };
}

/** The same for numbers: candidates that are no whole number above 0 are left out. */
export function withDistractors(
  answer: number,
  candidates: readonly number[],
  write: (value: number) => string = formatNumber,
): Choices {
  const usable = candidates.filter((candidate) => Number.isInteger(candidate) && candidate > 0);
  return completeChoices(write(answer), usable.map(write));
}

/** Which sign stands between two numbers. */
export function signChoices(first: number, second: number) {
  return {
    choices: ['<', '>', '='],
    correct: first < second ? '<' : first > second ? '>' : '=',
    optionOrder: 'fixed',
  } as const;
}
