/** The still pictures of Pimu, each one figure with what it holds or thinks of. */
import {
  box,
  ellipse,
  fill,
  group,
  hue,
  ink,
  lettering,
  line,
  type Point,
  pen,
  polygon,
  star,
  turn,
  white,
} from './kit';
import { hipArm, leaning, raisedArm, reach, upright } from './pimu';

/** The figure in a scene, with its boots on the point. */
export const standing = (figure: string, [x, y]: Point, scale: number) =>
  group(`translate(${x} ${y}) scale(${scale}) translate(-520 -960)`, figure);

const solid = pen(14, 14);

/**
 * The aim of 142 turns the glove by 142 - 180 = -38 degrees, so its fingers point down and to the
 * left, on from the wrist.
 */
const restingLeft = reach({ shoulder: [276, 476], elbow: [226, 530], wrist: [196, 572], glove: 'open', aim: 142 });
/**
 * The left arm mirrored at x = 520: 276 becomes 1040 - 276 = 764, and the aim becomes 180 - 142 =
 * 38. That aim turns the glove by -142 degrees, nearly upside down, so `turned` flips it to bring
 * the thumb back up.
 */
const restingRight = reach({
  shoulder: [764, 476],
  elbow: [814, 530],
  wrist: [844, 572],
  glove: 'open',
  aim: 38,
  turned: true,
});
const wavingRight = reach({
  shoulder: [766, 476],
  elbow: [820, 430],
  wrist: [858, 372],
  glove: 'open',
  aim: -58,
  turned: true,
});
/**
 * Mirrors the points of `wavingRight`, so a change to one arm needs the same change in the other
 * to keep the raised arms even.
 */
const raisedLeft = reach({ shoulder: [274, 476], elbow: [220, 430], wrist: [182, 372], glove: 'open', aim: -122 });

/**
 * Ray 0 points straight up and the others follow clockwise. A skipped index leaves a gap, and the
 * other rays keep their angles.
 */
const glow = (centre: Point, from: number, to: number, rays: number, colour: string, skip: readonly number[] = []) =>
  Array.from({ length: rays }, (_, index) => {
    if (skip.includes(index)) return '';
    const angle = (2 * Math.PI * index) / rays - Math.PI / 2;
    const point = (radius: number) =>
      `${(centre[0] + radius * Math.cos(angle)).toFixed(1)} ${(centre[1] + radius * Math.sin(angle)).toFixed(1)}`;
    return line(`M${point(from)}L${point(to)}`, colour, 18);
  }).join('');

/**
 * With eight rays, index 4 points straight down, where it would cross the base. The glass comes
 * after the base and covers its top edge, as it reaches down to 78 and the base starts at 70.
 */
const bulb = (x: number, y: number) =>
  group(
    `translate(${x} ${y})`,
    glow([0, -8], 118, 148, 8, hue.sun.base, [4]),
    solid(polygon('-34 70 34 70 26 122 -26 122', 12), hue.stone, { on: [line('M-40 94H40', ink, 8)] }),
    solid(
      'M-86 -10C-86 -60 -48 -94 0 -94C48 -94 86 -60 86 -10C86 26 56 44 44 78H-44C-56 44 -86 26 -86 -10Z',
      { base: '#FFF3B8', shade: '#FFD75E', light: white },
      {
        on: [
          line('M-54 -16C-52 -42 -34 -60 -12 -64', white, 14),
          line('M-22 74L-26 14L0 34L26 14L22 74', hue.sun.shade, 10),
        ],
      },
    ),
  );

/**
 * The cover reaches 194 to each side and the pages 176, so 18 units of it show at the left and
 * right. The right page repeats the left with x negated, its shift included.
 */
const book = group(
  'translate(520 690)',
  solid(box(-194, -94, 388, 190, 16), hue.coral, { shift: [0, 14] }),
  solid('M0 -84C-44 -118 -120 -122 -176 -110V70C-120 60 -44 64 0 94Z', hue.snow, {
    shift: [12, 0],
    on: [
      line(
        'M-146 -66C-112 -72 -70 -70 -34 -56M-146 -30C-112 -36 -70 -34 -34 -20M-146 6C-112 0 -70 2 -34 16',
        hue.stone.base,
        10,
      ),
    ],
  }),
  solid('M0 -84C44 -118 120 -122 176 -110V70C120 60 44 64 0 94Z', hue.snow, {
    shift: [-12, 0],
    on: [
      line('M34 -56C70 -70 112 -72 146 -66M34 -20C70 -34 112 -36 146 -30M34 16C70 2 112 0 146 6', hue.stone.base, 10),
    ],
  }),
);

