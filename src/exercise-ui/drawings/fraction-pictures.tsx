/**
 * A shape or a set in equal parts, some of them coloured. With `onToggle` the same picture takes taps, and the caller
 * keeps the selection.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { counted } from '@/exercises/core/numbers/number-format';
import { visualTotal } from '@/exercises/core/record/exercise-evaluation';
import type { PartitionVisual } from '@/exercises/core/record/presentations';
import { usePageSize } from '@/platform/page-size';
import { type PressPoint, pressPoint } from '@/platform/press-point';
import { drawnCheckbox, drawnGroup } from '@/platform/press-without-touch';
import { say } from '@/platform/screen-reader';
import { pressedBySpace } from '@/platform/space-key';
import { useThemeColor } from '@/platform/theme-color';
import { drawEach, drawTimes } from '../text/draw-each';
import { INK } from '../text/drawing-colors';
import type { FractionTone } from '../text/fraction-notation';
import { SpokenPicture } from '../text/spoken-picture';
import {
  COUNTER_GAP,
  COUNTER_SIZE,
  circlePartAtPoint,
  DISC,
  fractionSetRowSizes,
  SMALL_COUNTER_SIZE,
  sectorPath,
} from './fraction-picture-geometry';

/** "low" is the default size on a short phone; of the least, four stand side by side on the narrowest. */
export type FractionVisualSize = 'default' | 'low' | 'compact' | 'small' | 'least';

type FractionVisualProps = {
  visual: PartitionVisual;
  /** The coloured parts; the visual's own when absent. */
  selectedPartIndexes?: readonly number[] | undefined;
  /** Receives the part that was tapped. */
  onToggle?: ((partIndex: number) => void) | undefined;
  presentation?: FractionVisualSize | undefined;
  selectionTone?: FractionTone | undefined;
};

/**
 * Narrows the visual to one kind, so each picture can read the fields of that kind without a
 * check. `selected` is already settled by `FractionVisualView`, and the defaults are filled in.
 */
type PictureProps<Kind extends PartitionVisual['kind']> = {
  visual: Extract<PartitionVisual, { kind: Kind }>;
  selected: readonly number[];
  onToggle: ((partIndex: number) => void) | undefined;
  presentation: FractionVisualSize;
  tone: FractionTone;
};

const UNCOLOURED = '#EEF4FA';
const coloured: Record<FractionTone, string> = { default: '#3F8FE5', correct: '#16834A', incorrect: '#C9463D' };
/**
 * Names of theme colours, looked up with `useThemeColor` for the rim of a coloured counter; the
 * fills above are fixed values.
 */
const ringRoles = { default: 'brand', correct: 'success', incorrect: 'danger' } as const;

/**
 * The side of the circle's box and of the square. Touches are measured against the same number, so
 * the drawing and the hit test cannot drift apart.
 */
const discSizes: Record<FractionVisualSize, number> = { least: 60, small: 84, compact: 132, low: 168, default: 230 };
/**
 * The two larger sizes fill the width they are given up to 330; the three smaller ones are fixed.
 */
const rectangleSizes = {
  least: { width: 60, height: 42 },
  small: { width: 96, height: 42 },
  compact: { width: 144, height: 70 },
  low: { width: '100%', maxWidth: 330, height: 98 },
  default: { width: '100%', maxWidth: 330, height: 126 },
} as const;

export function FractionVisualView({
  visual,
  selectedPartIndexes,
  onToggle,
  presentation = 'default',
  selectionTone: tone = 'default',
}: FractionVisualProps) {
  // Only an absent selection falls back to the visual's own parts. An empty list means that
  // nothing is coloured, which is what a learner who clears every part should see.
  const shared = { selected: selectedPartIndexes ?? visual.highlightedPartIndexes, onToggle, presentation, tone };
  switch (visual.kind) {
    case 'circle':
      return <CircleVisual visual={visual} {...shared} />;
    case 'set':
      return <SetVisual visual={visual} {...shared} />;
    case 'square':
    case 'rectangle':
      return <GridVisual visual={visual} {...shared} />;
    default:
      return visual satisfies never;
  }
}

