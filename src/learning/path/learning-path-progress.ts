/**
 * A learner's progress on the learning path, and the life of a node on the map:
 * started, practised, judged, crowned, finished, and played by the map.
 */

import type { ExerciseSession } from '../session/session-machine';
import type { LearningPathNode } from './learning-path';

/** The share of right first answers at which the practice of a node passes. */
export const NODE_PRACTICE_PASS_MIN_ACCURACY = 0.75;

/** Something kept for each node, block or exam, under its id. */
export type ById<Value> = { readonly [id: string]: Value };

/** Times are milliseconds since the epoch. */
export interface LearningPathProgress {
  readonly blockChoices: ById<string>;
  /** The first run started on the node. */
  readonly visitedAt: ById<number>;
  /** The first passed run. */
  readonly passedAt: ById<number>;
  /** The first finish at which the node's goal was reached. */
  readonly achievedAt: ById<number>;
  /** The celebrations that the map has played, exams included. */
  readonly celebratedAt: ById<number>;
  /** The latest finish; absent while a run is under way. Their order is right even where the phone's clock was not. */
  readonly finishedAt: ById<number>;
  readonly activeRuns: ById<NodeRun>;
  readonly suspendedRuns: ById<NodeRun>;
  /** Keys of the node's latest exercises, oldest first. */
  readonly recentExerciseIds: ById<readonly string[]>;
  readonly nodeCrowns: ById<number>;
  readonly preferredMode?: string;
  readonly welcomeChoicePending?: unknown;
  readonly reviewPrompt?: StoreReviewPrompt;
  readonly examResults?: ById<ExamResult>;
  readonly examRuns?: ById<ExamRun>;
  readonly reviewOffer?: ReviewOfferState;
  readonly pendingCompletion?: PendingCompletion;
}

/** A progress record as an earlier version may have stored it. */
export type StoredLearningPathProgress = {
  readonly [Field in keyof LearningPathProgress]?: LearningPathProgress[Field] | null | undefined;
};

export interface NodeRun {
  readonly nodeId: string;
  readonly mode: 'learn';
  readonly stepIndex: 0;
  readonly stepId: 'practice';
  /** The scored session of the run, from the moment it starts. */
  readonly sessionId?: string;
  /** The node was finished before, but never passed. */
  readonly review?: true;
}

/** A finished node or exam that the map has yet to play. */
export interface PendingCompletion {
  readonly nodeId: string;
  readonly kind: 'celebration' | 'effort';
  readonly createdAt: number;
  readonly result?: 'all-correct';
  readonly passed?: true;
  /** Above 0 when present. */
  readonly crownsEarned?: number;
}

/** An exam under way. */
export interface ExamRun {
  readonly sessionId: string;
  /** The node that each exercise was chosen for. */
  readonly nodeByExerciseId: ById<string>;
}

export interface ExamResult {
  readonly attempts: number;
  readonly lastCorrect: number;
  readonly lastTotal: number;
  readonly lastTakenAt: number;
  readonly bestCorrect: number;
  readonly crowns: number;
  /** The first passed attempt. */
  readonly passedAt?: number;
}

/** Which failed nodes the map may offer again, and the local day on which it last did. */
export interface ReviewOfferState {
  readonly nodes: ById<{ readonly helpStepId?: string; readonly declines: number }>;
  readonly lastShownDay?: string;
}

/** When the app last asked for a review in the store, and how often it has. */
export interface StoreReviewPrompt {
  readonly lastRequestedAt: number;
  readonly requestCount: number;
}

export interface CrownReward {
  /** Crowns added to the learner's total. */
  readonly earned: number;
  /** The node's or exam's crowns afterwards. */
  readonly nodeTotal: number;
}

export type NodePracticeStatus = 'passed' | 'failed' | 'unstarted';

/** Edge i joins the stops i and i + 1 of the map; an edge without an entry is not walked yet. */
export type RouteEdges = ReadonlyMap<number, 'passed' | 'review'>;

export function emptyLearningPathProgress(): LearningPathProgress {
  return normalizeLearningPathProgress();
}

