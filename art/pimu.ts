/**
 * Pimu: one whole figure for each pose, and the layers into which the app's puppet cuts them.
 * Everything is drawn on the puppet's canvas of 1040 × 992 units.
 */
import {
  box,
  ellipse,
  fill,
  group,
  hue,
  ink,
  line,
  melt,
  mirror,
  type Point,
  pen,
  tube,
  turn,
  white,
  within,
} from './kit';

const outline = 14;
const solid = pen(outline, 20);
const cuff = { base: '#5C9CF0', shade: '#2F6FD0', light: '#B9D8FF' };
const crease = '#A9BED3';

// Body --------------------------------------------------------------------------------------------

/** The tuft is the letter π: a swept bar and two legs that grow out of the head. */
const tuftShape =
  'M384 122C388 76 424 50 484 56C548 62 602 72 648 45C668 84 646 118 604 122' +
  'C600 158 606 188 630 222L566 226C548 196 542 160 546 122L494 120C496 156 490 194 470 226L406 224C432 190 442 156 442 120C420 116 402 118 384 122Z';
const tuft = (shape: string, glint: string) =>
  solid(
    shape,
    { base: '#F2A413', shade: '#D98A06', light: hue.sun.base },
    { shift: [8, 10], on: [line(glint, hue.sun.base, 14)] },
  );
const tuftGlint = 'M412 92C430 74 462 74 500 78';

/** `side` is -1 for the boot on the left of the picture, 1 for the other; the light stays on the left. */
const boot = (side: -1 | 1) => {
  const x = (distance: number) => 520 + side * distance;
  const upper = `M${x(44)} 780L${x(40)} 916L${x(214)} 916C${x(216)} 872 ${x(194)} 852 ${x(166)} 846L${x(164)} 780Z`;
  const glint = side === -1 ? 'M330 884C336 872 346 866 358 862' : 'M582 884C580 872 580 864 582 850';
  return (
    solid(upper, hue.blue, { shift: [14, 8], on: [line(glint, hue.blue.light, 12)] }) +
    solid(
      box(Math.min(x(30), x(224)), 894, 194, 33, 14),
      { base: '#EAF3FF', shade: '#A9C6E8', light: white },
      { shift: [0, 8] },
    )
  );
};

const torsoShape =
  'M520 200C640 200 716 262 742 366C762 452 786 540 786 644C786 772 684 828 520 828C356 828 254 772 254 644C254 540 278 452 298 366C324 262 400 200 520 200Z';
const torsoGlint = 'M332 372C346 308 376 268 422 246';

/** A lighter bib with three tips of fur. */
const bibShape =
  'M372 728C372 672 406 640 448 634C456 640 464 648 470 656C482 640 498 628 514 620C530 628 546 640 558 656C564 648 572 640 580 634C622 640 656 672 656 728C656 780 600 800 514 800C428 800 372 780 372 728Z';

const cheeks =
  fill(ellipse(330, 540, 40, 26), hue.coral.base, 0.5) + fill(ellipse(708, 540, 40, 26), hue.coral.base, 0.5);

/** The whole trunk, its drawing bent by `pose`; the cheeks move with the face. */
const trunk = (pose: (d: string) => string, blush: string) =>
  boot(-1) +
  boot(1) +
  tuft(pose(tuftShape), pose(tuftGlint)) +
  solid(pose(torsoShape), hue.sun, {
    shift: [30, 22],
    on: [fill(pose(bibShape), hue.sun.light), line(pose(torsoGlint), hue.sun.light, 24), blush],
  });

const standingBody = trunk((d) => d, cheeks);

// Face --------------------------------------------------------------------------------------------

