import {useEffect, useState} from 'react';
import {Animated} from 'react-native';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useConfigValues} from '@/hooks/configValues';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {NotificationEntry} from '@/services/inAppNotifications/LocalNotificationsModel';

const SLIDE = 250;
/** A banner that is not ready by then makes way for later ones. */
const LONGEST_WAIT = 10_000;

/** What was last said, and of which entry: one that replaces it starts by waiting for its content. */
type Step = {entry: NotificationEntry; phase: 'shown' | 'hiding'; displayTime?: number};

/** A banner waits unseen for its content, slides in, stays, slides out and is dismissed. */
export const useBannerCourse = (
  entry: NotificationEntry,
  onDismiss: (entry: NotificationEntry) => void,
) => {
  const {defaultTime} = useConfigValues<{defaultTime: number}>({
    defaultTime: 'notifications.display-time.default',
  });
  const [progress] = useState(() => new Animated.Value(0));
  const [step, setStep] = useState<Step>();
  const isShown = step?.phase === 'shown';
  const phase = step?.entry === entry ? step.phase : 'waiting';
  const duration = {waiting: LONGEST_WAIT, shown: step?.displayTime || defaultTime, hiding: SLIDE}[
    phase
  ];

  const show = (displayTime?: number) => setStep({entry, phase: 'shown', displayTime});
  const hide = () => setStep(last => (last?.entry === entry ? {entry, phase: 'hiding'} : last));

  const goOn = useEffectEvent(() => (phase === 'shown' ? hide() : onDismiss(entry)));
  useEffect(() => {
    const timer = setTimeout(() => goOn(), duration);
    return () => clearTimeout(timer);
  }, [entry, phase, duration]);

  useEffect(() => {
    if (isShown) {
      triggerHapticFeedback('impactMedium');
    }
    const slide = Animated.timing(progress, {
      toValue: isShown ? 1 : 0,
      duration: SLIDE,
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [isShown, progress]);

  return {progress, isShown, show, hide};
};
