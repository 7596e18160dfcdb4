/**
 * Shows the browser's dialog, which takes one string: title, blank line, message.
 */
export function showMessage(title: string, message: string): void {
  window.alert(`${title}\n\n${message}`);
}
