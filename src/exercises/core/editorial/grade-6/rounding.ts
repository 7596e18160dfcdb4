/** Questions on rounding decimals and estimating what a purchase costs. */
import type { ModelWording } from '../model-wording';

/**
 * None of these conditions carries a case id or names a question, so all cases of a model point to
 * its single "main" question and differ only in condition and level. The condition text is passed
 * on exactly as written. Two placeholders look alike and are not interchangeable: {placesName}
 * stands where numbers are rounded to a place, {placeName} where the direction or the deciding
 * digit is asked. The estimate rounds before it adds: 2,60 + 3,70 + 1,80 becomes 3 + 4 + 2 = 9,
 * although the exact sum 8,10 would round to 8.
 */
export const roundingWording = {
  round_decimal: {
    questions: { main: 'Redondea el número a {placesName}.' },
    cases: [
      { when: 'coverageCategory=down', level: 1 },
      { when: 'coverageCategory=exact-5-up', level: 1 },
      { when: 'coverageCategory=greater-5-up', level: 1 },
      { when: 'coverageCategory=unchanged', level: 1 },
      { when: 'coverageCategory=carry-decimal', level: 1 },
      { when: 'coverageCategory=carry-integer', level: 1 },
      { when: 'coverageCategory=trailing-zero', level: 1 },
    ],
  },
  classify_rounding_direction: {
    questions: { main: 'El número se redondeó a {placesName}. ¿Cómo quedó la aproximación?' },
    cases: [
      { when: 'coverageCategory=down', level: 1 },
      { when: 'coverageCategory=up', level: 1 },
      { when: 'coverageCategory=unchanged', level: 1 },
    ],
  },
  identify_rounding_digit: {
    questions: { main: 'Para redondear a {placesName}, ¿qué cifra debes mirar?' },
    cases: [
      { when: 'coverageCategory=lower', level: 1 },
      { when: 'coverageCategory=five', level: 1 },
      { when: 'coverageCategory=higher', level: 1 },
    ],
  },
  values_rounding_to_target: {
    questions: { main: 'Selecciona los dos números que, redondeados a {placesName}, dan el número indicado.' },
    cases: [
      { when: 'coverageCategory=both-boundaries', level: 2 },
      { when: 'coverageCategory=near-lower', level: 2 },
      { when: 'coverageCategory=near-upper', level: 2 },
      { when: 'coverageCategory=interior', level: 2 },
      { when: 'coverageCategory=zero-target', level: 2 },
    ],
  },
  estimate_total_cost: {
    questions: { main: 'Redondea cada precio a unidades y suma para estimar el total.' },
    cases: [
      { when: 'itemCount=3', level: 2 },
      { when: 'itemCount=4', level: 2 },
      { when: 'itemCount=5', level: 2 },
    ],
  },
} satisfies Record<string, ModelWording>;
