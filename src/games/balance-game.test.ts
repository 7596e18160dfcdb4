/*
 * Plays whole balance games by seeded luck and compares the outcomes with a second calculation
 * made here, then pins single rules on small fixed states. The long test hands each challenge to a
 * player for guessing or for placing; the player sends actions through `act`, which replaces the
 * current game, and reads the result back through a function. The fixed tests share one start
 * state with a target of 8, which they can reuse because a transition copies the state and does
 * not modify it.
 */
import { expect, test } from 'vitest';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { BalanceChallenge, BalanceGameState, BalanceSide } from '@/learning/learner/game-records';
import { balanceLimit, balanceRounds, balanceSolutions, createBalanceChallenge } from './balance-challenges';
import {
  type BalanceAction,
  balanceGuessTotals,
  balanceTotals,
  balanceTransition,
  canBeLevelled,
  hasLegacyHiddenWeights,
  newBalanceGame,
  pendingBalanceNotice,
} from './balance-game';
import { integerBetween } from './game-basics';
import { ensure, oneOf, playGames } from './game-fixtures';

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

/** What a child works out from what it sees: the rest of the right pan, shared among the hidden weights. */
function workedOut({ left, right }: BalanceChallenge): number {
  // The hidden weights share the rest equally: with a known 4 and two hidden ones on the left and
  // 10 on the right, each hidden one weighs (10 − 4) / 2 = 3.
  const known = left.filter(({ mystery }) => !mystery).map(({ value }) => value);
  return (sum(right.map(({ value }) => value)) - sum(known)) / (left.length - known.length);
}

/** All ways to level the pans: 1 for each weight on the right pan, −1 on the left pan, 0 aside. */
function waysToLevel({ left, right, weights, bothPans, limit = 0 }: BalanceChallenge): number[][] {
  const missing = left[0]!.value - (right[0]?.value ?? 0);
  const choices = bothPans ? 3 : 2;
  const ways: number[][] = [];
  // Each `way` is read as a number with one digit for each weight, in base 2 or 3. With the
  // weights 5, 3, 2, 8, 1 and one pan, way 3 has the digits 1, 1, 0, 0, 0, lowest first: 5 and 3
  // go on the right pan and make 8.
  for (let way = 0; way < choices ** weights.length; way += 1) {
    let [more, onLeft] = [0, 0];
    for (let rest = way, index = 0; rest > 0; rest = Math.floor(rest / choices), index += 1) {
      const { value } = weights[index]!;
      if (rest % choices === 1) more += value;
      if (rest % choices === 2) onLeft += value;
    }
    if (more - onLeft !== missing || left[0]!.value + onLeft > limit) continue;
    ways.push(weights.map((_, index) => [0, 1, -1][Math.floor(way / choices ** index) % choices]!));
  }
  return ways;
}

test('every balance of every grade can be levelled, or its hidden weight found, whatever was tried before', () => {
  playGames([2, 3, 4, 5, 6], (grade, random) => {
    let game = newBalanceGame(random, grade);
    const act = (action: BalanceAction) => {
      game = balanceTransition(game, action);
    };
    for (const challenge of game.challenges) {
      // Both players are constants set further down; that works because the test body runs after
      // the whole module. They get the game as a function, since `act` puts a new state in its
      // place with each change.
      (challenge.mode === 'guess' ? playGuess : playPlacement)(challenge, random, act, () => game);
      ensure(game.phase === 'correct', 'A dead end', game);
      act({ type: 'next' });
    }
    ensure(game.phase === 'done', 'Never over', game);
  });
});

type Player = (
  challenge: BalanceChallenge,
  random: RandomSource,
  act: (action: BalanceAction) => void,
  game: () => BalanceGameState,
) => void;

