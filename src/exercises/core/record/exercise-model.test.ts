/*
 * Checks how answers are judged under each policy and how an exercise is assigned to a model. The
 * judging tables run one answer through all the policies at once and compare the list of verdicts.
 * The model tests build small exercises from the shared fixtures and vary only the generation data
 * or the selection mode.
 */
import { expect, test } from 'vitest';
import type { AnswerPolicy, Exercise } from './exercise';
import { commonFields, fractionOf, generatedBy, sampleChoice } from './exercise-fixtures';
import { exerciseModelId, fractionMatches, mixedNumberMatches, pedagogicalExerciseModelId } from './exercise-model';

/**
 * The order matters: each verdict list in the tables below has one entry per policy, in this
 * sequence.
 */
const policies: AnswerPolicy[] = ['EXACT', 'REPRESENTATION_EXACT', 'MATHEMATICALLY_EQUIVALENT', 'IRREDUCIBLE'];

// The first two rows show that IRREDUCIBLE looks at the answer and not at the expected value: 1/2
// is right for 2/4, but 2/4 is not right even for 2/4. The last row shows that a zero denominator
// fails although both sides are identical.
test.each([
  ['2/4', '1/2', [false, false, true, false]],
  ['1/2', '2/4', [false, false, true, true]],
  ['2/4', '2/4', [true, true, true, false]],
  ['1/0', '1/0', [false, false, false, false]],
])('the answer %s where %s is expected', (answer, expected, verdicts) => {
  expect(policies.map((policy) => fractionMatches(fractionOf(answer), fractionOf(expected), policy))).toEqual(verdicts);
});

// 0 3/2 has the same value as 1 1/2 but fails everywhere, because the fraction part of a mixed
// number must be below one.
test.each([
  ['1 2/4', [false, false, true, false]],
  ['1 1/2', [true, true, true, true]],
  ['0 3/2', [false, false, false, false]],
])('the answer %s where 1 1/2 is expected', (answer, verdicts) => {
  const [whole, fraction = ''] = answer.split(' ');
  const value = { whole: Number(whole), ...fractionOf(fraction) };
  const expected = { whole: 1, numerator: 1, denominator: 2 };
  expect(policies.map((policy) => mixedNumberMatches(value, expected, policy))).toEqual(verdicts);
});

// The four exercises cover a typed answer that counts as single, the multiple mode, a suffix taken
// from the operation, and a stored modelId that overrides the operate_ rule.
test('one generator may serve several models', () => {
  const equivalents = generatedBy('match_equivalent_fraction');
  const typed: Exercise = { ...commonFields, ...equivalents, type: 'fraction-input', expected: fractionOf('1/2') };
  const several = sampleChoice(['a', 'b'], { ...equivalents, selectionMode: 'multiple' });
  const sum = sampleChoice(['a', 'b'], generatedBy('operate_unlike_denominators', { operation: 'add' }));
  const named = sampleChoice(['a', 'b'], { generation: { generatorId: 'operate_x', modelId: 'own', params: {} } });
  expect([typed, several, sum, named].map(exerciseModelId)).toEqual([
    'match_equivalent_fraction.single',
    'match_equivalent_fraction.multiple',
    'operate_unlike_denominators.add',
    'own',
  ]);
  // The two model ids differ above, yet they merge into one for teaching purposes.
  expect(pedagogicalExerciseModelId(typed)).toBe(pedagogicalExerciseModelId(several));
});

test('an exercise that was not generated has only a pedagogical model', () => {
  expect(exerciseModelId(sampleChoice(['a', 'b']))).toBeUndefined();
  expect(pedagogicalExerciseModelId(sampleChoice(['a', 'b']))).toBe('exercise:sample');
});
