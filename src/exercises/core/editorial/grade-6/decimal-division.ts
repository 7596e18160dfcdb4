/** Questions on dividing decimals, and stories that need it. */
import type { ModelWording } from '../model-wording';

/** Every quotient that the divisions can have. */
const allQuotients =
  'coverageCategory=above-ten; coverageCategory=below-one; coverageCategory=integer; coverageCategory=one-to-ten; magnitude=above-ten; magnitude=below-one; magnitude=one-to-ten';

/**
 * Shared by the two market case descriptions, so both directions of the story state the same
 * values. The comma inside a number is the decimal sign. The pairs work both ways: 2,5 kg at 3,2
 * costs 8, so 8 : 3,2 gives the quantity and 8 : 2,5 gives the price. The list only describes the
 * values; changing it here does not change any number that is used.
 */
const market = 'Precios por kilogramo de 1,2, 2,4, 3,2 y 4,8; se compran 1,5, 2,5 o 3,5 kg.';

/**
 * In the market texts, $\{price} inside a template literal escapes the brace, so the result is a
 * dollar sign followed by the plain placeholder {price}; without the backslash, JavaScript would
 * look for a variable called price. The fourth tuple element is needed because
 * calculate-quantity:tap matches no question key and must point to tap-quantity. Placeholder names
 * are shared between stories: {totalLength} is litres in the juice text, and {quantity} is minutes
 * in tap-unit-price. Kept ids are opaque strings that are not derived from the wording, so
 * rewording a question leaves them as they are.
 */
export const decimalDivisionWording = {
  divide_decimal_by_natural: {
    questions: { main: 'Calcula el cociente de la división.' },
    keptIds: ['q.legacy.3564334de74014d9'],
    cases: [{ when: allQuotients, level: 1 }],
  },
  transform_decimal_division: {
    questions: { main: 'Elige la división equivalente que no tiene coma en el divisor.' },
    keptIds: ['q.legacy.9de13f9e399055cc'],
    cases: [{ when: allQuotients, level: 2 }],
  },
  divide_decimal_by_decimal: {
    questions: { main: 'Calcula el cociente de la división.' },
    keptIds: ['q.legacy.ca3187b3f95ec0c9'],
    cases: [{ when: allQuotients, level: 2 }],
  },

  'decimal_division_story.ribbon': {
    questions: {
      ribbon: {
        asks: 'Una cinta de {totalLength} m se corta en trozos de {pieceLength} m. ¿Cuántos trozos se obtienen?',
        keptId: 'q.legacy.8b24f465ae03111e',
      },
      juice: 'Se envasan {totalLength} L de jugo en pomos de {pieceLength} L. ¿Cuántos pomos se llenan?',
    },
    cases: [
      ['ribbon', 3, 'Cuántas partes iguales caben en una longitud.'],
      ['juice', 3, 'Cuántos recipientes iguales se llenan.'],
    ],
  },
  'decimal_division_story.market': {
    questions: {
      'calculate-quantity': {
        asks: `En el mercado, 1 kg de tomate cuesta $\{price}. Si pagas $\{paid}, ¿cuántos kilogramos compras?`,
        keptId: 'q.legacy.f45b2d7adac234aa',
      },
      'calculate-unit-price': `En el mercado compras {quantity} kg de tomate por $\{paid}. ¿Cuánto cuesta 1 kg?`,
      'tap-quantity':
        'Una llave echa {litersPerMinute} L de agua por minuto. ¿Cuántos minutos tarda en echar {liters} L?',
      'tap-unit-price': 'Una llave echa {liters} L de agua en {quantity} minutos. ¿Cuántos litros echa por minuto?',
    },
    cases: [
      ['calculate-quantity:market', 3, `Qué cantidad se compra. ${market}`, 'calculate-quantity'],
      ['calculate-quantity:tap', 3, 'Cuánto tiempo pasa, dado lo que corre en un minuto.', 'tap-quantity'],
      ['calculate-unit-price:market', 3, `Qué cuesta un kilogramo. ${market}`, 'calculate-unit-price'],
      ['calculate-unit-price:tap', 3, 'Cuánto corre en un minuto.', 'tap-unit-price'],
    ],
  },
} satisfies Record<string, ModelWording>;
