/** Where the parts of a fraction picture lie, and which of them a finger touches. */

/** The disc in its box of 100 by 100. */
export const DISC = { center: 50, radius: 46 } as const;

/** The outline of a sector; sector 0 starts at the top, and the others follow clockwise. */
export function sectorPath(index: number, total: number): string {
  const { center, radius } = DISC;
  const pointAt = (sectors: number) => {
    const angle = (sectors * 2 * Math.PI) / total;
    return `${rounded(center + radius * Math.sin(angle))} ${rounded(center - radius * Math.cos(angle))}`;
  };
  const arcTo = (sectors: number) => `A${radius} ${radius} 0 0 1 ${pointAt(sectors)}`;
  // An arc that ends where it starts would vanish: the whole disc takes two.
  if (total === 1) return `M${pointAt(0)}${arcTo(0.5)}${arcTo(1)}Z`;
  return `M${center} ${center}L${pointAt(index)}${arcTo(index + 1)}Z`;
}

function rounded(value: number): number {
  return Math.round(value * 1000) / 1000;
}

/** The sector under a point of a disc drawn in a square of side `size`; nothing outside the disc. */
export function circlePartAtPoint(x: number, y: number, size: number, total: number): number | undefined {
  if (![x, y, size, total].every(Number.isFinite) || size <= 0 || total <= 0) return undefined;
  const right = x - size / 2;
  const down = y - size / 2;
  if (Math.hypot(right, down) > (size * DISC.radius) / 100) return undefined;
  const fullTurn = 2 * Math.PI;
  const angle = (Math.atan2(right, -down) + fullTurn) % fullTurn;
  return Math.min(total - 1, Math.floor((angle * total) / fullTurn));
}

export const COUNTER_SIZE = 42;
export const COUNTER_GAP = 10.5;
/** So small that twelve stand in two rows on every phone. */
export const SMALL_COUNTER_SIZE = 31.5;

/** Balanced rows of counters, top row first and the longer rows on top. Each counter has `room` of its row's width. */
export function fractionSetRowSizes(count: number, width: number, room = 60): number[] {
  if (count <= 0) return [];
  const perRow = Math.max(1, Math.floor((width + 12) / room));
  const rows = Math.ceil(count / perRow);
  return Array.from({ length: rows }, (_, row) => Math.floor(count / rows) + (row < count % rows ? 1 : 0));
}
