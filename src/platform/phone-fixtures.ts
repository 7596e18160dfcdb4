/** A phone for tests: what outlives the app, what interrupts it, and how it fails. A test puts it in place of the facilities. */

export class KilledError extends Error {}

/** What waits for the phone or the network. Once the app has been killed, nothing of it goes on. */
const waiting = new Set<(killed: KilledError) => void>();
const watchers = {
  network: new Set<(isConnected: boolean) => void>(),
  foreground: new Set<(isInFront: boolean) => void>(),
};

export const phone = {
  secrets: new Map<string, string>(),
  texts: new Map<string, string>(),
  safeIsBroken: false,
  isConnected: true,
  /** Whether the phone has been asked to run the background task. */
  isScheduled: false,
  runTask: async (): Promise<boolean> => false,
  isDead: false,

  /** Everything outside the app takes its time. */
  pause: (ms: number): Promise<void> =>
    new Promise((resolve, reject) => {
      if (phone.isDead) return reject(new KilledError('killed'));
      waiting.add(reject);
      setTimeout(() => {
        waiting.delete(reject);
        resolve();
      }, ms);
    }),
  connect(isConnected: boolean) {
    phone.isConnected = isConnected;
    for (const tell of watchers.network) tell(isConnected);
  },
  leave: () => tellInFront(false),
  comeBack: () => tellInFront(true),
  /** Ends everything that the app had begun. The timers are the caller's to clear. */
  async kill(letAllEnd: () => Promise<unknown>) {
    phone.isDead = true;
    for (const reject of waiting) reject(new KilledError('killed'));
    waiting.clear();
    await letAllEnd();
    watchers.network.clear();
    watchers.foreground.clear();
    phone.isDead = false;
  },
};

function tellInFront(isInFront: boolean): void {
  for (const tell of watchers.foreground) tell(isInFront);
}

async function openSafe(): Promise<Map<string, string>> {
  await phone.pause(1);
  if (phone.safeIsBroken) throw new Error('The safe does not open');
  return phone.secrets;
}

function watch<Event>(listeners: Set<(event: Event) => void>, listener: (event: Event) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const secureStore: typeof import('./secure-store') = {
  readSecret: async (key) => (await openSafe()).get(key) ?? null,
  keepSecret: async (key, secret) => void (await openSafe()).set(key, secret),
  forgetSecret: async (key) => void (await openSafe()).delete(key),
};

export const keyValueStore: typeof import('./key-value-store') = {
  readText: async (key) => phone.texts.get(key) ?? null,
  keepText: async (key, text) => void phone.texts.set(key, text),
};

export const appInfo: typeof import('./app-info') = { appVersion: () => '1.0.0', osVersion: () => '34' };
export const networkState: typeof import('./network-state') = {
  watchNetwork: (listener) => watch(watchers.network, listener),
};
export const foreground: typeof import('./foreground') = {
  watchForeground: (listener) => watch(watchers.foreground, listener),
};
export const backgroundTask: typeof import('./background-task') = {
  defineBackgroundTask(_name, run) {
    phone.runTask = run;
  },
  async scheduleBackgroundTask() {
    phone.isScheduled = true;
  },
  async stopBackgroundTask() {
    phone.isScheduled = false;
  },
};
