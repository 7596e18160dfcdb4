/*
 * Plays the number builder game with random and hand-built challenges and compares it with a
 * brute-force search written here. bestLaid tries each allowed order of the cards, and its result
 * is what the verdicts of numberBuilderTransition and the wording of numberBuilderHint are
 * measured against. One test plays like a careless learner, another obeys the hints and counts its
 * checks. The remaining tests build one small state with gameOf, send it actions, and look at the
 * phase, the texts or the identity of the returned state.
 */
import { expect, test } from 'vitest';
import type { NumberBuilderChallenge, NumberBuilderGameState } from '@/learning/learner/game-records';
import { integerBetween } from './game-basics';
import { ensure, oneOf, playGames } from './game-fixtures';
import {
  createNumberBuilderChallenge,
  formatBuiltNumber,
  isNumberBuilderAnswerCorrect,
} from './number-builder-challenges';
import {
  type NumberBuilderAction,
  newNumberBuilderGame,
  numberBuilderHint,
  numberBuilderPraise,
  numberBuilderTransition,
} from './number-builder-game';

/**
 * Shared by the whole run, since the same pairs of places and cards come back in game after game.
 * The arrays are handed out without copying, so callers may only read them.
 */
const orders = new Map<string, number[][]>();

/** Every order in which so many of the cards can be laid. */
function ordersOf(cards: number, places: number): number[][] {
  const key = `${places} of ${cards}`;
  const known = orders.get(key);
  if (known) return known;
  // Starting from one empty order lets the first place grow from it; an empty list would stay
  // empty.
  let found: number[][] = [[]];
  for (let place = 0; place < places; place += 1) {
    found = found.flatMap((order) => Array.from({ length: cards }, (_, card) => [...order, card]));
    // Orders hold card positions, not values, so only the reuse of one card is dropped. With 3
    // cards and 2 places, 9 candidates shrink to 6. Filtering after each place keeps the list from
    // growing with orders that are already impossible.
    found = found.filter((order) => new Set(order).size === order.length);
  }
  orders.set(key, found);
  return found;
}

/** The best numbers that can be laid: their digits, and how far they are from what is wanted. */
function bestLaid(challenge: NumberBuilderChallenge): { texts: string[]; distance: number } {
  const values = challenge.digits.map(({ value }) => value);
  // Infinity lets the first allowed order win, whatever its gap.
  let [best, distance]: [number[][], number] = [[], Number.POSITIVE_INFINITY];
  for (const order of ordersOf(values.length, challenge.places ?? values.length)) {
    // Mirrors the rule of the game: a number with a forbidden leading 0 cannot be laid, so it must
    // not count as the best.
    if (values[order[0]!] === 0 && !mayStartWithZero(challenge)) continue;
    let number = 0;
    for (const card of order) number = 10 * number + values[card]!;
    const gap = distanceFromWanted(number, challenge);
    if (gap < distance) [best, distance] = [[order], gap];
    else if (gap === distance) best.push(order);
  }
  // The digits are joined as text because a leading 0 would be lost in a number: 037 must stay
  // comparable place by place.
  return { texts: best.map((order) => order.map((card) => values[card]).join('')), distance };
}

/**
 * A smaller result is better in each mode. For the largest number the value is taken from 1e9, so
 * 85 gives 999999915 and beats 80 with 999999920; this stays positive for numbers of up to nine
 * digits.
 */
function distanceFromWanted(number: number, { mode, target = 0 }: NumberBuilderChallenge): number {
  return { largest: 1e9 - number, smallest: number, closest: Math.abs(number - target) }[mode];
}

/**
 * True only when a single place stands before the comma. Three places with two decimals allow
 * 0,37, while four places with two decimals do not allow 04,68.
 */
function mayStartWithZero({ digits, places = digits.length, decimals = 0 }: NumberBuilderChallenge): boolean {
  return decimals > 0 && places === decimals + 1;
}

/**
 * Written out again here, so that the words of a hint are tested and not merely compared with the
 * constant that made them.
 */
const ordinals = ['primera', 'segunda', 'tercera', 'cuarta', 'quinta', 'sexta', 'séptima'];

/** The place that a hint names, from 0. */
const placeIn = (hint: string) => ordinals.findIndex((word) => hint.toLowerCase().includes(` ${word} cifra`));

