/** When to ask for a rating in the store: after a first pass, from learners who know the app, three times at most. */
import { localDayKey } from '../day-key';
import type { LearningPathProgress } from './learning-path-progress';

export const REVIEW_MIN_PASSED_NODES = 3;
export const REVIEW_MIN_USE_DAYS = 2;
export const REVIEW_MIN_INTERVAL_MS = 90 * 86_400_000;
export const REVIEW_MAX_REQUESTS = 3;

/** On how many days the learner has opened, finished or passed a node. */
export function learningPathUseDays({ visitedAt, finishedAt, passedAt }: LearningPathProgress): number {
  const times = [visitedAt, finishedAt, passedAt].flatMap((byNode) => Object.values(byNode));
  return new Set(times.map(localDayKey)).size;
}

/** `allowed`: this is a moment at which the app may ask at all. */
export function shouldRequestReview(progress: LearningPathProgress, allowed: boolean, now: number): boolean {
  const { requestCount = 0, lastRequestedAt = Number.NEGATIVE_INFINITY } = progress.reviewPrompt ?? {};
  return (
    allowed &&
    requestCount < REVIEW_MAX_REQUESTS &&
    now - lastRequestedAt >= REVIEW_MIN_INTERVAL_MS &&
    Object.keys(progress.passedAt).length >= REVIEW_MIN_PASSED_NODES &&
    learningPathUseDays(progress) >= REVIEW_MIN_USE_DAYS
  );
}

/** The phone does not tell whether it has shown anything: every request counts. */
export function recordReviewRequest(progress: LearningPathProgress, at: number): LearningPathProgress {
  const requestCount = (progress.reviewPrompt?.requestCount ?? 0) + 1;
  return { ...progress, reviewPrompt: { lastRequestedAt: at, requestCount } };
}
