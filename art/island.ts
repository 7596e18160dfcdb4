/**
 * The island that disappears. Its five places are the stations of one day, from the mist of the morning to the stars.
 * Canvas: 400 × 220, and 400 × 600 for the map. What lies far away has no outline; screens may cut the edges off.
 */
import {
  area,
  blob,
  box,
  ellipse,
  fill,
  group,
  type Hue,
  hue,
  ink,
  line,
  melt,
  type Point,
  pen,
  pointsOf,
  polygon,
  star,
  tube,
  turn,
  white,
  within,
} from './kit';
import { landmarks } from './landmarks';
import { hipArm, leaning, raisedArm } from './pimu';
import { chinArm, poses, standing } from './poses';

const solid = pen(3, 5);
/**
 * The same kind of pen with smaller numbers, for small parts such as coconuts, hubs and signs, and
 * for the little buildings of the map.
 */
const fine = pen(2.4, 3);

const sand = { base: '#F9DFA3', shade: '#E8BF74', light: '#FFF0CB' };
const grass = { base: '#6CC98A', shade: '#3FA363', light: '#B4EBC3' };
const jungle = { base: '#2F9A63', shade: '#1F7A50', light: '#63C489' };
const rock = { base: '#A9BACB', shade: '#7F95AA', light: '#D6E0EA' };
const ruin = { base: '#D9C9A8', shade: '#B39B73', light: '#F3E8CF' };
/**
 * Ropes are lines drawn twice, first wide in ink and then narrow in colour. Widths of 7 and 3
 * leave 2 of ink on each side. Poles, cords and handles below are made the same way, so both paths
 * of a pair must change together.
 */
const rope = { base: '#FFE08A', shade: '#D9940F', light: white };

/**
 * Parts are drawn around their own (0, 0), which lands on the point; `scale` also changes the
 * width of their outlines. Parts that already use canvas coordinates are only pushed aside by it:
 * with [-16, 0] the tip of the tent moves from x = 122 to 106.
 */
const place = ([x, y]: Point, scale: number, ...parts: readonly string[]) =>
  group(`translate(${x} ${y}) scale(${scale})`, ...parts);

/**
 * The added 1.5 keeps small shadows from shrinking to a thread: a radius of 24 gives a height of
 * 4.6 to each side, where 0.13 alone would give 3.1. It has to be painted before whatever stands
 * on it.
 */
const shadow = (x: number, y: number, radius: number) => fill(ellipse(x, y, radius, radius * 0.13 + 1.5), ink, 0.18);

/**
 * The point is near the middle, and the flat underside lies 9 × `scale` below it. Where several
 * clouds overlap, the scenes wrap them in one group with an opacity, so that the overlaps do not
 * come out whiter than the rest.
 */
const cloud = (x: number, y: number, scale: number, opacity = 1) =>
  place(
    [x, y],
    scale,
    fill('M-34 9C-48 9 -50 -9 -34 -11C-33 -28 -8 -32 -1 -19C9 -30 30 -23 28 -9C45 -10 46 9 32 9Z', white, opacity),
  );

/** Little crests on open water. */
const crests = (places: readonly Point[], colour = white, opacity = 0.75, size = 1) =>
  places
    .map(([x, y]) =>
      line(
        `M${x} ${y}q${5 * size} ${-5 * size} ${10 * size} 0q${5 * size} ${5 * size} ${10 * size} 0`,
        colour,
        2.4,
        opacity,
      ),
    )
    .join('');

/**
 * A single leaf, growing from (0, 0) to the right, with its notches below. `palm` turns it to
 * three angles and draws each twice. For the left side the mirroring is written before the turn,
 * so the leaf is turned first and then flipped, and both sides match. The origin must stay at the
 * root of the leaf, or the crown falls apart when it is turned.
 */
const frond = 'M0 2C8 -18 40 -24 60 2C53 0 49 2 46 7C41 2 36 2 32 6C27 1 22 1 18 5C12 1 6 1 0 2Z';

/** Stands on the point. */
const palm = (foot: Point, scale: number, lean: number) =>
  place(
    foot,
    scale,
    melt(
      [tube(`M0 0C${lean * 0.1} -30 ${lean * 0.5} -62 ${lean} -88`, 9)],
      hue.wood,
      3.4,
      [3, 0],
      [
        line(
          `M-8 -18H10M${lean * 0.2 - 8} -38H${lean * 0.2 + 10}M${lean * 0.5 - 8} -58H${lean * 0.5 + 10}`,
          hue.wood.shade,
          3,
        ),
      ],
    ),
    place(
      [lean, -90],
      1,
      ...[-62, -28, 14].flatMap((angle) => [
        group(`scale(-1 1) rotate(${angle})`, solid(frond, jungle, { shift: [0, 4] })),
        group(`rotate(${angle})`, solid(frond, grass, { shift: [0, 4] })),
      ]),
      fine(ellipse(-5, 6, 6), hue.wood, { shift: [2, 2] }) + fine(ellipse(6, 8, 6), hue.wood, { shift: [2, 2] }),
    ),
  );

/**
 * Stands on its point, reaching only 2 × `scale` below it and about 32 × `scale` to either side.
 * The low box joins the three round tops along the ground. The highlight uses the `light` of the
 * material, so a bush in another green needs no further change.
 */
