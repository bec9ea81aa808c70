import {useState} from 'react';
import {useAnimatedStyle, useSharedValue, withDelay, withTiming} from 'react-native-reanimated';

/** No longer than this takes the entrance, the navigator's own included. */
export const ENTRANCE_TIME = 500;

const BACKDROP = {duration: ENTRANCE_TIME};
const PANEL = {duration: 400};
const PANEL_DELAY = 100;

/** The entrance of a centred modal: the backdrop fades in, the panel rises into place. */
export const useModalAnimation = () => {
  const panelOffset = useSharedValue(40);
  const panelOpacity = useSharedValue(0);
  const backdropOpacity = useSharedValue(0);

  const backgroundAnimatedStyle = useAnimatedStyle(() => ({opacity: backdropOpacity.get()}));
  const containerAnimatedStyle = useAnimatedStyle(() => ({
    opacity: panelOpacity.get(),
    transform: [{translateY: panelOffset.get()}],
  }));

  // They keep their identity.
  const [animations] = useState(() => ({
    animateBackground: () => backdropOpacity.set(withTiming(1, BACKDROP)),
    animateContainer: () => {
      panelOffset.set(withDelay(PANEL_DELAY, withTiming(0, PANEL)));
      panelOpacity.set(withDelay(PANEL_DELAY, withTiming(1, PANEL)));
    },
  }));
  return {backgroundAnimatedStyle, containerAnimatedStyle, ...animations};
};
