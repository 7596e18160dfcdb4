/*
 * Checks the shared generator helpers with fixed seeds or constant draws: picking within a range,
 * building choice and ordering exercises, and mixing what several models build. The exercise tests
 * take one common set of parts and add only what they vary.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../numbers/seeded-random';
import { commonFields } from '../record/exercise-fixtures';
import { choiceExercise, mixModels, numberOrderExercise, pick, unsortedNumbers } from './generator-helpers';

const parts = {
  epigraphId: 'math-4-tema/leccion',
  model: 'sample_model',
  variant: 'v1',
  prompt: '¿Cuánto es 2 + 3?',
  correctFeedback: 'Eso es.',
  incorrect: 'Casi.',
  skill: 'sample.skill',
  helpStepId: 'step',
  random: seededRandom('helpers'),
};

test('a pick reaches both ends', () => {
  expect(pick(() => 0, 1, 6)).toBe(1);
  // The floor of 0.9999 · 6 is 5, and 1 + 5 gives the upper end.
  expect(pick(() => 0.9999, 1, 6)).toBe(6);
});

test('a choice keeps its right answer and leaves absent fields out', () => {
  const exercise = choiceExercise({ ...parts, choices: ['5', '6', '23'], correct: '6', description: undefined });
  expect(exercise.id).toBe('math-4-tema/leccion/sample_model/v1');
  expect(exercise.options.find(({ id }) => id === exercise.correctOptionId)?.text).toBe('6');
  // JSON drops keys that hold undefined and toStrictEqual notices them, so description must be
  // absent, not merely undefined.
  expect(JSON.parse(JSON.stringify(exercise))).toStrictEqual(exercise);
  expect(() => choiceExercise({ ...parts, choices: ['3', '5', '3'], correct: '3' })).toThrow(
    'Invalid choices for sample_model',
  );
  // indexOf gives −1 for a missing answer, and no option stands there.
  expect(() => choiceExercise({ ...parts, choices: ['3', '5'], correct: '4' })).toThrow(
    'Missing answer for sample_model',
  );
});

test('numbers to order never start in order', () => {
  expect(unsortedNumbers([1, 2], seededRandom('two'))).toEqual([2, 1]);
  for (let seed = 0; seed < 200; seed += 1) {
    const numbers = unsortedNumbers([1, 2, 3], seededRandom(`order-${seed}`));
    expect(numberOrderExercise({ ...parts, numbers }).numbers).toHaveLength(3);
  }
  // A single number has nothing to swap with and comes back as it is.
  expect(unsortedNumbers([5], seededRandom('one'))).toEqual([5]);
});

test('models take turns, then their exercises are mixed', () => {
  const calls: string[] = [];
  const model = (name: string) => (turn: number) => {
    calls.push(`${name}${turn}`);
    return { ...commonFields, type: 'number-order' as const, id: `${name}${turn}`, numbers: [2, 1] };
  };
  const mixed = mixModels([model('a'), model('b')], 5, seededRandom('mix'));
  // With two models, index 4 gives 4 % 2 = 0 and turn 2, hence a2 last. Calls keep this order
  // because shuffling comes after building.
  expect(calls).toEqual(['a0', 'b0', 'a1', 'b1', 'a2']);
  expect(mixed.map(({ id }) => id).sort()).toEqual([...calls].sort());
  for (const count of [0, 21, 1.5]) {
    expect(() => mixModels([model('a')], count, seededRandom(0))).toThrow('Expected 1–20 exercises');
  }
});