const eye = (cx: number, look: Point) => {
  const white_ = ellipse(cx, 430, 74, 64);
  const [px, py] = [cx + look[0], 430 + look[1]];
  return (
    within(
      white_,
      fill(white_, white),
      fill(`M${cx - 90} 350H${cx + 90}V388C${cx + 40} 372 ${cx - 40} 372 ${cx - 90} 388Z`, '#D3E1EF'),
      fill(ellipse(px, py, 42, 46), ink),
      fill(ellipse(px + 6, py + 26, 22, 12), '#3A6EA8'),
      fill(ellipse(px - 14, py - 18, 15), white),
      fill(ellipse(px + 16, py + 10, 6), white),
    ) + line(white_, ink, 12)
  );
};
const eyes = (look: Point) => eye(430, [look[0] + 10, look[1]]) + eye(608, [look[0] - 10, look[1]]);
const lids = line('M370 440C400 458 462 458 492 440M546 440C576 458 638 458 668 440', ink, 16);

const brow =
  'M372 330C390 302 440 290 484 304C496 309 494 330 480 331C446 328 414 330 392 341C380 346 366 342 372 330Z';
const brows = group('translate(0 -3)', fill(brow, ink), mirror(519, fill(brow, ink)));

const smile = line('M466 521C492 543 546 543 572 521', ink, 14);
const laugh = (() => {
  const shape = 'M464 518C500 524 540 524 576 518C580 558 554 584 520 584C486 584 460 558 464 518Z';
  const flat = { base: '#7C2637', shade: '#7C2637', light: '#7C2637' };
  return solid(shape, flat, {
    shift: [0, 0],
    width: 12,
    on: [fill(ellipse(522, 584, 34, 22), '#F47C7C'), fill('M460 510H580V530C540 536 500 536 460 530Z', white)],
  });
})();

// Arms and hands, level and pointing outwards to the left -----------------------------------------

const arm = melt([tube('M272 476.5L181 474.5', 42)], hue.sun, outline, [0, 10]);

const wristband = solid(
  'M146 428C160 424 166 430 166 442L166 496C166 508 160 514 146 510C138 484 138 454 146 428Z',
  cuff,
  { shift: [0, 10] },
);

const hand = (() => {
  const palm = [
    tube('M112 456L112 484', 66),
    tube('M104 436L51 428', 34),
    tube('M100 468L41 466', 34),
    tube('M104 500L53 508', 34),
    tube('M122 440L104 395', 34),
  ];
  const glove = melt(palm, hue.snow, outline, [0, 8], [line('M62 448L86 450M62 488L86 486', crease, 8)]);
  return glove + wristband;
})();

// Thinking pose -----------------------------------------------------------------------------------

const lean = -17;
const thinkFace = (...parts: string[]) => group(`translate(16 55) rotate(${lean} 519 430)`, ...parts);

/** How the trunk leans on its way from the feet (0) to the crown (1), in degrees. */
const curve: readonly Point[] = [
  [0, 0],
  [0.2, 11],
  [0.45, 5],
  [0.66, -14],
  [0.85, -18],
];

/** Bends a drawing of the standing trunk: hips to the right, head inclined to the left. */
function bent(d: string): string {
  const reach = 554;
  const angleAt = (share: number) => {
    const next = curve.findIndex(([until]) => share <= until);
    if (next <= 0) return (curve.at(next)![1] * Math.PI) / 180;
    const [[from, before], [until, after]] = [curve[next - 1]!, curve[next]!];
    return ((before + ((after - before) * (share - from)) / (until - from)) * Math.PI) / 180;
  };
  const spine = (share: number): Point => {
    const steps = 40;
    let [x, y] = [510, 828];
    for (let step = 0; step < steps; step++) {
      const angle = angleAt((share * (step + 0.5)) / steps);
      x += (Math.sin(angle) * reach * share) / steps;
      y -= (Math.cos(angle) * reach * share) / steps;
    }
    return [x, y];
  };
  return d.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x: string, y: string) => {
    const share = (828 - Number(y)) / 628;
    const [cx, cy] = spine(share);
    const aside = (Number(x) - 520) * 0.965;
    return `${(cx + aside * Math.cos(angleAt(share))).toFixed(1)} ${(cy + aside * Math.sin(angleAt(share))).toFixed(1)}`;
  });
}

