import {images} from '@/resources/images';

/** By the milliseconds that a medium stays once it is opened. */
const disappearIconMap: Partial<Record<number, typeof images.showOnce>> = {
  0: images.showOnce,
  100: images.zeroOneSec,
  250: images.zeroTwentyFiveSec,
  500: images.zeroFiveSec,
  1000: images.oneSec,
  2000: images.twoSec,
  3000: images.threeSec,
  4000: images.fourSec,
  5000: images.fiveSec,
  6000: images.sixSec,
  7000: images.sevenSec,
  8000: images.eightSec,
  9000: images.nineSec,
  10000: images.tenSec,
};

/** Without a time the medium stays in the chat; a time that cannot be chosen has no icon. */
export const disappearIcon = (time: number | null | undefined) =>
  time === undefined || time === null ? images.keepInChat() : disappearIconMap[time]?.();
