/**
 * What a learner does next in the lessons of a grade: go on where they stopped, learn the next class, practise it, take a
 * check, or repeat what did not go well. The order of the questions asked here is what decides.
 */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { classCompletionStepId } from '../learner/lesson-records';
import type { StudentState } from '../learner/student-state';
import {
  latestPracticeResult,
  latestPracticeSession,
  type PracticeResult,
  practiceResult,
} from '../session/practice-results';
import {
  epigraphAssessmentTarget,
  type PracticeTarget,
  practiceTargetForSession,
  practiceTargetKey,
} from '../session/practice-targets';
import type { ExerciseSession } from '../session/session-machine';
import { classCheckSession, isClassCompleted, pendingEpigraphActivity } from './class-progress';
import type { ClassOutline, LessonOutline } from './lesson-outline';
import { practiceContent, practiceQuestionCount } from './practice-content';

export type RecommendationDestination =
  | Readonly<{ kind: 'class'; epigraphId: string; classId: string; index: number }>
  | Readonly<{ kind: 'start-practice'; target: PracticeTarget }>
  | Readonly<{ kind: 'practice'; sessionId: string }>
  | Readonly<{ kind: 'assessment'; index: number; epigraphId: string }>
  | Readonly<{ kind: 'epigraph'; index: number }>
  | Readonly<{ kind: 'home' | 'explore' }>;

export type LearningRecommendation = Readonly<{
  title: string;
  label: string;
  action: string;
  subtitle?: string;
  destination: RecommendationDestination;
  alternative?: LearningRecommendation;
  reason?: string;
}>;

/** A class that can be practised on its own. */
export type PracticeActivity = Readonly<{
  title: string;
  questionCount: number;
  target: Extract<PracticeTarget, { kind: 'class' }>;
}>;

const NEXT = 'Tu siguiente paso';
const RESUME = 'Aquí te quedaste';
const PENDING = 'Actividad pendiente';

