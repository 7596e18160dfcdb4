/** The cards that recommend what to do next, each with its words and where it leads. Which one is shown, others decide. */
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
import { classCheckSession, completedClassCheckResult, isClassCompleted } from './class-progress';
import type { ClassOutline, LessonOutline } from './lesson-outline';
import { practiceContent, practiceQuestionCount } from './practice-content';

/**
 * 'practice' and 'assessment' lead to a session that exists, while 'start-practice' carries just a
 * target because its session has yet to be made. An index is a position in the lessons given to
 * recommendationCards, so it makes sense only with that same list.
 */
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
  /**
   * More than display text: the label functions compare it with literal strings such as
   * 'Continuar' or 'Repasar la clase', so rewording it here changes which labels they choose.
   */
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
  /**
   * Narrowed to class targets so that epigraphId and classId can be read without checking the
   * kind.
   */
  target: Extract<PracticeTarget, { kind: 'class' }>;
}>;

export const NEXT = 'Tu siguiente paso';
const RESUME = 'Aquí te quedaste';

// Cards that are always the same -------------------------------------------------------------------

export const celebration: LearningRecommendation = {
  title: '¡Lo has conseguido!',
  label: 'Sigue descubriendo',
  action: 'Explorar capítulos',
  destination: { kind: 'explore' },
};

export const chooseAtYourPace: LearningRecommendation = {
  title: 'Explora a tu ritmo',
  label: NEXT,
  action: 'Explorar capítulos',
  subtitle: 'Elige qué quieres aprender ahora.',
  destination: { kind: 'explore' },
};

export function withAlternative(
  card: LearningRecommendation,
  alternative: LearningRecommendation | undefined,
): LearningRecommendation {
  return alternative ? { ...card, alternative } : card;
}

// What a result says -------------------------------------------------------------------------------

export function isWeak(result: PracticeResult | undefined): boolean {
  // A missing result is not weak. Callers that need proof of success must also check that there is
  // a result, as isWellShown does.
  return result?.rating === 'R' || result?.rating === 'M';
}

/** Whether every question missed in one session trains a skill that the other one asks. */
export function coversMissed(session: ExerciseSession, other: ExerciseSession | undefined): boolean {
  // The comparison with false is strict, so a question without a result is not counted as missed.
  const missed = session.instances.filter(
    ({ instanceId }) => session.results[instanceId]?.firstAnswerCorrect === false,
  );
  // Without another session the set is empty, so no missed question can be covered and the answer
  // is false.
  const skills = new Set(other?.instances.flatMap(({ exercise }) => exercise.skills));
  // The length check matters because every is true for an empty list, which would make a faultless
  // session count as covered. If the missed questions train x and y and the other session asks
  // only x, the answer is false; one shared skill per question is enough.
  return missed.length > 0 && missed.every(({ exercise }) => exercise.skills.some((skill) => skills.has(skill)));
}

// Cards about lessons ------------------------------------------------------------------------------

