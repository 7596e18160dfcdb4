/**
 * The fifteen places of the learning path, each standing on the map with a soft shadow. Canvas: 120 × 120.
 * Tree, tent, flower, mountain and volcano are shown a third larger, so they keep a margin.
 */
import { area, box, ellipse, fill, group, hue, ink, line, melt, pen, polygon, tube, turn, white } from './kit';

/**
 * Measured in units of the 120 × 120 canvas. `solid` centres its stroke on the edge, so about 2.5
 * of the 5 lie outside the shape. `melt` takes the width directly and grows its parts outwards by
 * all of it: a tube of 11 gets an ink stroke of 11 + 2 × 5 = 21.
 */
const width = 5;
/**
 * A `shift` passed to `solid` moves the base-coloured copy the opposite way over the shaded one.
 * Positive values therefore leave shade at the right and bottom, negative ones at the left and
 * top, and [0, 0] gives a flat colour.
 */
const solid = pen(width, 6);

/**
 * Goes first in a drawing, because SVG paints later elements over earlier ones. The height follows
 * the radius: 50 gives 50 × 0.16 + 2 = 10, so at y 106 the ellipse spans 96 to 116.
 */
const shadow = (radius: number, y = 108, x = 60) => fill(ellipse(x, y, radius, radius * 0.16 + 2), ink, 0.16);
const grass = { base: '#6CC98A', shade: '#3FA363', light: '#B4EBC3' };
/**
 * `solid` and `melt` read just `base` and `shade`; `light` shows up where a drawing uses it
 * explicitly, as the cave does for its cracks.
 */
const rock = { base: '#A9BACB', shade: '#7F95AA', light: '#D6E0EA' };

/**
 * The trunk and its branch end inside the crown, which is painted after them and hides their tips.
 * Melting the four crown ellipses keeps ink off their inner overlaps; separate solids would show
 * every edge.
 */
const tree = [
  shadow(34, 106),
  melt([tube('M60 104V62', 11), tube('M60 82L74 68', 7)], hue.wood, width, [3, 0]),
  melt(
    [area(ellipse(60, 36, 25)), area(ellipse(38, 52, 19)), area(ellipse(82, 52, 19)), area(ellipse(60, 58, 20))],
    hue.leaf,
    width,
    [6, 6],
    [line('M44 30C47 24 52 20 58 19', hue.leaf.light, 6), line('M27 50C28 45 31 42 35 41', hue.leaf.light, 5)],
  ),
  ...[
    [50, 46],
    [74, 40],
    [64, 62],
    [84, 58],
  ].map(([x, y]) => fill(ellipse(x!, y!, 5), hue.coral.base) + line(ellipse(x!, y!, 5), ink, 2.6)),
].join('');

/**
 * The lid reaches down to 58 and the body starts at 54, so they overlap, and the band from 52 to
 * 64 covers the seam. The lock must follow the band to sit on it.
 */
const chest = [
  shadow(50, 106),
  solid('M14 58C14 30 28 20 40 20H80C92 20 106 30 106 58Z', hue.wood, {
    shift: [0, 8],
    on: [line('M22 44C24 34 30 28 38 27', hue.wood.light, 5)],
  }),
  solid(box(12, 54, 96, 50, 6), hue.wood, { shift: [6, 6] }),
  ...[26, 82].map((x) => solid(box(x, 19, 12, 86, 3), hue.sun, { shift: [4, 0], width: 4 })),
  solid(box(10, 52, 100, 12, 4), hue.sun, { shift: [0, 4], width: 4 }),
  solid(box(48, 50, 24, 28, 7), hue.sun, { shift: [4, 4] }),
  fill(ellipse(60, 61, 4.5), ink) + line('M60 62V70', ink, 4.5),
].join('');

/**
 * The snow starts at y 4, above the peak at 14, and relies on the clip in `solid` to trim it to
 * the slope. Its second fill recolours the right half, since details in `on` cover the solid's own
 * shade.
 */
