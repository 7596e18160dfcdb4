/**
 * An Android phone without a screen. It runs the very scripts that a real one gets, on stand-ins for what Android
 * offers, keeps the views that the app asks for, and touches them as a finger does.
 */
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';
import initSqlite, { type BindParams, type Statement } from 'sql.js';
import app from '../app.json' with { type: 'json' };
import type { FamilyService } from './family-service';

type Members = Record<string, unknown>;

const WINDOW = { width: 360, height: 740, scale: 2, fontScale: 1, densityDpi: 320 };
const INSETS = { top: 24, right: 0, bottom: 16, left: 0 };
/** Of every view: this phone knows no layout. */
const LAYOUT = { x: 0, y: 0, width: 320, height: 100 };
/** What a tap or the back key sets off has been drawn by then. */
const SETTLE_MS = 100;
const LONGEST_WAIT_MS = 10_000;

type Surroundings = {
  /** What has opened the app. */
  link?: string;
  /** Without one, the phone has no network. */
  service?: FamilyService;
  refusesAudio?: boolean;
  /** Of Android: 28 is Android 9. */
  version?: number;
};

/** Starts the app on a phone that holds this database file, or none. */
export async function startPhone(
  bundle: string,
  databaseFile?: Uint8Array,
  { link, service, refusesAudio = false, version = 34 }: Surroundings = {},
) {
  const database = await phoneDatabase(databaseFile);
  const sounds: string[] = [];
  const announced: string[] = [];
  const errors: string[] = [];
  /** What the scripts told a developer, also of errors that the app has dealt with. */
  const complaints: string[] = [];
  let notifications: { identifier: string; content: Members; trigger: Members }[] = [];
  let ratingsAsked = 0;
  let leftApp = false;
  let taps = 0;

  /** An error that nobody catches goes to the app's own handler. */
  const guarded =
    <Words extends unknown[]>(task: (...words: Words) => void) =>
    (...words: Words) => {
      try {
        task(...words);
      } catch (error) {
        scripts.ErrorUtils.reportFatalError(error);
      }
    };
  const screen = phoneScreen(guarded);
  const views = facility(screen.manager, () => undefined);

  class AudioPlayer {
    constructor(readonly source: { name: string }) {
      if (refusesAudio) throw new Error('There is no media session for this app');
    }
    play() {
      sounds.push(this.source.name);
    }
    pause() {}
    async seekTo() {}
    addListener() {
      return { remove() {} };
    }
    remove() {}
    release() {}
  }

  const android: Members = {
    AccessibilityInfo: facility({ announceForAccessibility: (news: string) => announced.push(news) }),
    Appearance: facility({ getColorScheme: () => 'light' }),
    DeviceInfo: facility({ getConstants: () => ({ Dimensions: { window: WINDOW, screen: WINDOW } }) }),
    DeviceEventManager: facility({
      invokeDefaultBackPressHandler() {
        leftApp = true;
      },
    }),
    IntentAndroid: facility({ getInitialURL: async () => link ?? null }),
    ExceptionsManager: facility({
      reportException({ isFatal, message }: { isFatal: boolean; message: string }) {
        // Nothing moves on this phone, and the animations say so.
        if (isFatal && !message.includes('[Worklets]')) errors.push(message);
      },
    }),
    NativeDOMCxx: facility({}, () => ({})),
    NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(guarded(task)) },
    NativeReactNativeFeatureFlagsCxx: facility({}, () => false),
    PlatformConstants: facility({ getConstants: () => ({ Version: version, reactNativeVersion: { minor: 86 } }) }),
    SourceCode: facility({ getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) }),
    // The app does without them.
    ExpoUpdates: null,
    NativePerformanceCxx: null,
    ReanimatedModule: null,
  };
  const expo: Members = {
    ExpoAudio: facility({ AudioPlayer, AudioRecorder: Emitter }),
    ExpoFontLoader: facility({ getLoadedFonts: () => [] }),
    ExpoNotificationPermissionsModule: facility({ getPermissionsAsync: async () => ({ granted: true }) }),
    ExpoNotificationScheduler: facility({
      getAllScheduledNotificationsAsync: async () => [...notifications],
      cancelScheduledNotificationAsync: async (cancelled: string) => {
        notifications = notifications.filter(({ identifier }) => identifier !== cancelled);
      },
      scheduleNotificationAsync: async (identifier: string, content: Members, trigger: Members) =>
        notifications.push({ identifier, content, trigger }),
    }),
    ExpoVideo: facility({ VideoPlayer: AudioPlayer }),
    ExpoStoreReview: facility({
      isAvailableAsync: async () => true,
      requestReview: async () => {
        ratingsAsked += 1;
      },
    }),
    ExpoGo: null,
    ExpoLinking: facility({ getLinkingURL: () => null }),
    ExponentConstants: facility({ manifest: JSON.stringify(app.expo), executionEnvironment: 'bare' }),
    ExpoSQLite: facility(database.facility),
  };

  const callable: Record<string, () => Record<string, (...words: unknown[]) => void>> = {};
  const call = (module: string, name: string, ...words: unknown[]) => callable[module]?.()[name]?.(...words);
  const scripts = createContext({
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, module: (typeof callable)[string]) => {
      callable[name] = module;
    },
    __turboModuleProxy: (name: string) => facilityOf(android, name),
    nativeModuleProxy: {},
    nativeFabricUIManager: views,
    expo: {
      EventEmitter: Emitter,
      NativeModule: Emitter,
      SharedObject: Emitter,
      SharedRef: Emitter,
      uuidv4: randomUUID,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: new Proxy(expo, { get: (_, name) => facilityOf(expo, String(name)) }),
    },
    // The scripts may know the real family service.
    vamopimuFamily: '',
    // With these, animations stay among the other scripts, as in a browser.
    jest: {},
    __workletsModuleProxy: facility({}, (value) => value),
    _getAnimationTimestamp: () => performance.now(),

    console: { log() {}, info() {}, warn() {}, error: (fault: unknown) => complaints.push(`${fault}`) },
    performance: { now: () => performance.now() },
    TextEncoder,
    setTimeout: (task: () => void, delay: number) => Number(setTimeout(guarded(task), delay)),
    clearTimeout,
    setInterval: (task: () => void, delay: number) => Number(setInterval(guarded(task), delay)),
    clearInterval,
    setImmediate: (task: () => void) => Number(setTimeout(guarded(task))),
    requestAnimationFrame: (draw: (time: number) => void) =>
      Number(
        setTimeout(
          guarded(() => draw(performance.now())),
          16,
        ),
      ),
    cancelAnimationFrame: clearTimeout,
    queueMicrotask: (task: () => void) => queueMicrotask(guarded(task)),
  });
  runInContext('globalThis.global = globalThis', scripts);
  runInContext(readFileSync(bundle, 'utf8'), scripts);
  if (service) {
    const fetch = async (address: string, { body }: { body: string }) => {
      const reply = service.answer(new URL(address).pathname, JSON.parse(body));
      return new Response(JSON.stringify(reply.body), { status: reply.status });
    };
    // In place of the one that the scripts bring along, which asks more of a phone.
    Object.assign(scripts, { vamopimuFamily: 'https://family.test', fetch });
  }
  call('AppRegistry', 'runApplication', 'main', { rootTag: 1, initialProps: {}, fabric: true });

  /** Waits until a control is there that a screen reader calls so. The last one lies in front. */
  async function find(name: string | RegExp): Promise<PhoneView> {
    const isMeant = (spoken: string) => (typeof name === 'string' ? spoken === name : name.test(spoken));
    const controls = () => screen.views().filter(({ props }) => props.accessible);
    for (let waited = 0; waited < LONGEST_WAIT_MS; waited += SETTLE_MS) {
      const control = controls().findLast((view) => isMeant(spokenName(view)));
      if (control) return control;
      await wait(SETTLE_MS);
    }
    const lines = [`There is no ${name} among: ${controls().map(spokenName).join(' | ')}`, ...errors, ...complaints];
    // A good start asks for many such things, too.
    if (screen.views().length === 0)
      lines.push(`Nothing is drawn. Asked for, and not defined here: ${madeUp({ views, ...android, ...expo })}`);
    throw new Error(lines.join('\n'));
  }

  return {
    errors,
    sounds,
    announced,
    views: screen.views,
    explored: screen.explored,
    unheard: screen.unheard,
    commands: screen.commands,
    fontless: screen.fontless,
    restless: screen.restless,
    find,
    async tap(name: string | RegExp) {
      const view = await find(name);
      taps += 1;
      // Each time elsewhere: the same place would make it a double tap.
      const touch = { identifier: 0, target: view.tag, pageX: 100, pageY: 60 * (taps % 10), timestamp: Date.now() };
      screen.send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
      screen.send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
      await wait(SETTLE_MS);
    },
    async type(field: string, text: string) {
      screen.send(await find(field), 'topChange', { text, eventCount: 1 });
    },
    /** A screen reader chooses one of the actions that a control offers. */
    async choose(control: string | RegExp, label: string) {
      const view = await find(control);
      const actions = view.props.accessibilityActions as { name: string; label: string }[];
      const actionName = actions.find((action) => action.label === label)?.name;
      screen.send(view, 'topAccessibilityAction', { actionName });
      await wait(SETTLE_MS);
    },
    async turnOn(label: string) {
      const view = await find(label);
      screen.send(view, 'topChange', { value: true });
    },
    /** The back key does that first. */
    async hideKeyboard() {
      call('RCTDeviceEventEmitter', 'emit', 'keyboardDidHide', {});
      await wait(SETTLE_MS);
    },
    notifications: () => notifications,
    ratingsAsked: () => ratingsAsked,
    /** Presses the back key. Returns whether that left the app. */
    async back(): Promise<boolean> {
      call('RCTDeviceEventEmitter', 'emit', 'hardwareBackPress');
      await wait(SETTLE_MS);
      return leftApp;
    },
    /** Another app opens a link. */
    async follow(url: string) {
      call('RCTDeviceEventEmitter', 'emit', 'url', { url });
      await wait(SETTLE_MS);
    },
    databaseFile: database.bytes,
  };
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

