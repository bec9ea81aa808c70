/*
 * Turns the state of a capture into one or two buttons for the row under the camera. The main
 * button stays in place throughout and changes its title, width and action; the retake button
 * joins it once the camera state is left.
 */
import {Button} from '@/components/buttons';
import {type PhotoCapture, ScreenState} from '@/hooks/media/usePhotoCapture';
import {Resources} from '@/resources';
import {ButtonWithUploadingProgress} from './ButtonWithUploadingProgress';
import {halfWidthButton} from './PhotoCaptureView';

type PhotoCaptureButtonsProps = {
  capture: PhotoCapture;
  onRetake: () => void;
  onSubmit: () => void;
};

/** Takes the photo; once it is there, sends it or asks for another one. */
export const PhotoCaptureButtons = ({
  capture: {state, isTaking, isDisabled, takePhoto},
  onRetake,
  onSubmit,
}: PhotoCaptureButtonsProps) => {
  const {strings} = Resources;
  const isUploading = state === ScreenState.Uploading;
  // Uploading counts as taken too, so both buttons keep their places during an upload. The press
  // below goes by `isTaking` instead, which has to agree with this.
  const isPhotoTaken = state !== ScreenState.TakePhoto;
  return (
    <>
      {isPhotoTaken && (
        <Button
          type="stroke"
          title={strings['verification-question-button-retake']}
          disabled={isUploading}
          style={halfWidthButton}
          onPress={onRetake}
        />
      )}
      <ButtonWithUploadingProgress
        title={
          isPhotoTaken
            ? strings['registration-quiz-next']
            : strings['verification-question-button-take-photo']
        }
        isUploading={isUploading}
        disabled={isDisabled}
        style={isPhotoTaken && halfWidthButton}
        onPress={isTaking ? takePhoto : onSubmit}
      />
    </>
  );
};
