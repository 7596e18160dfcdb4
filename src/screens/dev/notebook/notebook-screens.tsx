/** The way into the notebook: the topics of a grade, and the sheets of a topic. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Pencil from 'lucide-react-native/icons/pencil';
import Star from 'lucide-react-native/icons/star';
import { Pressable, Text, View } from 'react-native';
import { AvatarImage, getAvatarOption } from '@/app/state/avatars';
import { chapterPictures } from '@/app/state/chapter-pictures';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { Back, Copy, GradeHeader, Screen } from '@/app/ui/ui-kit';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import {
  type NotebookSheet,
  type NotebookTopic,
  notebookSheetKey,
  notebookSheetStatus,
} from '@/learning/notebook/notebook-sheet';
import { notebookTopic, topicsByGrade } from '@/learning/notebook/notebook-topics';
import { chapterIllustrationForGrade, chaptersForGrade } from '@/learning/path/curriculum-chapters';
import { ChapterCard, ChapterHeaderArtwork } from '../learn/learn-cards';
import { upcomingChaptersForGrade } from '../learn/playable-lessons';

/**
 * Builds the two pages that lead to a notebook sheet. One list joins the topics of a grade with
 * the chapters still lacking a topic, and both pages use it: the first to draw its cards, the
 * second to find the picture of the opened topic. Progress is not stored as such but derived from
 * the notebook records, looked up by topic and sheet id. The ids in the route parameters connect
 * the pages, so they have to match the ids of the topics and sheets.
 */
export type NotebookTopicCard = Readonly<{
  id: string;
  title: string;
  illustration?: number;
  illustrationLabel?: string;
  /**
   * Missing for a chapter without a topic; its card is then disabled and has an empty subtitle.
   */
  topic?: NotebookTopic;
}>;

/** The topics first, then the chapters that have none yet. */
export function notebookTopicsForGrade(grade: SchoolGrade): NotebookTopicCard[] {
  // A grade without an entry counts as having no topics, so its list consists of chapters alone.
  const topics = topicsByGrade[grade] ?? [];
  // May yield undefined. Spreading that adds no fields, so the card simply goes without a picture
  // and its label.
  const picture = (chapter: number) => {
    const shown = chapterIllustrationForGrade(grade, chapter);
    return shown && { illustration: chapterPictures[shown.image], illustrationLabel: shown.label };
  };
  // Chapter 1 is taken from the curriculum and the rest from the upcoming chapters. Those whose
  // number already belongs to a topic drop out: with topics for chapters 1 and 3 and a list of 1
  // to 4, chapters 2 and 4 remain.
  const chapters = [
    { number: 1, title: chaptersForGrade(grade)[0].title },
    ...(upcomingChaptersForGrade(grade) ?? []),
  ].filter(({ number }) => topics.every(({ chapter }) => chapter !== number));
  // Topic cards keep the topic's own id because the topic page looks it up again. Chapters get an
  // id made of grade and number, such as 'grade-3-chapter-2', which serves as the list key.
  return [
    ...topics.map(({ chapter, topic }) => ({ id: topic.id, title: topic.title, ...picture(chapter), topic })),
    ...chapters.map(({ number, title }) => ({ id: `grade-${grade}-chapter-${number}`, title, ...picture(number) })),
  ];
}

function Title({ text }: { text: string }) {
  return (
    <Text className="shrink text-2xl text-ink" role="heading" style={onboardingTitleStyle}>
      {text}
    </Text>
  );
}

export function NotebookScreen() {
  const router = useRouter();
  const { activeGrade, profile, notebook } = useDemo().state;
  // Counts the sheets whose status is 'done'. Five sheets with one done give '5 hojas · 1 hecha';
  // with none or two done the word becomes 'hechas'.
  const sheetCount = ({ id, sheets }: NotebookTopic) => {
    const done = sheets.filter(
      (sheet) => notebookSheetStatus(notebook[notebookSheetKey(id, sheet.id)]).kind === 'done',
    ).length;
    return `${sheets.length} hojas · ${done} ${done === 1 ? 'hecha' : 'hechas'}`;
  };
  return (
    <Screen spacing={16} tabs>
      <GradeHeader />
      <View className="flex-row items-center gap-2">
        <Text className="text-lg font-semibold text-secondary">{`Hola, ${profile.name}`}</Text>
        <AvatarImage size={28} source={getAvatarOption(profile.avatar).source} />
      </View>
      <Title text="Saca tu cuaderno y tu lápiz" />
      <View className="flex-row items-center gap-2">
        <Icon color="brand" icon={Pencil} size={20} />
        <Text className="text-base text-secondary">Resuelve en papel y comprueba aquí.</Text>
      </View>
      {notebookTopicsForGrade(activeGrade).map(({ id, title, topic, illustration, illustrationLabel }) => (
        <ChapterCard
          disabled={!topic}
          id={id}
          image={illustration}
          imageAccessibilityLabel={illustrationLabel}
          key={id}
          onPress={() => router.push({ pathname: '/notebook-topic', params: { topicId: id } })}
          subtitle={topic ? sheetCount(topic) : ''}
          title={title}
        />
      ))}
    </Screen>
  );
}

