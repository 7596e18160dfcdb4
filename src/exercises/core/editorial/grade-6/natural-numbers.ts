/** Questions on Roman numerals, powers of ten, the number line and sequences. */
import type { ModelWording } from '../model-wording';

/**
 * Shared by both directions, from numeral to year and back, so an edit here changes the cases of
 * two models. For example, 2016 is MMXVI, where everything is added; 2014 is MMXIV, with one
 * subtraction; 1994 is MCMXCIV, with three. Without "as const" the rows would widen to plain
 * arrays and no longer fit the tuple that a case has to be.
 */
const romanCases = [
  ['additive', 1, 'Todos los símbolos se suman.'],
  ['one-subtractive', 2, 'Un símbolo se resta.'],
  ['several-subtractive', 3, 'Dos o más símbolos se restan.'],
] as const;

/**
 * Also used by two models. The last row needs nine digits whose middle group is 000, as in 305 000
 * 412.
 */
const powerCases = [
  ['up-to-hundred-thousands', 1, 'Números de cinco o seis cifras.'],
  ['millions', 2, 'Números de siete u ocho cifras.'],
  ['zero-classes', 3, 'Números de nueve cifras con la clase de los millares vacía.'],
] as const;

/**
 * Most cases find no question named like them and fall back to "main". The exception is
 * "two-missing", which picks the plural question because the names are equal. Rename only one of
 * them and nothing fails: the case quietly asks for a single number. There are no kept ids here,
 * so each question's id is built from the grade, the model and the question's name, and renaming a
 * model or a question gives it a new id.
 */
export const naturalNumbersWording = {
  grade6_nat_roman_to_year: {
    questions: { main: '¿Qué año está escrito en números romanos?' },
    cases: romanCases,
  },
  grade6_nat_year_to_roman: {
    questions: { main: '¿Cómo se escribe este año en números romanos?' },
    cases: romanCases,
  },
  grade6_nat_powers_to_number: { questions: { main: '¿Qué número es?' }, cases: powerCases },
  grade6_nat_missing_power: { questions: { main: '¿Qué potencia de diez falta?' }, cases: powerCases },
  grade6_nat_number_line: {
    questions: { main: '¿Qué número representa el punto azul?' },
    cases: [
      ['step-ten', 1, 'Saltos de 10.'],
      ['step-hundred', 1, 'Saltos de 100.'],
      ['step-two-or-five', 2, 'Saltos de 2 o de 5.'],
    ],
  },
  grade6_nat_naturals_between: {
    questions: { main: '¿Cuántos números naturales hay entre estos dos números?' },
    cases: [
      ['tens', 1, 'Dos decenas seguidas.'],
      ['general', 2, 'Dos números cercanos, a veces seguidos.'],
      ['large', 3, 'A los dos lados de un millar.'],
    ],
  },
  grade6_nat_sequence_missing: {
    questions: {
      main: '¿Qué número falta en la secuencia?',
      'two-missing': '¿Qué números faltan en la secuencia?',
    },
    cases: [
      ['add-round', 1, 'Se suma un número redondo.'],
      ['subtract-interior', 2, 'Se resta, y falta un término del medio.'],
      ['two-missing', 3, 'Faltan dos términos.'],
    ],
  },
  grade6_nat_sequence_intruder: {
    questions: { main: '¿Qué número no pertenece a la secuencia?' },
    cases: [
      ['thousands', 1, 'De 1000 en 1000.'],
      ['hundreds', 2, 'Se suman centenas.'],
      ['descending', 3, 'Se restan centenas.'],
    ],
  },
} satisfies Record<string, ModelWording>;
