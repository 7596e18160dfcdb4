/** Follows how a learner listens to one recording, and reports where each playback ends. */
import type { AppUsageData, AppUsageKind } from '@/family/contracts/usage';
import type { Playback, SpeechPlayer } from '@/platform/speech-player';

/** The recording that was played last. A film silences it when it begins. */
export const lastPlayed: { current?: SpeechPlayer | undefined } = {};

/** Players stop a little before or after the last moment. */
const END_SECONDS = 0.2;

export function isAtEnd({ playing, position, duration }: Playback): boolean {
  return !playing && duration > 0 && position >= duration - END_SECONDS;
}

export function followListening(audio: string, report: (kind: AppUsageKind, data: AppUsageData) => void) {
  /** The last whole second heard, while an end is still to be reported. */
  let heard: number | undefined;
  const end = (finished: boolean, seconds: number) => {
    heard = undefined;
    report('audio_end', { audio, finished, seconds });
  };
  return {
    change(playback: Playback) {
      if (playback.playing) heard = Math.round(playback.position);
      else if (heard !== undefined && isAtEnd(playback)) end(true, Math.round(playback.duration));
    },
    /** The learner goes on to something else. */
    leave() {
      if (heard !== undefined) end(false, heard);
    },
  };
}
