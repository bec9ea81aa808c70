import {LayoutAnimation} from 'react-native';

/** The next change of the layout eases in and out, whatever it moves. */
export const animateNextLayout = () =>
  LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
