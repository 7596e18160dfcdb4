/** How the terms of a fraction are written and spoken. */
import { formatNumber } from '@/exercises/core/number-format';
import type { FractionValue } from '@/exercises/core/values';

const NO_BREAK_SPACE = '\u00a0';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return formatNumber(value).replaceAll(' ', NO_BREAK_SPACE);
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}
