/*
 * Checks the generated decimal exercises in two ways. The table at the top answers many seeded
 * practices from what each question shows and gathers every fault, so it tests the questions and
 * their recorded answers together. The groups after it fix single results, feeding the generators
 * scripted random numbers to reach one exact case. Those scripts depend on the order in which the
 * generators draw, so a changed order breaks them even if the exercises stay right.
 */
import { describe, expect, test } from 'vitest';
import {
  findsDigit,
  readsDigitsAsNumerator,
  shownDecimal,
  writesFractionWithComma,
} from '../../core/making/decimal-fixtures';
import { exactValue, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, FaultList, type Solver } from '../../core/making/practice-fixtures';
import { displayDecimal, parseDecimal } from '../../core/numbers/exact-decimal';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';
import { generateDecimalLinePractice } from './decimal-line';
import {
  constructDecimalParameters,
  decimalToDecimalFraction,
  generateDecimalPractice,
  identifyDecimalPlaceDigit,
} from './decimal-notation';

// How a child answers each kind of question, from what stands on the screen.

const readsLine: AnswerRule = (option, { decimalPracticeLine: { line, markedIndex } = missing() }) =>
  same(exactValue(option) ?? missing(), ratio(line.start + markedIndex, 10 ** line.scale));

/**
 * Works out the value of each of the eleven marks and finds the one equal to the target as
 * displayed, without looking at `expected`. A target that lies on no mark gives position -1.
 */
const placesOnLine: Solver = (exercise) => {
  const { line, targets } = exercise.type === 'decimal-line-placement' ? exercise : missing();
  // Exact ratios take the place of floating point here, so that equal values compare as equal.
  const marks = Array.from({ length: 11 }, (_, mark) => ratio(line.start + mark, 10 ** line.scale));
  const markOf = (target: ExactDecimal) =>
    marks.findIndex((mark) => same(mark, exactValue(displayDecimal(target)) ?? missing()));
  return { type: 'decimal-line-placement', positions: [markOf(targets[0]), markOf(targets[1])] };
};

/**
 * Returning `never` lets this stand in a default, after `??` or in a conditional without widening
 * the type, so a question that lacks something fails at once.
 */
function missing(): never {
  throw new Error('Not shown');
}

const SEEDS = 200;

// Each row pairs a generator with its way of answering: a rule judges one option at a time, a
// solver builds the whole answer.
test.each<[string, (seed: number) => Exercise[], { rule?: AnswerRule; solver?: Solver }]>([
  [
    'decimal_fraction_to_decimal',
    (seed) => generateDecimalPractice('decimal_fraction_to_decimal', 5, { seed }),
    { solver: writesFractionWithComma },
  ],
  [
    'decimal_to_decimal_fraction',
    (seed) => generateDecimalPractice('decimal_to_decimal_fraction', 5, { seed }),
    { solver: readsDigitsAsNumerator },
  ],
  [
    'identify_decimal_place_digit',
    (seed) => generateDecimalPractice('identify_decimal_place_digit', 5, { seed }),
    { rule: findsDigit },
  ],
  [
    'read_decimal_number_line',
    (seed) => generateDecimalLinePractice('read_decimal_number_line', 5, { seed }),
    { rule: readsLine },
  ],
  [
    'place_decimals_number_line',
    (seed) => generateDecimalLinePractice('place_decimals_number_line', 5, { seed }),
    { solver: placesOnLine },
  ],
])('%s: every question has one right answer', (_, practise, how) => {
  // Faults of all 200 seeds are gathered before anything is asserted, so one run shows whether a
  // fault is rare or common.
  const faults = Array.from({ length: SEEDS }, (_, seed) => {
    const list = new FaultList();
    // `again` is set for the first twenty seeds and off for the rest.
    for (const exercise of practise(seed)) list.look(exercise, { ...how, again: seed < 20 });
    return [...list.found];
  });
  // Cutting to twenty keeps a failure readable and cannot hide one, since a single fault already
  // makes the list differ from the empty one.
  expect(faults.flat().slice(0, 20)).toEqual([]);
});

