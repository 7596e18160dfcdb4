/**
 * Fraction exercises of grade 6 that were chosen by hand. Their names and their order stay as they are: phones remember
 * exercises by their id, and lessons walk each list in its order. Nothing is built before somebody asks for it.
 */
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';
import type { MixedNumberVisual, PartitionShape } from '../../core/record/presentations';
import { type ComparisonStrategy, classifyProperImproper, compareFractions } from '../../fractions/builders/comparison';
import { buildEquivalentFractionMissingValue, matchEquivalentFraction } from '../../fractions/builders/equivalence';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  convertImproperToMixedNumber,
} from '../../fractions/builders/mixed-number';
import {
  chooseLeastCommonDenominator,
  type FractionOperation,
  operateLikeDenominators,
  operateUnlikeDenominators,
} from '../../fractions/builders/operations';
import { buildFractionFromVisual, chooseFractionFromVisual, colorFraction } from '../../fractions/builders/part-whole';
import {
  chooseCommonDivisor,
  expandFraction,
  isFractionAlreadySimplified,
  simplifyFraction,
} from '../../fractions/builders/simplification';
import { epigraphId } from './fractions-ids';
import { numberLine } from './number-line-reading';

/** Builds the exercise of an id. */
type Build = (id: string) => Exercise;

/** Draws nothing: every call builds an equal exercise. */
export type FractionBankVariant = () => Exercise;

/**
 * The order is the whole meaning here: both places are plain numbers, so the type checker accepts
 * a swapped pair. Write 5/8 as [5, 8].
 */
type Terms = readonly [numerator: number, denominator: number];

/**
 * Nothing is reduced or checked: [2, 4] stays 2/4, which entries such as 'number-line/half' and
 * 'equivalence/two-fourths-multiple' count on. The result has just the two keys, so helpers can
 * spread it beside an id to fill a builder's numerator and denominator.
 */
const fraction = ([numerator, denominator]: Terms): FractionValue => ({ numerator, denominator });
/**
 * One level of help for the bank, passed by shorthand to the builders that are given one.
 * classify, readLine and unlike pass none. The check of a class ignores this parameter when it
 * compares a bank exercise with a guided one, so a different level does not make the same question
 * count as new.
 */
const support = 'low';

// Ways to ask

const circle = (totalParts: number): PartitionShape => ({ kind: 'circle', totalParts });
/**
 * With a single row the columns are the parts, so bar(6) has six. It takes the same argument as
 * circle, and that is what lets completeEquivalent accept either of them.
 */
const bar = (columns: number): PartitionShape => ({ kind: 'rectangle', rows: 1, columns });

/**
 * Takes the drawing function and not a finished shape, because the two sides need different
 * numbers of parts: with circle, [1, 3] and [2, 6] become circles of 3 and of 6 parts. Whoever
 * adds an entry must make sure that the two fractions are equal, since nothing here compares them.
 * Like the other helpers, it fixes the content first and gets the id later from bankVariants, so
 * an entry never repeats its own id.
 */
const completeEquivalent =
  (
    picture: (parts: number) => PartitionShape,
    left: Terms,
    right: Terms,
    missing: 'numerator' | 'denominator',
  ): Build =>
  (id) => {
    // The denominator, terms[1], decides how many parts are drawn, so picture and fraction cannot
    // drift apart: [2, 3] gives 2/3 with bar(3), and [4, 6] gives 4/6 with bar(6).
    const [leftSide, rightSide] = [left, right].map((terms) => ({
      fraction: fraction(terms),
      visual: picture(terms[1]),
    }));
    // map returns an array whose type does not tell its length, hence the assertions. The array
    // above has exactly two items, so neither side can be undefined.
    return buildEquivalentFractionMissingValue({ id, left: leftSide!, right: rightSide!, missing, support });
  };

/**
 * The factor leads to the equivalent fraction: 2/7 with factor 3 belongs with 6/21. An entry that
 * also needs a selection mode or a divisor, such as 'equivalence/two-fourths-multiple', calls the
 * builder directly, because this helper has no place for them.
 */
const match =
  (terms: Terms, factor: number): Build =>
  (id) =>
    matchEquivalentFraction({ id, ...fraction(terms), factor, support });

