/** What a screen reader says of the notation card of a fraction exercise. */
import type { FractionExpressionTerm, FractionMathPresentation } from '@/exercises/core/record/presentations';
import { fractionLabel, mixedNumberLabel } from '../text/notation-text';

/**
 * `chosen` takes the place of the gap in the three kinds that read it; without it those kinds name
 * the gap in words. The order of the spoken parts follows the order in which the card draws them.
 */
export function fractionMathLabel(math: FractionMathPresentation, chosen?: string): string {
  switch (math.kind) {
    case 'fraction':
      return fractionLabel(math.fraction);
    case 'mixed-number':
      return mixedNumberLabel(math.value);
    case 'fraction-expression':
      return `${termLabel(math.left)} ${math.operator === '·' ? 'por' : 'entre'} ${termLabel(math.right)}`;
    case 'fraction-pair':
      return `${fractionLabel(math.left)} y ${fractionLabel(math.right)}`;
    case 'fraction-list':
      // `map` also hands over the index, so a second parameter added to `fractionLabel` would
      // receive it here.
      return math.fractions.map(fractionLabel).join('; ');
    case 'fraction-of-number':
      return `${fractionLabel(math.fraction)} de ${math.number}`;
    case 'fraction-of-missing':
      // Only an absent choice falls back to the words; an empty string would be spoken as it is.
      return `${fractionLabel(math.fraction)} de ${chosen ?? 'un número que falta'} es ${math.part}`;
    case 'missing-numerator-equality':
      return `${fractionLabel(math.left)} igual a ${chosen ?? MISSING} sobre ${math.denominator}`;
    case 'missing-numerator-sum':
      // The gap borrows the denominator of the left fraction, as the drawn row does.
      return `${fractionLabel(math.left)} más ${chosen ?? MISSING} sobre ${math.left.denominator} igual a ${fractionLabel(math.total)}`;
    case 'number-comparison':
      return `${math.left}, signo por completar, ${math.right}`;
    case 'fraction-comparison':
      return `${fractionLabel(math.left)}, signo por completar, ${fractionLabel(math.right)}`;
    case 'fraction-operation':
      return `${fractionLabel(math.left)} ${math.operation === 'add' ? 'más' : 'menos'} ${fractionLabel(math.right)}`;
    case 'fraction-transformation':
      return `${fractionLabel(math.source)}, fracción incompleta por completar`;
    default:
      // A kind added to the union without a case here stops the type check.
      return math satisfies never;
  }
}

const MISSING = 'número que falta';

function termLabel(term: FractionExpressionTerm): string {
  // Numbers must go first, because `in` throws on a primitive. After that, `whole` tells a mixed
  // number from a plain fraction.
  if (typeof term === 'number') return String(term);
  return 'whole' in term ? mixedNumberLabel(term) : fractionLabel(term);
}
