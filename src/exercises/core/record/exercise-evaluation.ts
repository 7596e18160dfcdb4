/** Grades a response. A wrong answer is a result; a response that cannot be graded is an error. */
import { decimalRepresentationsEqual, decimalsEquivalent, parseDecimal } from '../numbers/exact-decimal';
import { areDistinctPositions } from '../numbers/integers';
import type {
  AnswerPolicy,
  Evaluation,
  Exercise,
  ExerciseOf,
  ExerciseResponse,
  ExerciseType,
  ResponseOf,
} from './exercise';
import { fractionMatches, mixedNumberMatches } from './exercise-model';
import type { PartitionShape } from './presentations';
import { arePlacedPositions, ascendingNumbers } from './response-completeness';

/**
 * Throws before any grading when the types differ, so a result with correct set to false always
 * comes from a grader. A missing answerPolicy counts as EXACT. The returned response is a JSON
 * round trip of the given one, so changing the caller's object later does not alter the stored
 * evaluation.
 */
export function evaluate(exercise: Exercise, response: ExerciseResponse): Evaluation {
  if (response.type !== exercise.type) throw new Error('Exercise response type does not match');
  // Indexing with a union of types gives a union of functions that TypeScript will not call with
  // these arguments. The cast is sound only because the check above has already tied the response
  // to the exercise type.
  const isRight = graders[exercise.type] as Grader<ExerciseType>;
  const correct = isRight(exercise, response, exercise.answerPolicy ?? 'EXACT');
  return {
    response: JSON.parse(JSON.stringify(response)),
    correct,
    feedback: correct ? exercise.feedback.correct : exercise.feedback.incorrect,
  };
}

/** False for an exercise that another version of the app has stored and this one does not know. */
export function isKnownExercise({ type }: Exercise): boolean {
  // Ask this before evaluate: for a type without a grader, evaluate would find undefined in the
  // table and fail when calling it.
  return type in graders;
}

/** The number of parts of a fraction picture. */
export function visualTotal(visual: PartitionShape): number {
  // The result is also the exclusive upper bound for selected part indexes in the fraction-select
  // grader. A grid of 2 rows and 3 columns gives 6, so its parts run from 0 to 5.
  if (visual.kind === 'circle') return visual.totalParts;
  if (visual.kind === 'set') return visual.totalItems;
  return visual.rows * visual.columns;
}

/**
 * Every grader is handed the policy, but those whose verdict does not depend on it leave the
 * parameter out.
 */
type Grader<Type extends ExerciseType> = (
  exercise: ExerciseOf<Type>,
  response: ResponseOf<Type>,
  policy: AnswerPolicy,
) => boolean;

/**
 * The mapped type demands one entry for each exercise type, so a new type without a grader does
 * not compile.
 */
