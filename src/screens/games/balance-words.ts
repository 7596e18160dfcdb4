/** What the mascot says about a balance: what to do next, which side weighs more, and why the answer was right. */
import { unbroken } from '@/exercise-ui/text/prompt-text';
import { balanceLimit, totalValue } from '@/games/balance-challenges';
import {
  balanceGuessTotals,
  balanceTotals,
  canBeLevelled,
  hiddenWeight,
  isGuessChallenge,
  isPanFull,
} from '@/games/balance-game';
import type {
  BalanceChallenge,
  BalanceFixedItem,
  BalanceGameState,
  BalanceSide,
  BalanceWeight,
} from '@/learning/learner/game-records';
import { joinNames } from '@/learning/learner/learner-name';
import type { Speech } from './game-kit';

/**
 * The wording follows the kind of challenge and not the progress in it, so it stays the same from
 * the first move to the last.
 */
export function balanceTask(challenge: BalanceChallenge): string {
  if (isGuessChallenge(challenge)) {
    return hiddenCount(challenge) === 2 ? '¿Cuánto pesa cada peso oculto?' : '¿Cuánto pesa el peso oculto?';
  }
  return challenge.bothPans ? 'Coloca pesas en ambos lados' : 'Iguala los dos lados';
}

/**
 * Chooses among four speeches: guessing or placing, each of them solved or not. The kind of
 * challenge is asked first, because a guess has a solved speech of its own, with the calculation.
 */
export function balanceSpeech(game: BalanceGameState, challenge: BalanceChallenge): Speech {
  // Any phase other than `play` counts as solved, so a phase added before the solution would bring
  // the words of success too early.
  const solved = game.phase !== 'play';
  if (isGuessChallenge(challenge)) return solved ? foundWeight(game, challenge) : guessSpeech(game, challenge);
  if (!solved) return placementSpeech(game, challenge);
  // Only the left total is read, and the text gives it for both sides. This relies on the pans
  // being level once the phase has left `play`.
  const { left } = balanceTotals(challenge, game.placements);
  return { tone: 'success', text: `¡Equilibrada! Ambos lados pesan ${left}.` };
}

/**
 * The index is the number of hidden weights on the pan, so the order must stay as it is.
 */
const hiddenWords = ['', 'un peso oculto', 'dos pesos ocultos'];

/** What a pan holds: a finger that explores the page finds the pan, and not the weights on it. */
export function panContents(fixed: readonly BalanceFixedItem[], placed: readonly BalanceWeight[], solved: boolean) {
  // After the solution nothing counts as hidden, and the value of the mystery weight is read out
  // among the known ones.
  const isHidden = ({ mystery }: BalanceFixedItem) => mystery === true && !solved;
  const hidden = fixed.filter(isHidden).length;
  // The fixed weights come first, then those placed by the learner. A pan with a hidden weight, a
  // fixed 3 and a placed 5 is named as «un peso oculto», 3 and 5, in this order.
  const known = [...fixed.filter((item) => !isHidden(item)), ...placed].map(({ value }) => `${value}`);
  return joinNames([hiddenWords[hidden] ?? '', ...known].filter(Boolean)) || 'vacío';
}

// Weights to place ---------------------------------------------------------------------------------

type Placements = BalanceGameState['placements'];

/**
 * The checks go from the most urgent to the most general: a dead end, a weight in hand, weights
 * already placed, and last the untouched balance.
 */
function placementSpeech({ placements, selectedWeightId }: BalanceGameState, challenge: BalanceChallenge): Speech {
  const isHolding = selectedWeightId !== undefined;
  // Comes before the advice for a weight in hand, which would otherwise send the learner on to a
  // pan although no further weight can level the balance.
  if (!canBeLevelled(challenge, placements)) return { tone: 'hint', text: wayBack(challenge, placements, isHolding) };
  if (isHolding) return { tone: 'tip', text: 'Ahora toca un platillo iluminado para colocarla.' };
  if (Object.keys(placements).length > 0) {
    // With 5 on the left and 8 on the right, this says that the right weighs 3 more and, where
    // both pans may be filled, sends the next weight to the left.
    const { status, lighter } = comparison(challenge, placements);
    const next = challenge.bothPans ? `ponla a la ${sideNames[lighter]}` : 'luego un platillo para seguir ajustando';
    return { tone: 'hint', text: `${status}. Toca otra pesa y ${next}.` };
  }
  const text = challenge.bothPans
    ? 'Toca una pesa y luego un platillo iluminado.'
    : 'Toca una pesa y luego el platillo iluminado.';
  return { tone: 'tip', text };
}