const bush = (x: number, y: number, scale: number, material: Hue = grass) =>
  place(
    [x, y],
    scale,
    melt(
      [area(ellipse(-18, -8, 14)), area(ellipse(0, -16, 17)), area(ellipse(19, -8, 14)), area(box(-30, -8, 62, 10, 5))],
      material,
      3,
      [4, 5],
      [line('M-8 -26C-5 -29 0 -30 4 -29', material.light, 3.5)],
    ),
  );

// Morning: the beach -------------------------------------------------------------------------------

const wreck = place(
  [238, 118],
  1,
  line('M80 4L70 -76', ink, 10) + line('M80 4L70 -76', hue.wood.base, 4.5),
  line('M48 -42L112 -52', ink, 8) + line('M48 -42L112 -52', hue.wood.base, 3),
  solid('M50 -40L110 -49C120 -30 120 -12 116 2L106 -10L98 4L88 -8L78 6L68 -8L56 2C58 -14 56 -28 50 -40Z', hue.cream, {
    shift: [5, 4],
    on: [fill('M92 -54L104 -54C114 -34 112 -10 108 6L96 6C100 -14 98 -36 92 -54Z', hue.coral.base)],
  }),
  solid('M-8 2C36 18 112 18 164 -10L150 36C144 54 132 62 114 62H40C22 62 12 56 8 42Z', hue.wood, {
    shift: [4, 9],
    on: [line('M2 20C44 34 112 34 160 8M8 38C48 50 112 50 152 28', hue.wood.shade, 3.4)],
  }),
  fine('M60 40L64 28L77 31L86 24L104 29L108 42L98 51L84 47L70 52Z', hue.night, {
    shift: [-3, -3],
    on: [line('M82 20V54M96 20V54', ink, 7) + line('M82 20V54M96 20V54', hue.wood.shade, 3.6)],
  }),
);

/**
 * Drawn upright in canvas coordinates and then laid on its side around (186, 186). To move the
 * bottle, move that centre together with the paths; changing one alone swings it to another place.
 * The two boxes are the paper inside: the lighter one is 5 narrower and leaves a strip of shade at
 * the right.
 */
const bottle = turn(
  -62,
  [186, 186],
  solid(
    'M180 150H192V160C200 164 202 170 202 178V202C202 206 200 208 196 208H176C172 208 170 206 170 202V178C170 170 172 164 180 160Z',
    { base: '#CFF3EA', shade: '#8FD3C4', light: white },
    {
      shift: [4, 3],
      on: [fill(box(177, 172, 17, 30, 3), hue.cream.shade) + fill(box(177, 172, 12, 30, 3), hue.cream.base)],
    },
  ),
  fine(box(179, 141, 14, 12, 3), hue.wood, { shift: [3, 0] }),
);

/** As it is seen from everywhere on the island. */
const summit = (x: number, y: number, scale: number, colour: string) =>
  place(
    [x, y],
    scale,
    fill(
      'M-120 0C-92 -14 -70 -36 -44 -74C-34 -88 -24 -94 -12 -94H14C26 -94 34 -86 44 -72C70 -34 94 -14 126 0Z',
      colour,
    ),
    fill('M-13 -92V-112C-13 -122 -6 -127 1 -127C8 -127 15 -122 15 -112V-92Z', colour) +
      fill(box(-17, -114, 36, 4), colour),
  );

/**
 * From the far sky to the near sand. The sea starts at 92 and covers the foot of the summit, which
 * stands at 96, and the mist then hides the line where they meet. The shore is one curve painted
 * three times, each lower than the last: at the left edge the foam starts at 146, wet sand at 152
 * and dry sand at 160, which leaves bands of 6 and 8. A change to one curve is needed in all
 * three. The heap of sand comes after the wreck, so that the hull looks half buried.
 */
const beach = [
  fill(box(0, 0, 400, 220), '#FFDDBB') +
    fill(ellipse(150, 96, 240, 70), '#FFEBD0') +
    fill(ellipse(150, 92, 26), '#FFC77A'),
  summit(222, 96, 0.72, '#A9C8D4'),
  fill(box(0, 92, 400, 60), '#8FD6EC') + fill(box(0, 92, 400, 9), '#B5E6F3'),
  // Mist lies on the water.
  `<g opacity=".78">${cloud(36, 82, 1.5)}${cloud(262, 86, 1.25)}${cloud(186, 90, 0.9)}${cloud(226, 98, 0.7)}</g>`,
  crests([
    [22, 118],
    [112, 112],
    [176, 126],
    [60, 134],
  ]),
  fill('M0 146C60 132 120 148 190 134C260 122 340 128 400 116V220H0Z', white, 0.85),
  fill('M0 152C60 138 120 154 190 140C260 128 340 134 400 122V220H0Z', sand.shade),
  fill('M0 160C60 146 120 162 190 148C260 136 340 142 400 130V220H0Z', sand.base),
  fill('M0 200C80 186 250 206 400 180V220H0Z', sand.light),
  palm([372, 150], 0.95, -26),
  shadow(318, 181, 92),
  wreck,
  fill('M244 182C262 166 284 176 300 176C330 180 366 166 396 182C370 194 270 194 244 182Z', sand.base),
  // The rope that ties it is new.
  line('M246 124C222 128 208 142 204 160', ink, 7) + line('M246 124C222 128 208 142 204 160', rope.base, 3),
  solid(box(198, 150, 13, 26, 4), hue.wood, { shift: [4, 0] }) + line('M199 160H210', rope.base, 4),
  shadow(178, 200, 26),
  bottle,
  shadow(104, 177, 34),
  standing(poses.next, [104, 176], 0.118),
  turn(20, [262, 204], fine(star(262, 204, 9, 4.6, 5, 2), hue.coral, { shift: [1, 1] })),
  bush(20, 196, 0.9),
].join('');

