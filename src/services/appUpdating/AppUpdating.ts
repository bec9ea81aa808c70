import {combineLatest, delay, EMPTY, map, type Subscription, shareReplay, switchMap} from 'rxjs';
import {Config} from '@/core/config/Config';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {timeInterval} from '@/core/timeInterval';
import {showAppUpdating} from './showAppUpdating';
import {isLater, isVersion} from './versions';

const SHOW_DELAY = 5 * timeInterval.second;

type Decision = {necessary: boolean; isCritical: boolean};

/** Texts that are no versions are what the configuration holds until the server names some. */
const decide = ([own, actual, critical]: unknown[]): Decision => {
  if (!isVersion(own) || !isVersion(actual) || !isVersion(critical)) {
    return {necessary: false, isCritical: false};
  }
  const isCritical = isLater(critical, own);
  return {necessary: isCritical || isLater(actual, own), isCritical};
};

/** Asks for an update when there is a newer version, and insists when this one must not be used. */
export class AppUpdating {
  static readonly shared = singleton(() => new AppUpdating());

  readonly isNecessaryToShow = combineLatest([
    Config.shared().currentVersion,
    Config.shared().actualVersion,
    Config.shared().criticalVersion,
  ]).pipe(map(decide), shareReplay({bufferSize: 1, refCount: true}));

  start(subscription: Subscription) {
    const shown$ = this.isNecessaryToShow.pipe(
      delay(SHOW_DELAY),
      switchMap(({necessary, isCritical}) => (necessary ? showAppUpdating(!isCritical) : EMPTY)),
    );
    subscription.add(safeSubscribe(shown$));
  }
}
