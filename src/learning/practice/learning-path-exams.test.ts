/*
 * Follows the exams of a path from their place and length, through choosing questions and counting
 * answers, to the stored result and what the map recommends next. Choosing exercises is replaced
 * by a stub, so the plan of an exam can be compared with its questions one by one. Progress is
 * passed from call to call as a value: a later attempt starts from what the earlier one returned.
 * The last part starts from a finished path and changes a few fields at a time to see which
 * unfinished matter comes first.
 */
import { describe, expect, test, vi } from 'vitest';
import { sessionConfig, withFirstAnswers, yesNoExercise, yesNoSession } from '../learner/session-fixtures';
import {
  allLearningPathNodesForGrade,
  grades,
  type LearningPathNode,
  practiceQuestionCountForNode,
} from '../path/learning-path';
import {
  emptyLearningPathProgress,
  type LearningPathProgress,
  normalizeLearningPathProgress,
} from '../path/learning-path-progress';
import { createSession } from '../session/session-machine';
import { selectExamExercises } from './exam-practice';
import {
  examAnswersToPass,
  examCrownReward,
  examQuestionCount,
  examQuestionPlan,
  examSessionResult,
  examTitle,
  finishLearningPathExam,
  learningPathEnding,
  learningPathExamById,
  learningPathExamSessionConfig,
  learningPathExamsForGrade,
  learningPathStopIds,
  mapRecommendedStopId,
  recommendedStopId,
  withExamRun,
} from './learning-path-exams';

// Every node has as many exercises as it is asked for, except the one that has a single one.
const scarceNodeId = 'grade-2-make-ten';
// Vitest moves this call above the imports. The factory may still mention scarceNodeId, because
// the constant is read when an exercise is chosen, not when the module is loaded. The node's id is
// part of the exercise's id, which keeps the map from exercise to node free of clashes.
vi.mock('./node-selection', () => ({
  selectNodeExercises: ({ id }: LearningPathNode, { questionCount }: { questionCount: number }) =>
    Array.from({ length: id === scarceNodeId ? 1 : questionCount }, (_, index) => yesNoExercise(`${id}/${index}`)),
}));

const allExams = grades.flatMap(learningPathExamsForGrade);

describe('the exams of a path', () => {
  // Fifteen stops in grade 6 are its thirteen nodes and two exams. The position matters as well as
  // the count: an exam comes directly behind the last node it covers.
  test('every grade has two, each after the last node of its unit', () => {
    expect(allExams).toHaveLength(10);
    const stops = learningPathStopIds(allLearningPathNodesForGrade(6), learningPathExamsForGrade(6));
    expect(stops).toHaveLength(15);
    expect(stops.indexOf('grade-6-unit-1-exam')).toBe(stops.indexOf('decimal-quotient-interpretation') + 1);
    expect(stops.at(-1)).toBe('grade-6-unit-2-exam');
  });

  test('name themselves and their session', () => {
    const exam = learningPathExamById('grade-6-unit-1-exam')!;
    expect(exam).toMatchObject({ title: 'Primer examen de sexto', unitTitle: 'Los números fraccionarios', number: 1 });
    expect(learningPathExamSessionConfig(exam).context.activityId).toBe(
      'math-6-fractions-path/exam/grade-6-unit-1-exam',
    );
    // The grade comes first, then the number of the exam. A number as high as 8 is written in
    // figures, while the first exam has its number spelled out.
    expect(examTitle(2, 8)).toBe('8.º examen de segundo');
  });

  // The marks fit 70 percent rounded up: 7 of 10, 5.6 to 6 of 8, and 4.2 to 5 of 6. A short exam
  // therefore asks for a larger share of right answers.
  test('take their length and the answers needed from their nodes', () => {
    const lengths = allExams.map((exam) => [examQuestionCount(exam), examAnswersToPass(exam)]);
    const usual = [10, 7];
    expect(lengths).toEqual([usual, usual, usual, [8, 6], usual, usual, usual, usual, usual, [6, 5]]);
  });

  // Mass takes turns with the other three nodes until it has been asked twice. After that the
  // others go on in their own order, where they left off, until they too have had two questions.
  test('ask the blocks and their nodes in turn, no node more than twice', () => {
    const exam = learningPathExamById('grade-3-unit-2-exam')!;
    const [tens, twoDigit, crossing, mass] = exam.nodes.map(({ id }) => id);
    expect(examQuestionPlan(exam).map(({ id }) => id)).toEqual([
      ...[tens, mass, twoDigit, mass, crossing],
      ...[tens, twoDigit, crossing],
    ]);
  });
});

