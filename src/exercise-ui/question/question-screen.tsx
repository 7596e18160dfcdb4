/** The page on which one question is answered: progress above, the exercise in the middle, feedback and button below. */
import { createContext, type ReactNode, useContext, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ExplanationAction } from '@/app/ui/explanation-action';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import type { Evaluation, Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { isResponseComplete } from '@/exercises/core/record/response-completeness';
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

/** An answer changes it: the parts that show it read it here, and only they are drawn again, not the page around them. */
const Question = createContext<QuestionScreenProps | null>(null);

function useQuestion(): QuestionScreenProps {
  const question = useContext(Question);
  if (!question) throw new Error('QuestionScreen is missing');
  return question;
}

export function QuestionScreen(props: QuestionScreenProps) {
  return (
    <Question value={props}>
      <QuestionPage
        developmentControl={props.developmentControl}
        exerciseId={props.exercise.id}
        transitionDirection={props.transitionDirection}
      />
    </Question>
  );
}

function feedbackOf({ evaluated, feedbackState }: QuestionScreenProps): FeedbackState | undefined {
  return feedbackState ?? (evaluated && feedbackWithoutRetry(evaluated));
}

/** Under an option that comes back into sight. */
const AIR = 8;
/** So much of its lower edge the praise may cover: the answer can be read, and nothing has to move. */
const EDGE = 6;
/** What the praise for a right answer takes, with a little air over it. */
const FEEDBACK_ROOM = 90;

type QuestionPageProps = Pick<QuestionScreenProps, 'developmentControl' | 'transitionDirection'> & {
  exerciseId: string;
};

function QuestionPage({ exerciseId, developmentControl, transitionDirection }: QuestionPageProps) {
  const [dragging, setDragging] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const toSee = useRef<View>(null);
  const answer = useRef<View>(null);
  const feedback = useRef<View>(null);
  const checked = useRef<{ id: string; evaluation: Evaluation | undefined; before: boolean }>(undefined);
  const measuredId = useRef<string>(undefined);
  const [crowdedId, setCrowdedId] = useState<string>();
  const [fullId, setFullId] = useState<string>();
  const crowded = crowdedId === exerciseId;
  // The question with which the page opens has been seen already, or follows a page that is no question.
  const [openedWith, setOpenedWith] = useState<string | undefined>(exerciseId);
  if (openedWith !== undefined && openedWith !== exerciseId) setOpenedWith(undefined);
  const reducedMotion = useReducedMotion();
  // A SafeAreaView of a phone gets its padding only after the first layout, which is the one measured here.
  const { top, right, bottom, left } = useSafeAreaInsets();

  /** Where the praise would cover answers, title and answers are smaller from the start: nothing moves when it comes. */
  const measure = () => {
    const window = scroll.current?.getNativeScrollRef()?.clientHeight ?? 0;
    const height = answer.current?.offsetHeight ?? 0;
    if (measuredId.current === exerciseId || window === 0 || height === 0) return;
    measuredId.current = exerciseId;
    const room = window + (feedback.current?.offsetHeight ?? 0) - FEEDBACK_ROOM;
    if (height > room) setCrowdedId(exerciseId);
  };
  const measureUnseen = useEffectEvent(measure);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is measured, before it is seen
  useLayoutEffect(() => measureUnseen(), [exerciseId]);

  /** Before it is seen: a long card that gives way to a brief one later would be read aloud, and then the other. */
  const takeFeedback = (evaluation: Evaluation | undefined) => {
    const before = evaluation !== undefined && checked.current?.id !== exerciseId;
    checked.current = { id: exerciseId, evaluation, before };
    const window = scroll.current?.getNativeScrollRef()?.clientHeight ?? 0;
    if (evaluation && (page.current?.offsetHeight ?? 0) > window) setFullId(exerciseId);
  };

  /**
   * The feedback takes its room from the page. After a right answer nothing moves, unless the praise covers it. After a
   * mistake the feedback speaks of the question, which comes back into sight, and of the right option: where all is too
   * long, the feedback is brief, and the page moves up only as far as that option needs.
   */
  const makeRoom = () => {
    const view = scroll.current?.getNativeScrollRef();
    const { evaluation, before } = checked.current ?? {};
    if (!view || !page.current || !evaluation) return;
    // A question that opens again is first drawn larger, and may have moved for that.
    const from = evaluation.correct && !before ? view.scrollTop : 0;
    const edge = evaluation.correct ? EDGE : 0;
    const lowest = toSee.current?.getBoundingClientRect().bottom ?? 0;
    const needed = lowest - page.current.getBoundingClientRect().top - view.clientHeight;
    scroll.current?.scrollTo({ y: needed > from + edge ? needed + AIR : from, animated: !before && !reducedMotion });
  };
  /** A question that was checked before opens as it was left. */
  const openAsLeft = useEffectEvent(() => {
    if (checked.current?.before) makeRoom();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of size is followed before it is seen
  useLayoutEffect(() => openAsLeft(), [exerciseId, crowdedId, fullId]);

  return (
    <View className="flex-1 bg-paper" role="main">
      <View style={{ flex: 1, paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }}>
        <KeyboardAvoidingView behavior="height" style={fill}>
          <View className={`${column} pt-3 pb-2`}>
            <Progress />
          </View>
          {/* A key for each exercise: the next one starts at its top, however far the learner had scrolled. */}
          <ScrollView
            className="flex-1"
            key={exerciseId}
            keyboardShouldPersistTaps="handled"
            onLayout={makeRoom}
            ref={scroll}
            scrollEnabled={!dragging}
          >
            <View className={`${column} gap-4 pt-3 pb-6`} onLayout={makeRoom} ref={page}>
              {developmentControl}
              <LearningContentTransition
                direction={transitionDirection}
                still={openedWith === exerciseId}
                transitionKey={exerciseId}
              >
                <View className="pb-2" onLayout={measure} ref={answer}>
                  <AnswerRoomContext value={{ toSee, crowded }}>
                    <Answer onDraggingChange={setDragging} />
                  </AnswerRoomContext>
                </View>
                <WayToHelp />
              </LearningContentTransition>
            </View>
          </ScrollView>
          <View className="border-t border-line bg-paper">
            <View className={`${column} gap-3 pt-2 pb-2`}>
              {/* The region stands before the card does: only then is the card announced when it appears. */}
              <View aria-live="polite" collapsable={false} ref={feedback}>
                <Feedback crowded={crowded} full={fullId === exerciseId} onChange={takeFeedback} />
              </View>
              <PrimaryButton />
            </View>
          </View>
        </KeyboardAvoidingView>
      </View>
    </View>
  );
}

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

type FeedbackProps = { crowded: boolean; full: boolean; onChange: (evaluation: Evaluation | undefined) => void };

function Feedback({ crowded, full, onChange }: FeedbackProps) {
  const question = useQuestion();
  const state = feedbackOf(question);
  const change = useEffectEvent(() => onChange(question.evaluated));
  // biome-ignore lint/correctness/useExhaustiveDependencies: two questions may have the same feedback
  useLayoutEffect(() => change(), [question.exercise.id, state]);
  if (!state) return null;
  return (
    <AnswerFeedback
      brief={crowded || (full && state !== 'correct')}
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
const column = 'w-full max-w-xl self-center px-5';
