/** Word problems on fractions: a part of a group, of a quantity, what is left of it, and the total behind a part. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { groupBuilder, withDistractors } from '../../core/making/practice-unit';
import { gcd } from '../../core/numbers/fraction-math';
import type { RandomSource } from '../../core/numbers/seeded-random';
import type { ExerciseParams } from '../../core/record/exercise';
import { fractionChoices } from '../../fractions/builders/practice-fractions';

export const problemsModels = {
  part_fraction: ['one-group', 'two-groups'],
  unit_part: ['unit'],
  part_of: ['small', 'large'],
  remaining: ['rest'],
  find_total: ['unit', 'non-unit'],
} as const;

const names = ['Luis', 'María', 'Ana', 'Pedro', 'Elena', 'Ramón'];

/**
 * `the` and `kind` agree with the noun in gender and number, so a new row has to supply matching
 * forms.
 */
const groupsWithOneKind = [
  { items: 'globos', kind: 'verdes', the: 'los' },
  { items: 'lápices', kind: 'rojos', the: 'los' },
  { items: 'mangos', kind: 'amarillos', the: 'los' },
  { items: 'camisas', kind: 'blancas', the: 'las' },
  { items: 'flores', kind: 'amarillas', the: 'las' },
];

const groupsWithTwoKinds = [
  { items: 'peces', kindA: 'rojos', kindB: 'amarillos' },
  { items: 'flores', kindA: 'rojas', kindB: 'blancas' },
  { items: 'carritos', kindA: 'azules', kindB: 'verdes' },
  { items: 'libros', kindA: 'nuevos', kindB: 'usados' },
];

/**
 * The pronoun and the question word follow the gender of the noun: 'ellos' and 'Cuántos' for
 * mangos, 'ellas' and 'Cuántas' for naranjas.
 */
const soldThings = [
  { items: 'mangos', pronoun: 'ellos', howMany: 'Cuántos' },
  { items: 'naranjas', pronoun: 'ellas', howMany: 'Cuántas' },
  { items: 'guayabas', pronoun: 'ellas', howMany: 'Cuántas' },
  { items: 'aguacates', pronoun: 'ellos', howMany: 'Cuántos' },
];

/** The story that tells a case, and the words that it may use. */
export function toldAs(caseId: string, stories: readonly string[], random: RandomSource, words: ExerciseParams = {}) {
  // The case and the drawn story become one name, such as `one-group:things`. Code that needs the
  // plain case afterwards has to look at the start of this string.
  const storyContext = `${caseId}:${oneOf(random, stories)}`;
  // The nouns go into `promptParams` and not into `params`, which keeps them out of the exercise
  // id.
  return { caseId: storyContext, promptParams: { storyContext, ...words } };
}

/** From 2 up, the first one in lowest terms from the drawn one on. */
function drawNumerator(denominator: number, random: RandomSource): number {
  // The denominator must be at least 3, or the range from 2 to denominator - 1 is empty. With 8, a
  // drawn 4 moves on to 5; with 6, every draw ends at 5, the only candidate in lowest terms.
  return firstCoprime(pick(random, 2, denominator - 1), denominator, denominator - 1);
}

function firstCoprime(from: number, other: number, largest: number): number {
  let number = from;
  // Past `largest` the search starts again at 2, so it ends only if some number from 2 to
  // `largest` shares no factor with `other`. The callers ensure that: denominator - 1 never shares
  // a factor with the denominator, and for each group size from 2 to 9 there is a fitting number
  // up to 9.
  while (gcd(number, other) > 1) number = number === largest ? 2 : number + 1;
  return number;
}

/** Plain digits: the numbers of these stories are small. */
export function wholeChoices(answer: number, mistakes: readonly number[]) {
  // The mistakes named by the caller come ahead of the general near misses around the answer.
  return withDistractors(answer, [...mistakes, answer + 1, answer + 2, answer - 1, answer + 3], String);
}

