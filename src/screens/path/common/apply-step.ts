/** Changing the learner's state by a step that also has something to say about what it did. */
import type { DemoContextValue } from '@/app/state/state-provider';
import type { StudentState } from '@/learning/learner/student-state';

/**
 * Takes the step on the latest state, in one change, and returns all that it gave; nothing when that could not be saved.
 * The learner reads of it then. Screens take their steps in effects, where an error would put "Pimu tropezó" in their place.
 */
export function applyStep<Step extends { readonly state: StudentState }>(
  setState: DemoContextValue['setState'],
  take: (latest: StudentState) => Step,
): Step | undefined {
  const taken: Step[] = [];
  try {
    setState((latest) => {
      const step = take(latest);
      taken.push(step);
      return step.state;
    });
  } catch (error) {
    if (taken.length === 0) throw error;
    return undefined;
  }
  return taken[0];
}
