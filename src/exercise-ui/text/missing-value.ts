/** Expressions with a gap for the answer, "345 + □ = 1 000": how they break into lines and how large they are drawn. */
import { splitRadicals } from './drawn-math';
import { textEm } from './math-text-sizing';

const GAP = '□';
/** What the page's margins and the frame around the expression leave free. */
const INSET = 84;
/** The share of the free width that a line may fill. */
const FILLED = 0.94;
const MAX_SIZE = 42;
const MIN_SIZE = 20;
const MIN_ROW_SIZE = 16;
/** What a raised digit is narrower than a plain one. */
const RAISED_EM = 0.24;

export interface GapValue {
  value?: string | undefined;
  /** The longest value that the gap may come to hold: its box keeps one width whatever is chosen. */
  longestValue?: string | undefined;
}

interface BoxMeasures {
  fontSize: number;
  boxHeight: number;
  boxMinWidth: number;
}

function boxEm({ value = '?', longestValue = '' }: GapValue): number {
  return Math.max(1, textEm(longestValue), textEm(value));
}

function measures(fontSize: number, em: number): BoxMeasures {
  return {
    fontSize,
    boxHeight: Math.round(fontSize * 1.35),
    boxMinWidth: Math.round(fontSize * em) + 24,
  };
}

/** The size at which a line of this width in em fills its share of the page. */
function naturalSize(em: number, pageWidth: number): number {
  return ((pageWidth - INSET) * FILLED) / em;
}

function fittingSize(em: number, pageWidth: number, smallest: number): number {
  return Math.floor(Math.max(smallest, Math.min(MAX_SIZE, naturalSize(em, pageWidth))));
}

/** A total and its terms, one of them the gap: long enough for a line of each. Nothing for other expressions. */
export function parseMissingSum(expression: string): { total: string; terms: string[] } | undefined {
  const equals = expression.indexOf('=');
  if (equals < 0 || expression.includes('→') || expression.indexOf(GAP) < equals) return undefined;
  const terms = expression
    .slice(equals + 1)
    .split('+')
    .map((term) => term.trim());
  return terms.length >= 3 ? { total: expression.slice(0, equals).trim(), terms } : undefined;
}

export function sumRows(total: string, terms: readonly string[]): [string, string] {
  return [`${total} =`, terms.join(' + ')];
}

/** A sequence that would break at its gap, or leave the page, as two lines of about the same length; nothing for any other expression. */
export function longSequenceRows(expression: string, gap: GapValue, pageWidth: number): [string, string] | undefined {
  const terms = expression.split('; ');
  if (terms.length < 5) return undefined;
  const em = textEm(expression.replace(GAP, '')) + boxEm(gap);
  const { stacked } = expressionMeasures(parseMissingExpression(expression), gap, pageWidth);
  if (!stacked && naturalSize(em, pageWidth) >= MIN_SIZE) return undefined;
  const half = Math.ceil(terms.length / 2);
  return [`${terms.slice(0, half).join('; ')};`, terms.slice(half).join('; ')];
}

/** "8 · 70 =" and "(8 · □) · 10": where it needs two lines, a gap stays with its brackets. Nothing for any other expression. */
export function bracketRows(expression: string, gap: GapValue, pageWidth: number): [string, string] | undefined {
  const [, before, bracket] = expression.match(/^([^□]+ =) (\([^()]*□.*)$/) ?? [];
  if (!before || !bracket) return undefined;
  return expressionMeasures(parseMissingExpression(expression), gap, pageWidth).stacked ? [before, bracket] : undefined;
}

export function rowMeasures(rows: readonly string[], gap: GapValue, pageWidth: number): BoxMeasures {
  const em = boxEm(gap);
  const rowEm = (row: string) => {
    const raised = splitRadicals(row).reduce(
      (count, piece) => count + (piece.type === 'sup' ? piece.text.length : 0),
      0,
    );
    return textEm(row.replace(GAP, '')) - RAISED_EM * raised + (row.includes(GAP) ? em : 0);
  };
  return measures(fittingSize(Math.max(...rows.map(rowEm)), pageWidth, MIN_ROW_SIZE), em);
}

/** With the value in its place, where there is one. */
export function withValue(expression: string, { value = GAP }: GapValue): string {
  return expression.replace(GAP, value);
}

/** The text before and after the first gap. */
export function aroundGap(text: string): [before: string, after: string] | undefined {
  const gap = text.indexOf(GAP);
  return gap < 0 ? undefined : [text.slice(0, gap), text.slice(gap + 1)];
}

export interface MissingExpression {
  /** Stands above the expression. */
  context?: string;
  before: string;
  after: string;
}

/** "12 = 3 · 4 → 12 : 3 = □" has its first half as context. */
export function parseMissingExpression(text: string): MissingExpression {
  const arrow = text.indexOf('→');
  const expression = text.slice(arrow + 1);
  const [before, after] = aroundGap(expression) ?? [expression, ''];
  return {
    ...(arrow < 0 ? {} : { context: text.slice(0, arrow).trim() }),
    before: before.trim(),
    after: after.trim(),
  };
}

/**
 * Two lines only where they let the expression be a quarter larger, or where one would leave the page. "4,2 < □ < 4,3"
 * is read in one go: it breaks only in the second case.
 */
export function expressionMeasures(
  { before, after }: MissingExpression,
  gap: GapValue,
  pageWidth: number,
): BoxMeasures & { stacked: boolean } {
  const em = boxEm(gap);
  const sizeFor = (width: number) => fittingSize(width, pageWidth, MIN_SIZE);
  const lineEm = textEm(before) + textEm(after) + em;
  const oneLine = sizeFor(lineEm);
  const twoLines = before && after ? sizeFor(Math.max(textEm(before), em + textEm(after))) : 0;
  const tooLong = naturalSize(lineEm, pageWidth) < MIN_SIZE;
  const isChain = /[<>]$/.test(before) && /^[<>]/.test(after);
  const stacked = (!isChain && twoLines >= oneLine * 1.25) || (tooLong && twoLines > 0);
  return { ...measures(stacked ? twoLines : oneLine, em), stacked };
}
