import type {PickableMedia} from '@/platform/imagePicker/types';

/** A photo or video that the member picked or took. */
export type MediaPickerResult = {
  uri: string;
  name: string;
  mediaType: PickableMedia;
  /** A MIME type. */
  type: string;
  /** Of a video, in seconds. */
  duration?: number;
  /** In pixels; both or none. */
  width?: number;
  height?: number;
  isFromCamera: boolean;
};

/** "any" offers all that the phone can pick. */
export type WantedMedia = PickableMedia | 'any';

/** "any" asks where from, "new" opens the camera, "device" the library. */
export type PickMode = 'any' | 'new' | 'device';
