/** Grade 4 questions on Roman numerals. */
import { type ModelWording, onlyNumbersVary } from '../model-wording';

/**
 * Shared by the three reading models, so the question looks the same while the level climbs from 1
 * to 3: VI only adds, IV only subtracts, and XIV needs both. A hint about the rule placed here
 * would show up in all three.
 */
const whatNumber = { main: '¿Qué número representa?' };

/**
 * Level 1 for both greater-than and less-than. LXX against XL is settled at the tens, 7 against 4,
 * with nothing equal to get past first.
 */
const fewPlacesDecide = 'comparisonDepth=direct; el primer orden decimal relevante decide la comparación.';
/**
 * Level 2 for the same two case ids. LXXIV and LXXVI are 74 and 76: the tens match, so the reader
 * has to go on to the units. As the ids repeat, this text and the one above are what tell the two
 * levels apart.
 */
const manyPlacesDecide = 'comparisonDepth=multiple; hay órdenes activos coincidentes antes del primer orden distinto.';

/**
 * A question can be a plain string or a pair of asks and shows, as in the completion and
 * comparison models, where the sentence and the exercise data are kept apart. The validity model
 * has no main question, so each of its cases has to name valid or invalid. Several cases share an
 * id at two levels, and the description separates them: for combined, XIV has one subtractive pair
 * and one additive order, level 1, while XLIV has two pairs, level 2. Each model with keptIds has
 * one id for its single case.
 */
export const romanNumeralsWording = {
  grade4_roman_symbol_value: {
    questions: { main: '¿Cuál es el valor del símbolo?' },
    keptIds: ['q.legacy.c34c02c07ee4e4c0'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade4_roman_additive_reading: {
    questions: whatNumber,
    keptIds: ['q.legacy.8c85829c848518d0'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade4_roman_subtractive_reading: {
    questions: whatNumber,
    keptIds: ['q.legacy.09f5c770ad6da28d'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade4_roman_addition_and_subtraction: {
    questions: whatNumber,
    keptIds: ['q.legacy.deefb6535c460ac5'],
    cases: [{ always: onlyNumbersVary, level: 3 }],
  },
  grade4_roman_numeral_writing: {
    questions: { main: '¿Cómo se escribe en números romanos?' },
    keptIds: ['q.legacy.5cb7fcfa80701a7f'],
    cases: [{ always: onlyNumbersVary, level: 2 }],
  },
  grade4_roman_repetition_limit: {
    questions: { main: '¿Cuántas veces seguidas puede escribirse, como máximo, este símbolo romano?' },
    keptIds: ['q.legacy.d60edb90bb0cc6ad'],
    cases: [{ always: onlyNumbersVary, level: 1 }],
  },
  grade4_roman_validity: {
    questions: {
      valid: '¿Cuál escritura romana es válida?',
      invalid: '¿Cuál escritura no respeta las reglas?',
    },
    cases: [
      ['repetition-find-invalid', 1, 'Numeral que infringe la regla de repetición.', 'invalid'],
      ['repetition-find-valid', 1, 'Numeral canónico que respeta la regla de repetición.', 'valid'],
      ['subtraction-find-invalid', 1, 'Numeral que infringe la regla de sustracción.', 'invalid'],
      ['subtraction-find-valid', 1, 'Numeral canónico que respeta la regla de sustracción.', 'valid'],
    ],
  },
  grade4_roman_completion: {
    questions: { main: { asks: 'Completa el número romano que representa {value}.', shows: '{exerciseData}' } },
    cases: [
      {
        caseId: 'additive',
        when: 'fragmentOrders=one; el fragmento faltante contiene símbolos de un único orden decimal.',
        level: 1,
      },
      {
        caseId: 'additive',
        when: 'fragmentOrders=multiple; el fragmento faltante contiene símbolos de varios órdenes decimales.',
        level: 2,
      },
      ['subtractive', 1, 'Fragmento faltante de una escritura con regla sustractiva.'],
      {
        caseId: 'combined',
        when: 'combinedStructure=single-pair-one-additive-order; una pareja sustractiva y un único orden aditivo.',
        level: 1,
      },
      {
        caseId: 'combined',
        when: 'combinedStructure=multiple-groups-or-pairs; la escritura contiene varios grupos aditivos o parejas sustractivas.',
        level: 2,
      },
    ],
  },
  grade4_roman_comparison: {
    questions: { main: { asks: '¿Qué signo completa la comparación?', shows: '{exerciseData}' } },
    cases: [
      {
        caseId: 'equal',
        when: 'equalOrders=one; la igualdad contiene un único orden decimal activo.',
        level: 1,
      },
      {
        caseId: 'equal',
        when: 'equalOrders=multiple; la igualdad requiere verificar varios órdenes decimales activos.',
        level: 2,
      },
      { caseId: 'greater-than', when: fewPlacesDecide, level: 1 },
      { caseId: 'greater-than', when: manyPlacesDecide, level: 2 },
      { caseId: 'less-than', when: fewPlacesDecide, level: 1 },
      { caseId: 'less-than', when: manyPlacesDecide, level: 2 },
    ],
  },
} satisfies Record<string, ModelWording>;
