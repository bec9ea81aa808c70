import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
} from 'expo-haptics';
import {ignoreFailure} from '../guard';

const EFFECTS = {
  impactLight: () => impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => impactAsync(ImpactFeedbackStyle.Medium),
  notificationSuccess: () => notificationAsync(NotificationFeedbackType.Success),
};

/** A phone without a haptic engine stays still; nobody needs to know. */
export const triggerHapticFeedback = (type: keyof typeof EFFECTS = 'impactLight') => {
  EFFECTS[type]().catch(ignoreFailure);
};
