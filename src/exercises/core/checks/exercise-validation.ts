/**
 * The rule book of an exercise: it can be shown, its answer agrees with what it shows, and exactly the options named
 * correct are correct. The first broken rule throws, so the order of the rules is the order of the messages.
 */
import { decimalLineLabel, decimalLineValue } from '../numbers/decimal-line';
import { decimalsEquivalent, formatDecimal, validateDecimal } from '../numbers/exact-decimal';
import { divisionPairsEqual, divisionPairsEquivalent } from '../numbers/exact-decimal-division';
import { compareExactDecimals } from '../numbers/exact-rounding';
import { fractionsEquivalent, isIrreducible, isValidFraction, lcm } from '../numbers/fraction-math';
import { areDistinctPositions, isNatural, isPositiveInteger } from '../numbers/integers';
import {
  decimalRepresentationFraction,
  decimalRepresentationKey,
  validateDecimalRepresentation,
} from '../numbers/rational-decimal-analysis';
import type { FractionValue } from '../numbers/values';
import type {
  AnswerPolicy,
  DecimalLinePlacementExercise,
  Exercise,
  ExerciseOf,
  ExerciseOption,
  ExerciseType,
  MultipleChoiceExercise,
  OptionContract,
} from '../record/exercise';
import { visualTotal } from '../record/exercise-evaluation';
import {
  correctOption,
  exerciseModelId,
  fractionMatches,
  improperFraction,
  isValidMixedNumber,
  mixedNumberMatches,
  picturedMixedNumber,
} from '../record/exercise-model';
import type {
  DecimalNumberLinePresentation,
  FractionMathPresentation,
  NumberPresentation,
  PartitionVisual,
} from '../record/presentations';
import { validateDecimalExercise } from './decimal-notation-validation';
import { validateDecimalDivisionExercise } from './exact-decimal-division-validation';
import { allDifferent, type Check, checkSaying } from './exercise-family';
import { validateNumberLinePresentation } from './number-line-validation';
import { validateRationalDecimalExercise } from './rational-decimal-validation';
import { validateRoundingExercise } from './rounding-validation';

/**
 * Declared with its type on purpose: TypeScript needs the annotation to treat `demand` as an
 * assertion, and much of the narrowing below relies on it.
 */
const demand: Check = checkSaying('Invalid exercise: ');

/**
 * Runs from the general to the particular: what is shown, then the number families, and last the
 * rules for the exercise's own type. The contract reaches only that last step and adds the option
 * counts a caller insists on.
 */
export function validateExercise(exercise: Exercise, contract: OptionContract = {}): void {
  if (exercise.type === 'decimal-line-placement') validatePlacement(exercise);
  if (exercise.type === 'multiple-choice' && exercise.decimalPracticeLine) {
    const { line, markedIndex } = exercise.decimalPracticeLine;
    // The label is compared as text, so the option has to be spelled exactly as the line would
    // spell it.
    demand(correctOption(exercise)?.text === decimalLineLabel(line, markedIndex), 'decimal-line answer mismatch');
  }
  demand(exercise.id && exercise.prompt, 'missing identity or prompt');
  validatePresentations(exercise);
  validateNumberBank(exercise);

  validateRoundingExercise(exercise);
  validateDecimalExercise(exercise);
  validateDecimalDivisionExercise(exercise);
  validateRationalDecimalExercise(exercise);

  // The cast is needed because TypeScript cannot see that the entry looked up by `type` belongs to
  // this same exercise. The mapped type of the table guarantees it.
  (answerRules[exercise.type] as AnswerRules<ExerciseType>)(exercise, contract);
}

type AnswerRules<Type extends ExerciseType> = (exercise: ExerciseOf<Type>, contract: OptionContract) => void;

/**
 * The mapped type demands an entry for each exercise type, so a new type does not compile until it
 * gets a rule here, even an empty one.
 */
