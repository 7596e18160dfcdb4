/** The challenges of the number builder game: which digits there are, and which number is wanted. */

import { wholeNumbers } from '@/exercises/core/numbers/integers';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { NumberBuilderChallenge, NumberBuilderGameState } from '@/learning/learner/game-records';
import { gameGrade, groupedNumber, shuffle } from './game-basics';

type ChallengeRow = Readonly<{
  /**
   * Digits in the finished number, those after the comma included.
   */
  places: number;
  /**
   * At least as many as `places`, and at most ten, since no digit is dealt twice. Any cards beyond
   * `places` stay unused.
   */
  cards: number;
  mode: NumberBuilderChallenge['mode'];
  decimals?: number;
}>;

/**
 * The position in the list is the round, from 0. In each row with decimals, `places` is larger
 * than `decimals`, so there is a digit before the comma.
 */
const challengeRows: Readonly<Record<SchoolGrade, readonly ChallengeRow[]>> = {
  2: [
    { places: 2, cards: 2, mode: 'largest' },
    { places: 2, cards: 2, mode: 'smallest' },
    { places: 2, cards: 3, mode: 'largest' },
    { places: 2, cards: 3, mode: 'smallest' },
    { places: 2, cards: 3, mode: 'closest' },
    { places: 2, cards: 3, mode: 'closest' },
    { places: 2, cards: 4, mode: 'largest' },
    { places: 2, cards: 4, mode: 'smallest' },
    { places: 2, cards: 4, mode: 'closest' },
    { places: 2, cards: 4, mode: 'closest' },
  ],
  3: [
    { places: 3, cards: 3, mode: 'largest' },
    { places: 3, cards: 3, mode: 'smallest' },
    { places: 3, cards: 4, mode: 'largest' },
    { places: 3, cards: 4, mode: 'closest' },
    { places: 4, cards: 4, mode: 'largest' },
    { places: 4, cards: 4, mode: 'smallest' },
    { places: 4, cards: 4, mode: 'closest' },
    { places: 4, cards: 5, mode: 'smallest' },
    { places: 4, cards: 5, mode: 'closest' },
    { places: 4, cards: 5, mode: 'closest' },
  ],
  4: [
    { places: 4, cards: 4, mode: 'largest' },
    { places: 4, cards: 4, mode: 'smallest' },
    { places: 4, cards: 5, mode: 'closest' },
    { places: 5, cards: 5, mode: 'largest' },
    { places: 5, cards: 5, mode: 'smallest' },
    { places: 5, cards: 5, mode: 'closest' },
    { places: 5, cards: 6, mode: 'closest' },
    { places: 6, cards: 6, mode: 'smallest' },
    { places: 6, cards: 6, mode: 'closest' },
    { places: 6, cards: 7, mode: 'closest' },
  ],
  5: [
    { places: 5, cards: 5, mode: 'largest' },
    { places: 6, cards: 6, mode: 'smallest' },
    { places: 6, cards: 7, mode: 'closest' },
    { places: 7, cards: 7, mode: 'largest' },
    { places: 7, cards: 7, mode: 'closest' },
    { places: 3, cards: 3, mode: 'largest', decimals: 1 },
    { places: 3, cards: 3, mode: 'smallest', decimals: 2 },
    { places: 4, cards: 4, mode: 'closest', decimals: 2 },
    { places: 4, cards: 5, mode: 'closest', decimals: 2 },
    { places: 5, cards: 5, mode: 'closest', decimals: 2 },
  ],
  6: [
    { places: 6, cards: 6, mode: 'largest' },
    { places: 7, cards: 7, mode: 'smallest' },
    { places: 4, cards: 4, mode: 'smallest', decimals: 2 },
    { places: 4, cards: 5, mode: 'closest', decimals: 2 },
    { places: 4, cards: 4, mode: 'largest', decimals: 3 },
    { places: 4, cards: 4, mode: 'smallest', decimals: 3 },
    { places: 5, cards: 5, mode: 'closest', decimals: 3 },
    { places: 5, cards: 6, mode: 'closest', decimals: 3 },
    { places: 6, cards: 6, mode: 'closest', decimals: 3 },
    { places: 6, cards: 7, mode: 'closest', decimals: 3 },
  ],
};

export function numberBuilderRounds(grade = 6): readonly ChallengeRow[] {
  return challengeRows[gameGrade(grade)];
}

export function createNumberBuilderChallenge(
  round: number,
  random: RandomSource = Math.random,
  grade = 6,
): NumberBuilderChallenge {
  const row = numberBuilderRounds(grade)[round];
  if (!row) throw new Error(`Unknown number-building round: ${round}`);
  const { places, cards, mode, decimals } = row;

  // Ten different digits are shuffled and cut, so no challenge has the same digit twice.
  // `allPossibleNumbers`, `extremeNumbers` and `numberFromSlots` rely on that.
  const drawn = shuffle(wholeNumbers(0, 9), random);
  // With only two cards, a 0 would leave nothing to choose.
  const instead = cards === 2 && !decimals ? drawn[2]! : 0;
  // In a two-card challenge, 0, 7 followed by 4 becomes 4, 7. The third digit drawn can't repeat
  // either card. With more cards a 0 remains a 0.
  const challenge: NumberBuilderChallenge = {
    digits: drawn.slice(0, cards).map((value, index) => ({ id: `digit-${index}`, value: value || instead })),
    mode,
    ...(cards > places ? { places } : {}),
    ...(decimals ? { decimals } : {}),
  };
  if (mode !== 'closest') return challenge;

  const { smallest, largest } = extremeNumbers(challenge);
  // Any whole number from the smallest to the largest, both included thanks to the + 1. The cards
  // need not be able to build it, so the best answer may only come near.
  return { ...challenge, target: smallest + Math.floor(random() * (largest - smallest + 1)) };
}

