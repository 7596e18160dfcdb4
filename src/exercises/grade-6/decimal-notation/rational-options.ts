/** The wrong answers beside the decimal of a fraction, and beside its period. */
import { rationalDecimalRules } from '../../core/checks/rational-decimal-rules';
import { fractionsEquivalent } from '../../core/numbers/fraction-math';
import { analyzeRational, decimalRepresentationFraction } from '../../core/numbers/rational-decimal-analysis';
import type { DecimalRepresentation, PeriodicDecimal, RationalDecimalAnalysis } from '../../core/numbers/values';
import type { ExerciseOption } from '../../core/record/exercise';

const { maximumFiniteScale, maximumPrefix, maximumPeriod, optionCount } = rationalDecimalRules.fraction_to_decimal;

/** Four decimals of the same kind and of different value, the right one first. */
export function rationalDecimalOptions({ decimal }: RationalDecimalAnalysis): ExerciseOption[] {
  const accepted = [{ decimal, value: decimalRepresentationFraction(decimal) }];
  for (const candidate of decimal.kind === 'finite' ? shifted(decimal) : misread(decimal)) {
    if (accepted.length === optionCount) break;
    const value = decimalRepresentationFraction(candidate);
    const written = analyzeRational(value).decimal;
    const fits = written.kind === decimal.kind && isReadable(written);
    const inRange = value.numerator > 0 && value.numerator < 100 * value.denominator;
    if (fits && inRange && !accepted.some((other) => fractionsEquivalent(other.value, value))) {
      accepted.push({ decimal: written, value });
    }
  }
  if (accepted.length < optionCount) throw new Error('Cannot construct four exact decimal options');
  return accepted.map((option, index) => ({ id: `decimal-${index}`, decimal: option.decimal }));
}

/** The comma one place too far to either side, then a last digit that is a little off. */
function shifted({
  value: { coefficient, scale },
}: DecimalRepresentation & { kind: 'finite' }): DecimalRepresentation[] {
  return [
    { coefficient, scale: scale + 1 },
    { coefficient: coefficient * 10, scale },
    ...[1, -1, 2, -2, 3].map((change) => ({ coefficient: coefficient + change, scale })),
  ]
    .filter((value) => value.coefficient > 0)
    .map((value) => ({ kind: 'finite', value }));
}

/** The period begun too late or cut short, another last digit, a digit too many before it, another whole part. */
function misread(decimal: PeriodicDecimal): DecimalRepresentation[] {
  const { integerPart, nonRepeatingDigits, repeatingDigits } = decimal;
  const changes: Partial<PeriodicDecimal>[] = [
    { repeatingDigits: turned(repeatingDigits) },
    ...(repeatingDigits.length > 1 ? [{ repeatingDigits: repeatingDigits.slice(0, -1) }] : []),
    ...[1, 2, 3, 4].map((change) => ({ repeatingDigits: withLastDigit(repeatingDigits, change) })),
    ...(nonRepeatingDigits.length < maximumPrefix ? [{ nonRepeatingDigits: `0${nonRepeatingDigits}` }] : []),
    ...[1, 2, 3].map((change) => ({ integerPart: integerPart + change })),
  ];
  return changes.map((change) => ({ kind: 'periodic', integerPart, nonRepeatingDigits, repeatingDigits, ...change }));
}

function isReadable(decimal: DecimalRepresentation): boolean {
  return decimal.kind === 'finite'
    ? decimal.value.scale <= maximumFiniteScale
    : decimal.nonRepeatingDigits.length <= maximumPrefix && decimal.repeatingDigits.length <= maximumPeriod;
}

/** Four blocks of digits, the shortest one that repeats first. */
export function minimalPeriodOptions(prefix: string, period: string): ExerciseOption[] {
  // Short blocks stand large on the screen. A turned block, which repeats just as well there, is not offered.
  const isCompact = period.length <= 4 && prefix.length <= 2;
  const candidates = [
    ...(prefix === '' ? [] : [prefix + period]),
    ...(period.length > 1 ? [period.slice(0, -1)] : []),
    ...(isCompact ? [] : [period + period, turned(period)]),
    ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((change) => withLastDigit(period, change)),
  ].filter((block) =>
    isCompact
      ? block.length <= 4 && !(block.length === period.length && (period + period).includes(block))
      : block.length <= 12,
  );
  const blocks = [...new Set([period, ...candidates])].slice(0, optionCount);
  if (blocks.length < optionCount) throw new Error('Cannot construct four period options');
  return blocks.map((text, index) => ({ id: `period-${index}`, text }));
}

/** "142857" as "428571". */
function turned(digits: string): string {
  return digits.slice(1) + digits.charAt(0);
}

function withLastDigit(digits: string, change: number): string {
  return digits.slice(0, -1) + ((Number(digits.at(-1)) + change) % 10);
}