const answerRules: { [Type in ExerciseType]: AnswerRules<Type> } = {
  'multiple-choice': validateOptions,

  'number-order': ({ numbers }) => {
    demand(numbers.length >= 2 && numbers.length <= 4, 'number-order needs 2–4 numbers');
    demand(numbers.every(isNatural), 'number-order needs natural numbers');
    demand(allDifferent(numbers), 'number-order needs distinct numbers');
    // Looks for one number smaller than the one before it. The first is compared with 0, which no
    // natural number is below, so it never counts as a fall. In [3, 1, 2] the 1 does.
    const falls = numbers.some((number, index) => number < (numbers[index - 1] ?? 0));
    demand(falls, 'number-order must not start already ordered');
  },

  'fraction-input': ({ expected, visual, answerPolicy }) => {
    demand(isValidFraction(expected), 'invalid expected fraction');
    // The notation must match the picture: two coloured parts of four call for 2/4, not 1/2.
    const matches = !visual || fractionMatches(expected, colouredFraction(visual), 'EXACT');
    demand(matches, 'expected fraction does not match visual');
    demand(answerPolicy !== 'IRREDUCIBLE' || isIrreducible(expected), 'expected fraction must be irreducible');
  },

  'mixed-number-input': ({ expected }) => demand(isValidMixedNumber(expected), 'invalid expected mixed number'),

  'fraction-select': ({ target, visual }) => {
    // Only one whole is there to colour, so the target may not exceed one, and its denominator
    // must be the number of parts drawn.
    const colourable = isValidFraction(target) && target.numerator <= target.denominator;
    demand(colourable && target.denominator === visualTotal(visual), 'target does not match visual');
  },

  'equivalent-fraction-missing-value': ({ left, right, missing, expected }) => {
    validateVisual(left.visual);
    validateVisual(right.visual);
    // Both fractions are complete in the record. `missing` names the part of the right one that
    // the learner fills in, and `expected` must repeat it.
    const equivalent = fractionsEquivalent(left.fraction, right.fraction);
    demand(equivalent && expected === right.fraction[missing], 'invalid missing-value equivalence');
  },

  // The decimal family checks have judged a typed decimal, and the first rule of all a placement.
  'decimal-input': () => {},
  'decimal-line-placement': () => {},
};

function validatePlacement({ line, expected, targets }: DecimalLinePlacementExercise): void {
  // The result is dropped, so the call can matter only by throwing on a line that yields no value.
  decimalLineValue(line, 0);
  const twoOfEach = expected.length === 2 && targets.length === 2;
  demand(twoOfEach && expected[0] !== expected[1], 'invalid decimal-line targets');
  for (const [index, position] of expected.entries()) {
    const target = targets[index];
    // Targets pair with positions by index, so both lists must keep the same order. The comparison
    // is by value, not by notation.
    demand(
      target !== undefined && decimalsEquivalent(target, decimalLineValue(line, position)),
      'decimal-line target mismatch',
    );
  }
}

// What an exercise shows

function validatePresentations(exercise: Exercise): void {
  const { decimalPlaceValuePresentation, decimalNumberLinePresentation, numberLinePresentation, visual } = exercise;
  if (decimalPlaceValuePresentation) {
    const digits: readonly string[] = decimalPlaceValuePresentation.digits;
    // Each entry must be exactly one digit; an empty string or two digits in one place are
    // refused.
    demand(digits.length === 4 && digits.every((digit) => /^\d$/.test(digit)), 'invalid decimal place-value digits');
  }
  if (decimalNumberLinePresentation) validateDecimalNumberLine(decimalNumberLinePresentation);
  if (numberLinePresentation) {
    validateNumberLinePresentation(numberLinePresentation);
    if (exerciseModelId(exercise) === 'read_fraction_number_line') {
      const { markedIndex: numerator, denominator } = numberLinePresentation;
      // Tested against `undefined` because a mark at 0 is a real position and would fail a truth
      // test.
      demand(exercise.type === 'multiple-choice' && numerator !== undefined, 'missing marked number-line answer');
      const answer = correctOption(exercise)?.fraction;
      // Equal value is enough: a mark at 2 of 4 accepts 1/2. The answer must be a fraction option,
      // since other kinds leave `answer` undefined.
      demand(
        answer !== undefined && fractionsEquivalent(answer, { numerator, denominator }),
        'number-line point does not match answer',
      );
    }
  }
  // Only a partition visual carries `kind`. The other shape is judged through the mixed number it
  // pictures.
  if (visual && 'kind' in visual) validateVisual(visual);
  else if (visual) demand(isValidMixedNumber(picturedMixedNumber(visual)), 'invalid mixed visual');
}

