/** The things that exercises count, weigh and share out. Canvas: 120 × 120; each must be told at 22 points. */
import {
  area,
  blob,
  box,
  ellipse,
  fill,
  group,
  hue,
  ink,
  lettering,
  line,
  melt,
  pen,
  polygon,
  tube,
  turn,
  white,
} from './kit';

/**
 * Passed to the pen below and again to each melt call, so both kinds of outline share one
 * thickness. Small parts override it with their own width of 3.5 or 4.
 */
const width = 5;
/**
 * Each drawing is a string of SVG markup in which later pieces paint over earlier ones, so the
 * order of a list is its depth order: moving an entry changes what hides what. The helpers are
 * const arrow functions called while the module loads, so each must stay above the first drawing
 * that uses it.
 */
const solid = pen(width, 6);

/**
 * The path starts at 0 0, so x and y place that end of the leaf, and rotation and scale work about
 * it. SVG applies the list from right to left: scale, rotate, then move. For leaf(92, 19, -172,
 * 1.15) the far point (36, -18) grows to about (41, -21), turns, and lands near (48, 34), left of
 * and below the start.
 */
const leaf = (x: number, y: number, angle: number, size = 1) =>
  group(
    `translate(${x} ${y}) rotate(${angle}) scale(${size})`,
    solid('M0 0C4 -16 20 -22 36 -18C34 -2 18 8 0 0Z', hue.leaf, {
      shift: [3, 4],
      on: [line('M4 -2C14 -6 22 -11 30 -15', hue.leaf.shade, 3)],
    }),
  );

/**
 * The hub is drawn second or the tyre would cover it. It scales with the tyre: radius 15 gives a
 * hub of 6.3. The lowest point is y + radius, so the truck's wheels at 95 with radius 15 stand at
 * 110.
 */
const wheel = (x: number, y: number, radius: number, hub = hue.stone) =>
  solid(ellipse(x, y, radius), hue.night, { shift: [2, 3] }) +
  solid(ellipse(x, y, radius * 0.42), hub, { shift: [1, 1], width: 3.5 });

/**
 * Named because the palette is too long to sit inline; the two patches of blush and green use the
 * common hues instead.
 */
const mangoHue = { base: '#FFB02E', shade: '#E98A1F', light: '#FFE08A' };
/**
 * The leaf comes last so that it lies over both the fruit and the stalk. The blush patches start
 * at or above the top of the canvas, well past the skin, so that no bare strip is left along the
 * edge.
 */
const mango = [
  solid(
    'M88 20C108 26 116 46 108 68C98 94 66 114 38 110C24 108 16 100 8 98C12 92 10 84 12 72C18 42 56 10 88 20Z',
    mangoHue,
    {
      shift: [5, 7],
      on: [
        fill('M50 0C96 0 130 30 112 74C104 58 92 48 78 44C62 40 50 42 36 52Z', hue.coral.base, 0.9),
        fill('M78 0C110 4 124 30 116 52C108 38 92 30 72 30Z', hue.leaf.base, 0.9),
        line('M28 72C32 60 40 52 50 46', '#FFE9A8', 7),
      ],
    },
  ),
  line('M92 22C95 16 99 12 104 9', ink, 7),
  leaf(92, 19, -172, 1.15),
].join('');

/**
 * Runs at once and leaves only the finished string, keeping the working shapes out of module
 * scope.
 */
const ball = (() => {
  const globe = ellipse(60, 60, 50);
  // Draws one panel and its seam at the top of the ball, then turns both about the centre, so a
  // single set of coordinates serves all five positions. It is handed straight to map, which also
  // passes an index: a second parameter added here would silently receive it.
  const patch = (angle: number) =>
    turn(angle, [60, 60], fill(polygon('42 4 78 4 71 21 60 27 49 21', 3), ink) + line('M60 27V43', ink, 5));
  // The central pentagon, with corners 18 from the centre. Each seam ends at distance 17, just
  // inside a corner, so panel and pentagon join without a gap.
  const heart = polygon(
    Array.from({ length: 5 }, (_, tip) => {
      // A fifth of a circle for each corner, less a quarter turn because y grows downwards and the
      // first corner must point up. Corner 0 is (60, 42) and corner 1 about (77.1, 54.4), in line
      // with the seams at 0 and 72 degrees.
      const angle = (2 * Math.PI * tip) / 5 - Math.PI / 2;
      // The const assertion keeps this a pair; without it the type would widen to number[], of no
      // known length.
      return [60 + 18 * Math.cos(angle), 60 + 18 * Math.sin(angle)] as const;
    }),
    3,
  );
  // Five steps of 72 degrees close the circle. The pentagon follows the panels so that it covers
  // the inner ends of their seams.
  return solid(globe, hue.snow, { shift: [8, 8], on: [...[0, 72, 144, 216, 288].map(patch), fill(heart, ink)] });
})();

