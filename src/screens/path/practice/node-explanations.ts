/** Which page of a lesson explains an exercise, and which pages belong to a stop of the path. It shows nothing itself. */
import type { Exercise } from '@/exercises/core/record/exercise';
import type { LearningPathNode } from '@/learning/path/learning-path';
import type { LearningPathProgress } from '@/learning/path/learning-path-progress';
import { practiceReviewExamplesForNode } from '@/learning/practice/node-selection';
import { type Epigraph, explanationPageId } from '@/lessons/epigraph';
import { learningContentById } from '@/lessons/learning-content';

/** Its own help screen first, then the step that teaches it; a step counts by its id alone, whichever lesson it names. */
export function helpStepIdFor(lesson: Epigraph | undefined, exercise: Exercise | undefined): string | undefined {
  if (!lesson || !exercise?.help) return undefined;
  const { explanation, screen } = exercise.help;
  const helpScreens = lesson.helpScreens ?? {};
  if (screen && screen.epigraphId === lesson.id && Object.hasOwn(helpScreens, screen.helpId)) return screen.helpId;
  // Stored exercises may lack the link.
  const stepId = explanation?.stepId;
  const pageId = explanationPageId(lesson, stepId);
  if (pageId !== stepId) return pageId;
  return lesson.steps.find(({ id, type }) => type === 'explanation' && id === stepId)?.id;
}

/** In the order of the node's kinds of question; the same on every call, and slow enough to ask only once. */
export function explanationIdsForNode(node: LearningPathNode): string[] {
  const lesson = learningContentById(node.grade, node.epigraphId);
  if (!lesson) return [];
  const ids = practiceReviewExamplesForNode(node).map((exercise) => helpStepIdFor(lesson, exercise));
  return [...new Set(ids)].filter((id) => id !== undefined);
}

/** True until the learner has started the node. */
export function isNewNode(progress: LearningPathProgress, nodeId: string): boolean {
  const { visitedAt, activeRuns, finishedAt, passedAt } = progress;
  return ![visitedAt, activeRuns, finishedAt, passedAt].some((entries) => entries[nodeId]);
}
