/** Grade 3 questions on natural numbers up to 10 000, length, money and data. */
import type { ModelWording } from '../model-wording';

/**
 * Five models point at this one object: adding and subtracting multiples, multiplying by 10,
 * multiplying by 100, and dividing. They can share it because the sentence names no operation and
 * has no placeholder, so it fits 300 + 400 as well as 6 × 100. A change to the text reaches all
 * five at once. A model that needs its own wording should get its own `questions` object, since
 * writing to this one would alter the other four too.
 */
const mental = { main: 'Calcula mentalmente.' };
/**
 * Used by `grade3_nat_missing_multiple`, whose three cases leave different terms of a calculation
 * blank. The text says neither which operation it is nor where the gap stands, so it holds for a
 * missing addend and a missing subtrahend alike. In 30 + ? = 80 the answer is 80 − 30 = 50, and in
 * 900 − ? = 400 it is 900 − 400 = 500. Naming the operation here would make the sentence wrong for
 * some of the cases.
 */
const missingNumber = { main: '¿Qué número falta?' };
/**
 * Going to the smaller unit means multiplying, because more of the small units are needed for the
 * same length. The cases of `grade3_nat_to_smaller` are graded by that factor: 4 cm gives 4 × 10 =
 * 40 mm, 3 m gives 3 × 100 = 300 cm, and 2 km gives 2 × 1000 = 2000 m. The text names no unit, so
 * one sentence covers all three factors.
 */
const toSmallerUnit = { main: 'Convierte a la unidad menor. ¿Qué número falta?' };
/**
 * The inverse of `toSmallerUnit`: here the number is divided by 10, 100 or 1000, so 300 cm becomes
 * 300 ÷ 100 = 3 m. The answer is a whole number only when the starting amount is a multiple of the
 * factor. The two sentences differ in a single word, "mayor" against "menor", and swapping them
 * would ask for the opposite conversion while still reading correctly.
 */
const toLargerUnit = { main: 'Convierte a la unidad mayor. ¿Qué número falta?' };

