import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {type SharedValue, useAnimatedStyle} from 'react-native-reanimated';
import {HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {headerProgress} from './headerProgress';
import {TitleRow} from './TitleRow';

type LeavingHeaderProps = {
  title: string;
  animatedScrollOffsetY: SharedValue<number>;
  /** It also goes down with a list that is pulled beyond its top. */
  followsPull?: boolean;
  /** Buttons beside the title, which place themselves. */
  children?: ReactNode;
};

/** Floats over a tab's list and leaves with the top of it. */
export const LeavingHeader = ({
  title,
  animatedScrollOffsetY,
  followsPull,
  children,
}: LeavingHeaderProps) => {
  const leaving = useAnimatedStyle(() => {
    const offset = animatedScrollOffsetY.get();
    const progress = headerProgress(offset);
    const translateY = followsPull ? -offset : -HEADER_HEIGHT_WITH_INSET * progress;
    return {opacity: 1 - progress, transform: [{translateY}]};
  });
  return (
    <TitleRow title={title} style={[styles.header, leaving]}>
      {children}
    </TitleRow>
  );
};

const styles = StyleSheet.create({
  header: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1},
});
