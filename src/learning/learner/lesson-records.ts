/** What a learner has done in the lessons and in the notebook, as the learner state keeps it. */

export type ClassProgress = Readonly<{
  stepId: string;
  /** Sessions by the step that they were played for. */
  sessionIds: Readonly<Record<string, string>>;
  completedAt?: number;
  reviewedAfterCompletion?: boolean;
}>;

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
