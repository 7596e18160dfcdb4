/** Plays a recorded explanation. The learner asks to hear it: a silent phone plays it, too. */
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { unlessRefused } from './refused-player';
import { prepareSoundEffects } from './sound-player';

/** Times in seconds. */
export type Playback = Readonly<{ playing: boolean; position: number; duration: number }>;

export type SpeechPlayer = Readonly<{
  play(): void;
  pause(): void;
  /** From the start. */
  replay(): Promise<void>;
  /** Silences it for good. */
  release(): void;
}>;

export function createSpeechPlayer(recording: number, onChange: (playback: Playback) => void): SpeechPlayer {
  setAudioModeAsync({ playsInSilentMode: true, interruptionMode: 'mixWithOthers' }).catch(() => {});
  const player = unlessRefused(() => createAudioPlayer(recording));
  const changes = player?.addListener('playbackStatusUpdate', ({ playing, currentTime, duration }) =>
    onChange({ playing, position: currentTime, duration }),
  );
  return {
    play: () => player?.play(),
    pause: () => player?.pause(),
    replay: async () => {
      await player?.seekTo(0);
      player?.play();
    },
    release() {
      changes?.remove();
      // An Android phone would play on until it tidies up.
      player?.pause();
      player?.remove();
      player?.release();
      prepareSoundEffects().catch(() => {});
    },
  };
}
