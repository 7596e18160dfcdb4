/*
 * Holds the Spanish wording and the graded cases for division: quotients, remainders, checks,
 * averages, equations and sharing problems. It is static data except that two story openings are
 * joined to their closing questions when the module loads. The resulting map goes from model id to
 * questions and case rows, and the grade 5 configuration merges it with the other topics. Where a
 * model has several stories, the last item of a row selects the text, so the row and the question
 * key must be changed together.
 */
import type { ModelWording } from '../model-wording';

/**
 * Opening shared by the two stamp questions, which add a space and ask for the smaller or the
 * larger part. Ana has one part and her brother {times} parts, so {total} must be a multiple of
 * {times} + 1 for whole answers. With 48 stamps and 3 times as many, one part is 48 / 4 = 12: Ana
 * has 12 and her brother 36.
 */
const stamps =
  'Ana y su hermano tienen {total} sellos entre los dos. Su hermano tiene {times} veces los sellos de Ana.';
/**
 * The same relation told with shelves, where the lower one is the smaller part and the upper one
 * the larger. With 60 books and {times} 4, there are 60 / 5 = 12 below and 48 above. Swapping the
 * shelves here would turn round the answers of both questions built on it.
 */
const shelves = 'En dos estantes hay {total} libros. En el de arriba hay {times} veces los libros del de abajo.';

/**
 * In the templates, ${stamps} is filled in at load time, while {total} has no dollar sign and
 * stays a placeholder. Sharing asks two things of one division: 50 eggs in cartons of 12 fill 4
 * but need 5, because the last 2 also need a place. With 48 eggs both answers are 4, so the
 * difference shows just when there is a remainder. In the average model no row names a question,
 * yet the id approximate equals a question key. The average stories take {days} as a value, so one
 * text serves three and four days.
 */
export const divisionWording = {
  // Dividing
  grade5_div_remove_zeros: {
    questions: { main: '¿Cuál es el cociente?' },
    cases: [
      ['tens', 1, 'Dividir por decenas completas.'],
      ['hundreds', 2, 'Dividir por centenas completas.'],
    ],
  },
  grade5_div_estimate: {
    questions: { main: 'Redondea el divisor y el dividendo. ¿Cuál es el cálculo estimado del cociente?' },
    cases: [
      ['two-digit-divisor', 2, 'Estimar un cociente con divisor de dos cifras.'],
      ['three-digit-divisor', 3, 'Estimar un cociente con divisor de tres cifras.'],
    ],
  },
  grade5_div_quotient_digits: {
    questions: { main: '¿Cuántas cifras tiene el cociente?' },
    cases: [
      ['two-digit-divisor', 2, 'Contar las cifras del cociente con divisor de dos cifras.'],
      ['three-digit-divisor', 3, 'Contar las cifras del cociente con divisor de tres cifras.'],
    ],
  },
  grade5_div_remainder: {
    questions: { main: '¿Cuál es el cociente y cuál es el resto?' },
    cases: [
      ['one-digit-small', 2, 'Dividir con resto por un número hasta 6.'],
      ['one-digit-large', 3, 'Dividir con resto por un número desde 6.'],
    ],
  },
  grade5_div_check: {
    questions: { main: '¿Qué cálculo comprueba esta división?' },
    cases: [
      ['exact', 1, 'Comprobar una división exacta.'],
      ['remainder', 2, 'Comprobar una división con resto.'],
    ],
  },
  grade5_div_dividend: {
    questions: { main: '¿Cuál es el dividendo?' },
    cases: [
      ['one-digit-divisor', 2, 'Hallar el dividendo con divisor de una cifra.'],
      ['two-digit-divisor', 3, 'Hallar el dividendo con divisor de dos cifras.'],
    ],
  },
  grade5_div_zero: {
    questions: { main: '¿Cuál es el resultado?' },
    cases: [
      ['zero-dividend', 1, 'Dividir cero.'],
      ['zero-divisor', 1, 'Reconocer que no se puede dividir por cero.'],
      ['one-divisor', 1, 'Dividir por uno.'],
    ],
  },

  // Averages and problems
  grade5_div_average: {
    questions: {
      main: '¿Cuál es el promedio de estos números?',
      approximate: '¿Cuál es aproximadamente el promedio de estos números?',
    },
    cases: [
      ['three-values', 1, 'Promedio de tres números.'],
      ['five-values', 2, 'Promedio de cinco números.'],
      ['approximate', 3, 'Promedio que no es un número natural.'],
    ],
  },
  grade5_div_average_story: {
    questions: {
      bakery:
        'Una panadería vendió estas cantidades de panes en {days} días. ¿Cuántos panes vendió en promedio cada día?',
      harvest:
        'Una brigada recogió estas cajas de tomates en {days} días. ¿Cuántas cajas recogió en promedio cada día?',
    },
    cases: [
      ['three-days:bakery', 1, 'Panes vendidos en tres días.', 'bakery'],
      ['three-days:harvest', 1, 'Cajas recogidas en tres días.', 'harvest'],
      ['four-days:bakery', 2, 'Panes vendidos en cuatro días.', 'bakery'],
      ['four-days:harvest', 2, 'Cajas recogidas en cuatro días.', 'harvest'],
    ],
  },
  grade5_div_equation: {
    questions: { main: '¿Qué valor de x hace verdadera la igualdad?' },
    cases: [
      ['product', 1, 'Hallar un factor.'],
      ['plus', 2, 'Hallar un factor de un producto al que se suma un número.'],
      ['minus', 3, 'Hallar un factor de un producto al que se resta un número.'],
    ],
  },
  grade5_div_parts: {
    questions: {
      'stamps-smaller': `${stamps} ¿Cuántos sellos tiene Ana?`,
      'stamps-larger': `${stamps} ¿Cuántos sellos tiene su hermano?`,
      'shelves-smaller': `${shelves} ¿Cuántos libros hay en el estante de abajo?`,
      'shelves-larger': `${shelves} ¿Cuántos libros hay en el estante de arriba?`,
    },
    cases: [
      ['smaller:stamps', 2, 'La parte menor de unos sellos.', 'stamps-smaller'],
      ['smaller:shelves', 2, 'La parte menor de unos libros.', 'shelves-smaller'],
      ['larger:stamps', 3, 'La parte mayor de unos sellos.', 'stamps-larger'],
      ['larger:shelves', 3, 'La parte mayor de unos libros.', 'shelves-larger'],
    ],
  },
  grade5_div_share: {
    questions: {
      'eggs-full': 'Se colocan {total} huevos en cartones de {size}. ¿Cuántos cartones se llenan completos?',
      'eggs-needed':
        'Hay {total} huevos y en cada cartón caben {size}. ¿Cuántos cartones se necesitan para guardarlos todos?',
      'boats-full': 'Hay {total} excursionistas y en cada bote caben {size}. ¿Cuántos botes van completamente llenos?',
      'boats-needed':
        'Hay {total} excursionistas y en cada bote caben {size}. ¿Cuántos botes se necesitan para que viajen todos?',
    },
    cases: [
      ['full:eggs', 2, 'Cartones de huevos completos.', 'eggs-full'],
      ['full:boats', 2, 'Botes completos.', 'boats-full'],
      ['needed:eggs', 3, 'Cartones que hacen falta para todos los huevos.', 'eggs-needed'],
      ['needed:boats', 3, 'Botes que hacen falta para todas las personas.', 'boats-needed'],
    ],
  },
} satisfies Record<string, ModelWording>;
