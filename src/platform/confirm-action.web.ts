/** A browser's dialog has buttons of its own. */
import type { Confirmation } from './confirm-action';

export function confirmAction({ title, message, onConfirm }: Confirmation): void {
  if (window.confirm(`${title}\n\n${message}`)) onConfirm();
}
