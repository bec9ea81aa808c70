import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {acceptWelcomeBonus, declineWelcomeBonus} from './welcomeBonus';

const standIn = startStandIn();

const BONUS = {method: 'PUT', path: '/**/welcome.bonus', times: 1};

const signInWithBonus = () =>
  signIn(standIn.server, standIn.server.control.member({welcomeBonus: 'issued'}));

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
