/** What the pages of chapters, lessons and classes share: where they lead back to, and how a class stands. */
import type { ExerciseResponse } from '@/exercises/core/record/exercise';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import type { StudentState } from '@/learning/learner/student-state';
import { epigraphProgressLabel, epigraphProgressStatus } from '@/learning/lessons/class-progress';
import { type PracticeClass, practiceContent } from '@/learning/lessons/practice-content';
import {
  type ChapterKey,
  type ChapterLesson,
  type CurriculumChapter,
  chapterForGrade,
  chaptersForGrade,
} from '@/learning/path/curriculum-chapters';
import type { ExerciseSession } from '@/learning/session/session-machine';
import type { Epigraph } from '@/lessons/epigraph';

/**
 * Anything but the exact word "geometry", a missing parameter included, means the main chapter, so
 * a route always yields a usable key.
 */
export function parsePracticeChapter(text: string | undefined): ChapterKey {
  return text === 'geometry' ? 'geometry' : 'main';
}

/** A slot in a route parameter. */
export function parseSlot(text: string | undefined): number {
  // "2" gives 2, while a missing, unreadable or negative value gives 0. There is no upper limit
  // here, so a caller must still allow for a slot past the last lesson.
  return Math.max(0, Number.parseInt(text ?? '', 10) || 0);
}

export function chapterDestination(
  grade: SchoolGrade,
  chapter: string,
  lessonIndex: number,
  classExpanded = '',
  chapterCheck = '',
) {
  // The route carries the lesson's id, not its position. An index past the end gives an empty
  // string, which opens no lesson.
  const expanded = chapterForGrade(grade, chapter).lessons[lessonIndex]?.id ?? '';
  return {
    pathname: '/chapter',
    params: { grade, chapter: parsePracticeChapter(chapter), expanded, classExpanded, chapterCheck },
  } as const;
}

export function epigraphDestination(
  grade: SchoolGrade,
  chapter: string,
  slot: number,
  classExpanded = '',
  epigraphCheck = '',
) {
  return {
    pathname: '/epigraph-detail',
    params: { grade, chapter: parsePracticeChapter(chapter), index: String(slot), classExpanded, epigraphCheck },
  } as const;
}

export type PracticeChapterLesson = ChapterLesson &
  Readonly<{ epigraphId?: string; classes: readonly PracticeClass[] }>;

export type PracticeChapter = Omit<CurriculumChapter, 'id' | 'lessons'> &
  Readonly<{ lessons: readonly PracticeChapterLesson[] }>;

export function practiceChaptersForGrade(grade: SchoolGrade): PracticeChapter[] {
  return chaptersForGrade(grade).map(({ id: _, lessons, ...chapter }) => ({
    ...chapter,
    lessons: lessons.map((lesson) => {
      // A row belongs to a lesson only if grade, chapter and lesson id all agree.
      const row = practiceContent().find(
        (content) => content.grade === grade && content.chapter === chapter.key && content.lessonId === lesson.id,
      );
      // Without a row the epigraphId key is left out altogether and classes is an empty list, so
      // callers can count classes without a check.
      return { ...lesson, ...(row && { epigraphId: row.epigraphId }), classes: row?.classes ?? [] };
    }),
  }));
}

/** What progress is told of: the lesson itself, or else the classes that practise it. */
export function lessonProgressOf(lesson: PracticeChapterLesson | undefined, content: Epigraph | undefined) {
  // Content wins when there is any. Otherwise the lesson needs both an epigraph id and at least
  // one class to have progress; failing that the result is undefined, and the card shows the
  // status for no progress.
  if (content) return content;
  return lesson?.epigraphId && lesson.classes.length > 0
    ? { id: lesson.epigraphId, classes: lesson.classes }
    : undefined;
}

export function topicProgressLabel(
  state: StudentState,
  classes: readonly PracticeClass[],
  { epigraphId = '' }: PracticeChapterLesson,
  content: Epigraph | undefined,
): string {
  return epigraphProgressLabel(epigraphProgressStatus(state, content ?? { id: epigraphId, classes }));
}

// A class and its two ways: to learn it, and to practise it -----------------------------------------

