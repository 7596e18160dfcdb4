/** A child and a family far away: what was done here arrives there, and goes when the child wants it to. */
import type { BrowserContext, Page, Route } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { createInitialStudentState } from '../src/learning/learner/student-state';
import { allLearningPathNodesForGrade } from '../src/learning/path/learning-path';
import { journeyPhones } from './browser';
import { familyService } from './family-service';
import { bringLearner } from './kept-database';
import { answerQuestions, startAsNewLearner } from './learner';

const phones = journeyPhones();

const DAY_MS = 24 * 60 * 60 * 1000;

/** A phone whose app knows where the family's service is, and that service. */
async function phoneWithFamily() {
  const phone = await phones.newPhone();
  const service = familyService();
  // Both this and the route must be in place before the page opens, so that the app finds the
  // address at its start and no request goes past the service.
  await phone.addInitScript((address) => Object.assign(globalThis, { vamopimuFamily: address }), inject('address'));
  await connect(phone, service);
  return { phone, service, page: await phone.newPage() };
}

function connect(phone: BrowserContext, service: ReturnType<typeof familyService>) {
  return phone.route('**/api/**', async (route) => {
    const request = route.request();
    const token = request.headers().authorization?.replace('Bearer ', '');
    // The service runs in the test's own process and is asked directly; only its reply goes back
    // through the browser. A test can therefore look into the service right after a step.
    const { status, body } = service.answer(new URL(request.url()).pathname, request.postDataJSON(), token);
    await route.fulfill({ status, json: body });
  });
}

/** A screen reader says what is added to this region. */
const said = (page: Page, news: string) =>
  page.locator('[aria-live=polite]').getByText(news, { exact: true }).waitFor();

test('a child links their family by a code, and the family sees the week until the child deletes it', async () => {
  const { phone, service, page } = await phoneWithFamily();
  await phone.clock.install({ time: new Date().setHours(12) }); // far from midnight: the family sees days
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const practise = async (stop: RegExp) => {
    await button(stop).click();
    await answerQuestions(page, Array(8).fill('right'));
    await button('Continuar al mapa').click();
  };
  await startAsNewLearner(page, 2);
  // The first day by the page's clock, whatever weekday it is.
  const monday = await page.evaluate(() => Date.now());
  await practise(/^Formar el 10/);

  await page.getByRole('tab', { name: 'Perfil de Lía' }).click();
  await page.getByLabel('1 paso superado', { exact: true }).waitFor();
  await button(/^Mi familia/).click();
  const code = page.getByLabel('Código familiar de seis dígitos');
  // The service never gives this code, since its codes begin at 100000.
  await code.fill('000000');
  await button('Conectar').click();
  await said(page, 'Ese código no existe. Revísalo o pide otro.');
  await code.fill(service.giveCode('Abuela Rosa'));
  await button('Conectar').click();
  await page.getByRole('heading', { name: '¡Ya tienes compañía!' }).waitFor();
  // The first step was passed before there was a link, so it has to be sent along now.
  await page.getByText('Todo enviado · hoy').waitFor();

  // Moving the time does not fire timers. The page is loaded again below so that the app starts on
  // the new day.
  await page.clock.setSystemTime(monday + DAY_MS);
  await page.goto('/');
  await practise(/^Números hasta 100/);
  // One row for each event of each child; with the child deleted there are no rows, which the end
  // of the test relies on.
  const arrived = () =>
    [...service.children.values()].flatMap(({ name, events }) =>
      [...events.values()].map(({ kind, title, localDate }) => [name, kind, title, localDate]),
    );
  // Reckoned in the page, so that the day is that of the phone's time zone; the Swedish form is
  // year-month-day.
  const day = (time: number) => page.evaluate((at) => new Date(at).toLocaleDateString('sv'), time);
  const week = [
    ['Lía', 'step_passed', 'Formar el 10', await day(monday)],
    ['Lía', 'step_passed', 'Números hasta 100', await day(monday + DAY_MS)],
  ];
  // Sending goes on in the background, hence the wait. Order and further events do not matter.
  await expect.poll(arrived, { timeout: 20_000 }).toEqual(expect.arrayContaining(week));

  page.on('dialog', (dialog) => dialog.accept());
  await page.getByRole('tab', { name: 'Perfil de Lía' }).click();
  await button('Mi familia. Abuela Rosa').waitFor();
  await button(/^Borrar todos mis datos/).click();
  await button('¡Vamos!').waitFor();
  // Looked at once, without waiting: the deletion must have reached the service before the welcome
  // is shown.
  expect(arrived()).toEqual([]);
});

