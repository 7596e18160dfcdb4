/** Ids of the lesson on dividing decimal expressions in grade 6. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-6-numeros-fraccionarios/division-de-expresiones-decimales';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'divide-by-natural', title: 'Dividimos y continuamos después de la coma' },
  { id: 'divide-by-decimal', title: 'Dividimos entre un número decimal' },
];
