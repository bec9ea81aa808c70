/*
 * Feeds attribution reports to the shared handler and checks which of five mocked effects follow,
 * and with which arguments. One table covers links that open the application, the other links that
 * led to its installation. The last tests cover a report without data and a link request that gets
 * no answer.
 */
import {attribution} from '@/platform/attribution';
import {handleInvitePartnerDeepLink} from '@/services/partners/handleInvitePartnerDeepLink';
import {
  saveAdvertisingValueToPersistence,
  savePromoCodeValueToPersistence,
} from '@/services/purchases/linkValues';
import {handleInviteStudentDeepLink} from '@/services/students/handleInviteStudentDeepLink';
import {context} from '@/stores/context';
import {AppsFlyerDeepLinkHandler} from './AppsFlyerDeepLinkHandler';
import type {AttributionReport} from './attributionLinks';
import {handleDialogsDeepLink} from './handleDialogsDeepLink';

// Jest lifts these calls above the imports, so the handler itself receives the mocks.
jest.mock('@/services/partners/handleInvitePartnerDeepLink');
jest.mock('@/services/students/handleInviteStudentDeepLink');
jest.mock('@/services/purchases/linkValues');
jest.mock('./handleDialogsDeepLink');

const effects = {
  partner: handleInvitePartnerDeepLink,
  student: handleInviteStudentDeepLink,
  advertising: saveAdvertisingValueToPersistence,
  promoCode: savePromoCodeValueToPersistence,
  dialogs: handleDialogsDeepLink,
} as unknown as Record<string, jest.Mock>;

/**
 * Lists only the effects that were called, with their first arguments, so comparing the whole
 * object also proves that the others stayed out.
 */
const happened = () =>
  Object.fromEntries(
    Object.entries(effects).flatMap(([name, {mock}]) =>
      mock.calls.length > 0 ? [[name, mock.calls[0]]] : [],
    ),
  );

const report = (data: AttributionReport['data']) =>
  AppsFlyerDeepLinkHandler.shared().handleDynamicLink({status: 'success', data});

beforeAll(() => {
  // Written in other capitals than the reports' media_source, to show that case doesn't count.
  const getState = () => ({freePremiumCampaign: 'Local_Events'});
  Object.defineProperty(context, 'config', {value: {store: {getState}}});
});
// Clears the recorded calls, which happened() would otherwise carry over from the test before.
beforeEach(jest.clearAllMocks);

const invitation = {code: 'c', userId: '5'};
const campaign = {media_source: 'LOCAL_events'};

test.each([
  {purpose: 'dialogs', data: {userId: '5'}, effect: {dialogs: ['5']}},
  {purpose: 'invite-partner', data: invitation, effect: {partner: ['c', '5']}},
  {purpose: 'invite-student', data: invitation, effect: {student: ['c', '5']}},
  {purpose: 'ai.bot.flow', data: {}, effect: {advertising: ['ai.bot.flow']}},
  {purpose: 'ledl', data: {}, effect: {promoCode: ['SUB1MON']}},
  {purpose: 'summer', data: campaign, effect: {promoCode: ['summer']}},
  {purpose: 'summer', data: {media_source: 'other'}, effect: {}},
])('an opened link for "$purpose" has the effect $effect', ({purpose, data, effect}) => {
  report({...data, deep_link_value: purpose});
  expect(happened()).toEqual(effect);
});

/**
 * Together these make a report count as an installation; the flag arrives as text.
 */
const installed = {af_status: 'Non-organic', is_first_launch: 'true'};

// The later rows each spoil one condition. Note "summer": here it is saved as an advertising
// value, while an opened link saves it as a promo code.
test.each([
  {route: 'invite-partner', data: invitation, effect: {partner: ['c', '5']}},
  {route: 'dialogs', data: {userId: '5'}, effect: {}},
  {route: 'summer', data: campaign, effect: {advertising: ['summer']}},
  {route: 'ledl', data: {is_first_launch: false}, effect: {}},
  {route: 'ledl', data: {is_first_launch: undefined}, effect: {}},
  {route: 'ledl', data: {is_first_launch: 'not JSON'}, effect: {}},
  {route: 'ledl', data: {af_status: 'Organic'}, effect: {}},
])(
  'an installation through "$route" with $data has the effect $effect',
  ({route, data, effect}) => {
    // The row's data overrides the installed defaults, and even an explicit undefined replaces the
    // flag.
    report({...installed, ...data, route});
    expect(happened()).toEqual(effect);
  },
);

test('a report without data has no effect', () => {
  expect(() => report(null as unknown as undefined)).not.toThrow();
  expect(happened()).toEqual({});
});

test('a link that the service never gives fails', async () => {
  jest.useFakeTimers();
  // A promise that never settles stands for a library that calls nothing back.
  jest.spyOn(attribution, 'inviteLink').mockReturnValue(new Promise(() => {}));
  const onFailure = jest.fn();
  // The catch is attached before time moves on, or the rejection would go unhandled.
  AppsFlyerDeepLinkHandler.shared().getInvitePartnerLink(invitation).catch(onFailure);
  // The async variant also lets promise callbacks run between the timers.
  await jest.advanceTimersByTimeAsync(3000);
  expect(onFailure).toHaveBeenCalled();
  jest.useRealTimers();
});
