import {useEffect} from 'react';
import {Image, type ImageRequireSource, Pressable, View} from 'react-native';
import {LogoBlock} from '@/components/LogoBlock';
import {createStyles} from '@/core/theme';
import {hideLaunchScreen} from '@/platform/launchScreen';
import {startImages} from '@/resources/startImages';
import {startStrings} from '@/resources/strings/startStrings';
import {trackCampusPicture} from './trackCampusPicture';

type Props = {
  /** Undefined until that is known. */
  showStudentsSplash?: boolean;
  onSplashScreenPress?: () => void;
};

/** The system's picture goes when ours is there, and in any case after this time. */
const LONGEST_LAUNCH = 2000;

/** Several screens draw it one after the other, so it must be whole in its first frame. */
const Picture = ({source}: {source: ImageRequireSource}) => (
  <Image
    source={source}
    defaultSource={source}
    fadeDuration={0}
    style={styles.cover}
    onLoadEnd={hideLaunchScreen}
  />
);

/** What shows until the application can. */
export const AppLoading = ({showStudentsSplash, onSplashScreenPress}: Props) => {
  useEffect(() => {
    const timer = setTimeout(hideLaunchScreen, LONGEST_LAUNCH);
    return () => {
      clearTimeout(timer);
      hideLaunchScreen();
    };
  }, []);

  useEffect(() => {
    if (showStudentsSplash) {
      trackCampusPicture('shown');
    }
  }, [showStudentsSplash]);

  if (showStudentsSplash === undefined) {
    return null;
  }
  if (showStudentsSplash) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={startStrings.orvel}
        style={styles.fill}
        onPress={onSplashScreenPress}
      >
        <Picture source={startImages.studentsSplashScreenImage()} />
      </Pressable>
    );
  }
  return (
    <View style={styles.fill}>
      <Picture source={startImages.onboardingVideoPreview()} />
      <LogoBlock />
    </View>
  );
};

const styles = createStyles({
  fill: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  cover: {position: 'absolute', width: '100%', height: '100%', resizeMode: 'cover'},
});
