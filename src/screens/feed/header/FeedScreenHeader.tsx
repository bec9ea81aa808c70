import {View} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, topInset} from '@/core/theme';
import {isIOS} from '@/platform/device';
import {DailyDropButton} from '@/screens/dailyDrop/DailyDropButton';
import {FeedListHeaderTitle} from './FeedListHeaderTitle';
import {FilterButton, filterButtonWidth} from './FilterButton';

type FeedScreenHeaderProps = {
  /** The members on screen are about to be replaced. */
  isLoading: boolean;
  isTitleBlack: boolean;
};

/** Lies over the cards, and takes only the touches on its own buttons. */
export const FeedScreenHeader = ({isLoading, isTitleBlack}: FeedScreenHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.spacer} />
    <DailyDropButton />
    {!isLoading && <FeedListHeaderTitle isTitleBlack={isTitleBlack} />}
    {/* Android's refresh control shows its own. */}
    {isLoading && isIOS && <ActivityIndicatorLottie size="large" isWhite />}
    <FilterButton />
  </View>
);

const styles = createStyles({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEADER_HEIGHT_WITH_INSET,
    paddingTop: topInset,
    paddingHorizontal: scaleSize(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleSize(12),
    pointerEvents: 'box-none',
  },
  spacer: {width: filterButtonWidth},
});
