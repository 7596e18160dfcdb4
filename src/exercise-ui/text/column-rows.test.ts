/*
 * Checks how numbers are laid out in columns and which texts count as a sum to lay out. The layout
 * cases turn the cells back into strings, so that each row can be read and compared as it would
 * look on paper.
 */
import { expect, test } from 'vitest';
import { columnRows, parseColumnOperation } from './column-rows';

/** The rows as they stand on paper, and which columns are wide. */
function onPaper(texts: string[]) {
  const { rows, wide } = columnRows(texts);
  // Brackets come back around each highlighted cell, so "[0]" returns unchanged, but "[70]" would
  // read "[7][0]".
  return {
    rows: rows.map((row) =>
      row.map(({ character, highlighted }) => (highlighted ? `[${character}]` : character)).join(''),
    ),
    narrow: wide.flatMap((isWide, column) => (isWide ? [] : [column])),
  };
}

// "12" beside "0,7" gets two spaces at its end, one for the comma's column and one for the
// decimal.
test.each([
  ['units and commas', ['12,7[0]', '3,85', '16,55'], ['12,7[0]', ' 3,85', '16,55'], [2]],
  ['thousands', ['2 568', '375', '2\u00a0943'], ['2 568', '  375', '2 943'], [1]],
  ['a number without decimals', ['12', '0,7'], ['12  ', ' 0,7'], [2]],
  ['a result with a place more', ['95', '8', '103'], [' 95', '  8', '103'], []],
])('%s stand one under the other', (_, texts, rows, narrow) => {
  expect(onPaper(texts)).toEqual({ rows, narrow });
});

// The minus must be "−": a hyphen, or a sign without spaces around it, gives undefined.
test.each([
  [' 1 250,5 + 37 ', { operator: '+', operands: ['1 250,5', '37'] }],
  ['8 − 3,5', { operator: '−', operands: ['8', '3,5'] }],
  ['8 - 3', undefined],
  ['8 × 3', undefined],
  ['8+3', undefined],
])('%s as a sum in columns', (text, sum) => {
  expect(parseColumnOperation(text)).toEqual(sum);
});
