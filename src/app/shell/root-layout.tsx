/** The frame around every screen: the live learner, the start-up page until all is ready, and the stack of screens. */
import { Stack, usePathname } from 'expo-router';
import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { installErrorReporting } from '@/family/error-reports';
import '@/platform/crypto';
import { doubleTapGuard } from '@/platform/double-tap';
import '@/platform/keyboard-return';
import { useNewPage } from '@/platform/shown-page';
import { useThemeColor } from '@/platform/theme-color';
import { StartupScreen } from '../state/startup-screen';
import { DemoProvider } from '../state/state-provider';
import { useOnboardingFonts } from '../ui/onboarding-fonts';

installErrorReporting();
SplashScreen.preventAutoHideAsync().catch(() => {});

/** `loadMore` runs once the first page stands. */
export function RootLayout({ loadMore }: { loadMore: () => void }) {
  const [fontLoaded, fontError] = useOnboardingFonts();
  return (
    <GestureHandlerRootView style={fill}>
      <SafeAreaProvider>
        <DemoProvider>
          <StartupGate fontsReady={fontLoaded || fontError !== null} loadMore={loadMore}>
            <StatusBar style="dark" />
            <RootStack />
          </StartupGate>
        </DemoProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const fill = { flex: 1 } as const;

type StartupGateProps = { fontsReady: boolean; loadMore: () => void; children: ReactNode };

/**
 * Keeps the system's splash screen until the first screen has been laid out, and the mascot until the index has found
 * where to go: no empty page flashes up in between. A font that fails holds nothing up.
 */
function StartupGate({ fontsReady, loadMore, children }: StartupGateProps) {
  const splashHidden = useRef(false);
  const pathname = usePathname();
  const [arrived, setArrived] = useState(false);
  if (!arrived && pathname !== '/') setArrived(true);
  useNewPage(pathname);
  useEffect(() => {
    if (arrived && fontsReady) loadMore();
  }, [arrived, fontsReady, loadMore]);
  if (!fontsReady) return <StartupScreen />;
  const hideSplash = () => {
    if (splashHidden.current) return;
    splashHidden.current = true;
    SplashScreen.hideAsync().catch(() => {});
  };
  return (
    <View className="flex-1" onLayout={hideSplash} {...doubleTapGuard}>
      {children}
      {!arrived && (
        <View className="absolute inset-0">
          <StartupScreen />
        </View>
      )}
    </View>
  );
}

function RootStack() {
  const backgroundColor = useThemeColor('paper');
  return (
    <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor } }}>
      {/* The first one is where the app begins. */}
      <Stack.Screen name="index" />
      <Stack.Screen name="grade" options={{ presentation: 'modal' }} />
    </Stack>
  );
}
