/*
 * Asks for access to the location with a `PictureBanner` that opens the system settings, and lays
 * a close button over its corner. What closing means is left to the caller through `onClose`.
 */
import {Image, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {TouchableOpacity} from '@/components/buttons';
import {logFailure} from '@/core/guard';
import {createStyles, defaultIconSize, hitSlop12, scaleSize} from '@/core/theme';
import {useFocusEffect} from '@/hooks/navigation';
import {openSystemSettings} from '@/platform/systemSettings';
import {Resources} from '@/resources';
import {createShownTracker} from './createShownTracker';
import {PictureBanner} from './PictureBanner';

/**
 * Shared by all mounts, so a quick remount is not reported twice.
 */
const trackShown = createShownTracker();
/**
 * A constant function, which does not change between renders of the focus effect's owner.
 */
const onFocus = () => trackShown(RedevuEvents.SerpBannerShareLocationShowPage);

/**
 * The close button is a sibling of the panel, not its child: the panel is one large button, and a
 * press on the cross must not open the settings as well. If the settings fail to open, the failure
 * is logged and the banner stays.
 */
export const BannerLocationRequest = ({onClose}: {onClose: () => void}) => {
  const {strings, images} = Resources;
  useFocusEffect(onFocus);
  return (
    <View>
      <PictureBanner
        title={strings['location-request-banner-title']}
        action={strings['location-request-modal-button']}
        picture={images.bannerAllowLocation()}
        pictureAt="bottom"
        onPress={() => openSystemSettings().catch(logFailure('Opening the settings'))}
      />
      <TouchableOpacity
        accessibilityLabel={strings.close}
        hitSlop={hitSlop12}
        style={styles.close}
        onPress={onClose}
      >
        <Image source={images.closeIconBlackSmall()} style={styles.closeIcon} />
      </TouchableOpacity>
    </View>
  );
};

/**
 * Placed against the wrapping `View`, which is as high as the panel.
 */
const styles = createStyles({
  close: {position: 'absolute', top: scaleSize(8), right: scaleSize(8)},
  closeIcon: {width: defaultIconSize, height: defaultIconSize},
});
