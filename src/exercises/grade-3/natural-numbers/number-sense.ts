/** Grade 3 exercises on numbers to 10 000: counting by multiples, place value, order and comparison. */
import {
  coin,
  drawDistinct,
  drawUntil,
  formatNumber,
  oneOf,
  pick,
  unsortedNumbers,
  wholeNumberLine,
} from '../../core/making/generator-helpers';
import {
  completeChoices,
  groupBuilder,
  type ModelDraw,
  neighborsText,
  signChoices,
  withDistractors,
} from '../../core/making/practice-unit';
import { expandedForm, numberToSpanishWords, placeValues } from '../../core/numbers/number-format';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';

// Counting by multiples

export const countModels = {
  multiples_line: ['tens', 'hundreds', 'thousands'],
  next_multiple: ['hundreds', 'thousands', 'cross-thousand'],
  regroup: ['ten-in-next', 'tens-hundreds', 'thousands-hundreds'],
  which_multiple: ['of-ten', 'of-hundred', 'of-thousand'],
} as const;

export const buildCount = groupBuilder(countModels, {
  multiples_line: (caseId, random) => {
    const step = { tens: 10, hundreds: 100, thousands: 1000 }[caseId];
    // The line spans ten steps, so the start is a multiple of ten steps: up to 800 for tens and
    // 8000 for hundreds. Thousands have to start at 0, because their ten steps already reach 10
    // 000.
    const start = caseId === 'thousands' ? 0 : 10 * step * pick(random, 0, 8);
    // From 1 to 9 jumps keep the marker strictly between the two ends of the line. Start 2000,
    // step 100 and 3 jumps put it at 2300.
    const jumps = pick(random, 1, 9);
    const marker = start + jumps * step;
    // The mistakes are counting jumps as ones, counting from the far end and being one step off.
    // For start 2000, step 100 and 3 jumps they are 2003, 2700, 2400 and 2200. After a single
    // jump, `marker - step` is the start itself, which the filter below removes.
    const wrong = [start + jumps, start + (10 - jumps) * step, marker + step, marker - step];
    return {
      helpId: 'nat3-multiples',
      params: { start, step, jumps, marker },
      ...withDistractors(
        marker,
        wrong.filter((number) => number !== start),
      ),
      decimalNumberLinePresentation: wholeNumberLine(start, start + 10 * step, marker, '?'),
    };
  },

  next_multiple: (caseId, random) => {
    const step = caseId === 'thousands' ? 1000 : 100;
    // The last shown term is at least three steps, so the two before it stay above 0. For
    // 'cross-thousand' it lies one hundred short of a thousand: 3900 follows 3700 and 3800, and
    // the answer is 4000.
    const last = caseId === 'cross-thousand' ? 1000 * pick(random, 1, 9) - 100 : step * pick(random, 3, 8);
    const answer = last + step;
    return {
      helpId: 'nat3-multiples',
      params: { step, last, answer },
      data: formatNumber(`${last - 2 * step}; ${last - step}; ${last}; □`),
      ...withDistractors(answer, [last + 10, last + 1, answer + step]),
    };
  },

  regroup: (caseId, random) => {
    // The rest object holds `order` only for 'ten-in-next' and is empty otherwise, so the other
    // two cases add nothing but the answer to the params.
    const { data, answer, ...order } = regrouping(caseId, random);
    return {
      helpId: 'nat3-regroup',
      params: { answer, ...order },
      data,
      ...withDistractors(answer, [answer * 10, answer * 100, answer / 10, answer + 10]),
    };
  },

  which_multiple: (caseId, random) => {
    // Each row holds the base and the range of its factor, which gives answers of 110 to 990, 200
    // to 4900 and 2000 to 9000.
    const [base, least, most] = (
      { 'of-ten': [10, 11, 99], 'of-hundred': [100, 2, 49], 'of-thousand': [1000, 2, 9] } as const
    )[caseId];
    const answer = base * pick(random, least, most);
    // A wrong option that is itself a multiple of the base would be a second right answer, hence
    // offsets that never add up to a whole base and the filter below. For 3000 the candidates may
    // be 3400, 3070 and 301. The cases are functions so that only the chosen one draws from
    // `random`.
    const near = {
      'of-ten': () => [answer + pick(random, 1, 4), answer - pick(random, 5, 9), answer + 105],
      'of-hundred': () => [answer + 10 * pick(random, 1, 4), answer + pick(random, 1, 9), answer + 50],
      'of-thousand': () => [answer + 100 * pick(random, 1, 9), answer + 10 * pick(random, 1, 9), answer / 10 + 1],
    }[caseId]();
    return {
      helpId: 'nat3-is-multiple',
      params: { base, answer },
      ...withDistractors(
        answer,
        near.filter((number) => number % base !== 0),
      ),
    };
  },
});

