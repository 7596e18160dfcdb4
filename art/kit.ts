/**
 * The one drawing hand of the app: palette, shapes and shading that every picture is made with.
 * Shapes are SVG path data; `pen` turns a shape into an outlined, two-tone solid lit from the upper left.
 */

export type Point = readonly [x: number, y: number];

/** One material: its own colour, the side turned away from the light, and the glint. */
export type Hue = { readonly base: string; readonly shade: string; readonly light: string };

export const ink = '#17324D';
export const white = '#FFFFFF';

export const hue = {
  sun: { base: '#FFC83D', shade: '#F2A413', light: '#FFE08A' },
  blue: { base: '#3A7DDB', shade: '#195DB5', light: '#8FBEF7' },
  sky: { base: '#8ED1F5', shade: '#55AEE0', light: '#D3F0FF' },
  coral: { base: '#F26D5F', shade: '#CC4A41', light: '#FFB0A3' },
  rose: { base: '#F58FB0', shade: '#D8668D', light: '#FFC9DA' },
  leaf: { base: '#4DB872', shade: '#2B8F54', light: '#A5E3B5' },
  violet: { base: '#9378E3', shade: '#6D50C4', light: '#C9B8F8' },
  wood: { base: '#C08148', shade: '#94592B', light: '#E5B27C' },
  stone: { base: '#B9C9D8', shade: '#8CA3B8', light: '#E3ECF4' },
  snow: { base: '#FFFFFF', shade: '#D3E1EF', light: '#FFFFFF' },
  cream: { base: '#FFF3D6', shade: '#F1D9A6', light: '#FFFFFF' },
  night: { base: '#3C5877', shade: '#223F5E', light: '#7593B3' },
} satisfies Record<string, Hue>;

const round = (value: number) => Math.round(value * 100) / 100;
const at = ([x, y]: Point) => `${round(x)} ${round(y)}`;

// Shapes ------------------------------------------------------------------------------------------

export function ellipse(cx: number, cy: number, rx: number, ry = rx): string {
  return `M${at([cx - rx, cy])}a${rx} ${ry} 0 1 1 ${round(2 * rx)} 0a${rx} ${ry} 0 1 1 ${round(-2 * rx)} 0Z`;
}

export function box(x: number, y: number, width: number, height: number, radius = 0): string {
  return polygon(
    [
      [x, y],
      [x + width, y],
      [x + width, y + height],
      [x, y + height],
    ],
    radius,
  );
}

/** Corners written as path data are: "x y x y". */
type Corners = readonly Point[] | string;

export function pointsOf(corners: Corners): readonly Point[] {
  if (typeof corners !== 'string') return corners;
  const values = corners.split(' ').map(Number);
  return Array.from({ length: values.length / 2 }, (_, index) => [values[2 * index]!, values[2 * index + 1]!]);
}

/** A closed polygon whose corners are rounded; `radius` is one for all corners or one for each. */
export function polygon(corners: Corners, radius: number | readonly number[] = 0): string {
  const points = pointsOf(corners);
  const parts = points.map((corner, index) => {
    const before = points[(index + points.length - 1) % points.length]!;
    const after = points[(index + 1) % points.length]!;
    const wanted = typeof radius === 'number' ? radius : (radius[index] ?? 0);
    if (wanted === 0) return `${index === 0 ? 'M' : 'L'}${at(corner)}`;
    const start = towards(corner, before, wanted);
    const end = towards(corner, after, wanted);
    return `${index === 0 ? 'M' : 'L'}${at(start)}Q${at(corner)} ${at(end)}`;
  });
  return `${parts.join('')}Z`;
}

function towards(from: Point, to: Point, distance: number): Point {
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const share = Math.min(distance, length / 2) / (length || 1);
  return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
}

/** A smooth closed outline through the given points. */
export function blob(corners: Corners, tension = 1): string {
  const points = pointsOf(corners);
  const get = (index: number) => points[(index + points.length) % points.length]!;
  const curves = points.map((from, index) => {
    const before = get(index - 1);
    const to = get(index + 1);
    const after = get(index + 2);
    const first: Point = [from[0] + ((to[0] - before[0]) * tension) / 6, from[1] + ((to[1] - before[1]) * tension) / 6];
    const second: Point = [to[0] - ((after[0] - from[0]) * tension) / 6, to[1] - ((after[1] - from[1]) * tension) / 6];
    return `C${at(first)} ${at(second)} ${at(to)}`;
  });
  return `M${at(get(0))}${curves.join('')}Z`;
}

