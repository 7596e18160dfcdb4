import type { ModelWording } from '../model-wording';

export const fractionProblemsWording = {} satisfies Record<string, ModelWording>;
