/**
 * How a unit practises: the models of a skill group take turns through their cases, a builder draws the numbers of each,
 * and one assembler makes the exercise. The order of draws decides which exercises a seed gives.
 */
import { validateExercise } from '../checks/exercise-validation';
import { applyEditorialConfig } from '../editorial/editorial-config';
import type { RandomSource } from '../numbers/seeded-random';
import type { Exercise, ExerciseHelp, ExerciseParams, OptionValue } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';
import type { NumberPresentation } from '../record/presentations';
import { recordedParams } from './exercise-generation';
import {
  type ChoiceParts,
  choiceExercise,
  formatNumber,
  numberOrderExercise,
  optionExercise,
} from './generator-helpers';

/** Models with their cases, both in the order in which they take turns. */
export type ModelCases = Readonly<Record<string, readonly string[]>>;

/** What one builder call gives: a case, and what the learner answers it with. */
export type ModelDraw = DrawnCase &
  (
    | (Choices & Absent<'options' | 'orderNumbers' | 'made'>)
    | (Options & Absent<'choices' | 'orderNumbers' | 'made'>)
    | (Ordering & Absent<'choices' | 'options' | 'made'>)
    | (Made & Absent<'choices' | 'options' | 'orderNumbers'>)
  );

type Absent<Field extends string> = { [Name in Field]?: never };

export interface DrawnCase extends ShownFields {
  /** The drawn values, in a fixed order. They name the question: equal values give an exercise of equal id. */
  params: ExerciseParams;
  /** Shown under the question: an expression, a sequence, a number. */
  data?: string;
  /** The explanation step and help screen of the model, or each by its own id. */
  helpId: HelpIds;
  /** More values for the wording, which do not name the question. */
  promptParams?: ExerciseParams;
  /** Where the case that was asked for says more than its name, such as the story that tells it: "rest:money". */
  caseId?: string;
  /** Names the question in place of the drawn values. */
  key?: string;
  /** What the learner did well, where "¡Bien!" says too little. */
  correctFeedback?: string;
  /** What to look at again, where the unit's own advice does not fit. */
  incorrectFeedback?: string;

  /** Without it, the options are shuffled. */
  optionOrder?: 'fixed';
  /** Short texts stand side by side. */
  optionLayout?: 'grid';
  numberPresentation?: NumberPresentation;
}

export type HelpIds = string | { readonly step: string; readonly screen?: string };

interface Choices {
  choices: readonly string[];
  correct: string;
}

/** Values of any kind: fractions, decimals, divisions. */
interface Options {
  options: readonly OptionValue[];
  /** The place of the right one, 0 when absent; with a list, the learner chooses all of these. */
  correct?: number | readonly number[];
}

interface Ordering {
  /** As first shown, never in order already. */
  orderNumbers: readonly number[];
}

interface Made {
  /** A finished exercise of a builder that other units share. It keeps its answer, its pictures and its generator. */
  made: Exercise;
}

const shownFields = [
  'earlyVisual',
  'dataChart',
  'measureBalance',
  'measureBills',
  'objectPicture',
  'decimalNumberLinePresentation',
  'numberLinePresentation',
  'math',
] as const;

type ShownFields = Partial<Pick<Exercise, (typeof shownFields)[number]>>;

/** `turn` counts how often the model has had its turn: some models grow harder or change their form with it. */
export type GroupBuilder = (model: string, caseId: string, random: RandomSource, turn?: number) => ModelDraw;

type ModelBuilder<CaseId> = (caseId: CaseId, random: RandomSource, turn: number) => ModelDraw;

/** One function for each model of a group; the compiler knows the cases that it may be asked for. */
export function groupBuilder<const Models extends ModelCases>(
  models: Models,
  builders: { [Model in keyof Models]: ModelBuilder<Models[Model][number]> },
): GroupBuilder {
  return (model, caseId, random, turn = 0) => {
    if (!Object.hasOwn(models, model)) throw new Error(`Modelo desconocido ${model}`);
    if (caseId !== '' && !models[model]?.includes(caseId)) throw new Error(`Caso desconocido ${caseId} de ${model}`);
    return (builders as Record<string, ModelBuilder<string>>)[model]!(caseId, random, turn);
  };
}

