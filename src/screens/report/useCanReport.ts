import {DisplayPlace} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useCurrentUserId} from '@/hooks/member';
import {useIsAiBotFlow} from '@/hooks/tags';

type Options = {place?: DisplayPlace; isAllowedInAiFlow?: boolean};

/** Whether this member's profile gets a report control. */
export const useCanReport = (userId: string, {place, isAllowedInAiFlow = false}: Options) => {
  const isSelf = useCurrentUserId() === userId;
  const isWaiting = useIsWaitingListBlocked();
  const isKeptOut = useIsAiBotFlow() && !isAllowedInAiFlow;
  return !isSelf && !isWaiting && !isKeptOut && place !== DisplayPlace.WantToMeet;
};
