/** How grade 4 tells its problems of addition and subtraction: about a child and their things, or about books. */
import type { ModelWording } from '../model-wording';

/** The numbers grow in the same way in every problem. */
const cases = [
  ['level-1-person', 1, 'Cantidades de dos cifras menores que 50.', 'person'],
  ['level-1-books', 1, 'Cantidades de dos cifras menores que 50.', 'books'],
  ['level-2-person', 2, 'Cantidades de dos cifras hasta 88.', 'person'],
  ['level-2-books', 2, 'Cantidades de dos cifras hasta 88.', 'books'],
  ['level-3-person', 3, 'Una cantidad de tres cifras y otra de dos.', 'person'],
  ['level-3-books', 3, 'Una cantidad de tres cifras y otra de dos.', 'books'],
] as const satisfies ModelWording['cases'];

/**
 * Each row of the shared cases names its question in the fourth item, so a model here needs both a
 * person and a books text. The one array serves six models, and a changed row or level reaches
 * them all. Placeholders differ by model: two-step also needs {c}, missing gives {total} and {a},
 * compare needs {other}. In initial, {a} is what remains, so giving away 12 and keeping 30 means
 * 42 before. {cuantos} opens its question and must agree with {item}, while the books texts spell
 * out Cuántos. The compare texts presuppose that {a} is greater than {b}.
 */
export const storiesWording = {
  grade4_story_join: {
    questions: {
      person: '{name} tenía {a} {item} y recibió {b} más. ¿{cuantos} tiene ahora?',
      books: 'En una biblioteca hay {a} libros en una sala y {b} en otra. ¿Cuántos libros hay en total?',
    },
    cases,
  },
  grade4_story_remove: {
    questions: {
      person: '{name} tenía {a} {item} y regaló {b}. ¿{cuantos} le quedan?',
      books: 'En una biblioteca había {a} libros y se prestaron {b}. ¿Cuántos libros quedan?',
    },
    cases,
  },
  grade4_story_compare: {
    questions: {
      person: '{name} tiene {a} {item} y {other} tiene {b}. ¿{cuantos} más tiene {name}?',
      books: 'En un librero hay {a} libros y en otro hay {b}. ¿Cuántos libros más hay en el primer librero?',
    },
    cases,
  },
  grade4_story_missing: {
    questions: {
      person: '{name} quiere reunir {total} {item} y ya tiene {a}. ¿{cuantos} le faltan?',
      books: 'En un librero caben {total} libros y hay {a}. ¿Cuántos libros más caben?',
    },
    cases,
  },
  grade4_story_initial: {
    questions: {
      person: '{name} regaló {b} {item} y ahora tiene {a}. ¿{cuantos} tenía antes?',
      books: 'En una biblioteca se prestaron {b} libros y quedan {a}. ¿Cuántos había antes de prestarlos?',
    },
    cases,
  },
  'grade4_story_two-step': {
    questions: {
      person: '{name} tenía {a} {item}, recibió {b} y regaló {c}. ¿{cuantos} tiene ahora?',
      books: 'En una biblioteca había {a} libros, llegaron {b} y se prestaron {c}. ¿Cuántos libros quedan?',
    },
    cases,
  },
} satisfies Record<string, ModelWording>;
