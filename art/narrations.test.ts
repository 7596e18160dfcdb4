/*
 * Compares the written narrations with the MP3 files on disk, in both directions. It walks through
 * the lessons and pages, looks up the screen and the recording of each, and takes every recording
 * it meets out of a map, so that what remains at the end belongs to no page. Problems are
 * collected as sentences and checked together after the loop. Nothing is spoken or encoded here:
 * the recordings must already have been made by `narrate.ts`, whose bit rate and comment tag the
 * checks rely on.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { explanationScreen } from '../src/lessons/epigraph';
import { learningContentById } from '../src/lessons/learning-content';
import { recordingName } from '../src/lessons/narration';
import { narrations } from './narrations';

// Vitest lifts this call above the imports, so the empty module is in place before the lesson
// modules load. Lesson code that imports the UI kit can then be read without it.
vi.mock('@/app/ui/ui-kit', () => ({}));

/**
 * Relative to the working directory, so the test has to run from the project root. `narrate.ts`
 * writes to the same folder.
 */
const folder = 'assets/audio/explanations';
/**
 * The recordings are encoded at a constant 32 kbit/s, which makes 4000 bytes a second. It must
 * follow the `-b:a` value in `narrate.ts`, or the durations below come out wrong.
 */
const BYTES_PER_SECOND = 32_000 / 8;

test('every narrated page exists, and its recording says the words that are written for it', () => {
  // Collected instead of failing at once, so that one run names all the pages that need work.
  const faults: string[] = [];
  // Each file is read whole, since both its bytes and its length are needed. The map is also the
  // list of recordings not yet matched to a page.
  const files = new Map(readdirSync(folder).map((name) => [name, readFileSync(`${folder}/${name}`)]));
  let total = 0;
  for (const [lessonId, pages] of Object.entries(narrations)) {
    // Takes the single character after 'math-' as the number: 'math-4-numeros-romanos/…' gives 4.
    // An id with two digits there would be cut to the first.
    const lesson = learningContentById(Number(lessonId['math-'.length]), lessonId);
    for (const [pageId, lines] of Object.entries(pages)) {
      if (!explanationScreen(lesson, pageId)) faults.push(`${lessonId} has no page ${pageId}`);
      const name = recordingName(lessonId, pageId);
      const recording = files.get(name);
      // Must come after the `get` above. Deleting a name that is not there does nothing, so a
      // missing recording is reported only by the checks that follow.
      files.delete(name);
      // The words are searched for in the raw bytes of the MP3, where the comment tag holds them
      // as UTF-8. Lines have to be joined with a line break exactly as in `narrate.ts`. This
      // proves which text was sent to the voice, not how it sounds.
      if (!recording?.includes(lines.join('\n'))) faults.push(`${name} is missing or says other words: speak it again`);
      // A missing recording counts as 0 bytes. It adds nothing to the total, but is also reported
      // as lasting 0 seconds.
      const size = recording?.length ?? 0;
      total += size;
      // An estimate from the file size, so the tag with the words counts as a little extra sound.
      // 80,000 bytes make 20 seconds; the limits of 10 and 40 seconds are 40,000 and 160,000
      // bytes.
      const seconds = size / BYTES_PER_SECOND;
      if (seconds < 10 || seconds > 40) faults.push(`${name} takes ${seconds.toFixed(0)} seconds instead of 10 to 40`);
    }
  }
  expect(faults).toEqual([]);
  // Catches the recording left behind when a page is renamed or removed, because `narrate.ts`
  // writes files but does not delete old ones.
  expect([...files.keys()], 'recordings of no page').toEqual([]);
  // Keeps the folder of recordings below 12 MB, which at 4000 bytes a second is 50 minutes of
  // speech for all the lessons together.
  expect(total).toBeLessThan(12_000_000);
});
