/** Building blocks of the whole-number generators. */
import type { Exercise, MultipleChoiceExercise, NumberOrderExercise } from './exercise';
import { finalizeGeneratedExercise } from './exercise-generation';
import { isWholeWithin } from './integers';
import type { NumberPresentation } from './presentations';
import { type RandomSource, shuffled } from './seeded-random';

export { formatNumber } from './number-format';

/** A whole number from `min` to `max`, both included, for one draw. */
export function pick(random: RandomSource, min: number, max: number): number {
  // From 3 to 7 there are five values, so a draw of 0.99 gives 3 + 4 = 7. The inner minimum keeps
  // a draw of exactly 1 from giving 8.
  return min + Math.min(max - min, Math.floor(random() * (max - min + 1)));
}

interface ExerciseParts {
  epigraphId: string;
  model: string;
  variant: string | number;
  prompt: string;
  correctFeedback: string;
  incorrect: string;
  skill: string;
  helpStepId: string;
  random: RandomSource;
}

export interface ChoiceParts extends ExerciseParts {
  description?: string | undefined;
  numberPresentation?: NumberPresentation | undefined;
  optionLayout?: MultipleChoiceExercise['optionLayout'] | undefined;
  optionOrder?: 'fixed' | 'shuffle' | undefined;
  /**
   * Two to four different texts, one of which has to equal `correct` exactly; otherwise
   * choiceExercise throws.
   */
  choices: readonly string[];
  correct: string;
}

/** Option ids keep the place of a choice in `choices`, wherever it is shown. */
export function choiceExercise(parts: ChoiceParts): MultipleChoiceExercise {
  const { model, prompt, description, numberPresentation, optionLayout, optionOrder, choices, correct, random } = parts;
  if (choices.length < 2 || choices.length > 4 || new Set(choices).size < choices.length) {
    throw new Error(`Invalid choices for ${model}`);
  }
  if (!choices.includes(correct)) throw new Error(`Missing answer for ${model}`);
  // Taken apart so that optionOrder can be added to generation below without losing the generator
  // id and params.
  const { generation, ...common } = commonFields(parts);
  const exercise: MultipleChoiceExercise = {
    ...common,
    type: 'multiple-choice',
    prompt,
    ...(description === undefined ? {} : { description }),
    ...(numberPresentation === undefined ? {} : { numberPresentation }),
    ...(optionLayout === undefined ? {} : { optionLayout }),
    options: choices.map((text, index) => ({ id: `option-${index}`, text })),
    correctOptionId: `option-${choices.indexOf(correct)}`,
    generation: { ...generation, ...(optionOrder === undefined ? {} : { optionOrder }) },
  };
  return finalizeGeneratedExercise(exercise, { random });
}

export function numberOrderExercise(parts: ExerciseParts & { numbers: readonly number[] }): NumberOrderExercise {
  const { prompt, numbers, random } = parts;
  const exercise: NumberOrderExercise = { ...commonFields(parts), type: 'number-order', prompt, numbers };
  return finalizeGeneratedExercise(exercise, { random });
}

/**
 * The id is made of epigraph, model and variant alone, so two exercises that agree in all three
 * share an id even if their prompts differ.
 */
function commonFields({ epigraphId, model, variant, correctFeedback, incorrect, skill, helpStepId }: ExerciseParts) {
  return {
    id: `${epigraphId}/${model}/${variant}`,
    feedback: { correct: correctFeedback, incorrect },
    skills: [skill],
    help: { explanation: { epigraphId, stepId: helpStepId } },
    generation: { generatorId: model, params: { variant } },
  };
}

/** A shuffled copy that is never already ascending. */
export function unsortedNumbers(numbers: readonly number[], random: RandomSource): number[] {
  const mixed = shuffled(numbers, random);
  // Strictly ascending: 2, 2, 3 does not count and is returned as shuffled.
  const ascending = mixed.every((number, index) => number > (mixed[index - 1] ?? Number.NEGATIVE_INFINITY));
  const [first, second, ...rest] = mixed;
  // Swapping the first two is enough, because the larger then comes first. A list with fewer than
  // two numbers is returned as it is.
  return ascending && first !== undefined && second !== undefined ? [second, first, ...rest] : mixed;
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
  // With three models and a count of 7, the first model builds turns 0, 1 and 2 and the others
  // turns 0 and 1. When the count is smaller than the number of models, the later ones get no
  // turn.
  const exercises = Array.from({ length: count }, (_, index) => {
    const build = models[index % models.length];
    if (!build) throw new Error('Missing exercise model');
    return build(Math.floor(index / models.length), random);
  });
  // Shuffled only after everything is built, so the builders draw from `random` in a fixed order
  // before the shuffle does.
  return shuffled(exercises, random);
}
