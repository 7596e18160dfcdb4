/*
 * Parses option texts and compares their spoken form, where undefined stands for a text that is no
 * chain.
 */
import { expect, test } from 'vitest';
import { fractionChainLabel, parseFractionChain } from './fraction-chain';

// "3 / 4 < 1/2" splits into five pieces, an odd number as required, but fails because "3" alone is
// no fraction.
test.each([
  ['3/4 y 6/8', '3 sobre 4 y 6 sobre 8'],
  ['1/4 < 2/5 < 3/4', '1 sobre 4 es menor que 2 sobre 5 es menor que 3 sobre 4'],
  ...['3/4 = 6/8', '3/4 <', '3/4', '3 / 4 < 1/2', 'tres y cuatro', '', undefined].map((text) => [text, undefined]),
])('%s as a chain', (text, spoken) => {
  const chain = parseFractionChain(text);
  expect(chain ? fractionChainLabel(chain) : undefined).toBe(spoken);
});
