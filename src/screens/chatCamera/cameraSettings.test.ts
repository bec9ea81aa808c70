/*
 * Checks how the time for videos falls back on the one for photos, and that settings outlast a
 * restart. The first test needs no storage; the second goes through the real reading and writing
 * functions.
 */
import {initializePersistence} from '@/core/persistence';
import {disappearTimeOf, readCameraSettings, storeCameraSetting} from './cameraSettings';

test.each([
  {when: 'nothing was chosen', settings: {}, photo: null, video: null},
  {when: 'only photos have a time', settings: {photoTime: 5000}, photo: 5000, video: 0},
  {when: 'only photos show once', settings: {photoTime: 0}, photo: 0, video: 0},
  {
    when: 'videos are to stay',
    settings: {photoTime: 5000, videoTime: null},
    photo: 5000,
    video: null,
  },
  {when: 'only videos show once', settings: {photoTime: null, videoTime: 0}, photo: null, video: 0},
])('the times when $when', ({settings, photo, video}) => {
  expect([disappearTimeOf(settings, false), disappearTimeOf(settings, true)]).toEqual([
    photo,
    video,
  ]);
});

test('the choice to keep videos is there for the next camera, and after a restart', async () => {
  await initializePersistence();
  storeCameraSetting('photoTime', 5000);
  storeCameraSetting('videoTime', null);
  // Nothing is awaited after storing, so a written value must be readable at once.
  expect(disappearTimeOf(readCameraSettings(), true)).toBeNull();

  // Initializing again plays the part of a restart. The null has to come back as null: as
  // undefined, the photo time of 5000 would turn videos into one-view ones.
  await initializePersistence();
  expect(readCameraSettings()).toEqual({photoTime: 5000, videoTime: null});
});
