import {Flux} from '@/core/flux/Flux';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {PUSH_OPENED} from '@/navigation/links/DeepLinkManager';
import {requestMember$} from '@/services/pushTokens/requestMember';
import {MarketingPushLogger} from './MarketingPushLogger';
import {NotificationsEventsLog} from './NotificationsEventsLog';
import type {PushNotificationData} from './PushNotificationData';

/** What follows a push in the tray. Its reports wait until there is somebody whose they are. */
export class PushNotificationActions {
  static readonly shared = singleton(() => new PushNotificationActions());

  private readonly marketing = MarketingPushLogger.shared();

  receive(data: PushNotificationData) {
    safeSubscribe(requestMember$, () => {
      if (this.marketing.isMarketingPush(data)) {
        this.marketing.logReceive(data);
      }
      NotificationsEventsLog.shared().logNotificationReceived(data);
    });
  }

  open(data: PushNotificationData) {
    Flux.shared().bus.emit(PUSH_OPENED, {...data});
    safeSubscribe(requestMember$, () => {
      if (this.marketing.isMarketingPush(data)) {
        this.marketing.logOpen(data);
      }
      NotificationsEventsLog.shared().logNotificationOpened(data);
    });
  }
}
