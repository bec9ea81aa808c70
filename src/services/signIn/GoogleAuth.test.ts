/*
 * Checks which of the two Google flows GoogleAuth takes, and what the member and the log get to
 * see when a step fails. Both flows, the dialogs, the device and the sign-up action are mocked, so
 * no request is made. Each test sets the platform, the flow's answer or the server's answer and
 * runs outcome().
 */
import {lastValueFrom} from 'rxjs';
import {Logger} from '@/core/logging';
import {showAlert} from '@/platform/dialogs';
import {classicGoogleSignIn, SignInWithGoogle} from '@/platform/googleSignIn';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {GoogleAuth, type GoogleOptions} from './GoogleAuth';

jest.mock('@/platform/device', () => ({
  operatingSystem: () => 'android',
  isIOS: false,
  isAndroid: true,
}));
jest.mock('@/platform/dialogs', () => ({showAlert: jest.fn()}));
// The real types module stays, because GoogleAuth compares failures with its codes. Calling flow()
// twice gives each way its own mocks, so their calls are counted apart.
jest.mock('@/platform/googleSignIn', () => {
  const flow = () => ({
    configure: jest.fn(async () => {}),
    hasPlayServices: jest.fn(async () => {}),
    signOut: jest.fn(async () => {}),
    signIn: jest.fn(async () => ({idToken: 'secret', givenName: null})),
  });
  return {
    ...jest.requireActual('@/platform/googleSignIn/types'),
    classicGoogleSignIn: flow(),
    SignInWithGoogle: flow(),
  };
});

prepareContext();
/**
 * The same object that GoogleAuth imports. It reads isAndroid at each auth(), so changing the
 * field here switches the platform.
 */
const device: {isAndroid: boolean} = jest.requireMock('@/platform/device');
const log = jest.spyOn(Logger.shared(), 'log').mockReturnValue();
const signUp = jest.spyOn(context.identity.actions, 'signUpViaOAuth2');
/**
 * Sets what the server calls back with; without an argument the account is made.
 */
const answer = (error?: object) =>
  signUp.mockImplementation((_system, _token, done) => done?.(error));

const newFlow = {newFlowEnabled: true, popUpMode: true};
/**
 * A failure is named by its code, else its message, else its status.
 */
const outcome = (options?: GoogleOptions) =>
  lastValueFrom(GoogleAuth.shared().auth(options)).then(
    () => 'new account',
    error => error.code ?? error.message ?? error.status,
  );
const failure = (code: string) => Object.assign(new Error('no'), {code});

// The platform and the server's answer outlive clearAllMocks, so both are put back by hand.
beforeEach(() => {
  device.isAndroid = true;
  jest.clearAllMocks();
  answer();
});

test.each([
  {when: 'Android', options: newFlow, isNew: true},
  {when: 'Android before the configuration is there', options: undefined, isNew: false},
  {when: 'the new flow switched off', options: {newFlowEnabled: false}, isNew: false},
  {when: 'iOS', options: newFlow, isAndroid: false, isNew: false},
])('$when chooses the way', async ({options, isNew, isAndroid = true}) => {
  device.isAndroid = isAndroid;
  expect(await outcome(options)).toBe('new account');
  expect(SignInWithGoogle.signIn).toHaveBeenCalledTimes(isNew ? 1 : 0);
  expect(classicGoogleSignIn.signIn).toHaveBeenCalledTimes(isNew ? 0 : 1);
});

// Cancelling is silent. A missing credential is logged, but the classic flow takes over and
// succeeds, so no alert is shown. Any other code, such as "10", is logged, shown and passed on.
test.each([
  {code: 'USER_CANCELED', ends: 'USER_CANCELED', alerts: 0, logs: []},
  {code: 'NO_CREDENTIAL', ends: 'new account', alerts: 0, logs: ['credentials-manager-flow-error']},
  {code: '10', ends: '10', alerts: 1, logs: ['credentials-manager-flow-error']},
])('a credential manager that answers $code', async ({code, ends, alerts, logs}) => {
  jest.mocked(SignInWithGoogle.signIn).mockRejectedValueOnce(failure(code));
  expect(await outcome(newFlow)).toBe(ends);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  expect(log.mock.calls.map(([{message}]) => message)).toEqual(logs.map(text => `google-${text}`));
});

test('the record of a refused account holds no token', async () => {
  // The token sits in data and config, neither of which may reach the log.
  answer({status: 500, message: 'Refused', data: 'google://secret', config: {token: 'secret'}});
  expect(await outcome()).toBe('Refused');
  expect(log).toHaveBeenCalledWith({
    service: 'google-sign-up-case',
    message: 'google-oauth-error',
    payload: {error: {code: undefined, status: 500, message: 'Refused'}},
  });
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('an account that exists is no failure', async () => {
  answer({message: 'Authorized'});
  expect(await outcome(newFlow)).toBe('Authorized');
  expect(log).not.toHaveBeenCalled();
  expect(showAlert).not.toHaveBeenCalled();
  // Only before the choice.
  expect(SignInWithGoogle.signOut).toHaveBeenCalledTimes(1);
});
