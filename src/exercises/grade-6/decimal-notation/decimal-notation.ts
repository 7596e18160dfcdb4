/** How a decimal is written: exercises that turn decimal fractions into decimals and back, and ask for single digits. */

import { type DecimalCategory, decimalGenerationRules } from '../../core/checks/decimal-generation-rules';
import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { seededPractice, strictDraw } from '../../core/making/seeded-practice';
import { decimalPlaceNames } from '../../core/numbers/decimal-names';
import {
  decimalDigit,
  decimalPower,
  decimalRepresentationsEqual,
  formatDecimal,
} from '../../core/numbers/exact-decimal';
import {
  type GenerationContext,
  generationRandom,
  type RandomSource,
  shuffled,
} from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseHelp } from '../../core/record/exercise';
import { buildConsumableNumberBank } from '../../fractions/builders/number-bank';

/**
 * The rules table names the models, so a model added there also needs a branch in `exerciseOf`.
 */
export type DecimalNotationModel = keyof typeof decimalGenerationRules;

/** A decimal to ask about, and what it is recorded with. */
export interface DecimalParameters extends ExactDecimal {
  /** The decimal place asked for. */
  place?: number;
  /** What the decimal was drawn for. */
  coverageCategory?: DecimalCategory;
}

/**
 * The same contract cuts the list of options, goes along when the exercise is finalized and is
 * passed to the practice, so a change here reaches all three.
 */
const digitContract = { optionCount: 4, correctCount: 1 };

// Drawing decimals

const draw = strictDraw('Invalid random source');

/**
 * Draws in a fixed order: category, scale, whole part, decimals, whatever the category redraws,
 * and last the place if the model asks for one. The tests spell out this sequence, and changing it
 * gives other decimals for the same seed.
 */
export function constructDecimalParameters(model: DecimalNotationModel, random: RandomSource): DecimalParameters {
  const { scales, maximumWhole, categories } = decimalGenerationRules[model];
  const coverageCategory = categories[draw(random, 0, categories.length - 1)]!;
  // The scale is chosen after the category because some categories need room: a zero between two
  // digits takes three places. If the model allows no scale that long, the function throws and
  // does not bend the category.
  const fitting = scales.filter((scale) => scale >= leastScale(coverageCategory));
  if (fitting.length === 0) throw new Error('Empty decimal domain');
  const scale = fitting[draw(random, 0, fitting.length - 1)]!;
  const power = decimalPower(scale);
  // Both parts are drawn first, whatever the category makes of them.
  const parts = { whole: draw(random, 0, maximumWhole), decimals: draw(random, 1, power - 1) };
  // The category's parts are spread last, so they replace the first draw where they exist.
  // `below-one` sets the whole part to 0 and keeps the decimals; `ordinary` keeps both.
  const { whole, decimals } = { ...parts, ...categoryParts[coverageCategory](random, power, maximumWhole) };
  // The sum is worked out before `||`: whole 3 and decimals 7 at scale 2 give 307, which is 3,07.
  // If both parts are 0, the power itself takes over, so the decimal becomes 1,0 or 1,00 and never
  // zero.
  return {
    coefficient: whole * power + decimals || power,
    scale,
    ...(model === 'identify_decimal_place_digit' ? { place: draw(random, 1, scale) } : {}),
    coverageCategory,
  };
}

/**
 * Widening the category to a string lets the lookup miss, and every category not listed falls back
 * to one place.
 */
function leastScale(category: DecimalCategory): number {
  return { 'leading-fractional-zero': 2, 'internal-zero': 3 }[category as string] ?? 1;
}

/** What a category asks of the whole part and of the digits after the comma, as one whole number below `power`. */
const categoryParts: Record<
  DecimalCategory,
  (random: RandomSource, power: number, maximumWhole: number) => { whole?: number; decimals?: number }
