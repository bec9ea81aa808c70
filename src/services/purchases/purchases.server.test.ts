import {firstValueFrom, take, toArray} from 'rxjs';
import type {OperatingSystem} from '@/platform/device/types';
import {type StandIn, startServer} from '../../../server/startServer';
import {payingPhone} from '../../../test/payingPhone';
import {until} from '../../../test/standIn';
import {premiumOptions} from './catalogue/premiumOptions';

const [SMALL, MIDDLE, LARGE] = ['orvel.voziz.20', 'orvel.voziz.100', 'orvel.voziz.500'] as const;
const [WEEK, MONTH] = ['orvel.premium.week', 'orvel.premium.month'] as const;
const EXCHANGES = '/credits/mall/*/exchanges';
const SYSTEMS = ['android', 'ios'] as const;

let server: StandIn;
beforeAll(async () => {
  server = await startServer();
});
beforeEach(() => server.reset());
afterEach(() => jest.useRealTimers());
afterAll(() => server.close());

const signedIn = (system: OperatingSystem) => {
  const phone = payingPhone(server, system);
  const me = server.control.member();
  phone.signIn(me);
  return {phone, me};
};

const posts = () =>
  server.log.after().flatMap(({method, path, body}) => {
    const name = method === 'POST' && path.match(/^\/credits\/mall\/\d+\/(.*)/)?.[1];
    return name ? [{name, body}] : [];
  });

const booked = () => server.world.receipts.booked.map(({sku}) => sku);

