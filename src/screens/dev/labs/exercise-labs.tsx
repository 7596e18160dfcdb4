/** Labs that play fixed fraction exercises one at a time, as the guided questions of a lesson. */
import { useState } from 'react';
import { useLiveOperations } from '@/app/state/state-provider';
import { Back, Copy, Heading, Screen } from '@/app/ui/ui-kit';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { DevelopmentExerciseButton } from './development-exercise-button';
import {
  type DevelopmentExercise,
  fractionFamilyADevelopmentExercises,
  fractionFamilyBDevelopmentExercises,
  mixedNumberDevelopmentExercises,
} from './lab-exercises';

/**
 * The list is built here and handed down as a prop. Opening and closing a question changes state
 * inside `ExerciseLab` alone, so it does not build the exercises anew.
 */
export function FractionFamilyALab() {
  return (
    <ExerciseLab
      copy="Estas preguntas son ejemplos de desarrollo y no forman parte del epígrafe."
      exercises={fractionFamilyADevelopmentExercises()}
      heading="Probar fracciones visuales"
      title="Familia A"
    />
  );
}

export function FractionFamilyBLab() {
  return (
    <ExerciseLab
      copy="Estas preguntas son ejemplos de desarrollo y no forman parte del epígrafe."
      exercises={fractionFamilyBDevelopmentExercises()}
      heading="Equivalencia y transformación"
      title="Familia B"
    />
  );
}

export function MixedNumbersLab() {
  return (
    <ExerciseLab
      copy="Estas preguntas son ejemplos de desarrollo. Las tres guiadas ya están en el epígrafe."
      exercises={mixedNumberDevelopmentExercises()}
      heading="Probar números mixtos"
      title="Números mixtos"
    />
  );
}

type ExerciseLabProps = { title: string; heading: string; copy: string; exercises: readonly DevelopmentExercise[] };

/**
 * The session id is the whole state: undefined shows the list, and a string shows the question.
 * Closing and completing both go back to the list, so unlike the catalogue there is no finished
 * page and no repeat button; pressing the same exercise again starts another session.
 */
function ExerciseLab({ title, heading, copy, exercises }: ExerciseLabProps) {
  const { startDemoSession } = useLiveOperations();
  const [sessionId, setSessionId] = useState<string>();
  // Lets go of the id and does nothing else to the session.
  const backToList = () => setSessionId(undefined);
  // Stands after both hooks, so that they run in the same order whether the list or the question
  // is shown.
  if (sessionId !== undefined) {
    return (
      <SessionQuestion
        finishLabel="Volver a las pruebas"
        onClose={backToList}
        onComplete={backToList}
        sessionId={sessionId}
      />
    );
  }
  return (
    <Screen spacing={16}>
      <Back title={title} />
      <Heading>{heading}</Heading>
      <Copy>{copy}</Copy>
      {exercises.map(({ label, exercise }) => (
        <DevelopmentExerciseButton
          exerciseId={exercise.id}
          key={exercise.id}
          label={label}
          onPress={() => {
            // The grade is fixed at 6 and does not follow the active grade. The exercise's own id
            // serves as the activity, without a prefix.
            const context = { grade: 6, kind: 'epigraph', activityId: exercise.id } as const;
            // The session gets a list of one exercise, so completing that question completes the
            // session. Its mode is 'guided', where the catalogue uses 'scored'.
            setSessionId(startDemoSession({ mode: 'guided', context }, () => [exercise]));
          }}
        />
      ))}
    </Screen>
  );
}
