/** A box that holds one number of the answer. It lights up when the next tap fills it, or while a tile hangs over it. */
import { Pressable, Text, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { textEm } from '../text/math-text-sizing';
import { unbroken } from '../text/prompt-text';
import { type AnswerState, answerStateSuffix } from './answer-input';

type SlotLook = {
  backgroundColor: string;
  borderColor: string;
  borderWidth: number;
  transform: [{ scale: number }];
  elevation: number;
  boxShadow: string | [];
};

const graded = {
  correct: { backgroundColor: '#EAF7EF', borderColor: '#16834A' },
  incorrect: { backgroundColor: '#FDECEC', borderColor: '#C9463D' },
} as const;
/** Names all that a look may: what the next one leaves out stays as it was. */
const idle: SlotLook = {
  backgroundColor: '#FFFFFF',
  borderColor: '#C9D8E8',
  borderWidth: 2,
  transform: [{ scale: 1 }],
  elevation: 0,
  boxShadow: [], // 'none' would be left out, too
};

/** How much a box does to be seen: a flat one changes its colours, a raised one comes up from the page. */
const emphases = {
  flat: { gradedBorder: 2, active: { ...idle, backgroundColor: '#EAF3FF', borderColor: '#195DB5' } },
  raised: {
    gradedBorder: 3,
    active: {
      backgroundColor: '#D9EBFF',
      borderColor: '#195DB5',
      borderWidth: 3,
      transform: [{ scale: 1.04 }],
      elevation: 4,
      boxShadow: '0 2px 4px rgba(25, 93, 181, 0.2)',
    },
  },
} as const;

type NumberSlotProps = {
  label: string;
  value: number | null;
  /** Of the digits, while the answer is open. */
  color: string;
  /** The next tap on a tile fills it. */
  isActive: boolean;
  /** Its number among the drop targets. */
  target: number;
  dropTarget: SharedValue<number>;
  emphasis: keyof typeof emphases;
  size: { width: number; height: number; fontSize: number };
  answerState: AnswerState;
  disabled: boolean;
  onPress: () => void;
};

export function NumberSlot({
  label,
  value,
  color,
  isActive,
  target,
  dropTarget,
  emphasis,
  size: { fontSize, ...box },
  answerState,
  disabled,
  onPress,
}: NumberSlotProps) {
  const { active, gradedBorder } = emphases[emphasis];
  const shown = value === null ? '?' : unbroken(formatNumber(value));
  const fitting = (box.width - 2 * SLOT_EDGE) / textEm(shown);
  const textSize = Math.min(fontSize, fitting);
  const look = useAnimatedStyle(() => {
    if (answerState) return { ...idle, ...graded[answerState], borderWidth: gradedBorder };
    return isActive || dropTarget.get() === target ? active : idle;
  });
  return (
    <Pressable
      accessibilityHint={value === null ? 'Activa esta casilla' : 'Devuelve el número al banco'}
      accessibilityLabel={`${label}, ${value ?? 'vacío'}${answerStateSuffix(answerState)}`}
      disabled={disabled}
      onPress={onPress}
      role="button"
      {...selected(isActive)}
    >
      <Animated.View style={[slot, box, look]}>
        <Text
          allowFontScaling={false}
          className={`font-extrabold ${answerState ? gradedText[answerState] : ''}`}
          style={{ fontSize: textSize, lineHeight: Math.round(fontSize * 1.25), ...(answerState ? {} : { color }) }}
        >
          {shown}
        </Text>
      </Animated.View>
    </Pressable>
  );
}

/** What stays free beside the digits. */
const SLOT_EDGE = 4;
const gradedText = { correct: 'text-success', incorrect: 'text-danger' } as const;
const slot = { alignItems: 'center', justifyContent: 'center', borderRadius: 10.5 } as const;

/** The line between two slots. */
export function SlotBar({ width }: { width: number }) {
  return <View className="rounded-full bg-interactive" style={{ height: 3.5, width }} />;
}

/** A button that is the chosen one: the phone calls it selected, a browser pressed. */
export function selected(isSelected: boolean): object {
  return { accessibilityState: { selected: isSelected }, 'aria-pressed': isSelected };
}
