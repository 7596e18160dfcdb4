/** Questions on equations and inequalities. */
import type { ModelWording } from '../model-wording';

/**
 * These entries have one question under main, so the case key never selects a text. The solution
 * set tasks work in the natural numbers: 3x = 10 has no solution there, and neither has x + 5 = 3,
 * while x + 5 = 5 gives zero. The boundary task needs an inequality that limits x from above, or
 * no greatest number exists; 2x + 3 < 12 gives x < 4,5 and so 4, while x + 3 < 8 also gives 4,
 * since 5 itself fails. Four entries repeat the same question about the solution as separate
 * strings, so a new wording must be made in each.
 */
export const equationsWording = {
  grade6_eq_is_solution: {
    questions: { main: '¿Qué número es solución de la ecuación?' },
    cases: [
      ['additive', 1, 'x más un número.'],
      ['two-step', 2, 'Un múltiplo de x más un número.'],
      ['two-step-subtract', 3, 'Un múltiplo de x menos un número.'],
    ],
  },
  grade6_eq_solution_set: {
    questions: { main: '¿Cuál es el conjunto solución de la ecuación?' },
    cases: [
      ['natural', 1, 'Hay una solución natural.'],
      ['multiplicative', 2, 'La división puede no ser exacta.'],
      ['additive-empty', 3, 'La solución es cero o no es un número natural.'],
    ],
  },
  grade6_eq_solve_one_step: {
    questions: { main: '¿Cuál es la solución?' },
    cases: [
      ['additive', 1, 'Se suma o se resta un número a x.'],
      ['multiplicative', 1, 'Se multiplica o se divide x.'],
      ['unknown-second', 2, 'x es el sustraendo o el divisor.'],
    ],
  },
  grade6_eq_solve_fraction_decimal: {
    questions: { main: '¿Cuál es la solución?' },
    cases: [
      ['decimal', 2, 'Decimales con décimas.'],
      ['fraction-result', 3, 'La solución es una fracción.'],
    ],
  },
  grade6_eq_two_step: {
    questions: { main: '¿Cuál es la solución?' },
    cases: [
      ['add', 1, 'Un múltiplo de x más un número.'],
      ['subtract', 1, 'Un múltiplo de x menos un número.'],
      ['divide', 2, 'Una parte de x más un número.'],
    ],
  },
  grade6_eq_both_sides: {
    questions: { main: '¿Cuál es la solución?' },
    cases: [
      ['small', 2, 'x en los dos miembros, números pequeños.'],
      ['larger', 3, 'x en los dos miembros, números mayores.'],
    ],
  },
  grade6_eq_equivalent: {
    questions: { main: '¿Qué ecuación es equivalente?' },
    cases: [
      ['add-subtract', 1, 'Se suma el mismo número a los dos miembros.'],
      ['isolate', 2, 'Se resta el mismo número a los dos miembros.'],
      ['multiply', 3, 'Se multiplican los dos miembros por el mismo número.'],
    ],
  },
  grade6_eq_inequality_set: {
    questions: { main: '¿Cuál es el conjunto solución de la inecuación?' },
    cases: [
      ['additive', 1, 'x más un número.'],
      ['multiplicative', 2, 'Un múltiplo de x.'],
      ['two-step', 3, 'Un múltiplo de x más un número.'],
    ],
  },
  grade6_eq_inequality_boundary: {
    questions: { main: '¿Cuál es el mayor número natural que cumple la inecuación?' },
    cases: [
      ['additive', 1, 'x más un número.'],
      ['two-step', 3, 'Un múltiplo de x más un número.'],
    ],
  },
} satisfies Record<string, ModelWording>;
