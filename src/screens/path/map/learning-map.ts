/** Everything that the map shows of a learner, derived from their progress. */

import type { StudentState } from '@/learning/learner/student-state';
import { type LearningPath, type LearningPathNode, learningPathNodes } from '@/learning/path/learning-path';
import {
  completedRouteEdges,
  type LearningPathProgress,
  type RouteEdges,
} from '@/learning/path/learning-path-progress';
import {
  type LearningPathEnding,
  type LearningPathExam,
  learningPathEnding,
  learningPathExamsForGrade,
  learningPathStopIds,
  mapRecommendedStopId,
} from '@/learning/practice/learning-path-exams';
import { type MapLayout, type MapPoint, nodePoints } from './map-layout';

/**
 * A snapshot for one grade and one map width. Its parts fit together only as a whole: edges refer
 * to positions in stops, and recommended and next are points of this very layout.
 */
export interface LearningMap {
  readonly nodes: readonly LearningPathNode[];
  readonly exams: readonly LearningPathExam[];
  readonly stops: readonly { readonly id: string }[];
  readonly progress: LearningPathProgress;
  readonly ending: LearningPathEnding;
  readonly layout: MapLayout;
  /** The stop that the map marks: also on a finished path, while something there wants another go. */
  readonly recommended: MapPoint | undefined;
  /** Where the learner goes on. None on a finished path: the card under the map tells what to do there. */
  readonly next: MapPoint | undefined;
  readonly passedIds: ReadonlySet<string>;
  readonly edges: RouteEdges;
  /** Some stop of the grade has been finished. */
  readonly started: boolean;
}

/**
 * Computes everything afresh from its arguments and changes none of them. It takes just two fields
 * of the state, so the caller can see what makes a new map necessary.
 */
export function learningMap(
  path: LearningPath,
  state: Pick<StudentState, 'learningPath' | 'sessions'>,
  mapWidth: number,
): LearningMap {
  const { grade } = path;
  const nodes = learningPathNodes(path);
  const exams = learningPathExamsForGrade(grade);
  const stops = learningPathStopIds(nodes, exams).map((id) => ({ id }));
  const progress = state.learningPath;
  const ending = learningPathEnding(state, nodes, exams);
  // Has to be known before the layout and the edges, since both take it as input.
  const recommendedId = mapRecommendedStopId(state, nodes, exams);
  const layout = nodePoints(path, mapWidth, exams, recommendedId);
  const recommended = layout.points.find(({ id }) => id === recommendedId);
  const { passedIds, finishedIds } = doneStops(progress, nodes, exams);
  const edges = completedRouteEdges(stops, passedIds, recommendedId, finishedIds);
  // Looks at nodes alone: an exam result by itself does not make the path started. The comparison
  // is with undefined, because the values are times and not flags.
  const started = nodes.some(({ id }) => progress.finishedAt[id] !== undefined || progress.passedAt[id] !== undefined);
  return {
    nodes,
    exams,
    stops,
    progress,
    ending,
    layout,
    recommended,
    next: ending.kind === 'open' ? recommended : undefined,
    passedIds,
    edges,
    started,
  };
}

/**
 * Sorts stops into passed and finished. For an exam any stored result means finished, but passed
 * needs a passedAt in it: one taken and failed is in finishedIds only.
 */
function doneStops(
  { passedAt, finishedAt, examResults = {} }: LearningPathProgress,
  nodes: readonly LearningPathNode[],
  exams: readonly LearningPathExam[],
) {
  // Starts from the stops of this grade rather than from the records, so progress stored for other
  // grades never gets into the sets.
  const ids = (stops: readonly { readonly id: string }[], done: (id: string) => boolean) =>
    stops.map(({ id }) => id).filter(done);
  return {
    passedIds: new Set([
      ...ids(nodes, (id) => passedAt[id] !== undefined),
      ...ids(exams, (id) => examResults[id]?.passedAt !== undefined),
    ]),
    finishedIds: new Set([
      ...ids(nodes, (id) => finishedAt[id] !== undefined),
      ...ids(exams, (id) => examResults[id] !== undefined),
    ]),
  };
}
