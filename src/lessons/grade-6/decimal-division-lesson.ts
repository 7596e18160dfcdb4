/** Grade 6: dividing decimals, and below that what decimals are. */
import type { Exercise } from '@/exercises/core/record/exercise';
import { classDefinitions, epigraphId } from '@/exercises/grade-6/decimal-division/decimal-division-ids';
import {
  guidedDecimalComparison,
  guidedDecimalFractionChoice,
  guidedDecimalLocation,
  guidedDecimalPlaceValueBuild,
  guidedEquivalentDivision,
  guidedNaturalDivision,
} from '@/exercises/grade-6/decimal-division/division-guided';
import { assessmentExercises, decimalCheck, naturalCheck } from '@/exercises/grade-6/decimal-division/division-lesson';
import { type Epigraph, type EpigraphStep, explanationStep, guidedStep, lessonOfClasses } from '../epigraph';
import {
  CalculateDecimalDivision,
  CheckDecimalDivision,
  ContinueAfterRemainder,
  DivideDecimalByNatural,
  FiniteAndPeriodic,
  MakeDivisorNatural,
} from './decimal-division-steps';
import {
  DecimalComparison,
  DecimalFractionConversion,
  DecimalFractionWorkedExample,
  DecimalNumberLine,
  DecimalPlaceValue,
  DecimalToFraction,
} from './decimal-fraction-steps';

/** By the id of the class. */
const classParts: Readonly<Record<string, { checkExercises: () => Exercise[]; steps: readonly EpigraphStep[] }>> = {
  'divide-by-natural': {
    checkExercises: naturalCheck,
    steps: [
      explanationStep('continue-after-remainder', ContinueAfterRemainder),
      explanationStep('decimal-by-natural', DivideDecimalByNatural),
      explanationStep('finite-and-periodic', FiniteAndPeriodic),
      guidedStep('guided-natural-division', guidedNaturalDivision),
    ],
  },
  'divide-by-decimal': {
    checkExercises: decimalCheck,
    steps: [
      explanationStep('make-divisor-natural', MakeDivisorNatural),
      explanationStep('decimal-by-decimal', CalculateDecimalDivision),
      explanationStep('check-division', CheckDecimalDivision),
      guidedStep('guided-equivalent-division', guidedEquivalentDivision),
    ],
  },
};

/** No class plays them: practices open their pages. */
const stepsOnDecimals: readonly EpigraphStep[] = [
  explanationStep('decimal-fraction-conversion', DecimalFractionConversion),
  explanationStep('decimal-fraction-worked-example', DecimalFractionWorkedExample),
  guidedStep('guided-decimal-fraction-choice', guidedDecimalFractionChoice),
  explanationStep('decimal-to-fraction', DecimalToFraction),
  explanationStep('decimal-place-value', DecimalPlaceValue),
  explanationStep('decimal-number-line', DecimalNumberLine),
  explanationStep('decimal-comparison', DecimalComparison),
  guidedStep('guided-decimal-place-value-build', guidedDecimalPlaceValueBuild),
  guidedStep('guided-decimal-location', guidedDecimalLocation),
  guidedStep('guided-decimal-comparison', guidedDecimalComparison),
];

/**
 * Classes follow the order of `classDefinitions`, and each takes its check and steps from
 * `classParts` by id. The `!` silences the compiler, so a new class id needs its entry there by
 * hand: spreading undefined adds nothing, and the class would arrive without steps or check. The
 * parts are spread after the definition and win where keys coincide. The keys of `helpScreens`
 * repeat the ids of the explanation steps and lead to the same components, so rename an id in both
 * places. Exercise creators are handed over as functions, not called here.
 */
const lesson = lessonOfClasses({
  id: epigraphId,
  title: 'División de expresiones decimales',
  classes: classDefinitions.map((definition) => ({
    ...definition,
    ...classParts[definition.id]!,
    checkQuestionCount: 3,
  })),
  helpScreens: {
    'decimal-by-natural': DivideDecimalByNatural,
    'finite-and-periodic': FiniteAndPeriodic,
    'make-divisor-natural': MakeDivisorNatural,
    'check-division': CheckDecimalDivision,
    'decimal-fraction-conversion': DecimalFractionConversion,
    'decimal-fraction-worked-example': DecimalFractionWorkedExample,
    'decimal-to-fraction': DecimalToFraction,
    'decimal-place-value': DecimalPlaceValue,
    'decimal-number-line': DecimalNumberLine,
    'decimal-comparison': DecimalComparison,
  },
  assessment: { createExercises: assessmentExercises, questionCount: 5 },
});

/**
 * The extra steps are added only after the lesson is built, so none of the classes passed to
 * `lessonOfClasses` contains them. `steps` has to come after `...lesson`, or the lesson's own list
 * would overwrite the joined one. The class steps go first and keep their positions; the pages on
 * decimals follow.
 */
export const epigraph: Epigraph = { ...lesson, steps: [...lesson.steps, ...stepsOnDecimals] };
