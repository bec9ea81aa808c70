import {render} from '@testing-library/react-native';
import {createRef} from 'react';
import {Camera, type CameraHandle, type CameraProps} from '.';

/**
 * The promise stays open, as a recording does until it is stopped.
 */
const mockView = {recordAsync: jest.fn(() => new Promise(() => {})), stopRecording: jest.fn()};
let mockIsMuted: boolean;

/** As on an iPhone, no change between photos and videos is reported. */
jest.mock('expo-camera', () => ({
  CameraView: ({ref, mute}: {ref: {current: object}; mute: boolean}) => {
    require('react').useImperativeHandle(ref, () => {
      mockIsMuted = mute;
      return mockView;
    });
    return null;
  },
}));

const camera = (props: Partial<CameraProps>) => <Camera device={{position: 'back'}} {...props} />;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the microphone is let go when the member changes back to photos', async () => {
  const {rerender} = await render(camera({isVideo: true, hasAudio: true}));
  expect(mockIsMuted).toBe(false);
  await rerender(camera({isVideo: false, hasAudio: true}));
  expect(mockIsMuted).toBe(true);
});

test('a recording that is stopped at once gets time to begin', async () => {
  const ref = createRef<CameraHandle>();
  await render(camera({ref, isVideo: true}));
  ref.current?.startRecording({onRecordingFinished: () => {}, onRecordingError: () => {}});
  ref.current?.stopRecording();

  // The change takes its full 1000 ms and the shortest recording another 500. At 1200 the
  // recording has begun but the stop is still held back; 300 ms later, at 1500, it goes through.
  await jest.advanceTimersByTimeAsync(1200);
  expect(mockView.recordAsync).toHaveBeenCalledWith({codec: 'avc1'});
  expect(mockView.stopRecording).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(300);
  expect(mockView.stopRecording).toHaveBeenCalledTimes(1);
});
