/** Assistive tools of the phone press by an accessibility action: there is nothing to add. */
export function pressedWithoutTouch(_onPress: () => void): object {
  return {};
}
