/** What a screen reader says of a line in jumps of equal fractions. */
import { counted } from '@/exercises/core/numbers/number-format';
import type { NumberLinePresentation } from '@/exercises/core/record/presentations';
import { fractionLabel } from '../text/notation-text';

export function fractionLineLabel(
  { denominator, intervalCount, markedIndex }: NumberLinePresentation,
  showMarkedValue: boolean,
): string {
  // An end that is a whole number is said as one: 8 jumps of quarters end at 2, but 7 jumps end at
  // 7/4.
  const end = intervalCount % denominator === 0 ? intervalCount / denominator : `${intervalCount}/${denominator}`;
  const line = `Recta numérica desde cero hasta ${end}, dividida en ${intervalCount} saltos iguales.`;
  // Compared with undefined because index 0 is a real mark, at the start of the line.
  if (markedIndex === undefined) return line;
  const point = `${line} Un punto está marcado a ${counted(markedIndex, 'salto')} desde cero`;
  // While the value is hidden the label asks for it, so that speech does not give away the answer.
  return showMarkedValue
    ? `${point}: ${fractionLabel({ numerator: markedIndex, denominator })}.`
    : `${point}. ¿Qué fracción representa?`;
}
