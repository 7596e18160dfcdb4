import type { ModelWording } from '../model-wording';

export const storiesWording = {} satisfies Record<string, ModelWording>;
