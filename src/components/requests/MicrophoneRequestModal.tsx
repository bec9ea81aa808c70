import {useEffect} from 'react';
import {modalScreenNavigationOptions} from '@/components/modals';
import {scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import type {RequestTracking} from './CameraRequestModal';
import {PermissionRequest} from './PermissionRequest';

const {strings} = Resources;

type MicrophoneRequest = RequestTracking & {
  /** The member closed the modal without going to the settings. */
  onClose?: () => void;
};

export const MicrophoneRequestModal = ({route}: {route: {params?: MicrophoneRequest}}) => {
  const {trackShown, trackClickNext, onClose} = route.params ?? {};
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
      onPress={trackClickNext}
      onClose={onClose}
    />
  );
};

MicrophoneRequestModal.options = modalScreenNavigationOptions;
