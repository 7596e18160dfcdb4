/*
 * Checks the fraction stops from both ends: the practice a learner gets over several days, and the
 * pools of candidates it is chosen from. The first tests carry the questions of one day into the
 * next as recently used, which is what pushes the choice towards new ones. Random sources are
 * seeded, so a failure can be repeated.
 */
import { describe, expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { exerciseModelId } from '@/exercises/core/record/exercise-model';
import { recentlyUsedExerciseKey } from '@/exercises/core/record/exercise-repetition-key';
import { allFractionPathNodes, learningPathNodeById, practiceQuestionCountForNode } from '../path/learning-path';
import { candidatePools } from './node-candidates';
import { practiceReviewExamplesForNode, selectNodeExercises } from './node-selection';

const stops = allFractionPathNodes.filter(({ practiceSource }) => practiceSource === 'grade6-fractions');

// Here the memory grows without limit over the four days. Just the length is checked: a repeated
// question is acceptable, a short practice is not.
test.each(stops)('$id fills every practice, whether the learner knows the questions or not', (node) => {
  const random = seededRandom(node.id);
  const recentlyUsedExerciseIds: string[] = [];
  for (let day = 0; day < 4; day += 1) {
    const practice = selectNodeExercises(node, { random, recentlyUsedExerciseIds });
    expect(practice).toHaveLength(practiceQuestionCountForNode(node));
    recentlyUsedExerciseIds.push(...practice.map(recentlyUsedExerciseKey));
  }
});

// Stricter than the test above: nothing from the last 24 questions may return. Older ones drop out
// of the window and may be asked again.
test.each(['parts-of-a-whole', 'fraction-calculation'])('%s asks something new every day', (nodeId) => {
  const random = seededRandom(nodeId);
  const seen: string[] = [];
  for (let day = 0; day < 4; day += 1) {
    const recentlyUsedExerciseIds = seen.slice(-24);
    const practice = selectNodeExercises(learningPathNodeById(nodeId)!, { random, recentlyUsedExerciseIds });
    const questions = practice.map(recentlyUsedExerciseKey);
    expect(questions.filter((question) => recentlyUsedExerciseIds.includes(question))).toEqual([]);
    seen.push(...questions);
  }
});

describe('the pool of', () => {
  // A skill without a pool gives an empty list, so a missing pool fails on the expectations and
  // not on a null value.
  const poolOf = (nodeId: string, skill: string, seed = 1) =>
    candidatePools(learningPathNodeById(nodeId)!, seededRandom(seed)).get(skill) ?? [];
  const isMade = ({ id }: Exercise) => id.includes('/generated/');

  // A colouring exercise can come from the random variants or, when they bring none, from the
  // extra one added at the end. Twenty seeds give both ways a chance to occur.
  test('parts of a whole has pictures to colour, but not the one that lessons use', () => {
    for (let seed = 0; seed < 20; seed += 1) {
      const pool = poolOf('parts-of-a-whole', 'math.fractions.part-whole', seed);
      const colouring = pool.filter((exercise) => exerciseModelId(exercise) === 'color_fraction');
      expect(colouring.length).toBeGreaterThan(0);
      expect(colouring.filter(({ id }) => id.includes('/bank/'))).toEqual([]);
    }
  });

  // The bank's expansions are not enabled for practice, so these questions are modelled on a
  // matching exercise from equivalence and take over its help. That is why the page is not the one
  // on expanding.
  test('expansion finds fractions among others, with the page on equivalent fractions', () => {
    const pool = poolOf('same-value', 'math.fractions.expansion');
    expect(new Set(pool.map(exerciseModelId))).toEqual(new Set(['match_equivalent_fraction.single']));
    expect(new Set(pool.map(({ help }) => help?.explanation.stepId))).toEqual(new Set(['equivalent-fractions']));
  });

  // Simplification makes new questions at whatever stop it appears; adding like denominators does
  // so because the node is 'fraction-calculation'.
  test.each([
    ['same-value', 'math.fractions.simplification'],
    ['fraction-calculation', 'math.fractions.add-like-denominators'],
  ])('%s has new questions on %s beside those of the bank', (nodeId, skill) => {
    const pool = poolOf(nodeId, skill);
    expect(pool.filter(isMade).length).toBeGreaterThan(2);
    expect(pool.some((exercise) => !isMade(exercise))).toBe(true);
  });
});

// Repeated pages are kept, one for each example. The page on expanding appears here although the
// practice pool for expansion does not use it.
test('the pages of a stop are those of its exercises in the bank, in their order', () => {
  const examples = practiceReviewExamplesForNode(learningPathNodeById('same-value')!);
  expect(examples.map(({ help }) => help?.explanation.stepId)).toEqual([
    'equivalent-fractions',
    'equivalent-fractions',
    'expanding-fractions',
    'simplifying-fractions',
    'common-divisor',
    'three-fourths-cannot-simplify',
  ]);
});
