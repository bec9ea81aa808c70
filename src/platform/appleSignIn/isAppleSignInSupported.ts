import {isIOS} from '../device';

/** Every iOS that the application runs on has it. Apart, so that asking does not load the library. */
export const isAppleSignInSupported = isIOS;
