/**
 * Speaks the texts of the explanation pages into `assets/`: `node art/run.mjs narrate [part of a file name]`.
 * Besides what the voice needs, it needs `ffmpeg`.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, statSync } from 'node:fs';
import { resolve } from 'node:path';
import { recordingName } from '../src/lessons/narration';
import { narrations } from './narrations';
import { speak, VOICE_RATE } from './voice';
import { wavFile } from './wav';

const folder = resolve(process.cwd(), 'assets/audio/explanations');

/** Every browser and phone plays MP3. The comment keeps the words, so that a test can tell when they have changed. */
const packed = (words: string, file: string) => [
  ...['-loglevel', 'error', '-y', '-i', 'pipe:0'],
  ...['-c:a', 'libmp3lame', '-b:a', '32k', '-metadata', `comment=${words}`, '-id3v2_version', '4', '-bitexact', file],
];

export function main([wanted = '']: readonly string[]) {
  mkdirSync(folder, { recursive: true });
  for (const [lesson, pages] of Object.entries(narrations)) {
    for (const [page, lines] of Object.entries(pages)) {
      const name = recordingName(lesson, page);
      if (!name.includes(wanted)) continue;
      const file = `${folder}/${name}`;
      const words = lines.join('\n');
      const speech = speak(words);
      execFileSync('ffmpeg', packed(words, file), { input: wavFile(speech, VOICE_RATE) });
      const kilobytes = (statSync(file).size / 1024).toFixed(0);
      console.log(`${name}  ${(speech.length / VOICE_RATE).toFixed(1)} s  ${kilobytes} KB`);
    }
  }
}
