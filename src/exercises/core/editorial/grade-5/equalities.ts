import type { ModelWording } from '../model-wording';

export const equalitiesWording = {} satisfies Record<string, ModelWording>;
