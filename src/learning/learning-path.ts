/** The learning path of each grade: its records, where to find them, and how a node is practised. */

export const grades = [2, 3, 4, 5, 6] as const;
export type SchoolGrade = (typeof grades)[number];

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
}

/** A node as every lookup returns it, with what its block and path say about it. */
export interface LearningPathNode extends AuthoredLearningPathNode {
  readonly grade: SchoolGrade;
  readonly blockId: string;
  readonly blockTitle: string;
  readonly epigraphId: string;
  readonly sectionTitle: string;
}
