import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {FeedCard} from '../card/FeedCard';

/** Each card reads its own record, so that a further batch draws none of them again. */
export const MemberCard = ({id, cardIndex}: {id: string; cardIndex: number}) => {
  const user = useStore(context.feed.store, state => state.users[id]);
  return user ? <FeedCard user={user} cardIndex={cardIndex} /> : null;
};

export const SuggestedCard = () => {
  const id = useSelector(context.feed.selectors, 'suggestedUserId') ?? '';
  const user = useStore(context.users.store, state => state.users[id]);
  return user ? <FeedCard user={user} cardIndex={0} /> : null;
};
