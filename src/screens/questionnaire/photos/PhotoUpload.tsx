import {useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {PhotoCaptureButtons} from '@/components/media/PhotoCaptureButtons';
import {PhotoCaptureView} from '@/components/media/PhotoCaptureView';
import {scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {usePhotoCapture} from '@/hooks/media/usePhotoCapture';
import {useUserMediaController} from '@/hooks/media/useUserMediaController';
import {useFocusEffect} from '@/hooks/navigation';
import type {MediaPickerResult} from '@/services/mediaPicker/types';
import type {QuestionScreenProps} from '../questionScreen';

export type PhotoUploadParams = {
  /** A photo from the library, in place of one by the camera. */
  photoFromGallery?: MediaPickerResult;
  /** Whether this becomes the member's only photo. */
  shouldResetOtherPhotos?: boolean;
  /** Whether it becomes the profile photo although there is one. */
  shouldSetAsThumbnail?: boolean;
  /** After the upload, in place of the next question. */
  onNextPress?: () => void;
};

type PhotoUploadProps = QuestionScreenProps & {route: {params?: PhotoUploadParams}};

const SIZE = {width: scaleSize(327), height: scaleSizeByHeight(480)};

const trackShown = () => Redevu.trackEventLazy(RedevuEvents.MakePhotoShowpage);

/** Takes a profile photo, or shows the one that was picked, and uploads it. */
export const PhotoUpload = ({navigation, route}: PhotoUploadProps) => {
  useDisabledBackButton();
  const {
    onComplete,
    onNextPress,
    photoFromGallery,
    shouldResetOtherPhotos = true,
    shouldSetAsThumbnail = true,
  } = route.params ?? {};
  const [rejected, reject] = useState<MediaPickerResult>();
  const {uploadMedia, updatePhotos} = useUserMediaController();

  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions({
    shouldUpload: false,
    onTakeByCameraPress: () => {
      reject(newest);
      capture.retake();
    },
  });
  const newest = selectedMedia ?? photoFromGallery;
  const picked = newest === rejected ? undefined : newest;
  const capture = usePhotoCapture(picked);

  useFocusEffect(trackShown);

  const retake = () => {
    openAddMediaActionsSheet();
    Redevu.trackEvent(RedevuEvents.MakePhotoClickBack);
  };
  const submit = async () => {
    const isSent = await capture.send(async file => {
      const basename = await uploadMedia({file, shouldCompress: !picked, shouldSetAsThumbnail});
      if (shouldResetOtherPhotos && navigation.isFocused()) {
        updatePhotos([basename]);
      }
    });
    // Who closed the sheet meanwhile may be anywhere by now.
    if (isSent && navigation.isFocused()) {
      if (onNextPress) {
        onNextPress();
      } else {
        onComplete?.(navigation, 'PhotoQuestion');
      }
    }
    capture.endUpload();
  };
  return (
    <PhotoCaptureView capture={capture} size={SIZE}>
      <PhotoCaptureButtons capture={capture} onRetake={retake} onSubmit={submit} />
    </PhotoCaptureView>
  );
};