// The screen ---------------------------------------------------------------------------------------

/** A view as the toolkit hands it to Android: its properties are what Android reads. */
export interface PhoneView {
  tag: number;
  name: string;
  props: Members;
  children: PhoneView[];
  /** What the toolkit wants back with each event. */
  handle: unknown;
}

function spokenName(view: PhoneView): string {
  return `${view.props.accessibilityLabel ?? textOf(view)}`;
}

function textOf({ props, children }: PhoneView): string {
  return `${props.text ?? children.map(textOf).join('')}`;
}

/**
 * Android measures such a text in its own font, and may draw it in the one that the phone's owner has chosen, or bold: its end
 * is missing. Only a text within a text takes over what it does not name.
 */
function textsWithoutFont(views: PhoneView[], outerHasFont = false): string[] {
  return views.flatMap(({ name, props, children }) => {
    if (name === 'RCTRawText') return outerHasFont ? [] : `${props.text}`;
    const takesOver = name === 'RCTVirtualText' && outerHasFont;
    return textsWithoutFont(children, takesOver || Boolean(props.fontFamily));
  });
}

/**
 * What a screen reader says to a finger that slides over these views. Android hands the finger to no view without pointer
 * events, and stays silent for one that holds nothing else, too.
 */
function underFinger(views: PhoneView[]): string[] {
  const isFound = ({ props }: PhoneView) => props.pointerEvents !== 'none' && props.pointerEvents !== 'box-only';
  return views.filter(isFound).flatMap(({ props, children }) => {
    const { accessibilityLabel: label, accessibilityValue: value } = props;
    const isHeard = label !== undefined && (children.length === 0 || children.some(isFound));
    const said = [label, (value as { text?: string } | undefined)?.text].filter(Boolean).join(', ');
    return [...(isHeard ? [said] : []), ...underFinger(children)];
  });
}

