/** One problem of a notebook sheet with the box for its answer, and what the check said to it. */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import type { Ref } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import type { NotebookProblem } from '@/learning/notebook/notebook-sheet';
import { FittingText } from '@/platform/fitting-text';

/**
 * Shows one problem as a story or a bare operation, with a button that looks like an answer box.
 * The row keeps no state: text, selection and verdict come in as props, and taps go out through
 * the callbacks. Typing happens elsewhere, and a verdict locks the box.
 */
type NotebookProblemRowProps = {
  problem: NotebookProblem;
  letter: string;
  /** As typed; empty without one. */
  answer: string;
  /** Once the sheet stands marked. */
  verdict: boolean | undefined;
  /**
   * Has no visible effect once there is a verdict.
   */
  selected: boolean;
  onSelect: () => void;
  /**
   * Reachable only from a wrong answer, since the link is drawn for a verdict of false.
   */
  onShowSolution: () => void;
  /**
   * Lands on the outer view, so the parent can measure or reveal the whole row and not just the
   * box.
   */
  ref?: Ref<View> | undefined;
};

/**
 * The text colour applies to a typed answer; the '?' of an empty box stays muted in each look.
 */
const looks = {
  open: { box: 'border-interactive bg-white', text: 'text-ink' },
  selected: { box: 'border-brand bg-brand-soft', text: 'text-ink' },
  correct: { box: 'border-success bg-success-soft', text: 'text-success' },
  wrong: { box: 'border-danger bg-danger-soft', text: 'text-danger line-through' },
} as const;

export function NotebookProblemRow({
  problem,
  letter,
  answer,
  verdict,
  selected,
  onSelect,
  onShowSolution,
  ref,
}: NotebookProblemRowProps) {
  // Compared with undefined because false is a verdict too. A plain truth test would treat a wrong
  // answer as not yet marked.
  const marked = verdict !== undefined;
  // The verdict outranks the selection: a selected row with a wrong answer looks 'wrong', not
  // 'selected'.
  const look = looks[marked ? (verdict ? 'correct' : 'wrong') : selected ? 'selected' : 'open'];
  // Puts into words what colour and icon show. Answer '12' to problem b, marked wrong, is read as
  // 'Respuesta b: 12, incorrecta'.
  const spokenVerdict = marked ? (verdict ? ', correcta' : ', incorrecta') : '';
  return (
    <View className="flex-row gap-2.5 rounded-card border border-line bg-white px-4 py-3.5" ref={ref}>
      <Text className="text-xl font-extrabold text-brand">{letter})</Text>
      <View className="flex-1 gap-2.5">
        {problem.story ? (
          <Text className="text-body text-ink">{problem.story}</Text>
        ) : (
          <FittingText className="text-2xl font-extrabold text-ink" minimumFontScale={0.6}>
            {`${problem.operation} =`}
          </FittingText>
        )}
        <View className="flex-row flex-wrap items-center gap-2.5">
          <Pressable
            accessibilityLabel={`Respuesta ${letter}: ${answer || 'vacía'}${spokenVerdict}`}
            aria-disabled={marked}
            aria-selected={selected && !marked}
            className={`min-h-[52px] min-w-[150px] flex-row items-center justify-center gap-2 rounded-control border-2 px-4 ${look.box}`}
            disabled={marked}
            onPress={onSelect}
            role="button"
            testID={`notebook-answer-${problem.id}`}
          >
            <Text className={`text-2xl font-bold ${answer ? look.text : 'text-muted'}`}>{answer || '?'}</Text>
            {marked && <Icon color={verdict ? 'success' : 'danger'} icon={verdict ? Check : X} size={22} />}
          </Pressable>
          {problem.unit ? <Text className="text-lg font-bold text-secondary">{problem.unit}</Text> : null}
        </View>
        {verdict === false && (
          <Pressable
            className="min-h-[44px] justify-center self-start active:opacity-75"
            onPress={onShowSolution}
            role="button"
          >
            <Text className="text-base font-bold text-brand underline">Ver solución</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}
