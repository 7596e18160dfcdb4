/** Ids of the lesson on equalities and inequalities in grade 5. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-5-sistema-de-numeracion-decimal/igualdades-y-desigualdades';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'add-and-subtract', title: 'Sumas y restas que podemos comprobar' },
  { id: 'missing-number', title: 'Encontramos el número que falta' },
  { id: 'values-that-work', title: '¿Qué valores cumplen?' },
];
