/** The options of a question: one to be chosen, or all that are right. */
import { use } from 'react';
import { Text, View } from 'react-native';
import type { Evaluation, ExerciseResponse, MultipleChoiceExercise } from '@/exercises/core/record/exercise';
import { usePageSize } from '@/platform/page-size';
import { sharedOptionFontSize } from '../text/math-text-sizing';
import { useLowPage, usePageWidth, useShortPage } from '../text/page-width';
import { AnswerOption, LARGEST_WORDS, type OptionRoom } from './answer-option';
import { AnswerRoomContext } from './answer-room';
import { labeledPairForOption } from './labeled-pairs';
import { type OptionArrangement, optionArrangement, resolveOptionLayout } from './option-layout';
import { allowsSeveral, optionState, responseAfterPress } from './option-state';
import { SelectionBox } from './selection-box';

/**
 * The presence of evaluated, whatever its content, is what disables the options; response is
 * undefined until something has been chosen.
 */
type MultipleChoiceProps = {
  exercise: MultipleChoiceExercise;
  response?: ExerciseResponse | undefined;
  evaluated?: Evaluation | undefined;
  revealSolution?: boolean | undefined;
  onChange: (response: ExerciseResponse) => void;
};

/**
 * Two cells of 48.3% take 96.6% of a row, and justify-between leaves the remaining 3.4% as the
 * space between them. The gap is the distance between rows before closeness shrinks it.
 */
const arrangements: Record<OptionArrangement, { container: string; cell: string; gap: number }> = {
  columns: { container: 'flex-row flex-wrap justify-between', cell: 'w-[48.3%]', gap: 10.5 },
  'equal-row': { container: 'flex-row gap-x-3', cell: 'min-w-0 flex-1', gap: 10.5 },
  row: { container: 'flex-row gap-x-3', cell: 'min-w-0 flex-1', gap: 10.5 },
  column: { container: '', cell: 'w-full', gap: 14 },
};
/** Of letters, on a narrow phone. */
const ONE_LINE: Record<OptionArrangement, number> = { columns: 13, 'equal-row': 30, row: 30, column: 30 };
/** "22 de septiembre" fills half the width of a narrow phone with its longest word. */
const LARGEST_LONG_WORDS = 1.15;
/**
 * Factor for the row gap: in columns, 10.5 becomes 7.875 when tight and 6.3 when close or least.
 */
const closeness: Record<OptionRoom, number> = { ample: 1, tight: 0.75, close: 0.6, least: 0.6 };

/**
 * Settles the arrangement, letter growth and font size once for all options, so that they look
 * alike, and leaves only the state and the content to differ. The choice itself is kept by the
 * parent.
 */
export function MultipleChoice({
  exercise,
  response,
  evaluated,
  revealSolution = false,
  onChange,
}: MultipleChoiceProps) {
  const several = allowsSeveral(exercise);
  const layout = resolveOptionLayout(exercise);
  const pageWidth = usePageWidth();
  const { fontScale } = usePageSize();
  const page = use(AnswerRoomContext);
  // Both hooks are read here, ahead of the conditions below, because React needs them called on
  // each render in the same order.
  const [short, low] = [useShortPage(), useLowPage()];
  // Crowding outweighs a short page: a crowded page is least or close, and shortness counts only
  // when it is not crowded. Without the context, page is empty and the room is tight or ample.
  const room = page?.crowded ? (low ? 'least' : 'close') : short ? 'tight' : 'ample';
  const arrangement = optionArrangement(exercise, layout, room === 'least');
  const { container, cell, gap } = arrangements[arrangement];
  const texts = exercise.options.map(({ text = '' }) => text);
  // Ten characters without a space count as long; "septiembre" has exactly ten. It matters only in
  // columns, where a cell has half the width.
  const hasLongWord = arrangement === 'columns' && texts.some((text) => /\S{10}/.test(text));
  // Letters never shrink below their normal size, and the limit drops when a long word must fit. A
  // font scale of 1.5 gives 1.15 with such a word, and a scale of 0.85 gives 1.
  const growth = Math.max(1, Math.min(fontScale, hasLongWord ? LARGEST_LONG_WORDS : LARGEST_WORDS));
  // In the order of the options, since the states are looked up by index below.
  const states = exercise.options.map(({ id }) => optionState(exercise, id, { response, evaluated, revealSolution }));
  // The last right option is the one whose view goes to page.toSee. For idle, correct, incorrect,
  // missed that is index 3; with no right option shown it is -1, which matches no index, so no ref
  // is set.
  const optionToSee = states.findLastIndex((state) => state === 'correct' || state === 'missed');
  // One size worked out from all texts together, so that a long formula does not end up smaller
  // than its neighbours.
  const mathFontSize = layout === 'default' ? undefined : sharedOptionFontSize(layout, texts, pageWidth);
  // Only a single choice is announced as a radio group; with several answers the options are
  // checkboxes and the container gets no role.
  return (
    <View className="gap-4">
      {several ? <ChooseAllHint /> : null}
      <View
        className={container}
        style={{ rowGap: gap * closeness[room] }}
        {...(several ? {} : { role: 'radiogroup' as const })}
      >
        {exercise.options.map((option, index) => (
          <View
            className={cell}
            collapsable={false}
            key={option.id}
            ref={index === optionToSee ? page?.toSee : undefined}
          >
            <AnswerOption
              accessibilityRole={several ? 'checkbox' : 'radio'}
              checkbox={several}
              disabled={evaluated !== undefined}
              growth={growth}
              labeledPair={labeledPairForOption(exercise.generation?.generatorId, option.text)}
              layout={layout}
              mathFontSize={mathFontSize}
              onPress={() => onChange(responseAfterPress(exercise, response, option.id))}
              option={option}
              room={room}
              smallText={room === 'least' && texts.some((text) => text.length > ONE_LINE[arrangement])}
              state={states[index] ?? 'idle'}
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
