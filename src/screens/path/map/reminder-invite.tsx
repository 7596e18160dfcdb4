/** Asks once on each phone whether Pimu may remind its learners to practise. */
import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { useLiveData, useLiveOperations } from '@/app/state/state-provider';
import { Mascot } from '@/app/ui/ui-kit';
import { DEFAULT_REMINDER_HOUR, reminderSettings } from '@/learning/practice/reminders';
import { requestReminderPermission } from '@/platform/reminders';
import { NoticeSheet } from './notice-sheet';

/**
 * Asks on a notice sheet whether reminders may come, and keeps the answer in the device data. The
 * inner component only draws; the exported one decides when the sheet shows and settles the
 * answer. That runs in a fixed order: lock, note that the learner was asked, request permission
 * after a yes, switch reminders on if it is granted, then unlock and tell the parent.
 */
type ReminderInviteProps = { visible: boolean; onAccept: () => void; onDecline: () => void };

function ReminderInvite({ visible, onAccept, onDecline }: ReminderInviteProps) {
  return (
    <NoticeSheet
      acceptLabel="Sí, avísame"
      declineLabel="Ahora no"
      mascot={<Mascot name="celebrate" size={144} />}
      onAccept={onAccept}
      onDecline={onDecline}
      title="¿Te aviso para practicar?"
      visible={visible}
    >
      <Text className="text-center text-body text-balance text-secondary" textBreakStrategy="balanced">
        {`Pimu puede recordártelo los lunes, miércoles y viernes a las ${DEFAULT_REMINDER_HOUR}:00. Puedes cambiarlo cuando quieras en «Yo».`}
      </Text>
    </NoticeSheet>
  );
}

/** The invite with its answer. Where reminders have been settled in the profile meanwhile, it does not show. */
export function AnsweredReminderInvite({ due, onClose }: { due: boolean; onClose: () => void }) {
  const { setDevice } = useLiveOperations();
  const asked = useLiveData(({ device }) => reminderSettings(device).asked);
  // A ref beside the state, because the state changes only with the next render: a second tap
  // before that would start another answer.
  const isAnswering = useRef(false);
  // Keeps the sheet up while the phone asks, although the device already counts as asked by then.
  const [answering, setAnswering] = useState(false);

  const answer = (wanted: boolean) => {
    if (isAnswering.current || asked) return;
    isAnswering.current = true;
    setAnswering(true);
    const settle = async () => {
      // Noted before the phone asks: whatever becomes of that, the invite does not come back.
      setDevice((device) => ({
        ...device,
        reminders: { enabled: false, hour: DEFAULT_REMINDER_HOUR, asked: true },
      }));
      // A no never reaches the phone's question.
      const granted = wanted && (await requestReminderPermission());
      if (granted) {
        // Reads the settings again after the wait, so an hour changed meanwhile is kept.
        setDevice((device) => ({
          ...device,
          reminders: { ...reminderSettings(device), enabled: true, asked: true },
        }));
      }
    };
    // Also runs when the request fails, so the lock is released and the parent is told.
    settle().finally(() => {
      isAnswering.current = false;
      setAnswering(false);
      onClose();
    });
  };
  return (
    <ReminderInvite
      onAccept={() => answer(true)}
      onDecline={() => answer(false)}
      visible={due && (answering || !asked)}
    />
  );
}
