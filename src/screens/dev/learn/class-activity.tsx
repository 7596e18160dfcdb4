/** One class on the page of its lesson: to learn it, and to practise it. Folds away once it is done. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import Check from 'lucide-react-native/icons/check';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Linking, Pressable, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Icon } from '@/app/ui/icon';
import { Button } from '@/app/ui/ui-kit';
import { completedClassId } from '@/learning/learner/lesson-records';
import { targetedPracticeSessionConfig } from '@/learning/learner/session-actions';
import { activePracticeSession } from '@/learning/learner/session-resumption';
import { isClassCompleted, openClass, reviewClass } from '@/learning/lessons/class-progress';
import { type PracticeClass, selectPracticeExercises } from '@/learning/lessons/practice-content';
import type { PracticeActivity } from '@/learning/lessons/recommendation-cards';
import { latestPracticeResult, practiceRatings } from '@/learning/session/practice-results';
import type { Epigraph } from '@/lessons/epigraph';
import { classPresentation, classSource, openYoutubeClass, practiceSessionPresentation } from './chapter-helpers';
import { PracticeArtwork } from './practice-artwork';
import { PracticeResultBadge } from './practice-results';

/**
 * The page of the lesson owns the folding: it passes expanded and toggle, and this component only
 * asks for a change. The slot places the lesson in its chapter, while position places the class in
 * its lesson.
 */
type ClassActivityProps = {
  target: PracticeActivity['target'];
  entry: PracticeClass;
  content: Epigraph | undefined;
  slot: number;
  /** Among the classes of the lesson, from 0. */
  position: number;
  expanded: boolean;
  toggle: () => void;
};

type PageState = Partial<Record<'expanded' | 'classExpanded' | 'chapterCheck' | 'epigraphCheck', string>>;

/**
 * Works out how the class stands from the learner's state at each render, and keeps nothing of its
 * own but whether the film failed to open. The source decides which way of learning there is,
 * classPresentation which button leads, and learn and practise carry out the presses.
 */
