import {useEffect, useRef} from 'react';
import {filter} from 'rxjs';
import {likesReloadTrigger} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {tabBarTabPressHandler} from '@/core/utilities/tabBarTabPressHandler';
import {triggerHapticFeedback} from '@/core/utilities/triggerHapticFeedback';
import {useIsSubscriber} from '@/hooks/tags';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useOnChange} from '@/hooks/useOnChange';
import {usePagedList} from '@/hooks/usePagedList';
import {useSelector} from '@/hooks/useSelector';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {type LikesListTabs, parkedLiker} from '@/stores/likes/likesState';
import {resetCardCaches} from './resetCardCaches';

export type LikesList = ReturnType<typeof useLikesList>;

/**
 * The ids of the rows and how their loading stands; each row reads its own like. The first page is
 * asked for at the start of the application, not here.
 */
export const useLikesList = () => {
  const {store, selectors, actions} = context.likes;
  const list = useStore(store, state => ({
    likesIds: state.likesIds,
    activeTab: state.activeTab,
    isLoading: state.isLoading,
    hasFailed: state.hasFailed,
    isComplete: state.allLikesLoaded,
    parkedId: parkedLiker(state),
  }));
  const {likesIds, activeTab, isComplete} = list;
  const unreadCount = useSelector(selectors, 'unreadCount');
  const pages = usePagedList({
    fetchPage: actions.fetchLikes,
    rowCount: likesIds.length,
    isComplete,
    lingering: 600,
  });
  const isLoading = list.isLoading || pages.isReloading;

  const reload = () => {
    pages.reload();
    resetCardCaches();
  };
  const reloadFromTop = () => {
    tabBarTabPressHandler.setShouldScrollToTop(true);
    reload();
  };

  // The list reports its end again at each scroll near it; a true end is felt only once.
  const feltEnd = useRef<string>(undefined);
  const loadMore = () => {
    if (isComplete && !isLoading && feltEnd.current !== likesIds.at(-1)) {
      feltEnd.current = likesIds.at(-1);
      triggerHapticFeedback();
    }
    return pages.loadMore();
  };

  // A link or an in-app notice changes the tab too, and so does signing out.
  useOnChange(activeTab, () => context.identity.selectors.userId && reloadFromTop());

  const isSubscriber = useIsSubscriber();
  useOnChange(
    isSubscriber,
    before => before !== undefined && isSubscriber !== undefined && reload(),
  );

  const onTrigger = useEffectEvent(() => {
    likesReloadTrigger.setReloadTrigger(undefined);
    reloadFromTop();
  });
  useEffect(() => {
    const triggers = safeSubscribe(likesReloadTrigger.reloadTrigger$.pipe(filter(Boolean)), () =>
      onTrigger(),
    );
    return () => triggers.unsubscribe();
  }, []);

  return {
    likesIds,
    parkedId: list.parkedId,
    unreadCount,
    activeTab,
    isLoading,
    isEmpty: likesIds.length === 0 && !isLoading && list.parkedId === undefined,
    hasFailed: list.hasFailed && !isLoading,
    nextPage: pages.nextPage,
    reload,
    loadMore,
    changeTab: (tab: LikesListTabs) => actions.setActiveTab(tab),
  };
};
