/** Words and signs for those who wait. Most waits are over before there is anything to see: until then, nothing flashes up. */
import type { ReactNode } from 'react';
import Animated, { FadeIn, ReduceMotion } from 'react-native-reanimated';

const PATIENCE_MS = 600;
/** With reduced motion it would show at once. */
const entering = FadeIn.delay(PATIENCE_MS).reduceMotion(ReduceMotion.Never);

export function AfterAWhile({ children }: { children: ReactNode }) {
  return (
    <Animated.View entering={entering} style={grow}>
      {children}
    </Animated.View>
  );
}

const grow = { flexGrow: 1 } as const;
