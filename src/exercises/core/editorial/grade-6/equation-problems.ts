import type { ModelWording } from '../model-wording';

export const equationProblemsWording = {} satisfies Record<string, ModelWording>;
