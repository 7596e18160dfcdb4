/*
 * Generates exercises of the constructive fraction models through `generateConstructiveFraction`
 * and checks the result from outside. Seeded sources make the runs repeatable, and a growing set
 * of parameter keys stands for the questions a learner has already had. A source that fails at
 * each draw forces the path to the exercise written by hand. The remaining tests compare parameter
 * keys and ids directly.
 */
import { describe, expect, test } from 'vitest';
import { FaultList } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseResponse } from '../../core/record/exercise';
import { fractionOf } from '../../core/record/exercise-fixtures';
import { type ComparisonStrategy, compareFractions } from '../builders/comparison';
import { availableNumberTokens } from '../builders/number-bank';
import { expandFraction, isFractionAlreadySimplified } from '../builders/simplification';
import { fractionRules, fractionSolvers } from '../fraction-fixtures';
import {
  type ConstructiveFractionOptions,
  constructiveParameterKey,
  generateConstructiveFraction,
} from './constructive-fractions';
import { fractionGenerationRules } from './fraction-generation-rules';

const prefix = 'math-6-fractions/fractions';

/**
 * The given options are spread last, so a test can put its own fallback in place of the one that
 * throws. Without that, falling back shows up as a failure.
 */
const generate = (model: string, options: Partial<ConstructiveFractionOptions> = {}) =>
  generateConstructiveFraction(model, {
    prefix,
    fallback: () => {
      throw new Error('Nothing was written by hand');
    },
    ...options,
  });

/** Whether the tiles hold every number of the answer. */
function canBeLaid(exercise: Exercise, response: ExerciseResponse): boolean {
  const bank = 'numberBank' in exercise ? exercise.numberBank : undefined;
  const numbers = Object.values(response).filter((value): value is number => typeof value === 'number');
  // Taking the answer's numbers out of the bank must remove one tile for each. With 6 tiles and 2
  // numbers, 4 must remain; more means that a number had no tile.
  return !bank || availableNumberTokens(bank, numbers).length === bank.length - numbers.length;
}

test.each(Object.keys(fractionGenerationRules))('%s has one right answer, whatever is drawn first', (model) => {
  const faults = new FaultList();
  const random = seededRandom(model);
  const solver = fractionSolvers[model];
  for (let round = 0; round < 200; round += 1) {
    // With one attempt and no fallback, a single bad draw fails the test and is not hidden by a
    // retry.
    const exercise = generate(model, { random, production: false, maxAttempts: 1 });
    faults.look(exercise, { rule: fractionRules[model], solver, again: round < 10 });
    if (solver) expect(canBeLaid(exercise, solver(exercise)), exercise.id).toBe(true);
  }
  expect([...faults.found]).toEqual([]);
});

test.each([
  ['equivalent_fraction_missing_value', 22],
  ['choose_least_common_denominator', 70],
])('%s asks all its %i questions before one comes again', (model, count) => {
  const random = seededRandom(model);
  const excluded = new Set<string>();
  // Later rounds draw used numbers more and more often, so they also exercise the walk through the
  // model's domain.
  for (let asked = 0; asked < count; asked += 1)
    excluded.add(constructiveParameterKey(generate(model, { random, excluded })));
  expect(excluded.size).toBe(count);
  // The domain is now used up, so generation turns to the fallback, whose message proves that no
  // further question was found.
  expect(() => generate(model, { random, excluded })).toThrow('Nothing was written by hand');
});

describe('when no numbers can be drawn', () => {
  // A draw must lie below 1, so this source makes each attempt fail.
  const random = () => 1;
  const byHand = (factor: number) => expandFraction({ id: 'by hand', ...fractionOf('3/4'), factor, support: 'low' });

  test('the exercise written by hand comes, completed to the same form', () => {
    const exercise = generate('expand_fraction', { random, fallback: () => byHand(2) });
    expect(exercise).toMatchObject({
      id: 'by hand',
      numberBank: [3, 4, 5, 6, 7, 8],
      generation: { seed: `fallback:${prefix}:expand_fraction`, params: { generationMode: 'predefined-fallback' } },
    });
  });

  test.each<[string, () => Exercise, string]>([
    ['was used already', () => byHand(3), 'Unavailable constructive instance'],
    ['is of another model', () => comparison('1/2', '2/3', 'cross-products'), 'Unavailable constructive instance'],
    [
      'is of a model without rules',
      () => isFractionAlreadySimplified({ id: 'a', ...fractionOf('3/4') }),
      'Unsupported constructive model',
    ],
    ['leaves the range of the model', () => byHand(6), 'Invalid constructive parameters: expand_fraction'],
  ])('one that %s is refused', (_, fallback, reason) => {
    // Only the key for factor 3 is excluded; the other cases are refused for reasons of their own.
    const excluded = new Set([constructiveParameterKey(byHand(3))]);
    expect(() => generate('expand_fraction', { random, excluded, fallback })).toThrow(reason);
  });

  test('a caller that wants no other exercise gets an error', () => {
    expect(() => generate('expand_fraction', { random, production: false, maxAttempts: 2 })).toThrow(
      'Exercise generation failed after 2 attempts',
    );
  });
});

/**
 * One id serves for all, because the key is made from the recorded numbers and not from the id.
 */
const comparison = (left: string, right: string, strategy: ComparisonStrategy) =>
  compareFractions({ id: 'a', left: fractionOf(left), right: fractionOf(right), strategy });

// The cross-products key sorts the two fractions, while the same-denominator key keeps left and
// right apart.
test.each([
  ['2/3', '1/2', 'cross-products', true],
  ['2/7', '5/7', 'same-denominator', false],
] as const)('%s and %s, the other way round by %s: the same question is %s', (left, right, strategy, same) => {
  const keys = [comparison(left, right, strategy), comparison(right, left, strategy)].map(constructiveParameterKey);
  expect(keys[0] === keys[1]).toBe(same);
});

test('a seed gives one exercise, shuffled in one way', () => {
  const model = 'operate_unlike_denominators.add';
  // Two separate calls are compared in full, so any source of chance besides the seed would show.
  expect(generate(model, { seed: 5 })).toEqual(generate(model, { seed: 5 }));
  expect(generate(model, { seed: 5 }).id).not.toBe(generate(model, { seed: 5, key: 'other' }).id);
});
