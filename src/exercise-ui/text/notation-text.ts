/** How fractions, mixed numbers and divisions are written and spoken. */
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { counted, formatNumber } from '@/exercises/core/numbers/number-format';
import type { DecimalDivision, FractionValue, MixedNumberValue } from '@/exercises/core/numbers/values';
import { unbroken } from './prompt-text';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return unbroken(formatNumber(value));
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}

export function mixedNumberLabel({ whole, ...fraction }: MixedNumberValue): string {
  return `${counted(whole, 'entero')} y ${fractionLabel(fraction)}`;
}

/** Spoken without the spaces between thousands. */
export function decimalDivisionLabel({ dividend, divisor }: DecimalDivision): string {
  return `${formatDecimal(dividend)} dividido entre ${formatDecimal(divisor)}`;
}