/** Why no other weight leads on, and how one comes off. */
function wayBack(challenge: BalanceChallenge, placements: Placements, isHolding: boolean): string {
  const { status, lighter } = comparison(challenge, placements);
  const limit = balanceLimit(challenge);
  const { left, right } = balanceTotals(challenge, placements);
  const isTooHeavy = Math.max(left, right) > limit;
  // Asks the same question without a limit. If the balance could then be levelled, the limit is
  // the one obstacle, and the hint can name it.
  const getsTooHeavy = canBeLevelled({ ...challenge, limit: Number.POSITIVE_INFINITY }, placements);
  // A full pan is blamed only when the limit is not the reason. It is the lighter pan that
  // matters, as that is the one in need of more weight.
  if (!isTooHeavy && !getsTooHeavy && isPanFull(placements, lighter)) {
    return `${status}. A la ${sideNames[lighter]} no cabe otra: toca una tuya para quitarla.`;
  }

  // With one pan to fill, a lighter left side means that the right one already holds too much, and
  // adding more cannot help.
  const isTooMuch = lighter === 'left' && !challenge.bothPans;
  const isLast = challenge.weights.every(({ id }) => placements[id]);
  // The first reason that holds is given. With a limit of 20 and 22 on the right, it is that the
  // pans bear no more than 20. Where too much was placed or no weight is left, the difference
  // between the sides says enough.
  const reason = isTooHeavy
    ? `Los platillos no aguantan más de ${limit}`
    : getsTooHeavy
      ? `Así no se iguala sin pasar de ${limit}`
      : isTooMuch || isLast
        ? status
        : 'Con las pesas que quedan no se iguala';
  // Wherever it is tapped, a pan with room takes the weight that the learner holds.
  if (isHolding) return `${reason}. Toca otra vez la pesa elegida para soltarla.`;
  // On two pans to fill there are also weights that do not come off.
  return `${reason}. Toca una pesa ${challenge.bothPans ? 'que pusiste' : 'del platillo'} para quitarla.`;
}

const sideNames: Record<BalanceSide, string> = { left: 'izquierda', right: 'derecha' };

/**
 * Needs sides that differ: on a tie the right one is named as the heavier, by 0. `lighter` is the
 * side where the next weight would help.
 */
function comparison(challenge: BalanceChallenge, placements: Placements): { status: string; lighter: BalanceSide } {
  const { left, right } = balanceTotals(challenge, placements);
  const [heavier, lighter] = left > right ? (['left', 'right'] as const) : (['right', 'left'] as const);
  return { status: `La ${sideNames[heavier]} pesa ${Math.abs(left - right)} más`, lighter };
}

// Hidden weights to find ---------------------------------------------------------------------------

function guessSpeech({ tried }: BalanceGameState, challenge: BalanceChallenge): Speech {
  const two = hiddenCount(challenge) === 2;
  // The latest attempt decides the hint. Before the first attempt there is no id to match, so
  // `last` stays undefined and the opening words follow below.
  const last = challenge.weights.find(({ id }) => id === tried?.at(-1));
  if (last) {
    // Weighs the pans again with the tried weight in the place of the hidden one, to tell which
    // side went down. With two hidden weights it stands in for both, hence «en cada uno».
    const { left, right } = balanceGuessTotals(challenge, last.id);
    const heavier = left > right ? 'izquierda' : 'derecha';
    const each = two ? ' en cada uno' : '';
    return {
      tone: 'hint',
      text: `Con ${last.value}${each} pesa más la ${heavier}: no es el peso oculto. Prueba otra pesa.`,
    };
  }
  const text = two
    ? 'Los dos lados pesan lo mismo. Toca la pesa que pesa igual que cada peso oculto.'
    : 'Los dos lados pesan lo mismo. Toca la pesa que pesa igual que el peso oculto.';
  return { tone: 'tip', text };
}

/** The way to the answer, and in grade 6 its equation. */
function foundWeight({ grade }: BalanceGameState, challenge: BalanceChallenge): Speech {
  // The hidden weights are looked for on the left pan, and the right total is taken as fully
  // known. The whole calculation rests on this arrangement.
  const { left, right } = challenge;
  const two = hiddenCount(challenge) === 2;
  const hidden = hiddenWeight(challenge);
  // With a hidden weight and a 3 on the left, and 5 and 4 on the right, `known` is 3 and `total`
  // is 9.
  const known = totalValue(left.filter(({ mystery }) => !mystery));
  const total = totalValue(right);
  const sum = right.map(({ value }) => value).join(' + ');

  const rest = total - known;
  // For two hidden weights beside a 3, against a total of 13, it reads 13 − 3 = 10 y 10 : 2 = 5.
  // For a single one beside a 3, against 9, it reads 9 − 3 = 6. With nothing known beside it, the
  // sum of the right pan is the working.
  const working = two
    ? `${total} − ${known} = ${rest} y ${rest} : 2 = ${hidden}`
    : `${known > 0 ? `${total} − ${known}` : sum} = ${hidden}`;
  const unknown = two ? '2 · x' : 'x';
  // The same case as an equation: x + 3 = 9, or x = 5 + 4 when the hidden weight stands alone.
  const equation = known > 0 ? `${unknown} + ${known} = ${total}` : `${unknown} = ${sum}`;
  const subject = two ? 'Cada peso oculto pesa' : 'El peso oculto pesa';
  return {
    tone: 'success',
    text: `¡Correcto! ${subject} ${hidden}: ${working}.${grade === 6 ? ` Es la ecuación ${unbroken(equation)}.` : ''}`,
  };
}

/**
 * Counts on the left pan only, also after the solution: the mark stays on the item.
 */
export function hiddenCount({ left }: BalanceChallenge): number {
  return left.filter(({ mystery }) => mystery).length;
}
