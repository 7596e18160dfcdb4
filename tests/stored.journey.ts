/** What another version has stored, or a browser does not store at all. */
import { mkdtempSync, rmSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { chromium as findChromium } from '../scripts/chromium.mjs';
import { withFirstAnswers } from '../src/learning/learner/session-fixtures';
import { createInitialStudentState, type StudentState } from '../src/learning/learner/student-state';
import { attachExamSession, selectExamExercises } from '../src/learning/practice/exam-practice';
import { learningPathExamSessionConfig, learningPathExamsForGrade } from '../src/learning/practice/learning-path-exams';
import {
  attachNodeSession,
  nodePracticeExercises,
  nodePracticeSessionConfig,
} from '../src/learning/practice/node-practice';
import { openNodePractice } from '../src/learning/practice/open-practice';
import { createSession, type ExerciseSession } from '../src/learning/session/session-machine';
import { journeyPhones } from './browser';
import { bringLearner } from './kept-database';
import { answerQuestions } from './learner';

const phones = journeyPhones();
/**
 * The journeys use the first exam of grade 2 and the first stop that it covers.
 */
const [exam] = learningPathExamsForGrade(2);
const [node] = exam!.nodes;

/** In the middle of a practice and of an exam, with crowns from earlier ones. */
function learnerAtWork(): StudentState {
  const fresh = createInitialStudentState();
  const profile = { ...fresh.profile, name: 'Lía', schoolGrade: 2 } as const;
  // The stop's 5 crowns and the learner's total of 5 must agree, since the tests later read the
  // total from the map.
  const learningPath = { ...fresh.learningPath, nodeCrowns: { [node!.id]: 5 } };
  let state: StudentState = { ...fresh, profile, onboarded: true, activeGrade: 2, crowns: 5, learningPath };
  state = openNodePractice(state, node!.id, 1);
  const practice = createSession('session-practice', nodePracticeSessionConfig(node!.id), (random) =>
    nodePracticeExercises(state, node!, random),
  );
  // The selection is made before the session, because both need it: the session takes its
  // exercises, and `attachExamSession` records the selection itself.
  const selection = selectExamExercises(exam!, { sessions: {}, random: Math.random });
  const taken = createSession('session-exam', learningPathExamSessionConfig(exam!), () => selection.exercises);
  // Both sessions are stored under their own ids, the same ids that are then attached to the stop
  // and the exam.
  state = { ...state, sessions: { [practice.id]: practice, [taken.id]: taken } };
  return attachExamSession(attachNodeSession(state, node!, practice.id), exam!.id, taken.id, selection);
}

/** The session as a version with other questions would have stored it. */
function changed({ instances, ...session }: ExerciseSession, change: object): ExerciseSession {
  // Each question keeps its `instanceId`, and `change` overwrites fields of its exercise. Other
  // fields of an instance are dropped, while those of the session, such as its id, stay.
  return {
    ...session,
    instances: instances.map(({ instanceId, exercise }) => ({ instanceId, exercise: { ...exercise, ...change } })),
  };
}

async function openWith(state: StudentState): Promise<Page> {
  const phone = await phones.newPhone({ breaks: /./ });
  // The stored state has to be there before the page opens, so that the app finds it on its first
  // load.
  await bringLearner(phone, state);
  const page = await phone.newPage();
  await page.goto('/');
  return page;
}

test.each([
  ['drawn', { earlyVisual: { kind: 'hologram' } }],
  ['graded', { feedback: null }],
])('a practice and an exam whose questions cannot be %s begin anew, and crowns stay', async (_, change) => {
  const state = learnerAtWork();
  const sessions = Object.values(state.sessions).map((session) => [session.id, changed(session, change)]);
  const page = await openWith({ ...state, sessions: Object.fromEntries(sessions) });
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  // A question that cannot be graded still appears, so an answer has to be tapped before the
  // trouble shows. One that cannot be drawn needs no tap: waiting for the button is enough.
  const tapAnswer = async () => {
    await button('Comprobar').waitFor();
    if ('feedback' in change) await page.getByRole('radio').or(page.getByRole('checkbox')).first().click();
  };

  await button(/recomendado$/).click();
  await tapAnswer();
  // Eight right answers fill a whole practice, so nothing of the broken one may have been counted.
  await answerQuestions(page, Array(8).fill('right'));
  await page.getByLabel('8 de 8 respuestas correctas').waitFor();
  await button('Continuar al mapa').click();
  // The stop goes from 5 crowns to 8, and so does the total. Adding the new result to the old one
  // would give 13.
  await button(/^8 coronas/).waitFor();

  await page.goto(`/learning-path-exam?examId=${exam!.id}`);
  // With questions that cannot be graded, the old exam opens first and gives way after a tap.
  // Otherwise the start button is there at once.
  if ('feedback' in change) await tapAnswer();
  await button('Empezar el examen').click();
  await answerQuestions(page, Array(2).fill('right'));
  await page.reload();
  // Two answers were given before the reload, so the new exam must go on at its third question.
  await page.getByText('3/', { exact: false }).first().waitFor();
});

test('a practice that was answered to its end is counted, though its last question cannot be drawn', async () => {
  const state = learnerAtWork();
  const practice = changed(state.sessions['session-practice']!, { earlyVisual: { kind: 'hologram' } });
  const answered = withFirstAnswers(practice, Array(8).fill(true));
  // Index 7 is the last of eight questions, counted from 0. With all eight answered and the status
  // completed, opening the stop must lead to the result and not to a new practice.
  const sessions = { ...state.sessions, [practice.id]: { ...answered, index: 7, status: 'completed' } as const };
  const page = await openWith({ ...state, sessions });
  await page.getByRole('button', { name: /recomendado$/ }).click();
  await page.getByLabel('8 de 8 respuestas correctas').waitFor();
});

test('a browser that blocks cookies says that it keeps nothing, and why', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vamopimu-'));
  // Chromium reads its preferences from the `Default` folder of a profile when it starts, so the
  // file has to be written before the launch.
  await mkdir(join(folder, 'Default'));
  const blocked = { profile: { default_content_setting_values: { cookies: 2 } } };
  await writeFile(join(folder, 'Default', 'Preferences'), JSON.stringify(blocked));
  const browser = await chromium.launchPersistentContext(folder, { executablePath: await findChromium() });
  try {
    const page = await browser.newPage();
    // This browser is not one of the `phones`, so the page is given the full address that
    // `tests/serve.ts` provides.
    await page.goto(inject('address'));
    await page.getByRole('heading', { name: 'Aquí no se puede guardar nada' }).waitFor();
    // `count` does not wait, so it says something only once the heading above has appeared.
    expect(await page.getByText('Tu progreso sigue guardado').count()).toBe(0);
  } finally {
    // The browser is closed first, because it uses the folder for as long as it runs.
    await browser.close();
    rmSync(folder, { recursive: true, force: true });
  }
});
