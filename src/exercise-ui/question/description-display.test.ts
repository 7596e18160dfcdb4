/*
 * Runs the display rules on small sample exercises and checks which drawing each data text gets.
 * The table pairs a generator id and a text with the expected type, so it also pins the order of
 * the rules, and the tests after it cover hidden descriptions, an exercise without options and the
 * extra fields of a display.
 */
import { expect, test } from 'vitest';
import type { ExerciseParams } from '@/exercises/core/record/exercise';
import { commonFields, generatedBy, sampleChoice } from '@/exercises/core/record/exercise-fixtures';
import { descriptionDisplay } from './description-display';

/**
 * The three options matter for gap displays: "1 000" has five characters, more than "7" or "12",
 * so it is the longest value expected further down.
 */
const displayed = (generatorId: string, description: string, params: ExerciseParams = {}) =>
  descriptionDisplay(sampleChoice(['7', '1 000', '12'], { description, ...generatedBy(generatorId, params) }));

// Several ids return with different texts, because the form of the text decides once the generator
// has narrowed the choice. The id "somebody_else" is in no list and so exercises the last rule and
// the paragraph fallback.
test.each([
  ['grade2_as_add', '4 + 3', 'math'],
  ['grade2_as_add', '4 + □ = 7', 'missing-value'],
  ['grade3_nat_compare', '1 850 __ 388', 'missing-value'],
  ['grade3_nat_shape_next', '▲ ● ▲ □', 'shape-sequence'],
  ['grade3_nat_words_to_number', 'siete mil cuatrocientos diecinueve', 'written-number'],
  ['grade5_inequality_set', 'x < 5', 'variable-expression'],
  ['grade5_missing_addend', 'x + 3 = 9', 'variable-expression'],
  ['grade5_natural_addition', '1 234 + 567', 'column-operation'],
  ['grade5_natural_addition', '1 234 + 567 + 8', 'math'],
  ['grade4_measure_length', '3 m', 'quantity'],
  ['grade4_expand_large', '3 decenas', 'quantity'],
  ['grade4_expand_large', '3 decenas y 4 unidades', 'quantity-composition'],
  ['grade4_expand_large', '3 402', 'large-number'],
  ['grade4_read_large', 'tres mil', 'written-number'],
  ['grade6_prob_translate', 'El doble de un número, disminuido en 7', 'written-number'],
  ['grade5_power_of_ten', '10⁵', 'power-of-ten'],
  ['grade4_roman_numeral_writing', '23', 'large-number'],
  ['grade4_roman_completion', 'XC□□', 'roman-numeral'],
  ['grade4_compare_four_places', '4 512 __ 4 587', 'comparison'],
  ['grade4_number_pattern', '10 · 20 · ? · 40', 'number-sequence'],
  ['somebody_else', '750 : 30', 'math'],
  ['somebody_else', '750 : □ = 25', 'missing-value'],
  ['somebody_else', 'Una frase con 12 345 palabras', 'paragraph'],
])('%s shows "%s" as %s', (generatorId, description, type) => {
  expect(displayed(generatorId, description)?.type).toBe(type);
});

test('a description that repeats its own drawing stays hidden', () => {
  // Three ways to be hidden: by a listed id, by the single hidden generator, and by a model id in
  // the params.
  expect(displayed('decimal_place_value', '3,45')).toBeUndefined();
  expect(displayed('choose_least_common_denominator', '4 y 6')).toBeUndefined();
  expect(displayed('any', '4 y 6', { modelId: 'grade5_identify_class' })).toBeUndefined();
});

test('only options can fill a gap', () => {
  const order = { ...commonFields, type: 'number-order', numbers: [2, 1] } as const;
  expect(descriptionDisplay({ ...order, ...generatedBy('grade2_x'), description: '□ + 1' })?.type).toBe('math');
});

test('what a display needs besides its text', () => {
  expect(displayed('grade3_x', '□ + 1 = 8')).toMatchObject({ longestValue: '1 000' });
  expect(displayed('grade5_read_large_number', '3 402', { context: 'Habitantes' })).toMatchObject({
    caption: 'Habitantes',
  });
  // The rule text comes through because the case id begins with "double-and-add-three".
  expect(displayed('grade5_number_pattern', '1 · 5 · ? · 29', { caseId: 'double-and-add-three', rule: 'r' })).toEqual({
    type: 'number-sequence',
    text: '1 · 5 · ? · 29',
    rule: 'r',
  });
});
