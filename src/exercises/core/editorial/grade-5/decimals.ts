/*
 * Holds the Spanish wording and the graded cases for decimal numbers, from writing and reading
 * them through comparison to the four operations. Everything is static data: a map from model id
 * to question texts and case rows, which the grade 5 configuration merges with the other topics.
 * Questions that several models ask in the same words are kept as shared objects at the top, so
 * those models change together. Most texts leave out the numbers, and the few with placeholders,
 * such as the stories, need values under exactly those names.
 */
import type { ModelWording } from '../model-wording';

/**
 * A whole questions object, not just a text, so a model takes it as it stands and gets the single
 * key main. Both addition models use it, for equal and for different numbers of decimal places.
 * Their difference lies in the cases alone: 0,4 + 0,25 = 0,65 needs no regrouping, while 0,8 +
 * 0,25 = 1,05 does.
 */
const whichSum = { main: '¿Cuál es la suma?' };
/**
 * Shared by the three multiplication models: by a natural number, by a decimal and by a power of
 * ten. The wording has to fit all three, so it mentions neither the kind of factor nor the moving
 * of the comma. A text for one of them needs its own object, since an edit here reaches the other
 * two.
 */
const whichProduct = { main: '¿Cuál es el producto?' };
/**
 * Used for two different gaps: a change of order, as in 3 tenths making 30 hundredths, and a
 * missing amount up to 1 or another natural number, as in 0,7 needing 0,3 to reach 1. The text
 * names neither, so the expression shown with it has to make clear what is missing.
 */
const missingNumber = { main: '¿Qué número falta?' };

