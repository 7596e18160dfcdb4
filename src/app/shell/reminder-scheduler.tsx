/** Keeps the practice reminders planned: draws nothing, and plans anew whenever something in them may have changed. */
import { useEffect, useEffectEvent } from 'react';
import { planReminders, reminderSettings } from '@/learning/practice/reminders';
import { watchForeground } from '@/platform/foreground';
import { remindersSupported, scheduleReminders } from '@/platform/reminders';
import { useDemo } from '../state/state-provider';

export function ReminderScheduler(): null {
  const { state, device, learners } = useDemo();
  const plan = useEffectEvent(() => {
    scheduleReminders(planReminders({ device, active: state, learners, now: new Date() }));
  });
  const { enabled, hour } = reminderSettings(device);
  const names = JSON.stringify(learners.map(({ learnerId, name }) => [learnerId, name]));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them changes the plan
  useEffect(() => {
    if (!remindersSupported()) return;
    plan();
    // Whoever has practised by the time that they leave is not reminded today.
    return watchForeground(() => plan());
  }, [enabled, hour, state.learnerId, names]);
  return null;
}
