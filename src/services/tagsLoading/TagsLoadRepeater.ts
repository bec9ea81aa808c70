import {concatMap, filter, merge, type Subscription, skip, take, takeWhile, timer} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {NetworkConnection} from '../networkConnection/NetworkConnection';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60000;

const backOnline$ = () => NetworkConnection.shared().online$.pipe(skip(1), filter(Boolean));

/** No screen can show before the member's tags are known, so their first load is repeated. */
export class TagsLoadRepeater {
  static readonly shared = singleton(() => new TagsLoadRepeater());

  start(subscription: Subscription) {
    const {selectors, actions} = context.user.tags;
    const repeats$ = selectors.tagsLoadState$.pipe(
      takeWhile(state => state !== LoadState.Fulfilled),
      filter(state => state === LoadState.Rejected),
      concatMap((_state, failures) =>
        merge(timer(Math.min(FIRST_PAUSE * 2 ** failures, LONGEST_PAUSE)), backOnline$()).pipe(
          take(1),
        ),
      ),
    );
    subscription.add(safeSubscribe(repeats$, () => actions.fetchUserTags({})));
  }
}
