import type {ServerAnswer} from '@/api/records';
import {strings} from '@/resources/strings';
import {excludedLookingForOptions} from '@/stores/profile/dictionaries';
import {MAX_INTERESTS_COUNT, type QuizAnswer, QuizQuestionIds} from '@/stores/quiz/quizState';

type Question = {questionId?: string; isMultipleAnswers?: boolean; answers: ServerAnswer[]};

/** Stands for all the others; only the screen knows it. */
const EVERYONE = 'everyone';

const isLookingFor = ({questionId}: Question) => questionId === QuizQuestionIds.LookingForQuestion;

export const optionsOf = (question: Question, isWhiteListing: boolean): ServerAnswer[] => {
  if (!isLookingFor(question)) {
    return question.answers;
  }
  const offered = question.answers.filter(
    ({id}) => !isWhiteListing || !excludedLookingForOptions.includes(id),
  );
  return [{id: EVERYONE, text: strings.anyone}, ...offered];
};

/** A copy: the questions outlive the member, so nothing of theirs may get into them. */
export const withOwnInterests = <Asked extends Question>(
  question: Asked,
  interests: readonly string[],
  texts: Record<string, string>,
): Asked => {
  const offered = new Set(idsOf(question.answers));
  const own = [...new Set(interests)].filter(id => !offered.has(id));
  return {
    ...question,
    answers: [...question.answers, ...own.map(id => ({id, text: texts[id] ?? id}))],
  };
};

const idsOf = (options: ServerAnswer[]) => options.map(({id}) => id);

/** What the member answered the last time. */
export const initialSelection = (
  question: Question,
  options: ServerAnswer[],
  storedAnswers: Record<string, QuizAnswer>,
) => {
  const stored = [storedAnswers[question.questionId ?? ''] ?? []].flat().filter(Boolean);
  const isEveryone = isLookingFor(question) && stored.length === options.length - 1;
  return isEveryone && stored.length > 0 ? [...stored, EVERYONE] : stored;
};

const withLookingFor = (options: ServerAnswer[], selected: string[], id: string) => {
  const isSelected = selected.includes(id);
  if (id === EVERYONE) {
    return isSelected ? [] : idsOf(options);
  }
  if (isSelected) {
    return selected.filter(other => other !== id && other !== EVERYONE);
  }
  // All but "everyone" and this one are selected already.
  return selected.length === options.length - 2 ? idsOf(options) : [...selected, id];
};

/** The selection after a tap on an option. */
export const toggled = (
  question: Question,
  options: ServerAnswer[],
  selected: string[],
  id: string,
) => {
  if (!question.isMultipleAnswers) {
    return [id];
  }
  if (isLookingFor(question)) {
    return withLookingFor(options, selected, id);
  }
  if (selected.includes(id)) {
    return selected.filter(other => other !== id);
  }
  const isFull =
    question.questionId === QuizQuestionIds.InterestsQuestion &&
    selected.length >= MAX_INTERESTS_COUNT;
  return isFull ? selected : [...selected, id];
};

export const answerOf = ({isMultipleAnswers}: Question, selected: string[]) =>
  isMultipleAnswers ? [...new Set(selected)].filter(id => id !== EVERYONE) : selected[0];
