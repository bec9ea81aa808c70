/*
 * Follows the sound through three stages of one rendered hook: a picked video, a retake and a
 * silent recording. Each stage builds on the last, since the sound switched on for the picked
 * video is still the stored choice when the camera returns.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {Shot} from './shot';
import type {CameraAnalytics} from './useAnalytics';
import {useShotSettings} from './useShotSettings';

const picked = {isVideo: true, isGallery: true} as Shot;
const recorded = {isVideo: true, isGallery: false} as Shot;

test('a video that was recorded without the microphone has no sound', () => {
  const analytics = {trackSound: () => {}} as unknown as CameraAnalytics;
  const askForMicrophone = jest.fn();
  const common = {isVideoMode: true, analytics, askForMicrophone};
  type State = {shot?: Shot; hasMicrophonePermission: boolean};
  const {result, rerender} = renderHook((state: State) => useShotSettings({...common, ...state}), {
    initialProps: {shot: picked, hasMicrophonePermission: false},
  });
  act(() => result.current.toggleSound());
  expect(result.current.soundOn).toBe(true);

  // A retake leads to the camera, and nobody has asked for the microphone.
  rerender({hasMicrophonePermission: false});
  // The choice is still true, but with neither a shot nor the permission it has no effect.
  expect(result.current.soundOn).toBe(false);
  act(() => result.current.noteRecording());
  rerender({shot: recorded, hasMicrophonePermission: true});
  // The permission has come since, yet noteRecording had already fixed the choice at false.
  expect(result.current.soundOn).toBe(false);
  act(() => result.current.toggleSound());
  expect([result.current.soundOn, askForMicrophone.mock.calls]).toEqual([false, []]);
});
