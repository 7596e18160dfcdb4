/** Numbers written one under the other: aligned at their units and their commas, the spaces between thousands too. */

export interface ColumnCell {
  character: string;
  highlighted: boolean;
}

export interface ColumnRows {
  /** One for each text, all of the same length. */
  rows: readonly (readonly ColumnCell[])[];
  /** For each column, whether a digit stands in it: spaces and commas are narrow. */
  wide: readonly boolean[];
}

export interface ColumnSum {
  operator: '+' | '−';
  operands: readonly [string, string];
}

/** "[" and "]" around digits highlight them. */
export function columnRows(texts: readonly string[]): ColumnRows {
  const numbers = texts.map((text) => {
    const cells = columnCells(text);
    const comma = cells.findIndex(({ character }) => character === ',');
    return comma < 0
      ? { whole: cells, decimals: [] }
      : { whole: cells.slice(0, comma), decimals: cells.slice(comma + 1) };
  });
  const wholeLength = Math.max(0, ...numbers.map(({ whole }) => whole.length));
  const decimalLength = Math.max(0, ...numbers.map(({ decimals }) => decimals.length));
  const rows = numbers.map(({ whole, decimals }) => [
    ...blanks(wholeLength - whole.length),
    ...whole,
    ...(decimalLength > 0 ? [plainCell(decimals.length > 0 ? ',' : ' ')] : []),
    ...decimals,
    ...blanks(decimalLength - decimals.length),
  ]);
  const wide = (rows[0] ?? []).map((_, column) => rows.some((row) => /\d/.test(row[column]?.character ?? '')));
  return { rows, wide };
}

function columnCells(text: string): ColumnCell[] {
  let highlighted = false;
  return Array.from(text.replaceAll('\u00a0', ' ')).flatMap((character) => {
    if (character !== '[' && character !== ']') return [{ character, highlighted }];
    highlighted = character === '[';
    return [];
  });
}

function plainCell(character: string): ColumnCell {
  return { character, highlighted: false };
}

function blanks(count: number): ColumnCell[] {
  return Array.from({ length: count }, () => plainCell(' '));
}

/** Two numbers with "+" or "−" between them; nothing for any other text. */
export function parseColumnOperation(text: string): ColumnSum | undefined {
  const [, first, operator, second] =
    /^(\d[\d \u00a0]*(?:,\d+)?) ([+−]) (\d[\d \u00a0]*(?:,\d+)?)$/.exec(text.trim()) ?? [];
  return first && second ? { operator: operator === '+' ? '+' : '−', operands: [first, second] } : undefined;
}

export function columnOperationLabel(operator: string, operands: readonly string[], value?: string): string {
  const spoken = operands.map(withoutMarks).join(operator === '+' ? ' más ' : ' menos ');
  return `${spoken} igual a ${value ? withoutMarks(value) : 'número que falta'}`;
}

function withoutMarks(text: string): string {
  return text.replace(/[[\]]/g, '');
}
