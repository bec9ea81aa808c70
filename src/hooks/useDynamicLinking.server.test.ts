import {renderHook} from '@testing-library/react-native';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {APP_DOMAIN, USER_PROFILE_QUERY_PREFIX} from '@/navigation/links/linkConstants';
import {openedAddresses} from '@/navigation/links/openedAddresses';
import {NavigationService} from '@/navigation/NavigationService';
import {signIn, signOut} from '../../test/member';
import {startStandIn, until} from '../../test/standIn';
import {useDynamicLinking} from './useDynamicLinking';

jest.mock('@/components/alerts', () => ({showSomethingWentWrongAlert: jest.fn()}));
jest.mock('@/navigation/NavigationService', () => ({NavigationService: {navigate: jest.fn()}}));
jest.mock('@/services/verification/letIn', () => ({isLetIn$: jest.requireActual('rxjs').of(true)}));

const standIn = startStandIn();

test.each([{status: 200}, {status: 500}])(
  'a profile that answers $status after its member has left opens nothing and says nothing',
  async ({status}) => {
    const {server} = standIn;
    server.log.clear();
    signIn(server, server.control.member());
    renderHook(useDynamicLinking);
    server.rule({path: '/users/261', status, body: {id: 261}, delayMs: 300, times: 1});
    const address = `${APP_DOMAIN}/${USER_PROFILE_QUERY_PREFIX}261`;
    openedAddresses().listeners.forEach(tell => tell(address));
    await until(() => server.log.after().some(({path}) => path === '/users/261'));
    signOut();
    // The answer is held back for 300 ms after the request, so 500 ms lets it arrive before the
    // checks.
    await new Promise(resolve => setTimeout(resolve, 500));
    expect(NavigationService.navigate).not.toHaveBeenCalled();
    expect(showSomethingWentWrongAlert).not.toHaveBeenCalled();

    signIn(server, server.control.member());
    openedAddresses().listeners.forEach(tell => tell(address));
    await until(() => jest.mocked(NavigationService.navigate).mock.calls.length === 1);
    // Both cases share this mock, and the next one expects no navigation.
    jest.mocked(NavigationService.navigate).mockClear();
  },
);
