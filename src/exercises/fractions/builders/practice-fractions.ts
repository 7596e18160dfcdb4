/** What the fraction practices of grades 4 and 5 share: numerators, options of different value, questions of builders. */
import type { ModelDraw } from '../../core/making/practice-unit';
import { fractionsEquivalent, gcd } from '../../core/numbers/fraction-math';
import { wholeNumbers } from '../../core/numbers/integers';
import type { FractionValue } from '../../core/numbers/values';
import type { Exercise } from '../../core/record/exercise';

export type Terms = readonly [numerator: number, denominator: number];

export function fractionOfTerms([numerator, denominator]: Terms): FractionValue {
  return { numerator, denominator };
}

/** "3/4". */
export function termsText([numerator, denominator]: Terms): string {
  return `${numerator}/${denominator}`;
}

/** The numerators that make a proper fraction in lowest terms, ascending. */
export function coprimeNumerators(denominator: number, from = 1): number[] {
  return wholeNumbers(from, denominator - 1).filter((numerator) => gcd(numerator, denominator) === 1);
}

/** The answer and the first three candidates of other values, each written as given. */
export function fractionChoices(answer: Terms, candidates: readonly Terms[]) {
  const fractions = [fractionOfTerms(answer)];
  for (const terms of candidates) {
    const fraction = fractionOfTerms(terms);
    const isShown = fractions.some((earlier) => fractionsEquivalent(earlier, fraction));
    if (fractions.length < 4 && Math.min(...terms) >= 1 && !isShown) fractions.push(fraction);
  }
  if (fractions.length < 4) throw new Error('No se pudieron crear cuatro fracciones distintas');
  return { options: fractions.map((fraction) => ({ fraction })) };
}

/** A question of a shared builder. The key names its numbers; builders order their options by the id that they get. */
export function builtQuestion(
  modelId: string,
  caseId: string,
  key: string,
  build: (id: string) => Exercise,
): Pick<ModelDraw, 'params' | 'key'> & { made: Exercise } {
  return { params: {}, key: `${caseId}-${key}`, made: build(`shared-fraction/${modelId}/${key}`) };
}
