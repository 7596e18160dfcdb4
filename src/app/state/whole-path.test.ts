/**
 * Plays whole paths as children do, through the functions that the screens call: every practice, review and exam, from
 * the first stop to the end of the path. What should come of it is worked out here from the learner's own answers.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { type RandomSource, seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { Exercise } from '@/exercises/core/record/exercise';
import { pedagogicalExerciseModelId } from '@/exercises/core/record/exercise-model';
import { exerciseRepetitionKey } from '@/exercises/core/record/exercise-repetition-key';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { applySessionAction } from '@/learning/learner/session-actions';
import { createInitialStudentState, type StudentState } from '@/learning/learner/student-state';
import {
  allLearningPathNodesForGrade,
  grades,
  type LearningPathNode,
  practiceQuestionCountForNode,
} from '@/learning/path/learning-path';
import { consumeLearningPathCompletion } from '@/learning/path/learning-path-progress';
import { recordReviewOfferShown, reviewOfferHelpStepId, reviewOfferNodeId } from '@/learning/path/review-offer';
import {
  attachExamSession,
  type ExamSelection,
  finishExam,
  selectExamExercises,
} from '@/learning/practice/exam-practice';
import {
  examQuestionCount,
  type LearningPathExam,
  learningPathEnding,
  learningPathExamSessionConfig,
  learningPathExamsForGrade,
  learningPathStopIds,
  mapRecommendedStopId,
} from '@/learning/practice/learning-path-exams';
import {
  attachNodeSession,
  finishNodePractice,
  nodePracticeExercises,
  nodePracticeSessionConfig,
  prepareNodePractice,
} from '@/learning/practice/node-practice';
import { openNodePractice } from '@/learning/practice/open-practice';
import { developmentResponse } from '@/learning/session/development-answers';
import type { SessionAction } from '@/learning/session/session-machine';
import { faultyDatabase } from '@/store/database-fixtures';
import { openStudentStore, type StudentStore } from '@/store/student-store';
import { startLiveState } from './live-state';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

beforeEach(() => {
  // Only the date is faked. Promises and real timers keep running, which the test with a database
  // needs, while the tests move the clock by hand.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 8, 7, 8) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Whether the learner answers the next question right. */
type Answers = () => boolean;
const always: Answers = () => true;
const never: Answers = () => false;

/**
 * Handed to the end of a practice, which uses it to name the explanation of something missed. It
 * gives undefined for an exercise without help.
 */
const explanationIdFor = ({ help }: Exercise) => help?.explanation.stepId;

/** Saves nothing: saving is slow, and one path that is kept proves it for all. */
const forgetfulStore = {
  load: () => createInitialStudentState(),
  list: () => [],
  loadDevice: () => ({}),
  save() {},
  saveDevice() {},
} as unknown as StudentStore;

/**
 * Math.random is seeded from grade and seed, so that a run can be repeated. Calling this again
 * with the same pair starts the same row of numbers anew, which the test of wrong dates relies on
 * to compare two learners.
 */
