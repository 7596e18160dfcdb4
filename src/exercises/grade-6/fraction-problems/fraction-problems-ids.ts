/** Ids of the lesson on typical fraction problems in grade 6. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-6-numeros-fraccionarios/problemas-tipicos-de-fracciones';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'part-and-fraction', title: 'La parte, la fracción y el total' },
];
