/*
 * Checks the parsers for what the app and the family service exchange by running a table of
 * contracts: each entry holds a parser, a record it accepts, and changes paired with the message
 * each one must cause. A table test spreads every change over the good record and compares the
 * messages. Further tests pin how texts are cleaned and gaps filled, how many reports one request
 * may carry, and that the progress built from the app's own learning path passes the map parser
 * unchanged. The fixtures build on one another, so editing a small one such as the step or the
 * exam alters several contracts at once.
 */
import { expect, test } from 'vitest';
import { createInitialStudentState } from '@/learning/learner/student-state';
import { allLearningPathNodesForGrade, grades } from '@/learning/path/learning-path';
import { learningPathExamsForGrade } from '@/learning/practice/learning-path-exams';
import { buildSponsorProgress } from '../course-progress';
import { parseAppErrorReport, parseAppErrorReports } from './errors';
import { parseFamilyMapSnapshot } from './family-map';
import {
  parseChildInviteCreateRequest,
  parseChildInviteResponse,
  parseChildInviteStatusResponse,
  parseFamilyNames,
  parsePairingClaimRequest,
  parsePairingClaimResponse,
  parseProgressSyncRequest,
  parseProgressSyncResponse,
} from './pairing';
import { parseAppUsageEvent, parseAppUsageEvents } from './usage';

/**
 * Upper-case letters let the usage test show that its three ids come back in lower case.
 */
const uuid = 'A0B1C2D3-0000-4000-8000-00000000000f';
const time = '2026-09-07T08:00:00.000Z';

/**
 * The score bounds itself: lastCorrect may reach lastTotal, so 11 of 10 is refused while 7 of 10
 * holds.
 */
const result = { attempts: 1, lastCorrect: 7, lastTotal: 10, passed: true, lastTakenAt: time };
const step = { id: 's1', title: 'Sumar', status: 'passed' };
/**
 * Two steps with different ids: the exam below hangs on s2, while s1 is free to serve as a
 * clashing exam id or as a wrong next stop.
 */
const block = { id: 'b1', title: 'Sumas', steps: [step, { ...step, id: 's2' }] };
const exam = { id: 'e1', title: 'Examen', unitTitle: 'Unidad', afterStepId: 's2', result };
/**
 * A step event must carry null for both correct and total; even a correct of 0 is refused.
 */
const passed = {
  id: 'p',
  kind: 'step_passed',
  stopId: 's1',
  title: 'Sumar',
  occurredAt: time,
  localDate: '2026-09-07',
  correct: null,
  total: null,
};
/**
 * Needs an id of its own because event ids may not repeat, and a full score because an exam event
 * without one is refused.
 */
const taken = { ...passed, id: 't', kind: 'exam_completed', correct: 7, total: 10 };
/**
 * The parts refer to each other: next names exam e1, which must be in exams, and that exam names
 * step s2, which must be in sections. Renaming an id in one place breaks the good case.
 */
const map = {
  version: 2,
  avatarId: 'pimu',
  grade: 4,
  courseTitle: 'Matemática 4.º',
  crowns: 5,
  isActiveCourse: true,
  next: { kind: 'exam', id: 'e1', title: 'Examen', blockTitle: 'Sumas', sectionTitle: 'Números' },
  sections: [{ title: 'Números', blocks: [block] }],
  exams: [exam],
  events: [passed, taken],
};
/**
 * The course has to agree with the grade inside the map: MATH-CU-4 goes with grade 4, and
 * MATH-CU-5 over the same map is refused.
 */
const progress = { courseId: 'MATH-CU-4', updatedAt: time, learning: map };
/**
 * The blank inside the code and those around the name are deliberate input for the cleaning test,
 * which expects 123456 and Lía.
 */
const claim = { code: '123 456', localChildId: 'child', displayName: ' Lía ', grade: 4, devicePublicId: 'phone' };
/**
 * Serves twice: as the answer to a claim, and as the connection inside the status of an invite.
 */
const link = {
  childId: uuid,
  deviceId: uuid,
  linkId: uuid,
  sponsorDisplayName: 'Ana',
  syncToken: 'x',
  idempotentReplay: false,
};
const sync = { childId: uuid, deviceId: uuid, progress };
/**
 * Leaves out grade, updateId and data, so the good case also covers a report without its optional
 * members.
 */
const usage = {
  id: uuid,
  kind: 'answer',
  occurredAt: time,
  install: uuid,
  learner: uuid,
  appVersion: '1.0.0',
  build: 'release',
};
const report = { message: 'x', fatal: true, appVersion: '1.0.0', platform: 'android', osVersion: '34' };

/** A record that holds, and what each change to it is refused with. */
type Contract = [parse: (value: unknown) => unknown, good: object, refused: [change: object, message: string][]];

