/*
 * Checks the generated exercises by working out each answer again from what the learner sees.
 * Small readers turn order names, sums, Spanish number words and highlighted digits into numbers,
 * and a table of rules, keyed by model id, uses them to say whether an option is right. faultsOf
 * runs a list of exercises through that table and returns what is wrong with them. Around this,
 * other tests fix exact texts for seeded or extreme random sources, and the errors that bad
 * arguments and configurations must raise.
 */
import { expect, test } from 'vitest';
import { grade5GroupTensConfig } from '../../core/editorial/grade-5-exercise-config';
import {
  type AnswerRule,
  comparesShown,
  FaultList,
  numbersIn,
  optionText,
  worth,
} from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise, MultipleChoiceExercise } from '../../core/record/exercise';
import { exerciseModelId } from '../../core/record/exercise-model';
import { composeNumber, powerOfTen } from './composition';
import { decimalAssessment, decimalClassPractice, guidedDecimals } from './decimal-system';
import { classDefinitions } from './decimal-system-ids';
import { createGroupTensModel } from './group-tens';
import { numberPatternForCase } from './number-patterns';

import {
  classPracticeExercises,
  generateOrderClassExercise,
  generatePlaceValueExercises,
  placeValueExercise,
} from './place-value';

/**
 * What a rule gets to see of an exercise besides the option, taken from the signature of
 * AnswerRule so that both stay in step.
 */
type Shown = Parameters<AnswerRule>[1];

/** What one of "decenas de millar", "millones" or "unidad" is worth. */
function sizeOf(name: string): number {
  // The place inside a class; the patterns below give the class itself. "decenas de millar" is 10
  // · 1000, and a name such as "millones" counts as 1 · 10⁶.
  const place = name.startsWith('decena') ? 10 : name.startsWith('centena') ? 100 : 1;
  // The first match wins, so "millares de millones" has to come before "millones" and "millar",
  // which it also contains. A name that matches none belongs to the units.
  const sizes = [
    [/millar(es)? de millones/, 10 ** 9],
    [/bill/, 10 ** 12],
    [/millón|millones/, 10 ** 6],
    [/millar/, 1000],
  ] as const;
  return place * (sizes.find(([pattern]) => pattern.test(name))?.[1] ?? 1);
}

/** "45 centenas y 1 decena", "3 millones + 20 unidades". */
function sumOf(parts: string): number {
  // "45 centenas y 1 decena" splits into 45 · 100 and 1 · 10, together 4510. Spaces inside a count
  // are removed before it is read.
  return parts
    .split(/ y | \+ /)
    .map((part) => /^([\d ]+) (\D+)$/.exec(part) ?? [])
    .reduce((sum, [, count = '', name = '']) => sum + Number(count.replaceAll(' ', '')) * sizeOf(name), 0);
}

/** Reads Spanish number words, from left to right. */
function readWords(text: string): number {
  // The position gives the value, here and in the two lists below: these run from 1 to 29, the
  // tens start at 30 and the hundreds at 100. A word moved or left out would shift all that
  // follow.
  const words =
    'uno dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince dieciséis diecisiete dieciocho diecinueve veinte veintiuno veintidós veintitrés veinticuatro veinticinco veintiséis veintisiete veintiocho veintinueve'.split(
      ' ',
    );
  const tens = 'treinta cuarenta cincuenta sesenta setenta ochenta noventa'.split(' ');
  const hundreds =
    'ciento doscientos trescientos cuatrocientos quinientos seiscientos setecientos ochocientos novecientos'.split(' ');
  // Adds the shortened forms used before a noun or "mil", and "y", which adds nothing but must be
  // known.
  const values = new Map([
    ...words.map((word, index): [string, number] => [word, index + 1]),
    ...tens.map((word, index): [string, number] => [word, 10 * (index + 3)]),
    ...hundreds.map((word, index): [string, number] => [word, 100 * (index + 1)]),
    ['un', 1],
    ['veintiún', 21],
    ['cien', 100],
    ['y', 0],
  ]);
  // "veintiséis millones trescientos cinco mil cuatrocientos diez": 26 moves to the total as 26
  // 000 000, 305 becomes 305 000 at "mil", and 410 is left over, which gives 26 305 410.
  let [total, sinceMillions, sinceThousands] = [0, 0, 0];
  for (const word of text.split(/\s/)) {
    // "mil" with no number before it means one thousand, hence the 1.
    if (word === 'mil') [sinceMillions, sinceThousands] = [sinceMillions + 1000 * (sinceThousands || 1), 0];
    else if (/^mill/.test(word)) {
      // Takes in the thousands too, so "dos mil tres millones" is 2003 millions.
      total += 10 ** 6 * (sinceMillions + sinceThousands);
      [sinceMillions, sinceThousands] = [0, 0];
    } else sinceThousands += values.get(word) ?? Number.NaN;
  }
  return total + sinceMillions + sinceThousands;
}

