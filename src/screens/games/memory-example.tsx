/** A pair and two cards that are none, for the instructions of the memory game. */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { Text, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { drawTimes } from '@/exercise-ui/text/draw-each';
import type { MemoryBoardKind } from '@/games/memory-game';
import type { MemoryCard } from '@/learning/learner/game-records';
import { CardView } from './memory-card';

type Example = { first: MemoryCard; partner: MemoryCard; other: MemoryCard; pair: string; noPair: string };

const card = (face: MemoryCard['face'], numerator: number, denominator = 1, label?: string): MemoryCard => ({
  id: `${face}-${numerator}-${denominator}`,
  face,
  fraction: { numerator, denominator },
  ...(label === undefined ? {} : { label }),
});

const equivalent: Example = {
  first: card('fraction', 1, 2),
  partner: card('fraction', 2, 4),
  other: card('fraction', 1, 4),
  pair: 'Pareja: 2/4 vale lo mismo que 1/2',
  noPair: 'No son pareja: 1/4 no vale 1/2',
};

const examples: Record<MemoryBoardKind, Example> = {
  operation: {
    first: card('operation', 12, 1, '3 · 4'),
    partner: card('number', 12),
    other: card('number', 7),
    pair: 'Pareja: 3 · 4 es 12',
    noPair: 'No son pareja: 3 · 4 no es 7',
  },
  picture: {
    first: card('fraction', 1, 2),
    partner: card('picture', 2, 4),
    other: card('picture', 1, 4),
    pair: 'Pareja: 2 de 4 partes es la mitad',
    noPair: 'No son pareja: 1 de 4 no es la mitad',
  },
  equivalent,
  decimal: equivalent,
  mixed: equivalent,
};

const BACK = 42;
const FACE = 60;

export function MemoryInstructionsIllustration({ kind }: { kind: MemoryBoardKind }) {
  const { first, partner, other, pair, noPair } = examples[kind];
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
