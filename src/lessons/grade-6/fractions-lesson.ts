/** Grade 6: fractions, from their meaning to sums with different denominators. */
import {
  assessmentExercises,
  classCheckExercises,
  epigraphAssessmentRecipe,
} from '@/exercises/grade-6/fractions/fraction-lesson-checks';
import { classDefinitions, epigraphId } from '@/exercises/grade-6/fractions/fractions-ids';
import { guidedFractions } from '@/exercises/grade-6/fractions/guided-fractions';
import { type EpigraphClass, type EpigraphStep, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import { BasicFractionComparison, ComparisonSymbols, CrossProductsComparison } from './fraction-comparison-steps';
import {
  CommonDivisor,
  EquivalentFractions,
  EquivalentFractionsSummary,
  ExpandingFractions,
  SimplifyingFractions,
  ThreeFourthsCannotSimplify,
} from './fraction-equivalence-steps';
import {
  AddUnlikeDenominatorsHelp,
  CheckFractionSimplifiedHelp,
  EquivalentFractionNumbersHelp,
  FindCommonDivisorExerciseHelp,
  FindLeastCommonMultipleHelp,
  SubtractUnlikeDenominatorsHelp,
} from './fraction-help-screens';
import {
  FractionNumberLine,
  FractionSetIntroduction,
  ImproperToMixedNumber,
  ImproperToMixedNumberDivision,
  NumeratorDenominator,
  PizzaIntroduction,
  ProperAndImproperFractions,
  UnlikePartsMeaning,
} from './fraction-meaning-steps';
import {
  AddAfterCommonDenominator,
  AddSubtractLikeDenominators,
  AddSubtractUnlikeDenominators,
} from './fraction-operation-steps';

/**
 * By the id of the class. Saved progress and recordings hang on the step ids, so these stay, even where the exercise
 * behind one has changed its numbers since.
 */
const steps: Readonly<Record<string, readonly EpigraphStep[]>> = {
  'understanding-fractions': [
    explanationStep('pizza-introduction', PizzaIntroduction),
    explanationStep('numerator-denominator', NumeratorDenominator),
    explanationStep('fraction-set-introduction', FractionSetIntroduction),
    guidedStep('build-set-three-eighths', guidedFractions.buildSetThreeEighths),
    guidedStep('color-circle-three-fourths', guidedFractions.colorCircleTwoFourths),
    guidedStep('read-four-fifths-on-number-line', guidedFractions.readFourFifthsOnNumberLine),
    explanationStep('equivalent-fractions', EquivalentFractions),
    explanationStep('expanding-fractions', ExpandingFractions),
    guidedStep('equivalent-circle-expand-numerator', guidedFractions.equivalentCircleExpandNumerator),
    guidedStep('expand-two-thirds-by-two', guidedFractions.expandTwoThirdsByTwo),
    explanationStep('simplifying-fractions', SimplifyingFractions),
    explanationStep('common-divisor', CommonDivisor),
    explanationStep('three-fourths-cannot-simplify', ThreeFourthsCannotSimplify),
    guidedStep('simplify-six-eighths-by-two', guidedFractions.simplifySixEighthsByTwo),
    guidedStep('divisor-three-fifths', guidedFractions.chooseDivisorThreeFifths),
    explanationStep('equivalent-fractions-summary', EquivalentFractionsSummary),
    guidedStep('multiple-equivalent-four-sixths', guidedFractions.multipleEquivalentFourSixths),
  ],
  'larger-fractions-and-comparison': [
    explanationStep('proper-and-improper-fractions', ProperAndImproperFractions),
    explanationStep('improper-to-mixed-number', ImproperToMixedNumber),
    explanationStep('improper-to-mixed-number-division', ImproperToMixedNumberDivision),
    guidedStep('build-mixed-number-rectangle', guidedFractions.buildMixedNumberRectangle),
    guidedStep('convert-eight-thirds-to-mixed', guidedFractions.convertEightThirdsToMixed),
    explanationStep('fraction-number-line', FractionNumberLine),
    explanationStep('comparison-symbols', ComparisonSymbols),
    guidedStep('compare-eight-and-three', guidedFractions.compareEightAndThree),
    explanationStep('basic-fraction-comparison', BasicFractionComparison),
    guidedStep('compare-two-sevenths-and-five-sevenths', guidedFractions.compareTwoSeventhsAndFiveSevenths),
    guidedStep('compare-four-ninths-and-four-fifths', guidedFractions.compareThreeEighthsAndThreeFifths),
    explanationStep('cross-products-comparison', CrossProductsComparison),
    guidedStep('compare-three-fourths-and-four-fifths', guidedFractions.compareThreeFourthsAndFourFifths),
    guidedStep('compare-five-sixths-and-seven-ninths', guidedFractions.compareFiveSixthsAndSevenNinths),
  ],
  'adding-and-subtracting-fractions': [
    explanationStep('add-subtract-like-denominators', AddSubtractLikeDenominators),
    guidedStep('add-one-fifth-and-two-fifths', guidedFractions.addOneFifthAndTwoFifths),
    guidedStep('subtract-five-sevenths-and-two-sevenths', guidedFractions.subtractFiveSeventhsAndTwoSevenths),
    explanationStep('unlike-denominator-meaning', UnlikePartsMeaning),
    explanationStep('add-subtract-unlike-denominators', AddSubtractUnlikeDenominators),
    explanationStep('add-after-common-denominator', AddAfterCommonDenominator),
    guidedStep('add-one-half-and-one-fifth', guidedFractions.addOneFourthAndOneThird),
    guidedStep('choose-mcm-five-and-three', guidedFractions.chooseMcmSixAndFour),
    guidedStep('build-five-sixths-as-twelfths', guidedFractions.buildFiveSixthsAsTwelfths),
    guidedStep('build-one-fourth-as-twelfths', guidedFractions.buildOneFourthAsTwelfths),
    guidedStep('subtract-five-sixths-and-one-fourth', guidedFractions.subtractFiveSixthsAndOneFourth),
  ],
};

/**
 * The definitions set the order and the titles of the classes; steps and check exercises are
 * looked up by the class id. The `!` only quiets the compiler, so each id in `classDefinitions`
 * needs an entry in both records, or its class gets undefined instead of a list. An entry in
 * `steps` without a definition is not used. The keys of `helpScreens` are the ids by which
 * exercises ask for help. The number of assessment questions is the length of the recipe, so it
 * follows when the recipe grows or shrinks.
 */
export const epigraph = lessonOfClasses({
  id: epigraphId,
  title: 'Fracciones y números fraccionarios',
  classes: classDefinitions.map(({ id, title }) => ({
    id,
    title,
    steps: steps[id]!,
    checkExercises: classCheckExercises[id]!,
  })),
  helpScreens: {
    'equivalent-fraction-numbers': EquivalentFractionNumbersHelp,
    'find-least-common-multiple': FindLeastCommonMultipleHelp,
    'find-common-divisor': FindCommonDivisorExerciseHelp,
    'add-unlike-denominators-help': AddUnlikeDenominatorsHelp,
    'subtract-unlike-denominators-help': SubtractUnlikeDenominatorsHelp,
    'check-fraction-simplified': CheckFractionSimplifiedHelp,
  },
  assessment: { createExercises: assessmentExercises, questionCount: epigraphAssessmentRecipe.length },
});

// Where a learner goes on

/** Saved progress may hold steps that have left the lesson since. */
const retiredSteps: Readonly<Record<string, string>> = {
  'add-after-common-denominator': 'choose-mcm-five-and-three',
  'choose-mcm-six-and-four': 'choose-mcm-five-and-three',
  'complete-quarter-as-twelfths': 'add-one-half-and-one-fifth',
  'add-two-twelfths-and-three-twelfths': 'add-one-half-and-one-fifth',
  'subtract-nine-twelfths-and-two-twelfths': 'add-one-half-and-one-fifth',
  'equivalent-half': 'add-one-half-and-one-fifth',
  'simplify-two-fourths': 'add-one-half-and-one-fifth',
  'add-three-fourths-and-one-sixth': 'add-one-half-and-one-fifth',
  'subtract-three-fourths-and-one-sixth': 'add-one-half-and-one-fifth',
};

/**
 * Call this on a saved step id before `classForStepId`, which knows only the ids of the lesson as
 * it is now. An id in the table is exchanged for its successor: "equivalent-half" becomes
 * "add-one-half-and-one-fifth". Any other id comes back unchanged, also one that no class has, so
 * the result is not proof that the step exists. The table is read once and not followed further,
 * so each successor has to be a step of the lesson itself. When such a step leaves in turn, the
 * entries that point to it need a new target.
 */
export function migrateRetiredFractionStepId(stepId: string): string {
  // `hasOwn` keeps out what each object inherits: with a plain lookup, an id such as "constructor"
  // would find a function instead of a step id. It also makes the `!` true, since the key is known
  // to be there.
  return Object.hasOwn(retiredSteps, stepId) ? retiredSteps[stepId]! : stepId;
}

/**
 * Gives undefined both for a missing id and for one that no class holds, so a caller cannot tell
 * the two apart and has to decide where such a learner starts. It does not replace old ids itself:
 * "equivalent-half" finds nothing here, but once migrated it leads to the class
 * "adding-and-subtracting-fractions".
 */
export function classForStepId(stepId: string | undefined): EpigraphClass | undefined {
  // `includes` wants a string, so a missing id is looked up as an empty one, which none of the
  // steps above has. The first class that holds the id wins; a step id used in two classes would
  // lead a learner from the later class back to the earlier one, so ids have to be unique across
  // the whole lesson.
  return epigraph.classes.find(({ stepIds }) => stepIds.includes(stepId ?? ''));
}
