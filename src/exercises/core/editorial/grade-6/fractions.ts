/** The questions that every grade shares about fractions: their pictures, forms, comparison and operations. */
import type { ModelWording } from '../model-wording';

const sum = 'Completa el resultado de la suma. Conserva el denominador.';
const leastMultiple = '¿Cuál es el mínimo común múltiplo de {leftDenominator} y {rightDenominator}?';
/** Of the denominators as they are written: simplified first, 2/4 − 1/3 has a smaller one, which no option shows. */
const useLeastMultiple = 'Usa el mcm de {leftDenominator} y {rightDenominator}.';
const unlikeSum = `¿Cuál es el resultado de esta suma? ${useLeastMultiple}`;
const unlikeDifference = `¿Cuál es el resultado de esta resta? ${useLeastMultiple}`;
const rightSign = 'Elige el signo correcto.';

export const fractionsWording = {
  // What a fraction is
  color_fraction: {
    questions: { '7b2e7acf32461cfd': 'Representa esta fracción.' },
    cases: [{ always: 'Colorear tantas partes como indica el numerador.', level: 1, question: '7b2e7acf32461cfd' }],
  },
  choose_fraction_from_visual: {
    questions: { ebfb106cdd30841f: '¿Qué fracción representa el dibujo?' },
    cases: [{ always: 'Elegir la fracción de un dibujo.', level: 2, question: 'ebfb106cdd30841f' }],
  },
  build_fraction_from_visual: {
    questions: { '7c39c58aa1d6b912': 'Completa la fracción que representa el dibujo. El denominador es el total.' },
    cases: [{ always: 'Escribir la fracción de un dibujo.', level: 2, question: '7c39c58aa1d6b912' }],
  },
  read_fraction_number_line: {
    questions: { f34db65294c034bf: '¿Qué fracción representa el punto azul?' },
    cases: [{ always: 'Leer una fracción en la recta numérica.', level: 2, question: 'f34db65294c034bf' }],
  },

  // Fractions of more than a whole
  classify_proper_improper: {
    questions: { a1d4d7a1d9e0a649: '¿La fracción es menor, igual o mayor que 1?' },
    cases: [
      {
        when: 'coverageCategory=improper; coverageCategory=proper; coverageCategory=equal-one',
        level: 1,
        question: 'a1d4d7a1d9e0a649',
      },
    ],
  },
  choose_mixed_number_from_visual: {
    questions: { '8919ad135b5e3042': '¿Qué número mixto representa el dibujo?' },
    cases: [{ always: 'Elegir el número mixto de un dibujo.', level: 2, question: '8919ad135b5e3042' }],
  },
  build_mixed_number_from_visual: {
    questions: {
      '704877b571cf0df6': 'Completa el número mixto que representa el dibujo. Cuenta las partes de cada figura.',
    },
    cases: [{ always: 'Escribir el número mixto de un dibujo.', level: 2, question: '704877b571cf0df6' }],
  },
  convert_improper_to_mixed_number: {
    questions: { '4c3539cc2c59b2d6': 'Convierte la fracción en un número mixto. Conserva el denominador.' },
    cases: [{ always: 'Convertir una fracción impropia en número mixto.', level: 3, question: '4c3539cc2c59b2d6' }],
  },

  // Equivalent fractions
  'match_equivalent_fraction.single': {
    questions: {
      single: { asks: '¿Qué fracción es equivalente a esta?', id: 'q.g6.match_equivalent_fraction.single' },
    },
    cases: [{ always: 'Reconocer una fracción equivalente.', level: 2, question: 'single' }],
  },
  'match_equivalent_fraction.multiple': {
    questions: { b4028ccf2f8b724e: 'Selecciona todas las fracciones equivalentes a {numerator}/{denominator}.' },
    cases: [{ always: 'Reconocer todas las fracciones equivalentes.', level: 3, question: 'b4028ccf2f8b724e' }],
  },
  equivalent_fraction_missing_value: {
    questions: { '79072b91da1e3b7e': '¿Qué número falta para que las fracciones sean equivalentes?' },
    cases: [{ always: 'Completar una de dos fracciones equivalentes.', level: 3, question: '79072b91da1e3b7e' }],
  },
  expand_fraction: {
    questions: {
      '0e791769715cf638': 'Escribe {numerator}/{denominator} como una fracción equivalente con denominador 12.',
      '6ac3eee357024cc5': { asks: 'Amplía la fracción por {factor}.', practice: false },
    },
    cases: [
      {
        always: 'Ampliar una fracción. Sumar y restar fracciones con denominadores iguales y diferentes.',
        level: 3,
        question: '0e791769715cf638',
      },
      {
        always:
          'Ampliar una fracción. Reconocer y construir fracciones equivalentes, y simplificarlas sin cambiar su valor.',
        level: 1,
        question: '6ac3eee357024cc5',
      },
    ],
  },
  simplify_fraction: {
    questions: { b101c5e9ac8ceace: 'Simplifica la fracción todo lo que se pueda.' },
    cases: [{ always: 'Simplificar una fracción.', level: 1, question: 'b101c5e9ac8ceace' }],
  },
  choose_common_divisor: {
    questions: { '65bb0a1afa55513e': '¿Cuál de estos números divide exactamente a {numerator} y a {denominator}?' },
    cases: [
      { when: 'coverageCategory=coprime; coverageCategory=shared-divisor', level: 3, question: '65bb0a1afa55513e' },
    ],
  },
  is_fraction_simplified: {
    questions: { '02d92c0c61cc8e25': '¿Esta fracción se puede simplificar?' },
    cases: [{ always: 'Decidir si una fracción se puede simplificar.', level: 2, question: '02d92c0c61cc8e25' }],
  },

  // Comparison
  compare_whole_numbers: {
    questions: { f79cc397a0540c3e: rightSign },
    cases: [{ always: 'Comparar dos números enteros.', level: 1, question: 'f79cc397a0540c3e' }],
  },
  'compare_fractions.same-denominator': {
    questions: { '29ceeef95a3b3d43': rightSign },
    cases: [{ when: 'strategy=same-denominator', level: 1, question: '29ceeef95a3b3d43' }],
  },
  'compare_fractions.same-numerator': {
    questions: { '86eb76a85cc99bd7': rightSign },
    cases: [{ when: 'strategy=same-numerator', level: 3, question: '86eb76a85cc99bd7' }],
  },
  'compare_fractions.cross-products': {
    questions: { '041bfd8f37550e5a': rightSign },
    cases: [{ when: 'strategy=cross-products', level: 3, question: '041bfd8f37550e5a' }],
  },
  'compare_fractions.number-line-visual': {
    questions: { fbb275b154236489: { asks: rightSign, practice: false } },
    cases: [{ when: 'strategy=cross-products', level: 3, question: 'fbb275b154236489' }],
  },

  // Addition and subtraction
  'operate_like_denominators.add': {
    questions: { '19445edde5f7ff7f': sum, '330f7f263155a6f6': sum, '34fd356a4589472d': sum },
    cases: [
      { when: 'above-one', level: 1, question: '19445edde5f7ff7f' },
      { when: 'below-one', level: 1, question: '330f7f263155a6f6' },
      { when: 'equal-one', level: 1, question: '34fd356a4589472d' },
    ],
  },
  'operate_like_denominators.subtract': {
    questions: { d46253e20500e94c: 'Completa el resultado de la resta. Conserva el denominador.' },
    cases: [{ when: 'positive', level: 1, question: 'd46253e20500e94c' }],
  },
  choose_least_common_denominator: {
    questions: { e1425701b5ec2823: leastMultiple, f9672d06483519d1: leastMultiple, '1ba8561684cf2ab8': leastMultiple },
    cases: [
      { when: 'coprime', level: 2, question: 'e1425701b5ec2823' },
      { when: 'divides', level: 2, question: 'f9672d06483519d1' },
      { when: 'shared-factor', level: 3, question: '1ba8561684cf2ab8' },
    ],
  },
  'operate_unlike_denominators.add': {
    questions: {
      '21649624990f3f9a': unlikeSum,
      d49303836a27c4e1: unlikeSum,
      '623f2af9f3b57851': unlikeSum,
      b1fd68bf30201e0b: unlikeSum,
      e205404876a6711c: unlikeSum,
      '48aaf73ac310d500': unlikeSum,
      aafb714f2a243b5c: unlikeSum,
      '5ccfe99685503333': unlikeSum,
    },
    cases: [
      { when: 'coprime/above-one', level: 3, question: '21649624990f3f9a' },
      { when: 'coprime/below-one', level: 3, question: 'd49303836a27c4e1' },
      { when: 'divides/above-one', level: 2, question: '623f2af9f3b57851' },
      { when: 'divides/below-one', level: 2, question: 'b1fd68bf30201e0b' },
      { when: 'divides/equal-one', level: 2, question: 'e205404876a6711c' },
      { when: 'shared-factor/above-one', level: 3, question: '48aaf73ac310d500' },
      { when: 'shared-factor/below-one', level: 3, question: 'aafb714f2a243b5c' },
      { when: 'shared-factor/equal-one', level: 3, question: '5ccfe99685503333' },
    ],
  },
  'operate_unlike_denominators.subtract': {
    questions: {
      b1eba731d3e450fb: unlikeDifference,
      '93b5edfbe627101d': unlikeDifference,
      c5936552134e8845: unlikeDifference,
    },
    cases: [
      { when: 'coprime/positive', level: 3, question: 'b1eba731d3e450fb' },
      { when: 'divides/positive', level: 2, question: '93b5edfbe627101d' },
      { when: 'shared-factor/positive', level: 3, question: 'c5936552134e8845' },
    ],
  },
} satisfies Record<string, ModelWording>;
