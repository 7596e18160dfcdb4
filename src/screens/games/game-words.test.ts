/** The mascot never says anything untrue: games of every grade are played at random, and its words done again. */
import { expect, test } from 'vitest';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import { type BalanceAction, balanceTotals, balanceTransition, newBalanceGame } from '@/games/balance-game';
import { ensure, oneOf, playGames } from '@/games/game-fixtures';
import { createMemoryRound } from '@/games/memory-board';
import { memoryTransition, newMemoryState, sameFraction } from '@/games/memory-game';
import { newWholeGame, selectedWholeUnits, wholeTransition } from '@/games/whole-game';
import type {
  BalanceChallenge,
  BalanceGameState,
  BalanceSide,
  MemoryCard,
  WholePiece,
} from '@/learning/learner/game-records';
import { statements } from '@/lessons/page/sums-fixtures';
import { balanceSpeech, panContents } from './balance-words';
import { memorySpeech } from './memory-words';
import { groupPieces, wholeSpeech } from './whole-words';

// The words are read back as arithmetic, so a change in their wording can fail this test as well
// as a wrong number.
test('a hidden weight is explained by sums that hold, and a wrong one lowers the side that is named', () => {
  playGames([4, 5, 6], (grade, random) => {
    const game = newBalanceGame(random, grade);
    for (const challenge of game.challenges.filter(({ mode }) => mode === 'guess')) {
      const { left, weights } = challenge;
      // The first hidden weight stands for all of them, since the words use one x for each.
      const hidden = left.find(({ mystery }) => mystery)!.value;
      const { text } = balanceSpeech({ ...game, phase: 'correct' }, challenge);
      // With the value put in for x, each sum can be worked out: for a hidden 7, "x + 9 = 16"
      // becomes "7 + 9 = 16".
      const sums = statements(text.replaceAll('x', `${hidden}`));
      ensure(
        sums.every(({ holds }) => holds),
        text,
      );
      // One sum is expected for each hidden weight, and one more in grade 6: two hidden weights
      // there need three sums. The exact number also keeps a text without sums from passing, as
      // every sum of none holds.
      const steps = left.filter(({ mystery }) => mystery).length + (grade === 6 ? 1 : 0);
      ensure(sums.length === steps && text.includes(` pesa ${hidden}: `), text);

      for (const { id, value } of weights) {
        if (value === hidden) continue;
        const hint = balanceSpeech({ ...game, guess: id, tried: [weights[0]!.id, id] }, challenge).text;
        // The hidden weight lies on the left. If it is 7 and 9 is tried in its place, the left
        // comes out heavier; with 5 it is the right.
        const side = value > hidden ? 'izquierda' : 'derecha';
        ensure(hint.startsWith(`Con ${value} `) && hint.includes(`pesa más la ${side}:`), hint, challenge);
      }
    }
  });
});

test('a pan says what lies on it, and nothing of what a hidden weight weighs', () => {
  // The spread leaves the mystery field out altogether for a plain weight, and does not set it to
  // false.
  const item = (value: number, mystery = false) => ({ id: `${value} ${mystery}`, value, ...(mystery && { mystery }) });
  expect(panContents([item(18)], [item(5)], false)).toBe('18 y 5');
  expect(panContents([item(7, true), item(9)], [], false)).toBe('un peso oculto y 9');
  expect(panContents([item(7, true), item(7, true), item(9)], [], false)).toBe('dos pesos ocultos y 9');
  expect(panContents([item(7, true), item(9)], [], true)).toBe('7 y 9');
  expect(panContents([], [], false)).toBe('vacío');
});

/**
 * What a child taps that does as the mascot says, by chance where the words leave a choice. A hasty one begins on the right
 * and takes off what it has just put on, and so comes back to where it was.
 */
function obeyed(game: BalanceGameState, random: RandomSource, isHasty: boolean): BalanceGameState {
  // The words are first checked against the pans, then turned into one tap. The caller repeats
  // this until the balance leaves play.
  const { placements, selectedWeightId } = game;
  const challenge = game.challenges[game.round]!;
  const { text } = balanceSpeech(game, challenge);
  ensure(isTrueOfPans(text, game, challenge), text, game);
  const onPan = /A la (izquierda|derecha) no cabe/.exec(text)?.[1];
  const named = onPan && (onPan === 'izquierda' ? 'left' : 'right');
  // If the words name a full pan, only weights on that side may be taken off; otherwise any placed
  // weight will do.
  const own = Object.keys(placements).filter((id) => !named || placements[id] === named);
  const aside = challenge.weights.filter(({ id }) => !placements[id]);
  const { left, right } = balanceTotals(challenge, placements);
  // On empty pans neither side is heavier, so the first side is settled here: the right for a
  // hasty child or where only that pan is open, else by chance.
  const begins =
    Object.keys(placements).length === 0 && (isHasty || !challenge.bothPans || oneOf(random, [true, false]));
  // Each action is a function, so that it is worked out only for the words that match. Drawing
  // from the weights set aside makes no sense once all are placed. When placing, the right is
  // chosen if the left is heavier, or at the beginning; otherwise the left.
  const taps: [words: RegExp, action: () => BalanceAction][] = [
    [/Toca (una|otra) pesa y (luego|ponla)/, () => ({ type: 'select', id: oneOf(random, aside).id })],
    [/Ahora toca un platillo iluminado/, () => ({ type: 'place', side: begins || left > right ? 'right' : 'left' })],
    [/Toca otra vez la pesa elegida/, () => ({ type: 'select', id: selectedWeightId! })],
    [
      /oca una (pesa del platillo|pesa que pusiste|tuya) para/,
      () => ({ type: 'remove', id: isHasty ? own.at(-1)! : oneOf(random, own) }),
    ],
  ];
  const said = taps.filter(([words]) => words.test(text));
  // Exactly one instruction must match: none leaves the child without a next step, and two leave
  // it unclear which one is meant.
  ensure(said.length === 1, text, game);
  const next = balanceTransition(game, said[0]![1]());
  // An unchanged state object means that the tap was refused, so the advice could not be followed.
  ensure(next !== game, `Nothing happens: ${text}`, game);
  return next;
}

