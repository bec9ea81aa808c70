import {initializePersistence} from '@/core/persistence';
import {signIn} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {keepQuizForOwner} from './temporaryData';
import {isLost, saveAnswer, unsavedAnswers} from './unsavedAnswers';

const standIn = startStandIn();

test('an answer that the server refuses holds back no other', async () => {
  await initializePersistence();
  const {control, rule, world} = standIn.server;
  const id = signIn(standIn.server, control.member({preferences: {}}));
  const changes = [{partner: false}, {desires: ['fun']}];
  const allow = rule({method: 'PATCH', path: '/**', status: 500});
  changes.forEach(change => saveAnswer('preferences', change));
  await until(() => changes.every(change => isLost('preferences', change)));
  allow();
  rule({method: 'PATCH', path: '/**', status: 400, times: 1});
  keepQuizForOwner(id);
  await until(() => Object.keys(unsavedAnswers().preferences ?? {}).length === 1);
  expect(Object.keys(world.member(id).preferences)).toHaveLength(1);
});
