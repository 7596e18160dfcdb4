/** Grade 4 questions on rounding. */
import type { ModelWording } from '../model-wording';

/**
 * Each question names {unit} except the one on direction, which asks only whether the rounding
 * went down or up. In the carry case the marked digit is 9: the 6 in 796 pushes the 9 tens to 10,
 * so the hundreds change too and the result is 800. The digit question needs four different digits
 * because its answer is a digit: for 4738 to the hundred it is 3, but in 4333 a 3 would not show
 * which place was meant. Near-limit numbers for 800 to the hundred lie around 750 and 849.
 */
export const roundingWording = {
  grade4_round_between: {
    questions: { main: '¿Entre qué múltiplos de {unit} está este número?' },
    cases: [
      ['tens', 1, 'Múltiplos de 10 entre los que está un número de 2 o 3 cifras.'],
      ['hundreds', 2, 'Múltiplos de 100 entre los que está un número de 3 o 4 cifras.'],
    ],
  },
  grade4_round_round: {
    questions: { main: 'Redondea a múltiplo de {unit}.' },
    cases: [
      ['tens', 1, 'Redondear a la decena un número de 2 o 3 cifras.'],
      ['hundreds', 2, 'Redondear a la centena un número de 3 o 4 cifras.'],
      ['thousands', 3, 'Redondear al millar un número de 4 o 5 cifras.'],
      ['carry', 3, 'Redondeo por exceso cuando la cifra marcada es 9: cambia el orden superior (796 ≈ 800).'],
    ],
  },
  grade4_round_decide_digit: {
    questions: { main: 'Para redondear este número a múltiplo de {unit}, ¿qué cifra debes mirar?' },
    cases: [['four-digits', 2, 'Número de 4 cifras distintas; redondear a la decena, la centena o el millar.']],
  },
  grade4_round_direction: {
    questions: { main: '¿Este redondeo es por defecto o por exceso?' },
    cases: [
      ['tens', 1, 'Redondeo a la decena: por defecto o por exceso.'],
      ['hundreds', 2, 'Redondeo a la centena: por defecto o por exceso.'],
    ],
  },
  grade4_round_which_correct: {
    questions: { main: '¿Qué número está correctamente redondeado a múltiplo de {unit}?' },
    cases: [
      ['hundreds', 2, 'Cuatro redondeos a la centena; solo uno es correcto.'],
      ['thousands', 3, 'Cuatro redondeos al millar; solo uno es correcto.'],
    ],
  },
  grade4_round_rounds_to: {
    questions: { main: '¿Qué número se redondea a {target} al redondear a múltiplo de {unit}?' },
    cases: [['near-limits', 3, 'Elegir el único número que se redondea a un número redondo, con casos en el límite.']],
  },
} satisfies Record<string, ModelWording>;
