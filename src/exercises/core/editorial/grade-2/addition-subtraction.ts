/** Grade 2 questions on numbers, addition and subtraction up to 100. */
import type { ModelWording } from '../model-wording';

/**
 * Nine models in this table point at this one object, from adding within 10 to subtracting across
 * the ten with two-digit numbers, so a change of text here reaches them all. A model that needs
 * other words should get its own questions object instead. The wording has no slot and does not
 * say which operation is asked, so it fits 6 + 3 as well as 14 - 9. Its single key, main, is not
 * the id of a case: the cases of these models differ in their numbers and in the order of their
 * terms, not in what is asked.
 */
const result = { main: '¿Cuál es el resultado?' };
/**
 * Shared by nine models whose exercise leaves a gap. The text does not say which term is missing,
 * so one sentence serves a missing addend, subtrahend, minuend, result or part of a split number.
 * In grade2_as_split_ten, for instance, 9 + 4 becomes 9 + 1 + 3, where the 1 completes the ten and
 * the 3 is what remains. Naming a term in this text would make it wrong for the other cases, since
 * one model alone, grade2_as_missing_cross_subtract, asks in turn for the result, the subtrahend
 * and the minuend.
 */
const missingNumber = { main: '¿Qué número falta?' };

/**
 * Keys are model ids, and each case lists its id, its level from 1 to 3 and its condition.
 * Question keys are either main or the id of a case in the same model. A case with no key of its
 * own appears only beside main, as tens-only does in grade2_as_tens_units, so renaming a case such
 * as words means renaming its question too. Slot names must match what the exercise supplies: with
 * a = 9 and b = 4, the globos story leaves 5. The grade 2 configuration spreads this table first,
 * so an equal model id in the multiplication table would silently replace the entry here.
 */
