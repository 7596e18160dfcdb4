/** The rule book of exercises that divide decimals, or make a decimal divisor natural. */

import {
  decimalRepresentationsEqual,
  isPositiveBelow,
  normalizeDecimal,
  validateDecimal,
} from '../numbers/exact-decimal';
import {
  type DecimalDivisionTransform,
  decimalDivisionParams,
  decimalDivisionRational,
  divisionPairsEqual,
  divisionPairsEquivalent,
  finiteDecimalQuotient,
  minimumNaturalExponent,
  transformDecimalDivision,
} from '../numbers/exact-decimal-division';
import { fractionsEquivalent } from '../numbers/fraction-math';
import type { DecimalDivision } from '../numbers/values';
import type { Exercise, ExerciseParams } from '../record/exercise';
import { exerciseModelId } from '../record/exercise-model';
import { type DecimalDivisionModel, decimalDivisionRules } from './decimal-division-rules';
import { explainedByDecimalConcept } from './decimal-help-concepts';
import { type Check, checkSaying, modelIn, recordsAll } from './exercise-family';

/**
 * The annotation has to stay: TypeScript accepts a call to an assertion function only when its
 * name has an explicitly declared type, and the narrowing after `check(...)` depends on that.
 */
const check: Check = checkSaying('Invalid decimal division: ');

/** What an option may show and still be read at a glance. */
const OPTION_DIVIDEND_BOUND = 1_000_000;
/**
 * Both bounds are exclusive, so an option with the dividend 1000000 is already refused.
 */
const OPTION_DIVISOR_BOUND = 10_000;

/**
 * Judges the operands of whatever division is shown, and stops there if the model has no row in
 * the table. For a family model it goes from the written operands to the transformation, then to
 * the recorded params, and last to the answer, which depends on the model.
 */
export function validateDecimalDivisionExercise(exercise: Exercise): void {
  const division = exercise.decimalDivisionPresentation;
  if (division) {
    validateDecimal(division.dividend);
    validateDecimal(division.divisor);
    // Tests the coefficient, so 0,0 is caught as well as 0. It must come before the quotient is
    // formed below.
    check(division.divisor.coefficient > 0, 'zero divisor');
  }

  const model = modelIn(decimalDivisionRules, exerciseModelId(exercise));
  if (!model) return;
  const params = exercise.generation?.params;
  if (!division || !params) throw new Error('Missing materialized decimal division');
  const { dividend, divisor } = division;
  const rule = decimalDivisionRules[model];
  check(
    isPositiveBelow(dividend, rule.maximumDividend) &&
      dividend.scale >= 1 &&
      dividend.scale <= rule.maximumDividendScale,
    'dividend out of bounds',
  );

  // For 7,5 : 0,25 this gives 750 : 25 with exponent 2, while `quotient` comes from the operands
  // as written. The next check compares the two.
  const transform = transformDecimalDivision(division);
  const quotient = decimalDivisionRational(division);
  checkDivisor(model, division, transform);
  check(
    transform.divisor.scale === 0 && fractionsEquivalent(decimalDivisionRational(transform), quotient),
    'invalid exact transformation',
  );
  // Equal quotients alone would let too large a shift through: 7500 : 250 is also 30, but 0,25
  // needs only two places.
  check(transform.exponent === minimumNaturalExponent(normalizeDecimal(divisor)), 'nonminimum shift');

  // The params are worked out afresh from the shown division, so a record cannot drift from what
  // the learner sees. Extra names in `params` are tolerated, because only the recomputed ones are
  // looked up.
  const recomputed = decimalDivisionParams(division);
  check(recordsAll(params, recomputed), 'corrupt division provenance');
  check(exercise.answerPolicy === rule.answerPolicy && explainedByDecimalConcept(exercise), 'wrong policy or Help');
  // The category is optional. When recorded, wholeness goes before size: 30,0 : 3 is `integer`,
  // while 7,5 : 3 is `one-to-ten`.
  const { coverageCategory } = params;
  if (coverageCategory !== undefined) {
    const category = recomputed.integerQuotient ? 'integer' : recomputed.magnitude;
    check(coverageCategory === category, 'incorrect coverage category');
  }

  if (model === 'transform_decimal_division') checkTransformationOptions(exercise, transform);
  else checkTypedQuotient(exercise, model, division, params);
}