test('a family member accepts the invite of a child, who can delete their data also when the link has ended', async () => {
  const { service, page } = await phoneWithFamily();
  await page.addInitScript(() => {
    // Stands in for the system's share sheet and leaves the text on the html element, where the
    // test can read it.
    navigator.share = async ({ text } = {}) => void document.documentElement.setAttribute('data-shared', `${text}`);
  });
  await startAsNewLearner(page, 3);
  await page.goto('/family-invite');
  await page.getByText('Válido durante 3 días').waitFor();
  // The code exists only once the service has answered, which the text awaited above shows.
  const [code] = service.openInvites();
  await page.getByLabel(`Código de invitación ${code}`).waitFor();
  await page.getByRole('button', { name: 'Compartir código' }).click();
  const shared = await page.locator('html').getAttribute('data-shared');
  // The first three lines are skipped; the link and its validity must be all that follows.
  expect(shared?.split('\n').slice(3)).toEqual([
    `${inject('address')}/link-child?code=${code}`,
    'El enlace es válido durante 3 días.',
  ]);
  // Nothing is tapped after this: the page has to find out by itself that the invite was accepted.
  service.acceptInvite(code!, 'Tío Joaquín');
  await page.getByRole('heading', { name: '¡Tu familia ya está conectada!' }).waitFor();
  await said(page, '¡Tu familia ya está conectada! Tío Joaquín');
  await page.getByRole('button', { name: '¡Empezar a aprender!' }).click();

  // From here on the service refuses the phone's secret with 401, though it still holds the child.
  for (const childId of service.children.keys()) service.revoke(childId);
  const asked: string[] = [];
  page.on('dialog', (dialog) => {
    asked.push(dialog.message());
    return dialog.accept();
  });
  await page.getByRole('tab', { name: 'Perfil de Lía' }).click();
  await page.getByRole('button', { name: /^Borrar todos mis datos/ }).click();
  await page.getByRole('button', { name: '¡Vamos!' }).waitFor();
  // The second question comes because the service refuses to delete, and leaves the child the
  // choice of deleting on the phone alone. Exactly these two, in this order.
  expect(asked).toEqual([
    expect.stringContaining('¿Borrar todos tus datos?'),
    expect.stringContaining('¿Borrar solo en este teléfono?'),
  ]);
});

test('a link that the service has ended without a word is noticed: the child is asked for a new code', async () => {
  const { phone, service, page } = await phoneWithFamily();
  await startAsNewLearner(page, 2);
  await page.goto('/family');
  await page.getByLabel('Código familiar de seis dígitos').fill(service.giveCode('Abuela Rosa'));
  await page.getByRole('button', { name: 'Conectar' }).click();
  await page.getByText('Todo enviado · hoy').waitFor();

  // Playwright asks the route added last first, so progress is refused here while pairing requests
  // still reach the service.
  await phone.route('**/api/progress/**', (route) => route.fulfill({ status: 401 }));
  await page.goto('/my-path');
  await page.getByRole('button', { name: /^Formar el 10/ }).click();
  // Passing a step gives the app something to send, and the refusal of that is its only hint that
  // the link has ended.
  await answerQuestions(page, Array(8).fill('right'));
  await page.goto('/family');
  await page.getByRole('button', { name: 'Escribir código' }).waitFor();
});

test('the map invites the family again after two weeks, until the child has had a code to share', async () => {
  const { phone, page } = await phoneWithFamily();
  await phone.clock.install();
  const learner = createInitialStudentState();
  // Five steps already passed, written straight into storage instead of being played.
  const passed = allLearningPathNodesForGrade(2).slice(0, 5);
  const times = Object.fromEntries(passed.map(({ id }) => [id, 1]));
  await bringLearner(phone, {
    ...learner,
    onboarded: true,
    profile: { ...learner.profile, name: 'Lía' },
    activeGrade: 2,
    learningPath: { ...learner.learningPath, visitedAt: times, finishedAt: times, passedAt: times },
  });
  const start = await page.evaluate(() => Date.now());
  const accept = page.getByRole('button', { name: 'Sí, enseñárselo' });
  const openMapAfter = async (days: number) => {
    await page.clock.setSystemTime(start + days * DAY_MS);
    await page.goto('/my-path');
    await page.getByRole('button', { name: /recomendado$/ }).waitFor();
    // Fires the timers due in the next two seconds, so that an invitation shown with a delay has
    // had its chance. The final count of zero would mean little without it.
    await page.clock.runFor(2_000);
  };

  // Kept in a constant because unroute needs the same function to take away this route and leave
  // the service's own.
  const loseAll = (route: Route) => route.abort();
  await phone.route('**/api/**', loseAll);
  await openMapAfter(0);
  await accept.click();
  await said(page, 'No pudimos crear la invitación. Revisa tu conexión e inténtalo de nuevo.');
  await phone.unroute('**/api/**', loseAll);

  // Fifteen days, just past the two weeks. The first try brought no code, so the map must ask
  // again.
  await openMapAfter(15);
  await accept.click();
  await page.getByText('Válido durante 3 días').waitFor();
  // Again fifteen days later, but now a code has been shown, so the question stays away.
  await openMapAfter(30);
  expect(await accept.count()).toBe(0);
});
