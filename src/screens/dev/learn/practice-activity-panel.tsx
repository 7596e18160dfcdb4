/** The check of a lesson or a chapter: how the last one went, and the way into the next. */
import { useLocalSearchParams, useRouter } from 'expo-router';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Pressable, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { targetedPracticeSessionConfig } from '@/learning/learner/session-actions';
import { activePracticeSession } from '@/learning/learner/session-resumption';
import { latestPracticeResult } from '@/learning/session/practice-results';
import type { PracticeTarget } from '@/learning/session/practice-targets';
import { assessmentExercisesFor, assessmentQuestionCount } from './playable-lessons';
import { AssessmentIcon } from './practice-artwork';
import { PracticeResultBadge } from './practice-results';

type PracticeActivityPanelProps = {
  target: PracticeTarget;
  title: string;
  description?: string | undefined;
  /** On the page of a lesson: its slot. */
  epigraphSlot?: number | undefined;
};

/**
 * Which parts of the calling page were unfolded. The panel does not read these values itself; it
 * hands them to the exercise page under return names, so that they are there for the way back.
 */
type PageState = Partial<Record<'expanded' | 'classExpanded' | 'chapterCheck', string>>;

const AMBER = '#5C3900';

export function PracticeActivityPanel({ target, title, description, epigraphSlot }: PracticeActivityPanelProps) {
  const router = useRouter();
  const { expanded = '', classExpanded = '', chapterCheck = '' } = useLocalSearchParams<PageState>();
  const { state, startSession } = useDemo();
  // An active session goes before a result: after one finished check and with another begun, the
  // button says 'Continuar' and not 'Repetir', and the line above it counts the answers of the new
  // one.
  const active = activePracticeSession(state.sessions, target);
  const result = latestPracticeResult(state.sessions, target);
  // A running session is counted by the questions it really holds; the expected number serves only
  // before a start.
  const count = active?.instances.length ?? assessmentQuestionCount(target);
  const label = `${active ? 'Continuar' : result ? 'Repetir' : 'Comenzar'} comprobación`;
  // With no questions the button is disabled and both texts say 'Próximamente', so start cannot be
  // pressed for an empty check.
  const open = count > 0;

  // The exercises are handed over as a function, so this panel does not build them itself. The id
  // that startSession returns is what the next page receives to find the session.
  const start = () => {
    const sessionId = startSession(targetedPracticeSessionConfig(target, Date.now()), () =>
      assessmentExercisesFor(target),
    );
    const isLessonCheck = state.sessions[sessionId]?.config.context.kind === 'epigraph-assessment';
    // Compared with undefined and not tested for truth, because slot 0 is a real lesson and must
    // become '0'. Without a slot, the group of parameters that leads back to the lesson page is
    // left out as a whole.
    const slot = epigraphSlot === undefined ? undefined : String(epigraphSlot);
    router.push({
      pathname: target.kind === 'epigraph' && isLessonCheck ? '/epigraph-assessment' : '/exercise',
      params: {
        sessionId,
        grade: target.grade,
        chapter: target.chapter,
        returnExpanded: expanded,
        returnClassExpanded: classExpanded,
        returnChapterCheck: chapterCheck,
        ...(slot !== undefined && {
          index: slot,
          source: 'epigraph-detail',
          returnIndex: slot,
          returnEpigraphCheck: 'open',
        }),
      },
    });
  };

  // The line of counts disappears once there is a result and nothing is under way. With 3 results
  // in a session of 10 it reads '3 de 10 preguntas completadas'.
  return (
    <View className="gap-2.5">
      {description ? <Text className="text-base text-ink">{description}</Text> : null}
      {result && <PracticeResultBadge result={result} />}
      {(active || !result) && (
        <Text className="text-base font-semibold text-secondary">
          {!open
            ? 'Próximamente'
            : active
              ? `${Object.keys(active.results).length} de ${count} preguntas completadas`
              : `${count} preguntas`}
        </Text>
      )}
      <Pressable
        accessibilityLabel={`${label}: ${title}`}
        aria-disabled={!open}
        className={`min-h-[52px] flex-row items-center justify-center gap-2 rounded-[16px] border px-5 ${open ? 'border-b-4 border-[#B87800] bg-[#F7BF36] active:opacity-85' : 'border-line bg-subtle'}`}
        disabled={!open}
        onPress={start}
        role="button"
      >
        <Text className="text-lg font-bold" style={{ color: open ? AMBER : '#46617A' }}>
          {open ? label : 'Próximamente'}
        </Text>
        {open && <ArrowRight aria-hidden color={AMBER} size={20} />}
      </Pressable>
    </View>
  );
}

/** The section in which the panel stands. */
export function CheckSection({ title, ...panel }: PracticeActivityPanelProps) {
  // The title serves twice: as the visible heading here and, inside the panel, in the spoken label
  // of the button. The remaining props pass through unchanged.
  return (
    <View className="gap-3 rounded-card border border-achievement-line bg-achievement-soft p-4">
      <View className="flex-row items-center gap-3">
        <AssessmentIcon />
        <View className="flex-1">
          <Text className="text-lg font-extrabold text-ink" role="heading">
            {title}
          </Text>
          <Text className="text-base text-secondary">Pon a prueba lo aprendido</Text>
        </View>
      </View>
      <PracticeActivityPanel title={title} {...panel} />
    </View>
  );
}
