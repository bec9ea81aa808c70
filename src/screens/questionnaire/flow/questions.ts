import {filter, take} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {Flux} from '@/core/flux';
import {safeSubscribe} from '@/core/streams';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';
import {type QuizQuestion, QuizQuestionIds} from '@/stores/quiz/quizState';
import type {QuizRoute} from './routeTable';

const questionIds: Partial<Record<QuizRoute, QuizQuestionIds>> = {
  GenderIdentityQuestion: QuizQuestionIds.GenderIdentityQuestion,
  SexualOrientationQuestion: QuizQuestionIds.SexualOrientationQuestion,
  PartnerQuestion: QuizQuestionIds.PartnerQuestion,
  LookingForQuestion: QuizQuestionIds.LookingForQuestion,
  SexualIdentityQuestion: QuizQuestionIds.SexualIdentityQuestion,
  RelationshipPreferenceQuestion: QuizQuestionIds.RelationshipPreferenceQuestion,
  InterestsQuestion: QuizQuestionIds.InterestsQuestion,
  RelationshipQuestion: QuizQuestionIds.RelationshipQuestion,
};

/** Runs once it is known whether the member belongs to a campus, if they are still there. */
export const onceCampusIsKnown = (run: (isStudent: boolean) => void) => {
  const isSameMember = Flux.shared().followMember();
  const tags = context.user.tags.selectors;
  const settled$ = tags.campusTagsLoadState$.pipe(
    filter(state => state === LoadState.Fulfilled || state === LoadState.Rejected),
    take(1),
  );
  safeSubscribe(settled$, () => {
    if (isSameMember()) {
      run(tags.campusTags.length > 0);
    }
  });
};

export const fetchQuizQuestions = () =>
  onceCampusIsKnown(isStudent => {
    const {fetchQuizQuestionsForStudents, fetchQuizQuestions: fetchForAll} = context.quiz.actions;
    (isStudent ? fetchQuizQuestionsForStudents : fetchForAll)();
  });

export const getQuestionsById = (id: string) =>
  context.quiz.selectors.questions.find(question => question.id === id);

type QuestionParams = Partial<Omit<QuizQuestion, 'id'>> & {
  questionId?: string;
  answers: QuizQuestion['answers'];
};

/** Without a question there is only an empty list of options. */
const questionParams = (questions: QuizQuestion[], route: QuizRoute): QuestionParams => {
  const found = questions.find(({id}) => id === questionIds[route]);
  if (!found) {
    return {answers: []};
  }
  const {id: questionId, answers, ...question} = found;
  return {...question, questionId, answers: answers ?? []};
};

export const getQuestionParamsForRoute = (route: QuizRoute) =>
  questionParams(context.quiz.selectors.questions, route);

/** The same for a component, which draws it anew when the question changes. */
export const useQuestionParams = (route: QuizRoute) =>
  questionParams(useSelector(context.quiz.selectors, 'questions'), route);
