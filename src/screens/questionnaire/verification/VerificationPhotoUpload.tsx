import {Redevu, RedevuEvents} from '@/analytics';
import {PhotoCaptureButtons} from '@/components/media/PhotoCaptureButtons';
import {PhotoCaptureView} from '@/components/media/PhotoCaptureView';
import {scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {usePhotoCapture} from '@/hooks/media/usePhotoCapture';
import {useUserMediaController} from '@/hooks/media/useUserMediaController';
import {useFocusEffect} from '@/hooks/navigation';
import type {QuestionScreenProps} from '../questionScreen';

const SIDE = scaleSizeByHeight(231);
const SIZE = {width: SIDE, height: SIDE};

const trackShown = () => Redevu.trackEventLazy(RedevuEvents.RegistrationSelfieCheckMakeShowpage);

/** Takes the selfie that shows that a real person joins. */
export const VerificationPhotoUpload = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const {uploadMedia} = useUserMediaController();
  const capture = usePhotoCapture();

  useFocusEffect(trackShown);

  const retake = () => {
    capture.retake();
    Redevu.trackEvent(RedevuEvents.RegistrationSelfieCheckClickBack);
  };
  const submit = async () => {
    const isSent = await capture.send(file =>
      uploadMedia({file, isVerification: true, shouldCompress: true}),
    );
    // Who closed the sheet meanwhile may be anywhere by now.
    if (isSent && navigation.isFocused()) {
      route.params?.onComplete?.(navigation, 'VerificationQuestion');
    }
    capture.endUpload();
  };
  return (
    <PhotoCaptureView capture={capture} size={SIZE} canFlip={false} hasExample>
      <PhotoCaptureButtons capture={capture} onRetake={retake} onSubmit={submit} />
    </PhotoCaptureView>
  );
};
