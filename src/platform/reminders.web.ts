/** A page that is closed cannot remind anyone. */
import type { Reminder } from './reminders';

export const remindersSupported = (): boolean => false;
export const requestReminderPermission = async (): Promise<boolean> => false;
export const scheduleReminders = async (_reminders: readonly Reminder[]): Promise<void> => {};
export const sendTestReminder = async (_title: string, _body: string): Promise<void> => {};
