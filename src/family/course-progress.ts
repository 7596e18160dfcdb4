/** A learner's course as their family sees it: the map with what has been done, the next stop and every event so far. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { localDayKey } from '@/learning/day-key';
import {
  FAMILY_MAP_VERSION,
  type FamilyMapBlock,
  type FamilyMapEvent,
  type FamilyMapExam,
  type FamilyMapNext,
  type FamilyMapSection,
  type SponsorProgress,
} from '@/learning/learner/family-records';
import type { StudentState } from '@/learning/learner/student-state';
import {
  allLearningPathNodesForGrade,
  grades,
  type LearningPathBlock,
  type LearningPathNode,
  learningPathForGrade,
} from '@/learning/path/learning-path';
import { type LearningPathProgress, learningPathNodePracticeStatus } from '@/learning/path/learning-path-progress';
import {
  type LearningPathExam,
  learningPathExamsForGrade,
  mapRecommendedStopId,
} from '@/learning/practice/learning-path-exams';
import type { ExerciseSession } from '@/learning/session/session-machine';

/** The courses that the family is told about: the active one, and those in which something has been done. */
export function reportedGrades({ activeGrade, learningPath }: StudentState): SchoolGrade[] {
  // A state may lack `examResults`; without the default, `Object.keys` would throw on undefined.
  const { visitedAt, finishedAt, passedAt, examResults = {} } = learningPath;
  // The keys of the four records are ids of nodes or exams. They form one list across all grades,
  // and an id may stand in it more than once.
  const touched = [visitedAt, finishedAt, passedAt, examResults].flatMap(Object.keys);
  // A grade without blocks is left out even when it is the active one.
  return grades.filter((grade) => {
    const { blocks, stops } = courseOf(grade);
    return blocks.length > 0 && (grade === activeGrade || touched.some((id) => stops.has(id)));
  });
}

/**
 * Puts together two kinds of parts: the map and the events, which are remembered by the records
 * they were made of, and the avatar, crowns and active mark, which are read afresh on each call.
 */
export function buildSponsorProgress(state: StudentState, grade: SchoolGrade, updatedAt: string): SponsorProgress {
  const progress = state.learningPath;
  // The default has to be the one shared object. `remembered` looks records up by identity, so a
  // new `{}` here would miss on every call.
  const { finishedAt, passedAt, examResults = NONE } = progress;
  const course = courseOf(grade);
  // To find the next stop, every answer ever given is read. Amid a practice it stays where it was.
  const { passes, ...map } = remembered(maps, [course, finishedAt, passedAt, examResults], () => ({
    next: nextStop(course, state),
    sections: mapSections(course, progress),
    exams: course.exams.map((exam) => mapExam(exam, progress)),
    passes: passEvents(course, progress),
  }));
  // Each session is remembered by itself, so a change in one leaves the events of the others in
  // place. A session without an event is remembered as an empty list, which `flatMap` drops.
  const practices = Object.values(state.sessions).flatMap((session) =>
    remembered(practiceEvents, [course, session], () => practiceEvent(course, session) ?? []),
  );
  // The spread makes a new list, so sorting leaves the remembered `passes` untouched. Events of
  // the same moment are ordered by id, which keeps the result the same from call to call.
  return {
    courseId: `MATH-CU-${grade}`,
    updatedAt,
    learning: {
      version: FAMILY_MAP_VERSION,
      avatarId: state.profile.avatar,
      grade,
      courseTitle: `Matemática ${grade}.º`,
      crowns: state.crowns,
      isActiveCourse: grade === state.activeGrade,
      ...map,
      events: [...passes, ...practices].sort(
        (a, b) => compareText(a.occurredAt, b.occurredAt) || compareText(a.id, b.id),
      ),
    },
  };
}

type Course = Readonly<{
  blocks: readonly LearningPathBlock[];
  nodes: readonly LearningPathNode[];
  exams: readonly LearningPathExam[];
  /** Nodes and exams by their ids. */
  stops: ReadonlyMap<string, LearningPathNode | LearningPathExam>;
}>;

/**
 * Besides saving work, this keeps one object for each grade, and that object is the first key
 * under which maps and practices are remembered.
 */
const courses = new Map<SchoolGrade, Course>();

/** The same record for each grade, made when it is first asked for. */
function courseOf(grade: SchoolGrade): Course {
  const known = courses.get(grade);
  if (known) return known;
  const nodes = allLearningPathNodesForGrade(grade);
  const exams = learningPathExamsForGrade(grade);
  // Nodes and exams share one map, so their ids must differ: with equal ids the exam would replace
  // the node.
  const stops = new Map([...nodes, ...exams].map((stop) => [stop.id, stop]));
  const course = { blocks: learningPathForGrade(grade)?.blocks ?? [], nodes, exams, stops };
  courses.set(grade, course);
  return course;
}

/**
 * An exam has no block or section of its own here, so it borrows them from the node it follows.
 * Without a matching node there is no next stop.
 */
function nextStop({ nodes, exams }: Course, state: StudentState): FamilyMapNext | null {
  const stopId = mapRecommendedStopId(state, nodes, exams);
  const exam = exams.find(({ id }) => id === stopId);
  const node = nodes.find(({ id }) => id === (exam?.afterNodeId ?? stopId));
  if (!node) return null;
  const { id, title } = exam ?? node;
  const { blockTitle, sectionTitle } = node;
  return { kind: exam ? 'exam' : 'step', id, title, blockTitle, sectionTitle };
}

