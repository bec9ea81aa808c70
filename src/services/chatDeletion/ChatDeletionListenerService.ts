import {filter, map, type Subscription, withLatestFrom} from 'rxjs';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {MessagesReader} from '@/services/messagesReader/MessagesReader';
import {otherInDialog} from '@/stores/shared/otherMember';

/** Leads out of the open chat when all its messages have been deleted, by either member. */
export class ChatDeletionListenerService {
  static readonly shared = singleton(() => new ChatDeletionListenerService());

  start(subscription: Subscription) {
    const openChatDeleted$ = EventsInbox.shared()
      .events(WsEventType.MessagesRemoved)
      .pipe(
        filter(removal => Boolean(removal['delete-all'])),
        map(removal => otherInDialog(removal['sender-id'], removal['recipient-id'])),
        withLatestFrom(MessagesReader.shared().openedChatAttendee$),
        filter(([userId, attendee]) => userId === attendee),
      );
    subscription.add(
      safeSubscribe(openChatDeleted$, () => NavigationService.navigate('ContactsTab', {})),
    );
  }
}
