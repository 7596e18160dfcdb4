/** A page that is closed does nothing. */
export function defineBackgroundTask(_name: string, _run: () => Promise<boolean>): void {}
export async function scheduleBackgroundTask(_name: string, _minimumInterval: number): Promise<void> {}
export async function stopBackgroundTask(_name: string): Promise<void> {}