// Noon: the path of the tides ----------------------------------------------------------------------

const stone = (x: number, y: number, radius: number) =>
  fill(ellipse(x, y + radius * 0.3, radius * 1.28, radius * 0.52), white, 0.75) +
  solid(
    `M${x - radius} ${y}C${x - radius} ${y - radius * 0.5} ${x + radius} ${y - radius * 0.55} ${x + radius} ${y}C${x + radius} ${y + radius * 0.42} ${x - radius} ${y + radius * 0.42} ${x - radius} ${y}Z`,
    rock,
    { shift: [0, radius * 0.22], width: Math.max(2, radius * 0.1) },
  );

/**
 * Drawn around (0, 0) with the ball of the foot at the top, so a footprint turned by 0 points up
 * the picture and one turned by about 70 leads to the right.
 */
const sole = 'M-3.8 -5C-3.8 -10.5 3.8 -10.5 3.8 -5C3.8 -1 2.2 0 2.6 3.5C3 8 -3 8 -2.6 3.5C-2.2 0 -3.8 -1 -3.8 -5Z';
/**
 * The move is written before the turn, so the print turns on its own spot; the other way round it
 * would swing about the corner of the canvas.
 */
const footprint = (x: number, y: number, angle: number, opacity: number) =>
  group(`translate(${x} ${y}) rotate(${angle})`, fill(sole, '#C99B50', opacity));

/** The depths of the morning: the third is the lowest. */
const tideBoard = [
  shadow(66, 182, 26),
  solid(box(61, 96, 11, 88, 3), hue.wood, { shift: [4, 0] }),
  solid(box(22, 54, 90, 70, 7), hue.wood, { shift: [0, 6] }),
  fine(box(29, 60, 76, 54, 4), hue.cream, { shift: [0, 0] }),
  ...[60, 50, 30, 55].map((depth, row) => fill(box(44, 65 + row * 12, depth * 0.9, 8, 2.5), hue.blue.base)),
  ...[0, 1, 2, 3].map((row) => fill(ellipse(37, 69 + row * 12, 2.6), ink)),
].join('');

/**
 * The stones of the path are listed from the far shore to the near one, growing from a radius of 7
 * to 34 while they come down the picture; this order lets a nearer stone cover the foam and rim of
 * the one behind it. The pale shape below them is the shallow water that they cross. The four
 * footprints lead towards the large stone, alternating in height like left and right feet, and
 * fade from 0.95 to 0.4. Pimu is put together from back to front: what belongs behind the body,
 * the body, then the arms before it.
 */
const tides = [
  fill(box(0, 0, 400, 220), '#9EDCF8') + fill(ellipse(200, 92, 300, 58), '#C9EEFD'),
  fill(ellipse(344, 30, 19), hue.sun.light) + fill(ellipse(344, 30, 14), hue.sun.base),
  cloud(150, 34, 0.9) + cloud(262, 22, 0.6),
  fill('M120 100C160 92 186 68 210 52C236 34 262 46 280 50C306 54 340 44 400 62V100Z', '#8CCFA4'),
  fill('M168 100C200 94 226 80 250 68C286 54 330 66 400 70V104Z', jungle.light),
  fill(box(0, 92, 400, 128), '#4FBBD9') + fill(box(0, 92, 400, 10), '#7ED3E8'),
  fill('M232 92C270 84 340 84 400 86V106C350 110 270 106 232 92Z', sand.base),
  // The rock of the far shore, and the rope that someone left there.
  solid('M306 98C302 76 312 56 330 52C348 46 366 58 368 78L372 98Z', rock, {
    shift: [7, 3],
    on: [line('M318 72C320 64 326 60 332 59', rock.light, 4)],
  }),
  line('M322 56C314 66 316 80 312 94', ink, 5.5) + line('M322 56C314 66 316 80 312 94', rope.base, 2.4),
  palm([386, 94], 0.5, -8),
  fill('M150 196C200 176 290 150 292 100H322C346 150 300 196 190 220H150Z', '#8ADFE4', 0.6),
  crests([
    [16, 112],
    [132, 116],
    [240, 112],
    [360, 130],
    [348, 166],
    [150, 140],
    [320, 194],
    [366, 206],
    [262, 208],
  ]),
  stone(308, 105, 7),
  stone(316, 114, 9),
  stone(315, 126, 12),
  stone(302, 141, 15),
  stone(276, 158, 19),
  fill('M0 150C46 142 108 156 150 176C172 188 180 204 184 220H0Z', white, 0.8),
  fill('M0 156C46 148 104 162 142 182C162 194 168 208 170 220H0Z', sand.base),
  fill('M0 190C50 180 96 192 122 220H0Z', sand.light),
  tideBoard,
  footprint(92, 208, 74, 0.95) +
    footprint(110, 198, 70, 0.8) +
    footprint(128, 206, 72, 0.6) +
    footprint(145, 197, 70, 0.4),
  stone(212, 180, 34),
  shadow(212, 177, 24),
  standing(
    raisedArm.behind + leaning({ look: [20, -6], mouth: 'laugh' }) + hipArm + raisedArm.before,
    [212, 178],
    0.112,
  ),
  bush(10, 190, 0.8),
].join('');

