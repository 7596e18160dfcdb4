/** What the checks of the exercise families share. A family is a table of rules, one row for each of its models. */
import type { ExerciseParams } from '../record/exercise';

export type Check = (holds: unknown, reason: string) => asserts holds;

/** A check that throws its reason behind the family's own words. */
export function checkSaying(prefix: string): Check {
  return (holds, reason) => {
    if (!holds) throw new Error(`${prefix}${reason}`);
  };
}

/** The model that an id names in a table of rules; nothing for a model of another family. */
export function modelIn<Rules extends object>(rules: Rules, id: string | undefined): keyof Rules | undefined {
  return id !== undefined && Object.hasOwn(rules, id) ? (id as keyof Rules) : undefined;
}

/** Whether an exercise recorded every one of these values, of the same kind. */
export function recordsAll(params: ExerciseParams, values: ExerciseParams): boolean {
  return Object.entries(values).every(([name, value]) => params[name] === value);
}

export function allDifferent(values: readonly unknown[]): boolean {
  return new Set(values).size === values.length;
}
