/** Decimals divided by natural numbers and by decimals, and the equal division that makes the divisor natural. */

import {
  type DecimalDivisionModel,
  type DivisionCategory,
  decimalDivisionRules,
} from '../../core/checks/decimal-division-rules';
import { decimalHelpId } from '../../core/checks/decimal-help-concepts';
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import { seededPractice, startSource, strictDraw } from '../../core/making/seeded-practice';
import { normalizeDecimal } from '../../core/numbers/exact-decimal';
import {
  decimalDivisionParams,
  divisionPairsEquivalent,
  finiteDecimalQuotient,
  multiplyDecimalByPower,
  multiplyDecimals,
  transformDecimalDivision,
} from '../../core/numbers/exact-decimal-division';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { GenerationContext, RandomSource } from '../../core/numbers/seeded-random';
import type { DecimalDivision, ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseOption } from '../../core/record/exercise';

// Exercises

const questions = {
  divide_decimal_by_natural: {
    prompt: 'Calcula el cociente de esta división.',
    feedback: {
      correct: '¡Correcto! Calculaste el cociente exacto.',
      incorrect:
        'Divide como con números naturales. Al pasar a las cifras decimales del dividendo, coloca la coma en el cociente y continúa la división.',
    },
    skill: 'math.decimal-divided-by-natural',
    stepId: 'decimal-by-natural',
  },
  transform_decimal_division: {
    prompt: 'Elige la división equivalente usando la menor potencia de diez que convierte el divisor en natural.',
    feedback: {
      correct: '¡Correcto! Multiplicaste ambos números por la misma potencia mínima de diez.',
      incorrect:
        'Observa cuántos lugares debe avanzar la coma para que el divisor sea natural. Desplaza también la coma del dividendo esa misma cantidad de lugares.',
    },
    skill: 'math.decimal-division-transformation',
    stepId: 'make-divisor-natural',
  },
  divide_decimal_by_decimal: {
    prompt: 'Calcula el cociente de esta división.',
    feedback: {
      correct: '¡Correcto! Calculaste el cociente exacto de la división.',
      incorrect:
        'Convierte el divisor en natural multiplicando ambos números por la misma potencia de diez. Después realiza la división equivalente.',
    },
    skill: 'math.decimal-divided-by-decimal',
    stepId: 'decimal-by-decimal',
  },
} as const satisfies Record<DecimalDivisionModel, object>;

/**
 * Shared by the single exercise and by the practice, so both demand four options with one right
 * answer.
 */
const transformationContract = { optionCount: 4, correctCount: 1 };

/**
 * Takes any division, drawn or fixed, and adds the texts, skill and help of the model. The
 * transform model yields a choice between divisions, and the other two ask for the quotient to be
 * typed.
 */
export function buildDecimalDivision(model: DecimalDivisionModel, id: string, division: DecimalDivision): Exercise {
  const { prompt, feedback, skill, stepId } = questions[model];
  const { dividend, divisor } = division;
  const common = {
    id,
    prompt,
    feedback,
    answerPolicy: decimalDivisionRules[model].answerPolicy,
    skills: [skill],
    help: { explanation: { epigraphId: decimalHelpId, stepId } },
    decimalDivisionPresentation: { dividend, divisor },
  };
  const params = decimalDivisionParams(division);
  // This branch returns before a quotient is calculated, because the question asks only for the
  // equal division.
  if (model === 'transform_decimal_division') {
    // The right id is fixed as division-0, which relies on transformationOptions putting the right
    // division first.
    const exercise: Exercise = {
      ...common,
      type: 'multiple-choice',
      optionLayout: 'list',
      options: transformationOptions(division),
      correctOptionId: 'division-0',
      generation: { generatorId: model, params },
    };
    return finalizeGeneratedExercise(exercise, undefined, transformationContract);
  }
  // Throws when the quotient has no finite decimal form, as for 1,0 : 3. Callers must pass a
  // division that comes out.
  const expected = finiteDecimalQuotient(division);
  return finalizeGeneratedExercise({
    ...common,
    type: 'decimal-input',
    expected,
    generation: {
      generatorId: model,
      params: { ...params, quotientCoefficient: expected.coefficient, quotientScale: expected.scale },
    },
  });
}

