import {BehaviorSubject, type Subscription} from 'rxjs';
import {WaitListTag} from '@/api/enumerations';
import {EventsInbox} from '@/api/realtime/EventsInbox';
import {WsEventType} from '@/api/realtime/wsEventType';
import {Logger} from '@/core/logging';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';

const fetchProfileAndMedia = () => {
  context.user.profile.actions.get();
  context.user.media.actions.get();
};

const fetchAll = () => {
  fetchProfileAndMedia();
  context.user.preferences.actions.get();
};

/** Fetches the member's own profile again when the moderators have changed it. */
export class UserModerationCheckerService {
  static readonly shared = singleton(() => new UserModerationCheckerService());

  /** The member is removing the last visible photo: the server will tell, as if staff had done it. */
  readonly isManualDeleteSubject = new BehaviorSubject(false);

  setManualDelete(isManual: boolean) {
    this.isManualDeleteSubject.next(isManual);
  }

  start(subscription: Subscription) {
    const inbox = EventsInbox.shared();
    subscription.add(safeSubscribe(inbox.events(WsEventType.ModerationProfileUpdated), fetchAll));
    subscription.add(
      safeSubscribe(inbox.events(WsEventType.ModerationLastPhotoRemoved), () =>
        this.onLastPhotoRemoved(),
      ),
    );
    subscription.add(
      safeSubscribe(inbox.events(WsEventType.UserWaitListTagReplaced), ({tags}) => {
        if (tags?.[0] === WaitListTag.Approved) {
          fetchAll();
        }
      }),
    );
  }

  private onLastPhotoRemoved() {
    if (!this.isManualDeleteSubject.value) {
      Logger.shared().log({
        service: 'moderation update',
        message: 'UserModerationCheckerService',
        payload: {eventReceived: WsEventType.ModerationLastPhotoRemoved},
      });
      fetchProfileAndMedia();
    }
    this.setManualDelete(false);
  }
}
