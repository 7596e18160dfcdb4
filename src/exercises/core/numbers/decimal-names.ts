/** The Spanish names that questions, options and wordings use for decimal places and roundings. */

/** Decimal places 1 to 4. */
export const decimalPlaceNames = ['las décimas', 'las centésimas', 'las milésimas', 'las diezmilésimas'] as const;

/** What a number is rounded to, by the number of places kept (0 to 3). */
export const roundingPrecisionNames = [
  'unidades',
  'un lugar decimal',
  'dos lugares decimales',
  'tres lugares decimales',
] as const;

/** Digit positions: 0 is the units digit, n the n-th decimal place. */
export const roundingPositionNames = ['las unidades', ...decimalPlaceNames] as const;

/** What a rounding did to the value, in the order in which questions list the choices. */
export const roundingDirectionLabels = {
  DOWN: 'Por defecto',
  UP: 'Por exceso',
  UNCHANGED: 'No cambia',
} as const;

export type RoundingDirection = keyof typeof roundingDirectionLabels;
