/** A notice that rises over the map: the mascot asks something, and the learner answers yes or leaves it. */
import { type ReactNode, useEffect, useRef } from 'react';
import { Modal, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { playStudentHaptic } from '@/app/state/sounds';
import { BigTitle } from '@/app/ui/big-title';
import { OnboardingFooterButton } from '@/app/ui/onboarding-footer-button';

/** A tap that was on its way when the notice came up is no answer to it. */
const ARMED_AFTER_MS = 1000;

/** Wraps the answers of a notice: they count only once it has been seen for a moment. */
export function useNoticeArmed(visible: boolean): (action: () => void) => () => void {
  const shownAt = useRef<number>(undefined);
  useEffect(() => {
    shownAt.current = visible ? performance.now() : undefined;
  }, [visible]);
  return (action) => () => {
    if (shownAt.current !== undefined && performance.now() - shownAt.current >= ARMED_AFTER_MS) action();
  };
}

type NoticeSheetProps = {
  visible: boolean;
  mascot: ReactNode;
  title: string;
  children: ReactNode;
  acceptLabel: string;
  declineLabel: string;
  onAccept: () => void;
  /** Also the phone's back button, which needs no moment. */
  onDecline: () => void;
};

export function NoticeSheet({
  visible,
  mascot,
  title,
  children,
  acceptLabel,
  declineLabel,
  onAccept,
  onDecline,
}: NoticeSheetProps) {
  const armed = useNoticeArmed(visible);
  const { bottom } = useSafeAreaInsets();
  const accept = () => {
    playStudentHaptic('snap');
    onAccept();
  };
  return (
    <Modal
      animationType="fade"
      aria-label={title}
      onRequestClose={onDecline}
      statusBarTranslucent
      transparent
      visible={visible}
    >
      <View className="flex-1 justify-end bg-ink/55">
        <View
          className="w-full max-w-xl items-center gap-3 self-center rounded-t-[32px] bg-white px-6 pt-5"
          style={{ paddingBottom: bottom + 12 }}
        >
          {mascot}
          <BigTitle lineHeight={33} size={27}>
            {title}
          </BigTitle>
          {children}
          <View className="mt-2 w-full">
            <OnboardingFooterButton label={acceptLabel} onPress={armed(accept)} showArrow={false} wide />
            <Pressable
              className="min-h-[48px] items-center justify-center self-center rounded-full px-6 active:bg-subtle"
              onPress={armed(onDecline)}
              role="button"
            >
              <Text className="text-lg font-bold text-secondary">{declineLabel}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
}
