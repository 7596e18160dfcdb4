/*
 * Covers the two steps a generator ends with: finalizeGeneratedExercise, which completes, checks
 * and shuffles one exercise, and generateValidated, which builds again until a check passes. Most
 * tests start from one sample with the letters A to D and vary its context, its model record or
 * the check. Random sources with fixed seeds keep the shuffles repeatable, and one that throws
 * shows where nothing may be drawn.
 */
import { expect, test } from 'vitest';
import { generationRandom, seededRandom } from '../numbers/seeded-random';
import { fractionOption, generatedBy, sampleChoice } from '../record/exercise-fixtures';
import { finalizeGeneratedExercise, generateValidated } from './exercise-generation';

const noDraw = () => {
  throw new Error('no draw is needed');
};
const letters = sampleChoice(['A', 'B', 'C', 'D'], generatedBy('sample_model', { variant: 1 }));
const order = ({ options }: typeof letters) => options.map(({ id }) => id);

test('an exercise comes out complete, and what it shows is among its parameters', () => {
  const exercise = sampleChoice([fractionOption('3/4'), fractionOption('1/4')], {
    ...generatedBy('sample_model', { variant: 1 }),
    visual: { highlightedPartIndexes: [0, 1, 2], kind: 'circle', totalParts: 4 },
    support: 'high',
    optionLayout: 'row',
  });
  const { answerPolicy, generation } = finalizeGeneratedExercise(exercise);
  expect(answerPolicy).toBe('EXACT');
  expect(generation).toEqual({
    generatorId: 'sample_model',
    modelId: 'sample_model',
    rulesVersion: 1,
    params: {
      variant: 1,
      support: 'high',
      optionLayout: 'row',
      'visual.highlightedPartIndexes': '0,1,2',
      'visual.kind': 'circle',
      'visual.totalParts': 4,
    },
  });
  // toEqual above ignores the order of keys, so it is checked apart: recorded parameters follow
  // the generator's own, and those of the visual come in the order of its fields.
  expect(Object.keys(generation!.params).slice(-3)).toEqual([
    'visual.highlightedPartIndexes',
    'visual.kind',
    'visual.totalParts',
  ]);
});

test('options are shuffled only for a context, and the right one stays right', () => {
  expect(order(finalizeGeneratedExercise(letters))).toEqual(order(letters));
  const context = { seed: 7, key: 'k' };
  const shuffledOnce = finalizeGeneratedExercise(letters, context);
  expect(order(shuffledOnce)).not.toEqual(order(letters));
  // Whole options move, each with its id, so correctOptionId needs no change.
  expect(shuffledOnce.correctOptionId).toBe('option-0');
  expect(shuffledOnce.generation).toMatchObject({ optionOrder: 'shuffle', seed: 7, contextKey: 'k' });
  expect(finalizeGeneratedExercise(letters, context)).toEqual(shuffledOnce);
});

test('a session that takes up an exercise changes nothing but the order of its options', () => {
  const built = finalizeGeneratedExercise(letters, { random: seededRandom('generator') });
  const played = finalizeGeneratedExercise(built, { random: seededRandom('session') });
  // Sorting by id undoes both shuffles. Both contexts carry only a source, so there is no seed or
  // key that would alter the record.
  expect({ ...played, options: [...played.options].sort((a, b) => a.id.localeCompare(b.id)) }).toEqual({
    ...built,
    options: letters.options,
  });
});

test('options with an order of their own draw nothing', () => {
  const fixed = { ...letters, generation: { ...letters.generation!, optionOrder: 'fixed' as const } };
  // A fixed order returns the exercise before anything is shuffled, so noDraw is not called.
  expect(order(finalizeGeneratedExercise(fixed, { random: noDraw }))).toEqual(order(letters));
});

test('some models demand a number of options', () => {
  // This model has a default contract of four options with two right ones; three options break it.
  const places = sampleChoice(['1', '2', '3'], generatedBy('decimal_place_value'));
  expect(() => finalizeGeneratedExercise(places)).toThrow('Invalid exercise: unexpected option count');
});

test('attempts share one source until an exercise passes', () => {
  const draws: number[] = [];
  const result = generateValidated(
    (random, attempt) => {
      draws.push(random());
      return { ...letters, id: `attempt-${attempt}` };
    },
    ({ id }) => {
      if (id !== 'attempt-2') throw new Error('not yet');
    },
    { seed: 'attempts', fallback: () => letters },
  );
  const source = generationRandom({ seed: 'attempts' });
  expect(result.id).toBe('attempt-2');
  // One fresh source gives the same three numbers; a source restarted for each attempt would
  // repeat the first.
  expect(draws).toEqual([source(), source(), source()]);
});

test('when no attempt passes, a checked fallback takes its place', () => {
  const refuse = ({ id }: typeof letters) => {
    if (id !== 'fallback') throw new Error(`refused ${id}`);
  };
  const fallback = () => ({ ...letters, id: 'fallback' });
  const build = () => letters;
  expect(generateValidated(build, refuse, { fallback })).toEqual(fallback());
  // The fallback is checked outside the retry loop, so its own error comes through.
  expect(() => generateValidated(build, refuse, { fallback: build })).toThrow('refused sample');
  // With production false the fallback is left unused, and the last refusal becomes the cause.
  expect(() => generateValidated(build, refuse, { fallback, production: false, maxAttempts: 3 })).toThrow(
    expect.objectContaining({
      message: 'Exercise generation failed after 3 attempts',
      cause: new Error('refused sample'),
    }),
  );
  // Below the range of 1 to 100, above it, and not whole.
  for (const maxAttempts of [0, 101, 2.5]) {
    expect(() => generateValidated(build, refuse, { fallback, maxAttempts })).toThrow('Invalid generation retry limit');
  }
});
