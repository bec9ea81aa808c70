import {renderHook} from '@testing-library/react-native';
import {initializePersistence} from '@/core/persistence';
import {PartnerInviteLinkChecker} from '@/services/partners/PartnerInviteLinkChecker';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {useInviter} from './useInviter';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test.each([
  {when: 'is told of', leaves: false, told: [['not-loaded']]},
  {when: 'who has left is not told of', leaves: true, told: []},
])('a member $when an inviter who does not load', async ({leaves, told}) => {
  const {server} = standIn;
  server.log.clear();
  signIn(server, server.control.member());
  await PartnerInviteLinkChecker.shared().write({code: 'abc', userId: '261'});
  // The answer takes 200 ms, which leaves time to sign out first; the 300 ms wait below outlasts
  // it.
  server.rule({path: '/users/261', status: 500, delayMs: 200, times: 1});
  const onMissing = jest.fn();
  const {unmount} = renderHook(() => useInviter(onMissing));
  // Signing out earlier would not test an answer that arrives late.
  await until(() => server.log.after().some(({path}) => path === '/users/261'));
  if (leaves) {
    signOut();
  }
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(onMissing.mock.calls).toEqual(told);
  unmount();
});
