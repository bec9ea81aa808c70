import {resetMemberValues} from '@/core/state';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {openDailyDropJoinScreen} from './openDailyDropJoinScreen';
import {acceptWelcomeBonus, declineWelcomeBonus} from './welcomeBonus';

const standIn = startStandIn();

const BONUS = {method: 'PUT', path: '/**/welcome.bonus', times: 1};

const signInWithBonus = () => {
  signOut();
  resetMemberValues();
  return signIn(standIn.server, standIn.server.control.member({welcomeBonus: 'issued'}));
};

afterEach(() => jest.restoreAllMocks());

test('a failure counts as a success only when the server has the bonus as received', async () => {
  const id = signInWithBonus();
  standIn.server.rule({...BONUS, status: 500, times: 2});
  await expect(acceptWelcomeBonus()).rejects.toMatchObject({status: 500});
  standIn.server.control.change(id, {welcomeBonus: 'received'});
  await expect(acceptWelcomeBonus()).resolves.toBeUndefined();
});

test('closing the screen does not undo an acceptance that is on its way', async () => {
  signInWithBonus();
  standIn.server.rule({...BONUS, delayMs: 100});
  const apply = jest.spyOn(context.user.tags.actions, 'applyUserWelcomeBonusTag');
  const accepted = acceptWelcomeBonus();
  declineWelcomeBonus();
  await accepted;
  expect(apply.mock.calls.map(([tag]) => tag)).toEqual(['received']);
});

test('closing the screen after a failed yes leaves the bonus, and the next member may decline', async () => {
  const {world} = standIn.server;
  const first = world.member(signInWithBonus());
  standIn.server.rule({...BONUS, status: 500});
  await expect(acceptWelcomeBonus()).rejects.toMatchObject({status: 500});
  declineWelcomeBonus();

  const second = world.member(signInWithBonus());
  declineWelcomeBonus();
  await until(() => second.welcomeBonus === 'declined');
  expect(first.welcomeBonus).toBe('issued');
});

describe('the invitation to the draw', () => {
  const HISTORY = '/benefits/dailydrop/history';
  const spyOnNavigate = () =>
    jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});

  test('does not wait for winners that never come', async () => {
    signInWithBonus();
    standIn.server.rule({path: HISTORY, silent: true});
    const navigate = spyOnNavigate();
    await openDailyDropJoinScreen();
    expect(navigate.mock.calls).toEqual([['DailyDropJoin', {winners: []}]]);
  });

  test('leaves whoever has turned to another screen alone', async () => {
    signInWithBonus();
    standIn.server.rule({path: HISTORY, delayMs: 100});
    const navigate = spyOnNavigate();
    const route = jest.spyOn(NavigationService, 'getLastRoute').mockReturnValue('Feed');
    const invitation = openDailyDropJoinScreen();
    route.mockReturnValue('Chat');
    await invitation;
    expect(navigate).not.toHaveBeenCalled();
  });
});
