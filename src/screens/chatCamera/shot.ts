import {within} from '@/core/within';
import type {CameraPhoto, CameraVideo} from '@/platform/camera/types';
import {makeThumbnail} from '@/platform/videoThumbnail';
import {
  cameraResponseToMediaPickerResultAdapter,
  cameraVideoFileAdapter,
  compressedMediaPickerResultAdapter,
} from '@/services/mediaPicker/fileAdapters';
import type {MediaPickerResult} from '@/services/mediaPicker/types';
import type {MediaDraft} from '../chat/send/messageRecords';

/** The photo or video that waits to be sent. Its file's address tells it from every other. */
export type Shot = {
  file: MediaDraft['media'];
  isVideo: boolean;
  isGallery: boolean;
  /** Of a video, in seconds. */
  duration?: number;
};

type Taken = {picked?: MediaPickerResult; video: CameraVideo | null; photo: CameraPhoto | null};

export const shotOf = ({picked, video, photo}: Taken): Shot | undefined => {
  if (picked) {
    const isVideo = picked.mediaType === 'video';
    return {file: picked, isVideo, isGallery: true, duration: picked.duration || 1};
  }
  if (video) {
    const file = cameraVideoFileAdapter(video);
    return {file, isVideo: true, isGallery: false, duration: video.duration};
  }
  return photo
    ? {file: cameraResponseToMediaPickerResultAdapter(photo), isVideo: false, isGallery: false}
    : undefined;
};

const LONGEST_THUMBNAIL_WAIT = 3000;

/** A photo is made smaller; a video stays as it is and gets a first picture, if one can be made. */
export const prepareShot = async (
  {file, isVideo, duration = 0}: Shot,
  playback: {isLoop: boolean; hasSound: boolean},
): Promise<MediaDraft> => {
  if (!isVideo) {
    return {media: await compressedMediaPickerResultAdapter(file)};
  }
  const thumbnail = within(LONGEST_THUMBNAIL_WAIT, makeThumbnail(file.uri));
  return {
    media: file,
    video: {...playback, duration: Math.round(duration * 1000)},
    videoPreviewSource: await thumbnail.catch(() => undefined),
  };
};