// Afternoon: the camp ------------------------------------------------------------------------------

const trunk = (x: number, width: number, colour: string) =>
  fill(`M${x - width / 2} 0H${x + width / 2}L${x + width * 0.62} 150H${x - width * 0.62}Z`, colour);

/** The cloth bears the tower on the mountain. */
const tent = place(
  [-16, 0],
  1,
  shadow(122, 176, 92),
  line('M122 36L113 20M122 36L131 20', ink, 7) + line('M122 36L113 20M122 36L131 20', hue.wood.base, 2.6),
  line('M56 150L32 178M190 150L214 178', ink, 4.6) + line('M56 150L32 178M190 150L214 178', rope.base, 2),
  solid(polygon('122 30 204 174 40 174', [8, 10, 10]), hue.coral, {
    shift: [14, 0],
    on: [line('M112 30L62 176M132 30L182 176', hue.coral.light, 7)],
  }),
  fill('M122 74L136 92H108ZM118.5 76V64C118.5 59 125.5 59 125.5 64V76Z', white),
  solid('M122 102L154 174H90Z', hue.night, { shift: [0, 0] }),
  solid('M122 102L90 174H68C92 154 110 130 122 102Z', hue.cream, { shift: [3, 0] }),
);

/**
 * All three logs get their ink before any gets its colour, so no outline cuts through the place
 * where they cross. The stones come last and cover the ends. The first and last stand at 193 and
 * the two between at 199, which bends the row towards the viewer.
 */
const campfire = place(
  [-18, 0],
  1,
  shadow(236, 196, 34),
  fill(ellipse(236, 191, 25, 7), '#8E9BA8'),
  line('M216 194L254 180M218 180L256 195M236 174V196', ink, 11) +
    line('M216 194L254 180M218 180L256 195M236 174V196', hue.wood.base, 5),
  ...[208, 222, 250, 264].map((x, index) =>
    fine(ellipse(x, index % 3 === 0 ? 193 : 199, 8, 6), rock, { shift: [2, 2] }),
  ),
);

/**
 * Stands on `foot` and is 64 × `size` wide, so the large bag measures about 59 and the small one
 * 40. The handle is drawn before the body, which hides its two ends.
 */
const bag = (x: number, foot: number, size: number, material: Hue) =>
  place(
    [x, foot],
    size,
    line('M-13 -66C-13 -84 13 -84 13 -66', ink, 8) + line('M-13 -66C-13 -84 13 -84 13 -66', material.shade, 3),
    solid('M-32 -52C-32 -64 -22 -70 0 -70C22 -70 32 -64 32 -52V-8C32 -2 28 0 22 0H-22C-28 0 -32 -2 -32 -8Z', material, {
      shift: [6, 5],
    }),
    solid(box(-21, -36, 42, 26, 7), hue.sun, { shift: [4, 4] }) + line('M-9 -27H9', ink, 3.4),
  );

/** A large and a small bag, and what is to go into them. */
const supplies = [
  shadow(338, 198, 52),
  bag(326, 196, 0.92, hue.leaf),
  bag(368, 202, 0.62, hue.blue),
  line(ellipse(286, 204, 13, 6.5), ink, 9.5) + line(ellipse(286, 204, 13, 6.5), rope.base, 4.6),
].join('');

/**
 * The trunks end at 150, and the ground painted over them hides that edge. Two layers of leaves
 * hang from the top: the lighter one reaches lower, and the dark one covers its upper part, so a
 * light fringe remains. Paler, thinner trunks seem farther away. The tent goes over the bushes,
 * and the fire and the bags over the ground in front of it. The cord of the lantern ends at 52,
 * behind the cap that starts at 50.
 */
const camp = [
  fill(box(0, 0, 400, 220), '#BDEBC4') + fill(ellipse(210, 70, 130, 74), '#E6F8CF'),
  trunk(30, 26, '#6FB98A') + trunk(250, 18, '#93D3A0') + trunk(330, 28, '#6FB98A') + trunk(206, 14, '#93D3A0'),
  fill(
    'M0 0H400V26C380 48 350 30 330 44C306 58 288 30 262 40C236 50 224 28 196 32C166 40 156 54 128 40C100 28 84 56 56 46C30 38 16 56 0 44Z',
    '#3FA36A',
  ),
  fill(
    'M0 0H400V12C372 30 352 12 326 24C300 34 282 12 252 20C222 30 200 10 170 18C140 28 122 34 96 20C70 12 52 34 0 22Z',
    jungle.shade,
  ),
  fill('M0 140C60 122 120 136 200 132C280 126 350 136 400 128V220H0Z', '#5DBB7D'),
  fill('M0 168C80 152 300 150 400 166V220H0Z', '#E5CF94') + fill('M0 190C90 176 300 178 400 192V220H0Z', '#F0DEAB'),
  bush(24, 158, 1.2, jungle) + bush(206, 150, 0.8, jungle) + bush(380, 158, 1.3, jungle),
  tent,
  shadow(264, 179, 32),
  standing(poses.learn, [264, 178], 0.118),
  campfire,
  supplies,
  // A lantern that nobody has lit for long.
  line('M182 0V52', ink, 2.6),
  fine(box(172, 56, 20, 24, 4), { base: '#FFF3B8', shade: hue.sun.base, light: white }, { shift: [4, 2] }) +
    fine(box(170, 50, 24, 8, 3), hue.night, { shift: [0, 0] }) +
    fine(box(170, 78, 24, 7, 3), hue.night, { shift: [0, 0] }),
].join('');

