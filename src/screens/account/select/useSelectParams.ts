/*
 * Joins a field's question, its stored value and the member's taps into what the select editor
 * needs. The stored value comes from the current user, with preferences still being saved laid
 * over it, and is converted by the functions in `choices`. Taps stay local until `updateUser`
 * saves them.
 */
import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {UserPreferences} from '@/api/enumerations';
import {useCurrentUser, useIsWhiteListing} from '@/hooks/member';
import {useSelector} from '@/hooks/useSelector';
import {withOwnInterests} from '@/screens/questionnaire/questions/selection';
import {context} from '@/stores/context';
import {preferencesOnTheWay, saveInterests, savePreferences} from '../edit/saveProfile';
import {UserPreferencesToQuizQuestions, UserProfileOptions} from '../profileOptions';
import {afterToggle, choicesOf, preferenceChange, storedSelection} from './choices';

/** The options of one field, and the choice among them in the order in which it was made. */
export const useSelectParams = (type: string) => {
  const {preferences: answered, interests} = useCurrentUser();
  const preferences = preferencesOnTheWay.useOver(answered);
  const interestTexts = useSelector(context.constants.selectors, 'interestsDict');
  const asked = useSelector(context.quiz.selectors, 'questions').find(
    ({id}) => id === UserPreferencesToQuizQuestions[type],
  );

  const isInterests = type === UserProfileOptions.Interests;
  const isWhiteListing = useIsWhiteListing() && type === UserPreferences.LookingFor;
  // `answers` comes before the spread as a fallback for a question that is not found. `questionId`
  // comes after it, so changes are saved under the field's own name.
  const offered = {answers: [], ...asked, questionId: type, isWhiteListing};
  const question = isInterests
    ? withOwnInterests(offered, interests ?? [], interestTexts)
    : offered;
  const options = choicesOf(question);
  const stored = storedSelection(
    question,
    isInterests ? interests : preferences[type as UserPreferences],
  );

  // Undefined until the first tap; until then the selection follows the stored value, even when a
  // refused save takes it back.
  const [chosen, setChosen] = useState<string[]>();
  const selected = chosen ?? stored;

  return {
    options,
    selected,
    isMultiple: question.isMultipleAnswers ?? false,
    hasValueChanged: !isEqual(selected, stored),
    // The updater form lets a second tap before the next render build on the first.
    handleToggle: (id: string) => setChosen(ids => afterToggle(question, ids ?? stored, id)),
    updateUser: () =>
      isInterests
        ? saveInterests(selected.filter(id => options.some(option => option.id === id)))
        : savePreferences(preferenceChange(question, selected)),
  };
};
