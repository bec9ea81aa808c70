import {of, Subscription} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {feedTopRequest} from '@/core/utilities/tabBarTabPressHandler';
import {context} from '@/stores/context';
import type {SearchFilters} from '@/stores/filters/filtersState';
import type {AccountFields} from '../../../server/control/accountFields';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {AIUserAvailabilityService} from '../aiUser/AIUserAvailabilityService';
import {LocationPermissionsService} from '../locationPermissions/LocationPermissionsService';
import {LocationRealmSwitcherService} from '../locationRealm/LocationRealmSwitcherService';
import {UserVerificationCheckerService} from '../verification/UserVerificationCheckerService';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {FeedFiltersListenerService} from './FeedFiltersListenerService';

const standIn = startStandIn();
Object.assign(LocationPermissionsService.shared(), {locationEnabled$: of(false)});
const fetchUsers = () => jest.mocked(context.feed.actions.fetchUsers);
const searches = () => fetchUsers().mock.calls.map(([wanted]) => wanted);
const loadTags = () => completed(done => context.user.tags.actions.fetchUserTags({}, done), 2);
/** Of the signed-in member: the last save of the test before may still arrive. */
const saves = () =>
  standIn.server.log
    .after()
    .filter(
      ({method, path}) =>
        method === 'PATCH' && path.includes(`/users/${context.identity.selectors.userId}/`),
    );
const save = (change: SearchFilters) =>
  completed(done => context.filters.actions.saveFilters(change, done));

const GATES = {
  ai: (isOpen: boolean) => AIUserAvailabilityService.shared().setCouldMakeSearchRequest(isOpen),
  realm: (isOpen: boolean) =>
    LocationRealmSwitcherService.shared().setCouldMakeSearchRequest(isOpen),
  selfie: (isOpen: boolean) =>
    UserVerificationCheckerService.shared().setVerificationBlocked(!isOpen),
  waitingList: (isOpen: boolean) =>
    WaitingListHandlerService.shared().setNotificationState(
      isOpen ? NotificationState.NoNeedToNotify : NotificationState.WaitingListBlocked,
    ),
};

let subscription: Subscription;

/** With all gates open, the filters loaded and the tags not yet. */
const enter = async (filters: SearchFilters | undefined, fields?: AccountFields) => {
  const {control, world, log} = standIn.server;
  const me = control.member(fields);
  world.member(me.id).filters = filters ? {virtualLocation: 'virtual', ...filters} : {};
  signIn(standIn.server, me);
  for (const model of [
    context.filters,
    context.feed,
    context.user.tags,
    context.user.profile,
    context.user.preferences,
  ]) {
    model.actions.reset();
  }
  Object.values(GATES).forEach(set => set(true));
  log.clear();
  jest.spyOn(context.feed.actions, 'fetchUsers').mockClear();
  subscription = new Subscription();
  FeedFiltersListenerService.shared().start(subscription);
  const {selectors} = context.filters;
  await until(() => selectors.loadState === LoadState.Fulfilled && selectors.searchParams);
  return me.id;
};

afterEach(() => subscription.unsubscribe());

test.each(Object.entries(GATES))('the %s gate holds the search back', async (_name, setOpen) => {
  await enter({'looking-for': ['man']});
  setOpen(false);
  await loadTags();
  expect(searches()).toEqual([]);
  setOpen(true);
  setOpen(false);
  setOpen(true);
  expect(searches()).toEqual([{reload: true, isFirst: true}]);
  await until(() => !context.feed.selectors.isLoading);
});

test('half-way through the questionnaire the demo is searched; the real search is a first one', async () => {
  const id = await enter({'looking-for': ['man']}, {tags: ['onboarding.first.part.complete']});
  WaitingListHandlerService.shared().resetState();
  await loadTags();
  await until(() => context.filters.selectors.searchParams?.isDemo);
  standIn.server.control.change(id, {tags: {'onboarding.complete': true}});
  GATES.waitingList(true);
  await until(() => searches().length === 2 && !context.feed.selectors.isLoading);
  expect(searches()).toEqual([
    {reload: true, isFirst: true, isDemo: true, isNonBinaryWithBinary: true},
    {reload: true, isFirst: true},
  ]);
});

test('the first filters wait for the age, also when a place comes before the profile', async () => {
  const birthday = `${new Date().getUTCFullYear() - 45}-01-01T00:00:00.000Z`;
  await enter(undefined, {birthday, preferences: {'gender-identity': 'woman'}});
  const {profile, preferences} = context.user;
  const {selectors} = context.filters;
  profile.actions.actualize({city: 'Oakland'});
  await Promise.all([loadTags(), completed(preferences.actions.get)]);
  await until(() => selectors.filtersConfig['looking-for']);
  profile.actions.get();
  await until(() => selectors.filters.age && !context.feed.selectors.isLoading);
  expect(selectors.filters.age).toEqual({min: 40, max: 55});
});

test('only filters that have changed start a search, which returns to the top', async () => {
  await enter({'looking-for': ['man'], maxDistance: 20});
  await loadTags();
  await until(() => !context.feed.selectors.isLoading);
  feedTopRequest.setShouldScrollToTop(false);
  await save({maxDistance: 20});
  await save({maxDistance: 30});
  expect(searches().slice(1)).toEqual([{reload: true, isFirst: false}]);
  await until(() => feedTopRequest.shouldScrollToTop);
});

test('who seeks only non-binary people and finds none gets one wider search', async () => {
  await enter({'looking-for': ['non-binary'], age: {min: 78, max: 79}});
  await loadTags();
  await until(() => searches().length === 2 && !context.feed.selectors.isLoading);
  expect(searches().slice(1)).toEqual([
    {reload: false, isFirst: false, isNonBinaryWithBinary: true},
  ]);
});

test('"Recently Online" outlasts slow tags and ends with the subscription', async () => {
  const id = await enter({'recently-online': true}, {tags: {subscription: true}});
  await loadTags();
  await save({maxDistance: 30});
  expect(saves()).toHaveLength(1);
  standIn.server.control.change(id, {tags: {subscription: false}});
  await until(() => context.filters.selectors.filters['recently-online'] === false);
});

test('white-listing mode takes the couples out of filters and preferences', async () => {
  context.config.store.setState({whiteListingEnabledIOS: true, whiteListingEnabledAndroid: true});
  await enter(
    {'looking-for': ['man-man'], 'looking-for-for-search': ['man-man']},
    {preferences: {'looking-for': ['woman', 'woman-man']}},
  );
  await loadTags();
  context.user.preferences.actions.get();
  await until(() => saves().filter(({status}) => status === 200).length === 2);
  expect(saves().map(({body}) => body)).toEqual(
    expect.arrayContaining([
      {'looking-for': [], 'looking-for-for-search': []},
      {'looking-for': ['woman']},
    ]),
  );
});
