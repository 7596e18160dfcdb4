/**
 * A learner's home and the family's, far apart, with the sea between them. Canvas: 399 × 283. The app draws the learner
 * into the round window at (92, 135), and what joins the two homes across the free sky above.
 */
import { hair, portrait, skin } from './avatars';
import { box, ellipse, fill, group, type Hue, hue, ink, line, melt, pen, polygon, tube, white, within } from './kit';

/**
 * Shared by both homes, the palm, the bushes, the boat and the two shores. The waving arm passes
 * its own 3.2 to `melt`, so a change here does not reach it.
 */
const solid = pen(3.2, 4);

const sky = '#E6F4FD';
const sea: Hue = { base: '#8ED1F5', shade: '#6DBDE9', light: '#D3F0FF' };
const land: Hue = { base: '#8AD49B', shade: '#5DB877', light: '#C9EBD6' };
const wall: Hue = { base: '#FFE3B0', shade: '#F2C882', light: '#FFF3D6' };
const cityWall: Hue = { base: '#FBC3B4', shade: '#EBA08D', light: '#FFE3DA' };
const silver: Hue = { base: '#D5DCE6', shade: '#A9B5C4', light: white };

/**
 * The origin is the middle of the left puff, not of the whole cloud: at size 1 it reaches 16 to
 * the left and 54 to the right, so the cloud at x = 318 ends at 372.
 */
const cloud = (x: number, y: number, size: number) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    fill(`${ellipse(0, 0, 16, 12)}${ellipse(19, -7, 17, 15)}${ellipse(39, 0, 15, 11)}${box(0, -2, 40, 13, 6)}`, white),
  );

/**
 * Stands below its point: the foot lies 12 × `size` under `y`, so the bush at 244 with size 0.8
 * ends at 253.6.
 */
const bush = (x: number, y: number, size: number) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    solid('M-20 12C-28 0 -18 -12 -8 -10C-4 -22 14 -20 15 -8C26 -8 28 6 20 12Z', hue.leaf),
  );

const flower = (x: number, y: number, petals: Hue) =>
  line(`M${x} ${y}V${y + 9}`, hue.leaf.shade, 2.4) +
  fill(ellipse(x, y, 4.4), petals.base) +
  fill(ellipse(x, y, 1.8), hue.sun.light);

const palm = [
  solid('M18 246C24 222 22 196 14 172L21 169C31 194 33 222 30 246Z', hue.wood, { shift: [3, 0] }),
  solid(
    'M17 172C8 158 -8 160 -16 174C-4 168 4 170 10 176C0 178 -6 188 -6 200C2 190 10 184 17 180C20 190 20 198 16 206C28 200 32 188 27 178C34 180 38 186 40 194C46 182 40 170 29 168C35 162 40 162 46 164C40 150 22 152 17 172Z',
    hue.leaf,
    { shift: [2, 3] },
  ),
];

/**
 * Painted from back to front, with the chimney first so that wall and roof cover its foot. The
 * underside of the roof passes about 54 from the middle of the window and the white ring reaches
 * 47, which leaves 7 between them. The opening inside the ring has a radius of 39; a larger
 * learner would cover the ring.
 */
const learnersHome = [
  solid(box(116, 52, 17, 34, 3), hue.coral, { shift: [4, 0] }),
  solid(polygon('38 96 92 48 146 96 146 246 38 246', [0, 0, 0, 5, 5]), wall, { shift: [6, 0] }),
  // The roof leaves the round window its place.
  solid(polygon('92 36 168 106 158 118 92 66 26 118 16 106', 5), hue.coral, { shift: [0, 5] }),
  solid(ellipse(92, 135, 47), hue.snow, { shift: [3, 3] }),
  fill(ellipse(92, 135, 39), sky),
  solid('M74 246V212C74 194 110 194 110 212V246Z', hue.blue, { shift: [4, 0] }),
  fill(ellipse(103, 224, 2.6), hue.sun.light),
];

const people = {
  grandmother: portrait({
    skin: skin.tan,
    hair: silver,
    dress: hue.violet,
    behind: solid(ellipse(60, 17, 16), silver, { width: 4 }),
    over:
      solid('M31 58C26 32 42 21 60 21C78 21 94 32 89 58C85 46 74 40 60 36C46 40 35 46 31 58Z', silver, { width: 4 }) +
      line(`${ellipse(48, 61, 11.5)}${ellipse(72, 61, 11.5)}`, hue.violet.shade, 3),
  }),
  mother: portrait({
    skin: skin.brown,
    hair: hair.dark,
    dress: hue.sun,
    lashes: true,
    mouth: 'laugh',
    ears: false,
    behind: solid('M60 18C92 18 100 44 98 70C97 88 96 96 90 102H30C24 96 23 88 22 70C20 44 28 18 60 18Z', hair.dark, {
      width: 4,
    }),
    over: solid(
      'M31 60C26 34 42 22 60 22C78 22 94 34 89 60C86 48 78 42 70 34C62 46 44 48 38 46C34 50 32 54 31 60Z',
      hair.dark,
      { width: 4 },
    ),
  }),
  father: portrait({
    skin: skin.deep,
    hair: hair.black,
    dress: hue.leaf,
    over: solid(
      'M31 54C26 30 42 19 60 19C78 19 94 30 89 54C87 46 84 41 79 38C66 34 54 34 41 38C36 41 33 46 31 54Z',
      hair.black,
      { width: 4 },
    ),
  }),
};

