/** Steps through the generated exercises that are hardest to draw. Answers are checked here and kept nowhere. */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Back, Button, Copy, Screen } from '@/app/ui/ui-kit';
import { ExerciseRenderer } from '@/exercise-ui/question/exercise-renderer';
import type { Exercise, ExerciseResponse } from '@/exercises/core/record/exercise';
import { evaluate } from '@/exercises/core/record/exercise-evaluation';
import { isResponseComplete } from '@/exercises/core/record/response-completeness';
import { generatedVisualReviewSamples } from './generated-visual-review-samples';

type GeneratedVisualReviewProps = {
  onClose: () => void;
  /** Position of the first sample to show. */
  initialSample?: number | undefined;
};

export function GeneratedVisualReview({ onClose, initialSample = 0 }: GeneratedVisualReviewProps) {
  // The builder itself is handed to useState, so it runs for the first render and its list is kept
  // for the life of the screen. The index therefore keeps pointing into the same list on each
  // redraw.
  const [samples] = useState(generatedVisualReviewSamples);
  const last = samples.length - 1;
  // Keeps the start inside the list: with 103 samples, 500 becomes 102 and -3 becomes 0. For an
  // empty list last is -1 and the outer maximum still gives 0, so the lookup below finds nothing
  // and the screen draws null.
  const [index, setIndex] = useState(Math.max(0, Math.min(initialSample, last)));
  const shown = samples[index];
  if (!shown) return null;
  return (
    <Screen spacing={16}>
      <Back onPress={onClose} title="Revisión visual · desarrollo" />
      <Text className="text-sm text-secondary" testID="sample">
        {`${index + 1}/${samples.length} · ${shown.label}`}
      </Text>
      <View className="flex-row gap-3">
        <Button disabled={index === 0} label="Anterior" onPress={() => setIndex(index - 1)} secondary size="compact" />
        <Button
          disabled={index === last}
          label="Siguiente"
          onPress={() => setIndex(index + 1)}
          secondary
          size="compact"
        />
      </View>
      <ReviewExercise exercise={shown.exercise} key={shown.id} />
    </Screen>
  );
}

/**
 * The parent keys this by sample id, so moving to another sample mounts it afresh and no response
 * or result carries over. Two neighbouring samples with the same id would share their answers.
 */
export function ReviewExercise({ exercise }: { exercise: Exercise }) {
  const [response, setResponse] = useState<ExerciseResponse>();
  const [result, setResult] = useState<string>();
  const check = () => {
    if (!response) return;
    const { correct, feedback } = evaluate(exercise, response);
    setResult(`${correct ? 'Correcto' : 'Revisar'}: ${feedback}`);
  };
  return (
    <View className="gap-4">
      <ExerciseRenderer
        exercise={exercise}
        onChange={(changed) => {
          setResponse(changed);
          // A result belongs to the response it was worked out from. Clearing it on each change
          // keeps old feedback from standing beside a new answer until the button is pressed
          // again.
          setResult(undefined);
        }}
        response={response}
      />
      <Button disabled={!isResponseComplete(response)} label="Comprobar muestra" onPress={check} />
      <View aria-live="polite" collapsable={false}>
        {result === undefined ? null : <Copy>{result}</Copy>}
      </View>
    </View>
  );
}
