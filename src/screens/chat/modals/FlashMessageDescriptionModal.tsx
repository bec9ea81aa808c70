/*
 * Explains a flash message in a notice that names its sender. The route's params bring the words
 * for the text and two callbacks that end the showing on separate paths: `onComplete` is what the
 * focus callback returns, while `onModalClose` follows the unmount after a short wait. The button
 * itself calls neither; it only closes the screen.
 */
import {useEffect} from 'react';
import {closeScreen} from '@/components/modals/closeScreen';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {createStyles, scaleSize} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import type {ScreenProps} from '@/navigation/types';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {getUserPronoun} from '@/stores/profile/formatters';

const AFTER_CLOSING = 300;

export const FlashMessageDescriptionModal = ({
  route,
  navigation,
}: ScreenProps<'FlashMessageDescriptionModal'>) => {
  const {name = '', genderIdentity, onModalClose, onComplete} = route.params;
  useOnFocus(() => onComplete);
  // Bound to the unmount and not to the button, so leaving the screen in another way reaches
  // `onModalClose` too. A changed `onModalClose` in the params would also run this cleanup, for
  // the former callback.
  useEffect(
    () => () => {
      // The timer is not cleared, since it has to outlive the component that starts it.
      setTimeout(() => onModalClose?.(), AFTER_CLOSING);
    },
    [onModalClose],
  );
  return (
    <NoticeModal
      image={images.flashMessage()}
      imageSize={{width: scaleSize(205), height: scaleSize(166)}}
      title={strings['flash-message-description-modal-title']}
      subtitle={strings.formatString(
        strings['flash-message-description-modal-description'],
        name,
        getUserPronoun(genderIdentity),
      )}
      buttonTitle={strings['flash-message-description-modal-button']}
      buttonStyle={styles.button}
      onPress={() => closeScreen(navigation)}
    />
  );
};

const styles = createStyles({
  button: {marginBottom: scaleSize(16)},
});
