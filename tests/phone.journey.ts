/** The journeys run in a browser. This one runs what an Android phone gets instead: other scripts, views and database calls. */
import { beforeAll, expect, test } from 'vitest';
import { buildPhone, compileForPhone } from '../scripts/phone.mjs';
import type { Exercise } from '../src/exercises/core/record/exercise';
import type { SchoolGrade } from '../src/exercises/core/record/school-grade';
import { yesNoExercise } from '../src/learning/learner/session-fixtures';
import {
  createInitialStudentState,
  type DeviceSettings,
  type StudentState,
} from '../src/learning/learner/student-state';
import { allLearningPathNodesForGrade, learningPathNodeById } from '../src/learning/path/learning-path';
import { attachNodeSession, nodePracticeSessionConfig } from '../src/learning/practice/node-practice';
import { openNodePractice } from '../src/learning/practice/open-practice';
import { createSession } from '../src/learning/session/session-machine';
import { openMemoryDatabase } from '../src/platform/database-node';
import { familyService } from './family-service';
import { databaseOf } from './kept-database';
import { type PhoneView, startPhone } from './phone';

/**
 * Ten minutes, as the limit for the hook that builds the bundle. The tests share that one build.
 */
const BUILD_MS = 600_000;

let bundle: string;
beforeAll(async () => {
  bundle = await buildPhone();
}, BUILD_MS);

test('the script engine of a phone understands every line', async () => {
  expect(await compileForPhone(bundle)).toMatchObject({ ok: true });
});

// The first phone goes through onboarding, a practice and two games. Its database file is then
// given to a second one, which must show the same progress before reminders and the family link
// are tried.
test('a child starts and practises on a phone, uses its back key, and finds everything when they come back', async () => {
  const phone = await startPhone(bundle);
  await phone.tap('¡Vamos!');
  await phone.type('Nombre o apodo', 'Lía');
  await phone.tap('Continuar');
  // The app uses this key press itself: it goes from the avatars back to the name, which is why
  // Continuar is tapped a second time.
  expect(await phone.back()).toBe(false);
  await phone.tap('Continuar');
  await phone.tap('Elegir avatar Astronauta');
  await phone.tap('2.º grado');

  await phone.tap(/^Formar el 10/);
  await phone.tap('Ver explicación');
  await phone.tap('Escuchar la explicación');
  // Comparing the whole list shows that nothing else has sounded up to here.
  expect(phone.sounds).toEqual([expect.stringMatching(/^g2-as2-/)]);
  await phone.find('Volver a la actividad');
  expect(await phone.back()).toBe(false);
  for (let question = 0; question < 8; question += 1) {
    await phone.find('Comprobar');
    // The first option is taken, right or wrong. So the practice may end passed or merely
    // finished, and the pattern below allows both.
    const option = phone.views().find(({ props }) => props.role === 'radio' || props.role === 'checkbox');
    await phone.tap(`${option?.props.accessibilityLabel}`);
    await phone.tap('Comprobar');
    await phone.tap(/^(Continuar|Terminar práctica)$/);
  }
  // One sound of success or failure for each of the eight questions. Other sounds, such as the
  // explanation, are left out of the count.
  expect(phone.sounds.filter((sound) => sound === 'success' || sound === 'wrong')).toHaveLength(8);
  await phone.find('Continuar al mapa');
  expect(await phone.back()).toBe(false);

  const finished = /^Formar el 10, práctica (superada|terminada)/;
  await phone.find(finished);
  // The views are measured on the map and again in each game, as each draws other things.
  expect(outOfThisWorld(phone.views())).toEqual([]);

  await phone.tap('Juegos');
  for (const [game, move] of [
    ['Memoria de parejas', 'Tarjeta 1, boca abajo'],
    ['Arma el número', /^Cifra \d$/],
  ] as const) {
    await phone.tap(new RegExp(`^Jugar: ${game}\\.`));
    await phone.tap('¡A jugar!');
    await phone.tap(move);
    expect(outOfThisWorld(phone.views())).toEqual([]);
    expect(await phone.back()).toBe(false);
  }
  // The face of the card.
  expect(phone.announced.at(-1)).toMatch(/^\d+( \S+ \d+)?$/);
  await phone.find(/^Continuar: Arma el número\./);
  await phone.tap('Mi camino');
  // On the map there is nothing left to go back to, so this time the key is not used up by the
  // app.
  expect(await phone.back()).toBe(true);
  expect(phone.errors).toEqual([]);
  expect(phone.unheard).toEqual([]);
  expect(phone.fontless).toEqual(new Set());

  const service = familyService();
  // The service is made by the test so that it can hand out the family code that is typed below.
  const nextDay = await startPhone(bundle, phone.databaseFile(), { service });
  await nextDay.find(finished);

  await nextDay.tap('Perfil de Lía');
  await nextDay.turnOn('Avisos de Pimu');
  await nextDay.tap('A las 15:00');
  // Gives title and hour of each notification, the hour in local time, which is what the child
  // chose.
  const reminders = () =>
    nextDay
      .notifications()
      .map(({ content, trigger }) => [content.title, new Date(Number(trigger.timestamp)).getHours()]);
  // On three days a week, but for today: Lía has practised.
  await expect.poll(reminders).toContainEqual(['Pimu te espera', 15]);
  expect(reminders().length).toBeLessThanOrEqual(3);

  await nextDay.tap(/^Mi familia/);
  await nextDay.type('Código familiar de seis dígitos', service.giveCode('Ana'));
  await nextDay.tap('Conectar');
  // Ana is linked. This phone keeps no secrets, so that it soon asks for another code.
  await nextDay.find('Escribir código');
  expect(nextDay.unheard).toEqual([]);
  expect(nextDay.fontless).toEqual(new Set());
});

