/** Ids of the lesson on fractions in grade 6. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'understanding-fractions', title: 'Entendemos las fracciones' },
  { id: 'larger-fractions-and-comparison', title: 'Fracciones mayores y comparación' },
  { id: 'adding-and-subtracting-fractions', title: 'Sumamos y restamos fracciones' },
];
