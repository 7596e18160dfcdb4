/** What the mascot says about a balance: what to do next, which side weighs more, and why the answer was right. */
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { balanceLimit, totalValue } from '@/games/balance-challenges';
import {
  balanceGuessTotals,
  balanceTotals,
  hiddenWeight,
  isGuessChallenge,
  isPanFull,
  nextBalanceStep,
} from '@/games/balance-game';
import type { BalanceChallenge, BalanceGameState, BalanceSide } from '@/learning/learner/game-records';
import type { Speech } from './game-kit';

export function balanceTask(challenge: BalanceChallenge): string {
  if (isGuessChallenge(challenge)) {
    return hiddenCount(challenge) === 2 ? '¿Cuánto pesa cada peso oculto?' : '¿Cuánto pesa el peso oculto?';
  }
  return challenge.bothPans ? 'Coloca pesas en ambos lados' : 'Iguala los dos lados';
}

export function balanceSpeech(game: BalanceGameState, challenge: BalanceChallenge): Speech {
  const solved = game.phase !== 'play';
  if (isGuessChallenge(challenge)) return solved ? foundWeight(game, challenge) : guessSpeech(game, challenge);
  if (!solved) return placementSpeech(game, challenge);
  const { left } = balanceTotals(challenge, game.placements);
  return { tone: 'success', text: `¡Equilibrada! Ambos lados pesan ${left}.` };
}

// Weights to place ---------------------------------------------------------------------------------

function placementSpeech({ placements, selectedWeightId }: BalanceGameState, challenge: BalanceChallenge): Speech {
  const isHolding = selectedWeightId !== undefined;
  const step = nextBalanceStep(challenge, placements);
  if (step !== 'add') {
    const advice = removalAdvice(challenge, placements, step, isHolding);
    return { tone: 'hint', text: `${panStatus(challenge, placements)}. ${advice}` };
  }
  if (isHolding) return { tone: 'tip', text: 'Ahora toca un platillo iluminado para colocarla.' };
  if (Object.keys(placements).length > 0) {
    const status = panStatus(challenge, placements);
    return { tone: 'hint', text: `${status}. Toca otra pesa y luego un platillo para seguir ajustando.` };
  }
  const text = challenge.bothPans
    ? 'Toca una pesa y luego un platillo iluminado.'
    : 'Toca una pesa y luego el platillo iluminado.';
  return { tone: 'tip', text };
}

function removalAdvice(
  challenge: BalanceChallenge,
  placements: BalanceGameState['placements'],
  side: BalanceSide,
  isHolding: boolean,
): string {
  const { left, right } = balanceTotals(challenge, placements);
  const isLevel = left === right;
  const meant: readonly BalanceSide[] = isLevel ? ['left', 'right'] : [side];
  // Wherever it is tapped, a pan with room takes the weight that the learner holds.
  if (isHolding && !meant.every((pan) => isPanFull(placements, pan))) {
    return 'Toca otra vez la pesa elegida para soltarla.';
  }
  const name = side === 'left' ? 'izquierda' : 'derecha';
  const isLighter = side === 'left' ? left < right : right < left;
  if (isLighter) return `A la ${name} no cabe otra: toca una tuya para quitarla.`;
  if (!challenge.bothPans) return 'Toca una pesa del platillo para quitarla.';
  // On two pans to fill there are also weights that do not come off.
  return `Toca una pesa que pusiste ${isLevel ? '' : `a la ${name} `}para quitarla.`;
}

function panStatus(challenge: BalanceChallenge, placements: BalanceGameState['placements']): string {
  const { left, right } = balanceTotals(challenge, placements);
  if (left > right) return `La izquierda pesa ${left - right} más`;
  if (right > left) return `La derecha pesa ${right - left} más`;
  // Within the limit the balance would be solved.
  return `Los platillos no aguantan más de ${balanceLimit(challenge)}`;
}

// Hidden weights to find ---------------------------------------------------------------------------

function guessSpeech({ tried }: BalanceGameState, challenge: BalanceChallenge): Speech {
  const two = hiddenCount(challenge) === 2;
  const last = challenge.weights.find(({ id }) => id === tried?.at(-1));
  if (last) {
    const { left, right } = balanceGuessTotals(challenge, last.id);
    const heavier = left > right ? 'izquierda' : 'derecha';
    const each = two ? ' en cada uno' : '';
    return {
      tone: 'hint',
      text: `Con ${last.value}${each} pesa más la ${heavier}: no es el peso oculto. Prueba otra pesa.`,
    };
  }
  const text = two
    ? 'La balanza está equilibrada y los dos pesos ocultos pesan lo mismo. Toca la pesa que pesa igual que uno de ellos.'
    : 'La balanza está equilibrada: los dos lados pesan lo mismo. Toca la pesa que pesa igual que el peso oculto.';
  return { tone: 'tip', text };
}

/** The way to the answer, and in grade 6 its equation. */
function foundWeight({ grade }: BalanceGameState, challenge: BalanceChallenge): Speech {
  const { left, right } = challenge;
  const two = hiddenCount(challenge) === 2;
  const hidden = hiddenWeight(challenge);
  const known = totalValue(left.filter(({ mystery }) => !mystery));
  const total = totalValue(right);
  const sum = right.map(({ value }) => value).join(' + ');

  const rest = total - known;
  const working = two
    ? `${total} − ${known} = ${rest} y ${rest} : 2 = ${hidden}`
    : `${known > 0 ? `${total} − ${known}` : sum} = ${hidden}`;
  const unknown = two ? '2 · x' : 'x';
  const equation = known > 0 ? `${unknown} + ${known} = ${total}` : `${unknown} = ${sum}`;
  const subject = two ? 'Cada peso oculto pesa' : 'El peso oculto pesa';
  return {
    tone: 'success',
    text: `¡Correcto! ${subject} ${hidden}: ${working}.${grade === 6 ? ` Es la ecuación ${unbroken(equation)}.` : ''}`,
  };
}

function hiddenCount({ left }: BalanceChallenge): number {
  return left.filter(({ mystery }) => mystery).length;
}
