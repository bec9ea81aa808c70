import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {modalScreenNavigationOptions} from '@/components/modals';
import {scaleSize} from '@/core/theme';
import {Resources} from '@/resources';
import {PermissionRequest} from './PermissionRequest';

const {strings} = Resources;

export const LocationRequestModal = () => {
  useEffect(() => Redevu.trackEventLazy(RedevuEvents.AllowLocationShowPage), []);
  return (
    <PermissionRequest
      image={Resources.images.locationRequestImage()}
      imageSize={{width: scaleSize(219), height: scaleSize(219)}}
      title={strings['location-request-modal-title']}
      subtitle={strings['location-request-modal-subtitle']}
      buttonTitle={strings['location-request-modal-button']}
      onPress={() => Redevu.trackEventLazy(RedevuEvents.AllowLocationClickNext)}
      onClose={() => Redevu.trackEventLazy(RedevuEvents.AllowLocationClickBack)}
    />
  );
};

LocationRequestModal.options = modalScreenNavigationOptions;