const thinkBody = trunk(bent, thinkFace(group('translate(-14 0)', cheeks)));

const thinkShoulders = melt([tube('M740 557L806 557', 42)], hue.sun, outline, [0, 0]);

/** The arm on the hip starts without an outline on the trunk, so that it grows out of it. */
const thinkHip = (() => {
  const sleeve = melt([tube('M290 606C236 606 212 636 214 664C216 690 236 704 262 712', 42)], hue.sun, outline, [0, 8]);
  const shoulder = fill(box(288, 571, 40, 80), hue.sun.base);
  const fist = melt(
    [
      tube('M286 714L292 716', 48),
      tube('M286 696L306 700', 26),
      tube('M286 718L312 722', 26),
      tube('M286 738L304 742', 24),
    ],
    hue.snow,
    12,
    [0, 8],
  );
  const band = solid(
    'M250 678C260 674 270 680 268 692L264 738C262 748 250 750 244 740C240 720 242 694 250 678Z',
    cuff,
    { width: 12, shift: [0, 8] },
  );
  const ends = fill(ellipse(287, 578, 7), ink) + fill(ellipse(287, 634, 7), ink);
  return sleeve + shoulder + ends + fist + band;
})();

/** A glove with its first finger up; the wrist is at 858, 486. */
const pointing = (() => {
  const glove = melt(
    [
      tube('M864 436L868 446', 62),
      tube('M856 420L850 358', 36),
      tube('M884 412L896 414', 32),
      tube('M884 442L898 444', 32),
    ],
    hue.snow,
    outline,
    [6, 8],
    [line('M840 452C856 458 868 452 872 438', crease, 8)],
  );
  const band = solid(
    'M836 470C850 466 880 476 892 488C898 496 890 508 880 506C864 496 848 490 832 490C822 488 824 474 836 470Z',
    cuff,
    { shift: [0, 8] },
  );
  return glove + band;
})();

const thinkPoint =
  within('M770 300H945V600H808V536H770Z', melt([tube('M822 557L856 486', 42)], hue.sun, outline, [0, 0])) +
  fill(box(802, 537, 14, 40), hue.sun.base) +
  pointing;

// Layers ------------------------------------------------------------------------------------------

type Layer = { file: string; x: number; y: number; width: number; height: number; svg: string };
const layer = (file: string, x: number, y: number, width: number, height: number, svg: string): Layer => ({
  file,
  x,
  y,
  width,
  height,
  svg,
});

export const pimuLayers: readonly Layer[] = [
  layer('arm-left', 143.3, 438.3, 186.7, 75, arm),
  layer('arm-right', 710, 438.3, 186.7, 75, mirror(520, arm)),
  layer('hand-left', 8.3, 361.7, 168.3, 185, hand),
  layer('hand-right', 863.3, 361.7, 168.3, 185, mirror(520, hand)),
  layer('body', 245, 35, 550, 901.7, standingBody),
  layer('mouth-closed', 455, 511.7, 128.3, 36.7, smile),
  layer('mouth-open', 453.3, 506.7, 133.3, 86.7, laugh),
  layer('brows', 365, 291.7, 308.3, 51.7, brows),
  layer('eyes-open', 345, 358.3, 348.3, 143.3, eyes([0, 4])),
  layer('eyes-closed', 353.3, 428.3, 331.7, 35, lids),
  layer('think-shoulders', 231.7, 505, 615, 111.7, thinkShoulders),
  layer('think-body', 245, 105, 551.7, 831.7, thinkBody),
  layer('think-mouth-open', 501.7, 550, 138.3, 103.3, thinkFace(group('translate(6 8)', laugh))),
  layer(
    'think-mouth-closed',
    513.3,
    575,
    126.7,
    58.3,
    turn(lean, [576, 604], group('translate(57 75) translate(519 531) scale(.9) translate(-519 -531)', smile)),
  ),
  layer('think-brows', 365, 330, 293.3, 125, thinkFace(group('translate(5 6)', brows))),
  layer('think-eyes-open', 368.3, 385, 333.3, 200, thinkFace(eyes([14, -14]))),
  layer('think-eyes-closed', 378.3, 446.7, 315, 96.7, turn(-13, [535, 495], group('translate(18 49)', lids))),
  layer('think-arm-hip', 176.7, 568.3, 166.7, 200, thinkHip),
  layer('think-arm-point', 770, 325, 175, 268.3, thinkPoint),
];

