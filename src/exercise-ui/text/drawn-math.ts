/** Roots and exponents in plain text: what has to be drawn, how large, and how it is spoken. */
import { plainDigits, superscriptDigits } from '@/exercises/core/numbers/power-text';
import { cutText } from './cut-text';

export type RootIndex = 2 | 3;

export type MathPiece =
  | { type: 'text'; text: string }
  /** `text` as written, with raised digits, and the same digits as plain ones. */
  | { type: 'sup'; text: string; digits: string }
  | { type: 'root'; index: RootIndex; radicand: string };

/** A root sign with what it covers: parentheses, a number with its thousands grouped, or a run of digits. */
const roots = /([√∛])(?:\(([^)]+)\)|(\d{1,3}(?:[ \u00a0]\d{3})+(?!\d)|\d+))/g;
const raisedRuns = new RegExp(`[${superscriptDigits}]+`, 'g');

export function splitRadicals(text: string): MathPiece[] {
  return cutText(text, roots).flatMap(({ text: piece, match }): MathPiece[] => {
    if (!match) return splitSuperscripts(piece);
    const [, sign, grouped, digits] = match;
    return [{ type: 'root', index: sign === '∛' ? 3 : 2, radicand: grouped ?? digits ?? '' }];
  });
}

/** For a text without roots. */
export function splitSuperscripts(text: string): MathPiece[] {
  return cutText(text, raisedRuns).map(({ text: piece, match }) =>
    match ? { type: 'sup', text: piece, digits: plainDigits(piece) } : { type: 'text', text: piece },
  );
}

export function hasRadical(text: string): boolean {
  return /[√∛]/.test(text);
}

export function hasDrawnMath(text: string): boolean {
  return hasRadical(text) || text.search(raisedRuns) >= 0;
}

/** "raíz cuadrada de 144". Everything else is spoken as it is written. */
export function radicalAccessibilityText(text: string): string {
  return splitRadicals(text)
    .map((piece) => {
      if (piece.type !== 'root') return piece.text;
      // Without its parentheses, √(81 + 19) would be √81 + 19.
      const radicand = /[+−·:]/.test(piece.radicand) ? `(${piece.radicand})` : piece.radicand;
      return `raíz ${piece.index === 3 ? 'cúbica' : 'cuadrada'} de ${radicand}`;
    })
    .join('');
}

/** Measures of a drawn root at a font size. */
export function radicalMeasures(fontSize: number, index: RootIndex) {
  const height = Math.round(fontSize * 1.25);
  const stroke = Math.max(2, Math.round(fontSize / 14));
  const signWidth = Math.round(fontSize * 0.6);
  const indexSize = Math.round(fontSize * 0.45);
  const half = stroke / 2;
  return {
    height,
    stroke,
    signWidth,
    indexSize,
    indexTop: Math.round(height * 0.04),
    indexLineHeight: Math.round(indexSize * 1.1),
    leftPadding: index === 3 ? Math.round(indexSize * 0.45) : 0,
    radicandPadding: Math.round(fontSize * 0.08),
    signPoints: [
      [half, 0.62 * height],
      [0.28 * signWidth, 0.52 * height],
      [0.55 * signWidth, height - half],
      [signWidth, half],
    ] as const,
  };
}
