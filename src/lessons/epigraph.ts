/** The record of a lesson, and how a page of it is found. It shows nothing itself. */
import type { ComponentType } from 'react';
import { once } from '@/exercises/core/making/once';
import type { RandomSource } from '@/exercises/core/numbers/seeded-random';
import type { ClassDefinition } from '@/exercises/core/record/class-definition';
import type { Exercise } from '@/exercises/core/record/exercise';

/** A constant. Saved progress, help links and recordings hang on the ids of lessons, classes, steps and help screens. */
export interface Epigraph {
  readonly id: string;
  readonly title: string;
  /** In teaching order; at least one. */
  readonly classes: readonly EpigraphClass[];
  /** The steps of every class, class after class, and after them those that belong to none. */
  readonly steps: readonly EpigraphStep[];
  /** Pages by help id. An id that a step has too names the same page. */
  readonly helpScreens?: Readonly<Record<string, ExplanationView>>;
  readonly assessment?: EpigraphAssessment;
}

export type EpigraphClass = ClassParts & Readonly<{ stepIds: readonly string[] }>;

type ClassParts = ClassDefinition & Readonly<{ steps: readonly EpigraphStep[] }> & ClassEnding;

type ClassEnding =
  | Readonly<{
      completeWithoutCheck: true;
      checkExercises?: never;
      checkQuestionCount?: never;
      guidedQuestionCount?: never;
    }>
  | Readonly<{
      completeWithoutCheck?: never;
      /** New exercises on every call. */
      checkExercises: ExerciseBuilder;
      /** As announced to the learner; otherwise as many as one call builds. */
      checkQuestionCount?: number;
      /** The least total that the progress of the guided questions shows. */
      guidedQuestionCount?: number;
    }>;

export type EpigraphStep =
  | Readonly<{
      id: string;
      type: 'explanation';
      component: ExplanationView;
      /** The page says itself when the learner may go on. */
      progressive?: boolean;
    }>
  | Readonly<{ id: string; type: 'guided'; exercise: Exercise }>;

/** A page that reads no state and looks the same every time. Only progressive ones report when they are ready. */
export type ExplanationView = ComponentType<{ onReadyChange?: (ready: boolean) => void }>;

export type EpigraphAssessment = Readonly<{ createExercises: ExerciseBuilder; questionCount: number }>;

type ExerciseBuilder = (random?: RandomSource) => Exercise[];

/** The page that explains an id of a lesson: that of the step, or else the help screen. */
export function explanationScreen(lesson: Epigraph | undefined, id: string | undefined): ExplanationView | undefined {
  const wanted = explanationPageId(lesson, id);
  if (!lesson || wanted === undefined) return undefined;
  for (const step of lesson.steps) {
    if (step.type === 'explanation' && step.id === wanted) return step.component;
  }
  return new Map(Object.entries(lesson.helpScreens ?? {})).get(wanted);
}

/** Exercises that ask for a common divisor are explained by the page that finds one, where the lesson has it. */
export function explanationPageId(lesson: Epigraph | undefined, id: string | undefined): string | undefined {
  const finds = id === 'common-divisor' && Object.hasOwn(lesson?.helpScreens ?? {}, 'find-common-divisor');
  return finds ? 'find-common-divisor' : id;
}

type LessonParts = Omit<Epigraph, 'classes' | 'steps'> & Readonly<{ classes: readonly ClassParts[] }>;

/** A lesson whose steps are those of its classes. */
export function lessonOfClasses({ classes, ...lesson }: LessonParts): Epigraph {
  return {
    ...lesson,
    classes: classes.map((each) => ({ ...each, stepIds: each.steps.map(({ id }) => id) })),
    steps: classes.flatMap(({ steps }) => steps),
  };
}

export function explanationStep(id: string, component: ExplanationView): EpigraphStep {
  return { id, type: 'explanation', component };
}

/** Builds its exercise when that is first read: the practices that load the lesson need only its pages. */
export function guidedStep(id: string, build: () => Exercise): EpigraphStep {
  const exercise = once(build);
  return {
    id,
    type: 'guided',
    get exercise() {
      return exercise();
    },
  };
}

type ExplainingLesson = Readonly<{
  id: string;
  classId: string;
  title: string;
  /** Where the class has another title than the lesson. */
  classTitle?: string;
  /** By step id, in teaching order. */
  pages: Readonly<Record<string, ExplanationView>>;
  /** Help screens that are no steps. */
  helpPages?: Readonly<Record<string, ExplanationView>>;
}>;

/** A lesson of one class that only explains. Each page is a step and, under the same id, a help screen. */
export function explainingLesson({
  id,
  classId,
  title,
  classTitle = title,
  pages,
  helpPages,
}: ExplainingLesson): Epigraph {
  const steps = Object.entries(pages).map(([stepId, component]) => explanationStep(stepId, component));
  return lessonOfClasses({
    id,
    title,
    classes: [{ id: classId, title: classTitle, steps, completeWithoutCheck: true }],
    helpScreens: { ...pages, ...helpPages },
  });
}
