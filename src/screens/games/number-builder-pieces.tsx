/** What the number builder game is made of: the rule, the digits, and the places of the number. */
import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Target from 'lucide-react-native/icons/target';
import { Pressable, Text, View } from 'react-native';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { selected } from '@/exercise-ui/answers/number-slot';
import { spokenMath } from '@/exercise-ui/text/spoken-math';
import { formatBuiltNumber } from '@/games/number-builder-challenges';
import type { NumberBuilderChallenge } from '@/learning/learner/game-records';
import { useGameRoom } from './game-room';

/**
 * The satisfies clause ties the table to the modes: a mode added to the challenges does not
 * compile until it has an icon and a colour here.
 */
const rules = {
  largest: { icon: ArrowUp, colour: '#3A7DDB' },
  smallest: { icon: ArrowDown, colour: '#B97A00' },
  closest: { icon: Target, colour: '#7B5BD0' },
} as const satisfies Record<NumberBuilderChallenge['mode'], object>;

/**
 * Builds the sentence from mode, target and decimals; digits are left out of the type because the
 * wording does not depend on them. The game screen also compares two of these sentences to find
 * out whether the rule has changed, so whatever distinguishes two rules has to show in the text.
 */
export function numberRule({ mode, target = 0, decimals }: Omit<NumberBuilderChallenge, 'digits'>): string {
  switch (mode) {
    case 'largest':
      return 'Forma el número mayor posible';
    case 'smallest':
      return 'Forma el número menor posible';
    case 'closest':
      return `Acércate lo más posible a ${formatBuiltNumber(target, decimals)}`;
    default:
      // Fails to compile if a mode has no case above.
      return mode satisfies never;
  }
}

type RuleCardProps = { mode: NumberBuilderChallenge['mode']; children: string; isNew?: boolean };

/**
 * Shows the rule as a heading. With isNew the card becomes a polite live region, so a screen
 * reader speaks the changed rule once it has finished what it is saying; otherwise a redraw stays
 * silent.
 */
export function RuleCard({ mode, children, isNew = false }: RuleCardProps) {
  const { icon: Drawing, colour } = rules[mode];
  const { cramped } = useGameRoom();
  return (
    <View
      aria-live={isNew ? 'polite' : 'off'}
      className={`flex-row items-center gap-3 rounded-[18px] border border-night-line bg-night-raised px-3 ${cramped ? 'py-1' : 'py-2.5'}`}
      collapsable={false}
    >
      <View className="size-[42px] items-center justify-center rounded-[13px]" style={{ backgroundColor: colour }}>
        <Drawing aria-hidden color="#FFFFFF" size={26} strokeWidth={3} />
      </View>
      <Text
        accessibilityLabel={spokenMath(children)}
        className="flex-1 text-xl leading-[25px] font-extrabold text-balance text-white"
        role="heading"
        textBreakStrategy="balanced"
      >
        {children}
      </Text>
    </View>
  );
}

/** Tiles and slots stand in one row each, however many they are: the number is seen as a number, and all of it at once. */
function useDigitSize() {
  // Tiles and slots take their size from here, so a digit looks the same in both rows. The width
  // is a maximum: the pieces share their row with flex-1 and become narrower than 68 when there
  // are many, while the height stays fixed.
  const { low } = useGameRoom();
  return low ? { height: 48, widest: 52, text: 'text-2xl' } : { height: 68, widest: 68, text: 'text-[34px]' };
}

type DigitTileProps = {
  value: number;
  state: 'free' | 'selected' | 'placed';
  disabled: boolean;
  onPress: () => void;
};

const tileLooks = {
  free: { box: 'border-interactive bg-white', text: 'text-ink' },
  selected: { box: 'border-[#3F8FE5] bg-[#BFE0FF]', text: 'text-ink' },
  placed: { box: 'border-transparent bg-night-raised', text: 'text-night-line' },
} as const;

/**
 * Appended to the spoken label, commas included: a selected 7 is read as "Cifra 7, seleccionada",
 * and a free one as "Cifra 7".
 */
const stateWords = { free: '', selected: ', seleccionada', placed: ', colocada' } as const;

/**
 * A placed tile stays in the row, faded, so the others do not shift under the finger. It cannot be
 * pressed: the digit comes back by tapping its slot. A selected tile can still be pressed, and
 * what that does is left to onPress.
 */
export function DigitTile({ value, state, disabled, onPress }: DigitTileProps) {
  const { height, widest, text } = useDigitSize();
  const look = tileLooks[state];
  return (
    <Pressable
      accessibilityLabel={`Cifra ${value}${stateWords[state]}`}
      className={`flex-1 items-center justify-center rounded-[16px] border-2 border-b-[5px] active:opacity-80 ${look.box}`}
      disabled={disabled || state === 'placed'}
      onPress={oncePerTap(onPress)}
      role="button"
      style={{ height, maxWidth: widest }}
      {...selected(state === 'selected')}
    >
      <Text className={`font-extrabold ${text} ${look.text}`} maxFontSizeMultiplier={1.2}>
        {value}
      </Text>
    </Pressable>
  );
}

type SlotProps = {
  /** In the number, from 1. */
  place: number;
  /**
   * Undefined means an empty slot. Zero is a digit like the others.
   */
  value: number | undefined;
  /** The digit that the learner holds may go here. */
  inviting: boolean;
  /**
   * Adds the warning about zero to the spoken label while the slot is empty. It does not block the
   * tap.
   */
  noZero: boolean;
  /**
   * Paints the slot green. The game screen sets it together with disabled, for every phase other
   * than play.
   */
  solved: boolean;
  disabled: boolean;
  onPress: () => void;
};

/**
 * Draws one place of the number and reports the tap; whether that places or removes a digit is
 * decided by the caller.
 */
export function DigitSlot({ place, value, inviting, noZero, solved, disabled, onPress }: SlotProps) {
  const { height, widest, text } = useDigitSize();
  const spoken =
    value === undefined
      ? `Posición ${place}, vacía${noZero ? '. No puede empezar por cero.' : ''}`
      : `Posición ${place}: ${value}. Toca para quitarla.`;
  // Solved comes before inviting, so a digit still in hand cannot turn a solved slot blue.
  const edge = solved ? 'border-success-line' : inviting ? 'border-[#73B8FF]' : 'border-night-line';
  // White ground marks a filled slot. The test is against undefined, so a slot holding 0 counts as
  // filled, and further down it shows 0 and not the dot.
  const ground = solved ? 'bg-[#D5F5E1]' : value === undefined ? 'bg-night' : 'bg-white';
  return (
    <Pressable
      accessibilityLabel={spoken}
      className={`flex-1 items-center justify-center rounded-[16px] border-[3px] active:opacity-80 ${edge} ${ground}`}
      disabled={disabled}
      onPress={oncePerTap(onPress)}
      role="button"
      style={{ height, maxWidth: widest }}
    >
      <Text
        className={`font-extrabold ${text} ${value === undefined ? 'text-night-text' : 'text-ink'}`}
        maxFontSizeMultiplier={1.2}
      >
        {value ?? '·'}
      </Text>
    </Pressable>
  );
}
