/**
 * What an answer does to the learner: the session moves on, and a right first answer may earn a crown. Node practices
 * and exams are paid when they finish, not here. Of the practices and of the daily challenges, the first of each day
 * earns.
 */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { localDayKey } from '../day-key';
import { type PracticeTarget, practiceTargetKey } from '../session/practice-targets';
import {
  type ExerciseSession,
  type SessionAction,
  type SessionConfig,
  transitionSession,
} from '../session/session-machine';
import type { StudentState } from './student-state';

/** The learner after the action, or the very same state when nothing changed. */
export function applySessionAction(
  state: StudentState,
  sessionId: string,
  action: SessionAction,
  now: number,
): StudentState {
  const before = state.sessions[sessionId];
  if (!before) return state;
  const moved = transitionSession(before, action, action.type === 'submit' ? answerTime(state, now) : now);
  if (moved === before) return state;

  const after = moved.status === 'completed' ? { ...moved, completedAt: now } : moved;
  return withReward({ ...state, sessions: { ...state.sessions, [sessionId]: after } }, before, after, action);
}

/**
 * What needs practice is read from the order of the answers. When the clock has been set back, a new answer is therefore
 * dated right after the latest one: before it, it would not count until the clock has caught up.
 */
function answerTime({ sessions }: StudentState, now: number): number {
  return Object.values(sessions).reduce((time, session) => Math.max(time, lastAnsweredAt(session) + 1), now);
}

const lastAnswers = new WeakMap<ExerciseSession, number>();

/** Read once from each record: a year of sessions must not slow down an answer, nor may a damaged one spoil it. */
function lastAnsweredAt(session: ExerciseSession): number {
  const known = lastAnswers.get(session);
  if (known !== undefined) return known;
  let last = 0;
  for (const answer of Object.values(session.firstAttempts ?? session.results)) {
    if (typeof answer?.submittedAt === 'number') last = Math.max(last, answer.submittedAt);
  }
  lastAnswers.set(session, last);
  return last;
}

function withReward(
  state: StudentState,
  before: ExerciseSession,
  after: ExerciseSession,
  { instanceId }: SessionAction,
): StudentState {
  const answer = after.results[instanceId];
  const { kind } = after.config.context;
  if (!answer || before.results[instanceId] || kind === 'learning-path' || kind === 'development') return state;

  const slot = rewardSlot(after.config);
  const holdsSlot = Object.values(state.dailyRewardSessions).includes(after.id);
  const claims = slot !== undefined && !holdsSlot && state.dailyRewardSessions[slot] === undefined;
  const rewarded = claims
    ? { ...state, dailyRewardSessions: { ...state.dailyRewardSessions, [slot]: after.id } }
    : state;

  const reward = `answer:${after.id}:${instanceId}`;
  const earns = slot === undefined || holdsSlot || claims;
  if (!earns || !answer.firstAnswerCorrect || state.grantedSessionRewards.includes(reward)) return rewarded;
  return {
    ...rewarded,
    crowns: state.crowns + 1,
    grantedSessionRewards: [...state.grantedSessionRewards, reward],
  };
}

/** The slot that a session competes for: of the day it was made for, even when it is answered after midnight. */
function rewardSlot({ context }: SessionConfig): string | undefined {
  const { kind, activityDate } = context;
  return activityDate !== undefined && (kind === 'practice' || kind === 'daily-challenge')
    ? slotOf(kind, activityDate)
    : undefined;
}

function slotOf(kind: 'practice' | 'daily-challenge', day: string): string {
  return `${kind}:${day}`;
}

export function dailyRewardKey(time: number): string {
  return slotOf('daily-challenge', localDayKey(time));
}

export function practiceRewardKey(time: number): string {
  return slotOf('practice', localDayKey(time));
}

export function dailySessionConfig(grade: SchoolGrade, time: number): SessionConfig {
  const day = localDayKey(time);
  return {
    mode: 'scored',
    context: { kind: 'daily-challenge', grade, activityId: `daily-challenge:${day}`, activityDate: day },
  };
}

export function practiceSessionConfig(grade: SchoolGrade, practiceId: string, time: number): SessionConfig {
  const day = localDayKey(time);
  return {
    mode: 'scored',
    context: { kind: 'practice', grade, activityId: `practice:${practiceId}:${day}`, activityDate: day },
  };
}

export function targetedPracticeSessionConfig(target: PracticeTarget, time: number): SessionConfig {
  return {
    mode: 'scored',
    context: {
      kind: 'practice',
      grade: target.grade,
      activityId: `practice:${practiceTargetKey(target)}`,
      activityDate: localDayKey(time),
      practiceTarget: target,
    },
  };
}
