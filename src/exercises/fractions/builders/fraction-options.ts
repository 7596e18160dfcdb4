/** What the fraction builders share: their checks, changes of form, and options among typical mistakes. */
import { checkSaying } from '../../core/checks/exercise-family';
import { fractionsEquivalent, fractionText } from '../../core/numbers/fraction-math';
import { isWholeWithin } from '../../core/numbers/integers';
import type { FractionValue } from '../../core/numbers/values';
import type { Support } from '../../core/record/exercise';

/** What every builder is asked with. */
export interface BuilderRequest {
  id: string;
  support?: Support | undefined;
}

export interface FractionOption {
  id: string;
  fraction: FractionValue;
}

export const demand: (holds: unknown, reason: string) => asserts holds = checkSaying('');

export function isWholeFrom(min: number, value: number): boolean {
  return isWholeWithin(value, min, Number.MAX_SAFE_INTEGER);
}

/** The fraction that a question is about. */
export interface SourceRequest extends BuilderRequest, FractionValue {}

export function checkFraction({ numerator, denominator }: FractionValue): void {
  demand(isWholeFrom(1, numerator), 'Invalid numerator');
  demand(isWholeFrom(2, denominator), 'Invalid denominator');
}

export function expandedBy({ numerator, denominator }: FractionValue, factor: number): FractionValue {
  demand(isWholeFrom(2, factor), 'Factor or divisor must be at least 2');
  return { numerator: numerator * factor, denominator: denominator * factor };
}

export function simplifiedBy(
  { numerator, denominator }: FractionValue,
  divisor: number,
  name = 'divisor',
): FractionValue {
  demand(isWholeFrom(2, divisor), 'Factor or divisor must be at least 2');
  const exact = numerator % divisor === 0 && denominator % divisor === 0;
  demand(exact, `The ${name} must divide both terms exactly`);
  return { numerator: numerator / divisor, denominator: denominator / divisor };
}

/** The right fractions, then the first usable mistakes, until there are `count` options. At least one is a mistake. */
export function optionsWithMistakes(
  right: readonly FractionOption[],
  mistakes: Readonly<Record<string, readonly [numerator: number, denominator: number]>>,
  count: number,
): FractionOption[] {
  const options = [...right];
  for (const [id, [numerator, denominator]] of Object.entries(mistakes)) {
    const fraction = { numerator, denominator };
    const isRight = right.some((answer) => fractionsEquivalent(answer.fraction, fraction));
    const isShown = options.some((option) => fractionText(option.fraction) === fractionText(fraction));
    if (numerator < 1 || denominator < 1 || isRight || isShown) continue;
    options.push({ id, fraction });
    if (options.length >= count) break;
  }
  demand(options.length > right.length, 'Could not create a meaningful distractor');
  return options;
}

/** Starts the list at a place that depends on the exercise, always the same for the same exercise. */
export function rotated<Entry>(list: readonly Entry[], exerciseId: string): Entry[] {
  const sum = [...exerciseId].reduce((total, character) => total + character.charCodeAt(0), 0);
  const first = sum % list.length;
  return [...list.slice(first), ...list.slice(0, first)];
}
