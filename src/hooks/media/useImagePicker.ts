import {useState} from 'react';
import type {PickableMedia} from '@/platform/imagePicker/types';
import {MediaPicker} from '@/services/mediaPicker/MediaPicker';
import type {MediaPickerResult, PickMode} from '@/services/mediaPicker/types';

type PickerOptions = {
  mediaType?: PickableMedia;
  /** The longest video that the camera records, in seconds. */
  durationLimit?: number;
  saveToPhotos?: boolean;
};

type PickTracking = {trackOpen?: () => void; trackClose?: () => void};

/**
 * Lets the member pick or take one photo or video. It stays in `selectedMedia` until the caller
 * clears it; the picker itself says what went wrong.
 */
export const useImagePicker = (
  {mediaType, durationLimit, saveToPhotos = false}: PickerOptions = {mediaType: 'photo'},
) => {
  const [isLoading, setLoading] = useState(false);
  const [selectedMedia, setSelectedMedia] = useState<MediaPickerResult>();

  const pickMedia = (mode: PickMode = 'any', {trackOpen, trackClose}: PickTracking = {}) => {
    trackOpen?.();
    setLoading(true);
    MediaPicker.shared()
      .pickMedia({
        mode,
        mediaType: mediaType === 'mixed' ? 'any' : mediaType,
        videoDurationLimit: durationLimit,
      })
      .subscribe({
        next: ({value}) => {
          setLoading(false);
          if (value) {
            setSelectedMedia(value);
          } else {
            trackClose?.();
          }
        },
        error: () => setLoading(false),
      });
  };

  return {
    isLoading,
    selectedMedia,
    setSelectedMedia,
    pickMedia,
    takeNewMedia: () => pickMedia('new'),
    pickFromGallery: (tracking?: PickTracking) => pickMedia('device', tracking),
    requestPermissions: () =>
      MediaPicker.shared().requestPermissions({mediaType: mediaType ?? 'photo', saveToPhotos}),
  };
};