export const additionSubtractionWording = {
  // Making ten
  grade2_as_complete_ten: {
    questions: missingNumber,
    cases: [
      ['ten', 1, 'Completar una suma que da 10.'],
      ['decompose', 2, 'Completar la descomposición de un número menor que 10.'],
      ['subtract', 3, 'Completar lo que se resta de 10.'],
    ],
  },
  grade2_as_ten_pair: {
    questions: {
      pairs: '¿Qué suma da 10?',
      close: '¿Qué suma da exactamente 10?',
      three: '¿Qué suma de tres números da 10?',
    },
    cases: [
      ['pairs', 1, 'Reconocer dos números que suman 10 entre sumas alejadas de 10.'],
      ['close', 2, 'Reconocer dos números que suman 10 entre sumas que dan 9 u 11.'],
      ['three', 3, 'Reconocer tres números que suman 10.'],
    ],
  },
  grade2_as_add_within_ten: {
    questions: result,
    cases: [
      ['add', 1, 'Sumar dos números hasta 10.'],
      ['subtract', 2, 'Restar dos números hasta 10.'],
      ['three-terms', 3, 'Sumar tres números; los dos primeros forman 10.'],
    ],
  },
  grade2_as_missing_within_ten: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Hallar el sumando que falta hasta 10.'],
      ['subtract', 2, 'Hallar el sustraendo que falta hasta 10.'],
      ['minuend', 3, 'Hallar el minuendo que falta hasta 10.'],
    ],
  },

  // Numbers to 100
  grade2_as_tens_units: {
    questions: { main: '¿Qué número muestra el dibujo?', words: '¿Qué número tiene {words}?' },
    cases: [
      ['tens-only', 1, 'Reconocer en el dibujo un número de decenas completas.'],
      ['both', 2, 'Reconocer en el dibujo un número con decenas y unidades.'],
      ['words', 3, 'Formar el número a partir de sus unidades y decenas dichas en ese orden.'],
    ],
  },
  grade2_as_neighbors: {
    questions: { main: '¿Qué números van justo antes y justo después?' },
    cases: [
      ['inside', 1, 'Los tres números están en la misma decena.'],
      ['cross-ten', 2, 'El número anterior o el siguiente está en otra decena.'],
      ['edge', 3, 'Los números 10, 11, 90 y 99.'],
    ],
  },
  grade2_as_compare: {
    questions: { main: '¿Qué signo falta?' },
    cases: [
      ['different-tens', 1, 'Comparar dos números con decenas distintas.'],
      ['swapped', 2, 'Comparar dos números con las cifras intercambiadas.'],
      ['same-tens', 3, 'Comparar dos números con las mismas decenas, que pueden ser iguales.'],
    ],
  },
  grade2_as_next_ten: {
    questions: { main: '¿Qué número sigue?' },
    cases: [
      ['tens', 1, 'Contar de 10 en 10 desde una decena completa.'],
      ['other', 2, 'Contar de 10 en 10 desde otro número.'],
      ['back', 3, 'Contar hacia atrás de 10 en 10.'],
    ],
  },

  // Without crossing the ten
  grade2_as_add_no_cross: {
    questions: result,
    cases: [
      ['teen', 1, 'Sumar un número de una cifra a uno entre 11 y 18, en la misma decena.'],
      ['two-digit', 2, 'Sumar un número de una cifra a uno de dos cifras, en la misma decena.'],
      ['one-first', 3, 'Sumar en la misma decena, con el número de una cifra delante.'],
    ],
  },
  grade2_as_subtract_no_cross: {
    questions: result,
    cases: [
      ['teen', 1, 'Restar un número de una cifra a uno entre 11 y 18, en la misma decena.'],
      ['two-digit', 2, 'Restar un número de una cifra a uno de dos cifras, en la misma decena.'],
      ['to-ten', 3, 'Restar hasta llegar a una decena completa.'],
    ],
  },
  grade2_as_missing_no_cross: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Hallar el sumando que falta en la misma decena.'],
      ['subtract', 2, 'Hallar el sustraendo que falta en la misma decena.'],
      ['minuend', 3, 'Hallar el minuendo que falta en la misma decena.'],
    ],
  },
  grade2_as_commutative: {
    questions: { main: '¿Qué cálculo da el mismo resultado?' },
    cases: [
      ['teen', 1, 'Cambiar el orden de los sumandos con un número entre 11 y 18.'],
      ['two-digit', 2, 'Cambiar el orden de los sumandos con un número mayor que 20.'],
    ],
  },

  // Adding across the ten
  grade2_as_add_cross: {
    questions: result,
    cases: [
      ['nine', 1, 'Sumar a 9 pasando por 10.'],
      ['eight-seven', 2, 'Sumar a 8 o a 7 pasando por 10.'],
      ['any', 3, 'Sumar a un número de 4 a 7 pasando por 10.'],
    ],
  },
  grade2_as_split_ten: {
    questions: missingNumber,
    cases: [
      ['nine', 1, 'Separar el segundo sumando para completar 10 desde 9.'],
      ['eight-seven', 2, 'Separar el segundo sumando para completar 10 desde 8 o 7.'],
      ['any', 3, 'Separar el segundo sumando para completar 10 desde un número de 4 a 7.'],
    ],
  },
  grade2_as_missing_cross_add: {
    questions: missingNumber,
    cases: [
      ['nine', 1, 'Hallar lo que se suma a 9 para pasar de 10.'],
      ['general', 2, 'Hallar el segundo sumando de una suma que pasa de 10.'],
      ['first', 3, 'Hallar el primer sumando de una suma que pasa de 10.'],
    ],
  },
  grade2_as_three_addends: {
    questions: result,
    cases: [
      ['ten-first', 1, 'Sumar tres números; los dos primeros forman 10.'],
      ['ten-last', 2, 'Sumar tres números; los dos últimos forman 10.'],
      ['ten-split', 3, 'Sumar tres números cuando dos de ellos forman 10.'],
    ],
  },

  // Subtracting across the ten
  grade2_as_subtract_cross: {
    questions: result,
    cases: [
      ['nine', 1, 'Restar 9 pasando por 10.'],
      ['general', 2, 'Restar un número de una cifra pasando por 10.'],
      ['small-result', 3, 'Restar pasando por 10 con un resultado de hasta 4.'],
    ],
  },
  grade2_as_split_subtract: {
    questions: missingNumber,
    cases: [
      ['nine', 1, 'Separar el 9 que se resta para llegar primero a 10.'],
      ['general', 2, 'Separar el sustraendo para llegar primero a 10.'],
      ['small-result', 3, 'Separar el sustraendo cuando el resultado es de hasta 4.'],
    ],
  },
  grade2_as_missing_cross_subtract: {
    questions: missingNumber,
    cases: [
      ['result', 1, 'Hallar el resultado de una resta que pasa por 10.'],
      ['subtrahend', 2, 'Hallar el sustraendo de una resta que pasa por 10.'],
      ['minuend', 3, 'Hallar el minuendo de una resta que pasa por 10.'],
    ],
  },
  grade2_as_three_subtract: {
    questions: result,
    cases: [
      ['ten-first', 1, 'Restar dos números; con el primero se llega a 10.'],
      ['ten-last', 2, 'Restar dos números; conviene empezar por el segundo para llegar a 10.'],
      ['ten-split', 3, 'Restar dos números que pasan por 10.'],
    ],
  },

  // Two-digit numbers across the ten
  grade2_as_add_two_cross: {
    questions: result,
    cases: [
      ['to-ten', 1, 'Sumar hasta llegar a una decena completa.'],
      ['cross', 2, 'Sumar un número de una cifra pasando a otra decena.'],
      ['one-first', 3, 'Sumar pasando a otra decena, con el número de una cifra delante.'],
    ],
  },
  grade2_as_subtract_two_cross: {
    questions: result,
    cases: [
      ['from-ten', 1, 'Restar un número de una cifra a una decena completa.'],
      ['cross', 2, 'Restar un número de una cifra pasando a otra decena.'],
      ['small-tens', 3, 'Restar pasando a otra decena a un número menor que 40.'],
    ],
  },
  grade2_as_missing_two_cross: {
    questions: missingNumber,
    cases: [
      ['to-ten', 1, 'Hallar lo que falta para llegar a una decena completa.'],
      ['add', 2, 'Hallar el sumando que falta pasando a otra decena.'],
      ['subtract', 3, 'Hallar el sustraendo que falta pasando a otra decena.'],
    ],
  },
  grade2_as_split_two: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Separar el sumando y hallar la parte que queda después de la decena completa.'],
      ['subtract', 2, 'Separar el sustraendo y hallar la parte que queda después de la decena completa.'],
      ['middle', 3, 'Separar el sumando y hallar la parte que llega a la decena completa.'],
    ],
  },

  // Stories of adding and subtracting
  grade2_as_join: {
    questions: {
      lapices: 'Ana tiene {a} lápices y le regalan {b} más. ¿Cuántos lápices tiene ahora?',
      patio: 'En el patio juegan {a} niños y llegan {b} más. ¿Cuántos niños hay ahora en el patio?',
    },
    cases: [
      ['lapices', 1, 'Sumar los lápices que se tienen y los que se reciben.'],
      ['patio', 1, 'Sumar los niños que están y los que llegan.'],
    ],
  },
  grade2_as_remove: {
    questions: {
      globos: 'Un vendedor tiene {a} globos y vende {b}. ¿Cuántos globos le quedan?',
      caramelos: 'En una bolsa hay {a} caramelos. Luis saca {b}. ¿Cuántos caramelos quedan en la bolsa?',
    },
    cases: [
      ['globos', 2, 'Restar los globos que se venden.'],
      ['caramelos', 2, 'Restar los caramelos que se sacan.'],
    ],
  },
  grade2_as_compare_story: {
    questions: {
      bolas: 'Marta tiene {a} canicas y Pedro tiene {b}. ¿Cuántas canicas más tiene Marta?',
      mangos: 'En una cesta hay {a} mangos y en otra hay {b}. ¿Cuántos mangos más hay en la primera?',
    },
    cases: [
      ['bolas', 3, 'Comparar las canicas de dos niños.'],
      ['mangos', 3, 'Comparar los mangos de dos cestas.'],
    ],
  },
} satisfies Record<string, ModelWording>;
