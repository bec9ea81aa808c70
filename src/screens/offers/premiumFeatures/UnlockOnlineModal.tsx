import {Image, View} from 'react-native';
import {RedevuEvents} from '@/analytics';
import {createStyles, scaleSize} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {PremiumFeatureModal} from './PremiumFeatureModal';

const events = {
  show: RedevuEvents.UnlockOnlineModalShowpage,
  back: RedevuEvents.UnlockOnlineModalClickBack,
  next: RedevuEvents.UnlockOnlineModalClickNext,
};

export const UnlockOnlineModal = () => (
  <PremiumFeatureModal
    reason={PaymentReason.Online}
    events={events}
    picture={
      <View style={styles.frame}>
        <Image source={images.unlockOnline()} style={styles.picture} />
      </View>
    }
    title={strings['unlock-online-modal-title']}
    subtitle={strings['unlock-online-modal-subtitle']}
    buttonTitle={strings['unlock-online-modal-button-title']}
    style={styles.card}
  />
);

const INSET = scaleSize(24);

const styles = createStyles({
  card: {paddingTop: 0, paddingHorizontal: INSET, overflow: 'hidden'},
  frame: {alignSelf: 'stretch', marginHorizontal: -INSET, aspectRatio: 1.3},
  picture: {width: '100%', height: '100%'},
});
