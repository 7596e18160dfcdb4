/*
 * Checks how the fraction of an exercise is read from the different places that can hold it, and
 * how a practice avoids showing the same picture twice running. Small builders vary one shared
 * yes/no exercise, so a row of the table tests what was put on top of it; the last row is that
 * exercise as it stands, without a fraction.
 */
import { describe, expect, test } from 'vitest';
import type { Exercise, ExerciseParams } from '@/exercises/core/record/exercise';
import type { MixedNumberVisual, PartitionVisual } from '@/exercises/core/record/presentations';
import { yesNoExercise } from '../learner/session-fixtures';
import {
  denominatorForExercise,
  isWholeFractionExercise,
  mixedNumberVisualSignature,
  preferDifferentMixedVisual,
} from './exercise-traits';

const base = yesNoExercise('q');
const generated = (params: ExerciseParams, generatorId = 'some_model') => ({ generation: { generatorId, params } });
/**
 * Picks the shared fields by hand: spreading the base would bring along the options of a
 * multiple-choice exercise.
 */
const input = (numerator: number, denominator: number): Exercise => {
  const { id, prompt, feedback, skills } = base;
  return { id, prompt, feedback, skills, type: 'fraction-input', expected: { numerator, denominator } };
};
/**
 * The wrong option holds 1/9, so reading that one by mistake would show as a denominator of 9.
 */
const choice = (numerator: number, denominator: number) =>
  ({
    ...base,
    options: [
      { id: 'yes', fraction: { numerator, denominator } },
      { id: 'no', fraction: { numerator: 1, denominator: 9 } },
    ],
  }) as Exercise;
const pictured = (visual: PartitionVisual): Exercise => ({ ...base, visual }) as Exercise;

describe('the fraction of an exercise', () => {
  // The 6 of the number line comes before the 2 of the expected 1/2. The text '2' is not an
  // integer and gives no denominator, but the check for a whole converts it and finds 2/2. Six
  // coloured parts of 2 × 3 are a whole, although pictures are not searched for a denominator.
  test.each<[string, Exercise, number | undefined, boolean]>([
    ['to write', input(3, 4), 4, false],
    ['to write, a whole', input(4, 4), 4, true],
    ['to choose', choice(5, 5), 5, true],
    ['on a number line', { ...input(1, 2), numberLinePresentation: { denominator: 6, intervalCount: 6 } }, 6, false],
    ['recorded', { ...base, ...generated({ selectedCount: 3, total: 3 }) }, 3, true],
    ['recorded as text', { ...base, ...generated({ numerator: '2', denominator: '2' }) }, undefined, true],
    ['over one', { ...input(2, 1), ...generated({ denominator: 1 }) }, undefined, false],
    [
      'of a picture',
      pictured({ kind: 'rectangle', rows: 2, columns: 3, highlightedPartIndexes: [0, 1, 2, 3, 4, 5] }),
      undefined,
      true,
    ],
    ['of a set', pictured({ kind: 'set', totalItems: 4, highlightedPartIndexes: [0] }), undefined, false],
    ['of none', base, undefined, false],
  ])('%s', (_, exercise, denominator, whole) => {
    expect(denominatorForExercise(exercise)).toBe(denominator);
    expect(isWholeFractionExercise(exercise)).toBe(whole);
  });
});

test('the mixed number picture shown last gives way to another one, if there is one', () => {
  const mixed = (id: string, shape: MixedNumberVisual['shape'], denominator: number): Exercise =>
    ({
      ...base,
      ...generated({}, 'choose_mixed_number_from_visual'),
      id,
      mixedNumberVisual: { shape, wholeCount: 1, remainderNumerator: 1, denominator },
    }) as Exercise;
  const [fourths, moreFourths, fifths] = [mixed('a', 'circle', 4), mixed('b', 'circle', 4), mixed('c', 'circle', 5)];
  const last = mixedNumberVisualSignature(fourths!);
  expect(last).toBe('circle:4');
  expect(preferDifferentMixedVisual([fourths!, base, moreFourths!], last)).toHaveLength(3);
  // Now 'circle:5' offers a change, so 'circle:4' goes. The base has no signature, which differs
  // from the last one too, and stays.
  expect(preferDifferentMixedVisual([fourths!, base, fifths!], last)).toEqual([base, fifths]);
  expect(mixedNumberVisualSignature(base)).toBeUndefined();
});
