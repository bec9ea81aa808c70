import {createContext} from 'react';
import type {PanGesture} from 'react-native-gesture-handler';

type ClosingDragLink = {
  gesture: PanGesture;
  /** The present drag has moved a page, and so closes nothing. */
  onInnerScroll: () => void;
};

export const ClosingDragContext = createContext<ClosingDragLink | undefined>(undefined);
