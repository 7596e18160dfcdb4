/** The check that closes a lesson, question by question, with the lesson's own pages as help. */
import { Redirect, useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { useDemo } from '@/app/state/state-provider';
import { Back, Button, Copy, Heading, Screen } from '@/app/ui/ui-kit';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { rememberLearningActivity, rememberLearningSession } from '@/learning/learner/remembered-activity';
import { recommendationActionLabel } from '@/learning/lessons/recommendation-labels';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import { practiceRatings, practiceResult } from '@/learning/session/practice-results';
import type { ExerciseSession } from '@/learning/session/session-machine';
import type { Epigraph } from '@/lessons/epigraph';
import { learningContentFor } from '@/lessons/learning-content';
import { chapterDestination, epigraphDestination } from './chapter-helpers';
import { lessonHelpId, useLessonHelp } from './lesson-help';
import { recommendationFor } from './playable-lessons';
import { PracticeResultBadge } from './practice-results';
import { useCloseLesson } from './use-close-lesson';
import { useLearningNavigation } from './use-learning-navigation';

/** Grade 4 has no such checks, and every other grade without some of its own gets those of grade 6. */
export function EpigraphAssessmentRoute() {
  // The route only turns loose URL values into a valid grade, slot and lesson; the session itself
  // is looked up in the screen below.
  const params = useLocalSearchParams<{ grade?: string; index?: string }>();
  const { activeGrade } = useDemo().state;
  const wanted = parseGrade(params.grade, activeGrade);
  if (wanted === 4) return <Redirect href={chapterDestination(4, 'main', 0)} />;
  // Grade 4 has already left through the redirect, so 5 stays 5 and whatever else was wanted
  // becomes 6.
  const grade = wanted === 5 ? 5 : 6;
  const slots = grade === 5 ? ['0', '1'] : ['0', '1', '2'];
  // A missing or unlisted index makes indexOf give -1, which Math.max lifts to slot 0. For grade
  // 5, '1' gives 1, while '2' is not in its list and gives 0.
  const epigraphIndex = Math.max(0, slots.indexOf(params.index ?? ''));
  const content = learningContentFor(grade, 'main', epigraphIndex);
  // Nothing is drawn when the slot has no content, so the screen can take its lesson as given and
  // call its hooks without a condition.
  return content && <EpigraphAssessmentScreen content={content} epigraphIndex={epigraphIndex} grade={grade} />;
}

type AssessmentProps = { content: Epigraph; epigraphIndex: number; grade: SchoolGrade };

/**
 * Shows one of three things, tried in this order: an open help page, the result of a completed
 * session, or the current question. The session is not started here: its id is read from what the
 * state holds for this lesson.
 */
export function EpigraphAssessmentScreen({ content, epigraphIndex, grade }: AssessmentProps) {
  const { state, setState } = useDemo();
  const close = useCloseLesson(grade, epigraphIndex);
  const { helpPage, openHelp } = useLessonHelp(content);
  const sessionId = state.epigraphActivities[content.id]?.assessmentSessionId;
  // There may be no id yet, or no session under it, so the reads of session below use optional
  // chaining.
  const session = state.sessions[sessionId ?? ''];

  // Runs at each focus, so coming back to the check makes it the last activity again. The
  // useCallback matters: a new function at each render would run the effect again each time, and
  // the effect itself sets state.
  useFocusEffect(
    useCallback(() => {
      if (!sessionId) return;
      // The updater works on the latest state rather than the one of this render, so state need
      // not be a dependency and changes made meanwhile are not lost.
      setState((latest) => {
        const before = latest.epigraphActivities[content.id];
        // If the lesson already has this very check as its last activity, the same object goes on
        // and no copy is made. Otherwise only this lesson's entry is replaced; its other fields
        // come from before, and spreading an undefined before adds nothing.
        const opened =
          before?.lastActivity === 'assessment' && before.assessmentSessionId === sessionId
            ? latest
            : {
                ...latest,
                epigraphActivities: {
                  ...latest.epigraphActivities,
                  [content.id]: { ...before, lastActivity: 'assessment', assessmentSessionId: sessionId } as const,
                },
              };
        return rememberLearningSession(opened, sessionId);
      });
    }, [content.id, sessionId, setState]),
  );

  // The early returns must stay below the hooks, since React needs the same hooks in the same
  // order at each render.
  if (helpPage) return helpPage;
  if (session?.status === 'completed') {
    return <AssessmentResult close={close} epigraphIndex={epigraphIndex} grade={grade} session={session} />;
  }
  // Help belongs to the question at session.index, so it changes as the session moves on. The test
  // against undefined below leaves out the help action when the exercise has no page to open.
  const helpId = lessonHelpId(content, session?.instances[session.index]?.exercise);
  return (
    <SessionQuestion
      closeAccessibilityLabel="Cerrar comprobación"
      finishLabel="Terminar comprobación"
      onClose={close}
      onHelp={helpId === undefined ? undefined : () => openHelp(helpId)}
      sessionId={sessionId}
    />
  );
}

type AssessmentResultProps = Omit<AssessmentProps, 'content'> & { session: ExerciseSession; close: () => void };

/**
 * Closes the check with its result and up to three ways on: the recommended step, an alternative
 * if there is one, and the lesson page.
 */
function AssessmentResult({ session, grade, epigraphIndex, close }: AssessmentResultProps) {
  const router = useRouter();
  const { returnClassExpanded } = useLocalSearchParams<{ returnClassExpanded?: string }>();
  const { state } = useDemo();
  const navigate = useLearningNavigation(grade);
  // There may be no result; then the badge is left out and a neutral sentence stands in for the
  // encouragement.
  const result = practiceResult(session);
  // The recommendation is worked out on a state in which this session is the last activity. That
  // state is used for this call alone and never handed to setState, so drawing the result changes
  // nothing.
  const next = recommendationFor(
    rememberLearningActivity(state, grade, { kind: 'session', sessionId: session.id }),
    grade,
  );
  const { alternative } = next;
  return (
    <Screen
      footer={<Button label={recommendationActionLabel(next)} onPress={() => navigate(next.destination)} />}
      spacing={20}
    >
      <Back onPress={close} title="Comprobación" />
      <Heading>¡Has terminado la comprobación!</Heading>
      {result && <PracticeResultBadge large result={result} />}
      <Copy>{result ? practiceRatings[result.rating].encouragement : 'Sigue aprendiendo a tu ritmo.'}</Copy>
      {alternative && (
        <Button
          label={recommendationActionLabel(alternative)}
          onPress={() => navigate(alternative.destination)}
          secondary
        />
      )}
      <Button
        label="Ver epígrafe"
        onPress={() => router.dismissTo(epigraphDestination(grade, 'main', epigraphIndex, returnClassExpanded))}
        secondary
      />
    </Screen>
  );
}