export interface PracticeUnit<Group extends string> {
  epigraphId: string;
  /** Before each model's name in its model id; one for all groups, or one for each. */
  modelPrefix: string | Readonly<Record<Group, string>>;
  incorrectFeedback: string;
  skills: Readonly<Record<Group, string>>;
  models: Readonly<Record<Group, ModelCases>>;
  builders: Readonly<Record<Group, GroupBuilder>>;
  /** Records each number once more with its thousands grouped: `a` also as `aText`. */
  recordsNumberTexts?: boolean;
  /** The variant that an exercise records: 0 when absent, the model's turn, or none. */
  variant?: 'turn' | 'none';
}

/** Models take turns first, then the cases of each. */
export function practiceOf<Group extends string>(
  unit: PracticeUnit<Group>,
  group: Group,
  count: number,
  random: RandomSource = Math.random,
): Exercise[] {
  if (!Object.hasOwn(unit.models, group)) throw new Error(`Grupo desconocido ${group}`);
  const models = Object.keys(unit.models[group]);
  return Array.from({ length: count }, (_, index) =>
    practiceExercise(unit, group, models[index % models.length]!, Math.floor(index / models.length), random),
  );
}

/** One exercise of a model, as at its given turn (0 for the first). */
export function practiceExercise<Group extends string>(
  unit: PracticeUnit<Group>,
  group: Group,
  model: string,
  turn: number,
  random: RandomSource,
): Exercise {
  const cases = unit.models[group][model] ?? [];
  const caseId = cases[turn % cases.length];
  const draw = unit.builders[group](model, caseId ?? '', random, turn);
  const prefix = typeof unit.modelPrefix === 'string' ? unit.modelPrefix : unit.modelPrefix[group];
  const modelId = prefix + model;
  const { params, promptParams, helpId, key } = draw;
  const identity = caseId === undefined ? params : { caseId: draw.caseId ?? caseId, ...params };
  return placedExercise(answeredExercise(unit, unit.skills[group], modelId, turn, draw, random), {
    epigraphId: unit.epigraphId,
    modelId,
    key: key ?? encodeURIComponent(valuesText(identity)),
    skill: unit.skills[group],
    helpId,
    shown: shownBy(draw),
    params: { ...identity, ...(unit.recordsNumberTexts ? numberTexts(params) : {}), ...promptParams },
  });
}

function answeredExercise(
  { epigraphId, incorrectFeedback: incorrect, variant }: PracticeUnit<string>,
  skill: string,
  model: string,
  turn: number,
  draw: ModelDraw,
  random: RandomSource,
): Exercise {
  if (draw.made) return draw.made;
  const parts = {
    epigraphId,
    model,
    variant: variant === 'none' ? undefined : variant === 'turn' ? turn : 0,
    prompt: 'Preparando pregunta',
    correctFeedback: draw.correctFeedback ?? '¡Bien!',
    incorrect: draw.incorrectFeedback ?? incorrect,
    skill,
    helpStepId: typeof draw.helpId === 'string' ? draw.helpId : draw.helpId.step,
    random,
  };
  if (draw.orderNumbers) return numberOrderExercise({ ...parts, numbers: draw.orderNumbers });
  const { data: description, numberPresentation, optionOrder, optionLayout } = draw;
  const shown = { ...parts, description, numberPresentation, optionOrder, optionLayout };
  return draw.options
    ? optionExercise({ ...shown, options: draw.options, correct: draw.correct ?? 0 })
    : choiceExercise({ ...shown, choices: draw.choices, correct: draw.correct });
}

