/** How the terms of a fraction are written and spoken. */
import type { FractionValue } from '@/exercises/core/values';

const NO_BREAK_SPACE = '\u00a0';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return String(value).replace(/\B(?=(\d{3})+$)/g, NO_BREAK_SPACE);
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}
