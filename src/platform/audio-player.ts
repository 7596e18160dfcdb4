/** Opens the phone's audio players. Some phones refuse them: what they were to play stays silent, and the app goes on. */
import { type AudioPlayer, type AudioPlayerOptions, createAudioPlayer } from 'expo-audio';

export function openAudioPlayer(sound: number, options?: AudioPlayerOptions): AudioPlayer | undefined {
  try {
    return createAudioPlayer(sound, options);
  } catch (error) {
    console.warn('VamoPimu audio player refused', error);
    return undefined;
  }
}
