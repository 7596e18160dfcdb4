/** How fractions, mixed numbers and divisions are written and spoken. */
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import type { DecimalDivision, FractionValue, MixedNumberValue } from '@/exercises/core/numbers/values';
import { radicalAccessibilityText } from './drawn-math';
import { unbroken } from './prompt-text';

/** 1000 and more in groups of three. */
export function fractionTerm(value: number): string {
  return unbroken(formatNumber(value));
}

export function fractionLabel({ numerator, denominator }: FractionValue): string {
  return `${numerator} sobre ${denominator}`;
}

export function mixedNumberLabel({ whole, ...fraction }: MixedNumberValue): string {
  return `${whole} ${whole === 1 ? 'entero' : 'enteros'} y ${fractionLabel(fraction)}`;
}

/** Phones read "3/4" as a date. */
export function spokenFractions(text: string): string {
  return text.replace(/(?:(\d+) )?(\d+)\/(\d+)/g, (_, whole: string | undefined, over: string, under: string) => {
    const fraction = { numerator: Number(over), denominator: Number(under) };
    return whole === undefined ? fractionLabel(fraction) : mixedNumberLabel({ whole: Number(whole), ...fraction });
  });
}

/** Spoken without the spaces between thousands. */
export function decimalDivisionLabel({ dividend, divisor }: DecimalDivision): string {
  return `${formatDecimal(dividend)} dividido entre ${formatDecimal(divisor)}`;
}

/** Voices pass over the sign in "6 : 2", and read "8²" as two numbers. In a sentence no space stands before a colon. */
export function spokenMath(text: string): string {
  return radicalAccessibilityText(text)
    .replaceAll(' : ', ' dividido entre ')
    .replaceAll(' · ', ' por ')
    .replace(
      /(?<=[\d)])[⁰¹²³⁴⁵⁶⁷⁸⁹]+/g,
      (raised) => ` ${spokenPowers[raised] ?? `elevado a la ${raised.normalize('NFKC')}`}`,
    );
}

const spokenPowers: Readonly<Record<string, string>> = { '²': 'al cuadrado', '³': 'al cubo' };
