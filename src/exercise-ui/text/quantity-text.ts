/** Reads quantities with their unit words: "3 decenas", "2 millares + 4 unidades". */

const quantity = /^(\d+(?:[ \u00a0\u202f]\d{3})*)\s+([\p{L} ]+)$/u;

export interface Quantity {
  /** As written, thousands groups included. */
  number: string;
  unit: string;
}

export function parseQuantity(text: string): Quantity | undefined {
  const [, number, unit] = quantity.exec(text.trim()) ?? [];
  return number && unit ? { number, unit } : undefined;
}

/** The parts of a sum or list of quantities; nothing for a single quantity or anything else. */
export function parseQuantityComposition(text: string): Quantity[] | undefined {
  const parts = text.includes('+') ? text.split('+') : text.replace(/\s+y\s+/, ', ').split(',');
  const quantities = parts.flatMap((part) => (part.trim() ? [parseQuantity(part)] : []));
  return quantities.length > 1 && quantities.every((part) => part !== undefined) ? quantities : undefined;
}
