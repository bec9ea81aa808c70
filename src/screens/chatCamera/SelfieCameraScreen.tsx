/*
 * Lays out the chat's camera and decides which controls show at each stage. The state and the
 * handlers come from useButtonsActions; this component adds only whether the camera has started,
 * and derives the rest on each render. Before a shot there are the shutter, the mode swipe and the
 * clock of a video. Once there is a shot, its preview covers the camera, and the lower row offers
 * to retake or send it. A downward drag around it all closes the screen.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {appConfig} from '@/core/config';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import type {ScreenProps} from '@/navigation/types';
import {Camera} from '@/platform/camera';
import {bottomSpace, captureButtonSize, previewRadius, topOffset} from './cameraLayout';
import {ActionButtons} from './controls/ActionButtons';
import {CaptureButton} from './controls/CaptureButton';
import {RecordingDuration} from './controls/RecordingDuration';
import {SelfieCameraHeader} from './controls/SelfieCameraHeader';
import {SettingsButtons} from './controls/SettingsButtons';
import {ScreenState} from './ScreenState';
import {ShotPreview} from './ShotPreview';
import {useButtonsActions} from './useButtonsActions';

/**
 * How far a finger must move before the mode changes. In photo mode the swipe starts at -50, so
 * only a drag to the left counts; in video mode it starts at 50, a drag to the right. Moving more
 * than 50 up or down first makes it fail, which leaves vertical drags to the closing gesture. A
 * swipe that is cancelled does not toggle.
 */
const SWIPE = 50;

