/*
 * Checks the rounding exercises by answering them again from what the screen shows, with
 * arithmetic of its own instead of the rounding code under test. Each model has a solver or an
 * answer rule, and a sweep over 200 seeds gathers every disagreement before a single assertion.
 * Further tests pin down exercises built from given numbers, and the exact decimals that come out
 * of a scripted series of random draws. The last one checks that the same seed and key repeat a
 * practice and that the count stays within its limits.
 */
import { describe, expect, test } from 'vitest';
import type { RoundingModel } from '../../core/checks/rounding-generation-rules';
import { shownDecimal } from '../../core/making/decimal-fixtures';
import { type AnswerRule, FaultList, optionText, type Solver } from '../../core/making/practice-fixtures';
import { roundingPositionNames, roundingPrecisionNames } from '../../core/numbers/decimal-names';
import { formatDecimal, parseDecimal } from '../../core/numbers/exact-decimal';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import {
  classifyRoundingDirection,
  estimateTotalCost,
  generateRoundingPractice,
  identifyRoundingDigit,
  roundDecimal,
  roundingExerciseIdentity,
  valuesRoundingToTarget,
} from './rounding';
import { constructRoundingParameters, inverseRoundingParameters } from './rounding-values';

const decimal = (text: string) => parseDecimal(text)!;

// How a child answers each kind of question, from what stands on the screen.

/** Half a step more, and then cut off. */
function rounded(text: string, places: number): string {
  const [whole = '', decimals = ''] = text.split(',');
  const [value, scale] = [BigInt(whole + decimals), 10n ** BigInt(decimals.length)];
  // Doubling both sides keeps the half step whole, and BigInt division cuts off the rest. For
  // 3,625 to one place this is (2 · 3625 · 10 + 1000) / 2000 = 36, which reads 3,6.
  const steps = (2n * value * 10n ** BigInt(places) + scale) / (2n * scale);
  // Padding leaves at least one digit before the comma: 0,045 to two places gives 5 steps, then
  // 005, then 0,05.
  const digits = String(steps).padStart(places + 1, '0');
  // Zero places need their own branch, because slice(-0) returns the whole text and would put a
  // comma in front of it.
  return places === 0 ? digits : `${digits.slice(0, -places)},${digits.slice(-places)}`;
}

/** "un lugar decimal" stands for 1. */
const askedPlaces = ({ prompt }: Exercise) => roundingPrecisionNames.findLastIndex((name) => prompt.includes(name));

const rounds: Solver = (exercise) => ({
  type: 'decimal-input',
  written: rounded(shownDecimal(exercise), askedPlaces(exercise)),
});

const compares: AnswerRule = (option, { roundingPresentation }) => {
  const { source, rounded: result } = roundingPresentation!;
  const [before, after] = [source, result].map((value) => Number(formatDecimal(value).replace(',', '.'))) as [
    number,
    number,
  ];
  // Comparing as numbers makes zeros at the end irrelevant, so 3,600 rounded to 3,6 counts as
  // unchanged.
  return option === (after < before ? 'Por defecto' : after > before ? 'Por exceso' : 'No cambia');
};

const looksAfterLastKept: AnswerRule = (option, exercise) => {
  // Only the units digit of the whole part is kept, so that index 0 is the units, 1 the tenths and
  // so on. In 3,995 to two places, index 3 of 3995 is the deciding 5.
  const [whole = '', decimals = ''] = shownDecimal(exercise).split(',');
  const position = askedPlaces(exercise) + 1;
  return option === `${(whole.slice(-1) + decimals)[position]}, en ${roundingPositionNames[position]}`;
};

/**
 * The comparison is between texts, so the number of places has to agree as well as the value.
 */
const roundsToShown: AnswerRule = (option, exercise) =>
  rounded(option, askedPlaces(exercise)) === shownDecimal(exercise);

const addsRoundedPrices: AnswerRule = (option, { estimatePresentation }) => {
  const prices = estimatePresentation!.items.map(({ price }) => Number(rounded(formatDecimal(price), 0)));
  return Number(option) === prices.reduce((sum, price) => sum + price, 0);
};

test.each<[RoundingModel, { rule?: AnswerRule; solver?: Solver }]>([
  ['round_decimal', { solver: rounds }],
  ['classify_rounding_direction', { rule: compares }],
  ['identify_rounding_digit', { rule: looksAfterLastKept }],
  ['values_rounding_to_target', { rule: roundsToShown }],
  ['estimate_total_cost', { rule: addsRoundedPrices }],
])('%s: every question has its right answers, a level, and comes once', (model, how) => {
  const faults = new Set<string>();
  for (let seed = 0; seed < 200; seed += 1) {
    const list = new FaultList();
    // The first five seeds ask for the full 20 exercises, where repeats are hardest to avoid; the
    // others ask for 3 to cover many starting points quickly.
    const practice = generateRoundingPractice(model, seed < 5 ? 20 : 3, { seed });
    for (const exercise of practice) {
      list.look(exercise, { ...how, again: seed < 5 });
      if (!exercise.generation?.params.difficultyLevel) faults.add(`no level: ${exercise.id}`);
    }
    // A set keeps equal identities once, so a smaller size means that two exercises ask the same.
    if (new Set(practice.map(roundingExerciseIdentity)).size < practice.length) faults.add(`repeated: ${seed}`);
    for (const fault of list.found) faults.add(fault);
  }
  // Comparing a short slice with an empty list prints the first faults themselves when the test
  // fails.
  expect([...faults].slice(0, 20)).toEqual([]);
});

