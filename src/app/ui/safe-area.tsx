/** The part of a page that the phone's own bars leave free. */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

type SafeAreaProps = {
  children: ReactNode;
  /** Inside the tab layout, whose bar covers the bottom edge. */
  aboveTabs?: boolean;
};

/** The library's own view gets its padding on Android only after the first layout: the page would be seen to jump. */
export function SafeArea({ children, aboveTabs = false }: SafeAreaProps) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  const padding = { paddingTop: top, paddingRight: right, paddingBottom: aboveTabs ? 0 : bottom, paddingLeft: left };
  return <View style={[fill, padding]}>{children}</View>;
}

const fill = { flex: 1 } as const;
