/** The number tiles from which a learner writes a fraction or a mixed number. Each tile fills one box. */
import { isPositiveInteger } from '../../core/numbers/integers';
import { ascendingNumbers } from '../../core/record/response-completeness';

/** A tile that is still free. */
export interface NumberBankToken {
  /** Names the tile by its place in the whole bank, so it stays the same while others come and go. */
  id: string;
  value: number;
}

/** The numbers that the answer needs, and the first distractors that fill the bank: one at least, none of them twice. */
export function buildConsumableNumberBank(
  required: readonly number[],
  distractors: readonly (number | undefined)[],
  size = 6,
): number[] {
  const bank = required.filter(isPositiveInteger);
  const enough = Math.max(size, bank.length);
  for (const distractor of distractors) {
    if (distractor === undefined || !isPositiveInteger(distractor) || bank.includes(distractor)) continue;
    bank.push(distractor);
    if (bank.length >= enough) break;
  }
  return ascendingNumbers(bank);
}

/** `placedValues` are the numbers in the answer boxes. Of equal tiles, the first ones count as used. */
export function availableNumberTokens(
  bank: readonly number[],
  placedValues: readonly (number | null | undefined)[],
): NumberBankToken[] {
  const placed = [...placedValues];
  return bank.flatMap((value, index) => {
    const box = placed.indexOf(value);
    if (box < 0) return [{ id: `number-${index + 1}-${value}`, value }];
    placed.splice(box, 1);
    return [];
  });
}
