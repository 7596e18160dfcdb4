/** What the four games share: grades, titles, exact fractions, numbers as cards show them, and where their luck comes from. */

import { fractionText, normalizeFraction } from '@/exercises/core/numbers/fraction-math';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { type RandomSource, seededRandom, shuffled } from '@/exercises/core/numbers/seeded-random';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { GameFraction, GameId } from '@/learning/learner/game-records';

/** The generation of the round tables. Raise it when saved games of the older tables should not go on. */
export const GAME_TABLES = 2;

/** The lowest grade that is offered the whole game, and fractions in the memory game. */
export const FRACTION_GAMES_MIN_GRADE = 4;

export const gameTitles: Readonly<Record<GameId, string>> = {
  numberBuilder: 'Arma el número',
  balance: 'Equilibra la balanza',
  whole: 'Completa el entero',
  memory: 'Memoria de parejas',
};

/** The grade whose rounds a learner gets. */
export function gameGrade(grade = 6): SchoolGrade {
  return Math.min(6, Math.max(2, Math.round(grade))) as SchoolGrade;
}

/** Whether a saved game can go on for a learner of this grade. No game at all fits, too. */
export function savedGameFitsGrade(
  saved: Readonly<{ grade?: number; table?: number }> | undefined,
  grade?: number,
): boolean {
  return !saved || (saved.table === GAME_TABLES && saved.grade === gameGrade(grade));
}

export function simplifiedFraction(numerator: number, denominator: number): GameFraction {
  return normalizeFraction({ numerator, denominator });
}

/** "1/2" for two quarters: equal for fractions of equal value. */
export function reducedKey(fraction: GameFraction): string {
  return fractionText(normalizeFraction(fraction));
}

/** 1800 as "1 800", never broken across lines. */
export function groupedNumber(value: number | string): string {
  return formatNumber(value).replaceAll(' ', '\u00a0');
}

/** A whole number from `min` to `max`, both included, for one draw. */
export function integerBetween(random: RandomSource, min: number, max: number): number {
  return min + Math.floor(belowOne(random()) * (max - min + 1));
}

/** A shuffled copy, at the cost of one draw for each item but one. */
export function shuffle<Item>(items: readonly Item[], random: RandomSource): Item[] {
  return shuffled(items, () => belowOne(random()));
}

function belowOne(draw: number): number {
  return Math.min(0.999999, Math.max(0, draw));
}

/** Always the same draws for a round, for when the luck of the caller builds none. */
export function roundFallbackRandom(grade: number, round: number): RandomSource {
  return seededRandom(gameGrade(grade) * 100 + round + 1);
}
