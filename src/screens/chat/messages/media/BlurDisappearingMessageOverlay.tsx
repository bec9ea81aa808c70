/*
 * Covers one-view media with a dark shade, an icon in a circle and a line of text. The same props
 * feed the icon and the text, so both describe the same viewing time.
 */
import {memo} from 'react';
import {Image, View} from 'react-native';
import {LabelText} from '@/components/texts';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {disappearIcon} from '../../helpers/disappearIconMap';
import {mediaStyles} from './mediaStyles';
import {type OneView, oneViewText} from './mediaTexts';
import {Shade} from './Shade';

/** Tells how a one-view photo or video can be seen. */
export const BlurDisappearingMessageOverlay = memo((oneView: OneView) => {
  // The time is made a number for the lookup. Where that yields no icon, the circle is still
  // drawn, empty.
  const icon = disappearIcon(Number(oneView.disappearTime));
  return (
    <View style={[mediaStyles.layer, mediaStyles.centred, styles.notice]}>
      <Shade colour={appTheme.$black3} />
      <View style={[mediaStyles.centred, styles.circle]}>
        {icon && <Image source={icon} style={styles.icon} />}
      </View>
      <LabelText
        size="small"
        text={oneViewText(oneView)}
        style={[mediaStyles.whiteText, styles.text]}
      />
    </View>
  );
});

/**
 * A radius of 22 is half of the 44 side, which makes the box a circle.
 */
const styles = createStyles({
  notice: {gap: scaleSize(10)},
  circle: {width: 44, height: 44, borderRadius: 22, backgroundColor: '$black2'},
  icon: {width: 30, height: 30},
  text: {marginHorizontal: scaleSize(29)},
});