const mountain = [
  shadow(48, 104),
  solid(polygon('74 42 112 102 40 102', [8, 8, 8]), rock, { shift: [10, 4] }),
  solid(
    polygon('46 14 92 102 8 102', [9, 8, 8]),
    { base: '#6F8FB3', shade: '#4E6E92', light: '#A9C2DC' },
    {
      shift: [14, 4],
      on: [fill('M46 4L20 48L32 42L40 52L48 42L58 52L70 46Z', white), fill('M46 4L58 52L70 46Z', '#D3E1EF')],
    },
  ),
  line('M46 18V6', ink, 4.5) + solid(polygon('46 2 66 8 46 15', 2), hue.coral, { shift: [0, 0], width: 4 }),
].join('');

/**
 * The negative shift moves the water's base colour down by 6, leaving the darker tone along the
 * wave tops. The rail is one path stroked twice: 10 of ink under 3.5 of yellow leaves 3.25 of
 * outline on either side.
 */
const bridge = [
  solid(
    'M6 92C16 84 26 84 36 92C46 84 56 84 66 92C76 84 86 84 96 92C102 87 108 85 114 88V100C114 106 108 110 100 110H20C12 110 6 106 6 100Z',
    hue.sky,
    { shift: [0, -6] },
  ),
  solid('M4 62C30 36 90 36 116 62V98H98C98 60 22 60 22 98H4Z', hue.wood, {
    shift: [0, 8],
    on: [line('M30 66V40M46 60V34M60 58V34M74 60V34M90 66V40', hue.wood.shade, 3.5)],
  }),
  line('M10 58V34M36 44V22M60 38V16M84 44V22M110 58V34', ink, 8),
  line('M10 36C40 14 80 14 110 36', ink, 10) + line('M10 36C40 14 80 14 110 36', hue.sun.base, 3.5),
].join('');

/**
 * The beams come before the lamp room so that it overlaps their inner ends. The stripes run wider
 * than the tower and are clipped to its taper; the darker pieces restore the shaded side that the
 * stripes paint over.
 */
const lighthouse = [
  shadow(42, 108),
  solid('M14 106C14 92 34 86 60 86C86 86 106 92 106 106Z', rock, { shift: [5, 5] }),
  fill(polygon('46 29 8 14 8 44', 7), hue.sun.light) + fill(polygon('74 29 112 14 112 44', 7), hue.sun.light),
  solid(polygon('46 40 74 40 82 98 38 98', 4), hue.snow, {
    shift: [8, 0],
    on: [
      fill('M30 52H90V66H30ZM30 80H90V94H30Z', hue.coral.base),
      fill('M68 52H90V66H70ZM73 80H90V94H74Z', hue.coral.shade),
    ],
  }),
  solid(box(38, 36, 44, 9, 4), hue.night, { shift: [0, 3], width: 4 }),
  solid(box(48, 20, 24, 17, 2), { base: '#FFF3B8', shade: hue.sun.base, light: white }, { shift: [6, 0], width: 4 }),
  solid('M42 22C44 10 54 7 60 5C66 7 76 10 78 22Z', hue.coral, { shift: [5, 3] }),
].join('');

/**
 * The flap shares the doorway's left edge, from 60 46 to 40 102, and lies outside it, so it looks
 * folded back. Move both paths together.
 */
const tent = [
  shadow(46, 104),
  line('M60 24L56 14M60 24L64 14', ink, 5),
  solid(polygon('60 20 108 102 12 102', [6, 8, 8]), hue.coral, {
    shift: [10, 0],
    on: [
      fill('M60 10L34 110H8ZM60 10L110 110H88Z', hue.coral.shade, 0),
      line('M60 20L30 102M60 20L90 102', hue.coral.light, 6),
    ],
  }),
  solid('M60 46L80 102H40Z', hue.night, { shift: [0, 0] }),
  solid('M60 46L40 102H26C42 88 54 68 60 46Z', hue.sun, { shift: [3, 0], width: 4 }),
].join('');

