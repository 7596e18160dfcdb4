/** Stands in for every lesson that has no content of its own yet: an idea, one question, and a small celebration. */
import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { Back, Button, Card, Copy, DemoNote, Heading, Label, Mascot, Screen } from '@/app/ui/ui-kit';
import { QuestionScreen } from '@/exercise-ui/question/question-screen';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import type { ExerciseResponse } from '@/exercises/core/record/exercise';
import { evaluate } from '@/exercises/core/record/exercise-evaluation';
import { practiceSessionConfig } from '@/learning/learner/session-actions';
import { chapterForGrade, lessonKey, lessonTitle, parseGrade } from '@/learning/path/curriculum-chapters';
import { onBackKey } from '@/platform/back-key';
import { sampleExercise } from '../daily/daily-exercises';
import { chapterDestination, epigraphDestination, parsePracticeChapter, parseSlot } from './chapter-helpers';

/**
 * Leads through three stages held in local state: 0 explains, 1 asks one question, 2 celebrates.
 * The attempt at the question is held beside the stage and handed down to the question component,
 * which reports changes upwards. Finishing the question records the lesson key as completed, and
 * from the celebration a practice session can be started that takes this screen's place. The route
 * parameters say which lesson is shown and where leaving it leads.
 */
type LessonParams = Partial<
  Record<
    'grade' | 'chapter' | 'index' | 'source' | 'returnClassExpanded' | 'returnChapterCheck' | 'returnEpigraphCheck',
    string
  >
>;

const NOTE = 'Actividad genérica de muestra · no representa el contenido final de este epígrafe';

export function SampleLessonScreen() {
  const router = useRouter();
  const params = useLocalSearchParams<LessonParams>();
  const { state, setDemo, startSession } = useDemo();
  const [stage, setStage] = useState<0 | 1 | 2>(0);
  // Kept here because the question unmounts whenever the stage changes. Stepping back to the
  // explanation, or from the celebration to the question, finds the answer and its check as they
  // were.
  const [attempt, setAttempt] = useState<Attempt>({ checked: false, retried: false });

  const grade = parseGrade(params.grade, state.activeGrade);
  const chapter = parsePracticeChapter(params.chapter);
  // Caps the slot at the number of lessons in the chapter: index 9 in a chapter of 4 lessons
  // becomes 4. Title, key and return destinations all build on this capped value.
  const slot = Math.min(parseSlot(params.index), chapterForGrade(grade, chapter).lessons.length);
  const title = lessonTitle(grade, chapter, slot);
  const key = lessonKey(grade, chapter, slot);
  const { source, returnClassExpanded, returnChapterCheck, returnEpigraphCheck } = params;

  // Goes back to the list that the lesson was opened from and hands the return parameters over, so
  // that page can restore what they describe.
  const toClasses = () =>
    router.dismissTo(
      source === 'epigraph-detail'
        ? epigraphDestination(grade, chapter, slot, returnClassExpanded, returnEpigraphCheck)
        : chapterDestination(grade, chapter, slot, returnClassExpanded, returnChapterCheck),
    );
  // Differs from toClasses for a lesson opened from home: closing goes to '/learn', while the
  // secondary button of the celebration calls toClasses and so leads to the chapter.
  const close = () => (source === 'home' ? router.dismissTo('/learn') : toClasses());
  // The handler is registered while the screen has focus, and what onBackKey returns serves as the
  // cleanup. Since the handler closes over stage, stage must stay in the dependencies; otherwise a
  // press would act on an outdated one.
  useFocusEffect(
    useCallback(
      () =>
        onBackKey(() => {
          // On the explanation the press is reported as not handled. Later stages go back one
          // step: 2 to 1, 1 to 0.
          if (stage === 0) return false;
          setStage(stage === 2 ? 1 : 0);
          return true;
        }),
      [stage],
    ),
  );

  const practise = () => {
    // The session has to exist before navigating, because its id is a parameter of the exercise
    // route.
    const sessionId = startSession(practiceSessionConfig(grade, key, Date.now()), () => [
      sampleExercise(grade, chapter),
    ]);
    // The source travels on for the epigraph detail alone, together with the slot as returnIndex.
    // From home or a chapter neither is passed.
    const fromDetail = source === 'epigraph-detail' ? { source, returnIndex: String(slot) } : {};
    // Replaces the lesson instead of pushing, so going back from the exercise does not land on the
    // celebration again.
    router.replace({
      pathname: '/exercise',
      params: { sessionId, ...fromDetail, returnClassExpanded, returnChapterCheck, returnEpigraphCheck },
    });
  };

  if (stage === 1) {
    return (
      <SampleQuestion
        attempt={attempt}
        exercise={sampleExercise(grade, chapter)}
        onAttempt={setAttempt}
        onBack={() => setStage(0)}
        onClose={close}
        onDone={() => {
          // The learner can step back from the celebration and finish the question again.
          // Returning the same state when the key is already there keeps the list free of
          // duplicates.
          setDemo((latest) =>
            latest.completed.includes(key) ? latest : { ...latest, completed: [...latest.completed, key] },
          );
          setStage(2);
        }}
      />
    );
  }
  // Stage 1 has returned above, so here the stage is 0 or 2 and each two-way choice on it covers
  // both: the label reads '1 de 3' or '3 de 3'.
  return (
    <Screen spacing={20}>
      <Back onPress={stage === 2 ? () => setStage(1) : close} title={`${grade}.º · ${title}`} />
      <View aria-hidden className="flex-row gap-2">
        {drawTimes(3, (bar) => (
          <View className={`h-[7px] flex-1 rounded-full ${bar <= stage ? 'bg-brand' : 'bg-line'}`} />
        ))}
      </View>
      <Label>{`${stage === 0 ? 'Descubrimos' : 'Celebramos'} · ${stage + 1} de 3`}</Label>
      {stage === 0 ? (
        <>
          <Heading>{title}</Heading>
          <Mascot name="learn" />
          <Copy>Aquí descubrirás una idea, verás un ejemplo y podrás probarla por tu cuenta.</Copy>
          <Card>
            <Text className="text-lg font-bold text-ink">Vamos paso a paso</Text>
            <Copy>
              Esta pantalla representa la explicación del epígrafe. Su contenido se escribirá después de validar el
              recorrido.
            </Copy>
          </Card>
          <Button label="Vamos a probar" onPress={() => setStage(1)} />
        </>
      ) : (
        <>
          <Mascot name="celebrate" />
          <Heading>¡Un paso más!</Heading>
          <Copy>{`Has completado «${title}».`}</Copy>
          <Card warm>
            <Text className="text-lg font-bold text-ink">¡Tema completado!</Text>
            <Copy>Lo que descubres hoy te ayuda a seguir aprendiendo.</Copy>
          </Card>
          <Button label="Practicar este tema" onPress={practise} />
          <Button
            label={source === 'epigraph-detail' ? 'Volver a las clases' : 'Volver al capítulo'}
            onPress={toClasses}
            secondary
          />
        </>
      )}
      <DemoNote>{NOTE}</DemoNote>
    </Screen>
  );
}

