/** Grade 4 exercises on numbers of four digits: grouping, place value, composition and zeros. */
import { chosenByVariant, formatNumber, pick } from '../../core/making/generator-helpers';
import { completeChoices, withDistractors } from '../../core/making/practice-unit';
import { countedPlaces } from '../../core/numbers/number-format';
import type { RandomSource } from '../../core/numbers/seeded-random';
import {
  choicesFromPositionalErrors,
  digitOf,
  exchanged,
  exchangedPairs,
  expansionOf,
  guidedVariant,
  type NaturalModel,
  naturalExercise,
} from './natural-question';

// Grouping

export const regroup: NaturalModel = (variant, random) => {
  // Hundreds end up between 2 and 8, so the 12 tens of the guided lesson can't be drawn here.
  const hundreds = pick(random, 2, 7) + (variant % 2);
  // The shift of 1 to 6 keeps the two digits apart: only a shift of 7 (or 7 more than a multiple
  // of 8) would lead back to the same digit. With 7 hundreds and a shift of 5, 12 % 8 is 4 and the
  // tens digit is 5. Widening the range to 7 would break the rule that makeRegroupExercise relies
  // on.
  const tens = 1 + ((hundreds + pick(random, 1, 6)) % 8);
  return makeRegroupExercise(variant, random, hundreds, tens);
};

/** The two digits must differ, or two options would say the same. */
export function makeRegroupExercise(variant: number, random: RandomSource, hundreds: number, tens: number) {
  // For 3 and 5 this is 35 tens, to be read as 3 hundreds and 5 tens. The wrong options name both
  // orders one place too low, call all 35 hundreds, or swap the two digits.
  const allTens = 10 * hundreds + tens;
  const correct = `${countedPlaces(hundreds, 'centena')} y ${countedPlaces(tens, 'decena')}`;
  return naturalExercise(
    {
      model: 'grade4_regroup_tens',
      variant,
      asked: [allTens],
      description: countedPlaces(allTens, 'decena'),
      choices: [
        correct,
        `${countedPlaces(hundreds, 'decena')} y ${countedPlaces(tens, 'unidad')}`,
        countedPlaces(allTens, 'centena'),
        `${countedPlaces(tens, 'centena')} y ${countedPlaces(hundreds, 'decena')}`,
      ],
      correct,
      correctFeedback: '¡Bien! Cada diez decenas forman una centena.',
      incorrect: 'Forma grupos de diez decenas y deja aparte las que sobren.',
      skill: 'math.decimal-grouping',
      helpStepId: 'regroup-ten',
    },
    random,
  );
}

/**
 * The upper limits keep totals within four digits even with the largest remainder: 999 tens and 9,
 * 99 hundreds and 99, or 9 thousands and 999 all make 9999. The lower limits leave at least one
 * group in the option that has one group too few.
 */
const groupOrders = [
  { size: 10, mostGroups: 999, leastGroups: 12, name: 'decena', target: 'decenas', caseEnd: 'units-to-tens' },
  { size: 100, mostGroups: 99, leastGroups: 2, name: 'centena', target: 'centenas', caseEnd: 'units-to-hundreds' },
  { size: 1000, mostGroups: 9, leastGroups: 2, name: 'millar', target: 'millares', caseEnd: 'units-to-thousands' },
] as const;

/**
 * Asks for a number of units as groups of one order plus loose units. The variant fixes the order,
 * while chance decides whether anything is left over.
 */
export const equivalentOrders: NaturalModel = (variant, random) => {
  const { size, leastGroups, mostGroups, name, target, caseEnd } = groupOrders[variant % 3]!;
  const groups = pick(random, leastGroups, mostGroups);
  const isExact = pick(random, 0, 1) === 0;
  // The remainder stays below the group size, otherwise another full group could be formed and the
  // marked answer would not be complete.
  const rest = isExact ? 0 : pick(random, 1, size - 1);
  const total = groups * size + rest;
  // A wrong remainder that is neither the right one nor zero: 0 becomes 1, 1 becomes 2, and from 2
  // on it is one less, so 47 becomes 46. The list lookup covers the first two cases and yields
  // undefined for the others.
  const otherRest = [1, 2][rest] ?? rest - 1;
  const grouped = (count: number, units: number) => `${countedPlaces(count, name)} y ${countedPlaces(units, 'unidad')}`;
  return naturalExercise(
    {
      model: 'grade4_equivalent_orders',
      variant,
      caseId: `${isExact ? 'exact' : 'with-remainder'}-${caseEnd}`,
      params: { total: formatNumber(total), targetOrder: target },
      description: countedPlaces(total, 'unidad'),
      choices: [
        grouped(groups, rest),
        grouped(groups + 1, rest),
        grouped(groups - 1, rest),
        grouped(groups, otherRest),
      ],
      correct: grouped(groups, rest),
      correctFeedback: '¡Bien! Cambiaste unidades por grupos sin cambiar la cantidad.',
      incorrect: 'Forma grupos completos del orden pedido y cuenta las unidades que sobran.',
      skill: 'math.decimal-grouping',
      helpStepId: 'count-by-places',
    },
    random,
  );
};

