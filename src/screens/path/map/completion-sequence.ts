/** What the map plays when the learner comes back from a finished practice or exam, step by step. */
import type { PendingCompletion } from '@/learning/path/learning-path-progress';

/** "node" is about the finished stop, "path" about the way on, "next" about the recommended stop. */
export type CompletionPhase = 'node' | 'path' | 'next';

export interface CompletionStep {
  /** Milliseconds from the start. */
  readonly at: number;
  readonly phase: CompletionPhase;
  readonly scrollTo?: 'finished' | NextPlace;
  readonly pulse?: 'finished' | 'recommended';
  /** The colour runs along the way into the recommended stop. */
  readonly reveal?: true;
  readonly sound?: true;
}

export interface CompletionSequence {
  readonly steps: readonly CompletionStep[];
  readonly endsAt: number;
}

/** Where the learner goes on: at the recommended stop, or at the card under the map of a finished path. */
export type NextPlace = 'recommended' | 'end';

interface MapSituation {
  /** The way from the finished stop to the recommended one is walked. */
  readonly advances: boolean;
  /** None when the finished stop is itself the recommended one. */
  readonly next: NextPlace | undefined;
  readonly reducedMotion: boolean;
}

export function completionSequence(
  kind: PendingCompletion['kind'],
  { advances, next, reducedMotion }: MapSituation,
): CompletionSequence {
  if (kind === 'effort') {
    if (!advances || reducedMotion) {
      const steps = [
        { at: 0, phase: 'next', scrollTo: advances ? 'recommended' : 'finished' },
        ...toEnd(next),
      ] as const;
      return { steps, endsAt: 2400 };
    }
    return {
      steps: [
        { at: 0, phase: 'node', scrollTo: 'finished' },
        { at: 320, phase: 'path', reveal: true },
        { at: 1120, phase: 'next', scrollTo: 'recommended' },
      ],
      endsAt: 2700,
    };
  }
  if (reducedMotion) {
    const scrollTo = next === 'recommended' ? next : 'finished';
    return { steps: [{ at: 0, phase: 'next', scrollTo }, ...toEnd(next)], endsAt: 1900 };
  }
  return {
    steps: [
      { at: 0, phase: 'node', scrollTo: 'finished', pulse: 'finished' },
      { at: 520, phase: 'path', ...(advances ? { reveal: true, sound: true } : {}) },
      { at: 1320, phase: 'next', ...(next === 'recommended' ? { scrollTo: next, pulse: next } : {}) },
      ...toEnd(next),
    ],
    endsAt: 3100,
  };
}

/** On a finished path: when the crowns have been seen at their stop. */
function toEnd(next: NextPlace | undefined): CompletionStep[] {
  return next === 'end' ? [{ at: 1320, phase: 'next', scrollTo: next }] : [];
}