/**
 * The answer is missing until something is selected. Once retried is true it stays so through
 * later selections and checks, which is what limits the learner to a second try.
 */
type Attempt = Readonly<{ answer?: ExerciseResponse; checked: boolean; retried: boolean }>;

type SampleQuestionProps = {
  exercise: ReturnType<typeof sampleExercise>;
  attempt: Attempt;
  onAttempt: (next: Attempt) => void;
  onDone: () => void;
  onBack: () => void;
  onClose: () => void;
};

/** A wrong answer may be tried once more; then the solution shows. */
function SampleQuestion({ exercise, attempt, onAttempt, onDone, onBack, onClose }: SampleQuestionProps) {
  const { answer, checked, retried } = attempt;
  // Derived on each render instead of stored, so it cannot disagree with the answer. It is
  // undefined until the answer has been checked.
  const evaluated = checked && answer ? evaluate(exercise, answer) : undefined;
  // One button drives the whole attempt. Wrong at first: the check shows the guided retry, the
  // next press drops the answer and sets retried. Wrong again: the check shows the solution, and
  // the next press calls onDone. The lesson therefore completes after a second wrong answer just
  // as after a right one.
  const goOn = () => {
    if (!evaluated) onAttempt({ ...attempt, checked: true });
    else if (evaluated.correct || retried) onDone();
    else onAttempt({ checked: false, retried: true });
  };
  // Feedback and button label follow the same cases as goOn and must change together with it. A
  // new selection clears checked, which takes the old feedback away, but carries retried along.
  return (
    <QuestionScreen
      closeAccessibilityLabel="Cerrar actividad"
      evaluated={evaluated}
      exercise={exercise}
      feedbackState={evaluated && (evaluated.correct ? 'correct' : retried ? 'solution' : 'guided-retry')}
      index={0}
      onClose={onClose}
      onPrevious={onBack}
      onPrimaryAction={goOn}
      onSelect={(response) => onAttempt({ answer: response, checked: false, retried })}
      previousAccessibilityLabel="Volver a la explicación"
      primaryLabel={
        !evaluated ? 'Comprobar' : evaluated.correct ? 'Ver mi resultado' : retried ? 'Continuar' : 'Intentar otra vez'
      }
      response={answer}
      total={1}
    />
  );
}
