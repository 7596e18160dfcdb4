/*
 * Tests the short challenges that borrow two rounds from a game: how they begin, how a move in the
 * borrowed game updates their count, and how completion is paid in crowns. The update functions
 * take a challenge and a new game state, while withChallengeMoved and rewardCompletedChallenge
 * work on the whole learner. Many checks use toBe, because an update without effect must give back
 * the same object. The four challenges made at the top are shared by the tests, which copy them
 * instead of changing them.
 */
import { describe, expect, test } from 'vitest';
import type { BalanceGameState, PimuChallenge } from '@/learning/learner/game-records';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { createMemoryRound } from './memory-board';
import {
  newBalancePimuChallenge,
  newMemoryPimuChallenge,
  newNumberBuilderPimuChallenge,
  newWholePimuChallenge,
  rewardCompletedChallenge,
  updateBalancePimuChallenge,
  updateMemoryPimuChallenge,
  updateShortPimuChallenge,
  withChallengeMoved,
  withPlayableBalanceChallenge,
} from './pimu-challenges';

/**
 * Made once when the module loads; the argument is the difficulty, which the game inside receives
 * as its grade.
 */
const memory = newMemoryPimuChallenge(2);
const whole = newWholePimuChallenge(4);
const builder = newNumberBuilderPimuChallenge(5);
const balance = newBalancePimuChallenge(4);

test('a challenge is two rounds from the middle of its game', () => {
  const common = { status: 'in-progress', targetCount: 2, completedCount: 0 };
  // An object with only a length matches an array of that length, so the cards themselves stay
  // open. This board starts at round 1, unlike the other games, which start at 0.
  expect(memory).toMatchObject({ ...common, difficulty: 2, memory: { round: 1, grade: 2, cards: { length: 8 } } });
  expect(whole).toMatchObject({
    ...common,
    whole: { grade: 4, puzzles: [{ denominator: 4 }, { pieces: { length: 5 } }], phase: 'play' },
  });
  expect(builder).toMatchObject({
    ...common,
    numberBuilder: { challenges: [{ mode: 'closest', places: 6 }, { decimals: 1 }], slots: Array(6).fill(null) },
  });
  expect(balance).toMatchObject({ ...common, balance: { challenges: [{ bothPans: true }, { mode: 'guess' }] } });
  // Same difficulty, yet a new instance id: two runs of one challenge can be told apart.
  expect(newBalancePimuChallenge(4).instanceId).not.toBe(balance.instanceId);
});

describe('every move is counted, and the second round completes the challenge', () => {
  const board = (round: number) => ({ ...memory.memory!, round, cards: createMemoryRound(round, 2) });
  // A memory board has no phase to set here; it is solved when the ids of all its cards are
  // matched.
  const solvedBoard = (round: number) => ({ ...board(round), matchedIds: board(round).cards.map(({ id }) => id) });
  // Each case hides its own update function behind the same three arguments. Memory adds 1 to the
  // round because its two rounds are 1 and 2.
  const cases: [string, (challenge: PimuChallenge, round: number, solved: boolean) => PimuChallenge, PimuChallenge][] =
    [
      [
        'memory',
        (it, round, solved) => updateMemoryPimuChallenge(it, (solved ? solvedBoard : board)(round + 1)),
        memory,
      ],
      ['whole', (it, round, solved) => updateShortPimuChallenge(it, { ...whole.whole!, ...at(round, solved) }), whole],
      [
        'number builder',
        (it, round, solved) => updateShortPimuChallenge(it, { ...builder.numberBuilder!, ...at(round, solved) }),
        builder,
      ],
      [
        'balance',
        (it, round, solved) => updateBalancePimuChallenge(it, { ...balance.balance!, ...at(round, solved) }),
        balance,
      ],
    ];
  // The cases above may use this before its declaration, since their functions run only once the
  // tests do.
  const at = (round: number, solved: boolean) => ({ round, phase: solved ? 'correct' : 'play' }) as const;

  test.each(cases)('%s', (_, update, challenge) => {
    const seen = [
      [0, false],
      [0, true],
      [1, false],
      [1, true],
    ] as const;
    expect(
      seen.map(([round, solved]) => {
        const { completedCount, status } = update(challenge, round, solved);
        return [completedCount, status];
      }),
    ).toEqual([
      [0, 'in-progress'],
      [1, 'in-progress'],
      [1, 'in-progress'],
      [2, 'completed'],
    ]);
  });
});

