/** For views that follow the finger by themselves: in a browser, keyboards and screen readers press them, too. */
export function pressedWithoutTouch(onPress: () => void): object {
  return {
    tabIndex: 0,
    onClick: ({ detail }: { detail: number }) => {
      // A click with a count comes from a finger or a mouse.
      if (detail === 0) onPress();
    },
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key !== ' ' && event.key !== 'Enter') return;
      event.preventDefault();
      onPress();
    },
  };
}
