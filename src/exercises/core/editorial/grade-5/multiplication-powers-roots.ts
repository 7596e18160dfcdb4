/*
 * Holds the Spanish question texts and case lists for grade 5 tasks on multiplication, powers and
 * roots. The entries are static data: a model id leads to its questions, and to tuples of a case
 * key, a number from 1 to 3 and a description. Cases share the question under main, except where
 * an entry has a separate question per case; there the case key equals the question key. One small
 * question object is shared by the tasks that only ask for a result.
 */
import type { ModelWording } from '../model-wording';

/**
 * Used by grade5_mult_order, grade5_pow_order and grade5_root_order. They hold a reference to this
 * one object, so a new text here changes all three, and a change meant for one of them needs its
 * own object.
 */
const whichResult = { main: '¿Cuál es el resultado?' };

/**
 * The satisfies check tests the entries against ModelWording yet keeps their exact keys in the
 * exported type, which an annotation would widen to plain string keys. Where a question exists per
 * case, as in grade5_mult_distributive or grade5_root_terms, a case key must be renamed together
 * with its question key. The bounds in the root tasks apply to the root, not the radicand: the
 * square root of 100 is 10 and counts as small, that of 121 is 11 and counts as large. Swapped
 * powers can be equal, as 2^4 and 4^2 are both 16, so grade5_pow_compare must allow for an equals
 * sign.
 */
export const multiplicationWording = {
  // Multiplying
  grade5_mult_tens: {
    questions: { main: '¿Cuál es el producto?' },
    cases: [
      ['one-digit', 1, 'Multiplicar un número de una cifra por decenas o centenas completas.'],
      ['two-multiples', 2, 'Multiplicar dos números terminados en cero.'],
      ['two-digit', 3, 'Multiplicar un número de dos cifras por decenas o centenas completas.'],
    ],
  },
  grade5_mult_estimate: {
    questions: { main: 'Redondea cada factor según su cantidad de lugares. ¿Cuál es el cálculo estimado?' },
    cases: [
      ['two-by-one', 1, 'Estimar el producto de factores de dos y una cifras.'],
      ['three-by-two', 2, 'Estimar el producto de factores de tres y dos cifras.'],
      ['four-by-three', 3, 'Estimar el producto de factores de cuatro y tres cifras.'],
    ],
  },
  grade5_mult_property: {
    questions: { main: '¿Qué propiedad de la multiplicación se cumple?' },
    cases: [
      ['commutative-or-neutral', 1, 'Reconocer la propiedad conmutativa o el elemento neutro.'],
      ['associative', 2, 'Reconocer la propiedad asociativa.'],
      ['distributive', 2, 'Reconocer la propiedad distributiva.'],
    ],
  },
  grade5_mult_distributive: {
    questions: {
      'missing-part': '¿Qué número falta?',
      result: 'Calcula descomponiendo el segundo factor.',
      'near-round': 'Calcula el producto exacto usando un número redondo cercano.',
    },
    cases: [
      ['missing-part', 1, 'Completar la descomposición de un factor.'],
      ['result', 2, 'Multiplicar con la descomposición de un factor.'],
      ['near-round', 3, 'Multiplicar por medio de un número redondo cercano.'],
    ],
  },
  grade5_mult_order: {
    questions: whichResult,
    cases: [
      ['subtract-product', 1, 'Restar un producto.'],
      ['parentheses', 2, 'Multiplicar la suma de un paréntesis.'],
      ['two-products', 3, 'Sumar dos productos.'],
    ],
  },
  grade5_mult_multiple_word: {
    questions: { main: '¿Cuánto es?' },
    cases: [
      ['double-triple', 1, 'Calcular el duplo o el triplo.'],
      ['four-to-seven', 2, 'Calcular del cuádruplo al séptuplo.'],
    ],
  },

  // Powers
  grade5_pow_product_to_power: {
    questions: { main: '¿Cómo se escribe este producto como potencia?' },
    cases: [['two-to-four-factors', 1, 'Escribir como potencia un producto de dos a cuatro factores iguales.']],
  },
  grade5_pow_terms: {
    questions: {
      base: 'En esta potencia, ¿cuál es la base?',
      exponent: 'En esta potencia, ¿cuál es el exponente?',
    },
    cases: [
      ['base', 1, 'Reconocer la base.'],
      ['exponent', 1, 'Reconocer el exponente.'],
    ],
  },
  grade5_pow_value: {
    questions: { main: '¿Cuál es el valor de esta potencia?' },
    cases: [
      ['square', 1, 'Calcular un cuadrado.'],
      ['cube', 2, 'Calcular un cubo.'],
      ['higher', 3, 'Calcular una potencia de exponente mayor.'],
    ],
  },
  grade5_pow_compare: {
    questions: { main: '¿Qué signo completa la comparación?' },
    cases: [['swapped', 2, 'Comparar dos potencias que intercambian base y exponente.']],
  },
  grade5_pow_order: {
    questions: whichResult,
    cases: [
      ['product', 2, 'Multiplicar por un cuadrado.'],
      ['subtract', 2, 'Restar un cubo.'],
      ['parentheses', 3, 'Elevar al cuadrado una suma.'],
    ],
  },
  grade5_pow_perfect: {
    questions: {
      square: '¿Cuál de estos números es un cuadrado perfecto?',
      cube: '¿Cuál de estos números es un cubo perfecto?',
    },
    cases: [
      ['square', 2, 'Reconocer un cuadrado perfecto.'],
      ['cube', 3, 'Reconocer un cubo perfecto.'],
    ],
  },

  // Roots
  grade5_root_square_root: {
    questions: { main: '¿Cuál es la raíz cuadrada?' },
    cases: [
      ['small', 1, 'Hallar una raíz cuadrada hasta 10.'],
      ['large', 2, 'Hallar una raíz cuadrada mayor que 10.'],
    ],
  },
  grade5_root_cube_root: {
    questions: { main: '¿Cuál es la raíz cúbica?' },
    cases: [
      ['small', 2, 'Hallar una raíz cúbica hasta 5.'],
      ['large', 3, 'Hallar una raíz cúbica mayor que 5.'],
    ],
  },
  grade5_root_justify: {
    questions: { main: '¿Por qué es correcta esta igualdad?' },
    cases: [
      ['square', 1, 'Justificar una raíz cuadrada con su potencia.'],
      ['cube', 2, 'Justificar una raíz cúbica con su potencia.'],
    ],
  },
  grade5_root_terms: {
    questions: { radicand: '¿Cuál es el radicando?', root: '¿Cuál es la raíz?', index: '¿Cuál es el índice?' },
    cases: [
      ['radicand', 1, 'Reconocer el radicando.'],
      ['root', 1, 'Reconocer la raíz.'],
      ['index', 2, 'Reconocer el índice.'],
    ],
  },
  grade5_root_order: {
    questions: whichResult,
    cases: [
      ['product', 2, 'Multiplicar por una raíz cuadrada.'],
      ['sum-under-root', 3, 'Hallar la raíz cuadrada de una suma.'],
      ['root-and-power', 3, 'Sumar una raíz cúbica y un cuadrado.'],
    ],
  },
} satisfies Record<string, ModelWording>;
