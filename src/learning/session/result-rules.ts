/** How a score is judged: right first answers out of the number of questions. */

/** The share of right first answers at which an exam passes. */
export const EXAM_PASS_MIN_ACCURACY = 0.7;

/** From best to worst. */
export type ResultRating = 'E' | 'MB' | 'B' | 'R' | 'M';

const ratingsFrom = [
  [90, 'E'],
  [80, 'MB'],
  [70, 'B'],
  [60, 'R'],
] as const;

export function examPassed(correct: number, total: number): boolean {
  return total > 0 && correct / total >= EXAM_PASS_MIN_ACCURACY;
}

/** The rating of a score; none without questions. Whole numbers keep the limits exact. */
export function learningResultRating(correct: number, total: number): ResultRating | undefined {
  if (total <= 0) return undefined;
  return ratingsFrom.find(([percent]) => 100 * correct >= percent * total)?.[1] ?? 'M';
}
