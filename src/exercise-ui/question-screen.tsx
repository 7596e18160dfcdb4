/** The page on which one question is answered: progress above, the exercise in the middle, feedback and button below. */
import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ExplanationAction } from '@/app/explanation-action';
import { OnboardingFooterButton } from '@/app/onboarding-footer-button';
import type { Evaluation, Exercise, ExerciseResponse } from '@/exercises/core/exercise';
import { isResponseComplete } from '@/exercises/core/response-completeness';
import { useReducedMotion } from '@/platform/reduced-motion';
import { AnswerFeedback, type HelpOffer } from './answer-feedback';
import { ExerciseRenderer } from './exercise-renderer';
import { LearningContentTransition } from './learning-content-transition';
import { LearningProgressHeader } from './learning-progress-header';
import { type FeedbackState, feedbackWithoutRetry, RETRY_LABEL, type TransitionDirection } from './question-flow';

/**
 * The HelpOffer fields sit at the top level of the props, beside those of the question, and are
 * gathered up again when the props are taken apart.
 */
export type QuestionScreenProps = HelpOffer & {
  exercise: Exercise;
  /** Position of the question, from 0. */
  index: number;
  total: number;
  /**
   * The page keeps no copy of the answer: onSelect reports a change, and what is drawn is whatever
   * comes back here.
   */
  response?: ExerciseResponse | undefined;
  /** Present once the answer has been checked. */
  evaluated?: Evaluation | undefined;
  /**
   * If left out, it is worked out from evaluated through feedbackWithoutRetry, and without an
   * evaluation there is no feedback card.
   */
  feedbackState?: FeedbackState | undefined;
  onSelect: (response: ExerciseResponse) => void;
  onPrevious?: (() => void) | undefined;
  previousAccessibilityLabel?: string | undefined;
  onClose: () => void;
  closeAccessibilityLabel?: string | undefined;
  /**
   * It is also compared with RETRY_LABEL to decide on the arrow, so a button for a second try has
   * to carry exactly that text.
   */
  primaryLabel: string;
  onPrimaryAction: () => void;
  /** What the progress shows where the question is one step of several. */
  progressCurrent?: number | undefined;
  /**
   * The progress pair goes to the header as it is, while the question pair makes the written
   * count, where one is added: current 2 of 10 reads "3/10".
   */
  progressTotal?: number | undefined;
  questionProgressCurrent?: number | undefined;
  questionProgressTotal?: number | undefined;
  /**
   * It stands at the top of the scrolling page, outside the content that is animated from one
   * exercise to the next.
   */
  developmentControl?: ReactNode;
  transitionDirection?: TransitionDirection | undefined;
};

/**
 * The defaults build on props named before them: both progress pairs fall back to index and total,
 * and feedbackState needs evaluated, so these have to stay ahead of them in the pattern. What
 * remains in help is handed whole to AnswerFeedback, and is also read here for the explanation
 * button under the exercise.
 */
export function QuestionScreen({
  exercise,
  index,
  total,
  response,
  evaluated,
  feedbackState = evaluated && feedbackWithoutRetry(evaluated),
  onSelect,
  onPrevious,
  previousAccessibilityLabel = 'Pregunta anterior',
  onClose,
  closeAccessibilityLabel = 'Cerrar práctica',
  primaryLabel,
  onPrimaryAction,
  progressCurrent = index,
  progressTotal = total,
  questionProgressCurrent = index,
  questionProgressTotal = total,
  developmentControl,
  transitionDirection,
  ...help
}: QuestionScreenProps) {
  // The exercise reports when a drag begins and ends; the page does not scroll in between, or it
  // would move away under the piece being dragged.
  const [dragging, setDragging] = useState(false);
  const scroll = useRef<ScrollView>(null);
  // This is the content inside the scroll view. The answer is measured against it, so its position
  // is a scroll offset and does not depend on how far the page is scrolled now.
  const page = useRef<View>(null);
  const answer = useRef<View>(null);
  const reducedMotion = useReducedMotion();

  /** The feedback takes its room from the page: the answer that it speaks of moves up with it. */
  const keepAnswerInSight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Layout events also come on first display and when the room changes for other reasons; before
    // the answer is checked they must not move the page.
    if (!evaluated || !page.current) return;
    answer.current?.measureLayout(page.current, (_left, top, _width, height) => {
      // The layout height is what is left of the scroll view. An answer at 300 that is 500 high
      // ends at 800; with 600 visible, 200 are covered, and scrolling to 200 puts its end at the
      // lower edge. Zero or less means that it fits from the top, and nothing moves.
      const covered = top + height - layout.height;
      if (covered > 0) scroll.current?.scrollTo({ y: covered, animated: !reducedMotion });
    });
  };
  // The solution is revealed only for a wrong answer that is not up for a second try, otherwise
  // the retry would be given away. The explanation button in the page disappears in the solution
  // state because the feedback card then offers its own way there.
  return (
    <View className="flex-1 bg-paper">
      <SafeAreaView edges={allEdges} style={fill}>
        <View className={`${column} pt-3 pb-2`}>
          <LearningProgressHeader
            closeAccessibilityLabel={closeAccessibilityLabel}
            countLabel={`${questionProgressCurrent + 1}/${questionProgressTotal}`}
            current={progressCurrent}
            onClose={onClose}
            onPrevious={onPrevious}
            previousAccessibilityLabel={previousAccessibilityLabel}
            total={progressTotal}
          />
        </View>
        {/* A key for each exercise: the next one starts at its top, however far the learner had scrolled. */}
        <ScrollView
          className="flex-1"
          key={exercise.id}
          keyboardShouldPersistTaps="handled"
          onLayout={keepAnswerInSight}
          ref={scroll}
          scrollEnabled={!dragging}
        >
          <View className={`${column} gap-4 pt-3 pb-6`} ref={page}>
            {developmentControl}
            <LearningContentTransition direction={transitionDirection} transitionKey={exercise.id}>
              <View className="pb-2" ref={answer}>
                <ExerciseRenderer
                  evaluated={evaluated}
                  exercise={exercise}
                  onChange={onSelect}
                  onDraggingChange={setDragging}
                  response={response}
                  revealSolution={evaluated?.correct === false && feedbackState !== 'guided-retry'}
                />
              </View>
              {help.onHelp && feedbackState !== 'solution' ? (
                <View className="mt-4 self-center">
                  <ExplanationAction hasAudio={help.helpHasAudio ?? false} onPress={help.onHelp} />
                </View>
              ) : null}
            </LearningContentTransition>
          </View>
        </ScrollView>
        <View className="border-t border-line bg-paper">
          <View className={`${column} gap-3 pt-2 pb-2`}>
            {/* The region stands before the card does: only then is the card announced when it appears. */}
            <View aria-live="polite" collapsable={false}>
              {feedbackState ? (
                <AnswerFeedback exercise={exercise} response={response} state={feedbackState} {...help} />
              ) : null}
            </View>
            <OnboardingFooterButton
              disabled={!isResponseComplete(response)}
              label={primaryLabel}
              onPress={onPrimaryAction}
              showArrow={evaluated !== undefined && primaryLabel !== RETRY_LABEL}
              wide
            />
          </View>
        </View>
      </SafeAreaView>
    </View>
  );
}

const fill = { flex: 1 } as const;
const allEdges = ['top', 'right', 'bottom', 'left'] as const;
/**
 * Header, page and footer share these classes, so their edges stay in line on wide screens.
 */
const column = 'w-full max-w-xl self-center px-5';
