/** Grade 5 exercises on square and cube roots: finding them, telling why they are right, and calculating with them. */

import { coin, formatNumber, oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { powerText } from '../../core/numbers/power-text';
import { withFourNumbers } from '../number-choices';

/**
 * The case strings listed here are what the builders below receive as their first argument. The
 * terms builder also uses its case as a key to look up the answer, so a new term needs a value
 * there too.
 */
export const rootsModels = {
  square_root: ['small', 'large'],
  cube_root: ['small', 'large'],
  justify: ['square', 'cube'],
  terms: ['radicand', 'root', 'index'],
  order: ['product', 'sum-under-root', 'root-and-power'],
} as const;

/**
 * These two indices are the ones rootText has a sign for. A further index would be drawn with the
 * cube root sign.
 */
type RootIndex = 2 | 3;

export const buildRoots = groupBuilder(rootsModels, {
  square_root: (size, random) => {
    // Not 4: half of 16 and twice 4 are the same mistake.
    const root = oneOf(random, size === 'small' ? [2, 3, 5, 6, 7, 8, 9, 10] : [11, 12, 20, 30, 40, 50]);
    // The exercise is made backwards from its answer, so the root is whole. For root 6 the
    // radicand is 36, and the mistakes are 18 (half), 12 (double), 7 and 5.
    const radicand = root ** 2;
    return {
      helpId: 'root-table',
      params: { radicand, root },
      data: rootText(radicand, 2),
      ...withFourNumbers(root, [radicand / 2, root * 2, root + 1, root - 1]),
    };
  },

  cube_root: (size, random) => {
    const root = size === 'small' ? pick(random, 3, 5) : pick(random, 6, 10);
    // For root 3 two mistakes coincide, because 27 / 3 and 3 ** 2 are both 9. The neighbours 4 and
    // 2 still leave three different wrong numbers.
    const radicand = root ** 3;
    return {
      helpId: 'root-table',
      params: { radicand, root },
      data: rootText(radicand, 3),
      ...withFourNumbers(root, [radicand / 3, root ** 2, root + 1, root - 1]),
    };
  },

  justify: (caseId, random) => {
    const [index, otherIndex, lastRoot] = caseId === 'square' ? ([2, 3, 12] as const) : ([3, 2, 6] as const);
    // Each choice is a true equality, but just one gives the radicand. With root 5 and index 2
    // they give 25, 10, 10 and 125. Root 2 must stay out: 2 · 2 and 2 + 2 also give 4, so three
    // choices would fit √4.
    const root = pick(random, 3, lastRoot);
    const radicand = root ** index;
    const correct = `${powerText(root, index)} = ${radicand}`;
    return {
      helpId: 'root-what',
      params: { radicand, root, index },
      data: `${rootText(radicand, index)} = ${root}`,
      choices: [
        correct,
        `${root} · ${index} = ${root * index}`,
        `${Array(index).fill(root).join(' + ')} = ${root * index}`,
        `${powerText(root, otherIndex)} = ${root ** otherIndex}`,
      ].map(formatNumber),
      correct: formatNumber(correct),
    };
  },

  terms: (term, random) => {
    const index: RootIndex = term === 'index' || coin(random) ? 3 : 2;
    // Starting at 4 keeps the root apart from the index 2 or 3, so the three choices differ: ∛64 =
    // 4 offers 3, 64 and 4.
    const root = pick(random, 4, index === 2 ? 12 : 10);
    const radicand = root ** index;
    return {
      helpId: 'root-what',
      params: { radicand, root, index },
      data: `${rootText(radicand, index)} = ${root}`,
      choices: (index === 3 ? [index, radicand, root] : [radicand, root, index]).map(formatNumber),
      correct: formatNumber({ radicand, root, index }[term]),
    };
  },

  order: (caseId, random) => {
    const helpId = 'root-order';
    if (caseId === 'product') {
      const root = pick(random, 2, 9);
      const factor = pick(random, 2, 9);
      const radicand = root ** 2;
      // For 3 · √25 the answer is 15. The mistakes are 75 (root not taken), 8 (added instead of
      // multiplied) and 18 (one factor too many).
      const result = factor * root;
      return {
        helpId,
        params: { radicand, root, factor },
        data: `${factor} · ${rootText(radicand, 2)}`,
        ...withFourNumbers(result, [factor * radicand, factor + root, result + factor]),
      };
    }
    if (caseId === 'sum-under-root') {
      // Each row holds two addends and the root of their sum, as in 9 + 16 = 25 with root 5.
      // Nothing checks this, so a new row must satisfy a + b = root².
      const sums = [
        [9, 16, 5],
        [36, 64, 10],
        [25, 144, 13],
        [64, 36, 10],
        [16, 9, 5],
        [81, 19, 10],
        [49, 15, 8],
      ] as const;
      const [a, b, root] = oneOf(random, sums);
      return {
        helpId,
        params: { a, b, root },
        data: `√(${a} + ${b})`,
        ...withFourNumbers(root, [Math.sqrt(a) + Math.sqrt(b), a + b, root + 1]),
      };
    }
    // What remains is root-and-power. ∛27 + 4² gives 3 + 16 = 19, against 11 (4 · 2 for 4²), 43
    // (root not taken) and 49 (the sum squared). With base 2 the first mistake equals the answer,
    // since 2 · 2 = 2².
    const root = pick(random, 3, 5);
    const radicand = root ** 3;
    const base = pick(random, 2, 6);
    return {
      helpId,
      params: { radicand, root, base },
      data: `${rootText(radicand, 3)} + ${powerText(base, 2)}`,
      ...withFourNumbers(root + base ** 2, [root + base * 2, radicand + base ** 2, (root + base) ** 2]),
    };
  },
});

/** "√2 500" and "∛27". */
function rootText(radicand: number, index: RootIndex): string {
  return `${index === 2 ? '√' : '∛'}${formatNumber(radicand)}`;
}