/** Each highlighted digit with its place, 0 for the units. */
function highlighted({ numberPresentation }: Shown) {
  const { digits = '', highlightedIndexes = [] } = numberPresentation ?? {};
  // Indexes count from the left and places from the right: in 6283641, index 3 is the digit 3 at
  // place 3, worth 3000.
  return highlightedIndexes.map((index) => ({ digit: Number(digits[index]), place: digits.length - 1 - index }));
}

/**
 * Each rule judges one option on its own and takes nothing from the generator's idea of the right
 * one. A model without an entry, such as grade5_order_numbers, is looked at with no rule.
 */
const rules: Record<string, AnswerRule> = {
  grade5_group_tens: (option, { description = '' }) => sumOf(option) === sumOf(description),
  grade5_compose_number: (option, { description = '' }) => worth(option) === sumOf(description),
  // Several digits may be highlighted, and the value of any one of them counts as right.
  decimal_place_value: (option, shown) =>
    highlighted(shown).some(({ digit, place }) => worth(option) === digit * 10 ** place),
  decimal_order: (option, shown) => sizeOf(option) === 10 ** highlighted(shown)[0]!.place,
  // The first number in "10 elevado a 5" is the base, so the exponent is at index 1.
  grade5_power_of_ten: (option, { description = '' }) => worth(option) === 10 ** numbersIn(description)[1]!,

  // The question goes both ways: options in digits are compared with a description in words, and
  // options in words with a description in digits.
  grade5_read_large_number: (option, { description = '' }) =>
    /\d/.test(option) ? worth(option) === readWords(description) : worth(description) === readWords(option),
  // Three places make a class: place 7 gives 1000², the size of "millones".
  grade5_identify_class: (option, shown) => sizeOf(option) === 1000 ** Math.floor(highlighted(shown)[0]!.place / 3),

  grade5_compare_numbers: comparesShown,
  grade5_neighbors: (option, { description }) => {
    const number = Number(worth(description ?? ''));
    // For 500 the option must hold 499 and 501, in that order.
    return numbersIn(option).join() === `${number - 1},${number + 1}`;
  },
  /** One distance between the terms, one factor, or twice the term and one more number. */
  grade5_number_pattern: (option, { description = '' }) => {
    // The option is put in place of the question mark, so one check serves a gap inside the row as
    // well as at its end.
    const terms = numbersIn(description.replace('?', option));
    const pairs = terms.slice(1).map((term, index) => [terms[index]!, term] as const);
    // 90, 95, 100, 105 keeps the difference 5; 8, 4, 2, 1 keeps the ratio 0.5; 3, 7, 15, 31 keeps
    // 1 beyond the double. Equal ratios divide to the same floating-point value, so the Set can
    // compare them exactly.
    const changes = [pairs.map(([a, b]) => b - a), pairs.map(([a, b]) => b / a), pairs.map(([a, b]) => b - 2 * a)];
    return changes.some((steps) => new Set(steps).size === 1);
  },
};

/** Ids repeat from one practice to the next, and never within one. */
function faultsOf(exercises: readonly Exercise[], again = false): string[] {
  // One list for the whole practice, so that exercises can be compared with each other as well as
  // judged singly.
  const list = new FaultList();
  for (const exercise of exercises) list.look(exercise, { rule: rules[exerciseModelId(exercise) ?? ''], again });
  return [...list.found];
}

test.each(classDefinitions)('every exercise of $id has one right answer, or all that it asks for', ({ id }) => {
  // A set, because the same fault can turn up under many of the 200 seeds. Each seed asks for 20
  // exercises, 4000 for a class.
  const faults = new Set<string>();
  for (let seed = 0; seed < 200; seed += 1) {
    for (const fault of faultsOf(decimalClassPractice(id, 20, seededRandom(`${id} ${seed}`)), seed < 10))
      faults.add(fault);
  }
  // Cut to 20 so that a failure stays readable.
  expect([...faults].slice(0, 20)).toEqual([]);
});

test('the names of orders are asked in every class, from the units to the billions', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const random = seededRandom(seed);
    const byClass = [0, 1, 2, 3, 4].map((orderClass) => generateOrderClassExercise(orderClass, random));
    expect(faultsOf([...byClass, ...classPracticeExercises('read-large-numbers', random)])).toEqual([]);
    // The digit highlighted must lie in the class that was asked for: class 4 covers places 12 to
    // 14.
    expect(byClass.map((exercise) => Math.floor(highlighted(exercise)[0]!.place / 3))).toEqual([0, 1, 2, 3, 4]);
  }
});

/** What it shows, and its options with the right one first. */
function seen(exercise: Exercise) {
  const { description, options } = exercise as MultipleChoiceExercise;
  // Sorting by id makes the result independent of where the options were placed. A comparison
  // comes out as "<", ">", "=", whichever is right.
  return [description, ...[...options].sort((a, b) => a.id.localeCompare(b.id)).map(optionText)];
}

