/** A learner of grade 3 with a year of practice, for the figures that ask what it costs. */
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { applySessionAction } from '@/learning/learner/session-actions';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import {
  attachNodeSession,
  finishNodePractice,
  nodePracticeExercises,
  nodePracticeSessionConfig,
} from '@/learning/practice/node-practice';
import { openNodePractice } from '@/learning/practice/open-practice';
import { developmentResponse } from '@/learning/session/development-answers';
import { createSession } from '@/learning/session/session-machine';

export const FINISHED_SESSIONS = 300;

/** Practises the nodes in turn, with four answers right out of five. */
export function learnerAfterAYear(): StudentState {
  // One seeded source serves the exercises, the sessions and the answers, so each run builds the
  // same year. A draw added anywhere changes everything after it.
  const random = seededRandom('a year of practice');
  const nodes = allLearningPathNodesForGrade(3);
  let state = createInitialStudentState('practised');
  for (let count = 0; count < FINISHED_SESSIONS; count += 1) {
    const node = nodes[count % nodes.length]!;
    const id = `session-${count}`;
    // One practice a day, in milliseconds: the first at 0, the last on day 299.
    const now = count * 86_400_000;
    // Opening comes first, because the exercises are then chosen from the state it returns, with
    // all earlier practices in it.
    state = openNodePractice(state, node.id, now);
    const session = createSession(
      id,
      nodePracticeSessionConfig(node.id),
      () => nodePracticeExercises(state, node, random),
      random,
    );
    // The session has to be stored under its id before the actions below, which name it by that id
    // only.
    state = attachNodeSession({ ...state, sessions: { ...state.sessions, [id]: session } }, node, id);
    for (const { instanceId, exercise } of session.instances) {
      const response = developmentResponse(exercise, random() < 0.8);
      // Each exercise goes through select, submit and next in this order, and each action works on
      // the state that the one before returned.
      state = applySessionAction(state, id, { type: 'select', instanceId, response }, now);
      state = applySessionAction(state, id, { type: 'submit', instanceId }, now);
      state = applySessionAction(state, id, { type: 'next', instanceId }, now);
    }
    state = finishNodePractice(state, node, now, () => undefined).state;
  }
  return state;
}
