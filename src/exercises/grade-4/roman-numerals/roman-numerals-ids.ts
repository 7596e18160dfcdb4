/** Ids of the lesson on Roman numerals in grade 4. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-4-numeros-romanos/los-numeros-romanos';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'discover-roman-numerals', title: 'Descubrimos los números romanos' },
  { id: 'order-changes-value', title: 'Cuando el orden cambia el valor' },
];
