/** Work that the phone starts now and then, also while the app is closed. */
import { BackgroundTaskResult, registerTaskAsync, unregisterTaskAsync } from 'expo-background-task';
import { defineTask, isTaskRegisteredAsync } from 'expo-task-manager';

/** Call while the app loads: the phone may have started it for the task alone. `run` resolves to whether it went well. */
export function defineBackgroundTask(name: string, run: () => Promise<boolean>): void {
  defineTask(name, async () => {
    const wentWell = await run().catch(() => false);
    return wentWell ? BackgroundTaskResult.Success : BackgroundTaskResult.Failed;
  });
}

/** Asks the phone to run the task from now on, not more often than every so many minutes. */
export async function scheduleBackgroundTask(name: string, minimumInterval: number): Promise<void> {
  if (!(await isTaskRegisteredAsync(name))) await registerTaskAsync(name, { minimumInterval });
}

export const stopBackgroundTask = (name: string): Promise<void> => unregisterTaskAsync(name);
