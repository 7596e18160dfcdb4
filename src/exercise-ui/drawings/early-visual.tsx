/** The pictures of the early grades: tens and units, groups and shares of objects, ruler, clocks and calendar. */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import Svg, { Circle, Ellipse, Line, Rect } from 'react-native-svg';
import type { ClockTime, EarlyVisual, ObjectPictureId } from '@/exercises/core/record/presentations';
import { containerFor } from '@/exercises/grade-2/multiplication-division/share-words';
import { weekdays } from '@/exercises/grade-2/multiplication-division/weekdays';
import { drawEach, drawTimes } from '../text/draw-each';
import { OUTLINE } from '../text/drawing-colors';
import { DrawnText } from '../text/drawn-text';
import { useShortPage } from '../text/page-width';
import { SpokenPicture } from '../text/spoken-picture';
import {
  CLOCK_CENTER,
  calendarWeeks,
  clockHandDegrees,
  clockPoint,
  earlyVisualLabel,
  rulerTicks,
  rulerX,
  sharedPerRow,
} from './early-visual-figures';
import { ObjectPicture } from './object-picture';

const TENS = '#2F8FE8';
const UNITS = '#F5C518';
const MINUTE_HAND = '#2F8FE8';
const HOUR_HAND = '#B42318';
const RULER_STRIP = '#F0504A';
const RULER_BODY = '#FFF6DD';
const PLATE_RIM = '#B9C8D8';
const PLATE_HOLLOW = '#EAF2FB';
const BOX_BORDER = '#9C6B2F';
const BOX_GROUND = '#F3DDB8';
const CALENDAR_TITLE_GROUND = '#EFF6FF';
const TODAY_RING = '#195DB5';
/**
 * Fills the circle of the marked day; today has a ring instead, and the ring wins if both fall on
 * one day.
 */
const MARKED_DAY = '#FFE7AA';

/**
 * The sentence and the drawing come from two separate switches on `kind`, here and in
 * earlyVisualLabel, so a new kind of picture needs a case in both.
 */
export function EarlyVisualView({ visual }: { visual: EarlyVisual }) {
  return (
    <SpokenPicture className="w-full items-center" label={earlyVisualLabel(visual)}>
      {drawnVisual(visual)}
    </SpokenPicture>
  );
}

function drawnVisual(visual: EarlyVisual): ReactNode {
  switch (visual.kind) {
    case 'tens-units':
      return <TensUnits {...visual} />;
    case 'groups':
      // Groups and shares use the same containers: here they are filled, while Share draws them
      // empty below the loose objects.
      return <Containers count={visual.groups} object={visual.object} perContainer={visual.perGroup} />;
    case 'share':
      return <Share {...visual} />;
    case 'ruler':
      return <Ruler {...visual} />;
    case 'clock':
      return <Clocks clocks={visual.clocks} />;
    case 'calendar':
      return <Calendar {...visual} />;
    default:
      // Fails to compile as soon as a kind has no case above.
      return visual satisfies never;
  }
}

// Tens and units

const UNIT_SIZE = 24;
/**
 * Also goes into the width of the block of units, so that the columns come out exact.
 */
const UNIT_GAP = 3.5;

/**
 * Each rod is ten squares of 12 that share their borders: 2 + 10 × 12 + 2 = 124, the height of its
 * viewBox. No units leave out the block altogether, and with it the gap beside the rods.
 */
