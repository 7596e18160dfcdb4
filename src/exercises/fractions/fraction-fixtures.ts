/** For tests: what a fraction question asks, worked out exactly from the card or the picture that the learner sees. */
import { compared, exactValue, minus, over, plus, type Ratio, ratio, same, times } from '../core/making/exact-fixtures';
import type { AnswerRule, Solver } from '../core/making/practice-fixtures';
import type { FractionValue } from '../core/numbers/values';
import type { MultipleChoiceExercise } from '../core/record/exercise';
import { visualTotal } from '../core/record/exercise-evaluation';
import type { FractionExpressionTerm, FractionMathPresentation } from '../core/record/presentations';

type Card = FractionMathPresentation;

const worthOf = (term: FractionExpressionTerm): Ratio => {
  if (typeof term === 'number') return ratio(term);
  const whole = 'whole' in term ? term.whole : 0;
  return plus(ratio(whole), ratio(term.numerator, term.denominator));
};

export const isWorth = (option: string, value: Ratio) => {
  const own = exactValue(option);
  return own !== undefined && same(own, value);
};

/** The option is worth what the card shows, fills its box, or is the sign between its fractions. */
export const solvesCard: AnswerRule = (option, { math }) => math !== undefined && solves(option, math);

function solves(option: string, card: Card): boolean {
  const own = exactValue(option) ?? ratio(0);
  switch (card.kind) {
    case 'fraction':
      return isWorth(option, worthOf(card.fraction));
    case 'mixed-number':
      return isWorth(option, worthOf(card.value));
    case 'fraction-of-number':
      return isWorth(option, times(worthOf(card.fraction), ratio(card.number)));
    case 'fraction-of-missing':
      return same(times(worthOf(card.fraction), own), ratio(card.part));
    case 'missing-numerator-equality':
      return same(worthOf(card.left), over(own, ratio(card.denominator)));
    case 'missing-numerator-sum':
      return same(plus(worthOf(card.left), over(own, ratio(card.left.denominator))), worthOf(card.total));
    case 'fraction-expression':
      return isWorth(option, (card.operator === '·' ? times : over)(worthOf(card.left), worthOf(card.right)));
    case 'fraction-operation':
      return isWorth(option, (card.operation === 'add' ? plus : minus)(worthOf(card.left), worthOf(card.right)));
    case 'fraction-comparison':
      return option === '<=>'[compared(worthOf(card.left), worthOf(card.right)) + 1];
    default:
      throw new Error(`No rule for a card of kind ${card.kind}`);
  }
}

/** The fractions written in a question, such as 3/4. */
export function fractionsIn(text: string): Ratio[] {
  return [...text.matchAll(/(\d+)\/(\d+)/g)].map(([, top, bottom]) => ratio(Number(top), Number(bottom)));
}

/** The whole numbers written in a question, those of its fractions left out. */
export function wholesIn(text: string): Ratio[] {
  return [...text.replace(/\d+\/\d+/g, '').matchAll(/\d+/g)].map(([number]) => ratio(Number(number)));
}

/** "Less", "equal" and "greater" than 1, in words. */
export const comparesWithOne: AnswerRule = (option, { math }) => {
  if (math?.kind !== 'fraction') return false;
  return option.startsWith(['Menor', 'Igual', 'Mayor'][compared(worthOf(math.fraction), ratio(1)) + 1]!);
};

/** The option is the fraction or the mixed number of the picture. */
export const readsPicture: AnswerRule = (option, { visual, mixedNumberVisual }: MultipleChoiceExercise) => {
  if (visual) return isWorth(option, ratio(visual.highlightedPartIndexes.length, visualTotal(visual)));
  if (!mixedNumberVisual) return false;
  const { wholeCount, remainderNumerator, denominator } = mixedNumberVisual;
  return isWorth(option, plus(ratio(wholeCount), ratio(remainderNumerator, denominator)));
};

// Answers that are not chosen

export const coloursParts: Solver = (exercise) => {
  if (exercise.type !== 'fraction-select') throw new Error('Nothing to colour');
  return { type: exercise.type, selectedPartIndexes: Array.from({ length: exercise.target.numerator }, (_, i) => i) };
};

export const writesPicture: Solver = (exercise) => {
  if (exercise.type === 'fraction-input' && exercise.visual) {
    const { visual } = exercise;
    return { type: exercise.type, numerator: visual.highlightedPartIndexes.length, denominator: visualTotal(visual) };
  }
  if (exercise.type !== 'mixed-number-input' || !exercise.visual) throw new Error('No picture');
  const { wholeCount: whole, remainderNumerator: numerator, denominator } = exercise.visual;
  return { type: exercise.type, whole, numerator, denominator };
};

export const writesMixedNumber: Solver = (exercise) => {
  if (exercise.type !== 'mixed-number-input' || !exercise.sourceFraction) throw new Error('No fraction to convert');
  const { numerator, denominator } = exercise.sourceFraction;
  const rest = numerator % denominator;
  return { type: exercise.type, whole: (numerator - rest) / denominator, numerator: rest, denominator };
};

/** Multiplies or divides both terms as the question says, or divides by all that they have in common. */
export const changesForm: Solver = (exercise) => {
  if (exercise.type !== 'fraction-input' || exercise.math?.kind !== 'fraction-transformation')
    throw new Error('No card');
  const { numerator, denominator } = exercise.math.source;
  const [, factor] = exercise.prompt.match(/Amplía la fracción por (\d+)\./) ?? [];
  if (factor) {
    return { type: exercise.type, numerator: numerator * Number(factor), denominator: denominator * Number(factor) };
  }
  const { top, bottom } = ratio(numerator, denominator);
  return { type: exercise.type, numerator: Number(top), denominator: Number(bottom) };
};

/** Adds or subtracts the numerators and keeps the denominator. */
export const keepsDenominator: Solver = (exercise) => {
  if (exercise.type !== 'fraction-input' || exercise.math?.kind !== 'fraction-operation') throw new Error('No card');
  const { left, operation, right } = exercise.math;
  const numerator = left.numerator + (operation === 'add' ? right.numerator : -right.numerator);
  return { type: exercise.type, numerator, denominator: left.denominator };
};

/** Tries every term until both fractions are equal in value. */
export const completesFraction: Solver = (exercise) => {
  if (exercise.type !== 'equivalent-fraction-missing-value') throw new Error('No fraction to complete');
  const { left, right, missing, numberBank = [] } = exercise;
  const fits = (term: number) =>
    same(worthOf({ ...right.fraction, [missing]: term } as FractionValue), worthOf(left.fraction));
  const [value, ...others] = numberBank.filter(fits);
  if (value === undefined || others.length > 0) throw new Error('Not exactly one number fits');
  return { type: exercise.type, value };
};