/** A regular star with rounded tips; `waist` is the inner radius. */
export function star(cx: number, cy: number, radius: number, waist: number, tips = 5, rounding = 2): string {
  const points = Array.from({ length: tips * 2 }, (_, index): Point => {
    const reach = index % 2 === 0 ? radius : waist;
    const angle = (Math.PI * index) / tips - Math.PI / 2;
    return [cx + reach * Math.cos(angle), cy + reach * Math.sin(angle)];
  });
  return polygon(points, rounding);
}

// Placing -----------------------------------------------------------------------------------------

export const group = (transform: string, ...parts: readonly string[]) =>
  `<g transform="${transform}">${parts.join('')}</g>`;
export const turn = (degrees: number, [x, y]: Point, ...parts: readonly string[]) =>
  group(`rotate(${degrees} ${x} ${y})`, ...parts);
export const mirror = (axis: number, ...parts: readonly string[]) => group(`matrix(-1 0 0 1 ${2 * axis} 0)`, ...parts);

// Colouring ---------------------------------------------------------------------------------------

export const fill = (d: string, colour: string, opacity = 1) =>
  `<path d="${d}" fill="${colour}"${opacity === 1 ? '' : ` opacity="${opacity}"`}/>`;

export const line = (d: string, colour: string, width: number, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity === 1 ? '' : ` opacity="${opacity}"`}/>`;

let clips = 0;

/** Parts that show only inside the shape. */
export function within(d: string, ...parts: readonly string[]): string {
  clips += 1;
  return `<clipPath id="c${clips}"><path d="${d}"/></clipPath><g clip-path="url(#c${clips})">${parts.join('')}</g>`;
}

type SolidOptions = {
  /** How far the lit side is moved off the shaded one; [0, 0] leaves the shape flat. */
  readonly shift?: Point;
  /** Details drawn on the surface, cut off at its edge. */
  readonly on?: readonly string[];
  readonly width?: number;
};

/** A pen of one outline width and one depth of shade, for pictures of one size. */
export function pen(width: number, depth: number) {
  return function solid(d: string, material: Hue, options: SolidOptions = {}): string {
    const [dx, dy] = options.shift ?? [depth, depth];
    const surface =
      dx === 0 && dy === 0
        ? fill(d, material.base)
        : fill(d, material.shade) + group(`translate(${-dx} ${-dy})`, fill(d, material.base));
    return within(d, surface, ...(options.on ?? [])) + line(d, ink, options.width ?? width);
  };
}

/** A shape built of overlapping parts; `grow` widens each of them all round, as an outline needs. */
type Parts = (colour: string, grow: number) => string;

/** One part of a union: a thick stroke, as limbs and fingers are. */
export const tube =
  (d: string, width: number): Parts =>
  (colour, grow) =>
    line(d, colour, width + 2 * grow);

/** One part of a union: an area. */
export const area =
  (d: string): Parts =>
  (colour, grow) =>
    grow > 0 ? fill(d, colour) + line(d, colour, 2 * grow) : fill(d, colour);

/** Overlapping parts melted into one two-tone solid; the outline runs outside of them. */
export function melt(
  parts: readonly Parts[],
  material: Hue,
  width: number,
  shift: Point,
  on: readonly string[] = [],
): string {
  clips += 1;
  const all = (colour: string, grow: number) => parts.map((part) => part(colour, grow)).join('');
  const [dx, dy] = shift;
  return (
    all(ink, width) +
    `<mask id="c${clips}" maskUnits="userSpaceOnUse" x="-2000" y="-2000" width="5000" height="5000">${all(white, 0)}</mask>` +
    `<g mask="url(#c${clips})">${all(material.shade, 0)}${group(`translate(${-dx} ${-dy})`, all(material.base, 0))}${on.join('')}</g>`
  );
}

/** Letters and digits in the app's title face, centred on the point. */
export const lettering = (text: string, x: number, y: number, size: number, colour: string, extra = '') =>
  `<text x="${x}" y="${y}" font-family="Title" font-weight="900" font-size="${size}" text-anchor="middle" fill="${colour}" ${extra}>${text}</text>`;