/**
 * The index reaches the maker so that items can get different ids; makers that ignore it produce
 * repeated items on purpose.
 */
const many = (count: number, make: (index: number) => unknown) =>
  Array.from({ length: count }, (_, index) => make(index));
/**
 * Builds a change that replaces the whole list of sections with a single one around the given
 * blocks.
 */
const sections = (blocks: unknown[]) => ({ sections: [{ title: 'Números', blocks }] });
/**
 * The offset keeps ids apart between blocks: seven blocks of 30 starting at 30 times their index
 * run from n0 to n209, so the total of 210 is what fails, not a repeated id.
 */
const steps = (count: number, from = 0) => many(count, (index) => ({ ...step, id: `n${from + index}` }));

/**
 * The keys become test names. A change that breaks two rules pins which is checked first: grade
 * 4.5 with an empty displayName must be refused for the grade. Neighbouring cases separate rules
 * that look alike: 31 steps in one block break the limit per block, seven blocks of 30 break the
 * limit for the map; a second block b2 with the same steps repeats step ids, one without steps
 * repeats only the block id. Reordering checks in a parser can therefore fail a case although
 * every rule still holds.
 */
const contracts: Record<string, Contract> = {
  claim: [
    parsePairingClaimRequest,
    claim,
    [
      [{ code: 123456 }, 'code debe ser texto'],
      [{ code: '1'.repeat(17) }, 'code no es válido'],
      [{ code: '12345' }, 'code debe contener seis dígitos'],
      [{ code: '123\t456' }, 'code debe contener seis dígitos'],
      [{ grade: 4.5, displayName: '' }, 'grade debe ser un entero'],
      [{ grade: 7, displayName: '' }, 'grade no es válido'],
      [{ grade: Number.NaN }, 'grade no es válido'],
      [{ localChildId: ' ' }, 'localChildId no es válido'],
      [{ displayName: 'x'.repeat(101) }, 'displayName no es válido'],
      [{ progress: [] }, 'progress debe ser un objeto'],
    ],
  ],
  'claimed link': [
    parsePairingClaimResponse,
    link,
    [
      [{ childId: `${uuid}0` }, 'childId no es válido'],
      [{ deviceId: 'x' }, 'deviceId debe ser un UUID'],
      [{ linkId: undefined }, 'linkId debe ser texto'],
      [{ syncToken: 'x'.repeat(201) }, 'syncToken no es válido'],
      [{ idempotentReplay: 'false' }, 'idempotentReplay debe ser booleano'],
    ],
  ],
  'new invite': [
    parseChildInviteCreateRequest,
    { ...claim, grade: 4.5 },
    [
      [{ localChildId: null, grade: 9 }, 'localChildId debe ser texto'],
      [{ grade: '4' }, 'grade no es válido'],
    ],
  ],
  invite: [
    parseChildInviteResponse,
    { code: '123456', pollToken: 'x', expiresAt: time },
    [
      [{ code: '1234567' }, 'code no es válido'],
      [{ pollToken: '' }, 'pollToken no es válido'],
      [{ expiresAt: '2026-09-07' }, 'expiresAt debe ser una fecha ISO'],
    ],
  ],
  'status of an invite': [
    parseChildInviteStatusResponse,
    { status: 'connected', connection: link },
    [
      [{ status: 'pending' }, 'status no es válido'],
      [{ connection: null }, 'response debe ser un objeto'],
      [{ connection: { ...link, linkId: undefined } }, 'linkId debe ser texto'],
    ],
  ],
  progress: [
    parseProgressSyncRequest,
    sync,
    [
      [{ progress: undefined, childId: 'x' }, 'progress es obligatorio'],
      [{ progress: { ...progress, courseId: 'MATH-CU-5' } }, 'El curso no coincide con el resumen'],
      [{ progress: { ...progress, updatedAt: '2026-09-07' } }, 'progress.updatedAt debe ser una fecha ISO'],
      [{ progress: { ...progress, learning: { ...map, exams: {} } } }, 'Lista inválida'],
      [{ childId: '' }, 'childId no es válido'],
      [{ avatarKey: 'red' }, 'avatarKey no es válido'],
      [{ avatarKey: 1 }, 'avatarKey debe ser texto'],
    ],
  ],
  'confirmed progress': [parseProgressSyncResponse, { ok: true }, [[{ ok: 'true' }, 'ok debe ser true']]],
  map: [
    parseFamilyMapSnapshot,
    map,
    [
      [{ version: '2' }, 'Versión de resumen desconocida'],
      [{ grade: 1 }, 'Grado inválido'],
      [{ grade: 7 }, 'Número inválido'],
      [{ courseTitle: ` ${'x'.repeat(200)}` }, 'Texto inválido'],
      [{ courseTitle: ' ' }, 'Texto inválido'],
      [{ crowns: -1 }, 'Número inválido'],
      [{ isActiveCourse: 1 }, 'Estado inválido'],
      [{ avatarId: null }, 'Avatar de estudiante inválido'],
      [{ sections: many(31, () => ({ title: 'x', blocks: [] })) }, 'Lista inválida'],
      [sections([{ ...block, steps: steps(31) }]), 'Lista inválida'],
      [sections(many(7, (index) => ({ ...block, id: `b${index}`, steps: steps(30, 30 * index) }))), 'Lista inválida'],
      [sections([block, { ...block, id: 'b2' }]), 'Identificadores repetidos'],
      [sections([block, { ...block, steps: [] }]), 'Identificadores repetidos'],
      [sections([{ ...block, steps: [{ ...step, status: 'done' }] }]), 'Estado inválido'],
      [{ exams: [{ ...exam, afterStepId: 'e1' }] }, 'Examen sin paso'],
      [{ exams: [{ ...exam, id: 's1' }], next: null }, 'Identificadores repetidos'],
      [{ exams: [{ ...exam, result: undefined }] }, 'Objeto inválido'],
      [{ exams: [{ ...exam, result: { ...result, attempts: 0 } }] }, 'Resultado inválido'],
      [{ exams: [{ ...exam, result: { ...result, lastCorrect: 11 } }] }, 'Número inválido'],
      [{ next: undefined }, 'Objeto inválido'],
      [{ next: { ...map.next, kind: 'unit' } }, 'Paso siguiente inválido'],
      [{ next: { ...map.next, id: 's1' } }, 'Paso siguiente desconocido'],
      [{ events: [passed, passed] }, 'Identificadores repetidos'],
      [{ events: many(101, () => passed) }, 'Lista inválida'],
      [{ events: [{ ...passed, kind: 'played' }] }, 'Actividad inválida'],
      [{ events: [{ ...passed, correct: undefined }] }, 'Número inválido'],
      [{ events: [{ ...passed, correct: 0 }] }, 'Resultado inválido'],
      [{ events: [{ ...taken, correct: null }] }, 'Resultado inválido'],
      [{ events: [{ ...taken, correct: 11 }] }, 'Resultado inválido'],
      [{ events: [{ ...passed, localDate: '2026-02-30' }] }, 'Día inválido'],
      [{ events: [{ ...passed, localDate: '2026-9-07' }] }, 'Día inválido'],
      [{ events: [{ ...passed, occurredAt: '2026-09-07' }] }, 'Fecha inválida'],
    ],
  ],
  'usage report': [
    parseAppUsageEvent,
    usage,
    [
      [{ kind: 'tap', id: '' }, 'kind no es válido'],
      [{ occurredAt: 'hoy' }, 'occurredAt no es válido'],
      [{ build: 'test' }, 'build no es válido'],
      [{ grade: 0 }, 'grade no es válido'],
      [{ install: 'x' }, 'install no es válido'],
      [{ appVersion: ' ' }, 'appVersion no es válido'],
      [{ updateId: '' }, 'updateId no es válido'],
      [{ data: [] }, 'data no es válido'],
    ],
  ],
  'error report': [
    parseAppErrorReport,
    report,
    [
      [{ platform: 'ipad', fatal: 1 }, 'platform no es válido'],
      [{ fatal: 'true' }, 'fatal no es válido'],
      [{ message: ' ' }, 'message no es válido'],
      [{ stack: ' ' }, 'stack no es válido'],
      [{ osVersion: 34 }, 'osVersion no es válido'],
    ],
  ],
};

