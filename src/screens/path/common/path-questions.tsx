/**
 * The questions of a practice or an exam of the path. They may have been stored by a version that knew other drawings: those
 * that cannot be shown or answered here give way to new ones, once.
 */
import { Component, type ComponentProps, type ReactNode } from 'react';
import { useLatestData, useLiveData } from '@/app/state/state-provider';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { reportCaughtError } from '@/platform/uncaught-errors';

type PathQuestionsProps = ComponentProps<typeof SessionQuestion> & {
  sessionId: string;
  onComplete: () => void;
  /** Puts new questions in the place of these. Absent when that has been done: new ones that fail, too, are a fault of the app. */
  onStartAnew: (() => void) | undefined;
};

export function PathQuestions({ onStartAnew, ...page }: PathQuestionsProps) {
  const latestData = useLatestData();
  const giveWay = () => {
    // One that has been answered to its end only waits to be counted.
    const isAnswered = latestData().state.sessions[page.sessionId]?.status === 'completed';
    if (isAnswered) page.onComplete();
    else onStartAnew?.();
  };
  return (
    <Guard onFailure={onStartAnew && giveWay}>
      <CurrentQuestion {...page} />
    </Guard>
  );
}

function CurrentQuestion(page: Omit<PathQuestionsProps, 'onStartAnew'>) {
  const isThere = useLiveData(({ state }) => {
    const session = state.sessions[page.sessionId];
    return !session || session.instances[session.index]?.instanceId !== undefined;
  });
  if (!isThere) throw new Error(`${page.sessionId} has no question to go on with`);
  return <SessionQuestion {...page} />;
}

type GuardProps = { onFailure: (() => void) | undefined; children: ReactNode };

/** Without `onFailure`, the page around it has to deal with the failure. */
class Guard extends Component<GuardProps, { failure?: { error: unknown } }> {
  override state: { failure?: { error: unknown } } = {};

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error } };
  }

  override componentDidCatch(error: unknown) {
    reportCaughtError(error);
    this.props.onFailure?.();
  }

  override render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    if (!this.props.onFailure) throw failure.error;
    return null;
  }
}
