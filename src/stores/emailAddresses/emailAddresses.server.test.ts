import {showEmailVerifiedAlert, showSomethingWentWrongAlert} from '@/components/alerts';
import {initializePersistence, initialPersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {startStandIn, until} from '../../../test/standIn';

jest.mock('@/components/alerts', () => ({
  showEmailVerifiedAlert: jest.fn(),
  showSomethingWentWrongAlert: jest.fn(),
}));

const standIn = startStandIn();
const CONFIRMATION = '/notifications/confirmation/*';

const isValid = async (email: string) => {
  const {actions, selectors} = context.emailAddresses;
  await new Promise(resolve => actions.validate(email, resolve));
  return selectors.validatedEmails[email];
};

test('only a clear "no" refuses an address', async () => {
  expect(await isValid('jörg@orvel.test')).toBe(true);
  expect(await isValid('nobody@nowhere')).toBe(false);
  standIn.server.rule({path: '/electronicmail/**', status: 500, times: 1});
  expect(await isValid('nobody@nowhere')).toBe(true);
  standIn.server.rule({path: '/electronicmail/**', silent: true, times: 1});
  expect(await isValid('nobody@nowhere')).toBe(true);
});

test('a developer can switch the check off', async () => {
  await initializePersistence();
  initialPersistence.write('device-settings', 'email-validation-enabled', false);
  expect(await isValid('nobody@nowhere')).toBe(true);
  initialPersistence.write('device-settings', 'email-validation-enabled', undefined);
});

test.each([
  {when: 'two failures and a success', failures: 2, status: 200, requests: 3, isVerified: true},
  {when: 'three failures', failures: 3, status: 200, requests: 3, isVerified: false},
  {when: 'an answer other than 200', failures: 0, status: 204, requests: 1, isVerified: false},
])('a confirmation with $when', async ({failures, status, requests, isVerified}) => {
  jest.clearAllMocks();
  standIn.server.log.clear();
  standIn.server.rule({path: CONFIRMATION, status, times: 1});
  if (failures) {
    standIn.server.rule({path: CONFIRMATION, status: 500, times: failures});
  }
  const [shown, other] = isVerified
    ? [showEmailVerifiedAlert, showSomethingWentWrongAlert]
    : [showSomethingWentWrongAlert, showEmailVerifiedAlert];
  context.emailAddresses.actions.verifyEmail('link-token');
  await until(() => jest.mocked(shown).mock.calls.length > 0);
  expect(other).not.toHaveBeenCalled();
  expect(standIn.server.log.after()).toHaveLength(requests);
});
