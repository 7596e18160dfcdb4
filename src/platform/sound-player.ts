/** Plays short sounds that ship with the app. */
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { unlessRefused } from './refused-player';

export type SoundPlayer = Readonly<{
  play(): void;
  pause(): void;
  /** Resolves once the next `play` starts from the beginning. */
  rewind(): Promise<void>;
  release(): void;
}>;

/** Effects keep quiet with the phone, and never stop the music of another app. */
export function prepareSoundEffects(): Promise<void> {
  return setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' });
}

/** Nobody asks how far an effect has come. A phone would look it up twice a second for each player, silent ones, too. */
const UPDATE_EVERY_MS = 24 * 60 * 60 * 1000;

export function createSoundPlayer(sound: number): SoundPlayer {
  const player = unlessRefused(() => createAudioPlayer(sound, { updateInterval: UPDATE_EVERY_MS }));
  return {
    play: () => player?.play(),
    pause: () => player?.pause(),
    rewind: async () => player?.seekTo(0),
    release: () => player?.remove(),
  };
}
