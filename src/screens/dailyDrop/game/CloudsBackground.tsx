/*
 * Draws a picture of clouds over the lilac ground; the later element lies on top.
 */
import {Image} from 'react-native';
import {createStyles, deviceWidth, scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';
import {LilacGround} from '../kit/LilacGround';

export const CloudsBackground = () => (
  <>
    <LilacGround />
    <Image source={images.dailyDropBackground2()} style={styles.picture} />
  </>
);

/**
 * The height follows from the width: 380 gives about 600.
 */
const styles = createStyles({
  picture: {
    position: 'absolute',
    top: scaleSizeByHeight(132),
    left: 0,
    width: deviceWidth,
    height: deviceWidth / 0.633,
  },
});