// Evening: the flooded ruins -----------------------------------------------------------------------

const column = (x: number, top: number) =>
  solid(box(x - 15, top, 30, 180 - top, 2), ruin, {
    shift: [8, 0],
    on: [line(`M${x - 5} ${top + 14}V180M${x + 4} ${top + 14}V180`, ruin.shade, 2.6)],
  }) + solid(box(x - 21, top - 8, 42, 14, 4), ruin, { shift: [0, 4] });

/**
 * Hangs down from its point by exactly `length`: the first bow takes two thirds of it and the
 * second the last third. The leaves sit at fixed shares, so with a length of 40 they are 12, 24
 * and 38 below the point, to the right, left and right again. Each is turned around its place on
 * the stem, which keeps it attached.
 */
const vine = (x: number, y: number, length: number) =>
  line(`M${x} ${y}q7 ${length / 3} 0 ${(length * 2) / 3}q-4 ${length / 6} 1 ${length / 3}`, jungle.shade, 3.4) +
  [0.3, 0.6, 0.95]
    .map((share, index) =>
      turn(
        index % 2 ? 40 : -40,
        [x, y + length * share],
        fill(ellipse(x + (index % 2 ? -5 : 7), y + length * share, 6, 3.6), jungle.base),
      ),
    )
    .join('');

/**
 * The teeth reach out to `radius` and the gaps go in to 0.74 of it. For two wheels to mesh, their
 * centres must be closer than both radii together: those in the ruins have 18 and 13, which makes
 * 31, and stand about 27 apart.
 */
const gear = (x: number, y: number, radius: number, teeth: number, material: Hue) =>
  solid(star(x, y, radius, radius * 0.74, teeth, 3), material, { shift: [3, 4] }) +
  fine(ellipse(x, y, radius * 0.34), hue.night, { shift: [0, 0] });

/** Slides up between its posts when the wheel is turned. */
const gate = (x: number) =>
  [
    solid(box(x - 24, 92, 48, 74, 3), hue.wood, {
      shift: [4, 0],
      on: [line(`M${x - 9} 92V170M${x + 8} 92V170`, hue.wood.shade, 3)],
    }),
    fill(box(x - 24, 112, 48, 7), hue.night.base),
    line(`M${x} 92V78`, ink, 7) + line(`M${x} 92V78`, hue.stone.base, 2.6),
    line(ellipse(x, 62, 13), ink, 9) + line(ellipse(x, 62, 13), hue.coral.base, 4),
    line(`M${x - 11} 62H${x + 11}M${x} 51V73`, ink, 3.4),
  ].join('');

/**
 * What is painted before the water shows through it, because the water is not opaque: wall, gates
 * and columns seem to stand in it. The ledge and Pimu come after it and stay dry. The wall is
 * pushed 28 to the left, so it runs from 100 to 256 and fits between the gates: the one at 76 ends
 * at 100, and the one at 280 begins at 256. Moving a gate or the wall alone opens a gap or an
 * overlap. The white line repeats the upper edge of the water and has to follow any change to it.
 */
const ruins = [
  fill(box(0, 0, 400, 220), '#FFC98F') +
    fill(ellipse(206, 110, 250, 74), '#FFE0AE') +
    fill(ellipse(206, 64, 30), '#FFF0C4'),
  fill('M0 96C40 60 86 84 120 66C160 50 200 84 250 70C300 58 350 76 400 54V150H0Z', '#D99A7C', 0.7),
  fill('M0 118C60 90 120 110 190 102C260 92 340 104 400 88V160H0Z', '#8A8E6A', 0.75),
  // The wall with the engraving, which nobody can read yet.
  place(
    [-28, 0],
    1,
    solid('M128 176V62C128 40 160 24 206 24C252 24 284 40 284 62V176Z', ruin, {
      shift: [8, 6],
      on: [line('M128 74H150M262 66H284M128 108H146M270 112H284M178 34V24M236 36V24', ruin.shade, 3)],
    }),
    solid('M152 176V74C152 58 174 48 206 48C238 48 260 58 260 74V176Z', hue.night, { shift: [-7, -5] }),
    ...[176, 206, 236].map((x) => line(ellipse(x, 130, 12), '#7593B3', 4)),
    vine(270, 44, 40) + vine(142, 48, 30),
  ),
  gate(76) + gate(280),
  column(26, 52),
  solid(polygon('-6 30 56 26 60 44 -6 46', 4), ruin, { shift: [0, 5] }),
  vine(12, 44, 52) + vine(50, 42, 34),
  // The wheels that move the gates.
  column(352, 92),
  solid(box(312, 26, 82, 60, 6), ruin, { shift: [6, 5] }),
  fine(box(320, 34, 66, 44, 4), hue.night, { shift: [0, 0] }),
  gear(340, 57, 18, 9, hue.stone) + gear(367, 54, 13, 8, hue.sun),
  fill('M0 130Q50 124 100 130T200 130T300 130T400 130V220H0Z', '#2E9EC4', 0.72),
  line('M0 130Q50 124 100 130T200 130T300 130T400 130', white, 3, 0.8),
  fill('M0 178Q60 170 130 178T270 178T400 176V220H0Z', '#1B7FA8', 0.55),
  crests([
    [112, 148],
    [180, 160],
    [232, 146],
    [146, 196],
    [84, 168],
    [284, 160],
  ]),
  solid('M262 220C264 190 286 178 318 180C350 172 392 176 410 186V224H262Z', ruin, {
    shift: [0, -7],
    on: [line('M300 204H330M352 196H378', ruin.shade, 3)],
  }),
  shadow(338, 190, 30),
  standing(leaning({ look: [-16, -6] }) + hipArm + chinArm, [338, 190], 0.108),
].join('');