export const decimalsWording = {
  // What decimals say
  grade5_dec_fraction_to_decimal: {
    questions: { main: 'Escribe la fracción decimal en notación decimal.' },
    cases: [
      ['tenths', 1, 'Escribir décimas con coma.'],
      ['hundredths', 2, 'Escribir centésimas con coma.'],
      ['thousandths', 3, 'Escribir milésimas con coma.'],
    ],
  },
  grade5_dec_decimal_to_fraction: {
    questions: { main: 'Escribe la expresión decimal como fracción decimal, sin simplificar.' },
    cases: [
      ['tenths', 1, 'Escribir décimas como fracción.'],
      ['hundredths', 2, 'Escribir centésimas como fracción.'],
      ['thousandths', 3, 'Escribir milésimas como fracción.'],
    ],
  },
  grade5_dec_place_digit: {
    questions: { main: '¿Qué cifra ocupa el lugar de {placeName}?' },
    cases: [
      ['tenths', 1, 'Reconocer la cifra de las décimas.'],
      ['hundredths', 2, 'Reconocer la cifra de las centésimas.'],
      ['thousandths', 3, 'Reconocer la cifra de las milésimas.'],
    ],
  },
  grade5_dec_reading: {
    questions: { main: '¿Cómo se lee esta expresión decimal?' },
    cases: [
      ['no-whole', 1, 'Leer una expresión decimal menor que 1.'],
      ['with-whole', 2, 'Leer una expresión decimal mayor que 1.'],
    ],
  },
  grade5_dec_relation: {
    questions: missingNumber,
    cases: [
      ['tenths-hundredths', 2, 'Cambiar décimas por centésimas.'],
      ['mixed-orders', 3, 'Contar las milésimas de una expresión decimal.'],
    ],
  },

  // Comparing and ordering
  grade5_dec_compare: {
    questions: { main: '¿Qué signo completa la comparación?' },
    cases: [
      ['different-whole', 1, 'Comparar con partes enteras diferentes.'],
      ['different-length', 2, 'Comparar con cantidades diferentes de cifras.'],
      ['equal-zeros', 2, 'Reconocer que los ceros finales no cambian el valor.'],
      ['thousandths', 3, 'Comparar hasta las milésimas.'],
    ],
  },
  grade5_dec_same_value: {
    questions: { main: '¿Qué expresión tiene el mismo valor?' },
    cases: [['tenths', 1, 'Añadir un cero final a unas décimas.']],
  },
  grade5_dec_choose_greatest: {
    questions: { main: '¿Cuál es el número mayor?' },
    cases: [
      ['same-length', 1, 'Elegir el mayor entre décimas.'],
      ['different-length', 2, 'Elegir el mayor con cantidades diferentes de cifras.'],
    ],
  },
  grade5_dec_order: {
    questions: { main: '¿Cuál es el orden de menor a mayor?' },
    cases: [
      ['hundredths', 2, 'Ordenar hasta las centésimas.'],
      ['thousandths', 3, 'Ordenar hasta las milésimas.'],
    ],
  },
  grade5_dec_between: {
    questions: { main: '¿Qué número está entre los dos?' },
    cases: [['tenths', 3, 'Hallar un número entre dos décimas seguidas.']],
  },
  grade5_dec_common_fraction: {
    questions: { main: '¿Qué expresión decimal es igual a esta fracción?' },
    cases: [
      ['proper', 2, 'Escribir con coma una fracción menor que 1.'],
      ['improper', 3, 'Escribir con coma una fracción mayor que 1.'],
    ],
  },
  grade5_dec_number_line: {
    questions: { main: '¿Qué número corresponde al punto marcado en el rayo?' },
    cases: [
      ['tenths', 1, 'Leer décimas entre 0 y 1.'],
      ['whole-and-tenths', 2, 'Leer décimas entre dos números naturales.'],
      ['hundredths', 3, 'Leer centésimas entre dos décimas.'],
    ],
  },

  // Adding and subtracting
  grade5_dec_add_same: {
    questions: whichSum,
    cases: [
      ['tenths', 1, 'Sumar décimas.'],
      ['hundredths', 1, 'Sumar centésimas.'],
    ],
  },
  grade5_dec_add_different: {
    questions: whichSum,
    cases: [
      ['no-carry', 2, 'Sumar décimas y centésimas sin reagrupar.'],
      ['carry', 3, 'Sumar décimas y centésimas reagrupando.'],
    ],
  },
  grade5_dec_subtract: {
    questions: { main: '¿Cuál es la diferencia?' },
    cases: [
      ['same-places', 1, 'Restar décimas.'],
      ['from-natural', 2, 'Restar décimas de un número natural.'],
      ['complete-zero', 3, 'Restar centésimas de unas décimas.'],
    ],
  },
  grade5_dec_missing: {
    questions: missingNumber,
    cases: [
      ['to-one', 2, 'Completar hasta 1.'],
      ['to-natural', 3, 'Completar hasta un número natural.'],
    ],
  },
  grade5_dec_story: {
    questions: {
      shopping: 'Lucía compra un cuaderno de {left} pesos y un libro de {right} pesos. ¿Cuántos pesos gasta en total?',
      ribbons: 'Una cinta mide {left}\u00a0m y otra mide {right}\u00a0m. ¿Cuántos metros miden las dos juntas?',
      money: 'Tomás tenía {left} pesos y gastó {right} pesos en una merienda. ¿Cuántos pesos le quedan?',
      sack: 'En un saco había {left}\u00a0kg de frijoles y se sacaron {right}\u00a0kg. ¿Cuántos kilogramos quedan en el saco?',
    },
    cases: [
      ['add:shopping', 2, 'Precio total de una compra.', 'shopping'],
      ['add:ribbons', 2, 'Longitud total de dos cintas.', 'ribbons'],
      ['subtract:money', 3, 'Dinero que queda.', 'money'],
      ['subtract:sack', 3, 'Masa que queda.', 'sack'],
    ],
  },

  // Multiplying, and moving the comma
  grade5_dec_times_natural: {
    questions: whichProduct,
    cases: [
      ['small', 1, 'Multiplicar unas décimas por un número natural.'],
      ['larger', 2, 'Multiplicar unas centésimas por un número natural.'],
    ],
  },
  grade5_dec_times_decimal: {
    questions: whichProduct,
    cases: [
      ['simple', 2, 'Multiplicar décimas por décimas.'],
      ['front-zeros', 3, 'Multiplicar con ceros después de la coma.'],
    ],
  },
  grade5_dec_times_power: {
    questions: whichProduct,
    cases: [
      ['move-comma', 1, 'Mover la coma hacia la derecha.'],
      ['add-zeros', 2, 'Mover la coma y completar con ceros.'],
    ],
  },
  grade5_dec_divide_power: {
    questions: { main: '¿Cuál es el cociente?' },
    cases: [
      ['by-ten', 1, 'Dividir por 10.'],
      ['by-hundred', 2, 'Dividir por 100.'],
      ['front-zeros', 3, 'Dividir por 100 y completar con ceros.'],
    ],
  },
  grade5_dec_places: {
    questions: { main: '¿Cuántas cifras decimales tiene el producto?' },
    cases: [['two-factors', 2, 'Contar las cifras decimales de los dos factores.']],
  },
  grade5_dec_combined: {
    questions: { main: '¿Cuál es el resultado?' },
    cases: [
      ['product-plus', 3, 'Sumar a un producto.'],
      ['parentheses', 3, 'Multiplicar la diferencia de un paréntesis.'],
    ],
  },
} satisfies Record<string, ModelWording>;
