/** The ten-step number line whose ticks are exact decimals. */
import { formatDecimal, validateDecimal } from './exact-decimal';
import { isNatural, isWholeWithin } from './integers';
import { type GenerationContext, generationRandom } from './seeded-random';
import type { DecimalLine, ExactDecimal } from './values';

/** The case of a line by its decimal places, 1 to 3. */
export const decimalLineCases = ['tenths', 'hundredths', 'thousandths'] as const;

export interface DecimalLineParameters {
  line: DecimalLine;
  caseId: (typeof decimalLineCases)[number];
  /** Two ticks that are neither ends of the line nor neighbours. */
  positions: [number, number];
}

/** The value at a position, from 0 (left end) to 10 (right end). */
export function decimalLineValue({ start, step, scale }: DecimalLine, position: number): ExactDecimal {
  if (!isWholeWithin(position, 0, 10)) throw new Error('Invalid decimal-line position');
  if (!isNatural(start) || step !== 1 || !isWholeWithin(scale, 1, 3)) throw new Error('Invalid decimal-line scale');
  const value = { coefficient: start + position, scale };
  validateDecimal(value);
  return value;
}

export function decimalLineLabel(line: DecimalLine, position: number): string {
  return formatDecimal(decimalLineValue(line, position));
}

/** Draws a line and two positions to ask about. */
export function generateDecimalLineParameters(context: GenerationContext): DecimalLineParameters {
  const random = generationRandom(context);
  const draw = <Entry>(entries: readonly Entry[]): Entry => entries[Math.floor(random() * entries.length)]!;

  const caseId = draw(decimalLineCases);
  const start = 10 * draw([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);
  const inner = [1, 2, 3, 4, 5, 6, 7, 8, 9];
  const first = draw(inner);
  const second = draw(inner.filter((position) => Math.abs(position - first) >= 2));
  return {
    line: { start, step: 1, scale: decimalLineCases.indexOf(caseId) + 1 },
    caseId,
    positions: [first, second],
  };
}
