/*
 * Checks the generated questions against a second, independent reading of Roman numerals, so that
 * an error in the shared numeral helpers cannot confirm itself. Each model id has a rule that
 * decides from the shown text whether an option is right, and `look` hands exercise and rule to a
 * `FaultList`, which must end up empty. Seeded draws cover practice and check of both classes, and
 * the guided exercises go through the same rules. The last two tests fix how many exercises a
 * practice gives and which wrong options the lowest draws produce. A new model needs its own entry
 * in `rules`.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, FaultList, numbersIn, worth } from '../../core/making/practice-fixtures';
import { type RandomSource, seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { exerciseRepetitionKey } from '../../core/record/exercise-repetition-key';
import { guidedRomanExercises, romanClassCheck, romanSubtractionClassCheck } from './roman-lesson';
import { romanClassPractice } from './roman-numerals';
import { classDefinitions } from './roman-numerals-ids';
import { additiveReading, combinedReading, numeralWriting, subtractiveReading } from './roman-reading';
import { romanCompletion } from './roman-rules';

// Numerals as a teacher reads them

const values: Record<string, number> = { I: 1, V: 5, X: 10, L: 50, C: 100, D: 500, M: 1000 };

/**
 * The pattern takes one decimal place after another: a nine, a four, or an optional five with up
 * to three ones. Every part may be empty, so the empty string has to be refused apart.
 */
const isProper = (numeral: string) =>
  numeral !== '' && /^M{0,3}(CM|CD|D?C{0,3})(XC|XL|L?X{0,3})(IX|IV|V?I{0,3})$/.test(numeral);

/**
 * A symbol smaller than the one after it counts as negative: XIX is 10 − 1 + 10 = 19. Order is not
 * judged, so VIIII gives 9 as well.
 */
function read(numeral: string): number {
  // An unknown letter becomes NaN, which spoils the sum and makes it equal to no number.
  const sizes = [...numeral].map((symbol) => values[symbol] ?? Number.NaN);
  return sizes.reduce((sum, size, place) => sum + (size < (sizes[place + 1] ?? 0) ? -size : size), 0);
}

const readsShown: AnswerRule = (option, { description = '' }) => worth(option) === read(description);

const rules: Record<string, AnswerRule> = {
  grade4_roman_symbol_value: readsShown,
  grade4_roman_additive_reading: readsShown,
  grade4_roman_subtractive_reading: readsShown,
  grade4_roman_addition_and_subtraction: readsShown,
  // Both conditions are needed: VIIII is worth 9 but is not proper, and XI is proper but not worth
  // 9.
  grade4_roman_numeral_writing: (option, { description = '' }) =>
    isProper(option) && read(option) === worth(description),
  grade4_roman_repetition_limit: (option, { description = '' }) =>
    option === ('IXCM'.includes(description) ? '3' : '1'),
  grade4_roman_validity: (option, { prompt }) => isProper(option) === prompt.includes('válida'),
  grade4_roman_completion: (option, { description = '', prompt }) => {
    // The whole run of boxes gives way to the option, so one missing symbol and two are handled
    // alike.
    const numeral = description.replace(/□+/, option);
    return isProper(numeral) && read(numeral) === numbersIn(prompt)[0];
  },
  grade4_roman_comparison: (sign, { description = '' }) => {
    // A side in figures is taken as a number, and otherwise read as a numeral. The split expects
    // single spaces, which `look` provides.
    const [left = 0, right = 0] = description.split(' □ ').map((side) => worth(side) ?? read(side));
    return { '<': left < right, '>': left > right, '=': left === right }[sign] === true;
  },
};

/**
 * Taken by position, so this test relies on the order of `classDefinitions`.
 */
const [discover, order] = classDefinitions.map(({ id }) => id) as [string, string];

test.each([
  [discover, romanClassCheck],
  [order, romanSubtractionClassCheck],
])('every exercise of %s has one right answer, in practice and in its check', (classId, checkOfClass) => {
  const list = new FaultList();
  for (let seed = 0; seed < 110; seed += 1) {
    const random = seededRandom(`${classId} ${seed}`);
    const practice = romanClassPractice(classId, 20, random);
    const questions = checkOfClass(random);
    // Twenty are asked for, but six models in two rounds give 12. Twelve different keys show that
    // no model fell short and nothing was repeated.
    expect(new Set(practice.map(exerciseRepetitionKey)).size).toBe(12);
    expect([questions.length, questions.some(({ help }) => help)]).toEqual([4, false]);
    for (const exercise of [...practice, ...questions]) look(list, exercise, seed < 10);
  }
  expect([...list.found, ...list.looks.tricks()]).toEqual([]);
});

test('the lesson solves questions with one right answer', () => {
  const list = new FaultList();
  for (const exercise of Object.values(guidedRomanExercises())) look(list, exercise);
  expect([...list.found]).toEqual([]);
});

/** The signs of a comparison stand apart from the numerals, by two spaces. */
function look(list: FaultList, exercise: Exercise, again = false): void {
  const { description = '' } = exercise;
  // Works on a copy, so the spacing of the exercise itself stays as generated.
  const shown = { ...exercise, description: description.replace(/ {2}/g, ' ') };
  list.look(shown, { rule: rules[exerciseModelId(exercise) ?? ''], again });
}

test('a practice asks each kind of question twice at most', () => {
  // Fractions are cut down, so 2.9 gives 2, and zero or a negative count gives none.
  const counts = [4, 2.9, 0, -1].map((count) => romanClassPractice(discover, count, seededRandom(1)).length);
  expect([...counts, romanClassPractice('length', 20).length]).toEqual([4, 2, 0, 0, 0]);
});

// With every draw at 0 the chapter number 12 comes up for additive reading: 2 lacks the X, 7 has V
// in its place, and 13 is a neighbour. For 74, 76 reads IV as a sum and 24 leaves out the L.
test.each([
  [additiveReading, ['12', '2', '7', '13']],
  [subtractiveReading, ['4', '5', '3', '14']],
  [combinedReading, ['74', '76', '24', '75']],
  [numeralWriting, ['XII', 'II', 'VII', 'XIII']],
  [(random: RandomSource) => romanCompletion(random, ['subtractive']), ['I', 'X', 'L', 'C']],
])('the lowest draws of %o show the typical mistakes', (model, choices) => {
  // Compared as sets, since the order of the choices depends on the shuffle.
  expect(new Set(model(() => 0).choices)).toEqual(new Set(choices));
});
