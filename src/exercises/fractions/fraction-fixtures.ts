/** For tests: answers to questions on fractions, worked out exactly from the card or the picture that the learner sees. */
import { compared, exactValue, minus, over, plus, type Ratio, ratio, same, times } from '../core/making/exact-fixtures';
import { type AnswerRule, numbersIn, optionText, type Solver } from '../core/making/practice-fixtures';
import type { FractionValue } from '../core/numbers/values';
import type { MultipleChoiceExercise } from '../core/record/exercise';
import type { FractionExpressionTerm, FractionMathPresentation, PartitionVisual } from '../core/record/presentations';

/**
 * Two kinds of functions answer the exercises independently of the app's own answer: rules judge
 * one option at a time, and solvers return a whole answer for exercises without options. Both read
 * the card, the picture or the prompt, and most calculate with exact ratios, so that no rounding
 * can make two values look equal or different. The two tables at the end assign them to models by
 * id.
 */
type Card = FractionMathPresentation;

/**
 * Brings every kind of term to one ratio: 5 stays 5, 3/4 gets whole 0, and 2 3/4 becomes 2 + 3/4 =
 * 11/4.
 */
const worthOf = (term: FractionExpressionTerm): Ratio => {
  if (typeof term === 'number') return ratio(term);
  const whole = 'whole' in term ? term.whole : 0;
  return plus(ratio(whole), ratio(term.numerator, term.denominator));
};

/**
 * Text that cannot be read as a number is worth nothing and gives false, not an error.
 */
export const isWorth = (option: string, value: Ratio) => {
  const own = exactValue(option);
  return own !== undefined && same(own, value);
};

/** The fractions written in a question, such as 3/4. */
export function fractionsIn(text: string): Ratio[] {
  // The first entry of each match is the whole text, such as 3/4, and is skipped; the two groups
  // after it are the terms.
  return [...text.matchAll(/(\d+)\/(\d+)/g)].map(([, top, bottom]) => ratio(Number(top), Number(bottom)));
}

/** The whole numbers written in a question, those of its fractions left out. */
export function wholesIn(text: string): Ratio[] {
  // Fractions are removed before the search, or 3/4 would add a 3 and a 4. Of "3/4 de 20" only 20
  // is left.
  return [...text.replace(/\d+\/\d+/g, '').matchAll(/\d+/g)].map(([number]) => ratio(Number(number)));
}

// Answers to choose

/** The option is worth what the card shows, fills its box, or is the sign between its numbers. */
export const solvesCard: AnswerRule = (option, { math }) => math !== undefined && solves(option, math);

/**
 * The kind of the card decides what the option means: the result itself, the number missing from a
 * box, or a sign.
 */
function solves(option: string, card: Card): boolean {
  // A sign such as < has no value and becomes 0 here, which does no harm because the comparisons
  // look at the text of the option. Where a number is missing, unreadable text is tried as 0.
  const own = exactValue(option) ?? ratio(0);
  switch (card.kind) {
    case 'fraction':
      return isWorth(option, worthOf(card.fraction));
    case 'mixed-number':
      return isWorth(option, worthOf(card.value));
    case 'fraction-of-number':
      return isWorth(option, times(worthOf(card.fraction), ratio(card.number)));
    case 'fraction-of-missing':
      // Puts the option in the gap instead of solving for it: for 3/4 of a missing number with
      // part 6, the option 8 fits, as 3/4 · 8 = 6.
      return same(times(worthOf(card.fraction), own), ratio(card.part));
    case 'missing-numerator-equality':
      // The option is a numerator: for 1/2 and denominator 8, 4 fits, as 4/8 = 1/2.
      return same(worthOf(card.left), over(own, ratio(card.denominator)));
    case 'missing-numerator-sum':
      // The missing numerator stands over the denominator of the left fraction: 2/7 and a total of
      // 5/7 call for 3.
      return same(plus(worthOf(card.left), over(own, ratio(card.left.denominator))), worthOf(card.total));
    case 'fraction-expression':
      // Any operator other than · is taken as a division: 1/2 by 1/4 is 2.
      return isWorth(option, (card.operator === '·' ? times : over)(worthOf(card.left), worthOf(card.right)));
    case 'fraction-operation':
      return isWorth(option, (card.operation === 'add' ? plus : minus)(worthOf(card.left), worthOf(card.right)));
    case 'fraction-comparison':
    case 'number-comparison':
      // A comparison of -1, 0 or 1 is shifted to the index 0, 1 or 2: 1/2 beside 3/4 gives -1, so
      // index 0, the sign <.
      return option === '<=>'[compared(worthOf(card.left), worthOf(card.right)) + 1];
    default:
      // A kind without a rule, such as fraction-transformation, stops the test instead of counting
      // every option as wrong.
      throw new Error(`No rule for a card of kind ${card.kind}`);
  }
}

