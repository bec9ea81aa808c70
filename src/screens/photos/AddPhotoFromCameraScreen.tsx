/*
 * Leads one main button through the states of `usePhotoCapture`: take, send, loading.
 * `PhotoCaptureView` receives the capture, and this screen adds the buttons and the upload. The
 * screen closes only when `send` resolves to something truthy; otherwise it stays open.
 */
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {halfWidthButton, PhotoCaptureView} from '@/components/media/PhotoCaptureView';
import {closeScreen} from '@/components/modals/closeScreen';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {ScreenState, usePhotoCapture} from '@/hooks/media/usePhotoCapture';
import {useUserMediaController} from '@/hooks/media/useUserMediaController';
import {useFocusEffect, useNavigation} from '@/hooks/navigation';
import {Resources} from '@/resources';

const SIZE = {width: scaleSize(327), height: scaleSizeByHeight(480)};

/**
 * Defined outside the component, so `useFocusEffect` gets the same function on every render.
 */
const trackShown = () => Redevu.trackEventLazy(RedevuEvents.MakePhotoShowpage);

/** Adds a photo to the member's public ones. */
export const AddPhotoFromCameraScreen = () => {
  const {strings} = Resources;
  const navigation = useNavigation();
  const {uploadMedia} = useUserMediaController();
  const capture = usePhotoCapture();
  const {state, isTaking, isDisabled, takePhoto, send, retake} = capture;
  // Both flags compare the same `state`, so at most one of them is true.
  const isReady = state === ScreenState.ReadyToSend;
  const isUploading = state === ScreenState.Uploading;

  useFocusEffect(trackShown);

  const submit = async () => {
    // Sending starts here but is awaited only after the click is recorded, so the event neither
    // waits for the upload nor depends on its success.
    const sending = send(file => uploadMedia({file, shouldCompress: true}));
    Redevu.trackEvent(RedevuEvents.MakePhotoClickNext);
    if (await sending) {
      closeScreen(navigation);
    }
  };

  // The title for taking a photo is the default; the other two states replace it.
  let title = strings['verification-question-button-take-photo'];
  if (isUploading) {
    title = strings['add-photo-from-camera-screen-button-loading'];
  } else if (isReady) {
    title = strings['registration-quiz-next'];
  }
  return (
    <PhotoCaptureView capture={capture} size={SIZE}>
      {isReady && (
        <Button
          type="stroke"
          title={strings['verification-question-button-retake']}
          style={halfWidthButton}
          onPress={() => {
            retake();
            Redevu.trackEvent(RedevuEvents.MakePhotoClickBack);
          }}
        />
      )}
      <Button
        title={title}
        loading={isUploading}
        disabled={isDisabled}
        style={isReady && halfWidthButton}
        titleStyle={isUploading && styles.longTitle}
        onPress={isTaking ? takePhoto : submit}
      />
    </PhotoCaptureView>
  );
};

/**
 * Smaller type, applied only while the loading title shows.
 */
const styles = createStyles({longTitle: {fontSize: scaleSize(14), lineHeight: scaleSize(21)}});
