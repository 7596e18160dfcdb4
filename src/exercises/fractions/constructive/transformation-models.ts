/** A fraction written in another form: expanded, simplified, or as a mixed number. */

import { type Check, checkSaying } from '../../core/checks/exercise-family';
import { isIrreducible } from '../../core/numbers/fraction-math';
import { isWholeWithin, wholeNumbers } from '../../core/numbers/integers';
import type { Exercise, FractionInputExercise, MixedNumberInputExercise } from '../../core/record/exercise';
import { improperFraction } from '../../core/record/exercise-model';
import { convertImproperToMixedNumber } from '../builders/mixed-number';
import { coprimeNumerators } from '../builders/practice-fractions';
import { expandFraction, simplifyFraction } from '../builders/simplification';
import {
  type ConstructiveFamily,
  type ConstructiveFractionParameters,
  drawsSaying,
  hasPolicyOfItsModel,
  isProperFraction,
  sameTerms,
} from './constructive-family';
import { fractionGenerationRules } from './fraction-generation-rules';

/**
 * Three kinds of exercise share one scheme: draw a small proper fraction with a factor or a whole,
 * turn that into the larger terms, and let a builder make the exercise. The family's construct
 * picks one set of parameters at random, while domain walks through the combinations in the same
 * ranges. Either kind of set can go to build. In the other direction, validate works from a
 * finished exercise, without the drawn parameters, and recomputes the relation between its two
 * fractions.
 */
const {
  expand_fraction: expansion,
  simplify_fraction: simplification,
  convert_improper_to_mixed_number: conversion,
} = fractionGenerationRules;

/**
 * What is drawn for each model: the fraction with the smaller terms and the factor that leads to the other one, or the
 * fraction of a mixed number and its whole. Where it is the answer, it is in lowest terms, so that no other form of it
 * can be graded wrong.
 */
const drawn = {
  expand_fraction: { denominators: expansion.denominator, numeratorsOf: properNumerators, factors: expansion.factor },
  simplify_fraction: {
    denominators: simplification.targetDenominator,
    // For 6 this leaves 1 and 5: 4/6 as the target could itself still be reduced to 2/3.
    numeratorsOf: (denominator: number) => coprimeNumerators(denominator),
    factors: simplification.divisor,
  },
  convert_improper_to_mixed_number: {
    denominators: conversion.denominator,
    numeratorsOf: (denominator: number) => coprimeNumerators(denominator),
    wholes: conversion.whole,
  },
} as const;
/**
 * Follows the keys of the table, so a new entry widens owns, construct and domain at once, but
 * build then needs a case of its own to return an exercise.
 */
type TransformationModel = keyof typeof drawn;

const { between, among } = drawsSaying('Invalid random source', 'Empty simplification numerator domain');
const demand: Check = checkSaying('Invalid constructive parameters: ');

export const transformationFamily: ConstructiveFamily<TransformationModel> = {
  // An own-key test, so that inherited names such as toString are not taken for models.
  owns: (modelId): modelId is TransformationModel => Object.hasOwn(drawn, modelId),

  // The denominator comes first because the possible numerators depend on it. The order of the
  // draws also decides which exercise a given random sequence leads to, so swapping them changes
  // the results for the same seed.
  construct(modelId, random) {
    const model = drawn[modelId];
    const denominator = between(random, ...model.denominators);
    const numerator = among(random, model.numeratorsOf(denominator));
    return 'wholes' in model
      ? { numerator, denominator, whole: between(random, ...model.wholes) }
      : { numerator, denominator, factor: between(random, ...model.factors) };
  },

  // Yields the parameters lazily, in the shape that construct returns. Both read the same table,
  // so a changed range applies to both.
  *domain(modelId) {
    const model = drawn[modelId];
    for (const denominator of wholeNumbers(...model.denominators)) {
      for (const numerator of model.numeratorsOf(denominator)) {
        if ('wholes' in model)
          for (const whole of wholeNumbers(...model.wholes)) yield { numerator, denominator, whole };
        else for (const factor of wholeNumbers(...model.factors)) yield { numerator, denominator, factor };
      }
    }
  },

  build,
  validate,
};

