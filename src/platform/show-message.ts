/** The phone's own dialog, for news that must not be missed. */
import { Alert } from 'react-native';

export function showMessage(title: string, message: string): void {
  Alert.alert(title, message);
}
