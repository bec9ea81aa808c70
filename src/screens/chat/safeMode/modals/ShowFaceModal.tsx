/*
 * Tells the member that a selfie was held back because it shows no face, and leaves the reports
 * and the closing to `useSelfieNotice`.
 */
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSizeByHeight} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useSelfieNotice} from '../../modals/useSelfieNotice';

/** Why a selfie was not sent. */
export const ShowFaceModal = ({route}: ScreenProps<'ShowFaceModal'>) => {
  // The ids come from the params, not the store: the message is removed as soon as this popup has
  // been requested.
  const confirm = useSelfieNotice(route.params);
  return (
    <NoticeModal
      image={images.showFace()}
      imageSize={{width: scaleSizeByHeight(230), height: scaleSizeByHeight(210)}}
      title={strings['show-face-modal-title']}
      subtitle={strings['show-face-modal-subtitle']}
      buttonTitle={strings['got-it']}
      onPress={confirm}
    />
  );
};