/**
 * Whether this view is to be spoken when it changes, and never will be: unless it may not collapse, its children move out of
 * it, and Android watches over an empty one.
 */
function isUnheard({ name, props }: PhoneView): boolean {
  return name === 'RCTView' && props.accessibilityLiveRegion !== undefined && props.collapsable !== false;
}

/**
 * Whether Android keeps the children of this view within it. Those of a plain view move out, to the next view above. A view
 * that is plain at one moment and not at the next moves them each time, and Android may lose track of them: the app ends.
 */
function keepsChildren({ name, props }: PhoneView): boolean {
  const { collapsable, accessible, nativeID, pointerEvents, transform, overflow, elevation, opacity, zIndex } = props;
  return (
    name !== 'RCTView' ||
    collapsable === false ||
    Boolean(accessible || nativeID || elevation || zIndex) ||
    (props.importantForAccessibility ?? 'auto') !== 'auto' ||
    ['none', 'box-only'].includes(`${pointerEvents}`) ||
    Boolean((transform as unknown[] | undefined)?.length) ||
    ['hidden', 'scroll'].includes(`${overflow}`) ||
    (opacity ?? 1) !== 1
  );
}

type Dispatch = (handle: unknown, type: string, event: object) => void;

function phoneScreen(guarded: (task: Dispatch) => Dispatch) {
  let root: PhoneView[] = [];
  let dispatch: Dispatch = () => {};
  const told = new Set<number>();
  const unheard: string[] = [];
  /** All texts that were ever drawn without naming their font. */
  const fontless = new Set<string>();
  const keepers = new Map<number, boolean>();
  /** All texts whose view kept its children at one moment and not at another. */
  const restless = new Set<string>();
  /** What the app has told its views: "focus" makes a text field bring up the keyboard. */
  const commands: string[] = [];

  const views = (of = root): PhoneView[] => of.flatMap((view) => [view, ...views(view.children)]);
  const send = (view: PhoneView, type: string, event: object) =>
    dispatch(view.handle, type, { target: view.tag, ...event });

  /** Android tells each new view its place, and when its picture is there. */
  const tellNewViews = () => {
    for (const view of views().filter(({ tag }) => !told.has(tag))) {
      told.add(view.tag);
      if (isUnheard(view)) unheard.push(textOf(view));
      setTimeout(() => {
        if (view.props.onLayout) send(view, 'topLayout', { layout: LAYOUT });
        if (view.name === 'RCTImageView') send(view, 'topLoadEnd', {});
        if (view.name === 'RNCSafeAreaProvider') send(view, 'topInsetsChange', { insets: INSETS, frame: WINDOW });
      });
    }
  };

  /** Views never change: the toolkit makes new ones of the old. */
  const manager = {
    createNode: (tag: number, name: string, _root: number, props: Members, handle: unknown): PhoneView => ({
      tag,
      name,
      props: { ...props },
      children: [],
      handle,
    }),
    cloneNodeWithNewProps: (view: PhoneView, props: Members): PhoneView => ({
      ...view,
      props: { ...view.props, ...props },
    }),
    cloneNodeWithNewChildren: (view: PhoneView): PhoneView => ({ ...view, children: [] }),
    cloneNodeWithNewChildrenAndProps: (view: PhoneView, props: Members): PhoneView => ({
      ...view,
      props: { ...view.props, ...props },
      children: [],
    }),
    appendChild: (view: PhoneView, child: PhoneView) => view.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: PhoneView[], child: PhoneView) => set.push(child),
    completeRoot(_root: number, set: PhoneView[]) {
      root = set;
      for (const text of textsWithoutFont(set)) fontless.add(text);
      for (const view of views(set).filter(({ children }) => children.length > 0)) {
        const keeps = keepsChildren(view);
        if ((keepers.get(view.tag) ?? keeps) !== keeps) restless.add(textOf(view));
        keepers.set(view.tag, keeps);
      }
      tellNewViews();
    },
    registerEventHandler(handler: Dispatch) {
      dispatch = guarded(handler);
    },
    unstable_getCurrentEventPriority: () => 32,
    dispatchCommand: (_view: PhoneView, command: string) => commands.push(command),
  };
  return { manager, commands, views, explored: () => underFinger(root), unheard, fontless, restless, send };
}

