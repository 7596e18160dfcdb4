/** Counters in equal groups, as boxes, as the segments of a bar or loose; some groups highlighted, some still hidden. */
import { Text, View } from 'react-native';
import type { GroupedSetVisual } from '@/exercises/core/record/presentations';
import { drawEach, drawTimes } from '../text/draw-each';
import { SpokenPicture } from '../text/spoken-picture';
import { countersPerRow, type GroupState, groupedSetLabel, groupStates } from './grouped-set';

/**
 * Turns a grouped set into a row of group frames. `groupStates` settles the state of each group,
 * `counters` draws what goes inside from that state, and the layout decides the frame around it:
 * bordered boxes, segments of one bar, or bare cells. The row width is worked out once, from the
 * box width, and serves the three layouts alike. The spoken label comes from the same visual, so
 * picture and words follow the same counts.
 */
type GroupedSetVisualProps = {
  visual: GroupedSetVisual;
  compact?: boolean | undefined;
  /** Darker counters in the groups that are not highlighted. */
  emphasizeNeutralDots?: boolean | undefined;
};

const HIGHLIGHTED_GROUND = '#D9EBFF';
const NEUTRAL_COUNTER = '#AFC3D6';
const EMPHASIZED_COUNTER = '#6B89A8';
/**
 * A counter and its gap take 15.75 together. Both numbers also enter the capacity and the row
 * width below, so a counter resized in its style alone would no longer fit the rows worked out for
 * it.
 */
const COUNTER = 12.25;
const COUNTER_GAP = 3.5;
/** Padding and border of a group box, both sides together. */
const BOX_INSET = 18;

export function GroupedSetVisualView({ visual, compact = false, emphasizeNeutralDots = false }: GroupedSetVisualProps) {
  const { itemsPerGroup, layout = 'groups' } = visual;
  const states = groupStates(visual);
  const boxWidth = compact ? 58 : itemsPerGroup > 4 ? 104 : 72;
  // The last counter in a row needs no gap after it, hence the added `COUNTER_GAP`. A box of 104
  // gives 89.5 / 15.75, so 5 counters; one of 72 gives 3 and a compact one of 58 gives 2.
  const capacity = Math.floor((boxWidth - BOX_INSET + COUNTER_GAP) / (COUNTER + COUNTER_GAP));
  // Six counters with room for 5 need two rows, so they stand 3 and 3 instead of 5 and 1.
  const perRow = countersPerRow(itemsPerGroup, capacity);
  // A hair wider than the row, so that rounding never breaks it.
  const rowWidth = perRow * (COUNTER + COUNTER_GAP) - COUNTER_GAP + 1;
  const counters = (state: GroupState) =>
    state === 'hidden' ? (
      <Text className="text-4xl font-extrabold text-muted">?</Text>
    ) : (
      <View className="flex-row flex-wrap justify-center" style={{ gap: COUNTER_GAP, maxWidth: rowWidth }}>
        {drawTimes(itemsPerGroup, () => (
          <View
            className={state === 'highlighted' ? 'bg-brand' : ''}
            style={[counter, state === 'highlighted' ? null : neutralCounter(emphasizeNeutralDots)]}
          />
        ))}
      </View>
    );
  const minHeight = compact ? 42 : 56;
  return (
    <SpokenPicture
      className={`w-full max-w-[350px] items-center self-center rounded-card bg-brand-soft ${compact ? 'p-2' : 'p-3'}`}
      label={groupedSetLabel(visual)}
    >
      {layout === 'groups' ? (
        <View className="flex-row flex-wrap justify-center" style={{ gap: compact ? 5.25 : 7 }}>
          {drawEach(states, (state) => (
            <View
              className={`rounded-[12px] border-2 ${content} ${state === 'highlighted' ? 'border-brand' : 'border-interactive'}`}
              style={[ground(state), { minHeight, width: boxWidth }]}
            >
              {counters(state)}
            </View>
          ))}
        </View>
      ) : layout === 'bar' ? (
        // The frame's ground shows between the segments.
        <View className="w-full flex-row overflow-hidden rounded-[12px] border-2 border-ink bg-ink" style={{ gap: 2 }}>
          {drawEach(states, (state) => (
            <View className={`min-w-0 flex-1 ${content}`} style={[ground(state), { minHeight }]}>
              {counters(state)}
            </View>
          ))}
        </View>
      ) : (
        <View className="flex-row flex-wrap justify-center" style={{ width: compact ? 150 : 180 }}>
          {drawEach(states, (state) => (
            <View
              className="items-center justify-center"
              style={{ width: compact ? 24.5 : 31.5, height: compact ? 24.5 : 31.5 }}
            >
              {counters(state)}
            </View>
          ))}
        </View>
      )}
    </SpokenPicture>
  );
}

const content = 'items-center justify-center p-2';

/**
 * Hidden and neutral groups share the white ground; the question mark tells them apart. The bar
 * needs a ground on every segment, or its dark frame would show through.
 */
function ground(state: GroupState) {
  return { backgroundColor: state === 'highlighted' ? HIGHLIGHTED_GROUND : '#FFFFFF' };
}

const counter = { width: COUNTER, height: COUNTER, borderRadius: COUNTER / 2 } as const;

function neutralCounter(emphasized: boolean) {
  return { backgroundColor: emphasized ? EMPHASIZED_COUNTER : NEUTRAL_COUNTER };
}
