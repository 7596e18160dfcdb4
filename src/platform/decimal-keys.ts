/** The keys that write a decimal: a keypad, but for tablets whose keypad has neither comma nor point. */
import { Dimensions, Platform, type TextInputProps } from 'react-native';

export function decimalKeys(): Pick<TextInputProps, 'inputMode' | 'autoCorrect'> {
  // On a field for numbers, `autoCorrect` would set a flag that Android has for texts alone.
  return lacksComma() ? { inputMode: 'text', autoCorrect: false } : { inputMode: 'decimal' };
}

/** Samsung's tablets with Android 7.0 to 8.0. */
function lacksComma(): boolean {
  if (Platform.OS !== 'android' || Platform.Version > 26) return false;
  const { width, height } = Dimensions.get('screen');
  return /^samsung$/i.test(Platform.constants.Manufacturer) && Math.min(width, height) >= 600;
}
