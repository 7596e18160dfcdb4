/** What a phone has kept for years, or got from another version, may lack anything. No single record may take the others away. */
import { expect, test } from 'vitest';
import { learnerWith, sessionConfig, withFirstAnswers, yesNoSession } from '@/learning/learner/session-fixtures';
import { withSessionGivenUp } from '@/learning/learner/session-resumption';
import { nodeNeedsSupport, skillEvidence } from '@/learning/practice/skill-evidence';
import type { ExerciseSession } from '@/learning/session/session-machine';
import { faultyDatabase } from './database-fixtures';
import { openStudentStore } from './student-store';

const skill = 'math.grade2.numbers-to-100';

/** Every place in a value, as the names that lead there. */
function placesIn(value: unknown): string[][] {
  if (!(value instanceof Object)) return [];
  return Object.entries(value).flatMap(([name, part]) => [[name], ...placesIn(part).map((place) => [name, ...place])]);
}

function without(value: unknown, [name = '', ...further]: readonly string[]): unknown {
  if (Array.isArray(value)) {
    return value.map((entry, index) =>
      `${index}` === name ? (further.length ? without(entry, further) : null) : entry,
    );
  }
  const { [name]: part, ...others } = value as Record<string, unknown>;
  return further.length ? { ...others, [name]: without(part, further) } : others;
}

test('a practice that lacks something keeps no other stop shut, and is lost only when it lacks what all are chosen by', async () => {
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
  store.save(learnerWith(...places.map((place) => ({ ...session, id: place.join('.') }))));
  for (const place of places) {
    const json = JSON.stringify(without({ ...session, instances, id: place.join('.') }, place));
    database.runSync('UPDATE sessions SET session_json = ? WHERE session_id = ?', [json, place.join('.')]);
  }

  const restarted = await database.restart();
  const loaded = restarted.load();
  const { sessions } = loaded;
  expect(skillEvidence(sessions, skill).errorModels).not.toEqual([]);
  const givenUp = places.reduce((state, place) => withSessionGivenUp(state, place.join('.')), loaded);
  expect(() => restarted.save(givenUp)).not.toThrow();
  const isLost = ({ instances, config }: ExerciseSession) => instances.length === 0 && config.mode === 'guided';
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

test.each(['{', 'null', '{"math.grade2.numbers-to-100":"?"}'])(
  'which skills need support is worked out anew when %s is all that is kept of it',
  async (kept) => {
    const database = await faultyDatabase();
    const store = await openStudentStore(async () => database);
    store.save(learnerWith(withFirstAnswers(yesNoSession('a', sessionConfig('scored')), [false, false])));
    database.runSync('INSERT INTO device_state VALUES (?, ?)', ['support learner', kept]);
    expect(nodeNeedsSupport((await database.restart()).load().sessions, { skills: [skill] })).toBe(true);
  },
);
