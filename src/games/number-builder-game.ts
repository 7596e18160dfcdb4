/**
 * The number builder game: the learner puts digit cards into slots to form the largest number, the smallest, or the one
 * closest to a target. Ten challenges make a game. An action that does not apply gives back the very state that it was given.
 */

import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { NumberBuilderChallenge, NumberBuilderGameState } from '@/learning/learner/game-records';
import { GAME_TABLES, gameGrade } from './game-basics';
import {
  bestNumbers,
  createNumberBuilderChallenge,
  formatBuiltNumber,
  isNumberBuilderAnswerCorrect,
  numberBuilderAllowsLeadingZero,
  numberBuilderPlaces,
  numberBuilderRounds,
  numberFromSlots,
  zeroMustWait,
} from './number-builder-challenges';

/**
 * An id or an index may be out of date or out of range: the transition checks it against the
 * current challenge.
 */
export type NumberBuilderAction =
  | Readonly<{ type: 'select'; id: string }>
  | Readonly<{ type: 'place' | 'clear'; index: number }>
  | Readonly<{ type: 'check' | 'next' }>;

/**
 * One entry for each place from left to right: the id of the card that lies there, or null.
 * Whether a card is free is read from here and stored nowhere else.
 */
type Slots = NumberBuilderGameState['slots'];

export function newNumberBuilderGame(random: RandomSource = Math.random, grade = 6): NumberBuilderGameState {
  const challenges = numberBuilderRounds(grade).map((_, round) => createNumberBuilderChallenge(round, random, grade));
  return {
    grade: gameGrade(grade),
    table: GAME_TABLES,
    challenges,
    round: 0,
    slots: emptySlots(challenges[0]),
    phase: 'play',
  };
}

/**
 * The length must follow the challenge, because later code takes the slots as the list of valid
 * indexes. Three is only used when there is no challenge.
 */
export function emptySlots(challenge?: NumberBuilderChallenge): null[] {
  return Array<null>(challenge ? numberBuilderPlaces(challenge) : 3).fill(null);
}

export function numberBuilderTransition(
  state: NumberBuilderGameState,
  action: NumberBuilderAction,
): NumberBuilderGameState {
  const { challenges, round, slots, phase } = state;
  const challenge = challenges[round];
  // Moving on needs a solved challenge and everything else an open one, so a finished game accepts
  // no action.
  if (!challenge || phase !== (action.type === 'next' ? 'correct' : 'play')) return state;
  // Two reduced copies: calm has lost the message, game the selection as well. The keys are left
  // out rather than set to undefined.
  const { feedback, ...calm } = state;
  const { selectedDigitId, ...game } = calm;

  switch (action.type) {
    case 'next':
      // The last challenge keeps its slots on show; any other step makes a row that fits the next
      // challenge.
      return round === challenges.length - 1
        ? { ...state, phase: 'done' }
        : { ...game, round: round + 1, slots: emptySlots(challenges[round + 1]), phase: 'play' };
    case 'select': {
      const { id } = action;
      if (slots.includes(id) || !challenge.digits.some((digit) => digit.id === id)) return state;
      // A second tap on the same card lets go of it.
      return id === selectedDigitId ? game : { ...game, selectedDigitId: id };
    }
    case 'place': {
      const digit = challenge.digits.find(({ id }) => id === selectedDigitId);
      // For an array, "in" tests the index: with two slots, 0 and 1 pass, -1 and 2 do not.
      if (!digit || !(action.index in slots)) return state;
      const refused = digit.value === 0 && action.index === 0 && !numberBuilderAllowsLeadingZero(challenge);
      // The selection ends either way. Together with the refusal to select laid cards, this keeps
      // one card from lying in two slots.
      return refused ? { ...game, feedback: 'try-again' } : { ...game, slots: withSlot(slots, action.index, digit.id) };
    }
    case 'clear':
      // Clearing an empty slot still counts while a message is shown, since it takes the message
      // away.
      if (!(action.index in slots) || (slots[action.index] === null && !feedback)) return state;
      return { ...calm, slots: withSlot(slots, action.index, null) };
    case 'check': {
      const built = numberFromSlots(challenge, slots);
      const correct = built !== undefined && isNumberBuilderAnswerCorrect(challenge, built);
      if (correct) return { ...calm, phase: 'correct' };
      // A repeated wrong check changes nothing, so the same object goes back.
      return feedback ? state : { ...state, feedback: 'try-again' };
    }
    default:
      // Fails to compile when an action type is added without a case.
      return action satisfies never;
  }
}

