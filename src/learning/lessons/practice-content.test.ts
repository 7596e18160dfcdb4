/*
 * Checks the practice selection against the real lesson content. The targets are built from the
 * content table itself, so a lesson added there is tested without touching this code. For each
 * target and seed, the selection must have the length that the count function promises, hold no
 * repeated id and come out equal on a second call.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { epigraphAssessmentTarget, type PracticeTarget } from '../session/practice-targets';
import { practiceContent, practiceQuestionCount, selectPracticeExercises } from './practice-content';

const targets: PracticeTarget[] = [
  ...([4, 5, 6] as const).map((grade) => ({ kind: 'chapter', grade, chapter: 'main' }) as const),
  ...practiceContent().flatMap(({ grade, epigraphId, classes }) => [
    epigraphAssessmentTarget(grade, epigraphId),
    ...classes.map(({ id }) => ({ kind: 'class', grade, chapter: 'main', epigraphId, classId: id }) as const),
  ]),
];

test('every practice is filled with different questions, and a seed gives the same ones again', () => {
  for (const target of targets) {
    for (const seed of [1, 2, 3]) {
      const exercises = selectPracticeExercises(target, { seed });
      expect(exercises, JSON.stringify(target)).toHaveLength(practiceQuestionCount(target));
      expect(new Set(exercises.map(({ id }) => id)).size, JSON.stringify(target)).toBe(exercises.length);
      expect(selectPracticeExercises(target, { seed })).toEqual(exercises);
    }
    // Passes a bare random source instead of a seed context, the other form that the second
    // parameter accepts.
    const [one, other] = [1, 2].map((seed) => selectPracticeExercises(target, seededRandom(seed)));
    expect(one).not.toEqual(other);
  }
});

// The first two rows match no content, so the count is 0 and the selection must be empty instead
// of throwing.
test.each([
  [{ kind: 'chapter', grade: 3, chapter: 'main' }, 0],
  [{ kind: 'chapter', grade: 6, chapter: 'geometry' }, 0],
  [{ kind: 'chapter', grade: 6, chapter: 'main' }, 10],
] as const)('%o has %i questions', (target, count) => {
  expect(practiceQuestionCount(target)).toBe(count);
  expect(selectPracticeExercises(target)).toHaveLength(count);
});
