/*
 * Checks the review catalogue in two ways. The first test builds the real catalogue of each grade
 * and requires examples at each stop, unique ids, valid exercises, an explanation for each
 * example, and a grouping that keeps the number of entries. The second walks through the order in
 * which an explanation is chosen, using hand-made help links against a real grade 6 lesson, so it
 * depends on the ids in that lesson.
 */
import { expect, test, vi } from 'vitest';
import { decimalHelpId } from '@/exercises/core/checks/decimal-help-concepts';
import { validateExercise } from '@/exercises/core/checks/exercise-validation';
import type { Exercise, ExerciseHelp } from '@/exercises/core/record/exercise';
import { grades } from '@/learning/path/learning-path';
import { exerciseReviewCatalogForGrade, explanationForExample, groupNodesByBlock } from './exercise-review-catalog';

// Pages are never drawn here.
vi.mock('@/app/ui/ui-kit', () => ({}));

test.each(grades)('grade %i: every stop shows each of its kinds of question once, with its explanation', (grade) => {
  const catalog = exerciseReviewCatalogForGrade(grade);
  const examples = catalog.flatMap(({ node, practiceExamples }) => practiceExamples.map((each) => ({ node, ...each })));
  // Compares the stops without examples with an empty list, and not their number with zero, so
  // that a failure prints which stops they are.
  expect(catalog.filter(({ practiceExamples }) => practiceExamples.length === 0)).toEqual([]);
  expect(new Set(examples.map(({ id }) => id)).size).toBe(examples.length);
  for (const { node, exercise } of examples) {
    validateExercise(exercise);
    // The second argument puts the exercise id into the failure message, since one loop covers a
    // whole grade.
    expect(explanationForExample(exercise, grade, node.epigraphId), exercise.id).toBeDefined();
  }
  expect(groupNodesByBlock(catalog).flatMap(({ nodes }) => nodes)).toHaveLength(catalog.length);
});

const fractions = 'math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios';
const step = { epigraphId: fractions, stepId: 'expanding-fractions' };
/**
 * Points to a step that asks something and does not explain, so it must be passed over in favour
 * of the first page.
 */
const unknownStep = { epigraphId: fractions, stepId: 'color-circle-three-fourths' };
const concept = { epigraphId: decimalHelpId, stepId: 'decimal-places' };
const firstPage = { kind: 'lesson-step', epigraphId: fractions, stepId: 'pizza-introduction' };

// Each row holds the end of the test's name, the help links, and the target expected. The row with
// 'constructor' matters because each plain object inherits that name: a simple lookup would take
// it for a help screen.
test.each<[string, ExerciseHelp | undefined, object]>([
  [
    'its help screen',
    { explanation: concept, screen: { epigraphId: fractions, helpId: 'find-common-divisor' } },
    { kind: 'help-screen', epigraphId: fractions, helpId: 'find-common-divisor' },
  ],
  [
    'its concept, when the lesson lacks the help screen',
    { explanation: concept, screen: { epigraphId: fractions, helpId: 'constructor' } },
    { kind: 'decimal-concept', stepId: 'decimal-places' },
  ],
  ['its step', { explanation: step }, { kind: 'lesson-step', ...step }],
  ['the first page of the lesson, when its step asks', { explanation: unknownStep }, firstPage],
  ['the first page of the lesson, when it has no links', undefined, firstPage],
])('an example is explained by %s', (_, help, target) => {
  // The function reads `help` and nothing else of an exercise, so a nearly empty object with a
  // cast is enough. Without help the key is left out altogether.
  const exercise = { ...(help ? { help } : {}) } as Exercise;
  expect(explanationForExample(exercise, 6, fractions)).toEqual(target);
});
