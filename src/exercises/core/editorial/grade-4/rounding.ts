import type { ModelWording } from '../model-wording';

export const roundingWording = {} satisfies Record<string, ModelWording>;
