import {memo} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {useMemberMedia} from '@/hooks/useMemberMedia';
import {useStore} from '@/hooks/useStore';
import {MemberRow, type RowMember} from '@/screens/memberRows/MemberRow';
import {visitorCards} from '@/screens/memberRows/stripCards';
import {useRelation} from '@/screens/memberRows/useRelation';
import {context} from '@/stores/context';
import {useVisitorButtons} from './useVisitorButtons';

const VisitorCard = memo((member: RowMember) => {
  const {userId} = member.user;
  const media = useMemberMedia(userId, 'visitors');
  const buttons = useVisitorButtons(member);
  return (
    <MemberRow
      variant="visitor"
      member={member}
      cards={visitorCards(media)}
      buttons={buttons}
      onDragEnd={() => Redevu.trackEvent(RedevuEvents.VisitorsCardClickNext, {Holder_id: userId})}
    />
  );
});

/** Reads one visit, so that a change of it draws no other row. */
export const VisitorRow = ({userId, rowIndex}: {userId: string; rowIndex: number}) => {
  const visit = useStore(context.profileVisitors.store, state => state.profileVisitors.get(userId));
  const relation = useRelation(userId, visit);
  const user = visit?.['user-details'];
  return user ? <VisitorCard user={user} rowIndex={rowIndex} {...relation} /> : null;
};