/** Whether a hint is true for a number that somebody has laid. */
function isTrue(hint: string, text: string, best: readonly string[], challenge: NumberBuilderChallenge): boolean {
  const { digits, mode, decimals, target = 0 } = challenge;
  const place = placeIn(hint);
  const goesOn = (start: string) => best.some((number) => number.startsWith(start));
  // The named place must be the first one where the laid number leaves all the best ones. With 31
  // and 35 as best and 13 laid, the empty start goes on but "1" does not, so only the first place
  // is true. A hint without a place gives -1 and fails too, because slice(0, 0) is a start that
  // any best number has.
  if (!goesOn(text.slice(0, place)) || goesOn(text.slice(0, place + 1))) return false;
  // The comparison with 0 binds first: the praise of the start must appear exactly when there is a
  // start before the place.
  if (hint.includes('El comienzo va bien: ') !== place > 0) return false;

  // Cuts after a full stop and keeps it, which leaves the first sentence alone.
  const [found] = hint.split(/(?<=\.) /);
  if (mode === 'closest') {
    const isSmaller = / cifra, más pequeña(, pero no el 0)?\.$/.test(hint);
    // Whoever lays any smaller digit there, as the hint says, is not refused.
    const zeroIsRefused = place === 0 && digits.some(({ value }) => value === 0) && !mayStartWithZero(challenge);
    if (hint.endsWith(', pero no el 0.') !== (isSmaller && zeroIsRefused)) return false;
    const wanted = best.filter((number) => number.startsWith(text.slice(0, place)));
    if (!isSmaller && !hint.endsWith(' cifra, más grande.')) return false;
    // All best numbers with this start must lie in the direction that the hint gives. Comparing
    // characters is enough, as each is a single digit.
    if (!wanted.every((number) => number[place]! < text[place]! === isSmaller)) return false;
    // Both numbers are whole, without their comma; formatBuiltNumber puts it in afterwards. That
    // is why the singular is tested on the text "1": a gap of 1 with one decimal does not read
    // that way.
    const gap = Number(text) - target;
    const size = formatBuiltNumber(Math.abs(gap), decimals);
    return found === (gap > 0 ? `Te pasaste por ${size}.` : size === '1' ? 'Te falta 1.' : `Te faltan ${size}.`);
  }
  const values = digits.map(({ value }) => value);
  const advised: Record<string, number> = {
    'la mayor': Math.max(...values),
    'la más pequeña': Math.min(...values),
    'la más pequeña que no sea 0': Math.min(...values.filter(Boolean)),
  };
  // Without this sentence, first is empty and finds no advice, so a hint about the first place
  // fails unless it says which digit to lay.
  const [, first = ''] = hint.match(/ La primera cifra es la que más vale: pon ahí (.*)\.$/) ?? [];
  return (
    found === `Se puede formar uno ${mode === 'largest' ? 'mayor' : 'menor'}.` &&
    (place > 0 || goesOn(`${advised[first]}`))
  );
}

test('every number of every grade can be built, and every hint on the way is true', () => {
  playGames([2, 3, 4, 5, 6], (grade, random) => {
    let game = newNumberBuilderGame(random, grade);
    for (const challenge of game.challenges) {
      const { digits } = challenge;
      const best = bestLaid(challenge);
      // An empty slot becomes "_", which turns the whole text into NaN as a number, so checking an
      // unfinished row is expected to be wrong.
      const digitOf = (id: string | null) => `${digits.find((digit) => digit.id === id)?.value ?? '_'}`;

      const act = (action: NumberBuilderAction) => {
        const before = game;
        game = numberBuilderTransition(before, action);
        const text = game.slots.map(digitOf).join('');
        if (action.type === 'check') {
          // Distances are compared instead of digits, because two different numbers can be equally
          // close to the target.
          const right = distanceFromWanted(Number(text), challenge) === best.distance;
          ensure((game.phase === 'correct') === right, 'Wrong verdict', game);
        }
        // Only a changed state that asks for another try has a new hint to judge.
        if (game === before || game.feedback !== 'try-again') return;
        const hint = numberBuilderHint(challenge, game.slots);
        // The message about 0 is accepted only straight after a placement; after a check the hint
        // has to be true of the laid number.
        const zeroRefused = action.type === 'place' && hint.startsWith('Un número no empieza por 0.');
        ensure(zeroRefused || isTrue(hint, text, best.texts, challenge), hint, game);
      };

      for (let count = integerBetween(random, 0, 15); count > 0 && game.phase === 'play'; count -= 1) {
        const anywhere = integerBetween(random, 0, game.slots.length - 1);
        // Aiming at the first empty slot now and then fills the row, while the other choice also
        // hits occupied slots.
        const index = oneOf(random, [anywhere, game.slots.includes(null) ? game.slots.indexOf(null) : anywhere]);
        act({ type: 'select', id: oneOf(random, digits).id });
        act({ type: 'place', index });
        if (!game.slots.includes(null)) act(oneOf(random, [{ type: 'check' }, { type: 'clear', index }]));
      }
      if (game.phase === 'play') {
        // Cards that lie in a slot cannot be selected, so the row is emptied before the best
        // number is laid.
        for (const index of game.slots.keys()) act({ type: 'clear', index });
        for (const [index, digit] of [...best.texts[0]!].entries()) {
          const { id } = digits.find(({ value }) => `${value}` === digit)!;
          // Selecting the selected card again would drop it.
          if (game.selectedDigitId !== id) act({ type: 'select', id });
          act({ type: 'place', index });
        }
        act({ type: 'check' });
      }
      ensure(game.phase === 'correct', 'A dead end', game);
      game = numberBuilderTransition(game, { type: 'next' });
    }
    ensure(game.phase === 'done', 'Never over', game);
  });
});

