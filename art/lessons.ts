/** The pictures of lesson pages. Canvas: 320 × 250. Their numerals are mathematics, so they are built stroke by stroke. */
import { hair, portrait, skin } from './avatars';
import { area, box, ellipse, fill, group, type Hue, hue, ink, lettering, line, melt, pen, polygon, tube } from './kit';
import { bust } from './poses';

/**
 * Shared by `solid` and by the arm pieces in `pointingArm`, so the clock, the cards and the arm
 * keep one outline width when it changes. The symbols of the sum pass 7 to `melt` instead, because
 * `numeral` shrinks them afterwards: at height 54, 7 × 0.54 is about 3.8, close to this 4.
 */
const width = 4;
const solid = pen(width, 5);

// Roman numerals ----------------------------------------------------------------------------------

/** Strokes and serifs of each symbol, 100 high. */
const symbols = {
  I: { width: 44, strokes: [box(0, 0, 44, 13), box(0, 87, 44, 13), box(11, 0, 22, 100)] },
  V: {
    width: 100,
    strokes: [
      box(0, 0, 44, 13),
      box(62, 0, 38, 13),
      polygon('9 0 35 0 62 100 40 100'),
      polygon('72 0 89 0 61 100 44 100'),
    ],
  },
  X: {
    width: 100,
    strokes: [
      ...[box(0, 0, 44, 13), box(58, 0, 40, 13), box(2, 87, 40, 13), box(56, 87, 44, 13)],
      ...[polygon('8 0 35 0 93 100 66 100'), polygon('70 0 87 0 30 100 13 100')],
    ],
  },
} as const;

/**
 * Only I, V and X have strokes here, which is enough for the clock and for VI. A numeral with
 * another letter first needs an entry in `symbols`, with its strokes drawn 100 high.
 */
type RomanSymbol = keyof typeof symbols;
/**
 * Gap between two symbols, in the units of the 100-high drawings. It shrinks with the numeral: at
 * height 50 it is 4.5 on the canvas.
 */
const SPACE = 9;

/** Centred on the point. */
function numeral(
  text: string,
  x: number,
  y: number,
  height: number,
  draw: (strokes: readonly string[]) => string,
): string {
  // Running position after the symbols placed so far, one SPACE included for each. It is counted
  // in unscaled units, and the last SPACE has to be taken off again before centring.
  let end = 0;
  const drawn = Array.from(text, (letter) => {
    // The cast switches off the compiler's check of the letter. A letter without an entry gives
    // undefined, and the destructuring then throws.
    const { width: letterWidth, strokes } = symbols[letter as RomanSymbol];
    const start = end;
    end += letterWidth + SPACE;
    return group(`translate(${start} 0)`, draw(strokes));
  });
  // Every symbol is drawn 100 high, so this one factor serves width and height alike.
  const scale = height / 100;
  // SVG applies the scale first and the shift after it, so the shift is in canvas units and half
  // the width must be multiplied by `scale` here. A V of height 54 centred on (96, 40) is 54 wide,
  // which puts its corner at (69, 13).
  return group(`translate(${x - ((end - SPACE) * scale) / 2} ${y - height / 2}) scale(${scale})`, ...drawn);
}

/**
 * Returns a function so that it fits the `draw` parameter of `numeral`. Serifs and stems overlap,
 * but they share one colour and have no outline, so no seam shows and they need no melting as in
 * `solidSymbol`.
 */
const flat = (colour: string) => (strokes: readonly string[]) => strokes.map((stroke) => fill(stroke, colour)).join('');

// A clock -----------------------------------------------------------------------------------------

const hours = ['XII', 'I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX', 'X', 'XI'];

/**
 * Everything hangs on the centre and the radius, except the thickness of ticks and hands and the
 * size of the hub, which are fixed. A much smaller clock would therefore look heavier.
 */
