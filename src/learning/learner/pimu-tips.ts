/** The mascot's tips: each is given once to a learner. */
import type { PimuTip } from './game-records';
import type { StudentState } from './student-state';

export function pimuTipSeen({ pimuOffer }: Pick<StudentState, 'pimuOffer'>, tip: PimuTip): boolean {
  return Boolean(pimuOffer?.tipsSeenAt?.[tip]);
}

/** Notes the first time; later ones change nothing. */
export function markPimuTipSeen(state: StudentState, tip: PimuTip, now: number): StudentState {
  if (pimuTipSeen(state, tip)) return state;
  const { pimuOffer } = state;
  return { ...state, pimuOffer: { ...pimuOffer, tipsSeenAt: { ...pimuOffer.tipsSeenAt, [tip]: now } } };
}
