/** Runs the questions of a session: shows the current one and turns what the learner does into session actions. */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { LiveData } from '@/app/state/live-state';
import { useDemo, useLatestData } from '@/app/state/state-provider';
import { Back, Copy, Screen } from '@/app/ui/ui-kit';
import type { ExerciseResponse } from '@/exercises/core/record/exercise';
import {
  currentAttempt,
  type ExerciseSession,
  type SessionAction,
  type SessionAttempt,
} from '@/learning/session/session-machine';
import type { HelpOffer } from './answer-feedback';
import { feedbackStateOf, primaryActionType, primaryLabel, type TransitionDirection } from './question-flow';
import { QuestionScreen } from './question-screen';

const NO_ATTEMPT: SessionAttempt = {};

/** A session of the live learner with its current question; both are absent when there is no such session. */
export function useExerciseSession(sessionId: string | undefined) {
  const { state, sendSessionAction } = useDemo();
  const session = sessionId === undefined ? undefined : state.sessions[sessionId];
  const instance = session?.instances[session.index];

  // The actions hold on to the ids alone, so that an answer does not make new ones and redraw what uses them.
  const shownSessionId = session?.id;
  const instanceId = instance?.instanceId;

  const latestData = useLatestData();
  const [fault, setFault] = useState<Fault>();
  // A question that can take no answer fails as one does that cannot be drawn: the error of a tap would end the app.
  if (fault) throw fault.error;
  const send = (action: SessionAction) => {
    if (shownSessionId) setFault(faultIn(() => sendSessionAction(shownSessionId, action), latestData));
  };

  const select = (response: ExerciseResponse) => {
    if (instanceId) send({ type: 'select', instanceId, response });
  };
  const previous = () => {
    if (instanceId) send({ type: 'previous', instanceId });
  };
  const primaryAction = () => {
    if (session && instanceId) send({ type: primaryActionType(session), instanceId });
  };
  return {
    session,
    instance,
    attempt: session ? currentAttempt(session) : NO_ATTEMPT,
    select,
    previous,
    primaryAction,
  };
}

type Fault = { readonly error: unknown };

/** Not what could not be saved: the learner reads of that, and their next tap may work. */
function faultIn(act: () => void, latestData: () => LiveData): Fault | undefined {
  try {
    act();
    return undefined;
  } catch (error) {
    if (error === latestData().saveError) throw error;
    return { error };
  }
}

type SessionQuestionProps = HelpOffer & {
  sessionId: string | undefined;
  /** Label of the large button once the last question has been checked. */
  finishLabel: string;
  onClose: () => void;
  /** Called once for each session that is completed. */
  onComplete?: (() => void) | undefined;
  /** Goes back from the first question. */
  onPreviousStep?: (() => void) | undefined;
  progressCurrent?: number | undefined;
  progressTotal?: number | undefined;
  questionProgressCurrent?: number | undefined;
  questionProgressTotal?: number | undefined;
  closeAccessibilityLabel?: string | undefined;
  developmentControl?: ReactNode;
  /** Derived from the order in which questions are seen when absent. */
  transitionDirection?: TransitionDirection | undefined;
};

export function SessionQuestion({
  sessionId,
  finishLabel,
  onComplete,
  onPreviousStep,
  transitionDirection,
  ...page
}: SessionQuestionProps) {
  const { session, instance, attempt, select, previous, primaryAction } = useExerciseSession(sessionId);
  const direction = useDirection(session);
  useCompletionReport(session, onComplete);

  if (!session || !instance) {
    return (
      <Screen>
        <Back onPress={page.onClose} title="Práctica" />
        <Copy>Esta práctica ya no está disponible. Vuelve a elegir una para empezar.</Copy>
      </Screen>
    );
  }
  return (
    <QuestionScreen
      {...page}
      evaluated={attempt.evaluated}
      exercise={instance.exercise}
      feedbackState={feedbackStateOf(session)}
      index={session.index}
      onPrevious={session.index > 0 ? previous : onPreviousStep}
      onPrimaryAction={primaryAction}
      onSelect={select}
      primaryLabel={primaryLabel(session, finishLabel)}
      response={attempt.draft}
      total={session.instances.length}
      transitionDirection={transitionDirection ?? direction}
    />
  );
}

/** Backward when the session has gone to an earlier question than the last one seen. */
function useDirection(session: ExerciseSession | undefined): TransitionDirection {
  const [seen, setSeen] = useState<{ index: number; direction: TransitionDirection }>({
    index: session?.index ?? 0,
    direction: 'forward',
  });
  if (!session || session.index === seen.index) return seen.direction;
  const direction = session.index < seen.index ? 'backward' : 'forward';
  setSeen({ index: session.index, direction });
  return direction;
}

/** Reports each session once, however often the page is drawn and whatever function the caller passes next. */
function useCompletionReport(session: ExerciseSession | undefined, onComplete: (() => void) | undefined): void {
  const reportedId = useRef<string>(undefined);
  useEffect(() => {
    if (session?.status !== 'completed' || !onComplete || reportedId.current === session.id) return;
    reportedId.current = session.id;
    onComplete();
  }, [session, onComplete]);
}
