/** A year of practice must not slow down the tap on a stop: choosing a node's exercises with and without history. */
import { seededRandom } from '@/exercises/core/numbers/seeded-random';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { nodePracticeExercises } from '@/learning/practice/node-practice';
import type { Figure } from './figures';
import { median } from './median';
import { FINISHED_SESSIONS, learnerAfterAYear } from './year';

const RUNS = 150;
const nodes = allLearningPathNodesForGrade(3);

export async function figure(): Promise<Figure> {
  const beginner = createInitialStudentState('beginner');
  const practised = learnerAfterAYear();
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
