/** A phone decodes a picture when it is drawn: see `StartupScreen`. */
export async function decodeAhead(sources: readonly number[], _longestWait: number): Promise<readonly number[]> {
  return sources;
}
