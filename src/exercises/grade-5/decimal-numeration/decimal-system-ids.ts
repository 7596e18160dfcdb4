/** Ids of the lesson on the decimal numbering system in grade 5. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-5-sistema-de-numeracion-decimal/sistema-de-numeracion-decimal';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'value-depends-on-position', title: 'El valor depende de la posición' },
  { id: 'read-large-numbers', title: 'Leemos y escribimos números grandes' },
  { id: 'compare-and-order', title: 'Comparamos y ordenamos números' },
];
