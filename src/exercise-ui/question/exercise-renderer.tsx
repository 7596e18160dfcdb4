/** One exercise: its question, whatever it carries beside it, and the input that takes its answer. */
import { use } from 'react';
import { View } from 'react-native';
import type {
  Evaluation,
  Exercise,
  ExerciseResponse,
  ExerciseType,
  ResponseOf,
} from '@/exercises/core/record/exercise';
import { AnswerRoomContext } from '../answers/answer-room';
import { DecimalInput, FractionAsDecimalInput } from '../answers/decimal-input';
import { DecimalLinePlacement } from '../answers/decimal-line-placement';
import { EquivalentFractionMissingValue } from '../answers/equivalent-fraction';
import { FractionInput } from '../answers/fraction-input';
import { FractionSelect } from '../answers/fraction-select';
import { MixedNumberInput } from '../answers/mixed-number-input';
import { MultipleChoice } from '../answers/multiple-choice';
import { NumberOrderInput } from '../answers/number-order-input';
import { chosenOptionIds } from '../answers/option-state';
import { MistakeContext } from '../text/gap-box';
import { useLowPage, useShortPage } from '../text/page-width';
import { carriedDrawings, ShownAnswersContext } from './carried-drawings';
import type { ShownAnswers } from './description-presentation';
import { ExerciseHeader } from './exercise-header';

/**
 * The answer is not kept here: an input reports it through `onChange`, and `response` brings back
 * what is to be shown. A present `evaluated` means that the answer has been checked, which closes
 * the inputs.
 */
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

/**
 * Stacks the title, the carried drawings and the input. The drawings come ready-made from
 * `carriedDrawings`, which gets the exercise alone, so the learner's answer reaches them through
 * the two contexts around them.
 */
export function ExerciseRenderer(props: ExerciseRendererProps) {
  const { exercise, response, revealSolution = false } = props;
  // Both are option texts, not ids. They differ only when the solution is revealed and another
  // text was chosen, and that difference is what `MistakeContext` passes on. With "0,5" chosen and
  // "0,05" right, the drawings count as showing a mistake; with nothing chosen they do not.
  const { chosen, shown } = shownAnswers(exercise, response, revealSolution);
  const drawings = carriedDrawings(exercise);
  // A short page tightens the gaps around the drawings, while a low one matters for the title
  // alone. Both hooks run on every render, as React requires, even where there is nothing to draw.
  const [short, low] = [useShortPage(), useLowPage()];
  // Outside a page that measures its room there is no context value, and the exercise is then
  // drawn as not crowded.
  const crowded = use(AnswerRoomContext)?.crowded ?? false;
  // Long answers make the title compact even where there is room. The smallest title needs a
  // crowded and low page as well as a long prompt: there, 70 characters still give "compact" and
  // 71 give "small".
  const compact = crowded || hasLongAnswers(exercise);
  return (
    <View>
      <ExerciseHeader
        highlightNumbers={exercise.generation?.params.storyContext !== undefined}
        prompt={exercise.prompt}
        size={crowded && low && exercise.prompt.length > LONG_PROMPT ? 'small' : compact ? 'compact' : 'regular'}
      />
      {drawings.length > 0 ? (
        <View className={short ? 'mt-3 gap-4' : 'mt-5 gap-5'}>
          <ShownAnswersContext value={{ chosen, shown }}>
            <MistakeContext value={chosen !== undefined && chosen !== shown}>
              {drawings.map(({ field, drawing }) => (
                <View className="w-full" key={field}>
                  {drawing}
                </View>
              ))}
            </MistakeContext>
          </ShownAnswersContext>
        </View>
      ) : null}
      <View className={drawings.length === 0 ? 'mt-5' : short ? 'mt-4' : 'mt-7'}>
        <AnswerInput {...props} />
      </View>
    </View>
  );
}

