/** Grade 3 questions on addition and subtraction up to 10 000, and on mass. */
import type { ModelWording } from '../model-wording';

/**
 * Six models share this instruction, which names neither the operation nor the numbers, so the
 * calculation has to be shown apart from it. That lets it serve 40 + 30, 85 - 20 and 700 + 600
 * alike. Models whose learner must find a term, choose a check or read a story do not use it,
 * because there the sentence has to say what is being asked.
 */
const mental = { main: 'Calcula mentalmente.' };
/**
 * Shared by the three models with a gap in the calculation: tens, two-digit numbers, and crossing
 * the hundred or the thousand. The gap may stand in any position, since the cases add, subtract
 * and unknown-first move it. In 35 + ? = 75 the answer is 40, while in ? + 40 = 75 it is 35. The
 * sentence must stay neutral about the position for all of them to keep using it.
 */
const missingNumber = { main: '¿Qué número falta?' };
/**
 * Only grade3_as_to_smaller uses this text, and it holds for its three cases because each one ends
 * in the smaller unit: 3 kg = 3000 g, 2 t = 2000 kg, and 2 kg 300 g = 2300 g. The opposite
 * direction cannot share one sentence in this way, as splitting 2300 g into 2 kg and 300 g leaves
 * a gap in grams, so grade3_as_to_larger writes its own wording with an exception for that case.
 */
const toSmallerUnit = { main: 'Convierte a la unidad menor. ¿Qué número falta?' };

/**
 * A question is either a plain string or an object whose asksIn replaces asks for the cases it
 * names, so its keys must be case ids of the same model. In grade3_as_cross_story the slots show
 * which number is unknown: bakery gives {aText} and {bText}, but postcards gives {bText} and
 * {cText}, so 60 given away and 70 left make 130 before, and {aText} must not appear there. The
 * value of {objectName} in grade3_as_balance has to bring its own "de" or "del", which the
 * sentence lacks, whereas {object} in grade3_as_choose_unit follows a "de" already written.
 */