/** All that can be recommended to one learner in one grade. */
export function recommendationCards(
  state: StudentState,
  grade: SchoolGrade,
  lessons: readonly LessonOutline[],
  activities: readonly PracticeActivity[],
) {
  const chapterTarget: PracticeTarget = { kind: 'chapter', grade, chapter: 'main' };
  const lessonAt = (index: number): LessonOutline => {
    const lesson = lessons[index];
    // Also catches the -1 that indexOf gives for an unknown lesson, so a bad index fails here
    // instead of producing a card that leads nowhere.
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
    // A question count written in the outline wins over the one computed from the practice
    // content.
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

  // Spreads the plain practice card and overrides action and reason, so title, subtitle and target
  // stay the same in both cards.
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

  // The caller may pass the classes in another order; without them the lesson's own order holds.
  // The result is undefined when all the given classes are completed.
  const firstOpenClass = (index: number, classes = lessonAt(index).classes) => {
    const open = classes.find((each) => !isLearnt(lessonAt(index).id)(each));
    return open && classCard(index, open);
  };

  /** The classes of a lesson from the one after `classId` round to that class itself. */
  const classesAfter = (index: number, classId: string) => {
    const { classes } = lessonAt(index);
    // With classes a, b, c and classId b, place is 2 and the result is c, a, b. An unknown id
    // makes place 0, which leaves the order as it was.
    const place = classes.findIndex(({ id }) => id === classId) + 1;
    return [...classes.slice(place), ...classes.slice(0, place)];
  };

  const nextClass = (index: number, classId: string): LearningRecommendation | undefined => {
    // Only the starting lesson is searched from the class onwards and round again. Later lessons
    // get undefined, which brings back the default order, and lessons before index are not
    // searched.
    for (let place = index; place < lessons.length; place += 1) {
      const open = firstOpenClass(place, place === index ? classesAfter(index, classId) : undefined);
      if (open) return open;
    }
    return undefined;
  };

  const continueAfter = (index: number): LearningRecommendation => {
    // Within each later lesson the open classes come before its assessment, and both come before
    // anything in the lesson after it.
    for (let place = index + 1; place < lessons.length; place += 1) {
      const open = firstOpenClass(place);
      if (open) return open;
      if (!hasAssessmentResult(place)) return assessment(place);
    }
    // Past the loop, all later lessons have an assessment result, so one still missing belongs to
    // this lesson or an earlier one. The learner is then left to choose, and the chapter check
    // waits until no lesson lacks a result.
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
    // With only one kind of evidence there is nothing to compare, so that one is returned, or
    // undefined when there is neither.
    if (!practised || !checked || !check) return practised ?? checked;
    const order = Object.keys(state.sessions);
    // Completion times decide when both sessions have one, and a tie goes to the practice.
    // Otherwise the order of the keys in state.sessions stands in for time, the later key counting
    // as the newer session.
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
    // Targets are objects, so they are compared by key. A session of any status for this class
    // makes it touched, as does an entry in the lesson's progress, even if nothing was finished.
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
    // classesAfter ends with the class itself, which has to go, or the learner could be sent back
    // to what was just done.
    const others = classesAfter(index, classId).filter(({ id }) => id !== classId);
    // Untouched classes come before weak ones, even when a weak one stands nearer in the order.
    const untouched = others.find(({ id }) => isUntouched(epigraphId, id));
    if (untouched) {
      const practice = practiceOf(epigraphId, untouched.id);
      return practice
        ? { ...practise(practice), reason: 'Prueba otro contenido de este epígrafe.' }
        : classCard(index, untouched);
    }
    // Also finds classes that were opened but have no result yet. Their rating is undefined, so
    // they pass both rating branches and end in the plain class card.
    const weak = others.find(({ id }) => !isWellShown(epigraphId, id));
    if (!weak) return undefined;
    const practice = practiceOf(epigraphId, weak.id);
    const rating = latestClassEvidence(epigraphId, weak.id)?.rating;
    // The two weak ratings lead with opposite choices: 'R' offers another practice first and the
    // class as the alternative, 'M' offers the class first and the practice as the alternative.
    // Without a practice activity both fall through to the class card.
    if (practice && rating === 'R') return withAlternative(practiseAgain(practice), classCard(index, weak));
    if (practice && rating === 'M') {
      return withAlternative(review(index, weak.id, weak.title), practiseAgain(practice));
    }
    return classCard(index, weak);
  };

  const reinforce = (index: number, session: ExerciseSession): LearningRecommendation => {
    const { id: epigraphId, title, classes } = lessonAt(index);
    const covering = classes.filter(({ id }) => coversMissed(session, classCheckSession(state, epigraphId, id)));
    // Names a class only when exactly one covers all that was missed. With none or several, only
    // is undefined and the card leads to the whole lesson.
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
    // An unknown lesson gives -1, and lessons[-1] is undefined, so the check below returns without
    // a card.
    const index = indexOf(epigraphId);
    const opened = lessons[index]?.classes.find(({ id }) => id === classId);
    const stepId = state.epigraphProgress[epigraphId]?.classes[classId]?.stepId;
    if (!opened || stepId === undefined) return undefined;
    // The completion step is told apart by its own id and not by its place in stepIds, which is
    // why step is used only when atCheck is false.
    const atCheck = stepId === classCompletionStepId(classId);
    const step = opened.stepIds.indexOf(stepId);
    // At the check, a completed class leaves nothing to resume. At any other step, an id that the
    // outline does not list cannot be shown as a place in the class.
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
    // Sessions that are finished, absent or of another grade give no card.
    if (session?.status !== 'active' || session.config.context.grade !== grade) return undefined;
    const target = practiceTargetForSession(session);
    // Finds the lesson whose activity record names this session as its assessment, or -1. A
    // session without a practice target can be resumed only through this link.
    const assessed = lessons.findIndex(({ id }) => state.epigraphActivities[id]?.assessmentSessionId === sessionId);
    if (!target && assessed < 0) return undefined;

    // Stays undefined for a chapter session that belongs to no lesson, and the card then falls
    // back to the chapter title.
    let title = lessons[assessed]?.title;
    if (target && target.kind !== 'chapter') {
      const row = practiceContent().find(
        (content) => content.grade === grade && content.epigraphId === target.epigraphId,
      );
      const practised = target.kind === 'class' ? row?.classes.find(({ id }) => id === target.classId) : undefined;
      if (!row && assessed < 0) return undefined;
      if (target.kind === 'class' && !practised) return undefined;
      // The most specific title wins: the class, then the lesson of the target, then the lesson
      // found through the assessment record.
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
    // every is true for an empty list, so a lesson without classes counts as learnt here, while
    // isWholeLessonShown asks for at least one class.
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
  // index counts from 0: index 0 of 2 instances reads 'Pregunta 1 de 2'.
  return `Pregunta ${index + 1} de ${instances.length}`;
}
