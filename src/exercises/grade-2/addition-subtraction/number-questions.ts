/** Questions of grade 2 that ask for a number up to 100, with wrong answers that a child may well reach. */
import { completeChoices, type DrawnCase, type ModelDraw } from '../../core/making/practice-unit';

export interface NumberQuestion extends Omit<DrawnCase, 'params'> {
  /** The drawn values. The answer is recorded after them. */
  values: DrawnCase['params'];
  answer: number;
  /** What typical mistakes give, the likeliest first. */
  traps?: readonly number[];
  least?: number;
  /** Whether the numbers of the expression may be wrong answers. */
  offersShown?: boolean;
}

type Steps = readonly number[];
const SUM_STEPS: Steps = [1, -1, 10, -10, 2];
const PRODUCT_STEPS: Steps = [1, -1, 2, 10, -2];

/** After the traps come near misses of adding and subtracting. */
export const sumQuestion = (question: NumberQuestion) => numberQuestion(question, SUM_STEPS);

/** After the traps come near misses of multiplying, dividing and measuring. */
export const productQuestion = (question: NumberQuestion) => numberQuestion(question, PRODUCT_STEPS);

function numberQuestion(
  { values, answer, traps = [], least, offersShown = true, ...draw }: NumberQuestion,
  steps: Steps,
): ModelDraw {
  const shown: readonly string[] = (!offersShown && draw.data?.match(/\d+/g)) || [];
  const wrong = [...traps, ...numbersNear(answer, steps)].filter((number) => !shown.includes(String(number)));
  return { ...draw, params: { ...values, answer }, ...numberChoices(answer, wrong, least) };
}

export function numbersNear(answer: number, steps = PRODUCT_STEPS): number[] {
  return steps.map((step) => answer + step);
}

/** Drops what is no whole number up to 100. */
export function numberChoices(answer: number, wrong: readonly number[], least = 0) {
  const usable = wrong.filter((number) => Number.isInteger(number) && number >= least && number <= 100);
  return completeChoices(String(answer), usable.map(String));
}
