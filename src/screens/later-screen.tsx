/** Mounts the screens that no start shows. A browser downloads them once the first screen stands; a phone has them. */
import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { AfterAWhile } from '@/app/ui/after-a-while';
import { CalmPage } from '@/app/ui/calm-page';
import { startAgain } from '@/platform/start-again';
import { useThemeColor } from '@/platform/theme-color';

type LaterScreens = typeof import('./later-screens');

let loaded: LaterScreens | undefined;

export async function loadLaterScreens(): Promise<LaterScreens> {
  loaded = await import('./later-screens');
  return loaded;
}

/** A route for one of them. Once they are there, it shows it at once. */
export function laterScreen(name: keyof LaterScreens): ComponentType {
  return () => <LaterScreen name={name} />;
}

function LaterScreen({ name }: { name: keyof LaterScreens }) {
  const [screens, setScreens] = useState(loaded);
  const [failed, setFailed] = useState(false);
  const waiting = !screens && !failed;
  useEffect(() => {
    if (waiting) loadLaterScreens().then(setScreens, () => setFailed(true));
  }, [waiting]);

  if (failed) {
    return (
      <CalmPage
        action="Volver a intentarlo"
        onPress={() => startAgain(() => setFailed(false))}
        text="Para traer esta página hace falta internet. Tu progreso sigue guardado."
        title="Pimu tropezó"
      />
    );
  }
  if (!screens) return <WaitingPage />;
  const Screen = screens[name];
  return <Screen />;
}

function WaitingPage() {
  const brand = useThemeColor('brand');
  return (
    <View className="flex-1 bg-paper">
      <AfterAWhile>
        <View className="grow items-center justify-center">
          <ActivityIndicator accessibilityLabel="Preparando…" color={brand} size="large" />
        </View>
      </AfterAWhile>
    </View>
  );
}