function validateDecimalNumberLine(line: DecimalNumberLinePresentation): void {
  const { start, end, marker, zoomStart, zoomEnd, zoomable } = line;
  // The zoom ends may be missing and are skipped then. The notation is checked before any
  // comparison uses it.
  for (const value of [start, end, marker, zoomStart, zoomEnd]) if (value) validateDecimal(value);
  demand(compareExactDecimals(start, end) < 0, 'invalid decimal number-line range');
  // The ends belong to the range, so a marker may sit on either one, while the range itself may
  // not be empty.
  demand(
    compareExactDecimals(start, marker) <= 0 && compareExactDecimals(marker, end) <= 0,
    'decimal number-line marker is outside its range',
  );
  demand(Boolean(zoomStart) === Boolean(zoomEnd), 'incomplete decimal number-line zoom range');
  // Testing one end is enough, since the rule above has settled that both are there or neither.
  demand(!zoomable || zoomStart !== undefined, 'zoomable decimal number line requires a zoom range');
  if (zoomStart && zoomEnd) {
    // The zoom range may touch the ends of the line but not pass them, and it must have some
    // length.
    demand(
      compareExactDecimals(zoomStart, zoomEnd) < 0 &&
        compareExactDecimals(start, zoomStart) <= 0 &&
        compareExactDecimals(zoomEnd, end) <= 0,
      'invalid decimal number-line zoom range',
    );
  }
}

function validateVisual(visual: PartitionVisual): void {
  const total = visualTotal(visual);
  demand(isPositiveInteger(total), 'invalid visual partition');
  if ('rows' in visual) {
    // Each side is checked by itself because a product can hide bad factors: −2 times −3 is a
    // positive 6.
    demand(isPositiveInteger(visual.rows) && isPositiveInteger(visual.columns), 'invalid visual dimensions');
  }
  // Comes after the total has been checked, since the total limits the positions. With four parts,
  // index 4 is already outside.
  demand(areDistinctPositions(visual.highlightedPartIndexes, total), 'invalid highlighted indexes');
}

/** Every part of the answer must be there to take: 2/2 needs two tokens of 2. */
function validateNumberBank(exercise: Exercise): void {
  if (!('numberBank' in exercise) || !exercise.numberBank) return;
  // A copy, because the loop below removes tokens and the exercise must keep its bank.
  const tokens = [...exercise.numberBank];
  demand(tokens.every(isPositiveInteger), 'invalid number bank');
  for (const needed of answerNumbers(exercise)) {
    const index = tokens.indexOf(needed);
    demand(index >= 0, 'required answer token absent');
    // Taking the token out is what makes repeats count. For 2/2 and the bank [2, 4], the first 2
    // is used up and the second is not found.
    tokens.splice(index, 1);
  }
}

/**
 * The answer is a single number, a fraction or a mixed number. The presence of `whole` tells the
 * last two apart.
 */
function answerNumbers({ expected }: Extract<Exercise, { numberBank?: unknown }>): number[] {
  if (typeof expected === 'number') return [expected];
  const { numerator, denominator } = expected;
  return 'whole' in expected ? [expected.whole, numerator, denominator] : [numerator, denominator];
}

// Options

export function validateOptions(exercise: MultipleChoiceExercise, contract: OptionContract = {}): void {
  // Counts and duplicates are judged before the options one by one, so two identical broken
  // options are reported as duplicates. The correct set is settled before any distractor is
  // compared with it.
  const { options } = exercise;
  demand(options.length >= 2 && options.length <= 4, 'requires 2–4 options');
  demand(options.length === (contract.optionCount ?? options.length), 'unexpected option count');
  demand(allDifferent(options.map(({ id }) => id)), 'duplicate option IDs');
  demand(allDifferent(options.map(visibleKey)), 'duplicate visible options');
  for (const option of options) validateOption(option);

  const correctIds = validateCorrectIds(exercise, contract);
  const correct = options.filter(({ id }) => correctIds.includes(id));
  // Each distractor is held against each correct option, but correct options are not compared with
  // one another here. Several of them may share a value under the policy.
  for (const distractor of options.filter(({ id }) => !correctIds.includes(id))) {
    demand(
      !correct.some((option) => optionsMatch(distractor, option, exercise)),
      'distractor matches correct answer policy',
    );
  }
  if (exercise.answerPolicy === 'IRREDUCIBLE') {
    // An option without a fraction fails as well, so this policy needs every correct option to be
    // given as a fraction.
    demand(
      correct.every(({ fraction }) => fraction && isIrreducible(fraction)),
      'correct answer must be irreducible',
    );
  }
  validateCorrectOptions(exercise, correct);
}

