import {Image} from 'react-native';
import {createStyles, deviceWidth} from '@/core/theme';
import {images} from '@/resources/images';

/** A bank of clouds across the screen, behind what follows it. */
export const Clouds = ({top, tintColor}: {top: number; tintColor?: string}) => (
  <Image
    source={images.dailyDropBackground()}
    tintColor={tintColor}
    style={[styles.clouds, {top}]}
  />
);

const styles = createStyles({
  clouds: {position: 'absolute', width: deviceWidth, height: (deviceWidth * 658) / 375},
});
