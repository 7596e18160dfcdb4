/** For tests: answers to fraction questions, worked out from what the learner sees. */
import { compared, exactValue, minus, plus, type Ratio, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, numbersIn, type Solver } from '../../core/making/practice-fixtures';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, ExerciseOf } from '../../core/record/exercise';
import type { FractionMathPresentation, PartitionVisual } from '../../core/record/presentations';

/**
 * `is_fraction_simplified` and `simplify_fraction` count on the ratio being in lowest terms.
 */
const worthOf = ({ numerator, denominator }: FractionValue): Ratio => ratio(numerator, denominator);

/**
 * Gets the fraction card in the type that the caller asks for. A missing or different card throws,
 * so a rule used on the wrong kind of exercise fails loudly instead of judging nonsense. The cast
 * is needed because the check on a generic `kind` doesn't narrow the type.
 */
function card<Kind extends FractionMathPresentation['kind']>({ math }: Exercise, kind: Kind) {
  if (math?.kind !== kind) throw new Error(`No ${kind} is shown`);
  return math as Extract<FractionMathPresentation, { kind: Kind }>;
}

const sign: AnswerRule = (option, exercise) => {
  const { left, right } = card(exercise, 'fraction-comparison');
  // Moves −1, 0 or 1 to position 0, 1 or 2 in the string. For 1/2 and 2/3 the comparison is −1, so
  // position 0 gives "<".
  return option === '<=>'[compared(worthOf(left), worthOf(right)) + 1];
};

/**
 * Compares worth and not spelling, so for a card with 1/2 both 2/4 and 3/6 are right. Each option
 * is judged alone, which is why one rule serves single and multiple selection.
 */
const isEquivalent: AnswerRule = (option, exercise) =>
  same(exactValue(option)!, worthOf(card(exercise, 'fraction').fraction));

const isResult: AnswerRule = (option, exercise) => {
  const { left, right, operation } = card(exercise, 'fraction-operation');
  // Works on exact ratios, so no rounding can make a right option fail. For 1/2 + 1/3 an option of
  // 5/6 passes, and so would 10/12.
  return same(exactValue(option)!, (operation === 'add' ? plus : minus)(worthOf(left), worthOf(right)));
};

const partsOf = (visual: PartitionVisual) =>
  visual.kind === 'circle'
    ? visual.totalParts
    : visual.kind === 'set'
      ? visual.totalItems
      : visual.rows * visual.columns;

function picturedFraction({ visual }: Exercise): FractionValue {
  // Pictures with a `shape` field, such as those of mixed numbers, have wholes and a remainder
  // instead of highlighted parts.
  if (!visual || 'shape' in visual) throw new Error('No fraction is pictured');
  return { numerator: visual.highlightedPartIndexes.length, denominator: partsOf(visual) };
}

/**
 * Each rule judges one option and never reads the exercise's own marked answer. Keys start with a
 * generator id, such as the `match_equivalent_fraction` that its builder records; some add a
 * variant after a dot.
 */
export const fractionRules: Readonly<Record<string, AnswerRule>> = {
  'compare_fractions.cross-products': sign,
  'compare_fractions.same-denominator': sign,
  'compare_fractions.same-numerator': sign,
  'compare_fractions.number-line-visual': sign,
  'match_equivalent_fraction.single': isEquivalent,
  'match_equivalent_fraction.multiple': isEquivalent,
  'operate_unlike_denominators.add': isResult,
  'operate_unlike_denominators.subtract': isResult,

  compare_whole_numbers(option, exercise) {
    const { left, right } = card(exercise, 'number-comparison');
    // The same lookup as in `sign`, with the difference cut down to its sign first: 7 and 12 give
    // −5, then −1, then "<".
    return option === '<=>'[Math.sign(left - right) + 1];
  },
  choose_common_divisor(option, { prompt }) {
    const dividesBoth = (divisor: number) => numbersIn(prompt).every((term) => term % divisor === 0);
    const least = Math.min(...numbersIn(prompt));
    // No common divisor can exceed the smallest number, so the search stops there. It always finds
    // 1.
    const shared = Array.from({ length: least }, (_, index) => index + 1).filter((divisor) => dividesBoth(divisor));
    // "Ninguno" is right when 1 is the only shared divisor, as for 8 and 9. For 8 and 12 the
    // options 2 and 4 pass, while 1 is turned down because it divides everything.
    return option === 'Ninguno' ? shared.length === 1 : Number(option) > 1 && dividesBoth(Number(option));
  },
  choose_least_common_denominator(option, { prompt }) {
    const isCommon = (multiple: number) => numbersIn(prompt).every((denominator) => multiple % denominator === 0);
    const smaller = Array.from({ length: Number(option) - 1 }, (_, index) => index + 1);
    // Being a common multiple isn't enough: for 4 and 6, 24 fails because 12 comes earlier, and 12
    // passes because nothing from 1 to 11 works.
    return isCommon(Number(option)) && !smaller.some(isCommon);
  },
  classify_proper_improper(option, exercise) {
    // Gives 0, 1 or 2 for below, equal to or above one whole, in the order of the three texts: 5/4
    // gives 2.
    const place = compared(worthOf(card(exercise, 'fraction').fraction), ratio(1)) + 1;
    return option === ['Menor que 1', 'Igual a 1', 'Mayor que 1'][place];
  },
  is_fraction_simplified(option, exercise) {
    const { fraction } = card(exercise, 'fraction');
    // Reducing keeps the denominator just when the terms share no factor, so comparing
    // denominators is enough: 3/4 keeps its 4, while 4/6 turns into 2/3. The ratio holds big
    // integers, hence the conversion.
    return option.startsWith('No') === (worthOf(fraction).bottom === BigInt(fraction.denominator));
  },
  /** The picture shows its own parts: 2 of 4, not 1 of 2. */
  choose_fraction_from_visual(option, exercise) {
    const { numerator, denominator } = picturedFraction(exercise);
    return option === `${numerator}/${denominator}`;
  },
  choose_mixed_number_from_visual(option, { mixedNumberVisual: shown }) {
    // Compares text, so the option must name the parts as drawn: 2 2/4 isn't accepted as 2 1/2.
    return option === `${shown?.wholeCount} ${shown?.remainderNumerator}/${shown?.denominator}`;
  },
  read_fraction_number_line(option, { numberLinePresentation: line }) {
    return same(exactValue(option)!, ratio(line?.markedIndex ?? 0, line?.denominator ?? 0));
  },
};

