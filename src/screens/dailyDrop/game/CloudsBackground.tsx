import {Image, View} from 'react-native';
import {createStyles, deviceWidth, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';

export const CloudsBackground = () => (
  <>
    <View style={styles.lowerHalf} />
    <Image source={images.dailyDropBackground2()} style={styles.picture} />
  </>
);

const styles = createStyles({
  lowerHalf: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    top: '50%',
    backgroundColor: '$frenchLilacLight',
  },
  picture: {
    position: 'absolute',
    top: scaleSizeByHeight(132),
    left: 0,
    width: deviceWidth,
    height: deviceWidth / 0.633,
  },
});