/**
 * Drawn square to the canvas and tilted as one piece, so coordinates can be edited without
 * allowing for the tilt. The order is back cover, page edges, front cover: the front ends at 90
 * and leaves the pages showing below it.
 */
const book = turn(
  -8,
  [60, 60],
  [
    solid(polygon('22 14 96 14 102 20 102 106 26 106 18 98 18 20', 8), hue.blue, { shift: [0, 0] }),
    solid(polygon('26 88 98 88 98 102 26 102', 4), hue.snow, {
      shift: [0, 0],
      width: 4,
      on: [line('M30 95H96', hue.stone.base, 3)],
    }),
    solid(polygon('18 12 100 12 100 90 18 90', 8), hue.blue, {
      shift: [6, 6],
      on: [
        fill(box(12, 6, 20, 90), hue.blue.shade),
        fill(box(44, 28, 42, 24, 5), hue.sun.base),
        line('M52 64H78', hue.blue.light, 6),
      ],
    }),
  ].join(''),
);

/**
 * The flat top runs from 26 to 94 at height 40; the rolled rim of the sack, from 34 to 50, has to
 * keep covering that edge.
 */
const sackShape = 'M26 40C10 62 6 96 22 108C40 114 80 114 98 108C114 96 110 62 94 40Z';

/**
 * The ellipse is centred on the same point it is turned about, so the angle changes only its lean,
 * never its place. It has no outline, which would swamp something 6 wide.
 */
const grain = (x: number, y: number, angle: number, colour: string) =>
  turn(angle, [x, y], fill(ellipse(x, y, 3, 6.5), colour));

/**
 * The rice reaches down to 44 and the sack starts at 40, so rice, sack, rim is the order that
 * hides both edges under the rim. The label's grains are joined here first: an array left nested
 * would be turned into text with commas between its items.
 */
const riceSack = [
  solid('M26 44C28 22 44 10 60 10C76 10 92 22 94 44Z', hue.snow, {
    shift: [4, 0],
    on: [
      grain(46, 30, 60, '#AFC2D4'),
      grain(62, 20, -50, '#AFC2D4'),
      grain(74, 32, 30, '#AFC2D4'),
      grain(58, 35, 80, '#AFC2D4'),
    ],
  }),
  solid(sackShape, { base: '#E2B878', shade: '#C18F4C', light: '#F6DDB0' }, { shift: [8, 6] }),
  solid(
    polygon('20 34 100 34 104 50 16 50', 8),
    { base: '#F1D3A0', shade: '#D6A866', light: white },
    { shift: [0, 5] },
  ),
  solid(box(34, 62, 52, 38, 8), hue.coral, { shift: [0, 0], width: 4 }),
  [46, 60, 74].map((x) => grain(x, 74, 28, white) + grain(x, 89, 28, white)).join(''),
].join('');

/**
 * Each kernel pair is mirrored about the stem at x = 60 by side, -1 or 1, and pivots on the stem 5
 * below y, so the row at 66 pivots at 71. The top kernel, centred at 56 and 8 high each way, ends
 * at 64 where the stem begins. flatMap and the spread keep the list flat; nested arrays would put
 * commas in the markup.
 */
const flourSack = [
  solid('M34 30C20 16 26 8 38 12C46 4 54 6 60 11C66 6 74 4 82 12C94 8 100 16 86 30Z', hue.snow, { shift: [4, 3] }),
  solid('M34 34C14 54 10 94 22 106C36 114 84 114 98 106C110 94 106 54 86 34Z', hue.snow, { shift: [9, 6] }),
  solid(box(30, 25, 60, 13, 6), hue.coral, { shift: [0, 4] }),
  line('M60 102V64', '#D38A12', 4.5),
  ...[66, 79, 92].flatMap((y) =>
    [-1, 1].map((side) => turn(side * 42, [60, y + 5], fill(ellipse(60 + side * 2, y - 5, 4.4, 8), hue.sun.shade))),
  ),
  fill(ellipse(60, 56, 4.4, 8), hue.sun.shade),
].join('');

/**
 * Stripes fan out because their ends are spread wider than their starts: x = -34 runs from 47 to
 * 19.8. The slice covers the whole melon's lower left. Its pale and red layers start at 54, above
 * the cut at 62, so that colour reaches the edge. Each seed row must hold two numbers, since the
 * exclamation marks silence the compiler's check for a missing one.
 */