/** Every "ten in the next order" has the answer 10: the order tells its three questions apart. */
function regrouping(caseId: (typeof countModels.regroup)[number], random: RandomSource) {
  if (caseId === 'ten-in-next') {
    const [whole, order] = oneOf(random, [
      ['1 centena', 'decenas'],
      ['1 millar', 'centenas'],
      ['1 decena', 'unidades'],
    ] as const);
    return { data: `${whole} = □ ${order}`, answer: 10, order };
  }
  const few = pick(random, 2, 9);
  const many = 10 * few;
  const [large, small] = caseId === 'tens-hundreds' ? ['centenas', 'decenas'] : ['millares', 'centenas'];
  // The toss decides the direction, and the comparison only swaps which side of the coin means
  // which. With few = 4, 'tens-hundreds' asks either "40 decenas = □ centenas", answer 4, or "4
  // centenas = □ decenas", answer 40.
  const asksLarge = coin(random) === (caseId === 'tens-hundreds');
  return asksLarge
    ? { data: `${many} ${small} = □ ${large}`, answer: few }
    : { data: `${few} ${large} = □ ${small}`, answer: many };
}

// Place value

export const placesModels = {
  compose: ['three', 'four', 'zero'],
  decompose: ['three', 'four', 'zero'],
  digit_value: ['three', 'four', 'zero'],
  words_to_number: ['three', 'four', 'zero'],
} as const;

export const buildPlaces = groupBuilder(placesModels, {
  compose: (caseId, random) => {
    const value = placeNumber(caseId, random);
    const size = String(value).length;
    return {
      helpId: 'nat3-compose',
      params: { value },
      data: expandedForm(placeValues(value)),
      ...withDistractors(value, [
        withoutZeros(value),
        swapped(value, size - 1, size - 2),
        swapped(value, 0, 1),
        value + 10 ** (size - 1),
        value * 10,
      ]),
    };
  },

  decompose: (caseId, random) => {
    const value = placeNumber(caseId, random);
    const terms = placeValues(value);
    // Moves one term of the sum at a time by one or two places and keeps whole numbers up to 9999.
    // In 300 + 50 + 2 the 50 turns into 500, 5 or 5000, while 0.5 is dropped. The list begins with
    // changes to the first term, so the shuffle below lets mistakes in other places come up too.
    const misplaced = terms.flatMap((term, index) =>
      [term * 10, term / 10, term * 100, term / 100]
        .filter((changed) => Number.isInteger(changed) && changed <= 9999)
        .map((changed) => expandedForm(terms.map((other, place) => (place === index ? changed : other)))),
    );
    return {
      helpId: 'nat3-compose',
      params: { value },
      data: formatNumber(value),
      ...completeChoices(expandedForm(terms), shuffled(misplaced, random)),
    };
  },

  /** The highlighted digit occurs once in the number. */
  digit_value: (caseId, random): ModelDraw => {
    // Splitting at the digit gives two parts exactly when it occurs once. In 5057 the 5 gives more
    // than two parts and forces a new draw, whereas the 7 gives two and is kept. A repeated digit
    // would have two values in the same number.
    const { value, digits, position } = drawUntil(
      () => {
        const value = placeNumber(caseId, random);
        const digits = String(value);
        // A 0 is never asked about. In the 'zero' case the digit must also stand right after a 0,
        // so 8905 offers only its 5.
        const eligible = [...digits]
          .map((_, position) => position)
          .filter((position) => digits[position] !== '0' && (caseId !== 'zero' || digits[position - 1] === '0'));
        // A number like 8900 has no digit after a 0 that is not 0 itself, so the list is empty and
        // the first digit is taken instead.
        return { value, digits, position: eligible.length > 0 ? oneOf(random, eligible) : 0 };
      },
      ({ digits, position }) => digits.split(digits.charAt(position)).length === 2,
    );
    const digit = Number(digits[position]);
    // Positions count from the left, so the exponent is the number of digits to the right. In 4372
    // position 1 holds the 3, and 3 · 10² is 300.
    const answer = digit * 10 ** (digits.length - 1 - position);
    // The options are the digit in each place from ones to thousands. As numbers here have at most
    // four digits, the answer is one of the four.
    return {
      helpId: 'nat3-compose',
      params: { value, digit, answer },
      choices: [1, 10, 100, 1000].map((place) => formatNumber(digit * place)),
      correct: formatNumber(answer),
      optionOrder: 'fixed',
      numberPresentation: { digits, highlightedIndexes: [position] },
    };
  },

  words_to_number: (caseId, random) => {
    const value = placeNumber(caseId, random);
    const size = String(value).length;
    // For 8905 the first three misreadings are 895, 8950 and 8950 again. In a three-digit number
    // both swaps touch the same two places, so 352 gives 325 twice. The steps of 100 and 10 supply
    // further candidates, and the filter below stops sums such as 9950 + 100 from leaving the four
    // digits.
    const misread = [
      withoutZeros(value),
      caseId === 'zero' ? firstZeroLast(value) : swapped(value, 1, 2),
      swapped(value, size - 2, size - 1),
      value + 100,
      value - 10,
      value - 100,
    ];
    return {
      helpId: 'nat3-read',
      params: { value },
      data: numberToSpanishWords(String(value)),
      ...withDistractors(
        value,
        misread.filter((number) => number < 10_000),
      ),
    };
  },
});

