/** What follows when the map has celebrated: once the question whether Pimu may remind, later now and then one for a rating. */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useLatestData } from '@/app/state/state-provider';
import { useRecord } from '@/app/state/use-record';
import { recordReviewRequest, shouldRequestReview } from '@/learning/path/store-review';
import { reminderSettings } from '@/learning/practice/reminders';
import { remindersSupported } from '@/platform/reminders';
import { requestStoreReview } from '@/platform/store-review';

export function useCelebrationFollowUp() {
  const latest = useLatestData();
  const record = useRecord();
  const navigation = useNavigation();
  const [inviteDue, setInviteDue] = useState(false);
  return {
    inviteDue,
    closeInvite: () => setInviteDue(false),
    followCelebration() {
      const { state, device } = latest();
      if (!reminderSettings(device).asked && remindersSupported()) {
        setInviteDue(true);
        return;
      }
      // A quick learner may have opened the next stop already: the store's dialog is not for there.
      const isOnMap = () => navigation.isFocused();
      const now = Date.now();
      if (!isOnMap() || !shouldRequestReview(state.learningPath, true, now)) return;
      record((learner) => ({
        ...learner,
        learningPath: recordReviewRequest(learner.learningPath, now),
      }));
      requestStoreReview(isOnMap);
    },
  };
}
