/** The small pictures by which one knows the classes of a lesson again, and the clipboard of its checks. */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Circle, G, Line, Path, Rect, Svg, Text } from 'react-native-svg';

/**
 * Serves for outlines and for letters alike, so a change here reaches both.
 */
const INK = '#17324D';
const BLUE = '#195DB5';
const YELLOW = '#FFC83D';
const TEAL = '#2FA79B';
const CREAM = '#FFF3CF';
const SKY = '#DCEBFF';
const MINT = '#D5F0E3';
/**
 * Spread into the shapes as their common outline. In JSX the later prop wins, so a picture that
 * wants another stroke or width must name it after the spread.
 */
const edge = { stroke: INK, strokeWidth: 2.5, strokeLinejoin: 'round', strokeLinecap: 'round' } as const;

/**
 * With the middle as anchor, x is the centre of the letters and not their left edge. A fill given
 * after the spread replaces the ink, as the Roman numerals do.
 */
const sign = { fontWeight: '900', textAnchor: 'middle', fill: INK } as const;
/**
 * Gives the indexes 0 to count − 1, from which the pictures work out places and colours. In the
 * grid of nine dots, index 5 has 5 % 3 = 2 and a whole quotient of 1, so it lies at x 58, y 32. In
 * the comparison, box < 2 + row fills two of four boxes in the first row and three in the second.
 */
const rows = (count: number) => Array.from({ length: count }, (_, index) => index);

/**
 * Fills the upper right quarter over a whole circle. For the centre 38, 32 and radius 27, the path
 * rises to y 5, follows the arc to x 65, y 32, and closes through the centre. The quarter is drawn
 * second, since later shapes cover earlier ones.
 */
const quarteredCircle = (x: number, y: number, r: number) => (
  <>
    <Circle cx={x} cy={y} fill={CREAM} r={r} {...edge} />
    <Path d={`M${x} ${y}V${y - r}A${r} ${r} 0 0 1 ${x + r} ${y}Z`} fill={YELLOW} {...edge} />
  </>
);
/**
 * Here x and y are the upper left corner, unlike in the circle and the plus, which are placed by
 * their centre.
 */
const tile = (x: number, y: number, width: number, height: number, fill: string) => (
  <Rect fill={fill} height={height} rx={5} width={width} x={x} y={y} {...edge} />
);
/**
 * The size is the length of one arm from the centre: 4.5 at x 38 draws from 33.5 to 42.5, 9 units
 * in all.
 */
const plus = (x: number, y: number, size: number) => (
  <Path d={`M${x - size} ${y}H${x + size}M${x} ${y - size}V${y + size}`} {...edge} strokeWidth={3.5} />
);

/** Each on a canvas 76 wide and 64 high. */
const pictures = {
  'fraction-understanding': (
    <>
      {quarteredCircle(38, 32, 27)}
      <Path d="M38 32V59M38 32H11" {...edge} />
    </>
  ),
  'fraction-comparison': rows(2).flatMap((row) =>
    rows(4).map((box) => (
      <Rect
        fill={box < 2 + row ? (row === 0 ? YELLOW : TEAL) : 'white'}
        height={20}
        key={`${row}-${box}`}
        width={16}
        x={6 + 16 * box}
        y={9 + 26 * row}
        {...edge}
      />
    )),
  ),
  'fraction-operations': (
    <>
      {quarteredCircle(18, 20, 13)}
      {quarteredCircle(58, 20, 13)}
      {plus(38, 20, 4.5)}
      <Rect fill="white" height={15} width={60} x={8} y={43} {...edge} />
      <Rect fill={TEAL} height={15} width={30} x={8} y={43} {...edge} />
    </>
  ),
  'fraction-part-whole': rows(9).map((dot) => (
    <Circle
      cx={18 + 20 * (dot % 3)}
      cy={12 + 20 * Math.floor(dot / 3)}
      fill={dot < 3 ? YELLOW : TEAL}
      key={dot}
      r={7.5}
      {...edge}
    />
  )),
  'number-place-value': (['C', 'D', 'U'] as const).map((letter, place) => (
    <G key={letter}>
      {tile(5 + 23 * place, 9, 20, 46, [CREAM, MINT, SKY][place] ?? SKY)}
      <Text {...sign} fontSize={18} x={15 + 23 * place} y={39}>
        {letter}
      </Text>
    </G>
  )),
  'roman-discovery': Object.entries({ I: BLUE, V: '#137A4B', X: '#B87800' }).map(([letter, fill], place) => (
    <Text {...sign} fill={fill} fontSize={38} key={letter} x={14 + 24 * place} y={46}>
      {letter}
    </Text>
  )),
  'roman-order': (
    <>
      <Text {...sign} fill={BLUE} fontSize={26} x={15} y={41}>
        IV
      </Text>
      <Path d="M31 32H44M39 26L45 32L39 38" fill="none" {...edge} stroke="#E5A50A" strokeWidth={4} />
      <Text {...sign} fill="#137A4B" fontSize={26} x={61} y={41}>
        VI
      </Text>
    </>
  ),
  'addition-subtraction': (
    <>
      <Circle cx={21} cy={32} fill={SKY} r={16} {...edge} />
      {plus(21, 32, 7)}
      <Circle cx={55} cy={32} fill={CREAM} r={16} {...edge} />
      <Line x1={48} x2={62} y1={32} y2={32} {...edge} strokeWidth={3.5} />
    </>
  ),
  'missing-value': (
    <>
      {tile(5, 16, 24, 32, SKY)}
      <Text {...sign} fontSize={22} x={17} y={40}>
        ?
      </Text>
      <Line x1={33} x2={43} y1={32} y2={32} {...edge} stroke={BLUE} strokeWidth={4} />
      <Path d="M35 24H41M35 40H41" {...edge} stroke="#E5A50A" strokeWidth={3.5} />
      {tile(47, 16, 24, 32, MINT)}
    </>
  ),
  comparison: (
    <>
      {tile(4, 16, 22, 32, SKY)}
      <Path d="M33 23L44 32L33 41" fill="none" {...edge} stroke="#E5A50A" strokeWidth={5} />
      {tile(50, 16, 22, 32, MINT)}
    </>
  ),
  'decimal-division': (
    <>
      {tile(4, 16, 22, 32, SKY)}
      <Circle cx={20} cy={42} fill={INK} r={2} />
      <Path d="M32 32H44" {...edge} stroke={TEAL} strokeWidth={4} />
      <Circle cx={38} cy={24} fill={TEAL} r={3} />
      <Circle cx={38} cy={40} fill={TEAL} r={3} />
      {tile(50, 16, 22, 32, CREAM)}
      <Circle cx={66} cy={42} fill={INK} r={2} />
    </>
  ),
  neutral: (
    <>
      <Path d="M38 14C30 8 16 8 8 12V52C16 48 30 48 38 54C46 48 60 48 68 52V12C60 8 46 8 38 14Z" fill={SKY} {...edge} />
      <Path d="M38 14V54M16 24C21 22 26 22 31 25M45 25C50 22 55 22 60 24" fill="none" {...edge} stroke={TEAL} />
    </>
  ),
} satisfies Record<string, ReactNode>;

