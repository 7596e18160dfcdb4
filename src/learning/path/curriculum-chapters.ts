/** The two chapters of each grade, their lessons and their pictures, and the text keys that name a lesson. */
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { grades } from './learning-path';

/**
 * The keys that a chapter can really have. Functions below take a plain string instead, and
 * chapterForGrade narrows it to one of these.
 */
export type ChapterKey = 'main' | 'geometry';

export interface ChapterLesson {
  /**
   * Becomes the last part of the lesson's key. It must be unique within its chapter, and must not
   * be "chapter-assessment", or lessonLocation would find the wrong slot. Two grades may share an
   * id, because the chapter part of the key differs.
   */
  readonly id: string;
  readonly title: string;
}

export interface CurriculumChapter {
  readonly key: ChapterKey;
  /**
   * The place within the pair that chaptersForGrade returns, 1 or 2. It is not the number that
   * chapterIllustrationForGrade expects, which counts in the full curriculum.
   */
  readonly number: number;
  /**
   * Joined with the grade by chapterId, so changing it changes the key of each slot in the
   * chapter, and lessonLocation no longer finds the old keys.
   */
  readonly id: string;
  readonly title: string;
  /**
   * The order matters: an index in this list is the slot that lessonKey and lessonTitle take, so
   * inserting a lesson shifts the slots after it, while the keys of the other lessons stay as they
   * were.
   */
  readonly lessons: readonly ChapterLesson[];
  /**
   * Comes together with illustrationLabel: illustrated gives both or neither.
   */
  readonly illustration?: ChapterPicture;
  readonly illustrationLabel?: string;
}

export interface ChapterIllustration {
  readonly image: ChapterPicture;
  /** What a screen reader says for the picture. */
  readonly label: string;
}

/** The main chapter of each grade. */
export const examples: Readonly<Record<SchoolGrade, Pick<CurriculumChapter, 'id' | 'title' | 'lessons'>>> = {
  2: {
    id: 'adicion-sustraccion-hasta-100',
    title: 'Adición y sustracción hasta 100',
    lessons: [
      { id: 'adicion-y-sustraccion', title: 'Adición y sustracción hasta 100' },
      { id: 'multiplicacion-y-division', title: 'Multiplicación y división hasta 100' },
    ],
  },
  3: {
    id: 'numeros-naturales-hasta-10000',
    title: 'Los números naturales',
    lessons: [
      { id: 'numeros-naturales', title: 'Los números naturales hasta 10 000' },
      { id: 'adicion-y-sustraccion', title: 'Adicionamos y sustraemos hasta 10 000' },
    ],
  },
  4: {
    id: 'numbers-and-operations',
    title: 'Los números naturales',
    lessons: [
      { id: 'sucesion-de-los-numeros-naturales', title: 'La sucesión de los números naturales. Secuencias' },
      { id: 'los-numeros-romanos', title: 'Los números romanos' },
    ],
  },
  5: {
    id: 'sistema-de-numeracion-decimal',
    title: 'Los números naturales',
    lessons: [
      { id: 'sistema-de-numeracion-decimal', title: 'El sistema de numeración decimal' },
      { id: 'igualdades-y-desigualdades', title: 'Igualdades y desigualdades con variables' },
    ],
  },
  6: {
    id: 'numeros-fraccionarios',
    title: 'Los números fraccionarios',
    lessons: [
      { id: 'fracciones-y-numeros-fraccionarios', title: 'Fracciones y números fraccionarios' },
      { id: 'problemas-tipicos-de-fracciones', title: 'Problemas típicos de fracciones' },
      { id: 'division-de-expresiones-decimales', title: 'División de expresiones decimales' },
      { id: 'calculo-con-valores-aproximados', title: 'Cálculo con valores aproximados' },
    ],
  },
};

/**
 * Shared by the geometry chapters of all grades. The grade in the chapter id keeps their keys
 * distinct, as in "math-3-geometry/explore-shapes".
 */
export const geometryLessons: readonly ChapterLesson[] = [
  { id: 'observe-figures', title: 'Observamos las figuras' },
  { id: 'explore-shapes', title: 'Jugamos con las formas' },
];

/** Pictures by their file under assets/chapters, with what they show. */
const pictures = {
  'shared/natural-numbers.webp': 'Tarjetas con los números 1, 2 y 3',
  'grade-3/addition-subtraction.webp': 'Fichas con los signos más, menos e igual',
  'grade-2/multiplication-division.webp': 'Fichas con los signos por, entre e igual',
  'shared/magnitudes.webp': 'Regla para medir longitudes',
  'shared/fractions.webp': 'Un círculo dividido en fracciones',
  'shared/geometry.webp': 'Figuras geométricas: triángulo, círculo y cuadrado',
  'grade-6/equations.webp': 'Una balanza que representa una ecuación',
  'grade-6/proportionality.webp': 'Barras que muestran una proporción',
  'grade-6/percentage.webp': 'Símbolo de porcentaje junto a un gráfico circular',
};
/**
 * Derived from the keys of pictures, so a path used in picturesByGrade without a label there does
 * not compile.
 */
export type ChapterPicture = keyof typeof pictures;