function validateOption(option: ExerciseOption): void {
  const { id, text, fraction, mixedNumber, decimal, division } = option;
  demand(id !== '', 'empty option ID');
  // An empty text still counts as a value here. Alone it gets its own message below, and beside a
  // fraction it makes two values and is refused.
  const values = [text, fraction, mixedNumber, decimal, division].filter((value) => value !== undefined);
  demand(values.length === 1, 'option requires one visible value');
  if (text !== undefined) {
    const compact = withoutSpaces(text);
    demand(compact !== '', 'empty option text');
    // Picks out only what looks like a number. A lone + or - has no digit or dot and stays plain
    // text, as does 3,5 with its comma. Something like 1.2.3 does match, becomes NaN and fails
    // both comparisons.
    if (/^([+-]?[\d.]+|NaN|[+-]?Infinity)$/.test(compact)) {
      const value = Number(compact);
      demand(value >= 0 && value <= Number.MAX_SAFE_INTEGER, 'invalid numeric option');
    }
  }
  if (division) {
    validateDecimal(division.dividend);
    validateDecimal(division.divisor);
    demand(division.divisor.coefficient > 0, 'zero option divisor');
  }
  if (decimal) validateDecimalRepresentation(decimal);
  if (fraction) demand(isValidFraction(fraction), 'invalid option fraction');
  if (mixedNumber) {
    demand(isNatural(mixedNumber.whole) && isValidFraction(mixedNumber), 'invalid mixed number option');
    // Both parts can be fine while the whole is too large: 2^52 and 1/4 would need the numerator
    // 2^54 + 1, beyond the safe integers.
    demand(isValidFraction(improperFraction(mixedNumber)), 'mixed number exceeds numeric range');
  }
}

/** The ids of the correct set. */
function validateCorrectIds(exercise: MultipleChoiceExercise, { correctCount }: OptionContract): readonly string[] {
  const { options, selectionMode, correctOptionId, correctOptionIds } = exercise;
  const multiple = selectionMode === 'multiple';
  // For a single choice the set is built from `correctOptionId` alone. A `correctOptionIds` given
  // as well is compared further down.
  const ids = multiple ? correctOptionIds : [correctOptionId];
  demand(ids !== undefined && ids.length > 0, 'missing correct answers');
  demand(allDifferent(ids), 'duplicate correct answer IDs');
  demand(ids.includes(correctOptionId), 'primary correct answer not in correct set');
  demand(
    ids.every((correctId) => options.some(({ id }) => id === correctId)),
    'correct answer absent',
  );
  // A single choice may leave the list out or repeat its one id there. Anything else would give
  // two different accounts of the correct answer.
  const alone = !correctOptionIds || (correctOptionIds.length === 1 && correctOptionIds[0] === correctOptionId);
  demand(multiple ? ids.length >= 2 : alone, 'invalid single/multiple correct count');
  // Comparing lengths works because the ids are known by now to be distinct and to name existing
  // options.
  demand(ids.length < options.length, 'requires at least one distractor');
  demand(ids.length === (correctCount ?? ids.length), 'unexpected correct answer count');
  return ids;
}

/** The correct options against what the exercise shows. */
function validateCorrectOptions(exercise: MultipleChoiceExercise, correct: readonly ExerciseOption[]): void {
  // A missing policy counts as `EXACT`, the strictest reading of notation. The blocks below are
  // independent, so an exercise that shows several things must agree with each of them.
  const {
    math,
    visual,
    mixedNumberVisual,
    numberPresentation,
    correctOptionId,
    answerPolicy: policy = 'EXACT',
  } = exercise;
  const model = exerciseModelId(exercise);
  if (math?.kind === 'fraction-operation') {
    if (model === 'choose_least_common_denominator') {
      const denominator = commonDenominator(math);
      // For 1/4 and 1/6 the text must read 12. A text that is no number becomes NaN, which equals
      // nothing and so fails.
      demand(
        correct.every(({ text }) => writtenNumber(text) === denominator),
        'incorrect common denominator answer',
      );
      // Leaves the whole method, because the answer is a denominator written as text and the rule
      // for the operation would demand fractions.
      return;
    }
    validateOperation(math, correct, policy);
  }
  if (math?.kind === 'fraction') {
    const source = math.fraction;
    // Only this policy ties the answer to the shown fraction by value, as with 4/6 for 2/3. Under
    // the others that comparison is not made here.
    if (policy === 'MATHEMATICALLY_EQUIVALENT') {
      demand(isValidFraction(source), 'invalid source fraction');
      const isEquivalent = (value?: FractionValue) => value && fractionsEquivalent(value, source);
      demand(
        correct.every((option) => isEquivalent(optionFraction(option))),
        'incorrect equivalent answer',
      );
    }
    if (model === 'classify_proper_improper') {
      demand(isValidFraction(source), 'invalid source fraction');
      // The id itself is the answer, so such exercises must use exactly the ids that
      // `comparisonWithOne` returns.
      demand(correctOptionId === comparisonWithOne(source), 'incorrect comparison with one');
    }
  }
  if (visual) {
    const shown = colouredFraction(visual);
    // The policy decides how closely the fraction must follow the picture, and an option without a
    // fraction fails.
    demand(
      correct.every(({ fraction }) => fraction && fractionMatches(fraction, shown, policy)),
      'answer does not match visual',
    );
  }
  if (mixedNumberVisual) {
    const shown = picturedMixedNumber(mixedNumberVisual);
    demand(
      correct.every(({ mixedNumber }) => mixedNumber && mixedNumberMatches(mixedNumber, shown, policy)),
      'answer does not match mixed visual',
    );
  }
  if (numberPresentation) validateHighlightedDigits(numberPresentation, model, correctOptionId, correct);
}