const playGuess: Player = (challenge, random, act, game) => {
  const { weights } = challenge;
  const hidden = workedOut(challenge);
  const right = weights.filter(({ value }) => value === hidden);
  ensure(
    right.length === 1 && new Set(weights.map(({ value }) => value)).size === weights.length,
    'Options',
    challenge,
  );
  const known = [...challenge.left, ...challenge.right].filter(({ mystery }) => !mystery);
  // A wrong option must not weigh the same as an item in plain sight on the pans; the right one
  // may.
  ensure(
    !weights.some(({ value }) => value !== hidden && known.some((item) => item.value === value)),
    'Seen',
    challenge,
  );
  ensure(weights.length > 3 && weights.every(({ value }) => value > 0), 'Too easy', challenge);

  for (let count = integerBetween(random, 0, 4); count > 0 && game().phase === 'play'; count -= 1) {
    const { id, value } = oneOf(random, weights);
    act({ type: 'select', id });
    ensure((game().phase === 'correct') === (value === hidden), 'Wrong verdict', game());
    const totals = balanceGuessTotals(challenge, id);
    // Only the direction is compared, since the difference grows with the number of hidden
    // weights: guessing 5 for two weights of 3 leaves the left pan 4 too heavy, not 2.
    ensure(Math.sign(totals.left - totals.right) === Math.sign(value - hidden), 'Tilts the wrong way', game());
    if (oneOf(random, [true, false])) act({ type: 'clear' });
  }
  act({ type: 'select', id: right[0]!.id });
};

const playPlacement: Player = (challenge, random, act, game) => {
  const { weights, bothPans, minimumPieces } = challenge;
  const solutions = waysToLevel(challenge);
  const pieces = solutions.map((sides) => sides.filter(Boolean).length);
  // Without any solution `Math.min()` gives Infinity, so an unsolvable challenge fails here, too.
  ensure(Math.min(...pieces) === minimumPieces && minimumPieces > 1, 'Easier or harder than planned', challenge);
  ensure(
    !bothPans || solutions.every((sides) => sides.includes(1) && sides.includes(-1)),
    'One pan is enough',
    challenge,
  );

  // Judges the state after each action twice: by the totals of the pans, and by whether the
  // placements match one of the ways counted beforehand. Both must agree with the phase.
  const move = (action: BalanceAction) => {
    act(action);
    const { phase, placements } = game();
    const totals = balanceTotals(challenge, placements);
    const level = totals.left === totals.right && totals.left <= balanceLimit(challenge);
    ensure((phase === 'correct') === level, 'Wrong verdict', game());
    ensure(
      solutions.some((sides) => sides.every((side, i) => onPan(placements, i) === side)) === level,
      'Untrue',
      game(),
    );
  };
  const onPan = (placements: BalanceGameState['placements'], index: number) =>
    ({ left: -1, right: 1, none: 0 })[placements[weights[index]!.id] ?? 'none'];

  for (let count = integerBetween(random, 0, 12); count > 0 && game().phase === 'play'; count -= 1) {
    const { id } = oneOf(random, weights);
    move(
      oneOf<BalanceAction>(random, [
        { type: 'select', id },
        { type: 'select', id },
        { type: 'place', side: 'right' },
        { type: 'place', side: 'right' },
        { type: 'place', side: 'left' },
        { type: 'remove', id },
      ]),
    );
  }
  if (game().phase === 'correct') return;
  const { placements } = game();
  // A solution is still in reach when each placed weight lies where that solution has it and
  // neither pan needs more than three.
  const leadsOn = solutions.some(
    (sides) =>
      sides.every((side, i) => [0, side].includes(onPan(placements, i))) &&
      [1, -1].every((pan) => sides.filter((side) => side === pan).length <= 3),
  );
  ensure(canBeLevelled(challenge, placements) === leadsOn, 'A wrong forecast', game());
  move({ type: 'clear' });
  const easiest = solutions[pieces.indexOf(minimumPieces)]!;
  // No step before the last can solve the balance: a level part of this solution would itself be a
  // solution with fewer pieces than the minimum.
  for (const [index, side] of easiest.entries()) {
    if (side === 0) continue;
    move({ type: 'select', id: weights[index]!.id });
    move({ type: 'place', side: side < 0 ? 'left' : 'right' });
  }
};

const weights = [5, 3, 2, 8, 1].map((value, index) => ({ id: `weight-${index}`, value }));
const [five, three, two, eight, one] = weights.map(({ id }) => id) as [string, string, string, string, string];
/**
 * The 8 alone levels the pans, and so do 5 + 3 and 5 + 2 + 1. Having no `mode`, the challenge is
 * played by placing weights.
 */
const challenge: BalanceChallenge = {
  left: [{ id: 'target', value: 8 }],
  right: [],
  weights,
  bothPans: false,
  minimumPieces: 1,
  limit: 40,
};
const start: BalanceGameState = {
  grade: 2,
  table: 2,
  challenges: [challenge, challenge],
  round: 0,
  placements: {},
  phase: 'play',
};
const place = (game: BalanceGameState, side: BalanceSide, ...ids: string[]) =>
  ids.reduce(
    (state, id) => balanceTransition(balanceTransition(state, { type: 'select', id }), { type: 'place', side }),
    game,
  );