const nonZeroDigits = [1, 2, 3, 4, 5, 6, 7, 8, 9];

/**
 * Joins the digits as text, so a leading 0 disappears: 0, 8, 9, 5 becomes 895.
 */
function numberOf(digits: readonly (number | string)[]): number {
  return Number(digits.join(''));
}

/**
 * Without a zero the digits come from a shuffled 1 to 9 and are therefore all different, which
 * means that swapping two places always changes the number. Numbers from the 'zero' case may
 * repeat a digit.
 */
function placeNumber(caseId: 'three' | 'four' | 'zero', random: RandomSource): number {
  if (caseId === 'zero') return numberWithZero(random);
  return numberOf(shuffled(nonZeroDigits, random).slice(0, caseId === 'three' ? 3 : 4));
}

/** Four digits, of which one or two after the first are 0. */
function numberWithZero(random: RandomSource): number {
  const digits = Array.from({ length: 4 }, () => pick(random, 1, 9));
  // The first place is not in the list, so the number keeps its four digits, and at most two of
  // the other three turn to 0. Digits 8, 9, 3, 5 with place 2 chosen give 8905.
  const places = shuffled([1, 2, 3], random).slice(0, pick(random, 1, 2));
  return numberOf(digits.map((digit, place) => (places.includes(place) ? 0 : digit)));
}

/**
 * Mimics skipping the zeros when writing: 8050 becomes 85. A number without zeros comes back
 * unchanged.
 */
function withoutZeros(value: number): number {
  return Number(String(value).replaceAll('0', ''));
}

/** 8905 as 8950. */
function firstZeroLast(value: number): number {
  // A text pattern in `replace` matches the first 0 only, so 8050 loses one zero, becomes 805 or
  // 850 depending on none but that first match, here 850, and ends as 8500.
  return Number(`${String(value).replace('0', '')}0`);
}

/**
 * Both places count from the left, starting at 0. If a 0 moves to the front the result has fewer
 * digits: swapping the first two places of 8095 gives 895.
 */
function swapped(value: number, place: number, other: number): number {
  const digits = [...String(value)];
  [digits[place], digits[other]] = [digits[other]!, digits[place]!];
  return numberOf(digits);
}

// Order and comparison

export const orderModels = {
  neighbors: ['inside', 'cross-ten', 'cross-thousand'],
  compare: ['different-places', 'same-places', 'close'],
  order: ['different-places', 'same-thousands', 'same-digits'],
  greatest: ['three', 'four', 'same-digits'],
} as const;