test('a game that has not changed, or is of another kind, leaves the challenge as it is', () => {
  expect(updateMemoryPimuChallenge(memory, memory.memory!)).toBe(memory);
  expect(updateBalancePimuChallenge(balance, balance.balance!)).toBe(balance);
  expect(updateShortPimuChallenge(whole, whole.whole!)).toBe(whole);
  // The last two pairs mix kinds: a memory board for a challenge that holds none, and a whole game
  // for a balance challenge.
  expect(updateMemoryPimuChallenge(whole, memory.memory!)).toBe(whole);
  expect(updateShortPimuChallenge(balance, whole.whole!)).toBe(balance);
});

test('a completed challenge pays two crowns, once', () => {
  const learner = { ...createInitialStudentState('lia'), crowns: 5, pimuChallenges: { [whole.id]: whole } };
  // Not completed yet, so nothing is paid. The next line asks for a challenge that this learner
  // does not have.
  expect(rewardCompletedChallenge(learner, whole.id, 7)).toBe(learner);
  expect(rewardCompletedChallenge(learner, memory.id, 7)).toBe(learner);

  const completed = { ...whole, status: 'completed' } as const;
  const paid = rewardCompletedChallenge({ ...learner, pimuChallenges: { [whole.id]: completed } }, whole.id, 7);
  // The two sevens are different things: 5 crowns plus 2, and the time that was passed in.
  expect(paid).toEqual({ ...learner, crowns: 7, pimuChallenges: { [whole.id]: { ...completed, rewardedAt: 7 } } });
  // Once rewardedAt is set, a later call gives back the same learner and keeps the first time.
  expect(rewardCompletedChallenge(paid, whole.id, 8)).toBe(paid);
});

test('the move that completes a challenge pays for it, and no game of the learner changes', () => {
  const learner = { ...createInitialStudentState('lia'), pimuChallenges: { [builder.id]: builder } };
  // Solves a round by writing its final state directly, without laying any digits.
  const solve = (state: StudentState, round: number) =>
    withChallengeMoved(state, 'numberBuilder', (game) => ({ ...game, round, phase: 'correct' }), 7);
  const halfway = solve(learner, 0);
  expect(halfway).toMatchObject({ crowns: 0, pimuChallenges: { [builder.id]: { completedCount: 1 } } });
  const won = solve(halfway, 1);
  expect(won).toMatchObject({ crowns: 2, pimuChallenges: { [builder.id]: { status: 'completed', rewardedAt: 7 } } });
  // The challenge plays on its own copy of the game, so the learner's progress has to remain the
  // same object.
  expect(won.gameProgress).toBe(learner.gameProgress);
  // Solving the last round once more must not pay again.
  expect(solve(won, 1).crowns).toBe(2);

  expect(withChallengeMoved(learner, 'numberBuilder', (game) => game, 7)).toBe(learner);
  // The function would return a new object, but there is no memory challenge to move, so the
  // learner stays the same.
  expect(withChallengeMoved(learner, 'memory', (game) => ({ ...game }), 7)).toBe(learner);
});

test('a balance challenge of older rules is replaced by a new one, unless it is over', () => {
  // Dropping the mode from each challenge imitates a game that was saved under the older rules.
  const challenges = balance.balance!.challenges.map(({ mode, ...challenge }) => challenge);
  const learnerWith = (game: Partial<BalanceGameState>): StudentState => {
    const challenge = { ...balance, balance: { ...balance.balance!, ...game } };
    return { ...createInitialStudentState('lia'), pimuChallenges: { [balance.id]: challenge } };
  };
  const renewed = withPlayableBalanceChallenge(learnerWith({ challenges })).pimuChallenges[balance.id]!;
  // The replacement keeps the difficulty, and the mode of its second challenge is back.
  expect(renewed).toMatchObject({ difficulty: 4, balance: { challenges: [{}, { mode: 'guess' }] } });
  // Two learners are left alone: one whose challenges are up to date, and one with the older form
  // whose game has already ended.
  for (const learner of [learnerWith({}), learnerWith({ challenges, phase: 'done' })]) {
    expect(withPlayableBalanceChallenge(learner)).toBe(learner);
  }
});
