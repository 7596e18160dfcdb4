/** For tests: decimals as they are written, and the exercises of a family with something broken. */
import { expect } from 'vitest';
import { parseDecimal } from '../numbers/exact-decimal';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { decimalHelpId } from './decimal-help-concepts';

export const decimal = (written: string) => parseDecimal(written)!;

/** "7,5 : 0,25" as a division. */
export function division(written: string) {
  const [dividend = '', divisor = ''] = written.split(' : ');
  return { dividend: decimal(dividend), divisor: decimal(divisor) };
}

export const explainedBy = (stepId: string) => ({ help: { explanation: { epigraphId: decimalHelpId, stepId } } });

/** What a test breaks: fields of the exercise, and parameters of its generation. */
export type Breakage = [reason: string, fields: object, params?: ExerciseParams];

export function expectRefusals(validate: (exercise: Exercise) => void, sound: Exercise, breakages: Breakage[]) {
  expect(() => validate(sound)).not.toThrow();
  for (const [reason, fields, params] of breakages) {
    const generation = sound.generation && {
      ...sound.generation,
      params: { ...sound.generation.params, ...params },
    };
    const broken = { ...sound, generation, ...fields } as Exercise;
    expect(() => validate(broken), `${reason}: ${JSON.stringify([fields, params])}`).toThrow(reason);
  }
}
