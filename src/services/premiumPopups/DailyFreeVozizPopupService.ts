import {filter, map, type Subscription, switchMap} from 'rxjs';
import {UserTagType} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {ApplicationSession} from '../applicationSession/ApplicationSession';
import {isOnFeed$} from '../popups/isOnFeed';
import {PopupProvider} from '../popups/PopupProvider';
import {popup} from '../popups/popup';
import {whenAll} from '../popups/whenAll';
import {isLetIn$} from '../verification/letIn';
import {isEarlierToday, loadDisplayTime} from './dailyVozizDisplay';

const showDailyFreeVoziz = popup('DailyFreeVoziz');

/** Tells a subscriber of the day's free Voziz, once a day. The server books them by itself. */
export class DailyFreeVozizPopupService {
  static readonly shared = singleton(() => new DailyFreeVozizPopupService());

  start(subscription: Subscription) {
    const {selectors} = context.user.tags;
    let requestTime: string | undefined;
    // Only when a visit first reaches the feed: who buys premium later has enough to read.
    const arrival$ = whenAll([
      selectors.tags$.pipe(map(tags => tags.includes(UserTagType.OnboardingComplete))),
      isLetIn$,
      isOnFeed$,
    ]);
    const due$ = ApplicationSession.shared().numberOfVisits.pipe(
      switchMap(() => arrival$),
      filter(() => selectors.tags.includes(UserTagType.Subscription)),
      switchMap(loadDisplayTime),
      filter(displayTime => !isEarlierToday(displayTime) && !isEarlierToday(requestTime)),
    );
    subscription.add(
      safeSubscribe(due$, () => {
        requestTime = new Date().toUTCString();
        PopupProvider.showPopup(showDailyFreeVoziz);
      }),
    );
  }
}