function startLearner(grade: SchoolGrade, seed: string, store = forgetfulStore) {
  vi.spyOn(Math, 'random').mockImplementation(seededRandom(`${grade}-${seed}`));
  const live = startLiveState(store, () => {});
  live.setState((state) => ({ ...state, onboarded: true, activeGrade: grade }));

  const nodes = allLearningPathNodesForGrade(grade);
  const exams = learningPathExamsForGrade(grade);
  const stopIds = learningPathStopIds(nodes, exams);
  /** What the learner has done at each stop, as they would tell it themselves. */
  const done = new Map<string, { at: number; passed: boolean; crowns: number }>();
  // Read afresh at each call: a change puts a new state in place of the old one, and a kept
  // reference would go stale.
  const state = () => live.getData().state;

  // Asks for the very same object, not an equal copy: that is how a change says that it had
  // nothing to do. The result is compared and not stored.
  function expectNoChange(change: (state: StudentState) => StudentState) {
    expect(change(state())).toBe(state());
  }

  /** Answers every question and returns how many answers were right. */
  function answerAll(sessionId: string, answers: Answers): number {
    const { instances } = state().sessions[sessionId]!;
    const changesNothing = (action: SessionAction) =>
      expectNoChange((latest) => applySessionAction(latest, sessionId, action, Date.now()));
    let right = 0;
    for (const { instanceId, exercise } of instances) {
      // Asked once for each question. A second call would draw another number from a seeded
      // answerer and shift all later answers.
      const isRight = answers();
      const select: SessionAction = { type: 'select', instanceId, response: developmentResponse(exercise, isRight) };
      // Before anything is chosen there is nothing to submit or to leave behind, and a choice for
      // an unknown question is ignored.
      changesNothing({ type: 'submit', instanceId });
      changesNothing({ type: 'next', instanceId });
      changesNothing({ ...select, instanceId: 'another question' });
      live.sendSessionAction(sessionId, select);
      live.sendSessionAction(sessionId, { type: 'submit', instanceId });
      // Once graded, an answer stands: choosing again, submitting twice and retrying must all
      // leave the session as it is.
      changesNothing(select);
      changesNothing({ type: 'submit', instanceId });
      changesNothing({ type: 'retry', instanceId });
      // Half a minute for each question, so a review of 4 questions ends two minutes after it
      // began.
      vi.advanceTimersByTime(MINUTE / 2);
      live.sendSessionAction(sessionId, { type: 'next', instanceId });
      if (isRight) right += 1;
    }
    // The last "next" completes the session, and from then on there is no way back into it.
    expect(state().sessions[sessionId]!.status).toBe('completed');
    changesNothing({ type: 'previous', instanceId: instances.at(-1)!.instanceId });
    return right;
  }

  /** Back on the map, which plays what has been achieved, once. */
  function returnToMap(stopId: string, passed: boolean, crowns: number, allCorrect: boolean) {
    const before = done.get(stopId);
    // A stop pays only for beating its own best. After 3 crowns, a round worth 5 earns 2 more, and
    // a later round worth 4 earns none.
    const earned = Math.max(0, crowns - (before?.crowns ?? 0));
    const { pendingCompletion } = state().learningPath;
    // The celebration belongs to the first pass, also when it comes after failed tries; any other
    // round is an effort. The time matches exactly because the clock stands still between
    // finishing and this check.
    expect(pendingCompletion).toEqual({
      nodeId: stopId,
      kind: passed && !before?.passed ? 'celebration' : 'effort',
      createdAt: Date.now(),
      ...(allCorrect ? { result: 'all-correct' } : {}),
      ...(passed ? { passed } : {}),
      ...(earned > 0 ? { crownsEarned: earned } : {}),
    });
    // Returns the same state when there is nothing left to consume. The second call below still
    // holds the old completion and must find it already played.
    const play = (latest: StudentState) => {
      const learningPath = consumeLearningPathCompletion(latest.learningPath, pendingCompletion);
      return learningPath === latest.learningPath ? latest : { ...latest, learningPath };
    };
    live.setState(play);
    expectNoChange(play);

    // A pass is not lost by a worse round later, and the crowns add up to the best round so far.
    done.set(stopId, {
      at: Date.now(),
      passed: passed || before?.passed === true,
      crowns: (before?.crowns ?? 0) + earned,
    });
    // The app keeps a running total. Here it is added up again from all stops, so a crown paid
    // twice or forgotten shows at once.
    expect(state().crowns).toBe([...done.values()].reduce((sum, stop) => sum + stop.crowns, 0));
    vi.advanceTimersByTime(5 * MINUTE);
  }

  function practise(node: LearningPathNode, answers: Answers) {
    // A stop not visited yet has no entry, and undefined is not false: only a stop that was tried
    // and not passed counts as a review.
    const isReview = done.get(node.id)?.passed === false;
    live.setState((latest) => openNodePractice(latest, node.id, Date.now()));
    // Opening or preparing the same practice a second time, as a screen drawn twice might do, must
    // change nothing.
    expectNoChange((latest) => openNodePractice(latest, node.id, Date.now()));
    expectNoChange((latest) => prepareNodePractice(latest, node, Date.now()));

    const config = nodePracticeSessionConfig(node.id);
    // Reads the state when it is called, not when it is made, so the exercises are chosen from
    // what the learner has done by then.
    const build = (random: RandomSource) => nodePracticeExercises(state(), node, random);
    const attach = (latest: StudentState, id: string) => attachNodeSession(latest, node, id);
    const sessionId = live.startSession(config, build, attach);
    // A second start must find the session that is already running, not begin another beside it.
    expect(live.startSession(config, build, attach)).toBe(sessionId);
    expectNoChange((latest) => attach(latest, sessionId));

    const total = isReview ? 4 : practiceQuestionCountForNode(node);
    const exercises = state().sessions[sessionId]!.instances.map(({ exercise }) => exercise);
    expect(exercises, node.id).toHaveLength(total);
    expectVariety(exercises);

    const correct = answerAll(sessionId, answers);
    const {
      state: finished,
      outcome,
      missedExplanationId,
    } = finishNodePractice(state(), node, Date.now(), explanationIdFor);
    live.setState(finished);
    // Three quarters, in whole numbers to keep rounding out of it: with 4 questions, 3 right gives
    // 12 against 12 and passes, 2 right gives 8 and fails.
    const passed = 4 * correct >= 3 * total;
    expect(outcome).toMatchObject({ correct, total, passed, previouslyPassed: done.get(node.id)?.passed === true });
    // A failed practice names an explanation to go back to, and a passed one names none.
    expect(missedExplanationId === undefined).toBe(passed);
    expectNoChange((latest) => finishNodePractice(latest, node, Date.now(), explanationIdFor).state);
    // Crowns need more than half right, which is less than a pass. With 6 of 10 right, 12 beats 10
    // and earns 6 crowns, while 24 against 30 is no pass.
    returnToMap(node.id, passed, 2 * correct > total ? correct : 0, correct === total);
  }

  function takeExam(exam: LearningPathExam, answers: Answers) {
    // Filled while the exercises are built and read when the session is attached, so building has
    // to come first.
    let selection: ExamSelection | undefined;
    const attach = (latest: StudentState, id: string) => attachExamSession(latest, exam.id, id, selection);
    const sessionId = live.startSession(
      learningPathExamSessionConfig(exam),
      (random) => {
        selection = selectExamExercises(exam, { sessions: state().sessions, random });
        return selection.exercises;
      },
      attach,
    );
    expectNoChange((latest) => attach(latest, sessionId));
    // An exam that has been attached but not answered cannot be finished yet.
    expectNoChange((latest) => finishExam(latest, exam, Date.now()).state);

    const total = examQuestionCount(exam);
    const exercises = state().sessions[sessionId]!.instances.map(({ exercise }) => exercise);
    expect(exercises).toHaveLength(total);
    expectVariety(exercises);

    const correct = answerAll(sessionId, answers);
    const { state: finished, outcome } = finishExam(state(), exam, Date.now());
    live.setState(finished);
    // Seven tenths, again in whole numbers: 7 of 10 gives 70 against 70 and passes. Unlike a
    // practice, a failed exam pays no crowns.
    const passed = 10 * correct >= 7 * total;
    expect(outcome).toMatchObject({ correct, total, passed });
    expectNoChange((latest) => finishExam(latest, exam, Date.now()).state);
    // An exam without a mistake is not marked as all correct, hence the fixed false.
    returnToMap(exam.id, passed, passed ? correct : 0, false);
  }

  return {
    nodes,
    exams,
    stopIds,
    done,
    state,
    setState: live.setState,
    // Both are worked out from the state at the time of the call, so a loop has to ask again after
    // each visit.
    ending: () => learningPathEnding(state(), nodes, exams),
    recommended: () => mapRecommendedStopId(state(), nodes, exams),
    visit(stopId: string, answers: Answers) {
      // Exams and practices share one list of stops. An id that is no exam is taken to be a
      // practice.
      const exam = exams.find(({ id }) => id === stopId);
      if (exam) takeExam(exam, answers);
      else practise(nodes.find(({ id }) => id === stopId)!, answers);
    },
  };
}

