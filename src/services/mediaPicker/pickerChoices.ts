import {isAndroid} from '@/platform/device';
import type {PickableMedia} from '@/platform/imagePicker/types';
import {strings} from '@/resources/strings';
import type {WantedMedia} from './types';

type Choice = {text: string; from: 'camera' | 'library'; mediaType: PickableMedia};

const SINGLE_KINDS: Choice[] = [
  {text: strings['media-picker-take-photo-button-title'], from: 'camera', mediaType: 'photo'},
  {text: strings['media-picker-take-video-button-title'], from: 'camera', mediaType: 'video'},
  {text: strings['media-picker-choose-photo-button-title'], from: 'library', mediaType: 'photo'},
  {text: strings['media-picker-choose-video-button-title'], from: 'library', mediaType: 'video'},
];

const BOTH_KINDS: Choice[] = [
  {text: strings['media-picker-take-media-button-title'], from: 'camera', mediaType: 'mixed'},
  {text: strings['media-picker-choose-media-button-title'], from: 'library', mediaType: 'mixed'},
];

/** Android's camera takes either photos or videos. */
export const pickerChoices = (wanted: WantedMedia) => {
  if (wanted === 'any') {
    return isAndroid ? SINGLE_KINDS : BOTH_KINDS;
  }
  return SINGLE_KINDS.filter(({mediaType}) => mediaType === wanted);
};
