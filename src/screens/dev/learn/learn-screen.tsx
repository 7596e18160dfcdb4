/** The entry of the lesson browser: one next step, and the chapters of the grade. */
import { useRouter } from 'expo-router';
import { Text, View } from 'react-native';
import { AvatarImage, getAvatarOption } from '@/app/state/avatars';
import { chapterPictures } from '@/app/state/chapter-pictures';
import { useDemo } from '@/app/state/state-provider';
import { onboardingTitleStyle } from '@/app/ui/onboarding-fonts';
import { GradeHeader, Screen } from '@/app/ui/ui-kit';
import type { SchoolGrade } from '@/exercises/core/record/school-grade';
import { epigraphProgressSummary } from '@/learning/lessons/class-progress';
import {
  isFirstClassInvitation,
  recommendationActionLabel,
  recommendationAlternativeLabel,
  recommendationCardLabel,
} from '@/learning/lessons/recommendation-labels';
import {
  chapterIllustrationForGrade,
  chaptersForGrade,
  lessonKey,
  lessonTitle,
} from '@/learning/path/curriculum-chapters';
import { learningContentFor } from '@/lessons/learning-content';
import { ChapterCard, RecommendedCard } from './learn-cards';
import { recommendationFor, upcomingChaptersForGrade } from './playable-lessons';
import { useLearningNavigation } from './use-learning-navigation';

/**
 * Greets the learner, offers one next step and lists the chapters. Only the grade's first chapter
 * can be opened from here; the ones from upcomingChaptersForGrade are drawn as locked cards.
 */
export function LearnScreen() {
  const router = useRouter();
  const { state } = useDemo();
  const { activeGrade: grade, profile } = state;
  const [main] = chaptersForGrade(grade);
  // A lesson without content gives an empty array, which flatMap drops, so it does not reach the
  // summary behind the card's count. With three lessons and content for two, contents has two
  // entries.
  const contents = main.lessons.flatMap((_, slot) => learningContentFor(grade, 'main', slot) ?? []);
  const { completed, total } = epigraphProgressSummary(state, contents);
  // NextStep works out the same recommendation from the same state, so the greeting and the card
  // agree on whether this is the first class.
  const isFirst = isFirstClassInvitation(state, recommendationFor(state, grade));
  return (
    <Screen spacing={16} tabs>
      <GradeHeader />
      <View className="gap-1">
        <View className="flex-row items-center gap-2">
          <Text className="text-lg font-semibold text-secondary">
            {isFirst ? `¡Hola, ${profile.name}!` : `Hola, ${profile.name}`}
          </Text>
          <AvatarImage size={28} source={getAvatarOption(profile.avatar).source} />
        </View>
        <Title text={isFirst ? '¿Qué vamos a aprender hoy?' : '¿Qué descubrimos hoy?'} />
      </View>
      <NextStep grade={grade} />
      <Title text="Explora a tu ritmo" />
      <ChapterCard
        id="main"
        image={main.illustration && chapterPictures[main.illustration]}
        imageAccessibilityLabel={main.illustrationLabel}
        onPress={() => router.push({ pathname: '/chapter', params: { grade, chapter: 'main' } })}
        subtitle={`Capítulo ${main.number} · ${completed}/${total} epígrafes`}
        title={main.title}
      />
      {upcomingChaptersForGrade(grade)?.map(({ number, title }) => {
        // Not every upcoming chapter need have an illustration; without one the card gets no image
        // and draws its placeholder.
        const picture = chapterIllustrationForGrade(grade, number);
        return (
          <ChapterCard
            disabled
            id={`chapter-${number}`}
            image={picture && chapterPictures[picture.image]}
            imageAccessibilityLabel={picture?.label}
            key={number}
            onPress={() => {}}
            subtitle={`Capítulo ${number}`}
            title={title}
          />
        );
      })}
    </Screen>
  );
}

function Title({ text }: { text: string }) {
  return (
    <Text className="text-2xl text-ink" role="heading" style={onboardingTitleStyle}>
      {text}
    </Text>
  );
}

/** Grades 2 and 3 have no classes to play yet: they are shown a sample, unless a practice waits. */
function NextStep({ grade }: { grade: SchoolGrade }) {
  // The hooks are called before the grade is looked at, because the two cards below come from
  // separate returns and hooks may not depend on which one is taken.
  const router = useRouter();
  const navigate = useLearningNavigation(grade);
  const { state, demo } = useDemo();
  const card = recommendationFor(state, grade);
  const { title, reason, subtitle, destination, alternative } = card;
  // From grade 4 on, the recommendation is always shown. Below that it is shown only when it leads
  // to a practice, to resume or to start; any other destination gives way to the sample card.
  if (grade >= 4 || destination.kind === 'practice' || destination.kind === 'start-practice') {
    // A first class gets its own label and action; otherwise both are derived from the
    // recommendation. The line under the title prefers the reason, and a subtitle that says only
    // "Clase" is left out because it adds nothing.
    const isFirst = isFirstClassInvitation(state, card);
    return (
      <RecommendedCard
        action={isFirst ? 'Empezar clase' : recommendationActionLabel(card)}
        alternativeLabel={recommendationAlternativeLabel(card)}
        label={isFirst ? 'TU PRIMERA CLASE' : recommendationCardLabel(card)}
        onAlternativePress={alternative && (() => navigate(alternative.destination))}
        onPress={() => navigate(destination)}
        subtitle={reason ?? (subtitle === 'Clase' ? undefined : subtitle)}
        title={title}
      />
    );
  }
  const [{ lessons }] = chaptersForGrade(grade);
  // The list has one slot more than there are lessons: three lessons give 0, 1, 2 and 3. The first
  // slot whose key is not in demo.completed is the one to offer, so with 0 and 1 completed it is
  // 2, and with all three lessons completed it is 3.
  const open = [...lessons.keys(), lessons.length].find(
    (slot) => !demo.completed.includes(lessonKey(grade, 'main', slot)),
  );
  // With all slots completed, open is undefined and the card starts again at slot 0 under other
  // words. Slot 0 can also be the open one, so the tests must be against undefined and not for a
  // falsy value.
  const index = open ?? 0;
  return (
    <RecommendedCard
      action={open === undefined ? 'Volver a explorar' : 'Empezar'}
      label={open === undefined ? '¡Lo has conseguido!' : 'Para empezar'}
      onPress={() => router.push({ pathname: '/lesson', params: { grade, chapter: 'main', index, source: 'home' } })}
      title={lessonTitle(grade, 'main', index)}
    />
  );
}
