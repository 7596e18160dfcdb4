/** The notifications that remind learners to practise. The phone keeps and shows them, also while the app is closed. */
import { requireOptionalNativeModule } from 'expo';

const CHANNEL = 'practice-reminders-pimu';
const EARLIER_CHANNELS = ['practice-reminders', 'practice-reminders-path', 'practice-reminders-notify'];
const SOUND = 'pimu_notify.wav';
const REMINDER = 'practice-reminder';
const TEST_REMINDER = 'practice-reminder-test';

export type Reminder = Readonly<{ at: Date; title: string; body: string }>;

export function remindersSupported(): boolean {
  return requireOptionalNativeModule('ExpoNotificationScheduler') !== null;
}

/** Loaded when it is needed, and only on a phone that has its native half. */
async function openScheduler() {
  if (!remindersSupported()) throw new Error('No notification scheduler');
  return import('./notification-scheduler');
}
type Scheduler = Awaited<ReturnType<typeof openScheduler>>;

async function prepareChannel(scheduler: Scheduler): Promise<void> {
  await Promise.all(EARLIER_CHANNELS.map((channel) => scheduler.deleteNotificationChannelAsync(channel)));
  await scheduler.setNotificationChannelAsync(CHANNEL, {
    name: 'Recordatorios para practicar',
    importance: scheduler.AndroidImportance.DEFAULT,
    sound: SOUND,
  });
}

/**
 * Resolves to whether reminders may be shown. The learner is asked each time: a phone on which they have refused for good
 * answers by itself, while it reports a question that was only put aside as refused for good.
 */
export async function requestReminderPermission(): Promise<boolean> {
  try {
    const scheduler = await openScheduler();
    await prepareChannel(scheduler);
    const { granted } = await scheduler.getPermissionsAsync();
    return granted || (await scheduler.requestPermissionsAsync()).granted;
  } catch {
    return false;
  }
}

let lastPlan: Promise<void> = Promise.resolve();

/** Puts these reminders in the place of all earlier ones. One plan after the other: two at once would both stay. */
export function scheduleReminders(reminders: readonly Reminder[]): Promise<void> {
  lastPlan = lastPlan.then(() => replaceReminders(reminders)).catch(() => {});
  return lastPlan;
}

/** The app may be closed at any moment: the new ones come first, each in the place of an earlier one at its time. */
async function replaceReminders(reminders: readonly Reminder[]): Promise<void> {
  const scheduler = await openScheduler();
  const planned = new Set<string>();
  if (reminders.length > 0 && (await scheduler.getPermissionsAsync()).granted) {
    await prepareChannel(scheduler);
    for (const { at, title, body } of reminders) {
      const identifier = `${REMINDER}-${at.getTime()}`;
      planned.add(identifier);
      await scheduler.scheduleNotificationAsync({
        identifier,
        content: { title, body, sound: SOUND, data: { kind: REMINDER } },
        trigger: { type: scheduler.SchedulableTriggerInputTypes.DATE, date: at, channelId: CHANNEL },
      });
    }
  }
  const scheduled = await scheduler.getAllScheduledNotificationsAsync();
  await Promise.all(
    scheduled
      .filter(({ identifier, content }) => content.data?.kind === REMINDER && !planned.has(identifier))
      .map(({ identifier }) => scheduler.cancelScheduledNotificationAsync(identifier)),
  );
}

/** Shows one notification in five seconds, to hear and see what it is like. */
export async function sendTestReminder(title: string, body: string): Promise<void> {
  try {
    const scheduler = await openScheduler();
    await prepareChannel(scheduler);
    await scheduler.scheduleNotificationAsync({
      content: { title, body, sound: SOUND, data: { kind: TEST_REMINDER } },
      trigger: { type: scheduler.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds: 5, channelId: CHANNEL },
    });
  } catch {
    // Nobody waits for it.
  }
}
