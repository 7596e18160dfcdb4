/** The pieces of the whole game: waiting to be chosen, and side by side in a bar as long as the whole. */
import Check from 'lucide-react-native/icons/check';
import { Pressable, View } from 'react-native';
import { Icon } from '@/app/ui/icon';
import { oncePerTap } from '@/app/ui/once-per-tap';
import { drawEach } from '@/exercise-ui/text/draw-each';
import { INK } from '@/exercise-ui/text/drawing-colors';
import { Silent, SpokenPicture } from '@/exercise-ui/text/spoken-picture';
import type { WholePiece } from '@/learning/learner/game-records';
import { FittingText } from '@/platform/fitting-text';
import { usePageSize } from '@/platform/page-size';
import { pressedBySpace } from '@/platform/space-key';
import { GameFraction } from './game-kit';

/** A piece has the colour of its place in the puzzle, wherever it lies. */
export const pieceColors = ['#9CCEFF', '#FFDD85', '#D3C1FF', '#A3E6C4', '#FFB9A3', '#F8BEDF'] as const;

export type ColoredPiece = WholePiece & Readonly<{ color: string }>;

type PieceTileProps = {
  piece: ColoredPiece;
  /** In the puzzle, from 1. */
  place: number;
  width: number;
  height: number;
  chosen: boolean;
  locked: boolean;
  onToggle: (id: string) => void;
};

/** Below these, in letters of the usual size, the fraction is written smaller. */
const NARROW = 56;
const LOW = 70;

export function PieceTile({ piece, place, width, height, chosen, locked, onToggle }: PieceTileProps) {
  const { id, fraction, color } = piece;
  const toggle = () => onToggle(id);
  const { fontScale } = usePageSize();
  const small = width < NARROW * fontScale || height < LOW * fontScale;
  return (
    <Pressable
      accessibilityLabel={`Pieza ${place}: ${fraction.numerator} sobre ${fraction.denominator}`}
      aria-checked={chosen}
      className={`items-center justify-center rounded-[18px] border-[3px] ${chosen ? 'border-[#E6DCFF]' : 'border-night-line bg-night-raised'} ${locked ? '' : 'active:scale-97 active:opacity-84'}`}
      disabled={locked}
      onPress={oncePerTap(toggle)}
      role="checkbox"
      style={{ width, height, ...(chosen && { backgroundColor: color }) }}
      {...(!locked && pressedBySpace(toggle))}
    >
      <Silent>
        <GameFraction color={chosen ? INK : '#FFFFFF'} fraction={fraction} small={small} />
      </Silent>
      {/* Over the corners, where the marks hide no digit. */}
      {chosen ? (
        <View className="absolute -top-3 -right-2 size-[22px] items-center justify-center rounded-full bg-ink">
          <Icon color="white" icon={Check} size={15} strokeWidth={3.5} />
        </View>
      ) : (
        <View className="absolute -top-1.5 -left-1 size-[12px] rounded-full" style={{ backgroundColor: color }} />
      )}
    </Pressable>
  );
}

type PieceBarProps = {
  pieces: readonly ColoredPiece[];
  denominator: number;
  /** It holds what has found no room in the whole. */
  outside?: boolean;
};

export function PieceBar({ pieces, denominator, outside = false }: PieceBarProps) {
  const spoken = pieces.map(({ fraction }) => `${fraction.numerator} sobre ${fraction.denominator}`).join(' más ');
  return (
    <SpokenPicture
      className={`w-full flex-row overflow-hidden rounded-[12px] border-2 ${outside ? 'h-[36px] border-night-line bg-night' : 'h-[50px] border-white bg-[#E4EEF7]'}`}
      label={spoken || 'Un entero vacío'}
    >
      {drawEach(pieces, ({ units, fraction: { numerator, denominator: parts }, color }, index) => (
        <View
          className={`items-center justify-center border-ink ${index > 0 ? 'border-l-2' : ''}`}
          style={{ width: `${(units / denominator) * 100}%`, backgroundColor: color }}
        >
          <FittingText
            className="w-full text-center text-lg font-extrabold text-ink"
            maxFontSizeMultiplier={1.3}
            minimumFontScale={0.6}
          >
            {`${numerator}/${parts}`}
          </FittingText>
        </View>
      ))}
    </SpokenPicture>
  );
}
