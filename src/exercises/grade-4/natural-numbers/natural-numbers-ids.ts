/** Ids of the lesson on natural numbers to a million in grade 4. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-4-numeros-naturales/sucesion-de-los-numeros-naturales';

/** In lesson order: other tables take a class by its position. */
export const classDefinitions: readonly ClassDefinition[] = [
  { id: 'build-and-follow-numbers', title: 'Construimos números y descubrimos patrones' },
  { id: 'ten-thousand-to-million', title: 'De diez mil a un millón' },
  { id: 'read-and-work-with-large-numbers', title: 'Leemos y trabajamos con números grandes' },
];
