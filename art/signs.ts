/** Chapter pictures and the small pictures of tabs, counters and badges. Canvas: 120 × 120. */
import {
  area,
  box,
  ellipse,
  fill,
  group,
  type Hue,
  hue,
  ink,
  lettering,
  line,
  melt,
  pen,
  polygon,
  turn,
  white,
} from './kit';

/**
 * The pen behind solid and the melt in tabGames both take this width, so a change here reaches
 * both.
 */
const width = 5;
const solid = pen(width, 6);

// Exact signs, each about a centre ---------------------------------------------------------------

const bar = (x: number, y: number, length: number, thickness: number, colour: string) =>
  fill(box(x - length / 2, y - thickness / 2, length, thickness, thickness / 2.4), colour);

/**
 * All signs share one list of parameters. Here size is the length of a bar, and its thickness is a
 * share of that: 8.32 for a plus of 32.
 */
const sign = {
  plus: (x: number, y: number, size: number, colour: string) =>
    bar(x, y, size, size * 0.26, colour) + turn(90, [x, y], bar(x, y, size, size * 0.26, colour)),
  minus: (x: number, y: number, size: number, colour: string) => bar(x, y, size, size * 0.26, colour),
  times: (x: number, y: number, size: number, colour: string) =>
    turn(45, [x, y], bar(x, y, size, size * 0.26, colour) + turn(90, [x, y], bar(x, y, size, size * 0.26, colour))),
  // At size 30 the bar is 7.2 thick, and the dots, 10.8 from the centre with a radius of 4.5,
  // leave a gap of 2.7 to it.
  divide: (x: number, y: number, size: number, colour: string) =>
    bar(x, y, size, size * 0.24, colour) +
    fill(ellipse(x, y - size * 0.36, size * 0.15), colour) +
    fill(ellipse(x, y + size * 0.36, size * 0.15), colour),
  // The offset must stay above half the thickness, or the two bars merge: at size 29 they lie 5.22
  // apart.
  equals: (x: number, y: number, size: number, colour: string) =>
    bar(x, y - size * 0.21, size, size * 0.24, colour) + bar(x, y + size * 0.21, size, size * 0.24, colour),
};

/**
 * Takes the centre, not a corner. What inside draws is turned together with the tile, about a
 * point 1 to the left and 2 up, against the direction of the shift.
 */
const tile = (
  x: number,
  y: number,
  size: number,
  angle: number,
  material: Hue,
  inside: (x: number, y: number) => string,
) =>
  turn(
    angle,
    [x, y],
    solid(box(x - size / 2, y - size / 2, size, size, size * 0.24), material, { shift: [4, 5] }) + inside(x - 1, y - 2),
  );

const numberCard = (x: number, y: number, angle: number, material: Hue, digit: string) =>
  turn(
    angle,
    [x, y],
    solid(box(x - 21, y - 29, 42, 58, 8), material, { shift: [4, 5] }) + lettering(digit, x - 1, y + 14, 44, white),
  );

/**
 * Later strings are painted over earlier ones: the 2 comes last and covers the inner edges of its
 * neighbours, 11 wide before they are turned.
 */
const naturalNumbers =
  numberCard(29, 66, -12, hue.coral, '1') +
  numberCard(91, 66, 12, hue.leaf, '3') +
  numberCard(60, 54, 0, hue.blue, '2');

const additionSubtraction =
  tile(34, 38, 52, -8, hue.leaf, (x, y) => sign.plus(x, y, 32, white)) +
  tile(88, 42, 48, 8, hue.coral, (x, y) => sign.minus(x, y, 29, white)) +
  tile(60, 86, 50, 0, hue.blue, (x, y) => sign.equals(x, y, 29, white));

/**
 * Uses the places, sizes and angles of additionSubtraction, so the two pictures stay a pair only
 * if they are changed together.
 */
const multiplicationDivision =
  tile(34, 38, 52, -8, hue.violet, (x, y) => sign.times(x, y, 34, white)) +
  tile(88, 42, 48, 8, { base: '#F58B2E', shade: '#D2661A', light: '#FFC184' }, (x, y) => sign.divide(x, y, 30, white)) +
  tile(60, 86, 50, 0, hue.blue, (x, y) => sign.equals(x, y, 29, white));

/** Six whole units, each with its half: ticks at equal distances, numbered from 0. */
const magnitudes = group(
  'translate(60 60) rotate(-35) scale(.91) translate(-60 -60)',
  [
    solid(box(-2, 38, 124, 44, 6), hue.sun, { shift: [0, 7] }),
    ...[0, 1, 2, 3, 4].map(
      (unit) =>
        line(`M${10 + unit * 25} 41V57`, ink, 4.5) +
        (unit < 4 ? line(`M${22.5 + unit * 25} 41V49`, ink, 3.5) : '') +
        lettering(String(unit), 10 + unit * 25, 74, 16, ink),
    ),
  ].join(''),
);