// The explanation is opened and asked to speak although the phone refuses. Getting back to the
// question shows that the refusal stops nothing.
test('on a phone that refuses to play sounds and films a child practises without', async () => {
  const explained: Exercise = {
    ...yesNoExercise('explained'),
    help: { explanation: { epigraphId: 'fractions', stepId: 'simplifying-fractions' } },
  };
  const phone = await startPhone(bundle, await askedFirst(6, 'same-value', explained), { refusesAudio: true });
  await phone.tap(/^Mismo valor, forma más sencilla/);
  await phone.tap('Ver explicación');
  await phone.tap('Escuchar la explicación');
  await phone.tap('Volver a la actividad');
  await phone.find('Comprobar');
});

test('on an old phone, a tap brings back the keyboard that the back key has hidden', async () => {
  const phone = await startPhone(bundle, undefined, { version: 28 });
  await phone.tap('¡Vamos!');
  await phone.tap('Nombre o apodo');
  await phone.hideKeyboard();
  await phone.tap('Nombre o apodo');
  // The second focus is the point: the field must ask for the keyboard anew after the blur.
  expect(phone.commands).toEqual(['focus', 'blur', 'focus']);
});

test('a link from another app opens no page', async () => {
  const link = 'vamopimu://family-invite';
  // The link is tried both ways, as what starts the app and as what reaches it while it runs.
  const phone = await startPhone(bundle, undefined, { link });
  await phone.find('¡Vamos!');
  await phone.follow(link);
  // An unwanted page might open late, so its absence is not judged at once.
  await new Promise((resolve) => setTimeout(resolve, 1000));
  await phone.tap('¡Vamos!');
  await phone.find('Nombre o apodo');
  expect(phone.views().filter(({ props }) => props.text === 'Mi familia')).toEqual([]);
});

