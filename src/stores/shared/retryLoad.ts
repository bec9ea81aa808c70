import {filter, merge, type Subscription, skip, take, timer} from 'rxjs';
import type {ApiError} from '@/api';
import {Flux} from '@/core/flux';
import {NetworkConnection} from '@/services/networkConnection/NetworkConnection';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 60_000;
/** The session is over, or the member may not: asking again changes nothing. */
const FINAL = [401, 403];

/**
 * Repeats a load that the application cannot do without. After a failure `load` runs again, later
 * each time, and at once when the network returns; it ends with the member.
 */
export const retryLoad = (load: () => void) => {
  let failures = 0;
  let planned: Subscription | undefined;
  return {
    failed: ({status = 0}: ApiError) => {
      planned?.unsubscribe();
      if (FINAL.includes(status)) {
        return;
      }
      const isWanted = Flux.shared().followMember();
      const pause = Math.min(FIRST_PAUSE * 2 ** failures, LONGEST_PAUSE);
      const isBack$ = NetworkConnection.shared().online$.pipe(skip(1), filter(Boolean));
      failures += 1;
      planned = merge(timer(pause), isBack$)
        .pipe(take(1))
        .subscribe(() => isWanted() && load());
    },
    succeeded: () => {
      failures = 0;
      planned?.unsubscribe();
    },
  };
};
