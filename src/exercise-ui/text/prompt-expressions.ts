/** Reads the short texts that carry the data of whole-number questions: comparisons, sequences, powers, variables. */
import { parseNumberComparison } from '@/exercises/core/numbers/number-comparison';
import { powerText } from '@/exercises/core/numbers/power-text';

// Comparisons

export interface ComparisonDisplay {
  left: string;
  right: string;
  /** Position in each text of the digit that decides, where both numbers are equally long. */
  highlighted?: { left: number; right: number };
}

export function comparisonDisplay(expression: string): ComparisonDisplay | undefined {
  const comparison = parseNumberComparison(expression);
  if (!comparison) return undefined;
  const { left, right, isEqual, placeIndexFromRight } = comparison;
  const digitCount = (text: string) => text.replaceAll(' ', '').length;
  if (isEqual || digitCount(left) !== digitCount(right)) return { left, right };
  const positionIn = (text: string) => {
    const digits = [...text].flatMap((character, index) => (character === ' ' ? [] : [index]));
    return digits.at(-1 - placeIndexFromRight) ?? -1;
  };
  return { left, right, highlighted: { left: positionIn(left), right: positionIn(right) } };
}

export function comparisonLabel({ left, right, highlighted }: ComparisonDisplay): string {
  return `${left}, comparado con, ${right}.${highlighted ? ' Se destaca la primera cifra diferente.' : ''}`;
}

// Sequences

const GAP = '?';

/** Four terms, one of them the gap; nothing for any other sequence. */
export function parseSequence(sequence: string): string[] | undefined {
  const terms = sequence.split(' · ');
  return terms.length === 4 && terms.filter((term) => term === GAP).length === 1 ? terms : undefined;
}

export function sequenceFontSize(terms: readonly string[], selected = ''): number {
  const longest = Math.max(selected.length, ...terms.map((term) => term.length));
  if (longest <= 2) return 32;
  if (longest === 3) return 30;
  return longest <= 5 ? 24 : 20;
}

// Powers of ten

/** "10⁵" alone comes apart, so that its exponent can be coloured; "10 elevado a 12" becomes "10¹²". */
export function powerOfTenParts(expression: string): { text: string; exponent?: string } {
  if (/^10[⁴⁵⁶]$/.test(expression)) return { text: expression, exponent: expression.slice(2) };
  return { text: expression.replace(/10 elevado a (\d{1,2})$/, (_, exponent) => powerText(10, Number(exponent))) };
}

// Expressions with a variable

export interface ExpressionRun {
  text: string;
  kind: 'variable' | 'operator' | 'other';
  start: number;
}

/** "X + 5 = 12" as the variable "x", operators and the rest. */
export function expressionRuns(expression: string): ExpressionRun[] {
  return Array.from(expression.matchAll(/[xX]|[+−×·=<>≤≥]|[^xX+−×·=<>≤≥]+/g), (match) => {
    const [text] = match;
    const kind = /^[xX]$/.test(text) ? 'variable' : /^[+−×·=<>≤≥]$/.test(text) ? 'operator' : 'other';
    return { text: kind === 'variable' ? 'x' : text, kind, start: match.index };
  });
}

// Compositions

/** The expression below an instruction line; nothing where either line is missing. */
export function expressionBelowInstruction(description: string): string | undefined {
  const lineBreak = description.indexOf('\n');
  if (lineBreak < 0 || !description.slice(0, lineBreak).trim()) return undefined;
  return description.slice(lineBreak + 1).trim() || undefined;
}
