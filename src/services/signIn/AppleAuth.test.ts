/*
 * Checks what AppleAuth makes of the answers of Apple and of the server: the outcome, the stored
 * sign-in info and the alerts. The Apple sheet, the dialogs and two store actions are mocked,
 * while the remembering of names and emails runs for real. Before each test everything is set to
 * succeed, and a test then changes single answers and runs outcome().
 */
import {lastValueFrom} from 'rxjs';
import {appleAuthInfoStorage} from '@/core/state';
import {appleSignIn} from '@/platform/appleSignIn';
import {showAlert} from '@/platform/dialogs';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {AppleAuth} from './AppleAuth';

jest.mock('@/platform/dialogs', () => ({showAlert: jest.fn()}));
jest.mock('@/platform/appleSignIn', () => ({
  appleSignIn: {signIn: jest.fn(), isAuthorized: jest.fn()},
}));

prepareContext();
context.config.store.replaceState({endpoints: {'fallback-email-domain': 'orvel.test'} as never});
const signUp = jest.spyOn(context.identity.actions, 'signUpViaOAuth2');
const patch = jest.spyOn(context.user.profile.actions, 'patch');

const credential = {
  user: 'u1',
  email: null,
  fullName: null,
  identityToken: 'token',
  authorizationCode: 'code',
};
const named = {email: 'pia@mail.com', fullName: {givenName: 'Pia', familyName: null}};

/**
 * Failures come in two shapes: "Authorized" is passed on with its message, while the others are a
 * Result whose error is "canceled".
 */
const outcome = () =>
  lastValueFrom(AppleAuth.shared().auth()).then(
    () => 'new account',
    failure => failure.message ?? failure.error,
  );

beforeEach(() => {
  // This clears the calls but keeps the implementations, so the answers that a test replaced are
  // set again below.
  jest.clearAllMocks();
  appleAuthInfoStorage.setAuthInfo(null);
  jest.mocked(appleSignIn.signIn).mockResolvedValue(credential);
  jest.mocked(appleSignIn.isAuthorized).mockResolvedValue(true);
  signUp.mockImplementation((_system, _token, done) => done?.());
  patch.mockImplementation((_change, done) => done?.());
});

test('what Apple tells once is remembered for the same person', async () => {
  expect(await outcome()).toBe('new account');
  expect(appleAuthInfoStorage.authInfo).toMatchObject({
    email: 'apple-u1@orvel.test',
    fullName: null,
  });
  expect(patch).not.toHaveBeenCalled();

  // Only this sign-in brings the name and the email. The next one gets nulls again and reads both
  // from what was stored for "u1", hence two patches with "Pia".
  jest.mocked(appleSignIn.signIn).mockResolvedValueOnce({...credential, ...named});
  await outcome();
  await outcome();
  expect(appleAuthInfoStorage.authInfo).toMatchObject(named);
  expect(patch.mock.calls.map(([change]) => change)).toEqual([{name: 'Pia'}, {name: 'Pia'}]);

  // What is remembered is kept per user, so "u2" gets a fallback email and not Pia's.
  jest.mocked(appleSignIn.signIn).mockResolvedValueOnce({...credential, user: 'u2'});
  await outcome();
  expect(appleAuthInfoStorage.authInfo?.email).toBe('apple-u2@orvel.test');
});

// The closed sheet and the withdrawn account fail in getAuthInfo, before anything is stored or
// sent. Only the refusing server reaches the alert in makeAuthRequest.
test.each([
  {when: 'a closed sheet', given: {sheet: new Error('closed')}, ends: 'canceled'},
  {when: 'a withdrawn account', given: {isAuthorized: false}, ends: 'canceled'},
  {when: 'a refusing server', given: {error: {status: 500}}, ends: 'canceled', alerts: 1},
  {when: 'a known account', given: {error: {message: 'Authorized'}}, ends: 'Authorized'},
])('$when ends with "$ends"', async ({given, ends, alerts = 0}) => {
  const {
    sheet,
    isAuthorized = true,
    error,
  } = given as {
    sheet?: Error;
    isAuthorized?: boolean;
    error?: object;
  };
  if (sheet) {
    jest.mocked(appleSignIn.signIn).mockRejectedValue(sheet);
  }
  jest.mocked(appleSignIn.isAuthorized).mockResolvedValue(isAuthorized);
  signUp.mockImplementation((_system, _token, done) => done?.(error));
  expect(await outcome()).toBe(ends);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  // A refusal wipes the info that was stored just before the request; "Authorized" leaves it in
  // place.
  expect(Boolean(appleAuthInfoStorage.authInfo)).toBe(ends === 'Authorized');
});
