import {BehaviorSubject, distinctUntilChanged} from 'rxjs';
import {singleton} from '@/core/singleton';

/** The name under which pushes reach this device; null until the system has given one. */
export class PushNotificationsToken {
  static readonly shared = singleton(() => new PushNotificationsToken());

  private readonly token = new BehaviorSubject<string | null>(null);
  readonly registeredToken = this.token.pipe(distinctUntilChanged());

  set(kind: string, token: string) {
    if (kind === 'push') {
      this.token.next(token);
    }
  }
}

/** The same for live activities; only iPhones have it. */
export class LiveActivityPushNotificationsToken {
  static readonly shared = singleton(() => new LiveActivityPushNotificationsToken());

  private readonly token = new BehaviorSubject<string | null>(null);
  readonly registeredToken = this.token.pipe(distinctUntilChanged());

  set(token: string) {
    this.token.next(token);
  }
}
