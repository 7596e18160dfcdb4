/**
 * The notebook: sheets of problems that a learner copies and solves on paper, and answers here. A record keeps only the
 * seed of a sheet, so the same seed must give the same problems for ever.
 */
import { decimalsEquivalent, displayDecimal, parseDecimal } from '@/exercises/core/numbers/exact-decimal';
import { type RandomSource, seededRandom } from '@/exercises/core/numbers/seeded-random';
import type { ExactDecimal } from '@/exercises/core/numbers/values';
import type { NotebookSheetRecord } from '../learner/lesson-records';

export interface NotebookTopic {
  readonly id: string;
  readonly title: string;
  readonly sheets: readonly NotebookSheet[];
}

export interface NotebookSheet {
  readonly id: string;
  readonly title: string;
  /** Stands above every worked solution. */
  readonly rule: NotebookRule;
  readonly generate: (random: RandomSource) => NotebookProblem[];
}

export type NotebookRule = Readonly<{ title: string; points: readonly string[] }>;

export type NotebookProblem = Readonly<{
  id: string;
  level: 1 | 2 | 3;
  answer: ExactDecimal;
  solution: readonly NotebookSolutionStep[];
}> &
  (
    | Readonly<{ operation: string; story?: never; unit?: never }>
    | Readonly<{ story: string; unit: string; operation?: never }>
  );

export type NotebookSolutionStep =
  | Readonly<{ kind: 'text'; text: string }>
  | Readonly<{ kind: 'column'; operator: '+' | '−'; operands: readonly ExactDecimal[]; result: ExactDecimal }>;

export type NotebookSheetStatus =
  Readonly<{ kind: 'new' | 'in-progress' }> | Readonly<{ kind: 'done'; best: number; total: number }>;

export function notebookSheetKey(topicId: string, sheetId: string): string {
  return `${topicId}/${sheetId}`;
}

export function generateNotebookSheet({ id, generate }: NotebookSheet, seed: string): NotebookProblem[] {
  return generate(seededRandom(`${id}|${seed}`));
}

export function isNotebookAnswerComplete(written = ''): boolean {
  return parseDecimal(written) !== undefined;
}

/** By value: "3,50" and "3.5" answer 3,5. */
export function isNotebookAnswerCorrect({ answer }: NotebookProblem, written = ''): boolean {
  const given = parseDecimal(written);
  return given !== undefined && decimalsEquivalent(given, answer);
}

/** Marks every answer. Only the first check of a seed counts for the best result. */
export function checkNotebookSheet(
  problems: readonly NotebookProblem[],
  record: NotebookSheetRecord,
): NotebookSheetRecord {
  const results = Object.fromEntries(
    problems.map((problem) => [problem.id, isNotebookAnswerCorrect(problem, record.answers[problem.id])]),
  );
  const firstCorrect = record.firstCorrect ?? correctCount(results);
  return {
    ...record,
    results,
    firstCorrect,
    bestCorrect: Math.max(record.bestCorrect ?? 0, firstCorrect),
    total: problems.length,
  };
}

export function correctCount(results: NotebookSheetRecord['results'] = {}): number {
  return Object.values(results).filter(Boolean).length;
}

/** Keeps the right answers, and leaves the boxes of the others empty. */
export function reopenWrongAnswers({ results = {}, ...record }: NotebookSheetRecord): NotebookSheetRecord {
  const answers = Object.entries(record.answers).filter(([id]) => results[id] !== false);
  return { ...record, answers: Object.fromEntries(answers) };
}

export function newNotebookSheet(previous: NotebookSheetRecord | undefined, seed: string): NotebookSheetRecord {
  const { bestCorrect, total } = previous ?? {};
  return {
    seed,
    answers: {},
    ...(bestCorrect === undefined ? {} : { bestCorrect }),
    ...(total === undefined ? {} : { total }),
  };
}

/** A sheet that was checked once stays done, also while another one of its kind is under way. */
export function notebookSheetStatus(record: NotebookSheetRecord | undefined): NotebookSheetStatus {
  const { bestCorrect: best, total, answers = {} } = record ?? {};
  if (best !== undefined && total !== undefined) return { kind: 'done', best, total };
  return { kind: Object.keys(answers).length > 0 ? 'in-progress' : 'new' };
}

/** "1 234,50", as one writes it by hand. */
export function formatNotebookNumber(value: ExactDecimal): string {
  return displayDecimal(value).replaceAll('\u00a0', ' ');
}