type Learner = ReturnType<typeof startLearner>;

function expectVariety(exercises: readonly Exercise[]) {
  // No exercise may come twice in one session, and the same model may serve for two of them at
  // most.
  expect(new Set(exercises.map(exerciseRepetitionKey)).size).toBe(exercises.length);
  const models = exercises.map(pedagogicalExerciseModelId);
  for (const model of models) expect(models.filter((other) => other === model).length).toBeLessThanOrEqual(2);
}

/** Goes where the map points, until the path is complete. Returns the stops on the way. */
function followTheMap(learner: Learner, answers: Answers): string[] {
  const visited: string[] = [];
  // Goes on through the open path and through the stops that have to be repeated, until nothing is
  // left to do.
  while (learner.ending().kind !== 'complete') {
    const stopId = learner.recommended()!;
    learner.visit(stopId, answers);
    visited.push(stopId);
    // Without this bound, a map that kept pointing to a stop that cannot be passed would hang the
    // test.
    if (visited.length > 200) throw new Error(`No end in sight: ${visited.slice(-10).join(', ')}`);
  }
  expect(learner.recommended()).toBeUndefined();
  return visited;
}

describe.each(grades)('the path of grade %i', (grade) => {
  test('with every answer right, each stop is played once and all crowns are won', async () => {
    // This path is the one that goes through a real store. After a restart, what is loaded must
    // equal the state in memory.
    const file = await faultyDatabase();
    const learner = startLearner(grade, 'right', await openStudentStore(async () => file));
    expect(followTheMap(learner, always)).toEqual(learner.stopIds);
    expect(learner.ending()).toEqual({ kind: 'complete' });
    // With nothing wrong, a stop pays one crown for each question, so the highest total is the
    // number of questions on the whole path.
    const most = [...learner.nodes.map(practiceQuestionCountForNode), ...learner.exams.map(examQuestionCount)];
    expect(learner.state().crowns).toBe(most.reduce((sum, count) => sum + count, 0));

    const kept = await file.restart();
    expect(kept.load()).toEqual(learner.state());
  });

  test('with some answers wrong, failed stops come back until they pass', () => {
    const learner = startLearner(grade, 'mixed');
    const luck = seededRandom('luck');
    const visited = followTheMap(learner, () => luck() < 0.8);
    // More visits than stops means that some stops did fail and were played again. Otherwise the
    // test would prove nothing about coming back.
    expect(visited.length).toBeGreaterThan(learner.stopIds.length);
    expect([...learner.done.values()].every(({ passed }) => passed)).toBe(true);
  });

  test.each([70, 50])('with %i of 100 answers right, the exams follow the last new stop at once', (share) => {
    const learner = startLearner(grade, 'middling');
    const luck = seededRandom('middling');
    const examIds = learner.exams.map(({ id }) => id);
    while (learner.ending().kind === 'open') {
      const stopId = learner.recommended()!;
      // A failed visit counts as done here too. Once every practice has been tried, the map must
      // point to an exam, not to a failed practice.
      if (learner.nodes.every(({ id }) => learner.done.has(id))) expect(examIds).toContain(stopId);
      learner.visit(stopId, () => luck() * 100 < share);
    }
  });

  test('a wrong date changes nothing of the way', () => {
    /** Some stops on each of these days, and all others once the clock is right for good. */
    const wayWith = (...firstDays: Date[]) => {
      // Each way gets a new learner and the same two rows of chance, so the clock is all that
      // differs between them.
      const learner = startLearner(grade, 'clock');
      const luck = seededRandom('clock');
      const answers = () => luck() < 0.7;
      const begun = firstDays.flatMap((day) => {
        vi.setSystemTime(day);
        // The map is asked before each visit, and six stops a day over three days make eighteen
        // before the clock is set right.
        return Array.from({ length: 6 }, () => {
          const stopId = learner.recommended()!;
          learner.visit(stopId, answers);
          return stopId;
        });
      });
      vi.setSystemTime(new Date(2026, 8, 10));
      return [...begun, ...followTheMap(learner, answers)];
    };
    const way = wayWith(new Date(2026, 8, 7), new Date(2026, 8, 8), new Date(2026, 8, 9));
    // The first day lies far ahead and the third far behind, so later visits carry earlier dates.
    // The order of stops must not depend on that.
    expect(wayWith(new Date(2035, 0, 1), new Date(2026, 8, 8), new Date(2010, 0, 1))).toEqual(way);
  });

  test('with every answer wrong, the path asks for its exams again, and can still be completed', () => {
    const learner = startLearner(grade, 'wrong');
    // Follows the fixed order of the path instead of the map, so that each stop is failed exactly
    // once.
    for (const stopId of learner.stopIds) learner.visit(stopId, never);
    expect(learner.state().crowns).toBe(0);
    expect(learner.ending()).toMatchObject({ kind: 'reinforce', stopId: learner.exams[0]!.id, exam: true });

    const [first] = learner.nodes;
    vi.advanceTimersByTime(DAY);
    const { learningPath } = learner.state();
    // A day later the first failed practice is offered for review, with a step of help to begin
    // from. Once the offer is recorded as shown, it is not made again at that moment.
    expect(reviewOfferNodeId(learningPath, learner.nodes, Date.now())).toBe(first!.id);
    expect(reviewOfferHelpStepId(learningPath, first!.id)).toBeDefined();
    learner.setState((state) => ({ ...state, learningPath: recordReviewOfferShown(learningPath, Date.now()) }));
    expect(reviewOfferNodeId(learner.state().learningPath, learner.nodes, Date.now())).toBeUndefined();
    // This stop was failed before, so the visit is a short review of 4 questions, and passing it
    // settles the stop.
    learner.visit(first!.id, always);

    const visited = followTheMap(learner, always);
    // The exams come before the other failed practices, although those stand earlier on the path.
    expect(visited.slice(0, 2)).toEqual(learner.exams.map(({ id }) => id));
    expect([...learner.done.values()].every(({ passed }) => passed)).toBe(true);
  });
});
