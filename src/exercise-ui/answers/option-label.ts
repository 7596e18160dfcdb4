/** What a screen reader says of an answer option. */
import type { ChoiceState } from '@/app/ui/ui-kit';
import { decimalRepresentationText } from '@/exercises/core/numbers/rational-decimal-analysis';
import type { ExerciseOption } from '@/exercises/core/record/exercise';
import { isPatternShape, patternShapeName } from '../drawings/pattern-shapes';
import { fractionLabel } from '../text/fraction-text';
import type { LabeledPair } from './labeled-pairs';

const suffixes: Record<ChoiceState, string> = {
  idle: '',
  selected: '',
  correct: ', respuesta correcta',
  missed: ', respuesta correcta que te faltó',
  incorrect: ', respuesta incorrecta',
};

export function optionLabel(option: ExerciseOption, state: ChoiceState, labeledPair?: LabeledPair): string {
  return `${spokenValue(option, labeledPair)}${suffixes[state]}`;
}

function spokenValue({ text, decimal, fraction, mixedNumber }: ExerciseOption, labeledPair?: LabeledPair): string {
  if (labeledPair) return labeledPair.map(({ label, value }) => `${label}: ${value}`).join('. ');
  if (text !== undefined) return isPatternShape(text) ? patternShapeName(text) : text;
  if (decimal) return decimalRepresentationText(decimal);
  if (fraction) return fractionLabel(fraction);
  return mixedNumber ? `${mixedNumber.whole} enteros y ${fractionLabel(mixedNumber)}` : '';
}
