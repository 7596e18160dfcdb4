/** What a screen reader says of an answer option. */
import type { ChoiceState } from '@/app/ui/ui-kit';
import { decimalRepresentationText, periodicDecimalLabel } from '@/exercises/core/numbers/rational-decimal-analysis';
import type { ExerciseOption } from '@/exercises/core/record/exercise';
import { isPatternShape, patternShapeName } from '../drawings/pattern-shapes';
import { fractionChainLabel, parseFractionChain } from '../text/fraction-chain';
import { decimalDivisionLabel, fractionLabel, mixedNumberLabel } from '../text/notation-text';
import { spokenMath } from '../text/spoken-math';
import type { LabeledPair } from './labeled-pairs';

/**
 * A graded state is put into words here because its colour says nothing to a listener. "idle" and
 * "selected" add nothing, and the Record type makes the compiler ask for an entry for each new
 * state.
 */
const suffixes: Record<ChoiceState, string> = {
  idle: '',
  selected: '',
  correct: ', respuesta correcta',
  missed: ', respuesta correcta que te faltó',
  incorrect: ', respuesta incorrecta',
};

/**
 * The suffix joins after `spokenMath` has run, so only the option's value is rewritten for speech,
 * never the verdict.
 */
export function optionLabel(option: ExerciseOption, state: ChoiceState, labeledPair?: LabeledPair): string {
  return `${spokenMath(writtenValue(option, labeledPair))}${suffixes[state]}`;
}

/**
 * The first form that matches wins, so the order counts: a labelled pair goes before all else, and
 * plain text is read only when no structured form is there.
 */
function writtenValue(option: ExerciseOption, labeledPair?: LabeledPair): string {
  if (labeledPair) return labeledPair.map(({ label, value }) => `${label}: ${value}`).join('. ');
  if (option.division) return decimalDivisionLabel(option.division);
  // Nobody hears the parentheses in 0,8(3).
  if (option.decimal?.kind === 'periodic') return periodicDecimalLabel(option.decimal);
  if (option.decimal) return decimalRepresentationText(option.decimal);
  if (option.fraction) return fractionLabel(option.fraction);
  if (option.mixedNumber) return mixedNumberLabel(option.mixedNumber);
  // By now no kind of option may be left without text. A new kind that is not handled above fails
  // to compile here.
  if (option.text === undefined) return option satisfies never;
  if (isPatternShape(option.text)) return patternShapeName(option.text);
  // Text that is no chain of fractions goes on unchanged.
  const chain = parseFractionChain(option.text);
  return chain ? fractionChainLabel(chain) : option.text;
}
