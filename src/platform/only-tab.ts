/** One browser tab at a time works with the learners' data: the newest asks, the older one finishes writing and steps back. */

/** How long the other tabs have to answer. Only browsers without locks (pages from another machine without HTTPS) wait it out. */
const ANSWER_MS = 200;

/** Resolves when no other tab uses the data. `finishWriting` runs when a newer tab asks for them later on. */
export async function becomeOnlyTab(name: string, finishWriting: () => Promise<unknown>): Promise<void> {
  const tabs = new BroadcastChannel(name);
  const opened = performance.timeOrigin + Math.random();
  const ask = () => tabs.postMessage(opened);
  ask();

  let release = () => {};
  if (navigator.locks) {
    const held = new Promise<void>((resolve) => {
      release = resolve;
    });
    // Ask again now and then: the other tab may itself have been waiting when it was first asked.
    const asking = setInterval(ask, ANSWER_MS);
    await new Promise<void>((locked) => {
      navigator.locks.request(name, () => {
        locked();
        return held;
      });
    });
    clearInterval(asking);
  } else {
    await noNewerTab(tabs, opened, ask);
  }

  tabs.onmessage = async () => {
    tabs.onmessage = null;
    await finishWriting();
    release();
    // Whoever comes back to this tab continues with what the other one has saved.
    reloadWhenUsedAgain();
  };
}

/** Of several tabs that open at the same moment, only the newest gets past this. */
function noNewerTab(tabs: BroadcastChannel, opened: number, ask: () => void): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, ANSWER_MS);
    tabs.onmessage = ({ data }: MessageEvent<number>) => {
      // The older one may not have listened yet when it was first asked.
      if (data < opened) return ask();
      clearTimeout(timer);
      tabs.onmessage = null;
      reloadWhenUsedAgain();
    };
  });
}

export function reloadWhenUsedAgain(): void {
  const reload = () => window.location.reload();
  window.addEventListener('focus', reload, { once: true });
  window.addEventListener('pointerdown', reload, { once: true, capture: true });
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'visible') reload();
  });
}
