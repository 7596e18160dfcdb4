/*
 * Tests the decimal sheets by recalculating their printed text, and then the way a learner's
 * answers are marked. For many seeds, problems and the equalities in their worked steps go through
 * exactValue, so the wording is tested along with the numbers. The learner's test passes one sheet
 * through marking, reopening, correcting and starting anew; each stage uses what an earlier one
 * returned, so their order counts.
 */
import { describe, expect, test } from 'vitest';
import { exactValue } from '@/exercises/core/making/exact-fixtures';
import { decimalOperationsTopic } from './decimal-operations-topic';
import {
  checkNotebookSheet,
  formatNotebookNumber,
  generateNotebookSheet,
  isNotebookAnswerComplete,
  isNotebookAnswerCorrect,
  type NotebookProblem,
  newNotebookSheet,
  notebookSheetStatus,
  reopenWrongAnswers,
} from './notebook-sheet';

const seeds = Array.from({ length: 200 }, (_, seed) => `seed ${seed}`);

/** A story's own calculation, from the first line of its solution and the numbers that it tells. */
function calculationOf({ operation, story, solution }: NotebookProblem): string {
  if (operation) return operation;
  const [first] = solution;
  // Numbers may hold spaces between digits and a decimal comma. Division stories need them because
  // their first line names no calculation after a colon, so dividend and divisor are read in the
  // order told.
  const told = [...(story ?? '').matchAll(/\d[\d ]*(?:,\d+)?(?= |$)/g)].map(([number]) => number.trim());
  if (first?.kind === 'text' && first.text.startsWith('Dividimos')) return `${told[0]} : ${told[1]}`;
  return first?.kind === 'text' ? (first.text.split(': ')[1] ?? '') : '';
}

describe.each(decimalOperationsTopic.sheets)('the sheet "$title"', (sheet) => {
  test('asks six problems whose answers and worked steps are right, the same ones for the same seed', () => {
    for (const seed of seeds) {
      const problems = generateNotebookSheet(sheet, seed);
      expect(generateNotebookSheet(sheet, seed)).toEqual(problems);
      expect(problems.map(({ id }) => id).join('')).toBe('abcdef');
      for (const problem of problems) {
        const answer = formatNotebookNumber(problem.answer);
        const calculation = calculationOf(problem);
        expect(exactValue(calculation), calculation).toEqual(exactValue(answer));
        expect(isNotebookAnswerCorrect(problem, answer.replace(/ /g, ''))).toBe(true);
        for (const step of problem.solution) {
          // Drops a leading label such as "Resultado: " and the final full stop. The label may
          // contain no digit, so the colon of a division like 3,75 : 1,5 survives.
          const line =
            step.kind === 'column'
              ? `${step.operands.map(formatNotebookNumber).join(` ${step.operator} `)} = ${formatNotebookNumber(step.result)}`
              : step.text.replace(/^[^\d]*: |\.$/g, '');
          const [left = '', ...others] = line.split(' = ');
          // Prose that does not read as a calculation is skipped.
          if (!exactValue(left)) continue;
          for (const right of others) expect(exactValue(right), line).toEqual(exactValue(left));
        }
      }
    }
  });
});

describe('a learner on a sheet', () => {
  const problems = generateNotebookSheet(decimalOperationsTopic.sheets[0]!, 'one');
  const right = Object.fromEntries(
    problems.map(({ id, answer }) => [id, formatNotebookNumber(answer).replace(/ /g, '')]),
  );

  test('has only the first check counted, and corrects the rest', () => {
    const fresh = newNotebookSheet(undefined, 'one');
    expect(notebookSheetStatus(fresh)).toEqual({ kind: 'new' });
    // Both changed answers are wrong: the difference in b is never 0, and "3," is unfinished. That
    // leaves 4 of 6.
    const marked = checkNotebookSheet(problems, { ...fresh, answers: { ...right, b: '0', c: '3,' } });
    expect(marked).toMatchObject({
      firstCorrect: 4,
      bestCorrect: 4,
      total: 6,
      results: { a: true, b: false, c: false },
    });

    const reopened = reopenWrongAnswers(marked);
    expect(reopened.results).toBeUndefined();
    expect(Object.keys(reopened.answers)).toEqual(['a', 'd', 'e', 'f']);
    // All six are right now, yet both counts stay at 4, because the sheet had already been checked
    // once.
    const corrected = checkNotebookSheet(problems, { ...reopened, answers: right });
    expect(corrected).toMatchObject({ firstCorrect: 4, bestCorrect: 4, results: { b: true, c: true } });

    const next = newNotebookSheet(corrected, 'two');
    expect(next).toEqual({ seed: 'two', answers: {}, bestCorrect: 4, total: 6 });
    expect(notebookSheetStatus(next)).toEqual({ kind: 'done', best: 4, total: 6 });
  });

  // Comma and point both serve as decimal mark, but digits are needed on either side of it, and
  // seven decimal places are too many.
  test.each([
    ['3,50', true],
    ['03.5', true],
    ['3,', false],
    [',5', false],
    ['', false],
    ['1,2345678', false],
  ])('may hand in "%s": %s', (written, complete) => {
    expect(isNotebookAnswerComplete(written)).toBe(complete);
  });
});
