/** What the learner's progress knows of a lesson: its classes and steps by id, and nothing of its pages. */

export type ClassOutline = Readonly<{ id: string; title: string; stepIds: readonly string[] }>;

export type LessonOutline = Readonly<{
  id: string;
  title: string;
  classes: readonly ClassOutline[];
  assessment?: Readonly<{ questionCount: number }>;
}>;
