import {ExperimentTag} from '@/api/enumerations';
import {finished} from '@/core/flux';
import {Logger} from '@/core/logging';
import {initializePersistence} from '@/core/persistence';
import {NavigationService} from '@/navigation/NavigationService';
import type {ParamsOf} from '@/navigation/types';
import {context} from '@/stores/context';
import type {AccountFields} from '../../server/control/accountFields';
import {signIn, signOut} from '../../test/member';
import {startStandIn, until} from '../../test/standIn';
import {boostActions} from './useBoostActions';

const standIn = startStandIn();
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
const log = jest.spyOn(Logger.shared(), 'log').mockImplementation();
const {checkForVozizPurchaseAndActivateBoost} = boostActions;

const PACKAGES = {method: 'GET', path: '/benefits/*/packages'};
const PURCHASE = {method: 'POST', path: '/benefits/*/packages/purchase'};
const ACTIVATION = {method: 'PUT', path: '/users/*/owned/tags'};

beforeAll(() => initializePersistence());

const enter = async (fields: AccountFields, {hasPackages = true} = {}) => {
  const id = signIn(standIn.server, standIn.server.control.member(fields));
  const {benefits, boostProfile, shop, user} = context;
  benefits.actions.reset();
  user.tags.actions.reset();
  await Promise.all([
    finished(done => shop.actions.fetchVozizBalance(done)),
    finished(done => boostProfile.actions.fetchBoostProfileBalance(done)),
    finished(done => user.tags.actions.fetchUserTags({}, done)),
    finished(done => user.tags.actions.fetchUserExperimentTags(done)),
    hasPackages && finished(done => benefits.actions.fetchBenefits(done)),
  ]);
  // Signing in and loading make requests of their own. Clearing after them lets `orders` and
  // `opened` show only what the test itself caused.
  jest.clearAllMocks();
  standIn.server.log.clear();
  return id;
};

/**
 * Resolves with the way it ended: 'on', 'failed' when an alert is due, or 'left' when the member
 * only closed the shop. It stays pending if neither callback is called.
 */
const boost = () =>
  new Promise(resolve =>
    checkForVozizPurchaseAndActivateBoost(
      () => resolve('on'),
      showAlert => resolve(showAlert ? 'failed' : 'left'),
    ),
  );

const orders = () =>
  standIn.server.log.after().flatMap(({path, body}) => (path.endsWith('/purchase') ? [body] : []));
const ONE_BOOST = [{id: 'boost-orvel', count: 1}];

const opened = () => navigate.mock.calls.map(([name]) => name);
const lastOpened = () => navigate.mock.lastCall?.[1] as unknown as Required<ParamsOf<'BuyVoziz'>>;

// A boost costs 50 here: the last case has exactly that and may buy, while the next table starts
// from 49 and is sent to the shop.
test.each([
  {when: 'a held boost costs nothing', boosts: 1, balance: 500, bought: []},
  {when: 'and needs no Voziz', boosts: 1, balance: 0, bought: []},
  {when: 'the exact price is enough', boosts: 0, balance: 50, bought: ONE_BOOST},
])('$when', async ({boosts, balance, bought}) => {
  await enter({boosts, balance});
  expect(await boost()).toBe('on');
  expect(orders()).toEqual(bought);
  expect(opened()).toEqual([]);
});

test.each([
  {who: 'anybody', fields: {}, screens: ['BuyPremium', 'BuyVoziz']},
  {who: 'a subscriber', fields: {tags: {subscription: true}}, screens: ['BuyVoziz']},
  {
    who: 'one whose premium would bring none',
    fields: {experiments: [ExperimentTag.E7BSubWithoutVoziz]},
    screens: ['BuyVoziz'],
  },
])('short of Voziz, $who is offered $screens and may leave', async ({fields, screens}) => {
  await enter({...fields, balance: 49});
  const outcome = boost();
  // Nothing is awaited between the rounds, so leaving one screen must open the next before
  // `onCancelOrError` returns.
  for (const _screen of screens) {
    expect(lastOpened().reason).toBe('boost');
    lastOpened().onCancelOrError();
  }
  expect(await outcome).toBe('left');
  expect(opened()).toEqual(screens);
  expect(orders()).toEqual([]);
});

