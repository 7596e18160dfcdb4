/** One practice of a stop on the path: its questions, the explanations that help with them, and its result. */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { useDemo } from '@/app/state/state-provider';
import { useTipRecord } from '@/app/state/use-record';
import { AfterAWhile } from '@/app/ui/after-a-while';
import { ClosedByBackKey } from '@/app/ui/closed-by-back-key';
import { Back, Copy, Screen } from '@/app/ui/ui-kit';
import { pimuTipSeen } from '@/learning/learner/pimu-tips';
import {
  type LearningPathNode,
  learningPathNodeById,
  practiceQuestionCountForNode,
} from '@/learning/path/learning-path';
import { learningPathNodePracticeStatus } from '@/learning/path/learning-path-progress';
import { REVIEW_PRACTICE_QUESTIONS, shouldOfferExplanation } from '@/learning/practice/learning-path-recommendation';
import { explanationPageId, explanationScreen } from '@/lessons/epigraph';
import { ExplanationAudioButton } from '@/lessons/explanation-audio-button';
import { learningContentById } from '@/lessons/learning-content';
import { explanationAudioFor } from '@/lessons/narration';
import { useThemeColor } from '@/platform/theme-color';
import { NotReadyPage } from '../common/not-ready-page';
import { PathQuestions } from '../common/path-questions';
import { useBackToMap } from '../common/use-back-to-map';
import { ExplanationPage } from './explanation-page';
import { helpStepIdFor } from './node-explanations';
import { LearningPathPracticeResult } from './practice-result';
import { useNodePractice } from './use-node-practice';

/**
 * Finds the node named in the route before any practice begins. An id that matches no node gets a
 * page with a way back, so `NodeActivity` can rely on a defined node and call its hooks without
 * checks.
 */
export function LearningPathActivityScreen() {
  const { nodeId = '', explain } = useLocalSearchParams<{ nodeId?: string; explain?: string }>();
  const node = learningPathNodeById(nodeId);
  if (!node) {
    return (
      <Screen>
        <Back title="Camino de fracciones" />
        <Copy>No encontramos este objetivo.</Copy>
      </Screen>
    );
  }
  // The key gives each node its own `NodeActivity`. Without it, a route that changes to another
  // node would keep the open explanation and the practice state of the one before.
  return <NodeActivity explainFirst={explain} key={node.id} node={node} />;
}

/** Lies over whatever is under way. */
type OpenExplanation = { id: string; beforePractice?: true };

/**
 * Chooses one page per render: an open explanation if there is one, otherwise the page for the
 * current stage. The explanation takes the place of the questions or the result, but `practice`
 * and `open` are held here, above both, so closing it shows the stage that is current by then.
 */
