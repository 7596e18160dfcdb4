/** Questions about mixed numbers: choose or write the one that a picture shows, or turn an improper fraction into one. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { fractionsEquivalent, fractionText } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { FractionValue, MixedNumberValue } from '../../core/numbers/values';
import type { ExerciseOption, MixedNumberInputExercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { improperFraction } from '../../core/record/exercise-model';
import type { MixedNumberVisual } from '../../core/record/presentations';
import { type BuilderRequest, demand } from './fraction-options';
import { buildConsumableNumberBank } from './number-bank';

interface MixedPictureRequest extends BuilderRequest, MixedNumberValue {
  shape: MixedNumberVisual['shape'];
}

interface MixedChoiceRequest extends MixedPictureRequest {
  /** With another count than 4, none is added to the misreadings that differ in value. */
  preferredOptionCount?: number;
}

/**
 * Each wrong option comes from a way to misread the picture, and those of equal value are sifted
 * out afterwards, since two options worth the same would both be right or both wrong.
 */
export function chooseMixedNumberFromVisual(request: MixedChoiceRequest): MultipleChoiceExercise {
  const { id, whole, numerator, denominator, preferredOptionCount = 4 } = request;
  const { answer, picture, common } = pictured(request, 'choose_mixed_number_from_visual');
  // The answer stands first because the sifting keeps the earlier of two equal values. For 1 3/4
  // the others are 1 1/4, 1 2/4 and 2 3/4. The nearby numerator goes down instead of up where
  // going up would complete the whole. Halves have no other numerator between 0 and 2, so they
  // switch to 1/3.
  const readings: Readonly<Record<string, MixedNumberValue>> = {
    correct: answer,
    'uncolored-remainder': { ...answer, numerator: denominator - numerator },
    'nearby-partition':
      denominator === 2
        ? { whole, numerator: 1, denominator: 3 }
        : { ...answer, numerator: numerator === denominator - 1 ? numerator - 1 : numerator + 1 },
    'extra-whole': { ...answer, whole: whole + 1 },
  };
  const options = Object.entries(readings).map(([reading, mixedNumber]) => ({ id: reading, mixedNumber }));
  return finalizeGeneratedExercise({
    ...common,
    id,
    type: 'multiple-choice',
    prompt: '¿Qué número mixto representa el dibujo?',
    mixedNumberVisual: picture,
    optionLayout: 'grid',
    options: preferredOptionCount === 4 ? completeMixedVisualOptions(options, answer) : differingInValue(options),
    correctOptionId: 'correct',
    feedback: {
      correct: `${mixedText(answer)} representa las figuras coloreadas.`,
      incorrect: 'Cuenta primero los todos completos y después las partes coloreadas de la última figura.',
    },
  });
}

/**
 * Accepts the same values as the choice question, because `pictured` checks both. The tempting
 * tiles are the neighbours of the whole, for a learner who miscounts the complete figures.
 */
export function buildMixedNumberFromVisual(request: MixedPictureRequest): MixedNumberInputExercise {
  const { id, whole, support = 'medium' } = request;
  const { answer, picture, common } = pictured(request, 'build_mixed_number_from_visual');
  return finalizeGeneratedExercise({
    ...common,
    id,
    type: 'mixed-number-input',
    prompt: 'Completa el número mixto que representa el dibujo.',
    visual: picture,
    expected: answer,
    numberBank: mixedNumberBank(answer, [whole + 1, whole - 1]),
    support,
    feedback: {
      correct: `El dibujo representa ${mixedText(answer)}.`,
      incorrect: 'Cuenta primero los todos completos y después describe la parte que queda con una fracción.',
    },
  });
}

/** What both questions about a picture share. */
function pictured({ shape, whole, numerator, denominator, support }: MixedPictureRequest, generatorId: string) {
  // Needed beside the range checks, which a value such as 1.5 would pass.
  demand([whole, numerator, denominator].every(Number.isInteger), 'Mixed-number values must be integers');
  demand(whole >= 1 && denominator >= 2 && numerator >= 1, 'Mixed-number visual values must be positive');
  // A remainder of 4/4 would be one more complete figure, so the picture and the written number
  // would disagree about the whole.
  demand(numerator < denominator, 'Mixed-number remainder must be less than its denominator');
  const answer: MixedNumberValue = { whole, numerator, denominator };
  // The same three numbers as the answer, under the names that the drawing uses, so picture and
  // answer can't drift apart.
  const picture: MixedNumberVisual = { shape, wholeCount: whole, remainderNumerator: numerator, denominator };
  const params = { shape, whole, numerator, denominator, support: support ?? 'medium' };
  // Only low support hides the hint; a request without a support level still gets it and is
  // recorded as medium.
  const common = {
    ...(support === 'low' ? {} : { description: 'Cuenta los todos completos y luego la parte coloreada que queda.' }),
    skills: ['fractions.mixed-number-meaning'],
    generation: { generatorId, params },
  };
  return { answer, picture, common };
}

