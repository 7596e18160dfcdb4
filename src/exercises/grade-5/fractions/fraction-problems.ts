/** The three typical problems: a fraction of a number, what part one number is of another, and the number behind a part. */
import { coin, oneOf } from '../../core/making/generator-helpers';
import { eitherChoice, groupBuilder } from '../../core/making/practice-unit';
import { fractionChoices, type Terms } from '../../fractions/builders/practice-fractions';
import { fractionOfNumber, reduced, wholeChoices } from './fraction-draws';

/**
 * Builds questions that link a fraction, a total and the part it stands for, both bare and told as
 * stories. Each method gets its numbers from `fractionOfNumber`, where the total is the
 * denominator times a whole share and the part is the numerator times that share. Whichever of the
 * three is asked for, the answer is therefore exact. The wrong choices are made from the same
 * numbers by stopping too early or combining them wrongly.
 */
export const problemsModels = {
  compare_result: ['proper-or-improper'],
  part_of_number: ['proper', 'improper'],
  what_part: ['proper', 'improper'],
  find_total: ['proper', 'improper'],
  story: ['part', 'what', 'total'],
} as const;

const stories = { part: ['farm', 'tank'], what: ['choir', 'book'], total: ['cyclist', 'theater'] } as const;

export const buildProblems = groupBuilder(problemsModels, {
  compare_result: (_, random) => {
    // This flag is also the answer: an improper fraction makes the part larger than the total, a
    // proper one smaller. The two are never equal, because the numerator never equals the
    // denominator.
    const isImproper = !coin(random);
    const { numerator, denominator, total } = fractionOfNumber(isImproper, random);
    return {
      helpId: 'frp-part',
      params: { numerator, denominator, total },
      math: { kind: 'fraction-of-number', fraction: { numerator, denominator }, number: total },
      ...eitherChoice(`Mayor que ${total}`, `Menor que ${total}`, isImproper),
    };
  },

  part_of_number: (caseId, random) => {
    const { numerator, denominator, total, part, share } = fractionOfNumber(caseId === 'improper', random);
    const mistakes = [share, total * numerator, part + share, part - share, 2 * part];
    // These fill the gaps when mistakes coincide or drop out. For 1/2 of 12 the part and the share
    // are both 6, and three of the five mistakes equal the total, which leaves 0 as the one usable
    // mistake.
    const near = [part + 1, part + 2, part - 1, part + 3];
    return {
      helpId: 'frp-part',
      params: { numerator, denominator, total },
      math: { kind: 'fraction-of-number', fraction: { numerator, denominator }, number: total },
      // The question shows the total: nobody would choose it.
      ...wholeChoices(
        part,
        [...mistakes, ...near].filter((candidate) => candidate !== total),
      ),
    };
  },

  what_part: (caseId, random) => {
    const { numerator, denominator, share } = fractionOfNumber(caseId === 'improper', random);
    // Caps the share at 6 to keep the numbers small: 2/5 with a share of 9 is asked as 12 of 30,
    // not 18 of 45.
    const scale = Math.min(share, 6);
    const [part, whole] = [numerator * scale, denominator * scale];
    // The difference needs its absolute value because an improper part exceeds the whole. All are
    // reduced before use, so they appear in lowest terms like the answer.
    const mistakes: Terms[] = [
      [denominator, numerator],
      [part, part + whole],
      [Math.abs(whole - part), whole],
      [numerator + 1, denominator],
      [numerator, denominator + 1],
      [numerator + 1, denominator + 2],
      [numerator + 2, denominator + 1],
      [numerator + 2, denominator],
    ];
    return {
      helpId: 'frp-what',
      params: { part, whole },
      data: `${part} de ${whole}`,
      ...fractionChoices([numerator, denominator], mistakes.map(reduced)),
    };
  },

  find_total: (caseId, random) => {
    const { numerator, denominator, total, part, share } = fractionOfNumber(caseId === 'improper', random);
    // Undoing the fraction takes two steps: for 3/4 and a part of 15, dividing by 3 gives the
    // share 5, and multiplying by 4 gives 20. The share among the choices stands for stopping
    // after the first step.
    return {
      helpId: 'frp-total',
      params: { numerator, denominator, part },
      math: { kind: 'fraction-of-missing', fraction: { numerator, denominator }, part },
      ...wholeChoices(total, [share, part * numerator, part + denominator]),
    };
  },

  story: (asked, random) => {
    const storyContext = oneOf(random, stories[asked]);
    // Stories use proper fractions, which keeps `rest` above zero. It serves as a number to choose
    // and as a denominator below.
    const { numerator, denominator, total, part, share } = fractionOfNumber(false, random);
    const rest = total - part;
    // The case id joins the question asked and the story, as in part:farm.
    const told = {
      caseId: `${asked}:${storyContext}`,
      params: { fraction: `${numerator}/${denominator}`, total, part, storyContext },
    };
    switch (asked) {
      case 'part':
        return { ...told, helpId: 'frp-part', ...wholeChoices(part, [share, rest, total * numerator]) };
      case 'total':
        return { ...told, helpId: 'frp-total', ...wholeChoices(total, [share, part * numerator, part + denominator]) };
      default:
        return {
          ...told,
          helpId: 'frp-what',
          ...fractionChoices(
            [numerator, denominator],
            [
              [denominator, numerator],
              [rest, total],
              [part, rest],
              [numerator + 1, denominator],
              [numerator, denominator + 1],
              [numerator + 1, denominator + 2],
            ],
          ),
        };
    }
  },
});