> = {
  'below-one': () => ({ whole: 0 }),
  'above-one': (random, _, maximumWhole) => ({ whole: draw(random, 1, maximumWhole) }),
  // At scale 3 the power is 1000. `leading-fractional-zero` draws 1 to 99, so 45 is read as 045;
  // `trailing-zero` makes a multiple of ten; `internal-zero` makes 508 from 5 and 8;
  // `repeated-digits` makes 777 from 7 × 999 / 9, which comes out whole because 9 divides any
  // power of ten less one.
  ordinary: () => ({}),
  'leading-fractional-zero': (random, power) => ({ decimals: draw(random, 1, power / 10 - 1) }),
  'trailing-zero': (random, power) => ({ decimals: 10 * draw(random, 0, power / 10 - 1) }),
  'internal-zero': (random) => ({ decimals: 100 * draw(random, 1, 9) + draw(random, 1, 9) }),
  'repeated-digits': (random, power) => ({ decimals: (draw(random, 0, 9) * (power - 1)) / 9 }),
};

// Exercises. Their ids are the caller's; without a category they keep the questions written here.

export function decimalFractionToDecimal(id: string, decimal: DecimalParameters): Exercise {
  // Numerator and denominator come straight from coefficient and scale: 307 at scale 2 is shown as
  // 307/100. Nothing is normalized, so 10 at scale 1 stays 10/10 and is recorded as 1,0.
  const { coefficient, scale } = decimal;
  return finalizeGeneratedExercise({
    id,
    type: 'decimal-input',
    answerPolicy: 'EXACT',
    prompt: 'Escribe la fracción en notación decimal.',
    sourceFraction: { numerator: coefficient, denominator: decimalPower(scale) },
    expected: { coefficient, scale },
    requiredScale: scale,
    feedback: {
      correct: '¡Correcto! La coma y los ceros conservan los lugares indicados por el denominador.',
      incorrect:
        'Cuenta los ceros del denominador y revisa cuántas cifras escribiste después de la coma. Completa los lugares con ceros si hace falta.',
    },
    skills: ['math.decimal-fraction-notation'],
    help: explainedBy('decimal-fraction-to-notation'),
    generation: {
      generatorId: 'decimal_fraction_to_decimal',
      params: { ...decimal, denominatorExponent: scale, expectedWritten: formatDecimal(decimal) },
    },
  });
}

export function decimalToDecimalFraction(id: string, decimal: DecimalParameters): Exercise {
  const { coefficient, scale } = decimal;
  const denominator = decimalPower(scale);
  // Near misses come first, small fillers last. For 0,25 the list starts 26, 24, 1000, 10, and
  // these four join 25 and 100 in the bank. For 1,0 the answer needs 10 twice, and the bank holds
  // it twice.
  const nearby = [coefficient + 1, coefficient - 1, denominator * 10, denominator / 10, 1, 2, 3, 4, 5];
  return finalizeGeneratedExercise({
    id,
    type: 'fraction-input',
    answerPolicy: 'EXACT',
    support: 'low',
    prompt: 'Escribe la expresión como una fracción decimal, sin simplificar.',
    decimalPresentation: { coefficient, scale },
    expected: { numerator: coefficient, denominator },
    numberBank: buildConsumableNumberBank([coefficient, denominator], nearby),
    feedback: {
      correct: '¡Correcto! El numerador conserva las cifras y el denominador indica los lugares decimales.',
      incorrect:
        'Forma el numerador sin la coma. Cuenta también los ceros escritos después de la coma para elegir el denominador. No simplifiques en esta tarea.',
    },
    skills: ['math.decimal-fraction-notation'],
    help: explainedBy('notation-to-decimal-fraction'),
    generation: {
      generatorId: 'decimal_to_decimal_fraction',
      params: { ...decimal, denominatorExponent: scale, written: formatDecimal(decimal) },
    },
  });
}

/**
 * Places count from 1 at the comma, so 2 asks for the hundredths. A place without a name in the
 * list throws before any exercise is made.
 */