// 5 + 2 + 3 make 10 against 8; without the 2 the pans stand at 8 and 8. The weight selected in
// between is dropped when the balance is solved.
test('taking off the weight that was too much solves the balance, as placing the last one does', () => {
  const tooMuch = place(start, 'right', five, two, three);
  expect(tooMuch.phase).toBe('play');
  const selected = balanceTransition(tooMuch, { type: 'select', id: one });
  const solved = balanceTransition(selected, { type: 'remove', id: two });
  expect(solved).toEqual({ ...start, placements: { [five]: 'right', [three]: 'right' }, phase: 'correct' });
  expect(balanceTransition(solved, { type: 'next' })).toEqual({ ...start, round: 1 });

  // The same removal gives 8 and 8 again, but above the limit of 7, so it does not count as
  // solved.
  const weak = { ...start, challenges: [{ ...challenge, limit: 7 }] };
  const tooHeavy = place(weak, 'right', five, two, three);
  expect(balanceTransition(tooHeavy, { type: 'remove', id: two }).phase).toBe('play');
});

test('what does not apply gives back the very state', () => {
  // 1 + 2 + 3 make 6, so the right pan is full without being level, and the 8 is selected but not
  // placed.
  const full = balanceTransition(place(start, 'right', one, two, three), { type: 'select', id: eight });
  const unchanged: [BalanceGameState, BalanceAction][] = [
    [full, { type: 'place', side: 'right' }],
    [full, { type: 'place', side: 'left' }],
    [full, { type: 'select', id: one }],
    [full, { type: 'remove', id: eight }],
    [full, { type: 'next' }],
    [start, { type: 'clear' }],
    [place(start, 'right', eight), { type: 'remove', id: eight }],
    [
      { ...start, round: 2 },
      { type: 'acknowledgeNotice', notice: 'start' },
    ],
  ];
  for (const [state, action] of unchanged) expect(balanceTransition(state, action)).toBe(state);

  const put = balanceTransition(full, { type: 'select', id: eight });
  expect(put).toEqual({ ...start, placements: full.placements });
});

test('a wrong guess cannot be made twice, and hidden weights go on only in games that guess', () => {
  const game = newBalanceGame(() => 0.3, 6);
  const [first] = game.challenges;
  const wrong = first!.weights.find(({ value }) => value !== workedOut(first!))!;
  const guessed = balanceTransition(game, { type: 'select', id: wrong.id });
  expect(guessed).toEqual({ ...game, guess: wrong.id, tried: [wrong.id] });
  expect(balanceTransition(guessed, { type: 'select', id: wrong.id })).toBe(guessed);
  expect(balanceTransition(guessed, { type: 'clear' })).toEqual({ ...game, tried: [wrong.id] });

  const { mode, ...older } = first!;
  expect([game, { ...game, challenges: [older] }, undefined].map(hasLegacyHiddenWeights)).toEqual([false, true, false]);
});

// The keys are rounds counted from 0. Grade 5 gets a notice at the start and one for hidden
// weights later, so it opens with both pans, and these are not announced again.
test.each([
  [2, {}],
  [3, { 4: 'both-pans' }],
  [4, { 2: 'both-pans', 4: 'mystery-weight' }],
  [5, { 0: 'start', 2: 'mystery-weight' }],
  [6, { 0: 'start' }],
])('grade %i is told once about each new kind of balance', (grade, expected) => {
  let game = newBalanceGame(undefined, grade);
  const notices: Record<number, string> = {};
  for (let round = 0; round < 10; round += 1) {
    game = { ...game, round };
    // Ends because an acknowledged notice is no longer pending; `game` carries that over to the
    // later rounds.
    for (let notice = pendingBalanceNotice(game); notice; notice = pendingBalanceNotice(game)) {
      notices[round] = notice;
      game = balanceTransition(game, { type: 'acknowledgeNotice', notice });
    }
  }
  expect(notices).toEqual(expected);
});

test('draws that never lead to a balance are replaced by others', () => {
  // `entries()` gives the index first, so `round` is the number of the round here.
  for (const [round] of balanceRounds(3).entries()) {
    expect(balanceSolutions(createBalanceChallenge(round, () => 0.5, 3))).not.toEqual([]);
  }
  expect(() => createBalanceChallenge(10)).toThrow('Unknown balance round: 10');
});
