import {BehaviorSubject, distinctUntilChanged, map} from 'rxjs';
import {singleton} from '@/core/singleton';

/** Whether the signed-in application's screens are mounted; its stack tells. */
export class LayoutReadyState {
  static readonly shared = singleton(() => new LayoutReadyState());

  /** A stack that is built anew may be mounted before its old copy goes. */
  private readonly mounted = new BehaviorSubject(0);

  readonly navigationReady = this.mounted.pipe(
    map(count => count > 0),
    distinctUntilChanged(),
  );

  updateNavigationState(isMounted: boolean) {
    this.mounted.next(Math.max(0, this.mounted.value + (isMounted ? 1 : -1)));
  }
}
