/*
 * Tells that a selfie is verified, with the other member's name in both title and subtitle. The
 * whole params go to `useSelfieNotice`, which reports the showing and gives back the handler of
 * the button.
 */
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, scaleSize} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useSelfieNotice} from './useSelfieNotice';

export const SelfieVerifiedModal = ({route}: ScreenProps<'SelfieVerifiedModal'>) => {
  // Without a name both texts are still formatted, with nothing in its place.
  const {name = ''} = route.params;
  const confirm = useSelfieNotice(route.params);
  return (
    <NoticeModal
      image={images.selfieVerified()}
      imageSize={{width: scaleSize(220), height: scaleSize(210)}}
      title={strings.formatString(strings['selfie-verified-modal-title'], name)}
      subtitle={strings.formatString(strings['selfie-verified-modal-subtitle'], name)}
      buttonTitle={strings['selfie-verified-modal-button']}
      style={styles.card}
      onPress={confirm}
    />
  );
};

const styles = createStyles({
  card: {backgroundColor: '$perfume'},
});
