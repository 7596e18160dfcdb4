/** Sound effects, one at a time, each with what the hand feels. */
import levelCompletedSound from '@assets/audio/effects/level-completed.wav';
import pathSound from '@assets/audio/effects/path.wav';
import successSound from '@assets/audio/effects/success.wav';
import wrongSound from '@assets/audio/effects/wrong.wav';
import { useEffect, useRef } from 'react';
import { feelImpact, feelSelection, feelSuccess, type Impact } from '@/platform/haptics';
import { createSoundPlayer, prepareSoundEffects, type SoundPlayer } from '@/platform/sound-player';
import type { StudentHaptic, StudentSound } from './sound-rules';

type Players = Readonly<Record<StudentSound, SoundPlayer>>;

const effects = {
  success: { asset: successSound, haptic: 'success' },
  wrong: { asset: wrongSound, haptic: 'wrong' },
  level_completed: { asset: levelCompletedSound, haptic: 'celebration' },
  path: { asset: pathSound, haptic: 'arrival' },
} satisfies Record<StudentSound, { asset: number; haptic: StudentHaptic }>;

/** The players of the mounted `StudentSoundEffects`, once the phone is ready for them. */
let registered: Players | undefined;
/** Counts the effects played: a start that comes late knows by it that a newer effect has taken its place. */
let plays = 0;
/** The player started last. No other can still be heard, and a phone makes the app wait for each one that it pauses. */
let sounding: SoundPlayer | undefined;

/** Plays an effect from its start in place of any other, with its own haptic pattern unless another is named. */
export function playStudentSound(sound: StudentSound, haptic: StudentHaptic = effects[sound].haptic): void {
  playStudentHaptic(haptic);
  const players = registered;
  if (!players) return;
  plays += 1;
  const play = plays;
  silence();
  const player = players[sound];
  player.rewind().then(
    () => {
      if (play !== plays || registered !== players) return;
      sounding = player;
      player.play();
    },
    () => {},
  );
}

/** Shows nothing. While it is mounted, effects can be heard. */
export function StudentSoundEffects(): null {
  useEffect(openSoundEffects, []);
  return null;
}

/** Makes effects audible as soon as the phone is ready for them. Returns what silences them again. */
export function openSoundEffects(): () => void {
  const players = Object.fromEntries(
    Object.entries(effects).map(([sound, { asset }]) => [sound, createSoundPlayer(asset)]),
  ) as Players;
  let open = true;
  prepareSoundEffects().then(
    () => {
      if (open) registered = players;
    },
    () => {},
  );
  return () => {
    open = false;
    if (registered === players) {
      plays += 1;
      silence();
      registered = undefined;
    }
    for (const player of Object.values(players)) player.release();
  };
}

function silence(): void {
  sounding?.pause();
  sounding = undefined;
}

// Haptics ------------------------------------------------------------------------------------------

type Feedback = readonly [delay: number, feel: () => Promise<void>];

const impact = (delay: number, strength: Impact): Feedback => [delay, () => feelImpact(strength)];

const patterns: Record<StudentHaptic, readonly Feedback[]> = {
  success: [[0, feelSuccess]],
  wrong: [impact(0, 'soft'), impact(110, 'soft')],
  celebration: [impact(0, 'medium'), impact(130, 'medium'), impact(260, 'heavy')],
  arrival: [impact(0, 'light')],
  snap: [[0, feelSelection]],
};

export function playStudentHaptic(haptic: StudentHaptic): void {
  for (const [delay, feel] of patterns[haptic]) {
    const play = () => void feel().catch(() => {});
    if (delay === 0) play();
    else setTimeout(play, delay);
  }
}

/** Plays the pattern each time the count on a screen rises. */
export function useHapticOnIncrease(count: number, haptic: StudentHaptic): void {
  const previous = useRef(count);
  useEffect(() => {
    if (count > previous.current) playStudentHaptic(haptic);
    previous.current = count;
  }, [count, haptic]);
}
