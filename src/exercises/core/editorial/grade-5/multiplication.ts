/*
 * Exports an empty wording table, so spreading it adds no entries.
 */
import type { ModelWording } from '../model-wording';

export const multiplicationWording = {} satisfies Record<string, ModelWording>;
