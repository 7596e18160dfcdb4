/** The first view of the app: the mascot on blue, while the first pictures are drawn out of sight. */
import startupMascot from '@assets/adaptive.png';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Image, View } from 'react-native';

/** How long pictures may hold up the start. */
const LONGEST_WAIT_MS = 2500;

type StartupScreenProps = {
  /** Drawn invisibly, so that the first screens find them decoded. */
  imageSources?: readonly number[];
  /** Called once: when every picture has loaded or failed, or when the wait has been long enough. */
  onImagesReady?: () => void;
};

const nothing: readonly number[] = [];

export function StartupScreen({ imageSources = nothing, onImagesReady }: StartupScreenProps) {
  const finished = useRef(new Set<number>());
  const reported = useRef(false);
  const report = () => {
    if (reported.current || !onImagesReady) return;
    reported.current = true;
    onImagesReady();
  };
  const reportIfFinished = () => {
    if (finished.current.size === imageSources.length) report();
  };

  const begin = useEffectEvent(reportIfFinished);
  const giveUp = useEffectEvent(report);
  const awaited = onImagesReady !== undefined;
  const withImages = imageSources.length > 0;
  useEffect(() => {
    if (!awaited) return;
    begin();
    if (!withImages) return;
    const timer = setTimeout(() => giveUp(), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [awaited, withImages]);

  return (
    <View className="flex-1 items-center justify-center bg-brand">
      <StatusBar style="light" />
      <View aria-hidden>
        <Image fadeDuration={0} resizeMode="contain" source={startupMascot} style={mascotSize} />
      </View>
      <View aria-hidden pointerEvents="none" style={outOfSight}>
        {imageSources.map((source, position) => (
          <Image
            fadeDuration={0}
            key={source}
            onLoadEnd={() => {
              finished.current.add(position);
              reportIfFinished();
            }}
            source={source}
            style={outOfSight}
          />
        ))}
      </View>
    </View>
  );
}

const mascotSize = { width: 300, height: 300 } as const;
const outOfSight = { position: 'absolute', width: 1, height: 1, opacity: 0 } as const;