export const buildOrder = groupBuilder(orderModels, {
  neighbors: (caseId, random) => {
    // An 'inside' value ends in 2 to 8, so both neighbors share its ten. 'cross-ten' ends in 0 or
    // 9: 119 has 118 and 120. 'cross-thousand' is a full thousand or one less: 3999 has 3998 and
    // 4000.
    const value = {
      inside: () => 10 * pick(random, 10, 98) + pick(random, 2, 8),
      'cross-ten': () => 10 * pick(random, 11, 99) + (coin(random) ? 0 : 9),
      'cross-thousand': () => 1000 * pick(random, 2, 9) - (coin(random) ? 0 : 1),
    }[caseId]();
    return {
      helpId: 'nat3-neighbors',
      params: { value },
      data: formatNumber(value),
      ...completeChoices(neighborsText(value - 1, value + 1), [
        neighborsText(value + 1, value - 1),
        neighborsText(value - 10, value + 10),
        neighborsText(value - 1, value + 10),
      ]),
    };
  },

  compare: (caseId, random) => {
    const pair = comparedPair(caseId, random);
    // For 'different-places' the pair always arrives with the three-digit number first; without
    // this swap the smaller number would always stand on the left.
    const [first, second] = coin(random) ? [pair[1], pair[0]] : pair;
    return {
      helpId: 'nat3-compare',
      params: { first, second },
      data: `${formatNumber(first)} __ ${formatNumber(second)}`,
      ...signChoices(first, second),
    };
  },

  order: (caseId, random) => {
    // These digits are drawn once, outside the functions, because all numbers of the question
    // share them: the first as common thousands digit, or all four in a new arrangement each time.
    const digits = caseId === 'different-places' ? [] : shuffled(nonZeroDigits, random).slice(0, 4);
    // For 'different-places' an even `held` draws four digits and an odd one three, so 0, 1 and 2
    // mix both lengths in one question.
    const draws = {
      'different-places': (held: number) => (held % 2 === 0 ? pick(random, 1000, 9999) : pick(random, 100, 999)),
      'same-thousands': () => 1000 * (digits[0] ?? 0) + pick(random, 0, 999),
      'same-digits': () => numberOf(shuffled(digits, random)),
    };
    const orderNumbers = unsortedNumbers(drawDistinct(3, draws[caseId]), random);
    return {
      helpId: 'nat3-order',
      params: { values: orderNumbers.join(',') },
      orderNumbers,
    };
  },

  greatest: (caseId, random) => {
    const digits = caseId === 'same-digits' ? shuffled(nonZeroDigits, random).slice(0, 4) : [];
    const draws = {
      three: () => pick(random, 100, 999),
      four: () => pick(random, 1000, 9999),
      'same-digits': () => numberOf(shuffled(digits, random)),
    };
    // The numbers have to differ: with a tie for the greatest, two equal options would both be
    // right.
    const numbers = drawDistinct(4, draws[caseId]);
    return {
      helpId: 'nat3-compare',
      params: { values: numbers.join(',') },
      choices: numbers.map(formatNumber),
      correct: formatNumber(Math.max(...numbers)),
    };
  },
});

/**
 * Only 'close' can return two equal numbers; the other cases always differ, in length or by at
 * least 100.
 */
function comparedPair(caseId: (typeof orderModels.compare)[number], random: RandomSource): [number, number] {
  if (caseId === 'different-places') return [pick(random, 100, 999), pick(random, 1000, 9999)];
  const first = pick(random, 1000, 9999);
  // About one 'close' question in six has the equals sign as its answer.
  if (caseId === 'close' && pick(random, 0, 5) === 0) return [first, first];
  const sign = coin(random) ? 1 : -1;
  // The difference is up to 9 tens or 9 ones for 'close', and up to 3 thousands or 3 hundreds for
  // 'same-places'.
  const [most, large, small] = caseId === 'close' ? [9, 10, 1] : [3, 1000, 100];
  const second = first + sign * pick(random, 1, most) * (coin(random) ? large : small);
  // A second number outside four digits is not drawn again but replaced. 'close' falls back to an
  // equal pair, and 'same-places' to a step of 100 towards the middle: 9500 + 3000 is too large,
  // so 9500 is compared with 9400.
  if (second >= 1000 && second <= 9999) return [first, second];
  if (caseId === 'close') return [first, first];
  return [first, first > 5000 ? first - 100 : first + 100];
}
