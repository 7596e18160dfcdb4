/** Grade 4 exercises on powers of ten up to a million, and on what a digit is worth in numbers of five and six digits. */
import { chosenByVariant, formatNumber, pick } from '../../core/making/generator-helpers';
import { withDistractors } from '../../core/making/practice-unit';
import { powerText } from '../../core/numbers/power-text';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { type NaturalModel, naturalExercise } from './natural-question';

// Powers of ten

export const powerOfTen: NaturalModel = (variant, random) =>
  makePowerValueExercise(variant, random, exponentOf(variant));

export function makePowerValueExercise(variant: number, random: RandomSource, exponent: number): Exercise {
  const value = 10 ** exponent;
  /** No number here is larger than a million. */
  const tooLarge = exponent === 6 ? 900_000 : 10 * value;
  return naturalExercise(
    {
      model: 'grade4_power_of_ten_value',
      variant,
      asked: [exponent],
      description: powerText(10, exponent),
      ...withDistractors(value, [value / 10, tooLarge, (exponent * value) / 10]),
      correctFeedback: `¡Bien! ${powerEquality(exponent)}`,
      incorrect:
        'El exponente indica cuántos factores de 10 se multiplican. Revisa cuántos lugares ocupa el resultado.',
      skill: 'math.powers-of-ten',
      helpStepId: 'more-powers-of-ten',
    },
    random,
  );
}

export const power: NaturalModel = (variant, random) =>
  makePowerExercise(variant, random, pick(random, 2, 8), exponentOf(variant));

/** For class checks: 10⁴ and 10⁵ only. */
export const powerMultiplicationCheck: NaturalModel = (variant, random) => power(102 + (variant % 2), random);

export function makePowerExercise(variant: number, random: RandomSource, factor: number, exponent: number): Exercise {
  const value = 10 ** exponent;
  const product = `${factor} · ${formatNumber(value)} = ${formatNumber(factor * value)}`;
  return naturalExercise(
    {
      model: 'grade4_powers_of_ten',
      variant,
      asked: [factor, exponent],
      description: `${factor} · ${powerText(10, exponent)}`,
      ...withDistractors(factor * value, [(factor * value) / 10, (factor - 1) * value, (factor + 1) * value]),
      correctFeedback: `¡Bien! ${powerEquality(exponent)}\n${product}.`,
      incorrect:
        'El exponente indica cuántos 10 se multiplican. Halla primero la potencia y luego multiplícala por el número de delante.',
      skill: 'math.powers-of-ten',
      helpStepId: 'multiply-power-by-number',
    },
    random,
  );
}

/** 4, 5 and 6 in turn. */
function exponentOf(variant: number): number {
  return 4 + (variant % 3);
}

function powerEquality(exponent: number): string {
  return `${powerText(10, exponent)} = ${formatNumber(10 ** exponent)}.`;
}

// Place value

/**
 * What a digit of each place is worth, and what it may be mistaken for. A practice asks for powers of ten as well, mostly
 * the third smallest option: here it is the second or the largest.
 */
const digitPlaces = {
  'thousands-digit': { size: 1000, mistakes: [100_000, 10_000, 1], name: 'unidades de millar' },
  'ten-thousands-digit': { size: 10_000, mistakes: [1000, 100, 1], name: 'decenas de millar' },
  'hundred-thousands-digit': { size: 100_000, mistakes: [10_000, 1000, 1], name: 'centenas de millar' },
} as const;

type DigitCase = keyof typeof digitPlaces;

export const largeValue = largeValueOf('thousands-digit', 'ten-thousands-digit', 'hundred-thousands-digit');
export const largeValueFiveDigits = largeValueOf('thousands-digit', 'ten-thousands-digit');

function largeValueOf(...cases: readonly DigitCase[]): NaturalModel {
  return (variant, random) => makeLargeValueExercise(variant, random, chosenByVariant(variant, random, cases));
}

export const largeValueSixDigits: NaturalModel = (variant, random) =>
  makeLargeValueExercise(variant, random, 'hundred-thousands-digit');

/** With an even variant, another place holds the same digit. */
export function makeLargeValueExercise(variant: number, random: RandomSource, caseId: DigitCase): Exercise {
  const digit = pick(random, 2, 8);
  const { size, mistakes, name } = digitPlaces[caseId];
  const repeats = variant % 2 === 0;
  const number =
    caseId === 'thousands-digit'
      ? 10_000 * (repeats ? digit : pick(random, 2, 8)) + 1000 * digit + pick(random, 100, 900)
      : size * digit + 1000 * (repeats ? digit : pick(random, 1, 8)) + pick(random, 100, 999) + (variant % 7);
  return naturalExercise(
    {
      model: 'grade4_large_place_value',
      variant,
      caseId,
      numberPresentation: {
        digits: String(number),
        highlightedIndexes: [caseId === 'thousands-digit' ? 1 : 0],
      },
      optionLayout: 'grid',
      ...withDistractors(
        digit * size,
        mistakes.map((worth) => digit * worth),
      ),
      correctFeedback: `¡Bien! Está en las ${name}.`,
      incorrect: 'Cuenta los lugares desde la derecha hasta llegar a esa cifra.',
      skill: 'math.decimal-place-value',
      helpStepId: 'six-places',
    },
    random,
  );
}
