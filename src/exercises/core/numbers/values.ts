/** Exact values that exercises are made of. Nothing here is ever a floating-point approximation. */

/** Valid with a numerator of at least 0 and a denominator above 0, both safe integers. */
export interface FractionValue {
  numerator: number;
  denominator: number;
}

/** Valid when the remaining part is proper: numerator below denominator. */
export interface MixedNumberValue {
  whole: number;
  numerator: number;
  denominator: number;
}

/** `coefficient` ÷ 10^`scale`. The scale is kept as written: 2,50 and 2,5 are equal in value, not in form. */
export interface ExactDecimal {
  /** Safe integer of at least 0: every digit, without the comma. */
  coefficient: number;
  /** Decimal places, 0 to 6. */
  scale: number;
}

export interface DecimalDivision {
  dividend: ExactDecimal;
  divisor: ExactDecimal;
}

export interface PeriodicDecimal {
  integerPart: number;
  /** Digits between the comma and the period; may be empty. */
  nonRepeatingDigits: string;
  repeatingDigits: string;
}

/** How a decimal is written. */
export type DecimalRepresentation = { kind: 'finite'; value: ExactDecimal } | ({ kind: 'periodic' } & PeriodicDecimal);

/** A fraction carried through long division. */
export interface RationalDecimalAnalysis extends PeriodicDecimal {
  /** The source fraction in lowest terms. */
  reduced: FractionValue;
  classification: 'finite' | 'periodic';
  decimal: DecimalRepresentation;
}

/** Ten equal steps; position p, 0 to 10, stands for (`start` + p) ÷ 10^`scale`. */
export interface DecimalLine {
  start: number;
  step: 1;
  /** 1 to 3. */
  scale: number;
}