function TensUnits({ tens, units }: { tens: number; units: number }) {
  // The more tens, the closer all stands: even 99 has its units beside its tens on a small phone.
  const many = tens > 7;
  // Up to 5 rods stand 10.5 apart, 6 or 7 stand 2.5 apart, and from 8 on they touch. Nine rods
  // then take 9 × 30 = 270.
  const rodGap = many ? 0 : tens > 5 ? 2.5 : 10.5;
  // Two columns are 2 × 27.5 - 3.5 = 51.5 wide, three are 79. With 99, the whole picture is 270 +
  // 2.5 + 51.5 = 324 wide, and nine units make five rows of 134 in all, still lower than a rod of
  // 168.
  const unitColumns = many ? 2 : 3;
  return (
    <View className="flex-row flex-wrap items-end justify-center" style={{ gap: many ? 2.5 : 10.5 }}>
      <View className="flex-row flex-wrap items-end justify-center" style={{ gap: rodGap }}>
        {drawTimes(tens, () => (
          <Svg height={168} viewBox="0 0 22 124" width={30}>
            {drawTimes(10, (square) => (
              <Rect fill={TENS} height={12} stroke={OUTLINE} strokeWidth={1.5} width={18} x={2} y={2 + 12 * square} />
            ))}
          </Svg>
        ))}
      </View>
      {units > 0 ? (
        <View
          className="flex-row flex-wrap"
          style={{ gap: UNIT_GAP, maxWidth: unitColumns * (UNIT_SIZE + UNIT_GAP) - UNIT_GAP }}
        >
          {drawTimes(units, () => (
            <Svg height={UNIT_SIZE} viewBox="0 0 18 18" width={UNIT_SIZE}>
              <Rect fill={UNITS} height={16} stroke={OUTLINE} strokeWidth={1.5} width={16} x={1} y={1} />
            </Svg>
          ))}
        </View>
      ) : null}
    </View>
  );
}

// Groups and shares

const SHARED_GAP = 3.5;
/**
 * The width that the loose objects may fill, from which the longest row is worked out.
 */
const SHARED_WIDTH = 300;

function Share({ total, plates, object }: Extract<EarlyVisual, { kind: 'share' }>) {
  const size = useShortPage() ? 29 : 36;
  // Objects of 36 allow 300 / 39.5, so 7 in a row; the smaller ones of 29 allow 9. If 21 objects
  // go to 3 plates, a row of 7 would be just one share, and sharedPerRow makes it 6.
  const perRow = sharedPerRow({ total, plates, most: Math.floor(SHARED_WIDTH / (size + SHARED_GAP)) });
  // The maximum width counts one gap more than a row has: seven objects need 273 and get 276.5,
  // too little for an eighth.
  return (
    <View className="items-center gap-3">
      <View
        className="flex-row flex-wrap justify-center"
        style={{ gap: SHARED_GAP, maxWidth: perRow * (size + SHARED_GAP) }}
      >
        {drawTimes(total, () => (
          <ObjectPicture object={object} size={size} />
        ))}
      </View>
      <Containers count={plates} object={object} perContainer={0} />
    </View>
  );
}

const CONTAINER_WIDTH = 112;
/** Empty ones on a short phone: three share a row. */
const SMALL_CONTAINER_WIDTH = 98;

type ContainersProps = { object: ObjectPictureId; count: number; perContainer: number };

/**
 * Draws `count` equal plates or boxes, depending on the object. With `perContainer` 0 they stay
 * empty, as a share needs them.
 */
function Containers({ object, count, perContainer }: ContainersProps) {
  const Container = containerFor(object).kind === 'plate' ? Plate : Box;
  // Only empty ones may shrink: three objects of 32 take 96, which fits the 104 inside a
  // full-sized plate but not the 90 inside a small one.
  const small = useShortPage() && perContainer === 0;
  // Four stand two by two, also where there is room for three.
  const maxWidth = count === 4 ? 2.5 * CONTAINER_WIDTH : undefined;
  // For four the limit is 2.5 × 112 = 280: two fit side by side, but three do not, even small ones
  // at 3 × 98 = 294. Other counts wrap where the page ends.
  return (
    <View className="flex-row flex-wrap justify-center gap-2" style={{ maxWidth }}>
      {drawTimes(count, () => (
        <Container count={perContainer} object={object} small={small} />
      ))}
    </View>
  );
}

type ContainerProps = { object: ObjectPictureId; count: number; small: boolean };
/** How far the objects on a plate reach over it. */
const PLATE_OVERLAP = 16;

/**
 * The negative margin pulls the plate up under the lowest row, and the z-index keeps the objects
 * in front of it. An empty plate reserves just the height of the overlap, so the two cancel out
 * and no blank space stays above it.
 */
