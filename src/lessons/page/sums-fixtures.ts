/** For tests: finds the sums in the text of a page and does them again. */

const number = String.raw`\d{1,3}(?:[ \u00a0]\d{3})+(?!\d)|\d+`;
const sums = new RegExp(`(?<![$\\d]| [+−·:=<>] )(?:${number})(?: [+−·:=<>] (?:${number}))+`, 'g');

const sideValue = (side: string): number =>
  side
    .replace(/ − /g, ' + -')
    .split(' + ')
    .reduce((total, term) => total + termValue(term), 0);

/** Products and quotients from left to right. */
function termValue(term: string): number {
  const [first = '', ...rest] = term.split(/ (?=[·:] )/);
  const plain = (text: string) => Number(text.replace(/[ \u00a0]/g, ''));
  return rest.reduce((value, step) => {
    const operand = plain(step.slice(2));
    return step.startsWith('·') ? value * operand : value / operand;
  }, plain(first));
}

/** Every statement like "3 + 8 = 3 + 7 + 1 = 11" in a text, and whether it is true. */
export function statements(text: string): { sum: string; holds: boolean }[] {
  return [...text.matchAll(sums)].flatMap(([sum]) => {
    const [first = '', ...rest] = sum.split(/ (?=[=<>] )/);
    let left = sideValue(first);
    return rest.map((part) => {
      const right = sideValue(part.slice(2));
      const holds = part.startsWith('=') ? left === right : part.startsWith('<') ? left < right : left > right;
      left = right;
      return { sum, holds };
    });
  });
}
