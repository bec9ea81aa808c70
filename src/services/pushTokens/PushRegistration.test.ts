/*
 * Follows the push token through removals, restarts and changes of member, with a messaging
 * service that counts cancellations and can be offline. What is stored outlives a test, as do the
 * subscriptions of earlier registrations, so each test has to end without an open mark that would
 * disturb the next.
 */
import {firstValueFrom, NEVER, type Observable, of, throwError} from 'rxjs';
import {ignoreFailure} from '@/core/guard';
import {initializePersistence} from '@/core/persistence';
import {AppState, appState} from '@/core/state/appState';
import {messaging} from '@/platform/messaging';
import {PushNotificationsToken} from './PushNotificationsToken';
import {PushRegistration} from './PushRegistration';

jest.useFakeTimers();

/**
 * Also forms the token's name, so "token-1" shows that one cancellation came before it was
 * fetched.
 */
let cancelled = 0;
let isOnline = true;
jest.spyOn(messaging, 'getToken').mockImplementation(async () => `token-${cancelled}`);
jest.spyOn(messaging, 'cancelToken').mockImplementation(async () => {
  if (!isOnline) {
    throw new Error('No network');
  }
  cancelled += 1;
});

const tokenAfter = async (time = 0) => {
  await jest.advanceTimersByTimeAsync(time);
  return firstValueFrom(PushNotificationsToken.shared().registeredToken);
};

/**
 * Stands for a new start of the application: the class keeps no marks itself, so the new instance
 * learns of earlier removals only from storage.
 */
const launch = async () => {
  await initializePersistence();
  const registration = new PushRegistration();
  registration.start();
  return registration;
};

const remove = (registration: PushRegistration, id: string, answer$: Observable<unknown>) =>
  registration.guardRemoval(id, answer$).subscribe({error: ignoreFailure});

beforeEach(() => {
  cancelled = 0;
  appState.setState(null);
});

test('a token stays when its removal succeeds, and is replaced when that fails', async () => {
  const registration = await launch();
  remove(registration, '9', of({}));
  registration.register();
  expect(await tokenAfter()).toBe('token-0');

  isOnline = false;
  remove(
    registration,
    '9',
    throwError(() => new Error('No network')),
  );
  // The pauses grow from 2 to 32 seconds and then stay at 60, so the 300 seconds after the network
  // returns are sure to hold another try.
  expect(await tokenAfter(300_000)).toBe('token-0');
  isOnline = true;
  expect(await tokenAfter(300_000)).toBe('token-1');
});

test('an unanswered removal is made up for at the next start, whoever has left since', async () => {
  const registration = await launch();
  remove(registration, '9', NEVER);
  // Takes only 7 off the list; the mark of 9 stays for the next start.
  remove(registration, '7', of({}));
  await tokenAfter();
  await launch();
  await tokenAfter();
  await launch();
  await tokenAfter();
  // The second launch cancels and clears the marks, so the third finds nothing to do.
  expect(cancelled).toBe(1);
});

test('a token is replaced when its member is gone without a removal', async () => {
  const registration = await launch();
  registration.lendTo('9');
  registration.lendTo('9');
  // Clears the owner too, so neither the sign-out nor lending to 7 finds anybody to take the token
  // from.
  remove(registration, '9', of({}));
  appState.setState(AppState.AuthRequired);
  appState.setState(AppState.Authorized);
  registration.lendTo('7');
  await tokenAfter();
  expect(cancelled).toBe(0);

  // 7 still owns the address and no removal was made, so the token is cancelled before it serves
  // 8.
  registration.lendTo('8');
  expect(await tokenAfter()).toBe('token-1');

  await launch();
  // The owner 8 was stored by the earlier run, and this sign-out causes the second cancellation.
  appState.setState(AppState.AuthRequired);
  await tokenAfter();
  expect(cancelled).toBe(2);
});