export function learningRecommendation(
  state: StudentState,
  grade: SchoolGrade,
  lessons: readonly LessonOutline[],
  activities: readonly PracticeActivity[] = [],
): LearningRecommendation {
  const cards = recommendationCards(state, grade, lessons, activities);
  const last = state.lastLearningActivityByGrade[grade];
  const resumed =
    last?.kind === 'class'
      ? cards.resumeClass(last.epigraphId, last.classId)
      : last?.kind === 'session'
        ? cards.resumeSession(last.sessionId)
        : undefined;
  if (resumed) return resumed;

  const after =
    last?.kind === 'class'
      ? afterClass(last.epigraphId, last.classId)
      : last?.kind === 'session'
        ? afterSession(state.sessions[last.sessionId])
        : undefined;
  if (after) return after;

  const settled = isSettled();
  const pending = settled ? undefined : pendingActivity();
  if (pending) return { ...pending, label: PENDING };
  return firstOpenContent(settled || hasStarted());

  // After a completed class ------------------------------------------------------------------------

  function afterClass(epigraphId: string, classId: string): LearningRecommendation | undefined {
    const index = cards.indexOf(epigraphId);
    const lesson = lessons[index];
    if (!lesson || !isClassCompleted(state, epigraphId, classId)) return undefined;
    if (cards.isWholeLessonLearnt(index)) {
      if (cards.hasAssessmentResult(index)) return cards.continueAfter(index);
      const unpractised = lesson.classes
        .map(({ id }) => cards.practiceOf(epigraphId, id))
        .findLast((practice) => practice && !cards.resultOf(practice.target));
      return withAlternative(cards.assessment(index), unpractised && cards.practise(unpractised));
    }

    const practice = cards.practiceOf(epigraphId, classId);
    const nextClass = cards.nextClass(index, classId);
    const goOn = () => nextClass ?? cards.continueAfter(index);
    const band = classCheckBand(completedClassCheckResult(state, epigraphId, classId));
    if (band === 'advance') return goOn();
    if (band === 'review' && !state.epigraphProgress[epigraphId]?.classes[classId]?.reviewedAfterCompletion) {
      const title = lesson.classes.find(({ id }) => id === classId)?.title ?? practice?.title ?? lesson.title;
      return withAlternative(
        {
          title,
          label: NEXT,
          action: 'Repasar la clase',
          subtitle: 'Clase',
          destination: { kind: 'class', epigraphId, classId, index },
          reason: 'Repasa esta clase a tu ritmo.',
        },
        practice && cards.practise(practice),
      );
    }
    const result = practice && cards.resultOf(practice.target);
    if (practice && isWeak(result)) return withAlternative(cards.practiseAgain(practice), nextClass);
    if (!practice || result) return goOn();
    return withAlternative(cards.practise(practice), nextClass);
  }

  // After a finished session -----------------------------------------------------------------------

  function afterSession(session: ExerciseSession | undefined): LearningRecommendation | undefined {
    const target = session && practiceTargetForSession(session);
    const result = session && practiceResult(session);
    if (!target || !result || target.grade !== grade) return undefined;
    switch (target.kind) {
      case 'class':
        return afterClassPractice(target, result);
      case 'epigraph': {
        const index = cards.indexOf(target.epigraphId);
        if (index < 0) return undefined;
        const next = cards.continueAfter(index);
        return isWeak(result) ? withAlternative(cards.reinforce(index, session), next) : wellDone(next);
      }
      case 'chapter':
        return isWeak(result) ? afterWeakChapterCheck(session, result) : celebration;
      default:
        return target satisfies never;
    }
  }

  function afterClassPractice(target: PracticeActivity['target'], result: PracticeResult): LearningRecommendation {
    const { epigraphId, classId } = target;
    const index = cards.indexOf(epigraphId);
    const practice = cards.practiceOf(epigraphId, classId);
    const alternative = afterThisClass(index, classId);
    if (result.rating === 'M' && index >= 0) {
      return withAlternative(cards.review(index, classId, practice?.title ?? 'Repasar la clase'), alternative);
    }
    if (isWeak(result)) return practice ? withAlternative(cards.practiseAgain(practice), alternative) : alternative;
    if (index >= 0 && cards.isWholeLessonShown(index)) {
      return cards.hasAssessmentResult(index) ? wellDone(cards.continueAfter(index)) : cards.assessment(index);
    }
    if (index >= 0 && !isClassCompleted(state, epigraphId, classId)) {
      return cards.nextUncoveredContent(index, classId) ?? chooseAtYourPace;
    }
    return wellDone(alternative);
  }

  function afterThisClass(index: number, classId: string): LearningRecommendation {
    if (index < 0) return lessons.length > 0 ? cards.chapterCheck : celebration;
    const nextClass = cards.nextClass(index, classId);
    if (nextClass) return nextClass;
    return cards.isWholeLessonLearnt(index) && !cards.hasAssessmentResult(index)
      ? cards.assessment(index)
      : cards.continueAfter(index);
  }

  function afterWeakChapterCheck(session: ExerciseSession, result: PracticeResult): LearningRecommendation {
    const matching = lessons.flatMap(({ id, title }, index) => {
      const assessed = latestPracticeSession(state.sessions, epigraphAssessmentTarget(grade, id));
      return coversMissed(session, assessed) ? [{ title, index }] : [];
    });
    const [only] = matching.length === 1 ? matching : [];
    return {
      title: only?.title ?? 'Repasa lo aprendido',
      label: NEXT,
      action: result.rating === 'M' ? 'Repasar contenidos' : 'Practicar un poco más',
      subtitle: only ? 'Puedes volver a las clases y prácticas de este tema' : 'Elige qué quieres practicar',
      destination: only ? { kind: 'epigraph', index: only.index } : { kind: 'explore' },
      reason: only ? 'Repasa los contenidos de este tema.' : 'Elige qué quieres repasar.',
      alternative: {
        title: 'Seguir aprendiendo',
        label: NEXT,
        action: 'Seguir aprendiendo',
        subtitle: 'A tu ritmo',
        destination: { kind: 'home' },
      },
    };
  }

  // What is open -----------------------------------------------------------------------------------

  function isSettled(): boolean {
    switch (last?.kind) {
      case 'session': {
        const session = state.sessions[last.sessionId];
        return session?.status === 'completed' && session.config.context.grade === grade;
      }
      case 'class':
        return cards.indexOf(last.epigraphId) >= 0 && isClassCompleted(state, last.epigraphId, last.classId);
      case 'explore':
        return true;
      case undefined:
        return false;
      default:
        return last satisfies never;
    }
  }

  function pendingActivity(): LearningRecommendation | undefined {
    for (const sessionId of Object.keys(state.sessions).reverse()) {
      const session = cards.resumeSession(sessionId);
      if (session) return session;
    }
    for (const lesson of [...lessons].reverse()) {
      const pending = pendingEpigraphActivity(state, lesson);
      const open = pending?.kind === 'learning' ? cards.resumeClass(lesson.id, pending.classId) : undefined;
      if (open) return open;
    }
    return undefined;
  }

  function hasStarted(): boolean {
    return (
      lessons.some(({ id }) => state.epigraphProgress[id] || state.epigraphActivities[id]) ||
      Object.values(state.sessions).some((session) => {
        const { context } = session.config;
        return context.grade === grade && (context.kind === 'epigraph-assessment' || practiceTargetForSession(session));
      })
    );
  }

  function firstOpenContent(started: boolean): LearningRecommendation {
    const label = started ? NEXT : 'Para empezar';
    for (const [index] of lessons.entries()) {
      const open = cards.firstOpenClass(index);
      if (open) return { ...open, label };
      if (!cards.hasAssessmentResult(index)) return cards.assessment(index);
    }
    if (lessons.length === 0) {
      const practice = activities.find(({ target }) => target.grade === grade && !cards.resultOf(target));
      return practice ? { ...cards.practise(practice), label } : celebration;
    }
    return cards.hasChapterResult() ? celebration : cards.chapterCheck;
  }
}