/** Keeps the start that was good, lays the digit nearest to the target's after it, and makes up for the rest with the others. */
function layNear({ digits, target }: NumberBuilderChallenge, start: string, tried: readonly string[]): string {
  const wanted = String(target);
  let text = start;
  while (text.length < wanted.length) {
    const place = text.length;
    const free = digits.map(({ value }) => `${value}`).filter((digit) => !text.includes(digit));
    // The tried digits are barred only right after the good start, the place that the hint spoke
    // of.
    const open = free.filter((digit) => !(place === 0 && digit === '0') && !(text === start && tried.includes(digit)));
    // Once the text is above the target, small digits bring it back, so it aims at 0; below, it
    // aims at 9. For target 33 and the cards 1, 3 and 5 it lays 3, then finds 1 and 5 equally near
    // and keeps the earlier card: 31.
    const passed = text > wanted.slice(0, place) ? 0 : text < wanted.slice(0, place) ? 9 : Number(wanted[place]);
    const distance = (digit: string) => Math.abs(Number(digit) - passed);
    text += open.reduce((nearest, digit) => (distance(digit) < distance(nearest) ? digit : nearest));
  }
  return text;
}

test('whoever follows the hints comes closest to a number with the third check at the latest', () => {
  playGames([2, 3, 4, 5, 6], (grade, random) => {
    const { challenges } = newNumberBuilderGame(random, grade);
    for (const challenge of challenges.filter(({ mode }) => mode === 'closest')) {
      let [start, tried, checks]: [string, string[], number] = ['', [], 0];
      for (let solved = false; !solved; checks += 1) {
        const text = layNear(challenge, start, tried);
        const slots = [...text].map((digit) => challenge.digits.find(({ value }) => `${value}` === digit)!.id);
        solved = isNumberBuilderAnswerCorrect(challenge, Number(text));
        const place = solved ? 0 : placeIn(numberBuilderHint(challenge, slots));
        // Refused digits add up while the hints name the same place. When a later place is named,
        // the list starts afresh with the digit laid there.
        tried = [...(place === start.length ? tried : []), text[place]!];
        start = text.slice(0, place);
      }
      ensure(checks <= 3, `${checks} checks`, challenge);
    }
  });
});

/**
 * Ids follow the position of the values, so digit-0 is the first card. The grade and the table are
 * mere filling, as the transition does not read them.
 */
function gameOf(values: readonly number[], challenge: Omit<NumberBuilderChallenge, 'digits'>): NumberBuilderGameState {
  const digits = values.map((value, index) => ({ id: `digit-${index}`, value }));
  const slots = Array(challenge.places ?? values.length).fill(null);
  return { grade: 4, table: 2, challenges: [{ ...challenge, digits }], round: 0, slots, phase: 'play' };
}

/** Lays the digits from left to right, then checks. */
function lay(game: NumberBuilderGameState, ...digits: number[]): NumberBuilderGameState {
  // The index of the digit is also its slot, and the state is passed from one placement to the
  // next.
  const laid = digits.reduce((state, digit, index) => {
    const id = state.challenges[0]!.digits.find(({ value }) => value === digit)!.id;
    return numberBuilderTransition(numberBuilderTransition(state, { type: 'select', id }), { type: 'place', index });
  }, game);
  return numberBuilderTransition(laid, { type: 'check' });
}

