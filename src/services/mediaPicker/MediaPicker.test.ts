/*
 * Drives MediaPicker with the platform modules mocked, so each test decides what the camera, the
 * library, the permissions and the member's taps answer. `pick` turns one pick into a promise, and
 * alerts are answered by pressing the button of the last one shown. The tests cover the lock on
 * simultaneous picks, the choices offered, the size limit, permissions, failures and the derived
 * file type.
 */
import {showActionSheet, showAlert} from '@/platform/dialogs';
import {imagePicker, type PickerResponse} from '@/platform/imagePicker';
import {permissions} from '@/platform/permissions';
import {MediaPicker} from './MediaPicker';

jest.mock('@/platform/device', () => ({isAndroid: true, isIOS: false}));
jest.mock('@/platform/dialogs', () => ({showAlert: jest.fn(), showActionSheet: jest.fn()}));
jest.mock('@/platform/imagePicker', () => ({
  imagePicker: {launchCamera: jest.fn(), launchImageLibrary: jest.fn()},
}));
jest.mock('@/platform/permissions', () => ({permissions: {check: jest.fn(), request: jest.fn()}}));
jest.mock('@/platform/systemSettings', () => ({openSystemSettings: jest.fn()}));

const camera = jest.mocked(imagePicker.launchCamera);
const library = jest.mocked(imagePicker.launchImageLibrary);
const sheet = jest.mocked(showActionSheet);
const alert = jest.mocked(showAlert);
const check = jest.mocked(permissions.check);
const request = jest.mocked(permissions.request);

const MEGABYTE = 1024 * 1024;

/**
 * Changes the mocked module in place, so the code under test sees the other system at its next
 * read of the flags.
 */
const playPhone = (system: 'android' | 'ios') =>
  Object.assign(jest.requireMock('@/platform/device'), {
    isAndroid: system === 'android',
    isIOS: system === 'ios',
  });

const photo = (changes = {}): PickerResponse => ({
  assets: [{uri: 'file:///a/b.jpg', type: 'image/jpeg', width: 3, height: 4, ...changes}],
});

type PickOptions = Parameters<MediaPicker['pickMedia']>[0];

/** What a pick ends with: its value, "canceled", or the text of its failure. */
const pick = (options?: PickOptions) =>
  new Promise<unknown>(resolve => {
    MediaPicker.shared()
      .pickMedia(options)
      .subscribe({
        // Cancellation arrives as a value of the stream, while a real failure arrives as its
        // error; wrapping the latter in `failed` keeps the two apart.
        next: ({value, error}) => resolve(value ?? error),
        error: text => resolve({failed: text}),
      });
  });

const pressInAlert = (text: string) =>
  alert.mock.lastCall?.[2]?.find(button => button.text === text)?.onPress?.();

/**
 * A zero timer fires after the pending promise callbacks, by which time the mocked picker has
 * answered and any alert is up.
 */
const settled = () => new Promise(resolve => setTimeout(resolve, 0));

beforeEach(() => {
  // This forgets recorded calls but not configured answers, so the usual answers are set again
  // below.
  jest.clearAllMocks();
  playPhone('android');
  check.mockResolvedValue({camera: 'granted', 'photo-library': 'granted'});
  request.mockResolvedValue({});
  library.mockResolvedValue(photo());
  camera.mockResolvedValue(photo());
});

test('a second pick is canceled at once; the first one still ends', async () => {
  // Subscribing happens at once inside the promise, so the lock is already taken when the next
  // pick begins.
  const first = pick({mode: 'device'});
  expect(await pick({mode: 'device'})).toBe('canceled');
  expect(await first).toMatchObject({uri: 'file:///a/b.jpg', name: 'b.jpg', isFromCamera: false});
  expect(library).toHaveBeenCalledTimes(1);
});

test.each([
  {
    system: 'android' as const,
    mediaType: 'any' as const,
    entries: [
      'Take Photo',
      'Take Video',
      'Choose Photo from Gallery',
      'Choose Video from Gallery',
      'Cancel',
    ],
  },
  {
    system: 'ios' as const,
    mediaType: 'any' as const,
    entries: ['Take media', 'Choose from Gallery', 'Cancel'],
  },
  {
    system: 'ios' as const,
    mediaType: 'photo' as const,
    entries: ['Take Photo', 'Choose Photo from Gallery', 'Cancel'],
  },
])('the choices for $mediaType on $system', async ({system, mediaType, entries}) => {
  playPhone(system);
  // Plays a member who taps the cancel entry, which also ends the pick and frees the lock for the
  // next case.
  sheet.mockImplementationOnce(({cancelIndex}, choose) => choose(cancelIndex));
  expect(await pick({mediaType})).toBe('canceled');
  expect(sheet.mock.lastCall?.[0].options).toEqual(entries);
});

