/** Grade 5 exercises on the order of large numbers: comparing, ordering and neighbours. */
import {
  chosenByVariant,
  coin,
  formatNumber,
  numberOrderExercise,
  oneOf,
  pick,
} from '../../core/making/generator-helpers';
import { completeChoices, placedExercise, signChoices } from '../../core/making/practice-unit';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { type DecimalModel, decimalExercise } from './decimal-question';
import { epigraphId } from './decimal-system-ids';
import { drawnLength } from './large-numbers';

const order = { skill: 'math.natural-order', helpStepId: 'compare-large-numbers' } as const;

/** Does not begin with 0. */
function numberOfDigits(length: number, random: RandomSource): number {
  return Number(Array.from({ length }, (_, place) => pick(random, place === 0 ? 1 : 0, 9)).join(''));
}

const lengthOf = (number: number) => `${number}`.length;

// Comparing

const comparisonCases = ['equal', 'different-lengths', 'common-prefix-high-order', 'common-prefix-low-order'] as const;

export const compareNumbers: DecimalModel = (variant, random) => {
  const caseId = chosenByVariant(variant, random, comparisonCases);
  const { numbers, ...shared } = comparedNumbers(caseId, random);
  // comparedNumbers returns the lesser first, and the coin decides whether the two are exchanged.
  // signChoices must get them in the order shown, so it comes after this line. Equal numbers draw
  // no coin.
  const [first, second] = caseId === 'equal' || !coin(random) ? numbers : [numbers[1], numbers[0]];
  const isEqual = first === second;
  const { choices, correct } = signChoices(first, second);
  return decimalExercise(
    {
      ...order,
      model: 'grade5_compare_numbers',
      variant,
      description: `${formatNumber(first)}  __  ${formatNumber(second)}`,
      choices,
      correct,
      correctFeedback: isEqual
        ? '¡Bien! Comprobaste que ambos números tienen el mismo valor.'
        : '¡Bien! Encontraste la primera cifra diferente.',
      incorrect: isEqual
        ? 'Comprueba si cada cifra ocupa el mismo orden en los dos números.'
        : 'Compara de izquierda a derecha hasta encontrar la primera cifra diferente.',
      params: {
        caseId,
        firstNumber: first,
        secondNumber: second,
        digitLengths: [first, second].map(lengthOf).join(','),
        difference: Math.abs(first - second),
        ...shared,
      },
    },
    random,
  );
};

/** The lesser first. */
function comparedNumbers(caseId: (typeof comparisonCases)[number], random: RandomSource) {
  switch (caseId) {
    // An order of -1 stands for no single differing place: here nothing differs, and in the next
    // case the lengths do.
    case 'equal': {
      const length = pick(random, 5, 9);
      const number = numberOfDigits(length, random);
      return { numbers: [number, number], commonPrefixLength: length, firstDifferenceOrder: -1 } as const;
    }
    case 'different-lengths': {
      const length = pick(random, 3, 8);
      const numbers = [numberOfDigits(length, random), numberOfDigits(length + 1, random)] as const;
      return { numbers, commonPrefixLength: 0, firstDifferenceOrder: -1 } as const;
    }
    case 'common-prefix-high-order': {
      const length = drawnLength(random, 6);
      // The place value of the second digit from the left. With 6 digits it is 10,000: a first
      // digit 4 and a second digit 8 give 480,000, and the rest '0375' makes 480,375 against
      // 490,375. The second digit is at most 8 before the addition, so nothing carries and the
      // common prefix stays one digit long.
      const second = 10 ** (length - 2);
      const start = 10 * second * pick(random, 1, 8) + second * pick(random, 0, 8);
      const rest = Array.from({ length: length - 2 }, () => pick(random, 0, 9)).join('');
      const lesser = start + Number(rest);
      return { numbers: [lesser, lesser + second], commonPrefixLength: 1, firstDifferenceOrder: length - 2 } as const;
    }
    case 'common-prefix-low-order': {
      const length = drawnLength(random, 6);
      // The tens digit is at most 8, so adding 10 carries nothing and only that digit differs.
      // With 6 digits, 7305, 4 and 6 give 730,546 and 730,556, which share their first four
      // digits.
      const lesser = 100 * numberOfDigits(length - 2, random) + 10 * pick(random, 0, 8) + pick(random, 0, 9);
      return { numbers: [lesser, lesser + 10], commonPrefixLength: length - 2, firstDifferenceOrder: 1 } as const;
    }
  }
}