/**
 * The picture names are checked against the keys of pictures, so a misspelt one does not compile.
 * The class ids are plain strings and are not checked: a class that is renamed or added without an
 * entry here silently gets the neutral picture. Several classes may share one picture.
 */
const pictureByClass: Readonly<Record<string, keyof typeof pictures>> = {
  'understanding-fractions': 'fraction-understanding',
  'larger-fractions-and-comparison': 'fraction-comparison',
  'adding-and-subtracting-fractions': 'fraction-operations',
  'part-and-fraction': 'fraction-part-whole',
  'build-and-follow-numbers': 'number-place-value',
  'ten-thousand-to-million': 'number-place-value',
  'read-and-work-with-large-numbers': 'number-place-value',
  'value-depends-on-position': 'number-place-value',
  'read-large-numbers': 'number-place-value',
  'compare-and-order': 'comparison',
  'discover-roman-numerals': 'roman-discovery',
  'order-changes-value': 'roman-order',
  'add-and-subtract': 'addition-subtraction',
  'missing-number': 'missing-value',
  'values-that-work': 'comparison',
  'divide-by-natural': 'decimal-division',
  'divide-by-decimal': 'decimal-division',
};

/**
 * The size is the width, and the height follows from the canvas of 76 by 64: a width of 38 gives
 * 32. The view box stays the same, so the drawings scale without a change to their coordinates.
 * The picture is hidden from screen readers, so the class must be named in text beside it.
 */
export function PracticeArtwork({ classId, size = 76 }: { classId: string; size?: number }) {
  return (
    <View aria-hidden>
      <Svg height={(size * 64) / 76} viewBox="0 0 76 64" width={size}>
        {pictures[pictureByClass[classId] ?? 'neutral']}
      </Svg>
    </View>
  );
}

export function AssessmentIcon() {
  // The copy of the outline changes only the colour; width and rounding stay as in the other
  // pictures.
  const brown = { ...edge, stroke: '#7A5200' };
  // Drawn on a canvas of 40 by 40 and shown at 36, so a unit here is 0.9 on the screen. The third
  // line ends at x 20 instead of 25, which keeps it clear of the pencil, whose edge passes near x
  // 24 at that height. The pencil comes last so that it lies over the sheet.
  return (
    <View aria-hidden>
      <Svg height={36} viewBox="0 0 40 40" width={36}>
        <Rect fill={CREAM} height={31} rx={4} width={26} x={4} y={6} {...brown} />
        <Rect fill={YELLOW} height={6} rx={2} width={12} x={11} y={3} {...brown} strokeWidth={2} />
        {[15, 22, 29].map((y, row) => (
          <G key={y}>
            <Circle cx={10} cy={y} fill={YELLOW} r={2} />
            <Line x1={15} x2={row === 2 ? 20 : 25} y1={y} y2={y} {...brown} strokeWidth={2} />
          </G>
        ))}
        <Path d="M35 17L25 32L22 35L23 30.5L33 15.5Z" fill={YELLOW} {...brown} strokeWidth={2} />
      </Svg>
    </View>
  );
}
