/** How the chosen pieces lie in their bars, and what the mascot says about them. */
import { simplifiedFraction } from '@/games/game-basics';
import { canBeFilled, selectedWholeUnits } from '@/games/whole-game';
import type { GamePhase, WholePiece, WholePuzzle } from '@/learning/learner/game-records';
import type { Speech } from './game-kit';

/** In the order of choice. What finds no room in a bar begins the next one, and none of the later pieces goes back. */
export function groupPieces<Piece extends Pick<WholePiece, 'units'>>(
  pieces: readonly Piece[],
  denominator: number,
): Piece[][] {
  const bars: Piece[][] = [[]];
  let filled = 0;
  for (const piece of pieces) {
    if (filled + piece.units > denominator) {
      bars.push([]);
      filled = 0;
    }
    bars.at(-1)!.push(piece);
    filled += piece.units;
  }
  return bars;
}

export function wholeSpeech(puzzle: WholePuzzle, selected: readonly string[], phase: GamePhase): Speech {
  const { denominator } = puzzle;
  const units = selectedWholeUnits(puzzle, selected);
  if (phase !== 'play') {
    return { tone: 'success', text: '¡Formaste un entero! Las piezas llenan la barra justo.' };
  }
  if (units > denominator) {
    const excess = written(units - denominator, denominator);
    return { tone: 'hint', text: `Te pasaste por ${excess}. Quita una pieza y prueba con otra.` };
  }
  if (units > 0) {
    const missing = written(denominator - units, denominator);
    const status = `Te ${missing.startsWith('1/') ? 'falta' : 'faltan'} ${missing}`;
    return canBeFilled(puzzle, selected)
      ? { tone: 'tip', text: `${status} para completar el entero.` }
      : { tone: 'hint', text: `${status} y no quedan piezas para eso. Quita una y prueba con otra.` };
  }
  return { tone: 'tip', text: 'Toca una pieza para ponerla en la barra. Tócala otra vez para quitarla.' };
}

/** "1/4" for two eighths, and "1/1" for a whole. */
function written(units: number, of: number): string {
  const { numerator, denominator } = simplifiedFraction(units, of);
  return `${numerator}/${denominator}`;
}
