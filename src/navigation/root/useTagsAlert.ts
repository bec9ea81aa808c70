/*
 * Watches the member id, the tags and their load state while the calling component is mounted, and
 * shows the network alert when a known member has no tags after a rejected load. Closing the alert
 * fetches the tags again, so another rejection can bring it back.
 */
import {useEffect} from 'react';
import {combineLatest, filter} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {showNetworkAlert} from './showNetworkAlert';

/** Without tags nobody gets past the loading screen, so a member who waits there is told. */
export const useTagsAlert = () => {
  useEffect(() => {
    const {tags$, tagsLoadState$} = context.user.tags.selectors;
    const failures$ = combineLatest([
      context.identity.selectors.userId$,
      tags$,
      tagsLoadState$,
    ]).pipe(
      filter(
        ([memberId, tags, loadState]) =>
          Boolean(memberId) && tags.length === 0 && loadState === LoadState.Rejected,
      ),
    );
    const subscription = safeSubscribe(failures$, () =>
      showNetworkAlert(() => context.user.tags.actions.fetchUserTags()),
    );
    return () => subscription.unsubscribe();
  }, []);
};
