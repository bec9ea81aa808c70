import {useIsWaitingListBlocked} from './access';
import {useIsAccountHidden, useIsAiBotFlow} from './tags';

/** Who cannot be found by others does not appear among their visitors either. */
export const useAreVisitsRecorded = () => {
  const isBlocked = useIsWaitingListBlocked();
  const isAiBotFlow = useIsAiBotFlow();
  const isHidden = useIsAccountHidden();
  return !isBlocked && !isAiBotFlow && !isHidden;
};
