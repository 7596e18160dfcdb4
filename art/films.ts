/**
 * Films the two explanations of fractions into `assets/videos/`: `node art/run.mjs films [part of a file name]`.
 * It draws each picture in the browser and joins them with the voice; for that it needs `ffmpeg` and what the voice needs.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Film, films, HEIGHT, type Progress, type Scene, WIDTH } from './film-scenes';
import { group } from './kit';
import { poses } from './poses';
import { openBrowser, titleFace } from './studio';
import { speak, VOICE_RATE } from './voice';
import { wavFile } from './wav';

const folder = 'assets/videos';

const PICTURES_PER_SECOND = 25;
const LEAD_SECONDS = 0.4;
const PAUSE_SECONDS = 0.7;
/** The last picture stays, so that a child can read it. */
const END_SECONDS = 2;
const MOVE_SECONDS = 0.8;

// Time

type TimedScene = Scene & { start: number; seconds: number; voice: Float64Array };

/**
 * Lays the lines one after the other on one clock. Lines of 2 and 3 seconds start at 0.4 and 3.1;
 * the second ends at 6.1, and the film at 8.1. Pictures and sound both use these starts, which
 * keeps them together.
 */
function timed({ scenes }: Film): { scenes: readonly TimedScene[]; seconds: number } {
  let start = LEAD_SECONDS;
  const result = scenes.map((scene) => {
    const voice = speak(scene.say);
    const seconds = voice.length / VOICE_RATE;
    const timedScene = { ...scene, start, seconds, voice };
    start += seconds + PAUSE_SECONDS;
    return timedScene;
  });
  // After the last line `start` already includes a pause that nobody needs, so it is taken off
  // before the closing seconds are added.
  return { scenes: result, seconds: start - PAUSE_SECONDS + END_SECONDS };
}

function progressAt(scenes: readonly TimedScene[], time: number): Progress {
  // One start for each name in the whole film: if two scenes name the same movement, the later one
  // wins.
  const starts = new Map(
    scenes.flatMap(({ moves = {}, start, seconds }) =>
      Object.entries(moves).map(([movement, share]) => [movement, start + share * seconds] as const),
    ),
  );
  return (movement) => {
    const start = starts.get(movement);
    // A misspelt movement stops the run when `draw` asks for it, instead of standing still at 0
    // unnoticed.
    if (start === undefined) throw new Error(`Nothing starts the movement "${movement}"`);
    // Eases in and out: a quarter of the way through the time gives 0.16, half gives 0.5. The
    // limits give exactly 0 before the start and exactly 1 after the end, which the drawings
    // compare with `===`.
    const share = Math.min(1, Math.max(0, (time - start) / MOVE_SECONDS));
    return share * share * (3 - 2 * share);
  };
}

// Picture

/** The stage, with Pimu and its words under the drawing. */
const page = `<!doctype html>${titleFace()}<style>
  body { margin: 0; width: ${WIDTH}px; height: ${HEIGHT}px; background: #f8fbfe; overflow: hidden }
  svg { position: absolute }
  p { position: absolute; left: 268px; right: 32px; top: 968px; height: 250px; margin: 0; padding: 0 28px;
    display: flex; align-items: center; box-sizing: border-box; border: 6px solid #17324d; border-radius: 36px;
    background: #fff; color: #17324d; font: 900 34px/44px Title; text-wrap: balance }
</style><svg id="drawing" width="${WIDTH}" height="${HEIGHT}"></svg><p></p>`;

const pimu = new Map(
  Object.entries(poses).map(([pose, figure]) => [pose, group('translate(6 962) scale(.25)', figure)]),
);

type Picture = { drawing: string; words: string };

function pictureAt(film: Film, scenes: readonly TimedScene[], time: number): Picture {
  // The first scene counts even before its voice begins, so the list is never empty. A line stays
  // in the bubble through the pause after it, and a scene without a pose keeps the latest one
  // named.
  const spoken = scenes.filter(({ start }, index) => index === 0 || start <= time);
  const pose = spoken.findLast((scene) => scene.pose)?.pose ?? 'hello';
  const bubbleTip =
    '<path d="M274 1060L238 1084L274 1108" fill="#fff" stroke="#17324d" stroke-width="6" stroke-linejoin="round"/>';
  return { drawing: film.draw(progressAt(scenes, time)) + pimu.get(pose) + bubbleTip, words: spoken.at(-1)!.say };
}