/**
 * The nine radii match the nine corners by position; a corner without one would stay sharp. The
 * mouth's negative shift puts shade at its upper left, opposite to the rock, which makes it read
 * as a hollow. The teeth start above the mouth and are cut at its edge.
 */
const cave = [
  shadow(50, 106),
  solid(polygon('8 105 10 66 30 50 36 26 64 14 88 30 94 54 110 68 112 105', [6, 8, 6, 10, 10, 10, 6, 8, 6]), rock, {
    shift: [8, 6],
    on: [line('M24 68L36 60M44 34L58 26M82 44L78 36M96 74L88 66', rock.light, 5)],
  }),
  solid('M32 106C30 74 40 54 60 54C80 54 90 74 88 106Z', hue.night, {
    shift: [-6, -5],
    on: [fill('M44 50L48 66L53 52ZM62 48L67 68L73 50Z', rock.shade)],
  }),
  [50, 70].map((x) => fill(ellipse(x, 85, 7), hue.sun.base) + fill(ellipse(x, 85, 2.4, 5), ink)).join(''),
  solid('M6 106C6 94 18 92 22 98C28 92 36 98 34 106Z', grass, { shift: [3, 3], width: 4 }),
].join('');

/**
 * Order gives the depth: the hull covers the foot of the mast, and the waves come last to hide the
 * bottom of the hull.
 */
const boat = [
  line('M58 12V78', ink, 7),
  solid('M66 14C88 30 98 50 98 68H66Z', hue.snow, { shift: [6, 5] }),
  solid('M50 26C38 40 26 54 22 68H50Z', hue.coral, { shift: [5, 5] }),
  solid(polygon('10 76 110 76 94 102 28 102', [5, 5, 10, 10]), hue.wood, { shift: [5, 7] }),
  solid(
    'M6 100C16 92 26 92 36 100C46 92 56 92 64 100C74 92 84 92 94 100C100 95 108 93 114 97V104C114 110 108 113 100 113H20C12 113 6 110 6 104Z',
    hue.sky,
    { shift: [0, -5] },
  ),
].join('');

/**
 * The falling water ends at y 94, behind the foam, so the foam has to be painted last to hide that
 * straight edge.
 */
const waterfall = [
  solid('M8 36C8 22 22 16 36 18H84C98 16 112 22 112 36V92C112 102 106 106 98 106H22C14 106 8 102 8 92Z', rock, {
    shift: [6, 6],
    on: [line('M18 52H26M20 74H28M96 46H104M94 68H102', rock.shade, 4.5)],
  }),
  solid('M6 34C6 20 20 12 34 16C44 8 76 8 86 16C100 12 114 20 114 34C106 42 92 38 86 32H34C28 38 14 42 6 34Z', grass, {
    shift: [4, 5],
  }),
  solid('M36 26C48 20 72 20 84 26V94H36Z', hue.sky, {
    shift: [0, 0],
    on: [line('M48 34V70M60 46V92M72 32V58M72 72V88', white, 5)],
  }),
  solid(
    'M14 100C14 90 26 88 32 92C38 84 50 84 56 90C64 84 76 84 82 92C92 86 106 90 106 100C106 110 98 113 90 113H30C20 113 14 110 14 100Z',
    { base: '#E4F5FF', shade: hue.sky.base, light: white },
    { shift: [0, 6] },
  ),
].join('');

/**
 * `x`, `y` is the top of the pole, which runs 18 down. `flag(24, 4, …)` draws a pole from 22 up to
 * 4 and a pennant with its tip near 41 8.
 */
const flag = (x: number, y: number, colour: typeof hue.coral) =>
  line(`M${x} ${y + 18}V${y}`, ink, 4) +
  solid(
    polygon(
      [
        [x, y - 2],
        [x + 17, y + 4],
        [x, y + 10],
      ],
      2,
    ),
    colour,
    { shift: [0, 0], width: 3.5 },
  );

const castleStone = { base: '#D9CDF7', shade: '#A993DC', light: white };
/**
 * Flags precede the roofs, whose peaks at y 18 hide the pole feet at 22. The towers overlap the
 * wall by one unit on each side and cover its side outlines.
 */