test.each([
  ['a decimal with one whole place may start with 0', gameOf([3, 0, 7], { mode: 'smallest', decimals: 2 }), [0, 3, 7]],
  ['one with two may not', gameOf([8, 0, 4, 6], { mode: 'smallest', decimals: 2 }), [4, 0, 6, 8]],
  ['a target in the middle may be missed below', gameOf([1, 3, 5], { mode: 'closest', places: 2, target: 33 }), [3, 1]],
  ['a target in the middle may be missed above', gameOf([1, 3, 5], { mode: 'closest', places: 2, target: 33 }), [3, 5]],
])('%s', (_, game, digits) => {
  expect(lay(game, ...digits).phase).toBe('correct');
});

test('a 0 that is refused is named, also when the number in the slots was already right', () => {
  const game = gameOf([0, 5, 8], { mode: 'largest', places: 2 });
  // 85 is already the largest number here, so the refusal has to leave both slots alone.
  const right = { ...game, slots: ['digit-2', 'digit-1'], selectedDigitId: 'digit-0' };
  const refused = numberBuilderTransition(right, { type: 'place', index: 0 });
  expect(refused).toEqual({ ...game, slots: right.slots, feedback: 'try-again' });
  expect(numberBuilderHint(game.challenges[0]!, refused.slots)).toBe(
    'Un número no empieza por 0. Pon otra cifra en el primer lugar.',
  );
  expect(numberBuilderTransition(refused, { type: 'check' }).phase).toBe('correct');
});

test.each([
  [{ target: 1358 }, '¡Bien hecho! Llegaste justo a 1 358.'],
  [{ target: 1358, decimals: 3 }, '¡Bien hecho! Llegaste justo a 1,358.'],
  [{ target: 1360 }, '¡Bien hecho! 1 358 es lo más cerca que se puede llegar de 1 360.'],
])('1358 for %j is praised for what it is', (wanted, praise) => {
  const game = gameOf([1, 3, 5, 8], { mode: 'closest', ...wanted });
  const { challenges, slots } = lay(game, 1, 3, 5, 8);
  expect(numberBuilderPraise(challenges[0]!, slots).replaceAll('\u00a0', ' ')).toBe(praise);
});

test('what does not apply gives back the very state', () => {
  const game = gameOf([1, 2, 3], { mode: 'largest', places: 2 });
  const placed = { ...game, slots: ['digit-0', null] };
  const selected = { ...placed, selectedDigitId: 'digit-1' };
  // Covers a laid card, an unknown card, a missing selection, slots outside the row, an empty
  // slot, and actions in the wrong phase or in a round that does not exist.
  const unchanged: [NumberBuilderGameState, NumberBuilderAction][] = [
    [placed, { type: 'select', id: 'digit-0' }],
    [placed, { type: 'select', id: 'digit-9' }],
    [placed, { type: 'place', index: 1 }],
    [selected, { type: 'place', index: 2 }],
    [placed, { type: 'clear', index: -1 }],
    [placed, { type: 'clear', index: 1 }],
    [placed, { type: 'next' }],
    [lay(game, 3, 2), { type: 'check' }],
    [{ ...game, round: 1 }, { type: 'check' }],
  ];
  for (const [state, action] of unchanged) expect(numberBuilderTransition(state, action)).toBe(state);
  expect(numberBuilderTransition(selected, { type: 'select', id: 'digit-1' })).toEqual(placed);
  // The new card takes the place of the one that was there, which is free again.
  expect(numberBuilderTransition(selected, { type: 'place', index: 0 }).slots).toEqual(['digit-1', null]);
  expect(() => createNumberBuilderChallenge(10)).toThrow('Unknown number-building round: 10');
});

test.each([
  [57, 2, '0,57'],
  [5, 3, '0,005'],
  [345, 1, '34,5'],
  [-5, 1, '−0,5'],
  [1234567, 0, '1_234_567'],
  [1234567, 3, '1_234,567'],
  [999, undefined, '999'],
])('%i with %s decimals reads %s', (value, decimals, text) => {
  // Non-breaking spaces are shown as underscores to make them visible. Thousands are grouped only
  // before the comma, and zeros fill up small values: 5 with three decimals reads 0,005.
  expect(formatBuiltNumber(value, decimals).replaceAll('\u00a0', '_')).toBe(text);
});