/** Completes a stored record; what this version does not know is dropped. */
export function normalizeLearningPathProgress(stored?: StoredLearningPathProgress | null): LearningPathProgress {
  const { welcomeChoicePending, reviewPrompt, examResults, examRuns, reviewOffer, pendingCompletion } = stored ?? {};
  const preferredMode = stored?.preferredMode ?? Object.values(stored?.blockChoices ?? {}).at(-1);
  return {
    ...(welcomeChoicePending === undefined ? {} : { welcomeChoicePending }),
    ...(preferredMode ? { preferredMode } : {}),
    blockChoices: stored?.blockChoices ?? {},
    visitedAt: stored?.visitedAt ?? {},
    passedAt: stored?.passedAt ?? {},
    achievedAt: stored?.achievedAt ?? {},
    celebratedAt: stored?.celebratedAt ?? {},
    finishedAt: stored?.finishedAt ?? {},
    activeRuns: stored?.activeRuns ?? {},
    suspendedRuns: stored?.suspendedRuns ?? {},
    recentExerciseIds: stored?.recentExerciseIds ?? {},
    nodeCrowns: stored?.nodeCrowns ?? {},
    ...(reviewPrompt ? { reviewPrompt } : {}),
    ...(examResults ? { examResults } : {}),
    ...(examRuns ? { examRuns } : {}),
    ...(reviewOffer ? { reviewOffer } : {}),
    ...(pendingCompletion ? { pendingCompletion } : {}),
  };
}

/** Starts a run on a node; on a node that was finished without passing, it is a review. */
export function startLearningPathNodeRun(
  progress: LearningPathProgress,
  nodeId: string,
  now: number,
): LearningPathProgress {
  const review = learningPathNodePracticeStatus(progress, nodeId) === 'failed';
  const run: NodeRun = { nodeId, mode: 'learn', stepIndex: 0, stepId: 'practice', ...(review ? { review } : {}) };
  return {
    ...progress,
    visitedAt: withFirst(progress.visitedAt, nodeId, now),
    finishedAt: withoutId(progress.finishedAt, nodeId),
    activeRuns: { ...progress.activeRuns, [nodeId]: run },
  };
}

/** True when the node activity has to open a run itself: none is under way and none was finished. */
export function shouldInitializePathRun(progress: LearningPathProgress, nodeId: string): boolean {
  return progress.activeRuns[nodeId] === undefined && progress.finishedAt[nodeId] === undefined;
}

/** True when the session is a finished node practice with enough right first answers. */
export function nodePracticePassed(
  sessions: ById<ExerciseSession>,
  _node: LearningPathNode,
  sessionId: string,
): boolean {
  const session = sessions[sessionId];
  if (session?.status !== 'completed') return false;
  if (session.config.mode !== 'scored' || session.config.context.kind !== 'learning-path') return false;

  const results = session.instances.map(({ instanceId }) => session.results[instanceId]);
  if (results.length === 0 || results.includes(undefined)) return false;
  const correct = results.filter((result) => result?.firstAnswerCorrect).length;
  return correct / results.length >= NODE_PRACTICE_PASS_MIN_ACCURACY;
}

/** A node's crowns are its best run with more than half of the answers right; they never fall. */
export function nodePracticeCrownReward(
  previous: number,
  correct: number,
  total: number,
  maximum: number,
): CrownReward {
  const earns = total > 0 && correct * 2 > total;
  const nodeTotal = earns ? Math.max(previous, Math.min(correct, maximum)) : previous;
  return { earned: nodeTotal - previous, nodeTotal };
}

/** Ends the node's run and leaves its completion for the map: a celebration the first time it passes. */
export function finishLearningPathNode(
  progress: LearningPathProgress,
  nodeId: string,
  goalReached: boolean,
  previouslyPassed: boolean,
  now: number,
  result?: 'all-correct',
  passed = false,
  crownsEarned = 0,
): LearningPathProgress {
  const firstPass =
    passed &&
    !previouslyPassed &&
    progress.passedAt[nodeId] === undefined &&
    progress.celebratedAt[nodeId] === undefined;
  return {
    ...progress,
    finishedAt: { ...progress.finishedAt, [nodeId]: finishTime(progress, now) },
    passedAt: passed ? withFirst(progress.passedAt, nodeId, now) : progress.passedAt,
    achievedAt: goalReached ? withFirst(progress.achievedAt, nodeId, now) : progress.achievedAt,
    activeRuns: withoutId(progress.activeRuns, nodeId),
    suspendedRuns: withoutId(progress.suspendedRuns, nodeId),
    pendingCompletion: {
      nodeId,
      kind: firstPass ? 'celebration' : 'effort',
      createdAt: now,
      ...(result === undefined ? {} : { result }),
      ...(passed ? { passed } : {}),
      ...(crownsEarned > 0 ? { crownsEarned } : {}),
    },
  };
}

/**
 * Where the path goes on is read from the order of the finishes. When the clock is behind, a new one is therefore dated
 * right after the latest one.
 */
function finishTime({ finishedAt, passedAt }: LearningPathProgress, now: number): number {
  return [finishedAt, passedAt].flatMap(Object.values<number>).reduce((time, at) => Math.max(time, at + 1), now);
}

