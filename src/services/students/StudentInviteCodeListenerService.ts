import type {Subscription} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

/** Keeps the list of invited students, which the daily draw counts, up to date. */
export class StudentInviteCodeListenerService {
  static readonly shared = singleton(() => new StudentInviteCodeListenerService());

  start(subscription: Subscription) {
    const applied$ = EventsInbox.shared().events(WsEventType.StudentInviteCodeApplied);
    subscription.add(
      safeSubscribe(applied$, () => context.benefits.actions.getStudentInviteCodes()),
    );
  }
}
