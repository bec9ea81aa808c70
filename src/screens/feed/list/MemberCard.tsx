import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {FeedCard} from '../card/FeedCard';
import {type FeedRow, SUGGESTED} from './feedRows';

type MemberCardProps = {row: FeedRow; cardIndex: number; onPhotoLoadEnd?: () => void};

/** Each card reads its own record, so that a further batch draws none of them again. */
export const MemberCard = ({row, ...props}: MemberCardProps) => {
  const {found, suggestedId} = useStore(context.feed.store, state => ({
    found: state.users[row],
    suggestedId: row === SUGGESTED ? state.suggestedUserId : undefined,
  }));
  const suggested = useStore(context.users.store, state => state.users[suggestedId ?? '']);
  const user = found ?? suggested;
  return user ? <FeedCard user={user} {...props} /> : null;
};
