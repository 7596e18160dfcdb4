/*
 * Gathers the waiting outbox and the sync error from app state for `familyStatus`; a learner
 * without a sponsor counts as having nothing pending.
 */
import { useDemo } from '@/app/state/state-provider';
import { SPONSOR_RECONNECT_MESSAGE } from '@/family/client';
import { type FamilyLinkStatus, familyStatus } from './family-status';

/** How the live learner's family link stands now. */
export function useFamilyStatus(): FamilyLinkStatus {
  const { state, sponsorSyncError } = useDemo();
  return familyStatus({
    pending: Boolean(state.sponsor?.outbox.length),
    syncError: sponsorSyncError,
    reconnectMessage: SPONSOR_RECONNECT_MESSAGE,
  });
}