// Place value

const digitPlaces = [
  { caseId: 'tens', place: 1 },
  { caseId: 'hundreds', place: 2 },
  { caseId: 'thousands', place: 3 },
] as const;

/** With an even variant, the next digit is the same one: only its place tells what it is worth. */
export const placeValue: NaturalModel = (variant, random) => {
  const digit = pick(random, 2, 8);
  const { caseId, place } = variant === guidedVariant ? digitPlaces[2] : chosenByVariant(variant, random, digitPlaces);
  // Places count from the units on the right, but positions in the digit list count from the left:
  // hundreds are place 2 and position 1.
  const position = 3 - place;
  // None of these fillers equals the chosen digit, and the first is never 0, so the number keeps
  // four digits. For 5 they are 6, 7, 0 and 2; asking for the hundreds turns them into 6502, or
  // 6552 with an even variant.
  const digits = [1 + (digit % 8), (digit + 2) % 9, (digit + 4) % 9, (digit + 6) % 9];
  digits[position] = digit;
  // There is a next position in all three cases because the units are not among the places asked.
  if (variant % 2 === 0) digits[position + 1] = digit;
  return naturalExercise(
    {
      model: 'grade4_place_value',
      variant,
      caseId,
      numberPresentation: { digits: digits.join(''), highlightedIndexes: [position] },
      optionLayout: 'grid',
      ...completeChoices(
        formatNumber(digit * 10 ** place),
        [1, 10, 100, 1000].map((size) => formatNumber(digit * size)),
      ),
      correctFeedback: '¡Bien! Su lugar determina el valor.',
      incorrect: 'Busca el lugar de la cifra en la tabla de posición.',
      skill: 'math.decimal-place-value',
      helpStepId: 'same-digit-new-value',
    },
    random,
  );
};

// Composition

/** 5032 as "5 millares", "3 decenas" and "2 unidades". */
function countedParts(value: number): string[] {
  // The index in this list is also the power of ten, so each digit must be read before the empty
  // places are filtered out. Filtering first would shift the names. The list runs from the units
  // up and is reversed at the end to put the largest part first.
  const places = ['unidad', 'decena', 'centena', 'millar'] as const;
  return places
    .map((name, place) => ({ name, digit: digitOf(value, place) }))
    .filter(({ digit }) => digit > 0)
    .map(({ name, digit }) => countedPlaces(digit, name))
    .reverse();
}

/**
 * Even variants compose and odd ones decompose. Halving the variant hands each model a full run of
 * numbers: 0, 2, 4 reach compose as 0, 1, 2. Passed on unhalved, they would all be even there, and
 * its own parity rule would lose its effect.
 */
export const composeOrDecompose: NaturalModel = (variant, random) =>
  (variant % 2 === 0 ? compose : decompose)(Math.floor(variant / 2), random);

const compose: NaturalModel = (variant, random) => {
  const thousands = pick(random, 2, 8);
  const hundreds = pick(random, 1, 8);
  const tens = pick(random, 1, 8);
  const units = pick(random, 1, 8) + (variant % 2);
  const value = Number([thousands, hundreds, tens, units].join(''));
  // Each digit is left out, moved one place to the right, or moved one place to the left, where it
  // is added to the digit already there. In 4325 the 3 gives 4025, 4055 and 7025.
  const misplaced = [3, 2, 1, 0].flatMap((place) => {
    const part = digitOf(value, place) * 10 ** place;
    return [value - part, value - part + part / 10, value - part + part * 10];
  });
  const swapped = [3, 2, 1].map((place) => exchanged(value, place, place - 1));
  // Moving the units to the right leaves a fraction, such as 4320.5, and errors in the thousands
  // can leave the four-digit range, such as 325. Swapping two equal digits returns the right
  // number. All of these go, and the set removes repeats.
  const errors = [...new Set([...misplaced, ...swapped])].filter(
    (error) => Number.isInteger(error) && error >= 1000 && error <= 9999 && error !== value,
  );
  // The list starts at a random point and wraps around, so the same kind of error does not lead
  // each time. It is never empty: no digit is 0, so leaving out the units always gives a valid
  // wrong number.
  const start = pick(random, 0, errors.length - 1);
  return naturalExercise(
    {
      model: 'grade4_compose_four_places',
      variant,
      asked: [value],
      description: countedParts(value).join(' + '),
      ...choicesFromPositionalErrors(value, [...errors.slice(start), ...errors.slice(0, start)], 1000, 9999),
      correctFeedback: '¡Bien! Cada cifra quedó en su lugar.',
      incorrect: 'Coloca cada cantidad en millares, centenas, decenas o unidades.',
      skill: 'math.decimal-composition',
      helpStepId: 'compose-four-places',
    },
    random,
  );
};

