import {UserPreferences} from '@/api/enumerations';
import type {ServerAnswer, ServerPreferences} from '@/api/records';
import {
  answerOf,
  initialSelection,
  optionsOf,
  toggled,
} from '@/screens/questionnaire/questions/selection';
import {excludedLookingForOptions} from '@/stores/profile/dictionaries';

// A field is chosen as in the questionnaire; here is what differs.

export type Question = {
  questionId: string;
  answers: ServerAnswer[];
  isMultipleAnswers?: boolean;
  canSkip?: boolean;
  /** Couples are not offered then. */
  isWhiteListing?: boolean;
};

export const SINGLE = 'single';
const HAVE_PARTNER = 'have-partner';

export const choicesOf = (question: Question) =>
  optionsOf(question, question.isWhiteListing ?? false);

export const storedSelection = (
  question: Question,
  value: string | string[] | boolean | null | undefined,
) => {
  const answer = typeof value === 'boolean' ? (value ? HAVE_PARTNER : SINGLE) : (value ?? []);
  // A couple that is not offered must not count towards "Anyone".
  const hidden = question.isWhiteListing ? excludedLookingForOptions : [];
  const shown = [answer].flat().filter(id => !hidden.includes(id));
  return initialSelection(question, choicesOf(question), {[question.questionId]: shown});
};

/** The last choice of a question that cannot be skipped stays; whom one looks for may be nobody. */
export const afterToggle = (question: Question, selected: string[], id: string) => {
  const next = toggled(question, choicesOf(question), selected, id);
  const mayBeEmpty = question.canSkip || question.questionId === UserPreferences.LookingFor;
  return next.length > 0 || mayBeEmpty ? next : selected;
};

export const preferenceChange = (question: Question, selected: string[]): ServerPreferences =>
  question.questionId === UserPreferences.Partner
    ? {partner: selected[0] === HAVE_PARTNER}
    : {[question.questionId]: answerOf(question, selected)};
