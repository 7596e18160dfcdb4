/**
 * Names the mathematical question that an exercise asks, whatever its wording, option order or picture. Learners' phones
 * keep these keys for years, so a key must come out the same in every version of the app and on every device.
 */

import { gcd } from '../numbers/fraction-math';
import { isPositiveInteger } from '../numbers/integers';
import type { FractionValue, MixedNumberValue } from '../numbers/values';
import type { Exercise } from './exercise';
import { correctOption, improperFraction, pedagogicalExerciseModelId, picturedMixedNumber } from './exercise-model';
import { ascendingNumbers } from './response-completeness';

export function exerciseRepetitionKey(exercise: Exercise): string {
  try {
    // The first builder that returns a key wins, and undefined means the question is not its kind.
    // The line comes first because it is read from the exercise itself and needs no generation
    // data. parameterKey must stay last, since it returns a key for whatever reaches it.
    return decimalLineKey(exercise) ?? grade4Key(exercise) ?? fractionKey(exercise) ?? parameterKey(exercise);
  } catch {
    // A stored exercise may lack what it asks about: then it is like no other.
    return `exercise:${exercise.id}`;
  }
}

/**
 * Stored entries carry this prefix, and rememberedQuestions recognises them by it. Changing it
 * would make every entry already kept look like an exercise id.
 */
const REMEMBERED = 'semantic:';

/** The key as the learning path remembers it. */
export function recentlyUsedExerciseKey(exercise: Exercise): string {
  return `${REMEMBERED}${exerciseRepetitionKey(exercise)}`;
}

/** The questions behind such keys. Entries of earlier versions are exercise ids: they name no question. */
export function rememberedQuestions(entries: Iterable<string>): string[] {
  // Cutting off the prefix gives text that can be compared directly with exerciseRepetitionKey.
  // Order and repeats are preserved.
  return [...entries].filter((entry) => entry.startsWith(REMEMBERED)).map((entry) => entry.slice(REMEMBERED.length));
}

function decimalLineKey(exercise: Exercise): string | undefined {
  if (exercise.type === 'decimal-line-placement') {
    const { line, expected } = exercise;
    // Sorting makes the two points interchangeable: on a line of scale 2 starting at 30, both 7, 3
    // and 3, 7 give place-decimals:2:30:3,7.
    return `place-decimals:${line.scale}:${line.start}:${ascendingNumbers(expected).join(',')}`;
  }
  // Only a choice that carries a practice line is handled here; other choices go on to the next
  // builders.
  if (exercise.type === 'multiple-choice' && exercise.decimalPracticeLine) {
    const { line, markedIndex } = exercise.decimalPracticeLine;
    return `read-decimal:${line.scale}:${line.start}:${markedIndex}`;
  }
  return undefined;
}

/** The numbers of a story or a mental calculation, and every number of a grade 4 fraction question. */
function grade4Key({ generation }: Exercise): string | undefined {
  if (!generation) return undefined;
  const { generatorId, params } = generation;
  const { a, b, c, operation = '', caseId = '' } = params;
  // Both operands must be numbers. A generator outside the story and mental families may use these
  // names too, and then falls through to the later builders.
  if (typeof a === 'number' && typeof b === 'number') {
    // Only for these two generators does 5, 3 ask the same as 3, 5. Sorting the operands of a
    // removal would merge different questions.
    const commutes = generatorId === 'grade4_story_join' || generatorId === 'grade4_mental_addition';
    const operands = (commutes ? ascendingNumbers([a, b]) : [a, b]).join(':');
    // Without a third number the last part is blank but its colon remains, as in
    // grade4_story_join:3:5:, and that colon belongs to the stored format.
    if (generatorId.startsWith('grade4_story_')) return `${generatorId}:${operands}:${typeof c === 'number' ? c : ''}`;
    if (generatorId.startsWith('grade4_mental_')) return `${generatorId}:${operands}:${operation}`;
  }
  if (generatorId.startsWith('grade4_frac_')) {
    // Texts and flags are dropped, and the difficulty level does not change the question. Names
    // stay beside their numbers, so a total of 4 cannot be confused with another parameter of 4.
    const numbers = sortedByName(params).filter(
      ([name, value]) => typeof value === 'number' && name !== 'difficultyLevel',
    );
    return `${generatorId}:${caseId}:${JSON.stringify(numbers)}`;
  }
  return undefined;
}

