/*
 * Checks the number bank and the three picture questions: write the fraction, choose it, and
 * colour the parts. The bank and option tests compare whole lists, so they fix the order as well
 * as the contents. Pictures are checked by the indexes of their coloured parts, which count from
 * 0. The colouring question is also passed to the evaluation, which shows how an answer is graded.
 */
import { expect, test } from 'vitest';
import { fractionText } from '../../core/numbers/fraction-math';
import { evaluate } from '../../core/record/exercise-evaluation';
import { availableNumberTokens, buildConsumableNumberBank } from './number-bank';
import { buildFractionFromVisual, chooseFractionFromVisual, colorFraction } from './part-whole';

const circle = (totalParts: number) => ({ kind: 'circle', totalParts }) as const;
const set = (totalItems: number) => ({ kind: 'set', totalItems }) as const;

// Needed numbers keep their copies and extra ones join once. In the second case 1, 4 and 5 join
// and 6 no longer does. In the third the answer already needs six tiles, and still 7 is added.
test('a number bank holds what the answer needs, twice where it needs it twice', () => {
  expect(buildConsumableNumberBank([3, 8], [5, 2, 4])).toEqual([2, 3, 4, 5, 8]);
  expect(buildConsumableNumberBank([2, 2, 3], [3, undefined, 1, 3, 4, 2, 1, 5, 6])).toEqual([1, 2, 2, 3, 4, 5]);
  expect(buildConsumableNumberBank([1, 2, 3, 4, 5, 6], [6, 7, 8])).toEqual([1, 2, 3, 4, 5, 6, 7]);
});

// An id joins the place in the full bank, from 1, with the number. The placed 2 takes the first of
// the two equal tiles, so "number-3-2" stays free, and null is an empty box.
test('a tile in a box is no longer free, and the others keep their ids', () => {
  const free = availableNumberTokens([1, 2, 2, 3, 4, 5], [2, null, 3]);
  expect(free.map(({ id }) => id)).toEqual(['number-1-1', 'number-3-2', 'number-5-4', 'number-6-5']);
});

// Separated parts take the even indexes first. Five of 8 use up 0, 2, 4 and 6, so the fifth is 1.
test.each([
  [circle(8), 3, 'grouped', [0, 1, 2]],
  [circle(8), 3, 'separated', [0, 2, 4]],
  [circle(8), 5, 'separated', [0, 1, 2, 4, 6]],
  [set(9), 6, 'separated', [0, 1, 2, 4, 6, 8]],
] as const)('%o with %i parts %s', (visual, selectedCount, arrangement, coloured) => {
  const { visual: picture } = buildFractionFromVisual({ id: 'a', visual, selectedCount, arrangement });
  expect(picture?.highlightedPartIndexes).toEqual(coloured);
});

// The last two rows fail in different checks: 9 does not fit the circle, while 0 fits but is no
// numerator for a question.
test.each([
  [circle(9), 1, 'The initial circle generator supports 2 to 8 sectors'],
  [{ kind: 'square', rows: 2, columns: 3 }, 1, 'The initial square generator supports 2 by 2 or 3 by 3 grids'],
  [{ kind: 'rectangle', rows: 3, columns: 2 }, 1, 'The initial rectangle generator supports 1 or 2 rows and 2 to 6'],
  [circle(8), 9, 'selectedCount must fit the visual'],
  [circle(8), 0, 'The initial generators require a numerator from 1 through the total'],
] as const)('%o with %i parts is refused', (visual, selectedCount, reason) => {
  expect(() => buildFractionFromVisual({ id: 'a', visual, selectedCount })).toThrow(reason);
});

// The order depends on the id, so the id is fixed here. For 1 of 2 the uncoloured part gives 1/2
// again, which is the answer, and 2/2 takes its place.
test('the options of a picture are typical misreadings, in an order of its own', () => {
  const optionsOf = (visual: ReturnType<typeof circle>, selectedCount: number) =>
    chooseFractionFromVisual({ id: 'abc', visual, selectedCount }).options.map(({ fraction }) =>
      fractionText(fraction!),
    );
  expect(optionsOf(circle(8), 3)).toEqual(['5/8', '3/5', '3/8', '8/3']);
  expect(optionsOf(circle(2), 1)).toEqual(['1/1', '2/2', '1/2', '2/1']);
  expect(optionsOf(circle(4), 2)).toEqual(['2/2', '1/4', '2/4', '4/2']);
});

// The six parts are not the first six, and they still count as right.
test('any parts may be coloured, as long as their number is right', () => {
  const exercise = colorFraction({ id: 'a', visual: set(10), selectedCount: 6 });
  const gradeOf = (selectedPartIndexes: number[]) =>
    evaluate(exercise, { type: 'fraction-select', selectedPartIndexes });
  expect(gradeOf([0, 2, 3, 5, 7, 9])).toMatchObject({ feedback: 'Has coloreado 6 de 10 objetos. Representaste 6/10.' });
  expect(gradeOf([1, 2])).toMatchObject({
    correct: false,
    feedback: 'Mira el número de arriba y vuelve a contar cuántos objetos has coloreado.',
  });
});
