import {act, renderHook, waitFor} from '@testing-library/react-native';
import {reloadEvents} from '@/services/eventsReloader/reloadEvents';
import {context} from '@/stores/context';
import {completed, signIn, signOut} from '../../../../test/member';
import {startStandIn} from '../../../../test/standIn';
import {useDrawResult} from './useDrawResult';

const standIn = startStandIn();

const PATIENT = {timeout: 15_000};

const HISTORY = '/benefits/*/dailydrop/history';

const signInAsWinner = () => {
  const {control, world} = standIn.server;
  control.moveDraw({endsIn: -1, claimEndsIn: 10});
  signOut();
  const member = world.member(signIn(standIn.server, control.member()));
  world.draw.set(member, '500usd');
  return member;
};

const fetchHistory = () => completed(context.benefits.actions.fetchDailyDropHistory);

const FIVE_HUNDRED = {isKnown: true, isWinner: true, benefit: '500usd', isClaimed: false};

test('a prize that could not be read is asked for until it shows', async () => {
  signInAsWinner();
  standIn.server.rule({path: HISTORY, status: 500, times: 2});
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  expect(result.current).toMatchObject({isKnown: false, isWinner: false});
  await waitFor(() => expect(result.current).toEqual(FIVE_HUNDRED), PATIENT);
});

test('a failed read keeps the result of this draw, not that of an earlier one', async () => {
  const {server} = standIn;
  const member = signInAsWinner();
  server.world.draw.set(member);
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  const stop = server.rule({path: HISTORY, status: 500});
  await act(fetchHistory);
  expect(result.current).toMatchObject({isKnown: true, isWinner: false});

  await act(async () => server.world.draw.finish(member, '500usd'));
  expect(result.current.isKnown).toBe(false);
  stop();
  await waitFor(() => expect(result.current).toEqual(FIVE_HUNDRED), PATIENT);
});

test('a late draw whose end was told to nobody shows after a long stay elsewhere', async () => {
  const {draw} = standIn.server.world;
  const member = signInAsWinner();
  draw.set(member);
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  expect(result.current).toMatchObject({isKnown: true, isWinner: false});
  draw.set(member, '500usd');
  act(reloadEvents);
  await waitFor(() => expect(result.current).toEqual(FIVE_HUNDRED), PATIENT);
});

test("yesterday's prize is not won again, and today's stays won once it is claimed", async () => {
  const {draw} = standIn.server.world;
  const member = signInAsWinner();
  draw.claim(member);
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  expect(result.current).toMatchObject({isWinner: false, benefit: undefined, isClaimed: false});

  draw.set(member, '50usd');
  await act(fetchHistory);
  await act(() => completed(context.benefits.actions.receiveDailyDropBenefit));
  expect(result.current).toMatchObject({isWinner: true, benefit: '50usd', isClaimed: true});
});