/**
 * Valid only for equal denominators, since it copies the left one. The result isn't reduced: 5/8 −
 * 1/8 gives 4/8.
 */
const keepingDenominator: Solver = (exercise) => {
  const { left, right, operation } = card(exercise, 'fraction-operation');
  const numerator = left.numerator + (operation === 'add' ? right.numerator : -right.numerator);
  return { type: 'fraction-input', numerator, denominator: left.denominator };
};

/**
 * Unlike the rules, which judge an offered option, these produce a whole response of the type that
 * the exercise expects.
 */
export const fractionSolvers: Readonly<Record<string, Solver>> = {
  'operate_like_denominators.add': keepingDenominator,
  'operate_like_denominators.subtract': keepingDenominator,
  expand_fraction(exercise) {
    // The factor is known only from the prompt, where it must be the first number.
    const [factor = 0] = numbersIn(exercise.prompt);
    const { numerator, denominator } = card(exercise, 'fraction-transformation').source;
    return { type: 'fraction-input', numerator: numerator * factor, denominator: denominator * factor };
  },
  simplify_fraction(exercise) {
    const { top, bottom } = worthOf(card(exercise, 'fraction-transformation').source);
    return { type: 'fraction-input', numerator: Number(top), denominator: Number(bottom) };
  },
  convert_improper_to_mixed_number(exercise) {
    const { numerator, denominator } = (exercise as ExerciseOf<'mixed-number-input'>).sourceFraction!;
    // Only the part beyond the wholes is reduced: 10/4 leaves 2/4, so the answer is 2 1/2.
    const { top, bottom } = ratio(numerator % denominator, denominator);
    const whole = Math.floor(numerator / denominator);
    return { type: 'mixed-number-input', whole, numerator: Number(top), denominator: Number(bottom) };
  },
  equivalent_fraction_missing_value(exercise) {
    const { left, right, missing } = exercise as ExerciseOf<'equivalent-fraction-missing-value'>;
    const { numerator, denominator } = left.fraction;
    // Uses the complete left fraction and the visible right term, never `expected`. For 1/2 and
    // 2/4, the numerator is 1 × 4 / 2 = 2 and the denominator 2 × 2 / 1 = 4. The division comes
    // out even because the builder admits only equal fractions.
    const value =
      missing === 'numerator'
        ? (numerator * right.fraction.denominator) / denominator
        : (denominator * right.fraction.numerator) / numerator;
    return { type: 'equivalent-fraction-missing-value', value };
  },
  build_fraction_from_visual: (exercise) => ({ type: 'fraction-input', ...picturedFraction(exercise) }),
  color_fraction(exercise) {
    const { target } = exercise as ExerciseOf<'fraction-select'>;
    // Counts the parts of the picture, not the target's denominator. Selection runs back from the
    // last part: three of four gives 3, 2, 1.
    const { denominator } = picturedFraction(exercise);
    // Any parts will do.
    const selectedPartIndexes = Array.from({ length: target.numerator }, (_, index) => denominator - 1 - index);
    return { type: 'fraction-select', selectedPartIndexes };
  },
  build_mixed_number_from_visual(exercise) {
    const { visual } = exercise as ExerciseOf<'mixed-number-input'>;
    const { wholeCount = 0, remainderNumerator = 0, denominator = 0 } = visual ?? {};
    return { type: 'mixed-number-input', whole: wholeCount, numerator: remainderNumerator, denominator };
  },
};