// Cards that are always the same -------------------------------------------------------------------

const celebration: LearningRecommendation = {
  title: '¡Lo has conseguido!',
  label: 'Sigue descubriendo',
  action: 'Explorar capítulos',
  destination: { kind: 'explore' },
};

const chooseAtYourPace: LearningRecommendation = {
  title: 'Explora a tu ritmo',
  label: NEXT,
  action: 'Explorar capítulos',
  subtitle: 'Elige qué quieres aprender ahora.',
  destination: { kind: 'explore' },
};

function withAlternative(
  card: LearningRecommendation,
  alternative: LearningRecommendation | undefined,
): LearningRecommendation {
  return alternative ? { ...card, alternative } : card;
}

function wellDone(card: LearningRecommendation): LearningRecommendation {
  return card.destination.kind === 'explore' ? card : { ...card, reason: '¡Buen trabajo! Puedes seguir aprendiendo.' };
}

// Results ------------------------------------------------------------------------------------------

function isWeak(result: PracticeResult | undefined): boolean {
  return result?.rating === 'R' || result?.rating === 'M';
}

/** How much of a class check was right: enough to go on, to practise, or to see the class again. */
export function classCheckBand(result: PracticeResult | undefined): 'advance' | 'practice' | 'review' | undefined {
  if (!result || result.total === 0) return undefined;
  const share = result.correct / result.total;
  if (share >= 0.75) return 'advance';
  return share >= 0.5 ? 'practice' : 'review';
}

export function completedClassCheckResult(
  state: StudentState,
  epigraphId: string,
  classId: string,
): PracticeResult | undefined {
  const session = classCheckSession(state, epigraphId, classId);
  const isWhole =
    session?.config.context.kind === 'class-assessment' &&
    session.instances.every(({ instanceId }) => session.results[instanceId] !== undefined);
  return isWhole ? practiceResult(session) : undefined;
}

