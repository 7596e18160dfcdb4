/** Grade 4 exercises on what Roman numerals are worth: symbols, reading, writing and comparison. */
import { formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { signChoices } from '../../core/making/practice-unit';
import { romanSymbols, subtractivePairs, tokenizeRomanNumeral, toRoman } from '../../core/numbers/roman-numerals';
import type { RandomSource } from '../../core/numbers/seeded-random';
import {
  type AskedValue,
  additiveDigits,
  askedValue,
  drawnWithin,
  isAskable,
  isShort,
  mixedChoices,
  nearbyValues,
  otherValues,
  type RomanQuestion,
  type RomanStructure,
  structureSkills,
  valuesWithAnotherStart,
  valuesWithPairAdded,
  valueVariant,
} from './roman-question';

/**
 * The wrong options are the three symbol values closest by difference. For D these are 100, 50 and
 * 10, since 1000 lies 500 away and each of them less.
 */
export function symbolValue(random: RandomSource): RomanQuestion {
  const { symbol, value } = oneOf(random, romanSymbols);
  const nearest = romanSymbols
    .map((other) => other.value)
    .filter((other) => other !== value)
    .sort((a, b) => Math.abs(a - value) - Math.abs(b - value));
  return {
    model: 'grade4_roman_symbol_value',
    variant: 100 + value,
    description: symbol,
    ...mixedChoices(formatNumber(value), nearest.slice(0, 3).map(formatNumber), random),
    correctFeedback: '¡Bien! Cada símbolo romano tiene un valor fijo.',
    incorrect: 'Recuerda consultar el valor que corresponde a cada símbolo.',
    skill: 'math.roman-symbol-values',
    params: { caseId: 'symbol-value', symbol, value },
  };
}

// Reading

export function additiveReading(random: RandomSource): RomanQuestion {
  // Passes its own draw in place of the default `randomValue`, to balance the sizes. It runs only
  // when `askedValue` does not choose a chapter or a year.
  const asked = askedValue('additive', random, () => additiveValue(random));
  // Judged by the number itself, because a chapter or year does not come from the draw: 12 is
  // brief and 2015 is in the thousands.
  const size = asked.value < 100 ? 'brief' : asked.value < 1000 ? 'hundreds' : 'thousands';
  return readingQuestion('additive', asked, `additive-${size}`, random);
}

/** Of two, three or four places, each as often. */
function additiveValue(random: RandomSource): number {
  const any = () => oneOf(random, additiveDigits);
  // Leaves out the 0, which must therefore stay first in `additiveDigits`.
  const notNone = () => oneOf(random, additiveDigits.slice(1));
  // The place that may not be zero keeps a number from being 0, or from losing its leading place.
  // In the two-place case the tens may be zero, so 05 becomes 5. Each spare has the size of its
  // own row and passes `isAskable`.
  const { digits, spare } = oneOf(random, [
    { digits: [any, notNone], spare: 12 },
    { digits: [notNone, any, any], spare: 106 },
    { digits: [() => pick(random, 1, 3), any, any, any], spare: 1000 },
  ]);
  // `isAskable` turns down the lesson's numbers and long numerals: 3888 would need 15 symbols.
  return drawnWithin(64, () => Number(digits.map((draw) => draw()).join('')), isAskable, spare);
}

export function subtractiveReading(random: RandomSource): RomanQuestion {
  const { value } = oneOf(random, subtractivePairs);
  // Among the chapter numbers, 4 is the one written as a single pair. The second draw is made for
  // it alone. The context shows in the variant: 200013 instead of 200012.
  const isChapter = value === 4 && random() < 0.35;
  return readingQuestion('subtractive', isChapter ? { value, context: 1 } : { value }, 'subtractive', random);
}

export function combinedReading(random: RandomSource): RomanQuestion {
  const asked = askedValue('combined', random);
  // Counts the digits other than zero. 2014 has three and one pair, so it is extended; 74 is
  // simple; 444 has several pairs and is multiple, whatever its digits.
  const filledPlaces = String(asked.value).replaceAll('0', '').length;
  const extent = valuesWithPairAdded(asked.value).length >= 2 ? 'multiple' : filledPlaces >= 3 ? 'extended' : 'simple';
  return readingQuestion('combined', asked, `combined-${extent}`, random);
}

/**
 * The variants of one structure reach at most 3 × 3999 + 2 = 11999 above its start, so the ranges
 * stay apart. The mistakes may hold repeats or numbers out of range, which `otherValues` sifts
 * out.
 */
const readings = {
  additive: {
    model: 'grade4_roman_additive_reading',
    firstVariant: 100_000,
    // Order matters, since the first three usable values win: the errors at the start of the
    // numeral go before the plain neighbours.
    mistakes: (value: number) => [...valuesWithAnotherStart(value), ...nearbyValues(value)],
  },
  subtractive: { model: 'grade4_roman_subtractive_reading', firstVariant: 200_000, mistakes: nearbyValues },
  combined: { model: 'grade4_roman_addition_and_subtraction', firstVariant: 300_000, mistakes: misreadCombined },
} as const satisfies Record<RomanStructure, object>;

/**
 * Builds the question for all three structures. The chosen structure sets the model, the range of
 * variants, the mistakes and the skill.
 */
function readingQuestion(
  structure: RomanStructure,
  asked: AskedValue,
  caseId: string,
  random: RandomSource,
): RomanQuestion {
  const { value } = asked;
  const { model, firstVariant, mistakes } = readings[structure];
  const numeral = toRoman(value);
  return {
    model,
    variant: valueVariant(firstVariant, asked),
    description: numeral,
    ...mixedChoices(formatNumber(value), otherValues(value, mistakes(value)).map(formatNumber), random),
    correctFeedback: '¡Bien! Leíste el valor de los símbolos romanos.',
    incorrect: 'Observa el valor y el orden de los símbolos.',
    skill: structureSkills[structure],
    params: { caseId, value, numeral },
  };
}

/** A pair read as a sum, a part left out, and a number nearby. */
function misreadCombined(value: number): number[] {
  const parts = tokenizeRomanNumeral(toRoman(value)) ?? [];
  // `otherValues` drops results above 3999 and fills up with neighbours, so a usable number stands
  // here even for 3999.
  const [pairAdded = 0] = otherValues(value, valuesWithPairAdded(value));
  // Skips the number already taken, so that two different mistakes lead the list.
  const partLeftOut = otherValues(
    value,
    parts.map((part) => value - part.value),
  ).find((other) => other !== pairAdded);
  // For 14 the list starts with 16 (IV as 6) and 4 (the X left out), and the neighbour 15
  // completes the three.
  return [pairAdded, partLeftOut ?? 0, ...nearbyValues(value)];
}

// Writing

export function numeralWriting(
  random: RandomSource,
  structures: readonly RomanStructure[] = ['additive', 'subtractive', 'combined'],
): RomanQuestion {
  // The structure is drawn before the number, so each has the same chance however many numbers
  // belong to it.
  const structure = oneOf(random, structures);
  const asked = askedValue(structure, random);
  const { value } = asked;
  // Just the first pair is misread, which leaves room for errors at the start. For 90 that gives
  // 110, 80 and 85, shown as CX, LXXX and LXXXV.
  const mistakes = [
    ...valuesWithPairAdded(value).slice(0, 1),
    ...valuesWithAnotherStart(value),
    ...nearbyValues(value),
  ];
  // The wrong numerals also pass `isShort`, so no option is longer than ten symbols.
  const numeral = toRoman(value);
  return {
    model: 'grade4_roman_numeral_writing',
    variant: valueVariant(400_000, asked),
    description: formatNumber(value),
    ...mixedChoices(numeral, otherValues(value, mistakes, isShort).map(toRoman), random),
    correctFeedback: '¡Bien! Elegiste la escritura romana correcta.',
    incorrect: 'Descompón el número en millares, centenas, decenas y unidades.',
    skill: structureSkills[structure],
    params: { caseId: structure, value, numeral },
  };
}

// Comparison

/** Two numerals, or a numeral and the same number in figures. */
export function romanComparison(random: RandomSource): RomanQuestion {
  const caseId = oneOf(random, ['equal', 'greater-than', 'less-than'] as const);
  // All is drawn whatever the case, so that the case does not change the draws after it.
  const value = drawnWithin(64, () => pick(random, 1, 3999), isShort, 1999);
  const gap = oneOf(random, [1, 2, 3, 5, 10, 20]);
  // Both numbers must have short numerals, and the upper bound leaves room for the gap below 4000.
  // The spare 74 suits every gap on the list.
  const lowValue = drawnWithin(
    64,
    () => pick(random, 1, 3999 - gap),
    (low) => isShort(low) && isShort(low + gap),
    74,
  );
  const highValue = lowValue + gap;
  const [leftValue, rightValue] = {
    equal: [value, value] as const,
    'greater-than': [highValue, lowValue] as const,
    'less-than': [lowValue, highValue] as const,
  }[caseId];
  // Equal numbers need figures on the right, or both sides would show the same numeral. Otherwise
  // the gap decides: 1, 3 and 5 give figures, while 2, 10 and 20 give two numerals.
  const inFigures = caseId === 'equal' || gap % 2 === 1;
  // The right value is below 4000, so the factor 4000 gives every ordered pair its own variant.
  return {
    model: 'grade4_roman_comparison',
    variant: 1_000_000 + 4000 * leftValue + rightValue,
    description: `${toRoman(leftValue)}  □  ${inFigures ? formatNumber(rightValue) : toRoman(rightValue)}`,
    ...signChoices(leftValue, rightValue),
    correctFeedback: '¡Bien! Comparaste el valor de los dos números romanos.',
    incorrect: 'Lee cada número y decide cuál representa una cantidad mayor.',
    skill: 'math.roman-addition',
    params: { caseId, ...(caseId === 'equal' ? { value } : { lowValue, highValue }), leftValue, rightValue },
  };
}