/** The right division first; the others move only one comma, or both of them too far or not far enough. */
export function transformationOptions(division: DecimalDivision): ExerciseOption[] {
  // The divisor needs a digit other than zero after its comma. With exponent 0 the options that
  // move one comma would repeat the right one.
  const { exponent, dividend, divisor } = transformDecimalDivision(division);
  // Moves the two commas separately. Normalizing the divisor drops zeros at its end, so 8,10 left
  // unmoved is offered as 8,1.
  const moved = (dividendPower: number, divisorPower: number): DecimalDivision => ({
    dividend: multiplyDecimalByPower(division.dividend, dividendPower),
    divisor: normalizeDecimal(multiplyDecimalByPower(division.divisor, divisorPower)),
  });
  // For 4,8 : 0,6 these are 48 : 6, 48 : 0,6, 4,8 : 6 and 480 : 6. With exponent 1, moving both
  // one place less would only show the question again, so the dividend goes one place too far
  // instead. With exponent 2, 6,936 : 0,34 gives 69,36 : 3,4, which has the right quotient but no
  // natural divisor.
  return [
    { dividend, divisor },
    moved(exponent, 0),
    moved(0, exponent),
    exponent === 1 ? moved(2, 1) : moved(exponent - 1, exponent - 1),
  ].map((option, index) => ({ id: `division-${index}`, division: option }));
}

// Drawing divisions

const integer = strictDraw('Invalid decimal division random/domain');

/** True once in four draws: for what should come now and then. */
function seldom(random: RandomSource): boolean {
  return integer(random, 0, 3) === 0;
}

/** A division whose quotient is of the category; the exponent is 0 for natural divisors. */
export function constructDecimalDivision(
  model: DecimalDivisionModel,
  category: DivisionCategory,
  exponent: number,
  random: RandomSource,
): DecimalDivision {
  const transforms = model === 'transform_decimal_division';
  // Works backwards: quotient and divisor are drawn and their product is the dividend, so the
  // division comes out exactly. The order of the draws decides what a seed produces, and swapping
  // them would change the practices.
  const quotient = transforms ? longQuotient(category, exponent, random) : shortQuotient(category, random);
  const divisor = drawnDivisor(transforms, exponent, random);
  const product = normalizeDecimal(multiplyDecimals(quotient, divisor));
  // A whole product gets a zero so that the dividend is still written as a decimal. 3,5 times 4 is
  // 14, shown as 14,0.
  const dividend = product.scale === 0 ? withZero(product) : product;
  // A further zero must not push the dividend past the model's limit of decimal places. Without
  // room, the draw for it is skipped.
  const hasRoom = dividend.scale < decimalDivisionRules[model].maximumDividendScale;
  return { dividend: hasRoom && seldom(random) ? withZero(dividend) : dividend, divisor };
}

function drawnDivisor(transforms: boolean, exponent: number, random: RandomSource): ExactDecimal {
  // A division that is only transformed may have any divisor up to the practice maximum. One to be
  // calculated keeps to 2, 4 or 5 in its last place: 2, 0,2, 0,02 or 0,002.
  const coefficient = transforms
    ? unroundNumber(largestDivisor(exponent) + 1, random)
    : [2, 4, 5][integer(random, 0, 2)]!;
  const divisor = { coefficient, scale: exponent };
  // The additional zero is for one or two decimal places, so a divisor has at most three. Natural
  // divisors stay without a comma.
  return exponent > 0 && exponent < 3 && seldom(random) ? withZero(divisor) : divisor;
}

