/** Pimu, drawn whole in each pose and cut into the layers that the app moves. Canvas: 1040 × 992. */
import { ellipse, fill, group, hue, ink, line, mirror, pen, turn, white } from './kit';

const solid = pen(14, 24);
const bodyShape =
  'M520 156C664 156 742 268 768 430C790 566 800 640 772 716C736 810 640 846 520 846C400 846 304 810 268 716C240 640 250 566 272 430C298 268 376 156 520 156Z';
const tuftShape =
  'M398 112C420 66 470 60 520 70C570 80 618 74 640 46C652 78 636 110 598 116C596 140 602 160 618 178L566 176C556 158 552 140 552 118L490 112C490 138 486 160 470 180L420 186C436 164 444 140 446 112C428 110 412 110 398 112Z';
const boot = solid(
  'M330 905C322 850 360 806 420 812C470 816 490 850 488 905C488 928 474 930 460 930L356 930C342 930 332 924 330 905Z',
  hue.blue,
);
const arm = solid('M330 446C280 440 210 442 150 448L150 488C210 496 280 498 330 494Z', hue.sun, { shift: [0, 8] });
const hand = solid(
  'M176 432C150 420 128 404 108 390C92 380 78 396 88 410C60 398 34 404 24 430C12 462 22 500 54 516C92 534 146 520 176 500Z',
  hue.snow,
  { shift: [0, 10] },
);
const body = [
  boot,
  mirror(520, boot),
  solid(tuftShape, { ...hue.sun, base: hue.sun.shade }, { shift: [0, 0] }),
  solid(bodyShape, hue.sun, { on: [fill(ellipse(506, 716, 138, 84), hue.sun.light)] }),
  fill(ellipse(338, 540, 38, 26), hue.coral.base, 0.5),
  fill(ellipse(702, 540, 38, 26), hue.coral.base, 0.5),
].join('');
const mouthClosed = line('M466 520C490 544 550 544 574 520', ink, 14);
const mouthOpen = solid('M462 516C500 522 540 522 578 516C578 560 552 584 520 584C488 584 462 560 462 516Z', {
  base: '#8E2F3C',
  shade: '#8E2F3C',
  light: '#8E2F3C',
});
const brows = line('M378 330C402 304 446 300 480 316M662 330C638 304 594 300 560 316', ink, 20);
const eye = (cx: number, px: number) =>
  fill(ellipse(cx, 430, 74, 66), white) +
  line(ellipse(cx, 430, 72, 64), ink, 12) +
  fill(ellipse(px, 436, 38, 42), ink) +
  fill(ellipse(px + 14, 418, 13), white);
const eyesOpen = eye(430, 446) + eye(608, 592);
const eyesClosed = line('M366 440C396 460 464 460 494 440M546 440C576 460 640 460 672 440', ink, 14);

const thinkFace = (...parts: string[]) => group('translate(14 52) rotate(-16 520 430)', ...parts);

export type Layer = { file: string; x: number; y: number; width: number; height: number; svg: string };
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
  layer('body', 245, 35, 550, 901.7, body),
  layer('mouth-closed', 455, 511.7, 128.3, 36.7, mouthClosed),
  layer('mouth-open', 453.3, 506.7, 133.3, 86.7, mouthOpen),
  layer('brows', 365, 291.7, 308.3, 51.7, brows),
  layer('eyes-open', 345, 358.3, 348.3, 143.3, eyesOpen),
  layer('eyes-closed', 353.3, 428.3, 331.7, 35, eyesClosed),
  layer(
    'think-shoulders',
    231.7,
    505,
    615,
    111.7,
    line('M260 560H820', ink, 60) + line('M260 560H820', hue.sun.base, 36),
  ),
  layer('think-body', 245, 105, 551.7, 831.7, group('translate(520 930) scale(1 .92) translate(-520 -930)', body)),
  layer('think-mouth-open', 501.7, 550, 138.3, 103.3, thinkFace(mouthOpen)),
  layer('think-mouth-closed', 513.3, 575, 126.7, 58.3, thinkFace(mouthClosed)),
  layer('think-brows', 365, 330, 293.3, 125, thinkFace(brows)),
  layer('think-eyes-open', 368.3, 385, 333.3, 200, thinkFace(eyesOpen)),
  layer('think-eyes-closed', 378.3, 446.7, 315, 96.7, thinkFace(eyesClosed)),
  layer('think-arm-hip', 176.7, 568.3, 166.7, 200, solid('M300 590L200 660L310 740', hue.sun)),
  layer(
    'think-arm-point',
    770,
    325,
    175,
    268.3,
    group('translate(822 557) rotate(-80) translate(-270 -468) ', mirror(270, arm, hand)),
  ),
];

const part = (file: string) => pimuLayers.find((entry) => entry.file === file)!.svg;

/** The puppet at rest in one mood, put together as the app does it. */
export function pimuFigure(mood: 'idle' | 'think' | 'celebrate'): string {
  if (mood === 'think')
    return [
      'think-shoulders',
      'think-body',
      'think-mouth-open',
      'think-brows',
      'think-eyes-open',
      'think-arm-hip',
      'think-arm-point',
    ]
      .map(part)
      .join('');
  const [armAngle, handAngle] = mood === 'celebrate' ? [50, 0] : [-52, 14];
  return [
    turn(armAngle, [270, 468], part('arm-left'), turn(handAngle, [172, 468], part('hand-left'))),
    turn(-armAngle, [770, 468], part('arm-right'), turn(-handAngle, [868, 468], part('hand-right'))),
    part('body'),
    part(mood === 'celebrate' ? 'mouth-open' : 'mouth-closed'),
    part('brows'),
    part('eyes-open'),
  ].join('');
}
