import {reportToRetention} from '@/api/reportToRetention';
import {singleton} from '@/core/singleton';
import type {PushNotificationData} from './PushNotificationData';

/** Tells the retention service what became of its pushes. It calls one that has arrived "open". */
export class MarketingPushLogger {
  static readonly shared = singleton(() => new MarketingPushLogger());

  isMarketingPush({src}: PushNotificationData) {
    return src === 'brennick';
  }

  logReceive({id}: PushNotificationData) {
    if (id) {
      reportToRetention('open', id);
    }
  }

  logOpen({id}: PushNotificationData) {
    if (id) {
      reportToRetention('click', id);
    }
  }
}
