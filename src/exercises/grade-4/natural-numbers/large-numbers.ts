/** Grade 4 exercises on numbers of five and six digits: reading, zeros, composition, comparison and order. */
import { chosenByVariant, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { withDistractors } from '../../core/making/practice-unit';
import { countedPlaces, numberToSpanishWords } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import {
  choicesFromPositionalErrors,
  comparisonOf,
  digitOf,
  exchanged,
  exchangedPairs,
  expansionOf,
  type NaturalModel,
  naturalExercise,
} from './natural-question';
import { orderExercise } from './order-sequences';

// Reading

/** Chosen for what is easily misheard: zeros, "cien", and words that sound alike. */
const thousandsGroups = ['120', '205', '340', '507', '611', '730', '820', '999', '100', '302', '418'];
/**
 * Kept as text so that leading zeros survive: '205' and '042' join to 205042, while adding them as
 * numbers would lose the places.
 */
const unitsGroups = [
  ...['042', '073', '206', '734', '501', '105', '435', '127'],
  ...['908', '650', '000', '316', '629'],
];

/**
 * Draws both groups, then builds the wrong options by changing the units group alone; the
 * thousands stay as they were heard. The case found for the units group also selects the feedback.
 */
export const readLarge: NaturalModel = (variant, random) => {
  const thousands = oneOf(random, thousandsGroups);
  const units = oneOf(random, unitsGroups);
  const caseId = unitsGroupCase(units);
  return makeReadingExercise(
    {
      variant,
      thousands,
      units,
      caseId,
      ...choicesFromPositionalErrors(
        Number(thousands + units),
        misreadUnits(thousands, units).map((group) => Number(thousands + group)),
        100_000,
        999_999,
      ),
      correctFeedback:
        caseId === 'empty-units-group'
          ? '¡Bien! El grupo de unidades está vacío y se escribe con ceros.'
          : '¡Bien! Leíste primero los millares y luego el grupo de unidades.',
      helpStepId: 'read-by-groups',
    },
    random,
  );
};

/**
 * What differs between a drawn reading question and one written by hand for the lesson. The
 * hand-written ones leave out the case.
 */
interface ReadingQuestion extends QuestionChoices {
  variant: number;
  /** Three digits each. */
  thousands: string;
  units: string;
  caseId?: string;
  correctFeedback: string;
  helpStepId: string;
}

interface QuestionChoices {
  choices: readonly string[];
  correct: string;
  /**
   * Set by the guided lesson to keep its options in the order written.
   */
  optionOrder?: 'fixed';
}

/**
 * The two groups are taken out of the question because they are passed on under other names, and
 * joined as text to be spelled out in words. The shared fields come after the spread, so a caller
 * can't replace them.
 */
export function makeReadingExercise({ thousands, units, ...question }: ReadingQuestion, random: RandomSource) {
  return naturalExercise(
    {
      model: 'grade4_read_large',
      ...question,
      params: { thousandsDigits: thousands, unitsDigits: units },
      description: numberToSpanishWords(thousands + units),
      incorrect: 'Separa lo que oyes antes y después de la palabra «mil».',
      skill: 'math.decimal-reading',
    },
    random,
  );
}

/**
 * The first zero from the left decides, so the order of the checks matters: '042' is a leading
 * zero, '206' a zero in the tens, '650' a zero in the units. '000' has to be tested first, or it
 * would count as a leading zero and lose its own feedback.
 */
function unitsGroupCase(units: string): string {
  if (units === '000') return 'empty-units-group';
  if (units[0] === '0') return 'leading-zero-in-units-group';
  if (units[1] === '0') return 'zero-tens-in-units-group';
  return units[2] === '0' ? 'zero-units-in-units-group' : 'three-orders-in-units-group';
}

/** The thousands said again in place of an empty group; otherwise the digits in another order, or one forgotten. */
function misreadUnits(thousands: string, units: string): string[] {
  // After 205 thousand, the empty group is misread as 205, 020 or 002.
  if (units === '000') return [thousands, `0${thousands.slice(0, 2)}`, `00${thousands[0]}`];
  const [a, b, c] = units;
  // With zeros in the group some results coincide with it: 206 gives 602, 026, 260, 206 and 006.
  // The list can therefore hold the right group or repeats.
  return [`${c}${b}${a}`, `${b}${a}${c}`, `${a}${c}${b}`, `${a}0${c}`, `0${b}${c}`];
}

// Zeros

export const largeZeros: NaturalModel = (variant, random) => {
  const cases = [
    'two-digit-thousands-one-digit-units',
    'two-digit-thousands-two-digit-units',
    'three-digit-thousands-one-digit-units',
    'three-digit-thousands-three-digit-units-with-zero-tens',
  ] as const;
  const caseId = cases[variant % 4]!;
  // Each x becomes its own digit from 1 to 9, while a written 0 stays: 'x0x' may give 407. The
  // zeros that define a case are thus certain, and no others appear.
  const digits = (pattern: string) => Number(pattern.replace(/x/g, () => String(pick(random, 1, 9))));
  // The entries are functions so that only the chosen case draws numbers. Plain values would use
  // up draws for all four and change everything drawn later from the same source.
  const [thousands, units] = {
    'two-digit-thousands-one-digit-units': () => [pick(random, 20, 89), digits('x')] as const,
    'two-digit-thousands-two-digit-units': () => [pick(random, 20, 89), digits('xx')] as const,
    'three-digit-thousands-one-digit-units': () => [digits('x0x'), digits('x')] as const,
    'three-digit-thousands-three-digit-units-with-zero-tens': () => [digits('xxx'), digits('x0x')] as const,
  }[caseId]();
  const start = 1000 * thousands;
  const number = start + units;
  // Units without their last digit. For 34 thousands and 56 units this is 5, which leads to 34005
  // and 34050; the other errors are 34560, 39600 and 34006. With a single digit it is 0, and the
  // last error in the list equals the number itself.
  const tens = Math.floor(units / 10);
  return naturalExercise(
    {
      model: 'grade4_large_zeros',
      variant,
      caseId,
      asked: [number],
      description: `${countedPlaces(thousands, 'millar')} y ${countedPlaces(units, 'unidad')}`,
      ...choicesFromPositionalErrors(
        number,
        [
          start + 10 * units,
          start + 100 * units,
          start + tens,
          start + 10 * tens,
          start + 10 * Math.floor(units / 100) + (units % 10),
        ],
        number < 100_000 ? 10_000 : 100_000,
        999_999,
      ),
      correctFeedback: '¡Bien! Los ceros conservaron los lugares vacíos.',
      incorrect: 'Coloca los millares y deja ceros entre ellos y las unidades.',
      skill: 'math.decimal-zero',
      helpStepId: 'zeros-hold-places',
    },
    random,
  );
};

// Expansion

const placePatterns = [
  { caseId: 'hundred-thousands-thousands-tens-units', places: [5, 3, 1, 0] },
  { caseId: 'hundred-thousands-ten-thousands-hundreds', places: [5, 4, 2] },
  { caseId: 'five-occupied-orders-without-ten-thousands', places: [5, 3, 2, 1, 0] },
] as const;

/**
 * Places not listed stay 0, so the pattern alone decides where the zeros fall: places 5, 4 and 2
 * with digits 3, 6 and 2 make 360200. The places must be distinct, or two digits would add up in
 * one place. All patterns include place 5, which guarantees six digits.
 */
function numberWithDigitsAt(places: readonly number[], random: RandomSource): number {
  return places.reduce((sum, place) => sum + pick(random, 1, 8) * 10 ** place, 0);
}

const sixPlaces = [5, 4, 3, 2, 1, 0];

export const expandLarge: NaturalModel = (variant, random) => {
  const { caseId, places } = chosenByVariant(variant, random, placePatterns);
  const number = numberWithDigitsAt(places, random);
  return naturalExercise(
    {
      model: 'grade4_expand_large',
      variant,
      caseId,
      asked: [number],
      description: formatNumber(number),
      ...withDistractors(number, misplacedDigits(number, places), expansionOf),
      correctFeedback: '¡Bien! Sumaste el valor de cada cifra.',
      incorrect: 'Mira cada cifra en la tabla y escribe el valor de su lugar.',
      skill: 'math.decimal-decomposition',
      helpStepId: 'expand-large-number',
    },
    random,
  );
};

/** The first digit stays in its place as long as there are other mistakes to offer. */
function misplacedDigits(number: number, [first = 5, ...rest]: readonly number[]): number[] {
  // Highest place first, and the stable sort below keeps that order when two empty places are
  // equally near.
  const empty = sixPlaces.filter((place) => digitOf(number, place) === 0);
  // Moves one digit to each empty place, nearest first. In 360200 the 2 goes to the thousands,
  // then the tens, then the units: 362000, 360020, 360002. The list is copied because sort changes
  // the array it works on.
  const moved = (place: number) =>
    [...empty]
      .sort((a, b) => Math.abs(a - place) - Math.abs(b - place))
      .map((target) => exchanged(number, place, target));
  // The order is one of preference: the nearest move of each later digit, exchanges among those
  // digits, all their moves, and only then errors that touch the first digit. Moving that one into
  // an empty place shortens the number, as when 360200 becomes 63200. The nearest moves come up
  // again in the third group.
  return [
    ...rest.flatMap((place) => moved(place).slice(0, 1)),
    ...exchangedPairs(number, rest),
    ...rest.flatMap(moved),
    ...moved(first),
    ...rest.map((place) => exchanged(number, first, place)),
  ];
}

export const composeLarge: NaturalModel = (variant, random) => {
  // Goes through the patterns in turn, so three consecutive variants cover all of them.
  const { caseId, places } = placePatterns[variant % 3]!;
  const number = numberWithDigitsAt(places, random);
  return makeLargeCompositionExercise(variant, random, caseId, number, uniqueNumberChoices(number));
};

/**
 * Shared by practice, which works out its choices, and the guided lesson, which brings its own in
 * a fixed order. The case is not checked against the number, so the caller must pass a number
 * whose filled places match it.
 */
export function makeLargeCompositionExercise(
  variant: number,
  random: RandomSource,
  caseId: (typeof placePatterns)[number]['caseId'],
  number: number,
  choices: QuestionChoices,
): Exercise {
  return naturalExercise(
    {
      model: 'grade4_compose_large',
      variant,
      caseId,
      asked: [number],
      description: `Escribe en cifras el número que se obtiene al sumar estos valores.\n${expansionOf(number)}`,
      ...choices,
      correctFeedback: '¡Bien! Cada valor ocupa su lugar y los ceros conservan los lugares vacíos.',
      incorrect: 'Coloca cada valor en su orden. Los lugares vacíos se conservan con ceros.',
      skill: 'math.decimal-composition',
      helpStepId: 'expand-large-number',
    },
    random,
  );
}

/** A digit in the empty place beside it, or else the nearest numbers. */
function uniqueNumberChoices(number: number) {
  // Only neighbouring empty places count here. 360200 gives 306200, 362000 and 360020; its first
  // digit has no empty neighbour and stays.
  const misplaced = sixPlaces
    .filter((place) => digitOf(number, place) > 0)
    .flatMap((place) =>
      [place - 1, place + 1]
        .filter((next) => sixPlaces.includes(next) && digitOf(number, next) === 0)
        .map((next) => exchanged(number, place, next)),
    );
  // Added after the misplaced digits as a reserve: 360201, 360199 and so on, up to 3 away.
  const nearby = [1, 2, 3].flatMap((distance) => [number + distance, number - distance]);
  // The lower limit is 1 so that numbers which lost their first place still fit, such as 56042 for
  // 506042.
  return choicesFromPositionalErrors(number, [...misplaced, ...nearby], 1, 999_999);
}

// Comparison and order

export const compareLarge: NaturalModel = (variant, random) => {
  const caseId = chosenByVariant(variant, random, ['same-length', 'equal', 'different-length'] as const);
  // In both unequal cases an even variant puts the larger number second and an odd one puts it
  // first.
  const [first, second] = {
    'same-length': () => {
      const number = pick(random, 120_000, 780_000);
      // The distance is small next to the limits of the first number, so both keep six digits,
      // from 119100 up to 780900.
      const distance = pick(random, 110, 900);
      return [number, variant % 2 === 0 ? number + distance : number - distance] as const;
    },
    equal: () => {
      const number = pick(random, 120_000, 780_000);
      return [number, number] as const;
    },
    'different-length': () => {
      const short = pick(random, 10_000, 99_999);
      const long = pick(random, 100_000, 999_999);
      return variant % 2 === 0 ? ([short, long] as const) : ([long, short] as const);
    },
  }[caseId]();
  return naturalExercise(
    {
      model: 'grade4_compare_large',
      variant,
      caseId,
      ...comparisonOf(first, second),
      skill: 'math.natural-order',
      helpStepId: 'compare-large-naturals',
    },
    random,
  );
};

export const orderLarge: NaturalModel = (variant, random) => {
  const cases = ['nearby-low-orders', 'first-difference-in-high-orders', 'different-digit-lengths'] as const;
  const caseId = chosenByVariant(variant, random, cases);
  // Each case must return its three numbers already in rising order and without repeats.
  const ascending = {
    'nearby-low-orders': () => {
      // The last three digits start at 599 at most and grow by 400 at most, reaching 999. All
      // three numbers therefore share their thousands, and the difference lies in the low orders,
      // as in 412350, 412480 and 412610.
      const first = 1000 * pick(random, 100, 999) + pick(random, 0, 599);
      const second = first + pick(random, 30, 200);
      return [first, second, second + pick(random, 30, 200)];
    },
    'first-difference-in-high-orders': () => {
      // Drawn before the branch, even though the first one doesn't use it. Moving it would change
      // which draws follow, and with them the numbers of a seeded exercise.
      const low = pick(random, 1000, 9999);
      if (pick(random, 0, 1) === 1) {
        const rest = pick(random, 10_000, 99_999);
        // Only the first digit differs: a rest of 43210 gives 243210, 543210 and 843210.
        return [2, 5, 8].map((digit) => 100_000 * digit + rest);
      }
      const high = 100_000 * pick(random, 2, 8);
      // Here the first digit is shared and the ten-thousands decide: 600000 with 5230 gives
      // 615230, 645230 and 675230.
      return [1, 4, 7].map((digit) => high + 10_000 * digit + low);
    },
    'different-digit-lengths': () => {
      const short = pick(random, 10_000, 99_999);
      // Stopping at 700000 leaves plenty of room for a third, larger number that still has six
      // digits.
      const long = pick(random, 100_000, 700_000);
      return [short, long, pick(random, long + 1, 999_999)];
    },
  }[caseId]();
  return orderExercise(
    {
      model: 'grade4_order_large',
      variant,
      caseId,
      ascending,
      incorrect: 'Empieza por las cifras de la izquierda y busca la primera diferencia.',
      helpStepId: 'compare-large-naturals',
    },
    random,
  );
};
