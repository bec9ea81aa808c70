import {Image, View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators/ActivityIndicator';
import {createStyles, scaleSize} from '@/core/theme';
import {useFocusEffect, useNavigationActions} from '@/hooks/navigation';
import {AuthRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {videos} from '@/resources/videos';
import {trackSignInWith} from './authButton';
import {SignUpMethods} from './SignUpMethods';
import {StartFilm} from './StartFilm';
import {StartStage} from './StartStage';
import {trackStartScreen, withConsent} from './startActions';
import {useOutsideSignIn} from './useOutsideSignIn';

/** The first screen of somebody who is not signed in. */
export const StartScreen = () => {
  const {navigate} = useNavigationActions();
  const signIn = useOutsideSignIn();
  useFocusEffect(trackStartScreen);

  const joinWithEmail = () => {
    navigate(AuthRoutes.Register, {});
    trackSignInWith('email');
  };
  return (
    <View style={styles.screen}>
      <StartFilm source={videos.onboardingVideo()}>
        <Image source={images.onboardingVideoPreview()} style={styles.preview} />
      </StartFilm>
      <StartStage gap={scaleSize(28)}>
        <SignUpMethods
          showTermsForEmailAuth
          emailAuthButtonDisabled={false}
          emailAuthButtonTitle={strings['initial-screen-sign-up-with-email-button-title']}
          onEmailAuthButtonPress={withConsent(joinWithEmail)}
          showConsentWithCallback={withConsent}
          {...signIn}
        />
      </StartStage>
      {signIn.isAuthRunning && (
        <View style={styles.waiting}>
          <View style={styles.disc}>
            <ActivityIndicator size="large" />
          </View>
        </View>
      )}
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1},
  preview: {width: '100%', height: '100%', resizeMode: 'cover'},
  waiting: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // No one colour is seen on both the logo and the film.
  disc: {
    padding: scaleSize(14),
    borderRadius: scaleSize(42),
    backgroundColor: '$white',
    boxShadow: '0 2px 16px rgba(16, 16, 20, 0.2)',
  },
});