/** How many digits the number has. */
export function numberBuilderPlaces({ places, digits }: NumberBuilderChallenge): number {
  // `places` is stored only when there are cards to spare. Otherwise each card is used.
  return places ?? digits.length;
}

/** 0,57 may start with 0. 05,7 may not, and neither may 057. */
export function numberBuilderAllowsLeadingZero(challenge: NumberBuilderChallenge): boolean {
  // True when exactly one digit stands before the comma. For 0,57 that is 3 − 2 = 1, for 05,7 it
  // is 3 − 1 = 2.
  return Boolean(challenge.decimals) && numberBuilderPlaces(challenge) - challenge.decimals! === 1;
}

/** Whether one of the cards is a 0 that may not come first. */
export function zeroMustWait(challenge: NumberBuilderChallenge): boolean {
  return challenge.digits.some(({ value }) => value === 0) && !numberBuilderAllowsLeadingZero(challenge);
}

/** Every number that the cards can build. Like all built numbers it is read without its comma: 0,57 is 57. */
export function allPossibleNumbers(challenge: NumberBuilderChallenge): number[] {
  const values = challenge.digits.map(({ value }) => value);
  const allowsZero = numberBuilderAllowsLeadingZero(challenge);
  const numbers: number[] = [];
  /** `used` has one bit for each digit, since there can be thousands of numbers. */
  const build = (start: number, places: number, used: number) => {
    if (places === 0) {
      numbers.push(start);
      return;
    }
    for (const value of values) {
      const digit = 1 << value;
      // `used` is 0 only while the first place is being filled, so a 0 is refused there and
      // allowed later. A bit for each digit is enough because no digit occurs twice.
      const isTaken = (used & digit) > 0 || (value === 0 && used === 0 && !allowsZero);
      if (!isTaken) build(10 * start + value, places - 1, used | digit);
    }
  };
  build(0, numberBuilderPlaces(challenge), 0);
  return numbers;
}

/** The smallest and the largest of them. */
export function extremeNumbers(challenge: NumberBuilderChallenge): Readonly<Record<'smallest' | 'largest', number>> {
  const places = numberBuilderPlaces(challenge);
  // `map` makes a new array, so sorting doesn't reorder the cards of the challenge.
  const rising = challenge.digits.map(({ value }) => value).sort((a, b) => a - b);
  // Reverses a copy, since `rising` is still needed for the smallest number.
  const largest = [...rising].reverse().slice(0, places);
  const [first, second = 0, ...others] = rising;
  // If a 0 may not lead, it changes places with the next digit before the rest is cut off. From 0,
  // 3, 5 and 8 with three places come 305 and 853.
  const smallest = zeroMustWait(challenge) ? [second, first, ...others] : rising;
  return { smallest: Number(smallest.slice(0, places).join('')), largest: Number(largest.join('')) };
}

/** The number that the slots hold, unless one is empty or it begins with a 0 that it may not have. */
export function numberFromSlots(
  challenge: NumberBuilderChallenge,
  slots: NumberBuilderGameState['slots'],
): number | undefined {
  // An empty slot, or an id that belongs to no card, becomes undefined and makes the number
  // incomplete.
  const values = slots.map((id) => challenge.digits.find((digit) => digit.id === id)?.value);
  // As the digits all differ, a repeated value means that one card is in two slots.
  const complete =
    values.length === numberBuilderPlaces(challenge) &&
    new Set(values).size === values.length &&
    !values.includes(undefined);
  if (!complete || (values[0] === 0 && !numberBuilderAllowsLeadingZero(challenge))) return undefined;
  // Slots with 0, 5 and 7 give 57, the same reading as in `allPossibleNumbers`, so the two can be
  // compared.
  return Number(values.join(''));
}

export function isNumberBuilderAnswerCorrect(challenge: NumberBuilderChallenge, built: number): boolean {
  // Looks in a list because a tie has two right answers.
  return bestNumbers(challenge).includes(built);
}

/** What is right: one number, or two that are equally near to the target. */
export function bestNumbers(challenge: NumberBuilderChallenge): number[] {
  const { mode, target } = challenge;
  if (mode !== 'closest') return [extremeNumbers(challenge)[mode]];
  // Without a target there is nothing to be near to, and no answer counts as correct.
  if (target === undefined) return [];
  const numbers = allPossibleNumbers(challenge);
  const nearest = numbers.reduce(
    (least, number) => Math.min(least, Math.abs(number - target)),
    Number.POSITIVE_INFINITY,
  );
  // Keeps every number at the least distance. With 3, 4, 5 and 7 in two places and a target of 50,
  // both 47 and 53 are 3 away and both count.
  return numbers.filter((number) => Math.abs(number - target) === nearest);
}

/** 1234 with two decimals is "12,34". */
export function formatBuiltNumber(value: number, decimals = 0): string {
  // Padding leaves at least one digit before the comma: 57 with two decimals becomes "057" and
  // then "0,57". The sign is taken off first, so that it isn't counted as a digit.
  const digits = String(Math.abs(value)).padStart(decimals + 1, '0');
  const whole = groupedNumber(digits.slice(0, digits.length - decimals));
  // The case without decimals is kept apart because `slice(-0)` would return all the digits again.
  const decimalPart = decimals > 0 ? `,${digits.slice(-decimals)}` : '';
  return `${value < 0 ? '−' : ''}${whole}${decimalPart}`;
}
