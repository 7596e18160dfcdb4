/** A year of practice must not slow down the tap on a stop: choosing a node's exercises with and without history. */
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { applySessionAction } from '@/learning/learner/session-actions';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import {
  attachNodeSession,
  finishNodePractice,
  nodePracticeExercises,
  nodePracticeSessionConfig,
  openNodePractice,
} from '@/learning/practice/node-practice';
import { developmentResponse } from '@/learning/session/development-answers';
import { createSession } from '@/learning/session/session-machine';
import type { Figure } from './figures';
import { median } from './median';

const FINISHED_SESSIONS = 300;
const RUNS = 150;
const nodes = allLearningPathNodesForGrade(3);

export async function figure(): Promise<Figure> {
  const beginner = createInitialStudentState('beginner');
  const practised = learnerWithHistory();
  const stored = JSON.stringify(practised.sessions);
  const times = { beginner: [] as number[], practised: [] as number[] };
  for (let run = 0; run < RUNS; run += 1) {
    // As after a start of the app: nothing that an earlier choice has read from the sessions is at hand.
    const reopened = { ...practised, sessions: JSON.parse(stored) };
    const inTurn = [
      () => times.beginner.push(choiceTime(beginner, run)),
      () => times.practised.push(choiceTime(reopened, run)),
    ];
    for (const measure of run % 2 === 0 ? inTurn : inTurn.reverse()) measure();
  }
  return {
    name: `choosing the exercises of a grade 3 node after ${FINISHED_SESSIONS} practices, against none`,
    ratio: median(times.practised) / median(times.beginner),
    most: 2,
  };
}

function choiceTime(state: StudentState, run: number): number {
  const random = seededRandom(`choice-${run}`);
  const started = performance.now();
  nodePracticeExercises(state, nodes[run % nodes.length]!, random);
  return performance.now() - started;
}

/** Practises the nodes in turn, with four answers right out of five. */
function learnerWithHistory(): StudentState {
  const random = seededRandom('a year of practice');
  let state = createInitialStudentState('practised');
  for (let count = 0; count < FINISHED_SESSIONS; count += 1) {
    const node = nodes[count % nodes.length]!;
    const id = `session-${count}`;
    const now = count * 86_400_000;
    state = openNodePractice(state, node.id, now);
    const session = createSession(
      id,
      nodePracticeSessionConfig(node.id),
      () => nodePracticeExercises(state, node, random),
      random,
    );
    state = attachNodeSession({ ...state, sessions: { ...state.sessions, [id]: session } }, node, id);
    for (const { instanceId, exercise } of session.instances) {
      const response = developmentResponse(exercise, random() < 0.8);
      state = applySessionAction(state, id, { type: 'select', instanceId, response }, now);
      state = applySessionAction(state, id, { type: 'submit', instanceId }, now);
      state = applySessionAction(state, id, { type: 'next', instanceId }, now);
    }
    state = finishNodePractice(state, node, now, () => undefined).state;
  }
  return state;
}