// Sound

function soundtrack(scenes: readonly TimedScene[], seconds: number): Buffer {
  // A new array is all zeros, which is silence, so only the voices need copying. `set` throws if a
  // voice runs past the end; the closing seconds leave room for the last one.
  const track = new Float64Array(Math.round(seconds * VOICE_RATE));
  for (const { start, voice } of scenes) track.set(voice, Math.round(start * VOICE_RATE));
  return wavFile(track, VOICE_RATE);
}

// Film

export async function main([wanted = '']: readonly string[]) {
  mkdirSync(folder, { recursive: true });
  const browser = await openBrowser();
  const scratch = mkdtempSync(join(tmpdir(), 'film-'));
  try {
    const stage = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
    await stage.setContent(page);
    // Without this wait the first pictures could show the words in a substitute font.
    await stage.evaluate(() => document.fonts.ready);
    for (const film of films.filter(({ name }) => name.includes(wanted))) {
      const { scenes, seconds } = timed(film);
      const sound = join(scratch, 'sound.wav');
      writeFileSync(sound, soundtrack(scenes, seconds));
      const file = `${folder}/${film.name}.mp4`;
      const cutter = spawn('ffmpeg', [...cutting(sound), file], { stdio: ['pipe', 'inherit', 'inherit'] });
      let shown = '';
      let developed: Buffer = Buffer.alloc(0);
      for (let index = 0; index < seconds * PICTURES_PER_SECOND; index++) {
        const picture = pictureAt(film, scenes, index / PICTURES_PER_SECOND);
        // A picture like the one before is not taken again, but its bytes are still written below:
        // ffmpeg gets no times, only pictures, and counts 25 of them as a second.
        if (JSON.stringify(picture) !== shown) {
          shown = JSON.stringify(picture);
          await stage.evaluate(show, picture);
          developed = await stage.screenshot();
        }
        // When the pipe is full, waits until ffmpeg has read on; otherwise the pictures would pile
        // up in memory.
        if (!cutter.stdin.write(developed)) await once(cutter.stdin, 'drain');
      }
      // The end of the input tells ffmpeg to finish the file. Only after it has closed are the
      // size valid and the shared `sound.wav` free for the next film.
      cutter.stdin.end();
      const [code] = await once(cutter, 'close');
      if (code !== 0) throw new Error(`ffmpeg stopped with ${code}`);
      console.log(`${file}  ${seconds.toFixed(1)} s  ${(statSync(file).size / 1024).toFixed(0)} KB`);
    }
  } finally {
    await browser.close();
    rmSync(scratch, { recursive: true });
  }
}

/** Runs on the stage. */
function show({ drawing, words }: Picture) {
  // Runs in the browser, where nothing of this module exists, so all it needs comes in as its
  // argument.
  document.querySelector('#drawing')!.innerHTML = drawing;
  document.querySelector('p')!.textContent = words;
}

/** Small, and within the level that every Android phone plays: at this size it keeps no more than five pictures in mind. */
function cutting(sound: string): string[] {
  // Order matters to ffmpeg: options before an `-i` belong to that input, here the pictures from
  // the pipe, and the caller adds the output file last. The `scale` filter converts the colours to
  // bt709, while the three options after it only label them so; the two must agree.
  return [
    ...['-y', '-loglevel', 'error'],
    ...['-f', 'image2pipe', '-framerate', `${PICTURES_PER_SECOND}`, '-i', '-', '-i', sound],
    ...['-vf', 'scale=out_color_matrix=bt709', '-pix_fmt', 'yuv420p'],
    ...['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709'],
    ...['-c:v', 'libx264', '-profile:v', 'main', '-level', '3.1', '-refs', '5'],
    ...['-preset', 'veryslow', '-tune', 'animation', '-crf', '25'],
    ...['-c:a', 'aac', '-ar', '44100', '-b:a', '48k', '-movflags', '+faststart'],
  ];
}
