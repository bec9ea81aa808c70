import {BehaviorSubject, type Subscription} from 'rxjs';
import {singleton} from '@/core/singleton';
import {NavigationService} from './NavigationService';

/** False until the navigator has been ready for the first time; true each time it gets ready. */
export class NavigationAvailability {
  static readonly shared = singleton(() => new NavigationAvailability());

  private readonly isReady = new BehaviorSubject(false);
  readonly isNavigationReady = this.isReady.asObservable();

  start(subscription: Subscription) {
    const onReady = () => this.isReady.next(true);
    NavigationService.addOnNavigatorReadyListener(onReady);
    subscription.add(() => NavigationService.removeOnNavigatorReadyListener(onReady));
  }
}