type FractionOperation = Extract<FractionMathPresentation, { kind: 'fraction-operation' }>;

/**
 * Validity comes first, so that a denominator of zero never reaches the `lcm`.
 */
function commonDenominator({ left, right }: FractionOperation): number {
  demand(isValidFraction(left) && isValidFraction(right), 'invalid operands');
  return lcm(left.denominator, right.denominator);
}

/**
 * Works out the result over the least common denominator and does not reduce it. 1/4 + 1/6 gives 3
 * + 2 over 12, which is 5/12. 1/4 + 1/4 gives 2/4, and under `EXACT` that spelling is the one
 * compared.
 */
function validateOperation(math: FractionOperation, correct: readonly ExerciseOption[], policy: AnswerPolicy): void {
  const denominator = commonDenominator(math);
  demand(
    correct.every(({ fraction }) => fraction),
    'operation requires fraction answers',
  );
  // The division leaves no remainder, because the common denominator is a multiple of each
  // operand's own.
  const scaled = (operand: FractionValue) => operand.numerator * (denominator / operand.denominator);
  const [left, right] = [scaled(math.left), scaled(math.right)];
  // Beyond the safe range the sums could be rounded, and a wrong answer might then seem to match.
  demand(Number.isSafeInteger(left) && Number.isSafeInteger(right), 'scaled operands exceed numeric range');
  const result = { numerator: math.operation === 'add' ? left + right : left - right, denominator };
  // Stops a difference below zero: 1/6 − 1/4 would give −1 over 12.
  demand(isValidFraction(result), 'invalid operation result');
  demand(
    correct.every(({ fraction }) => fraction && fractionMatches(fraction, result, policy)),
    'incorrect operation answer',
  );
}

/**
 * The strings are option ids, not display text. Changing one breaks the exercises that name it as
 * correct.
 */
function comparisonWithOne({ numerator, denominator }: FractionValue): string {
  if (numerator === denominator) return 'equal-one';
  return numerator < denominator ? 'less-than-one' : 'greater-than-one';
}

function validateHighlightedDigits(
  { digits, highlightedIndexes }: NumberPresentation,
  model: string | undefined,
  correctOptionId: string,
  correct: readonly ExerciseOption[],
): void {
  // Three to fifteen digits with no leading zero. The largest place value is then 9 · 10^14, which
  // is still a safe integer.
  demand(/^[1-9]\d{2,14}$/.test(digits), 'invalid digit presentation');
  demand(areDistinctPositions(highlightedIndexes, digits.length), 'invalid highlighted digit positions');
  // The order counts the digits to the right: index 2 of nine digits has order 6, and the last
  // digit has order 0.
  const highlighted = highlightedIndexes.map((index) => ({
    digit: Number(digits[index]),
    order: digits.length - index - 1,
  }));
  if (model === 'decimal_place_value') {
    const placeValues = highlighted.map(({ digit, order }) => digit * 10 ** order);
    // There must be as many correct options as highlighted digits, and each must be one of their
    // place values. Spaces in the text are ignored, so 2 000 000 is read as one number.
    demand(
      correct.length === placeValues.length && correct.every(({ text }) => placeValues.includes(writtenNumber(text))),
      'incorrect place-value answer',
    );
  }
  if (model === 'decimal_order') {
    // Exactly one digit may be highlighted, and the answer is judged by its id, such as `order-6`,
    // whatever its text says.
    demand(highlighted.length === 1 && correctOptionId === `order-${highlighted[0]?.order}`, 'incorrect digit order');
  }
}