/** Fractions count by value: 2/4 of a circle and 1/2 of a square ask the same. */
function fractionKey(exercise: Exercise): string | undefined {
  const { generation } = exercise;
  if (!generation) return undefined;
  const { generatorId, params } = generation;
  const model = pedagogicalExerciseModelId(exercise);
  // Each side falls back to a shared denominator: numerators 2 and 1 with denominator 5 give 2/5
  // and 1/5, the same as when each side brings its own.
  const left = () => reduced(params.leftNumerator, params.leftDenominator ?? params.denominator);
  const right = () => reduced(params.rightNumerator, params.rightDenominator ?? params.denominator);
  switch (generatorId) {
    case 'build_fraction_from_visual':
    case 'choose_fraction_from_visual':
    case 'color_fraction': {
      const fraction = fractionForExercise(exercise);
      // Without a usable fraction this returns undefined, and the key is then built from the
      // parameters.
      return fraction && `fraction-visual:${model}:${reducedKey(fraction)}`;
    }
    case 'choose_mixed_number_from_visual':
    case 'build_mixed_number_from_visual': {
      const value = mixedNumberForExercise(exercise);
      // Going through the improper fraction merges equal values: 1 2/4 becomes 6/4 and then 3/2,
      // as 1 1/2 does.
      return value && `mixed-visual:${model}:${reducedKey(improperFraction(value))}`;
    }
    case 'read_fraction_number_line':
      return `fraction-at-number-line:${reduced(params.numerator, params.denominator)}`;
    case 'compare_fractions':
      // The sort compares text, not size. That is enough, because it only has to put the same pair
      // in the same order whichever side each fraction was on.
      return `compare-fractions:${[left(), right()].sort().join('|')}`;
    case 'choose_least_common_denominator': {
      const denominators = [Number(params.leftDenominator), Number(params.rightDenominator)];
      // One unusable denominator gives up this form of key and leaves the question to
      // parameterKey.
      return denominators.every(isPositiveInteger)
        ? `common-denominator:${ascendingNumbers(denominators).join('|')}`
        : undefined;
    }
    case 'equivalent_fraction_missing_value':
      return `equivalent-fractions:${[left(), right()].sort().join('|')}:${params.missing}`;
    case 'match_equivalent_fraction':
    case 'expand_fraction':
    case 'simplify_fraction':
    case 'choose_common_divisor':
    case 'is_fraction_simplified':
    case 'classify_proper_improper':
    case 'convert_improper_to_mixed_number': {
      // The model separates tasks on the same fraction, so simplifying 6/8 and classifying 6/8
      // differ. Picking one or several equivalents shares a key, because the pedagogical model
      // merges the two modes.
      const source = sourceFraction(exercise);
      return source && `${model}:fraction:${reducedKey(source)}`;
    }
  }
  // Reached only by generators without a case above.
  if (!generatorId.startsWith('operate_')) return undefined;
  // Only addition is sorted. 2/5 minus 1/5 must not share a key with 1/5 minus 2/5, so any other
  // operation keeps left before right.
  const operands = params.operation === 'add' ? [left(), right()].sort() : [left(), right()];
  return `fraction-operation:${params.operation}:${operands.join('|')}`;
}

function parameterKey(exercise: Exercise): string {
  // The three named parameters are taken out only to keep them from the key, so exercises that
  // differ in nothing else count as one question. All remaining parameters, including any added
  // later, become part of the key.
  const { support, showCrossProducts, variant, ...params } = exercise.generation?.params ?? {};
  // JSON follows the order in which properties were inserted, so sorting first keeps the key
  // independent of how the generator built its parameters.
  return `${pedagogicalExerciseModelId(exercise)}:${JSON.stringify(Object.fromEntries(sortedByName(params)))}`;
}