const sides = ['left', 'right'] as const;

const countOn = (placements: BalanceGameState['placements'], side: BalanceSide) =>
  Object.values(placements).filter((other) => other === side).length;

function isTrueOfPans(text: string, { placements }: BalanceGameState, challenge: BalanceChallenge): boolean {
  const { weights, bothPans, limit = 0 } = challenge;
  const { left, right } = balanceTotals(challenge, placements);
  const [, side, more] = /La (izquierda|derecha) pesa (\d+) más/.exec(text) ?? [];
  // The difference has to be right in size and direction: with 12 on the left and 7 on the right,
  // only "La izquierda pesa 5 más" passes.
  if (side && Number(more) !== (side === 'izquierda' ? left - right : right - left)) return false;
  // The heavier side must not be the one that the next weight is sent to.
  if (text.includes(`ponla a la ${side}`)) return false;

  /** What the pans weigh whenever others, or none, level them. */
  const levels = (from: number, now: typeof placements): number[] => {
    // Goes through the weights one by one and collects the total of each level outcome. Weights
    // already on a pan stay there, so this shows what can still be reached without taking anything
    // off.
    const totals = balanceTotals(challenge, now);
    const weight = weights[from];
    if (!weight) return totals.left === totals.right ? [totals.left] : [];
    // A weight can be added only if it is not placed yet, to a pan with fewer than three on it,
    // and to the left only where both pans are in use.
    const open = sides.filter((pan) => !now[weight.id] && (pan === 'right' || bothPans) && countOn(now, pan) < 3);
    // The first entry leaves the weight where it is, the others try it on each open pan. Four free
    // weights and two pans give at most 81 outcomes, few enough to try them all.
    return [now, ...open.map((pan) => ({ ...now, [weight.id]: pan }))].flatMap((next) => levels(from + 1, next));
  };
  const isTooHeavy = Math.max(left, right) > limit;
  // Compared in both directions: the warning must be there when a pan is over the limit, and must
  // not be there otherwise.
  if (text.startsWith(`Los platillos no aguantan más de ${limit}.`) !== isTooHeavy) return false;
  // Only advice to take a weight off needs the search below, as it claims that adding more cannot
  // help.
  if (isTooHeavy || !/ para (quitarla|soltarla)\.$/.test(text)) return true;
  const totals = levels(0, placements);
  // With a limit of 20, a level total of 24 calls for this sentence, and no level total at all
  // forbids it. A total of 18 fails either way, since the balance could still be levelled without
  // taking anything off.
  if (text.startsWith(`Así no se iguala sin pasar de ${limit}.`) !== totals.length > 0) return false;
  return totals.every((total) => total > limit);
}

test('whoever does what the mascot says levels every balance, wherever the weights lay before', () => {
  playGames([2, 3, 4, 5], (grade, random) => {
    const { challenges, ...start } = newBalanceGame(random, grade);
    for (const [round, { mode, weights }] of challenges.entries()) {
      if (mode === 'guess') continue;
      let game: BalanceGameState = { ...start, challenges, round };
      // Begins either with empty pans or after up to twelve random tries, so the advice also has
      // to lead out of a muddle.
      for (let count = oneOf(random, [0, 12]); count > 0 && game.phase === 'play'; count -= 1) {
        const { id } = oneOf(random, weights);
        game = balanceTransition(balanceTransition(game, { type: 'select', id }), {
          type: 'place',
          side: oneOf(random, sides),
        });
      }
      // Drawn once for each balance, so that a hasty child keeps to the habit for the whole of it.
      const isHasty = oneOf(random, [true, false]);
      for (let taps = 0; game.phase === 'play'; taps += 1) {
        // Advice that leads round in a circle would never end the loop; the limit turns that into
        // a failure.
        ensure(taps < 2000, 'Never level', game);
        game = obeyed(game, random, isHasty);
      }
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
      // What is missing counts as positive and what is too much as negative. With 5/4 built,
      // "pasaste por 1/4" gives 1.25 - 0.25 = 1. Words without a fraction count as a whole 1
      // missing, which is right only when nothing is chosen.
      const told = verb ? ((verb === 'pasaste por' ? -1 : 1) * Number(over)) / Number(under) : 1;
      // The singular "falta" goes with a numerator of 1 and with no other.
      if (verb !== 'pasaste por') ensure((verb === 'falta') === (over === '1'), text);
      // The fractions are added as floating-point numbers, so the sum is compared with a small
      // tolerance.
      if (built !== 1) ensure(Math.abs(built + told - 1) < 1e-9, text, chosen);
    }
  });
});