const watermelon = [
  solid(ellipse(64, 50, 46, 42), hue.leaf, {
    on: [-34, -12, 12, 36].map((x) =>
      line(`M${64 + x * 0.5} 4C${64 + x * 1.4 - 5} 24 ${64 + x * 1.4 + 6} 44 ${64 + x * 1.3} 96`, '#1F7344', 8),
    ),
  }),
  solid(
    'M6 62L90 62C92 92 74 112 48 112C22 112 6 90 6 62Z',
    { base: '#1F8A4C', shade: '#1F7344', light: '#1F8A4C' },
    {
      shift: [0, 0],
      on: [
        fill('M8 54H88V62C88 88 72 104 48 104C24 104 10 86 10 62Z', '#E4F7DC'),
        fill('M14 54H82V62C82 84 68 97 48 97C28 97 14 84 14 62Z', hue.coral.base),
        ...[
          [26, 70],
          [42, 68],
          [58, 69],
          [73, 70],
          [34, 83],
          [51, 85],
          [66, 82],
        ].map(([x, y]) => fill(ellipse(x!, y!, 3.6, 5), ink)),
      ],
    },
  ),
].join('');

/**
 * Outlined lines are made by stroking one path twice, wide in ink and then narrow in colour.
 * Widths 12 and 5.5 leave 3.25 of ink on each side, as do 9 and 2.5 on the wheels. The two frame
 * paths must stay identical, and their points at (28, 78) and (92, 78) must match the wheel
 * centres.
 */
const bicycle = [
  ...[28, 92].map(
    (x) =>
      line(ellipse(x, 78, 21), ink, 9) + line(ellipse(x, 78, 21), hue.stone.base, 2.5) + fill(ellipse(x, 78, 5), ink),
  ),
  line('M28 78L44 46H80L58 78ZM44 46L58 78M92 78L78 34', ink, 12),
  line('M28 78L44 46H80L58 78ZM44 46L58 78M92 78L78 34', hue.coral.base, 5.5),
  line('M78 34L74 24H92', ink, 7),
  line('M33 37H53', ink, 9),
  line('M43 40L44 46', ink, 6),
  fill(ellipse(58, 78, 7), ink),
  fill(ellipse(58, 78, 3), hue.sun.base),
].join('');

/**
 * Ears come first so that the head hides their inner edges, and the nose comes last to cover the
 * point where the two halves of the mouth meet. Both glints sit 2 left of and 3 above their eyes;
 * moving one alone would make the dog squint.
 */
const dog = [
  solid(
    'M34 22C16 18 4 40 8 64C11 80 24 84 32 72Z',
    { base: '#8F5A30', shade: '#6F421F', light: '#B57B4A' },
    { shift: [3, 4] },
  ),
  solid(
    'M86 22C104 18 116 40 112 64C109 80 96 84 88 72Z',
    { base: '#8F5A30', shade: '#6F421F', light: '#B57B4A' },
    { shift: [3, 4] },
  ),
  solid(
    'M60 14C88 14 98 36 98 60C98 90 82 108 60 108C38 108 22 90 22 60C22 36 32 14 60 14Z',
    { base: '#E5B27C', shade: '#C98D52', light: '#F8D9B2' },
    {
      on: [fill('M60 6C70 26 68 44 82 58C98 76 88 112 60 112C32 112 22 76 38 58C52 44 50 26 60 6Z', '#FFF3E0')],
    },
  ),
  fill(ellipse(42, 50, 6.5, 8), ink) +
    fill(ellipse(78, 50, 6.5, 8), ink) +
    fill(ellipse(40, 47, 2.4), white) +
    fill(ellipse(76, 47, 2.4), white),
  solid('M52 86C52 104 68 104 68 86Z', hue.coral, { shift: [2, 0], width: 4 }),
  line('M42 80C48 90 58 88 60 80C62 88 72 90 78 80', ink, 5),
  fill(polygon('47 63 73 63 60 79', 7), ink),
].join('');

/**
 * Drawn upright about x = 60 and longer than the canvas, from -9 to 128, then shrunk and turned
 * about the centre to lie corner to corner: the tip at (60, 128) lands near (15, 105). The corner
 * list goes point by point, so its 4 belongs to the tip. Over the full yellow body, a dark right
 * strip and a light left strip leave the middle as the third face.
 */
const pencil = group(
  'translate(60 60) rotate(45) scale(.93) translate(-60 -60)',
  [
    solid(polygon('42 -9 78 -9 78 12 42 12', 8), hue.coral, { shift: [6, 0] }),
    solid(box(42, 8, 36, 13), hue.stone, { shift: [6, 0] }),
    solid(polygon('42 21 78 21 78 88 60 128 42 88', [0, 0, 0, 4, 0]), hue.cream, {
      shift: [0, 0],
      on: [
        fill('M38 18H82V90L72 84L60 91L48 84L38 90Z', hue.sun.base),
        fill('M67 18H82V90L72 84L67 87Z', hue.sun.shade),
        fill('M38 18H51V86L48 84L38 90Z', hue.sun.light),
        fill('M30 108H90V140H30Z', ink),
      ],
    }),
  ].join(''),
);