function CircleVisual({ visual: { totalParts }, selected, onToggle, presentation, tone }: PictureProps<'circle'>) {
  const size = discSizes[presentation];
  // A ref, because remembering where the press began must not cause a new render.
  const pressedAt = useRef<PressPoint>(undefined);
  // The same drawing serves the still picture and the one that takes taps. The outline comes after
  // the sectors, so that it lies over their borders.
  const disc = (
    <>
      <Svg height={size} viewBox="0 0 100 100" width={size}>
        {drawTimes(totalParts, (part) => (
          <Path
            d={sectorPath(part, totalParts)}
            fill={selected.includes(part) ? coloured[tone] : UNCOLOURED}
            stroke={INK}
            strokeLinejoin="round"
            strokeWidth={1.4}
            {...(onToggle
              ? drawnCheckbox({
                  label: `Parte ${part + 1} de ${totalParts}`,
                  checked: selected.includes(part),
                  onPress: () => onToggle(part),
                })
              : {})}
          />
        ))}
        <Circle cx={DISC.center} cy={DISC.center} fill="none" r={DISC.radius} stroke={INK} strokeWidth={2} />
      </Svg>
      {/* Keeps touches from the parts. With `pointerEvents`, who explores the page with a finger would not find the circle. */}
      <View className="absolute inset-0" collapsable={false} />
    </>
  );
  // The pressable box is exactly as large as the drawing, which lets a point inside it go to
  // `circlePartAtPoint` without conversion.
  const box = { width: size, height: size, alignSelf: 'center' } as const;
  if (!onToggle) {
    return (
      <SpokenPicture style={box} label={partsLabel(totalParts, selected.length, 'partes')}>
        {disc}
      </SpokenPicture>
    );
  }
  // Turns the place of a press into a sector. In a circle of 230 with four parts, a tap at 160,
  // 160 lies 45 to the right of the centre and 45 below it, an angle of 135 degrees, and so falls
  // in part 1. A tap in a corner of the box, outside the disc, changes nothing.
  const toggle = (event: GestureResponderEvent) => {
    // The end of the press may come without a place; the one kept when it began stands in for it.
    const point = pressPoint(event) ?? pressedAt.current;
    // Forgotten at once, or a later press without a place would toggle the part touched before.
    pressedAt.current = undefined;
    // The press of a phone's screen reader has no place.
    if (!point) say('Elige la parte en el menú de acciones');
    // Without a point this stays undefined, and the spoken hint is all that happens.
    const part = point && circlePartAtPoint(point.x, point.y, size, totalParts);
    if (part !== undefined) onToggle(part);
  };
  // Screen reader users choose a part from a menu of actions, one for each part. Their names count
  // from 1, and the handler below reads the number back, so the name and its pattern have to
  // change together.
  return (
    <Pressable
      accessibilityActions={Array.from({ length: totalParts }, (_, part) => ({
        name: `circle-action-${part + 1}`,
        label: `${selected.includes(part) ? 'Quitar selección de' : 'Seleccionar'} la parte ${part + 1}`,
      }))}
      accessibilityHint="Toca una parte para cambiar su color"
      accessibilityLabel={`Círculo dividido en ${totalParts} partes; ${selected.length} seleccionadas`}
      accessibilityRole="imagebutton"
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        // "circle-action-3" gives part 2. A name that does not match gives NaN.
        const part = Number(/^circle-action-(\d+)$/.exec(actionName)?.[1]) - 1;
        // Written as a negation so that NaN is turned away too: every comparison with it is false,
        // and `part < 0 || part >= totalParts` would let it through.
        if (!(part >= 0 && part < totalParts)) return;
        // `selected` still holds the state before the toggle, so a selected part is announced as
        // no longer selected.
        say(`Parte ${part + 1} ${selected.includes(part) ? 'sin seleccionar' : 'seleccionada'}`);
        onToggle(part);
      }}
      onPress={toggle}
      onPressIn={(event) => {
        // Overwritten at the start of each press, even with undefined, so it never keeps the place
        // of an earlier one.
        pressedAt.current = pressPoint(event);
      }}
      style={box}
      {...drawnGroup}
    >
      {disc}
    </Pressable>
  );
}

function GridVisual({ visual, selected, onToggle, presentation, tone }: PictureProps<'square' | 'rectangle'>) {
  const { kind, rows, columns } = visual;
  const total = visualTotal(visual);
  const side = discSizes[presentation];
  // A square has the side of the circle at the same size name, so the two shapes can be exchanged
  // without moving the page.
  const frame = kind === 'square' ? { width: side, height: side } : rectangleSizes[presentation];
  // The frame's ground shows between the cells: that keeps all of them equal, lines included.
  return (
    <SpokenPicture
      className="self-center overflow-hidden border-2 border-ink bg-ink"
      style={[frame, { borderRadius: 7, gap: 2 }]}
      label={onToggle ? undefined : partsLabel(total, selected.length, 'partes')}
    >
      {drawTimes(rows, (row) => (
        <View className="flex-1 flex-row" style={{ gap: 2 }}>
          {drawTimes(columns, (column) => {
            // Parts are numbered row by row from the top left: with four columns, column 2 of row
            // 1 is part 6. The indexes in `selected` follow this order.
            const part = row * columns + column;
            const isColoured = selected.includes(part);
            return (
              <Part
                isColoured={isColoured}
                label={`Parte ${part + 1} de ${total}`}
                onPress={onToggle && (() => onToggle(part))}
                style={{ flex: 1, backgroundColor: isColoured ? coloured[tone] : UNCOLOURED }}
              />
            );
          })}
        </View>
      ))}
    </SpokenPicture>
  );
}

