/** A browser decodes pictures without drawing them, while the first screens are still being built. */
import { Asset } from 'expo-asset';

/** Resolves to the pictures that still have to be drawn to be ready: none, also when one of them fails. */
export async function decodeAhead(sources: readonly number[], longestWait: number): Promise<readonly number[]> {
  const decoding = sources.map((source) => {
    const picture = new Image();
    picture.src = Asset.fromModule(source).uri;
    return picture.decode().catch(() => {});
  });
  await Promise.race([Promise.all(decoding), new Promise((resolve) => setTimeout(resolve, longestWait))]);
  return [];
}
