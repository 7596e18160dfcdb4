/*
 * Checks that slots and text keys convert into each other without loss, then the fallbacks for
 * titles, chapters, pictures and grades. The first test walks every grade through
 * chaptersForGrade, so a lesson added to the data is covered with no change here. The other tests
 * pin single values taken from that data, and those must change along with it.
 */
import { expect, test } from 'vitest';
import {
  chapterForGrade,
  chaptersForGrade,
  lessonKey,
  lessonLocation,
  lessonTitle,
  parseGrade,
} from './curriculum-chapters';
import { grades } from './learning-path';

test('every slot of every chapter has a key that leads back to it, in its own grade only', () => {
  // The extra entry after the lessons stands for the closing slot. Only its index is used, so its
  // text does not matter. Grade 6 main has four lessons and so gives slots 0 to 4.
  const keys = grades.flatMap((grade) =>
    chaptersForGrade(grade).flatMap(({ key: chapter, lessons }) =>
      [...lessons, 'closing exercises'].map((_, slot) => {
        const key = lessonKey(grade, chapter, slot);
        expect(lessonLocation(grade, key)).toEqual({ chapter, slot });
        // Any other grade would do here. The key starts with "math-" and its own grade, so it
        // cannot match one built for another grade.
        expect(lessonLocation(grade === 6 ? 2 : 6, key)).toBeUndefined();
        return key;
      }),
    ),
  );
  // A Set drops duplicates, so equal sizes prove that no two slots share a key. Lesson ids do
  // recur between grades, such as "adicion-y-sustraccion" in 2 and 3, and the chapter part has to
  // keep them apart.
  expect(new Set(keys).size).toBe(keys.length);
  expect(keys).toContain('math-6-numeros-fraccionarios/fracciones-y-numeros-fraccionarios');
  expect(keys).toContain('math-6-numeros-fraccionarios/chapter-assessment');
  expect(keys).toContain('math-3-geometry/explore-shapes');
});

test('a chapter closes with its exercises, and an unknown chapter key gives the main chapter', () => {
  // Grade 2 main has two lessons, at slots 0 and 1, so slot 2 is the first one past them.
  expect(lessonTitle(2, 'main', 2)).toBe('Ejercicios del capítulo');
  expect(chapterForGrade(5, 'algebra').key).toBe('main');
});

test('every chapter has a picture, except the geometry of grade 2', () => {
  // Collects the chapters that lack a picture as "key grade", so a failure names the chapter
  // concerned.
  const without = grades.flatMap((grade) =>
    chaptersForGrade(grade).flatMap((chapter) => (chapter.illustration ? [] : [`${chapter.key} ${grade}`])),
  );
  expect(without).toEqual(['geometry 2']);
  expect(chaptersForGrade(6)[1].illustration).toBe('shared/geometry.webp');
});

// "7" is no grade, and "3 " has a trailing space. Both give the fallback 6, as does a missing
// parameter.
test.each([
  ['3', 3],
  ['7', 6],
  ['3 ', 6],
  [undefined, 6],
])('a route parameter %o gives grade %i', (text, grade) => {
  expect(parseGrade(text, 6)).toBe(grade);
});
