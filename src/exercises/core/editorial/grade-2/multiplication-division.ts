/** Grade 2 questions on equal groups, tables, length, the clock and the calendar. */
import type { ModelWording } from '../model-wording';

/**
 * Six models share this object: the two plain tables of multiplying and dividing, and the four
 * that add or subtract afterwards. The text gives no hint about the order of operations, which is
 * what the cases named second exercise: in 4 + 2 × 3 the product comes first, giving 4 + 6 = 10
 * and not 18. The constant is local to this module, so rewording it leaves the addition and
 * subtraction questions of the grade unchanged, although they use the same sentence.
 */
const result = { main: '¿Cuál es el resultado?' };
/**
 * Used by four models of two different kinds: the missing factor or dividend, and the conversions
 * of length. It must therefore stay free of any word about units or operations. The gap can be the
 * 20 in 20 : 5 = 4, or the 30 in 3 m = 30 dm. For conversions the direction comes from the case
 * id, as m-dm goes from metres to decimetres and cm-dm from centimetres to decimetres.
 */
const missingNumber = { main: '¿Qué número falta?' };

/**
 * Case ids have meaning only inside their model: small is 2 or 3 groups of up to 3 objects in
 * grade2_md_count_total, but a factor from 1 to 5 in grade2_md_multiply. Limits of related models
 * agree: 3 × 3, 4 × 5 and 5 × 5 give the 9, 20 and 25 objects of grade2_md_share. Slots change
 * role between stories: {a} counts the groups in grade2_md_times_story, but is the total in the
 * sharing and grouping ones, so 4 plates of 5 make 20, while 20 sweets for 5 children give 4 each.
 * Levels may repeat or start at 2.
 */
