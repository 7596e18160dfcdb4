/*
 * Follows a learner's state from too few passed steps through an offer, its announcement and the
 * next offer, then checks how a game is chosen and how surplus open challenges are closed. Each
 * state is a plain value handed to the next call, and the time is passed in as a number, so no
 * clock has to be faked. Where nothing may change, toBe demands the very object that went in, not
 * just an equal one.
 */
import { expect, test } from 'vitest';
import type { GameId, PimuChallenge } from '@/learning/learner/game-records';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import {
  activePimuChallenge,
  choosePimuChallengeGame,
  newPimuChallenge,
  normalizePimuChallenges,
  pimuChallengeDue,
  pimuChallengeRoute,
  pimuChallengeToAnnounce,
  pimuInvitationQuestion,
  recordPimuChallengeAnnounced,
  withDuePimuChallenge,
} from './pimu-offers';

/**
 * The active grade is 3 whatever `ofGrade` says, so steps of another grade can be passed without
 * counting towards the offer.
 */
function learner(passed: number, ofGrade = 3): StudentState {
  const state = createInitialStudentState('lia');
  const steps = allLearningPathNodesForGrade(ofGrade).slice(0, passed);
  const passedAt = Object.fromEntries(steps.map(({ id }) => [id, 1]));
  return { ...state, activeGrade: 3, learningPath: { ...state.learningPath, passedAt } };
}

const DAY = 86_400_000;

test('a challenge is proposed after two steps of the grade, told once, and followed by another after five days', () => {
  // One step is below the minimum of two, and nine steps of grade 4 do not help a learner whose
  // active grade is 3. Neither is told of a challenge that is already pending.
  for (const early of [learner(1), learner(9, 4)]) {
    expect(withDuePimuChallenge(early, DAY)).toBe(early);
    const challenge = newPimuChallenge('memory', 3);
    expect(pimuChallengeToAnnounce({ ...early, pimuChallenges: { [challenge.id]: challenge } })).toBeUndefined();
  }

  const offered = withDuePimuChallenge(learner(2), DAY);
  const challenge = activePimuChallenge(offered.pimuChallenges)!;
  expect(challenge).toMatchObject({ gameId: 'balance', status: 'pending', difficulty: 3, balance: { grade: 3 } });
  expect(offered.pimuOffer).toEqual({ homeVisitsSinceOffer: 0, lastShownAt: DAY, lastProposedGameId: 'balance' });
  expect(pimuChallengeToAnnounce(offered)).toBe(challenge);
  expect(pimuChallengeToAnnounce(recordPimuChallengeAnnounced(offered, challenge))).toBeUndefined();
  // The pending challenge blocks a new one however much time goes by.
  expect(withDuePimuChallenge(offered, 99 * DAY)).toBe(offered);

  const accepted = { ...offered, pimuChallenges: { [challenge.id]: { ...challenge, status: 'in-progress' } as const } };
  expect(pimuChallengeToAnnounce(accepted)).toBeUndefined();
  expect(pimuChallengeDue(accepted, 99 * DAY)).toBe(false);
  const ended = { ...offered, pimuChallenges: { [challenge.id]: { ...challenge, status: 'completed' } as const } };
  // The offer was made at DAY, so five full days end at 6 * DAY, and one millisecond less is too
  // early.
  expect([6 * DAY - 1, 6 * DAY].map((now) => pimuChallengeDue(ended, now))).toEqual([false, true]);
  expect(pimuChallengeDue(ended, DAY - 1)).toBe(true); // the clock was ahead
  // No run is recorded, so all games tie at zero. Balance was proposed last and drops out, which
  // leaves memory as the first in the list.
  expect(activePimuChallenge(withDuePimuChallenge(ended, 6 * DAY).pimuChallenges)?.gameId).toBe('memory');
});

// Ties go to the game listed first, as in grade 2 with five runs each. In grade 3 the whole game
// stays out although it has no runs, so the number builder with 2 beats balance with 3.
test.each<[number, GameId | undefined, Partial<Record<GameId, number>>, GameId]>([
  [3, 'memory', {}, 'balance'],
  [3, 'balance', {}, 'memory'],
  [4, 'memory', { balance: 3, memory: 1, whole: 1, numberBuilder: 2 }, 'whole'],
  [3, 'memory', { balance: 3, memory: 1, numberBuilder: 2 }, 'numberBuilder'],
  [2, 'balance', { memory: 5, numberBuilder: 5 }, 'memory'],
  [6, undefined, { balance: 1 }, 'memory'],
])('in grade %i, after %s and with the runs %o, the mascot proposes %s', (grade, last, runs, expected) => {
  expect(choosePimuChallengeGame(grade, last ? { lastProposedGameId: last } : {}, runs)).toBe(expected);
});

test('only one challenge stays open, and the others keep their places', () => {
  const record = (id: string, status: PimuChallenge['status']) => ({ ...newPimuChallenge('memory', 2), id, status });
  const challenges = {
    b: record('b', 'pending'),
    a: record('a', 'in-progress'),
    d: record('d', 'completed'),
    c: record('c', 'pending'),
  };
  const statuses = (kept?: string) =>
    Object.values(normalizePimuChallenges(challenges, kept)).map(({ id, status }) => `${id} ${status}`);
  // With no instance to keep, the accepted challenge wins over a pending one that stands before
  // it.
  expect(statuses()).toEqual(['b abandoned', 'a in-progress', 'd completed', 'c abandoned']);
  expect(statuses(challenges.c.instanceId)).toEqual(['b abandoned', 'a abandoned', 'd completed', 'c pending']);
  // Without `a` only `b` is open, so there is nothing to close and no copy is made.
  const { a, ...one } = { ...challenges, c: record('c', 'abandoned') };
  expect(normalizePimuChallenges(one)).toBe(one);
});

test('every game has its invitation, and what this version does not know leads to all games', () => {
  expect([pimuInvitationQuestion('whole'), pimuChallengeRoute('whole')]).toEqual([
    '¿Puedes formar dos enteros?',
    '/pimu-whole',
  ]);
  expect([pimuInvitationQuestion('chess'), pimuChallengeRoute('chess')]).toEqual(['¿Te animas a jugar?', '/games']);
});
