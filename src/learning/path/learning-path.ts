/** The learning path of each grade: its records, where to find them, and how a node is practised. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { SessionConfig } from '../session/session-machine';
import { grade2LearningPath } from './grade-2';
import { grade3LearningPath } from './grade-3';
import { grade4LearningPath } from './grade-4';
import { grade5LearningPath } from './grade-5';
import { fractionLearningPath } from './grade-6';

export const grades: readonly SchoolGrade[] = [2, 3, 4, 5, 6];

export interface LearningPath {
  readonly id: string;
  readonly grade: SchoolGrade;
  /** The lesson of every block that names none of its own. */
  readonly epigraphId: string;
  readonly title: string;
  readonly units: readonly LearningPathUnit[];
  /** In map order. */
  readonly blocks: readonly LearningPathBlock[];
}

/** What one exam covers: a run of consecutive blocks. */
export interface LearningPathUnit {
  readonly id: string;
  readonly title: string;
  readonly blockIds: readonly string[];
}

export interface LearningPathBlock {
  readonly id: string;
  readonly title: string;
  /** Consecutive blocks with the same text form one section of the map. */
  readonly sectionTitle: string;
  readonly epigraphId?: string;
  readonly nodes: readonly AuthoredLearningPathNode[];
}

export type LearningPathIcon =
  | 'add'
  | 'combine'
  | 'compare'
  | 'decimal-division'
  | 'equivalent'
  | 'mixed'
  | 'numbers'
  | 'parts'
  | 'place-value'
  | 'roman'
  | 'sequence'
  | 'word-problem';

export interface AuthoredLearningPathNode {
  readonly id: string;
  readonly title: string;
  /** One sentence for the child: what this stop practises. */
  readonly goal: string;
  readonly icon: LearningPathIcon;
  /** Canonical skill ids; the first answers on them decide whether the node's goal is reached. */
  readonly skills: readonly string[];
  /** The generator source that the practice draws from; without one it draws skill by skill. */
  readonly practiceSource?: string;
  /** Handed to the practice source one at a time. */
  readonly practiceClassIds?: readonly string[];
  /** How long the practice is; without it, the number of skills decides. */
  readonly practiceQuestions?: 6 | 8;
}

/** A node as every lookup returns it, with what its block and path say about it. */
export interface LearningPathNode extends AuthoredLearningPathNode {
  readonly grade: SchoolGrade;
  readonly blockId: string;
  readonly blockTitle: string;
  readonly epigraphId: string;
  readonly sectionTitle: string;
}

export const MIN_NODE_PRACTICE_QUESTIONS = 4;
export const MAX_NODE_PRACTICE_QUESTIONS = 10;

export const learningPathsByGrade: Readonly<Record<SchoolGrade, LearningPath>> = {
  2: grade2LearningPath,
  3: grade3LearningPath,
  4: grade4LearningPath,
  5: grade5LearningPath,
  6: fractionLearningPath,
};

export function learningPathForGrade(grade: number): LearningPath | undefined {
  const served = grades.find((candidate) => candidate === grade);
  return served && learningPathsByGrade[served];
}

/** The nodes of a path in map order: new records on every call. */
export function learningPathNodes(path: LearningPath): LearningPathNode[] {
  return path.blocks.flatMap((block) =>
    block.nodes.map((node) => ({
      ...node,
      grade: path.grade,
      blockId: block.id,
      blockTitle: block.title,
      epigraphId: block.epigraphId ?? path.epigraphId,
      sectionTitle: block.sectionTitle,
    })),
  );
}

export function allLearningPathNodesForGrade(grade: number): LearningPathNode[] {
  const path = learningPathForGrade(grade);
  return path ? learningPathNodes(path) : [];
}

export const allFractionPathNodes: readonly LearningPathNode[] = allLearningPathNodesForGrade(6);

export function learningPathNodeById(nodeId: string): LearningPathNode | undefined {
  return grades.flatMap(allLearningPathNodesForGrade).find((node) => node.id === nodeId);
}

/**
 * The session of one activity of a node. Its activity id tells the practices of the nodes apart:
 * a session under way is resumed when it agrees in mode, kind, grade and activity id.
 */
export function learningPathActivitySessionConfig(
  nodeId: string,
  runMode: string,
  stepIndex: number,
  stepId: string,
  mode: SessionConfig['mode'],
): SessionConfig {
  const grade = learningPathNodeById(nodeId)?.grade ?? 6;
  const activityId = [learningPathsByGrade[grade].id, nodeId, runMode, stepIndex, stepId].join('/');
  return { mode, context: { kind: 'learning-path', grade, activityId } };
}

/** How many questions the practice of a node asks, which is also the most crowns it can hold. */
export function practiceQuestionCountForNode(node: Pick<LearningPathNode, 'practiceQuestions' | 'skills'>): number {
  const count = node.practiceQuestions ?? Math.min(8, node.skills.length * 2);
  return Math.min(MAX_NODE_PRACTICE_QUESTIONS, Math.max(MIN_NODE_PRACTICE_QUESTIONS, count));
}
