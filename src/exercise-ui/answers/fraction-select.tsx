/** A fraction to be coloured: each tap on a part of the picture colours it or takes its colour back. */
import { Text, View } from 'react-native';
import type { FractionSelectExercise } from '@/exercises/core/record/exercise';
import { ascendingNumbers } from '@/exercises/core/record/response-completeness';
import { FractionVisualView } from '../drawings/fraction-pictures';
import { FractionNotationView } from '../text/fraction-notation';
import { useLowPage } from '../text/page-width';
import type { AnswerInputProps } from './answer-input';

/**
 * The picture is drawn from value alone, so a tap shows only after the parent has taken the new
 * list from onChange and passed it back.
 */
export function FractionSelect({
  exercise,
  value,
  disabled,
  answerState,
  onChange,
}: AnswerInputProps<'fraction-select'>) {
  // Never the picture's own coloured parts: they would show the answer.
  const coloured = value?.selectedPartIndexes ?? [];
  // Sends the whole new list, not the one part that changed. Taking back the last part sends an
  // empty list, not undefined.
  const toggle = (part: number) => {
    const others = coloured.filter((index) => index !== part);
    // A shorter list means that the part was already coloured. With [0, 2], a tap on 2 leaves [0];
    // a tap on 1 removes nothing, so 1 is added and the list sorted to [0, 1, 2], whatever the
    // order of the taps.
    const selectedPartIndexes = others.length < coloured.length ? others : ascendingNumbers([...coloured, part]);
    onChange({ type: 'fraction-select', selectedPartIndexes });
  };
  const caption = selectionCaption(exercise, coloured.length);
  // Without onToggle the picture gets no handler for taps. useLowPage is called inside the markup
  // but on each render, as React requires of a hook.
  return (
    <View className="items-center gap-4">
      <FractionNotationView fraction={exercise.target} />
      <View className="w-full">
        <FractionVisualView
          onToggle={disabled ? undefined : toggle}
          presentation={useLowPage() ? 'low' : 'default'}
          selectedPartIndexes={coloured}
          selectionTone={answerState ?? 'default'}
          visual={exercise.visual}
        />
      </View>
      {caption ? <Text className="text-center text-base font-bold text-balance text-secondary">{caption}</Text> : null}
    </View>
  );
}

/**
 * With low support there is no caption, and with high support it explains the number above instead
 * of counting; only the support between them tells the pupil how many parts are coloured.
 */
function selectionCaption({ support, visual }: FractionSelectExercise, count: number): string | undefined {
  if (support === 'low') return undefined;
  if (support !== 'high') return `Has seleccionado ${count}.`;
  const units = visual.kind === 'set' ? 'cuántos objetos' : 'cuántas partes';
  return `El número de arriba indica ${units} seleccionar.`;
}
