import {initializePersistence} from '@/core/persistence';
import {context} from '@/stores/context';
import {signIn, signOut} from '../../../../test/member';
import {startStandIn, until} from '../../../../test/standIn';
import {QuizFillingHelper} from '../QuizFillingHelper';
import {keepQuizForOwner} from './temporaryData';
import {isLost, saveAnswer, unsavedAnswers} from './unsavedAnswers';

const standIn = startStandIn();
beforeAll(() => initializePersistence());

test('a press that counts after the session has ended moves and keeps nothing', async () => {
  signIn(standIn.server, standIn.server.control.member());
  signOut();
  const reset = jest.fn();
  const answer = {questionId: 'sexual-orientation', answer: 'queer'};
  await QuizFillingHelper.onCompleteQuestion({reset}, 'SexualOrientationQuestion', answer);
  expect(reset).not.toHaveBeenCalled();
  await QuizFillingHelper.goToApp(false);
  expect([context.quiz.selectors.step, unsavedAnswers()]).toEqual(['', {}]);
});

test('an answer that the server refuses holds back no other', async () => {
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
