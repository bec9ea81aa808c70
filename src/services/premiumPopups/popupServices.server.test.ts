/*
 * Runs three popup services for members of a test server and counts their calls of showPopup,
 * which is mocked so that no popup opens. The service cases go through enter, which signs in,
 * loads tags and profile, reports the top screen and starts the service; requests then reads the
 * count. The services come from shared() and one variable holds the current subscription, so
 * afterEach ends it and resets the stores before the next case.
 */
import {BehaviorSubject, Subscription} from 'rxjs';
import {finished} from '@/core/flux';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import type {AccountFields} from '../../../server/control/accountFields';
import {signIn, signOut} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {UserMediaCheckerService} from '../ownMedia/UserMediaCheckerService';
import {PopupProvider} from '../popups/PopupProvider';
import {DailyFreeVozizPopupService} from './DailyFreeVozizPopupService';
import {isEarlierToday} from './dailyVozizDisplay';
import {FreePremiumAfterRegPopupService} from './FreePremiumAfterRegPopupService';

/**
 * The name has to begin with mock: Jest lifts jest.mock calls above the imports and rejects
 * ordinary outer variables in their factories. It is read inside shared(), not while the factory
 * runs, when it would have no value yet.
 */
const mockVisits = new BehaviorSubject(1);
jest.mock('../applicationSession/ApplicationSession', () => ({
  ApplicationSession: {shared: () => ({numberOfVisits: mockVisits})},
}));
jest.mock('../verification/letIn', () => ({isLetIn$: require('rxjs').of(true)}));
jest.mock('../verification/UserVerificationCheckerService', () => ({
  UserVerificationCheckerService: {
    shared: () => ({verificationBlocked$: require('rxjs').of(false)}),
  },
}));

const standIn = startStandIn();
const showPopup = jest.spyOn(PopupProvider, 'showPopup').mockImplementation();
const show = (name: string) => NavigationService.onNavigationStateChange({routes: [{name}]});
let subscription = new Subscription();

type Service = {start(subscription: Subscription): void; setCanDisplay?(flag: boolean): void};

/**
 * Ends the former run first, so that a restarted service does not answer the same event twice.
 */
const start = (service: Service) => {
  subscription.unsubscribe();
  subscription = new Subscription();
  service.start(subscription);
  service.setCanDisplay?.(true);
};

/**
 * Tags and profile are loaded before the service starts, so it does not begin with empty stores.
 * The returned id lets a test change the member on the server later.
 */
const enter = async (service: Service, fields: AccountFields, top: string) => {
  const id = signIn(standIn.server, standIn.server.control.member(fields));
  const {tags, profile} = context.user;
  await finished(done => tags.actions.fetchUserTags({}, done));
  await finished(done => tags.actions.fetchUserCampusTags(done));
  await finished(done => tags.actions.fetchUserWaitListTag(done));
  await finished(done => profile.actions.get(done));
  show(top);
  start(service);
  return id;
};

/**
 * Lets queued promise callbacks run before counting. The count adds up since the last mockClear,
 * so the same number twice means that nothing new was asked for.
 */
const requests = async () => {
  await new Promise(setImmediate);
  return showPopup.mock.calls.length;
};

afterEach(() => {
  subscription.unsubscribe();
  showPopup.mockClear();
  signOut();
  context.user.tags.actions.reset();
  context.user.profile.actions.reset();
});

test.each([
  {who: 'a student with premium', campus: ['stanford'], subscription: true, count: 1},
  {who: 'a student whose premium comes later', campus: ['stanford'], subscription: false, count: 0},
  {who: 'another subscriber', campus: [], subscription: true, count: 0},
])('free premium is announced to $who $count times', async ({campus, count, ...member}) => {
  const service = FreePremiumAfterRegPopupService.shared();
  const id = await enter(
    service,
    {campus, tags: {subscription: member.subscription}},
    'FreePremium',
  );
  standIn.server.control.change(id, {tags: {subscription: true}});
  expect(await requests()).toBe(0);
  show('Feed');
  expect(await requests()).toBe(count);

  // A restart must not repeat the announcement: the first row stays at 1.
  if (member.subscription) {
    start(service);
  }
  expect(await requests()).toBe(count);
});

test('the daily Voziz wait for the visit after a purchase, and are asked for once a day', async () => {
  const id = await enter(DailyFreeVozizPopupService.shared(), {}, 'Feed');
  standIn.server.control.change(id, {tags: {subscription: true}});
  show('Contacts');
  show('Feed');
  expect(await requests()).toBe(0);
  mockVisits.next(2);
  expect(await requests()).toBe(1);
  mockVisits.next(3);
  expect(await requests()).toBe(1);
});

test('only an earlier time of the same day counts as shown', () => {
  // Months count from 0, so 4 is May. Against noon on the 2nd, midnight counts; 23:00 the day
  // before, 13:00, an unreadable text and null do not.
  const at = (day: number, hour: number) => new Date(2026, 4, day, hour);
  const times = [at(2, 0), at(1, 23), at(2, 13)].map(time => time.toUTCString());
  expect([...times, 'soon', null].map(time => isEarlierToday(time, at(2, 12)))).toEqual([
    true,
    false,
    false,
    false,
    false,
  ]);
});

test.each([
  {when: 'without a photo', fields: {photos: 0}, top: 'Feed', count: 1},
  {when: 'with a photo', fields: {}, top: 'Feed', count: 0},
  {when: 'while paying', fields: {photos: 0}, top: 'BuyPremium', count: 0},
  {when: 'once declined', fields: {photos: 0, waitlist: 'declined'}, top: 'Feed', count: 0},
] as const)('$when a member is reminded of photos $count times', async ({fields, top, count}) => {
  await enter(UserMediaCheckerService.shared(), fields, top);
  expect(await requests()).toBe(count);
});
