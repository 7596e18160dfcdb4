/*
 * Checks the exercises of mental addition and subtraction, of word problems and of mental
 * multiplication. Each rule table works out the right answer again from the text a child reads,
 * and practiceFaults applies those rules to a whole practice, so the keys of a table have to match
 * the models of its group. Two further tests guard the stories against unlikely amounts and pin
 * the exact questions of the guided lesson.
 */
import { expect, test } from 'vitest';
import { type AnswerRule, numbersIn, practiceFaults, worth } from '../core/making/practice-fixtures';
import type { ModelCases } from '../core/making/practice-unit';
import { seededRandom } from '../core/numbers/seeded-random';
import { mentalGuidedExercise, mentalModels, mentalPractice } from './mental-addition-subtraction/mental-add-subtract';
import { wordProblemGuided, wordProblemModels, wordProblemPractice } from './mental-addition-subtraction/word-problems';
import { mentalMultiplicationPractice, multiplicationModels } from './mental-multiplication/mental-multiplication';

/** Solved from the numbers of the story, in reading order. */
const told = (solve: (a: number, b: number, c: number) => number): AnswerRule => {
  // Depends on the order of the numbers in the prompt: 'Ana tenía 23 mangos y recibió 12 más'
  // gives a = 23 and b = 12, so `join` expects 35. A number that is not in the prompt counts as 0.
  return (option, { prompt }) => {
    const [a = 0, b = 0, c = 0] = numbersIn(prompt);
    return worth(option) === solve(a, b, c);
  };
};

const mentalRules: Record<string, AnswerRule> = {
  story: (option, { prompt }) => {
    // The verb alone decides the sign, so a new verb of gaining has to be added here, or its
    // stories would be judged as subtractions.
    const grows = /recibió|llegaron/.test(prompt);
    return option === numbersIn(prompt).join(grows ? ' + ' : ' − ');
  },
  // The check of a − b = c undoes it: c + b = a.
  inverse: (option, { description = '' }) => {
    const [a = 0, b = 0, c = 0] = numbersIn(description);
    const [x, y, sum] = numbersIn(option);
    // Both orders of the addends pass: for 50 − 20 = 30, 30 + 20 = 50 and 20 + 30 = 50 are equally
    // right. Sorting without a comparator goes by text, which does no harm because both pairs are
    // sorted the same way.
    return sum === a && [b, c].sort().join() === [x, y].sort().join();
  },
};

const problemRules: Record<string, AnswerRule> = {
  join: told((a, b) => a + b),
  remove: told((a, b) => a - b),
  compare: told((a, b) => a - b),
  missing: told((total, a) => total - a),
  initial: told((a, b) => a + b),
  'two-step': told((a, b, c) => a + b - c),
};

const multiplicationRules: Record<string, AnswerRule> = {
  // The sign is tested before the parenthesis because an expression such as 6 · (10 + 4) has both
  // and is distributive. A product with neither falls through to commutative.
  property: (option, { description = '' }) =>
    option === (/[+−]/.test(description) ? 'Distributiva' : description.includes('(') ? 'Asociativa' : 'Conmutativa'),
  story: told((a, b, c) => a * b + c),
};

test.each([
  // Twice through its levels, since a missing number then stands in the other place.
  ['mental', (count, random) => mentalPractice(2 * count, random), mentalModels, mentalRules],
  ['problems', wordProblemPractice, wordProblemModels, problemRules],
  ['multiplication', mentalMultiplicationPractice, multiplicationModels, multiplicationRules],
] satisfies [string, typeof mentalPractice, ModelCases, Record<string, AnswerRule>][])(
  'every exercise of %s has one right answer',
  (group, practice, models, rules) => {
    const faults = practiceFaults(group, {
      // These practices cover a single group each and take no group name, so the first argument is
      // dropped.
      practice: (_, count, random) => practice(count, random),
      models: { [group]: models },
      rules,
    });
    expect(faults).toEqual([]);
  },
);

test('nobody owns hundreds of fruits, pencils or books', () => {
  const random = seededRandom('owned');
  const prompts = [...mentalPractice(420, random), ...wordProblemPractice(720, random)].map(({ prompt }) => prompt);
  // Library stories may speak of hundreds of books, so they are left out before the amounts are
  // searched.
  const amounts = prompts.filter((prompt) => !/biblioteca|librero/.test(prompt)).join('\n');
  // Shows that three-digit amounts do occur among the draws; without it the next expectation could
  // pass merely because no large number came up.
  expect(amounts).toMatch(/\d{3} (estampas|canicas)/);
  expect(amounts).not.toMatch(/\d{3} (mangos|lápices|libros|naranjas)/);
});

test('the lesson works out the same questions each time', () => {
  const texts = [
    mentalGuidedExercise('addition'),
    mentalGuidedExercise('story'),
    wordProblemGuided('join'),
    wordProblemGuided('compare'),
  ].map(({ prompt, description, id }) => [description ?? prompt, decodeURIComponent(id).split('/').pop()]);
  // Each pair holds the question shown and the last part of the decoded id, which records the
  // parameters. A change in either one fails here.
  expect(texts).toEqual([
    ['20 + 10', 'a=20;b=10'],
    [
      'Ana tenía 30 mangos y recibió 10. ¿Qué operación representa la situación?',
      'a=30;b=10;storyContext=mangoes;action=recibió;operation=add',
    ],
    [
      'Ana tenía 23 mangos y recibió 12 más. ¿Cuántos tiene ahora?',
      'a=23;b=12;name=Ana;item=mangos;storyContext=person',
    ],
    [
      'Ana tiene 23 mangos y Luis tiene 12. ¿Cuántos más tiene Ana?',
      'a=23;b=12;name=Ana;item=mangos;other=Luis;storyContext=person',
    ],
  ]);
});
