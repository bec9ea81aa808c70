import {useEffect} from 'react';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {AppRoutes} from '@/navigation/routes';
import {showActionSheet} from '@/platform/dialogs';
import {Resources} from '@/resources';
import {checkCameraPermission} from '@/services/mediaPicker/cameraPermissions';
import {mediaPickerResultToFileAdapter} from '@/services/mediaPicker/fileAdapters';
import {useNavigation} from '../navigation';
import {useImagePicker} from './useImagePicker';
import {useUserMediaController} from './useUserMediaController';

type AddMediaOptions = {
  /** Whether a photo from the library is uploaded at once. */
  shouldUpload?: boolean;
  /** In place of the application's own camera screen. */
  onTakeByCameraPress?: () => void;
};

/** Where a new profile photo comes from: the camera or the library. */
export const useAddMediaActions = ({
  shouldUpload = true,
  onTakeByCameraPress,
}: AddMediaOptions = {}) => {
  const {strings} = Resources;
  const navigation = useNavigation();
  const {selectedMedia, setSelectedMedia, pickFromGallery} = useImagePicker();
  const {uploadMedia} = useUserMediaController();

  const upload = useEffectEvent((picked: NonNullable<typeof selectedMedia>) => {
    if (shouldUpload) {
      uploadMedia({file: mediaPickerResultToFileAdapter(picked)})
        .catch(error => {
          if (!isDropped(error)) {
            showSomethingWentWrongAlert();
          }
        })
        // Another photo may have been picked meanwhile.
        .then(() => setSelectedMedia(now => (now === picked ? undefined : now)));
    }
  });
  // Only a new photo starts an upload: the screen is drawn again at each step of the progress.
  useEffect(() => {
    if (selectedMedia) {
      upload(selectedMedia);
    }
  }, [selectedMedia]);

  const takeByCamera =
    onTakeByCameraPress ?? (() => navigation.navigate(AppRoutes.AddPhotoFromCamera, {}));

  const openAddMediaActionsSheet = () =>
    showActionSheet(
      {
        options: [
          strings['account-media-take-photo-camera'],
          strings['account-media-pick-from-gallery'],
          strings.cancel,
        ],
        cancelIndex: 2,
      },
      index => {
        if (index === 0) {
          checkCameraPermission(takeByCamera);
        } else if (index === 1) {
          pickFromGallery();
        }
      },
    );

  return {openAddMediaActionsSheet, selectedMedia};
};
