/** One exercise: its question, whatever it carries beside it, and the input that takes its answer. */
import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { displayDecimal } from '@/exercises/core/numbers/exact-decimal';
import type {
  Evaluation,
  Exercise,
  ExerciseResponse,
  ExerciseType,
  MultipleChoiceExercise,
  ResponseOf,
} from '@/exercises/core/record/exercise';
import { MultipleChoice } from '../answers/multiple-choice';
import { NumberOrderInput } from '../answers/number-order-input';
import { chosenOptionIds } from '../answers/option-state';
import { DataChart } from '../drawings/data-chart-view';
import { DecimalNumberLine } from '../drawings/decimal-number-line';
import { EarlyVisualView } from '../drawings/early-visual';
import { FractionVisualView } from '../drawings/fraction-pictures';
import { GroupedSetVisualView } from '../drawings/grouped-set-view';
import { Balance, BankNotes } from '../drawings/measure-pictures';
import { objectPictures } from '../drawings/object-picture';
import { HighlightedNumber } from '../drawings/place-value-visuals';
import { LeastCommonMultipleLine } from '../text/least-common-multiple-line';
import { MathDataCard } from '../text/math-data-card';
import { MathHeroText } from '../text/math-text';
import { descriptionDisplay } from './description-display';
import { DescriptionPresentation, type ShownAnswers } from './description-presentation';
import { ExerciseHeader } from './exercise-header';

type ExerciseRendererProps = {
  exercise: Exercise;
  response?: ExerciseResponse | undefined;
  evaluated?: Evaluation | undefined;
  onChange: (response: ExerciseResponse) => void;
  /** Told when the learner starts and stops dragging a piece of the answer. */
  onDraggingChange?: ((dragging: boolean) => void) | undefined;
  /** The presentations and the input show the right answer. */
  revealSolution?: boolean;
};

export function ExerciseRenderer(props: ExerciseRendererProps) {
  const { exercise, response, revealSolution = false } = props;
  const answers = shownAnswers(exercise, response, revealSolution);
  const presented = presentations.flatMap(({ name, draw }) => {
    const drawing = draw(exercise, answers);
    return drawing
      ? [
          <View className="w-full" key={name}>
            {drawing}
          </View>,
        ]
      : [];
  });
  return (
    <View>
      <ExerciseHeader
        highlightNumbers={exercise.generation?.params.storyContext !== undefined}
        prompt={exercise.prompt}
      />
      {presented.length > 0 ? <View className="mt-5 gap-5">{presented}</View> : null}
      <View className={presented.length > 0 ? 'mt-7' : 'mt-5'}>
        <AnswerInput {...props} />
      </View>
    </View>
  );
}

/** Takes the answer until it has been checked, then shows how it went. */
function AnswerInput({ exercise, response, evaluated, onChange, revealSolution }: ExerciseRendererProps) {
  const shared = { onChange, revealSolution, disabled: evaluated !== undefined };
  switch (exercise.type) {
    case 'multiple-choice':
      return <MultipleChoice evaluated={evaluated} exercise={exercise} response={response} {...shared} />;
    case 'number-order':
      return <NumberOrderInput exercise={exercise} value={ownResponse(response, exercise.type)} {...shared} />;
    default:
      throw new Error(`There is no input for the answer type ${exercise.type}`);
  }
}

/** An input only ever sees an answer of its own type. */
function ownResponse<Type extends ExerciseType>(
  response: ExerciseResponse | undefined,
  type: Type,
): ResponseOf<Type> | undefined {
  return response?.type === type ? (response as ResponseOf<Type>) : undefined;
}

function shownAnswers(
  exercise: Exercise,
  response: ExerciseResponse | undefined,
  revealSolution: boolean,
): ShownAnswers {
  if (exercise.type !== 'multiple-choice') return { chosen: undefined, shown: undefined };
  const textOf = (id: string | undefined) => exercise.options.find((option) => option.id === id)?.text;
  const chosen =
    response?.type === 'multiple-choice' && !response.optionIds ? textOf(chosenOptionIds(response)[0]) : undefined;
  return { chosen, shown: revealSolution ? (textOf(exercise.correctOptionId) ?? chosen) : chosen };
}

// What an exercise carries, and the view that shows it -----------------------------------------------

type Presentation = {
  name: string;
  /** Nothing where the exercise does not carry it. */
  draw: (exercise: Exercise, answers: ShownAnswers) => ReactNode;
};

/** Drawn one under the other in this order. */
const presentations: readonly Presentation[] = [
  {
    name: 'object picture',
    draw: ({ objectPicture, measureBalance }) => {
      const entry = objectPicture && !measureBalance ? objectPictures[objectPicture] : undefined;
      return (
        entry && (
          <Image
            accessibilityLabel={entry.label}
            fadeDuration={0}
            resizeMode="contain"
            source={entry.source}
            style={objectPictureStyle}
          />
        )
      );
    },
  },
  { name: 'early visual', draw: ({ earlyVisual }) => earlyVisual && <EarlyVisualView visual={earlyVisual} /> },
  { name: 'chart', draw: ({ dataChart }) => dataChart && <DataChart chart={dataChart} /> },
  { name: 'bank notes', draw: ({ measureBills }) => measureBills && <BankNotes amounts={measureBills} /> },
  {
    name: 'balance',
    draw: ({ measureBalance, objectPicture }) =>
      measureBalance && <Balance balance={measureBalance} object={objectPicture} />,
  },
  {
    name: 'description',
    draw: (exercise, answers) => {
      const display = descriptionDisplay(exercise);
      return display && <DescriptionPresentation answers={answers} display={display} />;
    },
  },
  {
    name: 'number line',
    draw: ({ decimalNumberLinePresentation: line }) => line && <DecimalNumberLine presentation={line} />,
  },
  {
    name: 'decimal',
    draw: ({ decimalPresentation, type }) =>
      decimalPresentation && type !== 'fraction-input' && <MathHeroText text={displayDecimal(decimalPresentation)} />,
  },
  {
    name: 'grouped set',
    draw: ({ groupedSetVisual }) => groupedSetVisual && <GroupedSetVisualView visual={groupedSetVisual} />,
  },
  {
    name: 'highlighted number',
    draw: choiceOnly(
      ({ numberPresentation }) =>
        numberPresentation && (
          <MathDataCard>
            <HighlightedNumber lighter presentation={numberPresentation} singleLine />
          </MathDataCard>
        ),
    ),
  },
  {
    name: 'fraction picture',
    draw: (exercise) =>
      (exercise.type === 'multiple-choice' || exercise.type === 'fraction-input') &&
      exercise.visual && <FractionVisualView visual={exercise.visual} />,
  },
  {
    name: 'least common multiple',
    draw: choiceOnly(
      ({ math, generation }, { chosen }) =>
        math?.kind === 'fraction-operation' &&
        generation?.generatorId === 'choose_least_common_denominator' && (
          <LeastCommonMultipleLine chosen={chosen} denominators={[math.left.denominator, math.right.denominator]} />
        ),
    ),
  },
];

function choiceOnly(
  draw: (exercise: MultipleChoiceExercise, answers: ShownAnswers) => ReactNode,
): Presentation['draw'] {
  return (exercise, answers) => exercise.type === 'multiple-choice' && draw(exercise, answers);
}

const objectPictureStyle = { width: 120, height: 120, alignSelf: 'center' } as const;
