/** Stories about a part, the fraction that it is, and the total. Each case is a story of its own. */
import { type ModelWording, onlyNumbersVary } from '../model-wording';

/**
 * The ending that three of the four stories about the fraction share; the train story asks in its
 * own words. Only this constant is inserted when the module loads: {part} and {total} have no
 * dollar sign, so they stay in the text as placeholders.
 */
const whatPart = '¿Qué parte es {part} de {total}? Escribe la fracción simplificada.';

/**
 * No case names its question. Each finds the one whose name equals its case id, so the two must be
 * renamed together: there is no "main" to fall back on, and a case without a match makes
 * modelWording throw. The first question of each model brings its own keptId, while the others get
 * an id made of grade, model and question name. The café story has 24 written into its words, so
 * it only fits exercises whose total is 24.
 */
export const fractionProblemsWording = {
  'fraction_word_problem.fraction': {
    questions: {
      'blue-pencils': {
        asks: `De {total} lápices, {part} son azules. ${whatPart}`,
        keptId: 'q.legacy.97363ecdc5d16f97',
      },
      'mango-trees': `De {total} árboles, {part} son mangos. ${whatPart}`,
      'red-balls': `De {total} pelotas, {part} son rojas. ${whatPart}`,
      'train-stops':
        'Un tren tiene {total} paradas en su recorrido y ya pasó por {part}. ¿Qué parte de las paradas ya pasó? Escribe la fracción simplificada.',
    },
    cases: [
      ['blue-pencils', 1, onlyNumbersVary],
      ['mango-trees', 1, onlyNumbersVary],
      ['red-balls', 1, onlyNumbersVary],
      ['train-stops', 1, onlyNumbersVary],
    ],
  },
  'fraction_word_problem.part': {
    questions: {
      'cafe-hours': {
        asks: 'Una cafetería abre al público {numerator}/{denominator} de las 24 horas del día. ¿Cuántas horas abre?',
        keptId: 'q.legacy.08804dfa5bce8f42',
      },
      'books-read':
        'Lucía leyó {numerator}/{denominator} de los {total} libros de una colección. ¿Cuántos libros leyó?',
      'mangoes-sold':
        'En una caja hay {total} mangos. Se vendieron {numerator}/{denominator} de ellos. ¿Cuántos mangos se vendieron?',
    },
    cases: [
      ['cafe-hours', 2, onlyNumbersVary],
      ['books-read', 2, onlyNumbersVary],
      ['mangoes-sold', 2, onlyNumbersVary],
    ],
  },
  'fraction_word_problem.total': {
    questions: {
      'potato-harvest': {
        asks: 'Una cooperativa envió {partText} kg de papas, que son {numerator}/{denominator} de lo recogido. ¿Cuántos kilogramos recogió en total?',
        keptId: 'q.legacy.528770c2bfff5531',
      },
      'book-collection':
        'María leyó {part} libros, que son {numerator}/{denominator} de su colección. ¿Cuántos libros tiene en total?',
      'oranges-sold':
        'Se vendieron {part} naranjas, que son {numerator}/{denominator} de las que había. ¿Cuántas naranjas había en total?',
    },
    cases: [
      ['potato-harvest', 3, onlyNumbersVary],
      ['book-collection', 3, onlyNumbersVary],
      ['oranges-sold', 3, onlyNumbersVary],
    ],
  },
} satisfies Record<string, ModelWording>;