test('after a purchase the boost is bought, also before the new balance is known', async () => {
  const id = await enter({balance: 0});
  const outcome = boost();
  standIn.server.control.change(id, {balance: 50});
  // The app now knows no balance at all, yet the order must go out: `purchaseAndActivateBoost`
  // does not compare the balance with the price again.
  context.shop.actions.reset();
  lastOpened().onSuccess();
  expect(await outcome).toBe('on');
  expect(orders()).toEqual(ONE_BOOST);
});

test('whoever leaves the offer of premium with premium gets the boost, and no second offer', async () => {
  const id = await enter({balance: 0});
  const outcome = boost();
  standIn.server.control.change(id, {balance: 50, tags: {subscription: true}});
  lastOpened().onCancelOrError();
  expect(opened()).toEqual(['BuyPremium']);
  expect(await outcome).toBe('on');
});

test('a boost is on when only the answer to its start is lost, however late that is known', async () => {
  await enter({balance: 100});
  // This time the start never takes effect. The boost is paid for and still held, which is why the
  // second try orders nothing.
  standIn.server.rule({...ACTIVATION, drop: true, times: 1});
  expect(await boost()).toBe('failed');
  // Now the boost does start and only the answer is lost. The balance tells: one boost was held
  // before and none is left, so `activateBoostProfile` reports success in spite of the error.
  standIn.server.rule({...ACTIVATION, breakAfter: 1, times: 1});
  // Longer than the three seconds of `LONGEST_LOADING`, so the check after a lost answer needs a
  // longer limit than the first loading has.
  standIn.server.rule({...ACTIVATION, method: 'GET', holdMs: 3500, times: 1});
  expect(await boost()).toBe('on');
  expect(orders()).toEqual(ONE_BOOST);
});

test('the shop does not open for whoever comes after the member', async () => {
  await enter({balance: 0});
  // Not awaited, because after the sign-out neither callback comes.
  boost();
  signOut();
  lastOpened().onCancelOrError();
  expect(opened()).toEqual(['BuyPremium']);
});

test('packages that are missing are loaded; without them nobody is sent to pay', async () => {
  await enter({balance: 50}, {hasPackages: false});
  // An empty list loads without an error but leaves the price undefined, which must end as a
  // failure and not as an offer. Each rule serves one request, so the third try gets the real
  // packages.
  standIn.server.rule({...PACKAGES, body: {packages: []}, times: 1});
  expect(await boost()).toBe('failed');
  standIn.server.rule({...PACKAGES, status: 500, times: 1});
  expect(await boost()).toBe('failed');
  expect(await boost()).toBe('on');
  expect(orders()).toEqual(ONE_BOOST);
  expect(opened()).toEqual([]);
});

test('nobody is sent to pay on balances that have not come yet', async () => {
  for (const [fields, bought] of [
    [{balance: 50}, ONE_BOOST],
    [{boosts: 1}, []],
  ] as const) {
    await enter(fields);
    // Without a fresh load the 50 Voziz or the held boost would be overlooked, and the member sent
    // to the shop.
    context.shop.actions.reset();
    context.boostProfile.actions.reset();
    expect(await boost()).toBe('on');
    expect(orders()).toEqual(bought);
  }
  expect(opened()).toEqual([]);
});

// `spends` counts orders, refused ones included. A refused purchase is ordered again, which makes
// 2; after a refused activation the bought boost is still held, so the order stays at 1.
test.each([
  {
    rule: {...PURCHASE, status: 400},
    message: 'purchase-boost-error',
    error: 'PaymentRequired',
    spends: 2,
  },
  {
    rule: {...ACTIVATION, status: 409},
    message: 'activate-boost-error',
    error: 'AlreadyBoosted',
    spends: 1,
  },
])(
  '$message is logged, and the next try pays once at most',
  async ({rule, message, error, spends}) => {
    await enter({balance: 100});
    standIn.server.rule({...rule, times: 1});
    expect(await boost()).toBe('failed');
    expect(log).toHaveBeenCalledWith({
      service: 'boosts',
      message,
      payload: {boostsBalance: expect.any(Number), error},
    });
    expect(await boost()).toBe('on');
    expect(orders()).toHaveLength(spends);
    // One price has gone from the 100 in both cases, since the refused order cost nothing.
    await until(() => context.shop.selectors.vozizBalance === 50);
  },
);
