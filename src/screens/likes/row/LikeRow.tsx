/*
 * Turns a user id into a row: it picks that member's like from the store and draws either the undo
 * card or the full strip of cards. The relation is worked out from the same like and spread into
 * the card's props.
 */
import {useStore} from '@/hooks/useStore';
import {useRelation} from '@/screens/memberRows/useRelation';
import {context} from '@/stores/context';
import {parkedLiker} from '@/stores/likes/likesState';
import {DeletedLikeCard} from './DeletedLikeCard';
import {LikeUserCard} from './LikeUserCard';

/** Reads one like, so that a change of it draws no other row. */
export const LikeRow = ({userId, rowIndex}: {userId: string; rowIndex: number}) => {
  const {like, isParked} = useStore(context.likes.store, state => ({
    like: state.likes.get(userId),
    isParked: parkedLiker(state) === userId,
  }));
  const relation = useRelation(userId, like);
  const user = like?.['user-details'];
  // An id can be in the list without a like or user details in the store; its row then stays
  // empty. The check follows the hooks, which have to run on each render.
  if (!user) {
    return null;
  }
  return isParked ? (
    <DeletedLikeCard user={user} />
  ) : (
    <LikeUserCard
      user={user}
      rowIndex={rowIndex}
      messageText={like.payload?.meta?.['message-text']}
      {...relation}
    />
  );
};
