import {useEffect} from 'react';
import {modalScreenNavigationOptions} from '@/components/modals';
import {scaleSize} from '@/core/theme';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {Resources} from '@/resources';
import {PermissionRequest} from './PermissionRequest';

const {strings} = Resources;

/** `onClose`: the member closed the modal without going to the settings. */
export const MicrophoneRequestModal = ({route}: ScreenProps<'MicrophoneRequestModal'>) => {
  const {trackShown, trackClickNext, onClose} = route.params;
  const {answer} = useScreenEnd(onClose);
  useEffect(() => {
    trackShown?.();
  }, [trackShown]);
  return (
    <PermissionRequest
      image={Resources.images.microphoneRequestImage()}
      imageSize={{width: scaleSize(276), height: scaleSize(215)}}
      title={strings['microphone-request-modal-title']}
      subtitle={strings['microphone-request-modal-subtitle']}
      buttonTitle={strings['allow-in-settings']}
      onPress={() => answer(trackClickNext)}
    />
  );
};

MicrophoneRequestModal.options = modalScreenNavigationOptions;
