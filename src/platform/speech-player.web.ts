/** In a browser an audio element plays it. */
import { Asset } from 'expo-asset';
import type { Playback, SpeechPlayer } from './speech-player';

const CHANGES = ['play', 'pause', 'timeupdate', 'seeked', 'ended'];

export function createSpeechPlayer(recording: number, onChange: (playback: Playback) => void): SpeechPlayer {
  const audio = new Audio();
  // It loads when somebody wants to hear it.
  audio.preload = 'none';
  audio.src = Asset.fromModule(recording).uri;
  const tell = () =>
    onChange({
      playing: !audio.paused && !audio.ended,
      position: audio.currentTime,
      duration: Number.isFinite(audio.duration) ? audio.duration : 0,
    });
  for (const change of CHANGES) audio.addEventListener(change, tell);
  // Without a connection there is nothing to hear.
  const play = () => void audio.play().catch(() => {});
  return {
    play,
    pause: () => audio.pause(),
    replay: async () => {
      audio.currentTime = 0;
      play();
    },
    release() {
      for (const change of CHANGES) audio.removeEventListener(change, tell);
      audio.pause();
      audio.removeAttribute('src');
    },
  };
}
