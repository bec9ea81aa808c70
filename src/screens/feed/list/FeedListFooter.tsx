import {View} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {createStyles, deviceHeight, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {Resources} from '@/resources';
import {useCardHeight} from '../cardGeometry';
import {NobodyFound} from '../NobodyFound';

const LastCard = () => {
  const {strings, images} = Resources;
  const height = useCardHeight();
  return (
    <View style={{height}}>
      <NobodyFound
        isOnBlack
        picture={images.feedNoResultWhite()}
        text={strings['feed-screen-last-card-text']}
        buttonTitle={strings['feed-screen-last-card-button']}
      />
    </View>
  );
};

export const FeedListFooter = ({isLoading}: {isLoading: boolean}) =>
  isLoading ? (
    <View testID="feed-loading-more" style={styles.loading}>
      <ActivityIndicatorLottie size="extraLarge" isWhite />
    </View>
  ) : (
    <LastCard />
  );

const styles = createStyles({
  loading: {
    // On a small phone it grows to hold the animation.
    minHeight: scaleSizeByHeight(deviceHeight / 3.5),
    paddingBottom: tabBarHeightWithOffset,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
