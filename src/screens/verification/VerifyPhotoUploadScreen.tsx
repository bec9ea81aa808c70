import {PhotoCaptureButtons} from '@/components/media/PhotoCaptureButtons';
import {PhotoCaptureView} from '@/components/media/PhotoCaptureView';
import {scaleSizeByHeight} from '@/core/theme';
import {usePhotoCapture} from '@/hooks/media/usePhotoCapture';
import {useUserMediaController} from '@/hooks/media/useUserMediaController';
import {useFocusEffect, useRouteParams} from '@/hooks/navigation';
import {goToFeed} from '@/navigation/goToFeed';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';

const SIDE = scaleSizeByHeight(231);
const SIZE = {width: SIDE, height: SIDE};

/** Takes the selfie that proves who the member is, and opens what waited for it. */
export const VerifyPhotoUploadScreen = () => {
  const {onSuccess = goToFeed, onComplete} = useRouteParams<'VerifyPhotoUpload'>();
  const {uploadMedia} = useUserMediaController();
  const capture = usePhotoCapture();
  const {send, endUpload, retake} = capture;

  // Not when the application comes back to the foreground: the photo may just be on its way.
  useFocusEffect(retake);

  const submit = async () => {
    const isSent = await send(file =>
      uploadMedia({file, isVerification: true, shouldCompress: true}),
    );
    if (isSent) {
      onSuccess();
      onComplete?.();
      UserVerificationCheckerService.shared().setVerificationBlocked(false);
      endUpload();
    }
  };

  return (
    <PhotoCaptureView capture={capture} size={SIZE} hasExample>
      <PhotoCaptureButtons capture={capture} onRetake={retake} onSubmit={submit} />
    </PhotoCaptureView>
  );
};
