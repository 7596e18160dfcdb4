/*
 * Answers generated division exercises from what stands on the screen and checks that this agrees
 * with the answer they store. Shown texts become exact ratios of bigints, are calculated with, and
 * are written back as decimals with a comma, so no rounding of floating point numbers can hide a
 * fault. The solver and the option rule go to a FaultList, whose collected faults must be empty at
 * the end. Practices are drawn from fixed seeds, so a failure can be repeated. The other tests pin
 * down exact options, component lists, limits, the make-up of the lesson's practices and the
 * guided answers.
 */
import { describe, expect, test } from 'vitest';
import type { DecimalDivisionModel } from '../../core/checks/decimal-division-rules';
import { exactValue, over, type Ratio, ratio, same, times } from '../../core/making/exact-fixtures';
import { type AnswerRule, FaultList, optionText, type Solver } from '../../core/making/practice-fixtures';
import { formatDecimal, parseDecimal } from '../../core/numbers/exact-decimal';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';
import type { Exercise, ExerciseOption, ExerciseResponse } from '../../core/record/exercise';
import { evaluate } from '../../core/record/exercise-evaluation';
import {
  buildDecimalDivision,
  decimalDivisorComponents,
  generateDecimalDivisionPractice,
  quotientComponents,
} from './decimal-division';
import {
  guidedDecimalComparison,
  guidedDecimalFractionChoice,
  guidedDecimalLocation,
  guidedDecimalPlaceValueBuild,
  guidedEquivalentDivision,
  guidedNaturalDivision,
} from './division-guided';
import { assessmentExercises, decimalPractice, divisionStories, naturalPractice } from './division-lesson';

// How a child answers each kind of question, from what stands on the screen.

/** Dividend and divisor as written. */
function shownDivision({ decimalDivisionPresentation: shown }: Exercise): [string, string] {
  return shown ? [formatDecimal(shown.dividend), formatDecimal(shown.divisor)] : ['', ''];
}

/**
 * Divides the two shown numbers independently of the expected quotient stored in the exercise, so
 * a wrong stored quotient comes to light.
 */
const divides: Solver = (exercise) => {
  const [dividend, divisor] = shownDivision(exercise).map(exact) as [Ratio, Ratio];
  return { type: 'decimal-input', written: written(over(dividend, divisor)) };
};

/** The first power of ten that leaves no comma in the divisor, for both numbers. */
const makesDivisorNatural: AnswerRule = (option, exercise) => {
  const [dividend, divisor] = shownDivision(exercise).map(exact) as [Ratio, Ratio];
  // A bottom of 1 means that the product is whole. For 0,34, times 10 gives 17/5 and times 100
  // gives 34/1, so 100 is found first. The powers must stay in rising order, or find would not
  // return the smallest.
  const power = [10, 100, 1000].map((each) => ratio(each)).find((each) => times(divisor, each).bottom === 1n);
  const [newDividend, newDivisor] = option.split(' : ').map(exact) as [Ratio, Ratio];
  // Both numbers must have been multiplied by that power. This refuses 69,36 : 3,4 for 6,936 :
  // 0,34, although its quotient is the same.
  return power !== undefined && same(newDividend, times(dividend, power)) && same(newDivisor, times(divisor, power));
};

function exact(text: string): Ratio {
  // The divisions here have positive numbers, so -1 for a text that cannot be read does not match
  // a right value.
  return exactValue(text) ?? ratio(-1);
}

/** A quotient of at most three places, as a child writes it. */
function written({ top, bottom }: Ratio): string {
  // Division of bigints cuts off whatever follows the third place, so a longer quotient would come
  // out too small.
  const thousandths = (top * 1000n) / bottom;
  // Padding keeps zeros after the comma: 28 thousandths become 0,028. The pattern then removes
  // zeros at the end, and the comma with them if nothing else follows. 10,000 becomes 10, because
  // the comma protects the zero of the whole part.
  return `${thousandths / 1000n},${String(thousandths % 1000n).padStart(3, '0')}`.replace(/,?0+$/, '');
}

/**
 * The order matters: the lesson tests below take these names apart by position.
 */
