import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {completed, signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {BoostProfileError} from './boostProfileState';

const standIn = startStandIn();
afterEach(() => jest.useRealTimers());

const enter = (fields = {}) => {
  const me = standIn.server.control.member(fields);
  signIn(standIn.server, me);
  context.boostProfile.actions.reset();
  standIn.server.log.clear();
  return me;
};

const boosts = () =>
  standIn.server.log
    .after()
    .filter(({method}) => method === 'PUT')
    .map(({body}) => body);
const activate = () => completed(done => context.boostProfile.actions.activateBoostProfile(done));

test('a boost is spent and runs as long as it lasts; a second one has to wait', async () => {
  const {id} = enter({boosts: 2});
  const {actions, selectors} = context.boostProfile;
  // An entry that is none does not hide the boosts behind it.
  const ownedTags = [null, {Tag: 'users.boosted', Count: 2, Ttl: '00:30:00'}];
  const path = `/users/${id}/owned/tags`;
  standIn.server.rule({method: 'GET', path, status: 200, body: {ownedTags}, times: 1});
  await completed(done => actions.fetchBoostProfileBalance(done));
  expect(selectors.balance).toBe(2);
  const start = Date.now();
  expect(await activate()).toBeUndefined();
  expect(boosts()).toEqual([{tag: 'users.boosted', ttl: '00:30:00'}]);
  expect(selectors.endTime - start).toBeGreaterThanOrEqual(1_800_000);
  await until(() => selectors.balance === 1);

  await activate();
  expect(selectors.error).toBe(BoostProfileError.AlreadyBoosted);
  await completed(done => actions.fetchBoostProfileBalance(done));
  expect(selectors.error).toBeUndefined();
});

test('what was just bought is waited for', async () => {
  const {id} = enter();
  const activated = activate();
  standIn.server.control.change(id, {boosts: 1});
  await activated;
  expect(boosts()).toHaveLength(1);
  expect(context.boostProfile.selectors.error).toBeUndefined();
});

test('but not for ever, and not beyond the member', async () => {
  enter();
  jest.useFakeTimers();
  const outcome = activate();
  await jest.advanceTimersByTimeAsync(31_000);
  await outcome;
  expect(context.boostProfile.selectors.error).toBe(BoostProfileError.Unknown);

  context.boostProfile.actions.activateBoostProfile();
  signOut();
  realtimeEvents.emit(WsEventType.OwnedTagsChanged, {balance: 3, change: 3, ttl: '00:30:00'});
  await jest.advanceTimersByTimeAsync(1000);
  expect(boosts()).toEqual([]);
});
