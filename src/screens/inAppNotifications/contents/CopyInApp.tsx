/*
 * Draws the short notice that something was copied. It has nothing to load, so it reports itself
 * ready at once, and it asks for a display time of its own instead of the configured one.
 */
import {Image, View} from 'react-native';
import {Text} from '@/components/texts';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {ContentProps} from './contentProps';
import {contentStyles, square} from './contentStyles';
import {useWhenReady} from './useWhenReady';

const DISPLAY_TIME = 650;

export const CopyInApp = ({onReadyForDisplay}: ContentProps) => {
  useWhenReady(true, () => onReadyForDisplay(DISPLAY_TIME));
  return (
    <View style={contentStyles.row}>
      <Image source={images.copyIcon()} tintColor="white" style={square(21)} />
      <Text allowFontScaling={false} style={[contentStyles.text, contentStyles.middle]}>
        {strings.copied}
      </Text>
    </View>
  );
};
