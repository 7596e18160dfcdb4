/** What the fraction questions of grade 5 draw, and their whole numbers to choose from. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { gcd } from '../../core/numbers/fraction-math';
import type { RandomSource } from '../../core/numbers/seeded-random';
import { coprimeNumerators, type Terms } from '../../fractions/builders/practice-fractions';
import { withFourNumbers } from '../number-choices';

export function wholeChoices(answer: number, mistakes: readonly number[]) {
  return withFourNumbers(answer, mistakes, [1, 2, 10]);
}

/** A proper fraction in lowest terms. */
export function drawProper(denominator: number, random: RandomSource): Terms {
  return [oneOf(random, coprimeNumerators(denominator)), denominator];
}

/** How two denominators are related. */
const denominatorPairs = {
  'one-multiple': [
    [2, 4],
    [3, 6],
    [4, 8],
    [2, 6],
    [3, 9],
    [5, 10],
    [4, 12],
    [2, 8],
  ],
  coprime: [
    [2, 3],
    [3, 4],
    [2, 5],
    [3, 5],
    [4, 5],
    [3, 8],
    [5, 6],
  ],
  'shared-factor': [
    [4, 6],
    [6, 8],
    [6, 9],
    [6, 10],
    [8, 12],
    [9, 12],
    [10, 15],
    [4, 10],
  ],
} as const;

export type DenominatorRelation = keyof typeof denominatorPairs;

/** Two fractions in lowest terms. Their denominators differ, so their values do, too. */
export function drawPair(relation: DenominatorRelation, random: RandomSource): readonly [Terms, Terms] {
  const [first, second] = oneOf<readonly [number, number]>(random, denominatorPairs[relation]);
  return [drawProper(first, random), drawProper(second, random)];
}

/** A fraction of a number that comes out whole: `part` is n/d of `total`, and `share` is 1/d of it. */
export function fractionOfNumber(isImproper: boolean, random: RandomSource) {
  const denominator = pick(random, 2, 8);
  const [rest] = drawProper(denominator, random);
  const numerator = isImproper ? denominator + rest : rest;
  const share = pick(random, 3, isImproper ? 9 : 15);
  return { numerator, denominator, total: denominator * share, part: numerator * share, share };
}

export function reduced([numerator, denominator]: Terms): Terms {
  const shared = gcd(numerator, denominator);
  return [numerator / shared, denominator / shared];
}
