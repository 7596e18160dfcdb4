/** Assistive tools of the phone press by accessibility actions: there is nothing to add. */
export function pressedWithoutTouch(_onPress: () => void): object {
  return {};
}

type DrawnCheckbox = { label: string; checked: boolean; onPress: () => void };

/** A part of a drawing that can be chosen. */
export function drawnCheckbox(_part: DrawnCheckbox): object {
  return {};
}

/** The drawing around such parts. */
export const drawnGroup: object = {};