/** In the order of the chapters of each grade's full curriculum. */
const picturesByGrade: Readonly<Record<number, readonly ChapterPicture[]>> = {
  2: ['grade-3/addition-subtraction.webp', 'grade-2/multiplication-division.webp', 'shared/geometry.webp'],
  3: [
    'shared/natural-numbers.webp',
    'grade-3/addition-subtraction.webp',
    'shared/natural-numbers.webp',
    'shared/geometry.webp',
  ],
  4: ['shared/natural-numbers.webp', 'shared/magnitudes.webp', 'shared/fractions.webp', 'shared/geometry.webp'],
  5: ['shared/natural-numbers.webp', 'shared/fractions.webp', 'shared/magnitudes.webp', 'shared/geometry.webp'],
  6: [
    'shared/fractions.webp',
    'grade-6/equations.webp',
    'grade-6/proportionality.webp',
    'grade-6/percentage.webp',
    'shared/geometry.webp',
  ],
};

/**
 * Takes the chapter number of the full curriculum, counted from 1. Grade 6 with number 5 reads
 * index 4, "shared/geometry.webp". An unlisted grade or a number past the end of its list gives
 * undefined.
 */
export function chapterIllustrationForGrade(grade: number, chapterNumber: number): ChapterIllustration | undefined {
  const image = picturesByGrade[grade]?.[chapterNumber - 1];
  return image && { image, label: pictures[image] };
}

/**
 * Builds both chapters anew on each call, main first. Callers such as chapterForGrade pick them
 * apart by position, so the order must hold.
 */
export function chaptersForGrade(grade: SchoolGrade): [main: CurriculumChapter, geometry: CurriculumChapter] {
  // Its place in the full curriculum. Grade 2 has only three chapters there, and so no picture here.
  const geometryNumber = grade === 6 ? 5 : 4;
  // The id, title and lessons of the main chapter come from examples. Where illustrated gives
  // undefined, spreading it adds nothing, so the chapter has no picture fields at all.
  return [
    { key: 'main', number: 1, ...examples[grade], ...illustrated(grade, 1) },
    {
      key: 'geometry',
      number: 2,
      id: 'geometry',
      title: 'Exploramos la geometría',
      lessons: geometryLessons,
      ...illustrated(grade, geometryNumber),
    },
  ];
}

/** Any key but "geometry" gives the main chapter. */
export function chapterForGrade(grade: SchoolGrade, key: string): CurriculumChapter {
  const [main, geometry] = chaptersForGrade(grade);
  return key === 'geometry' ? geometry : main;
}

/**
 * Unknown keys are resolved first, so chapterId(5, 'algebra') is
 * "math-5-sistema-de-numeracion-decimal", the id of the main chapter.
 */
export function chapterId(grade: SchoolGrade, key: string): string {
  return `math-${grade}-${chapterForGrade(grade, key).id}`;
}

/** The key of a chapter's slot: one for each lesson, and a last one for the exercises that close the chapter. */
export function lessonKey(grade: SchoolGrade, key: string, slot: number): string {
  // Any slot without a lesson gets the closing key, not just the one right after the last lesson.
  // For grade 6 main, slots 4 and 9 both end in "chapter-assessment", and lessonLocation leads
  // both back to 4.
  const lesson = chapterForGrade(grade, key).lessons[slot];
  return `${chapterId(grade, key)}/${lesson?.id ?? 'chapter-assessment'}`;
}

/**
 * Uses the same fallback as lessonKey, so a slot whose key ends in "chapter-assessment" also has
 * the title of the closing exercises.
 */
export function lessonTitle(grade: SchoolGrade, key: string, slot: number): string {
  return chapterForGrade(grade, key).lessons[slot]?.title ?? 'Ejercicios del capítulo';
}

/**
 * Reverses lessonKey by search: it builds the key of each slot of the grade and compares, rather
 * than splitting the text. The format of a key therefore lives in lessonKey alone. A key from
 * another grade, or with an id that is no longer in the lists, gives undefined.
 */
export function lessonLocation(
  grade: SchoolGrade,
  key: string,
): { readonly chapter: ChapterKey; readonly slot: number } | undefined {
  // The keys of the lessons array are its indexes, and its length is added as the closing slot.
  // Grade 6 gives five candidates for main and three for geometry, and the first match wins.
  return chaptersForGrade(grade)
    .flatMap((chapter) =>
      [...chapter.lessons.keys(), chapter.lessons.length].map((slot) => ({ chapter: chapter.key, slot })),
    )
    .find(({ chapter, slot }) => lessonKey(grade, chapter, slot) === key);
}

/** The grade in a route parameter, which must be its exact digits. */
export function parseGrade(text: string | undefined, fallback: SchoolGrade): SchoolGrade {
  // Compares as text instead of converting to a number, because Number('3 ') and Number('03')
  // would both be 3 and let such parameters through.
  return grades.find((grade) => String(grade) === text) ?? fallback;
}

/**
 * Renames the fields to those of CurriculumChapter, ready to be spread into a chapter. Without a
 * picture it passes on undefined.
 */
function illustrated(grade: SchoolGrade, chapterNumber: number) {
  const illustration = chapterIllustrationForGrade(grade, chapterNumber);
  return illustration && { illustration: illustration.image, illustrationLabel: illustration.label };
}