interface ConversionRequest extends BuilderRequest, FractionValue {}

export function convertImproperToMixedNumber(request: ConversionRequest): MixedNumberInputExercise {
  const { id, numerator, denominator, support = 'medium' } = request;
  const improper = Number.isInteger(numerator) && Number.isInteger(denominator) && denominator >= 2;
  // Asking for more than the denominator also keeps out zero and negative numerators. 3/3 is
  // refused here, before the division.
  demand(improper && numerator > denominator, 'Mixed-number conversion requires a positive improper fraction');
  // 8/3 gives 2 wholes and a remainder of 2, so 2 2/3. The remainder keeps the original
  // denominator and isn't reduced: 10/4 becomes 2 2/4.
  const whole = Math.floor(numerator / denominator);
  const expected = { whole, numerator: numerator % denominator, denominator };
  // Whole results such as 9/3 pass the check above but leave no fraction to write.
  demand(expected.numerator > 0, 'Mixed-number conversion requires a non-zero remainder');
  const source = { numerator, denominator };
  // The original numerator is among the tempting tiles, for a learner who copies it. For 8/3 the
  // answer needs 2, 2 and 3; the candidate 3 is already there, so 8, 1 and then 4 complete the six
  // tiles.
  return finalizeGeneratedExercise({
    id,
    type: 'mixed-number-input',
    prompt: 'Convierte la fracción en un número mixto.',
    ...(support === 'low'
      ? {}
      : {
          description: 'Divide. El resultado indica los todos completos y el resto indica las partes que sobran.',
        }),
    sourceFraction: source,
    expected,
    numberBank: mixedNumberBank(expected, [whole + 1, numerator, whole - 1]),
    support,
    feedback: {
      correct: `${fractionText(source)} es igual a ${mixedText(expected)}.`,
      incorrect:
        'Divide el numerador entre el denominador. Usa el resultado como todos completos y el resto como numerador.',
    },
    skills: ['fractions.improper-to-mixed'],
    generation: { generatorId: 'convert_improper_to_mixed_number', params: { ...source, support } },
  });
}

function mixedText(value: MixedNumberValue): string {
  return `${value.whole} ${fractionText(value)}`;
}

/** Near numbers first, then as many others as the bank still needs. */
function mixedNumberBank({ whole, numerator, denominator }: MixedNumberValue, tempting: readonly number[]): number[] {
  // May contain 0 or numbers that the answer already uses; `buildConsumableNumberBank` passes over
  // them.
  const near = [numerator + 1, numerator - 1, denominator + 1, denominator - 1];
  // The answer takes three of the six tiles, so at most three candidates get in and their order
  // decides which. The run from 1 to 60 makes sure that there are enough. For 1 3/4 the additions
  // are 2, 5 and finally 6.
  return buildConsumableNumberBank([whole, numerator, denominator], [...tempting, ...near, ...wholeNumbers(1, 60)]);
}

/** Exactly four options that differ in value, the last with a whole too few where the others coincide. */
export function completeMixedVisualOptions(
  options: readonly ExerciseOption[],
  { whole, numerator, denominator }: MixedNumberValue,
): ExerciseOption[] {
  const kept = differingInValue(options);
  // Adds one option at most. Two or more gaps therefore still fail the demand below, as do more
  // than four distinct options.
  if (kept.length < 4) {
    // A whole of 1 becomes 0, so 1 2/3 gets the option 0 2/3.
    kept.push({ id: 'one-fewer-whole', mixedNumber: { whole: whole - 1, numerator, denominator } });
  }
  demand(kept.length === 4, 'Invalid mixed visual option count');
  return kept;
}

/** Without the mixed numbers that equal an earlier one. */
function differingInValue(options: readonly ExerciseOption[]): ExerciseOption[] {
  // Grows while the filter runs from front to back, so the first of several equal options
  // survives. Values are compared as improper fractions: 2 1/2 is 5/2 and 2 2/4 is 10/4, which are
  // equal.
  const values: FractionValue[] = [];
  return options.filter(({ mixedNumber }) => {
    // Options that carry only text have no value to compare, so they stay.
    if (!mixedNumber) return true;
    const value = improperFraction(mixedNumber);
    if (values.some((earlier) => fractionsEquivalent(earlier, value))) return false;
    values.push(value);
    return true;
  });
}
