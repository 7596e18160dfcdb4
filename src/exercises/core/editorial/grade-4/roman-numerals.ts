import type { ModelWording } from '../model-wording';

export const romanNumeralsWording = {} satisfies Record<string, ModelWording>;
