/** For views that find out by themselves where a finger is: in a browser, keyboards and screen readers press them, too. */
export function pressedWithoutTouch(onPress: () => void): object {
  return {
    tabIndex: 0,
    onClick: ({ detail }: { detail: number }) => {
      // A click with a count comes from a finger or a mouse.
      if (detail === 0) onPress();
    },
    onKeyDown: (event: { key: string; preventDefault: () => void; stopPropagation: () => void }) => {
      if (event.key !== ' ' && event.key !== 'Enter') return;
      event.preventDefault();
      event.stopPropagation();
      onPress();
    },
  };
}

type DrawnCheckbox = { label: string; checked: boolean; onPress: () => void };

/** Its clicks reach the drawing around it, which finds the part by its place. */
export function drawnCheckbox({ label, checked, onPress }: DrawnCheckbox): object {
  return { role: 'checkbox', 'aria-label': label, 'aria-checked': checked, ...pressedWithoutTouch(onPress) };
}

export const drawnGroup: object = { role: 'group', tabIndex: -1 };
