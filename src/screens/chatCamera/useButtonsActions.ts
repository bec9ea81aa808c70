/*
 * Joins the camera, the gallery, the safe-mode check, the shot's settings and the sending into the
 * state and handlers of one screen. The shot is derived on each render from the picked medium, the
 * video file or the photo file, in that order; while there is none, takesVideo decides the mode.
 * On Send, the shot is claimed with handOver.begin, turned into a draft by prepareShot, and
 * checked once more before sendMedia gets it. Retaking, or keeping safe mode on, goes through
 * discard, which withdraws the shot and empties all three sources.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {appConfig} from '@/core/config';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useCamera} from '@/hooks/media/useCamera';
import {useImagePicker} from '@/hooks/media/useImagePicker';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useOnChange} from '@/hooks/useOnChange';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ParamsOf} from '@/navigation/types';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {useSendMessageActions} from '../chat/send/useSendMessageActions';
import {ScreenState} from './ScreenState';
import {prepareShot, shotOf} from './shot';
import {useAnalytics} from './useAnalytics';
import {useHandOver} from './useHandOver';
import {useShotSettings} from './useShotSettings';
import {useVideoSafeMode} from './useVideoSafeMode';

/** The screen slides in first; a camera that starts meanwhile makes it stutter. */
const ENTRANCE = 300;

