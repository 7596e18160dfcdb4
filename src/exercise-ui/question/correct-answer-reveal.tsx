/** The right answer to an exercise, and what was missed or wrong where several answers were asked for. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import type { Exercise, ExerciseOption } from '@/exercises/core/record/exercise';
import { saidAs } from '@/platform/screen-reader';
import { ShownOption } from '../answers/answer-option';
import { labeledPairForOption } from '../answers/labeled-pairs';
import { NumberOrderSolution } from '../answers/number-order-input';
import { drawEach } from '../text/draw-each';
import { FractionNotationView } from '../text/fraction-notation';
import { MixedNumberNotationView } from '../text/mixed-number-notation';
import { usePageWidth } from '../text/page-width';
import { keepNumbersWithWords } from '../text/prompt-text';
import { SpokenText } from '../text/spoken-picture';
import {
  type CorrectAnswerPresentation,
  canBeNamed,
  correctAnswerFeedbackText,
  correctAnswerPresentation,
  missedLine,
  NAME_SIZE,
  namesWithSeparators,
  type OptionsLine,
  type SelectionMistake,
  spokenLine,
  wrongLine,
} from './correct-answer';

/** The words of the feedback grow little with the letters of the phone: the question is to be seen beside them. */
export const FEEDBACK_GROWTH = 1.3;
const LINE_COLOR = '#344B61';

type LineProps = {
  children: ReactNode;
  success?: boolean;
  /** In lines of equal length. */
  even?: boolean;
  /** What a screen reader says of it, if not what is written. */
  spoken?: string | undefined;
};

function Line({ children, success = false, even = false, spoken }: LineProps) {
  return (
    <Text
      className={`shrink text-[16px] leading-[23px] font-semibold ${even ? 'text-balance' : ''} ${success ? 'text-success' : ''}`}
      maxFontSizeMultiplier={FEEDBACK_GROWTH}
      textBreakStrategy={even ? 'balanced' : undefined}
      style={success ? null : { color: LINE_COLOR }}
      {...(spoken !== undefined && saidAs(spoken))}
    >
      {children}
    </Text>
  );
}

/** "4, 8 y 12" in large type, inside a line. A name grows with the letters of the phone as long as it fits on a line. */
function Names({ options, tone }: { options: readonly ExerciseOption[]; tone: 'success' | 'danger' }) {
  return drawEach(namesWithSeparators(options, usePageWidth()), ({ name, separator, growth }) => (
    <>
      {separator}
      <Text
        className={`font-extrabold ${tone === 'success' ? 'text-success' : 'text-danger'}`}
        maxFontSizeMultiplier={growth}
        style={{ fontSize: NAME_SIZE }}
      >
        {name}
      </Text>
    </>
  ));
}

export function CorrectAnswerReveal({ exercise }: { exercise: Exercise }) {
  const presentation = correctAnswerPresentation(exercise);
  if (!presentation) return null;
  const leadIn = correctAnswerFeedbackText(presentation);

  if (presentation.kind !== 'options') {
    const drawing = answerDrawing(presentation);
    if (!drawing)
      return (
        <Line even success>
          {keepNumbersWithWords(leadIn)}
        </Line>
      );
    const beside = presentation.kind === 'fraction' || presentation.kind === 'mixed-number';
    return (
      <View className={beside ? besideWords : 'gap-2'}>
        <Line even>{leadIn}</Line>
        {drawing}
      </View>
    );
  }

  const options = presentation.optionIds.flatMap((id) =>
    presentation.exercise.options.filter((option) => option.id === id),
  );
  return canBeNamed(exercise, options) ? (
    <LineWithNames line={{ before: `${leadIn} `, named: options, after: '' }} tone="success" />
  ) : (
    <View className={options.length === 1 && (options[0]?.fraction || options[0]?.mixedNumber) ? besideWords : 'gap-2'}>
      <Line even>{leadIn}</Line>
      <View className="flex-row flex-wrap gap-x-5 gap-y-2">
        {options.map((option) => (
          <ShownOption
            key={option.id}
            labeledPair={labeledPairForOption(exercise.generation?.generatorId, option.text)}
            option={option}
          />
        ))}
      </View>
    </View>
  );
}

/** A fraction is high: the words stand beside it, in two lines. */
const besideWords = 'flex-row items-center gap-3';

/** Nothing where the words before it already say the answer. */
function answerDrawing(presentation: Exclude<CorrectAnswerPresentation, { kind: 'options' }>): ReactNode {
  switch (presentation.kind) {
    case 'number-order':
      return <NumberOrderSolution order={presentation.order} />;
    case 'decimal-line': {
      const [a, b] = presentation.exercise.targets;
      return <Value text={`A: ${formatDecimal(a)} · B: ${formatDecimal(b)}`} />;
    }
    case 'decimal':
      return <Value text={formatDecimal(presentation.value)} />;
    case 'fraction':
      return (
        <View className="self-start">
          <FractionNotationView fraction={presentation.value} tone="correct" />
        </View>
      );
    case 'mixed-number':
      return (
        <View className="self-start">
          <MixedNumberNotationView tone="correct" value={presentation.value} />
        </View>
      );
    case 'equivalence':
    case 'fraction-selection':
      return null;
    default:
      return presentation satisfies never;
  }
}

function Value({ text }: { text: string }) {
  return <SpokenText className="text-[22px] font-extrabold text-success">{text}</SpokenText>;
}

/** What was left out and what was wrong, a line for each. */
export function MultipleSelectionMistake({ mistake }: { mistake: SelectionMistake }) {
  return (
    <View className="gap-1">
      {mistake.missed.length > 0 ? <LineWithNames line={missedLine(mistake)} tone="success" /> : null}
      {mistake.wrong.length > 0 ? <LineWithNames line={wrongLine(mistake)} tone="danger" /> : null}
    </View>
  );
}

function LineWithNames({ line, tone }: { line: OptionsLine; tone: 'success' | 'danger' }) {
  return (
    <Line spoken={spokenLine(line)}>
      {line.before}
      <Names options={line.named} tone={tone} />
      {line.after}
    </Line>
  );
}
