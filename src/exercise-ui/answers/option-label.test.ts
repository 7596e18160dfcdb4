import { expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { allLearningPathNodesForGrade, grades } from '@/learning/path/learning-path';
import { generateNodeSpecificCandidates } from '@/learning/practice/node-candidates';
import { labeledPairForOption } from './labeled-pairs';
import { optionLabel } from './option-label';

/** What every voice says: most pass over brackets and signs of comparison, and a point is as short a pause as a comma. */
function heard(label: string): string {
  return label
    .toLowerCase()
    .replace(/(?<!\d),|,(?!\d)|[^\p{L}\d,+=≈%$¢/ ]/gu, ' ')
    .replace(/ +/g, ' ')
    .trim();
}

/** The options of an exercise as they are heard, where two of them sound alike. */
function alike(exercise: Exercise): string[] {
  if (exercise.type !== 'multiple-choice') return [];
  const labels = exercise.options.map((option) =>
    optionLabel(option, 'idle', labeledPairForOption(exercise.generation?.generatorId, option.text)),
  );
  return new Set(labels.map(heard)).size < labels.length ? [`${exercise.id}: ${labels.join(' | ')}`] : [];
}

test.each(grades)('in grade %i every option sounds unlike the others', (grade) => {
  const exercises = allLearningPathNodesForGrade(grade).flatMap((node) =>
    [1, 2].flatMap((seed) => generateNodeSpecificCandidates(node, seededRandom(seed))),
  );
  expect(exercises.length).toBeGreaterThan(500);
  expect(exercises.flatMap(alike)).toEqual([]);
});
