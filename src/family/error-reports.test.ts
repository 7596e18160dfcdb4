import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { familyService } from '../../tests/family-service';

// Each test loads the reporter anew, as a start of the app does, on the same phone.
const fixtures = await vi.hoisted(() => import('@/platform/phone-fixtures'));
const { phone } = fixtures;
// Vitest lifts these calls above the imports, so the fixtures they use have to be loaded in a
// hoisted step.
vi.mock('@/platform/app-info', () => fixtures.appInfo);
vi.mock('@/platform/foreground', () => fixtures.foreground);

let service = familyService();
let isConnected = true;
let reports: typeof import('./error-reports');
const handled = vi.fn();

beforeEach(async () => {
  vi.stubEnv('EXPO_PUBLIC_FAMILY_URL', 'https://family.test');
  service = familyService();
  isConnected = true;
  handled.mockClear();
  // Starts as the `handled` mock, so the reporter finds an earlier handler to pass errors on to.
  let handler: (error: unknown, isFatal?: boolean) => void = handled;
  vi.stubGlobal('ErrorUtils', {
    getGlobalHandler: () => handler,
    setGlobalHandler: (next: typeof handler) => {
      handler = next;
    },
  });
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    if (!isConnected) throw new TypeError('Network request failed');
    return new Response('{}', { status: service.answer('/api/errors', JSON.parse(String(body))).status });
  });
  vi.resetModules();
  reports = await import('./error-reports');
  reports.installErrorReporting();
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

const uncaught = (error: unknown, isFatal?: boolean) => ErrorUtils.getGlobalHandler()(error, isFatal);
/**
 * Real timers are in use, and 5 ms let the pending upload finish.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
const comeBack = async () => {
  phone.comeBack();
  await settled();
};
const messages = () => service.errors.map(({ message }) => message);

test('an error that nobody catches is told once, and handled as before', async () => {
  const error = new Error('x'.repeat(600));
  uncaught(error, true);
  uncaught(error, true);
  await settled();
  uncaught('a text');
  await settled();
  expect(service.errors).toMatchObject([
    { message: 'x'.repeat(500), fatal: true, osVersion: '34' },
    { message: 'a text', fatal: false },
  ]);
  expect(handled.mock.calls).toEqual([
    [error, true],
    [error, true],
    ['a text', undefined],
  ]);
});

test('the last errors wait for a connection, and go a few at a time', async () => {
  isConnected = false;
  // The queue holds ten, so the eleventh error pushes out e0.
  for (let count = 0; count < 11; count += 1) reports.recordError(new Error(`e${count}`));
  await settled();
  isConnected = true;
  await comeBack();
  expect(messages()).toEqual(['e1', 'e2', 'e3', 'e4', 'e5']);
  await comeBack();
  expect(messages()).toHaveLength(10);
  // Eleven errors have been seen and the limit is 20, so e11 to e19 are still taken: 10 + 9 = 19.
  for (let count = 11; count < 30; count += 1) reports.recordError(new Error(`e${count}`));
  for (let count = 0; count < 5; count += 1) await comeBack();
  expect(messages()).toHaveLength(19);
});

test('an error without words does not cost the others their report', async () => {
  isConnected = false;
  // The message falls back to the name, and without a name to "Error". Different stacks keep
  // reports with the same message from counting as repeats.
  for (const error of [new Error(' '), new RangeError(''), Object.assign(new Error(), { name: '', stack: ' ' })]) {
    reports.recordError(error);
  }
  // `String` throws for an object without a prototype, and the report must still be made.
  reports.recordError(Object.create(null));
  await settled();
  isConnected = true;
  await comeBack();
  expect(messages()).toEqual(['Error', 'RangeError', 'Error', 'Error']);
});
