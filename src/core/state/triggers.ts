import {valueHolder} from './valueHolder';

/** When a reload of the likes list was asked for, in milliseconds; none once it has happened. */
export const likesReloadTrigger = valueHolder<'reloadTrigger', number | undefined>(
  'reloadTrigger',
  undefined,
);

/** Premium packages that were loaded before may be shown. */
export const premiumPackagesCache = valueHolder('canUse', false);

/** Premium was bought since the start or the last sign-out. */
export const purchasePremiumState = valueHolder('inCurrentSession', false);

export type AppleAuthInfo = {
  email?: string | null;
  fullName?: {givenName?: string | null; familyName?: string | null} | null;
  user?: string;
  identityToken?: string | null;
  authorizationCode?: string | null;
};
/** The last successful sign-in with Apple. */
export const appleAuthInfoStorage = valueHolder<'authInfo', AppleAuthInfo | null>('authInfo', null);
