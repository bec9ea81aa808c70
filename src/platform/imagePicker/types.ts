export type PickableMedia = 'photo' | 'video' | 'mixed';

export type PickerOptions = {
  mediaType: PickableMedia;
  /** From 0 to 1. */
  quality: number;
  maxWidth: number;
  maxHeight: number;
  cameraType?: 'front' | 'back';
  /** The longest video that the camera records, in seconds. */
  durationLimit?: number;
};

export type PickedAsset = {
  uri?: string;
  fileName?: string;
  type?: string;
  /** In bytes. */
  fileSize?: number;
  width?: number;
  height?: number;
  /** In seconds. */
  duration?: number;
};

export type PickerResponse = {
  didCancel?: boolean;
  errorCode?: string;
  errorMessage?: string;
  assets?: PickedAsset[];
};

/** The phone's own camera and photo library, each for one photo or video. */
export interface ImagePicker {
  launchCamera(options: PickerOptions): Promise<PickerResponse>;
  launchImageLibrary(options: PickerOptions): Promise<PickerResponse>;
}
