/** The four games, each as a little scene of what one does in it, with Pimu at it already. Canvas: 120 × 120, to its edges. */
import { box, ellipse, fill, type Hue, hue, ink, lettering, line, pen, polygon, turn, white } from './kit';
import { upright } from './pimu';
import { poses, standing } from './poses';

const solid = pen(3, 4);

/** Sky, hill and meadow of the map, in the colours of the game. */
const land = (sky: string, hill: string, meadow: string) =>
  fill(box(0, 0, 120, 120), sky) +
  fill('M0 62C22 44 44 50 62 58C84 68 102 52 120 56V120H0Z', hill) +
  fill('M0 92C30 82 86 82 120 92V120H0Z', meadow);

const shadow = (x: number, y: number, radius: number) => fill(ellipse(x, y, radius, radius * 0.16 + 1.5), ink, 0.16);

/** Two digits are in their places, and the third is on its way. */
const digitTile = (digit: string, x: number, y: number, material: Hue) =>
  solid(box(x - 14, y - 15, 28, 30, 7), material, { shift: [2, 4] }) + lettering(digit, x, y + 8.5, 27, ink);

const numberBuilder = [
  land('#DFF4FF', '#C3EBD0', '#93D6A7'),
  standing(poses.start, [38, 80], 0.064),
  shadow(60, 112, 54),
  solid(box(6, 68, 108, 44, 11), hue.wood, { shift: [0, 6] }),
  solid(box(79, 74, 28, 31, 7), { ...hue.wood, base: hue.wood.shade }, { shift: [0, 0], width: 2 }),
  digitTile('8', 27, 89, hue.sky),
  digitTile('5', 60, 89, hue.sun),
  line('M84 10V17M94 7V15M104 10V17', white, 3.5),
  turn(8, [93, 40], digitTile('2', 93, 40, hue.rose)),
].join('');

/** Eight on one side, five and three on the other. */
const weight = (value: string, x: number, foot: number, size: number, material: Hue) =>
  solid(ellipse(x, foot - size * 1.08, size * 0.22), hue.stone, { shift: [1, 1], width: 2.5 }) +
  solid(
    polygon(
      [
        [x - size * 0.38, foot - size * 0.95],
        [x + size * 0.38, foot - size * 0.95],
        [x + size * 0.5, foot],
        [x - size * 0.5, foot],
      ],
      3,
    ),
    material,
    { shift: [2, 3] },
  ) +
  lettering(value, x, foot - size * 0.16, size * 0.82, ink);

const BEAM = 42;

/** Cords behind what is weighed, the dish before it. */
const pan = (x: number, ...weights: readonly string[]) =>
  line(`M${x} ${BEAM}L${x - 17} 90M${x} ${BEAM}L${x + 17} 90`, ink, 2.5) +
  weights.join('') +
  solid(`M${x - 20} 89H${x + 20}C${x + 17} 101 ${x - 17} 101 ${x - 20} 89Z`, hue.sun, { shift: [0, 4] });

const balance = [
  land('#FFF3D2', '#FFE2A0', '#F6CB6C'),
  shadow(60, 113, 24),
  standing(upright({ look: [0, -18], mouth: 'laugh', lifted: 8 }), [60, 113], 0.074),
  solid(box(10, BEAM - 5, 100, 9, 4.5), hue.wood, { shift: [0, 3] }),
  pan(22, weight('8', 22, 90, 26, hue.sky)),
  pan(98, weight('5', 90, 90, 18, hue.rose), weight('3', 107, 90, 15, hue.leaf)),
].join('');

/** A half and a quarter fill the bar but for one quarter, which is coming. */
const WHOLE = 96;

const share = (numerator: number, denominator: number, x: number, y: number, material: Hue) => {
  const length = (WHOLE * numerator) / denominator;
  const middle = x + length / 2;
  return (
    solid(box(x, y, length, 34, 5), material, { shift: [2, 3] }) +
    lettering(String(numerator), middle, y + 14.5, 14, ink) +
    line(`M${middle - 5} ${y + 17.5}H${middle + 5}`, ink, 2) +
    lettering(String(denominator), middle, y + 30, 14, ink)
  );
};

const whole = [
  land('#DDEEFF', '#BBD9F8', '#8FBDEE'),
  standing(poses.start, [40, 80], 0.064),
  shadow(60, 113, 54),
  solid(box(6, 68, 108, 46, 10), hue.wood, { shift: [0, 6] }),
  solid(box(12, 73, WHOLE, 34, 5), { ...hue.wood, base: hue.wood.shade }, { shift: [0, 0], width: 2 }),
  share(1, 2, 12, 73, hue.sky),
  share(1, 4, 60, 73, hue.sun),
  line('M88 8V15M97 5V13M106 8V15', white, 3.5),
  turn(8, [97, 37], share(1, 4, 85, 20, hue.rose)),
].join('');

/** A sum and its result have been found; the other cards still lie on their faces. */
const card = (x: number, y: number, angle: number, material: Hue, text: string, size: number, colour: string) =>
  turn(
    angle,
    [x, y],
    solid(box(x - 21, y - 25, 42, 50, 8), material, { shift: [2, 4] }) +
      lettering(text, x, y + size * 0.34, size, colour),
  );

const memory = [
  land('#EDE6FF', '#D3C5FA', '#B29CEE'),
  card(19, 46, -10, hue.violet, '?', 28, white),
  card(101, 46, 10, hue.violet, '?', 28, white),
  standing(poses.start, [60, 88], 0.074),
  shadow(60, 114, 50),
  card(38.5, 88, -3, hue.snow, '2+3', 19, ink),
  card(81.5, 88, 3, hue.snow, '5', 32, ink),
].join('');

export const games: Readonly<Record<string, string>> = {
  'number-builder': numberBuilder,
  balance,
  whole,
  memory,
};
