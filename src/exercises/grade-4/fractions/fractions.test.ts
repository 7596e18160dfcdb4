/*
 * Solves drawn fraction exercises independently and pins down their ids and wording. `rules`
 * decide whether an option is right and `solvers` handle the models whose answer is constructed;
 * both are keyed by model name and go to `practiceFaults` together with the practice and its
 * models. Story rules recompute the value from the numbers in the prompt, so text and answer have
 * to agree. The other tests check the stored form of a picture question, the parts of a story's
 * id, and fraction names in Spanish.
 */
import { expect, test } from 'vitest';
import { minus, over, plus, type ratio, times } from '../../core/making/exact-fixtures';
import { type AnswerRule, practiceFaults, type Solver } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import { fractionName } from '../../fractions/builders/fraction-names';
import {
  coloursParts,
  comparesWithOne,
  completesFraction,
  fractionsIn,
  isWorth,
  readsPicture,
  solvesCard,
  wholesIn,
  writesMixedNumber,
  writesPicture,
} from '../../fractions/fraction-fixtures';
import { fractionModels, fractionPractice } from './fractions';

/**
 * The position of a word plus 1 is its number, so the order matters. It starts with 'un', the form
 * used before a noun, as in 'un medio'.
 */
const counts = 'un dos tres cuatro cinco seis siete ocho nueve diez once doce'.split(' ');
/**
 * Word beginnings, so that singular and plural both match: 'cuart' fits 'cuarto' and 'cuartos'.
 * The list starts at halves, hence position plus 2 is the denominator.
 */
const parts = 'med terc cuart quint sext séptim octav noven décim onceav doceav'.split(' ');

/** What a story asks of its whole number n and its fraction f, or of its two numbers. */
const storyRule =
  (solve: (...numbers: ReturnType<typeof wholesIn>) => ReturnType<typeof ratio>): AnswerRule =>
  (option, { prompt }) =>
    isWorth(option, solve(...wholesIn(prompt), ...fractionsIn(prompt)));

const rules: Record<string, AnswerRule> = {
  choose: readsPicture,
  // Turns the words back into a fraction. 'cinco doceavos' finds positions 4 and 10, which makes
  // 5/12, and that is held against the fraction on the card.
  read: (option, { math }) => {
    const [count = '', part = ''] = option.split(' ');
    const denominator = parts.findIndex((start) => part.startsWith(start)) + 2;
    return solvesCard(`${counts.indexOf(count) + 1}/${denominator}`, { math } as Parameters<AnswerRule>[1]);
  },
  quotient: (option, { prompt, description = '' }) => {
    // `||` also falls back to the prompt when the description is an empty string, which `??` would
    // not do.
    const [things, people] = wholesIn(description || prompt);
    return isWorth(option, over(things!, people!));
  },

  part_fraction: (option, { prompt, generation }) => {
    const [first, second] = wholesIn(prompt);
    // In one group the first number is already the total; with two groups the total is their sum.
    // Prompt numbers 4 and 7 stand for 7/11 in the second case. The case name carries the story
    // after a colon, so only its start is compared.
    const total = `${generation?.params.caseId}`.startsWith('two-groups') ? plus(first!, second!) : first!;
    return isWorth(option, over(second!, total));
  },
  unit_part: storyRule((total, fraction) => times(total!, fraction!)),
  part_of: storyRule((total, fraction) => times(total!, fraction!)),
  remaining: storyRule((total, fraction) => minus(total!, times(total!, fraction!))),
  find_total: storyRule((part, fraction) => over(part!, fraction!)),

  // Equal terms count as 'Impropia', because only a numerator below the denominator is proper.
  proper: (option, { math }) =>
    math?.kind === 'fraction' &&
    option === (math.fraction.numerator < math.fraction.denominator ? 'Propia' : 'Impropia'),
  whole: solvesCard,
  choose_mixed: readsPicture,

  compare_one: comparesWithOne,
  same_denominator: solvesCard,
  same_numerator: solvesCard,
  proper_vs_improper: solvesCard,
  match_equivalent: solvesCard,
};

const solvers: Record<string, Solver> = {
  color: coloursParts,
  build: writesPicture,
  build_mixed: writesPicture,
  convert_mixed: writesMixedNumber,
  missing_equivalent: completesFraction,
};

test.each(['meaning', 'problems', 'improper', 'compare'] as const)('every exercise of %s can be solved', (group) => {
  const underTest = { practice: fractionPractice, models: fractionModels, rules, solvers };
  // Comparing with an empty list, and not just its length, makes a failing run print the faults
  // themselves.
  expect(practiceFaults(group, underTest)).toEqual([]);
});

test('a shared picture question keeps its generator and becomes one of this lesson', () => {
  // With a constant 0.3 the fourth of the 11 small figures is drawn, the circle of 5, and then 2
  // from the range 1 to 4. Reordering `smallFigures` or adding to it can therefore change the
  // expected id.
  const [color, choose] = fractionPractice('meaning', 2, () => 0.3);
  expect(color).toMatchObject({
    id: 'math-4-fracciones/fracciones-numericas/grade4_frac_color/figure-circle-5-2',
    skills: ['math.grade4.fraction-meaning'],
    help: { explanation: { stepId: 'frac-parts' } },
    answerPolicy: 'REPRESENTATION_EXACT',
    generation: { generatorId: 'color_fraction', params: { caseId: 'figure', arrangement: 'grouped' } },
  });
  expect(choose?.prompt).toBe('¿Qué fracción representa el dibujo?');
});

test('only numbers and the case name a question, not its nouns', () => {
  const [exercise] = fractionPractice('problems', 1, seededRandom('story'));
  // One digit each is enough, because this case draws totals from 5 to 9 and a smaller part. The
  // closing `$` makes the test fail if a noun is added after them.
  expect(decodeURIComponent(exercise!.id)).toMatch(/\/caseId=one-group:(things|glasses);part=\d;total=\d$/);
});

test.each([
  [1, 2, 'un medio'],
  [3, 4, 'tres cuartos'],
  [5, 12, 'cinco doceavos'],
])('%i/%i is read', (numerator, denominator, name) => {
  expect(fractionName(numerator, denominator)).toBe(name);
  // A denominator of 1 has no name of its own, so the function must throw and not return a made-up
  // reading.
  expect(() => fractionName(numerator, 1)).toThrow(`No se puede leer ${numerator}/1`);
});