const decompose: NaturalModel = (variant, random) => {
  // The random 0 or 1 allows both cases with any variant, so parity does not reveal whether a zero
  // is coming.
  const hasEmptyOrder = (variant + pick(random, 0, 1)) % 2 === 1;
  const digits = Array.from({ length: 4 }, () => pick(random, 1, 9));
  // Index 0 is left alone because a zero there would make the number shorter. At most one digit is
  // cleared, as the case name promises.
  if (hasEmptyOrder) digits[pick(random, 1, 3)] = 0;
  const value = Number(digits.join(''));
  return naturalExercise(
    {
      model: 'grade4_decompose_four_places',
      variant,
      caseId: hasEmptyOrder ? 'one-empty-order' : 'all-orders',
      asked: [value],
      description: formatNumber(value),
      ...withDistractors(value, misreadBelowThousands(value), expansionOf),
      correctFeedback: '¡Bien! Escribiste el valor de cada cifra.',
      incorrect: 'Mira el lugar de cada cifra y escribe su valor. El cero no se suma.',
      skill: 'math.decimal-composition',
      helpStepId: 'compose-four-places',
    },
    random,
  );
};

/** Digits in a wrong place first, then left out, then one too small or too large. */
function misreadBelowThousands(value: number): number[] {
  const places = [2, 1, 0];
  // For 4705 the filled places are 2 and 0 and the empty one is 1. The first group then moves the
  // 7 to give 4075 and the 5 to give 4750. The thousands are in neither list, so their digit stays
  // put.
  const filled = places.filter((place) => digitOf(value, place) > 0);
  const empty = places.filter((place) => digitOf(value, place) === 0);
  const changedBy = (place: number, change: number) => value + change * 10 ** place;
  return [
    ...filled.flatMap((place) =>
      [place - 1, place + 1].filter((next) => empty.includes(next)).map((next) => exchanged(value, place, next)),
    ),
    ...exchangedPairs(value, filled),
    ...filled.map((place) => changedBy(place, -digitOf(value, place))),
    ...filled.flatMap((place) => {
      // A 1 only goes up and a 9 only goes down, so the digit never becomes 0 or carries into the
      // next place. For those two digits both entries are the same number.
      const digit = digitOf(value, place);
      return [changedBy(place, digit === 1 ? 1 : -1), changedBy(place, digit === 9 ? -1 : 1)];
    }),
  ];
}

// Zeros

const emptyOrders = {
  'missing-hundreds': 'El cero conservó el lugar de las centenas.',
  'missing-tens': 'El cero conservó el lugar de las decenas.',
  'missing-hundreds-and-tens': 'Los ceros conservaron los lugares de las centenas y decenas.',
} as const;

export const zeros: NaturalModel = (variant, random) => {
  const thousands = pick(random, 2, 8);
  const cases = ['missing-hundreds', 'missing-tens', 'missing-hundreds-and-tens'] as const;
  const caseId = variant === guidedVariant ? cases[0] : chosenByVariant(variant, random, cases);
  // Just the order that the case leaves filled gets a digit; the other stays 0, and so do both in
  // the last case.
  const hundreds = caseId === 'missing-tens' ? pick(random, 2, 8) : 0;
  const tens = caseId === 'missing-hundreds' ? pick(random, 2, 8) : 0;
  const turn = 1 + (variant % 8);
  // Units must differ from the hundreds: in the case without tens, one wrong option swaps these
  // two digits and would otherwise be the right number. When they meet, the units move on by one,
  // and 8 goes back to 1.
  const units = turn === hundreds ? (turn % 8) + 1 : turn;
  const value = Number([thousands, hundreds, tens, units].join(''));
  const start = 1000 * thousands;
  // Thousands and units are never 0, so there are at least two parts to join with "y". The names
  // of empty orders are left out, which is what the learner has to notice.
  const parts = countedParts(value);
  return naturalExercise(
    {
      model: 'grade4_zero_placeholder',
      variant,
      caseId,
      asked: [value],
      description: `${parts.slice(0, -1).join(', ')} y ${parts.at(-1)}`,
      ...withDistractors(
        value,
        {
          'missing-hundreds': [
            start + 100 * tens + units,
            start + 10 * (tens + units),
            start + 10 * tens + 100 * units,
          ],
          'missing-tens': [
            start + 10 * hundreds + units,
            start + 100 * hundreds + 10 * units,
            start + 100 * units + hundreds,
          ],
          'missing-hundreds-and-tens': [start + 10 * units, start + 100 * units, start / 10 + units],
        }[caseId],
      ),
      correctFeedback: `¡Bien! ${emptyOrders[caseId]}`,
      incorrect: 'Cada cantidad ocupa su orden; deja ceros en los lugares que no aparecen.',
      skill: 'math.decimal-zero',
      helpStepId: 'compose-four-places',
    },
    random,
  );
};
