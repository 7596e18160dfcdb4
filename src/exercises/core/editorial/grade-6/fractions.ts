import type { ModelWording } from '../model-wording';

export const fractionsWording = {} satisfies Record<string, ModelWording>;