/**
 * A block with three visible faces that meet at (98, 40) or, on the rubber, (100, 40). The faces
 * are painted inside one outline, so moving a corner of the polygon means moving the matching edge
 * of the light top and dark side. The sleeve covers everything from 46 rightwards.
 */
const eraser = turn(
  -28,
  [60, 60],
  [
    solid(
      polygon('8 40 22 28 112 28 112 76 98 90 8 90', 8),
      { base: '#F7A1B0', shade: '#DB6F86', light: '#FFD1DA' },
      {
        shift: [0, 0],
        on: [fill('M100 90L100 40L116 26V80Z', '#DB6F86'), fill('M0 40H100L116 24H14Z', '#FFC6D1')],
      },
    ),
    solid(polygon('46 40 60 28 112 28 112 76 98 90 46 90', 5), hue.blue, {
      shift: [0, 0],
      on: [
        fill('M98 92L98 40L116 24V80Z', hue.blue.shade),
        fill('M40 40H98L116 24H58Z', hue.blue.light),
        line('M60 66H84', white, 7),
      ],
    }),
  ].join(''),
);

/**
 * The inner ring's shift has the opposite sign to the rim's, which sets its shading against the
 * rim's. The holes are 12 from the centre each way, about 17 in all, so with radius 7 they stay
 * well within the ring of 33.
 */
const button = [
  solid(ellipse(60, 60, 50), hue.violet, {
    shift: [7, 7],
    on: [line('M24 46C30 32 40 24 52 20', hue.violet.light, 7)],
  }),
  solid(ellipse(60, 60, 33), hue.violet, { shift: [-5, -5], width: 4 }),
  ...[
    [48, 48],
    [72, 48],
    [48, 72],
    [72, 72],
  ].map(([x, y]) => fill(ellipse(x!, y!, 7), ink)),
].join('');

/**
 * The fold shares the slanted edge from (74, 8) to (98, 32) with the sheet's cut corner; change
 * the two together or a gap opens.
 */
const paperSheet = turn(
  6,
  [60, 60],
  [
    solid(polygon('24 8 74 8 98 32 98 112 24 112', 6), hue.snow, {
      on: [line('M38 50H84M38 66H84M38 82H84M38 98H66', '#8FB2D6', 5)],
    }),
    solid(polygon('74 8 98 32 74 32', 4), hue.sky, { shift: [0, 0] }),
  ].join(''),
);

/**
 * All three loads end at 64, and the truck's bed, drawn after them from 52, hides their lower 12
 * so that they seem to stand inside. The chassis then covers the bottom of bed and cab, and the
 * wheels go over it.
 */
const truck = [
  solid(box(12, 30, 24, 34, 4), hue.wood, { shift: [4, 0], on: [line('M8 42H40', hue.wood.light, 5)] }),
  solid(box(34, 18, 24, 46, 4), hue.coral, { shift: [4, 0] }),
  solid(box(54, 34, 22, 30, 4), hue.leaf, { shift: [4, 0] }),
  solid(box(4, 52, 78, 36, 4), hue.blue, { shift: [0, 7] }),
  solid('M80 36H98C107 36 113 56 115 66V88H80Z', hue.sun, { shift: [4, 5] }),
  solid('M88 45H98C102 47 105 56 106 64H88Z', hue.sky, { shift: [0, 0], width: 4 }),
  solid(box(3, 82, 114, 10, 4), hue.night, { shift: [0, 0], width: 4 }),
  wheel(28, 95, 15),
  wheel(92, 95, 15),
].join('');

/**
 * Named because the trunk's creases and the ear borrow its shade.
 */
const elephantHue = { base: '#9DB4CB', shade: '#7590AB', light: '#C9D8E6' };
/**
 * Body, legs, tail, head and trunk go through a single melt call, while the ear is a separate
 * solid on top so that it keeps its own outline against the head. The eye and tusk follow and stay
 * in front.
 */
const elephant = [
  melt(
    [
      area(ellipse(74, 54, 35, 31)),
      tube('M52 78V100', 18),
      tube('M94 74V100', 18),
      tube('M106 50C112 58 112 66 111 74', 5),
      area(ellipse(42, 48, 24)),
      tube('M28 54C23 72 24 88 13 90', 14),
    ],
    elephantHue,
    width,
    [5, 5],
    [line('M16 72H30M15 82H26', elephantHue.shade, 3)],
  ),
  solid(
    'M48 22C72 14 84 32 78 54C74 70 58 72 50 62Z',
    { base: '#C3D2E1', shade: elephantHue.shade, light: white },
    { shift: [4, 4] },
  ),
  fill(ellipse(35, 45, 4.5, 5.5), ink),
  fill(ellipse(33.6, 43, 1.7), white),
  solid('M34 65C36 76 32 84 24 86C28 80 28 72 28 65Z', hue.cream, { shift: [0, 0], width: 3.5 }),
].join('');