// Night: the observatory ---------------------------------------------------------------------------

const stars = (places: readonly (readonly [number, number, number])[]) =>
  places.map(([x, y, size]) => fill(star(x, y, size, size * 0.4, 4), '#FFF3CF')).join('');

/**
 * `sign` comes in already drawn, so the caller must give it the same centre as the disc. The cream
 * face has a radius of 8.6, and a sign has to stay within it; the three below reach about 6 at
 * most.
 */
const disc = (x: number, y: number, sign: string) =>
  fine(ellipse(x, y, 12.5), hue.sun, { shift: [2, 3] }) +
  fine(ellipse(x, y, 8.6), hue.cream, { shift: [0, 0], width: 1.6 }) +
  sign;

/**
 * One short ray above the middle, turned eight times in steps of 45 degrees. It starts at 4.6
 * while the core ends at 2.8, and the gap of 1.8 keeps the rays apart from the core at this small
 * size.
 */
const sunSign = (x: number, y: number) =>
  fill(ellipse(x, y, 2.8), ink) +
  [0, 45, 90, 135, 180, 225, 270, 315]
    .map((angle) => turn(angle, [x, y], line(`M${x} ${y - 4.6}V${y - 5.8}`, ink, 1.5)))
    .join('');
/**
 * Two equal waves, 2.2 above and below the middle and 10 wide. In each, `t` mirrors the bow before
 * it, so a crest is followed by a trough without a second control point.
 */
const wavesSign = (x: number, y: number) =>
  [-2.2, 2.2].map((dy) => line(`M${x - 5} ${y + dy}q2.5 -3 5 0t5 0`, ink, 1.7)).join('');
const stoneSign = (x: number, y: number) =>
  fill(
    polygon(
      [
        [x, y - 5.4],
        [x + 4.6, y],
        [x, y + 5.4],
        [x - 4.6, y],
      ],
      0.6,
    ),
    ink,
  );

/**
 * The crescent is a pale circle with a second one over it in the colour of the night. That second
 * circle must match the background and stay above the lighter glow near the horizon, or it shows
 * as a patch. The telescope is turned around (196, 62), a point that the dome covers afterwards,
 * so its foot stays hidden when the angle changes. The bushes come after the tower and cover its
 * lower corners.
 */
const observatory = [
  fill(box(0, 0, 400, 220), '#1D3F6B') +
    fill(ellipse(200, 200, 330, 110), '#2F5F95') +
    fill(ellipse(200, 214, 270, 70), '#4A82B8'),
  stars([
    [28, 30, 5],
    [66, 64, 3],
    [104, 22, 4],
    [146, 48, 3],
    [276, 20, 4],
    [384, 78, 4],
    [22, 92, 3],
    [246, 40, 2.5],
    [352, 108, 3],
    [88, 100, 2.5],
  ]),
  fill(ellipse(354, 38, 22), '#FFF3CF') + fill(ellipse(345, 32, 20), '#1D3F6B'),
  // The sea far below, with the channels that run down to it.
  fill(box(0, 144, 400, 30), '#2B6E9E') +
    crests(
      [
        [22, 158],
        [350, 154],
        [60, 152],
        [318, 162],
      ],
      '#9CCBF5',
      0.6,
    ),
  fill('M0 176C60 162 110 150 150 146H260C310 150 350 164 400 172V220H0Z', '#2B7A5B'),
  fill('M0 196C90 176 310 174 400 192V220H0Z', '#3C9A6E'),
  line('M62 220C74 202 92 192 120 182M352 220C344 204 326 194 300 184', '#7ED3E8', 5),
  // The mast whose light still blinks.
  line('M290 178L300 62L310 178M293 148H307M296 118H304', ink, 7) +
    line('M290 178L300 62L310 178M293 148H307M296 118H304', hue.stone.base, 2.6),
  fill(ellipse(300, 56, 15), hue.coral.base, 0.3) + fine(ellipse(300, 56, 6.5), hue.coral, { shift: [2, 2] }),
  line('M282 42C275 51 275 62 282 71M318 42C325 51 325 62 318 71', hue.coral.light, 3.4),
  line('M306 176C288 190 270 172 254 180', ink, 4),
  shadow(192, 188, 92),
  // The dome, open towards the stars.
  turn(
    32,
    [196, 62],
    solid(box(184, 2, 25, 58, 4), hue.stone, { shift: [6, 0] }) +
      solid(box(180, -4, 33, 13, 4), hue.blue, { shift: [5, 3] }),
  ),
  solid('M122 96C122 56 152 34 190 34C228 34 258 56 258 96Z', hue.snow, {
    shift: [13, 4],
    on: [
      fill('M196 30C222 36 238 60 240 100H214C214 74 206 50 184 36Z', hue.night.shade),
      line('M138 82C141 64 152 53 168 48', white, 5),
    ],
  }),
  solid(box(112, 92, 156, 15, 5), hue.blue, { shift: [0, 5] }),
  solid(box(122, 106, 136, 80, 3), hue.cream, {
    shift: [12, 0],
    on: [line('M122 124H134M122 150H130M122 172H136M246 130H258M250 158H258', hue.cream.shade, 3)],
  }),
  solid('M142 186V134C142 120 160 114 190 114C220 114 238 120 238 134V186Z', hue.wood, {
    shift: [6, 3],
    on: [line('M190 114V190', hue.wood.shade, 3)],
  }),
  disc(162, 148, sunSign(162, 148)) + disc(190, 148, wavesSign(190, 148)) + disc(218, 148, stoneSign(218, 148)),
  bush(112, 192, 0.75, jungle) + bush(272, 194, 0.65, jungle),
  shadow(70, 177, 34),
  standing(poses.next, [70, 176], 0.118),
].join('');

