/*
 * Keeps the choices that go with a shot: sound, loop and the time until it disappears. Stored
 * settings are read for the first render; after that sound and loop changes go to local state and
 * to storage alike. The effective sound also depends on the microphone permission and on whether
 * there is a shot, and when sound or loop changes the player restarts. noteRecording has to be
 * called as a recording starts, so that a silent one cannot be given sound afterwards.
 */
import {useRef, useState} from 'react';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useOnChange} from '@/hooks/useOnChange';
import type {VideoPlayerHandle} from '@/platform/videoPlayer';
import {
  type DisappearTime,
  disappearTimeOf,
  readCameraSettings,
  storeCameraSetting,
  timeSettingOf,
} from './cameraSettings';
import type {Shot} from './shot';
import type {CameraAnalytics} from './useAnalytics';

type Camera = {
  shot?: Shot;
  isVideoMode: boolean;
  hasMicrophonePermission: boolean;
  askForMicrophone: (onAnswer: (isGranted: boolean) => void) => void;
  analytics: CameraAnalytics;
};

/** How long the shot will stay, and how a video will play. */
export const useShotSettings = (camera: Camera) => {
  const {shot, isVideoMode, hasMicrophonePermission, askForMicrophone, analytics} = camera;
  const [settings, setSettings] = useState(readCameraSettings);
  const [chosenSound, setSound] = useState<boolean>();
  const [wasRecordedSilently, setRecordedSilently] = useState(false);
  // Any choice made here wins, even false. Before that, sound needs the permission and counts as
  // on unless false was stored.
  const wantsSound = chosenSound ?? (hasMicrophonePermission && settings.soundOn !== false);
  // A video that is still to be recorded needs the microphone; a retake may lead here without it.
  const soundOn = wantsSound && (hasMicrophonePermission || shot !== undefined);
  const loopOn = Boolean(settings.loopOn);

  const videoRef = useRef<VideoPlayerHandle>(null);
  useOnChange(soundOn, () => videoRef.current?.restart());
  useOnChange(loopOn, () => videoRef.current?.restart());

  const flipSound = () => {
    // Negates the effective sound, not the raw choice: a choice of true that is masked for lack of
    // permission becomes true again, not false.
    setSound(!soundOn);
    storeCameraSetting('soundOn', !soundOn);
    analytics.trackSound(!soundOn);
    triggerHapticFeedback();
  };

  return {
    videoRef,
    soundOn,
    loopOn,
    selectedTime: disappearTimeOf(settings, isVideoMode),
    setSound,
    noteRecording: () => {
      setSound(soundOn);
      setRecordedSilently(!soundOn);
    },
    toggleSound: () => {
      // A picked video needs no microphone to be heard. Otherwise the permission comes first, and
      // a shot recorded silently ignores the press.
      if (shot?.isGallery) {
        flipSound();
      } else if (!(shot && wasRecordedSilently)) {
        askForMicrophone(isGranted => isGranted && flipSound());
      }
    },
    toggleLoop: () => {
      setSettings(before => ({...before, loopOn: !loopOn}));
      storeCameraSetting('loopOn', !loopOn);
      analytics.trackLoop(!loopOn);
      triggerHapticFeedback();
    },
    /** The picker stores the time itself. */
    onDisappearApplyPress: (time: DisappearTime) => {
      setSettings(before => ({...before, [timeSettingOf(isVideoMode)]: time}));
      analytics.trackDisappearApply(time);
    },
  };
};
