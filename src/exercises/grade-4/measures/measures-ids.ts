/** Ids of the lesson on measures and time in grade 4. Stored progress and help links hang on them. */
import type { ClassDefinition } from '../../core/record/class-definition';

export const epigraphId = 'math-4-magnitudes/medidas-y-tiempo';

interface MeasureClass extends ClassDefinition {
  /** What its exercises train. */
  readonly skill: string;
}

/** In lesson order. */
export const measureClasses = [
  { id: 'length', title: 'Longitudes a nuestro alrededor', skill: 'math.grade4.length' },
  { id: 'mass', title: 'Unidades de masa', skill: 'math.grade4.mass' },
  { id: 'time', title: 'El tiempo y sus unidades', skill: 'math.grade4.time' },
  { id: 'money', title: 'Dinero y compras', skill: 'math.grade4.money' },
] as const satisfies readonly MeasureClass[];

export type MeasureClassId = (typeof measureClasses)[number]['id'];
