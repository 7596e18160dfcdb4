/** What a phone has kept for years, or got from another version, may lack anything. No single record may take the others away. */
import { expect, test } from 'vitest';
import { enqueueSponsorProgress, withNewLink } from '@/family/outbox';
import { applySessionAction } from '@/learning/learner/session-actions';
import {
  actionFor,
  learnerWith,
  sessionConfig,
  withFirstAnswers,
  yesNoSession,
} from '@/learning/learner/session-fixtures';
import { withSessionGivenUp } from '@/learning/learner/session-resumption';
import { allLearningPathNodesForGrade } from '@/learning/path/learning-path';
import { nodePracticeSessionConfig } from '@/learning/practice/node-practice';
import { nodeNeedsSupport, skillEvidence } from '@/learning/practice/skill-evidence';
import type { ExerciseSession } from '@/learning/session/session-machine';
import { faultyDatabase } from './database-fixtures';
import { openStudentStore } from './student-store';

const skill = 'math.grade2.numbers-to-100';

/** Every place in a value, as the names that lead there. */
function placesIn(value: unknown): string[][] {
  // Texts, numbers, `null` and `undefined` end the walk with no places of their own. Arrays go on,
  // since they are objects too, and their indexes serve as names.
  if (!(value instanceof Object)) return [];
  // A part comes before the parts inside it: `{ a: [5] }` gives `['a']` and then `['a', '0']`.
  return Object.entries(value).flatMap(([name, part]) => [[name], ...placesIn(part).map((place) => [name, ...place])]);
}

/** The value with something else in that place, or with nothing there. */
function damaged(value: unknown, [name = '', ...further]: readonly string[], damage?: unknown): unknown {
  // Walks down while names are left and puts the damage in at the last one. Left out, `damage` is
  // `undefined`, which `JSON.stringify` drops from an object but writes as `null` in an array.
  const next = (part: unknown) => (further.length ? damaged(part, further, damage) : damage);
  // Indexes are compared as text because `placesIn` gives them as text. The array keeps its
  // length, so an entry is spoilt rather than taken out.
  if (Array.isArray(value)) return value.map((entry, index) => (`${index}` === name ? next(entry) : entry));
  const record = value as Record<string, unknown>;
  // Copies on the way down, so the value passed in stays whole and can be damaged again at the
  // next place.
  return { ...record, [name]: next(record[name]) };
}

// Stores one practice for each place, each lacking just that place, and then does with them
// together what the app does: look for evidence, give up, save.
test('a practice that lacks something keeps no other stop shut, and is lost only when it lacks what all are chosen by', async () => {
  // The wrong first answer is what `skillEvidence` must still find further down, among all the
  // damaged neighbours.
  const session = withFirstAnswers(yesNoSession('whole', sessionConfig('scored'), 1), [false]);
  const instances = session.instances.map((instance) => ({
    ...instance,
    // Its options name this question.
    exercise: {
      ...instance.exercise,
      generation: { generatorId: 'choose_fraction_from_visual', params: { total: 4, selectedCount: 3 } },
    },
  }));
  const places = placesIn({ ...session, instances });
  const database = await faultyDatabase();
  const store = await openStudentStore(async () => database);
  // The id of a practice is the place it will lack, such as `instances.0.exercise`, so the list of
  // lost ones below reads as a list of places.
  store.save(learnerWith(...places.map((place) => ({ ...session, id: place.join('.') }))));
  for (const place of places) {
    const json = JSON.stringify(damaged({ ...session, instances, id: place.join('.') }, place));
    // Written past the store, straight into the JSON. The columns beside it stay whole, and
    // `readSession` relies on them for id, status and context.
    database.runSync('UPDATE sessions SET session_json = ? WHERE session_id = ?', [json, place.join('.')]);
  }

  // Opens a new store on a copy of the file, so nothing that the first store holds in memory can
  // hide the damage.
  const restarted = await database.restart();
  const loaded = restarted.load();
  const { sessions } = loaded;
  expect(skillEvidence(sessions, skill).errorModels).not.toEqual([]);
  const givenUp = places.reduce((state, place) => withSessionGivenUp(state, place.join('.')), loaded);
  expect(() => restarted.save(givenUp)).not.toThrow();
  // This is the shape that `readSession` falls back to. A practice that merely lost its `config`
  // is not counted, as its `mode` is then missing and its questions are still there.
  const isLost = ({ instances, config }: ExerciseSession) => instances.length === 0 && config.mode === 'guided';
  // A lost `generation` is not in the list, because an exercise may do without one; one that is
  // there must have its `generatorId` and `params`. The order is that of `placesIn`, kept by the
  // row order of the sessions.
  expect(Object.keys(sessions).filter((id) => isLost(sessions[id]!))).toEqual([
    'instances',
    'instances.0',
    'instances.0.exercise',
    'instances.0.exercise.skills',
    'instances.0.exercise.skills.0',
    'instances.0.exercise.generation.generatorId',
    'instances.0.exercise.generation.params',
    'results',
  ]);
});