/**
 * A missing topicId becomes an empty string, and an id without a topic shows the short message
 * instead of the sheets.
 */
export function NotebookTopicScreen() {
  const { topicId = '' } = useLocalSearchParams<{ topicId?: string }>();
  const { activeGrade } = useDemo().state;
  const topic = notebookTopic(topicId);
  // The topic is found by id alone, but its card is searched in the active grade. If the topic is
  // not among the cards of that grade, the artwork gets no picture, while title and sheets still
  // appear.
  const card = notebookTopicsForGrade(activeGrade).find(({ id }) => id === topicId);
  return (
    <Screen spacing={16}>
      <Back title="Cuaderno" />
      {topic ? (
        <>
          <View className="flex-row items-center gap-3.5">
            <ChapterHeaderArtwork accessibilityLabel={card?.illustrationLabel} image={card?.illustration} />
            <Title text={topic.title} />
          </View>
          {topic.sheets.map((sheet, position) => (
            <SheetRow key={sheet.id} number={position + 1} sheet={sheet} topicId={topicId} />
          ))}
        </>
      ) : (
        <Copy>Este tema aún no tiene hojas.</Copy>
      )}
    </Screen>
  );
}

/**
 * One sheet with its position in the topic, counted from 1. Its record is read here, so the row
 * follows changes made on the sheet itself.
 */
function SheetRow({ topicId, sheet, number }: { topicId: string; sheet: NotebookSheet; number: number }) {
  const router = useRouter();
  const { notebook } = useDemo().state;
  // The record is undefined for a sheet that was never opened, and the status has to cover that
  // case.
  const status = notebookSheetStatus(notebook[notebookSheetKey(topicId, sheet.id)]);
  const done = status.kind === 'done';
  // A done sheet shows its best result, such as '8 de 10'. A new one says 'Empezar', one in
  // between 'Continuar'.
  const label = done ? `${status.best} de ${status.total}` : status.kind === 'new' ? 'Empezar' : 'Continuar';
  // The spoken label adds 'Mejor resultado: ' for done sheets, as a bare '8 de 10' would not tell
  // what it counts. The star appears when best equals total.
  return (
    <Pressable
      accessibilityLabel={`Hoja ${number}, ${sheet.title}. ${done ? 'Mejor resultado: ' : ''}${label}`}
      className={`min-h-[77px] flex-row items-center gap-3.5 rounded-card border px-4 py-3 active:opacity-75 ${done ? 'border-success-line bg-success-soft' : 'border-brand-line bg-white'}`}
      onPress={() => router.push({ pathname: '/notebook-sheet', params: { topicId, sheetId: sheet.id } })}
      role="button"
      testID={`notebook-sheet-${sheet.id}`}
    >
      <View className={`size-[42px] items-center justify-center rounded-full ${done ? 'bg-success' : 'bg-brand-tint'}`}>
        {done ? (
          <Icon color="white" icon={Check} size={23} strokeWidth={3} />
        ) : (
          <Text className="text-lg font-extrabold text-brand">{number}</Text>
        )}
      </View>
      <View className="flex-1">
        <Text className="text-sm font-semibold text-secondary">Hoja {number}</Text>
        <Text className="text-lg font-bold text-ink">{sheet.title}</Text>
      </View>
      {done && status.best === status.total && <Icon color="achievement" filled icon={Star} size={19} />}
      <Text className={`text-base font-bold ${done ? 'text-success' : 'text-brand'}`}>{label}</Text>
      <Icon icon={ChevronRight} size={20} />
    </Pressable>
  );
}
