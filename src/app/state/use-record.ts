/** Records what a screen has shown. The learner has asked for nothing: a record that fails must not take it away. */
import { recordUsage } from '@/family/usage-reports';
import type { PimuTip } from '@/learning/learner/game-records';
import { markPimuTipSeen } from '@/learning/learner/pimu-tips';
import type { StudentState } from '@/learning/learner/student-state';
import { useLiveOperations } from './state-provider';

/** Changes the state in a task of its own: an error thrown inside an effect would close the screen. */
export function useRecord(): (change: (latest: StudentState) => StudentState) => void {
  const { setState } = useLiveOperations();
  return (change) => void setTimeout(() => setState(change), 0);
}

/** The mascot has given a tip, for the first time. */
export function useTipRecord(): (tip: PimuTip) => void {
  const record = useRecord();
  return (tip) => {
    record((latest) => markPimuTipSeen(latest, tip, Date.now()));
    recordUsage('tip_shown', { tip });
  };
}