/**
 * Both terms are multiplied by the factor, so 3/8 by 3 is 9/24. The start need not be in lowest
 * terms: the bank also expands 2/4 by 2, to 4/8.
 */
const expand =
  (terms: Terms, factor: number): Build =>
  (id) =>
    expandFraction({ id, ...fraction(terms), factor, support });

/**
 * The divisor has to divide both terms without remainder, and nothing here checks it. Each entry
 * of the bank passes the greatest common divisor, so one step reaches lowest terms: 18/24 by 6 is
 * 3/4. A smaller divisor, such as 2, would stop at 9/12.
 */
const simplify =
  (terms: Terms, divisor: number): Build =>
  (id) =>
    simplifyFraction({ id, ...fraction(terms), divisor, support });

/**
 * Only the fraction goes in, with no divisor. Each pair in the bank shares a divisor above 1, as
 * 14 and 21 share 7. The rest parameter lets an entry read like the fraction, findDivisor(14, 21),
 * while the tuple type still demands exactly two numbers.
 */
const findDivisor =
  (...terms: Terms): Build =>
  (id) =>
    chooseCommonDivisor({ id, ...fraction(terms), support });

/**
 * Serves both possible answers, and no expected answer is passed: it depends on the terms alone.
 * 8/15 has no common divisor above 1, although neither number is prime, while 10/15 can still be
 * divided by 5. The start of an entry's name must therefore agree with its numbers.
 */
const isSimplified =
  (...terms: Terms): Build =>
  (id) =>
    isFractionAlreadySimplified({ id, ...fraction(terms), support });

/**
 * This builder takes the id and the fraction as separate arguments, and no support. The entries
 * lie on both sides of one whole and on it: 3/4 is below, 4/4 is exactly one, 5/4 is above.
 */
const classify =
  (...terms: Terms): Build =>
  (id) =>
    classifyProperImproper(id, fraction(terms));

/**
 * The fraction goes on unreduced, so 'number-line/half' asks about 2/4 and keeps the denominator 4
 * that the other two entries have.
 */
const readLine =
  (...terms: Terms): Build =>
  (id) =>
    numberLine(id, fraction(terms));

/**
 * Three calls in a row: the first picks the builder, the second the content, the third the id. The
 * two builders can share this because they accept the same parameters. In an entry the numbers
 * read whole, numerator, denominator: ('circle', 2, 2, 3) is 2 2/3, the same amount as 8/3.
 */
const mixed =
  (build: typeof buildMixedNumberFromVisual | typeof chooseMixedNumberFromVisual) =>
  (shape: MixedNumberVisual['shape'], whole: number, ...terms: Terms): Build =>
  (id) =>
    build({ id, shape, whole, ...fraction(terms), support });
/**
 * The visual-5 entry here and build-visual-1 below hold the same numbers, ('circle', 1, 2, 5).
 * They are separate exercises because the builder and the id differ.
 */
const chooseMixed = mixed(chooseMixedNumberFromVisual);
/**
 * Takes its arguments in the same order as chooseMixed, so an entry can move from one way of
 * asking to the other by changing the helper. Its id has to be a new one in that case.
 */
const writeMixed = mixed(buildMixedNumberFromVisual);

/**
 * Takes the improper fraction, not the mixed number. 4 fits twice into 11 and leaves 3, so 11/4
 * becomes 2 3/4. Each entry of the bank is greater than one and leaves a remainder, so its answer
 * has both a whole part and a fraction.
 */
const convert =
  (...terms: Terms): Build =>
  (id) =>
    convertImproperToMixedNumber({ id, ...fraction(terms), support });

/**
 * The strategy is not worked out from the fractions, so an entry must name one that fits:
 * 'same-denominator' for 3/7 and 5/7, 'same-numerator' for 5/8 and 5/9. For 'cross-products', 5/7
 * and 7/9 give 5 × 9 = 45 and 7 × 7 = 49, so the first is smaller. Inside this helper numberLine
 * is the flag and hides the imported function of that name. The compare-visual entries turn it on.
 */