// Free poses --------------------------------------------------------------------------------------

/** Gloves that point to the left from a wrist at 172, 468. */
const gloves = {
  open: hand,
  point: group('translate(172 468) rotate(-90) translate(-858 -486)', pointing),
  grip: (() => {
    const fist = [
      tube('M112 456L112 484', 60),
      tube('M84 440L74 440', 30),
      tube('M84 466L68 466', 32),
      tube('M84 494L74 494', 30),
    ];
    const thumb = [tube('M126 444L92 426', 28)];
    return melt(fist, hue.snow, outline, [0, 8]) + melt(thumb, hue.snow, 12, [0, 6]) + wristband;
  })(),
};

type Arm = {
  readonly shoulder: Point;
  readonly elbow: Point;
  readonly wrist: Point;
  readonly glove: keyof typeof gloves;
  /** Where the fingers point, in degrees clockwise from the right. */
  readonly aim: number;
  /** The thumb on the other side. */
  readonly turned?: boolean;
  /** Lies on the trunk and grows out of it: the outline opens towards this point. */
  readonly from?: Point;
};

export function reach({ shoulder, elbow, wrist, glove, aim, turned = false, from }: Arm): string {
  const sleeve = melt(
    [tube(`M${shoulder.join(' ')}Q${elbow.join(' ')} ${wrist.join(' ')}`, 42)],
    hue.sun,
    outline,
    [0, 8],
  );
  const place = `translate(${wrist.join(' ')}) rotate(${aim - 180}) scale(1 ${turned ? -1 : 1}) translate(-166 -468)`;
  const opening = from ? line(`M${from.join(' ')}L${shoulder.join(' ')}`, hue.sun.base, 42) : '';
  return sleeve + opening + group(place, gloves[glove]);
}

type Face = { readonly look?: Point; readonly mouth?: 'smile' | 'laugh'; readonly lifted?: number };

const face = ({ look = [0, 4], mouth = 'smile', lifted = 0 }: Face) =>
  (mouth === 'smile' ? smile : laugh) + group(`translate(0 ${-lifted})`, brows) + eyes(look);

/** Pimu upright or leaning, without arms: those are drawn behind or in front of it. */
export const upright = (expression: Face = {}) => standingBody + face(expression);
export const leaning = (expression: Face = {}) => thinkBody + thinkFace(face(expression));
/** One colour only, with the face cut out: what the phone tints to match its theme. */
export const stencil = (colour: string) =>
  '<mask id="stencil" maskUnits="userSpaceOnUse" x="0" y="0" width="1040" height="992">' +
  fill(tuftShape, 'white') +
  line(torsoShape, 'black', 44) +
  fill(torsoShape, 'white') +
  [430, 608]
    .map((x) => fill(ellipse(x, 430, 78, 68), 'black') + fill(ellipse(x + (x < 520 ? 10 : -10), 434, 42, 46), 'white'))
    .join('') +
  fill(brow, 'black') +
  mirror(519, fill(brow, 'black')) +
  fill('M456 512C500 522 540 522 584 512C588 566 558 594 520 594C482 594 452 566 456 512Z', 'black') +
  `</mask><rect width="1040" height="992" fill="${colour}" mask="url(#stencil)"/>`;

export const hipArm = thinkHip;
export const raisedArm = { behind: thinkShoulders, before: thinkPoint };