function largestDivisor(exponent: number): number {
  // The table begins with exponent 1, hence the shift by one. Exponent 0 or one past its end finds
  // nothing and throws.
  const most = decimalDivisionRules.divide_decimal_by_decimal.practiceDivisorCoefficientMaxima[exponent - 1];
  if (most === undefined) throw new Error('Unsupported divisor exponent');
  return most;
}

/** To be calculated: 2 to 12, a few tenths, or some halves. */
function shortQuotient(category: DivisionCategory, random: RandomSource): ExactDecimal {
  switch (category) {
    case 'integer':
      return { coefficient: integer(random, 2, 12), scale: 0 };
    case 'below-one':
      // These are 0,2, 0,4, 0,5 and 0,8.
      return { coefficient: [2, 4, 5, 8][integer(random, 0, 3)]!, scale: 1 };
    case 'one-to-ten':
      // The digit 5 is put after the whole part: 3 gives 35 tenths, which is 3,5. The range is 1,5
      // to 9,5.
      return { coefficient: 10 * integer(random, 1, 9) + 5, scale: 1 };
    case 'above-ten':
      return { coefficient: [105, 115][integer(random, 0, 1)]!, scale: 1 };
    default:
      // Makes type checking fail here when a category is added without a case of its own.
      return category satisfies never;
  }
}

/** Not to be calculated: up to 20, with as many decimal places as the dividend leaves room for. */
function longQuotient(category: DivisionCategory, exponent: number, random: RandomSource): ExactDecimal {
  // Whole quotients are settled before the table of scales is read, because they have no decimal
  // places.
  if (category === 'integer') return { coefficient: integer(random, 1, 20), scale: 0 };
  const scales = decimalDivisionRules.divide_decimal_by_decimal.quotientScalesByExponent[exponent - 1];
  if (!scales) throw new Error('Unsupported quotient scale');
  // Only the largest scale listed for this exponent counts. Any number of places from 1 up to it
  // can be drawn.
  const scale = integer(random, 1, Math.max(...scales));
  // The entries are functions so that only the chosen category draws a number. Plain values would
  // draw for the others too and shift what follows.
  const whole = {
    'below-one': () => 0,
    'one-to-ten': () => integer(random, 1, 9),
    'above-ten': () => integer(random, 10, 20),
  }[category]();
  // With whole part 3, scale 2 and decimal part 7 the coefficient is 307, that is 3,07. The
  // decimal part is at least 1, so a quotient below one cannot become zero.
  return { coefficient: whole * 10 ** scale + decimalPart(scale, random), scale };
}

/** Its last digit is never 0. Now and then there are zeros right after the comma, or one in the middle. */
function decimalPart(scale: number, random: RandomSource): number {
  // A single digit at scale 3 gives zeros after the comma: 7 is read as 0,007. The next line makes
  // numbers like 406, read as 0,406.
  if (scale >= 2 && seldom(random)) return integer(random, 1, 9);
  if (scale === 3 && seldom(random)) return 100 * integer(random, 1, 9) + integer(random, 1, 9);
  return unroundNumber(10 ** scale, random);
}

/** Below the power of ten, and no multiple of ten. */
function unroundNumber(power: number, random: RandomSource): number {
  // The power must be a multiple of ten and at least 10. For 100 the tens run from 0 to 9 and the
  // last digit from 1 to 9, which gives 1 to 99 without 10, 20 and so on.
  return 10 * integer(random, 0, power / 10 - 1) + integer(random, 1, 9);
}

/** 2,5 as 2,50. */
function withZero({ coefficient, scale }: ExactDecimal): ExactDecimal {
  return { coefficient: 10 * coefficient, scale: scale + 1 };
}

// All that practice divides by, and all its quotients

export function decimalDivisorComponents(exponent: number): ExactDecimal[] {
  return unroundDecimals(largestDivisor(exponent), exponent);
}