/**
 * The three texts stand in the order of the comparison, from -1 to 1: 5/4 gives 1, so index 2,
 * "Mayor que 1". The wording must match the option exactly.
 */
export const comparesWithOne: AnswerRule = (option, { math }) =>
  math?.kind === 'fraction' &&
  option === ['Menor que 1', 'Igual a 1', 'Mayor que 1'][compared(worthOf(math.fraction), ratio(1)) + 1];

export const tellsWhetherSimplified: AnswerRule = (option, { math }) => {
  if (math?.kind !== 'fraction') return false;
  // A ratio is held in lowest terms, so its bottom differs from the written denominator when the
  // fraction can be reduced. 3/4 keeps 4 and calls for "No"; 6/8 turns into 4 and calls for "Sí".
  const isLowest = worthOf(math.fraction).bottom === BigInt(math.fraction.denominator);
  return option.startsWith(isLowest ? 'No' : 'Sí');
};

/** More than 1, which divides everything. */
export const dividesBothTerms: AnswerRule = (option, { prompt }) => {
  const dividesBoth = (divisor: number) => numbersIn(prompt).every((term) => term % divisor === 0);
  const least = Math.min(...numbersIn(prompt));
  // No common divisor exceeds the smallest term, so the search ends there. 1 is always found: 8
  // and 9 share just that, which makes "Ninguno" right, while 8 and 12 share 1, 2 and 4.
  const shared = Array.from({ length: least }, (_, index) => index + 1).filter((divisor) => dividesBoth(divisor));
  return option === 'Ninguno' ? shared.length === 1 : Number(option) > 1 && dividesBoth(Number(option));
};

/** The option is the fraction or the mixed number of the picture, with its own parts: 2 of 4, not 1 of 2. */
export const readsPicture: AnswerRule = (option, exercise) => {
  // The number with the picture's own parts must be among the options, or none is accepted. With
  // 2/4 on offer, 1/2 is accepted beside it, which shows that the question has two right answers.
  const written = picturedNumber(exercise);
  // An option of equal value would be right, too.
  return exercise.options.map(optionText).includes(written) && isWorth(option, exactValue(written)!);
};

/**
 * Written in the form of an option, such as 2/4 or 1 3/4, because readsPicture looks for exactly
 * this text.
 */
function picturedNumber({ visual, mixedNumberVisual }: MultipleChoiceExercise): string {
  if (visual) return `${visual.highlightedPartIndexes.length}/${partsOf(visual)}`;
  if (!mixedNumberVisual) throw new Error('No picture');
  const { wholeCount, remainderNumerator, denominator } = mixedNumberVisual;
  return `${wholeCount} ${remainderNumerator}/${denominator}`;
}

function partsOf(visual: PartitionVisual): number {
  if (visual.kind === 'circle') return visual.totalParts;
  return visual.kind === 'set' ? visual.totalItems : visual.rows * visual.columns;
}

/**
 * Marks count from 0 in steps of one part: index 5 with denominator 4 is 5/4.
 */
export const readsNumberLine: AnswerRule = (option, { numberLinePresentation: line }) =>
  isWorth(option, ratio(line?.markedIndex ?? 0, line?.denominator ?? 0));

/**
 * Tries every smaller number: for 4 and 6, 12 passes, while 24 fails because 12 is common already.
 * Each number in the prompt is taken for a denominator.
 */
const isLeastCommonMultiple: AnswerRule = (option, { prompt }) => {
  const isCommon = (multiple: number) => numbersIn(prompt).every((denominator) => multiple % denominator === 0);
  const smaller = Array.from({ length: Number(option) - 1 }, (_, index) => index + 1);
  return isCommon(Number(option)) && !smaller.some(isCommon);
};

// Answers that are not chosen

/** Any parts will do: not those that the app colours first. */
export const coloursParts: Solver = (exercise) => {
  // Counts down from the last part: 3 of 8 are the indexes 7, 6 and 5.
  if (exercise.type !== 'fraction-select') throw new Error('Nothing to colour');
  const { target, visual } = exercise;
  const last = partsOf(visual) - 1;
  return {
    type: exercise.type,
    selectedPartIndexes: Array.from({ length: target.numerator }, (_, index) => last - index),
  };
};

export const writesPicture: Solver = (exercise) => {
  if (exercise.type === 'fraction-input' && exercise.visual) {
    const { visual } = exercise;
    return { type: exercise.type, numerator: visual.highlightedPartIndexes.length, denominator: partsOf(visual) };
  }
  if (exercise.type !== 'mixed-number-input' || !exercise.visual) throw new Error('No picture');
  const { wholeCount: whole, remainderNumerator: numerator, denominator } = exercise.visual;
  return { type: exercise.type, whole, numerator, denominator };
};

