/** Numbers to be put in order by tapping them, smallest first, and the right order as an explanation shows it. */
import { Pressable, Text, View } from 'react-native';
import { formatNumber } from '@/exercises/core/numbers/number-format';
import { FittingText } from '@/platform/fitting-text';
import { usePageSize } from '@/platform/page-size';
import { say } from '@/platform/screen-reader';
import { drawEach } from '../text/draw-each';
import { SpokenPicture } from '../text/spoken-picture';
import type { AnswerInputProps } from './answer-input';
import {
  aroundDigit,
  firstDifferentDigit,
  orderSlots,
  orderWord,
  type SlotState,
  slotLabel,
  slotStates,
  withNumberPlaced,
  withSlot,
} from './number-order';

/**
 * revealSolution is needed on top of the usual props because the slots themselves may then show
 * the right order instead of the answer.
 */
type NumberOrderInputProps = AnswerInputProps<'number-order'> & { revealSolution: boolean };

/**
 * An empty and a filled slot share one look, as the number tells them apart; only the active slot,
 * which the next tap fills, stands out before checking.
 */
const slotLooks: Record<SlotState, { frame: string; number: string }> = {
  empty: { frame: 'border-[#C9D8E8] bg-white', number: 'text-ink' },
  active: { frame: 'border-brand bg-brand-soft', number: 'text-ink' },
  filled: { frame: 'border-[#C9D8E8] bg-white', number: 'text-ink' },
  correct: { frame: 'border-[#16834A] bg-success-soft', number: 'text-success' },
  incorrect: { frame: 'border-[#C9463D] bg-danger-soft', number: 'text-danger' },
};

/**
 * Used for a tile and for the invisible one that keeps its place, so both take up the same room.
 */
const tile = 'min-h-[49px] justify-center rounded-control border-2 border-[#C8D5E1] bg-white px-4';
const LARGEST_WORDS = 1.15;
const LARGEST_DIGITS = 1.3;
/**
 * Digits of equal width keep the places of right-aligned numbers under one another, which makes
 * them easier to compare.
 */
const tabular = { fontVariant: ['tabular-nums'] as 'tabular-nums'[] };

/**
 * Numbers are recognised by value alone, in the lookups and as React keys, so those of one
 * exercise must differ from each other.
 */
