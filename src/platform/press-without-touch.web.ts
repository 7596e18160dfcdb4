/** For tiles that find out by themselves where a finger is: in a browser, keyboards and screen readers press them, too. */
export function pressedWithoutTouch(onPress: () => void): object {
  return pressed((tile) => {
    // It may fade out now. With the focus still on it, the next Tab would pass over the other tiles.
    tile.blur();
    onPress();
  });
}

type KeyPress = { key: string; currentTarget: HTMLElement; preventDefault: () => void; stopPropagation: () => void };

function pressed(onPress: (view: HTMLElement) => void): object {
  return {
    tabIndex: 0,
    onClick: ({ detail, currentTarget }: { detail: number; currentTarget: HTMLElement }) => {
      // A click with a count comes from a finger or a mouse.
      if (detail === 0) onPress(currentTarget);
    },
    onKeyDown: (event: KeyPress) => {
      if (event.key !== ' ' && event.key !== 'Enter') return;
      event.preventDefault();
      event.stopPropagation();
      onPress(event.currentTarget);
    },
  };
}

type DrawnCheckbox = { label: string; checked: boolean; onPress: () => void };

/** Its clicks reach the drawing around it, which finds the part by its place. */
export function drawnCheckbox({ label, checked, onPress }: DrawnCheckbox): object {
  return { role: 'checkbox', 'aria-label': label, 'aria-checked': checked, ...pressed(onPress) };
}

export const drawnGroup: object = { role: 'group', tabIndex: -1 };