const compare =
  (left: Terms, right: Terms, strategy: ComparisonStrategy, numberLine = false): Build =>
  (id) =>
    compareFractions({ id, left: fraction(left), right: fraction(right), strategy, support, numberLine });

/**
 * The two numerators come first and the shared denominator last, so the arguments are not a pair
 * of Terms: (5, 2, 7) means 5/7 and 2/7.
 */
const like =
  (operation: FractionOperation) =>
  (leftNumerator: number, rightNumerator: number, denominator: number): Build =>
  (id) =>
    operateLikeDenominators({ id, leftNumerator, rightNumerator, denominator, operation, support });
/**
 * Each sum in the bank stays below one whole, the closest being 3/8 + 4/8 = 7/8. A new entry that
 * goes past the denominator would ask for an improper result.
 */
const addLike = like('add');
/**
 * Here the order counts. Each entry has the larger numerator first, as in 8/9 - 5/9 = 3/9, which
 * keeps the differences positive.
 */
const subtractLike = like('subtract');

/**
 * Needs the denominators alone, as the numerators do not affect the answer. For 9 and 6 it is 18,
 * less than their product 54. For 5 and 3, which share no divisor above 1, it is the product 15.
 */
const leastMultiple =
  (leftDenominator: number, rightDenominator: number): Build =>
  (id) =>
    chooseLeastCommonDenominator({ id, leftDenominator, rightDenominator, support });

/**
 * Unlike the helper for equal denominators, this one takes two whole fractions, since each brings
 * its own denominator. It fixes the number of options at 4 and passes no support.
 */
const unlike =
  (operation: FractionOperation) =>
  (left: Terms, right: Terms): Build =>
  (id) =>
    operateUnlikeDenominators({ id, left: fraction(left), right: fraction(right), operation, optionCount: 4 });
/**
 * 1/2 + 1/5 is 5/10 + 2/10 = 7/10. Each sum in the bank stays below one whole.
 */
const addUnlike = unlike('add');
/**
 * The larger fraction must come first to keep the result positive: 3/4 - 1/6 is 9/12 - 2/12 =
 * 7/12.
 */
const subtractUnlike = unlike('subtract');

// The bank

