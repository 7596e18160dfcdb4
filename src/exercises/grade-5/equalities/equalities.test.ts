/*
 * Checks the equalities lesson by solving again what each question shows. Statements are evaluated
 * with a value put in for x, and inequalities are compared by the natural numbers that satisfy
 * them. The rules feed a fault list over many seeded practices of each class. Other tests pin the
 * guided questions, the make-up of the assessment, the variety of questions and the level given to
 * carries and borrows.
 */
import { describe, expect, test } from 'vitest';
import { compared, exactValue } from '../../core/making/exact-fixtures';
import { type AnswerRule, FaultList, numbersIn, optionText } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { equalityAssessment, equalityClassPractice, guidedEqualities } from './equalities';
import { classDefinitions } from './equalities-ids';

/** Whether "x + 4 < 12" is true for a value of x. */
function holds(statement: string, x: string | number): boolean {
  // The capture group keeps the sign in the split result: "x + 4 < 12" with 7 gives "(7) + 4", "<"
  // and "12".
  const [left = '', sign = '', right = ''] = statement.replaceAll('x', `(${x})`).split(/ ([=<≤>≥]) /);
  const [first, second] = [exactValue(left), exactValue(right)];
  // A side that cannot be evaluated stops the test, where returning false would pass for a wrong
  // option.
  if (!first || !second) throw new Error(`No statement: ${statement}`);
  const order = compared(first, second);
  // An unlisted sign looks up undefined, so the statement counts as not true.
  return { '=': order === 0, '<': order < 0, '≤': order <= 0, '>': order > 0, '≥': order >= 0 }[sign] === true;
}

/** Beyond every limit that is asked about. */
const naturals = Array.from({ length: 30 }, (_, number) => number);
/**
 * Solutions by statement. The same inequalities return across many seeds, and each is worked out
 * once.
 */
const known = new Map<string, string>();

/**
 * Lists the solutions as text, so two statements can be compared as strings and a set can be
 * checked literally: "x < 3" gives "0; 1; 2".
 */
function solutions(statement: string): string {
  const found = known.get(statement) ?? naturals.filter((number) => holds(statement, number)).join('; ');
  known.set(statement, found);
  return found;
}

const fits: AnswerRule = (option, { description = '' }) => holds(description, option);
/**
 * Compares solutions and not wording. For 2 · x + 4 < 14, "x < 5" fits, while "x ≤ 5" also admits
 * 5 and fails.
 */
const hasEqualSolutions: AnswerRule = (option, { description = '' }) => solutions(option) === solutions(description);

/**
 * Keyed by generator id. Plain additions, plain subtractions and parentheses have no entry, so for
 * them the rule passed on is undefined.
 */
const rules: Record<string, AnswerRule> = {
  // a − b = c holds when c + b = a does.
  grade5_check_subtraction: (option, { description = '' }) => {
    // For 819 − 115 = 704 the option must read 704, 115, 819 in this order, so the addends may not
    // change places.
    const [a, b, c] = numbersIn(description);
    return numbersIn(option).join() === [c, b, a].join();
  },
  grade5_add_subtract_story: (option, { prompt }) => {
    const [before, more, less] = numbersIn(prompt) as [number, number, number];
    return Number(option) === before + more - less;
  },
  grade5_missing_addend: fits,
  grade5_missing_minuend: fits,
  grade5_missing_subtrahend: fits,
  grade5_two_step_equation: fits,
  grade5_check_inequality_value: fits,
  // Compares the whole text, braces and separators included, so it also fixes the format made by
  // numberSet.
  grade5_inequality_set: (option, { description = '' }) => option === `{${solutions(description)}}`,
  grade5_additive_inequality: hasEqualSolutions,
  grade5_subtractive_inequality: hasEqualSolutions,
  grade5_two_step_inequality: hasEqualSolutions,
};

test.each(classDefinitions)('every exercise of $id has one right answer', ({ id }) => {
  // A set, so a fault that recurs under many seeds is reported once.
  const found = new Set<string>();
  for (let seed = 0; seed < 200; seed += 1) {
    // Practices share ids: a model's question is called by its turn.
    const faults = new FaultList();
    for (const exercise of equalityClassPractice(id, 20, seededRandom(`equalities-${seed}`))) {
      // Only the first 20 of the 200 seeds ask for the additional check.
      faults.look(exercise, { rule: rules[exercise.generation?.generatorId ?? ''], again: seed < 20 });
    }
    for (const fault of faults.found) found.add(fault);
  }
  expect([...found]).toEqual([]);
});