export interface PlacedChoiceParts extends Omit<ChoiceParts, 'prompt'> {
  /** Only for a model that the editors do not word. */
  prompt?: string;
  /** As in a placement. A function is called once the options have been shuffled. */
  params: ExerciseParams | (() => ExerciseParams);
  helpId?: HelpIds | undefined;
}

/** A question with texts to choose from, of a model that brings its own feedback. */
export function placedChoice({
  prompt = 'Preparando pregunta',
  params,
  helpId,
  ...parts
}: PlacedChoiceParts): Exercise {
  const exercise = choiceExercise({ ...parts, prompt });
  return placedExercise(exercise, {
    epigraphId: parts.epigraphId,
    modelId: parts.model,
    params: typeof params === 'function' ? params() : params,
    ...(helpId === undefined ? {} : { helpId }),
  });
}

export interface Placement {
  epigraphId: string;
  modelId: string;
  /** Names the question among those of its model. Without it, the exercise keeps its id. */
  key?: string;
  skill?: string;
  helpId?: HelpIds;
  /** What the question is chosen and worded by, beside what the exercise has recorded already. */
  params?: ExerciseParams;
  shown?: ShownFields;
}

/**
 * The last step of every generator: the exercise gets its place in a lesson, its help and the editors' question, and is
 * checked once more as the learner will see it.
 */
export function placedExercise<Kind extends Exercise>(exercise: Kind, placement: Placement): Kind {
  const { epigraphId, modelId, key, skill, helpId, params, shown } = placement;
  const { generation } = exercise;
  if (!generation) throw new Error(`${modelId}: falta la generación`);
  const placed = applyEditorialConfig({
    ...exercise,
    ...(key === undefined ? {} : { id: `${epigraphId}/${modelId}/${key}` }),
    ...(skill === undefined ? {} : { skills: [skill] }),
    ...shown,
    ...(helpId === undefined ? {} : { help: helpOf(epigraphId, helpId) }),
    generation: {
      ...generation,
      ...(exerciseModelId(exercise) === modelId ? {} : { modelId }),
      params: { ...generation.params, ...recordedParams({ ...exercise, ...shown }), ...params },
    },
  });
  validateExercise(placed);
  return placed;
}

function helpOf(epigraphId: string, helpId: HelpIds): ExerciseHelp {
  const { step, screen } = typeof helpId === 'string' ? { step: helpId, screen: helpId } : helpId;
  return {
    explanation: { epigraphId, stepId: step },
    ...(screen === undefined ? {} : { screen: { epigraphId, helpId: screen } }),
  };
}

/** "caseId=small;a=34;b=25". */
export function valuesText(values: ModelDraw['params']): string {
  return Object.entries(values)
    .map(([name, value]) => `${name}=${value}`)
    .join(';');
}

function numberTexts(values: ModelDraw['params']): Record<string, string> {
  return Object.fromEntries(
    Object.entries(values).flatMap(([name, value]) =>
      typeof value === 'number' ? [[`${name}Text`, formatNumber(value)]] : [],
    ),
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

/** The same for numbers: candidates that are no whole number from `least` on are left out. */
export function withDistractors(
  answer: number,
  candidates: readonly number[],
  write: (value: number) => string = formatNumber,
  least = 1,
): Choices {
  const usable = candidates.filter((candidate) => Number.isInteger(candidate) && candidate >= least);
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

/** Two answers that always stand in this order. */
export function eitherChoice(first: string, second: string, isFirst: boolean) {
  return { choices: [first, second], correct: isFirst ? first : second, optionOrder: 'fixed' } as const;
}

export function yesOrNo(isYes: boolean) {
  return eitherChoice('Sí', 'No', isYes);
}

/** The numbers just before and just after another one, as an option of two lines. */
export function neighborsText(before: number, after: number): string {
  return `Antecesor: ${formatNumber(before)}\nSucesor: ${formatNumber(after)}`;
}
