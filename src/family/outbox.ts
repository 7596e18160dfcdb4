/**
 * The progress that waits to be sent to a learner's family: the newest map of every course that has changed, with every
 * event that the family service is not known to have. It is saved with the learner, so that nothing is lost on the way.
 */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type {
  FamilyMapEvent,
  SponsorConnection,
  SponsorLink,
  SponsorOutboxEntry,
  SponsorProgress,
} from '@/learning/learner/family-records';
import type { StudentState } from '@/learning/learner/student-state';
import { grades } from '@/learning/path/learning-path';
import { FAMILY_MAP_LIMITS } from './contracts/family-map';
import type { PairingClaimResponse, ProgressSyncRequest } from './contracts/pairing';
import { buildSponsorProgress, reportedGrades } from './course-progress';

export const SPONSOR_BATCH_MAX_EVENTS = FAMILY_MAP_LIMITS.events;

type FamilyNames = PairingClaimResponse['familyNames'];

/** What is sent at once, and what the outbox needs to know to strike it off. */
export type SponsorBatch = Readonly<{
  sent: SponsorOutboxEntry;
  eventIds: readonly string[];
  body: ProgressSyncRequest;
}>;

/** The learner with a link that nothing has been sent over yet. Saved as a change, it queues all that they have done. */
export function withNewLink(
  state: StudentState,
  { familyNames, ...connection }: SponsorConnection & Readonly<{ familyNames?: FamilyNames }>,
): StudentState {
  return { ...state, sponsor: { connection, sequence: 0, outbox: [], ...(familyNames ? { familyNames } : {}) } };
}

/** The next state with every course queued that looks different to the family than before. */
export function enqueueSponsorProgress(
  previous: StudentState,
  next: StudentState,
  now = new Date().toISOString(),
): StudentState {
  const link = next.sponsor;
  if (!link || !mayConcernFamily(previous, next)) return next;

  const relinked = previous.sponsor?.connection !== link.connection;
  const courses = new Set([
    ...reportedGrades(next),
    ...(relinked ? waitingGrades(previous) : reportedGrades(previous)),
  ]);
  let { sequence } = link;
  const outbox = [...link.outbox];
  for (const grade of courses) {
    const progress = buildSponsorProgress(next, grade, now);
    const before = relinked ? undefined : buildSponsorProgress(previous, grade, now);
    if (before && isSame(before, progress)) continue;
    const known = new Set(before?.learning.events.map(({ id }) => id));
    const newEvents = progress.learning.events.filter(({ id }) => !known.has(id));

    const position = outbox.findIndex((entry) => entry.progress.courseId === progress.courseId);
    const events = merged(outbox[position]?.progress.learning.events ?? [], newEvents);
    sequence += 1;
    const entry = { revision: sequence, progress: { ...progress, learning: { ...progress.learning, events } } };
    outbox.splice(position < 0 ? outbox.length : position, 1, entry);
  }
  if (sequence === link.sequence) return next;
  outbox.sort((a, b) => Number(isActive(a)) - Number(isActive(b)));
  return { ...next, sponsor: { ...link, sequence, outbox } };
}

/** What an earlier link had still to tell is told over the new one: perhaps that a course is no longer the active one. */
function waitingGrades({ sponsor }: StudentState): SchoolGrade[] {
  return grades.filter((grade) => sponsor?.outbox.some(({ progress }) => progress.learning.grade === grade));
}

/** Most changes leave all of this alone, and are through at once. */
function mayConcernFamily(previous: StudentState, next: StudentState): boolean {
  return (
    previous.sponsor?.connection !== next.sponsor?.connection ||
    previous.sessions !== next.sessions ||
    previous.learningPath !== next.learningPath ||
    previous.activeGrade !== next.activeGrade ||
    previous.crowns !== next.crowns ||
    previous.profile.avatar !== next.profile.avatar
  );
}

function isSame(a: SponsorProgress, b: SponsorProgress): boolean {
  const { events: eventsOfA, ...mapOfA } = a.learning;
  const { events: eventsOfB, ...mapOfB } = b.learning;
  const isSameEvent = (event: FamilyMapEvent, index: number) =>
    event === eventsOfB[index] || JSON.stringify(event) === JSON.stringify(eventsOfB[index]);
  return (
    eventsOfA.length === eventsOfB.length &&
    eventsOfA.every(isSameEvent) &&
    JSON.stringify(mapOfA) === JSON.stringify(mapOfB)
  );
}

/** Each event once, in the place that it had and with its newest values. */
function merged(queued: readonly FamilyMapEvent[], newEvents: readonly FamilyMapEvent[]): FamilyMapEvent[] {
  return [...new Map([...queued, ...newEvents].map((event) => [event.id, event])).values()];
}

const isActive = ({ progress }: SponsorOutboxEntry) => progress.learning.isActiveCourse;

/** The first course that waits, with as many of its events as one request takes. */
export function nextSponsorBatch({ connection, outbox }: SponsorLink): SponsorBatch | undefined {
  const [sent] = outbox;
  if (!sent) return undefined;
  const { childId, deviceId } = connection;
  const events = sent.progress.learning.events.slice(0, SPONSOR_BATCH_MAX_EVENTS);
  const progress = { ...sent.progress, learning: { ...sent.progress.learning, events } };
  return { sent, eventIds: events.map(({ id }) => id), body: { childId, deviceId, avatarKey: null, progress } };
}

/** Strikes off what the service has confirmed. A course that has changed since then goes on waiting. */
export function acknowledgeSponsorBatch<State extends Pick<StudentState, 'sponsor'>>(
  state: State,
  deviceId: string,
  sent: SponsorOutboxEntry,
  eventIds: readonly string[],
  lastSyncedAt: string,
  familyNames?: FamilyNames,
): State {
  const link = state.sponsor;
  if (link?.connection.deviceId !== deviceId) return state;
  const confirmed = new Set(eventIds);
  const outbox = link.outbox.flatMap((entry) => {
    if (entry.progress.courseId !== sent.progress.courseId) return entry;
    const { learning } = entry.progress;
    const events = learning.events.filter(({ id }) => !confirmed.has(id));
    if (entry.revision === sent.revision && events.length === 0) return [];
    return { ...entry, progress: { ...entry.progress, learning: { ...learning, events } } };
  });
  return { ...state, sponsor: { ...link, outbox, lastSyncedAt, ...(familyNames ? { familyNames } : {}) } };
}