/** Takes the answer until it has been checked, then shows how it went. */
function AnswerInput({
  exercise,
  response,
  evaluated,
  onChange,
  onDraggingChange = ignore,
  revealSolution = false,
}: ExerciseRendererProps) {
  const { decimalPresentation, generation, math } = exercise;
  // What most inputs share. Any evaluation disables them, right or wrong, and `answerState` stays
  // undefined until there is one. `as const` keeps the two states as literal types instead of
  // widening them to string.
  const shared = {
    onChange,
    disabled: evaluated !== undefined,
    answerState: evaluated && (evaluated.correct ? 'correct' : 'incorrect'),
  } as const;
  // The switch narrows `exercise`, so each input gets the exact exercise it expects, and passing
  // `exercise.type` to `ownResponse` gives the value the matching type.
  switch (exercise.type) {
    // This input takes the whole response and the evaluation itself instead of `shared`, so a
    // change to `shared` does not reach it.
    case 'multiple-choice':
      return (
        <MultipleChoice
          evaluated={evaluated}
          exercise={exercise}
          onChange={onChange}
          response={response}
          revealSolution={revealSolution}
        />
      );
    case 'number-order':
      return (
        <NumberOrderInput
          exercise={exercise}
          revealSolution={revealSolution}
          value={ownResponse(response, exercise.type)}
          {...shared}
        />
      );
    case 'decimal-input': {
      // Built once because both variants take the same value and report the same kind of answer;
      // the source fraction merely decides which of them is drawn.
      const input = { value: ownResponse(response, exercise.type), ...shared };
      return exercise.sourceFraction ? (
        <FractionAsDecimalInput fraction={exercise.sourceFraction} {...input} />
      ) : (
        <DecimalInput {...input} />
      );
    }
    // The extras are undefined where they do not apply. `math` has a single kind, so an inline
    // operation and a transformation source cannot both be passed.
    case 'fraction-input':
      return (
        <FractionInput
          decimalSource={generation?.generatorId === 'decimal_to_decimal_fraction' ? decimalPresentation : undefined}
          exercise={exercise}
          inlineOperation={math?.kind === 'fraction-operation' ? math : undefined}
          onDraggingChange={onDraggingChange}
          transformationSource={math?.kind === 'fraction-transformation' ? math.source : undefined}
          value={ownResponse(response, exercise.type)}
          {...shared}
        />
      );
    case 'mixed-number-input':
      return (
        <MixedNumberInput
          exercise={exercise}
          onDraggingChange={onDraggingChange}
          value={ownResponse(response, exercise.type)}
          {...shared}
        />
      );
    case 'fraction-select':
      return <FractionSelect exercise={exercise} value={ownResponse(response, exercise.type)} {...shared} />;
    case 'equivalent-fraction-missing-value':
      return (
        <EquivalentFractionMissingValue exercise={exercise} value={ownResponse(response, exercise.type)} {...shared} />
      );
    case 'decimal-line-placement':
      return (
        <DecimalLinePlacement
          exercise={exercise}
          revealSolution={revealSolution}
          value={ownResponse(response, exercise.type)}
          {...shared}
        />
      );
    default:
      // Type check for completeness: once `Exercise` gains a type without a case above, `exercise`
      // is no longer `never` here and compilation fails.
      return exercise satisfies never;
  }
}

/**
 * Default for `onDraggingChange`, so that the inputs can call it without asking whether it is
 * there. One shared function also keeps its identity from render to render.
 */
const ignore = () => {};

/** An input only ever sees an answer of its own type. */
function ownResponse<Type extends ExerciseType>(
  response: ExerciseResponse | undefined,
  type: Type,
): ResponseOf<Type> | undefined {
  // The comparison does not narrow a generic type, hence the cast. A response of another type
  // becomes undefined, so the input starts as if nothing had been answered.
  return response?.type === type ? (response as ResponseOf<Type>) : undefined;
}

/** In letters: three lines of a compact title. */
const LONG_PROMPT = 70;

/** A long question over options of several lines would push the last of them off a small phone. */
function hasLongAnswers(exercise: Exercise): boolean {
  // All three conditions must hold: a prompt of 61 characters with one option of 33 is long, but
  // with options of at most 32 it is not. An option without text counts as empty.
  return (
    exercise.type === 'multiple-choice' &&
    exercise.prompt.length > 60 &&
    exercise.options.some(({ text = '' }) => text.length > 32)
  );
}

function shownAnswers(
  exercise: Exercise,
  response: ExerciseResponse | undefined,
  revealSolution: boolean,
): ShownAnswers {
  // Other types have no options to take a text from, so their drawings get no answer and show no
  // mistake.
  if (exercise.type !== 'multiple-choice') return { chosen: undefined, shown: undefined };
  // Gives undefined for a missing id, an unknown one, or an option that has no text.
  const textOf = (id: string | undefined) => exercise.options.find((option) => option.id === id)?.text;
  // A response that carries `optionIds` is left out, since a drawing can take one text and not
  // several.
  const chosen =
    response?.type === 'multiple-choice' && !response.optionIds ? textOf(chosenOptionIds(response)[0]) : undefined;
  // Without a reveal both values are the same. With it, the right option's text is shown even if
  // nothing was chosen, and the chosen text stands in where the right option has none.
  return { chosen, shown: revealSolution ? (textOf(exercise.correctOptionId) ?? chosen) : chosen };
}
