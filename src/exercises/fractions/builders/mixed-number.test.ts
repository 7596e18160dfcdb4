/*
 * Checks the mixed-number builders by writing values as text, such as "1 2/3", and comparing what
 * comes out. The first half covers the options for a picture: equal values disappear and a smaller
 * whole may fill the gap. The rest covers the number tiles, the conversion of improper fractions,
 * and the messages for values that the builders refuse.
 */
import { expect, test } from 'vitest';
import type { ExerciseOption } from '../../core/record/exercise';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  completeMixedVisualOptions,
  convertImproperToMixedNumber,
} from './mixed-number';

/** "1 2/3". */
function mixed(written: string) {
  // Splits at the space and the slash, so "1 2/3" becomes 1, 2 and 3.
  const [whole = 0, numerator = 0, denominator = 0] = written.split(/[ /]/).map(Number);
  return { whole, numerator, denominator };
}

const textOf = ({ mixedNumber }: ExerciseOption) =>
  `${mixedNumber?.whole} ${mixedNumber?.numerator}/${mixedNumber?.denominator}`;

// In 2 1/2 the coloured and uncoloured parts are equal, so that misreading drops out and 1 1/2
// fills the place. The last row asks for three, so its gap stays open.
test.each([
  ['1 2/3', 4, ['1 2/3', '1 1/3', '2 2/3', '0 2/3']],
  ['2 1/2', 4, ['2 1/2', '2 1/3', '3 1/2', '1 1/2']],
  ['1 3/4', 4, ['1 3/4', '1 1/4', '1 2/4', '2 3/4']],
  ['2 1/3', 3, ['2 1/3', '2 2/3', '3 1/3']],
])('the picture of %s has options of different value', (written, preferredOptionCount, options) => {
  const request = { id: 'a', shape: 'circle', ...mixed(written), preferredOptionCount } as const;
  expect(chooseMixedNumberFromVisual(request).options.map(textOf)).toEqual(options);
});

test('options of equal value make room for one with a whole too few', () => {
  const options = ['2 1/2', '2 2/4', '3 1/2', '2 1/3'].map((written) => ({ id: written, mixedNumber: mixed(written) }));
  const answer = mixed('2 1/2');
  expect(completeMixedVisualOptions(options, answer).map(textOf)).toEqual(['2 1/2', '3 1/2', '2 1/3', '1 1/2']);
  // Options without a mixed number are never dropped as duplicates, so these two bring the count
  // to five.
  const more = [...options, { id: 'a', text: 'a' }, { id: 'b', text: 'b' }];
  expect(() => completeMixedVisualOptions(more, answer)).toThrow('Invalid mixed visual option count');
});

// The second row needs the tile 2 twice, once for the whole and once for the numerator.
test.each([
  ['1 3/4', [1, 2, 3, 4, 5, 6]],
  ['2 2/3', [1, 2, 2, 3, 4, 5]],
])('six tiles to write %s', (written, tiles) => {
  expect(buildMixedNumberFromVisual({ id: 'a', shape: 'square', ...mixed(written) }).numberBank).toEqual(tiles);
});

// One row for each check, in the order in which they run.
test.each([
  ['0 1/2', 'Mixed-number visual values must be positive'],
  ['1 4/4', 'Mixed-number remainder must be less than its denominator'],
  ['1.5 1/4', 'Mixed-number values must be integers'],
])('%s cannot be pictured', (written, reason) => {
  expect(() => buildMixedNumberFromVisual({ id: 'a', shape: 'circle', ...mixed(written) })).toThrow(reason);
});

test('8/3 is 2 2/3', () => {
  const exercise = convertImproperToMixedNumber({ id: 'a', numerator: 8, denominator: 3 });
  expect(exercise).toMatchObject({ expected: mixed('2 2/3'), numberBank: [1, 2, 2, 3, 4, 8] });
});

test.each([
  [9, 3, 'non-zero remainder'],
  [3, 3, 'positive improper fraction'],
  [2, 5, 'positive improper fraction'],
])('%i/%i is no mixed number', (numerator, denominator, reason) => {
  expect(() => convertImproperToMixedNumber({ id: 'a', numerator, denominator })).toThrow(reason);
});
