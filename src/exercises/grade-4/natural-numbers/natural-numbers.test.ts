/*
 * Generates practices and checks of the classes from many seeds and looks for faults in their
 * exercises. The rules written here work the answer out anew from what the learner reads, instead
 * of asking the generator for it. faultsOf finds the rule by the model of an exercise and returns
 * the faults as text, so a test passes when the list is empty. Fixed draws then pin down the wrong
 * options and their order, and the last test covers refused arguments.
 */
import { expect, test } from 'vitest';
import {
  type AnswerRule,
  comparesShown,
  FaultList,
  namesNeighbors,
  optionsAsMade,
  worth,
} from '../../core/making/practice-fixtures';
import { numberToSpanishWords } from '../../core/numbers/number-format';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { composeLarge, expandLarge, readLarge } from './large-numbers';
import { exerciseContentSignature, guidedNaturalExercises, naturalClassCheck } from './natural-lesson';
import { naturalClassPractice } from './natural-numbers';
import { classDefinitions } from './natural-numbers-ids';
import { sequence } from './order-sequences';
import { largeValueFiveDigits } from './powers-and-places';

/** The others show an expression that the option solves. */
const rules: Record<string, AnswerRule> = {
  grade4_regroup_tens: (option, { description = '' }) => worthOfParts(option) === worthOfParts(description),
  /** Whole groups: fewer units are left than one group takes. */
  grade4_equivalent_orders: (option, { description = '' }) => {
    const [groups = '', rest = ''] = option.split(' y ');
    // The last word of the first part, put after a 1, gives the size of one group: "34 decenas"
    // leads to "1 decenas". The rest must stay below it, or another group could be made.
    const groupSize = Number(worth(`1 ${groups.split(' ').at(-1)}`));
    return worthOfParts(option) === worthOfParts(description) && Number(worth(rest)) < groupSize;
  },
  grade4_place_value: isWorthOfMarkedDigit,
  grade4_compose_four_places: isSumOfParts,
  grade4_zero_placeholder: isSumOfParts,
  grade4_neighbors: namesNeighbors,
  grade4_compare_four_places: comparesShown,
  /** One distance between all terms, or one factor. */
  grade4_number_pattern: (option, { description = '' }) => {
    const terms = description
      .replace('?', option)
      .split(' · ')
      .map((term) => Number(worth(term)));
    // Pairs each term with the one before it: slice(1) shifts the list, so index points at the
    // predecessor.
    const pairs = terms.slice(1).map((term, index) => [terms[index]!, term] as const);
    // A set of size one means that all steps are equal. For 4 · 40 · 400 · 4 000 the differences
    // 36, 360 and 3 600 fail, but the factor is 10 each time, and one of the two is enough.
    return [pairs.map(([a, b]) => b - a), pairs.map(([a, b]) => b / a)].some((steps) => new Set(steps).size === 1);
  },
  grade4_large_place_value: isWorthOfMarkedDigit,
  grade4_read_large: (option, { description }) => numberToSpanishWords(String(worth(option))) === description,
  grade4_large_zeros: isSumOfParts,
  // Only the second line of the description is worked out; the first is passed over.
  grade4_compose_large: (option, { description = '' }) => worth(option) === worth(description.split('\n')[1] ?? ''),
  grade4_compare_large: comparesShown,
};

type Shown = Parameters<AnswerRule>[1];

function isWorthOfMarkedDigit(option: string, { numberPresentation }: Shown): boolean {
  const { digits = '', highlightedIndexes: [position = 0] = [] } = numberPresentation ?? {};
  // Keeps the marked digit and turns the digits after it into zeros: 34 567 with position 1 leaves
  // "4567", which becomes 4 000.
  return worth(option) === Number(digits.slice(position).replace(/(?<=.)./g, '0'));
}

function isSumOfParts(option: string, { description = '' }: Shown): boolean {
  return worth(option) === worthOfParts(description);
}

/** "5 millares, 3 decenas y 2 unidades" */
function worthOfParts(text: string): number | undefined {
  // Commas and " y " become plus signs, so that worth can add the parts up as one expression.
  return worth(text.replace(/, | y /g, ' + '));
}

const classIds = classDefinitions.map(({ id }) => id);

/** A practice of a class asks every model at least twice. */
const PRACTICES = 110;

test.each(classIds)('every exercise of %s has one right answer, in practice and in its check', (classId) => {
  const guided = new Set(Object.values(guidedNaturalExercises()).map(exerciseContentSignature));
  const faults = new Set<string>();
  for (let seed = 0; seed < PRACTICES; seed += 1) {
    // The class and the seed number make the random source, so a failure comes back on the next
    // run. Practice and check draw from it one after the other.
    const random = seededRandom(`${classId} ${seed}`);
    for (const fault of faultsOf(naturalClassPractice(classId, 20, random), seed < 10)) faults.add(fault);
    const check = naturalClassCheck(classId, random);
    for (const fault of faultsOf(check)) faults.add(fault);
    const questions = new Set([...guided, ...check.map(exerciseContentSignature)]);
    // Four new signatures must join the guided ones. A check question that equals a guided one, or
    // another of the same check, makes the set smaller.
    if (questions.size < guided.size + 4) faults.add('the check repeats a question');
    if (check.some(({ help }) => help)) faults.add('the check helps');
  }
  // Any fault fails the test; the cut to twenty only keeps the message readable.
  expect([...faults].slice(0, 20)).toEqual([]);
});

test('the lesson solves questions with one right answer', () => {
  expect(faultsOf(Object.values(guidedNaturalExercises()))).toEqual([]);
});

/** Ids repeat from one practice to the next, and never within one. */
function faultsOf(exercises: readonly Exercise[], again = false): string[] {
  const list = new FaultList();
  // A model without an entry in the rules is looked at with an undefined rule.
  for (const exercise of exercises) list.look(exercise, { rule: rules[exerciseModelId(exercise) ?? ''], again });
  return [...list.found];
}

// Each row holds a builder, its variant, the value that every draw returns, and the options with
// the right one first. For the last row the terms are 9 970, 9 980 and 9 990; the candidate 10 010
// is missing because it exceeds 10 000.
test.each([
  ['a group of units with a zero', readLarge, 0, 0, [120_042, 120_240, 120_402, 120_024]],
  ['a number with room for few mistakes', composeLarge, 2, 0, [101_111, 11_111, 110_111, 101_112]],
  ['equal digits that change places', expandLarge, 2, 0, [101_111, 110_111, 111_011, 111_101]],
  ['a digit of the thousands', largeValueFiveDigits, 0, 0, [2000, 200_000, 20_000, 2]],
  ['a digit of the ten thousands', largeValueFiveDigits, 1, 0, [20_000, 2000, 200, 2]],
  ['a sequence that ends at ten thousand', sequence, 20, 0.999, [10_000, 9990, 9991, 9999]],
] as const)('%s has the typical mistakes beside it', (_, build, variant, draw, numbers) => {
  expect(optionsAsMade(build(variant, () => draw)).map(worth)).toEqual(numbers);
});

test('an unknown class and an empty practice are refused', () => {
  expect(() => naturalClassPractice('length', 20)).toThrow('Unknown grade 4 class: length');
  expect(() => naturalClassCheck('length')).toThrow('Unknown grade 4 class: length');
  expect(() => naturalClassPractice(classIds[0]!, 0)).toThrow('Expected 1–20 exercises');
});
