import {useEffect} from 'react';
import {feedTopRequest} from '@/core/utilities/tabBarTabPressHandler';
import {useSelector} from '@/hooks/useSelector';
import {useUser} from '@/hooks/useUser';
import {context} from '@/stores/context';

/** Whether a link's member has a card. It stands first, and the list goes there once. */
export const useHasSuggestion = () => {
  const {user} = useUser(useSelector(context.feed.selectors, 'suggestedUserId') ?? '');
  useEffect(() => {
    if (user.id) {
      feedTopRequest.setShouldScrollToTop(true);
    }
  }, [user.id]);
  return Boolean(user.id);
};
