import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {completed, signIn} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

test('the balance is loaded, follows the server, and leaves with the member', async () => {
  const {id, token} = standIn.server.control.member({balance: 120});
  signIn(standIn.server, {id, token});
  const {actions, selectors} = context.shop;
  await completed(done => actions.fetchVozizBalance(done));
  expect(selectors.vozizBalance).toBe(120);
  // The event brings 70 without a request. The load after it fails, so 70 can only remain if a
  // failure leaves the balance alone.
  realtimeEvents.emit(WsEventType.CoinsChanged, {balance: 70});
  standIn.server.rule({path: `/credits/accounts/${id}/balance`, status: 500, times: 1});
  expect(await completed(done => actions.fetchVozizBalance(done))).toMatchObject({status: 500});
  expect(selectors.vozizBalance).toBe(70);
  // Back to the initial state, whose balance is 0.
  actions.reset();
  expect(selectors.vozizBalance).toBe(0);
});
