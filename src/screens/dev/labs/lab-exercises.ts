/** The fixed exercises of the labs. Each list is built when its lab first opens, and kept. */
import { once } from '@/exercises/core/making/once';
import type { Exercise } from '@/exercises/core/record/exercise';
import {
  buildEquivalentFractionMissingValue,
  matchEquivalentFraction,
} from '@/exercises/fractions/builders/equivalence';
import {
  buildMixedNumberFromVisual,
  chooseMixedNumberFromVisual,
  convertImproperToMixedNumber,
} from '@/exercises/fractions/builders/mixed-number';
import {
  buildFractionFromVisual,
  chooseFractionFromVisual,
  colorFraction,
} from '@/exercises/fractions/builders/part-whole';
import { chooseCommonDivisor, expandFraction, simplifyFraction } from '@/exercises/fractions/builders/simplification';

/**
 * One entry of a lab: the text that names it and the exercise already built. The three lists below
 * share this shape, so the same code can read any of them. Their order matters to the tests, which
 * compare answers by position and take the second entry of the first list as the 4/4 square. The
 * fields are readonly because a list is kept after it is first built: a change made to an entry by
 * one caller would be seen by the next one.
 */
export interface DevelopmentExercise {
  /**
   * Written by hand beside the builder's arguments, not derived from them. Whoever changes a
   * numerator, a shape or a factor has to change this text and the id as well, or they will tell
   * of another exercise. In the first list the leading letter follows the kind of task: A builds a
   * fraction from a picture, B colours or selects one, and C chooses among options.
   */
  readonly label: string;
  /**
   * The builder works out the right answer from its arguments, so no entry states it. Dividing
   * 12/18 by 6 expects 2/3, and 3/6 = 1/? expects 2, because 3/6 and 1/2 are equal. Asking for a
   * common divisor of 3/5 expects the option "Ninguno", since 3 and 5 share no divisor above 1,
   * while 6/8 expects 2.
   */
  readonly exercise: Exercise;
}

/** Fractions in pictures. */
export const fractionFamilyADevelopmentExercises = once((): readonly DevelopmentExercise[] => [
  {
    label: 'A · Construir 3/8 de un conjunto',
    exercise: buildFractionFromVisual({
      id: 'development/family-a/build-set-3-8',
      visual: { kind: 'set', totalItems: 8 },
      selectedCount: 3,
      arrangement: 'separated',
      support: 'medium',
    }),
  },
  {
    label: 'A · Construir 4/4 de un cuadrado',
    exercise: buildFractionFromVisual({
      id: 'development/family-a/build-square-4-4',
      visual: { kind: 'square', rows: 2, columns: 2 },
      selectedCount: 4,
      support: 'high',
    }),
  },
  {
    label: 'B · Colorear 3/4 de un círculo',
    exercise: colorFraction({
      id: 'development/family-a/color-circle-3-4',
      visual: { kind: 'circle', totalParts: 4 },
      selectedCount: 3,
      support: 'medium',
    }),
  },
  {
    label: 'B · Seleccionar 3/10 de un conjunto',
    exercise: colorFraction({
      id: 'development/family-a/color-set-3-10',
      visual: { kind: 'set', totalItems: 10 },
      selectedCount: 3,
      support: 'high',
    }),
  },
  {
    label: 'C · Elegir 2/6 de un rectángulo',
    exercise: chooseFractionFromVisual({
      id: 'development/family-a/choose-rectangle-2-6',
      visual: { kind: 'rectangle', rows: 1, columns: 6 },
      selectedCount: 2,
      preferredOptionCount: 4,
      support: 'medium',
    }),
  },
  {
    label: 'C · Elegir 4/7 de un conjunto',
    exercise: chooseFractionFromVisual({
      id: 'development/family-a/choose-set-4-7',
      visual: { kind: 'set', totalItems: 7 },
      selectedCount: 4,
      arrangement: 'separated',
      preferredOptionCount: 4,
      support: 'high',
    }),
  },
]);

