/** Reads a comparison to complete, "4 512 __ 4 587", and finds the place that decides it. */

export interface NumberComparison {
  /** As written, with the spaces between groups. */
  left: string;
  right: string;
  /** Place of the first different digit, 0 for the units; -1 for equal numbers. */
  placeIndexFromRight: number;
  /** Spanish plural name of that place; empty for equal numbers. */
  placeName: string;
  isEqual: boolean;
}

const PLACE_NAMES = [
  'unidades',
  'decenas',
  'centenas',
  'millares',
  'decenas de millar',
  'centenas de millar',
  'millones',
];

export function parseNumberComparison(text: string): NumberComparison | undefined {
  const [, left, right] = /^(\d[\d ]*)\s+__\s+(\d[\d ]*)$/.exec(text) ?? [];
  if (!left || !right) return undefined;

  const digits = [left, right].map((number) => number.replaceAll(' ', ''));
  const length = Math.max(...digits.map((number) => number.length));
  const [first = '', second = ''] = digits.map((number) => number.padStart(length, '0'));
  const difference = [...first].findIndex((digit, index) => digit !== second[index]);
  const isEqual = difference < 0;
  const placeIndexFromRight = isEqual ? -1 : length - difference - 1;
  return {
    left: left.trim(),
    right: right.trim(),
    placeIndexFromRight,
    placeName: isEqual ? '' : (PLACE_NAMES[placeIndexFromRight] ?? 'órdenes superiores'),
    isEqual,
  };
}
