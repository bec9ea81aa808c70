import type {StackNavigationOptions} from '@react-navigation/stack';
import {ImageButton} from '@/components/buttons/ImageButton';
import {TextButton} from '@/components/buttons/TextButton';
import {defaultModalScreenOptions} from '@/components/modals/defaultModalScreenOptions';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {AuthRoutes} from '@/navigation/routes';
import type {Navigation, ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {LocationCheckerService} from '@/services/locationChecker/LocationCheckerService';

// The screens are loaded when they open; their headers must stand from the first moment.

type Screen = {navigation: Navigation};

/** Students have a start screen of their own, until they say that they are none. */
const startRoute = () =>
  LocationCheckerService.shared().isCampusStudent ? AuthRoutes.StartStudents : AuthRoutes.Start;

/** Back to the start screen, wherever the member came from. */
export const resetPasswordOptions = ({navigation}: Screen): StackNavigationOptions => ({
  headerShown: true,
  title: '',
  gestureEnabled: true,
  headerShadowVisible: false,
  headerStyle: styles.header,
  headerLeft: () => (
    <ImageButton
      image={images.headerBackIcon()}
      tint={appTheme.$brandTextColor}
      accessibilityLabel={strings['navigation-bar-back-button-accessibility-label']}
      iconStyle={styles.icon}
      style={styles.left}
      onPress={() => navigation.navigate(startRoute(), {})}
    />
  ),
});

export const emailSignUpOptions = (screen: Screen): StackNavigationOptions => ({
  ...resetPasswordOptions(screen),
  headerRight: () => (
    <TextButton
      title={strings['password-recover-screen-reset-button']}
      tint={appTheme.$brandTextColor}
      textStyle={styles.reset}
      onPress={() => screen.navigation.navigate(AuthRoutes.PasswordRecover, {})}
    />
  ),
});

/** Closing it hands the address over that a link was sent to. */
export const passwordRecoveryOptions = ({
  navigation,
  route,
}: ScreenProps<'PasswordRecover'>): StackNavigationOptions => ({
  ...defaultModalScreenOptions({navigation}),
  headerRight: () => (
    <ImageButton
      image={images.closeIconBlack()}
      accessibilityLabel={strings.close}
      iconStyle={styles.icon}
      style={styles.right}
      onPress={() => navigation.navigate(AuthRoutes.Register, {email: route.params.email})}
    />
  ),
});

const styles = createStyles($ => {
  // The icon stands in the middle of its button and 16 from the edge.
  const toEdge = scaleSize(16) - ($.$navigationHeaderButtonSize - scaleSize(24)) / 2;
  return {
    header: {backgroundColor: '$brandColor', borderBottomWidth: 0, elevation: 0, shadowOpacity: 0},
    icon: {width: scaleSize(24), height: scaleSize(24)},
    left: {marginLeft: toEdge},
    right: {marginRight: toEdge},
    reset: {marginRight: scaleSize(24), fontSize: 16, lineHeight: 24, fontWeight: '400'},
  };
});