/**
 * Taking the rest away first makes the division come out whole: 11/4 has rest 3, and (11 - 3) / 4
 * is 2, so 2 3/4.
 */
export const writesMixedNumber: Solver = (exercise) => {
  if (exercise.type !== 'mixed-number-input' || !exercise.sourceFraction) throw new Error('No fraction to convert');
  const { numerator, denominator } = exercise.sourceFraction;
  const rest = numerator % denominator;
  return { type: exercise.type, whole: (numerator - rest) / denominator, numerator: rest, denominator };
};

/** Multiplies both terms as the question says, or divides them by all that they have in common. */
export const changesForm: Solver = (exercise) => {
  if (exercise.type !== 'fraction-input' || exercise.math?.kind !== 'fraction-transformation')
    throw new Error('No card');
  const { numerator, denominator } = exercise.math.source;
  // Without this sentence in the prompt there is no factor, and the fraction is reduced. 3/4 with
  // factor 5 becomes 15/20; without one, 12/20 becomes 3/5.
  const [, factor] = exercise.prompt.match(/Amplía la fracción por (\d+)\./) ?? [];
  if (factor) {
    return { type: exercise.type, numerator: numerator * Number(factor), denominator: denominator * Number(factor) };
  }
  const { top, bottom } = ratio(numerator, denominator);
  return { type: exercise.type, numerator: Number(top), denominator: Number(bottom) };
};

/** Adds or subtracts the numerators and keeps the denominator. */
export const keepsDenominator: Solver = (exercise) => {
  // The result is not reduced: 1/8 + 3/8 is entered as 4/8. The right denominator is not read, so
  // both must be alike.
  if (exercise.type !== 'fraction-input' || exercise.math?.kind !== 'fraction-operation') throw new Error('No card');
  const { left, operation, right } = exercise.math;
  const numerator = left.numerator + (operation === 'add' ? right.numerator : -right.numerator);
  return { type: exercise.type, numerator, denominator: left.denominator };
};

/** Tries every term until both fractions are equal in value. */
export const completesFraction: Solver = (exercise) => {
  if (exercise.type !== 'equivalent-fraction-missing-value') throw new Error('No fraction to complete');
  const { left, right, missing, numberBank = [] } = exercise;
  // The name of the missing term serves as the key, so one line covers numerator and denominator:
  // for 2/3 and a missing numerator over 12, 8 fits.
  const fits = (term: number) =>
    same(worthOf({ ...right.fraction, [missing]: term } as FractionValue), worthOf(left.fraction));
  // No fitting number and more than one both stop the test; a fitting number that stands twice in
  // the bank counts as two.
  const [value, ...others] = numberBank.filter(fits);
  if (value === undefined || others.length > 0) throw new Error('Not exactly one number fits');
  return { type: exercise.type, value };
};

// By the model of a shared builder

export const fractionRules: Readonly<Record<string, AnswerRule>> = {
  choose_common_divisor: dividesBothTerms,
  choose_fraction_from_visual: readsPicture,
  choose_least_common_denominator: isLeastCommonMultiple,
  choose_mixed_number_from_visual: readsPicture,
  classify_proper_improper: comparesWithOne,
  'compare_fractions.cross-products': solvesCard,
  'compare_fractions.number-line-visual': solvesCard,
  'compare_fractions.same-denominator': solvesCard,
  'compare_fractions.same-numerator': solvesCard,
  compare_whole_numbers: solvesCard,
  is_fraction_simplified: tellsWhetherSimplified,
  'match_equivalent_fraction.multiple': solvesCard,
  'match_equivalent_fraction.single': solvesCard,
  'operate_unlike_denominators.add': solvesCard,
  'operate_unlike_denominators.subtract': solvesCard,
  read_fraction_number_line: readsNumberLine,
};

/**
 * One solver may serve several models when the exercise itself tells the cases apart: changesForm
 * goes by the prompt, writesPicture by the type of the exercise.
 */
export const fractionSolvers: Readonly<Record<string, Solver>> = {
  build_fraction_from_visual: writesPicture,
  build_mixed_number_from_visual: writesPicture,
  color_fraction: coloursParts,
  convert_improper_to_mixed_number: writesMixedNumber,
  equivalent_fraction_missing_value: completesFraction,
  expand_fraction: changesForm,
  'operate_like_denominators.add': keepsDenominator,
  'operate_like_denominators.subtract': keepsDenominator,
  simplify_fraction: changesForm,
};
