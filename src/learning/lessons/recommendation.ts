/**
 * What a learner does next in the lessons of a grade: go on where they stopped, learn the next class, practise it, take a
 * check, or repeat what did not go well. The order of the questions asked here is what decides.
 */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { StudentState } from '../learner/student-state';
import { latestPracticeSession, type PracticeResult, practiceResult } from '../session/practice-results';
import { epigraphAssessmentTarget, practiceTargetForSession } from '../session/practice-targets';
import type { ExerciseSession } from '../session/session-machine';
import { completedClassCheckResult, isClassCompleted, pendingEpigraphActivity } from './class-progress';
import type { LessonOutline } from './lesson-outline';
import {
  celebration,
  chooseAtYourPace,
  coversMissed,
  isWeak,
  type LearningRecommendation,
  NEXT,
  type PracticeActivity,
  recommendationCards,
  withAlternative,
} from './recommendation-cards';

const PENDING = 'Actividad pendiente';

/**
 * The steps run in a fixed order: resume the last activity, follow up on its result, look for
 * other unfinished work, then offer the first content still open. The first step that yields a
 * card wins, so moving one changes what the learner sees. The inner functions share the state, the
 * cards and the last activity through the closure.
 */
export function learningRecommendation(
  state: StudentState,
  grade: SchoolGrade,
  lessons: readonly LessonOutline[],
  activities: readonly PracticeActivity[] = [],
): LearningRecommendation {
  const cards = recommendationCards(state, grade, lessons, activities);
  const last = state.lastLearningActivityByGrade[grade];
  // Only a class or a session can be resumed. After an 'explore' visit, or with no activity in
  // this grade, this stays undefined and the later steps decide.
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

  // A settled learner is not sent back to old unfinished work: after exploring, for instance, the
  // search is skipped and the first open content follows.
  const settled = isSettled();
  const pending = settled ? undefined : pendingActivity();
  if (pending) return { ...pending, label: PENDING };
  return firstOpenContent(settled || hasStarted());

  // After a completed class ------------------------------------------------------------------------

  function afterClass(epigraphId: string, classId: string): LearningRecommendation | undefined {
    const index = cards.indexOf(epigraphId);
    const lesson = lessons[index];
    // A negative index finds no lesson, so an unknown epigraph ends here, as does a class not yet
    // completed. The caller then goes on to its next step.
    if (!lesson || !isClassCompleted(state, epigraphId, classId)) return undefined;
    if (cards.isWholeLessonLearnt(index)) {
      if (cards.hasAssessmentResult(index)) return cards.continueAfter(index);
      // The lesson is learnt but not checked, so the check comes first. Beside it stands the last
      // class, in lesson order, whose practice exists and has no result yet.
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
    // A low check asks for the class again only until reviewedAfterCompletion is set. After that
    // the same low result falls through to the practice rules below, so the learner is not held in
    // a loop of reviews.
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
    // The band 'practice', a 'review' already done and a check without a band meet here. A weak
    // practice is repeated, one that went well or does not exist leads on, and an untried one is
    // offered with the next class beside it.
    const result = practice && cards.resultOf(practice.target);
    if (practice && isWeak(result)) return withAlternative(cards.practiseAgain(practice), nextClass);
    if (!practice || result) return goOn();
    return withAlternative(cards.practise(practice), nextClass);
  }

  // After a finished session -----------------------------------------------------------------------

  function afterSession(session: ExerciseSession | undefined): LearningRecommendation | undefined {
    const target = session && practiceTargetForSession(session);
    const result = session && practiceResult(session);
    // Practice of another grade is not followed up, because the cards were built for this grade's
    // lessons.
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

  // The order matters: rating 'M' sends the learner back to the class, other weak results ask for
  // more practice, and only a result that is not weak reaches the lesson check or new content. An
  // epigraph outside the lessons has a negative index, which skips the steps that need a lesson.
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
    // The practice went well although the class itself is not completed, so content not yet
    // covered is looked for instead of simply the next class.
    if (index >= 0 && !isClassCompleted(state, epigraphId, classId)) {
      return cards.nextUncoveredContent(index, classId) ?? chooseAtYourPace;
    }
    return wellDone(alternative);
  }

  function afterThisClass(index: number, classId: string): LearningRecommendation {
    // The practised class belongs to no lesson in the list. If the grade has lessons the chapter
    // check is still a sensible goal; without lessons nothing is left to lead on to.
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
    // A lesson is named only when it is the sole match. With matches at index 1 and 3, or with
    // none, this stays undefined and the card leads to the free choice instead.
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
    // Settled means that the last activity came to its end or was a free visit. A session that is
    // missing, unfinished or of another grade does not count.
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
    // Sessions are tried before classes. String keys keep their insertion order, integer-like ones
    // aside, so reversing them starts with the session stored last.
    for (const sessionId of Object.keys(state.sessions).reverse()) {
      const session = cards.resumeSession(sessionId);
      if (session) return session;
    }
    // Copied first, because reverse changes an array in place and the lessons belong to the
    // caller.
    for (const lesson of [...lessons].reverse()) {
      const pending = pendingEpigraphActivity(state, lesson);
      const open = pending?.kind === 'learning' ? cards.resumeClass(lesson.id, pending.classId) : undefined;
      if (open) return open;
    }
    return undefined;
  }

  // Affects only the label of the card, not which content is chosen.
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
    // Walks the lessons in order and stops at the first gap: an open class, or a missing check
    // once no class is open. A lesson with neither gap is passed.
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

/**
 * Praises on a copy, so that a card used elsewhere keeps its own reason. A card that leads to
 * exploring is returned unchanged.
 */
function wellDone(card: LearningRecommendation): LearningRecommendation {
  return card.destination.kind === 'explore' ? card : { ...card, reason: '¡Buen trabajo! Puedes seguir aprendiendo.' };
}

/** How much of a class check was right: enough to go on, to practise, or to see the class again. */
export function classCheckBand(result: PracticeResult | undefined): 'advance' | 'practice' | 'review' | undefined {
  // Without questions, 0 / 0 would be NaN, fail both comparisons below and come out as 'review'.
  if (!result || result.total === 0) return undefined;
  const share = result.correct / result.total;
  // Both limits are inclusive: 3 of 4 is 0.75 and advances, 2 of 4 is 0.5 and practises, 1 of 3
  // reviews.
  if (share >= 0.75) return 'advance';
  return share >= 0.5 ? 'practice' : 'review';
}
