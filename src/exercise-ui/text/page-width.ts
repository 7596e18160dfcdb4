/** The width of the page's column, by which mathematics is sized: the window, or less on a wide one. */
import { useWindowDimensions } from 'react-native';

/** The widest that the column of a page becomes, its side margins included. */
const PAGE_MAX_WIDTH = 504;

export function usePageWidth(): number {
  return Math.min(useWindowDimensions().width, PAGE_MAX_WIDTH);
}
