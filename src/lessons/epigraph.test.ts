/*
 * Checks which page is found for an id and how a lesson made only of explanations is put together.
 * Pages are compared by identity and never rendered, so empty components are enough.
 */
import { expect, test } from 'vitest';
import type { Exercise } from '@/exercises/core/record/exercise';
import { type Epigraph, type ExplanationView, explainingLesson, explanationScreen } from './epigraph';

/**
 * Each call makes a new function, so a test can tell which page was found although they all show
 * nothing.
 */
const page = (): ExplanationView => () => null;
const step = page();
const help = page();
const divisor = page();

function lesson(helpScreens: Epigraph['helpScreens']): Epigraph {
  const steps = [
    { id: 'both', type: 'explanation', component: step },
    { id: 'common-divisor', type: 'explanation', component: step },
    { id: 'question', type: 'guided', exercise: {} as Exercise },
  ] as const;
  const only = { id: 'class', title: 'Clase', steps, stepIds: steps.map(({ id }) => id), completeWithoutCheck: true };
  return {
    id: 'lesson',
    title: 'Lección',
    classes: [only as Epigraph['classes'][number]],
    steps,
    ...(helpScreens ? { helpScreens } : {}),
  };
}

// In the last row the help screens are an empty object, which still inherits a toString function.
// The search covers only own entries, so that function is not taken for a page.
test.each([
  ['the step before the help screen of the same id', 'both', { both: help }, step],
  ['a help screen that no step has', 'extra', { extra: help }, help],
  [
    'the common divisor where a lesson explains how to find it',
    'common-divisor',
    { 'find-common-divisor': divisor },
    divisor,
  ],
  ['the common divisor elsewhere', 'common-divisor', undefined, step],
  ['nothing for a question', 'question', undefined, undefined],
  ['nothing for an id that only objects have', 'toString', {}, undefined],
])('finds %s', (_, id, helpScreens, found) => {
  expect(explanationScreen(lesson(helpScreens), id)).toBe(found);
});

test('a lesson that only explains has each page as a step and as a help screen, in order', () => {
  const pages = { first: page(), second: page() };
  const made = explainingLesson({ id: 'lesson', classId: 'class', title: 'Lección', pages });
  expect(made.classes).toEqual([
    { id: 'class', title: 'Lección', steps: made.steps, stepIds: ['first', 'second'], completeWithoutCheck: true },
  ]);
  // The same component must be in both places, so that a help id opens the very page that the
  // class shows as a step.
  for (const [id, component] of Object.entries(pages)) {
    expect(made.steps).toContainEqual({ id, type: 'explanation', component });
    expect(made.helpScreens?.[id]).toBe(component);
  }
});
