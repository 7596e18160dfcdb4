/** The questions that every grade shares about fractions: their pictures, forms, comparison and operations. */
import type { ModelWording } from '../model-wording';

/**
 * Serves the three cases of adding like denominators, which differ in their conditions and kept
 * ids but not in their words. The denominator stays as it is, so 1/8 + 3/8 is completed as 4/8.
 */
const sum = 'Completa el resultado de la suma. Conserva el denominador.';
/**
 * The braces are placeholders for the two denominators of the exercise, and one wording covers all
 * three cases of its model. The least common multiple is not simply the product: 4 and 6 give 12
 * rather than 24, while 3 and 6 give 6 and 3 and 5 give 15.
 */
const leastMultiple = '¿Cuál es el mínimo común múltiplo de {leftDenominator} y {rightDenominator}?';
/** Of the denominators as they are written: simplified first, 2/4 − 1/3 has a smaller one, which no option shows. */
const useLeastMultiple = 'Usa el mcm de {leftDenominator} y {rightDenominator}.';
/**
 * The hint is joined on while the module loads, so useLeastMultiple has to be declared above this
 * line; reading a const before its declaration throws. Its {leftDenominator} and
 * {rightDenominator} survive the joining as plain text, because only an expression with a dollar
 * sign is replaced here.
 */
const unlikeSum = `¿Cuál es el resultado de esta suma? ${useLeastMultiple}`;
/**
 * Shares its hint with the sum, so a change to the hint reaches both operations. For 2/4 − 1/3 the
 * hint names 4 and 3, whose least common multiple is 12: 6/12 − 4/12 = 2/12. Reducing 2/4 to 1/2
 * first would lead to sixths instead, and the hint would no longer agree with the denominators on
 * the screen.
 */
const unlikeDifference = `¿Cuál es el resultado de esta resta? ${useLeastMultiple}`;
/**
 * Five models ask with these same words: whole numbers and the four ways of comparing fractions.
 * They remain separate questions because each model has its own kept id, so editing this text
 * changes all five at once. The number-line model wraps it in an object only to add practice:
 * false.
 */
const rightSign = 'Elige el signo correcto.';

/**
 * Where keptIds is present, its ids pair with the cases by position and every case asks "main".
 * Reordering the cases without the ids would hand a question's id to another case unnoticed, and a
 * different number of ids throws when the grade is put together. Only expand_fraction goes without
 * the list: it has two questions, so each carries its own keptId and each case must name the one
 * it asks. No case here has a case id. The number-line comparison has the same condition and level
 * as cross-products, and only the model id tells the two apart.
 */