test('the lesson explains with the same questions on every phone', () => {
  // The three named questions are compared word for word; those left in onPlaces are only judged
  // by the rules.
  const { guidedGrouping, guidedReading, guidedComparison, ...onPlaces } = guidedDecimals();
  // These texts hang on a fixed seed and on one random source shared by the three questions in
  // turn. One more draw in an earlier model changes the later ones.
  expect([guidedGrouping, guidedReading, guidedComparison].map(seen)).toEqual([
    [
      '451 decenas de millar',
      '45 centenas de millar y 1 decena de millar',
      '46 centenas de millar y 1 decena de millar',
      '44 centenas de millar y 1 decena de millar',
      '45 centenas de millar y 2 decenas de millar',
    ],
    [
      '26 305 410',
      'veintiséis millones trescientos cinco mil cuatrocientos diez',
      'dieciséis millones trescientos cinco mil cuatrocientos diez',
      'treinta y seis millones trescientos cinco mil cuatrocientos diez',
      'sesenta y dos millones trescientos cinco mil cuatrocientos diez',
    ],
    ['28 975 287 __ 27 975 287', '<', '>', '='],
  ]);
  expect(guidedReading.generation?.params.context).toBe('Granos de arroz de un almacén');
  expect(faultsOf(Object.values(onPlaces))).toEqual([]);
});

test('the lesson ends with six questions, from the value of a digit to an order of numbers', () => {
  const exercises = decimalAssessment(seededRandom(1));
  expect(exercises.map((exercise) => exerciseModelId(exercise))).toEqual([
    'decimal_place_value',
    'grade5_group_tens',
    'grade5_read_large_number',
    'grade5_power_of_ten',
    'grade5_compare_numbers',
    'grade5_order_numbers',
  ]);
  expect(faultsOf(exercises)).toEqual([]);
});

/**
 * Random sources held at the two ends. The upper one is just under 1, because Math.random does not
 * reach 1.
 */
const least = () => 0;
const most = () => 0.999;

test.each([
  [composeNumber(0, least), ['1 centena + 1 decena + 1 unidad', '111', '211', '121', '101']],
  [powerOfTen(0, least), ['10 elevado a 1', '10', '100', '1', '1 000']],
  [powerOfTen(0, most), ['10 elevado a 9', '1 000 000 000', '100 000 000', '10 000 000', '1 000 000']],
  [numberPatternForCase('subtract-fixed-next', 0, most), ['95 · 90 · 85 · ?', '80', '85', '79', '90']],
  [numberPatternForCase('add-crossing-interior', 0, least), ['90 · 95 · ? · 105', '100', '95', '101', '105']],
  [numberPatternForCase('divide-by-four-next', 0, least), ['8 · 4 · 2 · ?', '1', '2', '3', '4']],
])('at the ends of their ranges, too, numbers have the typical mistakes beside them', (exercise, shown) => {
  expect(seen(exercise)).toEqual(shown);
});

test('a practice asks about different numbers, and never about those of the lesson', () => {
  const digits = generatePlaceValueExercises(20, seededRandom(4)).map(
    ({ numberPresentation }) => numberPresentation?.digits,
  );
  // 20 generated numbers and 3 fixed ones make 23 only if no two are equal.
  expect(new Set([...digits, '3727514', '5555', '6283641']).size).toBe(23);
  // 6263641 has three sixes, where 6283641 has two.
  expect(() => placeValueExercise('6263641', 6, [3, 4])).toThrow('two target positions');
  // One six of 6283641 already stands at place 2, counted from the units as 0.
  expect(() => placeValueExercise('6283641', 6, [2, 4])).toThrow('four distinct choices');
});

/**
 * The expected messages below name units-to-tens-exact, so they need that case to be the first
 * configured.
 */
const [row] = grade5GroupTensConfig.cases;

// Each change is laid over the real configuration. The message is matched as a part of the error,
// so a shortened one is enough.
test.each([
  ['another model', { modelId: 'grade4_regroup_tens' }, 'Unexpected group-tens model: grade4_regroup_tens'],
  ['no case', { cases: [] }, 'No Excel-authorized grade5_group_tens cases'],
  ['a case twice', { cases: [row!, row!] }, 'Duplicate Excel-authorized grade5_group_tens case: units-to-tens-exact'],
  [
    'a case without a grouping',
    { cases: [{ ...row!, caseId: 'units-to-millions-exact' }] },
    'Unknown Excel-authorized',
  ],
  [
    'the question of another case',
    { cases: [{ ...row!, caseId: 'units-to-tens-with-remainder' }] },
    'Case/question mismatch',
  ],
  ['no condition', { cases: [{ ...row!, conditions: ' ' }] }, 'Missing conditions for Excel case: units-to-tens-exact'],
  [
    'a fourth level',
    { cases: [{ ...row!, level: 4 as never }] },
    'Invalid level for Excel case units-to-tens-exact: 4',
  ],
  ['no question', { questionTemplates: {} }, 'Missing or mismatched Excel question template'],
])('grouping by tens refuses a configuration with %s', (_, change, message) => {
  // The error must come when the model is made, before any exercise is asked of it.
  expect(() => createGroupTensModel({ ...grade5GroupTensConfig, ...change })).toThrow(message);
});
