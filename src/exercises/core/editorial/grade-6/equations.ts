/*
 * An empty wording table that still has to fit the shape of a grade's model wording.
 */
import type { ModelWording } from '../model-wording';

export const equationsWording = {} satisfies Record<string, ModelWording>;
