/*
 * Checks the grade 6 fraction stories by working out each answer again from the Spanish prompt,
 * independently of what the generator recorded. Seeded random sources make a failing practice
 * repeatable. The main test gathers the faults of all seeds in one list and compares it with an
 * empty one, so a failure shows them together. The other tests look at the mix of fractions to
 * write and at the counts that must be refused.
 */
import { expect, test } from 'vitest';
import { exactValue, over, ratio, same, times } from '../../core/making/exact-fixtures';
import { FaultList, numbersIn } from '../../core/making/practice-fixtures';
import { seededRandom } from '../../core/numbers/seeded-random';
import type { Exercise } from '../../core/record/exercise';
import { generateFractionProblems } from './grade-6-fraction-problems';

/** "Se vendieron 8 naranjas, que son 2/5 de las que había. ¿Cuántas naranjas había en total?" */
function answersStory(option: string, { prompt }: Exercise): boolean {
  // The fraction is cut out of the prompt before the whole number is read; otherwise the 2 or 5 of
  // "2/5" could be taken for the number of oranges.
  const [told = ''] = prompt.match(/\d+\/\d+/) ?? [];
  const fraction = exactValue(told);
  const [number] = numbersIn(prompt.replace(told, ''));
  const answer = exactValue(option);
  // A prompt or option that cannot be read counts as a wrong answer instead of passing unnoticed.
  // A whole number of 0 is refused as well.
  if (!fraction || !number || !answer) return false;
  const asksTotal = prompt.includes('en total');
  // A story that asks for the total divides: 8 over 2/5 is 20. The others multiply: 2/5 of 20 is
  // 8.
  return same(answer, asksTotal ? over(ratio(number), fraction) : times(ratio(number), fraction));
}

/** "De 16 lápices, 12 son azules." names the total first. */
function simplifiedPart({ prompt }: Exercise) {
  const [total = 0, part = 0] = numbersIn(prompt);
  const { top, bottom } = ratio(part, total);
  return { type: 'fraction-input', numerator: Number(top), denominator: Number(bottom) } as const;
}

test('every story has one right answer, and no numbers come twice in a practice', () => {
  const faults = new FaultList();
  for (let seed = 0; seed < 200; seed += 1) {
    // Seeds 0, 50, 100 and 150 ask for 12 stories of each kind, which strains the rule against
    // repeats; the rest ask for 4.
    const problems = generateFractionProblems(seed % 50 === 0 ? 12 : 4, seededRandom(`problems-${seed}`));
    for (const exercise of problems) {
      faults.look(exercise, { rule: answersStory, solver: simplifiedPart, again: seed < 20 });
    }
    // The last three segments of the id stand for the numbers of a story, so equal endings mean a
    // repeat.
    const relations = problems.map(({ id }) => id.split('/').slice(-3).join('/'));
    expect(new Set(relations).size).toBe(problems.length);
  }
  expect([...faults.found]).toEqual([]);
});

test('of two fractions to write, one is in lowest terms from the start', () => {
  for (let seed = 0; seed < 50; seed += 1) {
    const problems = generateFractionProblems(2, seededRandom(seed));
    const written = problems.filter(({ type }) => type === 'fraction-input');
    // Sorting makes the check independent of the order of the two exercises: false comes before
    // true. A missing factor becomes NaN and counts as not greater than 1.
    expect(written.map(({ generation }) => Number(generation?.params.factor) > 1).sort()).toEqual([false, true]);
  }
});

test.each([0, 1.5, Number.NaN])('%s stories of each kind are refused', (perKind) => {
  expect(() => generateFractionProblems(perKind)).toThrow('perKind must be positive');
});
