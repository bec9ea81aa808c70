/*
 * Turns two keyboard events of the system into one row of heights: the event's own height on
 * showing, 0 on hiding. The platform decides once, at loading, which pair of events is used.
 */
import {Keyboard} from 'react-native';
import {isIOS} from '../device';
import type {SystemKeyboard} from './types';

// Android tells of its keyboard only when it has moved.
const SHOW = isIOS ? 'keyboardWillShow' : 'keyboardDidShow';
const HIDE = isIOS ? 'keyboardWillHide' : 'keyboardDidHide';

export const systemKeyboard: SystemKeyboard = {
  onHeightChange: listener => {
    const subscriptions = [
      Keyboard.addListener(SHOW, event => listener(event.endCoordinates.height)),
      Keyboard.addListener(HIDE, () => listener(0)),
    ];
    return () => subscriptions.forEach(subscription => subscription.remove());
  },
};