function Plate({ object, count, small }: ContainerProps) {
  const width = small ? SMALL_CONTAINER_WIDTH : CONTAINER_WIDTH;
  return (
    <View className="items-center" style={{ width }}>
      {/* Piled up from the plate: the fullest row lies below. */}
      <View
        className="z-10 flex-row flex-wrap-reverse content-start justify-center gap-0.5"
        style={{ width: width - 8, minHeight: count > 0 ? 56 : PLATE_OVERLAP, marginBottom: -PLATE_OVERLAP }}
      >
        {drawTimes(count, () => (
          <ObjectPicture object={object} size={32} />
        ))}
      </View>
      <Svg height={30} viewBox="0 0 96 26" width={width}>
        <Ellipse cx={48} cy={13} fill="#FFFFFF" rx={45} ry={11} stroke={OUTLINE} strokeWidth={2.5} />
        <Ellipse cx={48} cy={13} fill={PLATE_HOLLOW} rx={30} ry={6} stroke={PLATE_RIM} strokeWidth={1.5} />
      </Svg>
    </View>
  );
}

/**
 * Padding and border take 9 on each side, which leaves 112 - 18 = 94 inside: room for three
 * objects of 30 and their small gaps. More rows make the box taller, since only its minimum height
 * is set.
 */
function Box({ object, count, small }: ContainerProps) {
  return (
    <View
      className="flex-row flex-wrap content-center items-center justify-center gap-0.5"
      style={{
        width: small ? SMALL_CONTAINER_WIDTH : CONTAINER_WIDTH,
        minHeight: small ? 42 : 64,
        padding: 6,
        borderRadius: 10.5,
        borderWidth: 3,
        borderColor: BOX_BORDER,
        backgroundColor: BOX_GROUND,
      }}
    >
      {drawTimes(count, () => (
        <ObjectPicture object={object} size={30} />
      ))}
    </View>
  );
}

// Ruler

function Ruler({ start, end }: { start: number; end: number }) {
  const outline = { stroke: OUTLINE, strokeWidth: 2 };
  // All positions are in units of the viewBox, 28 to a centimetre from x = 12. A line from 3 to 8
  // runs from 96 to 236, so it lies exactly over the ticks of those numbers. The ruler ends at 10,
  // at x = 292; `start` and `end` have to stay within 0 and 10.
  return (
    <Svg height={96} viewBox="0 0 318 96" width="100%">
      <Rect fill={RULER_STRIP} height={18} rx={3} width={292} x={6} y={4} {...outline} />
      <Line stroke={OUTLINE} strokeWidth={4} x1={rulerX(start)} x2={rulerX(end)} y1={13} y2={13} />
      <Rect fill={RULER_BODY} height={50} rx={6} width={308} x={2} y={36} {...outline} />
      {rulerTicks.map(({ x, length, width }) => (
        <Line key={x} stroke={OUTLINE} strokeWidth={width} x1={x} x2={x} y1={36} y2={36 + length} />
      ))}
      {drawTimes(11, (centimetre) => (
        <DrawnText color={OUTLINE} fontSize={13} x={rulerX(centimetre)} y={76}>
          {centimetre}
        </DrawnText>
      ))}
    </Svg>
  );
}

// Clocks

function Clocks({ clocks }: { clocks: readonly ClockTime[] }) {
  const [only, another] = clocks;
  const short = useShortPage();
  // A single clock is larger and has no caption. Otherwise the order of the list matters: the
  // first clock is "Antes" and whatever follows is "Después".
  if (only && !another) return <Clock size={short ? 140 : 170} time={only} />;
  return (
    <View className="flex-row flex-wrap justify-center" style={{ gap: 14 }}>
      {drawEach(clocks, (time, index) => (
        <View className="items-center gap-1">
          <Text className="text-base font-bold text-ink">{index === 0 ? 'Antes' : 'Después'}</Text>
          <Clock size={short ? 122 : 140} time={time} />
        </View>
      ))}
    </View>
  );
}

/**
 * Everything is placed in a box of 120 by 120, so `size` scales the whole clock and no other
 * number depends on it.
 */
