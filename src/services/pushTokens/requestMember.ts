import {combineLatest, defer, first, map} from 'rxjs';
import {context} from '@/stores/context';

/** One value, as soon as there is a member or the demo account that stands in for one. */
export const requestMember$ = defer(() => {
  const {userId$, demoUserId$} = context.identity.selectors;
  return combineLatest([userId$, demoUserId$]).pipe(
    map(([userId, demoUserId]) => userId || demoUserId),
    first(Boolean),
  );
});
