import {RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, scaleSize} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {trackToRedevu} from '../helpers/trackToRedevu';

export const SelfieVerifiedModal = ({route, navigation}: ScreenProps<'SelfieVerifiedModal'>) => {
  const {name = '', userId, messageId, onComplete} = route.params;
  const track = (event: RedevuEvents) => trackToRedevu({event, userId, messageId});
  useOnFocus(() => {
    track(RedevuEvents.ChatUserVerifiedPopupShown);
    return onComplete;
  });
  return (
    <NoticeModal
      image={images.selfieVerified()}
      imageSize={{width: scaleSize(220), height: scaleSize(210)}}
      title={strings.formatString(strings['selfie-verified-modal-title'], name)}
      subtitle={strings.formatString(strings['selfie-verified-modal-subtitle'], name)}
      buttonTitle={strings['selfie-verified-modal-button']}
      style={styles.card}
      onPress={() =>
        closeScreen(navigation, () => track(RedevuEvents.ChatUserVerifiedPopupClickNext))
      }
    />
  );
};

const styles = createStyles({
  card: {backgroundColor: '$perfume'},
});
