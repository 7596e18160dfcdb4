/*
 * Exports an empty wording table, so it adds no models.
 */
import type { ModelWording } from '../model-wording';

export const mentalWording = {} satisfies Record<string, ModelWording>;
