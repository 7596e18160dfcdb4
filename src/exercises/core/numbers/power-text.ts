/** Powers as texts, with their exponent in small raised digits. */

export const superscriptDigits = '⁰¹²³⁴⁵⁶⁷⁸⁹';

/** "10¹²" for 10 and 12. */
export function powerText(base: number, exponent: number): string {
  return `${base}${String(exponent).replace(/\d/g, (digit) => superscriptDigits[Number(digit)] ?? '')}`;
}

/** "12" for "¹²". */
export function plainDigits(superscript: string): string {
  return superscript.replace(/./g, (digit) => String(superscriptDigits.indexOf(digit)));
}