const SET_MAX_WIDTH = 330;
/**
 * Used for the padding of the card and, in the first guess of its width, for the margin of the
 * page as well.
 */
const SET_PADDING = 16;

function SetVisual({ visual: { totalItems }, selected, onToggle, presentation, tone }: PictureProps<'set'>) {
  const windowWidth = usePageSize().width;
  // Undefined until the first layout, and that is also what keeps the card invisible.
  const [cardWidth, setCardWidth] = useState<number>();
  const ring = useThemeColor(ringRoles[tone]);
  // Before the layout the card is guessed: on a page 390 wide it would be 330, which leaves 298
  // for counters. Once measured, only the card's own padding is taken off.
  const width = (cardWidth ?? Math.min(SET_MAX_WIDTH, windowWidth - 2 * SET_PADDING)) - 2 * SET_PADDING;
  // A card narrower than its padding would give a negative width; zero still leaves one counter
  // per row.
  const rows = fractionSetRowSizes(totalItems, Math.max(0, width));
  // A third row would push the answer below the edge of a low page.
  const small = presentation === 'compact' && rows.length > 2;
  const rowSizes = small ? fractionSetRowSizes(totalItems, width, SMALL_COUNTER_SIZE + COUNTER_GAP) : rows;
  const size = small ? SMALL_COUNTER_SIZE : COUNTER_SIZE;
  // Half the size as radius makes the counter round at either size.
  const counter = { width: size, height: size, borderRadius: size / 2, borderWidth: 3 };
  return (
    <SpokenPicture
      className="w-full items-center self-center rounded-card bg-brand-soft"
      // Else a phone moves the rows to another view once this one is seen, and may lose them.
      collapsable={false}
      onLayout={({ nativeEvent }) => setCardWidth(nativeEvent.layout.width)}
      // Unseen until its width is known, so that the rows never jump.
      style={{
        maxWidth: SET_MAX_WIDTH,
        padding: SET_PADDING,
        gap: COUNTER_GAP,
        opacity: cardWidth === undefined ? 0 : 1,
      }}
      label={onToggle ? undefined : partsLabel(totalItems, selected.length, 'objetos')}
    >
      {drawEach(rowSizes, (items, row) => {
        // The number of items in the rows above. With rows of 4, 4 and 3 the last row starts at
        // item 8, so its third counter is item 10. Numbering thus runs on when the rows are split
        // differently, and a selection keeps its meaning.
        const first = rowSizes.slice(0, row).reduce((sum, before) => sum + before, 0);
        return (
          <View className="flex-row" style={{ gap: COUNTER_GAP }}>
            {drawTimes(items, (place) => {
              const item = first + place;
              const isColoured = selected.includes(item);
              return (
                <Part
                  className={isColoured ? '' : 'border-secondary bg-white'}
                  isColoured={isColoured}
                  label={`Objeto ${item + 1} de ${totalItems}`}
                  onPress={onToggle && (() => onToggle(item))}
                  style={[counter, isColoured ? { backgroundColor: coloured[tone], borderColor: ring } : null]}
                />
              );
            })}
          </View>
        );
      })}
    </SpokenPicture>
  );
}

type PartProps = {
  isColoured: boolean;
  label: string;
  /**
   * Undefined makes the part a plain view, with no role and no label; the picture around it then
   * speaks for all its parts.
   */
  onPress: (() => void) | undefined;
  className?: string;
  style: StyleProp<ViewStyle>;
};

/** A cell or a counter: a checkbox while it takes taps. */
function Part({ isColoured, label, onPress, className = '', style }: PartProps) {
  // Also what leaves a still picture free of checkboxes that do nothing.
  if (!onPress) return <View className={className} style={style} />;
  return (
    <Pressable
      accessibilityLabel={label}
      aria-checked={isColoured}
      className={className}
      onPress={onPress}
      role="checkbox"
      style={style}
      {...pressedBySpace(onPress)}
    />
  );
}

/**
 * The two nouns differ in gender, so the word for "coloured" is chosen to agree: "coloreada" for
 * partes, "coloreado" for objetos. A third noun would need its own form.
 */
function partsLabel(total: number, colouredCount: number, noun: 'partes' | 'objetos'): string {
  return `${total} ${noun} en total; ${counted(colouredCount, noun === 'partes' ? 'coloreada' : 'coloreado')}`;
}
