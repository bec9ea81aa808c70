import type {StackNavigationOptions} from '@react-navigation/stack';
import {Image, TouchableOpacity, View} from 'react-native';
import {createStyles, hitSlop, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {isIOS} from '@/platform/device';
// Not through `Resources`: these options are part of the start, and animations must not be.
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {type ClosableNavigation, closeScreen} from './closeScreen';

type SheetScreen = {navigation: ClosableNavigation; onClosePress?: () => void};

/** For a screen that is a sheet over the one before, with a close button at its right. */
export const defaultModalScreenOptions = ({
  navigation,
  onClosePress,
}: SheetScreen): StackNavigationOptions => ({
  ...(isIOS ? {presentation: 'modal'} : {}),
  headerShown: true,
  headerShadowVisible: false,
  headerStyle: styles.header,
  gestureEnabled: true,
  headerLeft: () => null,
  headerTitleAlign: 'center',
  headerTitle: () => (isIOS ? <View style={styles.grabber} /> : null),
  headerRight: () => (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings.close}
      hitSlop={hitSlop}
      style={styles.closeButton}
      onPress={() => closeScreen(navigation, onClosePress)}
    >
      <Image source={images.closeIconBlack()} style={styles.closeIcon} />
    </TouchableOpacity>
  ),
});

const styles = createStyles({
  header: {backgroundColor: '$brandColor', borderBottomWidth: 0, elevation: 0, shadowOpacity: 0},
  grabber: {
    // The header centres it; room below raises it to the sheet's edge.
    marginBottom: scaleSizeByHeight(35),
    width: 42,
    height: 4,
    borderRadius: 2,
    backgroundColor: '$newTextInputBorderColor',
  },
  closeButton: {right: scaleSize(16)},
  closeIcon: {width: scaleSize(24), height: scaleSize(24)},
});
