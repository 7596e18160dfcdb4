/** A fraction of a number, which fraction a part is, and fractions of more than a whole as mixed numbers and back. */
import { pick } from '../../core/making/generator-helpers';
import { groupBuilder } from '../../core/making/practice-unit';
import { partsName } from '../../fractions/builders/fraction-names';
import { convertImproperToMixedNumber } from '../../fractions/builders/mixed-number';
import { fractionChoices } from '../../fractions/builders/practice-fractions';
import { drawProper, wholeChoices } from './fraction-draws';

export const mixedModels = {
  part_of: ['small', 'medium', 'large'],
  what_fraction: ['up-to-12'],
  improper_to_mixed: ['small', 'medium', 'large'],
  mixed_to_improper: ['small', 'medium', 'large'],
  whole_number: ['to-natural', 'wholes-to-parts'],
} as const;

/** The smallest and the greatest value of what is drawn first and second. */
const partRanges = { small: [2, 5, 2, 8], medium: [6, 10, 3, 10], large: [8, 12, 8, 12] } as const;
/**
 * The first two numbers bound the parts of the whole, the last two the wholes. Improper fractions
 * are built from these, so the size of a case depends on both.
 */
const toMixedRanges = { small: [2, 5, 1, 3], medium: [6, 9, 3, 9], large: [6, 12, 8, 12] } as const;
const toImproperRanges = { small: [2, 5, 1, 3], medium: [3, 9, 4, 9], large: [6, 12, 6, 12] } as const;

export const buildMixed = groupBuilder(mixedModels, {
  part_of: (size, random) => {
    const [fewestParts, mostParts, smallestShare, largestShare] = partRanges[size];
    const [numerator, denominator] = drawProper(pick(random, fewestParts, mostParts), random);
    const share = pick(random, smallestShare, largestShare);
    // Taking the total as a multiple of the denominator keeps the answer whole. For 2/5 with a
    // share of 4, the total is 20 and the answer 8; the mistakes are one share (4), no division
    // (40) and the total less one share (16).
    const total = denominator * share;
    return {
      helpId: 'fr-part-of',
      params: { numerator, denominator, total },
      math: { kind: 'fraction-of-number', fraction: { numerator, denominator }, number: total },
      ...wholeChoices(numerator * share, [share, total * numerator, total - share]),
    };
  },

  what_fraction: (_, random) => {
    const total = pick(random, 5, 12);
    const drawn = pick(random, 1, total - 1);
    // For a half, the part and the rest would be the same answer.
    const part = 2 * drawn === total ? drawn + 1 : drawn;
    // The rest is at least 1 even after the part was raised, because a half needs an even total of
    // 6 or more: 3 of 6 becomes 4 of 6 and leaves 2.
    const rest = total - part;
    return {
      helpId: 'fr-part-of',
      params: { part, total },
      data: `${part} de ${total}`,
      ...fractionChoices(
        [part, total],
        [
          [total, part],
          [rest, total],
          [part, rest],
          [part + 1, total],
        ],
      ),
    };
  },

  improper_to_mixed: (size, random) => {
    const [fewestParts, mostParts, fewestWholes, mostWholes] = toMixedRanges[size];
    const parts = pick(random, fewestParts, mostParts);
    const wholes = pick(random, fewestWholes, mostWholes);
    const [rest, denominator] = drawProper(parts, random);
    // Built backwards from the mixed number, so the fraction is sure to exceed one and to leave a
    // rest: 2 wholes and 3/5 give 13/5.
    const numerator = wholes * denominator + rest;
    // The case and both numbers name the question, so the same draw gives the same key. It is used
    // for the id below and also returned by itself.
    const key = `${size}-${numerator}-${denominator}`;
    const id = `shared-fraction/grade5_fr_improper_to_mixed/${key}`;
    // The shared builder makes the complete exercise, so params stays empty and no choices are
    // added here.
    return {
      helpId: 'fr-improper',
      params: {},
      key,
      made: convertImproperToMixedNumber({ id, numerator, denominator, support: 'low' }),
    };
  },

  mixed_to_improper: (size, random) => {
    const [fewestParts, mostParts, fewestWholes, mostWholes] = toImproperRanges[size];
    const parts = pick(random, fewestParts, mostParts);
    const whole = pick(random, fewestWholes, mostWholes);
    const [numerator, denominator] = drawProper(parts, random);
    // For 2 and 3/5 the answer is 13/5. The mistakes include adding whole and numerator (5/5),
    // subtracting the numerator (7/5), swapping the roles of numerator and denominator (11/5) and
    // multiplying the denominator as well (13/10).
    const answer = whole * denominator + numerator;
    return {
      helpId: 'fr-mixed',
      params: { whole, numerator, denominator },
      math: { kind: 'mixed-number', value: { whole, numerator, denominator } },
      ...fractionChoices(
        [answer, denominator],
        [
          [whole + numerator, denominator],
          [whole * denominator - numerator, denominator],
          [whole * numerator + denominator, denominator],
          [answer, denominator * whole],
          [answer + denominator, denominator],
          [answer, denominator + 1],
        ],
      ),
    };
  },

  whole_number: (caseId, random) => {
    const denominator = pick(random, 2, 9);
    const value = pick(random, 2, 9);
    // The numerator is a multiple of the denominator, so the division leaves no rest in either
    // case. With 4 parts and a value of 6, 24/4 is worth 6, and the wrong answers are 20, 4 and 7.
    const numerator = value * denominator;
    const helpId = 'fr-mixed';
    if (caseId === 'to-natural') {
      return {
        helpId,
        params: { numerator, denominator, value },
        math: { kind: 'fraction', fraction: { numerator, denominator } },
        ...wholeChoices(value, [numerator - denominator, denominator, value + 1]),
      };
    }
    // The name of the parts takes the place of the denominator in the text. The test finds the
    // number of parts again from this name at the end of the line, so it must stay last.
    const unit = partsName(denominator);
    return {
      helpId,
      params: { numerator, denominator, value, unit },
      data: `${value} enteros = □ ${unit}`,
      ...wholeChoices(numerator, [value + denominator, value, denominator]),
    };
  },
});
