import {act, renderHook, waitFor} from '@testing-library/react-native';
import {context} from '@/stores/context';
import {completed, signIn, signOut} from '../../../../test/member';
import {startStandIn} from '../../../../test/standIn';
import {useDrawResult} from './useDrawResult';

const standIn = startStandIn();

const PATIENT = {timeout: 15_000};

const signInAsWinner = () => {
  const {control, world} = standIn.server;
  signOut();
  const member = world.member(signIn(standIn.server, control.member()));
  world.draw.set(member, '500usd');
  return member;
};

const fetchHistory = () => completed(context.benefits.actions.fetchDailyDropHistory);

test('a prize that could not be read is asked for until it shows', async () => {
  signInAsWinner();
  standIn.server.rule({path: '/benefits/*/dailydrop/history', status: 500, times: 2});
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  await waitFor(
    () => expect(result.current).toEqual({isWinner: true, benefit: '500usd', isClaimed: false}),
    PATIENT,
  );
});

test("yesterday's prize is not won again, and today's stays won once it is claimed", async () => {
  const {draw} = standIn.server.world;
  const member = signInAsWinner();
  draw.claim(member);
  await fetchHistory();
  const {result} = renderHook(useDrawResult);
  expect(result.current).toEqual({isWinner: false, benefit: undefined, isClaimed: false});

  draw.set(member, '50usd');
  await act(fetchHistory);
  await act(() => completed(context.benefits.actions.receiveDailyDropBenefit));
  expect(result.current).toEqual({isWinner: true, benefit: '50usd', isClaimed: true});
});
