import {createContext, type ReactNode, useContext} from 'react';
import {type SharedValue, useSharedValue} from 'react-native-reanimated';

const AnimationContext = createContext<SharedValue<number> | null>(null);

/**
 * Holds how far the shown tab is scrolled, from 0 to the height of its header; the tab bar fades
 * with it.
 */
export const BottomTabBarAnimationProvider = ({children}: {children: ReactNode}) => (
  <AnimationContext value={useSharedValue(1)}>{children}</AnimationContext>
);

export const useBottomTabBarAnimation = () => {
  const animation = useContext(AnimationContext);
  if (!animation) {
    throw new Error('useBottomTabBarAnimation must be used within a BottomTabBarAnimationProvider');
  }
  return animation;
};
