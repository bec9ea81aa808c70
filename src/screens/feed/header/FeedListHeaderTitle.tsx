import {Image} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {Text} from '@/components/texts';
import {FeedActiveCardType, feedActiveCardType} from '@/core/state';
import {appTheme, createStyles, hitSlop, scaleSize} from '@/core/theme';
import {useLocationFilter} from '@/hooks/people';
import {useSelector} from '@/hooks/useSelector';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {Resources} from '@/resources';

/** Where the feed searches; a press changes that. */
export const FeedListHeaderTitle = ({isTitleBlack}: {isTitleBlack: boolean}) => {
  const {strings, images} = Resources;
  const {locationFilter, isCurrentLocationFilter, isVirtualLocationFilter} = useLocationFilter();
  const isOverDetails = useSelector(feedActiveCardType, 'type') === FeedActiveCardType.UserDetails;
  const title =
    isCurrentLocationFilter || isVirtualLocationFilter
      ? strings['feed-screen-title']
      : locationFilter;
  const isBlack = isTitleBlack || isOverDetails;
  const color = isBlack ? appTheme.$black : appTheme.$white;
  if (!title) {
    return null;
  }
  return (
    <TouchableOpacity
      testID="feed-title"
      hitSlop={hitSlop}
      style={[styles.title, !isBlack && styles.overPhoto]}
      onPress={() => NavigationService.navigate(AppRoutes.FilterLocation, {})}
    >
      <Text numberOfLines={1} style={[styles.text, {color}]}>
        {title}
      </Text>
      <Image source={images.arrow4()} tintColor={color} style={styles.arrow} />
    </TouchableOpacity>
  );
};

const styles = createStyles({
  title: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(3),
    paddingHorizontal: scaleSize(14),
    paddingVertical: scaleSize(7),
    borderRadius: scaleSize(25),
  },
  text: {
    flexShrink: 1,
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    fontWeight: '600',
  },
  // A shade along the screen's edge would swallow the dark icons of the status bar.
  overPhoto: {backgroundColor: '$black5'},
  arrow: {width: scaleSize(13), height: scaleSize(8), marginTop: scaleSize(3)},
});
