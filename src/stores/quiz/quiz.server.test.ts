import {finished} from '@/core/flux';
import {initializePersistence} from '@/core/persistence';
import {clearPersistence} from '@/services/session/clearPersistence';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';
import {builtInQuizQuestions} from './builtInQuestions';
import {QuizQuestionIds} from './quizState';

const standIn = startStandIn();
const questionId = QuizQuestionIds.DesiresQuestion;

beforeAll(() => initializePersistence());
beforeEach(() => {
  signIn(standIn.server, standIn.server.control.member());
  clearPersistence('1');
  context.quiz.store.recycle();
});

const fetchQuestions = () => completed(done => context.quiz.actions.fetchQuizQuestions(done));
const desires = () =>
  context.quiz.selectors.questions.find(({id}) => id === questionId)?.answers ?? [];
const beach = {id: 'beach-custom', text: 'beach'};

test('a questionnaire that was broken off goes on after a restart', async () => {
  const {actions, selectors, store} = context.quiz;
  await fetchQuestions();
  actions.addCustomDesire('beach');
  actions.setQuizResult({questionId, answer: ['bdsm', beach.id, beach.id]});
  actions.setStep('PartnerQuestion');
  expect(selectors.result).toContainEqual({questionId, answer: ['bdsm', beach.id, beach.id]});

  store.recycle();
  expect(selectors).toMatchObject({step: 'PartnerQuestion', questions: []});
  await fetchQuestions();
  await fetchQuestions();
  expect(desires()).toHaveLength(17);
  expect(desires().at(-1)).toEqual(beach);

  actions.removeCustomDesire(beach.id);
  expect(desires()).toHaveLength(16);
  actions.setStep(null);
  store.recycle();
  expect(selectors.step).toBe('');
});

test('the next member is offered nothing of the former one', async () => {
  const {actions, selectors, store} = context.quiz;
  await fetchQuestions();
  actions.addCustomDesire('beach');
  actions.setQuizResult({questionId, answer: [beach.id]});
  clearPersistence('1');
  const isClean = () => {
    expect(desires()).toHaveLength(16);
    expect(selectors.temporaryAnswers).toEqual({});
    expect(selectors.result).toContainEqual({questionId, answer: ''});
  };
  isClean();
  store.recycle();
  await fetchQuestions();
  isClean();
});

test('a silent server leaves nobody before an empty page, and its questions still count', async () => {
  const {actions, selectors} = context.quiz;
  const question = {id: 'partner', question: 'Are you single?', answers: []};
  standIn.server.rule({path: '/quiz/**', delayMs: 3500, body: {questions: [question]}, times: 1});
  const start = Date.now();
  const answer = finished(done => actions.fetchQuizQuestions(done));
  await until(() => selectors.questions.length === 10);
  expect(Date.now() - start).toBeLessThan(3000);
  await answer;
  expect(selectors.questions).toEqual([question]);
});

test('questions that come later leave the one that is being answered as it is', async () => {
  const {actions, selectors} = context.quiz;
  await fetchQuestions();
  const {questions} = selectors;
  const asked = questions.find(({id}) => id === QuizQuestionIds.PartnerQuestion);
  actions.setStep('PartnerQuestion');
  const answer = (...ids: string[]) => {
    const later = ids.map(id => ({id, question: 'Another one?', answers: []}));
    standIn.server.rule({path: '/quiz/**', body: {questions: later}, times: 1});
    return fetchQuestions();
  };
  await answer('looking-for', 'partner');
  expect(selectors.questions).toEqual([expect.objectContaining({question: 'Another one?'}), asked]);
  await answer('looking-for');
  expect(selectors.questions).toContainEqual(asked);
  actions.setStep('LookingForQuestion');
  await answer('partner');
  expect(selectors.questions).not.toContainEqual(asked);

  // A failure does not take the server's own questions away either.
  standIn.server.rule({path: '/quiz/**', status: 500, times: 1});
  await fetchQuestions();
  expect(selectors.questions).toHaveLength(2);
});

test('without the server the built-in questions are asked, and stay as they are', async () => {
  const {actions, selectors} = context.quiz;
  actions.setQuizResult({questionId, answer: [beach.id]});
  standIn.server.rule({path: '/quiz/**', status: 500, times: 2});
  await fetchQuestions();
  await completed(done => actions.fetchQuizQuestionsForStudents(done));
  expect(selectors.questions).toHaveLength(10);
  expect(desires()).toHaveLength(17);
  expect(builtInQuizQuestions.questions.find(({id}) => id === questionId)?.answers).toHaveLength(
    16,
  );
  standIn.server.rule({path: '/quiz/**', status: 200, body: {}, times: 1});
  await fetchQuestions();
  expect(selectors.questions).toHaveLength(10);
});
