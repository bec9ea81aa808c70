import {afterInteractions} from '@/core/afterInteractions';
import {Flux} from '@/core/flux';
import {isIOS} from '@/platform/device';

/** From this time on the server counts, and its event closes the viewer. */
const COUNTED_BY_SERVER = 1000;
const ANDROID_SETTLING = 400;

type TimedPhoto = {
  /** Milliseconds; 0 is once, for as long as the member likes. */
  deleteAfter: number;
  isIncoming: boolean;
  reportSeen: () => void;
  close: () => void;
};

/** Runs the time of a photo that has just been shown. Closing the viewer does not stop it. */
export const startPhotoTiming = ({deleteAfter, isIncoming, reportSeen, close}: TimedPhoto) => {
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
  // The viewer may still be sliding in.
  if (isIOS) {
    afterInteractions(start);
  } else {
    setTimeout(start, ANDROID_SETTLING);
  }
};