export function ClassActivity({ target, entry, content, slot, position, expanded, toggle }: ClassActivityProps) {
  const router = useRouter();
  const page = useLocalSearchParams<PageState>();
  const { state, setState, startSession } = useDemo();
  const [filmFailed, setFilmFailed] = useState(false);

  const source = classSource(entry, content);
  // Only an internal lesson has a class to open. For a film, or no lesson, this stays undefined,
  // so learnt and learning below are both false whatever progress is stored.
  const lessonClass = source.kind === 'internal' ? content?.classes.find(({ id }) => id === entry.id) : undefined;
  const progress = content && lessonClass && state.epigraphProgress[content.id]?.classes[entry.id];
  const learnt = content !== undefined && lessonClass !== undefined && isClassCompleted(state, content.id, entry.id);
  // A class not yet learnt is active as soon as it has progress. A learnt one keeps its progress
  // record, so it is active only when its current step is not the one that marks this class as
  // completed, as happens during a review.
  const learning = progress !== undefined && (!learnt || completedClassId(progress.stepId) !== entry.id);
  const session = activePracticeSession(state.sessions, target);
  const practice = practiceSessionPresentation(session, entry.questionCount);
  const result = latestPracticeResult(state.sessions, target);
  const canPractise = entry.questionCount > 0;
  // An open session counts as active practice even with nothing answered. The card then leads with
  // practice, though the button still says "Practicar" until a draft or a result exists.
  const look = classPresentation({
    learningCompleted: learnt,
    learningActive: learning,
    practiceActive: session !== undefined,
    practiced: result !== undefined,
    learningAvailable: source.kind !== 'none',
    externalLearning: source.kind === 'youtube',
    practiceAvailable: canPractise,
  });
  // The page's wish to expand matters only for a class that may fold; one that is new or under way
  // always shows its buttons.
  const folded = look.compact && !expanded;
  // What is going on now comes before what is finished: an open practice, then a lesson being
  // taken or reviewed, then the latest result, then completion. A learnt class with a practice
  // half done therefore tells of the practice.
  const status = session
    ? practice.summary
    : learning
      ? learnt
        ? 'Repasando clase'
        : 'Clase en curso'
      : result
        ? `${practiceRatings[result.rating].label} · ${result.correct}/${result.total}`
        : learnt
          ? 'Clase completada'
          : undefined;

  // Sent along to the lesson and to the exercise so that they can lead back to this page with the
  // same parts unfolded. Route parameters are text, so the slot becomes a string and missing
  // values become empty.
  const returns = {
    source: 'epigraph-detail',
    returnIndex: String(slot),
    returnClassExpanded: page.classExpanded ?? '',
    returnChapterCheck: page.chapterCheck ?? '',
    returnEpigraphCheck: page.epigraphCheck ?? '',
  };
  const learn = () => {
    if (source.kind === 'youtube') {
      setFilmFailed(false);
      // A refused link and a failure of the system to open it both arrive as a rejection, so one
      // handler shows the message. It is cleared before each new try.
      openYoutubeClass(source.url, (link) => Linking.openURL(link)).catch(() => setFilmFailed(true));
      return;
    }
    if (!content || !lessonClass) return;
    // The update works on the latest state, not the one this render saw. A review starts only from
    // a learnt class that is at rest; a new class, or one already under way, goes through
    // openClass instead. The state is set before the lesson page is pushed.
    setState((latest) =>
      learnt && !learning
        ? reviewClass(latest, content.id, lessonClass, Date.now())
        : openClass(latest, content.id, lessonClass),
    );
    const { grade, chapter } = target;
    router.push({ pathname: '/lesson', params: { grade, chapter, index: slot, ...returns } });
  };
  const practise = () => {
    // The session comes first because the exercise page is found by its id. The exercises are
    // drawn with the random source that startSession hands in, not with one made here.
    const sessionId = startSession(targetedPracticeSessionConfig(target, Date.now()), (random) =>
      selectPracticeExercises(target, random),
    );
    router.push({ pathname: '/exercise', params: { sessionId, returnExpanded: page.expanded ?? '', ...returns } });
  };

  const heading = (
    <View className="flex-row items-center gap-2.5">
      {learnt && (
        <View aria-hidden className="size-[24px] items-center justify-center rounded-full bg-success">
          <Icon color="white" icon={Check} size={16} strokeWidth={3} />
        </View>
      )}
      <View className="flex-1">
        <Text className="text-sm font-bold text-brand">Clase {position + 1}</Text>
        <Text className="text-lg font-bold text-ink">{entry.title}</Text>
      </View>
      {look.compact ? (
        <Icon icon={folded ? ChevronDown : ChevronUp} size={21} />
      ) : (
        <PracticeArtwork classId={entry.id} size={32} />
      )}
    </View>
  );
  // Completion and the practice result can stand side by side, as they are separate achievements.
  // The result gives way to the running status while a practice or a lesson is open.
  const statusLine = (
    <View className="flex-row flex-wrap items-center gap-2">
      {learnt && <Text className="text-base font-semibold text-success">Clase completada</Text>}
      {result && !session && !learning ? (
        <>
          <Text className="text-base text-secondary">Práctica</Text>
          <PracticeResultBadge result={result} />
        </>
      ) : session || learning ? (
        <Text className="text-base font-semibold text-secondary">{status}</Text>
      ) : null}
    </View>
  );

  // The tint marks work really begun: an open practice with no answer or draft leaves the card
  // white.
  const frame = `gap-2.5 rounded-card border border-line p-4 ${practice.started || learning ? 'bg-brand-soft' : 'bg-white'}`;
  if (folded) {
    // The label replaces the text inside for a screen reader, so it has to carry the state as
    // well. A folded card has no practice or lesson under way, so completion or the last result is
    // what is left to say.
    const said = learnt ? 'Clase completada. ' : status ? `${status}. ` : '';
    return (
      <Pressable
        accessibilityLabel={`Clase ${position + 1}. ${entry.title}. ${said}Mostrar acciones`}
        className={`${frame} active:opacity-75`}
        onPress={toggle}
        role="button"
      >
        {heading}
        {statusLine}
      </Pressable>
    );
  }
  // Only a card that may fold gets a heading that can be pressed. The fold control covers the
  // heading alone, so it does not enclose the buttons below.
  return (
    <View className={frame}>
      {look.compact ? (
        <Pressable accessibilityLabel={`${entry.title}. Ocultar acciones`} onPress={toggle} role="button">
          {heading}
        </Pressable>
      ) : (
        heading
      )}
      {statusLine}
      {source.kind === 'youtube' && <Text className="text-sm text-secondary">Vídeo con internet</Text>}
      <View className="flex-row gap-2.5">
        {source.kind !== 'none' && (
          <Button label={look.learningLabel} onPress={learn} secondary={look.primary !== 'learning'} size="compact" />
        )}
        {canPractise && (
          <Button label={practice.label} onPress={practise} secondary={look.primary !== 'practice'} size="compact" />
        )}
      </View>
      {filmFailed && (
        <Text className="text-base text-danger" role="alert">
          No pudimos abrir el vídeo. Puedes seguir practicando aquí.
        </Text>
      )}
    </View>
  );
}
