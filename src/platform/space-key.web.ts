/** In a browser the space bar chooses radio buttons and checkboxes too, not only buttons. */
export function pressedBySpace(onPress: () => void): object {
  return {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      if (event.key !== ' ') return;
      event.preventDefault();
      onPress();
    },
  };
}
