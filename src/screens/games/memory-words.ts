/** What the mascot says about a board of the memory game: what to look for, and what helps after two cards that are no pair. */
import { counted } from '@/exercises/core/numbers/number-format';
import { isMemoryRoundComplete, type MemoryBoardKind, memoryBoardKind } from '@/games/memory-game';
import type { MemoryCard, MemoryGameState } from '@/learning/learner/game-records';
import type { Speech } from './game-kit';

/**
 * Chooses the mascot's words for a memory board from the game's state alone, with nothing
 * remembered between calls. The kind of board gives the goal and a general hint. The speech then
 * depends on whether the board is complete and on the feedback of the last move, and a mismatch
 * between two cards of the same sort gets a more exact hint than the general one.
 */
const boardTexts: Record<MemoryBoardKind, { goal: string; hint: string }> = {
  operation: {
    goal: 'Encuentra cada operación y su resultado.',
    hint: 'No coinciden. Calcula la operación y busca su resultado.',
  },
  picture: {
    goal: 'Encuentra la fracción y el dibujo que representan la misma cantidad.',
    hint: 'No coinciden. ¿Qué parte del dibujo está coloreada? 2/4 es lo mismo que 1/2.',
  },
  equivalent: {
    goal: 'Encuentra las dos fracciones equivalentes: valen lo mismo.',
    hint: 'No valen lo mismo. Multiplica o divide arriba y abajo por el mismo número.',
  },
  decimal: {
    goal: 'Encuentra la fracción y el número decimal que valen lo mismo.',
    hint: 'No valen lo mismo. Piensa la fracción en décimas, centésimas o milésimas.',
  },
  mixed: {
    goal: 'Encuentra las dos tarjetas que valen lo mismo.',
    hint: 'No valen lo mismo. Compara qué parte del entero es cada una.',
  },
};

export function memoryGoal(cards: readonly MemoryCard[]): string {
  return boardTexts[memoryBoardKind(cards)].goal;
}

/**
 * The order matters: a complete board is asked for first, so the closing praise wins over the
 * feedback for the last pair. The count is in pairs, so 12 cards read as 6.
 */
export function memorySpeech(game: MemoryGameState): Speech {
  const { cards, attempts, feedback } = game;
  if (isMemoryRoundComplete(game)) {
    return {
      tone: 'success',
      text: `¡Todas las parejas! ${cards.length / 2} parejas en ${counted(attempts, 'intento')}.`,
    };
  }
  if (feedback === 'match') return { tone: 'success', text: '¡Una pareja! Valen lo mismo.' };
  // Needs both cards to be still open, so it has to be asked before they are covered. The screen
  // keeps the sentence afterwards.
  if (feedback === 'mismatch') return { tone: 'hint', text: mismatchHint(game) };
  // Between two cards that have to be remembered.
  return { tone: 'tip', quiet: true, text: 'Toca dos tarjetas. Puedes pensar todo el tiempo que quieras.' };
}

/**
 * Plural names for two open cards of the same sort; a new face must be named here before it
 * compiles.
 */
const twoOfAKind: Record<MemoryCard['face'], string> = {
  operation: 'operaciones',
  number: 'resultados',
  fraction: 'fracciones',
  picture: 'dibujos',
  decimal: 'decimales',
};

/** What makes a pair: with a card that looks like this, or on a board where all pairs are such. */
const pairs: Partial<Record<MemoryCard['face'] | MemoryBoardKind, string>> = {
  operation: 'una operación y su resultado',
  picture: 'una fracción y un dibujo',
  decimal: 'una fracción y un decimal',
};

function mismatchHint({ cards, openIds }: MemoryGameState): string {
  const kind = memoryBoardKind(cards);
  // The faces come in board order, not in the order of turning, which does not matter as they are
  // merely compared. With fewer than two cards open, one of them is undefined and the general hint
  // is used.
  const [face, other] = cards.filter(({ id }) => openIds.includes(id)).map((card) => card.face);
  // The face is looked up before the board. Two fractions have no entry of their own, so on a
  // picture board the board's entry gives "Son dos fracciones: busca una fracción y un dibujo." On
  // a board of equivalent fractions neither lookup finds anything, since two fractions are just
  // what is wanted there.
  const pair = face && face === other && (pairs[face] ?? pairs[kind]);
  return pair ? `Son dos ${twoOfAKind[face]}: busca ${pair}.` : boardTexts[kind].hint;
}