test('whoever does what the mascot says fills every whole, whatever was chosen before', () => {
  playGames([4, 5, 6], (grade, random) => {
    const start = newWholeGame(random, grade);
    for (const [round, { pieces, denominator }] of start.puzzles.entries()) {
      let game = { ...start, round };
      const toggle = (from: readonly WholePiece[]) => {
        game = wholeTransition(game, { type: 'toggle', id: oneOf(random, from).id });
      };
      for (let count = oneOf(random, [0, 8]); count > 0; count -= 1) toggle(pieces);
      for (let taps = 0; game.phase === 'play'; taps += 1) {
        const { text } = wholeSpeech(start.puzzles[round]!, game.selected, 'play');
        const [chosen, others] = [true, false].map((isIn) =>
          pieces.filter(({ id }) => game.selected.includes(id) === isIn),
        );
        // Every sum that can be reached by adding some of the pieces left: from 3 units with
        // pieces of 2 and 4 come 3, 5, 7 and 9.
        const reach = others!.reduce(
          (sums, { units }) => sums.concat(sums.map((sum) => sum + units)),
          [selectedWholeUnits(start.puzzles[round]!, game.selected)],
        );
        const mustGoBack = / Quita una /.test(text);
        // "Quita una" must be said exactly when the whole is out of reach. For a whole of 8 the
        // sums 3, 5, 7 and 9 all miss it, so a piece has to go.
        ensure(mustGoBack !== reach.includes(denominator) && taps < 2000, text, game);
        toggle(mustGoBack ? chosen! : others!);
      }
    }
  });
});

/** What a hint calls a pair with such a card. */
const pairNames: Record<string, string> = {
  operation: 'una operación y su resultado',
  picture: 'una fracción y un dibujo',
  decimal: 'una fracción y un decimal',
};

/**
 * Words that give away which kind of card is meant, with the face each stands for.
 */
const spokenOf = { operación: 'operation', dibujo: 'picture', décimas: 'decimal', 'arriba y abajo': 'fraction' };

test('after two cards that are no pair, the mascot speaks of those two', () => {
  playGames([2, 3, 4, 5, 6], (grade, random) => {
    for (let round = 0; round < 10; round += 1) {
      const board = newMemoryState(createMemoryRound(round, grade, random), round);
      const open = [oneOf(random, board.cards), oneOf(random, board.cards)];
      const game = open.reduce((state, { id }) => memoryTransition(state, { type: 'flip', id }), board);
      // The two draws can be a pair or even the same card; only a real mismatch has words to
      // check.
      if (game.feedback !== 'mismatch') continue;
      const { text } = memorySpeech(game);
      const [face, other] = open.map((card) => card.face);
      const [, wanted] = /^Son dos \w+: busca (.*)\.$/.exec(text) ?? [];
      // The promised partner must be on this board with the same value, or the child would search
      // in vain.
      const isWanted = ({ fraction }: MemoryCard) =>
        board.cards.some((card) => sameFraction(card.fraction, fraction) && pairNames[card.face] === wanted);
      // A hint to look for something is only for two cards of one kind, and must hold for both.
      // Any other text may name a kind only if one of the two cards shows it.
      const isTrue = wanted
        ? face === other && open.every(isWanted)
        : Object.entries(spokenOf).every(([word, meant]) => !text.includes(word) || meant === face || meant === other);
      ensure(isTrue, text, open);
    }
  });
});

// Pieces go into bars in their given order, and one that would overfill the bar opens the next: 6
// + 4 + 3 is 13, over 12. Earlier bars are not gone back to: in the whole of 8, the 1 joins the 2
// although it would fit beside the 7. No pieces still give one empty bar.
test.each([
  [12, [6, 4, 3], [[6, 4], [3]]],
  [12, [6, 3], [[6, 3]]],
  [8, [7, 2, 1], [[7], [2, 1]]],
  [4, [], [[]]],
])('in a whole of %i, pieces of %j lie as %j', (denominator, units, bars) => {
  const pieces = units.map((size) => ({ units: size }));
  expect(groupPieces(pieces, denominator).map((bar) => bar.map((piece) => piece.units))).toEqual(bars);
});