describe('a purchase', () => {
  test('of an Android subscription is exchanged by a created receipt and stays unconsumed', async () => {
    const {phone} = signedIn('android');
    expect(await phone.buy(MONTH)).toBe(true);

    const terms = {method: 'google', shop: 'android'};
    const requisites = {signature: expect.any(String), receipt: expect.stringContaining(MONTH)};
    const receipt = expect.stringMatching(/^\w{24}$/);
    expect(posts()).toEqual([
      {name: 'receipts', body: {...terms, amount: 50, price: 29.99, sku: MONTH, requisites}},
      {name: 'exchanges', body: {...terms, receipt, meta: {reason: 'out-of-likes'}}},
    ]);
    expect(phone.states()).toEqual(['running']);

    await phone.restore();
    expect(posts()).toHaveLength(2);
  });

  test.each(['Cancel', 'Refuse'] as const)('answered with %s reaches no server', async answer => {
    const {phone} = signedIn('ios');
    phone.onSheet = async () => answer;
    expect(await phone.buy(SMALL)).toBe(false);
    expect(posts()).toEqual([]);
  });

  test('that was granted succeeds although the state request and the finishing fail', async () => {
    const {phone} = signedIn('ios');
    const allow = server.rule({path: '/credits/mall/*/apple/transactions', status: 500});
    expect(await phone.buy(SMALL)).toBe(true);
    allow();
    phone.settings = {failing: ['finish']};
    expect(await phone.buy(MIDDLE)).toBe(true);
    expect(phone.states()).toEqual(['over', 'unfinished']);

    phone.settings = {};
    await phone.buy(MIDDLE);
    await phone.restore();
    expect(phone.states()).toEqual(['over', 'over', 'over']);
    expect(booked()).toEqual([SMALL, MIDDLE, MIDDLE]);
  });

  test("of a subscription replaces the member's own, never a pack or another member's", async () => {
    const {phone} = signedIn('android');
    server.rule({path: EXCHANGES, status: 500, times: 1});
    expect([await phone.buy(SMALL), await phone.buy(WEEK)]).toEqual([false, true]);
    await phone.buy(MONTH);
    expect(phone.states()).toEqual(['unfinished', 'over', 'running']);

    phone.signIn(server.control.member());
    await phone.buy(WEEK);
    expect(phone.states()).toEqual(['unfinished', 'over', 'running', 'running']);
  });

  test('counts as made in this session only for a member who is still there', async () => {
    const {phone} = signedIn('android');
    const {purchasePremiumState} = require('@/core/state') as typeof import('@/core/state');
    server.rule({path: EXCHANGES, delayMs: 200, times: 1});
    const buying = phone.buy(SMALL);
    await until(() => posts().length);
    phone.signIn(server.control.member());
    await buying;
    expect(purchasePremiumState.inCurrentSession).toBe(false);

    await phone.buy(MIDDLE);
    expect(purchasePremiumState.inCurrentSession).toBe(true);
  });

  test.each(SYSTEMS)('whose answer is lost on %s is never paid twice', async system => {
    const {phone} = signedIn(system);
    server.rule({path: EXCHANGES, breakAfter: 1, times: 1});
    expect(await phone.buy(SMALL)).toBe(true);

    const allow = server.rule({path: EXCHANGES, drop: true});
    expect(await phone.buy(MIDDLE)).toBe(false);
    allow();
    expect(await phone.buy(MIDDLE)).toBe(true);
    expect(booked()).toEqual([SMALL, MIDDLE]);
    expect(phone.states()).toEqual(['over', 'over']);
  });

  test('is made, however slowly, when a gateway answers first', async () => {
    const {phone} = signedIn('ios');
    server.rule({path: EXCHANGES, holdMs: 3500, times: 1});
    server.rule({path: EXCHANGES, status: 504, times: 1});
    expect(await phone.buy(SMALL)).toBe(true);
    expect(phone.states()).toEqual(['over']);
  });

  test('that the store has refused is not made up for by an old renewal on its list', async () => {
    const {phone} = signedIn('ios');
    await phone.buy(MONTH);
    phone.charges = phone.charges.map(charge => ({...charge, id: 'renewal'}));
    phone.onSheet = async () => 'Refuse';
    expect([await phone.buy(MONTH), await phone.buy(MONTH)]).toEqual([false, false]);
    expect(booked()).toEqual([MONTH]);
  });

  test('that the sheet has answered with is owed, also when the store had listed it before', async () => {
    const {phone} = signedIn('ios');
    phone.onSheet = async () => 'Charge and Fail';
    expect(await phone.buy(MONTH)).toBe(false);
    // An App Store sells a subscription once: its sheet answers with the one that runs.
    const {requestPurchase} = phone.store;
    phone.store.requestPurchase = async () => (await phone.store.availablePurchases())[0] ?? null;
    phone.restart();
    server.rule({path: EXCHANGES, status: 500, times: 1});
    expect(await phone.buy(MONTH)).toBe(false);

    phone.store.requestPurchase = requestPurchase;
    phone.onSheet = async () => 'Refuse';
    phone.restart();
    expect(await phone.buy(MONTH)).toBe(true);
  });

  test('of a subscription that an Android store sold without saying so is done at the next press', async () => {
    const {phone} = signedIn('android');
    phone.onSheet = async () => 'Charge and Fail';
    expect([await phone.buy(MONTH), await phone.buy(MONTH)]).toEqual([false, true]);
    expect(phone.states()).toEqual(['running']);
  });

  test('as a stream starts at once, and once however many listen', async () => {
    const {phone} = signedIn('ios');
    const {Purchase} = require('./Purchase') as typeof import('./Purchase');
    const result$ = Purchase.pay(await phone.invoiceOf(SMALL), 'manual');
    await until(() => booked().length);
    const results = [await firstValueFrom(result$), await firstValueFrom(result$)];
    expect(results).toEqual([{success: true}, {success: true}]);
    expect(phone.states()).toEqual(['over']);
  });

  test('is not held back for good by a store call that never ends', async () => {
    const {phone} = signedIn('ios');
    const invoice = await phone.invoiceOf(SMALL);
    jest.useFakeTimers();
    phone.settings = {silent: ['availablePurchases']};
    const restored = phone.restore().catch(String);
    await jest.advanceTimersByTimeAsync(0);
    phone.onSheet = jest.fn(() => new Promise(answer => setTimeout(answer, 600_000, 'Cancel')));
    const ended = jest.fn();
    phone.pay(invoice, 'manual').then(ended);

    await jest.advanceTimersByTimeAsync(500_000);
    expect(await restored).toMatch('No answer');
    expect(phone.onSheet).toHaveBeenCalled();
    // The sheet itself waits for as long as the member likes.
    expect(ended).not.toHaveBeenCalled();
  });
});

