/*
 * Answers generated questions a second time from what they display, and compares that with the
 * option marked as right. The rules work from the fraction or the digits on show, not from the
 * stored analysis. One sweep runs each model's rule over practices of 200 seeds and gathers the
 * faults in a list that must stay empty. The remaining tests pin exact option texts, the sizes of
 * the domains, the turns that categories take and the absence of repeats.
 */
import { describe, expect, test } from 'vitest';
import { exactValue, ratio, same } from '../../core/making/exact-fixtures';
import { type AnswerRule, FaultList, optionText } from '../../core/making/practice-fixtures';
import { periodDiscoveryText } from '../../core/numbers/rational-decimal-analysis';
import type { Exercise } from '../../core/record/exercise';
import { buildRationalDecimal, generateRationalDecimalPractice, type RationalDecimalModel } from './rational-decimals';
import { rationalDomains } from './rational-domain';

// How a child answers each kind of question, from what stands on the screen.

const rules: Record<RationalDecimalModel, AnswerRule> = {
  fraction_to_decimal: (option, exercise) => same(exactValue(option) ?? ratio(-1), ratio(...shownFraction(exercise))),

  /** Twenty zeros are enough for the division to end, if it ever does. */
  classify_decimal_result: (option, exercise) => {
    const [numerator, denominator] = shownFraction(exercise);
    // BigInt is needed because 10^20 is beyond the integers that a number holds exactly. For 1/8
    // the remainder is 0, so the decimal ends; for 1/3 it is 1, so it does not.
    const ends = (BigInt(numerator) * 10n ** 20n) % BigInt(denominator) === 0n;
    return option === (ends ? 'Finito' : 'Infinito periódico');
  },

  /** The shortest block that is there at least three times, up to the end of what is shown. */
  identify_period: (option, { periodicPresentation }) => {
    const digits = periodicPresentation ? periodDiscoveryText(periodicPresentation).replace(/.*,|…/g, '') : '';
    // Lengths are tried from short to long, so 3333 gives 3 before 33. For 1666 the match starts
    // after the 1, because the repeats must reach the end.
    const blocks = [1, 2, 3, 4].map((length) => new RegExp(`(\\d{${length}})\\1{2,}$`).exec(digits)?.[1]);
    return option === blocks.find((block) => block !== undefined);
  },
};

function shownFraction({ math }: Exercise): [number, number] {
  return math?.kind === 'fraction' ? [math.fraction.numerator, math.fraction.denominator] : [-1, 1];
}

test.each(Object.keys(rules) as RationalDecimalModel[])('%s: every question has one right answer', (model) => {
  const faults = Array.from({ length: 200 }, (_, seed) => {
    const list = new FaultList();
    for (const exercise of generateRationalDecimalPractice(model, 6, { seed })) {
      list.look(exercise, { rule: rules[model], again: seed < 20 });
    }
    return [...list.found];
  });
  // Twenty faults keep a failure message readable, and a single one is enough to fail.
  expect(faults.flat().slice(0, 20)).toEqual([]);
});

const options = (model: RationalDecimalModel, written: string) => {
  const [numerator = 0, denominator = 1] = written.split('/').map(Number);
  const exercise = buildRationalDecimal(model, 'id', { numerator, denominator });
  return exercise.type === 'multiple-choice' ? exercise.options.map(optionText).join(' | ') : '';
};

describe('options', () => {
  // The order of the options shows which candidates fell out. For 1/6, a last digit of 9 would
  // make 0,1(9), which equals 0,2 and ends, so the next one listed is 0,01(6).
  test.each([
    ['3/4', '0,75 | 0,075 | 7,5 | 0,76'],
    ['1/8', '0,125 | 1,25 | 0,126 | 0,124'],
    ['1/5', '0,2 | 0,02 | 2 | 0,3'],
    ['1/3', '0,(3) | 0,(4) | 0,(5) | 0,(6)'],
    ['1/6', '0,1(6) | 0,1(7) | 0,1(8) | 0,01(6)'],
    ['29/7', '4,(142857) | 4,(428571) | 4,(14285) | 4,(142858)'],
  ])('the decimal of %s', (fraction, texts) => {
    expect(options('fraction_to_decimal', fraction)).toBe(texts);
  });

  // For 5/202 the digits before the period are "0", and 02475 is too long for a compact block, so
  // the list goes on with 247.
  test.each([
    ['1/6', '6 | 16 | 7 | 8'],
    ['29/7', '142857 | 14285 | 142857142857 | 428571'],
    ['5/202', '2475 | 247 | 2476 | 2477'],
  ])('the period of %s', (fraction, texts) => {
    expect(options('identify_period', fraction)).toBe(texts);
  });

  test('a decimal that ends has no period', () => {
    expect(() => options('identify_period', '1/4')).toThrow('Identify period requires a periodic decimal');
  });
});

test('the domains hold every fraction with a short decimal', () => {
  const sizes = Object.values(rationalDomains).map((domain) => domain().all.length);
  // The sizes follow the order in which the models stand in rationalDomains.
  expect(sizes).toEqual([105, 26_720, 14_800]);
  expect(rationalDomains.fraction_to_decimal().groups.get('finite')?.[0]).toHaveLength(43);
});

test('categories take turns, and begin at the same one without a seed', () => {
  const variants = (random: () => number) =>
    generateRationalDecimalPractice('identify_period', 6, { key: 'a', random }).map(
      ({ generation }) => generation?.params.periodVariant,
    );
  // Six questions with six variants mean that no category returns before its turn.
  expect(new Set(variants(() => 0.3)).size).toBe(6);
  expect(variants(() => 0.3)).toEqual(variants(() => 0.7));
});

test('a practice of all the fractions that it may ask for never asks one twice', () => {
  // A source stuck at 0 keeps pointing at the first fraction on offer, so only the removal of
  // those already asked brings variety.
  const stuck = generateRationalDecimalPractice('fraction_to_decimal', 20, { random: () => 0 });
  expect(
    new Set(stuck.map(({ generation }) => `${generation?.params.coefficient}:${generation?.params.scale}`)).size,
  ).toBe(20);
});
