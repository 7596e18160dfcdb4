/** The page on which one question is answered: progress above, the exercise in the middle, feedback and button below. */
import { createContext, type ReactNode, type RefObject, useContext, useLayoutEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { ExplanationAction } from '@/app/ui/explanation-action';
import { nowAndNextFrame } from '@/app/ui/now-and-next-frame';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { SafeArea } from '@/app/ui/safe-area';
import { pageColumn } from '@/app/ui/ui-kit';
import type { Evaluation, Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { isResponseComplete } from '@/exercises/core/record/response-completeness';
import { usePageSize } from '@/platform/page-size';
import { useReducedMotion } from '@/platform/reduced-motion';
import { AnswerRoomContext } from '../answers/answer-room';
import { AnswerFeedback, type HelpOffer } from './answer-feedback';
import { ExerciseRenderer } from './exercise-renderer';
import { LearningContentTransition } from './learning-content-transition';
import { LearningProgressHeader } from './learning-progress-header';
import { type FeedbackState, feedbackWithoutRetry, RETRY_LABEL, type TransitionDirection } from './question-flow';

export type QuestionScreenProps = HelpOffer & {
  exercise: Exercise;
  /** Position of the question, from 0. */
  index: number;
  total: number;
  response?: ExerciseResponse | undefined;
  /** Present once the answer has been checked. */
  evaluated?: Evaluation | undefined;
  feedbackState?: FeedbackState | undefined;
  onSelect: (response: ExerciseResponse) => void;
  onPrevious?: (() => void) | undefined;
  previousAccessibilityLabel?: string | undefined;
  onClose: () => void;
  closeAccessibilityLabel?: string | undefined;
  primaryLabel: string;
  onPrimaryAction: () => void;
  /** What the progress shows where the question is one step of several. */
  progressCurrent?: number | undefined;
  progressTotal?: number | undefined;
  questionProgressCurrent?: number | undefined;
  questionProgressTotal?: number | undefined;
  developmentControl?: ReactNode;
  transitionDirection?: TransitionDirection | undefined;
};

/** An answer changes it: the parts that show it read it here, and only they are drawn again. */
const Question = createContext<QuestionScreenProps | null>(null);

function useQuestion(): QuestionScreenProps {
  const question = useContext(Question);
  if (!question) throw new Error('QuestionScreen is missing');
  return question;
}

export function QuestionScreen(props: QuestionScreenProps) {
  return (
    <Question value={props}>
      <View className="flex-1 bg-paper" role="main">
        <SafeArea>
          <KeyboardAvoidingView behavior="padding" style={fill}>
            <View className={`${pageColumn} pt-3 pb-2`}>
              <Progress />
            </View>
            {/* The question with which the page opens has been seen already, or follows a page that is no question. */}
            <LayoutAnimationConfig skipEntering>
              <OneQuestion key={props.exercise.id} />
            </LayoutAnimationConfig>
          </KeyboardAvoidingView>
        </SafeArea>
      </View>
    </Question>
  );
}

function feedbackOf({ evaluated, feedbackState }: QuestionScreenProps): FeedbackState | undefined {
  return feedbackState ?? (evaluated && feedbackWithoutRetry(evaluated));
}

/**
 * Whether praise would cover a question's answers, so that it is drawn smaller, and the widths with which that was measured.
 * It opens again as it was left.
 */
const crowdedQuestions = new WeakMap<Exercise, { crowded: boolean; widths: string }>();

/** What the praise for a right answer takes, with a little air over it. */
const PRAISE_ROOM = 90;
/** So much of an answer's lower edge the praise may cover: it can be read, and nothing has to move. */
const EDGE = 6;
/** Under an option that comes back into sight. */
const AIR = 8;

/** Made anew for each exercise: the next one starts at its top, however far the learner had scrolled. */
function OneQuestion() {
  const question = useQuestion();
  const { exercise } = question;
  const feedback = feedbackOf(question);
  const [opensWith] = useState(feedback);
  const [crowded, setCrowded] = useState(() => crowdedQuestions.get(exercise)?.crowded);
  const [cardIsLong, setCardIsLong] = useState(false);
  const [dragging, setDragging] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const answer = useRef<View>(null);
  const toSee = useRef<View>(null);
  const card = useRef<View>(null);
  const animated = !useReducedMotion() && feedback !== opensWith;
  const { width } = usePageSize();

  const scrollTo = (y: number) => {
    const go = () => scroll.current?.scrollTo({ y, animated });
    if (animated) go();
    else nowAndNextFrame(go);
  };

  /** The feedback takes its room from the page. What one step changes is drawn, still unseen, before the next one. */
  const makeRoom = () => {
    const view = scroll.current?.getNativeScrollRef();
    if (!view?.clientHeight || !page.current) return;
    // The window and what is laid out in it change one after the other. A keyboard takes height alone.
    const widths = `${width} ${view.offsetWidth}`;
    if (crowded === undefined) {
      // Before the answer is given: nothing moves when the praise comes.
      const isCrowded = heightOf(answer) > view.clientHeight + heightOf(card) - PRAISE_ROOM;
      crowdedQuestions.set(exercise, { crowded: isCrowded, widths });
      setCrowded(isCrowded);
    } else if (!feedback && crowdedQuestions.get(exercise)?.widths !== widths) {
      // A tablet has been turned.
      setCrowded(undefined);
    } else if (feedback === 'solution' && !cardIsLong && heightOf(page) > view.clientHeight) {
      setCardIsLong(true);
    } else if (feedback) {
      const lowest = toSee.current?.getBoundingClientRect().bottom ?? 0;
      const needed = lowest - page.current.getBoundingClientRect().top - view.clientHeight;
      if (feedback === 'correct' && needed <= view.scrollTop + EDGE) return;
      // A mistake is read with its question: the page moves up only as far as the right option needs.
      scrollTo(needed > 0 ? needed + AIR : 0);
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these change what there is to measure
  useLayoutEffect(makeRoom, [feedback, crowded, cardIsLong, width]);

  return (
    <>
      <ScrollView
        className="flex-1"
        keyboardShouldPersistTaps="handled"
        onLayout={makeRoom}
        // Where the page ends between two answers by chance, nothing else tells that more follow.
        persistentScrollbar
        ref={scroll}
        scrollEnabled={!dragging}
      >
        <View className={`${pageColumn} gap-4 pt-3 pb-6`} onLayout={makeRoom} ref={page}>
          {question.developmentControl}
          <LearningContentTransition direction={question.transitionDirection} transitionKey={exercise.id}>
            <View className="pb-2" ref={answer}>
              <AnswerRoomContext value={{ toSee, crowded: crowded === true }}>
                <Answer onDraggingChange={setDragging} />
              </AnswerRoomContext>
            </View>
            <WayToHelp />
          </LearningContentTransition>
        </View>
      </ScrollView>
      <View className="border-t border-line bg-paper">
        <View className={`${pageColumn} gap-3 pt-2 pb-2`}>
          {/* The region stands before the card does: only then is the card announced when it appears. */}
          <View aria-live="polite" collapsable={false} ref={card}>
            <Feedback brief={crowded || cardIsLong} />
          </View>
          <PrimaryButton />
        </View>
      </View>
    </>
  );
}

const heightOf = (view: RefObject<View | null>) => view.current?.offsetHeight ?? 0;

function Progress() {
  const {
    index,
    total,
    progressCurrent = index,
    progressTotal = total,
    questionProgressCurrent = index,
    questionProgressTotal = total,
    onPrevious,
    onClose,
    closeAccessibilityLabel = 'Cerrar práctica',
    previousAccessibilityLabel = 'Pregunta anterior',
  } = useQuestion();
  return (
    <LearningProgressHeader
      closeAccessibilityLabel={closeAccessibilityLabel}
      countLabel={`${questionProgressCurrent + 1}/${questionProgressTotal}`}
      current={progressCurrent}
      onClose={onClose}
      onPrevious={onPrevious}
      previousAccessibilityLabel={previousAccessibilityLabel}
      total={progressTotal}
    />
  );
}

function Answer({ onDraggingChange }: { onDraggingChange: (dragging: boolean) => void }) {
  const question = useQuestion();
  const { exercise, response, evaluated, onSelect } = question;
  return (
    <ExerciseRenderer
      evaluated={evaluated}
      exercise={exercise}
      onChange={onSelect}
      onDraggingChange={onDraggingChange}
      response={response}
      revealSolution={evaluated?.correct === false && feedbackOf(question) !== 'guided-retry'}
    />
  );
}

function WayToHelp() {
  const question = useQuestion();
  if (!question.onHelp || feedbackOf(question) === 'solution') return null;
  return (
    <View className="mt-4 self-center">
      <ExplanationAction hasAudio={question.helpHasAudio ?? false} onPress={question.onHelp} />
    </View>
  );
}

function Feedback({ brief }: { brief: boolean }) {
  const question = useQuestion();
  const state = feedbackOf(question);
  if (!state) return null;
  return (
    <AnswerFeedback
      brief={brief}
      exercise={question.exercise}
      helpHasAudio={question.helpHasAudio}
      introduceHelp={question.introduceHelp}
      offerHelp={question.offerHelp}
      onHelp={question.onHelp}
      response={question.response}
      state={state}
    />
  );
}

function PrimaryButton() {
  const { response, evaluated, primaryLabel, onPrimaryAction } = useQuestion();
  return (
    <OnboardingFooterButton
      disabled={!isResponseComplete(response)}
      label={primaryLabel}
      onPress={onPrimaryAction}
      showArrow={evaluated !== undefined && primaryLabel !== RETRY_LABEL}
      wide
    />
  );
}

const fill = { flex: 1 } as const;