/** By skill, then by the end of the exercise id. */
const bank = {
  'fractions.part-whole': {
    'part-whole/square-five-ninths': (id) =>
      buildFractionFromVisual({
        id,
        visual: { kind: 'square', rows: 3, columns: 3 },
        selectedCount: 5,
        arrangement: 'separated',
        support,
      }),
    'part-whole/rectangle-four-sixths': (id) =>
      buildFractionFromVisual({
        id,
        visual: { kind: 'rectangle', rows: 2, columns: 3 },
        selectedCount: 4,
        arrangement: 'grouped',
        support,
      }),
    'part-whole/color-five-eighths': (id) => colorFraction({ id, visual: circle(8), selectedCount: 5, support }),
    'part-whole/choose-six-tenths': (id) =>
      chooseFractionFromVisual({
        id,
        visual: { kind: 'set', totalItems: 10 },
        selectedCount: 6,
        arrangement: 'separated',
        support,
      }),
  },
  'fractions.equivalence': {
    'equivalence/two-thirds-four-sixths': completeEquivalent(bar, [2, 3], [4, 6], 'numerator'),
    'equivalence/three-fifths-six-tenths': match([3, 5], 2),
    'equivalence/two-sevenths-six-twenty-firsts': match([2, 7], 3),
    'equivalence/one-third-two-sixths': completeEquivalent(circle, [1, 3], [2, 6], 'numerator'),
    'equivalence/three-fourths-six-eighths': completeEquivalent(bar, [3, 4], [6, 8], 'numerator'),
    'equivalence/one-half-four-eighths-missing-denominator': completeEquivalent(bar, [1, 2], [4, 8], 'denominator'),
    'equivalence/two-thirds-four-sixths-missing-denominator': completeEquivalent(circle, [2, 3], [4, 6], 'denominator'),
    'equivalence/four-sixths-eight-twelfths': match([4, 6], 2),
    'equivalence/three-eighths-six-sixteenths': match([3, 8], 2),
    'equivalence/two-fourths-multiple': (id) =>
      matchEquivalentFraction({
        id,
        ...fraction([2, 4]),
        factor: 2,
        selectionMode: 'multiple',
        simplificationDivisor: 2,
        support,
      }),
  },
  'fractions.expansion': {
    'expansion/one-third-by-three': expand([1, 3], 3),
    'expansion/four-sevenths-by-two': expand([4, 7], 2),
    'expansion/three-eighths-by-three': expand([3, 8], 3),
    'expansion/three-fifths-by-two': expand([3, 5], 2),
    'expansion/two-fourths-by-two': expand([2, 4], 2),
    'expansion/2-5-by-2': expand([2, 5], 2),
    'expansion/5-8-by-2': expand([5, 8], 2),
    'expansion/2-7-by-3': expand([2, 7], 3),
    'expansion/5-9-by-2': expand([5, 9], 2),
    'expansion/3-10-by-2': expand([3, 10], 2),
  },
  'fractions.simplification': {
    'simplification/eight-twelfths-by-four': simplify([8, 12], 4),
    'simplification/twelve-eighteenths-common-divisor': findDivisor(12, 18),
    'simplification/fourteen-twenty-firsts-common-divisor': findDivisor(14, 21),
    'simplification/nine-twelfths-by-three': simplify([9, 12], 3),
    'simplification/ten-fifteenths-by-five': simplify([10, 15], 5),
    'simplification/12-16-by-4': simplify([12, 16], 4),
    'simplification/15-25-by-5': simplify([15, 25], 5),
    'simplification/18-24-by-6': simplify([18, 24], 6),
    'simplification/21-28-by-7': simplify([21, 28], 7),
    'simplification/already-3-8': isSimplified(3, 8),
    'simplification/already-5-12': isSimplified(5, 12),
    'simplification/already-7-10': isSimplified(7, 10),
    'simplification/already-11-15': isSimplified(11, 15),
    'simplification/already-13-18': isSimplified(13, 18),
    'simplification/already-8-15': isSimplified(8, 15),
    'simplification/can-simplify-6-8': isSimplified(6, 8),
    'simplification/can-simplify-8-10': isSimplified(8, 10),
    'simplification/can-simplify-10-12': isSimplified(10, 12),
    'simplification/can-simplify-10-15': isSimplified(10, 15),
    'simplification/can-simplify-14-18': isSimplified(14, 18),
    'simplification/can-simplify-14-16': isSimplified(14, 16),
    'simplification/common-divisor-18-30': findDivisor(18, 30),
    'simplification/common-divisor-20-28': findDivisor(20, 28),
    'simplification/common-divisor-24-36': findDivisor(24, 36),
    'simplification/common-divisor-16-24': findDivisor(16, 24),
  },
  'fractions.proper-improper': {
    'proper-improper/three-fourths': classify(3, 4),
    'proper-improper/four-fourths': classify(4, 4),
    'proper-improper/five-fourths': classify(5, 4),
    'proper-improper/two-sevenths': classify(2, 7),
    'proper-improper/5-6': classify(5, 6),
    'proper-improper/7-7': classify(7, 7),
    'proper-improper/9-7': classify(9, 7),
    'proper-improper/8-5': classify(8, 5),
    'proper-improper/11-12': classify(11, 12),
    'proper-improper/13-8': classify(13, 8),
  },
  'fractions.number-line': {
    'number-line/half': readLine(2, 4),
    'number-line/three-fourths': readLine(3, 4),
    'number-line/one-fourth': readLine(1, 4),
  },
  'fractions.mixed-number-meaning': {
    'mixed-meaning/square-one-and-one-fourth': chooseMixed('square', 1, 1, 4),
    'mixed-meaning/circle-two-and-two-thirds': chooseMixed('circle', 2, 2, 3),
    'mixed-meaning/rectangle-three-and-one-fifth': chooseMixed('rectangle', 3, 1, 5),
    'mixed-meaning/square-one-and-three-fourths': chooseMixed('square', 1, 3, 4),
    'mixed-meaning/visual-5': chooseMixed('circle', 1, 2, 5),
    'mixed-meaning/visual-6': chooseMixed('rectangle', 2, 3, 6),
    'mixed-meaning/visual-7': chooseMixed('square', 2, 1, 4),
    'mixed-meaning/visual-8': chooseMixed('circle', 3, 3, 7),
    'mixed-meaning/build-visual-1': writeMixed('circle', 1, 2, 5),
    'mixed-meaning/build-visual-2': writeMixed('rectangle', 2, 3, 6),
    'mixed-meaning/build-visual-3': writeMixed('square', 1, 2, 4),
  },
  'fractions.improper-to-mixed': {
    'improper-to-mixed/eleven-fourths': convert(11, 4),
    'improper-to-mixed/ten-thirds': convert(10, 3),
    'improper-to-mixed/thirteen-fifths': convert(13, 5),
    'improper-to-mixed/seventeen-sixths': convert(17, 6),
    'improper-to-mixed/7-over-3': convert(7, 3),
    'improper-to-mixed/14-over-5': convert(14, 5),
    'improper-to-mixed/13-over-4': convert(13, 4),
    'improper-to-mixed/19-over-6': convert(19, 6),
    'improper-to-mixed/16-over-7': convert(16, 7),
    'improper-to-mixed/17-over-8': convert(17, 8),
  },
  'fractions.compare-basic': {
    'compare-basic/three-sevenths-five-sevenths': compare([3, 7], [5, 7], 'same-denominator'),
    'compare-basic/five-eighths-five-ninths': compare([5, 8], [5, 9], 'same-numerator'),
    'compare-basic/two-sixths-five-sixths': compare([2, 6], [5, 6], 'same-denominator'),
    'compare-basic/three-fourths-three-eighths': compare([3, 4], [3, 8], 'same-numerator'),
    'compare-basic/extra-1': compare([3, 5], [1, 5], 'same-denominator'),
    'compare-basic/extra-2': compare([2, 7], [2, 5], 'same-numerator'),
    'compare-basic/extra-3': compare([5, 8], [3, 8], 'same-denominator'),
    'compare-visual/1': compare([1, 4], [3, 4], 'cross-products', true),
    'compare-visual/2': compare([1, 3], [2, 5], 'cross-products', true),
    'compare-visual/3': compare([3, 8], [2, 3], 'cross-products', true),
    'compare-visual/4': compare([3, 10], [2, 5], 'cross-products', true),
  },
  'fractions.compare-cross-products': {
    'compare-cross/one-half-two-fourths-equal': compare([1, 2], [2, 4], 'cross-products'),
    'compare-cross/five-sevenths-seven-ninths': compare([5, 7], [7, 9], 'cross-products'),
    'compare-cross/seven-eighths-five-sixths': compare([7, 8], [5, 6], 'cross-products'),
    'compare-cross/four-sevenths-five-eighths': compare([4, 7], [5, 8], 'cross-products'),
    'compare-cross/seven-tenths-two-thirds': compare([7, 10], [2, 3], 'cross-products'),
    'compare-cross/two-thirds-four-sixths-equal': compare([2, 3], [4, 6], 'cross-products'),
    'compare-cross/extra-1': compare([3, 5], [4, 7], 'cross-products'),
    'compare-cross/extra-2': compare([5, 8], [3, 4], 'cross-products'),
    'compare-cross/extra-3': compare([4, 9], [3, 7], 'cross-products'),
    'compare-cross/extra-4': compare([5, 6], [7, 9], 'cross-products'),
  },
  'fractions.add-like-denominators': {
    'add-like/one-fifth-two-fifths': addLike(1, 2, 5),
    'add-like/two-sevenths-three-sevenths': addLike(2, 3, 7),
    'add-like/four-ninths-two-ninths': addLike(4, 2, 9),
    'add-like/three-eighths-four-eighths': addLike(3, 4, 8),
    'add-like/extra-1': addLike(1, 3, 8),
    'add-like/extra-2': addLike(2, 5, 9),
    'add-like/extra-3': addLike(3, 4, 10),
    'add-like/extra-4': addLike(2, 6, 11),
  },
  'fractions.subtract-like-denominators': {
    'subtract-like/five-sevenths-two-sevenths': subtractLike(5, 2, 7),
    'subtract-like/seven-eighths-three-eighths': subtractLike(7, 3, 8),
    'subtract-like/eight-ninths-five-ninths': subtractLike(8, 5, 9),
    'subtract-like/eleven-twelfths-four-twelfths': subtractLike(11, 4, 12),
    'subtract-like/extra-1': subtractLike(6, 1, 8),
    'subtract-like/extra-2': subtractLike(9, 4, 10),
    'subtract-like/extra-3': subtractLike(10, 3, 12),
    'subtract-like/extra-4': subtractLike(7, 2, 9),
  },
  'fractions.common-denominator': {
    'common-denominator/nine-six': leastMultiple(9, 6),
    'common-denominator/eight-six': leastMultiple(8, 6),
    'common-denominator/five-three': leastMultiple(5, 3),
    'common-denominator/twelve-eight': leastMultiple(12, 8),
    'common-denominator/extra-1': leastMultiple(7, 4),
    'common-denominator/extra-2': leastMultiple(10, 6),
    'common-denominator/extra-3': leastMultiple(8, 3),
    'common-denominator/extra-4': leastMultiple(9, 4),
  },
  'fractions.add-unlike-denominators': {
    'add-unlike/one-half-one-fifth': addUnlike([1, 2], [1, 5]),
    'add-unlike/one-third-one-fourth': addUnlike([1, 3], [1, 4]),
    'add-unlike/two-fifths-one-third': addUnlike([2, 5], [1, 3]),
    'add-unlike/three-fourths-one-sixth': addUnlike([3, 4], [1, 6]),
    'add-unlike/two-thirds-one-fifth': addUnlike([2, 3], [1, 5]),
    'add-unlike/extra-1': addUnlike([1, 4], [2, 5]),
    'add-unlike/extra-2': addUnlike([3, 8], [1, 3]),
    'add-unlike/extra-3': addUnlike([2, 7], [1, 2]),
    'add-unlike/extra-4': addUnlike([3, 10], [1, 4]),
  },
  'fractions.subtract-unlike-denominators': {
    'subtract-unlike/three-fourths-one-sixth': subtractUnlike([3, 4], [1, 6]),
    'subtract-unlike/five-sixths-one-fourth': subtractUnlike([5, 6], [1, 4]),
    'subtract-unlike/seven-eighths-one-third': subtractUnlike([7, 8], [1, 3]),
    'subtract-unlike/four-fifths-one-third': subtractUnlike([4, 5], [1, 3]),
    'subtract-unlike/extra-1': subtractUnlike([7, 9], [1, 4]),
    'subtract-unlike/extra-2': subtractUnlike([5, 8], [1, 3]),
    'subtract-unlike/extra-3': subtractUnlike([7, 10], [1, 3]),
    'subtract-unlike/extra-4': subtractUnlike([11, 12], [2, 9]),
  },
} satisfies Record<string, Record<string, Build>>;

/**
 * Taken from the table itself, so a recipe that names a skill without exercises does not compile.
 * This works because bank is checked with satisfies: an annotation as Record<string, ...> would
 * turn the keys into plain string.
 */
export type BankSkill = keyof typeof bank;

/**
 * Object.keys is typed as string[], hence the assertion. It holds because bank is a constant whose
 * keys are the ones in the type. The skills come in the order in which the table lists them.
 */
export const bankSkills = Object.keys(bank) as readonly BankSkill[];

/**
 * Gives one variant for each entry of the skill, in the order of the table. No exercise exists yet
 * when it returns: calling a variant joins the id and runs the builder. The entry
 * 'part-whole/color-five-eighths' gets an id that ends in '/bank/part-whole/color-five-eighths',
 * so renaming an entry changes the id that phones have stored.
 */
export function bankVariants(skill: BankSkill): FractionBankVariant[] {
  const builds: Readonly<Record<string, Build>> = bank[skill];
  // Object.entries keeps the written order because no name here is a bare whole number. Such keys
  // would be moved to the front, in ascending order.
  return Object.entries(builds).map(
    ([name, build]) =>
      () =>
        build(`${epigraphId}/bank/${name}`),
  );
}