// The fraction that an exercise is about

function fractionForExercise(exercise: Exercise): FractionValue | undefined {
  if (exercise.type === 'fraction-input') return exercise.expected;
  if (exercise.type === 'fraction-select') return exercise.target;
  if (exercise.type === 'multiple-choice') {
    // A fraction shown in the exercise takes precedence over the correct option. If neither
    // exists, as with text options, the parameters below are tried.
    const shown = exercise.math?.kind === 'fraction' ? exercise.math.fraction : correctOption(exercise)?.fraction;
    if (shown) return shown;
  }
  const params = exercise.generation?.params ?? {};
  // The first name present wins, so selectedCount hides numerator, and total hides denominator and
  // visualTotal.
  return usableFraction(
    params.selectedCount ?? params.numerator,
    params.total ?? params.denominator ?? params.visualTotal,
  );
}

/** The fraction that is expanded, simplified, converted or classified. */
function sourceFraction(exercise: Exercise): FractionValue | undefined {
  if (exercise.type === 'mixed-number-input' && exercise.sourceFraction) return exercise.sourceFraction;
  if (exercise.type === 'fraction-input' && exercise.math?.kind === 'fraction-transformation') {
    return exercise.math.source;
  }
  const params = exercise.generation?.params ?? {};
  // The parameters go before fractionForExercise because that one may return the expected answer,
  // which need not be the fraction the learner starts from.
  return usableFraction(params.numerator, params.denominator) ?? fractionForExercise(exercise);
}

function mixedNumberForExercise(exercise: Exercise): MixedNumberValue | undefined {
  // The picture is preferred to the expected answer, since it is what the question shows.
  if (exercise.type === 'mixed-number-input')
    return exercise.visual ? picturedMixedNumber(exercise.visual) : exercise.expected;
  if (exercise.type !== 'multiple-choice') return undefined;
  const { mixedNumberVisual } = exercise;
  // A correct option without a mixed number falls back to the picture, and without a picture the
  // result is undefined.
  return correctOption(exercise)?.mixedNumber ?? (mixedNumberVisual && picturedMixedNumber(mixedNumberVisual));
}

type Param = number | string | boolean | undefined;

function usableFraction(numerator: Param, denominator: Param): FractionValue | undefined {
  const fraction = { numerator: Number(numerator), denominator: Number(denominator) };
  // A missing parameter turns into NaN and fails here. Zero and negative denominators are refused
  // below, so callers can move on to their next source with ??.
  const usable = Number.isFinite(fraction.numerator) && Number.isFinite(fraction.denominator);
  return usable && fraction.denominator > 0 ? fraction : undefined;
}

function reduced(numerator: Param, denominator: Param): string {
  return reducedKey({ numerator: Number(numerator), denominator: Number(denominator) });
}

function reducedKey({ numerator, denominator }: FractionValue): string {
  // Reduction is tried only on safe integers with a nonzero denominator; other values are written
  // as they are, divided by 1. 6/8 has divisor 2 and becomes 3/4.
  const whole = Number.isSafeInteger(numerator) && Number.isSafeInteger(denominator) && denominator !== 0;
  // The sign of the denominator goes into the divisor, so a minus sign ends up in the numerator.
  const divisor = whole ? Math.sign(denominator) * gcd(numerator, denominator) : 1;
  return `${numerator / divisor}/${denominator / divisor}`;
}

/** By letters, then by case, and never by the device's language. */
function sortedByName<Value>(params: Readonly<Record<string, Value>>): [string, Value][] {
  // Plain comparison by code units gives the same order on every device, which localeCompare would
  // not guarantee.
  const order = (a: string, b: string) => (a === b ? 0 : a < b ? -1 : 1);
  // Ignoring case puts Part before total and A beside a. A tie yields 0, which is falsy, so the
  // second comparison decides and puts A before a.
  return Object.entries(params).sort(([a], [b]) => order(a.toLowerCase(), b.toLowerCase()) || order(a, b));
}
