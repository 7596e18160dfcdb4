import type { ModelWording } from '../model-wording';

export const decimalNotationWording = {} satisfies Record<string, ModelWording>;
