/** The way from a lesson, or from the check that ends it, back to the page that it was opened from. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { chapterDestination, epigraphDestination } from './chapter-helpers';

type ReturnParams = Partial<Record<'source' | 'returnClassExpanded' | 'returnChapterCheck', string>>;

export function useCloseLesson(grade: SchoolGrade, slot: number): () => void {
  const router = useRouter();
  const { source, returnClassExpanded, returnChapterCheck } = useLocalSearchParams<ReturnParams>();
  return () => {
    if (source === 'home') router.dismissTo('/learn');
    else if (source === 'epigraph-detail') {
      router.dismissTo(epigraphDestination(grade, 'main', slot, returnClassExpanded));
    } else router.dismissTo(chapterDestination(grade, 'main', slot, returnClassExpanded, returnChapterCheck));
  };
}