export const multiplicationDivisionWording = {
  // Equal groups
  grade2_md_count_total: {
    questions: { main: '¿Cuántos objetos hay en total?' },
    cases: [
      ['small', 1, 'Contar 2 o 3 grupos de hasta 3 objetos.'],
      ['medium', 2, 'Contar de 2 a 4 grupos de 4 o 5 objetos.'],
      ['large', 3, 'Contar 4 o 5 grupos de 4 o 5 objetos.'],
    ],
  },
  grade2_md_which_product: {
    questions: { main: '¿Qué cálculo da el total de objetos?' },
    cases: [
      ['small', 1, 'Reconocer la multiplicación de 2 o 3 grupos de hasta 3 objetos.'],
      ['medium', 2, 'Reconocer la multiplicación de 2 a 4 grupos de 4 o 5 objetos.'],
      ['large', 3, 'Reconocer la multiplicación de 4 o 5 grupos de 4 o 5 objetos.'],
    ],
  },
  grade2_md_repeated_sum: {
    questions: { main: '¿Qué suma es igual a esta multiplicación?' },
    cases: [
      ['small', 1, 'Escribir como suma una multiplicación de factores hasta 3.'],
      ['medium', 2, 'Escribir como suma de 2 a 4 veces el 4 o el 5.'],
      ['large', 3, 'Escribir como suma 4 o 5 veces el 4 o el 5.'],
    ],
  },
  grade2_md_share: {
    questions: { main: 'Reparte {cosas} por igual en {recipientes}. ¿{cuantos} van en cada {recipiente}?' },
    cases: [
      ['small', 1, 'Repartir hasta 9 objetos en 2 o 3 partes iguales.'],
      ['medium', 2, 'Repartir hasta 20 objetos en 2 a 4 partes iguales.'],
      ['large', 3, 'Repartir hasta 25 objetos en 4 o 5 partes iguales.'],
    ],
  },

  // Multiplication tables
  grade2_md_multiply: {
    questions: result,
    cases: [
      ['small', 1, 'Multiplicar por un número de 1 a 5.'],
      ['large', 2, 'Multiplicar por un número de 6 a 10.'],
    ],
  },
  grade2_md_divide: {
    questions: result,
    cases: [
      ['small', 1, 'Dividir con un resultado de hasta 5.'],
      ['large', 2, 'Dividir con un resultado mayor que 5.'],
    ],
  },
  grade2_md_missing_factor: {
    questions: missingNumber,
    cases: [
      ['small', 2, 'Hallar el factor que falta, de 1 a 5.'],
      ['large', 3, 'Hallar el factor que falta, de 6 a 10.'],
    ],
  },
  grade2_md_missing_dividend: {
    questions: missingNumber,
    cases: [
      ['small', 2, 'Hallar el número que se divide cuando el resultado es de hasta 5.'],
      ['large', 3, 'Hallar el número que se divide cuando el resultado es mayor que 5.'],
    ],
  },
  grade2_md_divisible: {
    questions: { main: '¿Cuál de estos números es divisible por {divisor}?' },
    cases: [
      ['easy', 1, 'Reconocer un número divisible por 2, 5 o 10.'],
      ['medium', 2, 'Reconocer un número divisible por 3 o 4.'],
      ['hard', 3, 'Reconocer un número mayor divisible por 3, 4 o 5.'],
    ],
  },

  // Order of operations
  grade2_md_multiply_add: {
    questions: result,
    cases: [
      ['small', 1, 'Multiplicar números pequeños y después sumar.'],
      ['large', 2, 'Multiplicar números mayores y después sumar.'],
      ['second', 3, 'Sumar cuando la multiplicación está en segundo lugar.'],
    ],
  },
  grade2_md_divide_add: {
    questions: result,
    cases: [
      ['small', 1, 'Dividir números pequeños y después sumar.'],
      ['large', 2, 'Dividir números mayores y después sumar.'],
      ['second', 3, 'Sumar cuando la división está en segundo lugar.'],
    ],
  },
  grade2_md_multiply_subtract: {
    questions: result,
    cases: [
      ['small', 2, 'Multiplicar números pequeños y después restar.'],
      ['large', 3, 'Multiplicar números mayores y después restar.'],
      ['second', 3, 'Restar cuando la multiplicación está en segundo lugar.'],
    ],
  },
  grade2_md_divide_subtract: {
    questions: result,
    cases: [
      ['small', 2, 'Dividir números pequeños y después restar.'],
      ['large', 3, 'Dividir números mayores y después restar.'],
      ['second', 3, 'Restar cuando la división está en segundo lugar.'],
    ],
  },

  // Stories of multiplying and dividing
  grade2_md_times_story: {
    questions: {
      platos: 'Hay {a} platos con {b} galletas cada uno. ¿Cuántas galletas hay en total?',
      cajas: 'Hay {a} cajas con {b} lápices cada una. ¿Cuántos lápices hay en total?',
    },
    cases: [
      ['platos', 1, 'Multiplicar los platos por las galletas de cada uno.'],
      ['cajas', 1, 'Multiplicar las cajas por los lápices de cada una.'],
    ],
  },
  grade2_md_share_story: {
    questions: {
      reparto: 'Se reparten {a} caramelos por igual entre {b} niños. ¿Cuántos caramelos recibe cada niño?',
      jarrones: 'Rosa reparte {a} flores por igual en {b} jarrones. ¿Cuántas flores pone en cada jarrón?',
    },
    cases: [
      ['reparto', 2, 'Repartir caramelos por igual entre varios niños.'],
      ['jarrones', 2, 'Repartir flores por igual en varios jarrones.'],
    ],
  },
  grade2_md_groups_story: {
    questions: {
      huevos: 'Hay {a} huevos y en cada caja caben {b}. ¿Cuántas cajas se llenan?',
      equipos: 'En el patio hay {a} niños y forman equipos de {b}. ¿Cuántos equipos forman?',
    },
    cases: [
      ['huevos', 3, 'Hallar cuántas cajas se llenan con los huevos.'],
      ['equipos', 3, 'Hallar cuántos equipos iguales se forman.'],
    ],
  },

  // Length
  grade2_md_to_smaller: {
    questions: missingNumber,
    cases: [
      ['m-dm', 1, 'Convertir metros a decímetros.'],
      ['dm-cm', 2, 'Convertir decímetros a centímetros.'],
      ['m-cm', 3, 'Convertir un metro a centímetros.'],
    ],
  },
  grade2_md_to_larger: {
    questions: missingNumber,
    cases: [
      ['cm-dm', 1, 'Convertir centímetros a decímetros.'],
      ['dm-m', 2, 'Convertir decímetros a metros.'],
      ['cm-m', 3, 'Convertir 100 centímetros a metros.'],
    ],
  },
  grade2_md_measure: {
    questions: { main: '¿Cuánto mide la línea negra?' },
    cases: [
      ['from-zero', 1, 'Medir una línea que empieza en el cero de la regla.'],
      ['from-other', 2, 'Medir una línea que empieza en 1, 2 o 3.'],
      ['far-start', 3, 'Medir una línea que empieza en 4, 5 o 6.'],
    ],
  },

  // The clock
  grade2_md_read_hour: {
    questions: { main: '¿Qué hora marca el reloj?' },
    cases: [
      ['oclock', 1, 'Leer una hora en punto.'],
      ['quarter', 2, 'Leer una hora con 15, 30 o 45 minutos.'],
      ['five', 3, 'Leer una hora contando los minutos de 5 en 5.'],
    ],
  },
  grade2_md_hour_later: {
    questions: { main: '¿Qué hora marcará el reloj dentro de una hora?' },
    cases: [
      ['oclock', 1, 'Hallar la hora siguiente a una hora en punto.'],
      ['minutes', 2, 'Hallar la hora siguiente cuando hay minutos.'],
      ['noon', 3, 'Hallar la hora siguiente a las 12.'],
    ],
  },
  grade2_md_hours_passed: {
    questions: { main: '¿Cuánto tiempo pasó entre el primer reloj y el segundo?' },
    cases: [
      ['few', 1, 'Contar hasta 3 horas entre dos horas en punto.'],
      ['more', 2, 'Contar de 4 a 6 horas entre dos horas en punto.'],
      ['with-minutes', 3, 'Contar las horas cuando los dos relojes marcan minutos.'],
    ],
  },

  // The calendar
  grade2_md_weekday_of: {
    questions: { main: '¿Qué día de la semana es el {day} de {mes}?' },
    cases: [
      ['first-week', 1, 'Buscar uno de los primeros 7 días del mes.'],
      ['any', 2, 'Buscar un día de la mitad del mes.'],
      ['last-week', 3, 'Buscar uno de los últimos 7 días del mes.'],
    ],
  },
  grade2_md_days_until: {
    questions: { main: 'Hoy es {today} de {mes}. ¿Cuántos días faltan para el {day} de {mes}?' },
    cases: [
      ['same-week', 1, 'Contar los días que faltan para una fecha cercana.'],
      ['next-week', 2, 'Contar de 7 a 10 días.'],
      ['far', 3, 'Contar de 11 a 15 días.'],
    ],
  },
  grade2_md_week_later: {
    questions: {
      'plus-seven': 'Hoy es {today} de {mes}. ¿Qué fecha será dentro de una semana?',
      'minus-seven': 'Hoy es {today} de {mes}. ¿Qué fecha fue hace una semana?',
      'two-weeks': 'Hoy es {today} de {mes}. ¿Qué fecha será dentro de dos semanas?',
    },
    cases: [
      ['plus-seven', 1, 'Hallar la fecha de una semana después.'],
      ['minus-seven', 2, 'Hallar la fecha de una semana antes.'],
      ['two-weeks', 3, 'Hallar la fecha de dos semanas después.'],
    ],
  },
} satisfies Record<string, ModelWording>;