/**
 * For 5 this gives 1 to 4. Fractions such as 2/4 stay in, since here they are the question and not
 * the answer. Being a hoisted function, it can be named in the table above, which is evaluated
 * when the module loads.
 */
function properNumerators(denominator: number): number[] {
  return wholeNumbers(1, denominator - 1);
}

/**
 * The drawn fraction is what the learner sees only when expanding; in the other two cases it
 * belongs to the answer, and the question is computed from it. A factor or whole that is left out
 * counts as 0.
 */
function build(modelId: TransformationModel, parameters: ConstructiveFractionParameters, id: string): Exercise {
  const { numerator, denominator, factor = 0, whole = 0 } = parameters;
  switch (modelId) {
    case 'expand_fraction':
      return expandFraction({ id, numerator, denominator, factor, support: 'low' });
    case 'simplify_fraction':
      // Works backwards from the answer: 3/5 with factor 4 is shown as 12/20, to be divided by 4.
      return simplifyFraction({
        id,
        numerator: numerator * factor,
        denominator: denominator * factor,
        divisor: factor,
        support: 'low',
      });
    case 'convert_improper_to_mixed_number':
      // The mixed number is the answer: whole 2 with 3/4 is shown as 11/4.
      return convertImproperToMixedNumber({
        id,
        ...improperFraction({ whole, numerator, denominator }),
        support: 'low',
      });
  }
}

/**
 * The type of the exercise must fit the model as well: a mixed number only for the conversion, a
 * fraction for the other two. Any other pairing ends in the error at the bottom.
 */
function validate(modelId: TransformationModel, exercise: Exercise): void {
  demand(hasPolicyOfItsModel(exercise), modelId);
  const bank = 'numberBank' in exercise ? exercise.numberBank : undefined;
  demand(bank?.length === fractionGenerationRules[modelId].numberBankTokens, modelId);
  if (exercise.type === 'mixed-number-input' && modelId === 'convert_improper_to_mixed_number') {
    demand(isConversion(exercise), modelId);
  } else if (exercise.type === 'fraction-input' && modelId !== 'convert_improper_to_mixed_number') {
    demand(isTransformation(modelId, exercise), modelId);
  } else throw new Error('Incorrect constructive interaction');
}

/**
 * Rebuilds the improper fraction from the answer: 2 3/4 calls for 11/4 as the source. The source
 * is optional in the type, so it is tested before its numerator is read.
 */
function isConversion({ expected, sourceFraction }: MixedNumberInputExercise): boolean {
  return (
    sourceFraction !== undefined &&
    isWholeWithin(expected.whole, ...conversion.whole) &&
    isWholeWithin(expected.denominator, ...conversion.denominator) &&
    isProperFraction(expected) &&
    isIrreducible(expected) &&
    sourceFraction.numerator <= conversion.maximumNumerator &&
    sameTerms(sourceFraction, improperFraction(expected))
  );
}

/**
 * Throws when the card shows no transformation, instead of returning false. Limiting the larger
 * denominator is enough to limit both terms, as the numerator of a proper fraction stays below it.
 */
function isTransformation(
  modelId: 'expand_fraction' | 'simplify_fraction',
  { math, expected }: FractionInputExercise,
): boolean {
  if (math?.kind !== 'fraction-transformation') throw new Error('Missing transformation');
  const { source, operation, factor } = math;
  const expands = modelId === 'expand_fraction';
  // Puts both directions into one form, so that a single set of conditions serves them: 2/3 to
  // 8/12 and 8/12 to 2/3 both give small 2/3 and large 8/12, with factor 4.
  const [small, large] = expands ? [source, expected] : [expected, source];
  return (
    operation === (expands ? 'multiply' : 'divide') &&
    isWholeWithin(factor, ...(expands ? expansion.factor : simplification.divisor)) &&
    isWholeWithin(small.denominator, ...(expands ? expansion.denominator : simplification.targetDenominator)) &&
    isProperFraction(small) &&
    large.denominator <= fractionGenerationRules[modelId].maximumTerm &&
    sameTerms(large, { numerator: small.numerator * factor, denominator: small.denominator * factor })
  );
}
