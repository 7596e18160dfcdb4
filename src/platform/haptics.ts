/** What the phone's vibration motor can say. Each call resolves when the feedback has been handed over. */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';

export type Impact = 'soft' | 'light' | 'medium' | 'heavy';

const styles: Record<Impact, ImpactFeedbackStyle> = {
  soft: ImpactFeedbackStyle.Soft,
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};

export const feelImpact = (impact: Impact): Promise<void> => impactAsync(styles[impact]);
export const feelSuccess = (): Promise<void> => notificationAsync(NotificationFeedbackType.Success);
export const feelSelection = (): Promise<void> => selectionAsync();
