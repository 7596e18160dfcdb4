/** Which node comes next on the path, which failed node comes back as a review, and when to offer an explanation. */

import type { StudentState } from '../learner/student-state';
import { allFractionPathNodes, type LearningPathNode } from '../path/learning-path';
import { failedNodes, type LearningPathProgress, learningPathNodePracticeStatus } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import { nodeNeedsSupport } from './skill-evidence';
import { canonicalSkillsForExerciseForGrade } from './skills';

/** How many other nodes are finished after a failed one before it comes back. */
export const REVIEW_AFTER_OTHER_NODES = 3;
export const REVIEW_PRACTICE_QUESTIONS = 4;

/**
 * The node to do next: a review that is due, else the next open node, nearest to where the learner worked last.
 * On a path on which everything was done once: a node with a weak skill, else one that was never passed.
 */
export function recommendedNodeId(
  { learningPath: progress, sessions }: Pick<StudentState, 'learningPath' | 'sessions'>,
  nodes: readonly LearningPathNode[] = allFractionPathNodes,
): string | undefined {
  return (
    reviewDueNodeId(progress, nodes) ??
    nextOpenNode(progress, nodes)?.id ??
    nodes.find((node) => nodeNeedsSupport(sessions, node))?.id ??
    nodes.find(({ id }) => progress.passedAt[id] === undefined)?.id
  );
}

/** Of the nodes finished without passing, the earliest with enough later finishes of other nodes. */
export function reviewDueNodeId(
  progress: LearningPathProgress,
  nodes: readonly LearningPathNode[],
): string | undefined {
  return failedNodes(progress, nodes).find(({ finishedLater }) => finishedLater >= REVIEW_AFTER_OTHER_NODES)?.id;
}

/** True when the learner has just answered wrongly, and so they did last time on the same skill. */
export function shouldOfferExplanation(session: ExerciseSession): boolean {
  const current = session.instances[session.index];
  if (!current || session.results[current.instanceId]?.firstAnswerCorrect !== false) return false;

  const { grade } = session.config.context;
  const skills = new Set(canonicalSkillsForExerciseForGrade(current.exercise, grade));
  const earlier = session.instances
    .slice(0, session.index)
    .findLast(
      ({ instanceId, exercise }) =>
        session.results[instanceId] !== undefined &&
        canonicalSkillsForExerciseForGrade(exercise, grade).some((skill) => skills.has(skill)),
    );
  return earlier !== undefined && session.results[earlier.instanceId]?.firstAnswerCorrect === false;
}

/** First in the section worked on last, from the latest node on, then before it; then in the rest of the path. */
function nextOpenNode(
  progress: LearningPathProgress,
  nodes: readonly LearningPathNode[],
): LearningPathNode | undefined {
  const latest = latestNodeIndex(progress, nodes);
  const section = nodes[latest]?.sectionTitle;
  const isOpen = ({ id }: LearningPathNode) => learningPathNodePracticeStatus(progress, id) === 'unstarted';
  const open = nodes.filter(isOpen);
  const openAfter = nodes.slice(latest + 1).filter(isOpen);
  const inSection = ({ sectionTitle }: LearningPathNode) => sectionTitle === section;
  return openAfter.find(inSection) ?? open.find(inSection) ?? openAfter[0] ?? open[0];
}

/** Where the learner finished last, the later node among equal times; −1 before the first finish. */
function latestNodeIndex(progress: LearningPathProgress, nodes: readonly LearningPathNode[]): number {
  const times = nodes.map(({ id }) => progress.finishedAt[id] ?? progress.passedAt[id] ?? Number.NEGATIVE_INFINITY);
  const latest = Math.max(...times);
  return latest === Number.NEGATIVE_INFINITY ? -1 : times.lastIndexOf(latest);
}
