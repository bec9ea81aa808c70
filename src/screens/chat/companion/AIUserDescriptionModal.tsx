/*
 * Shows a notice with a single button saying that the chat partner is an AI, and reports both its
 * appearance and the press on the button. The name comes from the route, the wording from the
 * string resources, and the press hands its report to `closeScreen` as a callback.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSizeByHeight} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

/** Says that the other member of a chat is no person. */
export const AIUserDescriptionModal = ({
  route,
  navigation,
}: ScreenProps<'AIUserDescriptionModal'>) => {
  // Only null or undefined falls back to the general name; an empty name from the route would be
  // kept.
  const name = route.params?.name ?? strings['ai-user-name'];
  // The empty list ties the report to mounting, so a render with another name does not send it
  // again.
  useEffect(() => {
    Redevu.trackEventLazy(RedevuEvents.ChatVeyaMessageFirstPopupShown);
  }, []);
  return (
    <NoticeModal
      image={images.aiUserDescriptionModal()}
      imageSize={{width: scaleSizeByHeight(223), height: scaleSizeByHeight(242)}}
      title={strings.formatString(strings['ai-user-description-modal-title'], name)}
      subtitle={[
        strings['ai-user-description-modal-subtitle-1'],
        strings['ai-user-description-modal-subtitle-2'],
      ]}
      buttonTitle={strings['ai-user-description-modal-button']}
      onPress={() =>
        closeScreen(navigation, () =>
          Redevu.trackEvent(RedevuEvents.ChatVeyaMessageFirstPopupClickNext),
        )
      }
    />
  );
};
