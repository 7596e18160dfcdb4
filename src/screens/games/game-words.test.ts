/** The mascot never says anything untrue: games of every grade are played at random, and its words done again. */
import { expect, test } from 'vitest';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import { type BalanceAction, balanceTotals, balanceTransition, newBalanceGame } from '@/games/balance-game';
import { ensure, oneOf, playGames } from '@/games/game-fixtures';
import { newWholeGame } from '@/games/whole-game';
import type { BalanceGameState, BalanceSide } from '@/learning/learner/game-records';
import { statements } from '@/lessons/page/sums-fixtures';
import { balanceSpeech } from './balance-words';
import { groupPieces, wholeSpeech } from './whole-words';

const sum = (items: readonly { value: number }[]) => items.reduce((total, { value }) => total + value, 0);

test('a hidden weight is explained by sums that hold, and a wrong one lowers the side that is named', () => {
  playGames([4, 5, 6], (grade, random) => {
    const game = newBalanceGame(random, grade);
    for (const challenge of game.challenges.filter(({ mode }) => mode === 'guess')) {
      const { left, weights } = challenge;
      const hidden = left.find(({ mystery }) => mystery)!.value;
      const { text } = balanceSpeech({ ...game, phase: 'correct' }, challenge);
      const sums = statements(text.replaceAll('x', `${hidden}`));
      ensure(
        sums.every(({ holds }) => holds),
        text,
      );
      const steps = left.filter(({ mystery }) => mystery).length + (grade === 6 ? 1 : 0);
      ensure(sums.length === steps && text.includes(` pesa ${hidden}: `), text);

      for (const { id, value } of weights) {
        if (value === hidden) continue;
        const hint = balanceSpeech({ ...game, guess: id, tried: [weights[0]!.id, id] }, challenge).text;
        const side = value > hidden ? 'izquierda' : 'derecha';
        ensure(hint.startsWith(`Con ${value} `) && hint.includes(`pesa más la ${side}:`), hint, challenge);
      }
    }
  });
});

test('while weights are placed, the difference between the pans is told', () => {
  playGames([2, 3, 4], (grade, random) => {
    const game = newBalanceGame(random, grade);
    for (const challenge of game.challenges.filter(({ mode }) => mode !== 'guess')) {
      const { weights, bothPans, left, right, limit } = challenge;
      const placements: BalanceGameState['placements'] = Object.fromEntries(
        weights.slice(0, 3).map(({ id }) => [id, oneOf<BalanceSide>(random, bothPans ? ['left', 'right'] : ['right'])]),
      );
      const on = (side: BalanceSide) => sum(weights.filter(({ id }) => placements[id] === side));
      const more = sum(left) + on('left') - sum(right) - on('right');
      const status =
        more === 0
          ? `Los platillos no aguantan más de ${limit}.`
          : `La ${more > 0 ? 'izquierda' : 'derecha'} pesa ${Math.abs(more)} más.`;
      const { text } = balanceSpeech({ ...game, placements }, challenge);
      if (more !== 0 || sum(left) + on('left') > limit!) ensure(text.startsWith(status), text, challenge);
    }
  });
});

/** What a child taps that does as the mascot says: a weight or a pan, by chance where the words leave a choice. */
function obeyed(game: BalanceGameState, random: RandomSource): BalanceGameState {
  const { placements, selectedWeightId } = game;
  const challenge = game.challenges[game.round]!;
  const { text } = balanceSpeech(game, challenge);
  const named = /a la izquierda/i.test(text) ? 'left' : /a la derecha/i.test(text) ? 'right' : undefined;
  const own = challenge.weights.filter(({ id }) => placements[id] && placements[id] === (named ?? placements[id]));
  const aside = challenge.weights.filter(({ id }) => !placements[id]);
  const { left, right } = balanceTotals(challenge, placements);
  const taps: [words: RegExp, action: () => BalanceAction][] = [
    [/Toca (una|otra) pesa y luego/, () => ({ type: 'select', id: oneOf(random, aside).id })],
    [/Ahora toca un platillo iluminado/, () => ({ type: 'place', side: left < right ? 'left' : 'right' })],
    [/Toca otra vez la pesa elegida/, () => ({ type: 'select', id: selectedWeightId! })],
    [/oca una (pesa del platillo|pesa que pusiste|tuya)/, () => ({ type: 'remove', id: oneOf(random, own).id })],
  ];
  const said = taps.filter(([words]) => words.test(text));
  ensure(said.length === 1, text, game);
  const next = balanceTransition(game, said[0]![1]());
  ensure(next !== game, `Nothing happens: ${text}`, game);
  return next;
}

test('whoever does what the mascot says levels the balance, wherever the weights lay before', () => {
  playGames([2, 3, 4, 5], (grade, random) => {
    let game = newBalanceGame(random, grade);
    const rounds = game.challenges.flatMap(({ mode }, round) => (mode === 'guess' ? [] : [round]));
    game = { ...game, round: oneOf(random, rounds) };
    const { weights } = game.challenges[game.round]!;
    for (let count = 0; count < 12 && game.phase === 'play'; count += 1) {
      const { id } = oneOf(random, weights);
      const side = oneOf<BalanceSide>(random, ['left', 'right']);
      game = balanceTransition(balanceTransition(game, { type: 'select', id }), { type: 'place', side });
    }
    for (let taps = 0; game.phase === 'play'; taps += 1) {
      ensure(taps < 400, 'Never level', game);
      game = obeyed(game, random);
    }
  });
});

test('what is missing to the whole, or too much, is told exactly', () => {
  playGames([4, 5, 6], (grade, random) => {
    const { puzzles } = newWholeGame(random, grade);
    for (const puzzle of puzzles) {
      const chosen = puzzle.pieces.filter(() => oneOf(random, [true, false]));
      const { text } = wholeSpeech(
        puzzle,
        chosen.map(({ id }) => id),
        'play',
      );
      const [, verb, over, under] = /^Te (faltan?|pasaste por) (\d+)\/(\d+)[ .]/.exec(text) ?? [];
      const built = chosen.reduce((total, { fraction }) => total + fraction.numerator / fraction.denominator, 0);
      const told = verb ? ((verb === 'pasaste por' ? -1 : 1) * Number(over)) / Number(under) : 1;
      if (verb !== 'pasaste por') ensure((verb === 'falta') === (over === '1'), text);
      if (built !== 1) ensure(Math.abs(built + told - 1) < 1e-9, text, chosen);
    }
  });
});

test.each([
  [12, [6, 4, 3], [[6, 4], [3]]],
  [12, [6, 3], [[6, 3]]],
  [8, [7, 2, 1], [[7], [2, 1]]],
  [4, [], [[]]],
])('in a whole of %i, pieces of %j lie as %j', (denominator, units, bars) => {
  const pieces = units.map((size) => ({ units: size }));
  expect(groupPieces(pieces, denominator).map((bar) => bar.map((piece) => piece.units))).toEqual(bars);
});
