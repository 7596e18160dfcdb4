/** The questions that the lesson on fractions of grade 6 solves with the learner: the same ones every time. */
import { finalizeGeneratedExercise } from '../../core/making/exercise-generation';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise, FractionInputExercise } from '../../core/record/exercise';
import { compareFractions, compareWholeNumbers } from '../../fractions/builders/comparison';
import { buildEquivalentFractionMissingValue, matchEquivalentFraction } from '../../fractions/builders/equivalence';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  convertImproperToMixedNumber,
} from '../../fractions/builders/mixed-number';
import {
  chooseLeastCommonDenominator,
  type FractionOperation,
  operateLikeDenominators,
} from '../../fractions/builders/operations';
import { buildFractionFromVisual, colorFraction } from '../../fractions/builders/part-whole';
import { chooseCommonDivisor, expandFraction, simplifyFraction } from '../../fractions/builders/simplification';
import { epigraphId } from './fractions-ids';
import { createGuidedNumberLineExercise } from './number-line-reading';

/**
 * Returns an object so that an entry can spread it into the parameters of a builder. The
 * '/guided/' part keeps these ids apart from those of the bank, which have '/bank/' in the same
 * place.
 */
const asked = (name: string) => ({ id: `${epigraphId}/guided/${name}` });
/**
 * Without "as const" the property would have the type string, and spreading it into a builder
 * would lose the exact level.
 */
const high = { support: 'high' } as const;
const medium = { support: 'medium' } as const;
const low = { support: 'low' } as const;
const fraction = (numerator: number, denominator: number): FractionValue => ({ numerator, denominator });

