/** For tests: how a child answers questions on the notation of decimals, from what stands on the screen. */

import { decimalPlaceNames } from '../numbers/decimal-names';
import { displayDecimal } from '../numbers/exact-decimal';
import type { Exercise } from '../record/exercise';
import type { AnswerRule, Solver } from './practice-fixtures';

/** As many digits after the comma as the denominator has zeros. */
export const writesFractionWithComma: Solver = (exercise) => {
  const { numerator, denominator } = (exercise.type === 'decimal-input' && exercise.sourceFraction) || {};
  const places = String(denominator).length - 1;
  const digits = String(numerator).padStart(places + 1, '0');
  return { type: 'decimal-input', written: `${digits.slice(0, -places)},${digits.slice(-places)}` };
};

export const readsDigitsAsNumerator: Solver = (exercise) => {
  const [whole = '', decimals = ''] = shownDecimal(exercise).split(',');
  return {
    type: 'fraction-input',
    numerator: Number(whole + decimals),
    denominator: Number(`1${decimals.replace(/\d/g, '0')}`),
  };
};

export const findsDigit: AnswerRule = (option, exercise) => {
  const place = decimalPlaceNames.findIndex((name) => exercise.prompt.endsWith(`${name}?`));
  return option === shownDecimal(exercise).split(',')[1]?.[place];
};

export function shownDecimal({ decimalPresentation }: Exercise): string {
  return decimalPresentation ? displayDecimal(decimalPresentation).replace(/\s/g, '') : '';
}
