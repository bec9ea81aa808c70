import {
  GenderIdentityPreferences,
  type ServerAiPreferences,
  type ServerPreferences,
  UserGender,
} from '@/api';
import {type QuizAnswer, QuizQuestionIds} from '@/stores/quiz/quizState';

/** What a screen with options hands over; nothing was chosen when `answer` is absent. */
export type QuestionAnswer = {questionId: string; answer?: QuizAnswer};

/** A name or a birthday, a height, the answer to a question, or nothing. */
export type StepAnswer = string | number | QuestionAnswer | undefined;

export const isQuestionAnswer = (answer: StepAnswer): answer is QuestionAnswer =>
  typeof answer === 'object';

const HAVE_PARTNER = 'have-partner';

export const hasPartner = (answer: QuizAnswer | undefined) => answer === HAVE_PARTNER;

/** The profile knows two genders: everybody but men sees what women see. */
export const profileGender = (identity: QuizAnswer | undefined) =>
  identity === GenderIdentityPreferences.Man ? UserGender.Male : UserGender.Female;

export const companionGender = (identity: QuizAnswer | undefined): ServerAiPreferences['gender'] =>
  identity === GenderIdentityPreferences.Man
    ? UserGender.Male
    : identity === GenderIdentityPreferences.Woman
      ? UserGender.Female
      : 'other';

/** The change of the member's preferences that an answer stands for. */
export const answerToPreferenceAdapter = ({
  questionId,
  answer,
}: QuestionAnswer): ServerPreferences | undefined => {
  if (questionId === QuizQuestionIds.PartnerQuestion) {
    return {partner: hasPartner(answer)};
  }
  return answer && questionId !== QuizQuestionIds.InterestsQuestion
    ? {[questionId]: answer}
    : undefined;
};
