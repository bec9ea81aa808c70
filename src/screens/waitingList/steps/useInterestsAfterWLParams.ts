/*
 * Gathers what the interests step after a decline shows and saves. The stored interests count as
 * the selection until the first accepted toggle; from then on the local choice does, and
 * updateUser writes it back only if it differs.
 */
import isEqual from 'fast-deep-equal';
import {useState} from 'react';
import {finished} from '@/core/flux';
import {useAreInterestsLoaded} from '@/hooks/loaded';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {useQuestionParams} from '@/screens/questionnaire/flow/questions';
import {forgetReplacedAnswers} from '@/screens/questionnaire/flow/unsavedAnswers';
import {toggled, withOwnInterests} from '@/screens/questionnaire/questions/selection';
import {context} from '@/stores/context';

/**
 * One shared array, because a fresh [] in each render would be a new reference each time.
 */
const NONE: string[] = [];

/** The questionnaire's interests and the member's own, of which he keeps at least one. */
export const useInterestsAfterWLParams = () => {
  const question = useQuestionParams('InterestsQuestion');
  const dictionary = useSelector(context.constants.selectors, 'interestsDict');
  const {store, actions} = context.user.interests;
  const own = useStore(store, state => state.interests) ?? NONE;
  const [chosen, setChosen] = useState<string[]>();
  const selected = chosen ?? own;

  const options = withOwnInterests(question, own, dictionary).answers;

  // A toggle that would leave nothing selected is ignored, so ['a'] stays ['a'] when 'a' is
  // tapped.
  const handleToggle = (id: string) => {
    const next = toggled({...question, isMultipleAnswers: true}, options, selected, id);
    if (next.length > 0) {
      setChosen(next);
    }
  };
  const updateUser = async () => {
    if (!isEqual(selected, own)) {
      // Ids without an option are left out: selected ['a', 'b'] with only 'b' among the options
      // sends ['b'].
      const interests = selected.filter(id => options.some(option => option.id === id));
      await finished(done => actions.update({interests}, done));
      forgetReplacedAnswers('interests', {interests});
    }
  };
  // After a restart the member's interests may come later than the screen.
  return {isLoaded: useAreInterestsLoaded(), options, selected, handleToggle, updateUser};
};