export const naturalNumbersWording = {
  // Counting with multiples
  grade3_nat_multiples_line: {
    questions: { main: '¿Qué número falta en la recta numérica?' },
    cases: [
      ['tens', 1, 'Contar de 10 en 10 en la recta.'],
      ['hundreds', 2, 'Contar de 100 en 100 en la recta.'],
      ['thousands', 3, 'Contar de 1000 en 1000 en la recta.'],
    ],
  },
  grade3_nat_next_multiple: {
    questions: { main: '¿Qué número sigue?' },
    cases: [
      ['hundreds', 1, 'Seguir de 100 en 100.'],
      ['thousands', 2, 'Seguir de 1000 en 1000.'],
      ['cross-thousand', 3, 'Seguir de 100 en 100 hasta llegar a un millar completo.'],
    ],
  },
  grade3_nat_regroup: {
    questions: { main: 'Completa la igualdad. ¿Qué número falta?' },
    cases: [
      ['ten-in-next', 1, 'Decir cuántas unidades de un orden forman una del siguiente.'],
      ['tens-hundreds', 2, 'Cambiar decenas por centenas o centenas por decenas.'],
      ['thousands-hundreds', 3, 'Cambiar millares por centenas o centenas por millares.'],
    ],
  },
  grade3_nat_which_multiple: {
    questions: { main: '¿Cuál de estos números es múltiplo de {baseText}?' },
    cases: [
      ['of-ten', 1, 'Reconocer un múltiplo de 10.'],
      ['of-hundred', 2, 'Reconocer un múltiplo de 100.'],
      ['of-thousand', 3, 'Reconocer un múltiplo de 1000.'],
    ],
  },

  // Place value
  grade3_nat_compose: {
    questions: { main: '¿Qué número se forma con esta suma?' },
    cases: [
      ['three', 1, 'Formar un número de tres cifras.'],
      ['four', 2, 'Formar un número de cuatro cifras.'],
      ['zero', 3, 'Formar un número de cuatro cifras con ceros.'],
    ],
  },
  grade3_nat_decompose: {
    questions: { main: '¿Cómo se descompone este número?' },
    cases: [
      ['three', 1, 'Descomponer un número de tres cifras.'],
      ['four', 2, 'Descomponer un número de cuatro cifras.'],
      ['zero', 3, 'Descomponer un número de cuatro cifras con ceros.'],
    ],
  },
  grade3_nat_digit_value: {
    questions: { main: '¿Qué cantidad representa la cifra destacada?' },
    cases: [
      ['three', 1, 'Hallar el valor de una cifra en un número de tres cifras.'],
      ['four', 2, 'Hallar el valor de una cifra en un número de cuatro cifras.'],
      ['zero', 3, 'Hallar el valor de una cifra en un número con ceros.'],
    ],
  },
  grade3_nat_words_to_number: {
    questions: { main: '¿Cómo se escribe este número con cifras?' },
    cases: [
      ['three', 1, 'Escribir un número de tres cifras.'],
      ['four', 2, 'Escribir un número de cuatro cifras.'],
      ['zero', 3, 'Escribir un número de cuatro cifras con ceros.'],
    ],
  },

  // Order and comparison
  grade3_nat_neighbors: {
    questions: { main: '¿Cuáles son el antecesor y el sucesor de este número?' },
    cases: [
      ['inside', 1, 'Los tres números están en la misma decena.'],
      ['cross-ten', 2, 'El antecesor o el sucesor está en otra decena.'],
      ['cross-thousand', 3, 'El antecesor o el sucesor está en otro millar.'],
    ],
  },
  grade3_nat_compare: {
    questions: { main: '¿Qué signo completa la comparación?' },
    cases: [
      ['different-places', 1, 'Comparar números con distinta cantidad de cifras.'],
      ['same-places', 2, 'Comparar números de cuatro cifras con centenas o millares distintos.'],
      ['close', 3, 'Comparar números de cuatro cifras muy cercanos o iguales.'],
    ],
  },
  grade3_nat_order: {
    questions: { main: 'Ordena los números de menor a mayor.' },
    cases: [
      ['different-places', 1, 'Ordenar números de tres y de cuatro cifras.'],
      ['same-thousands', 2, 'Ordenar números con los mismos millares.'],
      ['same-digits', 3, 'Ordenar números formados con las mismas cifras.'],
    ],
  },
  grade3_nat_greatest: {
    questions: { main: '¿Cuál es el número mayor?' },
    cases: [
      ['three', 1, 'Elegir el mayor de cuatro números de tres cifras.'],
      ['four', 2, 'Elegir el mayor de cuatro números de cuatro cifras.'],
      ['same-digits', 3, 'Elegir el mayor de cuatro números formados con las mismas cifras.'],
    ],
  },

  // Patterns
  grade3_nat_sequence_missing: {
    questions: { main: '¿Qué número falta en la secuencia?' },
    cases: [
      ['add-small', 1, 'La secuencia aumenta de 2 en 2, de 5 en 5 o de 10 en 10.'],
      ['add-large', 2, 'La secuencia aumenta de 50 en 50, de 100 en 100 o de 1000 en 1000.'],
      ['descending', 3, 'La secuencia disminuye.'],
    ],
  },
  grade3_nat_sequence_rule: {
    questions: { main: '¿Qué regla sigue la secuencia?' },
    cases: [
      ['add', 1, 'La regla es sumar 2, 5 o 10.'],
      ['subtract', 2, 'La regla es restar 5, 10 o 100.'],
      ['large', 3, 'La regla es sumar 25, 250 o 500.'],
    ],
  },
  grade3_nat_shape_next: {
    questions: { main: '¿Qué figura sigue?' },
    cases: [
      ['ab', 1, 'Se repiten dos figuras.'],
      ['abc', 2, 'Se repiten tres figuras distintas.'],
      ['aab', 3, 'Se repiten tres figuras, dos de ellas iguales.'],
    ],
  },
  grade3_nat_term_position: {
    questions: { main: '¿Qué número ocupa el lugar {position} de la secuencia?' },
    cases: [
      ['small', 1, 'La secuencia aumenta de 2 en 2 hasta de 5 en 5.'],
      ['tens', 2, 'La secuencia aumenta de 10 en 10, de 20 en 20 o de 50 en 50.'],
      ['hundreds', 3, 'La secuencia aumenta de 100 en 100 o de 250 en 250.'],
    ],
  },

  // Rounding
  grade3_nat_round_hundred: {
    questions: { main: 'Redondea el número a múltiplos de 100.' },
    cases: [
      ['clear', 1, 'Redondear un número de tres cifras que no está en la mitad.'],
      ['five', 2, 'Redondear un número de tres cifras con 5 decenas.'],
      ['four-digit', 3, 'Redondear un número de cuatro cifras.'],
    ],
  },
  grade3_nat_round_thousand: {
    questions: { main: 'Redondea el número a múltiplos de 1\u00a0000.' },
    cases: [
      ['clear', 1, 'Redondear un número que no está en la mitad.'],
      ['five', 2, 'Redondear un número con 5 centenas.'],
      ['cross', 3, 'Redondear un número que llega a 10000.'],
    ],
  },
  grade3_nat_rounds_to: {
    questions: { main: '¿Qué número da {targetText} al redondearlo a múltiplos de {baseText}?' },
    cases: [
      ['hundred', 1, 'Buscar un número que se redondea a una centena menor que 1000.'],
      ['hundred-four', 2, 'Buscar un número que se redondea a una centena mayor que 1000.'],
      ['thousand', 3, 'Buscar un número que se redondea a un millar.'],
    ],
  },
  grade3_nat_nearest_line: {
    questions: { main: '¿A qué múltiplo de {baseText} se redondea el número marcado?' },
    cases: [
      ['hundreds', 1, 'Redondear a centenas con ayuda de la recta.'],
      ['half', 2, 'Redondear a centenas un número que está en la mitad.'],
      ['thousands', 3, 'Redondear a millares con ayuda de la recta.'],
    ],
  },

  // Calculating with zeros
  grade3_nat_add_multiples: {
    questions: mental,
    cases: [
      ['tens', 1, 'Sumar decenas completas.'],
      ['hundreds', 2, 'Sumar centenas completas.'],
      ['thousands', 3, 'Sumar millares completos.'],
    ],
  },
  grade3_nat_subtract_multiples: {
    questions: mental,
    cases: [
      ['tens', 1, 'Restar decenas completas.'],
      ['hundreds', 2, 'Restar centenas completas.'],
      ['thousands', 3, 'Restar millares completos.'],
    ],
  },
  grade3_nat_missing_multiple: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Hallar el sumando que falta con decenas completas.'],
      ['subtract', 2, 'Hallar el sustraendo que falta con centenas completas.'],
      ['thousands', 3, 'Hallar el número que falta con millares completos.'],
    ],
  },
  grade3_nat_zeros_story: {
    questions: {
      paper: 'En un paquete hay {aText} hojas de papel y en otro hay {bText}. ¿Cuántas hojas hay en total?',
      seeds:
        'Una familia sembró {aText} semillas por la mañana y {bText} por la tarde. ¿Cuántas semillas sembró en total?',
      warehouse: 'En un almacén había {aText} sacos de arroz y se llevaron {bText}. ¿Cuántos sacos quedan?',
      bike: 'Una bicicleta cuesta {aText} pesos y Diego ya tiene {bText}. ¿Cuántos pesos le faltan?',
      bricks: 'Una pared tiene {aText} ladrillos y otra tiene {bText}. ¿Cuántos ladrillos más tiene la primera?',
      water: 'Un tanque tiene {aText} litros de agua y otro tiene {bText}. ¿Cuántos litros más tiene el primero?',
    },
    cases: [
      ['paper', 1, 'Sumar las hojas de dos paquetes.'],
      ['seeds', 1, 'Sumar las semillas de la mañana y de la tarde.'],
      ['warehouse', 2, 'Restar los sacos que se llevaron.'],
      ['bike', 2, 'Restar para saber cuánto dinero falta.'],
      ['bricks', 3, 'Comparar los ladrillos de dos paredes.'],
      ['water', 3, 'Comparar el agua de dos tanques.'],
    ],
  },

  // Multiplying and dividing by 10 and 100
  grade3_nat_times_ten: {
    questions: mental,
    cases: [
      ['one-digit', 1, 'Multiplicar por 10 un número de una cifra.'],
      ['two-digit', 2, 'Multiplicar por 10 un número de dos cifras.'],
      ['three-digit', 3, 'Multiplicar por 10 un número de tres cifras.'],
    ],
  },
  grade3_nat_times_hundred: {
    questions: mental,
    cases: [
      ['one-digit', 1, 'Multiplicar por 100 un número de una cifra.'],
      ['two-digit', 2, 'Multiplicar por 100 un número de dos cifras.'],
      ['round', 3, 'Multiplicar por 100 un número que termina en cero.'],
    ],
  },
  grade3_nat_divide: {
    questions: mental,
    cases: [
      ['ten', 1, 'Dividir entre 10 un número de hasta tres cifras.'],
      ['hundred', 2, 'Dividir entre 100.'],
      ['four-digit', 3, 'Dividir entre 10 o entre 100 un número de cuatro cifras.'],
    ],
  },
  grade3_nat_divisible: {
    questions: { main: '¿Cuál de estos números es divisible por {divisorText}?' },
    cases: [
      ['ten', 1, 'Reconocer un número divisible por 10.'],
      ['hundred', 2, 'Reconocer un número divisible por 100.'],
      ['tricky', 3, 'Reconocer un número divisible por 100 entre otros con ceros.'],
    ],
  },

  // Length
  grade3_nat_to_smaller: {
    questions: toSmallerUnit,
    cases: [
      ['times-ten', 1, 'La unidad mayor tiene 10 de las menores.'],
      ['times-hundred', 2, 'La unidad mayor tiene 100 de las menores.'],
      ['times-thousand', 3, 'La unidad mayor tiene 1000 de las menores.'],
    ],
  },
  grade3_nat_to_larger: {
    questions: toLargerUnit,
    cases: [
      ['ten', 1, 'Con 10 de las unidades menores se forma una mayor.'],
      ['hundred', 2, 'Con 100 de las unidades menores se forma una mayor.'],
      ['thousand', 3, 'Con 1000 de las unidades menores se forma una mayor.'],
    ],
  },
  grade3_nat_two_units: {
    questions: { main: '¿Cuántos {unitName} son?' },
    cases: [
      ['cm-mm', 1, 'Pasar centímetros y milímetros a milímetros.'],
      ['m-cm', 2, 'Pasar metros y centímetros a centímetros.'],
      ['m-cm-zero', 3, 'Pasar metros y menos de 10 centímetros a centímetros.'],
    ],
  },
  grade3_nat_split_units: {
    questions: { main: '¿Cómo se escribe esta longitud con dos unidades?' },
    cases: [
      ['mm', 1, 'Pasar milímetros a centímetros y milímetros.'],
      ['cm', 2, 'Pasar centímetros a metros y centímetros.'],
      ['cm-zero', 3, 'Pasar centímetros a metros y menos de 10 centímetros.'],
    ],
  },

  // Money
  grade3_nat_cents_to_pesos: {
    questions: { main: '¿Cuánto es en pesos y centavos?' },
    cases: [
      ['one-peso', 1, 'Cantidades entre uno y dos pesos.'],
      ['pesos', 2, 'Cantidades de varios pesos.'],
      ['zero', 3, 'Cantidades de varios pesos con menos de 10 centavos.'],
    ],
  },
  grade3_nat_pesos_to_cents: {
    questions: { main: '¿Cuántos centavos son?' },
    cases: [
      ['one-peso', 1, 'Cantidades entre uno y dos pesos.'],
      ['pesos', 2, 'Cantidades de varios pesos.'],
      ['zero', 3, 'Cantidades de varios pesos con menos de 10 centavos.'],
    ],
  },
  grade3_nat_compare_money: {
    questions: { main: '¿Cuál es la mayor cantidad de dinero?' },
    cases: [
      ['same-format', 1, 'Comparar cantidades escritas en pesos y centavos.'],
      ['mixed', 2, 'Comparar cantidades escritas de dos formas.'],
      ['close', 3, 'Comparar cantidades cercanas escritas de dos formas.'],
    ],
  },
  grade3_nat_money_story: {
    questions: {
      postcard: 'Una postal cuesta {aText} centavos y un lápiz cuesta {bText}. ¿Cuánto cuestan las dos cosas juntas?',
      banks: 'En una alcancía hay {aText} centavos y en otra hay {bText}. ¿Cuánto dinero hay en total?',
      bus: 'El pasaje del autobús cuesta {aText} centavos y pagas con un peso. ¿Cuánto te devuelven?',
      piggy: 'En tu alcancía hay {aText} centavos. ¿Cuánto te falta para tener un peso?',
      gift: 'Para comprar un regalo, Ana pone {aText} centavos y Luis pone {bText}. ¿Cuánto dinero reúnen?',
      savings: 'Ayer ahorraste {aText} centavos y hoy {bText}. ¿Cuánto ahorraste en total?',
    },
    cases: [
      ['postcard', 1, 'Sumar dos precios sin pasar de un peso.'],
      ['banks', 1, 'Sumar el dinero de dos alcancías sin pasar de un peso.'],
      ['bus', 2, 'Hallar el vuelto de un peso.'],
      ['piggy', 2, 'Hallar lo que falta para un peso.'],
      ['gift', 3, 'Sumar dos cantidades que pasan de un peso.'],
      ['savings', 3, 'Sumar dos ahorros que pasan de un peso.'],
    ],
  },

  // Tables and charts
  grade3_nat_read_value: {
    questions: { main: '¿{howMany} hay {labelPhrase}?' },
    cases: [
      ['table', 1, 'Leer un dato en una tabla.'],
      ['pictogram', 2, 'Leer un dato en un pictograma.'],
      ['bars', 3, 'Leer un dato en un gráfico de barras.'],
    ],
  },
  grade3_nat_compare_values: {
    questions: { main: '¿{howMany} más hay {labelPhrase} que {otherPhrase}?' },
    cases: [
      ['table', 1, 'Comparar dos datos de una tabla.'],
      ['pictogram', 2, 'Comparar dos datos de un pictograma.'],
      ['bars', 3, 'Comparar dos datos de un gráfico de barras.'],
    ],
  },
  grade3_nat_total_values: {
    questions: { main: '¿{howMany} hay en total?' },
    cases: [
      ['table', 1, 'Sumar los datos de una tabla.'],
      ['pictogram', 2, 'Sumar los datos de un pictograma.'],
      ['bars', 3, 'Sumar los datos de un gráfico de barras.'],
    ],
  },
  grade3_nat_most: {
    questions: { main: '¿En qué {container} hay más {thing}?' },
    cases: [
      ['table', 1, 'Buscar el dato mayor de una tabla.'],
      ['pictogram', 2, 'Buscar el dato mayor de un pictograma.'],
      ['bars', 3, 'Buscar el dato mayor de un gráfico de barras.'],
    ],
  },

  // Stories with two questions
  grade3_nat_two_join: {
    questions: {
      aquarium:
        'En un acuario hay {a} peces rojos y {b} amarillos. Llegan {c} rojos y {d} amarillos más. ¿Cuántos peces de cada color hay ahora?',
      garden:
        'En la huerta recogieron {a} lechugas y {b} tomates. Después recogieron {c} lechugas y {d} tomates más. ¿Cuántas lechugas y cuántos tomates recogieron en total?',
    },
    cases: [
      ['aquarium', 1, 'Sumar los peces que llegan de cada color.'],
      ['garden', 1, 'Sumar las lechugas y los tomates que se recogen después.'],
    ],
  },
  grade3_nat_two_remove: {
    questions: {
      store:
        'En una tienda hay {a} camisas y {b} pantalones. Se venden {c} camisas y {d} pantalones. ¿Cuántas camisas y cuántos pantalones quedan?',
      school:
        'En la escuela hay {a} lápices y {b} libretas. Se reparten {c} lápices y {d} libretas. ¿Cuántos lápices y cuántas libretas quedan?',
    },
    cases: [
      ['store', 2, 'Restar las camisas y los pantalones que se venden.'],
      ['school', 2, 'Restar los lápices y las libretas que se reparten.'],
    ],
  },
  grade3_nat_two_mixed: {
    questions: {
      train:
        'En un tren, el vagón A lleva {a} sacos y el vagón B lleva {b}. Bajan {c} sacos del A y suben {d} al B. ¿Cuántos sacos lleva ahora cada vagón?',
      farm: 'En una granja hay {a} gallinas y {b} patos. Se venden {c} gallinas y llegan {d} patos más. ¿Cuántas gallinas y cuántos patos hay ahora?',
    },
    cases: [
      ['train', 3, 'Restar los sacos que bajan y sumar los que suben.'],
      ['farm', 3, 'Restar las gallinas que se venden y sumar los patos que llegan.'],
    ],
  },
} satisfies Record<string, ModelWording>;
