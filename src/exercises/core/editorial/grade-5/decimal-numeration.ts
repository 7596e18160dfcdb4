/*
 * Holds the Spanish wording and the graded cases for exercises on the decimal system: the value of
 * digits, reading numbers, and ordering them. Most of it is literal data, but the rows for
 * grouping one order into another are built from decimalGroupings when the module loads, so a
 * change in that list changes the exercises here. Those rows then join the hand-written models in
 * one map keyed by model id. The grade 5 configuration spreads that map into its own and later
 * filters the grouping model out again by its id.
 */
import { decimalGroupings } from '../../numbers/decimal-orders';
import type { ModelWording } from '../model-wording';

/**
 * Short name for the row list, used for the result and also as the return type of the flatMap
 * callback below. Without the annotation on the callback, TypeScript would infer its rows as loose
 * arrays of strings and numbers, which do not fit the tuple form. Each grouping yields two
 * neighbouring rows, exact first and remainder second, so the grouping at index 2 fills positions
 * 4 and 5. A grouping inserted at the front therefore moves every later row by two positions.
 */
type Cases = ModelWording['cases'];

/** The generator draws by position in this list: the order of the rows is part of what learners get. */
const groupTensCases: Cases = decimalGroupings.flatMap(
  ({ id, source, target }): Cases => [
    [`${id}-exact`, 1, `Agrupación exacta de ${source.many} en ${target.many}.`, 'exact'],
    [`${id}-with-remainder`, 1, `Agrupación de ${source.many} en ${target.many} con resto.`, 'with-remainder'],
  ],
);

/**
 * A tuple row holds a case id, a level, a description and, where the model has several questions,
 * the key of its question. Case ids repeat between models, as different-lengths does, so an id
 * identifies a case just within its model. The power of ten model has one rule row without an id
 * instead. Grouping 340 units into tens is exact and gives 34, while 347 gives 34 with 7 left,
 * hence the second question that also asks for the rest. For neighbours, 999999 crosses a class
 * because its successor 1000000 has one digit more.
 */
