/** Has pictures that come with the app ready before a page draws them. */
import { Asset } from 'expo-asset';

export async function readyPictures(pictures: readonly number[]): Promise<void> {
  await Asset.loadAsync([...pictures]);
}
