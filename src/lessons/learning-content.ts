/** Finds a lesson by its id, or by its place in the main chapter of a grade. */
import { once } from '@/exercises/core/making/once';
import type { Epigraph } from './epigraph';
import { epigraph as addSubtract2 } from './grade-2/addition-subtraction-lesson';
import { epigraph as multiplyDivide2 } from './grade-2/multiplication-division-lesson';
import { epigraph as addSubtract3 } from './grade-3/addition-subtraction-lesson';
import { epigraph as naturals3 } from './grade-3/natural-numbers-lesson';
import { epigraph as divide4 } from './grade-4/division-lesson';
import { epigraph as fractions4 } from './grade-4/fractions-lesson';
import { epigraph as measures4 } from './grade-4/measures-lesson';
import { epigraph as addSubtract4 } from './grade-4/mental-addition-subtraction-lesson';
import { epigraph as multiply4 } from './grade-4/mental-multiplication-lesson';
import { epigraph as naturals4 } from './grade-4/natural-numbers-lesson';
import { epigraph as roman4 } from './grade-4/roman-numerals-lesson';
import { epigraph as numeration5 } from './grade-5/decimal-numeration-lesson';
import { epigraph as decimals5 } from './grade-5/decimals-lesson';
import { epigraph as divide5 } from './grade-5/division-lesson';
import { epigraph as equalities5 } from './grade-5/equalities-lesson';
import { epigraph as fractions5 } from './grade-5/fractions-lesson';
import { epigraph as multiples5 } from './grade-5/multiples-divisors-lesson';
import { epigraph as multiply5 } from './grade-5/multiplication-powers-roots-lesson';
import { epigraph as decimals6 } from './grade-6/decimal-division-lesson';
import { epigraph as equationProblems6 } from './grade-6/equation-problems-lesson';
import { epigraph as equations6 } from './grade-6/equation-procedures-lesson';
import { epigraph as fractionProblems6 } from './grade-6/fraction-problems-lesson';
import { epigraph as fractions6 } from './grade-6/fractions-lesson';
import { epigraph as naturals6 } from './grade-6/natural-numbers-lesson';

/**
 * Both helpers below make mainChapter either the lesson list itself or an unbroken run within it.
 * Whatever a slot finds can therefore also be found by its id, but not the other way round.
 */
interface GradeContent {
  readonly lessons: readonly Epigraph[];
  /** By slot of the main chapter. A grade may have lessons without a slot. */
  readonly mainChapter: readonly Epigraph[];
}

/** Functions, so that the lessons of a grade are loaded when a learner of that grade first needs one. */
const contentByGrade: ReadonlyMap<number, () => GradeContent> = new Map([
  [2, once(() => allInMainChapter([addSubtract2, multiplyDivide2]))],
  [3, once(() => allInMainChapter([naturals3, addSubtract3]))],
  [4, once(() => allInMainChapter([naturals4, roman4, measures4, addSubtract4, multiply4, divide4, fractions4]))],
  [5, once(() => allInMainChapter([numeration5, equalities5, multiply5, divide5, multiples5, fractions5, decimals5]))],
  [
    6,
    once(() =>
      aroundMainChapter([naturals6], [fractions6, fractionProblems6, decimals6], [equations6, equationProblems6]),
    ),
  ],
]);

/**
 * Both fields hold the same array, so a lesson's slot is also its place in the list: in grade 2,
 * multiplyDivide2 is at 1 in both.
 */
function allInMainChapter(lessons: readonly Epigraph[]): GradeContent {
  return { lessons, mainChapter: lessons };
}

/**
 * Slots count from the first lesson of the main chapter, however many stand before it. In grade 6,
 * fractions6 is second in the list but has slot 0, while naturals6 has no slot and is reached
 * through the list or by its id.
 */
function aroundMainChapter(
  before: readonly Epigraph[],
  mainChapter: readonly Epigraph[],
  after: readonly Epigraph[],
): GradeContent {
  return { lessons: [...before, ...mainChapter, ...after], mainChapter };
}

/** The lessons of a grade in their order; a list of the caller's own. */
export function availableLearningContent(grade: number): Epigraph[] {
  // An unknown grade has no function to call, so the chain ends in undefined and the result is an
  // empty list. The spread gives a new array each time: sorting or reversing the grade's own would
  // also move the slots where both fields share it.
  return [...(contentByGrade.get(grade)?.().lessons ?? [])];
}

/**
 * Searches one grade only, so an id that belongs to another grade gives undefined. Lessons without
 * a slot are found as well.
 */
export function learningContentById(grade: number, epigraphId: string): Epigraph | undefined {
  return availableLearningContent(grade).find(({ id }) => id === epigraphId);
}

/** Only the main chapter has lessons. */
export function learningContentFor(grade: number, chapter: string, slot: number): Epigraph | undefined {
  if (chapter !== 'main') return undefined;
  // Compares each index strictly instead of indexing the array. A slot of -1, 0.5 or '0', or one
  // past the end, equals no index and finds nothing.
  return contentByGrade
    .get(grade)?.()
    .mainChapter.find((_, index) => index === slot);
}
