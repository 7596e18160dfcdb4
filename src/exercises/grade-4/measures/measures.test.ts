/*
 * Checks the measure exercises by working out each answer a second time, from the texts the
 * learner sees and not from the generator's own numbers. Amounts are turned into one small unit
 * for each kind of measure, so that options in different units can be compared. Each model has a
 * rule that says whether an option is right, and practiceFaults applies these rules to the
 * exercises of a class. Two further tests pin the empty result for an unknown class and the exact
 * guided questions.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, practiceFaults } from '../../core/making/practice-fixtures';
import { measureGuidedExercise, measureModels, measurePractice } from './measures';
import { measureClasses } from './measures-ids';

/** In millimetres, milligrams, seconds and centavos. */
const unitSizes: Readonly<Record<string, number>> = {
  ...{ mm: 1, milímetros: 1, cm: 10, centímetros: 10, m: 1000, metros: 1000, kilómetros: 1_000_000 },
  ...{ miligramos: 1, decigramos: 100, g: 1000, gramos: 1000, kg: 1e6, kilogramos: 1e6, toneladas: 1e9 },
  ...{ segundos: 1, minutos: 60, horas: 3600, días: 86_400, semanas: 604_800, meses: 2_628_000, años: 31_536_000 },
  ...{ centavos: 1, peso: 100, pesos: 100 },
};

/** "150 centavos" and "1 000 g". */
function sizeOf(amount: string): number {
  // The last space before the unit ends the number, so "1 000 g" splits into "1 000" and "g".
  const [, number = '', unit = ''] = amount.match(/^([\d ]+) (\D+)$/) ?? [];
  // An unknown unit, or a text that does not match, gives NaN. NaN equals nothing, so such an
  // option is not accepted as right.
  return Number(number.replaceAll(' ', '')) * (unitSizes[unit] ?? Number.NaN);
}

/** About as large as they are in life. */
const knownSizes: Readonly<Record<string, Readonly<Record<string, number>>>> = {
  length: { lápiz: 170, ciudades: 150_000_000, habitación: 4000, moneda: 2 },
  mass: { manzana: 150_000, persona: 60_000_000, camión: 8_000_000_000, lápiz: 6000 },
  time: { clase: 45 * 60, corta: 15, escolar: 10 * 2_628_000, película: 2 * 3600 },
};

/** The largest unit that fits in the thing at least once. */
function suits(kind: string): AnswerRule {
  return (option, { prompt, options }) => {
    // The last word before the question mark names the thing. An unknown word gives size 0, and
    // then no known unit fits.
    const size = knownSizes[kind]?.[prompt.match(/(\p{L}+)\?$/u)?.[1] ?? ''] ?? 0;
    const fitting = options.map(({ text = '' }) => unitSizes[text] ?? 0).filter((unit) => unit <= size);
    // For the pencil of 170 mm only "centímetros" (10) fits among 10, 1000 and 1 000 000, so it is
    // the one right option. With nothing fitting, Math.max() is -Infinity and no option passes.
    return unitSizes[option] === Math.max(...fitting);
  };
}

const equalsShown: AnswerRule = (option, { description = '' }) => sizeOf(option) === sizeOf(description);
/**
 * Equal sizes pass too, so two options tied for largest would both count as right.
 */
const isLargest: AnswerRule = (option, { options }) => options.every(({ text = '' }) => sizeOf(text) <= sizeOf(option));
/** In the smaller unit, what is left of one of the larger. */
const isRestOf =
  (whole: string): AnswerRule =>
  (option, { prompt }) =>
    sizeOf(option) === sizeOf(whole) - sizeOf(prompt.match(/\d+ (cm|g)(?! \+)/)?.[0] ?? '');

function minutesOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return 60 * hours + minutes;
}
const timesIn = (prompt: string) => (prompt.match(/\d+:\d\d/g) ?? []).map(minutesOf);

/**
 * The keys are the model names in measureModels, so a new model needs a rule here.
 */
const rules: Record<string, AnswerRule> = {
  length_unit: suits('length'),
  mass_unit: suits('mass'),
  time_unit: suits('time'),
  length_convert: equalsShown,
  mass_convert: equalsShown,
  time_convert: equalsShown,
  money_convert: equalsShown,
  length_compare: isLargest,
  mass_compare: isLargest,
  money_compare: isLargest,

  length_story: isRestOf('1 m'),
  mass_balance: isRestOf('1 kg'),
  // sizeOf counts time in seconds and the clock times are in minutes, hence the 60: from 10:00 to
  // 10:30 is 1800, the size of "30 minutos".
  time_duration: (option, { prompt }) => {
    const [start = 0, end = 0] = timesIn(prompt);
    return sizeOf(option) === 60 * (end - start);
  },
  time_clock: (option, { prompt }) => minutesOf(option) === timesIn(prompt)[0]! + 30,
  // Bills are in pesos and sizeOf counts centavos, hence the 100.
  money_compose: (option, { measureBills = [] }) =>
    sizeOf(option) === 100 * measureBills.reduce((sum, bill) => sum + bill, 0),
  // Relies on the prompt naming the cost before the money paid.
  money_change: (option, { prompt }) => {
    const [cost = 0, paid = 0] = numbersIn(prompt);
    return sizeOf(option) === 100 * (paid - cost);
  },
  money_sum: (option, { prompt }) => {
    const [first = 0, second = 0] = numbersIn(prompt);
    return sizeOf(option) === 100 * (first + second);
  },
};

test.each(measureClasses)('every exercise of $id has one right answer', ({ id }) => {
  expect(practiceFaults(id, { practice: measurePractice, models: measureModels, rules })).toEqual([]);
});

test('a class that the lesson does not have gives no exercises', () => {
  expect(measurePractice('volume', 8)).toEqual([]);
});

test.each([
  ['length', '2 metros', '¿Cuántos centímetros son?', ['2 cm', '20 cm', '300 cm', '200 cm']],
  ['mass', '2 kilogramos', '¿Cuántos gramos son?', ['2 g', '200 g', '3 000 g', '2 000 g']],
  ['time', '2 horas', '¿Cuántos minutos son?', ['2 minutos', '12 minutos', '180 minutos', '120 minutos']],
  ['money', '2 pesos', '¿Cuántos centavos son?', ['2 centavos', '20 centavos', '300 centavos', '200 centavos']],
] as const)('the lesson on %s works out %s', (classId, description, prompt, options) => {
  // With a random source of zeros the order of the options is fixed too, so the whole list can be
  // compared, the answer standing last.
  const exercise = measureGuidedExercise(classId);
  const shown = exercise.type === 'multiple-choice' ? exercise.options.map(({ text }) => text) : [];
  expect([exercise.description, exercise.prompt, shown]).toEqual([description, prompt, options]);
});