/** Fractions of equal value. */
export const fractionFamilyBDevelopmentExercises = once((): readonly DevelopmentExercise[] => [
  {
    label: 'Equivalencia · círculo · 1/2 = ?/4',
    exercise: buildEquivalentFractionMissingValue({
      id: 'development/family-b/equivalent-circle-expand-numerator',
      left: { fraction: { numerator: 1, denominator: 2 }, visual: { kind: 'circle', totalParts: 2 } },
      right: { fraction: { numerator: 2, denominator: 4 }, visual: { kind: 'circle', totalParts: 4 } },
      missing: 'numerator',
      support: 'high',
    }),
  },
  {
    label: 'Equivalencia · rectángulo · 3/6 = 1/?',
    exercise: buildEquivalentFractionMissingValue({
      id: 'development/family-b/equivalent-rectangle-simplify-denominator',
      left: { fraction: { numerator: 3, denominator: 6 }, visual: { kind: 'rectangle', rows: 1, columns: 6 } },
      right: { fraction: { numerator: 1, denominator: 2 }, visual: { kind: 'rectangle', rows: 1, columns: 2 } },
      missing: 'denominator',
      support: 'medium',
    }),
  },
  {
    label: 'Equivalencia · rectángulo · 2/3 = 4/?',
    exercise: buildEquivalentFractionMissingValue({
      id: 'development/family-b/equivalent-rectangle-expand-denominator',
      left: { fraction: { numerator: 2, denominator: 3 }, visual: { kind: 'rectangle', rows: 1, columns: 3 } },
      right: { fraction: { numerator: 4, denominator: 6 }, visual: { kind: 'rectangle', rows: 1, columns: 6 } },
      missing: 'denominator',
      support: 'low',
    }),
  },
  {
    label: 'Equivalente a 2/3',
    exercise: matchEquivalentFraction({
      id: 'development/family-b/match-equivalent-2-3',
      numerator: 2,
      denominator: 3,
      factor: 2,
      support: 'high',
    }),
  },
  {
    label: 'Ampliar 2/3 por 2',
    exercise: expandFraction({
      id: 'development/family-b/expand-2-3-by-2',
      numerator: 2,
      denominator: 3,
      factor: 2,
      support: 'high',
    }),
  },
  {
    label: 'Simplificar 6/8 entre 2',
    exercise: simplifyFraction({
      id: 'development/family-b/simplify-6-8-by-2',
      numerator: 6,
      denominator: 8,
      divisor: 2,
      support: 'high',
    }),
  },
  {
    label: 'Simplificar 12/18 entre 6',
    exercise: simplifyFraction({
      id: 'development/family-b/simplify-12-18-by-6',
      numerator: 12,
      denominator: 18,
      divisor: 6,
      support: 'medium',
    }),
  },
  {
    label: 'Elegir divisor de 6/8',
    exercise: chooseCommonDivisor({
      id: 'development/family-b/divisor-6-8',
      numerator: 6,
      denominator: 8,
      support: 'high',
    }),
  },
  {
    label: 'Reconocer que 3/5 es irreducible',
    exercise: chooseCommonDivisor({
      id: 'development/family-b/divisor-3-5',
      numerator: 3,
      denominator: 5,
      support: 'medium',
    }),
  },
]);

/**
 * Mixed numbers, chosen, built and converted. In the three entries with a shape, the numerator
 * counts just the parts beyond the wholes: whole 2, numerator 1 and denominator 4 stand for 2 1/4,
 * which is 9/4 in all. The conversion takes no whole and no shape, because finding the whole is
 * the task: 7 = 2 × 3 + 1, so 7/3 becomes 2 1/3. As with the other lists, the builders run at the
 * first call and later calls get the same array, so the ids and order stay fixed while the app
 * runs.
 */
export const mixedNumberDevelopmentExercises = once((): readonly DevelopmentExercise[] => [
  {
    label: 'Elegir · círculo · 1 2/3',
    exercise: chooseMixedNumberFromVisual({
      id: 'development/mixed-numbers/choose-circle-one-and-two-thirds',
      shape: 'circle',
      whole: 1,
      numerator: 2,
      denominator: 3,
      support: 'high',
    }),
  },
  {
    label: 'Construir · cuadrado · 2 1/4',
    exercise: buildMixedNumberFromVisual({
      id: 'development/mixed-numbers/build-square-two-and-one-fourth',
      shape: 'square',
      whole: 2,
      numerator: 1,
      denominator: 4,
      support: 'medium',
    }),
  },
  {
    label: 'Construir · rectángulo · 1 3/5',
    exercise: buildMixedNumberFromVisual({
      id: 'development/mixed-numbers/build-rectangle-one-and-three-fifths',
      shape: 'rectangle',
      whole: 1,
      numerator: 3,
      denominator: 5,
      support: 'low',
    }),
  },
  {
    label: 'Convertir · 7/3',
    exercise: convertImproperToMixedNumber({
      id: 'development/mixed-numbers/convert-seven-thirds',
      numerator: 7,
      denominator: 3,
      support: 'high',
    }),
  },
]);
