import {useEffect} from 'react';
import {Image, Pressable, Text, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type Props = {
  /** Undefined until that is known. */
  showStudentsSplash?: boolean;
  onSplashScreenPress?: () => void;
};

/** What shows until the application can. */
export const AppLoading = ({showStudentsSplash, onSplashScreenPress}: Props) => {
  useEffect(() => {
    if (showStudentsSplash) {
      Redevu.trackEvent(RedevuEvents.PreLoginShowPage);
    }
  }, [showStudentsSplash]);

  if (showStudentsSplash === undefined) {
    return null;
  }
  if (showStudentsSplash) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings.orvel}
        style={styles.fill}
        onPress={onSplashScreenPress}
      >
        <Image source={images.studentsSplashScreenImage()} style={styles.campus} />
      </Pressable>
    );
  }
  return (
    <View style={styles.fill}>
      <Image source={images.onboardingVideoPreview()} style={styles.cover} />
      <Text style={styles.name}>{strings.orvel}</Text>
      <Text style={styles.title}>{strings['initial-screen-title']}</Text>
    </View>
  );
};

const styles = createStyles({
  fill: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  cover: {position: 'absolute', width: '100%', height: '100%', resizeMode: 'cover'},
  campus: {position: 'absolute', top: 0, width: '100%', aspectRatio: 375 / 812},
  name: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    fontWeight: '600',
    color: '$white',
  },
  title: {
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(32),
    fontWeight: '700',
    textAlign: 'center',
    color: '$white',
  },
});
