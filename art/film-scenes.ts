/** The two films on fractions: what the voice says, and what moves while it speaks. */
import { box, fill, group, hue, ink, lettering, line, white, within } from './kit';
import type { poses } from './poses';

export const WIDTH = 720;
export const HEIGHT = 1280;

export type Scene = Readonly<{
  /** Spoken, and written beside Pimu. */
  say: string;
  /** Each movement with its start, as a share of the time that the line takes. */
  moves?: Readonly<Record<string, number>>;
  pose?: keyof typeof poses;
}>;

/** How far a movement has come, from 0 to 1. */
export type Progress = (movement: string) => number;

export type Film = Readonly<{
  /** Below `assets/videos/`. */
  name: string;
  scenes: readonly Scene[];
  draw: (progress: Progress) => string;
}>;

const numerator = '#195DB5';
const denominator = '#A86500';

// Bars

const bar = { x: 44, width: 470, height: 140 } as const;

type Cut = Readonly<{
  /** How much of its line is drawn. */
  drawn: number;
  /** How far the pieces stand apart there, in pixels. */
  gap?: number;
}>;

/** A bar in equal cells, the first of them coloured. `cutAfter` tells about the line behind each cell but the last. */
function partsBar(y: number, cells: number, coloured: number, cutAfter: (cell: number) => Cut): string {
  const cell = bar.width / cells;
  const cuts = Array.from({ length: cells - 1 }, (_, index) => cutAfter(index + 1));
  let x = bar.x - cuts.reduce((sum, { gap = 0 }) => sum + gap, 0) / 2;
  let start = x;
  let firstCell = 0;
  const pieces: string[] = [];
  const lines: string[] = [];
  for (let index = 0; index < cells; index++) {
    x += cell;
    const cut = cuts[index];
    const gap = cut?.gap ?? 0;
    if (cut && gap < 0.5) {
      if (cut.drawn > 0) lines.push(line(`M${x} ${y}V${y + bar.height * cut.drawn}`, ink, 7));
      continue;
    }
    pieces.push(piece(start, y, x - start, Math.max(0, Math.min(coloured, index + 1) - firstCell) * cell));
    x += gap;
    start = x;
    firstCell = index + 1;
  }
  return pieces.join('') + lines.join('');
}

function piece(x: number, y: number, width: number, colouredWidth: number): string {
  const shape = box(x, y, width, bar.height, 14);
  return (
    within(
      shape,
      fill(box(x, y, width, bar.height), white),
      fill(box(x, y, colouredWidth, bar.height), hue.blue.shade),
      fill(box(x, y, colouredWidth, bar.height - 16), hue.blue.base),
    ) + line(shape, ink, 8)
  );
}

/** From the end of the colour in one bar to that in the other. */
function sameAmount(share: number, shown: number, y: number, height: number): string {
  if (shown === 0) return '';
  const x = bar.x + bar.width * share;
  return `<path d="M${x} ${y}V${y + height * shown}" stroke="${hue.coral.base}" stroke-width="8" stroke-dasharray="2 18" stroke-linecap="round"/>`;
}

// Fractions

type Terms = readonly [above: number, below: number];

function fraction([above, below]: Terms, x: number, y: number, size: number, shown: number): string {
  if (shown === 0) return '';
  const half = size * 0.62;
  const drawn =
    lettering(`${above}`, 0, -size * 0.22, size, numerator) +
    line(`M${-half} 0H${half}`, '#9DB6CC', size * 0.1) +
    lettering(`${below}`, 0, size * 0.95, size, denominator);
  return group(`translate(${x} ${y}) scale(${0.6 + 0.4 * shown})`, `<g opacity="${shown}">${drawn}</g>`);
}

/** Two fractions with the same calculation above and below. */
function equation(from: Terms, to: Terms, operation: string, progress: Progress): string {
  const y = 722;
  const [left, right] = [220, 500];
  return (
    fraction(from, left, y, 96, progress('equation')) +
    `<g opacity="${progress('equation')}">${lettering('=', 360, y + 26, 80, ink)}</g>` +
    fraction(to, right, y, 96, progress('equation')) +
    arrow(left, right, y - 122, -1, operation, numerator, progress('above')) +
    arrow(left, right, y + 122, 1, operation, denominator, progress('below'))
  );
}