// Ordering

const orderingCases = ['different-lengths', 'nearby-numbers', 'internal-zeros', 'common-prefix'] as const;

/** All but the ascending one: which of the three numbers is shown first, second and third. */
const shownOrders = ['102', '021', '201', '120', '210'];

export const orderNumbers: DecimalModel = (variant, random) => {
  const caseId = chosenByVariant(variant, random, orderingCases);
  const ascending = ascendingNumbers(caseId, random);
  // The order '201' shows the greatest, then the least, then the middle one. ascending has to rise
  // strictly, or more than one answer would be right.
  const shown = [...oneOf(random, shownOrders)].map((place) => ascending[Number(place)]!);
  const exercise = numberOrderExercise({
    ...order,
    epigraphId,
    model: 'grade5_order_numbers',
    variant,
    prompt: 'Preparando pregunta',
    numbers: shown,
    correctFeedback: '¡Bien! Ordenaste los números de menor a mayor.',
    incorrect: 'Compara primero los lugares de la izquierda de cada número.',
    random,
  });
  // Places are counted from the left, starting at 0: 40302 gives 1 and 3, written '1.3'. A number
  // without zeros leaves an empty piece between the bars, so the pieces still match orderedNumbers
  // one to one.
  const zeroPositions = ascending.map((number) =>
    [...`${number}`].flatMap((digit, place) => (digit === '0' ? [place] : [])),
  );
  const hasPrefix = caseId === 'common-prefix';
  return placedExercise(exercise, {
    epigraphId,
    modelId: 'grade5_order_numbers',
    params: {
      caseId,
      inputNumbers: shown.join(','),
      orderedNumbers: ascending.join(','),
      digitLengths: ascending.map(lengthOf).join(','),
      zeroCount: zeroPositions.flat().length,
      zeroPositions: zeroPositions.map((positions) => positions.join('.')).join('|'),
      firstDifferenceOrder: hasPrefix ? 2 : caseId === 'different-lengths' ? -1 : 0,
      commonPrefixLength: hasPrefix ? lengthOf(ascending[0]!) - 3 : 0,
    },
  });
};

function ascendingNumbers(caseId: (typeof orderingCases)[number], random: RandomSource): number[] {
  switch (caseId) {
    case 'different-lengths': {
      const short = pick(random, 3, 4);
      // Each range begins one above the length before it and ends where a longer one still fits. A
      // short of 3 allows 3, 5, 6, while a short of 4 forces 5 and 6.
      const middle = pick(random, short + 1, 5);
      const long = pick(random, middle + 1, 6);
      return [short, middle, long].map((length) => numberOfDigits(length, random));
    }
    case 'nearby-numbers': {
      // The last two digits are at most 79 and two steps add at most 10, so the greatest ends in
      // 89 or less and the hundreds stay the same.
      const start = 100 * numberOfDigits(pick(random, 5, 6) - 2, random) + pick(random, 10, 79);
      const step = pick(random, 1, 5);
      return [start, start + step, start + 2 * step];
    }
    case 'internal-zeros': {
      const length = pick(random, 5, 6);
      const digits = Array.from({ length }, () => pick(random, 1, 9));
      // Zeros go in the second digit and in the hundreds. With 6 digits, 7 0 4 0 6 gives 704,062,
      // 704,065 and 704,068, so the last digit alone decides. With 5 digits the two zeros stand
      // side by side.
      digits[1] = 0;
      digits[length - 3] = 0;
      return [2, 5, 8].map((last) => Number([...digits.slice(0, -1), last].join('')));
    }
    case 'common-prefix': {
      const start = 1000 * numberOfDigits(pick(random, 5, 6) - 3, random) + pick(random, 10, 99);
      // At most 6, so the third number has at most 8 hundreds and nothing carries into the prefix.
      // A prefix of 25, an ending of 47 and hundreds of 3 give 25,347, 25,447 and 25,547.
      const hundreds = pick(random, 1, 6);
      return [0, 1, 2].map((more) => start + 100 * (hundreds + more));
    }
  }
}

