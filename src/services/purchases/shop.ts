import {isIOS} from '@/platform/device';

export const shopName = isIOS ? 'ios' : 'android';

/** The payment methods of the app stores. */
export const SupportedMethods = {Apple: 'apple', Google: 'google'} as const;

/** The only one that this phone can pay with. */
export const storeMethod = isIOS ? SupportedMethods.Apple : SupportedMethods.Google;