export function NumberOrderInput({ exercise, value, disabled, revealSolution, onChange }: NumberOrderInputProps) {
  // Worked out anew from the response at each render: one entry per number, null where nothing was
  // placed. Nothing is stored here.
  const slots = orderSlots(exercise, { response: value, revealSolution });
  // Before checking, these mark the next slot to fill; once the input is disabled with all slots
  // full, they mark each number right or wrong.
  const states = slotStates(exercise, slots, disabled);
  // Grows with the words beside the slots and stops at the same limit: 52 at normal size, 59.8 at
  // most.
  const wordWidth = 52 * Math.min(LARGEST_WORDS, usePageSize().fontScale);
  // Compares identity, not content: withNumberPlaced returns the very same array when no slot is
  // free, and then no change is reported.
  const change = (next: typeof slots) => next !== slots && onChange({ type: 'number-order', slots: next });
  // Fills the first empty slot and speaks the result. With 4215 in the first of three slots, a tap
  // on 4512 says "Casilla 2, 4512".
  const place = (number: number) => {
    const next = withNumberPlaced(slots, number);
    say(slotLabel(next, next.indexOf(number), 'filled'));
    change(next);
  };
  // Empties one slot and leaves the others where they are, so a gap may open in the middle. The
  // next tapped number goes into the first such gap.
  const takeBack = (index: number) => {
    const next = withSlot(slots, index, null);
    say(slotLabel(next, index, 'empty'));
    change(next);
  };
  // Once disabled, the tiles and the help text go and only the slots remain, which can no longer
  // be pressed.
  return (
    <View className="gap-5">
      <View className="gap-2">
        {drawEach(slots, (number, index) => {
          // There is a state for each slot; the fallback only satisfies the type of an indexed
          // read.
          const state = states[index] ?? 'empty';
          // Undefined for the slots between the ends. Their text keeps its fixed width all the
          // same, so that all boxes start at the same edge.
          const word = orderWord(index, slots.length);
          // The word is hidden from screen readers because the label of the box already contains
          // it. An empty box cannot be pressed, as it has no number to give back.
          return (
            <View className="flex-row items-center gap-3">
              <Text
                aria-hidden
                className="text-right text-sm font-extrabold text-muted uppercase"
                maxFontSizeMultiplier={LARGEST_WORDS}
                style={{ width: wordWidth }}
              >
                {word}
              </Text>
              <Pressable
                accessibilityHint={!disabled && number !== null ? 'Devuelve el número' : undefined}
                accessibilityLabel={slotLabel(slots, index, state)}
                className={`min-h-[56px] min-w-0 flex-1 justify-center rounded-[16px] border-2 px-5 ${slotLooks[state].frame}`}
                disabled={disabled || number === null}
                onPress={() => takeBack(index)}
                role="button"
              >
                {number === null ? null : (
                  <FittingText
                    className={`text-right text-[28px] leading-[34px] font-extrabold ${slotLooks[state].number}`}
                    maxFontSizeMultiplier={LARGEST_DIGITS}
                    minimumFontScale={0.7}
                    style={tabular}
                  >
                    {formatNumber(number)}
                  </FittingText>
                )}
              </Pressable>
            </View>
          );
        })}
      </View>
      {disabled ? null : (
        <View className="gap-3">
          <View className="flex-row flex-wrap justify-center gap-3">
            {exercise.numbers.map((number) =>
              slots.includes(number) ? (
                // Its place stays empty: the other numbers must not slip away from under a quick finger.
                <View aria-hidden className={`${tile} opacity-0`} key={number}>
                  <TileNumber number={number} />
                </View>
              ) : (
                <Pressable
                  accessibilityLabel={`Número ${number}. Toca para colocarlo en la siguiente casilla.`}
                  className={`${tile} active:scale-95`}
                  key={number}
                  onPress={() => place(number)}
                  role="button"
                >
                  <TileNumber number={number} />
                </Pressable>
              ),
            )}
          </View>
          <Text className="text-center text-sm font-semibold text-muted">
            Toca los números del menor al mayor. Toca una casilla para devolver su número.
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Also drawn inside the invisible placeholder, where the number gives the empty place the width of
 * the tile that left it.
 */
function TileNumber({ number }: { number: number }) {
  return (
    <FittingText
      className="text-xl font-extrabold text-ink"
      maxFontSizeMultiplier={LARGEST_DIGITS}
      minimumFontScale={0.6}
      style={tabular}
    >
      {formatNumber(number)}
    </FittingText>
  );
}

/** The right order, one number a line, with the digit that decides it marked. */
export function NumberOrderSolution({ order }: { order: readonly number[] }) {
  // Undefined when the numbers differ in length or not at all; then no digit is marked. For 4215,
  // 4512, 4521 it is 1, the hundreds.
  const deciding = firstDifferentDigit(order);
  // The label gives the numbers whole and without group spaces, since each one is cut into pieces
  // on screen.
  return (
    <SpokenPicture className="self-start" label={order.join(', ')}>
      {order.map((number) => {
        // Without a deciding digit the whole number goes into the first piece and the other two
        // stay empty. With position 1, 4215 is cut into "4 ", "2" and "15".
        const [before, digit, after] =
          deciding === undefined ? [formatNumber(number), '', ''] : aroundDigit(number, deciding);
        return (
          <Text
            className="text-right text-[22px] leading-[28px] font-extrabold text-success"
            key={number}
            style={tabular}
          >
            {before}
            <Text className="text-brand underline">{digit}</Text>
            {after}
          </Text>
        );
      })}
    </SpokenPicture>
  );
}
