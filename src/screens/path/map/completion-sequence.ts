/** What the map plays when the learner comes back from a finished practice or exam, step by step. */
import type { PendingCompletion } from '@/learning/path/learning-path-progress';

/** "node" is about the finished stop, "path" about the way on, "next" about the recommended stop. */
export type CompletionPhase = 'node' | 'path' | 'next';

export interface CompletionStep {
  /** Milliseconds from the start. */
  readonly at: number;
  readonly phase: CompletionPhase;
  readonly scrollTo?: 'finished' | 'recommended';
  readonly pulse?: 'finished' | 'recommended';
  /** The colour runs along the way into the recommended stop. */
  readonly reveal?: true;
  readonly sound?: true;
}

export interface CompletionSequence {
  readonly steps: readonly CompletionStep[];
  readonly endsAt: number;
}

interface MapSituation {
  /** The way from the finished stop to the recommended one is walked. */
  readonly advances: boolean;
  /** There is a recommended stop, and it is not the finished one. */
  readonly hasNext: boolean;
  readonly reducedMotion: boolean;
}

export function completionSequence(
  kind: PendingCompletion['kind'],
  { advances, hasNext, reducedMotion }: MapSituation,
): CompletionSequence {
  if (kind === 'effort') {
    if (!advances || reducedMotion) {
      return { steps: [{ at: 0, phase: 'next', scrollTo: advances ? 'recommended' : 'finished' }], endsAt: 2400 };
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
    return { steps: [{ at: 0, phase: 'next', scrollTo: hasNext ? 'recommended' : 'finished' }], endsAt: 1900 };
  }
  return {
    steps: [
      { at: 0, phase: 'node', scrollTo: 'finished', pulse: 'finished' },
      { at: 520, phase: 'path', ...(advances ? { reveal: true, sound: true } : {}) },
      { at: 1320, phase: 'next', ...(hasNext ? { scrollTo: 'recommended', pulse: 'recommended' } : {}) },
    ],
    endsAt: 3100,
  };
}
