/** The matches of a pattern in a text and the non-empty stretches between them, in order. */

export interface TextPiece {
  text: string;
  /** Position of the first character in the whole text. */
  start: number;
  match?: RegExpExecArray;
}

export function cutText(text: string, pattern: RegExp): TextPiece[] {
  const pieces: TextPiece[] = [];
  let end = 0;
  for (const match of text.matchAll(pattern)) {
    if (match.index > end) pieces.push({ text: text.slice(end, match.index), start: end });
    pieces.push({ text: match[0], start: match.index, match });
    end = match.index + match[0].length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end), start: end });
  return pieces;
}
