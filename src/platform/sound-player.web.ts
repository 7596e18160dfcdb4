/** In a browser an audio element plays each sound. */
import { Asset } from 'expo-asset';
import type { SoundPlayer } from './sound-player';

export async function prepareSoundEffects(): Promise<void> {}

export function createSoundPlayer(sound: number): SoundPlayer {
  const audio = new Audio();
  // The first screen comes first: a sound loads when it is wanted.
  audio.preload = 'none';
  audio.src = Asset.fromModule(sound).uri;
  return {
    // Browsers refuse sound until the page has been touched; the app stays silent until then.
    play: () => void audio.play().catch(() => {}),
    // Pausing a sound that has never been played would load it.
    pause: () => {
      if (!audio.paused) audio.pause();
    },
    rewind: async () => {
      audio.currentTime = 0;
    },
    release: () => audio.removeAttribute('src'),
  };
}