describe('decimal notation', () => {
  const decimal = (written: string) => parseDecimal(written)!;

  test('offers the mistakes that lie near', () => {
    const bank = (written: string) => decimalToDecimalFraction('id', decimal(written));
    expect(bank('0,25')).toMatchObject({ numberBank: [10, 24, 25, 26, 100, 1000] });
    expect(bank('1,0')).toMatchObject({ numberBank: [1, 9, 10, 10, 11, 100] });
    // Joins the options in their order, so `5012` also says that the right digit 5 comes first.
    // Any other type of exercise would return false and fail the comparison.
    const digits = (written: string, place: number) => {
      const exercise = identifyDecimalPlaceDigit('id', decimal(written), place);
      return exercise.type === 'multiple-choice' && exercise.options.map(({ text }) => text).join('');
    };
    expect([digits('0,5', 1), digits('22,22', 2), digits('4,372', 1)]).toEqual(['5012', '2013', '3720']);
  });

  /** Each draw as its place among those that were possible. */
  test.each([
    ['trailing-zero', 'decimal_fraction_to_decimal', '3/5 0/3 0/10 0/9 0/1', '1,0'],
    ['repeated-digits', 'identify_decimal_place_digit', '5/6 2/4 0/10000 0/999 0/10 1/3', '1,000'],
    ['internal-zero', 'decimal_to_decimal_fraction', '4/5 0/1 9/10 0/999 4/9 7/9', '9,508'],
  ] as const)('a decimal with %s', (coverageCategory, model, places, written) => {
    // The pairs become one flat list, read two numbers at a time. `3/5` returns 3,5 / 5 = 0,7, the
    // middle of the fourth of five equal parts, so rounding cannot tip it into a neighbour.
    const draws = places.split(/[ /]/).map(Number);
    const drawn = constructDecimalParameters(model, () => (draws.shift()! + 0.5) / draws.shift()!);
    expect(drawn).toMatchObject({ ...decimal(written), coverageCategory });
    // An empty list proves that no expected draw was skipped. A draw too many would find nothing
    // left and get NaN.
    expect(draws).toEqual([]);
  });

  test('a seed and a key bring a practice back', () => {
    const practice = (key: string) => generateDecimalPractice('identify_decimal_place_digit', 5, { seed: 3, key });
    expect(practice('a')).toEqual(practice('a'));
    expect(practice('a')).not.toEqual(practice('b'));
  });

  test('a source that repeats itself still gives different questions', () => {
    // The first exercise can still be drawn, but every later draw repeats it. The second and third
    // therefore come from the fallback, with indexes 1 and 2. With `production: false` the same
    // source throws instead.
    const stuck: RandomSource = () => 0.5;
    const practice = generateDecimalPractice('identify_decimal_place_digit', 3, { random: stuck });
    expect(practice.slice(1).map(shownDecimal)).toEqual(['4,373', '4,374']);
    expect(practice[2]?.prompt).toBe('¿Qué cifra ocupa el lugar de las milésimas?');
    expect(() =>
      generateDecimalPractice('identify_decimal_place_digit', 3, { random: stuck, production: false }),
    ).toThrow('after 8 attempts');
  });

  test('asks for 1 to 20 exercises', () => {
    // One value below the range, one above it and one that is not whole.
    for (const count of [0, 21, 2.5]) {
      expect(() => generateDecimalPractice('decimal_fraction_to_decimal', count, {})).toThrow('Expected 1–20 decimal');
    }
  });
});

describe('the decimal line', () => {
  /** A line of tenths from 3, and both marks. */
  const drawing = (...marks: [number, number][]) => {
    // Each drawing of a line uses up four numbers. The first two fix the line, the third lands in
    // the middle of one of nine equal parts so that it yields `first`, and the fourth is passed on
    // as given to choose the second mark.
    const draws = marks.flatMap(([first, second]) => [0, 0.3, (first - 0.5) / 9, second]);
    return () => draws.shift() ?? 0;
  };

  test('offers the marks beside the right one, and one far away', () => {
    // With mark 1 the options are positions 1, 0, 2 and 9. The texts are sorted because the order
    // of the options is not what is tested.
    const [exercise] = generateDecimalLinePractice('read_decimal_number_line', 1, { random: drawing([1, 0]) });
    const texts = exercise?.type === 'multiple-choice' ? exercise.options.map(({ text }) => text).sort() : [];
    expect(texts).toEqual(['3,0', '3,1', '3,2', '3,9']);
  });

  test('two decimals are one question in either order', () => {
    // The three drawings give the marks 3 and 8, then 8 and 3, then 3 and 1. The second is skipped
    // as a repeat, so the practice of two needs the third.
    const random = drawing([3, 4.5 / 6], [8, 2.5 / 6], [3, 0.5 / 6]);
    const practice = generateDecimalLinePractice('place_decimals_number_line', 2, { random });
    expect(practice.map((exercise) => exercise.type === 'decimal-line-placement' && exercise.expected)).toEqual([
      [3, 8],
      [3, 1],
    ]);
  });
});
