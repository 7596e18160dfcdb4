/** Touch screens and their assistive tools press every role alike: there is nothing to add. */
export function pressedBySpace(_onPress: () => void): object {
  return {};
}
