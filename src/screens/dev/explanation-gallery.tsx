/** Every explanation page of a grade, one under the other: for those who write them, and for the journeys that read them. */
import { useLocalSearchParams } from 'expo-router';
import { Text, View } from 'react-native';
import { useLiveData } from '@/app/state/state-provider';
import { Screen } from '@/app/ui/ui-kit';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import { type Epigraph, explanationScreen } from '@/lessons/epigraph';
import { availableLearningContent } from '@/lessons/learning-content';

type GalleryParams = {
  /** The learner's, unless another one is named. */
  grade?: string;
  /** Only the lesson whose id ends like this. */
  lesson?: string;
  /** Only this page. */
  page?: string;
};

export function ExplanationGallery() {
  const { grade, lesson = '', page } = useLocalSearchParams<GalleryParams>();
  const activeGrade = useLiveData(({ state }) => state.activeGrade);
  const lessons = availableLearningContent(parseGrade(grade, activeGrade)).filter(({ id }) => id.endsWith(lesson));
  return (
    <Screen spacing={48}>
      {lessons.flatMap((shown) =>
        pageIds(shown)
          .filter((id) => page === undefined || id === page)
          .map((id) => <Explanation id={id} key={`${shown.id}/${id}`} lesson={shown} />),
      )}
    </Screen>
  );
}

function pageIds({ steps, helpScreens = {} }: Epigraph): string[] {
  const explanations = steps.filter(({ type }) => type === 'explanation').map(({ id }) => id);
  return [...new Set([...explanations, ...Object.keys(helpScreens)])];
}

function Explanation({ lesson, id }: { lesson: Epigraph; id: string }) {
  const Page = explanationScreen(lesson, id);
  return (
    <View style={{ gap: 14 }} testID="page">
      <Text className="text-xs text-muted" testID="page-id">{`${lesson.id}/${id}`}</Text>
      {Page && <Page />}
    </View>
  );
}