describe.each(SYSTEMS)('restoring on %s', system => {
  test('goes on after a refused purchase, only for who paid, and logs no proof', async () => {
    const {phone, me} = signedIn(system);
    const allow = server.rule({path: EXCHANGES, status: 500});
    for (const sku of [SMALL, MIDDLE, LARGE]) {
      await phone.buy(sku);
    }
    allow();

    phone.restart();
    phone.signIn(server.control.member());
    await phone.restore();
    expect(posts()).toHaveLength(3);

    phone.signIn(me);
    server.rule({path: EXCHANGES, status: 400, times: 1});
    // The newest rule takes the first request and lets it through.
    server.rule({path: EXCHANGES, delayMs: 1, times: 1});
    await expect(phone.restore()).rejects.toMatchObject({status: 400});
    expect(booked()).toEqual([SMALL, LARGE]);
    expect(phone.states()).toEqual(['over', 'unfinished', 'over']);
    expect(posts().at(-1)?.body).toMatchObject({meta: {reason: 'restore-purchase'}});
    await until(
      () => server.log.after().filter(({path}) => path.endsWith('/balance')).length === 2,
    );

    expect(phone.logged.map(({message}) => message)).toContain('Restore: exchange purchase');
    expect(JSON.stringify(phone.logged)).not.toMatch(/receipt:|signature|token-|Token/);
  });

  test('waits for a purchase that runs, and for itself', async () => {
    const {phone} = signedIn(system);
    server.rule({path: EXCHANGES, delayMs: 200});
    const buying = phone.buy(SMALL);
    await until(() => phone.charges.length);
    await Promise.all([buying, phone.restore()]);
    expect(posts()).toHaveLength(1);

    phone.onSheet = async () => 'Charge and Fail';
    await phone.buy(MIDDLE);
    await Promise.all([phone.restore(), phone.restore()]);
    expect(posts()).toHaveLength(2);
    expect(booked()).toEqual([SMALL, MIDDLE]);
  });
});

test("on iOS the transaction's state decides whether a restored purchase is finished", async () => {
  const {phone} = signedIn('ios');
  await phone.store.requestPurchase(SMALL);
  server.rule({path: '/credits/mall/*/apple/transactions', status: 200, body: {}, times: 1});
  await phone.restore();
  expect(phone.states()).toEqual(['unfinished']);

  server.rule({path: EXCHANGES, status: 200, body: {ok: false}});
  await phone.restore();
  expect(phone.states()).toEqual(['over']);
});

describe('the stock', () => {
  test.each(SYSTEMS)("has the store's prices and trials on %s", async system => {
    const {phone} = signedIn(system);
    phone.settings = {
      currency: 'EUR',
      rate: 2,
      trials: {[MONTH]: 'P1W'},
      introductory: {[WEEK]: 1.99},
      unknown: ['orvel.premium.quarter'],
    };
    expect(premiumOptions(await firstValueFrom(phone.stock()))).toMatchObject([
      {priceWithSign: '15.98 €', introductoryPrice: '1.99 €', trialPeriod: undefined},
      {priceWithSign: '59.98 €', introductoryPrice: '', trialPeriod: {days: 7}},
      {priceWithSign: '$59.99'},
    ]);
  });

  test('is read again after a failure of the store and after a purchase', async () => {
    const {phone} = signedIn('android');
    phone.settings = {failing: ['products']};
    await expect(firstValueFrom(phone.stock())).rejects.toThrow('The store has failed');
    phone.settings = {};

    const sizes: number[] = [];
    const reading = phone.stock().subscribe(stock => sizes.push(stock.length));
    const invoice = await phone.invoiceOf(SMALL);
    server.control.setProducts(server.world.receipts.products.slice(0, 2));
    await phone.pay(invoice, 'manual');
    await until(() => sizes.length === 2);
    reading.unsubscribe();
    expect(sizes).toEqual([7, 2]);
  });

  test('begins with the cached list, which a read without the cache empties', async () => {
    const {phone} = signedIn('ios');
    const sizes = async (count: number, useCache: boolean, amount?: number) => {
      const lists = await firstValueFrom(
        phone.stock(amount, useCache).pipe(take(count), toArray()),
      );
      return lists.map(list => list.length);
    };
    expect(await sizes(1, true)).toEqual([7]);
    expect(await sizes(2, true)).toEqual([7, 7]);
    await sizes(1, false);
    expect(await sizes(2, true)).toEqual([0, 7]);
    expect([await sizes(1, true, 100), await sizes(1, true, 501)]).toEqual([[2], [7]]);
  });
});
