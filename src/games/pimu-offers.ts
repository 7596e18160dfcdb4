/**
 * When the mascot proposes a challenge, and of which game. It never has two open at once, and it does not insist: a new one
 * comes five days after the last at the earliest.
 */

import { daysSince } from '@/learning/day-key';
import type { GameId, GameProgress, PimuChallenge, PimuOffer } from '@/learning/learner/game-records';
import type { StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { FRACTION_GAMES_MIN_GRADE } from './game-basics';
import {
  newBalancePimuChallenge,
  newMemoryPimuChallenge,
  newNumberBuilderPimuChallenge,
  newWholePimuChallenge,
} from './pimu-challenges';

export const PIMU_OFFER_EVERY_DAYS = 5;

/** The steps of the active grade that a learner passes before the first challenge. */
export const PIMU_CHALLENGE_MIN_GRADE_STEPS = 2;

type Challenges = StudentState['pimuChallenges'];

/** In the order in which they are offered. */
const games = [
  {
    id: 'balance',
    create: newBalancePimuChallenge,
    question: '¿Puedes resolver 2 balanzas?',
    route: '/pimu-balance',
  },
  {
    id: 'memory',
    create: newMemoryPimuChallenge,
    question: '¿Puedes completar 2 tableros de parejas?',
    route: '/pimu-memory',
  },
  {
    id: 'whole',
    create: newWholePimuChallenge,
    question: '¿Puedes formar dos enteros?',
    route: '/pimu-whole',
  },
  {
    id: 'numberBuilder',
    create: newNumberBuilderPimuChallenge,
    question: '¿Puedes armar dos números?',
    route: '/pimu-number-builder',
  },
] as const satisfies readonly Readonly<{
  id: GameId;
  create(grade: number): PimuChallenge;
  question: string;
  route: string;
}>[];

export function pimuInvitationQuestion(gameId: string): string {
  return games.find(({ id }) => id === gameId)?.question ?? '¿Te animas a jugar?';
}

export function pimuChallengeRoute(gameId: string): (typeof games)[number]['route'] | '/games' {
  return games.find(({ id }) => id === gameId)?.route ?? '/games';
}

/** A challenge that waits for the learner to accept it. */
export function newPimuChallenge(gameId: GameId, grade: number): PimuChallenge {
  const create = games.find(({ id }) => id === gameId)?.create ?? newWholePimuChallenge;
  return { ...create(grade), status: 'pending' };
}

function isOpen({ status }: PimuChallenge): boolean {
  return status === 'pending' || status === 'in-progress';
}

export function activePimuChallenge(challenges: Challenges): PimuChallenge | undefined {
  return Object.values(challenges).find(isOpen);
}

/** Leaves one challenge open: the one to keep, else one that has been accepted, else the first. */
export function normalizePimuChallenges(challenges: Challenges, instanceToKeep?: string): Challenges {
  const open = Object.values(challenges).filter(isOpen);
  if (open.length < 2) return challenges;
  const kept =
    open.find(({ instanceId }) => instanceId === instanceToKeep) ??
    open.find(({ status }) => status === 'in-progress') ??
    open[0];
  return Object.fromEntries(
    Object.entries(challenges).map(([id, challenge]) => [
      id,
      isOpen(challenge) && challenge !== kept ? { ...challenge, status: 'abandoned' } : challenge,
    ]),
  );
}

/** Of the games that were not proposed last, the one that the learner has finished least often. */
export function choosePimuChallengeGame(
  grade: number,
  { lastProposedGameId }: Pick<PimuOffer, 'lastProposedGameId'>,
  completedRuns: GameProgress['completedRuns'] = {},
): GameId {
  const pool = games
    .map(({ id }) => id)
    .filter((id) => id !== lastProposedGameId && (id !== 'whole' || grade >= FRACTION_GAMES_MIN_GRADE));
  return pool.reduce((least, id) => ((completedRuns[id] ?? 0) < (completedRuns[least] ?? 0) ? id : least));
}

export function pimuChallengeGradeReady({ activeGrade, learningPath }: StudentState): boolean {
  const passed = allLearningPathNodesForGrade(activeGrade).filter(({ id }) => id in learningPath.passedAt);
  return passed.length >= PIMU_CHALLENGE_MIN_GRADE_STEPS;
}

export function pimuChallengeDue(state: StudentState, now: number): boolean {
  return (
    !activePimuChallenge(state.pimuChallenges) &&
    daysSince(state.pimuOffer.lastShownAt, now) >= PIMU_OFFER_EVERY_DAYS &&
    pimuChallengeGradeReady(state)
  );
}

/** Adds a challenge when one is due. */
export function withDuePimuChallenge(state: StudentState, now: number): StudentState {
  if (!pimuChallengeDue(state, now)) return state;
  const { activeGrade, pimuOffer, gameProgress, pimuChallenges } = state;
  const gameId = choosePimuChallengeGame(activeGrade, pimuOffer, gameProgress.completedRuns);
  const challenge = newPimuChallenge(gameId, activeGrade);
  return {
    ...state,
    pimuChallenges: { ...pimuChallenges, [challenge.id]: challenge },
    pimuOffer: { ...pimuOffer, lastShownAt: now, lastProposedGameId: gameId },
  };
}

/** The challenge that the learner has not been told about. */
export function pimuChallengeToAnnounce(state: StudentState): PimuChallenge | undefined {
  const challenge = activePimuChallenge(state.pimuChallenges);
  const isNews = challenge?.status === 'pending' && challenge.instanceId !== state.pimuOffer.lastShownInstanceId;
  return isNews && pimuChallengeGradeReady(state) ? challenge : undefined;
}

export function recordPimuChallengeAnnounced(
  state: StudentState,
  { instanceId }: Pick<PimuChallenge, 'instanceId'>,
): StudentState {
  if (state.pimuOffer.lastShownInstanceId === instanceId) return state;
  return { ...state, pimuOffer: { ...state.pimuOffer, lastShownInstanceId: instanceId } };
}

/** The learner has taken up a challenge. One that does not wait any more stays as it is. */
export function withPimuChallengeAccepted(state: StudentState, challengeId: string): StudentState {
  const challenge = state.pimuChallenges[challengeId];
  return challenge?.status === 'pending' ? withStatus(state, challenge, 'in-progress') : state;
}

export function withPimuChallengeAbandoned(state: StudentState, challengeId: string): StudentState {
  const challenge = state.pimuChallenges[challengeId];
  return challenge && isOpen(challenge) ? withStatus(state, challenge, 'abandoned') : state;
}

function withStatus(state: StudentState, challenge: PimuChallenge, status: PimuChallenge['status']): StudentState {
  return { ...state, pimuChallenges: { ...state.pimuChallenges, [challenge.id]: { ...challenge, status } } };
}
