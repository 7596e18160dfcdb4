/** Leads to what a recommendation proposes: opens the class or the session first, then shows it. */
import { useRouter } from 'expo-router';
import { useDemo } from '@/app/state/state-provider';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { rememberLearningActivity } from '@/learning/learner/remembered-activity';
import { targetedPracticeSessionConfig } from '@/learning/learner/session-actions';
import { isClassCompleted, openClass, reviewClass } from '@/learning/lessons/class-progress';
import { selectPracticeExercises } from '@/learning/lessons/practice-content';
import type { RecommendationDestination } from '@/learning/lessons/recommendation-cards';
import { type PracticeTarget, practiceTargetForSession } from '@/learning/session/practice-targets';
import type { Epigraph } from '@/lessons/epigraph';
import { availableLearningContent, learningContentById } from '@/lessons/learning-content';
import { assessmentExercisesFor, assessmentQuestionCount, slotOf } from './playable-lessons';

/** The screens that it opens lead back to the learn tab. */
const fromHome = { source: 'home' } as const;

/**
 * Returns a handler for one destination at a time. For a class or an assessment it changes the
 * state first and navigates afterwards, so that the opened screen finds its data. A class or
 * assessment that cannot be found leads to no state change and no navigation.
 */
export function useLearningNavigation(grade: SchoolGrade): (destination: RecommendationDestination) => void {
  const router = useRouter();
  const { state, setState, startSession, startEpigraphAssessment } = useDemo();
  const place = { grade, chapter: 'main' } as const;
  const lessons = availableLearningContent(grade);

  // A lesson that slotOf cannot place opens with index 0 instead of stopping the navigation.
  const push = (pathname: '/lesson' | '/epigraph-assessment', lesson: Epigraph | undefined) =>
    router.push({ pathname, params: { ...place, index: slotOf(grade, lesson) ?? 0, ...fromHome } });

  // An epigraph assessment has its own route, addressed by lesson; other sessions open by id under
  // '/exercise'. The lookup uses the state of this render, and an id not found there also goes to
  // '/exercise'.
  const showSession = (sessionId: string) => {
    const session = state.sessions[sessionId];
    const target = session && practiceTargetForSession(session);
    if (session?.config.context.kind === 'epigraph-assessment' && target?.kind === 'epigraph') {
      push('/epigraph-assessment', learningContentById(grade, target.epigraphId));
    } else router.push({ pathname: '/exercise', params: { sessionId, ...fromHome } });
  };

  // A class target draws its exercises with the session's random source; other targets take their
  // assessment exercises.
  const startPractice = (target: PracticeTarget) => {
    if (assessmentQuestionCount(target) === 0) return; // nothing can be asked about it yet
    showSession(
      startSession(targetedPracticeSessionConfig(target, Date.now()), (random) =>
        target.kind === 'class' ? selectPracticeExercises(target, random) : assessmentExercisesFor(target),
      ),
    );
  };

  const explore = () => setState((latest) => rememberLearningActivity(latest, grade, { kind: 'explore' }));

  return (destination) => {
    switch (destination.kind) {
      case 'class': {
        const lesson = lessons[destination.index];
        // The class is searched within the lesson at that index, so index and classId have to
        // belong together.
        const opened = lesson?.classes.find(({ id }) => id === destination.classId);
        if (!lesson || !opened) return;
        // Completion is judged on the latest state, not on the rendered one: a completed class is
        // reviewed, another one is opened.
        setState((latest) =>
          isClassCompleted(latest, lesson.id, opened.id)
            ? reviewClass(latest, lesson.id, opened, Date.now())
            : openClass(latest, lesson.id, opened),
        );
        push('/lesson', lesson);
        return;
      }
      case 'start-practice':
        startPractice(destination.target);
        return;
      case 'practice':
        showSession(destination.sessionId);
        return;
      case 'assessment': {
        const lesson = lessons[destination.index];
        // Lessons may come without an assessment; then there is nothing to start.
        if (!lesson?.assessment) return;
        startEpigraphAssessment(lesson.id, lesson.assessment.createExercises, grade);
        push('/epigraph-assessment', lesson);
        return;
      }
      // Unlike push, this passes no source, and it leaves the learner's state untouched.
      case 'epigraph': {
        const index = slotOf(grade, lessons[destination.index]) ?? 0;
        router.push({ pathname: '/epigraph-detail', params: { ...place, index } });
        return;
      }
      // Both this case and the next remember the same 'explore' activity; they differ in the page
      // they open.
      case 'home':
        explore();
        router.push('/my-path');
        return;
      case 'explore':
        explore();
        router.push({ pathname: '/chapter', params: place });
        return;
      default:
        // Fails to compile when a new kind of destination is added without a case above.
        destination satisfies never;
    }
  };
}
