/*
 * Exports an empty wording table, so spreading it adds no entries.
 */
import type { ModelWording } from '../model-wording';

export const multiplesWording = {} satisfies Record<string, ModelWording>;