const castle = [
  shadow(50, 106),
  flag(24, 4, hue.coral) + flag(92, 4, hue.sun),
  solid(polygon('10 42 24 18 38 42', 3), hue.blue, { shift: [5, 0] }) +
    solid(polygon('78 42 92 18 106 42', 3), hue.blue, { shift: [5, 0] }),
  solid('M36 48H46V56H54V48H66V56H74V48H84V104H36Z', castleStone, { shift: [0, 6] }),
  solid(box(12, 42, 25, 63, 3), castleStone, { shift: [6, 0], on: [line('M24 56V64', ink, 6)] }),
  solid(box(83, 42, 25, 63, 3), castleStone, { shift: [6, 0], on: [line('M95 56V64', ink, 6)] }),
  solid('M47 105V86C47 70 73 70 73 86V105Z', hue.wood, { shift: [0, 0], on: [line('M60 70V106', hue.wood.shade, 4)] }),
].join('');

/**
 * The needle is drawn upright, then turned 35 degrees about the dial's centre, 60 64; both must
 * move together. Its halves round just their outer tips, so they meet squarely along y 64.
 */
const compass = [
  solid(box(52, 4, 16, 16, 6), hue.sun, { shift: [3, 3] }),
  solid(ellipse(60, 64, 47), hue.sun, { shift: [6, 6] }),
  solid(ellipse(60, 64, 34), hue.snow, { shift: [-5, -5], on: [line('M60 34V38M60 90V94M30 64H34M86 64H90', ink, 5)] }),
  turn(
    35,
    [60, 64],
    solid(polygon('60 36 70 64 50 64', [1, 0, 0]), hue.coral, { shift: [5, 0], width: 4 }) +
      solid(polygon('50 64 70 64 60 92', [0, 0, 1]), hue.blue, { shift: [5, 0], width: 4 }),
  ),
  fill(ellipse(60, 64, 4), white) + line(ellipse(60, 64, 4), ink, 3),
].join('');

/**
 * Facets may overshoot the outline because `solid` clips them. The shift is zero since the facets
 * supply the shading, and the light area is painted over the dark one.
 */
const gem = (d: string, facets: string, light: string, material = hue.violet) =>
  solid(d, material, { shift: [0, 0], on: [fill(facets, material.shade), fill(light, material.light)] });

/**
 * The side crystals are drawn upright and tilted about points near their feet, −24 leaning left
 * and 24 right. The middle one overlaps them, and the rocks come last to bury all three bases.
 */
const crystal = [
  shadow(46, 106),
  turn(
    -24,
    [32, 100],
    gem(
      polygon('20 62 31 46 42 62 42 104 20 104', 2),
      'M32 40H48V110H34V62Z',
      'M18 62L31 44V60L26 62V104H18Z',
      hue.sky,
    ),
  ),
  turn(
    24,
    [88, 100],
    gem(polygon('78 66 89 50 100 66 100 104 78 104', 2), 'M90 46H106V110H92V66Z', 'M76 66L89 48V64L84 66V104H76Z', {
      base: '#F58FB0',
      shade: '#D8668D',
      light: '#FFC9DA',
    }),
  ),
  gem(polygon('40 36 60 8 80 36 80 104 40 104', 2), 'M60 0L86 36V110H66V38Z', 'M60 4L38 36V110H50V38Z'),
  line('M60 10L50 38M60 10L66 38M42 37L50 38H66L78 37', ink, 3),
  solid('M12 106C12 94 26 90 34 96C44 88 56 94 60 98C66 90 80 90 86 96C96 90 108 96 108 106Z', rock, { shift: [4, 4] }),
].join('');

/**
 * The lava starts above the rim and is trimmed by the cone's clip. The crater ellipse spans 60 ±
 * 19, exactly the cone's flat top from 41 to 79, so change them together.
 */
