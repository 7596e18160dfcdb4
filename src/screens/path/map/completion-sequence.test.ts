/*
 * Runs `completionSequence` for both kinds, with and without reduced motion, and flattens the
 * `scrollTo` values, so steps that do not scroll drop out and only the order of places counts.
 */
import { expect, test } from 'vitest';
import { completionSequence } from './completion-sequence';

test.each([
  ['celebration', false],
  ['celebration', true],
  ['effort', false],
  ['effort', true],
] as const)(
  'on a finished path, a %s leads from its own stop straight to the end (reduced motion: %s)',
  (kind, reducedMotion) => {
    const { steps, endsAt } = completionSequence(kind, { advances: false, next: 'end', reducedMotion });
    expect(steps.flatMap(({ scrollTo = [] }) => scrollTo)).toEqual(['finished', 'end']);
    expect(steps.at(-1)!.at).toBeLessThan(endsAt);
  },
);
