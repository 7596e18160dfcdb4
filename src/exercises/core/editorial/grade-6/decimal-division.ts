import type { ModelWording } from '../model-wording';

export const decimalDivisionWording = {} satisfies Record<string, ModelWording>;