function clock(x: number, y: number, radius: number): string {
  // Turns are fractions of a full circle, clockwise from twelve. Since y grows downwards in SVG,
  // the cosine is subtracted to make 0 point up. A quarter turn gives sine 1 and cosine 0, so the
  // point lies at (x + reach, y), where the III belongs.
  const at = (turns: number, reach: number) =>
    [x + reach * Math.sin(2 * Math.PI * turns), y - reach * Math.cos(2 * Math.PI * turns)] as const;
  // The line starts at the exact centre; the hub, painted after both hands, covers where they
  // meet.
  const hand = (turns: number, reach: number, thickness: number) => {
    const path = `M${x} ${y}L${at(turns, reach).join(' ')}`;
    return line(path, ink, thickness);
  };
  // Sixty short ticks just inside the cream face, which ends at 0.88 of the radius. With radius
  // 101 they run from about 85.3 to 82.3, so each is some 3 units long.
  const minutes = Array.from({ length: 60 }, (_, minute) => {
    const [from, to] = [at(minute / 60, radius * 0.845), at(minute / 60, radius * 0.815)];
    // Every fifth tick is darker and twice as thick. It lies at the same angle as an hour: minute
    // 10 and hour 2 are both a sixth of a turn.
    return line(
      `M${from.join(' ')}L${to.join(' ')}`,
      minute % 5 === 0 ? ink : hue.stone.shade,
      minute % 5 === 0 ? 2 : 1,
    );
  });
  // The order is the painting order: wood, face, ticks and numerals, then hands, then hub. VIII is
  // the widest numeral, 259 units before scaling against 206 for XII, so it sits a little nearer
  // the centre than the others. The hour hand stands at (10 + 1/6) / 12 of a turn, 305 degrees,
  // because it has already moved a sixth of the way to eleven; the minute hand stands at 60
  // degrees and stops at 0.44, short of the II at 0.65.
  return [
    solid(ellipse(x, y, radius), hue.wood),
    solid(ellipse(x, y, radius * 0.88), hue.cream, { shift: [-3, -3] }),
    ...minutes,
    ...hours.map((hour, index) =>
      numeral(hour, ...at(index / 12, radius * (hour === 'VIII' ? 0.6 : 0.65)), radius * 0.15, flat(ink)),
    ),
    // Ten past ten: no hand covers a numeral.
    hand((10 + 1 / 6) / 12, radius * 0.32, 6),
    hand(1 / 6, radius * 0.44, 4),
    solid(ellipse(x, y, 6), hue.coral, { shift: [1, 1], width: 2.5 }),
  ].join('');
}

/**
 * His skin and dress colours are repeated in `pointingArm`, which is drawn apart from him. Change
 * them in both places, or the arm no longer belongs to the body.
 */
const boy = portrait({
  skin: skin.brown,
  hair: hair.dark,
  dress: hue.leaf,
  mouth: 'laugh',
  over: solid(
    'M32 52C26 30 42 20 60 20C80 20 94 30 88 52C84 46 82 42 80 38C64 44 50 36 42 34C38 40 34 46 32 52Z',
    hair.dark,
    { shift: [4, 4] },
  ),
});

/**
 * Drawn directly in canvas coordinates, not in the scaled group of the boy, so moving or resizing
 * him means fitting these paths again. The sleeve comes last and covers the lower end of the
 * forearm. The long finger ends at (125, 150), right at the left edge of the clock.
 */
const pointingArm =
  melt([tube('M106 236C114 226 117 212 115 196', 16)], skin.brown, width, [3, 0]) +
  melt(
    [tube('M114 186L115 178', 18), tube('M118 178L125 150', 7.5), tube('M109 183L103 175', 7)],
    skin.brown,
    width,
    [3, 0],
  ) +
  melt([tube('M93 244C102 238 109 230 113 220', 24)], hue.leaf, width, [4, 0]);

// A sum of symbols --------------------------------------------------------------------------------

/** Each symbol keeps its colour, and its value takes the same. */
const five = hue.blue;
const one = hue.coral;

/**
 * The serifs and stems are melted into one shape, so that the outline runs round the whole symbol
 * and not round each stroke. The width 7 and the shift are given before `numeral` scales the
 * drawing.
 */
const solidSymbol = (material: Hue) => (strokes: readonly string[]) => melt(strokes.map(area), material, 7, [5, 5]);
/**
 * Only the place and the colour vary; the fixed numbers keep the whole calculation in one row and
 * one size.
 */
const digit = (text: string, x: number, colour: string) => lettering(text, x, 238, 56, colour);

const sum = [
  // VI …
  numeral('V', 96, 40, 54, solidSymbol(five)) + numeral('I', 144, 40, 54, solidSymbol(one)),
  // … is V and I …
  line('M94 78L78 96M76 86L78 96L88 95', ink, 4) + line('M146 78L162 96M164 86L162 96L152 95', ink, 4),
  solid(box(40, 106, 72, 78, 14), hue.snow, { shift: [0, 5] }) + numeral('V', 76, 144, 50, solidSymbol(five)),
  solid(box(132, 106, 72, 78, 14), hue.snow, { shift: [0, 5] }) + numeral('I', 168, 144, 50, solidSymbol(one)),
  // … so 5 + 1 = 6.
  digit('5', 76, five.shade) +
    digit('+', 122, ink) +
    digit('1', 168, one.shade) +
    digit('=', 214, ink) +
    digit('6', 260, ink),
  group('translate(268 92) scale(.118) translate(-520 -400)', bust),
];

/**
 * The clock spans 114 to 316 across and 9 to 211 down, so it just fits the canvas. The boy follows
 * it, and the arm comes last because it has to lie over both his body and the rim of the clock.
 * The sum is laid out in its own coordinates and then moved 14 to the left and 2 down as a whole.
 */
export const lessonScenes: Readonly<Record<string, string>> = {
  roman: clock(215, 110, 101) + group('translate(-12 116) scale(1.16)', ...boy) + pointingArm,
  'roman-sum': group('translate(-14 2)', ...sum),
};
