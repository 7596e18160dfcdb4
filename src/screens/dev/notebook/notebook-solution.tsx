/** The worked solution of a notebook problem, over the sheet. */
import { Modal, Text, View } from 'react-native';
import { Back, Button, Copy, Screen } from '@/app/ui/ui-kit';
import { ColumnOperation } from '@/exercise-ui/text/column-operation';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import {
  formatNotebookNumber,
  type NotebookProblem,
  type NotebookRule,
  type NotebookSolutionStep,
} from '@/learning/notebook/notebook-sheet';

/**
 * The sheet that opens this hands over both the problem and its rule, and owns the open state;
 * nothing here remembers whether the solution is showing.
 */
type NotebookSolutionProps = { problem: NotebookProblem; rule: NotebookRule; onClose: () => void };

/**
 * The modal is mounted as visible, so it goes away only when the parent stops rendering it in
 * answer to onClose. The footer button, the back control and the system's close request all end in
 * that one callback. Each point of the rule is keyed by its own text, so the points of one rule
 * must differ.
 */
export function NotebookSolution({ problem, rule, onClose }: NotebookSolutionProps) {
  const { story, operation, unit, answer, solution } = problem;
  return (
    <Modal animationType="slide" aria-label="Solución" onRequestClose={onClose} visible>
      <Screen footer={<Button label="Entendido" onPress={onClose} />} spacing={16}>
        <Back onPress={onClose} title="Solución" />
        {story ? (
          <Copy>{story}</Copy>
        ) : (
          <Text className="text-center text-3xl font-extrabold text-ink">{operation}</Text>
        )}
        <View className="gap-2 rounded-card border border-brand-line bg-brand-soft px-4 py-3.5">
          <Text className="text-lg font-extrabold text-brand">{rule.title}</Text>
          {rule.points.map((point, position) => (
            <Text className="text-base text-ink" key={point}>{`${position + 1}. ${point}`}</Text>
          ))}
        </View>
        {drawEach(solution, (step) => (
          <Step step={step} />
        ))}
        <View className="items-center gap-1 rounded-card border border-success-line bg-success-soft px-4 py-3.5">
          <Text className="text-base font-semibold text-success">La respuesta correcta es:</Text>
          <Text className="text-2xl font-extrabold text-success">
            {formatNotebookNumber(answer) + (unit ? ` ${unit}` : '')}
          </Text>
        </View>
      </Screen>
    </Modal>
  );
}

/**
 * The text case returns first, which narrows the union: below it the step is known to hold an
 * operator, operands and a result.
 */
function Step({ step }: { step: NotebookSolutionStep }) {
  if (step.kind === 'text') return <Copy>{step.text}</Copy>;
  const { operator, operands, result } = step;
  // The result comes with the step and is not worked out here; operands and result are both turned
  // into text by the same formatter.
  return <ColumnOperation operands={operands.map(formatDecimal)} operator={operator} result={formatDecimal(result)} />;
}