function Clock({ time, size = 150 }: { time: ClockTime; size?: number }) {
  // SVG paints in the order of the elements. The hands come after the face, and the hour hand
  // after the minute hand; at 12:00 the minute hand still shows beyond it, being 30 long against
  // 20. The disc comes last and covers the joint.
  const degrees = clockHandDegrees(time);
  return (
    <Svg height={size} viewBox="0 0 120 120" width={size}>
      <Circle cx={CLOCK_CENTER} cy={CLOCK_CENTER} fill="#FFFFFF" r={56} stroke={OUTLINE} strokeWidth={4} />
      {drawTimes(60, (minute) => {
        // Every fifth mark is longer and thicker and points at a numeral. All marks end at 52,
        // short of the rim, whose inner edge is at 54.
        const atFive = minute % 5 === 0;
        return (
          <ClockLine color={OUTLINE} degrees={minute * 6} from={atFive ? 46 : 49} to={52} width={atFive ? 2 : 1} />
        );
      })}
      {drawTimes(12, (index) => {
        // Index 0 is the 1, at 30 degrees, and index 11 is the 12, at 360 degrees, the top again.
        // A radius of 37 lies between the tip of the minute hand at 30 and the marks, which start
        // at 46.
        const { x, y } = clockPoint(37, (index + 1) * 30);
        return (
          <DrawnText color={OUTLINE} fontSize={11} x={x} y={y + 4}>
            {index + 1}
          </DrawnText>
        );
      })}
      <ClockLine color={MINUTE_HAND} degrees={degrees.minute} from={0} to={30} width={4} />
      <ClockLine color={HOUR_HAND} degrees={degrees.hour} from={0} to={20} width={6} />
      <Circle cx={CLOCK_CENTER} cy={CLOCK_CENTER} fill={OUTLINE} r={4} />
    </Svg>
  );
}

/**
 * `from` and `to` are distances from the centre of the clock, along the direction of `degrees`.
 */
type ClockLineProps = { degrees: number; from: number; to: number; width: number; color: string };

/**
 * Serves both marks and hands. A line that starts at the centre is a hand and gets round ends;
 * marks have flat ends, because round ones would make them longer than `from` and `to` say.
 */
function ClockLine({ degrees, from, to, width, color }: ClockLineProps) {
  const start = clockPoint(from, degrees);
  const end = clockPoint(to, degrees);
  return (
    <Line
      stroke={color}
      strokeLinecap={from === 0 ? 'round' : 'butt'}
      strokeWidth={width}
      x1={start.x}
      x2={end.x}
      y1={start.y}
      y2={end.y}
    />
  );
}

// Calendar

/** Seven days share a line, and each keeps its circle. */
const LARGEST_DAYS = 1.2;

type CalendarProps = Omit<Extract<EarlyVisual, { kind: 'calendar' }>, 'kind'>;

/**
 * Days outside the month are empty cells that keep their share of the width, so each date stays
 * under its weekday. The names have to start with Sunday, as the weeks of calendarWeeks do.
 * Without `today` no day gets the ring, for empty cells are sorted out before the comparison.
 */
function Calendar({ title, firstWeekday, days, today, marked }: CalendarProps) {
  const short = useShortPage();
  // On a short page each week is 3.5 lower, which saves 21 in a month of six weeks, besides the
  // tighter padding and gaps.
  const daySize = short ? 24.5 : 28;
  return (
    <View className="w-full overflow-hidden rounded-[14px] border-2 border-line bg-white">
      <Text
        className={`text-center text-lg font-extrabold text-ink ${short ? 'py-0.5' : 'py-1.5'}`}
        maxFontSizeMultiplier={LARGEST_DAYS}
        style={{ backgroundColor: CALENDAR_TITLE_GROUND }}
      >
        {title}
      </Text>
      <View className={`px-1.5 ${short ? 'gap-px py-1' : 'gap-1 py-2'}`}>
        <View className="flex-row">
          {weekdays.map((weekday) => (
            <Text
              className="flex-1 text-center text-sm font-bold text-secondary capitalize"
              key={weekday}
              maxFontSizeMultiplier={LARGEST_DAYS}
            >
              {weekday.slice(0, 3)}
            </Text>
          ))}
        </View>
        {drawEach(calendarWeeks(firstWeekday, days), (week) => (
          <View className="flex-row">
            {drawEach(week, (day) => (
              <View className="flex-1 items-center">
                {day === undefined ? null : (
                  <View
                    className="items-center justify-center rounded-full"
                    style={[
                      { width: daySize, height: daySize },
                      day === today
                        ? { borderWidth: 2, borderColor: TODAY_RING }
                        : day === marked
                          ? { backgroundColor: MARKED_DAY }
                          : null,
                    ]}
                  >
                    <Text className="text-base font-bold text-ink" maxFontSizeMultiplier={LARGEST_DAYS}>
                      {day}
                    </Text>
                  </View>
                )}
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}
