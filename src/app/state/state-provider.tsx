/** Gives every screen the live learner, the phone's settings and the operations that change them. */
import * as SplashScreen from 'expo-splash-screen';
import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { readyPictures } from '@/platform/ready-pictures';
import { letPass } from '@/platform/uncaught-errors';
import { getStudentStore } from '@/store/shared-store';
import { startFamilySchedule } from './family-schedule';
import { type LiveData, type LiveOperations, type LiveState, operationsFor, startLiveState } from './live-state';
import { readPastSessions } from './read-ahead';
import { SaveNotice } from './save-notice';
import { playStudentSound, StudentSoundEffects } from './sounds';
import { startupAssetsForState } from './startup-assets';
import { StartupScreen } from './startup-screen';

export type DemoContextValue = LiveData & LiveOperations;

/** Never changes while the same learner is live: whoever reads data subscribes to them, and only they are drawn again. */
const LiveContext = createContext<Readonly<{ live: LiveState; operations: LiveOperations }> | null>(null);

function useLiveContext() {
  const value = useContext(LiveContext);
  if (!value) throw new Error('DemoProvider is missing');
  return value;
}

/** The real learner, despite the name, with all that the app knows and can do. */
export function useDemo(): DemoContextValue {
  const data = useLiveData(everything);
  return { ...data, ...useLiveOperations() };
}

const everything = (data: LiveData) => data;

/** For views that stand behind others or show little: they are drawn again only when what they pick is another. */
export function useLiveData<Picked>(pick: (data: LiveData) => Picked): Picked {
  const { live } = useLiveContext();
  const picked = () => pick(live.getData());
  return useSyncExternalStore(live.subscribe, picked, picked);
}

/** For timers and events: reads the data as they are by then, and draws nothing when they change. */
export function useLatestData(): () => LiveData {
  return useLiveContext().live.getData;
}

/** For views that change the data and show none of them. */
export function useLiveOperations(): LiveOperations {
  return useLiveContext().operations;
}

type Startup =
  | { status: 'loading' }
  | { status: 'ready'; live: LiveState; imageSources: readonly number[] }
  | { status: 'error'; error: unknown };

/** Mount once, around all screens. It shows the start-up screen until the learner is loaded and their pictures are drawn. */
export function DemoProvider({ children }: { children: ReactNode }) {
  const [startup, setStartup] = useState<Startup>({ status: 'loading' });
  const [imagesDrawn, setImagesDrawn] = useState(false);

  useEffect(() => {
    let mounted = true;
    const starting = early ?? start();
    early = undefined;
    starting.then((result) => {
      if (result.status === 'error') SplashScreen.hideAsync().catch(() => {});
      if (mounted) setStartup(result);
    });
    return () => {
      mounted = false;
    };
  }, []);

  if (startup.status === 'error') throw startup.error;
  if (startup.status === 'loading') return <StartupScreen />;
  if (!imagesDrawn) {
    return <StartupScreen imageSources={startup.imageSources} onImagesReady={() => setImagesDrawn(true)} />;
  }
  return <HydratedDemoProvider live={startup.live}>{children}</HydratedDemoProvider>;
}

const start = (): Promise<Startup> => loadLearner().catch((error: unknown) => ({ status: 'error', error }));

/**
 * The learner is loaded while the frame around the screens is still being built. Only the first provider takes this start
 * over, with its failure: one that is mounted after that starts anew.
 */
let early: Promise<Startup> | undefined = start();

async function loadLearner(): Promise<Startup> {
  const live = startLiveState(await getStudentStore(), playStudentSound);
  // Whoever made the change stops where it failed. The learner reads why, and the app goes on.
  letPass((error) => error !== undefined && error === live.getData().saveError);
  const { imageSources, moduleIds } = startupAssetsForState(live.getData().state);
  // The start-up screen draws the pictures at the same time, and knows how long to wait for them.
  readyPictures(moduleIds).catch((error: unknown) => {
    console.warn('VamoPimu startup asset preload failed', error);
  });
  return { status: 'ready', live, imageSources };
}

/** Another learner gets screens of their own: nothing that a screen remembers passes from one to the other. */
function HydratedDemoProvider({ live, children }: { live: LiveState; children: ReactNode }) {
  const learnerId = useSyncExternalStore(live.subscribe, () => live.getData().state.learnerId);
  const saveError = useSyncExternalStore(live.subscribe, () => live.getData().saveError);
  useEffect(() => startFamilySchedule(live), [live]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another learner has other sessions
  useEffect(() => readPastSessions(live), [live, learnerId]);
  return (
    <LiveContext value={{ live, operations: operationsFor(live, learnerId) }}>
      <StudentSoundEffects />
      <View className="flex-1" key={learnerId}>
        {children}
      </View>
      <SaveNotice error={saveError} />
    </LiveContext>
  );
}
