import {createStyles, deviceWidth, scaleSize} from '@/core/theme';
import {CloseButton} from '../CloseButton';
import {BenefitPages} from './BenefitPages';
import {imageAspectRatio} from './benefitArt';

const itemWidth = deviceWidth - 2 * scaleSize(16);
const itemHeight = itemWidth * imageAspectRatio;

const LIGHT_TINT_PAGES = [0, 5];

/** The benefits across a modal's card, without titles. */
export const PremiumBenefitsCarousel = ({onClosePress}: {onClosePress: () => void}) => (
  <BenefitPages
    width={itemWidth}
    areaStyle={styles.area}
    renderOverlay={page => (
      <CloseButton
        page={page}
        lightTintPages={LIGHT_TINT_PAGES}
        style={styles.close}
        onClosePress={onClosePress}
      />
    )}
  />
);

const styles = createStyles({
  area: {width: itemWidth, height: itemHeight, marginBottom: scaleSize(16)},
  close: {top: scaleSize(16)},
});
