import {useCallback} from 'react';
import {FilterLocation} from '@/api/enumerations';
import {context} from '@/stores/context';
import {useSelector} from './useSelector';

export const useLocationFilter = () => {
  const locationFilter = useSelector(context.filters.selectors, 'locationFilter');
  return {
    locationFilter,
    isCurrentLocationFilter: locationFilter === FilterLocation.Current,
    isVirtualLocationFilter: locationFilter === FilterLocation.Virtual,
  };
};

/** Tells the official channel from members. */
export const useIsOrvelChat = () => {
  const operatorId = useSelector(context.orvelChat.selectors, 'operatorId');
  const isOrvelChat = useCallback((id: string) => id === operatorId, [operatorId]);
  return {isOrvelChat};
};
