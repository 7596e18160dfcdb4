/** Grade 5 exercises on multiples and divisors. */
import { formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder, withDistractors, yesOrNo } from '../../core/making/practice-unit';
import { shuffled } from '../../core/numbers/seeded-random';
import { ascendingList, divisorsOf } from './factors';

export const divisorsModels = {
  is_multiple: ['table', 'two-digit'],
  choose_multiple: ['one-digit', 'two-digit'],
  choose_divisor: ['small', 'large'],
  divisors_set: ['up-to-30', 'up-to-60'],
  properties: ['general'],
  relation: ['divisor-to-multiple', 'multiple-to-divisor'],
} as const;

/** Each has many divisors. */
const richNumbers = {
  'up-to-30': [12, 16, 18, 20, 24, 28, 30],
  'up-to-60': [36, 40, 42, 45, 50, 52, 54, 56],
} as const;

export const buildDivisors = groupBuilder(divisorsModels, {
  is_multiple: (caseId, random) => {
    const base = caseId === 'table' ? pick(random, 3, 9) : pick(random, 11, 19);
    const multiple = base * pick(random, 3, 9);
    const isMultiple = pick(random, 0, 1) === 0;
    // Less than one base is added, so the number falls between two multiples: with base 7, 35 may
    // become 38.
    const number = isMultiple ? multiple : multiple + pick(random, 1, base - 1);
    return { helpId: 'md-multiples', params: { number, base }, data: formatNumber(number), ...yesOrNo(isMultiple) };
  },

  choose_multiple: (caseId, random) => {
    const base = caseId === 'one-digit' ? pick(random, 3, 9) : oneOf(random, [12, 15, 20, 25]);
    const factor = pick(random, 3, caseId === 'one-digit' ? 12 : 8);
    const multiple = base * factor;
    // Near misses of the multiple, with base + 1 times the factor as a slip in the table. For 6
    // times 4 that is 28. Some can be multiples of the base after all, as 42 for 6 times 6, and
    // the filter below takes those out.
    const near = [multiple + 1, multiple - base + 1, (base + 1) * factor, multiple + 2, multiple - 1, multiple + 3];
    return {
      helpId: 'md-multiples',
      params: { base, multiple },
      ...withDistractors(
        multiple,
        near.filter((number) => number % base !== 0),
      ),
    };
  },

  choose_divisor: (caseId, random) => {
    const isSmall = caseId === 'small';
    const answer = isSmall ? pick(random, 2, 9) : pick(random, 11, 25);
    // The number is made from the answer, so the answer is sure to divide it. The second factor is
    // smaller for large divisors to keep the number at 150 or less.
    const number = answer * (isSmall ? pick(random, 3, 9) : pick(random, 2, 6));
    const [low, high] = isSmall ? [2, 12] : [11, 25];
    const size = high - low + 1;
    const start = pick(random, 0, size - 1);
    // Walks the range in steps of 4, going round at the end, from a random start. The sizes are 11
    // and 15, which share no factor with 4, so each candidate comes up exactly once. From start 3
    // the small range gives 5, 9, 2, 6 and so on. A range of even size would repeat some and miss
    // others.
    const spread = Array.from({ length: size }, (_, index) => low + ((start + 4 * index) % size));
    return {
      helpId: 'md-divisors',
      params: { number, answer },
      ...withDistractors(
        answer,
        spread.filter((candidate) => number % candidate !== 0),
      ),
    };
  },

  divisors_set: (caseId, random) => {
    const number = oneOf(random, richNumbers[caseId]);
    const divisors = divisorsOf(number);
    // The first candidate that does not divide the number: 7 for most, 9 for 28, 42 and 56. The 0
    // is not reached with the numbers listed above.
    const stranger = [7, 9, 11, 13, 8, 14].find((candidate) => number % candidate !== 0) ?? 0;
    // For 12 the middle divisor is 4. The wrong lists are then one without 4, one with 7 added,
    // and one without 1 and 12. Both this and the slice go by place, so they count on the divisors
    // coming in ascending order.
    const middle = divisors[Math.floor(divisors.length / 2)];
    return {
      helpId: 'md-divisors',
      params: { number },
      data: formatNumber(number),
      ...completeChoices(ascendingList(divisors), [
        ascendingList(divisors.filter((divisor) => divisor !== middle)),
        ascendingList([...divisors, stranger]),
        ascendingList(divisors.slice(1, -1)),
      ]),
    };
  },

  properties: (_, random) => {
    const n = pick(random, 6, 30);
    // All four statements hold for any n in the range, so only one is offered and every other
    // option comes from the falsehoods.
    const truth = oneOf(random, [
      `${n} es múltiplo de ${n}`,
      `1 es divisor de ${n}`,
      `0 es múltiplo de ${n}`,
      `${n} es el mayor divisor de ${n}`,
    ]);
    // These stay false because n is at least 6: for 1, the smallest divisor would be the number
    // itself.
    const falsehoods = [
      `0 es divisor de ${n}`,
      `${n} tiene infinitos divisores`,
      `El menor divisor de ${n} es ${n}`,
      `${2 * n} es divisor de ${n}`,
      `${n} tiene pocos múltiplos`,
    ];
    return {
      helpId: 'md-relation',
      params: { number: n, truth },
      ...completeChoices(truth, shuffled(falsehoods, random)),
    };
  },

  relation: (caseId, random) => {
    const small = pick(random, 3, 9);
    // The factor is at least 3, so the two numbers always differ and the reversed statements are
    // false.
    const big = small * pick(random, 3, 12);
    const multiple = (a: number, b: number) => `${a} es múltiplo de ${b}`;
    const divisor = (a: number, b: number) => `${a} es divisor de ${b}`;
    const asMultiple = [multiple(big, small), multiple(small, big)] as const;
    const asDivisor = [divisor(small, big), divisor(big, small)] as const;
    // In each pair the true statement comes first and its reverse second. For 4 and 20, "4 es
    // divisor de 20" is given and "20 es múltiplo de 4" is the answer. The wrong options are both
    // reversed statements and the claim that the division has a remainder.
    const [given, asked] = caseId === 'divisor-to-multiple' ? [asDivisor, asMultiple] : [asMultiple, asDivisor];
    return {
      helpId: 'md-relation',
      params: { small, big },
      data: given[0],
      ...completeChoices(asked[0], [asked[1], given[1], `${big} : ${small} tiene resto`]),
    };
  },
});
