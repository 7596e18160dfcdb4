/** Plays a lesson class by class: its pages, its guided questions, the check of each class, and what comes next. */
import celebratePicture from '@assets/celebrate.webp';
import nextPicture from '@assets/next.webp';
import thinkingPicture from '@assets/thinking2.webp';
import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import House from 'lucide-react-native/icons/house';
import { useCallback, useState } from 'react';
import { Image, Pressable, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { Back, Button, Card, Copy, Heading, Screen } from '@/app/ui/ui-kit';
import { LearningContentTransition } from '@/exercise-ui/question/learning-content-transition';
import { LearningProgressHeader } from '@/exercise-ui/question/learning-progress-header';
import type { TransitionDirection } from '@/exercise-ui/question/question-flow';
import { QuestionScreen } from '@/exercise-ui/question/question-screen';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { drawEach } from '@/exercise-ui/text/draw-each';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { classCompletionStepId, completedClassId } from '@/learning/learner/lesson-records';
import { rememberLearningActivity } from '@/learning/learner/remembered-activity';
import type { StudentState } from '@/learning/learner/student-state';
import {
  completedClassCheckResult,
  isClassCompleted,
  openClass,
  updateClassProgress,
} from '@/learning/lessons/class-progress';
import {
  classCompletionMessage,
  recommendationActionLabel,
  recommendationAlternativeLabel,
  recommendationCardLabel,
} from '@/learning/lessons/recommendation-labels';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import { currentAttempt, type ExerciseSession, type SessionKind } from '@/learning/session/session-machine';
import type { Epigraph, EpigraphClass, EpigraphStep } from '@/lessons/epigraph';
import { migrateRetiredFractionStepId } from '@/lessons/grade-6/fractions-lesson';
import { parsePracticeChapter, parseSlot } from './chapter-helpers';
import { lessonHelpId, useLessonHelp } from './lesson-help';
import { playedLesson, recommendationFor } from './playable-lessons';
import { SampleLessonScreen } from './sample-lesson-screen';
import { useCloseLesson } from './use-close-lesson';
import { useLearningNavigation } from './use-learning-navigation';

/** Every other lesson shows a sample. */
export function LessonRoute() {
  // Route parameters arrive as optional strings, so grade, chapter and slot each pass through a
  // parser before they are used for a lookup. The learner's active grade goes in as the second
  // argument for the grade.
  const params = useLocalSearchParams<{ grade?: string; chapter?: string; index?: string }>();
  const { activeGrade } = useDemo().state;
  const grade = parseGrade(params.grade, activeGrade);
  const slot = parseSlot(params.index);
  const lesson = playedLesson(grade, parsePracticeChapter(params.chapter), slot);
  // playedLesson gives a lesson only when the practice content lists its id; everything else ends
  // at the sample here, so the code below can count on a lesson.
  if (!lesson) return <SampleLessonScreen />;
  const isFractions = grade === 6 && slot === 0;
  // The lesson id is the key, so moving to another lesson mounts a new screen. Without it the open
  // help page, the slide direction and the ready mark of the old lesson would carry over.
  return (
    <LearningEpigraphScreen
      content={lesson}
      grade={grade}
      key={lesson.id}
      migrateStepId={isFractions ? migrateRetiredFractionStepId : undefined}
      slot={slot}
    />
  );
}

type LearningEpigraphProps = {
  content: Epigraph;
  slot: number;
  grade: SchoolGrade;
  /** Leads a step that the lesson had earlier to the one in its place. */
  migrateStepId?: ((stepId: string) => string) | undefined;
};

/**
 * Keeps no copy of the learner's place: each render derives it from the stored state through
 * placeIn, and each move writes a new step id there, which brings the next page. The order of the
 * returns below decides what shows: an open help page, then a finished class with its check or its
 * closing page, then the notice for a step that cannot be shown, then an explanation, and last a
 * guided question.
 */
export function LearningEpigraphScreen({ content, slot, grade, migrateStepId }: LearningEpigraphProps) {
  'use no memo'; // The compiler would not keep the callbacks below the same.
  const { state, setState, startSession } = useDemo();
  const close = useCloseLesson(grade, slot);
  const { helpPage, openHelp } = useLessonHelp(content);
  // Matters only to the animation between steps. goTo sets it just before it changes the stored
  // step, so that both reach the screen together.
  const [direction, setDirection] = useState<TransitionDirection>('forward');
  const place = placeIn(content, state);
  const { opened, stepId, finished } = place;
  /** The progressive page that has said that the learner may go on. */
  const [readyStepId, setReadyStepId] = useState<string>();
  // The same for as long as the step is shown: a page may report anew whenever it gets another one.
  const reportReady = useCallback((ready: boolean) => setReadyStepId(ready ? stepId : undefined), [stepId]);

  // Runs when the screen gains focus, and again while it has focus if one of the dependencies
  // changes. The callback must keep its identity between renders: it sets state, so a new function
  // on each render would start it again without end.
  useFocusEffect(
    useCallback(() => {
      setState((latest) => {
        // The steps build on one another: the class is opened first, its progress is then read
        // from that result and not from the state before it, and the activity is remembered last
        // on top of both.
        const open = openClass(latest, content.id, opened);
        const progress = open.epigraphProgress[content.id]?.classes[opened.id];
        const renewed = progress && migratedStepId(opened, progress.stepId, migrateStepId);
        // Progress is rewritten only when the migration gave another step id. With no stored
        // progress there is nothing to migrate, and the opened state goes on as it is. The
        // fallback after renewed serves the type alone, for renewed is a string whenever progress
        // exists.
        const placed =
          progress && renewed !== progress.stepId
            ? updateClassProgress(open, content.id, opened.id, { ...progress, stepId: renewed ?? '' }, Date.now())
            : open;
        return rememberLearningActivity(placed, grade, { kind: 'class', epigraphId: content.id, classId: opened.id });
      });
    }, [content.id, grade, migrateStepId, opened, setState]),
  );

  /** The place in the class, with the session that is played there. */
  const saveProgress = (latest: StudentState, nextStepId: string, sessionId?: string): StudentState => {
    // Read from the state that is passed in, not from place, because updates may have been queued
    // since this render and place would miss them.
    const progress = latest.epigraphProgress[content.id]?.classes[opened.id];
    const sessionIds = progress?.sessionIds ?? {};
    // A session is filed under the step that it plays. With no new session the map stays whole,
    // and that is how a step visited earlier finds its answers again.
    const played = sessionId === undefined ? sessionIds : { ...sessionIds, [nextStepId]: sessionId };
    // Spreading the old progress first keeps its other fields; where there is none yet, the spread
    // adds nothing.
    const next = { ...progress, stepId: nextStepId, sessionIds: played };
    return updateClassProgress(latest, content.id, opened.id, next, Date.now());
  };
  // Starts a session and stores its id together with the step in one saveProgress call. If the
  // step were saved alone, a guided step would stand without a session and the page would show the
  // notice that the step was not found.
  const play = (kind: SessionKind, name: string, nextStepId: string, build: Parameters<typeof startSession>[1]) => {
    // Only the check of a class is scored. The single questions come in as kind 'epigraph' and are
    // guided.
    const mode = kind === 'class-assessment' ? 'scored' : 'guided';
    const config = { mode, context: { grade, kind, activityId: `${content.id}/${name}` } } as const;
    startSession(config, build, (latest, id) => saveProgress(latest, nextStepId, id));
  };

  const goTo = (step: EpigraphStep | undefined) => {
    // Steps of another class are refused, since the stored place always belongs to the opened
    // class.
    if (!step || !opened.stepIds.includes(step.id)) return;
    // Going from position 3 to 2 slides backward, as 2 is less than 3. If the present step is not
    // in the class its position is −1, no step lies before it, and the move counts as forward.
    setDirection(opened.stepIds.indexOf(step.id) < opened.stepIds.indexOf(stepId) ? 'backward' : 'forward');
    // An explanation needs no session, and a question that already has one is taken up again. Only
    // a question without a session id starts a new one, holding that single exercise; starting it
    // anew each time would part the learner from the earlier answer.
    if (step.type === 'explanation' || place.sessionIds[step.id] !== undefined) {
      setState((latest) => saveProgress(latest, step.id));
    } else play('epigraph', step.id, step.id, () => [step.exercise]);
  };
  // The position is found in stepIds but used in steps, so the two lists must keep the same order.
  // An index outside the list gives undefined, which stands for no such step.
  const stepAt = (offset: number) => opened.steps[place.position + offset] as EpigraphStep | undefined;
  const advance = () => {
    // In a class of five steps, position 4 asks for steps[5] and gets undefined. The completion id
    // of the class is then stored as its step, and placeIn recognises it on the next render as a
    // finished class.
    const next = stepAt(1);
    if (next) goTo(next);
    else setState((latest) => saveProgress(latest, classCompletionStepId(opened.id)));
  };

  // This return, like those after it, must stay below every hook, because React needs the same
  // hooks in the same order on each render. While help is open the question is unmounted, and its
  // local state starts afresh on the way back.
  if (helpPage) return helpPage;
  if (finished) {
    const { checkExercises, checkQuestionCount } = finished;
    // The check has no step of its own: its session is filed under the completion id of the class.
    const checkId = classCompletionStepId(finished.id);
    const check = state.sessions[place.sessionIds[checkId] ?? ''];
    // Three cases follow. A class with a check but no session for it offers to start; an active
    // session is played; a session that is no longer active, or a class without a check, falls
    // through to the closing page. The end of the check therefore needs no callback, as the
    // changed status leads on by itself.
    if (checkExercises && !check) {
      return (
        <ClassCheckTransition
          onClose={close}
          onStart={() => play('class-assessment', `class-check/${finished.id}`, checkId, checkExercises)}
          questionCount={checkQuestionCount ?? checkExercises().length}
        />
      );
    }
    if (check?.status === 'active') {
      return (
        <SessionQuestion
          closeAccessibilityLabel="Cerrar comprobación"
          finishLabel="Terminar comprobación"
          onClose={close}
          progressCurrent={check.index}
          progressTotal={check.instances.length}
          sessionId={check.id}
        />
      );
    }
    return <ClassCompletion content={content} finished={finished} grade={grade} />;
  }

  const step = stepAt(0);
  const session = state.sessions[place.sessionIds[stepId] ?? ''];
  // Catches a stored step that the class does not have, where position −1 yields no step, and a
  // guided step whose session is not in the state. Past this point a guided step has its session,
  // which the non-null assertions below rely on.
  if (!step || (step.type === 'guided' && !session)) {
    return (
      <Screen>
        <Back onPress={close} title="Clases" />
        <Copy>No encontramos este paso. Puedes volver al comienzo.</Copy>
        <Button label="Volver al comienzo" onPress={() => goTo(opened.steps[0])} />
      </Screen>
    );
  }
  // Left undefined on the first step, so that there is no way back out of the class from there.
  const previous = place.position > 0 ? () => goTo(stepAt(-1)) : undefined;
  if (step.type === 'explanation') {
    // A progressive page holds back the button until it has reported ready. The id of the ready
    // step is compared, and not a plain flag, so that the report of one page cannot unlock the
    // next.
    const { component: Explanation, progressive } = step;
    return (
      <Screen
        footer={<Button disabled={progressive && readyStepId !== stepId} label="Continuar" onPress={advance} />}
        spacing={16}
      >
        <LearningProgressHeader
          closeAccessibilityLabel="Cerrar aprendizaje"
          current={place.position}
          onClose={close}
          onPrevious={previous}
          previousAccessibilityLabel="Clase anterior"
          total={opened.steps.length}
        />
        <LearningContentTransition direction={direction} transitionKey={stepId}>
          <View className="gap-4">
            <Text className="text-base font-bold text-brand">
              {`Clase ${content.classes.indexOf(opened) + 1} de ${content.classes.length}`}
            </Text>
            <Explanation onReadyChange={reportReady} />
          </View>
        </LearningContentTransition>
      </Screen>
    );
  }

  // Questions are counted apart from steps. In explanation, question, explanation, question, the
  // fourth step has position 3 of 4 but question index 1 of 2. A larger guidedQuestionCount raises
  // that total: 2 guided steps with a count of 5 give 5.
  const guided = opened.steps.filter(({ type }) => type === 'guided');
  const helpId = lessonHelpId(content, session?.instances[session.index]?.exercise);
  const isLast = place.position === opened.steps.length - 1;
  // The session id as key gives each question its own StepQuestion, which must judge anew whether
  // its session was already completed.
  return (
    <StepQuestion
      direction={direction}
      finishLabel={!opened.checkExercises && isLast ? 'Volver al epígrafe' : 'Continuar'}
      key={session!.id}
      onClose={close}
      onComplete={advance}
      onHelp={helpId === undefined ? undefined : () => openHelp(helpId)}
      onPrevious={previous}
      progressCurrent={place.position}
      progressTotal={opened.steps.length}
      questionProgressCurrent={guided.indexOf(step)}
      questionProgressTotal={Math.max(guided.length, opened.guidedQuestionCount ?? 0)}
      session={session!}
    />
  );
}

/** Where the learner stands in a lesson. */
function placeIn(content: Epigraph, state: StudentState) {
  // A lesson needs a first class to fall back on, so an empty one throws here rather than leaving
  // the screen without a class.
  const [first] = content.classes;
  if (!first) throw new Error('The epigraph needs at least one class');
  const progress = state.epigraphProgress[content.id];
  // With no progress, or with a last class that the lesson does not contain, the first class is
  // opened; with no stored step, the first step of that class.
  const opened = content.classes.find(({ id }) => id === progress?.lastClassId) ?? first;
  const stored = progress?.classes[opened.id];
  const stepId = stored?.stepId ?? opened.stepIds[0] ?? '';
  // A stored step id can also mark a completed class. It matches no ordinary step then, so
  // finished is set while position is −1; this is why the screen looks at finished before it looks
  // for a step.
  const finishedId = completedClassId(stepId);
  return {
    opened,
    stepId,
    sessionIds: stored?.sessionIds ?? {},
    finished: content.classes.find(({ id }) => id === finishedId),
    /** Of the step in its class; −1 where the lesson does not have it any more. */
    position: opened.stepIds.indexOf(stepId),
  };
}

/** A step that the class still has stays what it is. */
function migratedStepId(opened: EpigraphClass, stepId: string, migrate: LearningEpigraphProps['migrateStepId']) {
  // With steps a and b, a stored b is kept even if a migration is given; a stored c goes through
  // the migration, or stays c where there is none.
  return migrate && !opened.stepIds.includes(stepId) ? migrate(stepId) : stepId;
}

// The pages ----------------------------------------------------------------------------------------

type StepQuestionProps = {
  session: ExerciseSession;
  finishLabel: string;
  direction: TransitionDirection;
  onComplete: () => void;
  onClose: () => void;
  onPrevious: (() => void) | undefined;
  onHelp: (() => void) | undefined;
  /**
   * Both current values count from zero: on the first step this is 0.
   */
  progressCurrent: number;
  progressTotal: number;
  questionProgressCurrent: number;
  questionProgressTotal: number;
};

/** A question that was answered on an earlier visit can be looked at, and not answered again. */
function StepQuestion({ session, direction, finishLabel, onComplete, onPrevious, onHelp, ...page }: StepQuestionProps) {
  const { sendSessionAction } = useDemo();
  // Taken once, when the question mounts. Were it to follow the session, answering would swap the
  // live question for the read-only view at once, before the learner had pressed on.
  const [wasCompleted] = useState(session.status === 'completed');
  const instance = session.instances[session.index]!;
  const shared = { ...page, closeAccessibilityLabel: 'Cerrar aprendizaje', transitionDirection: direction };
  // Stays undefined without a help page. Otherwise the use of help is sent to the session first,
  // and only then does the page open, which takes this question off the screen.
  const help =
    onHelp &&
    (() => {
      sendSessionAction(session.id, { type: 'help', instanceId: instance.instanceId });
      onHelp();
    });
  if (!wasCompleted) {
    return (
      <SessionQuestion
        {...shared}
        finishLabel={finishLabel}
        onComplete={onComplete}
        onHelp={help}
        onPreviousStep={onPrevious}
        sessionId={session.id}
      />
    );
  }
  // The read-only view shows the stored draft and its evaluation. Selecting does nothing, and the
  // main button only moves on to the next step.
  const { draft, evaluated } = currentAttempt(session);
  return (
    <QuestionScreen
      {...shared}
      evaluated={evaluated}
      exercise={instance.exercise}
      index={session.index}
      onHelp={help}
      onPrevious={onPrevious}
      onPrimaryAction={onComplete}
      onSelect={() => {}}
      primaryLabel={finishLabel}
      response={draft}
      total={session.instances.length}
    />
  );
}

type ClassCheckTransitionProps = { questionCount: number; onStart: () => void; onClose: () => void };

/**
 * The session of the check begins with the button and not with the page, so a learner who goes
 * back from here has no check under way and meets this page again.
 */
function ClassCheckTransition({ questionCount, onStart, onClose }: ClassCheckTransitionProps) {
  return (
    <Screen spacing={20}>
      <Back onPress={onClose} title="Clases" />
      <Image aria-hidden resizeMode="contain" source={thinkingPicture} style={[centred, { width: 156, height: 156 }]} />
      <Heading>Comprobación de la clase</Heading>
      <Copy>{`Ahora prueba ${questionCount} preguntas con menos ayuda.`}</Copy>
      <Button icon={<Icon color="white" icon={ArrowRight} size={20} />} label="Empezar" onPress={onStart} />
    </Screen>
  );
}

type ClassCompletionProps = { content: Epigraph; finished: EpigraphClass; grade: SchoolGrade };

function ClassCompletion({ content, finished, grade }: ClassCompletionProps) {
  const router = useRouter();
  const navigate = useLearningNavigation(grade);
  const { state } = useDemo();
  const message = classCompletionMessage(completedClassCheckResult(state, content.id, finished.id));
  // Shared by the dots and by the count below them, so that the two agree.
  const isDone = ({ id }: EpigraphClass) => isClassCompleted(state, content.id, id);
  const { classes } = content;
  // The recommendation is worked out from a state in which this class is the latest activity. That
  // state is used for the calculation alone and is not stored.
  const next = recommendationFor(
    rememberLearningActivity(state, grade, { kind: 'class', epigraphId: content.id, classId: finished.id }),
    grade,
  );
  const { alternative } = next;
  return (
    <Screen spacing={16}>
      <Heading>¡Clase terminada!</Heading>
      <Image
        aria-hidden
        resizeMode="contain"
        source={celebratePicture}
        style={[centred, { width: 178, height: 178 }]}
      />
      <Text className="text-center text-xl font-bold text-ink">{finished.title}</Text>
      {message && <Text className="text-center text-lg font-bold text-success">{message}</Text>}
      <View className="items-center gap-1.5">
        <View accessibilityLabel="Progreso de clases" className="flex-row gap-2">
          {drawEach(classes, (each) => (
            <View
              accessibilityLabel={each.title}
              accessible
              className="size-[12px] rounded-full"
              role="img"
              style={{ backgroundColor: isDone(each) ? '#195DB5' : '#C8D5E1' }}
            />
          ))}
        </View>
        <Text className="text-base text-secondary">
          {`${classes.filter(isDone).length} de ${classes.length} clases completadas`}
        </Text>
      </View>
      <Card>
        <View className="flex-row items-center gap-3">
          <Image aria-hidden resizeMode="contain" source={nextPicture} style={{ width: 92, height: 112 }} />
          <View className="flex-1 gap-1">
            <Text className="text-sm font-bold text-brand">{recommendationCardLabel(next)}</Text>
            <Text className="text-xl font-extrabold text-ink">{next.title}</Text>
            {next.reason && <Text className="text-base text-secondary">{next.reason}</Text>}
          </View>
        </View>
      </Card>
      <Button
        icon={<Icon color="white" icon={ArrowRight} size={20} />}
        label={recommendationActionLabel(next)}
        onPress={() => navigate(next.destination)}
      />
      {alternative && (
        <Button
          label={recommendationAlternativeLabel(next) ?? 'Seguir aprendiendo'}
          onPress={() => navigate(alternative.destination)}
          secondary
        />
      )}
      <Pressable
        className="min-h-[48px] flex-row items-center justify-center gap-2 active:opacity-75"
        onPress={() => router.dismissTo('/learn')}
        role="button"
      >
        <Icon color="brand" icon={House} size={20} />
        <Text className="text-lg font-bold text-brand">Ir a Aprender</Text>
      </Pressable>
    </Screen>
  );
}

const centred = { alignSelf: 'center' } as const;
