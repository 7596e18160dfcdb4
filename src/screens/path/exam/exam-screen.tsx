/** One unit exam, from its introduction through its questions, without help, to the result. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { practiceResultSound } from '@/app/state/sound-rules';
import { playStudentSound } from '@/app/state/sounds';
import { useDemo } from '@/app/state/state-provider';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';
import { Back, Copy, Screen } from '@/app/ui/ui-kit';
import {
  attachExamSession,
  type ExamOutcome,
  type ExamSelection,
  finishExam,
  giveUpExam,
  selectExamExercises,
} from '@/learning/practice/exam-practice';
import {
  type LearningPathExam,
  learningPathExamById,
  learningPathExamSessionConfig,
} from '@/learning/practice/learning-path-exams';
import { openNodePractice } from '@/learning/practice/open-practice';
import { useReducedMotion } from '@/platform/reduced-motion';
import { applyStep } from '../common/apply-step';
import { NotReadyPage } from '../common/not-ready-page';
import { PathQuestions } from '../common/path-questions';
import { useBackToMap } from '../common/use-back-to-map';
import { LearningPathExamIntro } from './exam-intro';
import { LearningPathExamResult } from './exam-result';

/** Pimu cheers for this long before the first question. */
const START_DELAY_MS = 1000;

/**
 * Settles which exam is meant before any exam state exists. An id that the lookup does not know
 * ends on a short message with a way back, so `Exam` can rely on having a real exam.
 */
export function LearningPathExamScreen() {
  const { examId = '' } = useLocalSearchParams<{ examId?: string }>();
  const exam = learningPathExamById(examId);
  if (!exam) {
    return (
      <Screen>
        <Back title="Examen" />
        <Copy>No encontramos este examen.</Copy>
      </Screen>
    );
  }
  // The key makes React build a new `Exam` when the id changes. Without it the stage of the former
  // exam would stay, because the initial stage is worked out only on mounting.
  return <Exam exam={exam} key={exam.id} />;
}

/**
 * The usual way is intro, starting, questions, result. With reduced motion "starting" is skipped,
 * and a failed start leads to "not-ready". Each stage carries only what its page needs, so a
 * result cannot exist without its outcome.
 */
type Stage =
  | { type: 'intro' }
  | { type: 'starting' }
  /** No questions could be chosen. */
  | { type: 'not-ready' }
  | { type: 'questions'; sessionId: string }
  | { type: 'result'; outcome: ExamOutcome };