/**
 * Each layer hides the foot of the one before: funnels end at 44 behind a cabin starting at 40,
 * the cabin ends at 68 behind a hull starting at 62, and the waves cover the hull's bottom at 100.
 */
const ship = [
  solid(box(56, 14, 16, 30, 3), hue.coral, { shift: [4, 0], on: [fill(box(50, 20, 30, 8), white)] }),
  solid(box(78, 20, 14, 24, 3), hue.coral, { shift: [4, 0], on: [fill(box(70, 25, 30, 7), white)] }),
  solid(polygon('38 40 100 40 104 68 32 68', 5), hue.snow, {
    shift: [6, 0],
    on: [46, 62, 78, 94].map((x) => fill(ellipse(x, 54, 4.5), hue.blue.base)),
  }),
  solid(polygon('4 62 116 62 102 100 24 100', [4, 4, 10, 14]), hue.blue, {
    shift: [5, 6],
    on: [fill('M0 88H120V110H0Z', hue.coral.shade)],
  }),
  solid(
    'M8 100C16 90 26 90 34 98C42 90 52 90 60 98C68 90 78 90 86 98C94 90 104 90 112 100C112 110 104 114 96 114H24C16 114 8 110 8 100Z',
    hue.sky,
    { shift: [0, -6], width: 4 },
  ),
].join('');

/**
 * The boiler and cab both end at 84, so the dark footplate from 78 to 92 covers their lower edges.
 * The wheels come last and take a yellow hub in place of the default stone.
 */
const train = [
  solid(polygon('32 14 50 14 46 38 36 38', 3), hue.night, { shift: [3, 0] }),
  solid('M10 46C10 38 16 34 24 34H72V84H10Z', hue.coral, { shift: [0, 8], on: [line('M58 30V90', hue.sun.base, 6)] }),
  solid(box(64, 16, 44, 68, 4), hue.coral, { shift: [6, 6] }),
  solid(box(58, 8, 56, 13, 5), hue.blue, { shift: [0, 4] }),
  solid(box(76, 30, 22, 22, 4), hue.sky, { shift: [0, 0], width: 4 }),
  solid(ellipse(12, 58, 7), hue.sun, { shift: [0, 0], width: 4 }),
  solid(polygon('10 78 114 78 114 92 2 92', 4), hue.night, { shift: [0, 4] }),
  wheel(28, 96, 13, hue.sun),
  wheel(58, 96, 13, hue.sun),
  wheel(94, 96, 13, hue.sun),
].join('');

/**
 * Shared by the three lobes, so that they read as one fruit.
 */
const pumpkinHue = { base: '#F58B2E', shade: '#D2661A', light: '#FFC184' };
/**
 * The middle lobe is drawn after the side ones and overlaps each by 23, since they reach in to 56
 * and 64 and it spans 33 to 87. Its top at 29 also hides the foot of the stalk at 32. The stalk is
 * stroked twice along one path, 15 then 6, for an ink edge of 4.5.
 */
const pumpkin = [
  line('M60 32C58 22 62 14 70 10', ink, 15),
  line('M60 32C58 22 62 14 70 10', hue.leaf.shade, 6),
  solid(ellipse(30, 70, 26, 36), pumpkinHue, { shift: [4, 6] }),
  solid(ellipse(90, 70, 26, 36), pumpkinHue, { shift: [6, 6] }),
  solid(ellipse(60, 70, 27, 41), pumpkinHue, {
    shift: [6, 6],
    on: [line('M46 54C48 46 52 42 56 40', pumpkinHue.light, 6)],
  }),
  line('M14 60C16 52 20 48 24 46', pumpkinHue.light, 6),
].join('');

/**
 * Before any tilt the books all end at 64, behind a box front that starts at 52, so they seem to
 * stand in it. The flaps are last because they fold outwards over the front, hinged on its top
 * edge at 52. Their base and shade are equal to keep them one flat tone.
 */
