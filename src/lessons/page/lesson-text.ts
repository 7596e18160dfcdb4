/** How the texts of a lesson page are cut for drawing, and how an example is read aloud. */
import { keepNumbersTogether, unbroken } from '@/exercise-ui/text/prompt-text';
import { spokenMath } from '@/exercise-ui/text/spoken-math';

/** Keeps on one line what a child reads in one go: "3 + 7 = 10", "25 cm" and "el 8". */
export function keepSumsTogether(text: string): string {
  return keepNumbersTogether(text)
    .replace(/[\d?][\d\u00a0]*(?: [+−·:=<>≈] [\d?][\d\u00a0]*)+/g, unbroken)
    .replace(/(?<=\d) (?=(?:km|m|dm|cm|mm|t|kg|g|¢)(?![a-záéíóúñ]))/g, '\u00a0')
    .replace(/(?<=(?:^|\s)(?:[a-záéíóúñ]{1,3}|entre)) (?=\d)/gi, '\u00a0');
}

/** "3x + 35" as "3", the variable x and " + 35". Only a lower-case x that stands alone is the variable. */
export function variableRuns(text: string): { text: string; variable: boolean }[] {
  const runs = text.split(/([A-Za-zÀ-ÿ]+)/);
  if (!runs.includes('x')) return [{ text, variable: false }];
  return runs.filter((run) => run !== '').map((run) => ({ text: run, variable: run === 'x' }));
}

export type ExpressionTone = 'plain' | 'gold' | 'blue';
type ExpressionPiece = { text: string; tone: ExpressionTone };

/**
 * The words of an expression, cut where a highlight begins or ends: [..] is gold, {..} is blue. A word never breaks
 * across lines, so a number stays whole however much of it is highlighted.
 */
export function highlightedWords(expression: string): ExpressionPiece[][] {
  const pieces = expression.split(/(\[[^\]]*\]|\{[^}]*\})/).map((text, index): ExpressionPiece => {
    if (index % 2 === 0) return { text, tone: 'plain' };
    return { text: text.slice(1, -1), tone: text.startsWith('[') ? 'gold' : 'blue' };
  });
  const words: ExpressionPiece[][] = [[]];
  for (const { text, tone } of pieces) {
    for (const [index, part] of (tone === 'plain' ? text.split(' ') : [text]).entries()) {
      if (index > 0) words.push([]);
      if (part !== '') words.at(-1)!.push({ text: part, tone });
    }
  }
  return words.filter((word) => word.length > 0);
}

/** Two digits of an expression by their index among its characters; plain spaces do not count. */
export interface DigitMarks {
  /** The digit that is rounded. */
  round: number;
  /** The digit that decides. */
  look: number;
}

type DigitCell = { text: string; mark?: keyof DigitMarks } | 'gap';

/** The number before " ≈" digit by digit, and the rest as it is. */
export function markedCells(expression: string, { round, look }: DigitMarks): { cells: DigitCell[]; tail: string } {
  const [head = '', rounded] = expression.split(' ≈');
  let index = 0;
  const cells = Array.from(head, (text): DigitCell => {
    if (text === ' ') return 'gap';
    const place = index++;
    if (place === round) return { text, mark: 'round' };
    return place === look ? { text, mark: 'look' } : { text };
  });
  return { cells, tail: rounded === undefined ? '' : ` ≈${rounded}` };
}

type SpokenExample = Readonly<{
  label: string;
  expression: string;
  story?: string | undefined;
  note?: string | undefined;
}>;

export function spokenExample({ label, story, expression, note }: SpokenExample): string {
  const plain = `${expression.replace(/[[\]{}]/g, '')}.`;
  return spokenMath(`${label}: ${[story, plain, note].filter(Boolean).join(' ')}`);
}
