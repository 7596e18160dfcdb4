/** The digits of a decimal in a table of places, from the units to the ten-thousandths. */
import type { ReactNode } from 'react';
import { Pressable, Text, View, type ViewStyle } from 'react-native';
import { FittingText } from '@/platform/fitting-text';
import { drawEach } from '../text/draw-each';
import { SpokenPicture } from '../text/spoken-picture';

type DecimalPlaceValueBoardProps = {
  /** One digit for each column, from the units on. */
  digits: readonly string[];
  /** "teaching" gives each place its colour and its name in full. */
  appearance?: 'default' | 'teaching' | undefined;
  /** In the teaching look: what each digit is worth, under it. Each line break starts a new line. */
  placeValues?: readonly string[] | undefined;
  /** In the teaching look: a column that stands out. */
  highlightedIndex?: number | undefined;
  selectedIndex?: number | undefined;
  /** Makes a button of every column. */
  onSelect?: ((index: number) => void) | undefined;
};

/**
 * Matched to the digits by index, so the order has to stay from the units down, and five entries
 * are the most columns a board can have. The plain look uses `short`; the three colours serve the
 * teaching look.
 */
const places = [
  { short: 'U', name: 'Unidades', border: '#B5D1F1', ground: '#EDF5FF', text: '#195DB5' },
  { short: 'd', name: 'Décimas', border: '#B8DFA8', ground: '#EFF8E9', text: '#347A29' },
  { short: 'c', name: 'Centésimas', border: '#F1D16B', ground: '#FFF7DD', text: '#8A5B00' },
  { short: 'm', name: 'Milésimas', border: '#DCC1EF', ground: '#F6EDFC', text: '#773D9D' },
  { short: 'dm', name: 'Diezmilésimas', border: '#F3C1CF', ground: '#FDEEF2', text: '#A3304F' },
] as const;
/**
 * Has the same three colour keys as a place, so a teaching column can take either one.
 */
const HIGHLIGHT = { border: '#E7B52C', ground: '#FFF3C4', text: '#8A5B00' };

/**
 * Turns the digits into one record per column and hands each record to the column of the chosen
 * look. Both looks end in ColumnFrame, which makes the column a plain view or a button.
 */
export function DecimalPlaceValueBoard({
  digits,
  appearance = 'default',
  placeValues,
  highlightedIndex,
  selectedIndex,
  onSelect,
}: DecimalPlaceValueBoardProps) {
  const teaching = appearance === 'teaching';
  // Cut to the number of digits: three digits give U, d and c, and a sixth digit would have no
  // place and is dropped. `onPress` stays undefined without `onSelect`, and that is how
  // ColumnFrame knows not to make a button.
  const columns = places.slice(0, digits.length).map((place, index) => ({
    place,
    digit: digits[index] ?? '',
    value: placeValues?.[index],
    selected: index === selectedIndex,
    highlighted: index === highlightedIndex,
    onPress: onSelect && (() => onSelect(index)),
  }));
  // One piece for each column, such as "Décimas: 4", with the worth after a comma if there is one.
  // They are joined into the label of the whole board only when nothing can be tapped; otherwise
  // each button speaks for itself.
  const spoken = columns.map(({ place, digit, value }) => `${place.name}: ${digit}${value ? `, ${value}` : ''}`);
  return (
    <SpokenPicture
      className={`w-full flex-row rounded-card ${teaching ? 'gap-0.5 border border-line bg-white p-1' : 'gap-1 bg-brand-soft p-2'}`}
      label={onSelect ? undefined : `Tabla de valor posicional. ${spoken.join(', ')}.`}
    >
      {columns.map((column) => {
        // Both take ColumnProps, so the same record fits either look.
        const Column = teaching ? TeachingColumn : PlainColumn;
        return <Column key={column.place.name} {...column} />;
      })}
    </SpokenPicture>
  );
}

type ColumnProps = {
  place: (typeof places)[number];
  digit: string;
  value: string | undefined;
  selected: boolean;
  highlighted: boolean;
  onPress: (() => void) | undefined;
};

function PlainColumn({ place, digit, selected, onPress, ...column }: ColumnProps) {
  // A column that can be tapped has a border even when it is not selected, only transparent:
  // selecting it changes the colour and does not shift the content.
  const look = onPress ? `border ${selected ? 'border-brand bg-white' : 'border-transparent'}` : 'bg-white';
  return (
    <ColumnFrame
      className={`px-0.5 ${look}`}
      digit={digit}
      onPress={onPress}
      place={place}
      selected={selected}
      {...column}
    >
      <Text className="text-[10px] leading-[13px] font-extrabold text-secondary">{place.short}</Text>
      <Text className={`text-2xl font-extrabold ${selected ? 'text-brand' : 'text-ink'}`}>{digit}</Text>
      <FittingText
        className="w-full text-center text-[10px] leading-[13px] font-semibold text-secondary"
        minimumFontScale={0.78}
      >
        {place.name}
      </FittingText>
    </ColumnFrame>
  );
}

/**
 * Columns share the width by the length of their names: "Unidades" gets 8 + 2 = 10 parts and
 * "Diezmilésimas" 13 + 2 = 15, half as much again. A worth of "7\nmilésimas" is drawn on two
 * lines, and a missing one draws no line.
 */
function TeachingColumn({ place, digit, value, highlighted, ...column }: ColumnProps) {
  // A highlight replaces the border, the ground and the colour of the digit; the name keeps the
  // colour of its place.
  const { border, ground, text } = highlighted ? HIGHLIGHT : place;
  return (
    <ColumnFrame
      className={highlighted ? 'border-2' : 'border'}
      digit={digit}
      highlighted={highlighted}
      place={place}
      // As wide as "7 milésimas" needs: a digit, a space and the name.
      style={{ flex: place.name.length + 2, borderColor: border, backgroundColor: ground }}
      {...column}
    >
      <FittingText
        className="w-full text-center text-[10px] leading-[13px] font-extrabold"
        minimumFontScale={0.78}
        style={{ color: place.text }}
      >
        {place.name}
      </FittingText>
      <Text className="text-2xl font-extrabold" style={{ color: text }}>
        {digit}
      </Text>
      <View className="w-full">
        {drawEach(value?.split('\n') ?? [], (line) => (
          <FittingText
            className="w-full text-center text-[10px] leading-[13px] font-semibold text-secondary"
            minimumFontScale={0.78}
          >
            {line}
          </FittingText>
        ))}
      </View>
    </ColumnFrame>
  );
}

type ColumnFrameProps = Omit<ColumnProps, 'value'> & {
  className: string;
  style?: ViewStyle;
  children: ReactNode;
};

function ColumnFrame({ place, digit, selected, highlighted, onPress, className, style, children }: ColumnFrameProps) {
  // Shared by both branches below, so that a column is laid out alike as a view and as a button.
  const look = { className: `min-w-0 flex-1 items-center gap-1 rounded-[10.5px] py-2 ${className}`, style };
  if (!onPress) return <View {...look}>{children}</View>;
  return (
    <Pressable
      accessibilityLabel={`${place.name}: ${digit}`}
      aria-selected={selected || highlighted}
      onPress={onPress}
      role="button"
      {...look}
    >
      {children}
    </Pressable>
  );
}