function Exam({ exam }: { exam: LearningPathExam }) {
  const router = useRouter();
  const { state, setState, startSession } = useDemo();
  const still = useReducedMotion();
  const backToMap = useBackToMap();
  // Runs once, on mounting: it follows the exam's run to its session id and from there to the
  // session. If a scored session is found, the learner returns straight to its questions; a
  // missing run or session leads to the introduction.
  const [stage, setStage] = useState<Stage>(() => {
    const underWay = state.sessions[state.learningPath.examRuns?.[exam.id]?.sessionId ?? ''];
    // One that could not be read is not scored, and starts anew.
    return underWay?.config.mode === 'scored' ? { type: 'questions', sessionId: underWay.id } : { type: 'intro' };
  });
  // Once set, it stays set until the screen is left, and the questions no longer offer to start
  // anew.
  const [startedAnew, setStartedAnew] = useState(false);

  // `selection` is shared by the two callbacks: the first fills it and the second attaches it to
  // the exam together with the new session id. This depends on `startSession` choosing the
  // exercises before it attaches. An error thrown on the way shows the not-ready page instead of
  // breaking the screen.
  const begin = () => {
    let selection: ExamSelection | undefined;
    try {
      const sessionId = startSession(
        learningPathExamSessionConfig(exam),
        (random) => {
          selection = selectExamExercises(exam, { sessions: state.sessions, random });
          return selection.exercises;
        },
        (latest, id) => attachExamSession(latest, exam.id, id, selection),
      );
      setStage({ type: 'questions', sessionId });
    } catch (error) {
      console.warn(`The exam ${exam.id} could not start`, error);
      setStage({ type: 'not-ready' });
    }
  };

  // Greets only a learner who arrives at the introduction; a resumed exam opens without the sound.
  // The empty dependency list below keeps it to the arrival, so coming back to the introduction
  // through `startAnew` does not play it again.
  const greet = useEffectEvent(() => {
    if (stage.type === 'intro') playStudentSound('level_completed', 'arrival');
  });
  useEffect(() => greet(), []);

  // As an effect event, it runs the `begin` of the latest render when the timer ends, so it sees
  // the current sessions without making the effect depend on them.
  const beginAfterCheer = useEffectEvent(begin);
  useEffect(() => {
    if (stage.type !== 'starting') return;
    const timer = setTimeout(() => beginAfterCheer(), START_DELAY_MS);
    // Leaving the screen during the cheer cancels the start, so no session is opened for a learner
    // who has gone.
    return () => clearTimeout(timer);
  }, [stage]);

  const finish = () => {
    const finished = applyStep(setState, (latest) => finishExam(latest, exam, Date.now()));
    // What could not be saved is finished with the next visit.
    if (!finished) backToMap();
    // Also covers the case above, where the learner is already on the way to the map. Only a real
    // outcome replaces the questions with the result.
    if (!finished?.outcome) return;
    const { outcome } = finished;
    setStage({ type: 'result', outcome });
    const sound = practiceResultSound(outcome.passed);
    if (sound) playStudentSound(sound);
  };
  // Gives up the run in the shared state and returns to the introduction. No new session is opened
  // here; that waits for the start button.
  const startAnew = () => {
    setState((latest) => giveUpExam(latest, exam.id));
    setStartedAnew(true);
    setStage({ type: 'intro' });
  };
  // The practice is opened in the state before the route changes to its page. `replace` takes the
  // exam out of the history, so going back does not lead to the old result.
  const practiseTopic = (nodeId: string) => {
    setState((latest) => openNodePractice(latest, nodeId, Date.now()));
    router.replace({ pathname: '/learning-path-activity', params: { nodeId } });
  };

  switch (stage.type) {
    case 'questions':
      return (
        <PathQuestions
          finishLabel="Terminar examen"
          onClose={backToMap}
          onComplete={finish}
          onStartAnew={startedAnew ? undefined : startAnew}
          sessionId={stage.sessionId}
        />
      );
    case 'result':
      return (
        <LearningPathExamResult
          exam={exam}
          onContinue={backToMap}
          onPracticeTopic={practiseTopic}
          outcome={stage.outcome}
        />
      );
    case 'not-ready':
      return <NotReadyPage title={exam.title} />;
    case 'intro':
    // Both stages share one page, so the introduction stays mounted while `starting` changes and
    // can play its cheer in place.
    case 'starting': {
      const starting = stage.type === 'starting';
      const previous = state.learningPath.examResults?.[exam.id];
      return (
        <Screen
          footer={
            <OnboardingFooterButton
              label={previous ? 'Repetir el examen' : 'Empezar el examen'}
              onPress={() => {
                // With reduced motion there is no cheer to wait for. Otherwise a second press must
                // do nothing: a new stage object would run the effect again and set the timer back
                // to its full length.
                if (still) begin();
                else if (!starting) setStage({ type: 'starting' });
              }}
              wide
            />
          }
          footerDivider={false}
          spacing={14}
        >
          <Back onPress={backToMap} />
          <LearningPathExamIntro
            exam={exam}
            name={state.profile.name.trim()}
            previous={previous}
            progress={state.learningPath}
            starting={starting}
          />
        </Screen>
      );
    }
    default:
      // Fails the type check when a stage is added without a case of its own.
      return stage satisfies never;
  }
}