/** Whether every question missed in one session trains a skill that the other one asks. */
function coversMissed(session: ExerciseSession, other: ExerciseSession | undefined): boolean {
  const missed = session.instances.filter(
    ({ instanceId }) => session.results[instanceId]?.firstAnswerCorrect === false,
  );
  const skills = new Set(other?.instances.flatMap(({ exercise }) => exercise.skills));
  return missed.length > 0 && missed.every(({ exercise }) => exercise.skills.some((skill) => skills.has(skill)));
}

// Cards about lessons ------------------------------------------------------------------------------

/** The cards that the rules above choose from, for one learner and grade. */
function recommendationCards(
  state: StudentState,
  grade: SchoolGrade,
  lessons: readonly LessonOutline[],
  activities: readonly PracticeActivity[],
) {
  const chapterTarget: PracticeTarget = { kind: 'chapter', grade, chapter: 'main' };
  const lessonAt = (index: number): LessonOutline => {
    const lesson = lessons[index];
    if (!lesson) throw new Error('Missing recommended epigraph');
    return lesson;
  };
  const indexOf = (epigraphId: string) => lessons.findIndex(({ id }) => id === epigraphId);
  const resultOf = (target: PracticeTarget) => latestPracticeResult(state.sessions, target);
  const hasAssessmentResult = (index: number) =>
    resultOf(epigraphAssessmentTarget(grade, lessonAt(index).id)) !== undefined;
  const hasChapterResult = () => resultOf(chapterTarget) !== undefined;
  const isLearnt = (epigraphId: string) => (each: ClassOutline) => isClassCompleted(state, epigraphId, each.id);
  const practiceOf = (epigraphId: string, classId: string) =>
    activities.find(({ target }) => target.epigraphId === epigraphId && target.classId === classId);

  const classCard = (index: number, { id: classId, title }: ClassOutline): LearningRecommendation => ({
    title,
    label: NEXT,
    action: 'Comenzar',
    subtitle: 'Clase',
    destination: { kind: 'class', epigraphId: lessonAt(index).id, classId, index },
  });

  const assessment = (index: number): LearningRecommendation => {
    const { id, title, assessment: own } = lessonAt(index);
    const target = epigraphAssessmentTarget(grade, id);
    return {
      title,
      label: NEXT,
      action: 'Hacer comprobación',
      subtitle: `Comprobación · ${own?.questionCount ?? practiceQuestionCount(target)} preguntas`,
      destination: { kind: 'start-practice', target },
      reason: 'Comprueba cuánto has aprendido.',
    };
  };

  const chapterCheck: LearningRecommendation = {
    title: 'Comprobación del capítulo',
    label: NEXT,
    action: 'Comenzar',
    subtitle: 'Comprobación',
    destination: { kind: 'start-practice', target: chapterTarget },
    reason: 'Comprueba cuánto has aprendido.',
  };

  const practise = ({ title, questionCount, target }: PracticeActivity): LearningRecommendation => ({
    title,
    label: NEXT,
    action: 'Practicar',
    subtitle: `Práctica · ${questionCount} preguntas`,
    destination: { kind: 'start-practice', target },
    reason: 'Practica lo que acabas de aprender.',
  });

  const practiseAgain = (activity: PracticeActivity): LearningRecommendation => ({
    ...practise(activity),
    action: 'Volver a practicar',
    reason: 'Un poco más de práctica te ayudará.',
  });

  const review = (index: number, classId: string, title: string): LearningRecommendation => ({
    title,
    label: NEXT,
    action: 'Repasar la clase',
    subtitle: 'Después puedes volver a practicar',
    destination: { kind: 'class', epigraphId: lessonAt(index).id, classId, index },
    reason: 'Repasar la clase puede ayudarte.',
  });

  const firstOpenClass = (index: number, classes = lessonAt(index).classes) => {
    const open = classes.find((each) => !isLearnt(lessonAt(index).id)(each));
    return open && classCard(index, open);
  };

  /** The classes of a lesson from the one after `classId` round to that class itself. */
  const classesAfter = (index: number, classId: string) => {
    const { classes } = lessonAt(index);
    const place = classes.findIndex(({ id }) => id === classId) + 1;
    return [...classes.slice(place), ...classes.slice(0, place)];
  };

  const nextClass = (index: number, classId: string): LearningRecommendation | undefined => {
    for (let place = index; place < lessons.length; place += 1) {
      const open = firstOpenClass(place, place === index ? classesAfter(index, classId) : undefined);
      if (open) return open;
    }
    return undefined;
  };

  const continueAfter = (index: number): LearningRecommendation => {
    for (let place = index + 1; place < lessons.length; place += 1) {
      const open = firstOpenClass(place);
      if (open) return open;
      if (!hasAssessmentResult(place)) return assessment(place);
    }
    if (!lessons.every((_, place) => hasAssessmentResult(place))) return chooseAtYourPace;
    return hasChapterResult() ? celebration : chapterCheck;
  };

  // What a learner has shown of a class: in its practice or in its check, whichever came later.
  const latestClassEvidence = (epigraphId: string, classId: string): PracticeResult | undefined => {
    const checked = completedClassCheckResult(state, epigraphId, classId);
    const target = practiceOf(epigraphId, classId)?.target;
    const practice = target && latestPracticeSession(state.sessions, target);
    const practised = practice && practiceResult(practice);
    const check = classCheckSession(state, epigraphId, classId);
    if (!practised || !checked || !check) return practised ?? checked;
    const order = Object.keys(state.sessions);
    const isPracticeLater =
      practice.completedAt !== undefined && check.completedAt !== undefined
        ? practice.completedAt >= check.completedAt
        : order.indexOf(practice.id) >= order.indexOf(check.id);
    return isPracticeLater ? practised : checked;
  };

  const isWellShown = (epigraphId: string, classId: string) => {
    const evidence = latestClassEvidence(epigraphId, classId);
    return evidence !== undefined && !isWeak(evidence);
  };

  const isUntouched = (epigraphId: string, classId: string) => {
    const key = practiceTargetKey({ kind: 'class', grade, chapter: 'main', epigraphId, classId });
    return (
      !state.epigraphProgress[epigraphId]?.classes[classId] &&
      !Object.values(state.sessions).some((session) => {
        const target = practiceTargetForSession(session);
        return target && practiceTargetKey(target) === key;
      })
    );
  };

  const nextUncoveredContent = (index: number, classId: string): LearningRecommendation | undefined => {
    const epigraphId = lessonAt(index).id;
    const others = classesAfter(index, classId).filter(({ id }) => id !== classId);
    const untouched = others.find(({ id }) => isUntouched(epigraphId, id));
    if (untouched) {
      const practice = practiceOf(epigraphId, untouched.id);
      return practice
        ? { ...practise(practice), reason: 'Prueba otro contenido de este epígrafe.' }
        : classCard(index, untouched);
    }
    const weak = others.find(({ id }) => !isWellShown(epigraphId, id));
    if (!weak) return undefined;
    const practice = practiceOf(epigraphId, weak.id);
    const rating = latestClassEvidence(epigraphId, weak.id)?.rating;
    if (practice && rating === 'R') return withAlternative(practiseAgain(practice), classCard(index, weak));
    if (practice && rating === 'M') {
      return withAlternative(review(index, weak.id, weak.title), practiseAgain(practice));
    }
    return classCard(index, weak);
  };

  const reinforce = (index: number, session: ExerciseSession): LearningRecommendation => {
    const { id: epigraphId, title, classes } = lessonAt(index);
    const covering = classes.filter(({ id }) => coversMissed(session, classCheckSession(state, epigraphId, id)));
    const [only] = covering.length === 1 ? covering : [];
    return only
      ? {
          title: only.title,
          label: NEXT,
          action: 'Repasar la clase',
          subtitle: 'Puedes volver a practicar después',
          destination: { kind: 'class', epigraphId, classId: only.id, index },
          reason: 'Repasar esta clase puede ayudarte.',
        }
      : {
          title,
          label: NEXT,
          action: 'Repasar las clases',
          subtitle: 'Mira los temas que quieras reforzar',
          destination: { kind: 'epigraph', index },
          reason: 'Elige qué quieres repasar.',
        };
  };

  // Going on where one stopped

  const resumeClass = (epigraphId: string, classId: string): LearningRecommendation | undefined => {
    const index = indexOf(epigraphId);
    const opened = lessons[index]?.classes.find(({ id }) => id === classId);
    const stepId = state.epigraphProgress[epigraphId]?.classes[classId]?.stepId;
    if (!opened || stepId === undefined) return undefined;
    const atCheck = stepId === classCompletionStepId(classId);
    const step = opened.stepIds.indexOf(stepId);
    if (atCheck ? isClassCompleted(state, epigraphId, classId) : step < 0) return undefined;
    const check = classCheckSession(state, epigraphId, classId);
    return {
      title: opened.title,
      label: RESUME,
      action: 'Continuar',
      subtitle: !atCheck
        ? `Clase · Paso ${step + 1} de ${opened.stepIds.length}`
        : check?.status === 'active'
          ? `Comprobación · ${placeIn(check)}`
          : 'Clase · Comprobación final',
      destination: { kind: 'class', epigraphId, classId, index },
    };
  };

  const resumeSession = (sessionId: string): LearningRecommendation | undefined => {
    const session = state.sessions[sessionId];
    if (session?.status !== 'active' || session.config.context.grade !== grade) return undefined;
    const target = practiceTargetForSession(session);
    const assessed = lessons.findIndex(({ id }) => state.epigraphActivities[id]?.assessmentSessionId === sessionId);
    if (!target && assessed < 0) return undefined;

    let title = lessons[assessed]?.title;
    if (target && target.kind !== 'chapter') {
      const row = practiceContent().find(
        (content) => content.grade === grade && content.epigraphId === target.epigraphId,
      );
      const practised = target.kind === 'class' ? row?.classes.find(({ id }) => id === target.classId) : undefined;
      if (!row && assessed < 0) return undefined;
      if (target.kind === 'class' && !practised) return undefined;
      title = practised?.title ?? lessons[indexOf(target.epigraphId)]?.title ?? title;
    }
    const isAssessment = !target || session.config.context.kind === 'epigraph-assessment';
    return {
      title: title ?? 'Comprobación del capítulo',
      label: RESUME,
      action: 'Continuar',
      subtitle: `${target?.kind === 'class' ? 'Práctica' : 'Comprobación'} · ${placeIn(session)}`,
      destination: isAssessment
        ? { kind: 'assessment', index: assessed, epigraphId: lessons[assessed]?.id ?? '' }
        : { kind: 'practice', sessionId },
    };
  };

  return {
    indexOf,
    resultOf,
    hasAssessmentResult,
    hasChapterResult,
    practiceOf,
    isWholeLessonLearnt: (index: number) => lessonAt(index).classes.every(isLearnt(lessonAt(index).id)),
    isWholeLessonShown: (index: number) => {
      const { id, classes } = lessonAt(index);
      return classes.length > 0 && classes.every((each) => isWellShown(id, each.id));
    },
    assessment,
    chapterCheck,
    practise,
    practiseAgain,
    review,
    reinforce,
    firstOpenClass,
    nextClass,
    continueAfter,
    nextUncoveredContent,
    resumeClass,
    resumeSession,
  };
}

function placeIn({ index, instances }: ExerciseSession): string {
  return `Pregunta ${index + 1} de ${instances.length}`;
}
