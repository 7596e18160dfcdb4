/** A card of the memory game: the mascot on its back, a number, an operation, a fraction or a picture on its face. */
import thinkingPicture from '@assets/thinking2.webp';
import Check from 'lucide-react-native/icons/check';
import { useEffect, useRef } from 'react';
import { Image, Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Icon } from '@/app/ui/icon';
import { spokenMath } from '@/exercise-ui/text/spoken-math';
import { Silent } from '@/exercise-ui/text/spoken-picture';
import { groupedNumber } from '@/games/game-basics';
import { decimalText } from '@/games/memory-game';
import type { MemoryCard } from '@/learning/learner/game-records';
import { FittingText } from '@/platform/fitting-text';
import { useReducedMotion } from '@/platform/reduced-motion';
import { FractionPicture, GameFraction } from './game-kit';

/**
 * Draws one memory card in three conditions: covered, open or matched. The caller decides which
 * side is shown; the one thing kept here is the turning animation. The plain view picks frame and
 * content and serves the instructions as well, while the played card wraps it in a button with a
 * spoken label, a check mark and the turn. Written and spoken faces draw on the same text for
 * numbers, decimals and operations, so what is heard matches what is seen.
 */
export type CardSide = 'back' | 'open' | 'matched';

/**
 * Keyed by every side, so a new side does not compile until it has a look.
 */
const looks: Record<CardSide, string> = {
  back: 'border-night-line bg-night-raised',
  open: 'border-[#5AA2F0] bg-white',
  matched: 'border-success-line bg-[#D5F5E1]',
};

type CardProps = {
  card: MemoryCard;
  shown: CardSide;
  /**
   * Besides the size of the card it sets the mascot's picture and, below 80, the smaller variants
   * of the face.
   */
  height: number;
  /** As wide as high, unless given. */
  width?: number;
};

/** The card as it lies there, without anything to press. */
export function CardView({ card, shown, height, width = height }: CardProps) {
  // A covered card does not render its face at all, so nothing of it can shine through or be read
  // out. The mascot takes 56% of the height, 56 on a card 100 high, and stays square on a card
  // that is wider.
  return (
    <View
      className={`items-center justify-center overflow-hidden rounded-[18px] border-[3px] ${looks[shown]}`}
      style={{ width, height }}
    >
      {shown === 'back' ? (
        <Image
          fadeDuration={0}
          resizeMode="contain"
          source={thinkingPicture}
          style={{ width: height * 0.56, height: height * 0.56 }}
        />
      ) : (
        <CardFace card={card} height={height} width={width} />
      )}
    </View>
  );
}

/**
 * The width is required here, because the view above has already replaced a missing one by the
 * height.
 */
function CardFace({ card, height, width }: Required<Omit<CardProps, 'shown'>>) {
  const small = height < 80;
  switch (card.face) {
    case 'picture':
      // Below the check mark in the corner: it would hide a part.
      return <FractionPicture fraction={card.fraction} width={small ? 46 : Math.round(height * 0.6)} />;
    case 'fraction':
      return <GameFraction fraction={card.fraction} small={small} />;
    case 'decimal':
    case 'operation':
    case 'number': {
      const text = cardText(card);
      // Narrow cards and long texts come first, whatever the height: "125 + 75" has 8 characters
      // and gets the smallest size. "3 · 4" on a card 100 wide gets 26px at a height of 90 and
      // 22px at 70.
      const fontSize = width < 80 || text.length > 7 ? 'text-lg' : small ? 'text-[22px]' : 'text-[26px]';
      return (
        // Android fits a text to its whole width, a padding of its own included, and breaks it within the padding.
        <View className="w-full px-1">
          <FittingText
            className={`text-center font-extrabold text-ink ${fontSize}`}
            maxFontSizeMultiplier={1.3}
            minimumFontScale={0.6}
          >
            {text}
          </FittingText>
        </View>
      );
    }
    default:
      // A face added to the type without a case above stops compiling here.
      return card.face satisfies never;
  }
}

/**
 * An operation shows its label, since its fraction holds just the result. Without a label the
 * numerator stands for the whole number and the denominator is ignored. A decimal is worked out
 * from the fraction, even if there is a label.
 */
function cardText({ face, fraction, label }: MemoryCard): string {
  if (face === 'decimal') return decimalText(fraction);
  return label ?? groupedNumber(fraction.numerator);
}

/**
 * Says what is on the face, whichever side is up: a picture of 2/4 gives "Dibujo: 2 de 4 partes
 * coloreadas", a fraction 1/2 gives "1 sobre 2".
 */
export function spokenFace(card: MemoryCard): string {
  const { numerator, denominator } = card.fraction;
  if (card.face === 'picture') return `Dibujo: ${numerator} de ${denominator} partes coloreadas`;
  if (card.face === 'fraction') return `${numerator} sobre ${denominator}`;
  return spokenMath(cardText(card));
}

type PlayedCardProps = CardProps & {
  /** On its board, from 1. */
  place: number;
  disabled: boolean;
  onPress: () => void;
};

export function PlayedCard({ place, disabled, onPress, ...view }: PlayedCardProps) {
  const { card, shown } = view;
  // Open and matched both count as face up, so finding a pair does not turn the cards a second
  // time.
  const turn = useTurn(shown !== 'back');
  // A covered card gives away its place and nothing more; naming its face here would solve the
  // game for whoever listens.
  const spoken = shown === 'back' ? `Tarjeta ${place}, boca abajo` : spokenFace(card);
  return (
    <Pressable
      accessibilityLabel={shown === 'matched' ? `${spoken}. Pareja encontrada` : spoken}
      className="active:opacity-80"
      disabled={disabled}
      onPress={onPress}
      role="button"
    >
      <Animated.View style={turn}>
        <Silent>
          <CardView {...view} />
        </Silent>
        {shown === 'matched' && (
          <View className="absolute top-1 right-1 size-[22px] items-center justify-center rounded-full bg-success">
            <Icon color="white" icon={Check} size={15} strokeWidth={3.5} />
          </View>
        )}
      </Animated.View>
    </Pressable>
  );
}

const TURN_MS = 160;

/** What has just been turned swings open from its edge. */
function useTurn(faceUp: boolean) {
  const still = useReducedMotion();
  const width = useSharedValue(1);
  // Remembers the side of the last run, so a card does not swing when it first appears, nor when
  // just the motion setting changes.
  const before = useRef(faceUp);
  useEffect(() => {
    if (before.current === faceUp) return;
    // Noted before the motion setting is looked at. Otherwise a turn skipped under reduced motion
    // would be played later, when motion is allowed again.
    before.current = faceUp;
    if (still) return;
    // The new side is already rendered at this point. The card jumps to a tenth of its width and
    // grows back to full, in both directions: when it is turned up and when it is covered.
    width.set(0.1);
    width.set(withTiming(1, { duration: TURN_MS }));
  }, [faceUp, still, width]);
  return useAnimatedStyle(() => ({ transform: [{ scaleX: width.get() }] }));
}
