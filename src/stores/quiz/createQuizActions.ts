import {api} from '@/api';
import type {Dispatch} from '@/core/flux';
import {context} from '../context';
import {builtInQuizQuestions, builtInStudentQuizQuestions} from './builtInQuestions';
import type {QuizQuestion, QuizResult} from './quizState';

type Questionnaire = {questions?: QuizQuestion[]};

/** Without questions the questionnaire is an empty page. */
const LONGEST_WAIT = 2500;

const load =
  (request: () => Promise<{data: Questionnaire}>, builtIn: Questionnaire) =>
  () =>
  (dispatch: Dispatch<QuizQuestion[] | undefined>) => {
    const inPlaceOfNone = () =>
      context.quiz.selectors.questions.length === 0 ? builtIn.questions : undefined;
    const timer = setTimeout(() => dispatch.progress(inPlaceOfNone()), LONGEST_WAIT);
    request()
      .finally(() => clearTimeout(timer))
      .then(
        ({data}) => dispatch(data?.questions),
        () => dispatch(inPlaceOfNone()),
      );
  };

export const createQuizActions = () => ({
  fetchQuizQuestions: load(() => api.quiz.onboarding.config.get(), builtInQuizQuestions),
  fetchQuizQuestionsForStudents: load(
    () => api.quiz.onboarding.config.students.get(),
    builtInStudentQuizQuestions,
  ),

  setQuizResult: (result: QuizResult) => (dispatch: Dispatch<QuizResult>) => dispatch(result),
  /** Route of the screen at which the member goes on; null when the questionnaire is over. */
  setStep: (step: string | null) => (dispatch: Dispatch<string | null>) => dispatch(step),
  resetTemporaryAnswers: () => (dispatch: Dispatch<void>) => dispatch(),

  addCustomDesire: (text: string) => (dispatch: Dispatch<string>) => dispatch(text),
  removeCustomDesire: (id: string) => (dispatch: Dispatch<string>) => dispatch(id),
});
