import {type ReactNode, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {createStyles} from '@/core/theme';
import {type InputStyles, shown} from './useAnimatedStyles';

type BottomPanelProps = {
  style: InputStyles['stickersKeyboardStyle'];
  /** The content keeps it while the panel moves, so that its list is laid out once. */
  openHeight: number;
  isCovered: boolean;
  children: ReactNode;
};

/** The room under the bar. Nothing in it is loaded before it has first been seen. */
export const BottomPanel = ({style, openHeight, isCovered, children}: BottomPanelProps) => {
  const [wasSeen, setSeen] = useState(false);
  if (!isCovered && !wasSeen) {
    setSeen(true);
  }
  return (
    <Animated.View testID="chat-input-panel" style={[styles.panel, style]}>
      <View aria-hidden={isCovered} style={{height: openHeight}}>
        {wasSeen && children}
      </View>
      {/* It takes the touches too: without a keyboard over it, a tap would send an unseen sticker. */}
      <Animated.View style={[StyleSheet.absoluteFill, styles.cover, shown(isCovered)]} />
    </Animated.View>
  );
};

const styles = createStyles({
  panel: {overflow: 'hidden', backgroundColor: '$white'},
  cover: {backgroundColor: '$white'},
});
