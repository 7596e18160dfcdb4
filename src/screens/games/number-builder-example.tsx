/** Digits put in order after each rule, for the instructions of the number builder game. */
import Check from 'lucide-react-native/icons/check';
import { Text, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { Icon } from '@/app/ui/icon';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { zeroMustWait } from '@/games/number-builder-challenges';
import type { NumberBuilderChallenge } from '@/learning/learner/game-records';
import { numberRule, RuleCard } from './number-builder-pieces';

/** What the rule comes to. */
export function numberIdea(challenge: NumberBuilderChallenge): string {
  // The sentence depends on the digits of the challenge being played, not on those of the drawn
  // example, so a 0 among them is dealt with here.
  switch (challenge.mode) {
    case 'largest':
      return 'La cifra más grande va primero.';
    case 'smallest':
      // Asked before the search for a 0 below. That search alone cannot tell a 0 that may go first
      // from one that may not.
      if (zeroMustWait(challenge)) return 'La cifra más pequeña va primero, pero no el 0.';
      // Reached when no 0 has to wait. A 0 among the digits may then lead, and the sentence says
      // so, because learners could expect the opposite.
      return challenge.digits.some(({ value }) => value === 0)
        ? 'La cifra más pequeña va primero: aquí puede ser el 0.'
        : 'La cifra más pequeña va primero.';
    case 'closest':
      return 'Prueba un número un poco mayor y otro un poco menor: gana el más cercano.';
    default:
      // A new mode without a sentence stops compiling here.
      return challenge.mode satisfies never;
  }
}

/** Each digit keeps its colour, so that one sees where it goes. */
const two = { value: 2, colour: '#A9D4FF' };
const five = { value: 5, colour: '#FFDD7A' };
const eight = { value: 8, colour: '#D3C4FB' };
type Digit = typeof two;

/**
 * Both rows must hold the very same digit objects, since an arrow finds its end by identity. A
 * copy would not be found, and its index of −1 would put the tip at 26 − 72 = −46, left of the
 * row.
 */
type Example = Readonly<{ given: readonly Digit[]; laid: readonly Digit[]; target?: number; result: string }>;

/**
 * One example per mode and number of digits. The results are written by hand and must fit the
 * rows: for the target 50, 52 is 2 away and 25 is 25 away; for 530, 528 is 2 away while 582 is 52
 * away.
 */
const examples: Record<NumberBuilderChallenge['mode'], Readonly<Record<2 | 3, Example>>> = {
  largest: {
    2: { given: [two, five], laid: [five, two], result: '…el mayor es 52: 5 > 2' },
    3: { given: [two, five, eight], laid: [eight, five, two], result: '…el mayor es 852: 8 > 5 > 2' },
  },
  smallest: {
    2: { given: [five, two], laid: [two, five], result: '…el menor es 25: 2 < 5' },
    3: { given: [eight, five, two], laid: [two, five, eight], result: '…el menor es 258: 2 < 5 < 8' },
  },
  closest: {
    2: { given: [two, five], laid: [five, two], target: 50, result: '…el más cercano es 52: se pasa por 2' },
    3: {
      given: [two, five, eight],
      laid: [five, two, eight],
      target: 530,
      result: '…el más cercano es 528: le faltan 2',
    },
  },
};

const TILE = 52;
/**
 * From the left edge of one tile to that of the next: 52 for the tile and 20 for the gap. Tiles
 * and arrows both depend on it, which keeps them in line.
 */
const STEP = TILE + 20;
const ARROWS = 44;

export function NumberBuilderExample({ mode, places }: { mode: NumberBuilderChallenge['mode']; places: number }) {
  // Longer numbers are explained with the three-digit example, so 4 places show the same as 3. The
  // target exists in the closest mode alone and is left out of the rule's argument elsewhere.
  const { given, laid, target, result } = examples[mode][places > 2 ? 3 : 2];
  // The middle of a tile, measured from the left edge of the row: 26, 98 and 170. The drawing ends
  // half a tile after the last, at 196, which is also the width of three tiles and two gaps.
  const centre = (index: number) => TILE / 2 + index * STEP;
  return (
    <View className="w-full gap-2">
      <RuleCard mode={mode}>{numberRule({ mode, ...(target && { target }) })}</RuleCard>
      <Text className="text-center text-base text-night-text">Con estas cifras…</Text>
      <View className="self-center">
        <Digits digits={given} />
        <Svg height={ARROWS} width={centre(given.length - 1) + TILE / 2}>
          {drawEach(given, (digit, index) => (
            <Arrow colour={digit.colour} from={centre(index)} to={centre(laid.indexOf(digit))} />
          ))}
        </Svg>
        <Digits digits={laid} />
      </View>
      <View className="flex-row items-center justify-center gap-2">
        <View className="size-[22px] items-center justify-center rounded-full bg-success">
          <Icon color="white" icon={Check} size={15} strokeWidth={4} />
        </View>
        <Text className="shrink text-lg font-bold text-white">{result}</Text>
      </View>
    </View>
  );
}

/**
 * The value serves as key, so the digits of one row have to differ.
 */
function Digits({ digits: shown }: { digits: readonly Digit[] }) {
  return (
    <View className="flex-row" style={{ gap: STEP - TILE }}>
      {shown.map(({ value, colour }) => (
        <View
          className="items-center justify-center rounded-[14px]"
          key={value}
          style={{ width: TILE, height: TILE, backgroundColor: colour }}
        >
          <Text className="text-[28px] font-extrabold text-ink" maxFontSizeMultiplier={1.2}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** From a tile down to its place in the row below. */
function Arrow({ from, to, colour }: { from: number; to: number; colour: string }) {
  // The tip stays 4 above the lower edge, so the thick round stroke is not cut off. The curve runs
  // from 4 down to 40, leaving and arriving vertically because each control point lies straight
  // below or above its end. The head spreads 7 to either side, 8 above the tip.
  const tip = ARROWS - 4;
  return (
    <G fill="none" stroke={colour} strokeLinecap="round" strokeLinejoin="round" strokeWidth={4}>
      <Path d={`M${from} 4C${from} ${ARROWS / 2} ${to} ${ARROWS / 2 - 6} ${to} ${tip}`} />
      <Path d={`M${to - 7} ${tip - 8}L${to} ${tip}L${to + 7} ${tip - 8}`} />
    </G>
  );
}
