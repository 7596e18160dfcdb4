/*
 * Runs the planning of reminders against a scheduler in memory. Both mocks read one `phone`
 * object, which the tests change to refuse permission, take the scheduler away or watch each step.
 * After each test it goes back to its defaults, apart from `channels`, which every preparation
 * brings to the same names.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { requestReminderPermission, scheduleReminders, sendTestReminder } from './reminders';

/** What a phone does with notifications. Each call takes a moment, as there. */
const phone = vi.hoisted(() => ({
  hasScheduler: true,
  granted: true,
  /** What comes of asking, with or without a question to the learner. */
  grants: true,
  scheduled: [] as { identifier: string; content: { title: string; data: { kind: string } } }[],
  /** Called after every change of what is scheduled: the app may be killed there. */
  changed: () => {},
  channels: new Set(['practice-reminders', 'of another kind']),
}));
vi.mock('expo', () => ({ requireOptionalNativeModule: () => (phone.hasScheduler ? {} : null) }));
vi.mock('./notification-scheduler', () => {
  // The task runs after 2 ms and not at the call, so two plans that were not queued would mix
  // their steps.
  const later = <Result>(task: () => Result) => new Promise<Result>((done) => setTimeout(() => done(task()), 2));
  // Only a notification without an identifier, such as the test reminder, draws a number from
  // this.
  let count = 0;
  return {
    AndroidImportance: { DEFAULT: 5 },
    SchedulableTriggerInputTypes: { DATE: 'date', TIME_INTERVAL: 'timeInterval' },
    getAllScheduledNotificationsAsync: () => later(() => [...phone.scheduled]),
    cancelScheduledNotificationAsync: (cancelled: string) =>
      later(() => {
        phone.scheduled = phone.scheduled.filter(({ identifier }) => identifier !== cancelled);
        phone.changed();
      }),
    // What is already scheduled under this identifier is replaced.
    scheduleNotificationAsync: ({ identifier = `${++count}`, content }: Partial<(typeof phone.scheduled)[number]>) =>
      later(() => {
        phone.scheduled = phone.scheduled.filter((other) => other.identifier !== identifier);
        phone.scheduled.push({ identifier, content: content! });
        phone.changed();
      }),
    deleteNotificationChannelAsync: (name: string) => later(() => phone.channels.delete(name)),
    setNotificationChannelAsync: (name: string) => later(() => phone.channels.add(name)),
    // `canAskAgain` is false although asking may still succeed: `requestReminderPermission` has to
    // go by `granted` alone.
    getPermissionsAsync: () => later(() => ({ granted: phone.granted, canAskAgain: false })),
    requestPermissionsAsync: () => later(() => ({ granted: phone.grants })),
  };
});

afterEach(() =>
  Object.assign(phone, { hasScheduler: true, granted: true, grants: true, scheduled: [], changed: () => {} }),
);

const titles = () => phone.scheduled.map(({ content }) => content.title);
/**
 * The place in the list sets the day, so the first reminders of two plans share a time, and with
 * it an identifier.
 */
const reminders = (...names: string[]) =>
  names.map((title, day) => ({ at: new Date(2026, 4, 18 + day, 17), title, body: '' }));

test('two plans at once leave the later one alone, and no other notification goes', async () => {
  await sendTestReminder('test', '');
  // `d` and `e` take the identifiers of `a` and `b`; `c` matches no time of the second plan and is
  // cancelled. The test reminder stays because its `kind` differs.
  await Promise.all([scheduleReminders(reminders('a', 'b', 'c')), scheduleReminders(reminders('d', 'e'))]);
  expect(titles()).toEqual(['test', 'd', 'e']);
  expect([...phone.channels]).toEqual(['of another kind', 'practice-reminders-pimu']);

  phone.granted = false;
  await scheduleReminders(reminders('f'));
  expect(titles()).toEqual(['test']);
});

test('an app that is closed while it plans leaves a reminder for each day', async () => {
  // As an earlier version named them.
  const scheduled = ['a', 'b', 'c'].map((title) => ({
    identifier: `some id of ${title}`,
    content: { title, data: { kind: 'practice-reminder' } },
  }));
  // The seeded identifiers hold no time, so the first plan grows to 4, 5 and 6 before it cancels
  // down to 3. The second replaces one by one and stays at 3.
  const counts: number[] = [];
  Object.assign(phone, { scheduled, changed: () => counts.push(phone.scheduled.length) });
  await scheduleReminders(reminders('d', 'e', 'f'));
  await scheduleReminders(reminders('g', 'h', 'i'));
  expect(Math.min(...counts)).toBe(3);
  expect(titles()).toEqual(['g', 'h', 'i']);
});

// In the last case `openScheduler` throws: the permission resolves to false, and the planning
// after it must not reject either.
test.each([
  [{ granted: true, grants: false }, true],
  [{ granted: false, grants: true }, true],
  [{ granted: false, grants: false }, false],
  [{ hasScheduler: false }, false],
])('on a phone with %j reminders may be shown: %s', async (found, expected) => {
  Object.assign(phone, found);
  expect(await requestReminderPermission()).toBe(expected);
  await scheduleReminders(reminders('a'));
});
