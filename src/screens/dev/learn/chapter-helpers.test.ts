/*
 * Checks the helpers shared by the chapter pages as plain functions, without drawing a page. The
 * cases sit mostly at the edges: a lesson index past the end, a class with one of its two ways
 * closed, a draft holding nothing but spaces, and links that merely look like the right host.
 * Sessions come from a fixture and are then altered by spreading, so each case states just what
 * differs.
 */
import { expect, test, vi } from 'vitest';
import { sessionConfig, yesNoSession } from '@/learning/learner/session-fixtures';
import {
  chapterDestination,
  classPresentation,
  epigraphDestination,
  openYoutubeClass,
  practiceChaptersForGrade,
  practiceSessionPresentation,
} from './chapter-helpers';

test('pages lead back to their chapter and lesson', () => {
  expect(chapterDestination(4, 'main', 0).params).toMatchObject({ expanded: 'sucesion-de-los-numeros-naturales' });
  // There is no tenth lesson, so no lesson is left open.
  expect(chapterDestination(4, 'main', 9).params.expanded).toBe('');
  // The match is exact: a capital letter is enough to fall back to the main chapter.
  expect(epigraphDestination(6, 'Geometry', 2).params).toMatchObject({ chapter: 'main', index: '2' });
});

test('a chapter knows which of its lessons can be practised', () => {
  const [main, geometry] = practiceChaptersForGrade(6);
  expect(main?.lessons.map(({ classes }) => classes.length)).toEqual([3, 1, 2, 0]);
  expect(geometry?.lessons.every(({ epigraphId }) => epigraphId === undefined)).toBe(true);
});

/**
 * The starting point of the table below; each row switches on only the flags it is about.
 */
const idle = { learningCompleted: false, learningActive: false, practiceActive: false, practiced: false };
test.each([
  ['new', idle, 'learning', false],
  ['learnt', { ...idle, learningCompleted: true }, 'practice', true],
  ['being reviewed', { ...idle, learningCompleted: true, learningActive: true }, 'learning', false],
  ['without a lesson', { ...idle, learningAvailable: false }, 'practice', false],
  ['with nothing to practise', { ...idle, learningCompleted: true, practiceAvailable: false }, 'learning', true],
])('a class that is %s', (_, flags, primary, compact) => {
  expect(classPresentation(flags)).toMatchObject({ primary, compact });
});

test('a practice says how far it is', () => {
  expect(practiceSessionPresentation(undefined, 8)).toEqual({
    started: false,
    label: 'Practicar',
    summary: '8 preguntas',
  });
  const session = yesNoSession('s', sessionConfig('scored'), 8);
  // Nothing is answered yet, but question index 3 holds a draft, so the practice counts as begun
  // and is told as question 4.
  const drafted = {
    ...session,
    index: 3,
    attempts: { 's:3': { draft: { type: 'multiple-choice', optionId: 'yes' } } },
  };
  expect(practiceSessionPresentation(drafted as typeof session, 8).summary).toBe('Pregunta 4 de 8');
  const blank = { ...session, attempts: { 's:0': { draft: { type: 'decimal-input', written: '  ' } } } };
  expect(practiceSessionPresentation(blank as typeof session, 8).started).toBe(false);
});

// Each refused link breaks one rule: the scheme, the exact host, or having no user name. In the
// fifth, "youtube.com" is the user name and the host is example.org. The last is no URL at all, so
// parsing it throws.
test.each([
  ['https://youtu.be/abc', true],
  ['https://m.youtube.com/watch?v=abc', true],
  ['http://youtube.com/watch?v=abc', false],
  ['https://youtube.com.example.org/watch', false],
  ['https://youtube.com@example.org/watch', false],
  ['https://someone@youtube.com/watch', false],
  ['a film', false],
])('the film %s is opened: %s', async (link, opens) => {
  const open = vi.fn(async () => {});
  const opening = openYoutubeClass(link, open);
  if (opens) await opening;
  else await expect(opening).rejects.toThrow();
  // A refused link must fail before the opener is called, not after.
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0);
});
