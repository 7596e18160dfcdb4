/** What the phone reminds its learners of, and when: three days a week at one hour, unless they have practised already. */
import { localDayKey } from '../day-key';
import { joinNames } from '../learner/learner-name';
import {
  type DeviceSettings,
  type LearnerSummary,
  practisedToday,
  type ReminderSettings,
  readyLearners,
  type StudentState,
} from '../learner/student-state';
import { allLearningPathNodesForGrade } from '../path/learning-path';
import { learningPathNodePracticeStatus } from '../path/learning-path-progress';
import { withSmallInitial } from '../small-initial';
import { learningPathExamsForGrade, recommendedStopId } from './learning-path-exams';
import { REVIEW_PRACTICE_QUESTIONS, recommendedNodeId } from './learning-path-recommendation';

export const REMINDER_HOURS = [15, 16, 17, 18, 19] as const;
/**
 * Also the hour reported for a device that has no reminder settings yet.
 */
export const DEFAULT_REMINDER_HOUR = 17;
/** Monday, Wednesday and Friday. */
export const REMINDER_WEEKDAYS: readonly number[] = [1, 3, 5];
/** Planned ahead, today included. */
export const REMINDER_HORIZON_DAYS = 7;

export type PlannedReminder = Readonly<{ at: Date; title: string; body: string }>;

const PIMU_HAS_A_CHALLENGE = 'Pimu tiene un reto preparado para ti.';

/** The first reminder has a text of its own; then one of these comes between two of them. */
const alternates = {
  one: ['¿Unos minutos de matemáticas? Pimu te espera.', PIMU_HAS_A_CHALLENGE],
  several: ['Pimu tiene un reto para cada uno.', '¿Unos minutos de matemáticas? Pimu los espera.'],
} as const;

/**
 * A device that has never stored a choice counts as off.
 */
export function reminderSettings({ reminders }: DeviceSettings): ReminderSettings {
  return reminders ?? { enabled: false, hour: DEFAULT_REMINDER_HOUR };
}

/**
 * Compares calendar days in local time, not a span of 24 hours: 23:59 and 00:01 are different
 * days.
 */
const isOn = (day: Date, time: number) => localDayKey(time) === localDayKey(day.getTime());

/**
 * Builds each time from calendar parts, so that the hour stays the same when the clocks change,
 * and May 30 plus 2 rolls over to June 1. A time equal to now is dropped. Having practised removes
 * today's reminder alone: on a Monday at 16:00 with hour 17, Monday, Wednesday and Friday become
 * Wednesday and Friday.
 */
export function reminderTimes(now: Date, hour: number, isDoneToday: boolean): Date[] {
  return Array.from(
    { length: REMINDER_HORIZON_DAYS },
    (_, offset) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset, hour),
  ).filter((time, offset) => REMINDER_WEEKDAYS.includes(time.getDay()) && time > now && !(offset === 0 && isDoneToday));
}

/** Names the learner's next stop. */
export function reminderBody(state: StudentState): string {
  const nodes = allLearningPathNodesForGrade(state.activeGrade);
  const exams = learningPathExamsForGrade(state.activeGrade);
  const progress = state.learningPath;
  // The stop may be an exam or a node, so its id is looked up in both lists below.
  const stopId = recommendedStopId(progress, nodes, exams, recommendedNodeId(state, nodes));

  const exam = exams.find(({ id }) => id === stopId);
  if (exam) return `Tu ${withSmallInitial(exam.title)} está listo. ¡Demuestra lo que sabes!`;
  const node = nodes.find(({ id }) => id === stopId);
  // Reached when the id matches neither an exam nor a node of the grade.
  if (!node) return PIMU_HAS_A_CHALLENGE;
  // Must come before the check for a first step: a failed node counts as started too, and would
  // get the text for the next step.
  if (learningPathNodePracticeStatus(progress, node.id) === 'failed') {
    return `¿Repasamos «${node.title}»? Son solo ${REVIEW_PRACTICE_QUESTIONS} preguntas.`;
  }
  // One node begun anywhere in the grade is enough to speak of the next step instead of the first.
  return nodes.some(({ id }) => learningPathNodePracticeStatus(progress, id) !== 'unstarted')
    ? `Tu siguiente paso es «${node.title}». ¿Lo hacemos?`
    : `Tu primer paso es «${node.title}». ¡Pimu te acompaña!`;
}

type Phone = {
  device: DeviceSettings;
  /** The live learner. */
  active: StudentState;
  learners: readonly LearnerSummary[];
  now: Date;
};

/** The reminders of the coming week. Learners who share a phone are called together. */
export function planReminders({ device, active, learners, now }: Phone): PlannedReminder[] {
  const { enabled, hour } = reminderSettings(device);
  if (!enabled) return [];
  const ready = readyLearners(learners);
  // Decides the title, the body, the alternates and what counts as done. With one ready learner or
  // none, the text and today's check come from the live learner.
  const several = ready.length > 1;
  const title = several ? 'Pimu los espera' : 'Pimu te espera';
  const body = several
    ? `${joinNames(ready.map(({ name }) => name.trim()))}, ¿practicamos un poco?`
    : reminderBody(active);
  // A learner who has never practised has no time and keeps today's reminder alive for the whole
  // group.
  const isDoneToday = several
    ? ready.every(({ lastPractisedAt }) => lastPractisedAt !== undefined && isOn(now, lastPractisedAt))
    : practisedToday(active, now.getTime());
  const others = several ? alternates.several : alternates.one;
  // The index counts the reminders left after filtering, so the next one due has the main body. At
  // odd indexes the date picks the alternate: the first on an even date, the second on an odd one.
  // The main body is worked out once, from the progress at planning time.
  return reminderTimes(now, hour, isDoneToday).map((at, index) => ({
    at,
    title,
    body: index % 2 === 0 ? body : others[at.getDate() % 2 === 0 ? 0 : 1],
  }));
}
