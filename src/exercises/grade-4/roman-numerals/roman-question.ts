/** What the questions on Roman numerals share: how they are finished, the numbers they ask for, and the mistakes beside. */
import { choiceExercise, oneOf, pick } from '../../core/making/generator-helpers';
import { type HelpIds, placedExercise } from '../../core/making/practice-unit';
import { isWholeWithin } from '../../core/numbers/integers';
import { romanSymbols, subtractivePairs, tokenizeRomanNumeral, toRoman } from '../../core/numbers/roman-numerals';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { Exercise, ExerciseParams } from '../../core/record/exercise';
import { epigraphId } from './roman-numerals-ids';

export interface RomanQuestion {
  model: string;
  /** Names the question in the exercise id. */
  variant: number;
  description: string;
  /** As shown: nobody shuffles them again. */
  choices: readonly string[];
  correct: string;
  correctFeedback: string;
  incorrect: string;
  skill: string;
  /** What tells the question from others, and how hard it is. */
  params: ExerciseParams;
  /** In place of the explanation that belongs to the model. */
  helpStepId?: string;
}

export function romanExercise(question: RomanQuestion): Exercise {
  const { variant, params, helpStepId, ...parts } = question;
  const help = helpOf(question);
  const exercise = choiceExercise({
    ...parts,
    epigraphId,
    variant: undefined,
    prompt: 'Preparando pregunta',
    optionLayout: 'grid',
    optionOrder: 'fixed',
    helpStepId: help.step,
    random: Math.random,
  });
  return placedExercise(exercise, { epigraphId, modelId: parts.model, key: String(variant), helpId: help, params });
}

const helpScreens: Readonly<Record<string, string>> = {
  grade4_roman_additive_reading: 'roman-adding-help',
  grade4_roman_subtractive_reading: 'roman-subtracting-help',
  grade4_roman_addition_and_subtraction: 'roman-combined-help',
  grade4_roman_numeral_writing: 'roman-writing-help',
  grade4_roman_completion: 'roman-writing-help',
  grade4_roman_comparison: 'roman-comparing-help',
  grade4_roman_repetition_limit: 'roman-repetition-help',
};

function helpOf({ model, params, helpStepId }: RomanQuestion): Exclude<HelpIds, string> {
  const screen =
    model === 'grade4_roman_validity'
      ? `roman-${params.family === 'repetition' ? 'repetition' : 'subtracting'}-help`
      : helpScreens[model];
  if (screen === undefined) return { step: helpStepId ?? 'roman-symbols' };
  const step = screen === 'roman-repetition-help' ? 'repeating-roman-symbols' : 'roman-addition-and-subtraction';
  return { step: helpStepId ?? step, screen };
}

// The numbers to ask for

/** How a numeral is read: by adding its symbols, as one pair such as IV, or both ways. */
export type RomanStructure = 'additive' | 'subtractive' | 'combined';

export const structureSkills = {
  additive: 'math.roman-addition',
  subtractive: 'math.roman-subtraction',
  combined: 'math.roman-addition-and-subtraction',
} as const satisfies Record<RomanStructure, string>;

export function romanStructure(value: number): RomanStructure {
  const tokens = tokenizeRomanNumeral(toRoman(value)) ?? [];
  if (!tokens.some(({ subtractive }) => subtractive)) return 'additive';
  return tokens.length === 1 ? 'subtractive' : 'combined';
}

/** The lesson solves them with the learner. */
const reservedValues = [8, 19, 23, 40];
const MAX_NUMERAL_LENGTH = 10;

export function isShort(value: number): boolean {
  return toRoman(value).length <= MAX_NUMERAL_LENGTH;
}

export function isAskable(value: number): boolean {
  return !reservedValues.includes(value) && isShort(value);
}

/** Those whose numerals only add. */
export const additiveDigits = [0, 1, 2, 3, 5, 6, 7, 8];

