/*
 * Reuses the header's back icon, turned by 180 degrees so that it points the other way, with a gap
 * before it.
 */
import {Image} from 'react-native';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';

/** Ends a row that opens another screen. */
export const ForwardArrow = () => <Image source={images.headerBackIcon()} style={styles.arrow} />;

const styles = createStyles({
  arrow: {
    width: scaleSize(24),
    height: scaleSize(24),
    marginLeft: scaleSize(12),
    transform: [{rotate: '180deg'}],
  },
});