/** A bow from one term to the other; `side` is -1 above the fractions and 1 below. */
function arrow(from: number, to: number, y: number, side: number, text: string, colour: string, shown: number): string {
  if (shown === 0) return '';
  const top = y + side * 62;
  const bow = `M${from} ${y}C${from + 50} ${top} ${to - 50} ${top} ${to} ${y}`;
  const tip = line(`M${to - 26} ${y + side * 4}L${to} ${y}L${to - 2} ${y + side * 27}`, colour, 9);
  return (
    `<path d="${bow}" pathLength="1" fill="none" stroke="${colour}" stroke-width="9" stroke-linecap="round" stroke-dasharray="${shown} 1"/>` +
    (shown === 1 ? tip : '') +
    `<g opacity="${shown}">${lettering(text, (from + to) / 2, y + side * 78 + 18, 52, colour)}</g>`
  );
}

// The films

const upper = 96;
const lower = 316;

type Change = Readonly<{
  from: Terms;
  to: Terms;
  /** Done to both terms. */
  operation: string;
  /** Each line of the lower bar, which starts like the upper one; `apart` is how far its pieces have moved. */
  cutAfter: (cell: number, apart: number) => Cut;
}>;

/** One bar above, the same one below it in other parts, and what that does to the fraction. */
function drawChange({ from, to, operation, cutAfter }: Change, progress: Progress): string {
  const copy = progress('copy');
  const apart = 22 * (progress('apart') - progress('together'));
  const cells = Math.max(from[1], to[1]);
  const coloured = Math.max(from[0], to[0]);
  const bars = [
    copy > 0 ? partsBar(upper + copy * (lower - upper), cells, coloured, (cell) => cutAfter(cell, apart)) : '',
    partsBar(upper, from[1], from[0] * progress('colour'), () => ({ drawn: progress('parts') })),
    fraction(from, 620, upper + 70, 72, progress('first')),
    fraction(to, 620, lower + 70, 72, progress('second')),
    sameAmount(from[0] / from[1], progress('same'), upper - 34, lower - upper + bar.height + 68),
  ];
  // The bars stand in the middle until the equation needs its place.
  return group(`translate(0 ${190 * (1 - progress('equation'))})`, ...bars) + equation(from, to, operation, progress);
}

const sameColour: Scene = {
  say: 'El color ocupa lo mismo. La cantidad no cambia.',
  moves: { same: 0 },
  pose: 'hello',
};
const bothTerms = { equation: 0, above: 0.25, below: 0.7 } as const;

export const films: readonly Film[] = [
  {
    name: 'ampliacion_fracciones',
    scenes: [
      { say: 'Esta barra tiene dos partes iguales.', moves: { parts: 0.4 }, pose: 'hello' },
      { say: 'Una parte tiene color. Es un medio.', moves: { colour: 0, first: 0.6 } },
      {
        say: 'En otra barra igual, partimos cada parte en dos.',
        moves: { copy: 0, cut: 0.4, apart: 0.65, together: 0.95 },
        pose: 'thinking',
      },
      { say: 'Hay cuatro partes, y dos tienen color. Son dos cuartos.', moves: { second: 0.7 } },
      sameColour,
      { say: 'Arriba multiplicamos por dos. Abajo, también.', moves: bothTerms },
      { say: 'Eso es ampliar: multiplicar arriba y abajo por el mismo número.', pose: 'welcome' },
    ],
    draw: (progress) =>
      drawChange(
        {
          from: [1, 2],
          to: [2, 4],
          operation: '· 2',
          cutAfter: (cell, apart) =>
            cell === 2 ? { drawn: 1, gap: 1.5 * apart } : { drawn: progress('cut'), gap: apart },
        },
        progress,
      ),
  },
  {
    name: 'simplificacion_fracciones',
    scenes: [
      { say: 'Esta barra tiene seis partes iguales.', moves: { parts: 0.4 }, pose: 'hello' },
      { say: 'Cuatro tienen color. Son cuatro sextos.', moves: { colour: 0, first: 0.6 } },
      {
        say: 'En otra barra igual, juntamos las partes de dos en dos.',
        moves: { copy: 0, apart: 0.4, join: 0.65, together: 0.95 },
        pose: 'thinking',
      },
      { say: 'Quedan tres partes, y dos tienen color. Son dos tercios.', moves: { second: 0.7 } },
      sameColour,
      { say: 'Arriba dividimos entre dos. Abajo, también.', moves: bothTerms },
      { say: 'Eso es simplificar: dividir arriba y abajo entre el mismo número.', pose: 'welcome' },
      { say: 'Ya no se puede simplificar más.' },
    ],
    draw: (progress) =>
      drawChange(
        {
          from: [4, 6],
          to: [2, 3],
          operation: ': 2',
          cutAfter: (cell, apart) => (cell % 2 === 0 ? { drawn: 1, gap: apart } : { drawn: 1 - progress('join') }),
        },
        progress,
      ),
  },
];
