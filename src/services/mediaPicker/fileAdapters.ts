import {MediaType} from '@/api/enumerations';
import {maxImageSize} from '@/core/theme';
import type {CameraPhoto, CameraVideo} from '@/platform/camera/types';
import type {MediaPickerResult} from './types';

/** A file of this device that is to be uploaded. */
export type UploadFile = {
  uri: string;
  name: string;
  mediatype: MediaType;
  /** In pixels, 0 when it is not known. */
  width: number;
  height: number;
};

/** A photo or video that is to be sent in a chat; `type` is its MIME type. */
export type FileOfChat = {
  uri: string;
  name?: string;
  mediaType: 'photo' | 'video';
  type: string;
  width?: number;
  height?: number;
};

export const getFileNameFromPath = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Cameras give bare paths, a browser's one an address. */
export const getFileUriByPath = (path: string) =>
  /^(file|[a-z]+:)/.test(path) ? path : `file://${path}`;

/** What follows the last dot of the file's name, or the whole name. */
const extensionOf = (path: string) => {
  const name = getFileNameFromPath(path);
  return name.slice(name.lastIndexOf('.') + 1).toLowerCase();
};

export const cameraResponseToFileAdapter = (
  {path, width, height}: CameraPhoto,
  mediatype: MediaType = MediaType.Image,
): UploadFile => ({
  uri: getFileUriByPath(path),
  name: getFileNameFromPath(path),
  mediatype,
  width,
  height,
});

export const mediaPickerResultToFileAdapter = (
  {uri, name, width = 0, height = 0}: Pick<MediaPickerResult, 'uri'> & Partial<MediaPickerResult>,
  mediatype: MediaType = MediaType.Image,
): UploadFile => ({uri, name: name || getFileNameFromPath(uri), mediatype, width, height});

export const cameraResponseToMediaPickerResultAdapter = ({path, width, height}: CameraPhoto) => ({
  uri: getFileUriByPath(path),
  name: getFileNameFromPath(path),
  width,
  height,
  mediaType: 'photo' as const,
  type: 'image/*',
});

/** A large JPEG of at most 1280 pixels; what cannot be made smaller stays as it is. */
export const resizePhoto = async <File extends {uri: string}>(file: File) => {
  try {
    const {imageResizer} = await import('@/platform/imageResizer');
    return await imageResizer.resize(file.uri, {
      maxWidth: maxImageSize,
      maxHeight: maxImageSize,
      quality: 0.8,
    });
  } catch {
    return file;
  }
};

export const compressedMediaPickerResultAdapter = async (
  picked: Pick<MediaPickerResult, 'uri'> & Partial<MediaPickerResult>,
): Promise<FileOfChat> => {
  const photo = await resizePhoto(picked);
  return {...photo, mediaType: 'photo', type: `image/${extensionOf(photo.uri) || 'jpeg'}`};
};

export const compressedCameraResponseAdapter = (photo: CameraPhoto) =>
  compressedMediaPickerResultAdapter(cameraResponseToMediaPickerResultAdapter(photo));

export const cameraVideoFileAdapter = <Video extends CameraVideo>(video: Video) => ({
  ...video,
  uri: getFileUriByPath(video.path),
  mediaType: 'video' as const,
  type: `video/${extensionOf(video.path) || 'mp4'}`,
});
