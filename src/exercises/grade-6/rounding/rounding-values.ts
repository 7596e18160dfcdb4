/** Draws the numbers of rounding exercises: every category is a kind of rounding that a learner has to meet. */

import {
  estimateProducts,
  type RoundingModel,
  roundingGenerationRules,
} from '../../core/checks/rounding-generation-rules';
import { strictDraw } from '../../core/making/seeded-practice';
import { decimalPower } from '../../core/numbers/exact-decimal';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';
import type { ExactDecimal } from '../../core/numbers/values';

export const roundingInteger = strictDraw('Invalid rounding random/domain');

// One decimal to round

/** The models that show one decimal and round it. */
export type OneRoundingModel = Exclude<RoundingModel, 'values_rounding_to_target' | 'estimate_total_cost'>;

export interface RoundingParameters {
  source: ExactDecimal;
  /** Decimal places kept, 0 to 3. */
  places: number;
}

/** Categories whose rounding turns a kept 9 into 0 need places where that can happen. */
const leastPlaces: Readonly<Record<string, number>> = { 'carry-decimal': 2, 'carry-integer': 1, 'trailing-zero': 1 };

export function constructRoundingParameters(
  model: OneRoundingModel,
  category: string,
  random: RandomSource,
  wantedPlaces?: number,
): RoundingParameters {
  const rule = roundingGenerationRules[model];
  const mostPlaces = Math.max(...rule.places);
  const anyPlaces = wantedPlaces ?? roundingInteger(random, 0, mostPlaces);
  const least = leastPlaces[category];
  const places = least === undefined ? anyPlaces : roundingInteger(random, least, mostPlaces);

  const kept = keptDigits(category, places, rule.practiceMaximumWhole, random);
  const scale = roundingInteger(random, leastScale(model, category, places), Math.max(...rule.sourceScales));
  const cut = discardedDigits(category, decimalPower(scale - places - 1), random);
  return { source: { coefficient: kept * decimalPower(scale - places) + cut, scale }, places };
}

/** What stays of the decimal before it is rounded, as one whole number. */
function keptDigits(category: string, places: number, maximumWhole: number, random: RandomSource): number {
  const power = decimalPower(places);
  // Both parts are drawn first, whatever the category makes of them.
  const whole = roundingInteger(random, 0, maximumWhole) * power;
  const decimals = roundingInteger(random, 0, power - 1);
  switch (category) {
    case 'carry-decimal':
      return whole + 10 * roundingInteger(random, 0, power / 10 - 2) + 9;
    case 'carry-integer':
      return whole + power - 1;
    case 'trailing-zero':
      return 10 * roundingInteger(random, 0, ((maximumWhole + 1) * power) / 10 - 1) + 9;
    default:
      return whole + decimals;
  }
}

function leastScale(model: OneRoundingModel, category: string, places: number): number {
  if (model === 'identify_rounding_digit') return Math.max(3, places + 1);
  return places + (category === 'down' || category === 'lower' ? 2 : 1);
}

/** As one whole number: the digit that decides, and those after it, which can be written in `power` ways. */
function discardedDigits(category: string, power: number, random: RandomSource): number {
  switch (category) {
    case 'unchanged':
      return 0;
    case 'exact-5-up':
    case 'five':
      return 5 * power;
    case 'down':
    case 'lower': {
      const deciding = roundingInteger(random, 0, 4);
      const rest = roundingInteger(random, 0, power - 1);
      if (deciding > 0) return deciding * power + rest;
      // The value goes down only when something other than zeros is cut.
      return power > 1 ? roundingInteger(random, 1, power - 1) : 1;
    }
    default:
      return roundingInteger(random, 6, 9) * power + roundingInteger(random, 0, power - 1);
  }
}

// Which decimals round to a target

export interface InverseRoundingParameters {
  target: ExactDecimal;
  /** Two of the four round to the target. */
  candidates: ExactDecimal[];
}

export function inverseRoundingParameters(
  category: string,
  places: number,
  random: RandomSource,
): InverseRoundingParameters {
  const { practiceMaximumWhole, candidateExtraPlaces } = roundingGenerationRules.values_rounding_to_target;
  const mostTarget = (practiceMaximumWhole + 1) * decimalPower(places) - 1;
  const coefficient = category === 'zero-target' ? 0 : roundingInteger(random, 1, mostTarget);
  const finer = decimalPower(candidateExtraPlaces);
  return {
    target: { coefficient, scale: places },
    candidates: candidatesAround(category, coefficient * finer, finer / 2, random).map((candidate) => ({
      coefficient: candidate,
      scale: places + candidateExtraPlaces,
    })),
  };
}

/** Values round to the centre from half a step below it up to, but not including, half a step above it. */
function candidatesAround(category: string, centre: number, half: number, random: RandomSource): number[] {
  const [lower, upper] = [centre - half, centre + half];
  switch (category) {
    case 'zero-target':
      return [0, half - 1, half, half + 1];
    case 'near-lower':
      return [lower, lower + 1, lower - 1, upper + 1];
    case 'near-upper':
      return [lower + 1, upper - 1, upper, upper + 1];
    case 'interior':
      return [centre, centre + roundingInteger(random, 1, half - 1), lower - 2, upper + 2];
    default:
      return [lower, upper - 1, lower - 1, upper];
  }
}

// A shopping list

export interface ShoppingItem {
  productId: string;
  price: ExactDecimal;
}

/** The first price rounds up and the second down, so that cutting off the cents never gives the estimate. */
export function estimateParameters(itemCount: number, random: RandomSource): ShoppingItem[] {
  const { itemCounts, practiceMaximumWhole, upCents, downCents, priceScale } =
    roundingGenerationRules.estimate_total_cost;
  if (!itemCounts.includes(itemCount)) throw new Error('Invalid shopping item count');
  return shuffled(estimateProducts, random)
    .slice(0, itemCount)
    .map(({ id }, index) => {
      const roundsUp = index < 2 ? index === 0 : roundingInteger(random, 0, 1) === 1;
      const whole = roundingInteger(random, roundsUp ? 0 : 1, practiceMaximumWhole);
      const cents = roundingInteger(random, ...(roundsUp ? upCents : downCents));
      return { productId: id, price: { coefficient: whole * decimalPower(priceScale) + cents, scale: priceScale } };
    });
}
