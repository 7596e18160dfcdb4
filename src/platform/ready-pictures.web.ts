/** What the toolkit has fetched itself is in the first frame of a page. It draws every other picture one frame later. */
import { Asset } from 'expo-asset';
import { Image } from 'react-native';

export async function readyPictures(pictures: readonly number[]): Promise<void> {
  await Promise.all(pictures.map((picture) => Image.prefetch(Asset.fromModule(picture).uri)));
}
