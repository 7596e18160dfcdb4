/** The first sight of the map: the mascot drops onto it beside the first stop, once for each learner. */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { playStudentSound } from '@/app/state/sounds';
import { useTipRecord } from '@/app/state/use-record';

type ArrivalPhase = 'none' | 'falling' | 'landed' | 'done';

export type ArrivalTip = { eligible: boolean; phase: ArrivalPhase };

/** `eligible`: not seen yet, nothing finished, nothing else moves. `ready`: the mascot has its place on the screen. */
export function useArrivalTip(eligible: boolean, ready: boolean): ArrivalTip {
  const recordTip = useTipRecord();
  const [phase, setPhase] = useState<ArrivalPhase>('none');
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);

  const begin = useEffectEvent(() => {
    setPhase('falling');
    recordTip('mapArrival');
    timers.current = [
      setTimeout(() => playStudentSound('path'), 300),
      setTimeout(() => setPhase('landed'), 1100),
      setTimeout(() => setPhase('done'), 2450),
    ];
  });
  const starts = eligible && ready;
  useEffect(() => {
    if (starts) begin();
  }, [starts]);
  // It plays to its end whatever happens on the map.
  useEffect(() => () => timers.current.forEach(clearTimeout), []);

  return { eligible: eligible && phase === 'none', phase };
}
