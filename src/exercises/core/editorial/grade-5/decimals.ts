import type { ModelWording } from '../model-wording';

export const decimalsWording = {} satisfies Record<string, ModelWording>;
