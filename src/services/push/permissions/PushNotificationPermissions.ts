import {distinctUntilChanged, ReplaySubject} from 'rxjs';
import {singleton} from '@/core/singleton';

/** Whether the system lets the application notify. Only the checker sets it. */
export class PushNotificationPermissions {
  static readonly shared = singleton(() => new PushNotificationPermissions());

  private readonly isEnabled = new ReplaySubject<boolean>(1);
  readonly pushNotificationEnabled = this.isEnabled.pipe(distinctUntilChanged());

  set(isEnabled: boolean) {
    this.isEnabled.next(isEnabled);
  }
}
