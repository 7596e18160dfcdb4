/** How hard a practice should be, given what the learner has shown, and which question fits it next. */
import type { SkillEvidence } from './skill-evidence';

export type DifficultyPreference = 'baseline' | 'recent-success' | 'demonstrated' | 'support';

/** How many questions of level 1, 2 and 3 a practice wants. */
export type DifficultyQuota = readonly [easy: number, medium: number, hard: number];

const quotaOfEight: Readonly<Record<DifficultyPreference, DifficultyQuota>> = {
  baseline: [3, 3, 2],
  'recent-success': [2, 3, 3],
  demonstrated: [1, 3, 4],
  support: [4, 3, 1],
};

const quotaOfSix: Readonly<Record<DifficultyPreference, DifficultyQuota>> = {
  baseline: [2, 2, 2],
  'recent-success': [1, 3, 2],
  demonstrated: [1, 2, 3],
  support: [3, 2, 1],
};

/** `recentSuccess`: one of the learner's last three answers on the skill was right, and without help. */
export function editorialDifficultyPreferenceForEvidence(
  evidence: Pick<SkillEvidence, 'needsSupport' | 'demonstrated'>,
  recentSuccess: boolean,
): DifficultyPreference {
  if (evidence.needsSupport) return 'support';
  if (evidence.demonstrated) return 'demonstrated';
  return recentSuccess ? 'recent-success' : 'baseline';
}

/** A practice is as hard as its weakest skill allows. */
export function practiceDifficultyPreference(preferences: readonly DifficultyPreference[]): DifficultyPreference {
  if (preferences.includes('support')) return 'support';
  if (preferences.length === 0 || preferences.includes('baseline')) return 'baseline';
  return preferences.includes('recent-success') ? 'recent-success' : 'demonstrated';
}

export function editorialDifficultyQuota(preference: DifficultyPreference, questionCount: number): DifficultyQuota {
  if (questionCount === 6) return quotaOfSix[preference];

  const shares = quotaOfEight[preference].map((share) => (share * questionCount) / 8);
  const quota = shares.map(Math.floor);
  const missing = questionCount - quota.reduce((sum, share) => sum + share, 0);
  const byRemainder = [0, 1, 2].sort((a, b) => (shares[b]! % 1) - (shares[a]! % 1));
  for (const level of byRemainder.slice(0, missing)) quota[level]! += 1;
  return [quota[0]!, quota[1]!, quota[2]!];
}

/** Higher for a candidate whose level the practice still lacks; 0 for all while they do not differ in level. */
export function editorialDifficultyCurveScore(
  level: number | undefined,
  quota: DifficultyQuota,
  chosenPerLevel: ReadonlyMap<number, number>,
  levelsInPlay: ReadonlySet<number>,
): number {
  const levels = [1, 2, 3];
  if (level === undefined || !levels.includes(level)) return 0;
  if (levels.filter((each) => levelsInPlay.has(each)).length < 2) return 0;

  const deficits = quota.map((wanted, index) => wanted - (chosenPerLevel.get(index + 1) ?? 0));
  const mostNeeded = deficits.indexOf(Math.max(...deficits)) + 1;
  return 10 * deficits[level - 1]! - Math.abs(level - mostNeeded);
}
