import {Flux} from '@/core/flux';
import {isIOS} from '@/platform/device';

/** From this time on the server counts, and its event closes the viewer. */
const COUNTED_BY_SERVER = 1000;
const ANDROID_SETTLING = 400;
/** The script is idle meanwhile, so waiting until it is would not wait for the slide. */
const IOS_SLIDE = 500;

type TimedPhoto = {
  /** Milliseconds; 0 is once, for as long as the member likes. */
  deleteAfter: number;
  isIncoming: boolean;
  /** When the viewer began to slide in. */
  openedAt: number;
  reportSeen: () => void;
  close: () => void;
};

/** Runs the time of a photo that has just been shown. Closing the viewer does not stop it. */
export const startPhotoTiming = (photo: TimedPhoto) => {
  const {deleteAfter, isIncoming, openedAt, reportSeen, close} = photo;
  const isSameMember = Flux.shared().followMember();
  const report = () => isIncoming && isSameMember() && reportSeen();

  const start = () => {
    if (isIncoming && deleteAfter >= COUNTED_BY_SERVER) {
      report();
      return;
    }
    setTimeout(() => {
      report();
      if (deleteAfter !== 0) {
        close();
      }
    }, deleteAfter);
  };
  // A tenth of a second would be over before the viewer has slid in.
  setTimeout(start, isIOS ? Math.max(0, openedAt + IOS_SLIDE - Date.now()) : ANDROID_SETTLING);
};
