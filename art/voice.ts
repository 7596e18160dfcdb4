/**
 * Speaks Spanish as in Latin America. It needs `pico2wave`, which Debian has in the package libttspico-utils of its
 * component non-free. Texts are written in proper Spanish, for the ear: whole words for numbers, signs and fractions.
 */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { wavSamples } from './wav';

/** Samples in a second of speech. */
export const VOICE_RATE = 16_000;

const PAUSE_SECONDS = 0.5;

/** Each line break is a pause. Without silence at the ends, and always equally loud. */
export function speak(text: string): Float64Array {
  const unreadable = /[\d<>&=+−·/%√]/.exec(text);
  if (unreadable) throw new Error(`Write "${unreadable[0]}" in words, as it is read aloud: ${text}`);
  const pause = new Float64Array(PAUSE_SECONDS * VOICE_RATE);
  const lines = text.split('\n').flatMap((line, index) => (index === 0 ? [spoken(line)] : [pause, spoken(line)]));
  return equallyLoud(joined(lines));
}

function joined(waves: readonly Float64Array[]): Float64Array {
  const whole = new Float64Array(waves.reduce((length, wave) => length + wave.length, 0));
  let start = 0;
  for (const wave of waves) {
    whole.set(wave, start);
    start += wave.length;
  }
  return whole;
}

function spoken(line: string): Float64Array {
  const folder = mkdtempSync(join(tmpdir(), 'voice-'));
  const file = join(folder, 'line.wav');
  // A little slower and higher than the voice is by itself: gentler, and easier to follow.
  const text = `<speed level="88"><pitch level="110">${respelled(line)}</pitch></speed>`;
  try {
    execFileSync('pico2wave', ['-l', 'es-ES', '-w', file, text]);
    const wave = wavSamples(readFileSync(file));
    if (cracks(wave)) throw new Error(`The voice cracks. Write it in other words: ${line}`);
    return withoutSilence(wave);
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** After a few phrases the voice bursts out at full strength. No speech jumps like that from one sample to the next. */
function cracks(wave: Float64Array): boolean {
  return wave.some((value, index) => index > 0 && Math.abs(value - wave[index - 1]!) > 0.6);
}

/**
 * The voice comes from Spain and lisps every z and soft c. Spelled with an s, words sound as they do in Latin America.
 * A word that ended in z then needs the accent that tells where its stress lies. And before "¿" it would wait too long.
 */
export function respelled(text: string): string {
  return text
    .replace(/¿/g, '')
    .replace(/\p{L}*[aeiou]\p{L}*[aeiou]z(?!\p{L})/giu, (word) =>
      /[áéíóú]/i.test(word) ? word : stressedAtTheEnd(word),
    )
    .replace(/(?<=[sx])c(?=[eiéí])/gi, '')
    .replace(/z|c(?=[eiéí])/g, 's')
    .replace(/Z|C(?=[eiéí])/g, 'S');
}

function stressedAtTheEnd(word: string): string {
  const vowel = 'aeiou'.indexOf(word.at(-2)!.toLowerCase());
  return `${word.slice(0, -2)}${'áéíóú'[vowel]}z`;
}

/** Quieter than this is no speech. The voice often leaves a faint click behind its last word. */
const SILENCE = 0.008;

/** Keeps a breath of a fiftieth of a second at each end, where the voice fades in and out. */
function withoutSilence(wave: Float64Array): Float64Array {
  const breath = VOICE_RATE / 50;
  const isHeard = (value: number) => Math.abs(value) > SILENCE;
  const start = Math.max(0, wave.findIndex(isHeard) - breath);
  let end = wave.length;
  while (end > start && !isHeard(wave[end - 1]!)) end--;
  const cut = wave.slice(start, end + breath);
  for (let index = 0; index < breath; index++) {
    cut[index]! *= index / breath;
    cut[cut.length - 1 - index]! *= index / breath;
  }
  return cut;
}

const LOUDNESS = 0.15;

/** Brings the speech between the pauses to one common level, without ever clipping. */
function equallyLoud(wave: Float64Array): Float64Array {
  const heard = wave.filter((value) => Math.abs(value) > SILENCE);
  const level = Math.sqrt(heard.reduce((energy, value) => energy + value ** 2, 0) / heard.length);
  const peak = wave.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const gain = Math.min(LOUDNESS / level, 0.89 / peak);
  return wave.map((value) => value * gain);
}