export function identifyDecimalPlaceDigit(id: string, decimal: DecimalParameters, place: number): Exercise {
  const { coefficient, scale } = decimal;
  const placeName = decimalPlaceNames[place - 1];
  if (!placeName) throw new Error('Unsupported decimal place');
  const digit = decimalDigit(decimal, place);
  const shown = Array.from({ length: scale }, (_, index) => decimalDigit(decimal, index + 1));
  // The right digit goes first so that the cut to four cannot lose it. Then come the other
  // decimals of the number, then 0 to 9 as fillers, and the set drops repeats: 4,372 at place 1
  // gives 3, 7, 2, 0, and 22,22 at place 2 gives 2, 0, 1, 3.
  const digits = [...new Set([digit, ...shown, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9])].slice(0, digitContract.optionCount);
  const exercise: Exercise = {
    id,
    type: 'multiple-choice',
    answerPolicy: 'EXACT',
    optionLayout: 'grid',
    prompt: `¿Qué cifra ocupa el lugar de ${placeName}?`,
    decimalPresentation: { coefficient, scale },
    options: digits.map((value) => ({ id: `digit-${value}`, text: String(value) })),
    correctOptionId: `digit-${digit}`,
    feedback: {
      correct: '¡Correcto! Identificaste la cifra en el lugar decimal solicitado.',
      incorrect:
        'Cuenta los lugares desde la coma hacia la derecha. Cada cifra, incluso un cero, ocupa su propio lugar.',
    },
    skills: ['math.decimal-places'],
    help: explainedBy('decimal-places'),
    generation: {
      generatorId: 'identify_decimal_place_digit',
      params: { ...decimal, place, written: formatDecimal(decimal) },
    },
  };
  // No context is passed at this point, but the contract is, so that four options with one right
  // answer are stated with the exercise.
  return finalizeGeneratedExercise(exercise, undefined, digitContract);
}

function explainedBy(stepId: string): ExerciseHelp {
  return { explanation: { epigraphId: decimalHelpId, stepId } };
}

// Practice

/** 1 to 20 exercises of one model; the same seed and key give the same ones. */
export function generateDecimalPractice(
  model: DecimalNotationModel,
  count: number,
  context: GenerationContext,
): Exercise[] {
  // The shared routine handles seeds, repeats and the limits on `count`; this object supplies what
  // is special to decimals.
  return seededPractice<DecimalParameters>(
    {
      model,
      idStart: 'decimal-practice',
      plural: 'decimal exercises',
      repeated: 'Repeated decimal parameters',
      ...(model === 'identify_decimal_place_digit' ? { contract: digitContract } : {}),
      // The category is left out of the comparison, since it does not show in the question. The
      // place counts: tenths and hundredths of one decimal are two questions. For the other models
      // both places are undefined and so equal.
      asksTheSame: (one, other) => decimalRepresentationsEqual(one, other) && one.place === other.place,
      draw: (random) => constructDecimalParameters(model, random),
      build: (id, decimal, own) => withMixedBank(exerciseOf(model, id, decimal), own),
      // Used when drawing keeps repeating itself. The index makes each one different: index 1
      // gives 4,373 and asks for place 2, index 2 gives 4,374 and place 3. The remainder keeps the
      // place within the three that exist.
      fallback: (_, index) => ({
        coefficient: 4372 + index,
        scale: 3,
        ...(model === 'identify_decimal_place_digit' ? { place: 1 + (index % 3) } : {}),
      }),
      // The default steps in when there is no seed, so the fallback has a fixed one even then.
      fallbackSeed: (seed = 'decimal-fallback') => seed,
    },
    count,
    context,
  );
}

/**
 * The place is optional in the type because two models do without it. The third cannot, so a
 * missing one throws here before it could reach the wording of the question.
 */
function exerciseOf(model: DecimalNotationModel, id: string, decimal: DecimalParameters): Exercise {
  if (model === 'decimal_fraction_to_decimal') return decimalFractionToDecimal(id, decimal);
  if (model === 'decimal_to_decimal_fraction') return decimalToDecimalFraction(id, decimal);
  if (decimal.place === undefined) throw new Error('Missing decimal place');
  return identifyDecimalPlaceDigit(id, decimal, decimal.place);
}

/**
 * `decimalToDecimalFraction` leaves the bank in the builder's order, which would be the same kind
 * of order each time; a practice mixes it here. The key ending in `:bank` differs from the
 * exercise's own, and the result is a copy with the bank replaced. Exercises without a bank pass
 * through unchanged.
 */
function withMixedBank(exercise: Exercise, context: GenerationContext): Exercise {
  if (exercise.type !== 'fraction-input' || !exercise.numberBank) return exercise;
  const random = generationRandom({ ...context, key: `${context.key}:bank` });
  return { ...exercise, numberBank: shuffled(exercise.numberBank, random) };
}