// Neighbours

/** Between the number and one of its neighbours, under a digit that is not 0. */
const boundaries = {
  'cross-ten': { size: 10, name: 'decena', prefixLengths: [4, 7] },
  'cross-hundred': { size: 100, name: 'centena', prefixLengths: [3, 6] },
  'cross-thousand': { size: 1000, name: 'millar', prefixLengths: [2, 5] },
} as const;

const neighborCases = ['ordinary', 'cross-ten', 'cross-hundred', 'cross-thousand', 'cross-class'] as const;

export const neighbors: DecimalModel = (variant, random) => {
  const caseId = chosenByVariant(variant, random, neighborCases);
  const { number, ...crossing } = numberBesideBoundary(caseId, random);
  const pairAround = (before: number, after: number) => `${formatNumber(before)}  ·  ${formatNumber(after)}`;
  // The wrong pairs are the neighbours in reverse and the numbers 10 and 2 units away. The numbers
  // drawn have at least six digits, so number - 10 stays positive.
  return decimalExercise(
    {
      model: 'grade5_neighbors',
      variant,
      description: formatNumber(number),
      ...completeChoices(pairAround(number - 1, number + 1), [
        pairAround(number + 1, number - 1),
        pairAround(number - 10, number + 10),
        pairAround(number - 2, number + 2),
      ]),
      correctFeedback: '¡Bien! Encontraste el número anterior y el siguiente.',
      incorrect: 'El antecesor está una unidad antes; el sucesor, una unidad después.',
      skill: order.skill,
      helpStepId: 'predecessor-successor',
      params: {
        caseId,
        number,
        predecessor: number - 1,
        successor: number + 1,
        ...crossing,
        digitLength: lengthOf(number),
      },
    },
    random,
  );
};

function numberBesideBoundary(caseId: (typeof neighborCases)[number], random: RandomSource) {
  if (caseId === 'ordinary') {
    const length = pick(random, 6, 9);
    // A units digit from 1 to 8 keeps both neighbours within the same ten.
    const number = 10 * numberOfDigits(length - 1, random) + pick(random, 1, 8);
    return { number, crossingSide: 'none', crossedBoundary: 'none' };
  }
  if (caseId === 'cross-class') {
    const boundary = 10 ** oneOf(random, [6, 9]);
    return besideBoundary(boundary, coin(random), 'clase');
  }
  const isAfter = coin(random);
  const {
    size,
    name,
    prefixLengths: [least, most],
  } = boundaries[caseId];
  const prefix = numberOfDigits(pick(random, least, most), random);
  // Prefix 482 and digit 5 with size 100 give the boundary 482,500. Were that digit 0, 482,000
  // would cross a thousand as well and no longer fit its case. The prefix lengths keep the number
  // between 6 and 9 digits.
  return besideBoundary(size * (10 * prefix + pick(random, 1, 9)), isAfter, name);
}

function besideBoundary(boundary: number, isAfter: boolean, crossedBoundary: string) {
  // From 482,500 the predecessor 482,499 lies across the boundary; from 482,499 it is the
  // successor 482,500 that does.
  return {
    number: isAfter ? boundary : boundary - 1,
    crossingSide: isAfter ? 'predecessor' : 'successor',
    crossedBoundary,
  };
}
