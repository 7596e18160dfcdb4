/**
 * How large mathematical text is drawn. Every size follows from the text and the width of the window, so that nothing
 * jumps once it has been laid out. Widths are estimated in em and never measured.
 */

export const mathTypeScale = {
  hero: { fontSize: 42, lineHeight: 52, minFontSize: 20 },
  option: { fontSize: 30, lineHeight: 38, minFontSize: 22 },
  optionWide: { fontSize: 26, lineHeight: 34, minFontSize: 14 },
} as const;

/** What the frame of an option takes from its cell in the grid of two columns, and from a row of its own. */
export const GRID_TILE_INSET = 28;
export const WIDE_ROW_INSET = 68;

/** Both side margins of the page. */
export const SCREEN_INSET = 40;
const GRID_GAP = 12;

const GLYPH_EM = 0.62;
const narrowGlyphs: ReadonlyMap<string, number> = new Map([
  [' ', 0.27],
  ['\u00a0', 0.27],
  ['\u202f', 0.27],
  ['·', 0.32],
  ['(', 0.36],
  [')', 0.36],
]);

export function glyphEm(character: string): number {
  return narrowGlyphs.get(character) ?? GLYPH_EM;
}

export function textEm(text: string): number {
  return Array.from(text).reduce((width, character) => width + glyphEm(character), 0);
}

/** The size of the one large line under a question; `reservedWidth` is taken by what stands beside it. */
export function mathHeroFontSize(text: string, windowWidth: number, reservedWidth = 0): number {
  const { fontSize, minFontSize } = mathTypeScale.hero;
  const fitting = ((windowWidth - SCREEN_INSET - reservedWidth) * 0.94) / Math.max(1, textEm(text));
  return Math.floor(Math.max(minFontSize, Math.min(fontSize, fitting)));
}

export function heroTextStyle(size: number) {
  const { fontSize, lineHeight } = mathTypeScale.hero;
  return {
    fontSize: size,
    lineHeight: Math.round((size * lineHeight) / fontSize),
    fontVariant: ['tabular-nums'] as 'tabular-nums'[],
  };
}

/** One size for all options of a question: the size at which the longest of them fits. */
export function sharedOptionFontSize(layout: 'grid' | 'wide', texts: readonly string[], windowWidth: number): number {
  const { fontSize, minFontSize } = layout === 'grid' ? mathTypeScale.option : mathTypeScale.optionWide;
  const contentWidth = windowWidth - SCREEN_INSET;
  const cellWidth = layout === 'grid' ? (contentWidth - GRID_GAP) / 2 - GRID_TILE_INSET : contentWidth - WIDE_ROW_INSET;
  const fitting = (cellWidth * 0.95) / Math.max(1, ...texts.map(textEm));
  return Math.floor(Math.max(minFontSize, Math.min(fontSize, fitting)));
}
