/** What a learner has done in the lessons and in the notebook, as the learner state keeps it. */

export type ClassProgress = Readonly<{
  /** After the last step, the completion marker of the class. */
  stepId: string;
  /** Sessions by the step that they were played for; that of the class check by the completion marker. */
  sessionIds: Readonly<Record<string, string>>;
  completedAt?: number;
  reviewedAfterCompletion?: boolean;
}>;

const CLASS_COMPLETE = 'class-complete:';

/** The completion marker of a class. No step begins like it. */
export function classCompletionStepId(classId: string): string {
  return `${CLASS_COMPLETE}${classId}`;
}

/** The class of a completion marker; nothing for a step. */
export function completedClassId(stepId: string | undefined): string | undefined {
  return stepId?.startsWith(CLASS_COMPLETE) ? stepId.slice(CLASS_COMPLETE.length) : undefined;
}

export type EpigraphProgress = Readonly<{ lastClassId: string; classes: Readonly<Record<string, ClassProgress>> }>;

export type EpigraphActivity = Readonly<{ lastActivity: 'learning' | 'assessment'; assessmentSessionId?: string }>;

/** The last thing a learner did in the lessons of a grade. */
export type LearningActivity =
  | Readonly<{ kind: 'class'; epigraphId: string; classId: string }>
  | Readonly<{ kind: 'session'; sessionId: string }>
  | Readonly<{ kind: 'explore' }>;

/** The work on one notebook sheet; its problems are generated again from the seed. */
export type NotebookSheetRecord = Readonly<{
  seed: string;
  answers: Readonly<Record<string, string>>;
  /** Present exactly while the sheet stands marked. */
  results?: Readonly<Record<string, boolean>>;
  firstCorrect?: number;
  bestCorrect?: number;
  total?: number;
}>;
