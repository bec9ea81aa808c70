import type {ServerAnswer, ServerQuestion} from '@/api/records';
import {INTERESTS} from './interests';
import {
  DESIRES,
  GENDER_IDENTITIES,
  LOOKING_FOR,
  PARTNER_ANSWERS,
  RELATIONSHIP_GOALS,
  RELATIONSHIP_PREFERENCES,
  SEXUAL_IDENTITIES,
  SEXUAL_ORIENTATIONS,
} from './vocabulary';

type Rules = Partial<Pick<ServerQuestion, 'isMultipleAnswers' | 'canSkip' | 'canAddCustom'>>;

const ask = (
  id: string,
  question: string,
  answers: ServerAnswer[],
  {isMultipleAnswers = false, canSkip = false, canAddCustom = false}: Rules = {},
): ServerQuestion => ({id, question, isMultipleAnswers, canSkip, canAddCustom, answers});

/** Asked while the server's own questionnaire cannot be had. */
export const builtInQuizQuestions: {questions: ServerQuestion[]} = {
  questions: [
    ask('gender-identity', 'Who Are You?', GENDER_IDENTITIES),
    ask('sexual-orientation', 'Describe Your\nSexuality', SEXUAL_ORIENTATIONS),
    ask('sexual-identity', 'Your Sexual Identity', SEXUAL_IDENTITIES, {
      isMultipleAnswers: true,
      canSkip: true,
    }),
    ask('relationship-preference', 'Relationship\nPreference', RELATIONSHIP_PREFERENCES),
    ask('partner', 'Do You Have a\nPartner?', PARTNER_ANSWERS),
    ask('desires', 'Choose Your Desires', DESIRES, {
      isMultipleAnswers: true,
      canSkip: true,
      canAddCustom: true,
    }),
    ask(
      'interests',
      'Your Lifestyle',
      Object.entries(INTERESTS).map(([id, text]) => ({id, text})),
      {isMultipleAnswers: true, canSkip: true},
    ),
    ask('looking-for', 'Who Are You Looking For?', LOOKING_FOR, {isMultipleAnswers: true}),
    ask('desired-relationship', 'What Are You Looking For?', [], {canSkip: true}),
    ask('relationship-goals', 'Your Relationship\nGoals<b>', RELATIONSHIP_GOALS, {
      isMultipleAnswers: true,
    }),
  ],
};

/** Campus students get the same questions. */
export const builtInStudentQuizQuestions = builtInQuizQuestions;