/** Two options with the same key show the same thing. */
function visibleKey({ text, fraction, mixedNumber, decimal, division }: ExerciseOption): string {
  // The prefixes keep kinds apart, so a fraction 1/2 and a text 1/2 do not share a key.
  if (division) return `division:${formatDecimal(division.dividend)}/${formatDecimal(division.divisor)}`;
  if (decimal) return decimalRepresentationKey(decimal);
  if (fraction) return `fraction:${fraction.numerator}/${fraction.denominator}`;
  if (mixedNumber) return `mixed:${mixedNumber.whole}:${mixedNumber.numerator}/${mixedNumber.denominator}`;
  // Runs of spaces shrink to one, since they look alike on screen. 1000 and 1 000 keep different
  // keys here, and it is `optionsMatch` that finds them equal.
  return `text:${text?.trim().replace(/\s+/g, ' ')}`;
}

/** Whether two options would be judged the same answer. */
export function optionsMatch(a: ExerciseOption, b: ExerciseOption, exercise: Exercise): boolean {
  // The branches go from like compared with like to mixed kinds, and the first that applies
  // decides. Moving the general comparison at the end further up would let value override
  // notation.
  const policy = exercise.answerPolicy ?? 'EXACT';
  if (a.division && b.division) {
    const matches = policy === 'MATHEMATICALLY_EQUIVALENT' ? divisionPairsEquivalent : divisionPairsEqual;
    return matches(a.division, b.division);
  }
  // Compares the texts as they are written, so that no reading as numbers can make two different
  // ones equal.
  if (exerciseModelId(exercise) === 'identify_period') return a.text === b.text;
  if (a.decimal && b.decimal && policy !== 'MATHEMATICALLY_EQUIVALENT') {
    return decimalRepresentationKey(a.decimal) === decimalRepresentationKey(b.decimal);
  }
  if (a.fraction && b.fraction) return fractionMatches(a.fraction, b.fraction, policy);
  // Under the other policies a pair of mixed numbers falls through to the last step, where both
  // are compared as improper fractions.
  if (a.mixedNumber && b.mixedNumber && (policy === 'EXACT' || policy === 'REPRESENTATION_EXACT')) {
    return visibleKey(a) === visibleKey(b);
  }
  // Two texts are compared as numbers only if both are plain ones, so 2.5 matches 2.50.
  if (isPlainNumber(a.text) && isPlainNumber(b.text)) return writtenNumber(a.text) === writtenNumber(b.text);
  // Brings the remaining pairs to fractions, such as a decimal beside a fraction. If either side
  // has no such value, the options do not match.
  const [value, otherValue] = [optionFraction(a), optionFraction(b)];
  return value !== undefined && otherValue !== undefined && fractionMatches(value, otherValue, policy);
}

/** The value of an option that has one: a text or a division has none. */
export function optionFraction({ fraction, mixedNumber, decimal }: ExerciseOption): FractionValue | undefined {
  if (decimal) return decimalRepresentationFraction(decimal);
  // A mixed number is turned into an improper fraction, so 1 1/4 counts as 5/4.
  return fraction ?? (mixedNumber && improperFraction(mixedNumber));
}

// Small readings

function colouredFraction(visual: PartitionVisual): FractionValue {
  // The fraction is left unreduced, so exact policies can hold an answer to the number of parts
  // drawn.
  return { numerator: visual.highlightedPartIndexes.length, denominator: visualTotal(visual) };
}

function withoutSpaces(text: string): string {
  return text.replace(/\s/g, '');
}

function isPlainNumber(text: string | undefined): boolean {
  // No sign, comma or exponent is allowed, and a digit must stand on both sides of the dot. 3,5 is
  // therefore not compared as a number.
  return text !== undefined && /^\d+(\.\d+)?$/.test(withoutSpaces(text));
}

/** Not a number for a missing text, or one that is no number. */
function writtenNumber(text = ''): number {
  const compact = withoutSpaces(text);
  // `Number('')` is 0, so without this test a missing text would pass for a written zero.
  return compact ? Number(compact) : Number.NaN;
}
