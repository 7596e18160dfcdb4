/** The room that a page has: the window, less what the phone itself shows over its edges. */
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export type PageSize = {
  width: number;
  height: number;
  /** How much larger than designed the phone's owner wants letters. */
  fontScale: number;
};

export function usePageSize(): PageSize {
  const { width, height, fontScale } = useWindowDimensions();
  const { top, right, bottom, left } = useSafeAreaInsets();
  return { width: width - left - right, height: height - top - bottom, fontScale };
}
