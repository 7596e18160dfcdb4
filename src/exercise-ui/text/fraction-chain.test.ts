import { expect, test } from 'vitest';
import { parseFractionChain } from './fraction-chain';
import { fractionLabel } from './notation-text';

test.each([
  ['3/4 y 6/8', '3 sobre 4 y 6 sobre 8'],
  ['1/4 < 2/5 < 3/4', '1 sobre 4 < 2 sobre 5 < 3 sobre 4'],
  ...['3/4 = 6/8', '3/4 <', '3/4', '3 / 4 < 1/2', 'tres y cuatro', '', undefined].map((text) => [text, undefined]),
])('%s as a chain', (text, drawn) => {
  const chain = parseFractionChain(text);
  const pieces = chain?.fractions.flatMap((fraction, index) => [fractionLabel(fraction), chain.signs[index] ?? '']);
  expect(pieces?.join(' ').trim()).toBe(drawn);
});
