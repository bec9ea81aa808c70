/*
 * Takes a photo, retakes it, sends it and checks that the screen closes. The camera and navigation
 * are mocked, while `usePhotoCapture` is not. The test settles the upload itself, so it can
 * inspect the screen both during and after it.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useEffect, useImperativeHandle} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import type {CameraProps} from '@/platform/camera';
import {ownMedia} from '@/services/ownMedia/ownMedia';
import {prepareContext} from '@/stores/rootContext';
import {AddPhotoFromCameraScreen} from './AddPhotoFromCameraScreen';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with `mock`.
 */
const mockNavigation = {isFocused: () => true, goBack: jest.fn()};

jest.mock('@/platform/appInfo', () => ({appInfo: {isSimulator: false}}));
jest.mock('@/hooks/media/useCameraPermissions', () => ({useCameraPermissions: () => ({})}));
jest.mock('@/hooks/navigation', () => ({
  useNavigation: () => mockNavigation,
  useFocusEffect: () => {},
}));
// The arrow function reads `MockCamera` only on rendering, when the constant below has been set.
jest.mock('@/platform/camera', () => ({Camera: (props: CameraProps) => <MockCamera {...props} />}));

const MockCamera = ({ref, onInitialized}: CameraProps) => {
  useImperativeHandle(ref, () => ({
    takePhoto: async () => ({path: '/a/b.jpg', width: 3, height: 4}),
    startRecording: () => {},
    stopRecording: () => {},
  }));
  // oxlint-disable-next-line react/exhaustive-deps -- a camera starts once.
  useEffect(() => onInitialized?.(), []);
  return null;
};

const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', {name}));
  await act(() => jest.advanceTimersByTimeAsync(300));
};

test('a photo is taken again, sent, and the screen closes', async () => {
  jest.useFakeTimers();
  prepareContext();
  const track = jest.spyOn(Redevu, 'trackEvent').mockImplementation(() => {});
  // The Promise constructor runs its callback at once, so `finish` is already the real resolver
  // when the screen renders.
  let finish = (_name: string) => {};
  const upload = jest
    .spyOn(ownMedia, 'uploadMedia')
    .mockReturnValue(new Promise(resolve => (finish = resolve)));
  render(<AddPhotoFromCameraScreen />);

  await press('Take a Photo');
  await press('Retake');
  await press('Take a Photo');
  await press('Next');
  // Two photos were taken but one is uploaded: the retaken one is dropped. The path '/a/b.jpg' has
  // become a file URI.
  expect(upload.mock.calls).toMatchObject([
    [{file: {uri: 'file:///a/b.jpg'}, shouldCompress: true}],
  ]);
  expect(screen.getByText('Just a minute... Verifying your photo')).toBeOnTheScreen();
  expect(screen.queryByText('Retake')).toBeNull();
  expect(mockNavigation.goBack).not.toHaveBeenCalled();

  await act(async () => finish('name'));
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);
  // The list has no show event because `useFocusEffect` is mocked to do nothing.
  expect(track.mock.calls).toEqual([
    [RedevuEvents.MakePhotoClickBack],
    [RedevuEvents.MakePhotoClickNext],
  ]);
});
