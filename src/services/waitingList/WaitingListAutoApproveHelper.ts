/*
 * Turns taps into requests for automatic approval. A tap that passes the throttle opens a watch on
 * the member's tags and decline count, and a request with the current click type goes out when
 * they meet the conditions. The click type is read at sending, so it has to be set before the tap.
 */
import {combineLatest, filter, Subject, type Subscription, switchMap, throttleTime} from 'rxjs';
import {api} from '@/api';
import {ExperimentTag, UserTagType, WaitListAutoApproveType, WaitListTag} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

const PAUSE = 5000;

/** In one experiment a man who taps around while he waits may be let in at once; the server decides. */
export class WaitingListAutoApproveHelper {
  static readonly shared = singleton(() => new WaitingListAutoApproveHelper());

  private readonly taps = new Subject<void>();
  private clickType: WaitListAutoApproveType = WaitListAutoApproveType.AlmostThere;
  private hasSkippedLine = false;

  setClickType(clickType: WaitListAutoApproveType) {
    this.clickType = clickType;
  }

  triggerRequest() {
    this.taps.next();
  }

  reset() {
    this.clickType = WaitListAutoApproveType.AlmostThere;
    this.hasSkippedLine = false;
  }

  start(subscription: Subscription) {
    const {experimentTags$, tags$, waitList$} = context.user.tags.selectors;
    // The first tap passes and opens a pause of 5000 ms: of taps at 0, 2000 and 6000 ms, the
    // second is dropped.
    const chances$ = this.taps.pipe(
      throttleTime(PAUSE),
      filter(() => !this.hasSkippedLine),
      switchMap(() =>
        combineLatest([
          experimentTags$,
          tags$,
          waitList$,
          context.waitingList.selectors.declinedCount$,
        ]),
      ),
      filter(
        ([experiments, tags, waitListTag, declinedCount]) =>
          experiments.includes(ExperimentTag.E27BPostVerification) &&
          !tags.includes(UserTagType.Customer) &&
          waitListTag === WaitListTag.InProgress &&
          declinedCount === 0,
      ),
    );
    subscription.add(safeSubscribe(chances$, () => this.askForApproval()));
  }

  private askForApproval() {
    // Once a `SkipLine` request has been sent, further taps are ignored until `reset`; other click
    // types leave the flag as it is.
    this.hasSkippedLine ||= this.clickType === WaitListAutoApproveType.SkipLine;
    api
      .moderation(api.userId)
      .waitList.auto.approve.put(this.clickType)
      .catch(logFailure('Asking for approval'));
  }
}
