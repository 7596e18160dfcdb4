/** A pair and two cards that are none, for the instructions of the memory game. */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import { type MemoryBoardKind, memoryBoardKind } from '@/games/memory-game';
import type { MemoryCard } from '@/learning/learner/game-records';
import { CardView } from './memory-card';

/**
 * Builds the picture in the memory game's instructions: four covered cards, then a comparison that
 * is a pair beside one that is not. The kind of the board being played selects a ready-made
 * example, and on a board of operations the sign of its first labelled card decides. Each example
 * holds three cards, the first of which appears in both comparisons, and the sentences below them.
 * The cards are drawn by the same view as on the board, but cannot be pressed.
 */
type Example = { first: MemoryCard; partner: MemoryCard; other: MemoryCard; pair: string; noPair: string };

/**
 * A whole number is a fraction over 1, so 12 becomes 12/1 with the id "number-12-1". Without a
 * label the key is left out altogether instead of being set to undefined.
 */
const card = (face: MemoryCard['face'], numerator: number, denominator = 1, label?: string): MemoryCard => ({
  id: `${face}-${numerator}-${denominator}`,
  face,
  fraction: { numerator, denominator },
  ...(label === undefined ? {} : { label }),
});

/**
 * Stands on its own because boards of equivalent fractions and mixed boards both use it.
 */
const equivalent: Example = {
  first: card('fraction', 1, 2),
  partner: card('fraction', 2, 4),
  other: card('fraction', 1, 4),
  pair: 'Pareja: 2/4 vale lo mismo que 1/2',
  noPair: 'No son pareja: 1/4 no vale 1/2',
};

/**
 * The operation card carries the result as its value and the written operation as its label. So "3
 * + 4" and the number 7 are both 7/1, as a real pair would be. The other number has to differ from
 * the result, or the second sentence would be false.
 */
const operation = (label: string, result: number, other: number): Example => ({
  first: card('operation', result, 1, label),
  partner: card('number', result),
  other: card('number', other),
  pair: `Pareja: ${label} es ${result}`,
  noPair: `No son pareja: ${label} no es ${other}`,
});

/**
 * Has a name of its own because it is also the fallback for a sign that is not in the table. Its
 * wrong partner, 7, is what adding 3 and 4 would give.
 */
const times = operation('3 · 4', 12, 7);

/** By sign: the first boards come before multiplication is learnt. */
const operations: Readonly<Record<string, Example>> = {
  '+': operation('3 + 4', 7, 8),
  '−': operation('7 − 4', 3, 4),
  '·': times,
  ':': operation('6 : 2', 3, 4),
};

/**
 * Operations are left out here since their example depends on the sign. Any other new kind of
 * board must get an entry before this compiles. The numbers in the sentences are written by hand
 * and have to be changed together with the cards: 1/5 is the 0,2 of the decimal example.
 */
const examples: Record<Exclude<MemoryBoardKind, 'operation'>, Example> = {
  picture: {
    first: card('fraction', 1, 2),
    partner: card('picture', 2, 4),
    other: card('picture', 1, 4),
    pair: 'Pareja: 2 de 4 partes es la mitad',
    noPair: 'No son pareja: 1 de 4 no es la mitad',
  },
  equivalent,
  decimal: {
    first: card('fraction', 1, 2),
    partner: card('decimal', 1, 2),
    other: card('decimal', 1, 5),
    pair: 'Pareja: 0,5 vale lo mismo que 1/2',
    noPair: 'No son pareja: 0,2 no vale 1/2',
  },
  mixed: equivalent,
};

/** A pair as they lie on the board. */
function exampleFor(cards: readonly MemoryCard[]): Example {
  const kind = memoryBoardKind(cards);
  if (kind !== 'operation') return examples[kind];
  // Relies on labels with spaces around the sign: "7 − 4" splits into "7", "−" and "4", and the
  // second piece is taken. With no labelled card the sign is empty.
  const [, sign = ''] = cards.find(({ label }) => label)?.label?.split(' ') ?? [];
  // The lookup is by exact character, so a label written with a plain hyphen would not find the
  // subtraction example and would end at multiplication.
  return operations[sign] ?? times;
}

const BACK = 42;
/**
 * Below 80, so faces take their small variants. Two cards and the 20 of the sign between them make
 * 140, which leaves 14 of the comparison's width of 154 for the two gaps.
 */
const FACE = 60;

export function MemoryInstructionsIllustration({ cards }: { cards: readonly MemoryCard[] }) {
  // The covered cards are given the first card merely because the view asks for one; a covered
  // card does not draw it.
  const { first, partner, other, pair, noPair } = exampleFor(cards);
  return (
    <View className="items-center gap-2">
      <Text className="text-xl font-extrabold text-white">Encuentra las parejas</Text>
      <Text className="text-base text-night-text">Las tarjetas están boca abajo…</Text>
      <View className="flex-row gap-2">
        {drawTimes(4, () => (
          <CardView card={first} shown="back" height={BACK} />
        ))}
      </View>
      <Text className="text-base text-night-text">…y destapas dos:</Text>
      <View className="flex-row justify-center gap-4">
        <Comparison cards={[first, partner]} equal text={pair} />
        <Comparison cards={[first, other]} equal={false} text={noPair} />
      </View>
    </View>
  );
}

type ComparisonProps = { cards: readonly [MemoryCard, MemoryCard]; equal: boolean; text: string };

function Comparison({ cards: [left, right], equal, text }: ComparisonProps) {
  // The matched look is just the green frame and ground. The plain view has no check mark of its
  // own, so the mark is drawn below the cards for both outcomes.
  const shown = equal ? 'matched' : 'open';
  return (
    <View className="w-[154px] items-center gap-1.5">
      <View className="flex-row items-center gap-1.5">
        <CardView card={left} shown={shown} height={FACE} />
        <Text className="w-[20px] text-center text-2xl font-extrabold text-white">{equal ? '=' : '≠'}</Text>
        <CardView card={right} shown={shown} height={FACE} />
      </View>
      <View className={`size-[22px] items-center justify-center rounded-full ${equal ? 'bg-success' : 'bg-warning'}`}>
        <Icon color="white" icon={equal ? Check : X} size={15} strokeWidth={4} />
      </View>
      <Text className="text-center text-base leading-[20px] font-semibold text-balance text-white">{text}</Text>
    </View>
  );
}