const models = ['divide_decimal_by_natural', 'transform_decimal_division', 'divide_decimal_by_decimal'] as const;

test.each(models)('%s: every question has one right answer', (model) => {
  const faults = Array.from({ length: 200 }, (_, seed) => {
    const list = new FaultList();
    // Six exercises are enough to meet each of the four quotient categories and, for decimal
    // divisors, each of the three exponents, since both advance with the index.
    for (const exercise of generateDecimalDivisionPractice(model, 6, { seed })) {
      list.look(exercise, { rule: makesDivisorNatural, solver: divides, again: seed < 20 });
    }
    return [...list.found];
  });
  // At most twenty faults are compared, which keeps the message of a failing run readable.
  expect(faults.flat().slice(0, 20)).toEqual([]);
});

/**
 * Bypasses the random draw, so that a test can choose its own numbers, including ones with zeros
 * at the end.
 */
function built(model: DecimalDivisionModel, dividend: string, divisor: string): Exercise {
  return buildDecimalDivision(model, 'id', { dividend: parseDecimal(dividend)!, divisor: parseDecimal(divisor)! });
}

describe('divisions', () => {
  test.each([
    ['4,8', '0,6', '48 : 6 | 48 : 0,6 | 4,8 : 6 | 480 : 6'],
    ['6,936', '0,34', '693,6 : 34 | 693,6 : 0,34 | 6,936 : 34 | 69,36 : 3,4'],
    ['0,28', '0,007', '280 : 7 | 280 : 0,007 | 0,28 : 7 | 28 : 0,7'],
    // The zero at the end of the divisor needs no power of ten.
    ['28,35', '8,10', '283,5 : 81 | 283,5 : 8,1 | 28,35 : 81 | 2835 : 81'],
  ])('%s : %s offers the comma moved in one number only', (dividend, divisor, texts) => {
    const exercise = built('transform_decimal_division', dividend, divisor);
    // The texts are compared in the order in which they are built, with the right one first. An
    // exercise of another type yields false here and fails.
    expect(exercise.type === 'multiple-choice' && exercise.options.map(optionText).join(' | ')).toBe(texts);
  });

  test('the quotient has no zeros at its end', () => {
    // 313,50 : 2 is 156,75, that is 15675 hundredths.
    expect(built('divide_decimal_by_natural', '313,50', '2')).toMatchObject({
      expected: { coefficient: 15675, scale: 2 },
    });
    // One third has no finite decimal form, so building must fail instead of storing a rounded
    // quotient.
    expect(() => built('divide_decimal_by_natural', '1,0', '3')).toThrow('finite exact quotient');
  });
});

test('a practice of twenty finds different divisions even where there are few', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const practice = generateDecimalDivisionPractice('divide_decimal_by_natural', 20, { seed });
    // Rewriting the numbers drops zeros at their end, so 21,0 : 2 and 21,00 : 2 count as one
    // question. Quotients above ten are the scarcest: 10,5 and 11,5 with divisors 2, 4 and 5 make
    // six divisions, and twenty questions need five of them.
    const questions = practice.map((exercise) =>
      shownDivision(exercise)
        .map((text) => written(exact(text)))
        .join(),
    );
    expect(new Set(questions).size).toBe(20);
  }
  expect(() => generateDecimalDivisionPractice('divide_decimal_by_natural', 21, {})).toThrow('Expected 1–20 decimal');
});

test('divisors and quotients are listed without zeros at their end', () => {
  const texts = (decimals: readonly ExactDecimal[]) => decimals.map(formatDecimal);
  const divisors = texts(decimalDivisorComponents(1));
  // From 1 to 99 tenths there are 99 numbers, and leaving out the nine multiples of ten leaves 90.
  // So 0,9 is followed by 1,1.
  expect([divisors.length, divisors[8], divisors[9], divisors.at(-1)]).toEqual([90, '0,9', '1,1', '9,9']);
  expect(() => decimalDivisorComponents(4)).toThrow('Unsupported divisor exponent');
  const quotients = texts(quotientComponents(1));
  // First come the whole numbers 1 to 99, where 10 is kept, then 900 numbers with one decimal
  // place, starting at 0,1: 999 together.
  expect([quotients.length, quotients[9], quotients[99], quotients.at(-1)]).toEqual([999, '10', '0,1', '99,9']);
  expect(() => quotientComponents(4)).toThrow('Unsupported quotient component scale');
});

