/** Grade 6 exercises that turn phrases into expressions with x, and expressions into phrases. */
import { oneOf, pick } from '../../core/making/generator-helpers';
import { completeChoices, groupBuilder } from '../../core/making/practice-unit';
import { type RandomSource, shuffled } from '../../core/numbers/seeded-random';

const cases = ['simple', 'combined', 'same-number'] as const;
type LanguageCase = (typeof cases)[number];

/**
 * Both directions share the same cases, so a phrase can be asked from its words or from its
 * expression.
 */
export const languageModels = { translate: cases, translate_reverse: cases } as const;

/**
 * The text is what the learner sees, while value is what decides whether two expressions mean the
 * same. The two must be kept in step by hand.
 */
interface Expression {
  text: string;
  value: (x: number) => number;
}

interface Phrase extends Expression {
  words: string;
}

export const buildLanguage = groupBuilder(languageModels, {
  translate: (caseId, random) => {
    const { n, target } = drawnPhrase(caseId, random);
    // The filter also takes out the target itself, which is among the phrases of its own case. The
    // same n goes into target and mistakes, so the number alone does not give the answer away.
    const others = [...loneExpressions(caseId, n), ...phrases(caseId, n)].filter(
      (other) => !saysTheSame(other, target),
    );
    return {
      helpId: 'prob6-language',
      params: { phrase: target.words, expression: target.text },
      data: target.words.charAt(0).toUpperCase() + target.words.slice(1),
      optionLayout: 'grid',
      ...completeChoices(
        target.text,
        shuffled(others, random).map(({ text }) => text),
      ),
    };
  },

  translate_reverse: (caseId, random) => {
    const { n, target } = drawnPhrase(caseId, random);
    const isOther = (phrase: Phrase) => !saysTheSame(phrase, target);
    // Phrases of the same case go ahead of those from all cases, so the closest alternatives stand
    // first in the list.
    const near = shuffled(phrases(caseId, n).filter(isOther), random);
    // Across cases the filter does more than drop the target: "el triplo de un número" is 3x, and
    // so is "la suma de un número y su doble". Offering both would leave two right answers.
    const far = shuffled(cases.flatMap((each) => phrases(each, n)).filter(isOther), random);
    return {
      helpId: 'prob6-language',
      params: { phrase: target.words, expression: target.text },
      data: target.text,
      ...completeChoices(
        target.words,
        [...near, ...far].map(({ words }) => words),
      ),
    };
  },
});

function drawnPhrase(caseId: LanguageCase, random: RandomSource) {
  // Starting at 4 keeps n apart from the 2 and 3 written into the fixed mistakes. With n = 2, the
  // mistake "x + 2" would be the right answer to "un número aumentado en 2".
  const n = pick(random, 4, 9);
  return { n, target: oneOf(random, phrases(caseId, n)) };
}

/** "x + 2x" says the same as "3x": three numbers are enough to tell all others apart. */
function saysTheSame(one: Expression, other: Expression): boolean {
  // Two different straight-line expressions agree for one x at most, and 2 : x meets such a line
  // at most twice, so a third number tells them apart. At x = 1 alone, 3 + 4x and 7x would both
  // give 7.
  return [7, 11, 20].every((x) => one.value(x) === other.value(x));
}

function phrases(caseId: LanguageCase, n: number): Phrase[] {
  const phrase = (words: string, text: string, value: Expression['value']) => ({ words, text, value });
  // Each case is a function, so only the list that is asked for gets built.
  return {
    simple: () => [
      phrase('el doble de un número', '2x', (x) => 2 * x),
      phrase('el triplo de un número', '3x', (x) => 3 * x),
      phrase('la mitad de un número', 'x : 2', (x) => x / 2),
      phrase(`un número aumentado en ${n}`, `x + ${n}`, (x) => x + n),
      phrase(`un número disminuido en ${n}`, `x − ${n}`, (x) => x - n),
    ],
    combined: () => [
      phrase(`${n} más que el triplo de un número`, `3x + ${n}`, (x) => 3 * x + n),
      phrase(`el doble de la suma de un número y ${n}`, `2(x + ${n})`, (x) => 2 * (x + n)),
      phrase(`el doble de un número, disminuido en ${n}`, `2x − ${n}`, (x) => 2 * x - n),
      phrase(`la mitad de un número, aumentada en ${n}`, `x : 2 + ${n}`, (x) => x / 2 + n),
    ],
    'same-number': () => [
      phrase('la suma de un número y su doble', 'x + 2x', (x) => 3 * x),
      phrase('el triplo de un número más el cuádruplo del mismo número', '3x + 4x', (x) => 7 * x),
      phrase(`un número más su triplo, disminuido en ${n}`, `x + 3x − ${n}`, (x) => 4 * x - n),
      phrase('el doble de un número menos el mismo número', '2x − x', (x) => x),
    ],
  }[caseId]();
}

/** Mistakes that nobody would put into words. */
function loneExpressions(caseId: LanguageCase, n: number): Expression[] {
  const expression = (text: string, value: Expression['value']) => ({ text, value });
  // These have no words, so they can stand only among expressions, never among phrases.
  return {
    simple: () => [
      expression('x + 2', (x) => x + 2),
      expression('x : 3', (x) => x / 3),
      expression('2 : x', (x) => 2 / x),
      expression(`${n}x`, (x) => n * x),
      expression(`${n} − x`, (x) => n - x),
      expression('x − 2', (x) => x - 2),
    ],
    // Typical slips with brackets and order. For 2(x + 5), leaving out the brackets gives 2x + 5:
    // at x = 7 that is 19 instead of 24.
    combined: () => [
      expression(`3(x + ${n})`, (x) => 3 * (x + n)),
      expression(`2x + ${n}`, (x) => 2 * x + n),
      expression(`2(x − ${n})`, (x) => 2 * (x - n)),
      expression(`(x + ${n}) : 2`, (x) => (x + n) / 2),
      expression(`${n}x + 3`, (x) => n * x + 3),
      expression(`x + 2 · ${n}`, (x) => x + 2 * n),
    ],
    'same-number': () => [
      expression('x + 2', (x) => x + 2),
      expression('3 + 4x', (x) => 3 + 4 * x),
      expression(`x + 3 − ${n}`, (x) => x + 3 - n),
      expression('2 − x', (x) => 2 - x),
      expression('3x + 4', (x) => 3 * x + 4),
      expression(`3x − ${n}`, (x) => 3 * x - n),
    ],
  }[caseId]();
}