/** Strips, stars and dots of paper, scattered round the figure. */
const confetti = (() => {
  const colours = [hue.coral.base, hue.sky.shade, hue.leaf.base, hue.violet.base, hue.sun.shade];
  const places: readonly Point[] = [
    [250, 96],
    [112, 176],
    [40, 330],
    [336, 214],
    [728, 210],
    [800, 80],
    [930, 168],
    [1004, 322],
    [150, 560],
    [40, 668],
    [892, 560],
    [1000, 676],
    [150, 800],
    [890, 810],
    [64, 900],
    [976, 900],
  ];
  return places
    .map(([x, y], index) => {
      // Steps of two through five colours give 0, 2, 4, 1, 3, so neighbours differ and each colour
      // gets its turn. Shape and angle also come from the index, which makes the picture the same
      // on every run.
      const colour = colours[(index * 2) % colours.length]!;
      if (index % 3 === 0) return turn(index * 23, [x, y], fill(star(x, y, 42, 20, 5, 6), colour));
      if (index % 3 === 1) return turn(index * 41, [x, y], fill(box(x - 13, y - 30, 26, 60, 8), colour));
      return fill(ellipse(x, y, 17), colour);
    })
    .join('');
})();

/**
 * `inside` is drawn in the cloud's own units, before the scale of 1.5. The puffs trail down to the
 * left: with the cloud at 830, 130 the larger one lands at 737, 274 and the smaller at 686, 316.
 */
const cloud = (x: number, y: number, inside: string) =>
  group(
    `translate(${x} ${y}) scale(1.5)`,
    solid(ellipse(-62, 96, 18), hue.snow, { shift: [0, 4], width: 10 }),
    solid(ellipse(-96, 124, 10), hue.snow, { shift: [0, 3], width: 10 }),
    solid(
      'M-92 52C-138 48 -140 -14 -96 -22C-96 -74 -30 -88 -4 -58C26 -90 88 -70 84 -22C130 -16 130 48 84 52Z',
      hue.snow,
      { shift: [0, 12] },
    ),
    inside,
  );

/**
 * The stroke is painted before the fill, so the letter keeps its full weight and only the outer 13
 * of the 26 units show as an outline.
 */
const question = (x: number, y: number, size: number, colour: string) =>
  `<g stroke="${ink}" stroke-width="26" stroke-linejoin="round" paint-order="stroke">${lettering('?', x, y, size, colour)}</g>`;

/**
 * Has to be drawn after the leaning trunk: `from` lays a strip of body colour over the sleeve's
 * outline at the shoulder, so that the arm grows out of the trunk.
 */
export const chinArm = reach({
  shoulder: [768, 626],
  elbow: [812, 782],
  wrist: [664, 692],
  glove: 'grip',
  aim: -156,
  from: [742, 622],
});

/** Head and shoulders, for round frames. */
export const bust = restingLeft + restingRight + upright({ mouth: 'laugh' });

/**
 * The order of the parts is the order of painting. Arms placed before the figure have their
 * shoulder ends hidden by the trunk; in `learn` the arms come last, so that the gloves lie over
 * the edges of the book.
 */
export const poses = {
  hello:
    restingLeft +
    wavingRight +
    upright({ mouth: 'laugh' }) +
    line('M950 196C974 216 986 242 988 270M964 150C1000 176 1022 214 1026 254', hue.sky.shade, 16),
  learn:
    upright({ look: [0, 18] }) +
    book +
    reach({
      shoulder: [276, 592],
      elbow: [206, 680],
      wrist: [300, 700],
      glove: 'grip',
      aim: 0,
      turned: true,
      from: [300, 590],
    }) +
    reach({ shoulder: [764, 592], elbow: [834, 680], wrist: [740, 700], glove: 'grip', aim: 180, from: [740, 590] }),
  celebrate: confetti + raisedLeft + wavingRight + upright({ mouth: 'laugh', lifted: 8 }),
  thinking:
    raisedArm.behind +
    leaning({ look: [14, -14] }) +
    hipArm +
    raisedArm.before +
    cloud(830, 130, [-40, -4, 32].map((x) => fill(ellipse(x, -4, 12), ink)).join('')),
  thinking2: leaning({ look: [14, -14] }) + hipArm + chinArm + question(850, 330, 300, hue.sky.base),
  next:
    restingLeft +
    reach({ shoulder: [766, 490], elbow: [820, 500], wrist: [872, 470], glove: 'point', aim: -10 }) +
    upright({ look: [14, 0], mouth: 'laugh' }),
  welcome: raisedArm.behind + leaning({ look: [16, -16], mouth: 'laugh' }) + hipArm + raisedArm.before + bulb(850, 150),
  start: raisedLeft + wavingRight + upright({ mouth: 'laugh' }),
};
