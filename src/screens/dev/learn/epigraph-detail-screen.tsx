/** One lesson of a chapter: its classes, to learn and to practise, and its check. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Back, Card, Copy, Screen } from '@/app/ui/ui-kit';
import { gradeName } from '@/exercises/core/record/school-grade';
import { epigraphProgressStatus } from '@/learning/lessons/class-progress';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import { learningContentFor } from '@/lessons/learning-content';
import { lessonProgressOf, parsePracticeChapter, parseSlot, practiceChaptersForGrade } from './chapter-helpers';
import { ClassActivity } from './class-activity';
import { SlotBadge, statusLook, statusText } from './lesson-status';
import { CheckSection } from './practice-activity-panel';

/**
 * The open class lives in the route's params, not in component state, so a link that carries
 * classExpanded lands with that class open.
 */
type DetailParams = { grade?: string; chapter?: string; index?: string; classExpanded?: string };

/**
 * Finds the lesson from the params, then draws its heading, its classes and its check. Since
 * classExpanded holds a single id, opening a class closes the one open before, and pressing the
 * open one empties the param.
 */
export function EpigraphDetailScreen() {
  const router = useRouter();
  const params = useLocalSearchParams<DetailParams>();
  const { state } = useDemo();
  const grade = parseGrade(params.grade, state.activeGrade);
  const key = parsePracticeChapter(params.chapter);
  const slot = parseSlot(params.index);
  const chapters = practiceChaptersForGrade(grade);
  // A chapter key that matches none falls back to the first chapter of the grade. An empty chapter
  // list or a slot beyond the last lesson leaves lesson undefined, which leads to the not-found
  // page below.
  const lesson = (chapters.find((chapter) => chapter.key === key) ?? chapters[0])?.lessons[slot];
  // Built before the lesson is tested because both the not-found page and the full page show it.
  const back = <Back title={`Aprender · ${gradeName(grade)}`} />;
  if (!lesson) {
    return (
      <Screen>
        {back}
        <Copy>No encontramos este epígrafe.</Copy>
      </Screen>
    );
  }

  const content = learningContentFor(grade, key, slot);
  // Progress needs both the lesson and its content to be turned into something known. When that
  // gives nothing, status is falsy and the line under the title is just the number: slot 0 reads
  // "Epígrafe 1", with the status text added after a dot when there is one.
  const known = lessonProgressOf(lesson, content);
  const status = known && epigraphProgressStatus(state, known);
  // Both kinds of practice target need epigraphId. Without it even a lesson that lists classes
  // shows the card saying there are none yet, and the check is left out; the check also needs
  // content.
  const { epigraphId, classes, title } = lesson;
  return (
    <Screen scrollKey={`epigraph:${grade}:${key}:${slot}`} spacing={16}>
      {back}
      <View className="flex-row items-center gap-3.5">
        <SlotBadge slot={slot} />
        <View className="flex-1">
          <Text className="text-2xl text-ink" role="heading" style={onboardingTitleStyle}>
            {title}
          </Text>
          <Text className={`text-base ${statusLook(status)}`}>
            {`Epígrafe ${slot + 1}${status ? ` · ${statusText(status)}` : ''}`}
          </Text>
        </View>
      </View>
      {epigraphId && classes.length > 0 ? (
        classes.map((entry, position) => (
          <ClassActivity
            content={content}
            entry={entry}
            expanded={params.classExpanded === entry.id}
            key={entry.id}
            position={position}
            slot={slot}
            target={{ kind: 'class', grade, chapter: key, epigraphId, classId: entry.id }}
            toggle={() => router.setParams({ classExpanded: params.classExpanded === entry.id ? '' : entry.id })}
          />
        ))
      ) : (
        <Card>
          <Copy>Aún no hay clases disponibles para este epígrafe.</Copy>
        </Card>
      )}
      {content && epigraphId && (
        <CheckSection
          epigraphSlot={slot}
          target={{ kind: 'epigraph', grade, chapter: key, epigraphId }}
          title="Comprobación del epígrafe"
        />
      )}
    </Screen>
  );
}
