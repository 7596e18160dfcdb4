/** How large the balance is drawn, and how far its beam leans. */
import type { GameRoom } from './game-room';

export const BOARD = { width: 360, height: 290 } as const;

/** The lowest page with room for the mascot beside its words. */
export const ROOMY_FROM = 760;

const MARGINS = 28;

/** On a lower page, a hint of two lines would cut the numbers of the weights that wait: they are lower there. */
const LOW_WEIGHTS_BELOW = 560;

/**
 * Small enough that the weights and the mascot's words are seen, too. `rows` of weights wait under the balance. Once it is
 * solved, a button and what was found need room.
 */
export function boardLayout(room: GameRoom, rows: number, solved: boolean) {
  const { width, height, fontScale, low, cramped } = room;
  const lowWeights = cramped || height < LOW_WEIGHTS_BELOW;
  const spacer =
    rows > 1 ? Math.min(18, Math.max(0, (height - 640) * 0.1)) : Math.min(44, Math.max(0, (height - 620) * 0.2));
  const words = (height >= ROOMY_FROM && fontScale <= 1.2 ? 44 : 16) + 190 * (fontScale - 1);
  const tray = (lowWeights ? 57 : 78) * rows + (width < 360 ? 28 : 0);
  const taken = (solved ? 80 : 0) + (low ? 247 : 287) + words + tray + spacer;
  const fitting = ((height - taken) * BOARD.width) / BOARD.height;
  return { boardWidth: Math.min(Math.max(190, fitting), width - MARGINS, 500), spacer, lowWeights };
}

export function boardHeight(width: number): number {
  return (width * BOARD.height) / BOARD.width;
}

const STEEPEST = 10;
/** So that one sees that a guess was wrong, however near it was. */
const CLEAR = 4;

/** In degrees: a negative angle lowers the left side. `more` is how much more the left pan weighs. */
export function tiltAngle(more: number, guessing: boolean): number {
  if (more === 0) return 0;
  const size = Math.min(STEEPEST, Math.abs(more) / 2);
  return -Math.sign(more) * (guessing ? Math.max(CLEAR, size) : size);
}
