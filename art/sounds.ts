/**
 * Makes the app's short sounds from wooden bars and small bells, all in C major: `node art/run.mjs sounds`.
 * Every sound ends up equally loud.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { wavFile } from './wav';

const rate = 32_000;
/**
 * Relative to the working directory, so the command has to run in the project's root.
 */
const folder = 'assets/audio/effects';

/**
 * In its seconds a partial fades to e^-4, about 2 % of its level. The name hides TypeScript's own
 * Partial in this module.
 */
type Partial = { ratio: number; level: number; seconds: number };

/** What is struck: its overtones, and how long each of them rings. */
const bar: readonly Partial[] = [
  { ratio: 1, level: 1, seconds: 0.34 },
  { ratio: 2, level: 0.12, seconds: 0.2 },
  { ratio: 3.93, level: 0.2, seconds: 0.09 },
  { ratio: 9.2, level: 0.07, seconds: 0.03 },
];
const bell: readonly Partial[] = [
  { ratio: 1, level: 1, seconds: 0.62 },
  { ratio: 2, level: 0.22, seconds: 0.5 },
  { ratio: 3.01, level: 0.16, seconds: 0.28 },
  { ratio: 5.4, level: 0.06, seconds: 0.12 },
];

type Note = { at: number; pitch: string; of: readonly Partial[]; level?: number };

const steps: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };
/**
 * Reads one plain letter and one digit, no sharps or flats. C6 is 0 - 9 + 24 = 15 semitones above
 * A4, so 440 × 2^1.25, about 1046.5 Hz.
 */
const frequency = (pitch: string) => 440 * 2 ** ((steps[pitch[0]!]! - 9 + 12 * (Number(pitch[1]) - 4)) / 12);

const sounds: Record<string, { seconds: number; notes: readonly Note[] }> = {
  success: {
    seconds: 0.85,
    notes: [
      { at: 0, pitch: 'G5', of: bar },
      { at: 0.09, pitch: 'C6', of: bar },
      { at: 0.09, pitch: 'E6', of: bell, level: 0.4 },
    ],
  },
  wrong: {
    seconds: 0.7,
    notes: [
      { at: 0, pitch: 'A4', of: bar },
      { at: 0.17, pitch: 'G4', of: bar, level: 0.85 },
    ],
  },
  path: {
    seconds: 0.95,
    notes: ['C5', 'D5', 'E5', 'G5'].map((pitch, index) => ({
      at: index * 0.115,
      pitch,
      of: bar,
      level: 0.8 + index * 0.08,
    })),
  },
  'level-completed': {
    seconds: 1.85,
    notes: [
      { at: 0, pitch: 'G4', of: bar },
      { at: 0.12, pitch: 'C5', of: bar },
      { at: 0.24, pitch: 'E5', of: bar },
      { at: 0.36, pitch: 'G5', of: bar },
      { at: 0.56, pitch: 'E5', of: bar, level: 0.7 },
      { at: 0.7, pitch: 'C6', of: bell },
      { at: 0.7, pitch: 'G5', of: bell, level: 0.6 },
      { at: 0.7, pitch: 'E5', of: bell, level: 0.5 },
      { at: 0.7, pitch: 'C5', of: bar, level: 0.6 },
    ],
  },
  pimu_notify: {
    seconds: 1.2,
    notes: [
      { at: 0, pitch: 'E5', of: bell },
      { at: 0.16, pitch: 'C6', of: bell },
      { at: 0.16, pitch: 'G5', of: bar, level: 0.5 },
    ],
  },
};

function play({ seconds, notes }: { seconds: number; notes: readonly Note[] }): Float64Array {
  const wave = new Float64Array(Math.round(seconds * rate));
  for (const { at, pitch, of, level = 1 } of notes) {
    const start = Math.round(at * rate);
    for (const partial of of) {
      const turn = (2 * Math.PI * frequency(pitch) * partial.ratio) / rate;
      // Above 0.4 of the rate, 12,800 Hz, a partial is left out, well before half the rate, where
      // it would fold back as a false tone.
      if (turn > 0.8 * Math.PI) continue;
      for (let index = start; index < wave.length; index++) {
        const time = (index - start) / rate;
        // Rises over 4 ms, or 128 samples, since a sudden start would click.
        const attack = Math.min(1, time / 0.004);
        wave[index]! +=
          level * partial.level * attack * Math.exp((-4 * time) / partial.seconds) * Math.sin(turn * (index - start));
      }
    }
  }
  return room(wave);
}

/** A hint of a small wooden room, and a soft end. */
function room(dry: Float64Array): Float64Array {
  // The echoes are read from dry and added to a copy, so no echo is echoed again.
  const wave = Float64Array.from(dry);
  for (const [delay, gain] of [
    [0.023, 0.16],
    [0.037, 0.12],
    [0.059, 0.08],
  ] as const) {
    const offset = Math.round(delay * rate);
    for (let index = offset; index < wave.length; index++) wave[index]! += gain * dry[index - offset]!;
  }
  const end = Math.round(0.12 * rate);
  // Counts backwards from the last sample, which becomes 0, so that a note still ringing there
  // does not break off with a click.
  for (let index = 0; index < end; index++) wave[wave.length - 1 - index]! *= index / end;
  return wave;
}

/** Brings the loudest fifth of a second to one common level, without ever clipping. */
function levelled(wave: Float64Array): Float64Array {
  const span = Math.round(0.2 * rate);
  let energy = 0;
  let loudest = 0;
  wave.forEach((value, index) => {
    // A running sum over 6,400 samples: each step adds the new square and takes off the one that
    // leaves the window, so one pass is enough.
    energy += value ** 2 - (index >= span ? wave[index - span]! ** 2 : 0);
    loudest = Math.max(loudest, energy);
  });
  const peak = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  // The smaller gain wins. With a level of 0.1 and a peak of 0.5 it is the 1.78 of the peak, not
  // 2, and the level ends at 0.178 instead of 0.2.
  const gain = Math.min(0.2 / Math.sqrt(loudest / span), 0.89 / peak);
  return wave.map((value) => value * gain);
}

export function main() {
  mkdirSync(folder, { recursive: true });
  for (const [name, sound] of Object.entries(sounds)) {
    // Levelling comes last, as overlapping notes and echoes change the peak, and wavFile cannot
    // hold values beyond 1.
    const file = wavFile(levelled(play(sound)), rate);
    writeFileSync(`${folder}/${name}.wav`, file);
    console.log(`${name}.wav  ${sound.seconds} s  ${(file.length / 1024).toFixed(0)} KB`);
  }
}