/** Takes away the completion that the map has played. A newer one that came meanwhile stays. */
export function consumeLearningPathCompletion(
  progress: LearningPathProgress,
  played: PendingCompletion | undefined,
): LearningPathProgress {
  const { pendingCompletion: pending, ...rest } = progress;
  if (pending === undefined || played === undefined) return progress;
  if (pending.nodeId !== played.nodeId || pending.kind !== played.kind || pending.createdAt !== played.createdAt) {
    return progress;
  }
  if (pending.kind === 'effort') return rest;
  return { ...rest, celebratedAt: { ...rest.celebratedAt, [pending.nodeId]: pending.createdAt } };
}

export function learningPathNodePracticeStatus(progress: LearningPathProgress, nodeId: string): NodePracticeStatus {
  if (progress.passedAt[nodeId] !== undefined) return 'passed';
  return progress.finishedAt[nodeId] === undefined ? 'unstarted' : 'failed';
}

/** The nodes finished without ever passing, the earliest first, with how many others were finished later. */
export function failedNodes(
  { finishedAt, passedAt }: LearningPathProgress,
  nodes: readonly Pick<LearningPathNode, 'id'>[],
): { readonly id: string; readonly at: number; readonly finishedLater: number }[] {
  const finishes = nodes.flatMap(({ id }) => {
    const at = finishedAt[id];
    return at === undefined ? [] : [{ id, at }];
  });
  return finishes
    .filter(({ id }) => passedAt[id] === undefined)
    .sort((a, b) => a.at - b.at)
    .map((failed) => ({ ...failed, finishedLater: finishes.filter(({ at }) => at > failed.at).length }));
}

/**
 * Cuts a practice that an earlier version stored with more questions than its node asks today.
 * What the learner has reached or touched stays.
 */
export function trimLegacyLearningPathSession(session: ExerciseSession, questionCount: number): ExerciseSession {
  const { instances } = session;
  if (session.status !== 'active' || session.config.context.kind !== 'learning-path') return session;
  if (instances.length <= questionCount) return session;

  const lastTouched = instances.findLastIndex(({ instanceId }) => {
    const attempt = session.attempts[instanceId];
    return (
      session.results[instanceId] !== undefined ||
      attempt?.draft !== undefined ||
      attempt?.evaluated !== undefined ||
      session.helpedInstanceIds?.includes(instanceId)
    );
  });
  const keep = Math.max(questionCount, session.index + 1, lastTouched + 1);
  return keep < instances.length ? { ...session, instances: instances.slice(0, keep) } : session;
}

/** The edges of the route that the learner has walked, up to the current stop. */
export function completedRouteEdges(
  stops: readonly { readonly id: string }[],
  passedIds: ReadonlySet<string>,
  currentId?: string,
  finishedIds: ReadonlySet<string> = new Set(),
): RouteEdges {
  const edges = new Map<number, 'passed' | 'review'>();
  stops.slice(1).forEach((next, edge) => {
    const { id } = stops[edge]!;
    if (!passedIds.has(next.id) && next.id !== currentId) return;
    if (passedIds.has(id)) edges.set(edge, 'passed');
    else if (finishedIds.has(id)) edges.set(edge, 'review');
  });
  return edges;
}

/** True when the route from the completed stop to the focus stop, further on, is walked. */
export function shouldAdvanceMapAfterCompletion(
  stops: readonly { readonly id: string }[],
  completedId: string,
  edges: RouteEdges,
  focusId?: string,
): boolean {
  const from = stops.findIndex(({ id }) => id === completedId);
  const to = stops.findIndex(({ id }) => id === focusId);
  if (from < 0 || to <= from) return false;
  return stops.slice(from, to).every((_, step) => edges.has(from + step));
}

/** The stop that the map scrolls to when it gains focus. */
export function mapFocusScrollTarget(candidates: {
  readonly focusOverrideNodeId?: string | undefined;
  readonly pendingCompletionNodeId?: string | undefined;
  readonly activityReturnNodeId?: string | undefined;
  readonly recommendedNodeId?: string | undefined;
}): string | undefined {
  return (
    candidates.focusOverrideNodeId ??
    candidates.pendingCompletionNodeId ??
    candidates.activityReturnNodeId ??
    candidates.recommendedNodeId
  );
}

/** The map with a time for the id, unless it has one already. */
function withFirst(times: ById<number>, id: string, time: number): ById<number> {
  return times[id] === undefined ? { ...times, [id]: time } : times;
}

export function withoutId<Value>(map: ById<Value>, id: string): ById<Value> {
  if (!Object.hasOwn(map, id)) return map;
  const { [id]: _removed, ...rest } = map;
  return rest;
}
