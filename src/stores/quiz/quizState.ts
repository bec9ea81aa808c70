import type {ServerAnswer, ServerQuestion} from '@/api/records';
import {
  initialPersistence,
  type KeyIn,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';

export type QuizAnswerOption = ServerAnswer;

/** `type` tells how the answer is given; an absent one means by selecting. */
export type QuizQuestion = ServerQuestion & {type?: QuizQuestionType};

export const QuizQuestionType = {Select: 'select', Height: 'height', Text: 'text'} as const;
export type QuizQuestionType = (typeof QuizQuestionType)[keyof typeof QuizQuestionType];

export const QuizQuestionIds = {
  GenderIdentityQuestion: 'gender-identity',
  SexualOrientationQuestion: 'sexual-orientation',
  SexualIdentityQuestion: 'sexual-identity',
  RelationshipPreferenceQuestion: 'relationship-preference',
  PartnerQuestion: 'partner',
  DesiresQuestion: 'desires',
  InterestsQuestion: 'interests',
  LookingForQuestion: 'looking-for',
  RelationshipQuestion: 'desired-relationship',
  RelationshipGoals: 'relationship-goals',
} as const;
export type QuizQuestionIds = (typeof QuizQuestionIds)[keyof typeof QuizQuestionIds];

/** Options that a member may select in the interests question. */
export const MAX_INTERESTS_COUNT = 99;

/** Ids of the selected options, or the text written. */
export type QuizAnswer = string | string[];
export type QuizResult = {questionId: string; answer: QuizAnswer};

export type QuizState = {
  questions: QuizQuestion[];
  temporaryAnswers: Record<string, QuizAnswer>;
  /** Route of the screen at which the member goes on; empty while no questionnaire is under way. */
  step: string | null;
  result: QuizResult[];
};

const CUSTOM = '-custom';

const stored = <Key extends KeyIn<'registration-quiz'>>(key: Key) =>
  initialPersistence.read(PersistenceScopes.RegistrationQuiz, key);

export const initialQuizState = (): QuizState => ({
  questions: [],
  temporaryAnswers: stored(PersistenceKeys.QuizTemporaryAnswers) ?? {},
  step: stored(PersistenceKeys.QuizStep) || '',
  result: [],
});

/** An option that the member has added to the desires. */
const customOption = (text: string): QuizAnswerOption => ({id: text + CUSTOM, text});

const withDesires = (
  questions: QuizQuestion[],
  change: (options: QuizAnswerOption[]) => QuizAnswerOption[],
) =>
  questions.map(question =>
    question.id === QuizQuestionIds.DesiresQuestion
      ? {...question, answers: change(question.answers)}
      : question,
  );

/** They may come late: what the member is answering must not change under the finger. */
const withoutChangingStep = ({questions, step}: QuizState, loaded: QuizQuestion[]) => {
  const askedId = new Map<string | null, string>(Object.entries(QuizQuestionIds)).get(step);
  const asked = questions.find(({id}) => id === askedId);
  return asked ? [...loaded.filter(({id}) => id !== askedId), asked] : loaded;
};

/** The member's own desires stand behind the loaded options again. */
export const withQuestions = (
  state: QuizState,
  answer: QuizQuestion[] | undefined,
): Partial<QuizState> => {
  if (!answer) {
    return state;
  }
  const loaded = withoutChangingStep(state, answer);
  const selected = [state.temporaryAnswers[QuizQuestionIds.DesiresQuestion] ?? []].flat();
  const own = [...new Set(selected)].filter(id => id.endsWith(CUSTOM));
  return {
    questions: withDesires(loaded, options => [
      ...options,
      ...own.map(id => ({id, text: id.replace(CUSTOM, '')})),
    ]),
    result:
      state.result.length > 0 ? state.result : loaded.map(({id}) => ({questionId: id, answer: ''})),
  };
};

export const withAnswer = (
  state: QuizState,
  {questionId, answer}: QuizResult,
): Partial<QuizState> => ({
  result: state.result.map(entry =>
    entry.questionId === questionId ? {questionId, answer} : entry,
  ),
  temporaryAnswers: {...state.temporaryAnswers, [questionId]: answer},
});

/** The questions stay, for screens that still show them. */
export const withoutAnswers = ({questions, result}: QuizState): Partial<QuizState> => ({
  temporaryAnswers: {},
  result: result.map(({questionId}) => ({questionId, answer: ''})),
  questions: withDesires(questions, options => options.filter(({id}) => !id.endsWith(CUSTOM))),
});

export const withCustomDesire = (state: QuizState, text: string): Partial<QuizState> => ({
  questions: withDesires(state.questions, options => [...options, customOption(text)]),
});

export const withoutCustomDesire = (state: QuizState, id: string): Partial<QuizState> => ({
  questions: withDesires(state.questions, options =>
    options.filter(option => option.id !== id || !id.endsWith(CUSTOM)),
  ),
});
