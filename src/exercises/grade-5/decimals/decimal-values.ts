/** How the decimals of grade 5 are calculated, written and offered to choose from. */

import { completeChoices, type ModelDraw } from '../../core/making/practice-unit';
import { decimalPower, formatDecimal, normalizeDecimal } from '../../core/numbers/exact-decimal';
import { formatNumber } from '../../core/numbers/number-format';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';

/** 245 with 2 places is 2,45. */
export function decimal(coefficient: number, scale: number): ExactDecimal {
  return { coefficient, scale };
}

export type DecimalOperation = '+' | '−';

/** The exact result. One that is not above 0 stays signed: it is no decimal to show, and nobody is offered it. */
export function operateDecimals(first: ExactDecimal, second: ExactDecimal, operation: DecimalOperation): ExactDecimal {
  const scale = Math.max(first.scale, second.scale);
  const onScale = (value: ExactDecimal) => value.coefficient * decimalPower(scale - value.scale);
  const [a, b] = [onScale(first), onScale(second)];
  const result = decimal(operation === '+' ? a + b : a - b, scale);
  return result.coefficient > 0 ? normalizeDecimal(result) : result;
}

/** Divided by 10 that many times or, below 0, multiplied. */
export function shifted({ coefficient, scale }: ExactDecimal, places: number): ExactDecimal {
  const shiftedScale = scale + places;
  return shiftedScale >= 0 ? decimal(coefficient, shiftedScale) : decimal(coefficient * decimalPower(-shiftedScale), 0);
}

/** Without zeros at the end: 437,5 and 4 700. */
function decimalText(value: ExactDecimal): string {
  return formatNumber(formatDecimal(normalizeDecimal(value)));
}

/** The right decimal and the first three mistakes that differ from it and from each other, as written. */
export function withDecimals(answer: ExactDecimal, mistakes: readonly ExactDecimal[], write = decimalText) {
  const usable = mistakes.filter(({ coefficient }) => coefficient > 0);
  return completeChoices(write(answer), usable.map(write));
}

/**
 * A question that grade 6 asks, too. Its builder must not know the grade from the id: it would look there for its own
 * wording.
 */
export function sharedQuestion(
  caseId: string,
  key: string,
  helpId: string,
  build: (id: string) => Exercise,
): ModelDraw {
  return { params: {}, key: `${caseId}-${key}`, helpId, made: build(`shared-decimal/${key}`) };
}
