import {useEffect} from 'react';
import {modalScreenNavigationOptions} from '@/components/modals';
import {scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {PermissionRequest} from './PermissionRequest';

const {strings} = Resources;

export type RequestTracking = {trackShown?: () => void; trackClickNext?: () => void};

export const CameraRequestModal = ({route}: {route: {params?: RequestTracking}}) => {
  const {trackShown, trackClickNext} = route.params ?? {};
  useEffect(() => {
    trackShown?.();
  }, [trackShown]);
  return (
    <PermissionRequest
      image={Resources.images.cameraRequestImage()}
      imageSize={{width: scaleSize(264), height: scaleSize(246)}}
      title={strings['camera-request-modal-title']}
      subtitle={strings['camera-request-modal-subtitle']}
      buttonTitle={strings['allow-in-settings']}
      onPress={trackClickNext}
    />
  );
};

CameraRequestModal.options = modalScreenNavigationOptions;
