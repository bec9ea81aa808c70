import {act, renderHook} from '@testing-library/react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {ScreenState, usePhotoCapture} from './usePhotoCapture';

jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));
jest.mock('./useCameraPermissions', () => ({useCameraPermissions: () => ({})}));
jest.mock('@/platform/appInfo', () => ({appInfo: {isSimulator: false}}));

const PHOTO = {path: '/a/b.jpg', width: 3, height: 4};
const FILE = {uri: 'file:///a/b.jpg', name: 'b.jpg', mediatype: 'image/*', width: 3, height: 4};

beforeAll(() => {
  prepareContext();
  context.identity.store.setState({id: '7'});
});

/** A screen whose camera is ready and gives what `takePhoto` says. */
const openCamera = (takePhoto: () => Promise<typeof PHOTO>) => {
  const {result} = renderHook(() => usePhotoCapture());
  expect(result.current.isDisabled).toBe(true);
  result.current.camera.ref.current = {
    takePhoto,
    startRecording: jest.fn(),
    stopRecording: jest.fn(),
  };
  act(() => result.current.camera.onInitialized());
  return result;
};

test('after a failed capture the photo can be taken again', async () => {
  const takePhoto = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValueOnce(PHOTO);
  const capture = openCamera(takePhoto);
  await act(() => capture.current.takePhoto());
  expect(capture.current).toMatchObject({state: ScreenState.TakePhoto, isDisabled: false});
  await act(() => capture.current.takePhoto());
  expect(capture.current).toMatchObject({state: ScreenState.ReadyToSend, photo: FILE});
  act(() => capture.current.retake());
  expect(capture.current).toMatchObject({state: ScreenState.TakePhoto, isDisabled: false});
});

test('a photo that could not be sent stays, and can be sent again', async () => {
  const capture = openCamera(async () => PHOTO);
  await act(() => capture.current.takePhoto());
  const upload = jest.fn().mockRejectedValueOnce(new Error()).mockResolvedValue('name');
  expect(await act(() => capture.current.send(upload))).toBe(false);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
  expect(capture.current).toMatchObject({state: ScreenState.ReadyToSend, photo: FILE});

  expect(await act(() => capture.current.send(upload))).toBe(true);
  expect(upload).toHaveBeenLastCalledWith(FILE);
  expect(capture.current).toMatchObject({state: ScreenState.Uploading, isDisabled: true});
});

test('the next member hears nothing of an upload of the one before', async () => {
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  const capture = openCamera(async () => PHOTO);
  await act(() => capture.current.takePhoto());
  const upload = async () => {
    context.identity.store.setState({id: '8'});
    throw new Error('The member has left');
  };
  expect(await act(() => capture.current.send(upload))).toBe(false);
  expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();
});
