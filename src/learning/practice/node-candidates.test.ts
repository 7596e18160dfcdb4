import { expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { pedagogicalExerciseModelId } from '@/exercises/core/record/exercise-model';
import { exerciseRepetitionKey } from '@/exercises/core/record/exercise-repetition-key';
import { allLearningPathNodesForGrade, grades } from '../path/learning-path';
import { candidatePools, practiceSources } from './node-candidates';
import { availableModelsForSkill } from './skill-models';

const nodes = grades
  .flatMap(allLearningPathNodesForGrade)
  .filter(({ practiceSource = '' }) => practiceSources.includes(practiceSource));

test('a skill that is shown on two kinds of question is asked in two', () => {
  const asked = new Map<string, string[]>();
  for (const node of nodes) {
    for (const [skill, pool] of candidatePools(node, seededRandom(node.id))) {
      asked.set(skill, [...(asked.get(skill) ?? []), ...pool.map(pedagogicalExerciseModelId)]);
    }
  }
  const short = [...asked].filter(
    ([skill, models]) => new Set(models).size < Math.min(2, availableModelsForSkill(skill).size),
  );
  expect(short).toEqual([]);
});

test('a few practices ask enough different questions of every skill to reach the goal of its node', () => {
  const short = nodes.flatMap((node) => {
    const pools = [1, 2, 3].map((seed) => candidatePools(node, seededRandom(seed)));
    return node.skills
      .map((skill) => ({
        skill,
        questions: new Set(pools.flatMap((pool) => pool.get(skill) ?? []).map(exerciseRepetitionKey)).size,
      }))
      .filter(({ questions }) => questions < 5)
      .map(({ skill, questions }) => `${node.id}: ${questions} for ${skill}`);
  });
  expect(short).toEqual([]);
});
