/** The exercise catalogue: every kind of question of the active grade to try, with the page that explains it. */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { ClosedByBackKey } from '@/app/ui/closed-by-back-key';
import { Icon } from '@/app/ui/icon';
import { Back, Button, Card, Copy, Heading, Label, Screen } from '@/app/ui/ui-kit';
import { SessionQuestion } from '@/exercise-ui/question/session-question';
import { decimalConcepts } from '@/exercises/core/checks/decimal-help-concepts';
import { gradeName } from '@/exercises/core/record/school-grade';
import type { LearningPathNode } from '@/learning/path/learning-path';
import { explanationScreen } from '@/lessons/epigraph';
import { learningContentById } from '@/lessons/learning-content';
import { DevelopmentExerciseButton } from './development-exercise-button';
import {
  type ExplanationTarget,
  exerciseReviewCatalogForGrade,
  explanationForExample,
  groupNodesByBlock,
  type ReviewCatalogEntry,
  type ReviewExample,
} from './exercise-review-catalog';

/**
 * All that belongs to an opened example sits in one state value. It is set and cleared as a whole,
 * so a page can't be shown with the session or the explanation of another example.
 */
interface OpenCatalogExample {
  readonly example: ReviewExample;
  readonly node: LearningPathNode;
  /**
   * Looked up once, when the example is opened. Undefined is allowed and leads to a message on the
   * explanation page, not to an error.
   */
  readonly explanation: ExplanationTarget | undefined;
  /**
   * Stays the same while the pages turn, so coming back from the explanation shows the session
   * that was left and does not start a new one.
   */
  readonly sessionId: string;
  readonly page: 'question' | 'explanation' | 'finished';
}

/**
 * Works as a small state machine without navigation: no open example means the list, and otherwise
 * `page` picks the screen. A question leads to its explanation and back, or to the finished page,
 * from which the example can be repeated or closed. `expandedId` is held here and not in
 * `CatalogList`, because the list is unmounted while an example is open and would forget which
 * node was unfolded.
 */
export function ExerciseCatalogLab() {
  const { startDemoSession } = useLiveOperations();
  const [expandedId, setExpandedId] = useState<string>();
  const [open, setOpen] = useState<OpenCatalogExample>();

  // Used both for the first opening and for a repeat. Each call asks for a session of its own and
  // returns to the question page, replacing whatever was open.
  const start = (node: LearningPathNode, example: ReviewExample) => {
    const { grade, epigraphId } = node;
    // The example id already contains the node and the model, so the activity reads
    // `exercise-catalog/<node>/practice/<model>`. `as const` keeps `kind` as the literal
    // 'epigraph' and not a plain string.
    const context = { grade, kind: 'epigraph', activityId: `exercise-catalog/${example.id}` } as const;
    setOpen({
      example,
      node,
      explanation: explanationForExample(example.exercise, grade, epigraphId),
      sessionId: startDemoSession({ mode: 'scored', context }, () => [example.exercise]),
      page: 'question',
    });
  };
  const closeExample = () => setOpen(undefined);

  // This return has to stay below the hooks, since React needs the same hooks in the same order on
  // each render. It also narrows `open` for everything that follows.
  if (!open) return <CatalogList expandedId={expandedId} onExpand={setExpandedId} onOpen={start} />;
  // Copies the open example and changes the page alone, so the session id and the explanation
  // survive the turn.
  const turnTo = (page: OpenCatalogExample['page']) => setOpen({ ...open, page });
  const { example, node } = open;
  switch (open.page) {
    case 'explanation':
      return <ExerciseExplanationScreen example={open} onClose={() => turnTo('question')} />;
    // The two exits differ: closing clears the state and shows the list, while repeating goes
    // through `start` and so gets a new session for the same exercise.
    case 'finished':
      return <FinishedExample onClose={closeExample} onRepeat={() => start(node, example)} />;
    case 'question':
      return (
        <SessionQuestion
          closeAccessibilityLabel="Volver al catálogo de ejercicios"
          developmentControl={
            <Card>
              <Text className="text-base font-bold text-ink">{node.title}</Text>
              <Text className="text-sm text-secondary">
                {`Modelo: ${example.modelId} · Clave: ${example.exercise.id}`}
              </Text>
            </Card>
          }
          finishLabel="Terminar práctica"
          onClose={closeExample}
          onComplete={() => turnTo('finished')}
          onHelp={() => turnTo('explanation')}
          sessionId={open.sessionId}
        />
      );
    // A check for the compiler: if a page is added to the type without a case here, `satisfies
    // never` fails the type check.
    default:
      return open.page satisfies never;
  }
}

// The list

type CatalogListProps = {
  expandedId: string | undefined;
  /**
   * Receives undefined when the unfolded node is to be folded again.
   */
  onExpand: (nodeId: string | undefined) => void;
  onOpen: (node: LearningPathNode, example: ReviewExample) => void;
};

/**
 * Follows the active grade of the app state and shows that grade's catalogue. The catalogue is
 * cached by grade, so a render repeats the grouping by block but does not choose the examples
 * again.
 */
