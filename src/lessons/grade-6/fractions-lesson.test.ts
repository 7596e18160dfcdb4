/*
 * Guards the links of the fractions lesson that are plain strings, which the type checker cannot
 * follow. Guided exercises have to lead to screens that exist, replaced step ids to a class, and
 * the id that marks a finished class has to be told from a step id.
 */
import { expect, test, vi } from 'vitest';
import { classCompletionStepId, completedClassId } from '@/learning/learner/lesson-records';
import { explanationScreen } from '../epigraph';
import { classForStepId, epigraph, migrateRetiredFractionStepId } from './fractions-lesson';

// Vitest moves this call above the imports, so the lesson loads with an empty module in place of
// the ui kit.
vi.mock('@/app/ui/ui-kit', () => ({}));

test('every question that is solved with the learner leads to its explanation', () => {
  const guided = epigraph.steps.flatMap((step) => (step.type === 'guided' ? [step.exercise] : []));
  // Fixed counts, so a step lost or added by accident shows: 17 + 14 + 11 steps in the three
  // classes, of which 8 + 7 + 7 are guided. A wanted change has to update them.
  expect([epigraph.steps.length, guided.length]).toEqual([42, 22]);
  for (const { id, help } of guided) {
    expect(explanationScreen(epigraph, help?.explanation.stepId), id).toBeTypeOf('function');
    if (help?.screen) expect(explanationScreen(epigraph, help.screen.helpId), id).toBeTypeOf('function');
  }
});

test('a learner whose step has left the lesson goes on in its last class', () => {
  for (const retired of ['equivalent-half', 'choose-mcm-six-and-four', 'add-after-common-denominator']) {
    expect(classForStepId(migrateRetiredFractionStepId(retired))?.id).toBe('adding-and-subtracting-fractions');
  }
  expect(migrateRetiredFractionStepId('pizza-introduction')).toBe('pizza-introduction');
  // Looking up a class does not migrate: the old id finds nothing until it has been replaced.
  expect([classForStepId(undefined), classForStepId('equivalent-half')]).toEqual([undefined, undefined]);
});

test('a class past its last step is told from a step', () => {
  const { id } = epigraph.classes[0]!;
  expect(completedClassId(classCompletionStepId(id))).toBe(id);
  expect([completedClassId('pizza-introduction'), completedClassId(undefined)]).toEqual([undefined, undefined]);
});
