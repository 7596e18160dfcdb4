/** A browser page stays still: most have no motor, and the others refuse it before the first tap. */
import type { Impact } from './haptics';

export const feelImpact = async (_impact: Impact): Promise<void> => {};
export const feelSuccess = async (): Promise<void> => {};
export const feelSelection = async (): Promise<void> => {};