// The map ------------------------------------------------------------------------------------------

/** The feet of the trees, from the back to the front: what stands nearer covers what stands behind it. */
const woods = (feet: string) =>
  pointsOf(feet)
    .map((foot) =>
      place(
        foot,
        1.4,
        line('M0 0V-8', ink, 6.4) + line('M0 0V-8', hue.wood.base, 2.8),
        melt(
          [area(ellipse(0, -20, 13)), area(ellipse(-8, -13, 9)), area(ellipse(9, -13, 9))],
          jungle,
          2.1,
          [4, 4],
          [line('M-7 -24q2 -4 6 -5', jungle.light, 2.2)],
        ),
      ),
    )
    .join('');

/**
 * Pairs of x and y in order around the island; the closed outline is used on the map as a fill, as
 * a stroke and as the edge at which things are cut off. The points around (138, 270) draw in the
 * bay where the stones of the path lie. The lowest point is at 527, which leaves the sea below it
 * free for the raft and the compass rose.
 */
const coast = blob(
  '150 54 190 27 250 15 302 26 342 58 366 100 371 150 389 196 381 250 391 300 375 352 379 396 351 440 326 470 288 500 240 507 196 527 140 515 96 508 52 474 29 430 22 384 36 342 70 322 106 317 132 300 138 270 122 241 88 228 50 212 33 176 47 138 80 118 106 90',
);

/**
 * The origin is the middle of the deck. Mast and Pimu reach down to 4 while the deck begins at 0
 * and is painted after them, so they stand behind its front edge and not on top of it.
 */
const raft = [
  fill(ellipse(0, 12, 48, 10), white, 0.7),
  line('M22 4V-66', ink, 6),
  solid('M26 -64C48 -52 52 -30 48 -12H26Z', hue.coral, { shift: [4, 3] }),
  standing(poses.start, [-8, 4], 0.07),
  solid('M-42 0H42L34 15H-34Z', hue.wood, {
    shift: [0, 5],
    on: [line('M-22 0L-18 16M0 0V16M22 0L18 16', hue.wood.shade, 3)],
  }),
].join('');

/**
 * The shorter star is turned by 45 degrees and lies under the longer one, so its points show
 * between the four main ones. The triangle colours the upper point: its corners, 5.4 to the side
 * and 5 up, lie about where the inner corners of the long star are, so a new radius there needs
 * new corners here.
 */
const compassRose = (x: number, y: number) =>
  fill(ellipse(x, y, 27), white, 0.28) +
  turn(45, [x, y], fine(star(x, y, 21, 6, 4), hue.stone, { shift: [0, 0] })) +
  fine(star(x, y, 30, 7.5, 4), hue.snow, { shift: [0, 0] }) +
  fine(
    polygon([
      [x, y - 30],
      [x + 5.4, y - 5],
      [x - 5.4, y - 5],
    ]),
    hue.coral,
    { shift: [0, 0] },
  );

/**
 * The strip of water is painted last and hides the belly. Its colour is that of the open sea on
 * the map, and the two must stay alike, or the strip shows as a box. The six bows of 16 run from
 * -42 to 54, the same in the fill and in the white line.
 */
const whale = [
  line('M-10 -22V-34M-10 -34C-16 -42 -24 -40 -25 -33M-10 -34C-4 -42 4 -40 5 -33', white, 3.4),
  solid(
    'M-34 10C-36 -12 -16 -22 4 -18C19 -15 25 -4 33 -5C39 -6 41 -14 38 -22C45 -18 51 -20 56 -25C57 -11 51 0 44 10Z',
    hue.blue,
    { shift: [0, 6] },
  ),
  fill(ellipse(-19, -2, 2.8), ink),
  fill('M-42 8q8 -7 16 0t16 0t16 0t16 0t16 0t16 0V18H-42Z', '#3FA9D2') +
    line('M-42 8q8 -7 16 0t16 0t16 0t16 0t16 0t16 0', white, 3, 0.8),
].join('');

/**
 * Between the dome, which ends at -16, and the walls, which begin at -14, there is a gap of 2. The
 * blue ring from -18 to -11.5 closes it, so it has to come last.
 */
const smallObservatory = [
  turn(34, [2, -24], fine(box(-3, -50, 10, 22, 2), hue.stone, { shift: [3, 0] })),
  fine('M-18 -16C-18 -33 -9 -41 0 -41C9 -41 18 -33 18 -16Z', hue.snow, {
    shift: [5, 2],
    on: [fill('M0 -44C8 -38 11 -28 11 -14H4C4 -26 2 -34 -4 -40Z', hue.night.shade)],
  }),
  fine(box(-16, -14, 32, 18, 1), hue.cream, { shift: [5, 0] }) + fill('M-5 4V-4C-5 -9 5 -9 5 -4V4Z', ink),
  fine(box(-21, -18, 42, 6.5, 3), hue.blue, { shift: [0, 2] }),
].join('');

