/** How hard the exercises about Roman numerals are. */

import { isWholeWithin } from '../numbers/integers';
import { tokenizeRomanNumeral } from '../numbers/roman-numerals';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';

/** Adds what makes a Roman-numeral exercise easier or harder. */
export function addRomanDifficultyTags(exercise: Exercise, tags: Set<string>, params: ExerciseParams): void {
  // Models without an entry in the map yield undefined here, and their tags stay untouched.
  const tag = difficultyTags.get(exerciseModelId(exercise) ?? '')?.(params);
  if (tag !== undefined) tags.add(tag);
}

const difficultyTags = new Map([
  ['grade4_roman_completion', completionTag],
  ['grade4_roman_comparison', comparisonTag],
]);

function completionTag(params: ExerciseParams): string | undefined {
  const { numeral, missingFragment, holeIndex, missingLength } = params;
  if (typeof numeral !== 'string' || typeof missingFragment !== 'string') return undefined;
  if (typeof holeIndex !== 'number' || typeof missingLength !== 'number') return undefined;
  // The fragment must be exactly what the hole covers: in MMXVI, index 2 and length 2 give XV.
  // Params that disagree get no tag.
  if (numeral.slice(holeIndex, holeIndex + missingLength) !== missingFragment) return undefined;

  if (params.caseId === 'additive') {
    // Symbols are read one at a time and equal orders collapse in the set, so XX counts as one
    // order.
    const orders = new Set([...missingFragment].map((symbol) => tokenizeRomanNumeral(symbol)?.[0]?.order));
    orders.delete(undefined);
    return orders.size === 0 ? undefined : `fragmentorders=${orders.size === 1 ? 'one' : 'multiple'}`;
  }
  if (params.caseId === 'combined') {
    const tokens = tokenizeRomanNumeral(numeral);
    if (!tokens) return undefined;
    const pairs = tokens.filter((token) => token.subtractive);
    const additiveOrders = new Set(tokens.filter((token) => !token.subtractive).map((token) => token.order));
    // XXIV is simple: one pair, and additive symbols of a single order. MMXIV is not, since M and
    // X belong to different orders.
    const simple = pairs.length === 1 && additiveOrders.size === 1;
    return `combinedstructure=${simple ? 'single-pair-one-additive-order' : 'multiple-groups-or-pairs'}`;
  }
  return undefined;
}

function comparisonTag({ caseId, leftValue, rightValue }: ExerciseParams): string | undefined {
  // The upper bound keeps both numbers within four digits, so their places line up below.
  if (!isWholeWithin(leftValue, 1, 3999) || !isWholeWithin(rightValue, 1, 3999)) return undefined;
  const left = orderDigits(leftValue);
  const right = orderDigits(rightValue);

  if (caseId === 'equal' && leftValue === rightValue) {
    // 300 has one digit other than zero and gives "one"; 320 gives "multiple".
    return `equalorders=${left.filter((digit) => digit !== 0).length === 1 ? 'one' : 'multiple'}`;
  }
  if ((caseId === 'greater-than' && leftValue > rightValue) || (caseId === 'less-than' && leftValue < rightValue)) {
    // The values differ in this branch, so a deciding place is always found. For 1240 and 1310 it
    // is the hundreds, after a shared thousand: "multiple". For 40 and 70 only padding zeros come
    // before it: "direct".
    const decisive = left.findIndex((digit, place) => digit !== right[place]);
    const sharesOrders = left.slice(0, decisive).some((digit) => digit !== 0);
    return `comparisondepth=${sharesOrders ? 'multiple' : 'direct'}`;
  }
  return undefined;
}

/** Thousands, hundreds, tens and units. */
function orderDigits(value: number): number[] {
  return [...String(value).padStart(4, '0')].map(Number);
}
