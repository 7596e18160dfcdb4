/** The practices that lessons offer outside the path: of one class, of a whole lesson, or of a whole chapter. */
import { validateExercise } from '@/exercises/core/checks/exercise-validation';
import { finalizeGeneratedExercise, generateValidated } from '@/exercises/core/making/exercise-generation';
import { once } from '@/exercises/core/making/once';
import {
  type GenerationContext,
  type RandomSource,
  seededRandom,
  shuffled,
} from '@/exercises/core/numbers/seeded-random';
import type { ClassDefinition } from '@/exercises/core/record/class-definition';
import type { Exercise } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { naturalClassPractice } from '@/exercises/grade-4/natural-numbers/natural-numbers';
import * as naturalNumbers from '@/exercises/grade-4/natural-numbers/natural-numbers-ids';
import { romanClassPractice } from '@/exercises/grade-4/roman-numerals/roman-numerals';
import * as romanNumerals from '@/exercises/grade-4/roman-numerals/roman-numerals-ids';
import { decimalClassPractice } from '@/exercises/grade-5/decimal-numeration/decimal-system';
import * as decimalSystem from '@/exercises/grade-5/decimal-numeration/decimal-system-ids';
import { equalityClassPractice } from '@/exercises/grade-5/equalities/equalities';
import * as equalities from '@/exercises/grade-5/equalities/equalities-ids';
import * as decimalDivision from '@/exercises/grade-6/decimal-division/decimal-division-ids';
import { decimalPractice, naturalPractice } from '@/exercises/grade-6/decimal-division/division-lesson';
import { generateFractionProblems } from '@/exercises/grade-6/fraction-problems/fraction-problems';
import * as fractionProblems from '@/exercises/grade-6/fraction-problems/fraction-problems-ids';
import { classPracticeRecipes } from '@/exercises/grade-6/fractions/fraction-recipes';
import * as fractions from '@/exercises/grade-6/fractions/fractions-ids';
import { classPracticeExercises } from '@/exercises/grade-6/fractions/recipe-practice';
import { type PracticeTarget, practiceTargetKey } from '../session/practice-targets';

export interface PracticeContentEntry {
  readonly grade: SchoolGrade;
  readonly chapter: 'main';
  /** The lesson's key in its chapter. */
  readonly lessonId: string;
  /**
   * Doubles as the lesson's id when a target is matched against the content, so it has to equal
   * the epigraphId that targets carry.
   */
  readonly epigraphId: string;
  readonly classes: readonly PracticeClass[];
}

export interface PracticeClass extends ClassDefinition {
  /** Of a practice of this class alone. */
  readonly questionCount: number;
  /** The most that the class gives to any practice. */
  readonly capacity: number;
  /**
   * The count is a request, not a promise. The fractions entry ignores it, and the fraction
   * problems entry passes on a third of it rounded up, so 10 becomes 4; balancedExercises later
   * cuts the lists to size.
   */
  readonly createExercises: (count: number, random: RandomSource) => readonly Exercise[];
}

type ClassPractice = (classId: string, count: number, random: RandomSource) => readonly Exercise[];
type ClassSize = Pick<PracticeClass, 'questionCount' | 'capacity'>;

function entry(
  grade: SchoolGrade,
  { epigraphId, classDefinitions }: { epigraphId: string; classDefinitions: readonly ClassDefinition[] },
  sizeOf: (definition: ClassDefinition, position: number) => ClassSize,
  practise: ClassPractice,
): PracticeContentEntry {
  // lessonId is what follows the first slash of epigraphId: 'x/y' gives 'y'. Without a slash,
  // indexOf returns -1 and the whole id is kept.
  return {
    grade,
    chapter: 'main',
    lessonId: epigraphId.slice(epigraphId.indexOf('/') + 1),
    epigraphId,
    classes: classDefinitions.map((definition, position) => ({
      ...definition,
      ...sizeOf(definition, position),
      // Binds the class id here, so one generator can serve all the classes of a lesson.
      createExercises: (count, random) => practise(definition.id, count, random),
    })),
  };
}

/**
 * Builds a size function that ignores its arguments: of(8, 20) gives 8 questions and a capacity of
 * 20, of(6) gives 6 for both. Entries whose size depends on the class call the result at once.
 */
const of =
  (questionCount: number, capacity = questionCount) =>
  () => ({ questionCount, capacity });

/** In teaching order. */
export const practiceContent = once((): readonly PracticeContentEntry[] => [
  entry(4, naturalNumbers, of(10, 20), naturalClassPractice),
  entry(4, romanNumerals, (_, position) => of(position === 1 ? 6 : 4)(), romanClassPractice),
  entry(5, decimalSystem, of(8, 20), decimalClassPractice),
  entry(5, equalities, of(8, 20), equalityClassPractice),
  entry(
    6,
    fractions,
    ({ id }) => of(classPracticeRecipes[id]?.length ?? 0)(),
    (classId, _, random) => classPracticeExercises(classId, random),
  ),
  entry(6, fractionProblems, of(6, 12), (_, count, random) => generateFractionProblems(Math.ceil(count / 3), random)),
  entry(6, decimalDivision, of(8, 12), (classId, count, random) =>
    (classId === 'divide-by-natural' ? naturalPractice : decimalPractice)(count, random),
  ),
]);

