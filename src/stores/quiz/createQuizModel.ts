import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {
  type KeyIn,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
  type Storable,
} from '@/core/persistence';
import {context} from '../context';
import {createQuizActions} from './createQuizActions';
import {
  initialQuizState,
  withAnswer,
  withCustomDesire,
  withoutAnswers,
  withoutCustomDesire,
  withQuestions,
} from './quizState';

type Scope = 'registration-quiz';

const keep = <Key extends KeyIn<Scope>>(key: Key, value: Storable<Scope, Key>) =>
  Persistence.shared(PersistenceScopes.RegistrationQuiz)
    .storeAsync(key, value)
    .catch(logFailure('Storing the questionnaire'));

export const QuizModel = defineModel({
  name: 'quiz',
  state: initialQuizState,
  actions: createQuizActions,
  on: {
    fetchQuizQuestions: withQuestions,
    fetchQuizQuestionsForStudents: withQuestions,
    setQuizResult: withAnswer,
    setStep: (_state, step) => ({step}),
    resetTemporaryAnswers: () => ({temporaryAnswers: {}}),
    reset: withoutAnswers,
    addCustomDesire: withCustomDesire,
    removeCustomDesire: withoutCustomDesire,
  },
  onCreated: ({store, actions}) => {
    store.bindAction(actions.setQuizResult, () =>
      keep(PersistenceKeys.QuizTemporaryAnswers, store.getState().temporaryAnswers),
    );
    store.bindAction(actions.setStep, step => {
      keep(PersistenceKeys.QuizStep, step);
      if (step) {
        keep(PersistenceKeys.QuizOwner, context.identity.selectors.userId);
      }
    });
  },
});

/** The registration questionnaire: its questions, the answers so far and where the member is. */
export const createQuizModel = () => {
  const {store, actions} = Flux.shared().get(QuizModel);
  const selectors = selectorsOf(store, {
    questions: byValue(state => state.questions),
    step: state => state.step,
    temporaryAnswers: state => state.temporaryAnswers,
    result: state => state.result,
  });
  return {store, actions, selectors};
};
