/** For buttons that mean something else once pressed: children tap twice, and the second tap is not meant for that. */
import { isSecondTap } from '@/platform/double-tap';

export function oncePerTap(action: () => void): () => void {
  return () => {
    if (!isSecondTap()) action();
  };
}
