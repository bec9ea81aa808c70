import {StyleSheet} from 'react-native';
import {type SharedValue, useAnimatedStyle} from 'react-native-reanimated';
import {HEADER_HEIGHT_WITH_INSET} from '@/core/theme';
import {strings} from '@/resources/strings';
import {headerProgress} from '@/screens/memberRows/headerProgress';
import {TitleRow} from '@/screens/memberRows/TitleRow';

type HeaderProps = {animatedScrollOffsetY: SharedValue<number>};

/** Leaves with the top of the list. */
export const ProfileVisitorsScreenHeader = ({animatedScrollOffsetY}: HeaderProps) => {
  const leaving = useAnimatedStyle(() => {
    const progress = headerProgress(animatedScrollOffsetY.get());
    return {opacity: 1 - progress, transform: [{translateY: -HEADER_HEIGHT_WITH_INSET * progress}]};
  });
  return (
    <TitleRow title={strings['profile-visitors-screen-title']} style={[styles.header, leaving]} />
  );
};

const styles = StyleSheet.create({
  header: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1},
});
