import {useEffect} from 'react';
import {filter, take, tap} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {safeSubscribe} from '@/core/streams';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';

/** Whom the member likes already; fetched when nobody has done so yet. */
export const useDelayedLikes = () => {
  useEffect(() => {
    const {actions, selectors} = context.myLikes;
    const first$ = selectors.delayedLikes$.pipe(
      tap(likes => likes || actions.fetchDelayedLikes()),
      filter(Boolean),
      take(1),
    );
    const subscription = safeSubscribe(first$, ({length}) =>
      Redevu.trackEvent(RedevuEvents.VerifyPhotoWithLikesShowpage, {value: length}),
    );
    return () => subscription.unsubscribe();
  }, []);
  return useSelector(context.myLikes.selectors, 'delayedLikes');
};
