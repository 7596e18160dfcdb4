import type { ModelWording } from '../model-wording';

export const divisionWording = {} satisfies Record<string, ModelWording>;