/** The chat's camera: takes or picks one photo or video, shows it, and hands it to the chat. */
export const SelfieCameraScreen = ({route: {params}}: ScreenProps<'SelfieCamera'>) => {
  // The defaults stand in for params that are left out: an ordinary member's camera with all its
  // controls.
  const {name = '', isAIUser = false, selfieOnlyMode = false} = params;
  // The refs are taken out for the Camera and the VideoPlayer; the other values are read from
  // `camera`.
  const {cameraRef, videoRef, ...camera} = useButtonsActions(params);
  const {screenState, shot, cameraDevice, isRecording, isLoadingFromGallery} = camera;
  // Turned on by the Camera's onInitialized. Until then the shutter is disabled, and so is Send,
  // except on a simulator.
  const [isCameraReady, setCameraReady] = useState(false);

  // False again once the state moves on to ReadyToSend, even if the shot is a video. That is why
  // the settings, which stay on screen beside a shot, are given camera.isVideoMode and not this.
  const takesVideo = screenState === ScreenState.TakeVideo;
  // Guards the shutter, the clock and the mode swipe, so that none of them can act while a shot is
  // shown or a picked file is loading.
  const isTaking = !shot && !isLoadingFromGallery;
  // A file still loading from the gallery counts as ready, which gives the header its cross early.
  // The lower row is not affected, as it is left out during loading.
  const isReadyToSend = screenState === ScreenState.ReadyToSend || isLoadingFromGallery;
  const isUploading = screenState === ScreenState.Uploading;
  // On a simulator this is false whatever the rest says, so a missing camera does not block
  // sending. Elsewhere one reason is enough: with a device that has started, an upload alone makes
  // it true.
  const isSendDisabled =
    !appConfig.isSimulator &&
    (!cameraDevice || !isCameraReady || isUploading || camera.buttonDisabled);

  // "Video" lies to the right of "Photo".
  const modeSwipe = Gesture.Pan()
    .enabled(isTaking && !isRecording && !isAIUser)
    .activeOffsetX(takesVideo ? SWIPE : -SWIPE)
    .failOffsetY([-SWIPE, SWIPE])
    .runOnJS(true)
    .onEnd((_, isReleased) => isReleased && camera.toggleMode());

  // The inner View is kept from being flattened by `collapsable={false}`, because the gesture
  // detector needs a native view to attach to. The Camera's condition does not look at the shot:
  // the preview is drawn over it, later in the tree, so a retake need not mount it anew.
  return (
    <ClosingDrag isDownOnly onClose={camera.onClose} style={styles.screen}>
      <GestureDetector gesture={modeSwipe}>
        <View testID="chat-camera" collapsable={false} style={styles.screen}>
          <SelfieCameraHeader name={name} isReadyToSend={isReadyToSend} onClose={camera.onClose} />
          <View style={styles.preview}>
            {camera.screenLoaded && cameraDevice && (
              <Camera
                ref={cameraRef}
                device={cameraDevice}
                isVideo={takesVideo}
                hasAudio={camera.recordsAudio}
                onInitialized={() => setCameraReady(true)}
                style={StyleSheet.absoluteFill}
              />
            )}
            {isTaking && takesVideo && (
              <RecordingDuration isRecording={isRecording} style={styles.duration} />
            )}
            {isTaking && (
              <CaptureButton
                isVideoMode={takesVideo}
                isRecording={isRecording}
                isEnabled={isCameraReady}
                onCapturePress={camera.onCapturePress}
                onRecordPress={camera.onRecordPress}
                style={styles.shutter}
              />
            )}
            {shot && (
              <ShotPreview
                shot={shot}
                videoRef={videoRef}
                loopOn={camera.loopOn}
                soundOn={camera.soundOn}
              />
            )}
            {isLoadingFromGallery && <ActivityIndicatorLottie size="large" style={styles.veil} />}
          </View>
          {!selfieOnlyMode && !isAIUser && !isRecording && (
            <SettingsButtons
              name={name}
              selectedTime={camera.selectedTime}
              isVideoMode={camera.isVideoMode}
              soundOn={camera.soundOn}
              loopOn={camera.loopOn}
              toggleSound={camera.toggleSound}
              toggleLoop={camera.toggleLoop}
              onDisappearPress={camera.onDisappearPress}
              onApplyPress={camera.onDisappearApplyPress}
              style={styles.settings}
            />
          )}
          {!isLoadingFromGallery && (
            <ActionButtons
              selfieOnlyMode={selfieOnlyMode}
              isReadyToSend={isReadyToSend}
              isUploading={isUploading}
              isSendDisabled={isSendDisabled}
              isVideoMode={takesVideo}
              isAIUser={isAIUser}
              isRecording={isRecording}
              toggleMode={camera.toggleMode}
              onWithdraw={camera.withdrawShot}
              onRetakePress={camera.onRetakePress}
              onSendPress={camera.onSendPress}
              onFlipCameraPress={camera.onFlipPress}
              onGalleryPress={camera.onGalleryPress}
              style={styles.actions}
            />
          )}
        </View>
      </GestureDetector>
    </ClosingDrag>
  );
};

/**
 * Shared by the shutter and the clock above it. At a scale of 1 the clock's bottom is 11 + 83 + 10
 * = 104, ten above the shutter's upper edge; a change of the button's size moves it along.
 */
const SHUTTER_BOTTOM = scaleSize(11);

/**
 * The preview clips its children to the rounded corners. The settings and the actions lie outside
 * it, so their offsets count from the screen's edges and have to include topOffset and bottomInset
 * themselves.
 */
const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$black'},
  preview: {
    flex: 1,
    marginTop: topOffset,
    marginBottom: bottomSpace,
    alignItems: 'center',
    borderRadius: previewRadius,
    overflow: 'hidden',
  },
  shutter: {position: 'absolute', bottom: SHUTTER_BOTTOM},
  duration: {position: 'absolute', bottom: SHUTTER_BOTTOM + captureButtonSize + scaleSize(10)},
  veil: {position: 'absolute', inset: 0, backgroundColor: '$white5'},
  settings: {position: 'absolute', top: topOffset + scaleSize(67), right: scaleSize(20)},
  actions: {position: 'absolute', left: 0, right: 0, bottom: bottomInset + scaleSize(15)},
});
