import {BehaviorSubject} from 'rxjs';
import {singleton} from '@/core/singleton';

/** Whether the signed-in application's screens are mounted; its stack tells. */
export class LayoutReadyState {
  static readonly shared = singleton(() => new LayoutReadyState());

  private readonly isReady = new BehaviorSubject(false);
  readonly navigationReady = this.isReady.asObservable();

  updateNavigationState(isReady: boolean) {
    this.isReady.next(isReady);
  }
}