/** Neighbouring blocks with the same section title stand in one section. */
function mapSections({ blocks }: Course, progress: LearningPathProgress): FamilyMapSection[] {
  const sections: { title: string; blocks: FamilyMapBlock[] }[] = [];
  for (const { id, title, sectionTitle, nodes } of blocks) {
    // Skipped before sections are compared, so an empty block does not part its neighbours: blocks
    // titled A, B (empty) and A give one section A.
    if (nodes.length === 0) continue;
    const steps = nodes.map((node) => ({
      id: node.id,
      title: node.title,
      status: stepStatus[learningPathNodePracticeStatus(progress, node.id)],
    }));
    // Just the last section is compared, so the titles A, B, A give three sections and the order
    // of the path is kept.
    const section = sections.at(-1);
    if (section?.title === sectionTitle) section.blocks.push({ id, title, steps });
    else sections.push({ title: sectionTitle, blocks: [{ id, title, steps }] });
  }
  return sections;
}

const stepStatus = { passed: 'passed', failed: 'review', unstarted: 'new' } as const;

function mapExam(
  { id, title, unitTitle, afterNodeId }: LearningPathExam,
  progress: LearningPathProgress,
): FamilyMapExam {
  const result = progress.examResults?.[id];
  return {
    id,
    title,
    unitTitle,
    afterStepId: afterNodeId,
    result: result
      ? {
          attempts: result.attempts,
          lastCorrect: result.lastCorrect,
          lastTotal: result.lastTotal,
          passed: result.passedAt !== undefined,
          lastTakenAt: isoTime(result.lastTakenAt),
        }
      : null,
  };
}

/**
 * The prefix in the id keeps a pass apart from the `practice:` and `exam:` events in the same
 * list.
 */
function passEvents({ nodes }: Course, { passedAt }: LearningPathProgress): FamilyMapEvent[] {
  return nodes.flatMap((node) => {
    const time = passedAt[node.id];
    return time === undefined ? [] : learningEvent('step_passed', `passed:${node.id}`, node, time);
  });
}

/** A practice or an exam of this course that the learner has finished. */
function practiceEvent({ nodes, exams }: Course, session: ExerciseSession): FamilyMapEvent | undefined {
  const { id, config, completedAt, instances, results } = session;
  // An old record may hold anything in its place, which no calendar knows.
  const isFinished = session.status === 'completed' && typeof completedAt === 'number' && instances.length > 0;
  // The check also narrows `completedAt` to a number for the calls below.
  if (!isFinished || config.context.kind !== 'learning-path' || id.startsWith('demo-')) return undefined;
  // The second part is a node id or the word `exam`, and then the third is the exam's id:
  // "x/exam/e1" leads to exam e1.
  const [, nodeId, examId] = config.context.activityId.split('/');
  if (nodeId !== 'exam') {
    // A node of another course is not found, so the practice gives no event in this one.
    const node = nodes.find((each) => each.id === nodeId);
    return node && learningEvent('step_practised', `practice:${id}`, node, completedAt);
  }
  const exam = exams.find((each) => each.id === examId);
  // An exercise without a result counts as not correct, because the total comes from the
  // instances: 5 instances with 4 right first answers give 4 of 5.
  const correct = instances.filter(({ instanceId }) => results[instanceId]?.firstAnswerCorrect).length;
  return (
    exam && {
      ...learningEvent('exam_completed', `exam:${id}`, exam, completedAt),
      correct,
      total: instances.length,
    }
  );
}

function learningEvent(
  kind: FamilyMapEvent['kind'],
  id: string,
  stop: Readonly<{ id: string; title: string }>,
  time: number,
): FamilyMapEvent {
  // The moment is written in UTC, where an evening may already bear the next date, so the day is
  // given separately.
  return {
    id,
    kind,
    stopId: stop.id,
    title: stop.title,
    occurredAt: isoTime(time),
    localDate: localDayKey(time),
    correct: null,
    total: null,
  };
}

/**
 * `toISOString` throws a RangeError for a time that is no valid date, so callers must pass a real
 * one.
 */
const isoTime = (time: number) => new Date(time).toISOString();

const compareText = (a: string, b: string) => (a < b ? -1 : Number(a > b));

// Every tap asks for two maps of each course, which mostly agree: what was made of the same records is used again.

const NONE = {};
/**
 * Entries can be freed once their key record is no longer in use. This relies on changed state
 * arriving as new objects: a record changed in place would still bring the old result.
 */
const maps = new WeakMap<object, unknown>();
const practiceEvents = new WeakMap<object, unknown>();

/**
 * Walks one WeakMap per record: for [course, session], the course leads to an inner map, and the
 * session leads there to the result. `make` runs only when the last record is not yet known.
 */
function remembered<Result>(memory: WeakMap<object, unknown>, madeOf: readonly object[], make: () => Result): Result {
  const [record, ...others] = madeOf;
  if (!record) throw new Error('Nothing to remember it by');
  if (!memory.has(record)) memory.set(record, others.length > 0 ? new WeakMap() : make());
  const found = memory.get(record);
  return others.length > 0 ? remembered(found as typeof memory, others, make) : (found as Result);
}