/**
 * Portraits have their middle at (60, 60), and this brings that middle to (x, y) at any size. The
 * father, at (344, 180) with 0.6, is moved by (308, 144), and 308 + 60 × 0.6 is 344 again.
 */
const person = (x: number, y: number, size: number, drawn: readonly string[]) =>
  group(`translate(${x - 60 * size} ${y - 60 * size}) scale(${size})`, ...drawn);

/**
 * The mother's raised arm, then the hand over it. Its skin must stay the same as hers in `people`,
 * since nothing else ties the two together.
 */
const wave =
  melt([tube('M262 208C256 198 253 190 253 180', 9)], skin.brown, 3.2, [2, 0]) +
  melt(
    [tube('M253 175V172', 12), tube('M249 170L245 160', 4.4), tube('M253 168V156', 4.4), tube('M257 170L261 160', 4.4)],
    skin.brown,
    3.2,
    [2, 0],
  );

/**
 * The three people are cut off at the window opening, with the grandmother first because the
 * parents stand before her. The arm comes after that cut, so it may reach out over the frame. The
 * balcony comes last and hides the lower end of the arm; its lower rail covers the ends of the
 * bars.
 */
const familysHome = [
  solid(box(240, 106, 140, 140, 5), cityWall, { shift: [6, 0] }),
  solid(box(232, 100, 156, 14, 5), hue.blue, { shift: [0, 4] }),
  solid(box(250, 122, 120, 92, 12), hue.snow, { shift: [0, 0] }),
  within(
    box(255, 127, 110, 87, 8),
    fill(box(250, 120, 130, 100), '#FFF3CF'),
    person(315, 160.5, 0.55, people.grandmother),
    person(344, 180, 0.6, people.father),
    person(284, 181, 0.6, people.mother),
  ),
  wave,
  // The balcony
  solid(box(242, 206, 136, 9, 4), hue.wood, { shift: [0, 3] }),
  ...[250, 267, 284, 301, 318, 335, 352, 369].map((x) => line(`M${x} 217V238`, ink, 3.2)),
  solid(box(242, 236, 136, 8, 3), hue.wood, { shift: [0, 3] }),
];

const boat = group(
  'translate(197 196)',
  solid('M2 -44V-8H26C24 -24 14 -38 2 -44Z', hue.snow, { shift: [3, 0] }),
  solid('M-3 -36V-8H-20C-18 -20 -12 -30 -3 -36Z', hue.sun, { shift: [2, 0] }),
  solid('M-26 -4H30C28 8 22 14 14 14H-12C-20 14 -25 6 -26 -4Z', hue.coral, { shift: [0, 5] }),
);

/**
 * Starts at its left end and runs 30 to the right, a crest of 15 and then a trough of 15.
 */
const ripple = (x: number, y: number) => line(`M${x} ${y}c5 -5 10 -5 15 0c5 5 10 5 15 0`, sea.light, 3.4);

/**
 * Later parts cover earlier ones: the shores lie over the water, the homes on the shores, and
 * bushes and flowers before the walls. The shores run past the canvas on purpose of the cut: the
 * rounded frame, 4 inside each edge, trims them.
 */
export const familyConnection = [
  within(
    box(4, 4, 391, 275, 40),
    fill(box(0, 0, 399, 283), sky),
    cloud(34, 34, 0.9),
    cloud(318, 44, 1),
    cloud(184, 128, 0.6),
    fill(box(0, 186, 399, 100), sea.base),
    boat,
    ripple(160, 216),
    ripple(204, 228),
    ripple(178, 250),
    solid('M-20 290V236C30 222 130 224 164 246C176 256 178 274 172 290Z', land, { shift: [0, 6] }),
    solid('M420 290V236C370 224 268 224 236 244C222 254 218 274 224 290Z', land, { shift: [0, 6] }),
    ...palm,
    ...learnersHome,
    ...familysHome,
    bush(152, 244, 0.8),
    bush(236, 250, 0.7),
    bush(388, 246, 0.9),
    flower(48, 254, hue.coral),
    flower(62, 260, hue.violet),
    flower(126, 258, hue.coral),
    flower(284, 258, hue.violet),
    flower(340, 260, hue.coral),
  ),
].join('');
