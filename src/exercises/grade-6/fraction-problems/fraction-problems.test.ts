/*
 * Draws seeded practices of stories and solves each question again from its Spanish prompt,
 * independently of the generator. Multiple-choice options go through a rule that says whether an
 * option is right, and written fractions through a solver that builds the response. A shared fault
 * list gathers what goes wrong over many seeds and is compared with an empty list once at the end.
 * The other tests look at the mix of fractions, the places of the answer tiles and the refused
 * arguments.
 */
import { expect, test } from 'vitest';
import { exactValue, over, ratio, same, times } from '../../core/making/exact-fixtures';
import { type AnswerRule, FaultList, numbersIn } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { evaluate } from '../../core/record/exercise-evaluation';
import { generateFractionProblems } from './fraction-problems';
import {
  guidedFractionNineOfSix,
  guidedMixedFraction,
  guidedMixedPart,
  guidedMixedTotal,
  guidedPartProcedure,
  guidedPartTwenty,
  guidedTotalNine,
} from './fraction-problems-lesson';

/** "Se vendieron 8 naranjas, que son 2/5 de las que había. ¿Cuántas naranjas había en total?" */
function answersStory(option: string, { prompt }: Exercise): boolean {
  // The fraction is cut out of the prompt first, since its own digits would otherwise be read as
  // the story's number. With 8 and 2/5, a question for the total wants 8 ÷ 2/5 = 20.
  const [told = ''] = prompt.match(/\d+\/\d+/) ?? [];
  const fraction = exactValue(told);
  const [number] = numbersIn(prompt.replace(told, ''));
  const answer = exactValue(option);
  if (!fraction || !number || !answer) return false;
  const asksTotal = /en total|un número/.test(prompt);
  return same(answer, asksTotal ? over(ratio(number), fraction) : times(ratio(number), fraction));
}

/** "De 16 lápices, 12 son azules." names the total first, and "9 de 6" the part. */
function simplifiedPart({ prompt }: Exercise) {
  const [first = 0, second = 0] = numbersIn(prompt);
  // A prompt that opens with "¿" names the part first, the others the total. "De 16 lápices, 12
  // son azules" gives part 12 and total 16, so the answer is 3/4.
  const [part, total] = prompt.startsWith('¿') ? [first, second] : [second, first];
  const { top, bottom } = ratio(part, total);
  return { type: 'fraction-input', numerator: Number(top), denominator: Number(bottom) } as const;
}

test('every story has one right answer, and no numbers come twice in a practice', () => {
  const faults = new FaultList();
  for (let seed = 0; seed < 200; seed += 1) {
    const problems = generateFractionProblems(seed % 50 === 0 ? 12 : 4, seededRandom(`problems-${seed}`));
    for (const exercise of problems) {
      faults.look(exercise, { rule: answersStory, solver: simplifiedPart, again: seed < 20 });
    }
    // The last three pieces of an id are numerator, denominator and factor, as in 2/5/4. Comparing
    // them over the whole practice also catches numbers shared by stories of different kinds.
    const relations = problems.map(({ id }) => id.split('/').slice(-3).join('/'));
    expect(new Set(relations).size).toBe(problems.length);
  }
  expect([...faults.found]).toEqual([]);
});

test('of two fractions to write, one is in lowest terms from the start', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const problems = generateFractionProblems(2, seededRandom(seed));
    const written = problems.filter(({ type }) => type === 'fraction-input');
    // The practice is shuffled, so the two flags are sorted before they are compared; false sorts
    // before true.
    expect(written.map(({ generation }) => Number(generation?.params.factor) > 1).sort()).toEqual([false, true]);
  }
});

test('no two places among the tiles hold the answer of most stories', () => {
  const places = Array.from({ length: 100 }, (_, seed) => generateFractionProblems(4, seededRandom(seed)))
    .flat()
    .flatMap((exercise) => {
      if (exercise.type !== 'fraction-input') return [];
      const { expected, numberBank = [] } = exercise;
      return `${numberBank.indexOf(expected.numerator)} ${numberBank.indexOf(expected.denominator)}`;
    });
  // Each place is a pair of tile positions, numerator then denominator. If one pair held half of
  // the answers or more, a learner could tap those two tiles without reading the story.
  const holding = (place: string) => places.filter((other) => other === place).length;
  expect(Math.max(...places.map(holding)) / places.length).toBeLessThan(0.5);
});

test('the questions that the lesson solves with the learner have one right answer', () => {
  const faults = new FaultList();
  for (const build of [
    guidedPartTwenty,
    guidedPartProcedure,
    guidedFractionNineOfSix,
    guidedTotalNine,
    guidedMixedTotal,
    guidedMixedPart,
    guidedMixedFraction,
  ]) {
    // Of a whole calculation, the result answers.
    const rule: AnswerRule = (option, exercise) => answersStory(option.split('= ').pop() ?? '', exercise);
    faults.look(build(), { rule, solver: simplifiedPart, again: true });
  }
  expect([...faults.found]).toEqual([]);
  // 9/6 has the same value as 3/2 but is not in lowest terms, so it must not count as correct.
  const inNinthsOfSix = { type: 'fraction-input', numerator: 9, denominator: 6 } as const;
  expect(evaluate(guidedFractionNineOfSix(), inNinthsOfSix).correct).toBe(false);
});

test.each([0, 1.5, Number.NaN])('%s stories of each kind are refused', (perKind) => {
  expect(() => generateFractionProblems(perKind)).toThrow('perKind must be positive');
});