/**
 * The left column is 30 high and the right one 18, like one that has broken off, yet both end at
 * 4: -26 + 30 and -14 + 18. Whoever changes a height must change the top with it, or the column
 * leaves the ground. The crests are painted last, over the foot of the arch.
 */
const smallRuins = [
  fill(ellipse(0, 6, 50, 15), sand.shade) + fine(ellipse(0, 5, 43, 11), hue.sky, { shift: [0, -3] }),
  fine('M-25 2V-24C-25 -44 25 -44 25 -24V2H13V-20C13 -29 -13 -29 -13 -20V2Z', ruin, {
    shift: [4, 4],
    on: [line('M-25 -12H-13M13 -12H25M0 -40V-28', ruin.shade, 2)],
  }),
  ...[-38, 38].map(
    (x, index) =>
      fine(box(x - 5, index ? -14 : -26, 10, index ? 18 : 30, 1), ruin, { shift: [3, 0] }) +
      fine(box(x - 8, index ? -18 : -30, 16, 6, 2), ruin, { shift: [0, 2] }),
  ),
  crests(
    [
      [-16, 8],
      [6, 10],
    ],
    white,
    0.9,
    0.7,
  ),
].join('');

/**
 * A stroke lies half on each side of the coast. Outside, widths of 48 and 24 give shallow water up
 * to 24 and 12 from the land. Inside the cut only the inner half remains, so 44, 36 and 14 become
 * 22, 18 and 7: light sand at the water, then darker sand, then a green edge of 4. The river runs
 * on to x = 400 and is cut off at the coast in the same way. The wreck keeps its place from the
 * beach scene inside itself, so its group starts at -30: -30 + 238 × 0.44 puts it near x = 75.
 */
const map = [
  fill(box(0, 0, 400, 600), '#3FA9D2'),
  line(coast, '#5CC0E0', 48) + line(coast, '#8FDDEB', 24),
  within(
    coast,
    fill(coast, grass.base),
    fill(ellipse(240, 400, 120, 110), '#56B97B') +
      fill(ellipse(120, 170, 60, 70), '#56B97B') +
      fill(ellipse(340, 130, 40, 90), '#56B97B'),
    line(coast, grass.shade, 44) + line(coast, sand.base, 36) + line(coast, sand.light, 14),
    fill(ellipse(70, 424, 76, 78), sand.base),
  ),
  line(coast, ink, 3.4),
  crests([
    [20, 268],
    [12, 300],
    [372, 500],
    [344, 530],
    [16, 508],
    [110, 548],
    [180, 566],
    [222, 552],
    [376, 60],
    [20, 112],
    [140, 584],
    [372, 586],
  ]),
  solid(
    'M246 122C260 122 268 126 276 138L340 232C346 244 340 252 328 252H164C152 252 146 244 152 234L212 138C220 126 232 122 246 122Z',
    rock,
    {
      shift: [18, 4],
      on: [
        fill('M196 110H300V166L286 160L272 174L256 160L240 176L224 162L196 172Z', white),
        fill('M272 118H320V176L286 160L272 174L262 166C272 152 276 136 272 118Z', hue.snow.shade),
        line('M186 218L200 194M224 234L232 214M174 240L180 230', rock.light, 5),
      ],
    },
  ),
  within(
    coast,
    line('M276 186C268 210 290 222 292 250C294 280 316 300 320 344C322 358 350 352 400 372', ink, 14) +
      line('M276 186C268 210 290 222 292 250C294 280 316 300 320 344C322 358 350 352 400 372', hue.sky.base, 8.6),
  ),
  place([246, 128], 1, smallObservatory),
  woods('190 92 322 98 156 112 340 130 122 140 158 152 90 174 128 184 348 178 108 206'),
  woods(
    '226 300 252 312 218 326 212 386 252 392 176 412 348 414 290 416 218 424 320 444 256 440 180 452 288 466 222 476',
  ),
  place([320, 344], 1, smallRuins),
  fill(ellipse(166, 364, 48, 13), sand.base),
  group('translate(131 302) scale(.58)', landmarks.tent!),
  // The stones of the bay lie under the marker of their path.
  ...[
    [84, 262, 7],
    [74, 273, 8],
    [82, 285, 9],
    [70, 298, 10],
    [78, 312, 11],
  ].map(([x, y, radius]) => stone(x!, y!, radius!)),
  palm([56, 440], 0.42, -10) + palm([128, 482], 0.42, 10),
  shadow(86, 476, 32),
  group('translate(-30 400) scale(.44)', wreck),
  fill(ellipse(108, 480, 38, 6), sand.light),
  place([42, 52], 0.86, whale),
  place([300, 566], 1, raft),
  compassRose(52, 556),
  `<g opacity=".88">${cloud(392, 26, 1.2)}${cloud(8, 214, 0.8)}${cloud(396, 452, 0.9)}</g>`,
].join('');

/**
 * The keys are the names of the constants, so renaming a scene also renames its key for whoever
 * looks it up. A key that is not here gives `undefined`, though the type promises a string.
 */
export const islandPlaceScenes: Readonly<Record<string, string>> = { beach, tides, camp, ruins, observatory };
/**
 * Kept apart from the places because its canvas is 600 high and not 220, so it cannot stand in a
 * frame made for one of them.
 */
export const islandMap = map;
