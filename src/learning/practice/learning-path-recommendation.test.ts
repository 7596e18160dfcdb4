/*
 * Checks which node `recommendedNodeId` picks on the grade 2 path and when
 * `shouldOfferExplanation` answers true. The tables name nodes by their place on the path; helpers
 * turn those places into progress records keyed by node id, and turn the recommended id back into
 * a place. Sessions are built from a list of right and wrong answers, both for the explanation
 * table and for the weak skill that competes with a failed node.
 */
import { describe, expect, test } from 'vitest';
import { sessionConfig, withFirstAnswers, yesNoSession } from '../learner/session-fixtures';
import { allLearningPathNodesForGrade } from '../path/learning-path';
import { normalizeLearningPathProgress } from '../path/learning-path-progress';
import type { ExerciseSession } from '../session/session-machine';
import { recommendedNodeId, shouldOfferExplanation } from './learning-path-recommendation';

// Grade 2: the first seven nodes form the section on adding and subtracting, the other ten the next one.
const nodes = allLearningPathNodesForGrade(2);
/**
 * Gives −1 for undefined, so a row can expect −1 where nothing is recommended.
 */
const place = (nodeId: string | undefined) => nodes.findIndex(({ id }) => id === nodeId);

/** Nodes by their place on the path, each with the time of its latest finish. */
type Times = Readonly<Record<number, number>>;
const byNodeId = (times: Times) =>
  Object.fromEntries(Object.entries(times).map(([index, time]) => [nodes[Number(index)]!.id, time]));

function recommended(failed: Times, passed: Times = {}, sessions: Record<string, ExerciseSession> = {}): number {
  // A failed node has a finish time but no pass time, so passed nodes go into both records and
  // failed ones only into this one.
  const finishedAt = byNodeId({ ...failed, ...passed });
  const learningPath = normalizeLearningPathProgress({ finishedAt, passedAt: byNodeId(passed) });
  return place(recommendedNodeId({ learningPath, sessions }, nodes));
}

describe('the recommended node', () => {
  const everyNode = Object.fromEntries(nodes.map((_, index) => [index, 100 + index]));

  // In the same-millisecond row, node 0 fails at 1 and the others finish at 1, 3 and 4. Only two
  // of these are later, one short of `REVIEW_AFTER_OTHER_NODES`, so the open node after the latest
  // is expected: 4.
  test.each([
    ['a new learner starts at the beginning', {}, {}, 0],
    ['a failed node comes back after three later finishes', { 0: 1 }, { 1: 2, 2: 3, 3: 4 }, 0],
    ['two later finishes are not enough', { 0: 1 }, { 1: 2, 2: 3 }, 3],
    ['a finish in the same millisecond is not later', { 0: 1 }, { 1: 1, 2: 3, 3: 4 }, 4],
    ['of two due reviews, the one finished earlier comes first', { 0: 2, 1: 1 }, { 2: 3, 3: 4, 4: 5 }, 1],
    ['the next open node of the section comes first', {}, { 2: 1 }, 3],
    ['then the open nodes before it in the section', {}, { 6: 1 }, 0],
    ['then what follows the section', {}, { 0: 1, 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 2 }, 7],
    ['of two nodes finished at once, the later one counts as the latest', {}, { 0: 5, 8: 5 }, 9],
    ['a failed last node is left when everything else is passed', { 16: 999 }, everyNodeBut(16), 16],
    ['a path passed from end to end has no next node', {}, everyNode, -1],
  ])('%s', (_, failed: Times, passed: Times, expected) => {
    expect(recommended(failed, passed)).toBe(expected);
  });

  // The times stay below 999, so a node that failed at 999 has no later finishes and is not due as
  // a review.
  function everyNodeBut(index: number): Times {
    return Object.fromEntries(nodes.flatMap((_, other) => (other === index ? [] : [[other, 100 + other]])));
  }

  test('once everything is done, a weak skill comes before a failed node further on', () => {
    // The questions train "numbers to 100", the skill of the second node.
    const weak = { ...answered([false, false]), completedAt: 1 };
    expect(recommended({ 16: 999 }, everyNodeBut(16), { weak })).toBe(1);
  });
});

describe('the offer of an explanation', () => {
  const otherSkill = ['math.grade2.clock'];

  // Only the nearest earlier answer that shares a skill counts. With another skill at place 1, the
  // search passes over that right answer and reaches the wrong one at place 0.
  test.each([
    ['two wrong answers in a row', answered([false, false]), true],
    ['a right answer in between', answered([false, true, false]), false],
    ['a right answer now', answered([false, true]), false],
    ['a first wrong answer', answered([false]), false],
    ['two wrong answers on different skills', answered([false, false], { 0: otherSkill }), false],
    ['another skill in between', answered([false, true, false], { 1: otherSkill }), true],
  ])('%s', (_, session, offered) => {
    expect(shouldOfferExplanation(session)).toBe(offered);
  });
});

/** A session standing at its last answer. */
function answered(answers: readonly boolean[], skillsAt: Readonly<Record<number, string[]>> = {}): ExerciseSession {
  const session = yesNoSession('s', sessionConfig('scored'), answers.length);
  const instances = session.instances.map(({ instanceId, exercise }, index) => ({
    instanceId,
    exercise: { ...exercise, skills: skillsAt[index] ?? exercise.skills },
  }));
  // `instances` has to follow the spread, or the changed skills would be lost. The instance ids
  // stay the same, so the results still match.
  return { ...withFirstAnswers(session, answers), instances, index: answers.length - 1 };
}