describe('taking an exam', () => {
  const exam = learningPathExamById('grade-2-unit-1-exam')!;
  const { exercises, nodeByExerciseId } = selectExamExercises(exam, { sessions: {}, random: () => 0 });

  // The scarce node is planned twice but has one exercise. Its first place in the plan uses it up
  // and its second is dropped, so ten planned questions become nine and the others keep their
  // order.
  test('the questions follow the plan; a node that runs out leaves its question out', () => {
    const plan = examQuestionPlan(exam).map(({ id }) => id);
    const expected = plan.filter((id, index) => id !== scarceNodeId || plan.indexOf(id) === index);
    expect(expected).toHaveLength(9);
    expect(exercises.map(({ id }) => nodeByExerciseId[id])).toEqual(expected);
  });

  // The session has ten exercises, the last without a node and without an answer. Two answers on
  // 'grade-2-problems' are wrong, which leaves 7 right of the nine given. The stray question still
  // counts in the exam's total of 10, but belongs to no topic, so the topics add up to 9.
  test('the answers count for the exam and for the topic of each node', () => {
    const session = createSession('s', sessionConfig('scored'), () => [...exercises, yesNoExercise('from nowhere')]);
    const answers = exercises.map(({ id }) => nodeByExerciseId[id] !== 'grade-2-problems');
    const result = examSessionResult(exam, withFirstAnswers(session, answers), nodeByExerciseId);
    const problems = result.topics.find(({ node }) => node.id === 'grade-2-problems');
    expect(problems).toMatchObject({ correct: 0, total: 2 });
    expect(result).toMatchObject({ correct: 7, total: 10 });
    expect(result.topics.reduce((sum, { total }) => sum + total, 0)).toBe(9);
  });

  // A passed exam is worth its right answers, and just the gain over earlier crowns is paid: from
  // 3 to 8 earns 5. A pass with 7 takes nothing away from 8, and 6 of 10 is a fail that leaves the
  // 2 as they were.
  test.each([
    [3, 8, 10, 8],
    [8, 7, 10, 8],
    [2, 6, 10, 2],
    [0, 6, 6, 6],
  ])('an exam with %i crowns and %i of %i right has %i afterwards', (previous, correct, total, after) => {
    expect(examCrownReward(previous, correct, total)).toEqual({ earned: after - previous, nodeTotal: after });
  });

  test('failing, passing and passing again', () => {
    // The crowns given here are those earned by this attempt, not the new total; they are set by
    // hand, apart from the reward rule.
    const attempt = (progress: LearningPathProgress, correct: number, crowns: number, now: number) =>
      finishLearningPathExam(progress, exam.id, { correct, total: 10, topics: [] }, crowns, now);
    const started = withExamRun(emptyLearningPathProgress(), exam.id, { sessionId: 's', nodeByExerciseId });

    const failed = attempt(started, 6, 0, 10);
    expect(failed.examRuns).toEqual({});
    expect(failed.examResults?.[exam.id]).not.toHaveProperty('passedAt');
    expect(failed.pendingCompletion).toEqual({ nodeId: exam.id, kind: 'effort', createdAt: 10 });

    const passed = attempt(failed, 9, 9, 20);
    expect(passed.pendingCompletion).toMatchObject({ kind: 'celebration', passed: true, crownsEarned: 9 });

    // A repeated pass that earns no crowns is noted as 'effort', though still marked as passed.
    // The last result moves to 8, while the best stays at 9 and passedAt keeps the time of the
    // first pass.
    const again = attempt(passed, 8, 0, 30);
    expect(again.pendingCompletion).toEqual({ nodeId: exam.id, kind: 'effort', createdAt: 30, passed: true });
    expect(again.examResults?.[exam.id]).toEqual({
      attempts: 3,
      lastCorrect: 8,
      lastTotal: 10,
      lastTakenAt: 30,
      bestCorrect: 9,
      crowns: 9,
      passedAt: 20,
    });
  });
});

