/*
 * Checks which generators have their option texts split into two labelled values, and that other
 * texts or generators give undefined, so that the option is not shown as a pair.
 */
import { expect, test } from 'vitest';
import { labeledPairForOption } from './labeled-pairs';

/**
 * Expected from both notations, though the one with "·" holds no labels: the parser's caller adds
 * them.
 */
const neighbors = [
  { label: 'Antecesor', value: '4 535' },
  { label: 'Sucesor', value: '4 537' },
];

// The refused cases are a generator outside the known ones, one line, three lines, a second line
// without a value, and no generator at all.
test.each([
  ['grade4_neighbors', 'Antecesor: 4 535\nSucesor: 4 537', neighbors],
  ['grade5_neighbors', '4 535 · 4 537', neighbors],
  ['grade3_nat_neighbors', 'Antecesor: 4 535\nSucesor: 4 537', neighbors],
  ['grade5_compose_number', 'Antecesor: 4 535\nSucesor: 4 537', undefined],
  ['grade3_nat_count', 'Las 4: 15', undefined],
  ['grade2_as_neighbors', 'Antes: 1\nDespués: 3\nLuego: 4', undefined],
  ['grade2_as_neighbors', 'Antes: 1: 2\nDespués: ', undefined],
  [undefined, 'Antes: 1\nDespués: 3', undefined],
])('%s reads %j', (generatorId, text, pair) => {
  expect(labeledPairForOption(generatorId, text)).toEqual(pair);
});
