/**
 * Before Android 10, a tap on a text field that still has the focus does not bring back the keyboard which the back key
 * has hidden. There, the field lets go of the focus along with the keyboard.
 */
import { Keyboard, Platform } from 'react-native';

if (Number(Platform.Version) < 29) Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