test('whatever is broken in old practices, the next answer counts with its time and a family can be linked', async () => {
  const [node] = allLearningPathNodesForGrade(2);
  const config = nodePracticeSessionConfig(node!.id);
  const old = {
    ...withFirstAnswers(yesNoSession('old', config, 1), [true]),
    status: 'completed',
    completedAt: 1,
  } as const;
  // Three kinds of damage for each place, with ids such as `results null`. Unlike a missing part,
  // a text in the wrong place can get through a check that merely asks whether something is there.
  const cases = [undefined, null, 'a text'].flatMap((damage) =>
    placesIn(old).map((place) => ({ id: `${place.join('.')} ${damage}`, place, damage })),
  );
  const database = await faultyDatabase();
  const store = await openStudentStore(async () => database);
  // The practice to be answered is stored whole beside the broken ones, so a failure below comes
  // from its neighbours.
  const learner = learnerWith(yesNoSession('next', config), ...cases.map(({ id }) => ({ ...old, id })));
  store.save({ ...learner, activeGrade: 2 });
  for (const { id, place, damage } of cases) {
    const json = JSON.stringify(damaged(old, place, damage));
    database.runSync('UPDATE sessions SET session_json = ? WHERE session_id = ?', [json, id]);
  }

  const loaded = (await database.restart()).load();
  // Chooses an answer and submits it at time 1000. The practice is taken from `state` anew for
  // each move, since the first move gives a new state.
  const answered = (['no', 'submit'] as const).reduce(
    (state, move) => applySessionAction(state, 'next', actionFor(state.sessions.next!, move), 1000),
    loaded,
  );
  expect(answered.sessions.next?.results).toMatchObject({ 'next:0': { firstAnswerCorrect: false, submittedAt: 1000 } });
  const connection = { childId: 'c', deviceId: 'd', linkId: 'l', sponsorDisplayName: 'Ana', idempotentReplay: false };
  // Linking a family gathers learning events from the old practices too, so this goes through the
  // damaged records once more.
  const { sponsor } = enqueueSponsorProgress(answered, withNewLink(answered, connection));
  expect(sponsor?.outbox[0]?.progress.learning.events.length).toBeGreaterThan(0);
});

// Three ways to be unreadable: text that is no JSON, JSON without entries to look at, and an entry
// that is no boolean. `readSupport` answers all three with `NOTHING_KNOWN`.
test.each(['{', 'null', '{"math.grade2.numbers-to-100":"?"}'])(
  'which skills need support is worked out anew when %s is all that is kept of it',
  async (kept) => {
    const database = await faultyDatabase();
    const store = await openStudentStore(async () => database);
    store.save(learnerWith(withFirstAnswers(yesNoSession('a', sessionConfig('scored')), [false, false])));
    // A plain `INSERT` fails on a key that exists, so this also counts on the save before it
    // having kept no support for this learner.
    database.runSync('INSERT INTO device_state VALUES (?, ?)', ['support learner', kept]);
    expect(nodeNeedsSupport((await database.restart()).load().sessions, { skills: [skill] })).toBe(true);
  },
);