// Everything else ----------------------------------------------------------------------------------

/** A facility of the phone that takes every call, and answers those that matter here. */
function facility(members: Members, otherwise: (value: unknown) => unknown = () => Promise.resolve()): Members {
  const own: Members = { getConstants: () => ({}), ...members };
  return new Proxy(own, {
    get(_, name) {
      if (typeof name !== 'string' || name === 'then') return undefined;
      own[name] ??= Object.assign((value: unknown) => otherwise(value), { isMadeUp: true });
      return own[name];
    },
  });
}

/** The members of these facilities that no line here defines. */
function madeUp(facilities: Members): string {
  const names = Object.entries(facilities).flatMap(([facility, members]) =>
    Object.entries({ ...(members as Record<string, { isMadeUp?: true }>) })
      .filter(([, member]) => member.isMadeUp)
      .map(([name]) => `${facility}.${name}`),
  );
  return names.join(', ');
}

function facilityOf(facilities: Members, name: string): unknown {
  if (!(name in facilities)) facilities[name] = facility({});
  return facilities[name];
}

class Emitter {
  addListener() {
    return { remove() {} };
  }
  removeListener() {}
  emit() {}
  release() {}
}

/** The phone's own SQLite, as the app's package for it calls it. */
async function phoneDatabase(bytes?: Uint8Array) {
  const { Database } = await initSqlite();
  const file = new Database(bytes);
  class NativeStatement extends Emitter {
    statement!: Statement;
    runSync(_database: unknown, params: Members) {
      this.statement.bind(Object.values(params) as BindParams);
      const firstRowValues = this.statement.step() ? this.statement.get() : [];
      return { changes: file.getRowsModified(), lastInsertRowId: 0, firstRowValues };
    }
    stepSync() {
      return this.statement.step() ? this.statement.get() : null;
    }
    getAllSync() {
      const rows: unknown[] = [];
      while (this.statement.step()) rows.push(this.statement.get());
      return rows;
    }
    getColumnNamesSync() {
      return this.statement.getColumnNames();
    }
    resetSync() {
      this.statement.reset();
    }
    finalizeSync() {
      this.statement.free();
    }
  }
  class NativeDatabase extends Emitter {
    initSync() {}
    execSync(sql: string) {
      file.exec(sql);
    }
    prepareSync(prepared: NativeStatement, sql: string) {
      prepared.statement = file.prepare(sql);
    }
  }
  return {
    bytes: () => file.export(),
    facility: { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/', bundledExtensions: {} },
  };
}
