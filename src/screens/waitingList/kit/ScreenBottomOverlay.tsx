import {StyleSheet} from 'react-native';
import {Redevu, type RedevuEvents} from '@/analytics';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {LinearGradient} from '@/platform/linearGradient';
import {strings} from '@/resources/strings';
import {BottomBar} from './BottomBar';
import {ContinueWithPremiumButton} from './ContinueWithPremiumButton';

export const overlayHeight = scaleSizeByHeight(253);

const WaitingListGradientBackground = () => (
  <LinearGradient
    colors={['#F2DAF500', '#F2DAF5', '#F2DAF5']}
    locations={[0, 0.24, 1]}
    style={StyleSheet.absoluteFill}
  />
);

type ScreenBottomOverlayProps = {premiumPressRedevuEvent: RedevuEvents};

/** Offers premium over the lower part of a picture. */
export const ScreenBottomOverlay = ({premiumPressRedevuEvent}: ScreenBottomOverlayProps) => (
  <BottomBar style={styles.overlay}>
    <WaitingListGradientBackground />
    <LabelText text={strings['waiting-list-repeat-buttons-subtitle']} style={styles.text} />
    <ContinueWithPremiumButton track={() => Redevu.trackEvent(premiumPressRedevuEvent)} />
  </BottomBar>
);

const styles = createStyles({
  overlay: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: overlayHeight,
    justifyContent: 'flex-end',
    gap: scaleSizeByHeight(24),
  },
  text: {fontWeight: '600', textAlign: 'center'},
});