const bookBox = [
  turn(
    -10,
    [34, 40],
    solid(box(22, 12, 18, 52, 3), hue.coral, { shift: [4, 0], on: [line('M16 24H46', hue.coral.light, 5)] }),
  ),
  solid(box(44, 8, 18, 56, 3), hue.blue, { shift: [4, 0], on: [line('M40 20H70', hue.blue.light, 5)] }),
  solid(box(62, 18, 14, 46, 3), hue.leaf, { shift: [4, 0] }),
  turn(
    12,
    [86, 40],
    solid(box(78, 14, 17, 50, 3), hue.violet, { shift: [4, 0], on: [line('M70 26H110', hue.violet.light, 5)] }),
  ),
  solid(
    polygon('12 52 108 52 102 112 18 112', 5),
    { base: '#D9A05F', shade: '#B57C3E', light: '#EFC48F' },
    { shift: [6, 0], on: [fill(box(50, 44, 20, 28), '#EFC48F')] },
  ),
  solid(polygon('12 52 48 52 36 70 2 68', 4), { base: '#EFC48F', shade: '#EFC48F', light: white }, { shift: [0, 0] }),
  solid(
    polygon('108 52 72 52 84 70 118 68', 4),
    { base: '#EFC48F', shade: '#EFC48F', light: white },
    { shift: [0, 0] },
  ),
].join('');

/**
 * Windows are strokes 1 long and 4.5 wide, in two columns at 32% and 68% of the width. A tower at
 * (18, 14), 20 wide, gets them at x 24.4 and 31.6, and y 25, 36 and 47. There are three rows
 * whatever the height, the last ending at y + 34, so a tower much lower than the 38 used here
 * would have windows at its very foot.
 */
const tower = (x: number, y: number, wide: number, high: number, material: typeof hue.blue) =>
  solid(box(x, y, wide, high, 3), material, {
    shift: [5, 0],
    on: Array.from({ length: 3 }, (_, row) =>
      line(`M${x + wide * 0.32} ${y + 11 + row * 11}v1M${x + wide * 0.68} ${y + 11 + row * 11}v1`, '#FFF3B8', 4.5),
    ),
  });

/**
 * The four towers differ in height but all end at 80, so y + high must stay 80; the road from 76
 * then hides their bases. In each pair the lower tower comes second and stands in front.
 */
const roadCities = [
  solid('M36 78C44 48 74 48 84 78Z', hue.leaf, { shift: [4, 4] }),
  tower(18, 14, 20, 66, hue.blue) + tower(4, 34, 18, 46, hue.coral),
  tower(80, 24, 20, 56, hue.violet) + tower(97, 42, 18, 38, hue.sun),
  solid(box(3, 76, 114, 32, 7), hue.night, { shift: [0, 0] }),
  line('M16 92H28M42 92H54M68 92H80M94 92H104', white, 5),
].join('');

/**
 * The floor is a band painted on the wall panel from 88 down. The bed's legs start at 92 and its
 * blanket, drawn later, ends at 94, which hides their tops. The window bars cross at (37, 34), the
 * exact middle of the pane.
 */
const room = [
  solid(
    box(6, 8, 108, 104, 8),
    { base: '#FFE9BF', shade: '#FFE9BF', light: white },
    {
      shift: [0, 0],
      on: [fill(box(0, 88, 120, 40), hue.wood.light), line('M0 88H120', ink, 4)],
    },
  ),
  solid(box(18, 18, 38, 32, 4), hue.sky, { shift: [0, 0], width: 4, on: [line('M37 14V54M14 34H60', white, 4)] }),
  line('M86 32V52', ink, 5),
  solid(polygon('74 42 80 22 94 22 100 42', 3), hue.coral, { shift: [4, 0], width: 4 }),
  line('M22 92V101M98 92V101', ink, 7),
  solid(box(17, 56, 12, 38, 4), hue.wood, { shift: [3, 0] }),
  solid(box(26, 64, 28, 16, 6), hue.snow, { shift: [0, 4], width: 4 }),
  solid(box(26, 74, 76, 20, 5), hue.blue, { shift: [0, 8] }),
].join('');

/**
 * The highlight keeps about 43 to 44 from the centre, so a stroke of 6 fits between the inner ring
 * at 38 and the rim at 51. It is drawn last to lie over both.
 */
const coin = [
  solid(ellipse(60, 60, 51), hue.sun, { shift: [6, 6] }),
  solid(ellipse(60, 60, 38), hue.sun, { shift: [-5, -5], width: 4 }),
  lettering('$', 60, 81, 60, '#A86A00'),
  line('M18 50C21 38 27 29 36 23', hue.sun.light, 6),
].join('');

/**
 * The stalk starts at (60, 34), the very point of the dip in the fruit's outline, and the fruit is
 * drawn after it so that the join is covered.
 */
const apple = [
  line('M60 34C58 22 62 14 68 9', ink, 7),
  leaf(62, 26, 4, 1),
  solid(
    'M60 34C72 22 108 24 108 60C108 88 90 112 76 112C68 112 66 108 60 108C54 108 52 112 44 112C30 112 12 88 12 60C12 24 48 22 60 34Z',
    hue.coral,
    {
      shift: [7, 6],
      on: [line('M26 58C27 46 32 40 40 38', hue.coral.light, 8)],
    },
  ),
].join('');

