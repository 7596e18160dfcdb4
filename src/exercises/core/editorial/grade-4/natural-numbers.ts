import type { ModelWording } from '../model-wording';

export const naturalNumbersWording = {} satisfies Record<string, ModelWording>;
