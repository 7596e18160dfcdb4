/** The pair of fractions with different denominators that the pages on adding and subtracting follow. */
export const unlikeDenominatorExample = {
  left: { numerator: 1, denominator: 2 },
  right: { numerator: 1, denominator: 3 },
  commonDenominator: 6,
  equivalentLeft: { numerator: 3, denominator: 6 },
  equivalentRight: { numerator: 2, denominator: 6 },
  sum: { numerator: 5, denominator: 6 },
  difference: { numerator: 1, denominator: 6 },
} as const;
