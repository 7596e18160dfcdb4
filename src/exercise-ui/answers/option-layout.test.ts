/*
 * Checks the two steps that lay out a question's options: `resolveOptionLayout` first sorts the
 * texts into grid, wide or default, and `optionArrangement` then turns that result into columns or
 * rows. The early tables feed the first step alone, or pass its result on to the second. The later
 * ones hand a layout straight to `optionArrangement`, to try what a crowded page changes.
 */
import { expect, test } from 'vitest';
import type { MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import { fractionOption, generatedBy, sampleChoice } from '@/exercises/core/record/exercise-fixtures';
import { optionArrangement, resolveOptionLayout } from './option-layout';

/**
 * `more` is spread last, so a case can override what the generator id brings. The id "any" is not
 * among the models kept out of the grid.
 */
const question = (texts: readonly string[], more: Partial<MultipleChoiceExercise> = {}, generatorId = 'any') =>
  sampleChoice(texts, { ...generatedBy(generatorId), ...more });

// Both count and length decide. "$3 y 50 ¢" has 9 characters, within the 10 allowed once a
// quantity is present, while "12 345 678" has 10 and pure mathematics stops at 7. Five or three
// options go wide however short they are.
test.each([
  ['grid', ['12', '8', '1 200', '7']],
  ['grid', ['12 kg', '1 200 g', '2 kg', '120 g']],
  ['grid', ['$3 y 50 ¢', '555 ¢', '405 ¢', '$3 y 5 ¢']],
  ['wide', ['12 kg', '1 200 g', '2 kg', '120 g', '3 kg']],
  ['wide', ['12 345 678', '1', '2', '3']],
  ['wide', ['<', '>', '=']],
  ['wide', ['g', 'kg', 't']],
  // "M" is no unit, however much it looks like one.
  ['default', ['3 M', '4 M', '5 M', '6 M']],
  ['default', ['5 horas', '2 horas', '1 hora', '3 horas']],
  ['default', ['▲', '●', '■', '★']],
] as const)('%s: %j', (layout, texts) => {
  expect(resolveOptionLayout(question(texts))).toBe(layout);
});

// The same four short texts give all three results: the generator id alone turns grid into wide,
// and an `optionLayout` of its own gives "default" before any text is looked at.
test('some models never use the grid, and an exercise may arrange its options itself', () => {
  const texts = ['10⁴', '10⁵', '10⁶', '10³'];
  expect(resolveOptionLayout(question(texts))).toBe('grid');
  expect(resolveOptionLayout(question(texts, {}, 'grade5_power_of_ten'))).toBe('wide');
  expect(resolveOptionLayout(question(texts, { optionLayout: 'grid' }))).toBe('default');
});

const half = { numerator: 1, denominator: 2 };
const fractionComparison = { kind: 'fraction-comparison', left: half, right: half } as const;

// Each of these resolves to "default", so the exercise's own wish decides. A fraction comparison
// or the Roman model overrules a wished grid, and options that carry a fraction stand in a row
// even where a list was asked for.
test.each([
  ['columns', question(['a'], { optionLayout: 'grid' })],
  ['column', question(['a'], { optionLayout: 'grid' }, 'grade4_roman_comparison')],
  ['column', question(['a'], { optionLayout: 'grid', math: fractionComparison })],
  ['equal-row', question(['a'], { optionLayout: 'row' })],
  ['column', question(['a'], { optionLayout: 'list' })],
  ['row', sampleChoice([fractionOption('1/2')], { optionLayout: 'list' })],
] as const)('arranged as %s', (arrangement, exercise) => {
  expect(optionArrangement(exercise, resolveOptionLayout(exercise))).toBe(arrangement);
});

// One option that does not fit keeps all in a single column. "Las 12 y 20 minutos" has 19
// characters and passes the limit of 20, "28 centenas y 4 decenas" has 23 and fails. Three
// fractions in a chain or a line break fail at any length.
test.each([
  ['columns', ['Las 4', 'Las 12 y 20 minutos', 'Las 5', 'Las 3']],
  ['columns', ['2/4 y 1/4', '1/4 y 1/4', '4/8 y 2/8', '3/4 y 1/4']],
  ['column', ['1/8 < 3/8 < 5/8', '5/8 < 3/8 < 1/8', '3/8 < 1/8 < 5/8', '1/8 < 5/8 < 3/8']],
  ['column', ['Patos: 38\nVacas: 12', 'Patos: 12\nVacas: 38', 'Patos: 50\nVacas: 1', 'Patos: 3\nVacas: 2']],
  ['column', ['28 centenas y 4 decenas', '28 centenas', '2 centenas', '4 centenas']],
] as const)('where a low page is crowded, as %s: %j', (arrangement, texts) => {
  expect(optionArrangement(question(texts), 'default', true)).toBe(arrangement);
  // The same texts without crowding: only the third argument makes the columns.
  expect(optionArrangement(question(texts), 'default')).toBe('column');
});

// One row needs exactly four options of at most two characters and a single choice. "5 · 5" has
// five characters, and six numbers are too many, so both stay in columns.
test.each([
  ['equal-row', question(['26', '25', '24', '8'])],
  // In a quarter of the page, the tick boxes would cover the numbers.
  ['columns', question(['2', '3', '5', '9'], { selectionMode: 'multiple' })],
  ['columns', question(['5 · 5', '5 · 6', '5 + 5', '6 · 5'])],
  ['columns', question(['26', '25', '24', '8', '10', '12'])],
] as const)('short mathematics where a low page is crowded, as %s', (arrangement, exercise) => {
  expect(optionArrangement(exercise, 'grid', true)).toBe(arrangement);
});