function NodeActivity({ node, explainFirst }: { node: LearningPathNode; explainFirst: string | undefined }) {
  const { state, sendSessionAction } = useDemo();
  const recordTip = useTipRecord();
  const backToMap = useBackToMap();
  const lesson = learningContentById(node.grade, node.epigraphId);
  // The hook receives the same lookup that gives `helpId` below, bound to this lesson.
  const practice = useNodePractice(node, (exercise) => helpStepIdFor(lesson, exercise), backToMap);
  const { stage } = practice;
  // `explainFirst` counts only as the initial value: a later change of it for the same node opens
  // nothing. If no screen is found for the id, the check below falls through to the stage.
  const [open, setOpen] = useState<OpenExplanation | undefined>(
    explainFirst ? { id: explainFirst, beforePractice: true } : undefined,
  );

  // Outside the questions stage there is no session here, so `instance` and `helpId` are undefined
  // and `missed` is false.
  const session = stage.type === 'questions' ? state.sessions[stage.sessionId] : undefined;
  const instance = session?.instances[session.index];
  const helpId = helpStepIdFor(lesson, instance?.exercise);
  // Compares with `false` strictly, since a question without a result yet gives undefined and is
  // not missed. The first answer decides, so a correct second try leaves it missed.
  const missed = instance !== undefined && session?.results[instance.instanceId]?.firstAnswerCorrect === false;
  const hasAudio = (explanationId: string | undefined) => explanationAudioFor(lesson?.id, explanationId) !== undefined;
  // The id is passed on only if the question was missed and a page explains it. A miss without an
  // explanation therefore does not use up the single introduction.
  const introducedAt = useHelpIntroduction(helpId !== undefined && missed ? instance.instanceId : undefined);

  const Explanation = explanationScreen(lesson, open?.id);
  if (open && Explanation) {
    const close = () => setOpen(undefined);
    // An explanation opened ahead of the practice keeps its own label whatever the stage is. The
    // others name the place that closing leads back to, for example "Volver al resultado" from the
    // result.
    const label = open.beforePractice
      ? 'Ahora practica'
      : stage.type === 'result'
        ? 'Volver al resultado'
        : 'Volver a la actividad';
    return (
      <ExplanationPage
        actionLabel={label}
        audioButton={
          <ExplanationAudioButton
            epigraphId={lesson?.id}
            onTipShown={() => recordTip('audio')}
            showTip={!pimuTipSeen(state, 'audio')}
            stepId={explanationPageId(lesson, open.id)}
          />
        }
        onAction={close}
        onBack={close}
      >
        <ClosedByBackKey onClose={close} />
        <Explanation />
      </ExplanationPage>
    );
  }

  switch (stage.type) {
    case 'preparing':
      return <PreparingPage onBack={backToMap} title={node.title} />;
    case 'not-ready':
      return <NotReadyPage title={node.title} />;
    case 'questions':
      return (
        <PathQuestions
          finishLabel="Terminar práctica"
          helpHasAudio={hasAudio(helpId)}
          introduceHelp={introducedAt !== undefined && introducedAt === instance?.instanceId}
          offerHelp={session !== undefined && shouldOfferExplanation(session)}
          onClose={backToMap}
          onComplete={practice.finish}
          onHelp={
            helpId === undefined || !instance
              ? undefined
              : () => {
                  // The help is reported for the instance on the screen before the explanation
                  // replaces the questions.
                  sendSessionAction(stage.sessionId, { type: 'help', instanceId: instance.instanceId });
                  setOpen({ id: helpId });
                }
          }
          onStartAnew={practice.startAnew}
          sessionId={stage.sessionId}
        />
      );
    case 'result': {
      // `missedExplanationId` may be undefined, and then the result gets no `onExplain` and shows
      // no button for it. The easier practice is likewise offered only if the outcome did not
      // pass.
      const { outcome, missedExplanationId } = stage;
      // A node that was passed before is practised in full, not reviewed.
      const reviews = learningPathNodePracticeStatus(state.learningPath, node.id) === 'failed';
      return (
        <LearningPathPracticeResult
          explainHasAudio={hasAudio(missedExplanationId)}
          easierQuestionCount={reviews ? REVIEW_PRACTICE_QUESTIONS : practiceQuestionCountForNode(node)}
          nodeTitle={node.title}
          onContinue={backToMap}
          onExplain={missedExplanationId === undefined ? undefined : () => setOpen({ id: missedExplanationId })}
          onPracticeEasier={outcome.passed ? undefined : practice.practiseAgain}
          outcome={outcome}
        />
      );
    }
    default:
      // A new stage type without a case of its own fails the type check here.
      return stage satisfies never;
  }
}

/** The mascot introduces explanations once, at the first missed question that has one. Returns the question where it did. */
function useHelpIntroduction(missedInstanceId: string | undefined): string | undefined {
  // Say question q3 is the first one missed: `dueAt` is q3 and is returned in that same render.
  // The effect then stores q3 and records the tip. Once the tip counts as seen, `dueAt` turns
  // undefined and the stored q3 is returned, so the introduction stays on q3 and does not move to
  // a later miss.
  const { state } = useDemo();
  const recordTip = useTipRecord();
  const [introducedAt, setIntroducedAt] = useState<string>();
  const dueAt = pimuTipSeen(state, 'explanation') ? undefined : missedInstanceId;
  // The id has to be stored along with the record, because recording alone would end the
  // introduction as soon as the tip counts as seen.
  const introduce = useEffectEvent((instanceId: string) => {
    setIntroducedAt(instanceId);
    recordTip('explanation');
  });
  useEffect(() => {
    if (dueAt !== undefined) introduce(dueAt);
  }, [dueAt]);
  return dueAt ?? introducedAt;
}

/**
 * The spinner and its text form one accessible element, so a screen reader meets a single progress
 * bar instead of two separate parts.
 */
function PreparingPage({ title, onBack }: { title: string; onBack: () => void }) {
  const brand = useThemeColor('brand');
  return (
    <Screen scrollable={false}>
      <AfterAWhile>
        <Back onPress={onBack} title={title} />
        <View
          accessibilityLabel="Preparando tu práctica…"
          accessible
          className="grow items-center justify-center gap-4"
          role="progressbar"
        >
          <ActivityIndicator color={brand} size="large" />
          <Text className="text-body text-secondary">Preparando tu práctica…</Text>
        </View>
      </AfterAWhile>
    </Screen>
  );
}