describe('what the map points to', () => {
  const nodes = allLearningPathNodesForGrade(2);
  const exams = learningPathExamsForGrade(2);
  const [first, second] = exams as [(typeof exams)[0], (typeof exams)[0]];
  // Gives the items the times 1, 2, 3 and so on, in the order of the list.
  const timesOf = (some: readonly { id: string }[]) => Object.fromEntries(some.map(({ id }, index) => [id, index + 1]));
  // Without passedAt this stands for an exam that was taken and failed.
  const examResult = { attempts: 1, lastCorrect: 5, lastTotal: 10, lastTakenAt: 1, bestCorrect: 5, crowns: 0 };

  // Finishing the nodes is enough to make the exam due; none of them is passed here. Once it has
  // been taken, even without success, it no longer holds the learner back from a later node.
  test('an exam is due once its nodes are done, unless the recommended node lies before it', () => {
    const progress = normalizeLearningPathProgress({ finishedAt: timesOf(first.nodes) });
    const stop = (nodeId?: string) => recommendedStopId(progress, nodes, exams, nodeId);
    expect([stop(second.nodes[0]?.id), stop()]).toEqual([first.id, first.id]);
    expect(stop(first.nodes[2]?.id)).toBe(first.nodes[2]?.id);
    const taken = { ...progress, examResults: { [first.id]: examResult } };
    expect(recommendedStopId(taken, nodes, exams, 'grade-2-groups')).toBe('grade-2-groups');
  });

  const times = timesOf(nodes);
  const passedExam = { ...examResult, passedAt: 1 };
  // As many crowns as a node has questions leaves nothing more to win there.
  const full = Object.fromEntries(nodes.map((node) => [node.id, practiceQuestionCountForNode(node)]));
  const complete = normalizeLearningPathProgress({
    finishedAt: times,
    passedAt: times,
    examResults: { [first.id]: passedExam, [second.id]: passedExam },
    nodeCrowns: full,
  });
  const { 'grade-2-clock': _, ...allButClock } = times;

  // The rows go down in priority. An exam not yet taken keeps the path open even with a failed
  // node; a failed exam comes before a failed node; missing crowns count once everything is
  // passed. In that case the path is complete and the map points to no stop, while the ending
  // still names a node: 'grade-2-groups' with 6 crowns, although 'grade-2-clock' has 5.
  test.each([
    [
      'an exam not taken yet, and a failed node before it',
      { examResults: { [first.id]: passedExam }, passedAt: allButClock },
      { kind: 'open' },
      second.id,
    ],
    [
      'an exam not passed',
      { examResults: { [first.id]: passedExam, [second.id]: examResult }, passedAt: allButClock },
      { kind: 'reinforce', stopId: second.id, title: 'Segundo examen de segundo', exam: true },
      second.id,
    ],
    [
      'a failed node',
      { passedAt: allButClock },
      { kind: 'reinforce', stopId: 'grade-2-clock', title: 'El reloj', exam: false },
      'grade-2-clock',
    ],
    [
      'crowns still to win',
      { nodeCrowns: { ...full, 'grade-2-groups': 6, 'grade-2-tables-2-10': 6, 'grade-2-clock': 5 } },
      { kind: 'complete', crownNodeId: 'grade-2-groups', crownNodeTitle: '¿Qué es multiplicar y dividir?' },
      undefined,
    ],
    ['nothing left', {}, { kind: 'complete' }, undefined],
  ])('a finished path with %s', (_, change, ending, stopId) => {
    // Without sessions no skill can be weak, so the outcome depends on the stored progress alone.
    const state = { learningPath: { ...complete, ...change }, sessions: {} };
    expect(learningPathEnding(state, nodes, exams)).toEqual(ending);
    expect(mapRecommendedStopId(state, nodes, exams)).toBe(stopId);
  });

  test('a weak skill brings back a node that was passed', () => {
    // The questions train "numbers to 100".
    const weak = withFirstAnswers(yesNoSession('weak', sessionConfig('scored')), [false, false]);
    // The same progress ends as 'complete' without this session. Two wrong answers are enough to
    // turn it into 'reinforce'.
    const ending = learningPathEnding({ learningPath: complete, sessions: { weak } }, nodes, exams);
    expect(ending).toMatchObject({ kind: 'reinforce', stopId: 'grade-2-numbers', exam: false });
  });
});
