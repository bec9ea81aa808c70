/*
 * Draws a pressable banner for one premium benefit, with an arrow rising from its top edge.
 * `bannerLooks` gives the title, picture, arrow position and colouring for the benefit, and
 * `benefitToReasonMap` turns the same benefit into the reason that the description screen is
 * opened with.
 */
import {Image, type StyleProp, View, type ViewStyle} from 'react-native';
import {TouchableWrapper} from '@/components/buttons/TouchableWrapper';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {benefitToReasonMap, type PremiumBenefit} from '../benefits/benefits';
import {bannerLooks} from './bannerLooks';

type PremiumDescriptionBannerProps = {benefit: PremiumBenefit; style?: StyleProp<ViewStyle>};

/** Points up at a feature that a new subscriber has just gained. */
export const PremiumDescriptionBanner = ({benefit, style}: PremiumDescriptionBannerProps) => {
  const navigation = useNavigation();
  // `isWhite` switches both the background and the arrow's image, so the two keep matching.
  const {title, image, arrowLeft, isArrowMirrored, isWhite} = bannerLooks[benefit];
  return (
    <TouchableWrapper
      accessibilityRole="button"
      style={[styles.banner, isWhite && styles.white, style]}
      onPress={() =>
        navigation.navigate('PremiumDescription', {reason: benefitToReasonMap[benefit]})
      }
    >
      <Image
        source={isWhite ? images.bannerArrowWhiteInside() : images.bannerArrowLightInside()}
        style={[styles.arrow, {left: arrowLeft}, isArrowMirrored && styles.mirrored]}
      />
      <View style={styles.texts}>
        <View style={styles.pill}>
          <LabelText text={strings['premium-description-banner-label']} style={styles.label} />
        </View>
        <LabelText size="small" text={title} />
      </View>
      {image && <Image source={image()} resizeMode="contain" style={styles.picture} />}
    </TouchableWrapper>
  );
};

/**
 * Serves both as the margin above the banner and as the arrow's negative `top`, so the arrow rises
 * into space kept free for it. The arrow is 33 high: 27.5 lie above the inner edge of the border
 * and 5.5 below it, so it covers the border where they meet.
 */
const ARROW_ROOM = 27.5;

/**
 * `mirrored` flips the arrow about its own centre, so `arrowLeft` means the same position either
 * way. A `marginTop` in the caller's `style` replaces the room kept for the arrow.
 */
const styles = createStyles({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: ARROW_ROOM,
    paddingHorizontal: scaleSize(15),
    paddingVertical: scaleSize(16),
    borderWidth: 2,
    borderColor: '$perfume',
    borderRadius: scaleSize(18),
    backgroundColor: '$frenchLilacSuperLight',
  },
  white: {backgroundColor: '$white'},
  arrow: {position: 'absolute', top: -ARROW_ROOM, width: 21, height: 33},
  mirrored: {transform: [{scaleX: -1}]},
  texts: {width: scaleSize(190), alignItems: 'flex-start', gap: scaleSize(6)},
  pill: {
    paddingHorizontal: scaleSize(7),
    paddingVertical: scaleSize(2),
    borderRadius: scaleSize(32),
    backgroundColor: '$lavender',
  },
  label: {fontSize: scaleSize(12), lineHeight: scaleSize(18), fontWeight: '600', color: '$white'},
  picture: {width: scaleSize(100), height: scaleSize(100)},
});
