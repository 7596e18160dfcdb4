/** All explanations of a stop that the learner has opened, one after the other. */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { Text } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { useGoBack } from '@/app/ui/go-back';
import { Back, Copy, Screen } from '@/app/ui/ui-kit';
import { type LearningPathNode, learningPathNodeById } from '@/learning/path/learning-path';
import { explanationScreen } from '@/lessons/epigraph';
import { ExplanationAudioButton } from '@/lessons/explanation-audio-button';
import { learningContentById } from '@/lessons/learning-content';
import { ExplanationPage } from './explanation-page';
import { explanationIdsForNode, isNewNode } from './node-explanations';

export function StepExplanationsScreen() {
  const { nodeId = '' } = useLocalSearchParams<{ nodeId?: string }>();
  const { learningPath } = useDemo().state;
  const node = learningPathNodeById(nodeId);
  // A missing `nodeId` arrives as an empty string, so it takes the same way as an id that belongs
  // to no node. Both end on the hint, as does a node that still counts as new.
  if (!node || isNewNode(learningPath, node.id)) {
    return <NothingToExplain text="Aquí verás las explicaciones de los pasos que ya abriste." />;
  }
  // The key ties the inner state to one node. Without it, a change of `nodeId` on the open screen
  // would keep the ids and the position of the node before.
  return <NodeExplanations key={node.id} node={node} />;
}

function NodeExplanations({ node }: { node: LearningPathNode }) {
  const goBack = useGoBack();
  const lesson = learningContentById(node.grade, node.epigraphId);
  // Finding them takes hundreds of exercises: once is enough.
  const [ids] = useState(() => explanationIdsForNode(node));
  // A position in `ids`. It only moves forward, one step for each press, and starts at 0 again
  // with a new mount.
  const [index, setIndex] = useState(0);

  // With an empty list, `ids[0]` is undefined at run time. Whenever no component comes back, the
  // fallback below stands in for the page.
  const Explanation = explanationScreen(lesson, ids[index]);
  if (!Explanation) return <NothingToExplain text="Este paso no tiene una explicación aparte." />;
  // With three ids, positions 0 and 1 lead on to the next explanation; at position 2 the button
  // reads "Volver" and calls `goBack`.
  const leadsOn = index < ids.length - 1;
  return (
    <ExplanationPage
      audioButton={<ExplanationAudioButton epigraphId={lesson?.id} stepId={ids[index]} />}
      actionLabel={leadsOn ? 'Siguiente explicación' : 'Volver'}
      key={ids[index]}
      leadsOn={leadsOn}
      onAction={leadsOn ? () => setIndex(index + 1) : goBack}
      title={node.title}
    >
      {ids.length > 1 && (
        <Text className="text-base font-bold text-brand">
          Explicación {index + 1} de {ids.length}
        </Text>
      )}
      <Explanation />
    </ExplanationPage>
  );
}

function NothingToExplain({ text }: { text: string }) {
  return (
    <Screen>
      <Back />
      <Copy>{text}</Copy>
    </Screen>
  );
}
