/** For tests: expressions and equations with x, worked out from how they are written. */
import { exactValue, minus, over, type Ratio, ratio } from '../core/making/exact-fixtures';

/** "3x + 4" or "2(x + 5)" with a number in place of x. */
export function withNumber(expression: string, { top, bottom }: Ratio): Ratio {
  const value = exactValue(expression.replace(/(\d)(?=[x(])/g, '$1 · ').replaceAll('x', `(${top}/${bottom})`));
  if (!value) throw new Error(`No expression with x: ${expression}`);
  return value;
}

/** For equations whose sides change evenly with x: so does the gap between them, and it is 0 for the solution. */
export function solutionOf(equation: string): Ratio {
  const [left = '', right = ''] = equation.split(' = ');
  const gap = (number: number) => minus(withNumber(right, ratio(number)), withNumber(left, ratio(number)));
  return over(gap(0), minus(gap(0), gap(1)));
}
