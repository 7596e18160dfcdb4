/** How the terms of a fraction are written and spoken. */
import { formatNumber } from '@/exercises/core/numbers/number-format';
import type { FractionValue } from '@/exercises/core/numbers/values';
import { unbroken } from './prompt-text';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return unbroken(formatNumber(value));
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}
