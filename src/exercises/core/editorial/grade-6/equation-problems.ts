/** Questions on algebraic language, and stories that an equation solves. */
import type { ModelWording } from '../model-wording';

/**
 * Shared by both translation directions, so a change to a key, number or description affects the
 * two models alike. The as const is needed because the list stands outside the checked object:
 * without it, the rows would widen to arrays of string or number and no longer fit as tuples.
 */
const languageCases = [
  ['simple', 1, 'Una operación.'],
  ['combined', 2, 'Dos operaciones.'],
  ['same-number', 3, 'El mismo número aparece dos veces.'],
] as const;

/**
 * Inserted with ${} into the grade6_prob_choose_equation stories when the module loads, so it must
 * be declared before them. Placeholders such as {total} have no dollar sign and stay in the text.
 * Each story supplies the space before this sentence.
 */
const whichEquation = '¿Qué ecuación representa el problema?';

/**
 * In the choose-equation stories the text itself fixes x as the smaller or first quantity, because
 * the equation depends on that choice: consecutive with total 24 means x + (x + 1) + (x + 2) = 24,
 * so x is 7, and the total must be a multiple of 3. The solving stories do not name x, and some
 * ask for the other quantity. For double-plus-juice with total 50 and difference 5, Saturday is 15
 * but the answer is Sunday, 35. {timesWord} follows the article el, so it must be a masculine word
 * such as doble or triplo.
 */
export const equationProblemsWording = {
  grade6_prob_translate: { questions: { main: '¿Cómo se escribe en lenguaje algebraico?' }, cases: languageCases },
  grade6_prob_translate_reverse: {
    questions: { main: '¿Qué frase corresponde a esta expresión?' },
    cases: languageCases,
  },
  grade6_prob_choose_equation: {
    questions: {
      'times-boxes': `Hay {total} mangos en dos cajas. En la primera hay x; en la segunda, el {timesWord}. ${whichEquation}`,
      'times-shells': `Lía recogió x conchas; Marcos, el {timesWord}. Juntos tienen {total}. ${whichEquation}`,
      'more-runs': `Dos equipos de pelota anotaron {total} carreras. El perdedor anotó x; el ganador, {difference} más. ${whichEquation}`,
      'more-siblings': `Dos hermanos suman {total} años. El menor tiene x; el mayor, {difference} más. ${whichEquation}`,
      'double-plus-train': `Dos vagones llevan {total} pasajeros. El primero lleva x; el segundo, {difference} más que el doble. ${whichEquation}`,
      consecutive: `Tres números naturales consecutivos suman {total}. El menor es x. ${whichEquation}`,
    },
    cases: [
      ['times-boxes', 1, 'Una cantidad es el doble o el triplo de la otra.'],
      ['times-shells', 1, 'Una cantidad es el doble o el triplo de la otra.'],
      ['more-runs', 2, 'Una cantidad es mayor que la otra.'],
      ['more-siblings', 2, 'Una cantidad es mayor que la otra.'],
      ['double-plus-train', 3, 'Una cantidad es mayor que el doble de la otra.'],
      ['consecutive', 3, 'Tres números naturales consecutivos.'],
    ],
  },
  grade6_prob_solve_problem: {
    questions: {
      'times-ribbon':
        'Una cinta de {total} cm se corta en dos trozos. Uno mide el {timesWord} que el otro. ¿Cuántos centímetros mide el trozo más corto?',
      'times-garden':
        'En un huerto hay {total} matas de tomate y de ají. Hay el {timesWord} de matas de ají que de tomate. ¿Cuántas matas de tomate hay?',
      'more-board':
        'Una tabla de {total} cm se corta en dos partes. Una mide {difference} cm más que la otra. ¿Cuántos centímetros mide la parte más larga?',
      'more-shelves':
        'En dos estantes hay {total} libros. En el de arriba hay {difference} más que en el de abajo. ¿Cuántos libros hay en el estante de abajo?',
      'double-plus-juice':
        'Un puesto vendió {total} botellas de jugo entre el sábado y el domingo. El domingo vendió {difference} más que el doble de las del sábado. ¿Cuántas botellas vendió el domingo?',
      'triple-plus-farm':
        'En una granja hay {total} aves entre gallinas y patos. Las gallinas son {difference} más que el triplo de los patos. ¿Cuántos patos hay?',
    },
    cases: [
      ['times-ribbon', 1, 'Una cantidad es el doble o el triplo de la otra.'],
      ['times-garden', 1, 'Una cantidad es el doble o el triplo de la otra.'],
      ['more-board', 2, 'Una cantidad es mayor que la otra.'],
      ['more-shelves', 2, 'Una cantidad es mayor que la otra.'],
      ['double-plus-juice', 3, 'Una cantidad es mayor que el doble de la otra.'],
      ['triple-plus-farm', 3, 'Una cantidad es mayor que el triplo de la otra.'],
    ],
  },
} satisfies Record<string, ModelWording>;
