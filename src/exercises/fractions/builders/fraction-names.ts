/** Fractions in Spanish words. */
import { isWholeWithin } from '../../core/numbers/integers';

const numeratorNames = 'un dos tres cuatro cinco seis siete ocho nueve diez once doce'.split(' ');
const partNames = 'medio tercio cuarto quinto sexto séptimo octavo noveno décimo onceavo doceavo'.split(' ');

/** Whether a fraction has a name here: 1 to 12 halves, thirds, … or twelfths. */
export function hasFractionName(numerator: number, denominator: number): boolean {
  return isWholeWithin(numerator, 1, 12) && isWholeWithin(denominator, 2, 12);
}

/** "tres cuartos". */
export function fractionName(numerator: number, denominator: number): string {
  if (!hasFractionName(numerator, denominator)) throw new Error(`No se puede leer ${numerator}/${denominator}`);
  return `${numeratorNames[numerator - 1]} ${numerator === 1 ? partNames[denominator - 2] : partsName(denominator)}`;
}

/** "cuartos" for the parts of a whole cut into 4. */
export function partsName(denominator: number): string {
  return `${partNames[denominator - 2]}s`;
}
