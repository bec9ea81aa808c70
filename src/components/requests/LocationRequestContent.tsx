import {Image, View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

/** Why Orvel would like to know where the member is; it fills a screen down to the buttons. */
export const LocationRequestContent = () => (
  <View style={styles.content}>
    <TitleText text={strings['location-request-screen-title']} />
    <LabelText text={strings['location-request-screen-subtitle']} style={styles.subtitle} />
    <Image source={images.locationRequestImage2()} resizeMode="contain" style={styles.picture} />
  </View>
);

const styles = createStyles({
  content: {flex: 1, paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  subtitle: {marginTop: scaleSizeByHeight(12)},
  picture: {
    flexShrink: 1,
    width: '100%',
    height: scaleSizeByHeight(375),
    marginTop: scaleSizeByHeight(24),
  },
});
