import {useEffect, useState} from 'react';
import {
  combineLatest,
  distinctUntilChanged,
  exhaustMap,
  filter,
  map,
  of,
  switchMap,
  timer,
} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {NetworkAlert} from './NetworkAlert';

/** Long enough for the first repeat of the request to be answered. */
const PATIENCE = 3000;

const isAlertDue$ = () => {
  const {tags$, tagsLoadState$} = context.user.tags.selectors;
  const lastingFailures$ = tagsLoadState$.pipe(
    filter(loadState => loadState === LoadState.Rejected),
    exhaustMap(() => timer(PATIENCE)),
    map(() => true),
  );
  return combineLatest([context.identity.selectors.userId$, tags$]).pipe(
    map(([memberId, tags]) => Boolean(memberId) && tags.length === 0),
    distinctUntilChanged(),
    switchMap(isWaiting => (isWaiting ? lastingFailures$ : of(false))),
  );
};

/** Without tags nobody gets past the loading screen, so a member who waits there is told. */
export const TagsAlert = () => {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const subscription = safeSubscribe(isAlertDue$(), setShown);
    return () => subscription.unsubscribe();
  }, []);
  if (!isShown) {
    return null;
  }
  const close = () => {
    setShown(false);
    context.user.tags.actions.fetchUserTags();
  };
  return <NetworkAlert onClose={close} />;
};
