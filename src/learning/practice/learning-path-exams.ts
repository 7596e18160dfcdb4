/** The exam that closes each unit of a path, and how the map ends once everything has been done. */

import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { StudentState } from '../learner/student-state';
import {
  allLearningPathNodesForGrade,
  grades,
  type LearningPathNode,
  learningPathForGrade,
  learningPathsByGrade,
  practiceQuestionCountForNode,
} from '../path/learning-path';
import {
  type ById,
  type CrownReward,
  type ExamRun,
  type LearningPathProgress,
  learningPathNodePracticeStatus,
  withoutId,
} from '../path/learning-path-progress';
import { examPassed } from '../session/result-rules';
import type { ExerciseSession, SessionConfig } from '../session/session-machine';
import { recommendedNodeId } from './learning-path-recommendation';
import { nodeNeedsSupport } from './skill-evidence';

/** The most questions of an exam; one over few nodes is shorter (`examQuestionCount`). */
export const EXAM_QUESTION_COUNT = 10;
export const EXAM_MAX_QUESTIONS_PER_NODE = 2;

export interface LearningPathExam {
  readonly id: string;
  readonly grade: SchoolGrade;
  /** The unit's place on the path, from 1. */
  readonly number: number;
  readonly title: string;
  readonly unitTitle: string;
  readonly nodes: readonly LearningPathNode[];
  /** The exam stands right after this node on the map. */
  readonly afterNodeId: string;
}

export interface ExamSessionResult {
  readonly correct: number;
  readonly total: number;
  readonly topics: readonly { readonly node: LearningPathNode; readonly correct: number; readonly total: number }[];
}

export type LearningPathEnding =
  | { readonly kind: 'open' }
  /** Everything was done once, and this stop needs another go. */
  | { readonly kind: 'reinforce'; readonly stopId: string; readonly title: string; readonly exam: boolean }
  /** With the node that has the most crowns still to win, if any has. */
  | { readonly kind: 'complete'; readonly crownNodeId?: string; readonly crownNodeTitle?: string };

const ordinals = ['Primer', 'Segundo', 'Tercer', 'Cuarto', 'Quinto', 'Sexto', 'Séptimo'];
const gradeWords = { 2: 'segundo', 3: 'tercero', 4: 'cuarto', 5: 'quinto', 6: 'sexto' } satisfies Record<
  SchoolGrade,
  string
>;

// The exams of a path

export function learningPathExamsForGrade(grade: number): LearningPathExam[] {
  const path = learningPathForGrade(grade);
  if (!path) return [];
  const pathNodes = allLearningPathNodesForGrade(grade);
  return path.units.flatMap((unit, index) => {
    const nodes = pathNodes.filter(({ blockId }) => unit.blockIds.includes(blockId));
    const last = nodes.at(-1);
    if (!last) return [];
    const number = index + 1;
    return {
      id: `${unit.id}-exam`,
      grade: path.grade,
      number,
      title: examTitle(path.grade, number),
      unitTitle: unit.title,
      nodes,
      afterNodeId: last.id,
    };
  });
}

export function examTitle(grade: SchoolGrade, number: number): string {
  return `${ordinals[number - 1] ?? `${number}.º`} examen de ${gradeWords[grade]}`;
}

export function learningPathExamById(examId: string): LearningPathExam | undefined {
  return grades.flatMap(learningPathExamsForGrade).find(({ id }) => id === examId);
}

/** The stops of the map in order: every node, and every exam after the last node of its unit. */
export function learningPathStopIds(nodes: readonly LearningPathNode[], exams: readonly LearningPathExam[]): string[] {
  return nodes.flatMap((node) => [
    node.id,
    ...exams.filter(({ afterNodeId }) => afterNodeId === node.id).map(({ id }) => id),
  ]);
}

// Taking an exam

export function learningPathExamSessionConfig(exam: LearningPathExam): SessionConfig {
  const { id, grade } = exam;
  const activityId = `${learningPathsByGrade[grade].id}/exam/${id}`;
  return { mode: 'scored', context: { kind: 'learning-path', grade, activityId } };
}

/** The node of each question: the blocks take turns, and so do the nodes of a block. */
export function examQuestionPlan(exam: LearningPathExam, questionCount = EXAM_QUESTION_COUNT): LearningPathNode[] {
  const blockIds = [...new Set(exam.nodes.map(({ blockId }) => blockId))];
  const turnsByBlock = blockIds.map((blockId) => {
    const nodes = exam.nodes.filter((node) => node.blockId === blockId);
    return Array.from({ length: EXAM_MAX_QUESTIONS_PER_NODE }, () => nodes).flat();
  });
  const rounds = Math.max(0, ...turnsByBlock.map((turns) => turns.length));
  return Array.from({ length: rounds }, (_, round) => turnsByBlock.flatMap((turns) => turns[round] ?? []))
    .flat()
    .slice(0, questionCount);
}

/** How many questions this exam asks, which is also the most crowns it can hold. */
export function examQuestionCount(exam: LearningPathExam): number {
  return examQuestionPlan(exam).length;
}

/** The fewest right first answers that pass this exam. */
export function examAnswersToPass(exam: LearningPathExam): number {
  const total = examQuestionCount(exam);
  let correct = 0;
  while (correct < total && !examPassed(correct, total)) correct += 1;
  return correct;
}

