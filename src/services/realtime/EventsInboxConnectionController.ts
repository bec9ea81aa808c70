/*
 * Opens and closes the events inbox as the application's focus changes. It first waits until the
 * navigation is ready, once, and then follows the focus. Any state but 'gone' counts as open, and
 * a move between two such states makes no second call.
 */
import {distinctUntilChanged, first, map, type Subscription, switchMap} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {singleton} from '@/core/singleton';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';

/** Closes the realtime channel while the application is in the background. */
export class EventsInboxConnectionController {
  static readonly shared = singleton(() => new EventsInboxConnectionController());

  start(subscription: Subscription) {
    subscription.add(
      LayoutReadyState.shared()
        .navigationReady.pipe(
          first(Boolean),
          switchMap(() => ApplicationFocus.shared().focusState),
          map(state => state !== 'gone'),
          distinctUntilChanged(),
        )
        .subscribe(isOpen => EventsInbox.shared().controlConnection(isOpen)),
    );
  }
}
