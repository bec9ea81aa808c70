import {Redevu, RedevuEvents} from '@/analytics';
import {scaleSize} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {OfferModal} from '../OfferModal';

/** Warns that after this message the member has to wait for an answer. */
export const LastFreeMessageModal = ({route}: ScreenProps<'LastFreeMessageModal'>) => {
  const {name, onSend, onCancel} = route.params;
  const end = useScreenEnd(onCancel);
  useOnFocus(() => {
    Redevu.trackEventLazy(RedevuEvents.ChatLastFreeMessageShowPage);
  });

  return (
    <OfferModal
      image={images.lastFreeMessage()}
      imageSize={{width: scaleSize(217), height: scaleSize(227)}}
      title={strings.formatString(strings['last-free-message-modal-title'], name || 'User')}
      subtitle={strings['last-free-message-modal-subtitle']}
      buttonTitle={strings['send-message']}
      onPress={() => {
        // Sending comes first: it closes the camera, where that lies beneath.
        end.answer(onSend);
        end.close();
      }}
    />
  );
};
