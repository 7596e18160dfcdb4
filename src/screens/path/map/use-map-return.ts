/** Brings the learner back to the right place on the map, and plays there what they have just finished. */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type SharedValue, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { shouldPlayPathTransitionSound } from '@/app/state/sound-rules';
import { playStudentSound } from '@/app/state/sounds';
import { useRecord } from '@/app/state/use-record';
import {
  consumeLearningPathCompletion,
  mapFocusScrollTarget,
  type PendingCompletion,
  shouldAdvanceMapAfterCompletion,
} from '@/learning/path/learning-path-progress';
import { useReducedMotion } from '@/platform/reduced-motion';
import { type CompletionPhase, type CompletionStep, completionSequence } from './completion-sequence';
import type { LearningMap } from './learning-map';
import type { MapPoint } from './map-layout';

/** The list has to settle before it can be scrolled. */
const SETTLE_MS = 60;
const REVEAL_MS = 720;

export type MapScroller = {
  /** Brings a stop into sight, and the next one with it where both have room. */
  toStop: (stop: MapPoint, next?: MapPoint) => void;
  /** The same, without a way there to be seen. */
  jumpToStop: (stop: MapPoint, next?: MapPoint) => void;
  toEnd: () => void;
};

export type PlayedCompletion = { completion: PendingCompletion; phase: CompletionPhase };

export type MapReturn = {
  /** What the map is playing now. */
  played: PlayedCompletion | undefined;
  /** The way into the recommended stop is part of it. */
  advances: boolean;
  routeReveal: SharedValue<number>;
  completedNodeScale: SharedValue<number>;
  recommendedNodeScale: SharedValue<number>;
  /** Call before opening a stop: the map comes back to it. */
  rememberOpened: (stopId: string) => void;
};

/** `inFront`: the map is laid out and nothing covers it. `onCelebrated` follows on every celebration. */
export function useMapReturn(
  map: LearningMap,
  inFront: boolean,
  scroller: MapScroller,
  onCelebrated: () => void,
): MapReturn {
  const record = useRecord();
  const reducedMotion = useReducedMotion();
  const [played, setPlayed] = useState<PlayedCompletion>();
  const openedStop = useRef<string>(undefined);
  const lastSoundKey = useRef<string>(undefined);
  const routeReveal = useSharedValue(0);
  const completedNodeScale = useSharedValue(1);
  const recommendedNodeScale = useSharedValue(1);

  const { progress, stops, layout, edges, next } = map;
  const completion = played?.completion;
  const finished = layout.points.find(({ id }) => id === completion?.nodeId);
  const advances =
    completion !== undefined && shouldAdvanceMapAfterCompletion(stops, completion.nodeId, edges, next?.id);

  // Gaining focus

  const settle = useEffectEvent((targetId: string | undefined) => {
    const target = layout.points.find(({ id }) => id === targetId);
    if (target) scroller.toStop(target);
    else scroller.toEnd();
  });
  /** Returns what to undo when the map loses focus. */
  const arrive = useEffectEvent((): (() => void) | undefined => {
    if (played) return;
    const pending = progress.pendingCompletion;
    const pendingHere = stops.some(({ id }) => id === pending?.nodeId) ? pending : undefined;
    const targetId = mapFocusScrollTarget({
      pendingCompletionNodeId: pendingHere?.nodeId,
      activityReturnNodeId: openedStop.current,
      recommendedNodeId: next?.id,
    });
    const comesFrom = layout.points.find(({ id }) => id === (pendingHere?.nodeId ?? openedStop.current));
    // The card at the end opens stops that are far away from it.
    if (comesFrom) scroller.jumpToStop(comesFrom, pendingHere && next);
    openedStop.current = undefined;
    if (pending) {
      // Taken out as it begins to play: closing the app in the middle does not play it twice.
      record((latest) => {
        const learningPath = consumeLearningPathCompletion(latest.learningPath, pending);
        return learningPath === latest.learningPath ? latest : { ...latest, learningPath };
      });
    }
    if (pendingHere) {
      setPlayed({ completion: pendingHere, phase: reducedMotion ? 'next' : 'node' });
      return;
    }
    const timer = setTimeout(() => settle(targetId), SETTLE_MS);
    return () => clearTimeout(timer);
  });
  // Before the map is seen, so that it does not show the end of what it is about to play.
  useLayoutEffect(() => {
    if (!inFront) return;
    return arrive();
  }, [inFront]);

  // Playing a completion

  const play = useEffectEvent((step: CompletionStep) => {
    // With a quick learner, who has opened another stop already, the map stays there.
    const scrollTo = openedStop.current === undefined ? step.scrollTo : undefined;
    if (scrollTo === 'finished' && finished) scroller.toStop(finished, next);
    if (scrollTo === 'recommended' && next) scroller.toStop(next);
    if (scrollTo === 'end') scroller.toEnd();
    if (step.pulse === 'finished') completedNodeScale.set(pulse(1.11, { damping: 8, stiffness: 180 }));
    if (step.pulse === 'recommended') recommendedNodeScale.set(pulse(1.09, { damping: 9, stiffness: 160 }));
    if (step.reveal) {
      routeReveal.set(0);
      routeReveal.set(withTiming(1, { duration: REVEAL_MS }));
    }
    if (step.sound && completion) {
      const transition = {
        advancesPath: true,
        animated: inFront,
        transitionKey: `${completion.nodeId}:${completion.createdAt}`,
        lastPlayedTransitionKey: lastSoundKey.current,
      };
      if (shouldPlayPathTransitionSound(transition)) {
        lastSoundKey.current = transition.transitionKey;
        playStudentSound('path');
      }
    }
    setPlayed((now) => now && { ...now, phase: step.phase });
  });
  const end = useEffectEvent(() => {
    setPlayed(undefined);
    if (inFront) openedStop.current = undefined;
    if (completion?.kind === 'celebration') onCelebrated();
  });
  const nextPlace = !next ? 'end' : next.id === finished?.id ? undefined : 'recommended';
  const [finishedY, nextY] = [finished?.y, next?.y];
  // A map that changes under the sequence plays it from the start, at the new places.
  // biome-ignore lint/correctness/useExhaustiveDependencies: as said
  useEffect(() => {
    if (!completion) return;
    const { steps, endsAt } = completionSequence(completion.kind, { advances, next: nextPlace, reducedMotion });
    const timers = steps.map((step) => setTimeout(() => play(step), step.at));
    timers.push(setTimeout(() => end(), endsAt));
    return () => timers.forEach(clearTimeout);
  }, [completion, advances, nextPlace, reducedMotion, finishedY, nextY]);

  return {
    played,
    advances,
    routeReveal,
    completedNodeScale,
    recommendedNodeScale,
    rememberOpened: (stopId) => {
      openedStop.current = stopId;
    },
  };
}

function pulse(to: number, spring: { damping: number; stiffness: number }): number {
  return withSequence(withTiming(to, { duration: 170 }), withSpring(1, { ...spring, mass: 1 }));
}
