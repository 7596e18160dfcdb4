/*
 * Fixes the draws that given seeds produce, then checks how a context picks its source and what a
 * shuffle asks of one. Changed draws would give other results for the same seed, so the literal
 * numbers below are part of the contract.
 */
import { expect, test } from 'vitest';
import { generationRandom, type RandomSource, seededRandom, shuffled } from './seeded-random';

function draws(random: RandomSource, count = 3): number[] {
  return Array.from({ length: count }, random);
}

test.each([
  ['abc', [0.9805170851759613, 0.4372704897541553, 0.8980260081589222]],
  ['', [0.6015084013342857]],
  [0, [0.23606797284446657]],
])('the seed %j keeps its draws for ever', (seed, expected) => {
  expect(draws(seededRandom(seed), expected.length)).toEqual(expected);
});

test('a number seed counts as 32 unsigned bits, a character by its first UTF-16 unit', () => {
  // The fraction is dropped and 2³² wraps to 0, which leaves 5.
  expect(draws(seededRandom(2 ** 32 + 5.9))).toEqual(draws(seededRandom(5)));
  expect(draws(seededRandom(Number.NaN))).toEqual(draws(seededRandom(0)));
  // The emoji takes two UTF-16 units, and only the first enters the hash.
  expect(draws(seededRandom('😀'))).toEqual(draws(seededRandom('\ud83d')));
});

test('a context draws from its rules version, key and seed, else from its own source', () => {
  expect(draws(generationRandom({ seed: 7, key: 'k' }))).toEqual(draws(seededRandom('1:k:7')));
  // A missing key leaves an empty place between the colons.
  expect(draws(generationRandom({ seed: 7 }))).toEqual(draws(seededRandom('1::7')));
  expect(draws(generationRandom({ random: () => 0.25 }))).toEqual([0.25, 0.25, 0.25]);
});

test('a shuffle keeps every entry, leaves the given list alone and draws once for each entry but one', () => {
  const list = ['a', 'b', 'c', 'd'];
  let drawn = 0;
  const source = seededRandom('shuffle');
  const result = shuffled(list, () => {
    drawn += 1;
    return source();
  });
  expect([...result].sort()).toEqual(list);
  expect(list).toEqual(['a', 'b', 'c', 'd']);
  expect(drawn).toBe(3);
  // A single entry needs no draw, so a source that throws goes unnoticed.
  expect(
    shuffled(['only'], () => {
      throw new Error('no draw is needed');
    }),
  ).toEqual(['only']);
});

test('a shuffle refuses a broken source and a list with holes', () => {
  for (const draw of [1, -0.1, Number.NaN]) {
    expect(() => shuffled([1, 2], () => draw)).toThrow('Random source must return [0, 1)');
  }
  // Here the draw is valid; the holes, read as undefined, cause the error.
  expect(() => shuffled(Array(2), () => 0)).toThrow('Cannot shuffle sparse options');
});
