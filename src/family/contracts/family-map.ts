/**
 * What the family sees of one course: its map, its exams, the next stop and what the learner did lately. The parsers
 * give a clean record, or fail with the first rule that is broken.
 */
import {
  FAMILY_MAP_VERSION,
  type FamilyMapBlock,
  type FamilyMapEvent,
  type FamilyMapExam,
  type FamilyMapExamResult,
  type FamilyMapNext,
  type FamilyMapSection,
  type FamilyMapSnapshot,
  type FamilyMapStep,
} from '@/learning/learner/family-records';
import { isDateTime, isRecord, type JsonRecord } from './json-records';

/**
 * The limits per level alone would allow 30 × 30 × 30 = 27,000 steps, so the total has its own,
 * much lower limit. The limit on exam questions applies to exam results and to exam events alike.
 */
export const FAMILY_MAP_LIMITS = {
  sections: 30,
  blocksPerSection: 30,
  stepsPerBlock: 30,
  /** All steps of a map together. */
  steps: 200,
  exams: 30,
  events: 100,
  examQuestions: 100,
} as const;

/**
 * The ids a snapshot may carry. Removing one makes every snapshot that still sends it fail; their
 * order has no effect.
 */
export const STUDENT_AVATAR_IDS = [
  'pimu',
  'female_afro',
  'male_afro',
  'female_robot',
  'male_robot',
  'girl_glasses',
  'boy_gamer',
  'robot_cuban',
  'girl_princess',
  'girl_gamer',
  'girl_hero',
  'girl_astronaut',
  'boy_hero',
  'boy_explorer',
  'boy_soccer',
  'boy_scientist',
  'girl_artist',
  'girl_headband',
  'boy_soccer_curly',
  'boy_explorer_cap',
] as const;

const MOST_TEXT = 200;

/**
 * Reads in order of dependence: steps first, then the exams that hang on them, then the next stop,
 * which may be either. The remaining plain fields are read last, while the result is built, so a
 * broken list is reported before a broken title. Any failure throws, so a caller never gets part
 * of a map.
 */
export function parseFamilyMapSnapshot(value: unknown): FamilyMapSnapshot {
  const map = record(value);
  // Comes before all other fields, so a snapshot of another version is named as such and not by
  // whichever field differs. The text '2' does not match.
  if (map.version !== FAMILY_MAP_VERSION) fail('Versión de resumen desconocida');
  // Two steps give two messages: 7 fails the range as a number, while 1 passes it and is refused
  // as a grade below 2.
  const grade = wholeNumber(map.grade, 0, 6);
  if (grade < 2) fail('Grado inválido');

  const sections = list(map.sections, FAMILY_MAP_LIMITS.sections, parseSection);
  const blocks = sections.flatMap((section) => section.blocks);
  const stepIds = blocks.flatMap(({ steps }) => steps.map(({ id }) => id));
  // Needed after the lists have passed: seven blocks of 30 steps each keep their own limit but
  // make 210 together.
  if (stepIds.length > FAMILY_MAP_LIMITS.steps) fail('Lista inválida');
  // Step ids must differ across the whole map, not just within a block, because exams and the next
  // stop refer to a step by id alone.
  assertDifferent(stepIds);
  assertDifferent(blocks.map(({ id }) => id));

  const exams = list(map.exams, FAMILY_MAP_LIMITS.exams, (exam) => parseExam(exam, stepIds));
  const examIds = exams.map(({ id }) => id);
  // Steps and exams share one set of ids, so an exam called s1 clashes with step s1. This also
  // catches two exams with the same id.
  assertDifferent([...stepIds, ...examIds]);

  // Null says that there is no next stop; a missing member goes on to parseNext and fails there.
  const next = map.next === null ? null : parseNext(map.next, { step: stepIds, exam: examIds });
  const events = list(map.events, FAMILY_MAP_LIMITS.events, parseFamilyMapEvent);
  // Only the ids of the events are compared; their stopId is not looked up in the map.
  assertDifferent(events.map(({ id }) => id));
  return {
    version: FAMILY_MAP_VERSION,
    avatarId: map.avatarId === undefined ? 'pimu' : parseStudentAvatarId(map.avatarId),
    grade,
    courseTitle: text(map.courseTitle),
    crowns: wholeNumber(map.crowns, 0, 1_000_000),
    isActiveCourse: flag(map.isActiveCourse),
    next,
    sections,
    exams,
    events,
  };
}

export function parseFamilyMapEvent(value: unknown): FamilyMapEvent {
  const event = record(value);
  const kind = oneOf(event.kind, ['step_practised', 'step_passed', 'exam_completed'], 'Actividad inválida');
  // Null passes through, but undefined fails as a number. The upper bound is loose because the
  // comparison with total below settles it: 11 of 10 gets past this line and is refused there.
  const correct = event.correct === null ? null : wholeNumber(event.correct, 0, 1_000);
  const total = event.total === null ? null : wholeNumber(event.total, 0, FAMILY_MAP_LIMITS.examQuestions);
  // A finished exam needs both numbers, at least one question and no more right answers than
  // questions. The step kinds need both to be null, so 0 does not count as "no score".
  const possible =
    kind === 'exam_completed'
      ? correct !== null && total !== null && total > 0 && correct <= total
      : correct === null && total === null;
  if (!possible) fail('Resultado inválido');
  return {
    id: text(event.id),
    kind,
    stopId: text(event.stopId),
    title: text(event.title),
    occurredAt: dateTime(event.occurredAt),
    localDate: day(event.localDate),
    correct,
    total,
  };
}

