/** Which lessons of a grade can be played class by class, and what a recommendation may propose about them. */
import type { Exercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { StudentState } from '@/learning/learner/student-state';
import { practiceContent, practiceQuestionCount, selectPracticeExercises } from '@/learning/lessons/practice-content';
import { learningRecommendation } from '@/learning/lessons/recommendation';
import type { LearningRecommendation, PracticeActivity } from '@/learning/lessons/recommendation-cards';
import type { PracticeTarget } from '@/learning/session/practice-targets';
import type { Epigraph } from '@/lessons/epigraph';
import { availableLearningContent, learningContentById, learningContentFor } from '@/lessons/learning-content';

export type UpcomingChapter = Readonly<{ number: number; title: string }>;

/** After the main chapter, whose number is 1. */
const upcomingChapters: Readonly<Record<number, readonly string[]>> = {
  2: ['Multiplicación y división hasta 100', 'Geometría'],
  3: ['Adicionamos y sustraemos hasta 10 000', 'Multiplicamos y dividimos hasta 10 000', 'Geometría'],
  4: [
    'Magnitudes. Cálculo con números naturales. Fracciones numéricas',
    'Calculamos con números naturales. Trabajo con fracciones',
    'Geometría',
  ],
  5: ['Fracciones numéricas. Cálculo con fracciones', 'Magnitudes', 'Geometría'],
  6: ['Ecuaciones', 'Proporcionalidad', 'Tanto por ciento', 'Geometría'],
};

export function upcomingChaptersForGrade(grade: number): UpcomingChapter[] | undefined {
  return upcomingChapters[grade]?.map((title, index) => ({ number: index + 2, title }));
}

/** The slot of a lesson in the main chapter, by which the routes find it. A lesson may have none. */
export function slotOf(grade: SchoolGrade, lesson: Epigraph | undefined): number | undefined {
  const slots = availableLearningContent(grade).map((_, slot) => slot);
  return slots.find((slot) => lesson && learningContentFor(grade, 'main', slot) === lesson);
}

/** Those that the lesson screen plays; it shows a sample for every other one. */
export function playedLesson(grade: SchoolGrade, chapter: string, slot: number): Epigraph | undefined {
  const lesson = learningContentFor(grade, chapter, slot);
  return lesson && practiceContent().some(({ epigraphId }) => epigraphId === lesson.id) ? lesson : undefined;
}

export function recommendedPracticeActivities(grade: SchoolGrade): PracticeActivity[] {
  return practiceContent()
    .filter((row) => row.grade === grade && learningContentById(grade, row.epigraphId))
    .flatMap(({ chapter, epigraphId, classes }) =>
      classes.map(({ id: classId, title, questionCount }) => ({
        title,
        questionCount,
        target: { kind: 'class', grade, chapter, epigraphId, classId } as const,
      })),
    );
}

/** Runs over the lessons that can be played, and names them by their place among all lessons of the grade. */
export function recommendationFor(state: StudentState, grade: SchoolGrade): LearningRecommendation {
  const all = availableLearningContent(grade);
  const lessons = grade < 4 ? all : all.filter((lesson) => playedLesson(grade, 'main', slotOf(grade, lesson) ?? -1));
  const placed = (card: LearningRecommendation): LearningRecommendation => {
    const { destination, alternative } = card;
    const lesson = 'index' in destination ? lessons[destination.index] : undefined;
    return {
      ...card,
      ...(lesson && 'index' in destination ? { destination: { ...destination, index: all.indexOf(lesson) } } : {}),
      ...(alternative && { alternative: placed(alternative) }),
    };
  };
  return placed(learningRecommendation(state, grade, lessons, recommendedPracticeActivities(grade)));
}

function ownAssessment(target: PracticeTarget) {
  return target.kind === 'epigraph' ? learningContentById(target.grade, target.epigraphId)?.assessment : undefined;
}

export function assessmentExercisesFor(target: PracticeTarget): Exercise[] {
  return ownAssessment(target)?.createExercises() ?? selectPracticeExercises(target);
}

export function assessmentQuestionCount(target: PracticeTarget): number {
  return ownAssessment(target)?.questionCount ?? practiceQuestionCount(target);
}
