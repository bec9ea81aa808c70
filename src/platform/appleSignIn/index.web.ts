/*
 * Plays Apple's sign-in with the account sheet, using the address as the person's identifier.
 * Addresses that have signed in are remembered in the page's storage.
 */
import {askForAccount} from '../accountSheet/askForAccount.web';
import type {AppleSignIn} from './types';

const KNOWN = 'apple.known';

const readKnown = (): string[] => JSON.parse(localStorage.getItem(KNOWN) ?? '[]');

/** The page asks who signs in; like Apple it tells address and name only the first time. */
export const appleSignIn: AppleSignIn = {
  signIn: async () => {
    const {email, name} = await askForAccount({
      title: 'Sign in with your Apple Account',
      canceled: 'ERR_REQUEST_CANCELED',
      refusals: {'Let it fail': 'ERR_REQUEST_FAILED'},
    });
    const known = readKnown();
    // This is decided before the address is added to the list. A second sign-in with the same
    // address therefore gets null for email and fullName.
    const isFirst = !known.includes(email);
    localStorage.setItem(KNOWN, JSON.stringify(isFirst ? [...known, email] : known));
    return {
      user: email,
      email: isFirst ? email : null,
      fullName: isFirst ? {givenName: name || null, familyName: null} : null,
      identityToken: email,
      authorizationCode: 'browser',
    };
  },
  isAuthorized: async user => readKnown().includes(user),
};
