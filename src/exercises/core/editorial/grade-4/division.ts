/** How grade 4 asks about division, divisibility and averages. */
import type { ModelWording } from '../model-wording';

/**
 * An optional fourth item in a case names its question, as `oranges` does; cases without it belong
 * to models with a `main` text, except in `grade4_div_terms`, where ids and question keys match.
 * In ids such as `table:oranges`, the part before the colon gives the kind of numbers and the part
 * after it the story. `{groups}` changes meaning: it is the number of children or boxes in the
 * sharing texts but the size of a team in `teams`. With 23 and 4, `extra` and `teams` both ask for
 * the remainder, 23 − 5 × 4 = 3, not the quotient 5.
 */
export const divisionWording = {
  // Dividing and checking
  grade4_div_quotient: {
    questions: { main: '¿Cuál es el cociente?' },
    cases: [
      ['level-1', 1, 'División básica de las tablas.'],
      ['level-2', 2, 'Dividendo de dos cifras entre 2, 3 o 4; cociente de dos cifras.'],
      ['level-3', 3, 'Divisor de 5 a 9; cociente entre 11 y 15.'],
    ],
  },
  grade4_div_missing_factor: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['table', 2, 'Factor que falta en una multiplicación de las tablas.'],
      ['two-digit', 3, 'Factor que falta de dos cifras con el otro factor de 2 a 5.'],
    ],
  },
  grade4_div_check: {
    questions: { main: '¿Qué multiplicación comprueba la división?' },
    cases: [
      ['table', 1, 'División básica de las tablas.'],
      ['two-digit', 2, 'Cociente de dos cifras con divisor de 2 a 4.'],
    ],
  },
  grade4_div_remainder: {
    questions: { main: '¿Cuáles son el cociente y el resto?' },
    cases: [
      ['small-divisor', 2, 'Divisor de 3 a 5, con resto.'],
      ['large-divisor', 3, 'Divisor de 6 a 9, con resto.'],
    ],
  },
  grade4_div_terms: {
    questions: {
      dividend: '¿Cuál es el dividendo?',
      divisor: '¿Cuál es el divisor?',
      quotient: '¿Cuál es el cociente?',
    },
    cases: [
      ['dividend', 1, 'Identificar el dividendo.'],
      ['divisor', 1, 'Identificar el divisor.'],
      ['quotient', 1, 'Identificar el cociente.'],
    ],
  },
  grade4_div_share_story: {
    questions: {
      main: 'Se reparten {total} lápices en partes iguales entre {groups} niños. ¿Cuántos recibe cada uno?',
      extra: 'Se reparten {total} lápices en partes iguales entre {groups} niños. ¿Cuántos lápices sobran?',
      oranges:
        'Se colocan {total} naranjas en {groups} cajas con la misma cantidad. ¿Cuántas naranjas hay en cada caja?',
      teams: 'Con {total} educandos se forman equipos de {groups}. ¿Cuántos educandos quedan sin equipo?',
    },
    cases: [
      ['table:pencils', 1, 'Reparto exacto de las tablas.'],
      ['table:oranges', 1, 'Reparto exacto de las tablas.', 'oranges'],
      ['two-digit:pencils', 2, 'Reparto exacto con cociente de dos cifras.'],
      ['two-digit:oranges', 2, 'Reparto exacto con cociente de dos cifras.', 'oranges'],
      ['remainder:pencils-left', 3, 'Reparto con sobrante.', 'extra'],
      ['remainder:teams', 3, 'Reparto con sobrante.', 'teams'],
    ],
  },

  // Divisibility
  grade4_div_is_divisible: {
    questions: { main: '¿Es divisible por {divisor}?' },
    cases: [
      ['by-2-5-10', 1, 'Divisibilidad por 2, 5 o 10.'],
      ['by-100', 2, 'Divisibilidad por 100.'],
      ['by-1000', 3, 'Divisibilidad por 1 000.'],
    ],
  },
  grade4_div_choose_divisible: {
    questions: { main: '¿Qué número es divisible por {divisor}?' },
    cases: [
      ['by-2-5', 1, 'Elegir un número divisible por 2 o 5.'],
      ['by-10-100', 2, 'Elegir un número divisible por 10 o 100.'],
      ['by-1000', 3, 'Elegir un número divisible por 1 000.'],
    ],
  },
  grade4_div_which_divisors: {
    questions: { main: '¿Por cuáles de estos números es divisible?' },
    cases: [
      ['one-zero', 2, 'Número terminado en un cero; elegir todos sus divisores entre 2, 5, 10, 100 y 1 000.'],
      ['two-zeros', 3, 'Número terminado en dos ceros; elegir todos sus divisores entre 2, 5, 10, 100 y 1 000.'],
    ],
  },
  grade4_div_divisor_of: {
    questions: { main: '¿Cuál es divisor de este número?' },
    cases: [
      ['small', 1, 'Divisor de un número hasta 20.'],
      ['two-digit', 2, 'Divisor de un número entre 24 y 48.'],
    ],
  },
  grade4_div_next_divisible: {
    questions: { main: '¿Cuál es el primer número mayor que este que es divisible por {divisor}?' },
    cases: [
      ['by-10', 2, 'Siguiente múltiplo de 10 de un número de tres cifras.'],
      ['by-100', 3, 'Siguiente múltiplo de 100 de un número de cuatro cifras.'],
    ],
  },

  // Dividing numbers that end in zeros
  grade4_div_zeros_quotient: {
    questions: { main: '¿Cuál es el cociente?' },
    cases: [
      ['level-1', 1, 'Dividendo de una cifra seguida de ceros.'],
      ['level-2', 2, 'Dividendo de dos cifras seguidas de ceros.'],
      ['level-3', 3, 'Dividendo de dos cifras seguidas de tres o cuatro ceros.'],
    ],
  },
  grade4_div_zeros_sequence: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['one-digit-fact', 1, 'Secuencia a partir de una división básica de una cifra.'],
      ['two-digit-fact', 2, 'Secuencia a partir de una división básica de dos cifras.'],
    ],
  },
  grade4_div_remove_zeros: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['one-zero', 2, 'Quitar un cero al dividendo y al divisor.'],
      ['two-zeros', 3, 'Quitar dos ceros al dividendo y al divisor.'],
    ],
  },
  grade4_div_tens_divisor: {
    questions: { main: '¿Cuál es el cociente?' },
    cases: [
      ['tens-divisor', 2, 'Divisor múltiplo de 10.'],
      ['hundreds-divisor', 3, 'Divisor múltiplo de 100.'],
    ],
  },
  grade4_div_zeros_story: {
    questions: {
      main: 'Se reparten {amount} hojas en {divisor} paquetes iguales. ¿Cuántas hojas tiene cada paquete?',
      juice:
        'Una fábrica envasa {amount} litros de jugo en {divisor} tanques iguales. ¿Cuántos litros lleva cada tanque?',
    },
    cases: [
      ['level-1:sheets', 1, 'Reparto de centenas con una división básica de una cifra.'],
      ['level-1:juice', 1, 'Reparto de centenas con una división básica de una cifra.', 'juice'],
      ['level-2:sheets', 2, 'Reparto de centenas con una división básica de dos cifras.'],
      ['level-2:juice', 2, 'Reparto de centenas con una división básica de dos cifras.', 'juice'],
      ['level-3:sheets', 3, 'Reparto de millares.'],
      ['level-3:juice', 3, 'Reparto de millares.', 'juice'],
    ],
  },

  // Averages
  grade4_div_average: {
    questions: { main: '¿Cuál es el promedio de estos números?' },
    cases: [
      ['three-values', 1, 'Promedio de tres números menores que 20.'],
      ['four-values', 2, 'Promedio de cuatro números menores que 30.'],
      ['five-tens', 3, 'Promedio de cinco decenas completas.'],
    ],
  },
  grade4_div_average_story: {
    questions: {
      main: 'Luis leyó estas páginas en {days} días. ¿Cuántas páginas leyó en promedio cada día?',
      points: 'Estos son los puntos que anotó un equipo en {days} juegos. ¿Cuántos puntos anotó en promedio por juego?',
    },
    cases: [
      ['three-days:pages', 1, 'Promedio diario de tres días.'],
      ['three-days:points', 1, 'Promedio diario de tres días.', 'points'],
      ['four-days:pages', 2, 'Promedio diario de cuatro días.'],
      ['four-days:points', 2, 'Promedio diario de cuatro días.', 'points'],
    ],
  },
  grade4_div_average_operation: {
    questions: { main: '¿Cómo se calcula el promedio de estos números?' },
    cases: [
      ['three-values', 1, 'Operación para el promedio de tres datos.'],
      ['four-values', 2, 'Operación para el promedio de cuatro datos.'],
    ],
  },
  grade4_div_compare_averages: {
    questions: {
      main: 'Estos son los vasos de jugo que vendieron Daniel, Rosa y Tomás en 3 días. ¿Quién tiene el mayor promedio?',
      grades: 'Estas son las notas de Daniel, Rosa y Tomás en 3 pruebas. ¿Quién tiene el mayor promedio?',
    },
    cases: [
      ['small:juice-sales', 2, 'Tabla de tres niños y tres días, números de una o dos cifras.'],
      ['small:grades', 2, 'Tabla de tres niños y tres pruebas, notas de 4 a 10.', 'grades'],
      ['two-digit:juice-sales', 3, 'Tabla de tres niños y tres días, números entre 38 y 50.'],
    ],
  },
  grade4_div_average_missing: {
    questions: { main: 'El promedio de estos números es {average}. ¿Qué número falta?' },
    cases: [['three-values', 3, 'Dato que falta conociendo el promedio de tres números.']],
  },
} satisfies Record<string, ModelWording>;
