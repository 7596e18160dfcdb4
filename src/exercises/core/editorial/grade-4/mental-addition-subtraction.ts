/** How grade 4 asks for mental addition and subtraction. */
import type { ModelWording } from '../model-wording';

/**
 * The level-n in a case id repeats the number beside it, so the two must change together. In the
 * stories, {action} holds the verb, which lets one sentence serve for gaining and for losing; text
 * that named the operation would give away the answer. Each story level has a mangoes and a
 * warehouse case with the same description, and only the warehouse one names a question key.
 * Compensation asks what to subtract after rounding up: 47 + 29 becomes 47 + 30, which is 1 too
 * many, so 1 is taken away. The neighbouring mental.ts exports this same name, so the import path
 * matters.
 */
export const mentalWording = {
  grade4_mental_addition: {
    questions: { main: '¿Cuál es la suma?' },
    cases: [
      ['level-1', 1, 'Sumar decenas completas.'],
      ['level-2', 2, 'Sumar un número de una cifra a uno de dos cifras.'],
      ['level-3', 3, 'Sumar un número de dos cifras a uno muy cercano a un millar.'],
    ],
  },
  grade4_mental_subtraction: {
    questions: { main: '¿Cuál es la diferencia?' },
    cases: [
      ['level-1', 1, 'Restar decenas completas.'],
      ['level-2', 2, 'Restar un número de una cifra.'],
      ['level-3', 3, 'Restar un número de dos cifras pasando por un millar.'],
    ],
  },
  grade4_mental_story: {
    questions: {
      main: 'Ana tenía {a} mangos y {action} {b}. ¿Qué operación representa la situación?',
      warehouse: 'En un almacén había {a} sacos de arroz y {action} {b}. ¿Qué operación representa la situación?',
    },
    cases: [
      ['level-1:mangoes', 1, 'Situación con decenas completas.'],
      ['level-1:warehouse', 1, 'Situación con decenas completas.', 'warehouse'],
      ['level-2:mangoes', 2, 'Situación con un número de dos cifras y otro de una.'],
      ['level-2:warehouse', 2, 'Situación con un número de dos cifras y otro de una.', 'warehouse'],
      // No longer asked, but an unfinished session on a phone may hold it.
      ['level-3:mangoes', 3, 'Situación con centenas completas y un número de dos cifras.'],
      ['level-3:warehouse', 3, 'Situación con centenas completas y un número de dos cifras.', 'warehouse'],
    ],
  },
  grade4_mental_missing: {
    questions: { main: '¿Qué número falta?' },
    cases: [
      ['level-1', 1, 'Número que falta entre decenas completas.'],
      ['level-2', 2, 'Número de una cifra que falta.'],
      ['level-3', 3, 'Número de dos cifras que falta junto a un millar.'],
    ],
  },
  grade4_mental_inverse: {
    questions: { main: '¿Con qué suma puedes comprobar la resta?' },
    cases: [
      ['level-1', 1, 'Comprobar una resta de decenas completas.'],
      ['level-2', 2, 'Comprobar una resta de un número de una cifra.'],
      ['level-3', 3, 'Comprobar una resta que pasa por un millar.'],
    ],
  },
  grade4_mental_decomposition: {
    questions: { main: '¿Qué número falta en la descomposición?' },
    cases: [
      ['level-1', 1, 'Separar un sumando menor que 30 junto a decenas completas.'],
      ['level-2', 2, 'Separar un sumando de dos cifras junto a otro de dos cifras.'],
      ['level-3', 3, 'Separar un sumando de dos cifras junto a un número de cuatro cifras.'],
    ],
  },
  grade4_mental_compensation: {
    questions: { main: '¿Qué número debemos restar para compensar?' },
    cases: [
      ['level-1', 1, 'Completar una decena.'],
      ['level-2', 2, 'Completar una centena.'],
      ['level-3', 3, 'Completar un millar.'],
    ],
  },
} satisfies Record<string, ModelWording>;
