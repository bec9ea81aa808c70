import {usePagedList} from '@/hooks/usePagedList';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';

/** The ids of the rows and how their loading stands; each row reads its own visit. */
export const useVisitorsList = () => {
  const {store, actions} = context.profileVisitors;
  const {ids, isComplete, hasFailed} = useStore(store, state => ({
    ids: state.profileVisitorsIds,
    isComplete: state.allProfileVisitorsLoaded,
    hasFailed: state.hasFailed,
  }));
  const pages = usePagedList({
    fetchPage: actions.fetchProfileVisitors,
    rowCount: ids.length,
    isComplete,
  });
  return {ids, hasFailed, ...pages};
};
