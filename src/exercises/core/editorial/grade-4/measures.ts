import type { ModelWording } from '../model-wording';

export const measuresWording = {} satisfies Record<string, ModelWording>;