/** Each builds its exercise anew, since a practice that only opens a page of the lesson needs none of them. */
export const guidedFractions = {
  // Understanding fractions
  buildSetThreeEighths: () =>
    explained(
      'fraction-set-introduction',
      buildFractionFromVisual({
        ...asked('build-set-three-eighths'),
        ...medium,
        visual: { kind: 'set', totalItems: 8 },
        selectedCount: 3,
        arrangement: 'separated',
      }),
    ),
  colorCircleTwoFourths: () =>
    explained(
      'pizza-introduction',
      colorFraction({
        ...asked('color-circle-two-fourths'),
        ...medium,
        visual: { kind: 'circle', totalParts: 4 },
        selectedCount: 2,
      }),
    ),
  // Passes the bare name, without asked, because this builder takes a name and two numbers and not
  // an object of parameters.
  readFourFifthsOnNumberLine: () =>
    explained('fraction-number-line', createGuidedNumberLineExercise('read-four-fifths-on-number-line', 4, 5)),
  // The parts of each circle are written by hand and must match the denominator beside them: 4 for
  // 1/4 and 8 for 2/8.
  equivalentCircleExpandNumerator: () =>
    explained(
      'equivalent-fractions',
      buildEquivalentFractionMissingValue({
        ...asked('equivalent-circle-expand-numerator'),
        ...high,
        left: { fraction: fraction(1, 4), visual: { kind: 'circle', totalParts: 4 } },
        right: { fraction: fraction(2, 8), visual: { kind: 'circle', totalParts: 8 } },
        missing: 'numerator',
      }),
      'equivalent-fraction-numbers',
    ),
  expandTwoThirdsByTwo: () =>
    explained(
      'expanding-fractions',
      expandFraction({ ...asked('expand-two-thirds-by-two'), ...high, ...fraction(2, 3), factor: 2 }),
      'equivalent-fraction-numbers',
    ),
  simplifySixEighthsByTwo: () =>
    explained(
      'simplifying-fractions',
      simplifyFraction({ ...asked('simplify-six-eighths-by-two'), ...high, ...fraction(6, 8), divisor: 2 }),
    ),
  // 3 and 5 share no divisor but 1, so this is the case in which nothing can be simplified. The
  // bank's questions of this kind all have a larger divisor.
  chooseDivisorThreeFifths: () =>
    explained(
      'three-fourths-cannot-simplify',
      chooseCommonDivisor({ ...asked('divisor-three-fifths'), ...medium, ...fraction(3, 5) }),
      'find-common-divisor',
    ),
  // Needs both numbers, as equivalents are found in two directions: times 2 gives 8/12, divided by
  // 2 gives 2/3.
  multipleEquivalentFourSixths: () =>
    explained(
      'equivalent-fractions-summary',
      matchEquivalentFraction({
        ...asked('multiple-equivalent-four-sixths'),
        ...high,
        ...fraction(4, 6),
        factor: 2,
        simplificationDivisor: 2,
        selectionMode: 'multiple',
      }),
      'equivalent-fraction-numbers',
    ),

  // Larger fractions and comparison
  chooseMixedNumberCircle: () =>
    explained(
      'improper-to-mixed-number',
      chooseMixedNumberFromVisual({
        ...asked('choose-mixed-number-circle'),
        ...medium,
        shape: 'circle',
        whole: 1,
        ...fraction(2, 3),
      }),
    ),
  buildMixedNumberRectangle: () =>
    explained(
      'improper-to-mixed-number',
      buildMixedNumberFromVisual({
        ...asked('build-mixed-number-rectangle'),
        ...medium,
        shape: 'rectangle',
        whole: 1,
        ...fraction(3, 4),
      }),
    ),
  // 3 fits twice into 8 and leaves 2, so the answer is 2 2/3.
  convertEightThirdsToMixed: () =>
    explained(
      'improper-to-mixed-number-division',
      convertImproperToMixedNumber({ ...asked('convert-eight-thirds-to-mixed'), ...high, ...fraction(8, 3) }),
    ),
  compareEightAndThree: () =>
    explained(
      'comparison-symbols',
      compareWholeNumbers({ ...asked('compare-eight-and-three'), ...high, left: 8, right: 3 }),
    ),
  compareTwoSeventhsAndFiveSevenths: () =>
    explained(
      'basic-fraction-comparison',
      compareFractions({
        ...asked('compare-two-sevenths-and-five-sevenths'),
        ...high,
        left: fraction(2, 7),
        right: fraction(5, 7),
        strategy: 'same-denominator',
      }),
    ),
  // With equal numerators the smaller denominator wins, since fifths are larger than eighths: 3/8
  // is less than 3/5.
  compareThreeEighthsAndThreeFifths: () =>
    explained(
      'basic-fraction-comparison',
      compareFractions({
        ...asked('compare-three-eighths-and-three-fifths'),
        ...medium,
        left: fraction(3, 8),
        right: fraction(3, 5),
        strategy: 'same-numerator',
      }),
    ),
  // The products are 3 × 5 = 15 and 4 × 4 = 16, so 3/4 is smaller. The class checks ignore
  // showCrossProducts and support when they look for repeated questions, so this pair counts as
  // solved even when it is asked without the products.
  compareThreeFourthsAndFourFifths: () =>
    explained(
      'cross-products-comparison',
      compareFractions({
        ...asked('compare-three-fourths-and-four-fifths'),
        ...high,
        left: fraction(3, 4),
        right: fraction(4, 5),
        strategy: 'cross-products',
        showCrossProducts: true,
      }),
    ),
  // 5 × 9 = 45 is more than 7 × 6 = 42, so 5/6 is larger. The bank holds the same pair as
  // 'compare-cross/extra-4'. The tests use this entry to show that class checks leave it out while
  // the final assessment may ask it, so new numbers here need a new example there.
  compareFiveSixthsAndSevenNinths: () =>
    explained(
      'cross-products-comparison',
      compareFractions({
        ...asked('compare-five-sixths-and-seven-ninths'),
        ...low,
        left: fraction(5, 6),
        right: fraction(7, 9),
        strategy: 'cross-products',
      }),
    ),

  // Adding and subtracting
  addOneFifthAndTwoFifths: () =>
    explained(
      'add-subtract-like-denominators',
      operateLikeDenominators({
        ...asked('add-one-fifth-and-two-fifths'),
        ...high,
        leftNumerator: 1,
        rightNumerator: 2,
        denominator: 5,
        operation: 'add',
      }),
    ),
  subtractFiveSeventhsAndTwoSevenths: () =>
    explained(
      'add-subtract-like-denominators',
      operateLikeDenominators({
        ...asked('subtract-five-sevenths-and-two-sevenths'),
        ...medium,
        leftNumerator: 5,
        rightNumerator: 2,
        denominator: 7,
        operation: 'subtract',
      }),
    ),
  // The numerators are already twelfths and must agree with the source: 1/4 is 3/12 and 1/3 is
  // 4/12, which makes 7/12.
  addOneFourthAndOneThird: () =>
    operateAfterConverting({
      id: 'add-one-half-and-one-fifth',
      leftNumerator: 3,
      rightNumerator: 4,
      denominator: 12,
      operation: 'add',
      source: { left: fraction(1, 4), right: fraction(1, 3) },
    }),
  // The least common multiple of 6 and 4 is 12, not their product 24. The next two entries bring
  // fractions with these denominators to twelfths.
  chooseMcmSixAndFour: () =>
    explained(
      'add-subtract-unlike-denominators',
      chooseLeastCommonDenominator({
        ...asked('choose-mcm-five-and-three'),
        ...medium,
        leftDenominator: 6,
        rightDenominator: 4,
      }),
      'find-least-common-multiple',
    ),
  buildFiveSixthsAsTwelfths: () => asTwelfths('build-five-sixths-as-twelfths', fraction(5, 6)),
  buildOneFourthAsTwelfths: () => asTwelfths('build-one-fourth-as-twelfths', fraction(1, 4)),
  // Uses the results of the two entries before it, 10/12 and 3/12, and leaves 7/12. If one of
  // those changes, these numerators must follow.
  subtractFiveSixthsAndOneFourth: () =>
    operateAfterConverting({
      id: 'subtract-five-sixths-and-one-fourth',
      leftNumerator: 10,
      rightNumerator: 3,
      denominator: 12,
      operation: 'subtract',
      source: { left: fraction(5, 6), right: fraction(1, 4) },
    }),
} satisfies Record<string, () => Exercise>;

