/** The options of a question: one to be chosen, or all that are right. */
import { Text, View } from 'react-native';
import type { Evaluation, ExerciseResponse, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import { sharedOptionFontSize } from '../text/math-text-sizing';
import { usePageWidth } from '../text/page-width';
import { AnswerOption } from './answer-option';
import { labeledPairForOption } from './labeled-pairs';
import { type OptionArrangement, optionArrangement, resolveOptionLayout } from './option-layout';
import { allowsSeveral, optionState, responseAfterPress } from './option-state';
import { SelectionBox } from './selection-box';

type MultipleChoiceProps = {
  exercise: MultipleChoiceExercise;
  response?: ExerciseResponse | undefined;
  evaluated?: Evaluation | undefined;
  revealSolution?: boolean | undefined;
  onChange: (response: ExerciseResponse) => void;
};

const arrangements: Record<OptionArrangement, { container: string; cell: string }> = {
  columns: { container: 'flex-row flex-wrap justify-between gap-y-3', cell: 'w-[48.3%]' },
  'equal-row': { container: 'flex-row gap-3', cell: 'min-w-0 flex-1' },
  row: { container: 'flex-row gap-3', cell: 'min-w-0 flex-1' },
  column: { container: 'gap-4', cell: 'w-full' },
};

export function MultipleChoice({
  exercise,
  response,
  evaluated,
  revealSolution = false,
  onChange,
}: MultipleChoiceProps) {
  const several = allowsSeveral(exercise);
  const layout = resolveOptionLayout(exercise);
  const { container, cell } = arrangements[optionArrangement(exercise, layout)];
  const pageWidth = usePageWidth();
  const texts = exercise.options.map(({ text = '' }) => text);
  const mathFontSize = layout === 'default' ? undefined : sharedOptionFontSize(layout, texts, pageWidth);
  return (
    <View className="gap-4">
      {several ? <ChooseAllHint /> : null}
      <View className={container} {...(several ? {} : { role: 'radiogroup' as const })}>
        {exercise.options.map((option) => (
          <View className={cell} key={option.id}>
            <AnswerOption
              accessibilityRole={several ? 'checkbox' : 'radio'}
              checkbox={several}
              disabled={evaluated !== undefined}
              labeledPair={labeledPairForOption(exercise.generation?.generatorId, option.text)}
              layout={layout}
              mathFontSize={mathFontSize}
              onPress={() => onChange(responseAfterPress(exercise, response, option.id))}
              option={option}
              state={optionState(exercise, option.id, { response, evaluated, revealSolution })}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

function ChooseAllHint() {
  return (
    <View className="flex-row items-center gap-2 self-start rounded-full bg-brand-soft px-3 py-1.5">
      <SelectionBox small state="selected" />
      <Text className="text-base font-bold text-brand">Elige todas las correctas</Text>
    </View>
  );
}