type ClassFlags = {
  learningCompleted: boolean;
  learningActive: boolean;
  practiceActive: boolean;
  practiced: boolean;
  practiceAvailable?: boolean;
  learningAvailable?: boolean;
  externalLearning?: boolean;
};

/**
 * Decides which of the two buttons leads and whether the card may fold. The three optional flags
 * default to a class with a lesson of the app's own and something to practise.
 */
export function classPresentation({
  learningCompleted,
  learningActive,
  practiceActive,
  practiced,
  practiceAvailable = true,
  learningAvailable = true,
  externalLearning = false,
}: ClassFlags) {
  // Practice leads when there is no lesson, when the lesson is a film and there are questions,
  // when a practice is open, or when the lesson is learnt and not being reviewed. So a learnt
  // class leads with practice, but goes back to learning while it is reviewed, unless a practice
  // is open too.
  const practiseFirst =
    !learningAvailable ||
    (externalLearning && practiceAvailable) ||
    practiceActive ||
    (!learningActive && learningCompleted && practiceAvailable);
  return {
    primary: practiseFirst ? 'practice' : 'learning',
    compact: (learningCompleted || practiced) && !practiceActive && !learningActive,
    learningLabel: externalLearning ? 'Ver en YouTube' : 'Aprender',
    practiceLabel: 'Practicar',
  } as const;
}

export type ClassSource = Readonly<{ kind: 'internal' | 'none' }> | Readonly<{ kind: 'youtube'; url: string }>;

/** A class may be explained by a film of its own instead of a lesson. */
export function classSource(
  { id, lessonSource }: { id: string; lessonSource?: ClassSource },
  content: Epigraph | undefined,
): ClassSource {
  // A source given by the class itself wins. Otherwise the class has an internal lesson only if
  // its id is found in the lesson's content.
  return lessonSource ?? { kind: content?.classes.some((each) => each.id === id) ? 'internal' : 'none' };
}

const youtubeHosts = ['youtube.com', 'www.youtube.com', 'm.youtube.com', 'youtu.be'];

/** Opens nothing but a film on one of these hosts. */
export async function openYoutubeClass(link: string, open: (link: string) => Promise<unknown>): Promise<void> {
  const { protocol, host, username, password } = new URL(link);
  // The host must match an entry exactly, so youtube.com.example.org is refused, and so is a host
  // with an explicit port other than the default. A user name or password is refused even before a
  // listed host. Being async, the function turns each of these into a rejected promise, as it does
  // a link that cannot be parsed.
  if (protocol !== 'https:' || !youtubeHosts.includes(host) || username || password) {
    throw new Error('Invalid YouTube URL');
  }
  await open(link);
}

export function practiceSessionPresentation(session: ExerciseSession | undefined, questionCount: number) {
  const total = session?.instances.length ?? questionCount;
  const answered = Object.keys(session?.results ?? {}).length;
  // An attempt counts as begun once it has been evaluated or its draft holds something. Merely
  // opening a question does not turn "Practicar" into "Continuar".
  const begun = Object.values(session?.attempts ?? {}).some(
    ({ evaluated, draft }) => evaluated || (draft && hasContent(draft)),
  );
  const started = answered > 0 || begun;
  // Answered questions are told first: 3 results out of 8 read "3 de 8 preguntas respondidas".
  // With a draft but no result, index 3 reads "Pregunta 4 de 8". An untouched practice gives only
  // its total.
  return {
    started,
    label: started ? 'Continuar' : 'Practicar',
    summary:
      answered > 0
        ? `Práctica · ${answered} de ${total} preguntas respondidas`
        : started
          ? `Pregunta ${(session?.index ?? 0) + 1} de ${total}`
          : `${total} preguntas`,
  } as const;
}

/**
 * The type is taken out first, since every draft has one and it would make even a blank answer
 * count.
 */
function hasContent({ type: _, ...answer }: ExerciseResponse): boolean {
  return Object.values(answer).some((value: unknown) => {
    if (Array.isArray(value)) return value.length > 0;
    // Text of nothing but spaces is empty, but 0 and false are real answers, so other values are
    // tested against null and undefined rather than for truth.
    return typeof value === 'string' ? value.trim() !== '' : value !== null && value !== undefined;
  });
}
