/** The orders of the decimal system, ten times larger from one to the next, three to a class. */

export interface DecimalOrder {
  id: string;
  /** "decena de millar". */
  one: string;
  /** "decenas de millar". */
  many: string;
}

const ids = [
  ...['units', 'tens', 'hundreds'],
  ...['thousands', 'ten-thousands', 'hundred-thousands'],
  ...['millions', 'ten-millions', 'hundred-millions'],
  ...['thousand-millions', 'ten-thousand-millions', 'hundred-thousand-millions'],
  ...['billions', 'ten-billions', 'hundred-billions'],
];
const placesOfClass = ['unidad unidades', 'decena decenas', 'centena centenas'].map((names) => names.split(' '));
const classNames = ['', ' de millar', ' de millón', ' de millar de millones', ' de billón'];

/** From the units up: the index is the power of ten. */
export const decimalOrders: readonly DecimalOrder[] = ids.map((id, order) => {
  const [one = '', many = ''] = placesOfClass[order % 3] ?? [];
  const className = classNames[Math.floor(order / 3)] ?? '';
  return { id, one: one + className, many: many + className };
});

/** Ten of one order make one of the next: "units-to-tens" and on. */
export const decimalGroupings = decimalOrders.slice(1).map((target, index) => {
  const source = decimalOrders[index]!;
  return { id: `${source.id}-to-${target.id}`, source, target };
});
