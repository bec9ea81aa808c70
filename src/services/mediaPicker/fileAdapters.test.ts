/*
 * Checks how camera and picker results become file descriptions for uploads and chats, with the
 * image resizer mocked.
 */
import {imageResizer} from '@/platform/imageResizer';
import {
  cameraResponseToFileAdapter,
  cameraVideoFileAdapter,
  compressedCameraResponseAdapter,
  mediaPickerResultToFileAdapter,
} from './fileAdapters';

jest.mock('@/platform/imageResizer', () => ({imageResizer: {resize: jest.fn()}}));

const resize = jest.mocked(imageResizer.resize);

test('files that are to be uploaded', () => {
  const size = {width: 3, height: 4};
  const file = {name: 'b.jpg', uri: 'file:///a/b.jpg', mediatype: 'image/*', ...size};
  expect(cameraResponseToFileAdapter({path: '/a/b.jpg', ...size})).toEqual(file);
  // A path that already carries the scheme must not get it twice, so both forms give the same
  // file.
  expect(cameraResponseToFileAdapter({path: 'file:///a/b.jpg', ...size})).toEqual(file);
  // Missing dimensions become 0, and the name is taken from the end of the URI.
  expect(mediaPickerResultToFileAdapter({uri: 'file:///a/b.jpg'})).toEqual({
    ...file,
    width: 0,
    height: 0,
  });
});

test('photos and videos that are to be sent in a chat', async () => {
  const photo = {path: '/a/b.png', width: 3000, height: 4000};
  // The result describes the resized copy, and its type follows the copy's extension in lower
  // case, not that of the original PNG.
  resize.mockResolvedValueOnce({uri: 'file:///c.JPG', name: 'c.JPG', width: 960, height: 1280});
  expect(await compressedCameraResponseAdapter(photo)).toEqual({
    uri: 'file:///c.JPG',
    name: 'c.JPG',
    width: 960,
    height: 1280,
    mediaType: 'photo',
    type: 'image/jpg',
  });
  // When resizing fails the original photo is sent instead, with its own size and type.
  resize.mockRejectedValueOnce(new Error());
  expect(await compressedCameraResponseAdapter(photo)).toMatchObject({
    uri: 'file:///a/b.png',
    width: 3000,
    type: 'image/png',
  });
  expect(cameraVideoFileAdapter({path: '/a/b.MOV', duration: 3})).toEqual({
    path: '/a/b.MOV',
    duration: 3,
    uri: 'file:///a/b.MOV',
    mediaType: 'video',
    type: 'video/mov',
  });
});