/** What the parser says to a value; nothing when it takes it. */
function refusal(parse: (value: unknown) => unknown, value: unknown): string | undefined {
  try {
    parse(value);
    return undefined;
  } catch (error) {
    // Something thrown that is not an Error still yields a text, so it is not mistaken for
    // acceptance and matches none of the expected messages.
    return error instanceof Error ? error.message : 'no error';
  }
}

test.each(Object.entries(contracts))('%s: takes what holds, and refuses the rest', (_, [parse, good, refused]) => {
  // Compared with the parsed good record, not with the good record itself, because parsers may
  // trim texts and fill in missing members.
  expect(parse({ ...good, extra: 'x' })).toEqual(parse(good));
  expect(parse({ ...good, extra: 'x' })).not.toHaveProperty('extra');
  // Only some refusal is required, since the wording differs between parsers. The empty list
  // matters because typeof calls it an object too.
  expect([undefined, null, [], 'x', 7].map((value) => refusal(parse, value))).not.toContain(undefined);
  // A change replaces whole top-level members, so nested changes must spread the inner fixture
  // themselves. A member set to undefined stands for one that is missing.
  const told = refused.map(([change]) => [change, refusal(parse, { ...good, ...change })]);
  // Each message stays paired with its change and the lists are compared whole, so one failure
  // shows every case that differs; a change that was accepted appears with undefined.
  expect(told).toEqual(refused);
});

