/*
 * Checks that a store receipt is credited once, whoever sends it and however often. Receipts are
 * exchanged over HTTP, and the outcome is read from the answers, the balances, the tags and the
 * events. The world is reset before each test, so Anna begins with nothing and Ben with 200.
 */
import {WsEventType} from '@/api/realtime/wsEventType';
import {type StandIn, startServer} from '../startServer';
import {signIn} from '../testClient';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
beforeEach(() => standIn.reset());
afterAll(() => standIn.close());

const EXCHANGE = '/credits/mall/:me/exchanges';

test('a receipt counts once, for the member who brings it first', async () => {
  const [anna, ben] = [await signIn(standIn, 'anna'), await signIn(standIn, 'ben')];
  const purchase = {
    shop: 'ios',
    method: 'apple',
    receipt: 'store:orvel.voziz.100:1',
    meta: {reason: 'serp', appleTransactionId: '71'},
  };

  expect((await anna.call('POST', EXCHANGE, purchase)).body).toEqual({ok: true});
  const {shop, method, receipt, meta} = purchase;
  expect(await anna.heard(WsEventType.CreditsMallReceiptExchanged)).toEqual([
    {'user-id': '9', amount: 100, sku: 'orvel.voziz.100', price: 10, shop, method, receipt, meta},
  ]);

  // Repeating the exchange is no error for the member who owns the receipt, so an app may safely
  // try again. Anna still ends with 100 and not 200, while Ben is told false and keeps his 200.
  expect((await anna.call('POST', EXCHANGE, purchase)).body).toEqual({ok: true});
  expect((await ben.call('POST', EXCHANGE, purchase)).body).toEqual({ok: false});
  expect([anna.member.balance, ben.member.balance]).toEqual([100, 200]);
  expect(anna.member.tags).toContain('customer');
  // Looks up the appleTransactionId sent in meta: 71 came with the purchase, 72 never did.
  expect(await anna.get('/credits/mall/:me/apple/transactions?transactionsIds=71,72')).toEqual({
    transactions: [{isGranted: true}, {isGranted: false}],
  });
});

test('a restored subscription gets its old receipt, so it does not count again', async () => {
  const anna = await signIn(standIn, 'anna');
  const buy = async () => {
    // The same store data both times, as when a purchase is restored. Registering it again must
    // return the receipt of the first time.
    const requisites = {signature: 's', receipt: '{"purchaseToken":"t"}'};
    const registered = await anna.call('POST', '/credits/mall/:me/receipts', {
      sku: 'orvel.premium.month',
      requisites,
    });
    const {receipt} = registered.body;
    const purchase = {shop: 'android', method: 'google', receipt, meta: {}};
    return (await anna.call('POST', EXCHANGE, purchase)).body;
  };

  expect([await buy(), await buy()]).toEqual([{ok: true}, {ok: true}]);
  // One subscription brings 50; had the second round counted, it would be 100.
  expect(anna.member.balance).toBe(50);
  expect(anna.member.tags).toContain('subscription');
});