function withSlot(slots: Slots, index: number, id: string | null): Slots {
  return slots.map((held, position) => (position === index ? id : held));
}

const ORDINALS = ['primera', 'segunda', 'tercera', 'cuarta', 'quinta', 'sexta', 'séptima'];

const NO_LEADING_ZERO = 'Un número no empieza por 0. Pon otra cifra en el primer lugar.';

/** What helps after a number that was not the best one, or after a 0 that was refused. */
export function numberBuilderHint(challenge: NumberBuilderChallenge, slots: Slots): string {
  const built = numberFromSlots(challenge, slots);
  if (built === undefined) return slots.includes(null) ? NO_LEADING_ZERO : 'Revisa las cifras e inténtalo otra vez.';
  // The number itself is right: it can only have been a 0 that was refused.
  if (isNumberBuilderAnswerCorrect(challenge, built)) return NO_LEADING_ZERO;

  // Padding restores a leading 0 that the number lost: 37 in three places becomes 037, so digits
  // are compared place by place.
  const digitsOf = (number: number) => [...String(number).padStart(numberBuilderPlaces(challenge), '0')];
  const laid = digitsOf(built);
  const differsAt = (best: number) => digitsOf(best).findIndex((digit, index) => digit !== laid[index]);
  // Of two best numbers, the one that begins like what was laid: no best number has this digit after such a beginning.
  const bests = bestNumbers(challenge);
  // Takes the best number that agrees longest. With 1, 2 and 9 and target 20, both 19 and 21 are
  // best; for 29 they differ at 0 and 1, so the hint praises the 2 and names the second digit.
  const position = Math.max(...bests.map(differsAt));
  const place = ORDINALS[position] ?? 'siguiente';

  const { mode, decimals, target = 0 } = challenge;
  if (mode === 'closest') {
    const gap = formatBuiltNumber(Math.abs(built - target), decimals);
    const start = built > target ? `Te pasaste por ${gap}.` : `Te ${gap === '1' ? 'falta' : 'faltan'} ${gap}.`;
    // Only best numbers that part from the laid one at this very place may give the direction. For
    // 12 in the same example that is 19, so the hint says larger.
    const isSmaller = bests.some((best) => best < built && differsAt(best) === position);
    // Advice to go smaller in the first place would otherwise invite a 0 that the game refuses.
    const notZero = isSmaller && position === 0 && zeroMustWait(challenge) ? ', pero no el 0' : '';
    const other = `prueba otra ${place} cifra, más ${isSmaller ? 'pequeña' : 'grande'}${notZero}.`;
    return `${start} Se puede llegar más cerca${position > 0 ? '. El comienzo va bien' : ''}: ${other}`;
  }

  const start = `Se puede formar uno ${mode === 'largest' ? 'mayor' : 'menor'}.`;
  if (position > 0) return `${start} El comienzo va bien: revisa la ${place} cifra.`;

  // Worked out for both modes, but used only when the smallest number is wanted.
  const smallest = zeroMustWait(challenge) ? 'la más pequeña que no sea 0' : 'la más pequeña';
  return `${start} La primera cifra es la que más vale: pon ahí ${mode === 'largest' ? 'la mayor' : smallest}.`;
}

/** What is said of a number that was right. */
export function numberBuilderPraise(challenge: NumberBuilderChallenge, slots: Slots): string {
  const { mode, target = 0, decimals } = challenge;
  const built = formatBuiltNumber(numberFromSlots(challenge, slots) ?? 0, decimals);
  if (mode !== 'closest') {
    return `¡Bien hecho! ${built} es el ${mode === 'largest' ? 'mayor' : 'menor'} que se puede formar.`;
  }
  const wanted = formatBuiltNumber(target, decimals);
  // Both texts use the same decimals, so equal texts mean that the target itself was built.
  return built === wanted
    ? `¡Bien hecho! Llegaste justo a ${wanted}.`
    : `¡Bien hecho! ${built} es lo más cerca que se puede llegar de ${wanted}.`;
}
