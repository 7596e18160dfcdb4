/** What a question on Roman numerals shows: the numeral, with "?" for each symbol or sign that is missing. */
import type { Exercise } from '@/exercises/core/record/exercise';
import { glyphEm, mathTypeScale, SCREEN_INSET } from './math-text-sizing';

/** The side of a gap's box, in letters of the numeral. */
export const GAP_BOX_EM = 1.2;

/** Nothing where the question shows something else, such as a number to be written in Roman numerals. */
export function romanNumeralDisplayContent(exercise: Exercise): string | undefined {
  const generatorId = exercise.generation?.generatorId ?? '';
  if (exercise.type !== 'multiple-choice' || !generatorId.startsWith('grade4_roman_')) return undefined;
  const text = exercise.description?.trim() ?? '';
  const hasGaps = generatorId === 'grade4_roman_completion' || generatorId === 'grade4_roman_comparison';
  if (hasGaps && text.includes('□')) return text.replaceAll('□', '?');
  return /^[IVXLCDM]+$/.test(text) ? text : undefined;
}

export interface NumeralCharacter {
  text: string;
  /** Stands in an answer box. */
  gap: boolean;
}

/** The chosen fragment fills the gaps in order. */
export function numeralCharacters(numeral: string, fragment = ''): NumeralCharacter[] {
  let filled = 0;
  return Array.from(numeral, (character) => {
    const gap = character === '?';
    return { text: gap ? (fragment[filled++] ?? '?') : character, gap };
  });
}

export function romanNumeralLabel(numeral: string, fragment = ''): string {
  if (!numeral.includes('?')) return `Número romano ${numeral}`;
  // What stands apart is a sign between two numbers.
  if (numeral.includes(' ? ')) return numeral.replace('?', fragment || '□');
  const symbols = numeralCharacters(numeral, fragment).map(({ text }) => (text === '?' ? 'interrogación' : text));
  return `Número romano incompleto ${symbols.join(', ')}`;
}

/** Roman symbols differ too much in width to be counted as digits are. A gap is a box. */
const symbolEm: Readonly<Record<string, number>> = {
  ...{ I: 0.3, V: 0.68, X: 0.68, L: 0.62, C: 0.73, D: 0.73, M: 0.88 },
  ...{ ' ': 0.28, '?': GAP_BOX_EM },
};

/** A comparison of two long numerals is drawn smaller, so that it stays within the margins of the page. */
export function romanNumeralSize(numeral: string, pageWidth: number): number {
  const em = Array.from(numeral).reduce((width, character) => width + (symbolEm[character] ?? glyphEm(character)), 0);
  return Math.min(mathTypeScale.hero.fontSize, (pageWidth - SCREEN_INSET) / em);
}