/** With up to so many decimal places. */
export function quotientComponents(largestScale: number): ExactDecimal[] {
  const { maximumQuotientScale, practiceMaximumQuotientExclusive: limit } =
    decimalDivisionRules.divide_decimal_by_decimal;
  if (!isWholeWithin(largestScale, 0, maximumQuotientScale)) throw new Error('Unsupported quotient component scale');
  // The limit itself is left out: with limit 100 and one decimal place the largest coefficient is
  // 999, or 99,9. No value appears twice, since 0,1 is not listed again as 0,10.
  return wholeNumbers(0, largestScale).flatMap((scale) => unroundDecimals(limit * 10 ** scale - 1, scale));
}

/** In rising order. None ends in a zero after the comma. */
function unroundDecimals(largestCoefficient: number, scale: number): ExactDecimal[] {
  return wholeNumbers(1, largestCoefficient)
    .filter((coefficient) => scale === 0 || coefficient % 10 !== 0)
    .map((coefficient) => ({ coefficient, scale }));
}

// Practice

const categories: readonly DivisionCategory[] = ['below-one', 'one-to-ten', 'above-ten', 'integer'];

interface DrawnDivision extends DecimalDivision {
  /**
   * Kept beside the division so that it can be noted in the exercise's generation parameters.
   */
  coverageCategory: DivisionCategory;
}

/** 1 to 20 exercises of one model, whose categories and divisors take turns. */
export function generateDecimalDivisionPractice(
  model: DecimalDivisionModel,
  count: number,
  context: GenerationContext,
): Exercise[] {
  const transforms = model === 'transform_decimal_division';
  const start = startSource(context, model);
  // The starting points are drawn once for the whole practice, and each index then moves both on
  // by one. As 3 and 4 have no common divisor, twelve questions in a row with decimal divisors
  // meet all twelve pairs of exponent and category.
  const [firstExponent, firstCategory] = [integer(start, 0, 2), integer(start, 0, 3)];
  const drawnDivision = (random: RandomSource, index: number): DrawnDivision => {
    // Starting at 1, index 3 gives 1 + (1 + 3) % 3 = 2, a divisor with two decimal places before
    // any added zero.
    const exponent = model === 'divide_decimal_by_natural' ? 0 : 1 + ((firstExponent + index) % 3);
    const coverageCategory = categories[(firstCategory + index) % categories.length]!;
    return { ...constructDecimalDivision(model, coverageCategory, exponent, random), coverageCategory };
  };
  return seededPractice<DrawnDivision>(
    {
      model,
      idStart: 'decimal-division',
      plural: 'decimal divisions',
      repeated: 'Repeated decimal division',
      ...(transforms ? { contract: transformationContract } : {}),
      asksTheSame: divisionPairsEquivalent,
      draw: drawnDivision,
      // The category is taken off before building, since it is no part of the division, and then
      // added to the generation parameters, whose other entries are kept.
      build: (id, { coverageCategory, ...division }) => {
        const exercise = buildDecimalDivision(model, id, division);
        const { generation } = exercise;
        return generation
          ? { ...exercise, generation: { ...generation, params: { ...generation.params, coverageCategory } } }
          : exercise;
      },
      // Draws again for the same index, so a replacement keeps the category and exponent whose
      // turn it is. It gives up with an error after 1000 draws instead of repeating a question.
      fallback: (random, index, asked) => {
        for (let attempt = 0; attempt < 1000; attempt += 1) {
          const drawn = drawnDivision(random, index);
          if (!asked.some((other) => divisionPairsEquivalent(other, drawn))) return drawn;
        }
        throw new Error('No distinct decimal division available');
      },
      // The seed depends on the index alone, so it is the same text in different practices. What
      // was already asked can still change which draw is accepted.
      fallbackSeed: (_, index) => `decimal-division-fallback:${index}`,
    },
    count,
    // Some categories of the quotients to calculate have only a handful of divisions.
    transforms ? context : { ...context, maxAttempts: 100 },
  );
}