/**
 * Shared by the two figures below so that their faces and limbs match.
 */
const skin = { base: '#D9996B', shade: '#B97647', light: '#F0BE97' };
const hair = { base: '#4A2E22', shade: '#33201A', light: '#7A5140' };

/**
 * Built from the back: legs, shoes, arms, shirt, head. The shirt's sleeves cover the tops of the
 * arms at 58, and the head, reaching down to 49, covers the collar at 47. The hair is painted on
 * the head from y = 0, above its top at 5, so that no skin shows along the crown.
 */
const person = [
  melt([tube('M48 76V102', 14), tube('M72 76V102', 14)], hue.blue, width, [4, 0]),
  solid('M35 112C35 104 40 101 46 101H56V112Z', hue.coral, { shift: [0, 3], width: 4 }),
  solid('M85 112C85 104 80 101 74 101H64V112Z', hue.coral, { shift: [0, 3], width: 4 }),
  melt([tube('M34 58L27 80', 11), tube('M86 58L93 80', 11)], skin, width, [3, 0]),
  solid('M42 47H78C88 47 92 54 94 65L81 70V88H39V70L26 65C28 54 32 47 42 47Z', hue.leaf, { shift: [6, 4] }),
  solid(ellipse(60, 27, 22), skin, {
    shift: [4, 4],
    on: [fill('M34 28C38 16 50 20 62 16C72 14 80 18 86 30V0H34Z', hair.base)],
  }),
  fill(ellipse(52, 30, 3, 4), ink) + fill(ellipse(68, 30, 3, 4), ink),
  line('M53 39C57 43 63 43 67 39', ink, 3.5),
].join('');

/**
 * The quill is drawn over the vane and runs on below it to (14, 116). All the barbs are one path,
 * so they share a single colour and thickness.
 */
const feather = turn(
  6,
  [60, 60],
  [
    solid(
      'M100 6C66 0 34 22 26 56C22 72 22 84 27 96C34 98 40 98 46 95L44 87L53 92C64 88 72 82 77 74L70 69L81 67C92 54 100 32 100 6Z',
      { base: '#BFE4FA', shade: '#7FC0E8', light: white },
      {
        shift: [7, 6],
        on: [line('M40 72L34 52M52 56L48 34M48 72L66 74M60 54L80 54M68 42L88 38M62 40L62 20', '#55AEE0', 3.5)],
      },
    ),
    line('M14 116C24 90 46 54 80 26', ink, 6),
  ].join(''),
);

/**
 * x is the left edge and the top is 40 wide: desk(68) spans 68 to 108 with legs at 72 and 104.
 * Legs come first so that the top hides where they begin, and the book, 18 wide at x + 11, is
 * centred on it.
 */
const desk = (x: number) =>
  line(`M${x + 4} 94V110M${x + 36} 94V110`, ink, 6) +
  solid(box(x, 82, 40, 13, 4), hue.wood, { shift: [0, 5] }) +
  solid(box(x + 11, 75, 18, 8, 2), hue.coral, { shift: [0, 0], width: 4 });

/**
 * The triangle, circle and square are the same outlines used elsewhere for filled shapes, but
 * stroked here, so they look drawn on the board.
 */
const classroom = [
  solid(box(8, 10, 104, 62, 6), hue.wood, { shift: [0, 0] }),
  solid(box(17, 19, 86, 44, 3), { base: '#2F7D5B', shade: '#24664A', light: white }, { shift: [0, 0], width: 4 }),
  line(polygon('30 52 40 32 50 52', 1), white, 4),
  line(ellipse(62, 42, 9), hue.sun.light, 4),
  line(box(78, 33, 16, 18), white, 4),
  desk(12),
  desk(68),
].join('');

/**
 * At angle 0 the toe points right and the shoe reaches from 7 left of x to roughly 15 right, 6
 * above and 6 below y. Turning about (x, y) swings the toe while that point stays put, so place it
 * near the end of the leg.
 */
const shoe = (x: number, y: number, angle: number) =>
  turn(
    angle,
    [x, y],
    solid(`M${x - 6} ${y - 6}H${x + 4}C${x + 12} ${y - 4} ${x + 15} ${y} ${x + 14} ${y + 6}H${x - 7}Z`, hue.sun, {
      shift: [0, 3],
      width: 4,
    }),
  );

/**
 * The order gives depth: far leg and arm, near leg, shorts, shirt, near arm, head. Shorts must
 * follow the legs to cover their upper ends at 78, and each shoe follows its leg for the same
 * reason at the foot. The front shoe at (74, 108) has its top at 102, where the leg stops.
 */
