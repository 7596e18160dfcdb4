/** The questions of grade 2: numbers and calculation up to 100, length, the clock and the calendar. */
import { gradeWording } from './model-wording';

const result = { main: '¿Cuál es el resultado?' };
const missingNumber = { main: '¿Qué número falta?' };

export const grade2ExerciseConfig = gradeWording(2, {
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
});