/**
 * A natural divisor has an inclusive range and no decimal places. A decimal divisor must have at
 * least one place, and the operands that result from the shift are bounded too.
 */
function checkDivisor(
  model: DecimalDivisionModel,
  { divisor }: DecimalDivision,
  transform: DecimalDivisionTransform,
): void {
  if (model === 'divide_decimal_by_natural') {
    const [least, most] = decimalDivisionRules[model].divisor;
    check(
      divisor.scale === 0 && divisor.coefficient >= least && divisor.coefficient <= most,
      'natural divisor out of bounds',
    );
    return;
  }
  const rule = decimalDivisionRules[model];
  check(
    isPositiveBelow(divisor, rule.maximumDivisor) &&
      divisor.scale >= 1 &&
      divisor.scale <= rule.maximumDivisorScale &&
      rule.exponents.includes(transform.exponent) &&
      transform.divisor.coefficient <= rule.maximumTransformedDivisor &&
      isPositiveBelow(transform.dividend, rule.maximumTransformedDividend),
    'decimal divisor/transformed operands out of bounds',
  );
}

/**
 * Equivalence is used to find rival options and plain equality to judge the correct one, so the
 * order runs from the looser test to the stricter.
 */
function checkTransformationOptions(exercise: Exercise, transform: DecimalDivisionTransform): void {
  check(exercise.type === 'multiple-choice', 'wrong interaction');
  const { options, selectionMode, correctOptionId } = exercise;
  const { optionCount } = decimalDivisionRules.transform_decimal_division;
  check(options.length === optionCount && selectionMode !== 'multiple', 'expected four single choices');

  // A zero divisor fails the same bound as an overlarge one, since both operands must be positive.
  const divisions = options.map(({ division }) => {
    if (!division) throw new Error('Missing structured transformation option');
    validateDecimal(division.dividend);
    validateDecimal(division.divisor);
    check(
      isPositiveBelow(division.dividend, OPTION_DIVIDEND_BOUND) &&
        isPositiveBelow(division.divisor, OPTION_DIVISOR_BOUND),
      'invalid divisor state or unreadable option',
    );
    return division;
  });
  // Each option is compared only with those after it, which covers every pair once. 7,5 : 25 and
  // 7,50 : 25 count as duplicates.
  check(
    divisions.every((division, index) =>
      divisions.slice(index + 1).every((other) => !divisionPairsEquivalent(division, other)),
    ),
    'duplicate mathematical/display pair',
  );
  check(
    divisions.filter((division) => divisionPairsEquivalent(division, transform)).length === 1,
    'ambiguous/correct transformation count',
  );
  // An unknown id leaves `correct` undefined and fails here. 750,0 : 25 gets this far but is
  // refused for its extra zero.
  const correct = options.find((option) => option.id === correctOptionId)?.division;
  check(correct !== undefined && divisionPairsEqual(correct, transform), 'incorrect minimum transformation');
}

function checkTypedQuotient(
  exercise: Exercise,
  model: 'divide_decimal_by_natural' | 'divide_decimal_by_decimal',
  division: DecimalDivision,
  params: ExerciseParams,
): void {
  check(exercise.type === 'decimal-input', 'wrong interaction');
  const rule = decimalDivisionRules[model];
  // The quotient is taken from the shown division, not from the params, and the expected answer
  // must match its notation: 2,5 for 7,5 : 3, not 2,50.
  const quotient = finiteDecimalQuotient(division);
  check(
    quotient.scale <= rule.maximumQuotientScale &&
      isPositiveBelow(quotient, rule.maximumQuotient) &&
      decimalRepresentationsEqual(exercise.expected, quotient) &&
      exercise.requiredScale === undefined,
    'nonfinite/wrong exact quotient or unwanted precision',
  );
  // The quotient fields are checked apart from the other params because they are demanded only of
  // a typed answer.
  check(
    recordsAll(params, { quotientCoefficient: quotient.coefficient, quotientScale: quotient.scale }),
    'missing materialized quotient',
  );
}