describe('stories', () => {
  /** What is divided, and by what. */
  const told = [
    /Una cinta de (?<total>\S+) m se corta en trozos de (?<known>\S+) m\. ¿Cuántos trozos/,
    /Se envasan (?<total>\S+) L de jugo en pomos de (?<known>\S+) L\. ¿Cuántos pomos/,
    /1 kg de tomate cuesta \$(?<known>\d+,\d\d)\. Si pagas \$(?<total>\d+,\d\d), ¿cuántos kilogramos/,
    /compras (?<known>\S+) kg de tomate por \$(?<total>\d+,\d\d)\. ¿Cuánto cuesta 1 kg\?/,
    /echa (?<known>\S+) L de agua por minuto\. ¿Cuántos minutos tarda en echar (?<total>\S+) L\?/,
    /echa (?<total>\S+) L de agua en (?<known>\S+) minutos\. ¿Cuántos litros echa por minuto\?/,
  ];

  test('each is told in six ways and has one right answer', () => {
    const list = new FaultList();
    const seen = new Set<number>();
    for (let seed = 0; seed < 200; seed += 1) {
      for (const exercise of divisionStories(2, seededRandom(seed * 7919))) {
        // A story that fits no pattern gives -1, which lands in the set and makes the last
        // expectation fail.
        const way = told.findIndex((pattern) => pattern.test(exercise.prompt));
        const { total = '', known = '' } = told[way]?.exec(exercise.prompt)?.groups ?? {};
        seen.add(way);
        list.look(exercise, {
          solver: () => ({ type: 'decimal-input', written: written(over(exact(total), exact(known))) }),
          again: seed < 20,
        });
      }
    }
    expect([...list.found]).toEqual([]);
    // Sorting without a comparer goes by text, which is right for single digits.
    expect([...seen].sort()).toEqual([0, 1, 2, 3, 4, 5]);
  });
});

describe('the lesson', () => {
  const kinds = (exercises: readonly Exercise[]) => exercises.map(({ generation }) => generation?.generatorId);
  // Taken by position, so this must follow the order of the models list.
  const [byNatural, transform, byDecimal] = models;

  test('its practices end with other questions', () => {
    // All these practices draw from one source. Only the generator ids are compared, so the
    // numbers drawn do not matter.
    const random = seededRandom(1);
    expect(kinds(naturalPractice(2, random))).toEqual([byNatural, byNatural]);
    expect(kinds(naturalPractice(3, random))).toEqual([byNatural, byNatural, 'fraction_to_decimal']);
    expect(kinds(decimalPractice(7, random))).toEqual([
      ...[transform, transform, transform, byDecimal, byDecimal],
      'decimal_division_story.ribbon',
      'decimal_division_story.market',
    ]);
    expect(naturalPractice(0, random)).toEqual([]);
    expect(kinds(assessmentExercises())).toEqual([
      ...[byNatural, byNatural, transform, byDecimal],
      'decimal_division_story.market',
    ]);
  });

  test.each([
    [guidedNaturalDivision, '3,12'],
    [guidedEquivalentDivision, '48 : 6'],
    [guidedDecimalFractionChoice, '0,028'],
    [guidedDecimalPlaceValueBuild, '2,058'],
    [guidedDecimalLocation, '0,35'],
    [guidedDecimalComparison, '0,4'],
  ])('%o is answered with %s', (guided, answer) => {
    const exercise = guided();
    const isAnswer = (option: ExerciseOption) => optionText(option) === answer;
    // The answer is looked up by its text, not by its id. If no option shows that text, the
    // response carries null and names no option.
    const response: ExerciseResponse =
      exercise.type === 'multiple-choice'
        ? { type: 'multiple-choice', optionId: exercise.options.find(isAnswer)?.id ?? null }
        : { type: 'decimal-input', written: answer };
    expect(evaluate(exercise, response).correct).toBe(true);
  });
});