test('a file above 100 MB is refused, and another can be picked', async () => {
  // Exactly 100 MB still passes; one byte more brings up the question.
  library.mockResolvedValueOnce(photo({fileSize: 100 * MEGABYTE}));
  expect(await pick({mode: 'device'})).toMatchObject({name: 'b.jpg'});

  library.mockResolvedValueOnce(photo({fileSize: 100 * MEGABYTE + 1}));
  // Not awaited yet: this pick ends only once the alert is answered.
  const second = pick({mode: 'device'});
  await settled();
  expect(alert.mock.lastCall).toMatchObject([
    'Media is too large',
    'Would you like to select a smaller media (up to 100 MB)?',
    [{text: 'OK'}, {text: 'Cancel'}],
    {cancelable: false},
  ]);
  // OK opens the library again, and this file is too large as well, so a second alert appears.
  // Cancel there ends the pick with the alert's title as its failure.
  library.mockResolvedValueOnce(photo({fileSize: 200 * MEGABYTE}));
  pressInAlert('OK');
  await settled();
  pressInAlert('Cancel');
  expect(await second).toEqual({failed: 'Media is too large'});
});

test.each([
  {system: 'android' as const, asked: ['camera', 'storage-read']},
  {system: 'ios' as const, asked: ['camera', 'microphone']},
])('a video needs $asked on $system; only the camera decides', async ({system, asked}) => {
  playPhone(system);
  // No permission is held yet, so the picker has to request them.
  check.mockResolvedValue({});
  // The denied storage, and on iOS the missing answer for the microphone, do not stop the video.
  request.mockResolvedValueOnce({camera: 'granted', 'storage-read': 'denied'});
  const video = {mode: 'new', mediaType: 'video'} as const;
  expect(await pick(video)).toMatchObject({mediaType: 'video', isFromCamera: true});
  expect(request).toHaveBeenCalledWith(asked);

  // A refused camera fails the pick and also offers the way to the settings.
  request.mockResolvedValueOnce({camera: 'denied'});
  expect(await pick(video)).toEqual({failed: 'The camera permission is denied.'});
  expect(alert.mock.lastCall).toMatchObject([
    'Please, allow the application to access camera.',
    undefined,
    [{text: 'Open Settings'}, {text: 'Cancel'}],
    {cancelable: false},
  ]);
});

test('a picker that fails does not hold up the next pick', async () => {
  library.mockRejectedValueOnce(new Error('No library'));
  expect(await pick({mode: 'device'})).toEqual({failed: 'No library'});
  // The rejection is not an Error and has no message, so the fallback text is used.
  check.mockRejectedValueOnce(undefined);
  expect(await pick({mode: 'new'})).toEqual({failed: 'Permissions error.'});
  library.mockResolvedValueOnce({assets: [{}]});
  expect(await pick({mode: 'device'})).toEqual({failed: 'Uri not set'});
  // Succeeds only if each of the failures above has released the lock.
  expect(await pick({mode: 'device'})).toMatchObject({name: 'b.jpg'});
});

// Without a type from the picker it is built from the extension in lower case, or `*` when the
// name has none. With "any" the asset's own type decides between photo and video.
test.each([
  {asset: {fileName: 'clip.MP4'}, mediaType: 'video', type: 'video/mp4'},
  {asset: {fileName: 'photo'}, mediaType: 'photo', type: 'image/*'},
  {asset: {type: 'video/mp4'}, mediaType: 'any', type: 'video/mp4', picked: 'video'},
] as const)('$asset picked as $mediaType is $type', async ({asset, mediaType, type, ...rest}) => {
  library.mockResolvedValueOnce(photo({type: undefined, ...asset}));
  const picked = 'picked' in rest ? rest.picked : mediaType;
  expect(await pick({mode: 'device', mediaType})).toMatchObject({type, mediaType: picked});
});
