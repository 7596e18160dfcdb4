/** For a page that lies over another one: the phone's back key closes it, and leaves what is below. */
import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/back-key';

/** Shows nothing. */
export function ClosedByBackKey({ onClose }: { onClose: () => void }): null {
  const close = useEffectEvent(onClose);
  useEffect(
    () =>
      onBackKey(() => {
        close();
        return true;
      }),
    [],
  );
  return null;
}
