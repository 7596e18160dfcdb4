/** The tick box of an option where several may be chosen. */
import Check from 'lucide-react-native/icons/check';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '@/app/ui/icon';
import type { ChoiceState } from '@/app/ui/ui-kit';

/**
 * "missed" takes a green border on a white box, so it differs from "idle" by its line alone and
 * from "correct" by its missing fill.
 */
const looks: Record<ChoiceState, string> = {
  idle: 'border-[#9DB7D3] bg-white',
  selected: 'border-brand bg-brand',
  correct: 'border-success bg-success',
  incorrect: 'border-danger bg-danger',
  missed: 'border-success-line bg-white',
};

type SelectionBoxProps = { state: ChoiceState; small?: boolean; style?: StyleProp<ViewStyle> };

export function SelectionBox({ state, small = false, style }: SelectionBoxProps) {
  // A tick stands for the learner's own choice, right or wrong. A missed option was never chosen,
  // so its box stays empty.
  const ticked = state !== 'idle' && state !== 'missed';
  return (
    <View
      aria-hidden
      className={`items-center justify-center border-2 ${small ? 'size-[17.5px] rounded-[6px]' : 'size-[26px] rounded-[8px]'} ${looks[state]}`}
      style={style}
    >
      {ticked ? <Icon color="white" icon={Check} size={small ? 11 : 17} strokeWidth={3.4} /> : null}
    </View>
  );
}