test('after a first pass the phone asks once whether it may remind, and from then on for a rating, over the map alone', async () => {
  // Empty settings mean that the question about reminders has not been asked yet.
  const first = await startPhone(bundle, await beforeCelebration({}));
  await first.find('Sí, avísame');
  await first.tap('Sí, avísame');
  expect(first.notifications(), 'a tap that was on its way is no answer').toEqual([]);
  await new Promise((resolve) => setTimeout(resolve, 1000));
  await first.tap('Sí, avísame');
  await expect.poll(() => first.notifications().length).toBeGreaterThan(1);
  // The question about reminders and the one for a rating must not come on the same visit.
  expect(first.ratingsAsked()).toBe(0);

  // With asked set, the reminders are settled even though they are off, and the rating has its
  // turn.
  const asked: DeviceSettings = { reminders: { enabled: false, hour: 17, asked: true } };
  const second = await startPhone(bundle, await beforeCelebration(asked));
  await expect.poll(second.ratingsAsked, { timeout: 10_000 }).toBe(1);

  const hasty = await startPhone(bundle, await beforeCelebration(asked));
  await hasty.tap(/recomendado$/);
  await hasty.find('Comprobar');
  // The child has left the map for a practice. Four seconds give a request that was already
  // waiting the time to appear, which it must not.
  await new Promise((resolve) => setTimeout(resolve, 4000));
  expect(hasty.ratingsAsked()).toBe(0);
});

test('who cannot see colours a circle by the actions that it offers', async () => {
  const [node] = allLearningPathNodesForGrade(4);
  // The yes-or-no exercise lends its remaining fields. What is asked becomes one part of a circle
  // of four, with none coloured at the start.
  const colour: Exercise = {
    ...yesNoExercise('colour'),
    type: 'fraction-select',
    visual: { kind: 'circle', totalParts: 4, highlightedPartIndexes: [] },
    target: { numerator: 1, denominator: 4 },
  };
  const phone = await startPhone(bundle, await askedFirst(4, node!.id, colour));
  await phone.tap(/recomendado$/);
  const circle = /^Círculo dividido en 4 partes/;
  await phone.find(circle);
  expect(phone.explored()).toContainEqual(expect.stringMatching(circle));
  // The tap of a screen reader has no place on the picture.
  await phone.tap(circle);
  // Part 3 is chosen and taken back, then part 2 is chosen. That leaves 1 of 4 parts, which meets
  // the target of 1/4 whichever part it is.
  await phone.choose(circle, 'Seleccionar la parte 3');
  await phone.choose(circle, 'Quitar selección de la parte 3');
  await phone.choose(circle, 'Seleccionar la parte 2');
  // The order matters: the plain tap gives a hint and selects nothing, and each action is
  // announced once.
  expect(phone.announced).toEqual([
    'Elige la parte en el menú de acciones',
    'Parte 3 seleccionada',
    'Parte 3 sin seleccionar',
    'Parte 2 seleccionada',
  ]);
  await phone.tap('Comprobar');
  await phone.find('Terminar práctica');
  expect(phone.sounds).toContain('success');
});

test('a finger that explores the page finds the blocks of the map, and what lies on a balance', async () => {
  // The learner's state is written straight into a database, which skips onboarding and opens the
  // map of grade 4.
  const learner = { ...createInitialStudentState(), onboarded: true, activeGrade: 4 } as const;
  const phone = await startPhone(bundle, await databaseOf(learner));
  await phone.find(/recomendado$/);
  expect(phone.explored()).toEqual(expect.arrayContaining(['Números romanos', '0 de 2 pasos superados']));
  await phone.tap('Juegos');
  await phone.tap(/^Jugar: Equilibra la balanza\./);
  await phone.find('¡A jugar!');
  expect(phone.explored()).toContain('Ejemplo resuelto de Equilibra la balanza');
  await phone.tap('¡A jugar!');
  await phone.find('Platillo derecho');
  expect(phone.explored()).toEqual(
    expect.arrayContaining([expect.stringMatching(/^Platillo izquierdo, \d+$/), 'Platillo derecho, vacío']),
  );

  phone.restless.clear(); // The icons of the tabs fade.
  // Two weights are placed, so that a balance that already carries something is also seen to move
  // without leaving anything in restless.
  for (let placed = 0; placed < 2; placed += 1) {
    await phone.tap(/^Pesa \d+$/);
    await phone.tap('Platillo derecho');
  }
  expect(phone.restless).toEqual(new Set());
});

