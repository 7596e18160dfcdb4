/** What a question on Roman numerals shows: the numeral, with "?" for each symbol or sign that is missing. */
import type { Exercise } from '@/exercises/core/record/exercise';
import { mathTypeScale } from './math-text-sizing';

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
  const spoken = numeralCharacters(numeral, fragment).map(({ text, gap }) =>
    gap && text === '?' ? 'interrogación' : text,
  );
  return `Número romano ${numeral.includes('?') ? 'incompleto ' : ''}${spoken.join('')}`;
}

/** A compact numeral, such as a comparison of two, is made to fit the page. */
export function romanNumeralSize(numeral: string, compact: boolean, pageWidth: number): number {
  const largest = mathTypeScale.hero.fontSize;
  if (!compact) return largest;
  const characters = numeral.replaceAll(' ', '').length;
  const gaps = numeral.split('?').length - 1;
  return Math.min(largest, (pageWidth - 72) / (characters * 0.62 + gaps * 0.65 + 0.5));
}