export const fractionsWording = {
  // What a fraction is
  color_fraction: {
    questions: { main: 'Representa esta fracción.' },
    keptIds: ['q.legacy.7b2e7acf32461cfd'],
    cases: [{ always: 'Colorear tantas partes como indica el numerador.', level: 1 }],
  },
  choose_fraction_from_visual: {
    questions: { main: '¿Qué fracción representa el dibujo?' },
    keptIds: ['q.legacy.ebfb106cdd30841f'],
    cases: [{ always: 'Elegir la fracción de un dibujo.', level: 2 }],
  },
  build_fraction_from_visual: {
    questions: { main: 'Completa la fracción que representa el dibujo. El denominador es el total.' },
    keptIds: ['q.legacy.7c39c58aa1d6b912'],
    cases: [{ always: 'Escribir la fracción de un dibujo.', level: 2 }],
  },
  read_fraction_number_line: {
    questions: { main: '¿Qué fracción representa el punto azul?' },
    keptIds: ['q.legacy.f34db65294c034bf'],
    cases: [{ always: 'Leer una fracción en la recta numérica.', level: 2 }],
  },

  // Fractions of more than a whole
  classify_proper_improper: {
    questions: { main: '¿La fracción es menor, igual o mayor que 1?' },
    keptIds: ['q.legacy.a1d4d7a1d9e0a649'],
    cases: [{ when: 'coverageCategory=improper; coverageCategory=proper; coverageCategory=equal-one', level: 1 }],
  },
  choose_mixed_number_from_visual: {
    questions: { main: '¿Qué número mixto representa el dibujo?' },
    keptIds: ['q.legacy.8919ad135b5e3042'],
    cases: [{ always: 'Elegir el número mixto de un dibujo.', level: 2 }],
  },
  build_mixed_number_from_visual: {
    questions: { main: 'Completa el número mixto que representa el dibujo. Cuenta las partes de cada figura.' },
    keptIds: ['q.legacy.704877b571cf0df6'],
    cases: [{ always: 'Escribir el número mixto de un dibujo.', level: 2 }],
  },
  convert_improper_to_mixed_number: {
    questions: { main: 'Convierte la fracción en un número mixto. Conserva el denominador.' },
    keptIds: ['q.legacy.4c3539cc2c59b2d6'],
    cases: [{ always: 'Convertir una fracción impropia en número mixto.', level: 3 }],
  },

  // Equivalent fractions
  'match_equivalent_fraction.single': {
    questions: { main: '¿Qué fracción es equivalente a esta?' },
    keptIds: ['q.g6.match_equivalent_fraction.single'],
    cases: [{ always: 'Reconocer una fracción equivalente.', level: 2 }],
  },
  'match_equivalent_fraction.multiple': {
    questions: { main: 'Selecciona todas las fracciones equivalentes a {numerator}/{denominator}.' },
    keptIds: ['q.legacy.b4028ccf2f8b724e'],
    cases: [{ always: 'Reconocer todas las fracciones equivalentes.', level: 3 }],
  },
  equivalent_fraction_missing_value: {
    questions: { main: '¿Qué número falta para que las fracciones sean equivalentes?' },
    keptIds: ['q.legacy.79072b91da1e3b7e'],
    cases: [{ always: 'Completar una de dos fracciones equivalentes.', level: 3 }],
  },
  expand_fraction: {
    questions: {
      'to-twelfths': {
        asks: 'Escribe {numerator}/{denominator} como una fracción equivalente con denominador 12.',
        keptId: 'q.legacy.0e791769715cf638',
      },
      'by-factor': {
        asks: 'Amplía la fracción por {factor}.',
        practice: false,
        keptId: 'q.legacy.6ac3eee357024cc5',
      },
    },
    cases: [
      {
        always: 'Ampliar una fracción. Sumar y restar fracciones con denominadores iguales y diferentes.',
        level: 3,
        question: 'to-twelfths',
      },
      {
        always:
          'Ampliar una fracción. Reconocer y construir fracciones equivalentes, y simplificarlas sin cambiar su valor.',
        level: 1,
        question: 'by-factor',
      },
    ],
  },
  simplify_fraction: {
    questions: { main: 'Simplifica la fracción todo lo que se pueda.' },
    keptIds: ['q.legacy.b101c5e9ac8ceace'],
    cases: [{ always: 'Simplificar una fracción.', level: 1 }],
  },
  choose_common_divisor: {
    questions: { main: '¿Cuál de estos números divide exactamente a {numerator} y a {denominator}?' },
    keptIds: ['q.legacy.65bb0a1afa55513e'],
    cases: [{ when: 'coverageCategory=coprime; coverageCategory=shared-divisor', level: 3 }],
  },
  is_fraction_simplified: {
    questions: { main: '¿Esta fracción se puede simplificar?' },
    keptIds: ['q.legacy.02d92c0c61cc8e25'],
    cases: [{ always: 'Decidir si una fracción se puede simplificar.', level: 2 }],
  },

  // Comparison
  compare_whole_numbers: {
    questions: { main: rightSign },
    keptIds: ['q.legacy.f79cc397a0540c3e'],
    cases: [{ always: 'Comparar dos números enteros.', level: 1 }],
  },
  'compare_fractions.same-denominator': {
    questions: { main: rightSign },
    keptIds: ['q.legacy.29ceeef95a3b3d43'],
    cases: [{ when: 'strategy=same-denominator', level: 1 }],
  },
  'compare_fractions.same-numerator': {
    questions: { main: rightSign },
    keptIds: ['q.legacy.86eb76a85cc99bd7'],
    cases: [{ when: 'strategy=same-numerator', level: 3 }],
  },
  'compare_fractions.cross-products': {
    questions: { main: rightSign },
    keptIds: ['q.legacy.041bfd8f37550e5a'],
    cases: [{ when: 'strategy=cross-products', level: 3 }],
  },
  'compare_fractions.number-line-visual': {
    questions: { main: { asks: rightSign, practice: false } },
    keptIds: ['q.legacy.fbb275b154236489'],
    cases: [{ when: 'strategy=cross-products', level: 3 }],
  },

  // Addition and subtraction
  'operate_like_denominators.add': {
    questions: { main: sum },
    keptIds: ['q.legacy.19445edde5f7ff7f', 'q.legacy.330f7f263155a6f6', 'q.legacy.34fd356a4589472d'],
    cases: [
      { when: 'above-one', level: 1 },
      { when: 'below-one', level: 1 },
      { when: 'equal-one', level: 1 },
    ],
  },
  'operate_like_denominators.subtract': {
    questions: { main: 'Completa el resultado de la resta. Conserva el denominador.' },
    keptIds: ['q.legacy.d46253e20500e94c'],
    cases: [{ when: 'positive', level: 1 }],
  },
  choose_least_common_denominator: {
    questions: { main: leastMultiple },
    keptIds: ['q.legacy.e1425701b5ec2823', 'q.legacy.f9672d06483519d1', 'q.legacy.1ba8561684cf2ab8'],
    cases: [
      { when: 'coprime', level: 2 },
      { when: 'divides', level: 2 },
      { when: 'shared-factor', level: 3 },
    ],
  },
  'operate_unlike_denominators.add': {
    questions: { main: unlikeSum },
    keptIds: [
      'q.legacy.21649624990f3f9a',
      'q.legacy.d49303836a27c4e1',
      'q.legacy.623f2af9f3b57851',
      'q.legacy.b1fd68bf30201e0b',
      'q.legacy.e205404876a6711c',
      'q.legacy.48aaf73ac310d500',
      'q.legacy.aafb714f2a243b5c',
      'q.legacy.5ccfe99685503333',
    ],
    cases: [
      { when: 'coprime/above-one', level: 3 },
      { when: 'coprime/below-one', level: 3 },
      { when: 'divides/above-one', level: 2 },
      { when: 'divides/below-one', level: 2 },
      { when: 'divides/equal-one', level: 2 },
      { when: 'shared-factor/above-one', level: 3 },
      { when: 'shared-factor/below-one', level: 3 },
      { when: 'shared-factor/equal-one', level: 3 },
    ],
  },
  'operate_unlike_denominators.subtract': {
    questions: { main: unlikeDifference },
    keptIds: ['q.legacy.b1eba731d3e450fb', 'q.legacy.93b5edfbe627101d', 'q.legacy.c5936552134e8845'],
    cases: [
      { when: 'coprime/positive', level: 3 },
      { when: 'divides/positive', level: 2 },
      { when: 'shared-factor/positive', level: 3 },
    ],
  },
} satisfies Record<string, ModelWording>;