function CatalogList({ expandedId, onExpand, onOpen }: CatalogListProps) {
  const grade = useLiveData(({ state }) => state.activeGrade);
  const groups = groupNodesByBlock(exerciseReviewCatalogForGrade(grade));
  return (
    <Screen scrollKey={`exercise-catalog:${grade}`} spacing={20}>
      <Back title="Catálogo de ejercicios" />
      <Heading>{`Ejercicios · ${gradeName(grade)}`}</Heading>
      <Copy>
        Elige un nodo para ver sus ejemplos guiados y los modelos de práctica. Cada modelo muestra una sola instancia.
      </Copy>
      {groups.length === 0 ? <Copy>No hay nodos de aprendizaje disponibles para este grado.</Copy> : null}
      {groups.map(({ title, nodes }) => (
        <View className="gap-3" key={title}>
          <Label>{title}</Label>
          {nodes.map((entry) => {
            const { node, practiceExamples } = entry;
            // One id is kept for the whole list, so unfolding a node folds the one before.
            // Pressing the unfolded node sends undefined and leaves all of them folded.
            const expanded = node.id === expandedId;
            return (
              <View className="gap-3" key={node.id}>
                <NodeRow entry={entry} expanded={expanded} onPress={() => onExpand(expanded ? undefined : node.id)} />
                {expanded ? (
                  <ExerciseGroup examples={practiceExamples} onOpen={(example) => onOpen(node, example)} />
                ) : null}
              </View>
            );
          })}
        </View>
      ))}
    </Screen>
  );
}

type NodeRowProps = { entry: ReviewCatalogEntry; expanded: boolean; onPress: () => void };

/**
 * The number shown counts models, not exercises: the catalogue keeps one example for each model,
 * however many exercises the node offers.
 */
function NodeRow({ entry: { node, practiceExamples }, expanded, onPress }: NodeRowProps) {
  return (
    <Pressable
      aria-expanded={expanded}
      className={`min-h-[70px] flex-row items-center gap-3 rounded-card border px-4 py-3 active:bg-brand-soft ${expanded ? 'border-brand-line bg-brand-soft' : 'border-line bg-white'}`}
      onPress={onPress}
      role="button"
    >
      <View className="flex-1 gap-0.5">
        <Text className="text-lg font-bold text-ink">{node.title}</Text>
        <Text className="text-base text-secondary">{`${practiceExamples.length} modelos de práctica`}</Text>
      </View>
      <Icon color="brand" icon={expanded ? ChevronDown : ChevronRight} size={22} />
    </Pressable>
  );
}

type ExerciseGroupProps = { examples: readonly ReviewExample[]; onOpen: (example: ReviewExample) => void };

/**
 * The key on each button is made of kind and model, as in `practice · <model>`; the id of the
 * exercise appears later, above the question. Line breaks in the prompt become spaces so that it
 * reads as one label.
 */
export function ExerciseGroup({ examples, onOpen }: ExerciseGroupProps) {
  return (
    <View className="gap-3 pb-2 pl-3">
      <Label>Práctica independiente</Label>
      {examples.length === 0 ? <Copy>No hay ejemplos disponibles en esta sección.</Copy> : null}
      {examples.map((example) => (
        <DevelopmentExerciseButton
          exerciseId={`${example.kind} · ${example.modelId}`}
          key={example.id}
          label={example.exercise.prompt.replaceAll('\n', ' ')}
          onPress={() => onOpen(example)}
        />
      ))}
    </View>
  );
}

// Beside the question

function FinishedExample({ onClose, onRepeat }: { onClose: () => void; onRepeat: () => void }) {
  return (
    <Screen>
      <Back onPress={onClose} title="Volver al catálogo" />
      <Heading>Ejercicio terminado</Heading>
      <Copy>Ya viste la corrección de este ejemplo. Puedes repetirlo para probar otra respuesta.</Copy>
      <Button label="Repetir ejercicio" onPress={onRepeat} />
    </Screen>
  );
}

type ExplanationProps = { example: OpenCatalogExample; onClose: () => void };

/**
 * Explanations come from two sources. A decimal concept is plain text from a table and also
 * supplies the heading; everything else is a page of a lesson. A concept missing from the table
 * leaves `concept` undefined and falls through to `LessonPage`, which then reports that the
 * content was not found.
 */
export function ExerciseExplanationScreen({ example: { explanation, node }, onClose }: ExplanationProps) {
  const concept = explanation?.kind === 'decimal-concept' ? decimalConcepts[explanation.stepId] : undefined;
  return (
    <Screen>
      <ClosedByBackKey onClose={onClose} />
      <Back onPress={onClose} title="Volver al ejercicio" />
      <Heading>{concept?.title ?? 'Explicación'}</Heading>
      {concept ? <Copy>{concept.text}</Copy> : <LessonPage explanation={explanation} grade={node.grade} />}
    </Screen>
  );
}

/**
 * Keeps two cases apart: an example without any target, and a target whose page can't be found.
 * The local name `Page` needs its capital, because JSX reads a lower-case name as a built-in
 * element.
 */
function LessonPage({ explanation, grade }: { explanation: ExplanationTarget | undefined; grade: number }) {
  if (!explanation) return <Copy>Este ejemplo todavía no tiene una explicación disponible.</Copy>;
  const Page = pageOf(explanation, grade);
  return Page ? <Page /> : <Copy>No se encontró el contenido de esta explicación.</Copy>;
}

/**
 * Returns the component to draw, not a drawn element. Decimal concepts leave first because they
 * have no `epigraphId`, which also narrows the type for the lines below. A help screen and a
 * lesson step are then looked up in the same way, by their own id within their lesson.
 */
function pageOf(explanation: ExplanationTarget, grade: number) {
  if (explanation.kind === 'decimal-concept') return undefined;
  const pageId = explanation.kind === 'help-screen' ? explanation.helpId : explanation.stepId;
  return explanationScreen(learningContentById(grade, explanation.epigraphId), pageId);
}