/**
 * Path of a slice between two angles, in degrees clockwise from the top. It needs from below to,
 * and less than a full turn: at 360 both ends of the arc coincide and SVG draws no arc.
 */
const sector = (cx: number, cy: number, radius: number, from: number, to: number) => {
  const point = (degrees: number) => {
    // Zero would point right; minus 90 brings it to the top. As y grows downwards, larger angles
    // go clockwise: centre 64 56 with radius 46 gives 64 10 at 0 and 110 56 at 90.
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${(cx + radius * Math.cos(angle)).toFixed(2)} ${(cy + radius * Math.sin(angle)).toFixed(2)}`;
  };
  // Two arcs join the same ends, so the first flag must pick the long one beyond half a turn: 90
  // to 360 spans 270 and gets 1.
  return `M${cx} ${cy}L${point(from)}A${radius} ${radius} 0 ${to - from > 180 ? 1 : 0} 1 ${point(to)}Z`;
};

/** Four equal quarters, one of them drawn out. */
const fractions =
  solid(sector(56, 64, 46, 90, 360), hue.sky, { shift: [5, 5] }) +
  line('M56 64V110M56 64H10', ink, 4.5) +
  solid(sector(64, 56, 46, 0, 90), hue.coral, { shift: [5, 5] });

const geometry =
  solid(ellipse(82, 40, 29), hue.coral, { shift: [5, 5] }) +
  solid(box(58, 62, 50, 50, 4), hue.blue, { shift: [5, 5] }) +
  solid(polygon('38 20 72 106 4 106', 5), hue.sun, { shift: [6, 5] });

/**
 * The bowl hides the top of its post, and the post's foot at 80 reaches into the beam that begins
 * at 76. Whatever lies on the plate has to end at y 58, as the lower balls do with 47 + 11.
 */
const plate = (x: number) =>
  line(`M${x} 66V80`, ink, 6) +
  solid(
    polygon(
      [
        [x - 26, 58],
        [x + 26, 58],
        [x + 18, 69],
        [x - 18, 69],
      ],
      4,
    ),
    hue.blue,
    { shift: [0, 4] },
  );

/** In balance: the box x weighs as much as the three balls. */
const equations =
  solid(polygon('60 76 84 112 36 112', 6), hue.sun, { shift: [7, 0] }) +
  solid(box(12, 76, 96, 11, 5), hue.sun, { shift: [0, 4] }) +
  plate(30) +
  plate(90) +
  solid(box(12, 21, 36, 36, 8), hue.violet, { shift: [4, 4] }) +
  lettering('x', 29, 49, 34, white) +
  (
    [
      [79, 47],
      [101, 47],
      [90, 28],
    ] as const
  )
    .map(([x, y]) => solid(ellipse(x, y, 11), hue.leaf, { shift: [3, 3] }))
    .join('');

/** One to two, and two to four: the same proportion twice. */
const proportionality =
  [
    [14, 1, hue.blue],
    [35, 2, hue.sun],
    [66, 2, hue.blue],
    [87, 4, hue.sun],
  ]
    .map(([x, units, material]) =>
      Array.from({ length: units as number }, (_, unit) =>
        solid(box(x as number, 86 - unit * 23, 21, 23, 3), material as Hue, { shift: [3, 3] }),
      ).join(''),
    )
    .join('') + line('M8 110H114', ink, 5.5);

/**
 * Rings and slash are strokes in shares of size: at 38 a ring has a radius of 6.46 and a stroke of
 * 6.08, which leaves a hole 6.84 wide.
 */
const percent = (x: number, y: number, size: number, colour: string) => {
  const ring = (dx: number, dy: number) =>
    line(ellipse(x + dx * size, y + dy * size, size * 0.17), colour, size * 0.16);
  return (
    line(`M${x + size * 0.28} ${y - size * 0.42}L${x - size * 0.28} ${y + size * 0.42}`, colour, size * 0.17) +
    ring(-0.29, -0.25) +
    ring(0.29, 0.25)
  );
};

/** A quarter of the chart: 25 %. */
const percentage =
  solid(ellipse(48, 52, 42), hue.sky, { shift: [5, 5] }) +
  solid(sector(48, 52, 42, 0, 90), hue.coral, { shift: [0, 0] }) +
  solid(box(58, 56, 56, 56, 16), hue.violet, { shift: [4, 5] }) +
  percent(85, 83, 38, white);

export const chapters: Readonly<Record<string, string>> = {
  'shared/natural-numbers': naturalNumbers,
  'grade-3/addition-subtraction': additionSubtraction,
  'grade-2/multiplication-division': multiplicationDivision,
  'shared/magnitudes': magnitudes,
  'shared/fractions': fractions,
  'shared/geometry': geometry,
  'grade-6/equations': equations,
  'grade-6/proportionality': proportionality,
  'grade-6/percentage': percentage,
};

// Tabs, counters and badges -----------------------------------------------------------------------

const crown = [
  solid(
    'M14 42L22 98C24 106 30 108 38 108H82C90 108 96 106 98 98L106 42C107 36 102 34 98 38L80 54L64 20C62 16 58 16 56 20L40 54L22 38C18 34 13 36 14 42Z',
    hue.sun,
    {
      shift: [6, 6],
      on: [fill(box(10, 88, 100, 26), hue.sun.shade), line('M26 52L32 80', hue.sun.light, 7)],
    },
  ),
  line('M24 87H96', ink, 4.5),
  solid(ellipse(14, 36, 8), hue.coral, { shift: [2, 2] }) +
    solid(ellipse(106, 36, 8), hue.coral, { shift: [2, 2] }) +
    solid(ellipse(60, 15, 9), hue.coral, { shift: [3, 3] }),
  solid(polygon('60 58 70 70 60 82 50 70', 2), hue.blue, { shift: [4, 3], width: 4 }),
].join('');

const hill = 'M5 96C5 62 30 40 60 40C90 40 115 62 115 96C115 108 107 114 96 114H24C13 114 5 108 5 96Z';
/**
 * Two strokes on one course make the road: 13 of cream on 22 of ink leaves an edge of 4.5 on each
 * side, so both courses must change together. The hill is painted after the pole and hides its
 * foot.
 */
const path = [
  line('M58 46V8', ink, 6),
  solid('M60 7C70 1 80 13 96 7V29C80 35 70 23 60 29Z', hue.coral, { shift: [4, 4] }),
  solid(hill, hue.leaf, {
    shift: [6, 6],
    on: [
      line('M34 122C40 100 92 104 88 86C84 70 44 78 46 62C47 54 54 50 60 38', ink, 22),
      line('M34 122C40 100 92 104 88 86C84 70 44 78 46 62C47 54 54 50 60 38', '#FFF3D6', 13),
    ],
  }),
].join('');

/**
 * The slash is stroked twice, 5.5 on 11, so its dark rim is 2.75. The disc with the tick comes
 * last and lies over the corner of the phone.
 */
const offline = [
  solid(box(20, 5, 66, 110, 14), hue.night, { shift: [5, 0] }),
  solid(box(28, 17, 50, 84, 5), hue.blue, { shift: [0, 0], width: 4 }),
  line('M37 47C46 38 60 38 69 47M44 58C50 53 56 53 62 58', white, 6.5) + fill(ellipse(53, 69, 5), white),
  line('M36 34L70 72', ink, 11) + line('M36 34L70 72', '#FF8A7D', 5.5),
  solid(ellipse(88, 88, 24), hue.leaf, { shift: [4, 4] }) + line('M77 88L85 96L99 81', white, 7),
].join('');

/**
 * The rows of buttons are marked as const, so x and y stay numbers and material a Hue; without it
 * they would need casts, as in proportionality.
 */
const tabGames = [
  melt(
    [area('M36 36H84C104 36 110 62 113 84C115 100 98 108 88 96L78 84H42L32 96C22 108 5 100 7 84C10 62 16 36 36 36Z')],
    hue.violet,
    width,
    [5, 6],
    [line('M20 62C23 52 27 47 34 45', hue.violet.light, 6)],
  ),
  line('M38 52V72M28 62H48', ink, 13) + line('M38 52V72M28 62H48', white, 6),
  ...(
    [
      [78, 71, hue.leaf],
      [92, 61, hue.coral],
      [78, 51, hue.sun],
    ] as const
  ).map(([x, y, material]) => solid(ellipse(x, y, 6.4), material, { shift: [1.5, 1.5], width: 3.5 })),
  line('M60 34C60 22 68 24 70 14', ink, 5),
].join('');

const days = [
  solid(box(10, 18, 100, 94, 13), hue.snow, {
    shift: [6, 6],
    on: [fill(box(4, 10, 112, 34), hue.coral.base), line('M4 44H116', ink, 5)],
  }),
  line('M36 8V26M84 8V26', ink, 9),
  solid(ellipse(60, 77, 22), hue.sun, { shift: [4, 4] }),
  line('M50 77L57 84L71 70', ink, 6.5),
].join('');

/**
 * Speaker and waves mirror about y 60, the middle of the disc: 47 and 73, 37 and 83.
 */
const audioListen = [
  solid(ellipse(60, 60, 54), hue.blue, { shift: [6, 6] }),
  fill(polygon('24 48 40 48 60 30 60 90 40 72 24 72', 4), white),
  line('M72 47C78 55 78 65 72 73M84 37C96 50 96 70 84 83', white, 8),
].join('');

/**
 * The names of the constants are the keys that importers read, so renaming one renames its key.
 */
export const badges = { crown, path, offline, tabGames, days, audioListen };
