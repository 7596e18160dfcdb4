/** The page of a lesson that explains a question, over the question itself. */
import { useState } from 'react';
import { ClosedByBackKey } from '@/app/ui/closed-by-back-key';
import { Back, Button, Screen } from '@/app/ui/ui-kit';
import type { Exercise } from '@/exercises/core/record/exercise';
import { type Epigraph, explanationScreen } from '@/lessons/epigraph';

/** The id of the page; only pages of this lesson count. */
export function lessonHelpId(lesson: Epigraph, exercise: Exercise | undefined): string | undefined {
  const { screen, explanation } = exercise?.help ?? {};
  if (screen?.epigraphId === lesson.id && Object.hasOwn(lesson.helpScreens ?? {}, screen.helpId)) return screen.helpId;
  if (explanation?.epigraphId !== lesson.id) return undefined;
  return lesson.steps.find(({ id, type }) => type === 'explanation' && id === explanation.stepId)?.id;
}

/** The open help page, if any, and the way to open one. The phone's back key closes it first. */
export function useLessonHelp(lesson: Epigraph) {
  const [helpId, openHelp] = useState<string>();
  const close = () => openHelp(undefined);
  const Explanation = explanationScreen(lesson, helpId);
  const helpPage = Explanation && (
    <Screen footer={<Button label="Volver al ejercicio" onPress={close} />} spacing={16}>
      <ClosedByBackKey onClose={close} />
      <Back onPress={close} title="Ayuda" />
      <Explanation />
    </Screen>
  );
  return { helpPage, openHelp };
}
