/** One chapter: its lessons with the learner's progress in each, and its check. */
import learnPicture from '@assets/learn.webp';
import { useLocalSearchParams, useRouter } from 'expo-router';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Image, Pressable, Text, View } from 'react-native';
import { chapterPictures } from '@/app/state/chapter-pictures';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { navigationCardBase, navigationCardShadow } from '@/app/ui/navigation-card-style';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Back, Copy, Screen } from '@/app/ui/ui-kit';
import { gradeName, type SchoolGrade } from '@/exercises/core/record/school-grade';
import { epigraphProgressStatus } from '@/learning/lessons/class-progress';
import { parseGrade } from '@/learning/path/curriculum-chapters';
import { learningContentFor } from '@/lessons/learning-content';
import {
  epigraphDestination,
  lessonProgressOf,
  type PracticeChapter,
  parsePracticeChapter,
  practiceChaptersForGrade,
} from './chapter-helpers';
import { SlotBadge, statusLook, statusText } from './lesson-status';
import { CheckSection } from './practice-activity-panel';

/**
 * Draws the chapter named by the route, with one card per lesson. The grade falls back to the
 * learner's active one, and the check appears only if at least one lesson has learning content.
 */
export function ChapterScreen() {
  const router = useRouter();
  const params = useLocalSearchParams<{ grade?: string; chapter?: string }>();
  const { state } = useDemo();
  const grade = parseGrade(params.grade, state.activeGrade);
  const chapters = practiceChaptersForGrade(grade);
  // A grade may lack the chapter asked for, in which case its first chapter is shown. That relies
  // on each grade having at least one.
  const chapter = chapters.find(({ key }) => key === parsePracticeChapter(params.chapter)) ?? chapters[0]!;
  const { key, number, title, lessons, illustration, illustrationLabel } = chapter;
  // Counts the lessons that have classes to practise, which picks the text of the check: none of
  // them says it is being prepared, all of them says it mixes the chapter's lessons, and a number
  // in between passes no description, leaving the wording to CheckSection.
  const practised = lessons.filter(({ classes }) => classes.length > 0).length;
  return (
    <Screen scrollKey={`chapter:${grade}:${key}`} spacing={16}>
      <Back onPress={() => router.dismissTo('/learn')} title={`Aprender · ${gradeName(grade)}`} />
      <View className="flex-row items-center gap-3.5">
        <Image
          accessibilityLabel={illustrationLabel}
          aria-hidden={illustrationLabel === undefined}
          resizeMode="contain"
          source={illustration ? chapterPictures[illustration] : learnPicture}
          style={{ width: 56, height: 56 }}
        />
        <View className="flex-1">
          <Text className="text-2xl text-ink" role="heading" style={onboardingTitleStyle}>
            {title}
          </Text>
          <Text className="text-base text-secondary">Capítulo {number}</Text>
        </View>
      </View>
      {lessons.length === 0 && <Copy>Aún no hay temas disponibles.</Copy>}
      {lessons.map(({ id }, slot) => (
        <LessonCard chapter={chapter} grade={grade} key={id} slot={slot} />
      ))}
      {lessons.some((_, slot) => learningContentFor(grade, key, slot)) && (
        <CheckSection
          description={
            practised === 0
              ? 'Estamos preparando esta comprobación.'
              : practised === lessons.length
                ? 'Una mezcla de los temas del capítulo.'
                : undefined
          }
          target={{ kind: 'chapter', grade, chapter: key }}
          title="Comprobación del capítulo"
        />
      )}
    </Screen>
  );
}

/**
 * The slot is the lesson's position in the chapter, from 0. It finds the lesson, its content and
 * its page alike, so it has to come from the same unfiltered list that the chapter holds.
 */
type LessonCardProps = { grade: SchoolGrade; chapter: PracticeChapter; slot: number };

function LessonCard({ grade, chapter: { key, lessons }, slot }: LessonCardProps) {
  const router = useRouter();
  const { state } = useDemo();
  // The assertion holds because the screen takes each slot from mapping over these same lessons.
  const lesson = lessons[slot]!;
  // Progress is read against the lesson's content, or against its practice classes when there is
  // no content. With neither, status stays undefined, and the card still shows a text for that and
  // can still be pressed.
  const known = lessonProgressOf(lesson, learningContentFor(grade, key, slot));
  const status = known && epigraphProgressStatus(state, known);
  // A lesson that has been worked through but still lacks its assessment counts as current, just
  // like one in progress. Both get the blue border, and the spoken label adds "Tema en curso", so
  // the mark does not rest on colour alone.
  const isCurrent = status === 'in-progress' || status === 'needs-assessment';
  return (
    <Pressable
      accessibilityLabel={`${lesson.title}. ${statusText(status)}. ${isCurrent ? 'Tema en curso. ' : ''}Ver epígrafe`}
      className="min-h-[77px] flex-row items-center gap-3.5 rounded-card border border-b-[3px] bg-white px-3.5 py-3 active:bg-brand-soft"
      onPress={() => router.push(epigraphDestination(grade, key, slot))}
      role="button"
      style={[isCurrent ? currentCard : navigationCardBase, navigationCardShadow]}
    >
      <SlotBadge slot={slot} />
      <View className="flex-1 gap-0.5">
        <Text className="text-lg font-bold text-ink">{lesson.title}</Text>
        <Text className={`text-base ${statusLook(status)}`}>{statusText(status)}</Text>
      </View>
      <Icon icon={ChevronRight} size={21} />
    </Pressable>
  );
}

/**
 * Replaces the usual card border rather than adding to it. The shadow is applied in both cases, so
 * a card changes colour but not depth when it becomes current.
 */
const currentCard = { borderColor: '#A9CBF7', borderBottomColor: '#8FB8EE' } as const;