const volcano = [
  shadow(50, 106),
  melt(
    [area(ellipse(45, 24, 10)), area(ellipse(60, 19, 12)), area(ellipse(75, 26, 9))],
    { base: '#DCE5EE', shade: '#B5C5D5', light: white },
    4,
    [3, 4],
  ),
  solid(
    'M41 41H79C84 68 96 90 112 104H8C24 90 36 68 41 41Z',
    { base: '#A56A4F', shade: '#7D4A35', light: '#C98F73' },
    {
      shift: [10, 4],
      on: [
        fill(
          'M38 34H82C84 50 86 54 84 62C80 70 76 62 74 56C72 70 72 82 66 84C60 84 60 70 58 60C56 68 50 74 46 68C42 60 40 48 38 34Z',
          hue.coral.base,
        ),
        fill('M44 34H76C76 44 72 48 68 44C66 54 62 58 60 48C56 54 48 50 44 34Z', hue.sun.base),
      ],
    },
  ),
  solid(ellipse(60, 41, 19, 6), hue.sun, { shift: [0, 0] }),
].join('');

/**
 * One petal is repeated at steps of 60 degrees around 60 42, and its shade turns with it. The
 * petals reach within 6 of that centre, so the heart of radius 14 covers their inner ends.
 */
const flower = [
  shadow(28, 108),
  melt([tube('M60 106C58 92 62 78 60 62', 6)], hue.leaf, width, [2, 0]),
  solid('M58 98C40 100 30 92 26 78C42 76 54 84 58 98Z', hue.leaf, { shift: [4, 4] }),
  solid('M62 92C62 78 74 70 92 70C92 84 78 94 62 92Z', hue.leaf, { shift: [4, 4] }),
  ...[0, 60, 120, 180, 240, 300].map((angle) =>
    turn(angle, [60, 42], solid(ellipse(60, 21, 12.5, 15), hue.rose, { shift: [2, 2] })),
  ),
  solid(ellipse(60, 42, 14), hue.sun, { shift: [4, 4] }),
].join('');

/**
 * The side pockets extend 6 units under the body, which is painted after them and hides their
 * inner edges.
 */
const backpack = [
  shadow(42, 108),
  line('M44 22C44 4 76 4 76 22', ink, 12) + line('M44 22C44 4 76 4 76 22', hue.blue.shade, 3.5),
  solid(box(8, 58, 20, 38, 8), hue.blue, { shift: [0, 4] }) +
    solid(box(92, 58, 20, 38, 8), hue.blue, { shift: [4, 4] }),
  solid('M22 46C22 26 38 18 60 18C82 18 98 26 98 46V96C98 104 94 108 86 108H34C26 108 22 104 22 96Z', hue.leaf, {
    shift: [7, 6],
    on: [line('M32 46C33 36 38 31 46 28', hue.leaf.light, 6)],
  }),
  solid(box(32, 64, 56, 36, 10), hue.sun, { shift: [5, 5] }),
  line('M44 76H76', ink, 5),
  solid(ellipse(60, 44, 10), hue.snow, { shift: [0, 0], width: 4 }) +
    turn(35, [60, 44], fill(polygon('60 36 64 44 60 52 56 44'), hue.coral.base)),
].join('');

/** For the places that the map shows larger: keeps their corners inside the round stop. */
const inset = (scale: number, drawing: string) => group(`translate(60 59) scale(${scale}) translate(-60 -59)`, drawing);

/**
 * Values are SVG fragments without a root element, so the user supplies the 120 × 120 canvas. They
 * are built once on load, with clip ids already fixed in the text. `inset` shrinks about 60 59: at
 * 0.86 the mountain's corner at 8 102 moves to about 15.3 96.
 */
export const landmarks: Readonly<Record<string, string>> = {
  tree: inset(0.93, tree),
  chest,
  mountain: inset(0.86, mountain),
  bridge,
  lighthouse,
  tent: inset(0.88, tent),
  cave,
  boat,
  waterfall,
  castle,
  compass,
  crystal,
  volcano: inset(0.86, volcano),
  flower: inset(0.93, flower),
  backpack,
};
