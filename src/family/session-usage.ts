/** What a change of a learner's sessions tells about how they practise. */
import type { StudentState } from '@/learning/learner/student-state';
import type { ExerciseSession } from '@/learning/session/session-machine';
import type { AppUsageData, AppUsageKind } from './contracts/usage';

type SessionUsage = readonly [kind: AppUsageKind, data: AppUsageData];
type Sessions = StudentState['sessions'];

/**
 * Sessions are compared by identity, which works as long as a change makes a new object instead of
 * altering the old one. A session that is missing from `after` tells nothing. One seen for the
 * first time tells only its start, even if it already holds answers; the next comparison finds
 * those on both sides and passes over them.
 */
export function sessionUsageEvents(before: Sessions, after: Sessions): SessionUsage[] {
  if (before === after) return [];
  return Object.values(after).flatMap((session) => {
    const earlier = before[session.id];
    if (session === earlier || session.id.startsWith('demo-')) return [];
    return earlier ? progressEvents(earlier, session) : [startEvent(session)];
  });
}

function startEvent(session: ExerciseSession): SessionUsage {
  const { mode } = session.config;
  return ['practice_start', { ...sessionDetails(session), mode, total: session.instances.length }];
}

/**
 * An event is told on the one change where its fact holds in `after` but not yet in `before`, so
 * comparing each state with the one before it repeats nothing.
 */
function progressEvents(before: ExerciseSession, after: ExerciseSession): SessionUsage[] {
  const details = sessionDetails(after);
  const events: SessionUsage[] = [];
  for (const [index, { instanceId, exercise }] of after.instances.entries()) {
    const question = { ...details, exercise: exercise.id, index };
    const correct = firstAnswer(after, instanceId);
    const helpUsed = hasHelp(after, instanceId);
    if (helpUsed && !hasHelp(before, instanceId)) {
      events.push(['explanation_open', { ...question, answered: correct !== undefined }]);
    }
    if (correct !== undefined && firstAnswer(before, instanceId) === undefined) {
      events.push(['answer', { ...question, correct, helpUsed }]);
    }
  }
  if (after.status === 'completed' && before.status !== 'completed') {
    const right = after.instances.filter(({ instanceId }) => firstAnswer(after, instanceId) === true);
    events.push(['practice_end', { ...details, total: after.instances.length, correct: right.length }]);
  }
  return events;
}

/**
 * The id 'session-7' is told as '7'; an id without that prefix stays as it is.
 */
function sessionDetails({ id, config }: ExerciseSession) {
  const { activityId, kind } = config.context;
  return { session: id.replace(/^session-/, ''), activity: activityId, context: kind };
}

/**
 * Undefined means not answered yet, false means answered wrongly. `??` keeps a stored false, where
 * `||` would go on to the attempts.
 */
function firstAnswer(session: ExerciseSession, instanceId: string): boolean | undefined {
  return session.results[instanceId]?.firstAnswerCorrect ?? session.firstAttempts?.[instanceId]?.correct;
}

const hasHelp = (session: ExerciseSession, instanceId: string) =>
  session.helpedInstanceIds?.includes(instanceId) ?? false;