/** What the chat's camera holds, and what its presses do. */
export const useButtonsActions = (params: ParamsOf<'SelfieCamera'>) => {
  const {userId, name = '', isAIUser = false, isLastFreeMessage, shouldOpenGallery} = params;
  const {front = true, selfieOnlyMode = false, onSentCallback, onCancelSendCallback} = params;
  const screen = useScreenEnd();
  const {cameraRef, ...camera} = useCamera({front});
  const gallery = useImagePicker({mediaType: isAIUser ? 'photo' : 'mixed'});
  const {sendMedia, sendText} = useSendMessageActions({userId, name, isLastFreeMessage, isAIUser});
  const {isSafeModeOn, checkSafeModeForVideo} = useVideoSafeMode({userId, name, sendText});
  const [screenLoaded, setScreenLoaded] = useState(false);
  const [takesVideo, setTakesVideo] = useState(false);
  const [buttonDisabled, setButtonDisabled] = useState(false);

  const shot = shotOf({
    picked: gallery.selectedMedia,
    video: camera.videoFile,
    photo: camera.photoFile,
  });
  // An existing shot outranks takesVideo: a video picked while the camera is set to photos makes
  // this true, and with it the settings and the tracking are those of a video.
  const isVideoMode = shot ? shot.isVideo : takesVideo;
  const isGallery = Boolean(shot?.isGallery);
  const handOver = useHandOver(shot, screen.isOpen);
  const analytics = useAnalytics({userId, selfieOnlyMode, front, isGallery, isVideoMode});

  // An answer that comes after the screen has closed is dropped, so it changes neither the sound
  // nor the mode.
  const askForMicrophone = (onAnswer: (isGranted: boolean) => void) =>
    camera.checkMicrophonePermissions(
      isGranted => screen.isOpen() && onAnswer(isGranted),
      analytics.trackMicrophoneRequestPopupShown,
      analytics.trackMicrophoneRequestPopupClickNext,
    );
  const {setSound, noteRecording, ...settings} = useShotSettings({
    shot,
    isVideoMode,
    hasMicrophonePermission: camera.hasMicrophonePermission,
    askForMicrophone,
    analytics,
  });

  const switchMode = (toVideo: boolean) => {
    withLayoutAnimation(setTakesVideo)(toVideo);
    triggerHapticFeedback();
  };
  // A refused microphone does not bar video mode, it only turns the sound off. With safe mode on,
  // the mode changes once the check reports that it was switched off.
  const enterVideoMode = (hasMicrophone: boolean) => {
    setSound(hasMicrophone);
    if (isSafeModeOn()) {
      checkSafeModeForVideo({onSwitchedOff: () => switchMode(true)});
    } else {
      switchMode(true);
    }
  };

  const discard = (toVideo: boolean) => {
    // A send that still waits for prepareShot holds the same uri, so its next isWanted is false
    // and nothing goes out.
    handOver.withdraw();
    gallery.setSelectedMedia(undefined);
    camera.setPhotoFile(null);
    camera.setVideoFile(null);
    withLayoutAnimation(setTakesVideo)(toVideo);
  };
  // If safe mode is switched off instead, the video stays and waits for another press on Send.
  const holdVideoBack = () => checkSafeModeForVideo({onKeptOn: () => discard(false)});

  const onCapturePress = async () => {
    if (buttonDisabled) {
      return;
    }
    analytics.trackCapture();
    setButtonDisabled(true);
    await camera.takePhoto(() => {
      triggerHapticFeedback();
      animateNextLayout();
    });
    setButtonDisabled(false);
  };

  const onRecordPress = () => {
    analytics.trackCapture();
    if (camera.isRecording) {
      camera.stopRecording();
    } else {
      // Fixes the sound choice for the take that starts here, so a permission granted later does
      // not alter it.
      noteRecording();
      camera.startRecording();
    }
  };

  const onGalleryPress = () =>
    gallery.pickFromGallery({
      trackOpen: analytics.trackGalleryOpen,
      trackClose: analytics.trackGalleryClose,
    });

  const onSendPress = async () => {
    if (!shot || !handOver.isWanted()) {
      return;
    }
    // On a simulator a shot from its camera is not sent; the screen closes with the cancel
    // callback. A picked file goes on as usual.
    if (appConfig.isSimulator && !shot.isGallery) {
      screen.close(onCancelSendCallback);
      return;
    }
    // Comes before begin, so a video that is held back is not marked as uploading and Send still
    // works for it later.
    if (shot.isVideo && isSafeModeOn()) {
      holdVideoBack();
      return;
    }
    if (!handOver.begin()) {
      return;
    }
    const draft = await prepareShot(shot, {isLoop: settings.loopOn, hasSound: settings.soundOn});
    // The screen may have closed or the shot been withdrawn while the draft was made.
    if (!handOver.isWanted()) {
      return;
    }
    // Selfie-only mode and chats with an AI user send null, which keeps the medium in the chat,
    // whatever time is selected.
    const deleteAfter = selfieOnlyMode || isAIUser ? null : settings.selectedTime;
    sendMedia({
      ...draft,
      safeModeEnabled: isSafeModeOn(),
      isSelfie: selfieOnlyMode,
      isFromCamera: !selfieOnlyMode && !shot.isGallery,
      deleteAfter,
      onSentCallback: () => {
        onSentCallback?.();
        screen.close();
      },
      onCancelSendCallback: () => {
        onCancelSendCallback?.();
        // Forgets the running uri; otherwise begin would refuse the same shot as a second press.
        handOver.stop();
      },
    });
    analytics.trackSend(deleteAfter);
  };

  // Emptying the selection in discard is a change too, hence the test for a gallery shot. A picked
  // video meets the safe-mode check here already, before any press on Send.
  useOnChange(gallery.selectedMedia, () => {
    if (!shot?.isGallery) {
      return;
    }
    if (camera.isRecording) {
      camera.stopRecording();
    }
    analytics.trackShowPage();
    if (shot.isVideo && isSafeModeOn()) {
      holdVideoBack();
    }
  });

  const begin = useEffectEvent(() => shouldOpenGallery && onGalleryPress());
  useEffect(() => {
    begin();
  }, []);

  const isFocused = useIsFocused();
  const show = useEffectEvent(() => {
    setScreenLoaded(true);
    analytics.trackShowPage();
  });
  // A change of focus, mode or source starts the wait again, so two switches within 300 ms count
  // as one page view. screenLoaded is not set back to false, so later rounds only track.
  useEffect(() => {
    const timer = isFocused ? setTimeout(() => show(), ENTRANCE) : undefined;
    return () => clearTimeout(timer);
  }, [isFocused, isVideoMode, isGallery]);

  const shotState = handOver.isUploading ? ScreenState.Uploading : ScreenState.ReadyToSend;
  const cameraState = takesVideo ? ScreenState.TakeVideo : ScreenState.TakePhoto;
  return {
    ...settings,
    cameraRef,
    cameraDevice: camera.cameraDevice,
    isRecording: camera.isRecording,
    recordsAudio: settings.soundOn && camera.hasMicrophonePermission,
    isLoadingFromGallery: gallery.isLoading,
    screenLoaded,
    screenState: shot ? shotState : cameraState,
    shot,
    isVideoMode,
    buttonDisabled,
    onCapturePress,
    onRecordPress,
    onGalleryPress,
    onSendPress,
    onDisappearPress: analytics.trackDisappear,
    withdrawShot: handOver.withdraw,
    // Only the way into video asks for the microphone; going back to photos switches at once.
    toggleMode: () => (takesVideo ? switchMode(false) : askForMicrophone(enterVideoMode)),
    onFlipPress: () => {
      camera.flipCamera();
      // camera still holds this render's device, from before the flip, so the opposite position is
      // reported: 'front' gives 'back'.
      analytics.trackFlipCamera(camera.cameraDevice?.position === 'front' ? 'back' : 'front');
    },
    onRetakePress: () => {
      // After a picked video the camera comes back in video mode, even if it was set to photos
      // before.
      discard(isVideoMode);
      analytics.trackRetake();
    },
    onClose: () =>
      screen.close(() => {
        onCancelSendCallback?.();
        analytics.trackClose();
      }),
  };
};
