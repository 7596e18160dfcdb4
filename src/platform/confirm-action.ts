/** The phone's own dialog, for what cannot be taken back: it acts only on a clear yes. */
import { Alert } from 'react-native';

export type Confirmation = {
  title: string;
  message: string;
  cancelLabel: string;
  confirmLabel: string;
  onConfirm: () => void;
};

export function confirmAction({ title, message, cancelLabel, confirmLabel, onConfirm }: Confirmation): void {
  Alert.alert(title, message, [
    { text: cancelLabel, style: 'cancel' },
    { text: confirmLabel, style: 'destructive', onPress: onConfirm },
  ]);
}
