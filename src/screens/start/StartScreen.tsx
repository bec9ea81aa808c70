import {ActivityIndicator, Image, View} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {useFocusEffect, useNavigationActions} from '@/hooks/navigation';
import {useSignInEnd} from '@/hooks/signInEnd';
import {AuthRoutes} from '@/navigation/routes';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {videos} from '@/resources/videos';
import {trackSignInWith} from './authButton';
import {SignUpMethods} from './SignUpMethods';
import {StartFilm} from './StartFilm';
import {StartStage} from './StartStage';
import {trackStartScreen, withConsent} from './startActions';

/** The first screen of somebody who is not signed in. */
export const StartScreen = () => {
  const {navigate} = useNavigationActions();
  const {isRunning, start, finish} = useSignInEnd();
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
          onAuthStart={start}
          onAuthFinish={finish}
        />
      </StartStage>
      {isRunning && <ActivityIndicator size="large" style={styles.indicator} />}
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1},
  preview: {width: '100%', height: '100%', resizeMode: 'cover'},
  indicator: {position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none'},
});
