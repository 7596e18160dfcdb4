/** Two decimals, A and B, to be put in their places on a line cut into ten steps. */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { formatDecimal } from '@/exercises/core/numbers/exact-decimal';
import { say } from '@/platform/screen-reader';
import { DecimalPracticeLine } from '../drawings/decimal-practice-line';
import type { AnswerInputProps } from './answer-input';
import { linePoints, TARGET_COLORS, type TargetIndex, withTargetPlaced } from './decimal-line-points';
import { selected } from './number-slot';

type DecimalLinePlacementProps = AnswerInputProps<'decimal-line-placement'> & {
  /** Marks the right places of what stands elsewhere. */
  revealSolution: boolean;
};

const NOWHERE = [null, null] as const;
const LETTERS = ['A', 'B'] as const;

export function DecimalLinePlacement({
  exercise,
  value,
  disabled,
  answerState,
  onChange,
  revealSolution,
}: DecimalLinePlacementProps) {
  const positions = value?.positions ?? NOWHERE;
  // Opened again, as after a look at its explanation, a question goes on with B.
  const [active, setActive] = useState<TargetIndex>(positions[0] !== null && positions[1] === null ? 1 : 0);
  const place = (mark: number) => {
    say(`Punto ${LETTERS[active]} en la marca ${mark}`);
    onChange({ type: 'decimal-line-placement', positions: withTargetPlaced(positions, active, mark) });
    if (active === 0 && positions[1] === null) setActive(1);
  };
  return (
    <View className="gap-4">
      {/* A right answer leaves its room, so that the line stays where it is; after a mistake the page needs it. */}
      {answerState === 'incorrect' ? null : (
        <Text aria-hidden={disabled} className={`text-base text-secondary ${disabled ? 'opacity-0' : ''}`}>
          Selecciona A o B y toca su posición en la recta.
        </Text>
      )}
      <DecimalPracticeLine
        disabled={disabled}
        line={exercise.line}
        onSelect={place}
        points={linePoints(exercise, positions, { graded: disabled, revealSolution })}
      />
      <View className="flex-row gap-3">
        {([0, 1] as const).map((target) => (
          <Pressable
            className={`min-h-[52px] min-w-0 flex-1 items-center justify-center rounded-[10.5px] border-2 px-2 ${active === target ? 'bg-[#EFF6FF]' : 'border-[#CBD5E1] bg-white'}`}
            disabled={disabled}
            key={target}
            onPress={() => setActive(target)}
            role="button"
            style={active === target ? { borderColor: TARGET_COLORS[target] } : null}
            {...selected(active === target)}
          >
            <Text className="text-[19px] font-bold" style={{ color: TARGET_COLORS[target] }}>
              {`${LETTERS[target]}: ${formatDecimal(exercise.targets[target])}`}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}
