/**
 * A learner's link to a family member and the progress that waits to be sent to them. The family room checks, sends and
 * clears these records; the learner state keeps them. Times are ISO-8601 texts here, as they travel.
 */

export type FamilyStepStatus = 'passed' | 'review' | 'new';

export type FamilyMapStep = Readonly<{ id: string; title: string; status: FamilyStepStatus }>;

export type FamilyMapBlock = Readonly<{ id: string; title: string; steps: readonly FamilyMapStep[] }>;

export type FamilyMapSection = Readonly<{ title: string; blocks: readonly FamilyMapBlock[] }>;

export type FamilyMapExamResult = Readonly<{
  attempts: number;
  lastCorrect: number;
  lastTotal: number;
  passed: boolean;
  lastTakenAt: string;
}>;

export type FamilyMapExam = Readonly<{
  id: string;
  title: string;
  unitTitle: string;
  afterStepId: string;
  result: FamilyMapExamResult | null;
}>;

export type FamilyMapNext = Readonly<{
  kind: 'step' | 'exam';
  id: string;
  title: string;
  blockTitle: string;
  sectionTitle: string;
}>;

export type FamilyMapEvent = Readonly<{
  id: string;
  kind: 'step_practised' | 'step_passed' | 'exam_completed';
  stopId: string;
  title: string;
  occurredAt: string;
  /** The learner's own calendar day, YYYY-MM-DD. */
  localDate: string;
  correct: number | null;
  total: number | null;
}>;

/** Which form the maps have. Those of an earlier one are no longer sent. */
export const FAMILY_MAP_VERSION = 2;

/** One course of the learner as the family sees it. */
export type FamilyMapSnapshot = Readonly<{
  version: typeof FAMILY_MAP_VERSION;
  avatarId: string;
  grade: number;
  courseTitle: string;
  crowns: number;
  isActiveCourse: boolean;
  next: FamilyMapNext | null;
  sections: readonly FamilyMapSection[];
  exams: readonly FamilyMapExam[];
  events: readonly FamilyMapEvent[];
}>;

export type SponsorProgress = Readonly<{ courseId: string; updatedAt: string; learning: FamilyMapSnapshot }>;

export type SponsorOutboxEntry = Readonly<{ revision: number; progress: SponsorProgress }>;

/** The secret that authorises sending is not here: it stays in the phone's secure store. */
export type SponsorConnection = Readonly<{
  childId: string;
  deviceId: string;
  linkId: string;
  sponsorDisplayName: string;
  idempotentReplay: boolean;
}>;

export type SponsorLink = Readonly<{
  connection: SponsorConnection;
  /** The last revision handed out. */
  sequence: number;
  /** At most one entry per course, the active course last. */
  outbox: readonly SponsorOutboxEntry[];
  familyNames?: readonly string[];
  lastSyncedAt?: string;
}>;

/** Drops the maps that an earlier version of the app has queued: the family service no longer takes them. */
export function withCurrentOutbox(link: SponsorLink): SponsorLink {
  const outbox = link.outbox.filter(({ progress }) => progress.learning.version === FAMILY_MAP_VERSION);
  return outbox.length < link.outbox.length ? { ...link, outbox } : link;
}
