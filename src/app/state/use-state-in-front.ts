/** For screens that others lie over: what is done there does not draw them again. */
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import type { StudentState } from '@/learning/learner/student-state';
import { useLiveData } from './state-provider';

/** The learner as they were when the screen was last in front. */
export function useStateInFront(): StudentState {
  const inFront = useIsFocused();
  const [kept, keep] = useState<StudentState>();
  const state = useLiveData((data) => (inFront || !kept ? data.state : kept));
  if (kept !== state) keep(state);
  return state;
}
