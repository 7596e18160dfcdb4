/** Plays a practice or a check that another page has started, and shows what comes after it. */
import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Back, Button, Copy, Heading, Screen } from '@/app/ui/ui-kit';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { rememberLearningActivity, rememberLearningSession } from '@/learning/learner/remembered-activity';
import { practiceContent } from '@/learning/lessons/practice-content';
import { recommendationActionLabel } from '@/learning/lessons/recommendation-labels';
import { chapterId, lessonLocation } from '@/learning/path/curriculum-chapters';
import { practiceRatings, practiceResult } from '@/learning/session/practice-results';
import { type PracticeTarget, practiceTargetForSession } from '@/learning/session/practice-targets';
import type { ExerciseSession } from '@/learning/session/session-machine';
import { epigraphDestination, parseSlot } from './chapter-helpers';
import { recommendationFor } from './playable-lessons';
import { PracticeResultBadge, practiceResultAppearance } from './practice-results';
import { useLearningNavigation } from './use-learning-navigation';

/**
 * All of these are optional because they come from the URL. Apart from sessionId, they only tell
 * useWayBack where to return and what to leave open there.
 */
type ExerciseParams = Partial<
  Record<
    | 'sessionId'
    | 'source'
    | 'returnIndex'
    | 'returnExpanded'
    | 'returnClassExpanded'
    | 'returnChapterCheck'
    | 'returnEpigraphCheck',
    string
  >
>;

/**
 * Looks up the session named in the URL and plays it until its status is completed, when the same
 * route shows the result instead. The close action is shared by both, so leaving midway and
 * leaving at the end go to the same place.
 */
export function ExerciseScreen() {
  const { sessionId } = useLocalSearchParams<ExerciseParams>();
  const { state, setState } = useDemo();
  const session = state.sessions[sessionId ?? ''];
  // Stays undefined when the session is not in the state; useWayBack accepts that, so it can be
  // called at each render as a hook must.
  const target = session && practiceTargetForSession(session);
  const close = useWayBack(target);
  // Marks the session as remembered at each focus, through an updater so that the latest state is
  // the one changed. The memoized callback keeps the effect from running after each render.
  useFocusEffect(
    useCallback(() => {
      if (sessionId) setState((latest) => rememberLearningSession(latest, sessionId));
    }, [sessionId, setState]),
  );

  // Checks are the targets for a whole lesson or chapter; only a class target is a practice. With
  // no target the wording is that of a practice.
  const isCheck = target !== undefined && target.kind !== 'class';
  if (session?.status === 'completed') return <SessionResult close={close} isCheck={isCheck} session={session} />;
  return (
    <SessionQuestion
      finishLabel={isCheck ? 'Terminar comprobación' : 'Terminar práctica'}
      onClose={close}
      sessionId={sessionId}
    />
  );
}

/**
 * Finds the practice entry of the target's lesson, matching grade and epigraphId together. A
 * chapter target covers no single lesson, so it gives undefined, as does a lesson without an
 * entry.
 */
function rowOf(target: PracticeTarget | undefined) {
  return target && target.kind !== 'chapter'
    ? practiceContent().find(({ grade, epigraphId }) => grade === target.grade && epigraphId === target.epigraphId)
    : undefined;
}

/**
 * Gives back the close action; the branches are tried when it is pressed. A start from home wins
 * even without a target, then the lesson page, then the chapter page. Without a target it goes
 * back in history, or replaces the route with the lesson browser when there is no history, so
 * closing always leads somewhere.
 */
function useWayBack(target: PracticeTarget | undefined): () => void {
  const router = useRouter();
  const params = useLocalSearchParams<ExerciseParams>();
  return () => {
    const { source, returnIndex, returnClassExpanded = '' } = params;
    if (source === 'home') router.dismissTo('/learn');
    else if (target && source === 'epigraph-detail') {
      // Grade and chapter come from the session's own target; only the slot and what was open are
      // taken from the URL.
      const { grade, chapter } = target;
      const slot = parseSlot(returnIndex);
      router.dismissTo(epigraphDestination(grade, chapter, slot, returnClassExpanded, params.returnEpigraphCheck));
    } else if (target) {
      // The chapter page opens at the lesson just practised when rowOf finds it, otherwise at the
      // one in returnExpanded, otherwise at none. After a chapter check there is no row, so
      // returnExpanded decides, and chapterCheck is set to 'open' so that its panel shows again.
      // dismissTo returns to a page already in the stack instead of adding a second one.
      router.dismissTo({
        pathname: '/chapter',
        params: {
          grade: target.grade,
          chapter: target.chapter,
          expanded: rowOf(target)?.lessonId ?? params.returnExpanded ?? '',
          classExpanded: returnClassExpanded,
          chapterCheck: target.kind === 'chapter' ? 'open' : (params.returnChapterCheck ?? ''),
        },
      });
    } else if (router.canGoBack()) router.back();
    else router.replace('/learn');
  };
}

type SessionResultProps = { session: ExerciseSession; isCheck: boolean; close: () => void };

/**
 * Ends a practice or a check with its result and the ways on. Each button but the one that closes
 * depends on a value that may be missing, so the page still works for a session without a target.
 */
function SessionResult({ session, isCheck, close }: SessionResultProps) {
  const router = useRouter();
  const { state } = useDemo();
  const target = practiceTargetForSession(session);
  // The navigation hook needs a grade even without a target, so the active grade fills in.
  const grade = target?.grade ?? state.activeGrade;
  const navigate = useLearningNavigation(grade);
  const result = practiceResult(session);
  const row = rowOf(target);
  // lessonLocation takes an id made of the chapter's id, a slash and the lesson's id. Its slot is
  // what the button to the lesson's classes needs; after a chapter check there is no row, so that
  // button is not drawn.
  const location = row && lessonLocation(row.grade, `${chapterId(row.grade, row.chapter)}/${row.lessonId}`);
  // What would come next if this were the last thing done; nothing of it is kept.
  const next =
    target &&
    recommendationFor(rememberLearningActivity(state, grade, { kind: 'session', sessionId: session.id }), grade);
  // The empty object lets the destructuring succeed when there is no target and so no next step;
  // both recommendation buttons are then left out.
  const { alternative } = next ?? {};
  const name = isCheck ? 'Comprobación' : 'Práctica';
  return (
    <Screen spacing={20}>
      <Back onPress={close} title={`${name} terminada`} />
      <Heading>{`¡${name} terminada!`}</Heading>
      {result ? (
        <View className={`gap-3 rounded-card p-5 ${practiceResultAppearance(result).surface}`}>
          <PracticeResultBadge large result={result} />
          <Text className="text-body text-ink">{practiceRatings[result.rating].encouragement}</Text>
        </View>
      ) : (
        <Copy>Practicar un poquito también es avanzar.</Copy>
      )}
      {next && <Button label={recommendationActionLabel(next)} onPress={() => navigate(next.destination)} />}
      {alternative && (
        <Button
          label={recommendationActionLabel(alternative)}
          onPress={() => navigate(alternative.destination)}
          secondary
        />
      )}
      <Button label="Volver a Aprender" onPress={close} secondary />
      {row && location && (
        <Button
          label="Ver clases del tema"
          onPress={() => router.dismissTo(epigraphDestination(row.grade, row.chapter, location.slot))}
          secondary
        />
      )}
    </Screen>
  );
}