export function randomValue(structure: RomanStructure, random: RandomSource): number {
  switch (structure) {
    case 'subtractive':
      return oneOf(random, subtractivePairs).value;
    case 'additive': {
      const draw = () => {
        const thousands = pick(random, 0, 3);
        const digits = [0, 1, 2].map(() => oneOf(random, additiveDigits));
        return Number([thousands, ...digits].join('')) || 1;
      };
      return drawnWithin(32, draw, isAskable, 28);
    }
    case 'combined': {
      const isCombined = (value: number) => romanStructure(value) === 'combined' && isAskable(value);
      return drawnWithin(256, () => pick(random, 1, 3999), isCombined, 1444);
    }
    default:
      return structure satisfies never;
  }
}

/** The first accepted value of so many draws, or else the spare one. */
export function drawnWithin<Value>(
  attempts: number,
  draw: () => Value,
  accepts: (value: Value) => boolean,
  spare: Value,
): Value {
  for (let attempt = 0; attempt < attempts; attempt += 1) {
    const value = draw();
    if (accepts(value)) return value;
  }
  return spare;
}

export interface AskedValue {
  value: number;
  /** Where one meets the number, as exercise ids count it: 1 in a chapter heading, 2 in a year. */
  context?: 1 | 2;
}

const valuesInContext: readonly AskedValue[] = [
  ...[4, 12, 28, 61, 74].map((value) => ({ value, context: 1 }) as const),
  ...[2008, 2011, 2014, 2015, 2016].map((value) => ({ value, context: 2 }) as const),
];

/** Now and then the number of a chapter or a year, as children meet them in Roman numerals. */
export function askedValue(
  structure: RomanStructure,
  random: RandomSource,
  draw = () => randomValue(structure, random),
): AskedValue {
  return random() < 0.22
    ? oneOf(
        random,
        valuesInContext.filter(({ value }) => romanStructure(value) === structure),
      )
    : { value: draw() };
}

/** Ids of one model start at its number; each value has three. */
export function valueVariant(start: number, { value, context }: AskedValue): number {
  return start + 3 * value + (context ?? 0);
}

// Mistakes

/** Three numbers beside the value: the first usable candidates, or else its neighbours. */
export function otherValues(
  value: number,
  candidates: readonly number[],
  isUsable: (candidate: number) => boolean = () => true,
): number[] {
  const kept = new Set<number>();
  const keep = (candidate: number) => {
    if (kept.size < 3 && candidate !== value && isWholeWithin(candidate, 1, 3999) && isUsable(candidate)) {
      kept.add(candidate);
    }
  };
  candidates.forEach(keep);
  for (let distance = 1; kept.size < 3; distance += 1) [value - distance, value + distance].forEach(keep);
  return [...kept];
}

export function nearbyValues(value: number): number[] {
  const distances = [1, -1, 10, -10, 5, -5, 100, -100, 2, -2, 50, -50];
  return otherValues(
    value,
    distances.map((distance) => value + distance),
  );
}

/** Without the symbols that the numeral begins with, then with the symbol before them on the list in place of the first. */
export function valuesWithAnotherStart(value: number): number[] {
  const [start = '', first] = /^(.)\1*/.exec(toRoman(value)) ?? [];
  const place = romanSymbols.findIndex(({ symbol }) => symbol === first);
  const [size, neighbor] = [romanSymbols[place]!.value, romanSymbols[place === 0 ? 1 : place - 1]!.value];
  return [value - start.length * size, value - size + neighbor];
}

/** For each subtractive pair, the value with that pair read as a sum: IX as 11. */
export function valuesWithPairAdded(value: number): number[] {
  const pairs = tokenizeRomanNumeral(toRoman(value))?.filter(({ subtractive }) => subtractive) ?? [];
  return pairs.map(({ symbol }) => value + 2 * symbolValue(symbol[0]));
}

function symbolValue(letter: string | undefined): number {
  return romanSymbols.find(({ symbol }) => symbol === letter)?.value ?? 0;
}

export function mixedChoices(correct: string, others: readonly string[], random: RandomSource) {
  return { choices: shuffled([correct, ...others], random), correct };
}