const runner = [
  melt([tube('M46 78L32 90L18 84', 10)], skin, width, [0, 3]),
  shoe(14, 80, 108),
  melt([tube('M48 48L30 50L26 64', 9)], skin, width, [2, 2]),
  melt([tube('M60 78L78 86L74 102', 11)], skin, width, [3, 0]),
  shoe(74, 108, 0),
  melt([tube('M48 74L37 86', 15), tube('M56 74L73 83', 15)], hue.blue, width, [0, 4]),
  solid('M44 44C54 38 68 42 69 52L64 78C56 83 46 81 40 77Z', hue.coral, { shift: [5, 3] }),
  melt([tube('M64 56L80 66L94 56', 9)], skin, width, [0, 3]),
  solid(ellipse(74, 26, 22), skin, {
    shift: [4, 4],
    on: [fill('M48 40C58 40 58 26 66 22C76 18 90 20 98 14L88 -2H46Z', hair.base)],
  }),
  fill(ellipse(79, 29, 3, 4), ink) + fill(ellipse(91, 28, 2.6, 4), ink),
  line('M79 38C83 41 88 40 90 37', ink, 3.5),
  line('M6 36H22M2 52H14M8 104H26', hue.sky.shade, 5),
].join('');

/**
 * The satchel comes after the calendar and overlaps its lower left, and its handle comes before
 * the satchel so that the ends at 46 are hidden. The calendar is turned as a unit, with its days
 * as three rows of four strokes, each 1 long and 6 wide.
 */
const schoolYear = [
  turn(
    6,
    [80, 42],
    [
      solid(box(44, 12, 70, 66, 7), hue.snow, { shift: [5, 5], on: [fill(box(40, 8, 80, 22), hue.coral.base)] }),
      line('M62 6V18M96 6V18', ink, 6),
      ...[42, 54, 66].map((y) => line(`M60 ${y}h1M74 ${y}h1M88 ${y}h1M101 ${y}h1`, hue.blue.base, 6)),
    ].join(''),
  ),
  line('M28 46C28 32 52 32 52 46', ink, 8),
  solid('M10 66C10 50 22 44 40 44C58 44 70 50 70 66V102C70 109 66 113 59 113H21C14 113 10 109 10 102Z', hue.blue, {
    shift: [6, 6],
  }),
  solid(box(20, 78, 40, 28, 8), hue.sun, { shift: [4, 4] }),
  line('M28 88H52', ink, 4),
].join('');

/**
 * The striped arm is turned 12 about its hinge at (14, 46) and then 10 more with the whole board,
 * so it stands open by 12 against the board. The popcorn is drawn before the tub, whose rim at 56
 * hides its lower edge at 58.
 */
const movie = [
  turn(
    -10,
    [44, 60],
    [
      solid(box(12, 46, 62, 46, 5), hue.night, { shift: [0, 0] }),
      turn(
        -12,
        [14, 46],
        solid(box(12, 29, 62, 15, 4), hue.snow, {
          shift: [0, 0],
          on: [fill('M18 22H32L24 50H10ZM44 22H58L50 50H36ZM70 22H84L76 50H62Z', ink)],
        }),
      ),
      line('M24 66H46M24 79H38', hue.stone.base, 5),
    ].join(''),
  ),
  solid(blob('58 58 56 44 68 38 76 30 88 34 98 36 106 46 106 58'), hue.cream, {
    shift: [4, 4],
    on: [line('M70 50C74 46 80 48 80 52M90 44C94 44 97 48 94 51', hue.sun.shade, 4)],
  }),
  solid(polygon('54 56 112 56 104 114 62 114', 4), hue.snow, {
    shift: [0, 0],
    on: [fill('M52 50H66L70 120H60ZM78 50H90L88 120H78ZM102 50H116L108 120H98Z', hue.coral.base)],
  }),
].join('');

/**
 * The strings are built once, when the module loads, and shared by every reader. They hold only
 * the inner markup, so the caller supplies the 120 × 120 frame. The key type is plain string, so a
 * misspelt name compiles and gives undefined; names of two words are hyphenated, unlike the
 * constants.
 */
export const objects: Readonly<Record<string, string>> = {
  mango,
  ball,
  book,
  'rice-sack': riceSack,
  watermelon,
  bicycle,
  dog,
  pencil,
  eraser,
  button,
  'paper-sheet': paperSheet,
  truck,
  elephant,
  ship,
  train,
  'flour-sack': flourSack,
  pumpkin,
  'book-box': bookBox,
  'road-cities': roadCities,
  room,
  coin,
  apple,
  person,
  feather,
  classroom,
  runner,
  'school-year': schoolYear,
  movie,
};
