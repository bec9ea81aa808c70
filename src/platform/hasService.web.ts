import {isIOS} from './device';
import type {hasService as onPhones} from './hasService';

/** In the browser twins play the outside services; they need no keys. */
export const hasService: typeof onPhones = {
  firebase: true,
  appleSignIn: isIOS,
  googleSignIn: true,
  facebookSignIn: true,
  liveActivities: isIOS,
  consent: true,
};
