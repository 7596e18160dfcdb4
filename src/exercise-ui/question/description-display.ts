/**
 * How the data text of a question is drawn. The generator decides most of it, the form of the text the rest: the first
 * rule that gives a drawing holds.
 */
import type { Exercise, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import { type ColumnSum, parseColumnOperation } from '../text/column-rows';
import { comparisonDisplay } from '../text/prompt-expressions';
import { parseQuantity, parseQuantityComposition } from '../text/quantity-text';
import { romanNumeralDisplayContent } from '../text/roman-numerals';

/**
 * The type field selects the drawing, and each member also carries a text. That text is not always
 * the description as written: a missing value may have its sign gap replaced by a box, and a Roman
 * numeral takes its text from the whole exercise.
 */
export type DescriptionDisplay =
  /** Large mathematics, with roots and exponents drawn. */
  | { type: 'math'; text: string }
  | { type: 'variable-expression'; text: string }
  | { type: 'missing-value'; text: string; longestValue: string }
  | ({ type: 'column-operation'; text: string } & ColumnSum)
  | { type: 'shape-sequence'; text: string }
  | { type: 'quantity'; text: string }
  | { type: 'quantity-composition'; text: string }
  /** One large line, under a caption where there is one. */
  | { type: 'large-number'; text: string; caption?: string; label?: string }
  /** Words that the answer puts into numbers or signs. */
  | { type: 'written-number'; text: string }
  | { type: 'power-of-ten'; text: string }
  | { type: 'roman-numeral'; text: string; showsChoice: boolean }
  | { type: 'comparison'; text: string }
  | { type: 'large-composition'; text: string }
  | { type: 'number-sequence'; text: string; rule?: string }
  | { type: 'paragraph'; text: string };

/**
 * What a rule may look at, gathered once per exercise so that the rules stay plain functions of
 * one argument.
 */
interface Described {
  text: string;
  exercise: Exercise;
  generatorId: string;
  /** The generator's id and any more precise model ids. */
  models: readonly unknown[];
  /** The exercise itself where it offers options. */
  choice: MultipleChoiceExercise | undefined;
  params: Readonly<Record<string, number | string | boolean>>;
}

// Which generators belong together

/** Their own drawing says what the description would. */
const hidden = ['grade5_identify_class', 'decimal_place_value', 'decimal_order'];
/**
 * Compared with the generator's id alone, while the names in the list above also match a model id.
 */
const hiddenGenerator = 'choose_least_common_denominator';

const inequalities = new Set([
  'grade5_inequality_set',
  'grade5_check_inequality_value',
  'grade5_additive_inequality',
  'grade5_subtractive_inequality',
  'grade5_two_step_inequality',
]);

/**
 * Being listed here, or matching a family below, hands the text to operationDisplay, which always
 * gives a drawing. Such a generator therefore never reaches the later rules.
 */
const operations = new Set([
  'grade4_frac_quotient',
  'grade6_prob_translate_reverse',
  'grade5_natural_addition',
  'grade5_natural_subtraction',
  'grade5_check_subtraction',
  'grade5_parentheses',
  'grade5_missing_addend',
  'grade5_missing_minuend',
  'grade5_missing_subtrahend',
  'grade5_two_step_equation',
]);
/**
 * The underscore after each family name matters. Without it "grade5_pow" would also take
 * grade5_power_of_ten, and "grade5_dec" would take grade5_decompose_number, before their own rules
 * are asked.
 */
const operationFamilies =
  /^(?:grade2_|grade3_|grade4_(?:mental|mult|div|round)_|grade5_(?:mult|pow|root|div|md|dv|pr|mm|fr|dec)_|grade6_(?:nat|eq)_)/;

/**
 * An id here permits columns but does not force them: the text must also parse as a column
 * operation and have no gap to fill with an option.
 */
const columnOperations = new Set([
  'grade5_natural_addition',
  'grade5_natural_subtraction',
  'grade5_dec_add_same',
  'grade5_dec_add_different',
  'grade5_dec_subtract',
]);

const equations = new Set([
  'grade5_missing_addend',
  'grade5_missing_minuend',
  'grade5_missing_subtrahend',
  'grade5_two_step_equation',
  'grade5_div_equation',
  'grade6_prob_translate_reverse',
]);

/**
 * Three rules share this set and split it by text: "3 decenas" is a quantity, "3 decenas y 4
 * unidades" a composition, and "3 402" falls through to a large number.
 */
const placeCompositions = new Set([
  'grade4_compose_four_places',
  'grade4_decompose_four_places',
  'grade4_zero_placeholder',
  'grade4_large_zeros',
  'grade4_expand_large',
  'grade4_read_large',
  'grade5_compose_number',
  'grade5_decompose_number',
]);

function isEquation(generatorId: string): boolean {
  return equations.has(generatorId) || generatorId.startsWith('grade6_eq_');
}

function isNeighbors(generatorId: string): boolean {
  return generatorId === 'grade4_neighbors' || generatorId === 'grade5_neighbors';
}

/**
 * Asked before the place compositions and the reading generator get their large number, since both
 * overlap with this. For grade5_read_large_number the direction decides: without "words-to-digits"
 * the text stays a large number.
 */
function isWrittenNumber({ generatorId, params }: Described): boolean {
  return (
    generatorId === 'grade4_read_large' ||
    generatorId === 'grade6_prob_translate' ||
    (generatorId === 'grade5_read_large_number' && params.direction === 'words-to-digits')
  );
}

// The rules, in order

const rules: readonly ((described: Described) => DescriptionDisplay | undefined)[] = [
  function inequality({ text, generatorId }) {
    return inequalities.has(generatorId) ? { type: 'variable-expression', text } : undefined;
  },

  function operation(described) {
    const { generatorId } = described;
    return operations.has(generatorId) || operationFamilies.test(generatorId) ? operationDisplay(described) : undefined;
  },

  function quantity({ text, generatorId, models }) {
    // The first four conditions accept the text whatever it looks like. A place composition must
    // parse as a single quantity, or the following rules could not get their turn.
    const quantities =
      generatorId.startsWith('grade4_measure_') ||
      models.includes('grade5_group_tens') ||
      generatorId === 'grade4_regroup_tens' ||
      generatorId === 'grade4_equivalent_orders' ||
      (placeCompositions.has(generatorId) && parseQuantity(text) !== undefined);
    return quantities ? { type: 'quantity', text } : undefined;
  },

  function composition({ text, generatorId }) {
    return placeCompositions.has(generatorId) && parseQuantityComposition(text)
      ? { type: 'quantity-composition', text }
      : undefined;
  },

  function numberToWriteInRoman({ text, generatorId }) {
    return generatorId === 'grade4_roman_numeral_writing' ? { type: 'large-number', text } : undefined;
  },

  function largeNumber(described) {
    const { text, generatorId, params } = described;
    if (generatorId === 'grade5_power_of_ten') return { type: 'power-of-ten', text };
    if (isWrittenNumber(described)) return { type: 'written-number', text };
    if (isNeighbors(generatorId)) return { type: 'large-number', text, label: `Número: ${text}` };
    if (generatorId === 'grade5_read_large_number') {
      const { context } = params;
      // An absent, empty or non-string context leaves the caption key out altogether, rather than
      // setting it to undefined.
      return { type: 'large-number', text, ...(typeof context === 'string' && context ? { caption: context } : {}) };
    }
    return placeCompositions.has(generatorId) ? { type: 'large-number', text } : undefined;
  },

  function romanNumeral({ exercise, generatorId }) {
    const text = romanNumeralDisplayContent(exercise);
    // These two generators let the learner's choice appear inside the numeral; for others the
    // display tells the drawing to leave it out.
    const showsChoice = generatorId === 'grade4_roman_comparison' || generatorId === 'grade4_roman_completion';
    return text === undefined ? undefined : { type: 'roman-numeral', text, showsChoice };
  },

  function comparison({ text, choice }) {
    // Reached by generators outside the operation lists. "4 512 __ 4 587" from
    // grade4_compare_four_places becomes a comparison here, while the same form from
    // grade3_nat_compare has already become a missing value.
    return choice && comparisonDisplay(text) ? { type: 'comparison', text } : undefined;
  },

  function ofOneGenerator({ text, choice, generatorId, params }) {
    if (!choice) return undefined;
    switch (generatorId) {
      case 'grade4_compose_large':
        return { type: 'large-composition', text };
      case 'grade4_number_pattern':
        return { type: 'number-sequence', text };
      case 'grade5_number_pattern': {
        // Params may hold numbers or booleans, or lack the key, so both values are turned into
        // strings first. The prefix test accepts longer case ids too, and an empty rule is dropped
        // on the next line.
        const rule = String(params.caseId ?? '').startsWith('double-and-add-three') ? String(params.rule ?? '') : '';
        return { type: 'number-sequence', text, ...(rule ? { rule } : {}) };
      }
      case 'grade4_powers_of_ten':
      case 'grade4_power_of_ten_value':
        return { type: 'power-of-ten', text };
      default:
        return undefined;
    }
  },

  /** Also of a generator that no list names. */
  function withoutWords(described) {
    // Two letters in a row count as a word, while a lone letter such as x does not. So "750 : 30"
    // is drawn as mathematics, and "Una frase con 12 345 palabras" falls through to a paragraph.
    return /\p{L}{2}/u.test(described.text) ? undefined : operationDisplay(described);
  },
];

/**
 * Order matters here: equations and shape sequences are settled by their generator before the text
 * is examined, so a shape sequence with a □ is not mistaken for a missing value.
 */
function operationDisplay({ text, generatorId, choice }: Described): DescriptionDisplay {
  if (isEquation(generatorId)) return { type: 'variable-expression', text };
  if (generatorId === 'grade3_nat_shape_next') return { type: 'shape-sequence', text };
  // Matches two or more words made of letters and parted by single spaces. A single word, a digit
  // or a comma makes it fail.
  if (/^\p{L}+(?: \p{L}+)+$/u.test(text)) return { type: 'written-number', text };
  // A sign to be found gets the same box as a number.
  const data = choice && comparisonDisplay(text) ? text.replace('__', '□') : text;
  // A gap needs options to fill it, so without a choice the □ stays part of the mathematics. With
  // one, "1 850 __ 388" arrives here as "1 850 □ 388" and goes on to the missing value below.
  if (!choice || !data.includes('□')) {
    const sum = columnOperations.has(generatorId) ? parseColumnOperation(text) : undefined;
    // A text that does not parse as columns, such as "1 234 + 567 + 8", is still drawn, as plain
    // mathematics.
    return sum ? { type: 'column-operation', text, ...sum } : { type: 'math', text };
  }
  return { type: 'missing-value', text: data, longestValue: longestOptionText(choice) };
}

/** Nothing for an exercise without a description, or with one that is never shown. */
export function descriptionDisplay(exercise: Exercise): DescriptionDisplay | undefined {
  const { description: text, generation } = exercise;
  const generatorId = generation?.generatorId ?? '';
  const params = generation?.params ?? {};
  // A model id can stand beside the params or inside them, so both places are collected along with
  // the generator's id.
  const models = [generatorId, generation?.modelId, params.modelId];
  if (!text || generatorId === hiddenGenerator || hidden.some((model) => models.includes(model))) return undefined;

  const choice = exercise.type === 'multiple-choice' ? exercise : undefined;
  const described = { text, exercise, generatorId, models, choice, params };
  // Moving a rule can change the drawing of generators that satisfy more than one, because the
  // loop stops at the first display.
  for (const rule of rules) {
    const display = rule(described);
    if (display) return display;
  }
  return { type: 'paragraph', text };
}

/** The first of equally long ones. */
function longestOptionText({ options }: MultipleChoiceExercise): string {
  // Length is counted in characters, spaces included, not in drawn width. An option without text
  // counts as empty, and the strict comparison keeps the earlier option on a tie.
  return options.reduce((longest, { text = '' }) => (text.length > longest.length ? text : longest), '');
}