/** The lessons that a target covers, each with the classes that it covers. */
function contentOf(target: PracticeTarget): PracticeContentEntry[] {
  const { kind, grade, chapter } = target;
  // Narrowing works on copies of the rows, so the content table keeps its classes. A class target
  // with an unknown classId keeps its row with no classes, which later adds up to 0 questions.
  return practiceContent()
    .filter((row) => row.grade === grade && row.chapter === chapter)
    .filter(({ epigraphId }) => kind === 'chapter' || epigraphId === target.epigraphId)
    .map((row) => ({ ...row, classes: row.classes.filter(({ id }) => kind !== 'class' || id === target.classId) }));
}

const EPIGRAPH_QUESTIONS = 5;
const CHAPTER_QUESTIONS = 10;

/** 0 for a target that nothing can be asked about. */
export function practiceQuestionCount(target: PracticeTarget): number {
  const classes = contentOf(target).flatMap((row) => row.classes);
  // All three sizes are worked out and the kind picks one. For a class target the list has been
  // narrowed to that class, so its first item is the one meant.
  const wanted = {
    class: classes[0]?.questionCount ?? 0,
    epigraph: EPIGRAPH_QUESTIONS,
    chapter: CHAPTER_QUESTIONS,
  }[target.kind];
  // The capacities cap the wish: a chapter wants 10, but classes that can give 7 together make it
  // 7, and no matching classes make it 0.
  return Math.min(
    wanted,
    classes.reduce((sum, { capacity }) => sum + capacity, 0),
  );
}

/** Takes from the lists in turn, in a drawn order, and nothing twice. */
export function balancedExercises(
  lists: readonly (readonly Exercise[])[],
  count: number,
  random: RandomSource = Math.random,
  shuffleEach = true,
): Exercise[] {
  // The loop below empties its lists with shift, so both branches copy them and the caller's
  // arrays stay whole.
  const mixed = lists.map((list) => (shuffleEach ? shuffled(list, random) : [...list]));
  const order = shuffled(mixed, random);
  const picked = new Map<string, Exercise>();
  // Each round takes at most one exercise per list. A round that adds nothing ends the loop, which
  // would otherwise spin forever once the lists run out before count is reached.
  for (let before = -1; picked.size < count && picked.size > before; ) {
    before = picked.size;
    for (const list of order) {
      if (picked.size === count) break;
      let next = list.shift();
      // Skips ids already picked, so a list does not lose its turn because another one gave the
      // same exercise first.
      while (next && picked.has(next.id)) next = list.shift();
      if (next) picked.set(next.id, next);
    }
  }
  return [...picked.values()];
}

/** The exercises of a practice. With a seed in the context, they are always the same. */
export function selectPracticeExercises(
  target: PracticeTarget,
  source: RandomSource | GenerationContext = Math.random,
): Exercise[] {
  const count = practiceQuestionCount(target);
  if (count === 0) return [];
  const key = practiceTargetKey(target);
  // The key comes last so that the target's own key replaces one given in the source.
  const context: GenerationContext = { ...(typeof source === 'function' ? { random: source } : source), key };
  const exercises = generateValidated((random) => prepare(target, count, random), isComplete, {
    ...context,
    // Draws from a seed made of the key, not from the caller's source, so the fallback for a
    // target does not vary with the caller's randomness.
    fallback: () => prepare(target, count, seededRandom(`fallback:${key}`)),
  });
  return exercises.map((exercise) => finalizeGeneratedExercise(exercise, context));

  // Rejects by throwing: a list of the wrong length or one invalid exercise discards the whole
  // attempt.
  function isComplete(made: readonly Exercise[]) {
    if (made.length !== count) throw new Error('Incomplete practice generation');
    for (const exercise of made) validateExercise(exercise);
  }
}

/** The classes of a lesson take turns first, then the lessons. */
function prepare(target: PracticeTarget, count: number, random: RandomSource): Exercise[] {
  const lessons = contentOf(target).map(({ classes }) => {
    // Each class is asked for the full count, because the others may give too little. With count 5
    // and capacity 20 it is asked for 5; with count 1, for 2; capacity is the upper limit in both
    // cases.
    const asked = classes.map(({ capacity, createExercises }) =>
      createExercises(Math.min(capacity, Math.max(2, count)), random),
    );
    return balancedExercises(asked, count, random);
  });
  // Shuffling is off here because each lesson's list already alternates between its classes, and
  // mixing it again would undo that balance.
  return balancedExercises(lessons, count, random, false).map((exercise) => finalizeGeneratedExercise(exercise));
}