test('what a page catches is reported once, without a word to the child', async () => {
  const [node] = allLearningPathNodesForGrade(2);
  // No such kind of picture exists in the types, hence the cast. It makes the drawing fail while
  // the rest of the exercise stays valid.
  const drawnElsewhere = { ...yesNoExercise('hologram'), earlyVisual: { kind: 'hologram' } } as unknown as Exercise;
  // The session is created with an ordinary exercise, and the faulty one is put into its instances
  // afterwards.
  const session = createSession('session-hologram', nodePracticeSessionConfig(node!.id), () => [yesNoExercise('q')]);
  const instances = session.instances.map((instance) => ({ ...instance, exercise: drawnElsewhere }));
  const opened = openNodePractice(createInitialStudentState(), node!.id, 1);
  const stored = { ...opened, sessions: { [session.id]: { ...session, instances } } };
  const learner = { ...attachNodeSession(stored, node!, session.id), onboarded: true, activeGrade: 2 } as const;
  const service = familyService();
  // Nothing moves on this phone, which its animations report as fatal.
  const reported = () => service.errors.filter(({ fatal }) => !fatal).map(({ message }) => message);
  const phone = await startPhone(bundle, await databaseOf(learner), { service });
  await phone.tap(/recomendado$/);
  await phone.find('Comprobar');
  // Comprobar is found before this, so the question can still be used although its picture failed.
  await expect.poll(reported).toHaveLength(1);

  const damaged = await openMemoryDatabase(await databaseOf(learner));
  // A lone brace is not valid JSON, so the stored profile can no longer be read.
  damaged.runSync("UPDATE learner_state SET profile_json = '{'");
  const stopped = await startPhone(bundle, damaged.exportBytes(), { service });
  await stopped.find('Volver a intentarlo');
  // Both phones report to the same service. The first message belongs to the picture and is
  // skipped.
  await expect.poll(() => reported().slice(1)).toEqual(['Invalid persisted learner profile']);
});

/** The database of a learner whose practice at this stop asks only this. */
function askedFirst(activeGrade: SchoolGrade, nodeId: string, exercise: Exercise): Promise<Uint8Array> {
  const session = createSession('session-asked', nodePracticeSessionConfig(nodeId), () => [exercise]);
  const opened = openNodePractice(createInitialStudentState(), nodeId, 1);
  const stored = { ...opened, sessions: { [session.id]: session } };
  const learner = attachNodeSession(stored, learningPathNodeById(nodeId)!, session.id);
  return databaseOf({ ...learner, onboarded: true, activeGrade });
}

/** The database of a learner who is coming back to the map from their third pass. */
async function beforeCelebration(device: DeviceSettings): Promise<Uint8Array> {
  const state = createInitialStudentState();
  const ids = allLearningPathNodesForGrade(2).map(({ id }) => id);
  // The first three stops get times a day apart: index 0 two days ago, index 1 one day ago, index
  // 2 now.
  const times = Object.fromEntries(ids.slice(0, 3).map((id, index) => [id, Date.now() - (2 - index) * 86_400_000]));
  const learner: StudentState = {
    ...state,
    onboarded: true,
    activeGrade: 2,
    profile: { ...state.profile, name: 'Lía', schoolGrade: 2 },
    learningPath: {
      ...state.learningPath,
      visitedAt: times,
      finishedAt: times,
      passedAt: times,
      pendingCompletion: { nodeId: ids[2]!, kind: 'celebration', createdAt: Date.now() },
    },
  };
  return databaseOf(learner, device);
}

/** Measures that no screen has. A phone reads some styles otherwise than a browser, and draws such a view where nobody sees it. */
function outOfThisWorld(views: readonly PhoneView[]): string[] {
  const look = (value: unknown, path: string): string[] => {
    // Colours can be large whole numbers and are no measures. The test is on the whole path, so
    // everything below such a name is skipped too.
    if (/colou?r|payload/i.test(path)) return [];
    if (typeof value === 'number') return Math.abs(value) < 100_000 ? [] : [`${path}: ${value}`];
    // The first check keeps null out, which typeof also calls an object. Arrays are walked by
    // index, and texts and functions give nothing.
    return value && typeof value === 'object'
      ? Object.entries(value).flatMap(([name, part]) => look(part, `${path}.${name}`))
      : [];
  };
  return views.flatMap(({ name, props }) => look(props, name));
}