export function examSessionResult(
  exam: LearningPathExam,
  session: ExerciseSession,
  nodeByExerciseId: ById<string>,
): ExamSessionResult {
  const answers = session.instances.map(({ instanceId, exercise }) => ({
    nodeId: nodeByExerciseId[exercise.id],
    correct: session.results[instanceId]?.firstAnswerCorrect === true,
  }));
  const score = (some: typeof answers) => ({
    correct: some.filter(({ correct }) => correct).length,
    total: some.length,
  });
  return {
    ...score(answers),
    topics: exam.nodes
      .map((node) => ({ node, ...score(answers.filter(({ nodeId }) => nodeId === node.id)) }))
      .filter(({ total }) => total > 0),
  };
}

/** An exam's crowns are the right answers of its best passed attempt; they never fall. */
export function examCrownReward(previous: number, correct: number, total: number): CrownReward {
  const nodeTotal = examPassed(correct, total) ? Math.max(previous, correct) : previous;
  return { earned: nodeTotal - previous, nodeTotal };
}

export function withExamRun(progress: LearningPathProgress, examId: string, run: ExamRun): LearningPathProgress {
  return { ...progress, examRuns: { ...progress.examRuns, [examId]: run } };
}

/** Records an attempt and leaves its completion for the map: a celebration the first time it passes. */
export function finishLearningPathExam(
  progress: LearningPathProgress,
  examId: string,
  { correct, total }: ExamSessionResult,
  crownsEarned: number,
  now: number,
): LearningPathProgress {
  const previous = progress.examResults?.[examId];
  const passed = examPassed(correct, total);
  const passedAt = previous?.passedAt ?? (passed ? now : undefined);
  return {
    ...progress,
    examRuns: withoutId(progress.examRuns ?? {}, examId),
    examResults: {
      ...progress.examResults,
      [examId]: {
        attempts: (previous?.attempts ?? 0) + 1,
        lastCorrect: correct,
        lastTotal: total,
        lastTakenAt: now,
        bestCorrect: Math.max(previous?.bestCorrect ?? 0, correct),
        crowns: (previous?.crowns ?? 0) + crownsEarned,
        ...(passedAt === undefined ? {} : { passedAt }),
      },
    },
    pendingCompletion: {
      nodeId: examId,
      kind: passed && previous?.passedAt === undefined ? 'celebration' : 'effort',
      createdAt: now,
      ...(passed ? { passed } : {}),
      ...(crownsEarned > 0 ? { crownsEarned } : {}),
    },
  };
}

// What the map recommends

/** On an open map: the recommended node, or an exam that is due before it. Once every node is done, the exams come first. */
export function recommendedStopId(
  progress: LearningPathProgress,
  nodes: readonly LearningPathNode[],
  exams: readonly LearningPathExam[],
  recommendedId: string | undefined,
): string | undefined {
  const position = (nodeId: string | undefined) => nodes.findIndex(({ id }) => id === nodeId);
  const recommended = nodes.every((node) => isDone(progress, node)) ? -1 : position(recommendedId);
  const due = exams.find(
    (exam) =>
      !progress.examResults?.[exam.id] &&
      exam.nodes.every((node) => isDone(progress, node)) &&
      (recommended < 0 || recommended > position(exam.afterNodeId)),
  );
  return due?.id ?? recommendedId;
}

export function learningPathEnding(
  { learningPath: progress, sessions }: Pick<StudentState, 'learningPath' | 'sessions'>,
  nodes: readonly LearningPathNode[],
  exams: readonly LearningPathExam[],
): LearningPathEnding {
  const { examResults = {}, nodeCrowns } = progress;
  const allDone = nodes.every((node) => isDone(progress, node)) && exams.every(({ id }) => examResults[id]);
  if (nodes.length === 0 || !allDone) return { kind: 'open' };

  const exam = exams.find(({ id }) => examResults[id]?.passedAt === undefined);
  if (exam) return { kind: 'reinforce', stopId: exam.id, title: exam.title, exam: true };

  const weak =
    nodes.find(({ id }) => learningPathNodePracticeStatus(progress, id) === 'failed') ??
    nodes.find((node) => nodeNeedsSupport(sessions, node));
  if (weak) return { kind: 'reinforce', stopId: weak.id, title: weak.title, exam: false };

  const crownsLeft = nodes.map((node) => practiceQuestionCountForNode(node) - (nodeCrowns[node.id] ?? 0));
  const most = Math.max(...crownsLeft);
  const crownNode = most > 0 ? nodes[crownsLeft.indexOf(most)] : undefined;
  return { kind: 'complete', ...(crownNode && { crownNodeId: crownNode.id, crownNodeTitle: crownNode.title }) };
}

/** The stop that the map points to; none on a complete path. */
export function mapRecommendedStopId(
  state: Pick<StudentState, 'learningPath' | 'sessions'>,
  nodes: readonly LearningPathNode[],
  exams: readonly LearningPathExam[],
): string | undefined {
  const ending = learningPathEnding(state, nodes, exams);
  switch (ending.kind) {
    case 'open':
      return recommendedStopId(state.learningPath, nodes, exams, recommendedNodeId(state, nodes));
    case 'reinforce':
      return ending.stopId;
    case 'complete':
      return undefined;
    default:
      return ending satisfies never;
  }
}

function isDone(progress: LearningPathProgress, { id }: LearningPathNode): boolean {
  return learningPathNodePracticeStatus(progress, id) !== 'unstarted';
}
