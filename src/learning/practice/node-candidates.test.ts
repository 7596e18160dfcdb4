/*
 * Runs the real generators for the nodes that have a practice source and checks that their
 * questions are varied enough. Three seeded practices per node are gathered once into `asked`,
 * which the tests then group by node or by skill.
 */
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

/** What each node asks about each of its skills in a few practices. */
const asked = nodes.flatMap((node) => {
  // Fixed seeds keep the outcome repeatable from run to run.
  const pools = [1, 2, 3].map((seed) => candidatePools(node, seededRandom(seed)));
  return node.skills.map((skill) => ({ node, skill, exercises: pools.flatMap((pool) => pool.get(skill) ?? []) }));
});

test('a few practices ask enough different questions of every skill to reach the goal of its node', () => {
  // Each pool drops repeats only within itself, so the keys are counted again across the three
  // practices.
  const short = asked
    .map(({ node, skill, exercises }) => ({ node, skill, questions: new Set(exercises.map(exerciseRepetitionKey)) }))
    .filter(({ questions }) => questions.size < 5)
    .map(({ node, skill, questions }) => `${node.id}: ${questions.size} for ${skill}`);
  // Comparing a list with an empty one makes a failure print the nodes and skills that fall short.
  expect(short).toEqual([]);
});

const skills = new Set(asked.map(({ skill }) => skill));

test('every skill has a line that names its kinds of question', () => {
  expect([...skills].filter((skill) => availableModelsForSkill(skill).size === 0)).toEqual([]);
});

test('a skill that is shown on two kinds of question is asked in two', () => {
  const short = [...skills].filter((skill) => {
    const exercises = asked.filter((entry) => entry.skill === skill).flatMap((entry) => entry.exercises);
    const models = new Set(exercises.map(pedagogicalExerciseModelId));
    // A skill with one model needs one, and a skill with three needs only two.
    return models.size < Math.min(2, availableModelsForSkill(skill).size);
  });
  expect(short).toEqual([]);
});
