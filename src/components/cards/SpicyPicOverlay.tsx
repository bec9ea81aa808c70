import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {actionButtonSize} from '@/components/buttons/ActionButtonWithShadow';
import {galleryButtonsBottom} from '@/components/gallery/galleryLayout';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, isSmallDeviceScreen, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {Resources} from '@/resources';

type SpicyPicOverlayProps = {
  name?: string;
  /** Its arrow points at the feed's column of buttons, or at the row under a profile. */
  variant?: 'feed' | 'profile';
  /** In the middle of the page, as galleries show it. */
  isCentered?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Lies over a blurred photo and says who may see it. Touches go through it. */
export const SpicyPicOverlay = ({
  name = '',
  variant = 'profile',
  isCentered = false,
  style,
}: SpicyPicOverlayProps) => {
  const {strings, images} = Resources;
  const isFeed = variant === 'feed';
  return (
    <View style={[styles.veil, isCentered ? styles.centered : styles[variant], style]}>
      <View style={[styles.column, isFeed && styles.feedColumn]}>
        <Image
          source={images.spicyIcon()}
          style={[styles.icon, isSmallDeviceScreen && styles.lowIcon]}
        />
        <TitleText text={strings['spicy-overlay-title']} style={styles.title} />
        <LabelText
          text={strings.formatString(strings['spicy-overlay-subtitle-1'], name)}
          style={[styles.line, !isFeed && styles.inset]}
        />
        <LabelText
          text={strings[isFeed ? 'spicy-overlay-subtitle-2-message' : 'spicy-overlay-subtitle-2']}
          style={[styles.line, !isFeed && styles.inset]}
        />
        {isFeed && <Image source={images.spicyOverlayArrow2()} style={styles.feedArrow} />}
      </View>
      {!isFeed && (
        <Image
          source={images.spicyOverlayArrow()}
          style={[styles.arrow, isCentered && styles.arrowOverButtons]}
        />
      )}
    </View>
  );
};

const styles = createStyles({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '$black2',
    pointerEvents: 'none',
  },
  // On a low card the texts must still end above the member's name.
  profile: {paddingTop: scaleSizeByHeight(isSmallDeviceScreen ? 20 : 70)},
  feed: {
    justifyContent: 'flex-end',
    paddingBottom: tabBarHeightWithOffset + scaleSizeByHeight(175),
  },
  centered: {justifyContent: 'center'},
  column: {alignItems: 'center', gap: scaleSize(7), maxWidth: '100%'},
  feedColumn: {width: scaleSize(230)},
  icon: {width: scaleSize(144), height: scaleSize(112), marginBottom: scaleSize(14)},
  lowIcon: {width: scaleSizeByHeight(126), height: scaleSizeByHeight(98), marginBottom: 0},
  title: {fontSize: scaleSize(34), lineHeight: scaleSize(45), color: '$white', textAlign: 'center'},
  line: {color: '$white', textAlign: 'center'},
  inset: {marginHorizontal: scaleSize(25)},
  feedArrow: {alignSelf: 'flex-end', width: scaleSizeByHeight(93), height: scaleSizeByHeight(66)},
  arrow: {
    position: 'absolute',
    right: scaleSize(47),
    bottom: scaleSizeByHeight(28),
    width: scaleSizeByHeight(44),
    height: scaleSizeByHeight(90),
  },
  // A gallery's buttons lie on the page, not under it.
  arrowOverButtons: {bottom: galleryButtonsBottom + actionButtonSize + scaleSize(8)},
});