describe('exercises of given numbers', () => {
  test.each([
    ['3,625', 1, '3,6'],
    ['3,996', 2, '4,00'],
    ['9,95', 1, '10,0'],
    ['0,045', 2, '0,05'],
  ])('%s to %i places', (source, places, answer) => {
    expect(roundDecimal('id', decimal(source), places)).toMatchObject({ expected: decimal(answer) });
  });

  test('offer the mistakes that lie near', () => {
    const texts = (exercise: Exercise) => (exercise.type === 'multiple-choice' ? exercise.options.map(optionText) : []);
    expect(texts(identifyRoundingDigit('id', decimal('3,995'), 2))).toEqual([
      '5, en las milésimas',
      '9, en las centésimas',
      '3, en las unidades',
      '9, en las décimas',
    ]);
    const prices = { plantain: '12,50', potato: '8,25', avocado: '6,80', carrot: '7,10', pepper: '3,30' };
    const items = Object.entries(prices).map(([productId, price]) => ({ productId, price: decimal(price) }));
    // The rounded prices 13, 8, 7, 7 and 3 make 38, and without their cents they make 36. The
    // exact sum 37,95 also rounds to 38, so that duplicate drops out and the near misses 37 and 39
    // fill the list.
    expect(texts(estimateTotalCost('id', items))).toEqual(['38', '36', '37', '39']);
    // This price alone would yield four different totals, so it is the unknown product that makes
    // the call throw.
    expect(() => estimateTotalCost('id', [{ productId: 'melon', price: decimal('2,50') }])).toThrow();
  });

  test('need two decimals that round to the target', () => {
    const from = (...candidates: string[]) => valuesRoundingToTarget('id', decimal('6,3'), candidates.map(decimal));
    expect(from('6,25', '6,349', '6,24', '6,35')).toMatchObject({ correctOptionIds: ['value-0', 'value-1'] });
    // 6,36 rounds to 6,4, which leaves 6,25 as the only right value.
    expect(() => from('6,25', '6,36', '6,24', '6,35')).toThrow('exactly two correct values');
  });

  test('ask the same with and without zeros at the end', () => {
    const [short, long] = ['3,6', '3,600'].map((source) => classifyRoundingDirection('id', decimal(source), 1));
    expect(roundingExerciseIdentity(short!)).toBe(roundingExerciseIdentity(long!));
    expect(long).toMatchObject({ correctOptionId: 'UNCHANGED' });
  });
});

/** Each draw as its place among those that were possible; a place that a category replaces is drawn all the same. */
test.each([
  ['round_decimal', 'carry-integer', '0/4 0/3 9/100 4/10 1/5 2/4 7/10', '9,987'],
  ['round_decimal', 'carry-decimal', '3/4 0/2 4/100 0/100 3/9 0/4 0/4 0/1', '4,396'],
  ['round_decimal', 'trailing-zero', '3/4 1/3 4/100 0/100 0/1000 0/4 3/4 0/1', '0,099'],
  ['identify_rounding_digit', 'lower', '2/4 5/100 12/100 0/2 0/5 0/1', '5,121'],
  ['round_decimal', 'down', '1/4 5/100 2/10 0/4 0/5 3/10 6/9', '5,207'],
] as const)('%s draws a decimal for %s', (model, category, places, written) => {
  const draws = places.split(/[ /]/).map(Number);
  // Each pair is a place and the number of places. Adding a half aims at the middle of that slot,
  // so 2/4 returns 0,625 and picks the third of four. The left shift must run before the right
  // one.
  const random: RandomSource = () => (draws.shift()! + 0.5) / draws.shift()!;
  expect(formatDecimal(constructRoundingParameters(model, category, random).source)).toBe(written);
  // An empty list proves that every scripted draw was used; an extra or missing draw in the
  // generator would shift all later values.
  expect(draws).toEqual([]);
});

test.each([
  ['near-lower', '6,250 6,251 6,249 6,351'],
  ['near-upper', '6,251 6,349 6,350 6,351'],
  ['both-boundaries', '6,250 6,349 6,249 6,350'],
])('decimals around a target: %s', (category, candidates) => {
  // With 999 possible targets starting at 1, this constant picks the one at index 62, which is 63
  // at one decimal place: 6,3.
  const drawn = inverseRoundingParameters(category, 1, () => 62.5 / 999);
  expect(drawn.candidates.map(formatDecimal).join(' ')).toBe(candidates);
});

test('a seed and a key bring a practice back, which has 1 to 20 exercises', () => {
  const practice = (key: string, count = 5) => generateRoundingPractice('round_decimal', count, { seed: 3, key });
  expect(practice('a')).toEqual(practice('a'));
  expect(practice('a')).not.toEqual(practice('b'));
  for (const count of [0, 21]) expect(() => practice('a', count)).toThrow('Expected 1–20 rounding exercises');
});