export const numberSystemWording = {
  // The value of a digit
  grade5_group_tens: {
    questions: {
      exact: { asks: '¿Cuántas {targetOrder} completas puedes formar?', shows: '{total} {sourceOrder}' },
      'with-remainder': {
        asks: '¿Cuántas {targetOrder} completas se forman y cuántas {sourceOrder} quedan?',
        shows: '{total} {sourceOrder}',
      },
    },
    cases: groupTensCases,
  },
  grade5_compose_number: {
    questions: { main: { asks: '¿Qué número se forma?', shows: '{exerciseData}' } },
    cases: [
      ['three-digit-basic', 1, 'Número de tres cifras sin ceros.'],
      ['one-zero-order', 2, 'Número con un orden vacío.'],
      ['empty-class', 2, 'Número con una clase vacía.'],
      ['multiple-zero-orders', 2, 'Número con dos órdenes vacíos.'],
      ['multiple-classes', 2, 'Número de tres clases sin ceros.'],
    ],
  },
  decimal_place_value: {
    questions: {
      main: {
        asks: '¿Cuánto vale cada cifra señalada? Elige dos.',
        shows: 'Número con las dos cifras destacadas: {number}. Selecciona dos valores.',
      },
    },
    cases: [
      ['same-class-repeated-digit', 1, 'La cifra se repite en una misma clase.'],
      ['different-classes-repeated-digit', 1, 'La cifra se repite en clases diferentes.'],
    ],
  },
  decimal_order: {
    questions: {
      main: { asks: '¿Qué orden ocupa la cifra destacada?', shows: 'Número con una cifra destacada: {number}.' },
    },
    cases: [
      ['units-without-zeros', 1, 'Clase señalada: unidades, en un número sin ceros.'],
      ['units-with-zeros', 1, 'Clase señalada: unidades, en un número con ceros.'],
      ['thousands-without-zeros', 1, 'Clase señalada: millares, en un número sin ceros.'],
      ['thousands-with-zeros', 1, 'Clase señalada: millares, en un número con ceros.'],
      ['millions-without-zeros', 1, 'Clase señalada: millones, en un número sin ceros.'],
      ['millions-with-zeros', 1, 'Clase señalada: millones, en un número con ceros.'],
      ['thousands-of-millions-without-zeros', 1, 'Clase señalada: millares de millones, en un número sin ceros.'],
      ['thousands-of-millions-with-zeros', 1, 'Clase señalada: millares de millones, en un número con ceros.'],
      ['billions-without-zeros', 1, 'Clase señalada: billones, en un número sin ceros.'],
      ['billions-with-zeros', 1, 'Clase señalada: billones, en un número con ceros.'],
    ],
  },
  grade5_power_of_ten: {
    questions: { main: { asks: '¿Qué número representa esta potencia?', shows: '10 elevado a {exponent}' } },
    cases: [{ rule: 'Regla del modelo para exponentes 1–9; sin caseId técnico.', level: 1 }],
  },
  grade5_decompose_number: {
    questions: { main: { asks: '¿Cuál es la descomposición correcta?', shows: '{number}' } },
    cases: [
      ['additive-complete-short', 1, 'Suma de valores de un número corto sin ceros.'],
      ['additive-with-empty-orders', 1, 'Suma de valores de un número con órdenes vacíos.'],
      ['multiplicative-complete-short', 1, 'Cifras por potencias de diez de un número corto sin ceros.'],
      ['multiplicative-with-empty-orders', 1, 'Cifras por potencias de diez de un número con órdenes vacíos.'],
    ],
  },

  // Reading
  grade5_read_large_number: {
    questions: {
      'words-to-digits': { asks: '¿Cuál número se lee así?', shows: '{exerciseData}' },
      'digits-to-words': { asks: '¿Cómo se lee este número?', shows: '{number}' },
    },
    cases: [
      ['words-to-digits-no-empty-class', 1, 'De palabras a cifras, sin clases vacías.', 'words-to-digits'],
      ['words-to-digits-one-empty-class', 2, 'De palabras a cifras, con una clase vacía.', 'words-to-digits'],
      ['words-to-digits-multiple-empty-classes', 2, 'De palabras a cifras, con dos clases vacías.', 'words-to-digits'],
      ['digits-to-words-no-empty-class', 1, 'De cifras a palabras, sin clases vacías.', 'digits-to-words'],
      ['digits-to-words-one-empty-class', 1, 'De cifras a palabras, con una clase vacía.', 'digits-to-words'],
      ['digits-to-words-multiple-empty-classes', 1, 'De cifras a palabras, con dos clases vacías.', 'digits-to-words'],
    ],
  },
  grade5_identify_class: {
    questions: { main: { asks: '¿A qué clase pertenece el grupo destacado?', shows: '{number}' } },
    cases: [
      ['billions-occupied', 1, 'Clase ocupada señalada: billones.'],
      ['thousands-of-millions-occupied', 1, 'Clase ocupada señalada: millares de millones.'],
      ['millions-occupied', 1, 'Clase ocupada señalada: millones.'],
      ['thousands-occupied', 1, 'Clase ocupada señalada: millares.'],
      ['units-occupied', 1, 'Clase ocupada señalada: unidades.'],
      ['thousands-of-millions-empty', 1, 'Clase vacía señalada: millares de millones.'],
      ['millions-empty', 1, 'Clase vacía señalada: millones.'],
      ['thousands-empty', 1, 'Clase vacía señalada: millares.'],
      ['units-empty', 1, 'Clase vacía señalada: unidades.'],
    ],
  },

  // Order
  grade5_compare_numbers: {
    questions: {
      main: { asks: '¿Qué signo completa la comparación?', shows: '{firstNumber} __ {secondNumber}' },
    },
    cases: [
      ['equal', 1, 'Compara dos números iguales.'],
      ['different-lengths', 1, 'Compara dos números con distinta cantidad de cifras.'],
      ['common-prefix-high-order', 1, 'Compara dos números que difieren en la segunda cifra.'],
      ['common-prefix-low-order', 1, 'Compara dos números que solo difieren en las decenas.'],
    ],
  },
  grade5_order_numbers: {
    questions: { main: 'Ordena los números de menor a mayor.' },
    cases: [
      ['different-lengths', 1, 'Números con distinta cantidad de cifras.'],
      ['nearby-numbers', 2, 'Números cercanos.'],
      ['internal-zeros', 2, 'Números con ceros intermedios.'],
      ['common-prefix', 2, 'Números que comienzan con las mismas cifras.'],
    ],
  },
  grade5_neighbors: {
    questions: { main: { asks: '¿Cuáles son el antecesor y el sucesor?', shows: '{number}' } },
    cases: [
      ['ordinary', 1, 'Vecinos dentro de la misma decena.'],
      ['cross-ten', 1, 'Un vecino está en otra decena.'],
      ['cross-hundred', 1, 'Un vecino está en otra centena.'],
      ['cross-thousand', 1, 'Un vecino está en otro millar.'],
      ['cross-class', 2, 'Un vecino tiene una cifra más o una menos.'],
    ],
  },
  grade5_number_pattern: {
    questions: { main: { asks: 'Completa la secuencia.', shows: '{pattern}' } },
    cases: [
      ['add-fixed-next', 1, 'Sumar una cantidad fija; falta el último término.'],
      ['add-fixed-interior', 1, 'Sumar una cantidad fija; falta el tercer término.'],
      ['subtract-fixed-next', 1, 'Restar una cantidad fija; falta el último término.'],
      ['subtract-fixed-interior', 1, 'Restar una cantidad fija; falta el tercer término.'],
      ['add-crossing-next', 1, 'Sumar y llegar a otro orden; falta el último término.'],
      ['add-crossing-interior', 1, 'Sumar y llegar a otro orden; falta el tercer término.'],
      ['subtract-crossing-next', 1, 'Restar y salir de un orden; falta el último término.'],
      ['subtract-crossing-interior', 1, 'Restar y salir de un orden; falta el tercer término.'],
      ['divide-by-four-next', 2, 'Dividir siempre entre el mismo número; falta el último término.'],
      ['divide-by-four-interior', 2, 'Dividir siempre entre el mismo número; falta el tercer término.'],
      ['double-and-add-three-next', 3, 'Multiplicar por 2 y sumar; falta el último término.'],
      ['double-and-add-three-interior', 3, 'Multiplicar por 2 y sumar; falta el tercer término.'],
    ],
  },
} satisfies Record<string, ModelWording>;