export const buildProblems = groupBuilder(problemsModels, {
  part_fraction: (caseId, random) => {
    const helpId = 'frac-what-part';
    if (caseId === 'two-groups') {
      const a = pick(random, 2, 9);
      // With no common factor between the groups, b/(a + b) is in lowest terms as well, and the
      // groups cannot be equal in size. For a = 4 a drawn 6 moves on to 7, so the answer is 7/11.
      const b = firstCoprime(pick(random, 2, 9), a, 9);
      const total = a + b;
      const words = oneOf(random, groupsWithTwoKinds);
      return {
        helpId,
        params: { a, b, total },
        ...fractionChoices(
          [b, total],
          [
            [b, a],
            [a, total],
            [a, b],
          ],
        ),
        ...toldAs(caseId, ['things', 'team'], random, words),
      };
    }
    const total = pick(random, 5, 9);
    // The part is at least 2 and smaller than the total. Of 8 things with 5 of the kind, the
    // answer 5/8 stands against 8/5, 5/3, 3/8 and 6/8, where 3 is the rest.
    const part = drawNumerator(total, random);
    const rest = total - part;
    const words = oneOf(random, groupsWithOneKind);
    return {
      helpId,
      params: { part, total },
      ...fractionChoices(
        [part, total],
        [
          [total, part],
          [part, rest],
          [rest, total],
          [part + 1, total],
        ],
      ),
      ...toldAs(caseId, ['things', 'glasses'], random, words),
    };
  },

  unit_part: (caseId, random) => {
    const denominator = pick(random, 2, 5);
    const answer = pick(random, 2, 8);
    // The total is built from the answer, so the division comes out exactly: 4 parts of 6 make 24.
    // The mistakes are then 18, 4 and 10.
    const total = denominator * answer;
    const words = { fraction: `1/${denominator}`, name: oneOf(random, names) };
    return {
      helpId: 'frac-part-of',
      params: { total, denominator },
      ...wholeChoices(answer, [total - answer, denominator, answer + denominator]),
      ...toldAs(caseId, ['candies', 'ribbon'], random, words),
    };
  },

  part_of: (caseId, random) => {
    const isSmall = caseId === 'small';
    // Small cases give totals from 6 to 40, large ones from 24 to 72, since the total is the
    // denominator times the share drawn below.
    const denominator = isSmall ? pick(random, 3, 5) : pick(random, 6, 8);
    const numerator = drawNumerator(denominator, random);
    const share = isSmall ? pick(random, 2, 8) : pick(random, 4, 9);
    const total = denominator * share;
    // Multiplying one share both ways keeps total and answer whole. For 3/5 with a share of 4, the
    // total is 20 and the answer 12; the mistakes are 4 (one share), 8 (what is left) and 16 (one
    // share too many).
    const answer = numerator * share;
    // The nouns from `soldThings` are added only for the small case.
    const words = {
      fraction: `${numerator}/${denominator}`,
      name: oneOf(random, names),
      ...(isSmall ? oneOf(random, soldThings) : {}),
    };
    return {
      helpId: 'frac-part-of',
      params: { total, numerator, denominator },
      ...wholeChoices(answer, [share, total - answer, answer + share]),
      ...toldAs(caseId, isSmall ? ['box', 'trip'] : ['book-pages', 'farm'], random, words),
    };
  },

  remaining: (caseId, random) => {
    const denominator = pick(random, 3, 7);
    const numerator = drawNumerator(denominator, random);
    const share = pick(random, 3, 7);
    const total = denominator * share;
    // Here `taken` is a mistake and not the answer. With 3/5 of 20, 12 are taken and 8 remain; the
    // choices also draw on 12, the single share 4, and 16, which removes only one share.
    const taken = numerator * share;
    const words = { fraction: `${numerator}/${denominator}`, name: oneOf(random, names) };
    return {
      helpId: 'frac-part-of',
      params: { total, numerator, denominator },
      ...wholeChoices(total - taken, [taken, share, total - share]),
      ...toldAs(caseId, ['pencils', 'money'], random, words),
    };
  },

  find_total: (caseId, random) => {
    const helpId = 'frac-find-total';
    // For a unit fraction the part is itself one share, so the total is part times denominator:
    // 1/4 is 3 gives 12, with 7, 9 and 15 as mistakes.
    if (caseId === 'unit') {
      const denominator = pick(random, 2, 6);
      const part = pick(random, 2, 9);
      return {
        helpId,
        params: { part, denominator },
        ...wholeChoices(part * denominator, [part + denominator, part * (denominator - 1), part * (denominator + 1)]),
        ...toldAs(caseId, ['cookies', 'bus'], random, { fraction: `1/${denominator}` }),
      };
    }
    const denominator = pick(random, 3, 6);
    const numerator = drawNumerator(denominator, random);
    const share = pick(random, 2, 6);
    // The known part covers several shares, so solving takes two steps. If 2/5 is 6, one share is
    // 3 and the total 15. Multiplying 6 by 5 without dividing first gives the mistake 30.
    const part = numerator * share;
    const words = { fraction: `${numerator}/${denominator}`, name: oneOf(random, names) };
    return {
      helpId,
      params: { part, numerator, denominator },
      ...wholeChoices(denominator * share, [part * denominator, share, part + share]),
      ...toldAs(caseId, ['book', 'tank'], random, words),
    };
  },
});
