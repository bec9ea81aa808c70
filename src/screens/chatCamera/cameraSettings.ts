// What the member chose last, kept on the device for the next photo or video.
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
  type Storable,
} from '@/core/persistence';

/** Milliseconds that a medium stays once it is opened; 0 shows it once, null keeps it in the chat. */
export type DisappearTime = number | null;

const KEYS = {
  photoTime: PersistenceKeys.MessageDisappearTime,
  videoTime: PersistenceKeys.VideoMessageDisappearTime,
  soundOn: PersistenceKeys.VideoMessageSoundOn,
  loopOn: PersistenceKeys.VideoMessageLoopOn,
};

/** What was never chosen is undefined, which is not the same as a time of null. */
export type CameraSettings = {
  [Name in keyof typeof KEYS]?: Storable<'chats', (typeof KEYS)[Name]>;
};

export const readCameraSettings = (): CameraSettings => ({
  photoTime: initialPersistence.read(PersistenceScopes.Chats, KEYS.photoTime),
  videoTime: initialPersistence.read(PersistenceScopes.Chats, KEYS.videoTime),
  soundOn: initialPersistence.read(PersistenceScopes.Chats, KEYS.soundOn),
  loopOn: initialPersistence.read(PersistenceScopes.Chats, KEYS.loopOn),
});

export const storeCameraSetting = <Name extends keyof CameraSettings>(
  name: Name,
  value: CameraSettings[Name],
) => {
  Persistence.shared(PersistenceScopes.Chats)
    .storeAsync(KEYS[name], value)
    .catch(logFailure('Storing a setting of the camera'));
};

export const timeSettingOf = (isVideo?: boolean) => (isVideo ? 'videoTime' : 'photoTime');

/** Whoever lets photos disappear, and has said nothing of videos, gets one-view videos. */
export const disappearTimeOf = (
  {photoTime = null, videoTime}: CameraSettings,
  isVideo: boolean,
): DisappearTime => {
  if (!isVideo) {
    return photoTime;
  }
  if (videoTime !== undefined) {
    return videoTime;
  }
  return photoTime === null ? null : 0;
};