export const additionSubtractionWording = {
  // Adding and subtracting tens
  grade3_as_add_tens: {
    questions: mental,
    cases: [
      ['tens-only', 1, 'Sumar dos decenas completas.'],
      ['two-digit', 2, 'Sumar decenas completas a un número de dos cifras.'],
      ['tens-first', 3, 'Sumar con las decenas completas delante.'],
    ],
  },
  grade3_as_subtract_tens: {
    questions: mental,
    cases: [
      ['tens-only', 1, 'Restar dos decenas completas.'],
      ['two-digit', 2, 'Restar decenas completas a un número de dos cifras.'],
      ['small-result', 3, 'Restar todas las decenas de un número.'],
    ],
  },
  grade3_as_missing_tens: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Hallar las decenas que se suman.'],
      ['subtract', 2, 'Hallar las decenas que se restan.'],
      ['unknown-first', 3, 'Hallar el número al que se suman las decenas.'],
    ],
  },
  grade3_as_tens_story: {
    questions: {
      marbles: 'Sofía tiene {a} canicas y gana {b} más. ¿Cuántas canicas tiene en total?',
      pages: 'Pablo leyó {a} páginas el lunes y {b} el martes. ¿Cuántas páginas leyó en total?',
      eggs: 'En la granja había {a} huevos y se vendieron {b}. ¿Cuántos huevos quedan?',
      seats: 'En una sala hay {a} asientos y {b} están ocupados. ¿Cuántos asientos quedan libres?',
    },
    cases: [
      ['marbles', 1, 'Sumar las canicas que se ganan.'],
      ['pages', 1, 'Sumar las páginas de dos días.'],
      ['eggs', 2, 'Restar los huevos que se vendieron.'],
      ['seats', 2, 'Restar los asientos ocupados.'],
    ],
  },

  // Two-digit numbers without crossing
  grade3_as_add_two: {
    questions: mental,
    cases: [
      ['small', 1, 'Sumar dos números menores que 50.'],
      ['general', 2, 'Sumar dos números menores que 100.'],
      ['hundreds', 3, 'Sumar dos números de tres cifras que terminan en cero.'],
    ],
  },
  grade3_as_subtract_two: {
    questions: mental,
    cases: [
      ['small', 1, 'Restar números menores que 60.'],
      ['general', 2, 'Restar números menores que 100.'],
      ['hundreds', 3, 'Restar números de tres cifras que terminan en cero.'],
    ],
  },
  grade3_as_missing_two: {
    questions: missingNumber,
    cases: [
      ['add', 1, 'Hallar el sumando que falta.'],
      ['subtract', 2, 'Hallar el sustraendo que falta.'],
      ['unknown-first', 3, 'Hallar el minuendo que falta.'],
    ],
  },
  grade3_as_check_operation: {
    questions: { main: '¿Con qué cálculo se comprueba el resultado?' },
    cases: [
      ['subtraction', 2, 'Comprobar una resta.'],
      ['addition', 3, 'Comprobar una suma.'],
    ],
  },

  // Crossing the hundred and the thousand
  grade3_as_add_cross: {
    questions: mental,
    cases: [
      ['tens', 1, 'Sumar decenas completas pasando de 100.'],
      ['hundreds', 2, 'Sumar centenas completas pasando de 1000.'],
    ],
  },
  grade3_as_subtract_cross: {
    questions: mental,
    cases: [
      ['tens', 1, 'Restar decenas completas pasando por 100.'],
      ['hundreds', 2, 'Restar centenas completas pasando por 1000.'],
    ],
  },
  grade3_as_missing_cross: {
    questions: missingNumber,
    cases: [
      ['add', 2, 'Hallar el sumando que falta pasando de 100.'],
      ['subtract', 3, 'Hallar el sustraendo que falta pasando por 1000.'],
    ],
  },
  grade3_as_cross_story: {
    questions: {
      bakery: 'En la panadería había {aText} panes y se vendieron {bText}. ¿Cuántos panes quedan?',
      library: 'En la biblioteca había {aText} cuentos y se prestaron {bText}. ¿Cuántos cuentos quedan?',
      postcards: 'Clara regaló {bText} postales y le quedan {cText}. ¿Cuántas postales tenía antes?',
      juice: 'En una fiesta se tomaron {bText} jugos y quedan {cText}. ¿Cuántos jugos había antes?',
    },
    cases: [
      ['bakery', 2, 'Restar los panes que se vendieron.'],
      ['library', 2, 'Restar los cuentos que se prestaron.'],
      ['postcards', 3, 'Hallar las postales que había antes de regalar.'],
      ['juice', 3, 'Hallar los jugos que había antes de la fiesta.'],
    ],
  },

  // Mass
  grade3_as_choose_unit: {
    questions: { main: '¿En qué unidad conviene medir la masa de {object}?' },
    cases: [
      ['kilograms', 1, 'Objetos que se miden en kilogramos.'],
      ['grams', 2, 'Objetos que se miden en gramos.'],
      ['tons', 3, 'Objetos que se miden en toneladas.'],
    ],
  },
  grade3_as_to_smaller: {
    questions: toSmallerUnit,
    cases: [
      ['kg-g', 1, 'Pasar kilogramos a gramos.'],
      ['t-kg', 2, 'Pasar toneladas a kilogramos.'],
      ['kg-g-mixed', 3, 'Pasar kilogramos y gramos a gramos.'],
    ],
  },
  grade3_as_to_larger: {
    questions: {
      main: {
        asks: 'Convierte a la unidad mayor. ¿Qué número falta?',
        // There, the smaller unit is missing.
        asksIn: { 'g-kg-split': 'Completa la igualdad. ¿Qué número falta?' },
      },
    },
    cases: [
      ['g-kg', 1, 'Pasar gramos a kilogramos.'],
      ['kg-t', 2, 'Pasar kilogramos a toneladas.'],
      ['g-kg-split', 3, 'Separar gramos en kilogramos y gramos.'],
    ],
  },
  grade3_as_balance: {
    questions: { main: '¿Cuál es la masa {objectName}?' },
    cases: [
      ['kg', 1, 'Sumar dos pesas en kilogramos.'],
      ['kg-g', 2, 'Sumar una pesa en kilogramos y otra en gramos.'],
      ['three-weights', 3, 'Sumar tres pesas.'],
    ],
  },
  grade3_as_compare_mass: {
    questions: { main: '¿Cuál es la masa mayor?' },
    cases: [
      ['same-unit', 1, 'Comparar masas en kilogramos.'],
      ['kg-g', 2, 'Comparar masas en kilogramos y en gramos.'],
      ['close', 3, 'Comparar masas muy cercanas.'],
    ],
  },
} satisfies Record<string, ModelWording>;
