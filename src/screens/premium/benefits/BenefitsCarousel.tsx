import type {StyleProp, ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {
  createStyles,
  deviceWidth,
  isSmallScreen,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/core/theme';
import {useConfig} from '@/hooks/member';
import {LinearGradient} from '@/platform/linearGradient';
import {strings} from '@/resources/strings';
import type {PaymentReason} from '@/services/purchases/paymentReasons';
import {CloseButton} from '../CloseButton';
import {BenefitPages, dotsHeight} from './BenefitPages';
import {imageAspectRatio} from './benefitArt';
import type {PremiumBenefit} from './benefits';
import {defaultVozizDaily} from './defaultVozizDaily';

type BenefitsCarouselProps = {
  reason?: PaymentReason;
  onClosePress: () => void;
  /** The screen has more lines to show, so the carousel is shorter. */
  isTrialCardsEnabled?: boolean;
  /** The pictures give up what is missing, down to half their size. */
  maxHeight?: number;
  style?: StyleProp<ViewStyle>;
};

/** The status bar is white over these screens. */
const STATUS_BAR_SHADE = ['#6A2FB5e0', '#6A2FB5cc', '#6A2FB500'] as const;
const SHADE_STOPS = [0, 0.5, 1] as const;

const defaultVozizOneTime = 50;

const benefitTitleMap: Record<PremiumBenefit, string> = {
  PopularUsers: strings['buy-premium-screen-subtitle-popular'],
  LastSeen: strings['buy-premium-screen-subtitle-last-seen'],
  ReadStatus: strings['buy-premium-screen-subtitle-delivery-status'],
  Cities: strings['buy-premium-screen-subtitle-cities'],
  ExtraLikes: strings['buy-premium-screen-subtitle-likes'],
  AIUserChat: strings['buy-premium-screen-subtitle-ai-user-chat'],
  Voziz: strings['buy-premium-screen-subtitle-voziz'],
};

/** The top of the premium screens: as wide as they are, with a title under each benefit. */
export const BenefitsCarousel = (props: BenefitsCarouselProps) => {
  const {reason, onClosePress, isTrialCardsEnabled, maxHeight = Infinity, style} = props;
  const {vozizForPremiumOneTime, vozizForPremiumDaily} = useConfig();
  const titleOf = (benefit: PremiumBenefit) =>
    strings.formatString(
      benefitTitleMap[benefit],
      vozizForPremiumOneTime ?? defaultVozizOneTime,
      vozizForPremiumDaily ?? defaultVozizDaily,
    );
  const areaHeight = isTrialCardsEnabled ? TRIAL_AREA : AREA;
  const missing = Math.max(0, areaHeight + AROUND_AREA - maxHeight);
  const pictureWidth = Math.max(deviceWidth / 2, deviceWidth - missing / imageAspectRatio);
  const givenUp = (deviceWidth - pictureWidth) * imageAspectRatio;
  return (
    <BenefitPages
      reason={reason}
      width={deviceWidth}
      pictureWidth={pictureWidth}
      style={[styles.box, style]}
      areaStyle={[styles.area, {height: areaHeight - givenUp}]}
      renderTitle={benefit => (
        <LabelText
          text={titleOf(benefit)}
          style={[styles.title, isTrialCardsEnabled && styles.trialTitle]}
        />
      )}
      renderOverlay={page => (
        <>
          <LinearGradient colors={STATUS_BAR_SHADE} locations={SHADE_STOPS} style={styles.shade} />
          <CloseButton page={page} onClosePress={onClosePress} />
        </>
      )}
    />
  );
};

const PULLED_UP = isSmallScreen ? scaleSizeByHeight(28) : 0;
const GAP = isSmallScreen ? scaleSize(20) : scaleSizeByHeight(32);
const PICTURE_AND_TITLE = deviceWidth * imageAspectRatio + scaleSize(28);
const AREA = PICTURE_AND_TITLE + GAP;
const TRIAL_AREA = PICTURE_AND_TITLE + scaleSizeByHeight(isSmallScreen ? 10 : 20);
const BELOW_AREA = scaleSizeByHeight(12);
const BELOW_DOTS = isSmallScreen ? scaleSize(20) : scaleSizeByHeight(32);
const AROUND_AREA = BELOW_AREA + dotsHeight + BELOW_DOTS - PULLED_UP;

const styles = createStyles({
  box: {
    marginTop: -PULLED_UP,
    marginBottom: BELOW_DOTS,
  },
  shade: {
    position: 'absolute',
    top: 0,
    width: deviceWidth,
    height: 1.5 * topInset + PULLED_UP,
    pointerEvents: 'none',
  },
  area: {marginBottom: BELOW_AREA},
  title: {marginTop: GAP, fontWeight: '600', textAlign: 'center'},
  trialTitle: {marginTop: scaleSizeByHeight(isSmallScreen ? 16 : 20)},
});