test('texts are cleaned, and what may be missing is filled in', () => {
  // An absent progress comes back as null, so readers of a claim meet one form of "none".
  expect(parsePairingClaimRequest(claim)).toEqual({ ...claim, code: '123456', displayName: 'Lía', progress: null });
  expect(parseProgressSyncRequest({ ...sync, avatarKey: ' gold ' }).avatarKey).toBe('gold');
  // Only an absent avatar gets the default; the table above shows that null is refused.
  expect(parseFamilyMapSnapshot({ ...map, avatarId: undefined }).avatarId).toBe('pimu');
  // Unusable names are dropped without failing the list, and the limit of five counts what is
  // left. Of nine entries, 7, the blank and the text of 101 characters go, B is trimmed, and F
  // falls off as the sixth. Cutting to five before filtering would leave only Ana and B.
  expect(parseFamilyNames(['Ana', 7, ' ', 'x'.repeat(101), ' B ', 'C', 'D', 'E', 'F'])).toEqual([
    'Ana',
    'B',
    'C',
    'D',
    'E',
  ]);
  // When no name survives, the member is left out altogether instead of being an empty list.
  expect(parsePairingClaimResponse({ ...link, familyNames: [' ', 1] })).not.toHaveProperty('familyNames');

  // Two keys and two values here are unacceptable and vanish without an error: the keys a-b and
  // 1a, the list and NaN. The long text is cut from 200 to 160 characters.
  const data = { 'a-b': 1, '1a': 1, list: [1], text: 'x'.repeat(200), right: true, none: Number.NaN };
  expect(parseAppUsageEvent({ ...usage, data })).toEqual({
    ...usage,
    id: uuid.toLowerCase(),
    install: uuid.toLowerCase(),
    learner: uuid.toLowerCase(),
    grade: null,
    updateId: null,
    data: { text: 'x'.repeat(160), right: true },
  });
  // Thirteen keys from ka to km, one more than is kept; 97 is the character code of the letter a.
  const keys = Object.fromEntries(
    many(13, (index) => [`k${String.fromCharCode(97 + index)}`, index]) as [string, number][],
  );
  // Surplus keys are dropped and the event is still taken, unlike a surplus of events in a
  // request.
  expect(Object.keys(parseAppUsageEvent({ ...usage, data: keys }).data)).toHaveLength(12);
});

test('a request brings some reports, and not too many', () => {
  // Fifty copies share one id and all come back, so reading a request does not remove duplicates.
  expect(parseAppUsageEvents({ events: many(50, () => usage) })).toHaveLength(50);
  expect(parseAppErrorReports({ reports: many(5, () => report) })).toHaveLength(5);
  // Just outside both ends: an empty request is refused like one that is too long. The text only
  // has to occur within the message.
  for (const count of [0, 51])
    expect(() => parseAppUsageEvents({ events: many(count, () => usage) })).toThrow('events');
  for (const count of [0, 6])
    expect(() => parseAppErrorReports({ reports: many(count, () => report) })).toThrow('reports');
});

// Ties the limits of the map parser to the real content: a path that outgrows them, or repeats an
// id, fails here for its grade.
test.each(grades)('the family service takes the whole path of grade %i', (grade) => {
  const now = Date.now();
  const nodes = allLearningPathNodesForGrade(grade);
  const learner = createInitialStudentState();
  // Marks every node of the grade as passed, keyed by node id as the student state expects.
  const passedAt = Object.fromEntries(nodes.map(({ id }) => [id, now]));
  const examResults = Object.fromEntries(
    learningPathExamsForGrade(grade).map(({ id }) => [
      id,
      { attempts: 1, lastCorrect: 9, lastTotal: 10, lastTakenAt: now, bestCorrect: 9, crowns: 9, passedAt: now },
    ]),
  );
  // Runs both extremes, a learner who has just started and one who has passed everything, because
  // they fill the map differently.
  for (const learningPath of [learner.learningPath, { ...learner.learningPath, passedAt, examResults }]) {
    const sent = buildSponsorProgress({ ...learner, learningPath }, grade, time).learning;
    // Equality with what was sent means the parser trimmed and dropped nothing: a title with an
    // outer blank would be accepted, yet fail here.
    expect(parseFamilyMapSnapshot(sent)).toEqual(sent);
  }
});
