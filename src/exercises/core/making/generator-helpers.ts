/** Building blocks of the generators: draws, and the exercises that most of them make. */

import { isWholeWithin } from '../numbers/integers';
import { type RandomSource, shuffled } from '../numbers/seeded-random';
import type { Exercise, MultipleChoiceExercise, NumberOrderExercise, OptionValue } from '../record/exercise';
import type { DecimalNumberLinePresentation, NumberPresentation } from '../record/presentations';
import { finalizeGeneratedExercise } from './exercise-generation';

export { formatNumber } from '../numbers/number-format';

/** A whole number from `min` to `max`, both included, for one draw. */
export function pick(random: RandomSource, min: number, max: number): number {
  return min + Math.min(max - min, Math.floor(random() * (max - min + 1)));
}

export function coin(random: RandomSource): boolean {
  return pick(random, 0, 1) === 1;
}

export function oneOf<Entry>(random: RandomSource, entries: readonly Entry[]): Entry {
  return entries[pick(random, 0, entries.length - 1)] as Entry;
}

/** Takes an entry out of the list. */
export function takeOne<Entry>(random: RandomSource, entries: Entry[]): Entry {
  return entries.splice(pick(random, 0, entries.length - 1), 1)[0] as Entry;
}

/** Moves on through the entries with each variant, from a drawn one. */
export function chosenByVariant<Entry>(variant: number, random: RandomSource, entries: readonly Entry[]): Entry {
  return entries[(variant + pick(random, 0, entries.length - 1)) % entries.length] as Entry;
}

/** Far beyond what any of our ranges needs: only a source that keeps repeating itself comes to the end. */
const MAX_REDRAWS = 1000;

/** Draws again until the value is accepted. */
export function drawUntil<Value>(draw: () => Value, accepts: (value: Value) => boolean): Value {
  for (let attempt = 0; attempt < MAX_REDRAWS; attempt += 1) {
    const value = draw();
    if (accepts(value)) return value;
  }
  throw new Error(`The random source gave no usable numbers in ${MAX_REDRAWS} draws`);
}

/** Draws until there are `count` different numbers. The draw is told how many there are already. */
export function drawDistinct(count: number, draw: (held: number) => number): number[] {
  const numbers = new Set<number>();
  drawUntil(
    () => numbers.add(draw(numbers.size)),
    () => numbers.size === count,
  );
  return [...numbers];
}

/** A shuffled copy that is never already ascending. */
export function unsortedNumbers(numbers: readonly number[], random: RandomSource): number[] {
  const mixed = shuffled(numbers, random);
  const ascending = mixed.every((number, index) => number > (mixed[index - 1] ?? Number.NEGATIVE_INFINITY));
  const [first, second, ...rest] = mixed;
  return ascending && first !== undefined && second !== undefined ? [second, first, ...rest] : mixed;
}

// Exercises

interface ExerciseParts {
  epigraphId: string;
  model: string;
  /** Left out of the record when undefined. */
  variant: string | number | undefined;
  prompt: string;
  correctFeedback: string;
  incorrect: string;
  skill: string;
  helpStepId: string;
  random: RandomSource;
}

interface ChoiceExerciseParts extends ExerciseParts {
  description?: string | undefined;
  numberPresentation?: NumberPresentation | undefined;
  optionLayout?: MultipleChoiceExercise['optionLayout'] | undefined;
  optionOrder?: 'fixed' | 'shuffle' | undefined;
}

export interface ChoiceParts extends ChoiceExerciseParts {
  choices: readonly string[];
  correct: string;
}

export interface OptionParts extends ChoiceExerciseParts {
  options: readonly OptionValue[];
  /** The place of the right option among them; with a list, the learner chooses all of these. */
  correct: number | readonly number[];
}

/** A question with texts to choose from. */
export function choiceExercise({ choices, correct, ...parts }: ChoiceParts): MultipleChoiceExercise {
  if (new Set(choices).size < choices.length) throw new Error(`Invalid choices for ${parts.model}`);
  return optionExercise({ ...parts, options: choices.map((text) => ({ text })), correct: choices.indexOf(correct) });
}

/** A question with values of any kind to choose from. Option ids keep the place of each, wherever it is shown. */
export function optionExercise(parts: OptionParts): MultipleChoiceExercise {
  const { model, prompt, description, numberPresentation, optionLayout, optionOrder, options, correct, random } = parts;
  if (options.length < 2 || options.length > 4) throw new Error(`Invalid choices for ${model}`);
  const right = typeof correct === 'number' ? [correct] : correct;
  const [first] = right;
  if (first === undefined || right.some((place) => !options[place])) throw new Error(`Missing answer for ${model}`);
  const { generation, ...common } = commonFields(parts);
  const exercise: MultipleChoiceExercise = {
    ...common,
    type: 'multiple-choice',
    prompt,
    ...(description === undefined ? {} : { description }),
    ...(numberPresentation === undefined ? {} : { numberPresentation }),
    ...(optionLayout === undefined ? {} : { optionLayout }),
    options: options.map((value, index) => ({ id: optionId(index), ...value })),
    correctOptionId: optionId(first),
    ...(typeof correct === 'number' ? {} : { selectionMode: 'multiple', correctOptionIds: right.map(optionId) }),
    generation: { ...generation, ...(optionOrder === undefined ? {} : { optionOrder }) },
  };
  return finalizeGeneratedExercise(exercise, { random });
}

function optionId(place: number): string {
  return `option-${place}`;
}

export function numberOrderExercise(parts: ExerciseParts & { numbers: readonly number[] }): NumberOrderExercise {
  const { prompt, numbers, random } = parts;
  const exercise: NumberOrderExercise = { ...commonFields(parts), type: 'number-order', prompt, numbers };
  return finalizeGeneratedExercise(exercise, { random });
}

function commonFields({ epigraphId, model, variant, correctFeedback, incorrect, skill, helpStepId }: ExerciseParts) {
  return {
    id: `${epigraphId}/${model}/${variant ?? 0}`,
    feedback: { correct: correctFeedback, incorrect },
    skills: [skill],
    help: { explanation: { epigraphId, stepId: helpStepId } },
    generation: { generatorId: model, params: variant === undefined ? {} : { variant } },
  };
}

/** Takes the models in turn, each told how often it has had its turn, and shuffles what they build. */
export function mixModels<Kind extends Exercise>(
  models: readonly ((turn: number, random: RandomSource) => Kind)[],
  count: number,
  random: RandomSource,
): Kind[] {
  if (!isWholeWithin(count, 1, 20) || models.length === 0) {
    throw new Error('Expected 1–20 exercises and at least one model');
  }
  const exercises = Array.from({ length: count }, (_, index) => {
    const build = models[index % models.length];
    if (!build) throw new Error('Missing exercise model');
    return build(Math.floor(index / models.length), random);
  });
  return shuffled(exercises, random);
}

/** A line of whole numbers with one marked point. */
export function wholeNumberLine(
  start: number,
  end: number,
  marker: number,
  markerLabel?: string,
): DecimalNumberLinePresentation {
  const whole = (coefficient: number) => ({ coefficient, scale: 0 });
  const label = markerLabel === undefined ? {} : { markerLabel };
  return { start: whole(start), end: whole(end), marker: whole(marker), ...label };
}
