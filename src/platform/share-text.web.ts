/** Not every browser can share: where it cannot, this fails. */
export async function shareText(title: string, text: string): Promise<void> {
  try {
    await navigator.share({ title, text });
  } catch (error) {
    // Closing the choice is no fault.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
