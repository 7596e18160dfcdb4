/** How grade 4 asks for mental multiplication. */
import type { ModelWording } from '../model-wording';

/**
 * In the stories, the level 3 cases must name a question that contains {c}. With 4 boxes of 20
 * pencils and 3 loose ones the total is 83, but main never mentions the loose ones and would
 * describe only 80. The distributive cases split 7 × 13 into 70 + 21, or turn 6 × 19 into 6 × 20 -
 * 6 = 114. Their ranges, 11 to 15 and 21 to 49, leave 16 to 20 out of the adding cases. Ids
 * without a level in them, such as missing-digit, show their difficulty only in the second entry.
 */
export const multiplicationWording = {
  grade4_mult_tens_factor: {
    questions: { main: '¿Cuál es el producto?' },
    cases: [
      ['level-1', 1, 'Multiplicar un número de una cifra por decenas completas.'],
      ['level-2', 2, 'Multiplicar un número de dos cifras por decenas completas, sin llevar.'],
      ['level-3', 3, 'Multiplicar un número de tres cifras por decenas completas, sin llevar.'],
    ],
  },
  grade4_mult_tens_strategy: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['missing-digit', 2, 'Separar el 10 del factor; falta la cifra.'],
      ['missing-product-two-digit', 2, 'Separar el 10 del factor; falta el producto de un número de dos cifras.'],
      ['missing-product-three-digit', 3, 'Separar el 10 del factor; falta el producto de un número de tres cifras.'],
    ],
  },
  grade4_mult_distributive: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['add-teens', 2, 'Separar en decena y unidades un número entre 11 y 15.'],
      ['add-tens', 2, 'Separar en decenas y unidades un número entre 21 y 49.'],
      ['subtract-near-ten', 3, 'Multiplicar por la decena siguiente y restar lo que sobra.'],
    ],
  },
  grade4_mult_associative: {
    questions: { main: '¿Cuál es el producto?' },
    cases: [
      ['level-1', 1, 'Agrupar 2 y 5.'],
      ['level-2', 2, 'Agrupar 5 con 4 o con 6.'],
      ['level-3', 3, 'Agrupar 25 y 4, o 50 y 2.'],
    ],
  },
  grade4_mult_property: {
    questions: { main: '¿Qué propiedad de la multiplicación muestra la igualdad?' },
    cases: [
      ['one-digit', 2, 'Propiedad conmutativa o asociativa con números de una cifra.'],
      ['two-digit', 2, 'Cualquiera de las tres propiedades con un factor de dos cifras.'],
      ['distributive-or-grouping', 3, 'Propiedad distributiva, también con resta, o asociativa.'],
    ],
  },
  grade4_mult_order: {
    questions: { main: '¿Cuál es el resultado?' },
    cases: [
      ['level-1', 1, 'Sumar a un producto: primero se multiplica.'],
      ['level-2', 2, 'Multiplicar una suma entre paréntesis.'],
      ['level-3', 3, 'Multiplicar por dos números una resta entre paréntesis.'],
    ],
  },
  grade4_mult_story: {
    questions: {
      main: 'En la escuela hay {a} cajas con {b} lápices cada una. ¿Cuántos lápices hay en total?',
      extra:
        'En la escuela hay {a} cajas con {b} lápices cada una y {c} lápices sueltos. ¿Cuántos lápices hay en total?',
      theater: 'En el teatro hay {a} filas con {b} sillas cada una. ¿Cuántas sillas hay en total?',
      'theater-extra':
        'En el teatro hay {a} filas con {b} sillas cada una y {c} sillas más en el pasillo. ¿Cuántas sillas hay en total?',
    },
    cases: [
      ['level-1:boxes', 1, 'Grupos iguales de decenas completas.'],
      ['level-1:theater', 1, 'Grupos iguales de decenas completas.', 'theater'],
      ['level-2:boxes', 2, 'Entre 11 y 19 grupos iguales de decenas completas.'],
      ['level-2:theater', 2, 'Entre 11 y 19 grupos iguales de decenas completas.', 'theater'],
      ['level-3:boxes', 3, 'Grupos iguales de decenas completas y algunas unidades más.', 'extra'],
      ['level-3:theater', 3, 'Grupos iguales de decenas completas y algunas unidades más.', 'theater-extra'],
    ],
  },
} satisfies Record<string, ModelWording>;