/** In place of any help that the builder gave it. */
function explained<Kind extends Exercise>(stepId: string, exercise: Kind, helpId?: string): Kind {
  // Without a helpId the key is left out altogether and not set to undefined, so the exercise
  // carries no empty screen entry.
  const screen = helpId === undefined ? {} : { screen: { epigraphId, helpId } };
  // Copies the exercise and leaves the given one as it was. help has to come after the spread, or
  // the builder's own help would win.
  return { ...exercise, help: { explanation: { epigraphId, stepId }, ...screen } };
}

/**
 * Everything but the id goes straight to operateLikeDenominators, so the field names have to stay
 * those of its parameters. Nothing here checks that the numerators follow from the source.
 */
interface ConvertedOperation {
  /** The last part of the exercise's id. */
  id: string;
  /**
   * Counted in parts of the shared denominator, not of the source: for 1/4 in twelfths it is 3.
   */
  leftNumerator: number;
  rightNumerator: number;
  denominator: number;
  /**
   * Also becomes part of the skill and of the help id, so both follow the operation that was
   * asked.
   */
  operation: FractionOperation;
  /** The two fractions before they were brought to one denominator. */
  source: { left: FractionValue; right: FractionValue };
}

/** The last step of adding or subtracting fractions with different denominators, drawn with bars. */
export function operateAfterConverting({ id, ...operands }: ConvertedOperation): FractionInputExercise {
  // Read without being taken out of operands, because the builder needs it as well.
  const { operation } = operands;
  // math is set apart so that it returns only if the builder gave one. Bars are switched on just
  // for the kind 'fraction-operation', and another kind passes unchanged.
  const { math, ...exercise } = operateLikeDenominators({ ...asked(id), ...high, ...operands });
  // The builder sees two equal denominators, so the skill is replaced here to count the answer as
  // work with unlike ones.
  return explained(
    'add-after-common-denominator',
    {
      ...exercise,
      ...(math && { math: math.kind === 'fraction-operation' ? { ...math, showBars: true } : math }),
      skills: [`fractions.${operation}-unlike-denominators`],
    },
    `${operation}-unlike-denominators-help`,
  );
}

/** An expansion that serves to add and subtract: its skill gives it a question of its own. */
function asTwelfths(name: string, source: FractionValue): FractionInputExercise {
  // The denominator must divide 12, or the factor would not be a whole number. 5/6 gets factor 2
  // and becomes 10/12, and 1/4 gets factor 3 and becomes 3/12.
  const exercise = expandFraction({ ...asked(name), ...high, ...source, factor: 12 / source.denominator });
  // Description and skill are replaced before the exercise is finalized, so that the final step
  // works with the new values and not with those of a plain expansion.
  return explained(
    'add-after-common-denominator',
    finalizeGeneratedExercise({
      ...exercise,
      description: 'Completa los dos números para que la cantidad sea la misma.',
      skills: ['fractions.common-denominator'],
    }),
    'equivalent-fraction-numbers',
  );
}
