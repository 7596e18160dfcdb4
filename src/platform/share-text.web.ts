/** Not every browser can share; then the text is copied instead. */
export async function shareText(title: string, text: string): Promise<void> {
  if (!navigator.share) return navigator.clipboard.writeText(text);
  await navigator.share({ title, text }).catch((error: unknown) => {
    // Closing the choice is no fault.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  });
}