test('questions with other numbers count as other questions', () => {
  const keys = classDefinitions.flatMap(({ id }) =>
    equalityClassPractice(id, 20, seededRandom(5)).map(exerciseRepetitionKey),
  );
  // Three classes of 20 make 60 questions, so at most four may repeat an earlier key.
  expect(new Set(keys).size).toBeGreaterThan(55);
});

/** What it shows, and its options with the right one first. */
function seen(exercise: Exercise) {
  const { description, options } = exercise as MultipleChoiceExercise;
  // Sorts a copy, which leaves the exercise itself as it was.
  return [description, ...[...options].sort((a, b) => a.id.localeCompare(b.id)).map(optionText)];
}

describe('the lesson', () => {
  test('explains with the same three questions on every phone', () => {
    // Fixed texts: a change in the seed, in the order of draws or in the ranges of these models
    // shows up here.
    const { guidedSubtractionCheck, guidedMissingNumber, guidedSolutionSet } = guidedEqualities();
    expect([guidedSubtractionCheck, guidedMissingNumber, guidedSolutionSet].map(seen)).toEqual([
      ['819 − 115 = 704', '704 + 115 = 819', '819 + 115 = 934', '704 + 819 = 1 523', '704 + 100 = 804'],
      ['x + 165 = 200', '35', '200', '165', '45'],
      ['x < 3', '{0; 1; 2}', '{0; 1; 2; 3}', '{1; 2}', '{0; 1; 2; 3; 4}'],
    ]);
    // The id ends in the model and the turn it was built with.
    expect(guidedMissingNumber.id).toMatch(/\/grade5_missing_addend\/20$/);
  });

  test('ends with six questions from all its classes', () => {
    const exercises = equalityAssessment(seededRandom(1));
    expect(exercises.map(({ help }) => help?.explanation.stepId)).toEqual([
      'check-and-parentheses',
      'check-and-parentheses',
      'missing-number',
      'missing-number',
      'values-that-work',
      'inequality-boundary',
    ]);
    // The assessment builds with turn 30. It is even, which gives "<" and not "≤", and divisible
    // by 3, which gives the factor 2 on the next line.
    expect(exercises[4]?.description).toMatch(/^x < \d$/);
    expect(exercises[5]?.description).toMatch(/^2 · x \+ 4 < \d+$/);
  });
});

test.each([
  [0, 1],
  [1, 2],
  [2, 3],
])('an addition or subtraction that crosses %i orders has level %i', (crossings, level) => {
  const levels = new Set<unknown>();
  for (let seed = 0; seed < 30; seed += 1) {
    for (const { generation, description = '' } of equalityClassPractice('add-and-subtract', 20, seededRandom(seed))) {
      const [a, b] = numbersIn(description) as [number, number];
      // A subtraction is read as the sum that undoes it: 812 − 345 becomes 467 + 345, whose
      // carries are the borrows of the subtraction. Other models yield undefined and are skipped.
      const sum = { grade5_natural_addition: [a, b], grade5_natural_subtraction: [a - b, b] }[
        generation?.generatorId ?? ''
      ];
      // Two or more crossings count as one group, so three carries must have the same level as
      // two.
      if (sum && Math.min(2, carries(sum[0]!, sum[1]!)) === crossings) levels.add(generation?.params.difficultyLevel);
    }
  }
  // Exactly one level may turn up. An empty set fails too, so the seeds must produce at least one
  // such question.
  expect([...levels]).toEqual([level]);
});

/** In a sum, the digits lose 9 with every carry. */
function carries(a: number, b: number): number {
  // For 185 + 17 = 202 the digit sums are 14, 8 and 4, and (14 + 8 − 4) / 9 gives 2 carries.
  const digitSum = (number: number) => [...String(number)].reduce((sum, digit) => sum + Number(digit), 0);
  return (digitSum(a) + digitSum(b) - digitSum(a + b)) / 9;
}