const graders: { [Type in ExerciseType]: Grader<Type> } = {
  'multiple-choice': (exercise, response) =>
    exercise.selectionMode === 'multiple'
      ? choseCorrectSet(exercise, response)
      : choseCorrectOption(exercise, response),

  'number-order': ({ numbers }, { slots }) => {
    // An empty slot is null. Dropping the nulls and comparing lengths finds the gaps while
    // narrowing the entries to numbers.
    const placed = slots.filter((slot) => slot !== null);
    if (placed.length < slots.length) throw new Error('Incomplete number-order response');
    const ordered = ascendingNumbers(numbers);
    // Comparing both lists in ascending order ignores the learner's order but counts repeats. With
    // numbers 3, 1, 2 the answer 3, 2, 1 passes on to be graded as wrong, whereas 1, 1, 2 throws.
    if (!sameEntries(ascendingNumbers(placed), ordered)) {
      throw new Error('A number-order response must place every number once');
    }
    return sameEntries(placed, ordered);
  },

  'decimal-input': ({ expected, requiredScale }, { written }, policy) => {
    // Text that does not parse throws instead of counting as a wrong answer.
    const answer = parseDecimal(written);
    if (!answer) throw new Error('Incomplete or invalid decimal response');
    // Only MATHEMATICALLY_EQUIVALENT compares by value here; every other policy, IRREDUCIBLE
    // included, compares representations.
    const matches = policy === 'MATHEMATICALLY_EQUIVALENT' ? decimalsEquivalent : decimalRepresentationsEqual;
    // The scale is an extra demand under either comparison. Testing against undefined keeps a
    // required scale of 0 in force.
    return matches(answer, expected) && (requiredScale === undefined || answer.scale === requiredScale);
  },

  'fraction-input': ({ expected }, { numerator, denominator }, policy) => {
    // Compared with null and not by truthiness, because a numerator of 0 is a complete answer.
    if (numerator === null || denominator === null) throw new Error('Incomplete fraction response');
    return fractionMatches({ numerator, denominator }, expected, policy);
  },

  'mixed-number-input': ({ expected }, { whole, numerator, denominator }, policy) => {
    if (whole === null || numerator === null || denominator === null) {
      throw new Error('Incomplete mixed number response');
    }
    return mixedNumberMatches({ whole, numerator, denominator }, expected, policy);
  },

  'fraction-select': ({ visual, target }, { selectedPartIndexes }) => {
    // This must come before the count below: a repeated index would inflate the length and could
    // make a wrong picture look right.
    if (!areDistinctPositions(selectedPartIndexes, visualTotal(visual))) {
      throw new Error('Invalid selected part indexes');
    }
    // Which parts are chosen does not matter, only how many. For a target of 3/4, the indexes 0,
    // 2, 3 are as good as 0, 1, 2.
    return selectedPartIndexes.length === target.numerator;
  },

  'equivalent-fraction-missing-value': ({ expected }, { value }) => {
    if (value === null) throw new Error('Incomplete equivalent fraction response');
    return value === expected;
  },

  'decimal-line-placement': ({ expected }, { positions }) => {
    // Positions are matched to targets by index, so 7, 3 is wrong where 3, 7 is expected.
    if (!arePlacedPositions(positions)) throw new Error('Invalid decimal-line response');
    return sameEntries(positions, expected);
  },
};

function choseCorrectOption(
  { options, correctOptionId }: ExerciseOf<'multiple-choice'>,
  { optionId, optionIds }: ResponseOf<'multiple-choice'>,
): boolean {
  // Even an empty optionIds array is refused, since an array is truthy whatever its length.
  if (optionIds) throw new Error('Single-choice response requires one option');
  if (!options.some(({ id }) => id === optionId)) throw new Error('Unknown exercise option');
  return optionId === correctOptionId;
}

function choseCorrectSet(
  { options, correctOptionIds }: ExerciseOf<'multiple-choice'>,
  { optionIds }: ResponseOf<'multiple-choice'>,
): boolean {
  if (!optionIds?.length) throw new Error('Incomplete multiple-choice response');
  if (!correctOptionIds?.length) throw new Error('Multiple-choice exercise requires correct options');
  // The comparison at the end relies on distinct ids. Without this check, choosing a, a where a, b
  // is right would have the right length and only correct members, and would pass.
  if (new Set(optionIds).size < optionIds.length) throw new Error('Duplicate exercise options');
  if (!optionIds.every((chosen) => options.some(({ id }) => id === chosen))) throw new Error('Unknown exercise option');
  // Equal length plus inclusion means equal sets, in whatever order the options were chosen.
  return optionIds.length === correctOptionIds.length && optionIds.every((chosen) => correctOptionIds.includes(chosen));
}

/**
 * Compares position by position with strict equality, so callers that want to ignore order must
 * sort both sides first.
 */
function sameEntries(a: readonly unknown[], b: readonly unknown[]): boolean {
  return a.length === b.length && a.every((entry, index) => entry === b[index]);
}
