import {useEffect} from 'react';
import {modalScreenNavigationOptions} from '@/components/modals';
import {scaleSize} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {Resources} from '@/resources';
import {PermissionRequest} from './PermissionRequest';

const {strings} = Resources;

export const CameraRequestModal = ({route}: ScreenProps<'CameraRequestModal'>) => {
  const {trackShown, trackClickNext} = route.params;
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
