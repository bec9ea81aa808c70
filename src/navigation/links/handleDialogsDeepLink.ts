import {combineLatest, delay, first} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {untilMemberLeaves} from '@/core/flux';
import {AppState, appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {isLetIn$} from '@/services/verification/letIn';
import {context} from '@/stores/context';
import {memberIdFrom} from './address';
import {openDialogs} from './openWhenDecided';

const OPEN_DELAY = 150;

/** Opens the chats, and one of them if it is named, once the member may write to AI companions. */
export const handleDialogsDeepLink = (id?: string) => {
  const allowed$ = combineLatest([
    appState.state$,
    isLetIn$,
    context.user.tags.selectors.tags$,
  ]).pipe(
    first(
      ([state, isLetIn, tags]) =>
        state === AppState.Authorized && isLetIn && tags.includes(UserTagType.AIAvailable),
    ),
    delay(OPEN_DELAY),
    untilMemberLeaves(),
  );
  safeSubscribe(allowed$, () => openDialogs(memberIdFrom(id)));
};