export function parseStudentAvatarId(value: unknown): string {
  return oneOf(value, STUDENT_AVATAR_IDS, 'Avatar de estudiante inválido');
}

function parseSection(value: unknown): FamilyMapSection {
  const section = record(value);
  return { title: text(section.title), blocks: list(section.blocks, FAMILY_MAP_LIMITS.blocksPerSection, parseBlock) };
}

function parseBlock(value: unknown): FamilyMapBlock {
  const block = record(value);
  return {
    id: text(block.id),
    title: text(block.title),
    steps: list(block.steps, FAMILY_MAP_LIMITS.stepsPerBlock, parseStep),
  };
}

function parseStep(value: unknown): FamilyMapStep {
  const step = record(value);
  const status = oneOf(step.status, ['passed', 'review', 'new'], 'Estado inválido');
  return { id: text(step.id), title: text(step.title), status };
}

function parseExam(value: unknown, stepIds: readonly string[]): FamilyMapExam {
  const exam = record(value);
  const afterStepId = text(exam.afterStepId);
  // Both sides were trimmed by text(), so outer blanks cannot break the match.
  if (!stepIds.includes(afterStepId)) fail('Examen sin paso');
  // An exam without a result must say so with null; leaving the member out fails.
  const result = exam.result === null ? null : parseExamResult(exam.result);
  return { id: text(exam.id), title: text(exam.title), unitTitle: text(exam.unitTitle), afterStepId, result };
}

function parseExamResult(value: unknown): FamilyMapExamResult {
  const result = record(value);
  // Read before lastCorrect because it is that number's upper bound: with a total of 10, 11 is out
  // of range.
  const lastTotal = wholeNumber(result.lastTotal, 0, FAMILY_MAP_LIMITS.examQuestions);
  const lastCorrect = wholeNumber(result.lastCorrect, 0, lastTotal);
  const attempts = wholeNumber(result.attempts, 0, 10_000);
  // Zero lies within the ranges above and is refused here with its own message. A result therefore
  // stands for at least one attempt at one question.
  if (lastTotal < 1 || attempts < 1) fail('Resultado inválido');
  // Whether it was passed is taken as sent, not worked out again from the score.
  return {
    attempts,
    lastCorrect,
    lastTotal,
    passed: flag(result.passed),
    lastTakenAt: dateTime(result.lastTakenAt),
  };
}

function parseNext(value: unknown, ids: Readonly<Record<FamilyMapNext['kind'], readonly string[]>>): FamilyMapNext {
  const next = record(value);
  const kind = oneOf(next.kind, ['exam', 'step'], 'Paso siguiente inválido');
  const id = text(next.id);
  // Looks only among the ids of the stated kind: an exam with id s1 is unknown even when s1 is a
  // step on the map.
  if (!ids[kind].includes(id)) fail('Paso siguiente desconocido');
  return {
    kind,
    id,
    title: text(next.title),
    blockTitle: text(next.blockTitle),
    sectionTitle: text(next.sectionTitle),
  };
}

// Fields

function fail(message: string): never {
  // The return type never lets a call stand where a value is expected, as in the conditional and
  // ?? expressions below.
  throw new Error(message);
}

function record(value: unknown): JsonRecord {
  return isRecord(value) ? value : fail('Objeto inválido');
}

/** Texts are measured as they were sent, blanks included. */
function text(value: unknown, longest = MOST_TEXT): string {
  if (typeof value !== 'string' || value.length > longest) return fail('Texto inválido');
  // A text of blanks trims to the empty string, which is falsy and so fails.
  return value.trim() || fail('Texto inválido');
}

function wholeNumber(value: unknown, from: number, to: number): number {
  // Both ends are included. NaN, fractions and numbers written as text are refused.
  const isValid = typeof value === 'number' && Number.isInteger(value) && value >= from && value <= to;
  return isValid ? value : fail('Número inválido');
}

function flag(value: unknown): boolean {
  return typeof value === 'boolean' ? value : fail('Estado inválido');
}

function oneOf<Value extends string>(value: unknown, allowed: readonly Value[], otherwise: string): Value {
  // Returning the entry found in the list gives the narrow type without a cast. The match is
  // exact, with no trimming.
  return allowed.find((each) => each === value) ?? fail(otherwise);
}

function list<Item>(value: unknown, most: number, parse: (item: unknown) => Item): Item[] {
  // The length is checked before any item is parsed, and an empty list is fine. The arrow keeps
  // the index that map supplies from reaching the parser as a second argument.
  return Array.isArray(value) && value.length <= most ? value.map((item) => parse(item)) : fail('Lista inválida');
}

function dateTime(value: unknown): string {
  const written = text(value, 40);
  return isDateTime(written) ? written : fail('Fecha inválida');
}

/** A day that the calendar has: some engines read the 30th of February as the 2nd of March. */
function day(value: unknown): string {
  const written = text(value, 10);
  // The pattern demands two-digit months, so 2026-9-07 becomes NaN without being given to
  // Date.parse.
  const time = /^\d{4}-\d{2}-\d{2}$/.test(written) ? Date.parse(`${written}T00:00:00.000Z`) : Number.NaN;
  // NaN has to be ruled out first because toISOString throws on an invalid date. Comparing the
  // written day with the one read back then catches 2026-02-30 where it was read as 2026-03-02.
  const exists = !Number.isNaN(time) && new Date(time).toISOString().slice(0, 10) === written;
  return exists ? written : fail('Día inválido');
}

function assertDifferent(ids: readonly string[]): void {
  if (new Set(ids).size < ids.length) fail('Identificadores repetidos');
}
