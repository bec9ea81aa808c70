/*
 * Follows button addresses through parseButtonUrl and openButtonRoute and checks the navigation
 * calls that come out, in their order. The follow helper replaces navigate and pop with recorders,
 * so no screen has to exist. Before each case the member, the tags and the companion's id are set
 * again, and a case changes only what it needs.
 */
import {api} from '@/api';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {prepareContext} from '@/stores/rootContext';
import {openButtonRoute} from './openButtonRoute';
import {parseButtonUrl} from './parseButtonUrl';

jest.mock('@/components/alerts');

const follow = (url: string) => {
  const steps: unknown[] = [];
  jest.spyOn(NavigationService, 'navigate').mockImplementation((...step) => void steps.push(step));
  jest.spyOn(NavigationService, 'pop').mockImplementation(() => void steps.push('back'));
  // The default fills in for a missing route, which useButtonUrlHandler stops before it gets this
  // far.
  const {route = '', params} = parseButtonUrl(url);
  openButtonRoute(route, params);
  return steps;
};

// Runs ahead of beforeEach, which already writes to the stores in context.
beforeAll(() => void prepareContext());

beforeEach(() => {
  context.identity.actions.actualize({id: '9', token: 'token'});
  context.user.tags.actions.reset();
  // The companion's id is kept by host, so the key has to be the host that api uses. The '2' comes
  // back in the VeyaProfile and ChatWithVeya cases.
  context.config.store.setState({veyaId: {[api.host]: '2'}});
});

test.each([
  ['AccountTab', [['AccountTab', {}]]],
  ['EditAccountHeight/a=1', [['EditAccountHeight', {}]]],
  ['EditAccountSelect/type=pronouns', [['EditAccountSelect', {type: 'pronouns'}]]],
  ['EditAccountSelect', []],
  ['EditAccountText/type=name', [['EditAccountText', expect.objectContaining({isName: true})]]],
  [
    'EditAccountText/type=desired-relationship',
    [['EditAccountText', expect.objectContaining({isName: false})]],
  ],
  ['EditAccountText/type=height', []],
  ['MyProfile', [['ViewProfileModal', {userId: '9'}]]],
  ['VeyaProfile', [['ViewProfileModal', {userId: '2'}]]],
  ['ChatWithVeya', ['back', ['Chat', {id: '2'}]]],
  ['BuyPremium/reason=feed', [['BuyPremium', {reason: 'feed'}]]],
  [
    'Filters/goToFeed=false',
    [
      ['Filters', {goToFeed: true}],
      ['Filters', {goToFeed: 'false'}],
    ],
  ],
  ['Chat/id=5', [['Chat', {id: '5'}]]],
])('%s', (url, steps) => {
  // The whole list is compared, so an extra step or a changed order fails too. An editor without
  // its type must leave the list empty.
  expect(follow(url)).toEqual(steps);
});

test('a subscriber is told what premium gives instead of being sold it', () => {
  context.user.tags.actions.addTagToState('subscription');
  expect(follow('BuyPremium/reason=feed')).toEqual([['PremiumDescription', {reason: 'feed'}]]);
});

test.each(['VeyaProfile', 'ChatWithVeya'])('%s stays when the server has no companion', url => {
  // Forgets the calls of an earlier case, so that exactly one alert can be expected for each
  // address.
  jest.mocked(showSomethingWentWrongAlert).mockClear();
  context.config.store.setState({veyaId: {}});
  expect(follow(url)).toEqual([]);
  expect(showSomethingWentWrongAlert).toHaveBeenCalledTimes(1);
});
