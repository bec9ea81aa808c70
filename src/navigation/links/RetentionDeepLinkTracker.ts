import {BehaviorSubject, combineLatest, filter, type Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {reportToRetention} from '@/api/reportToRetention';
import {singleton} from '@/core/singleton';
import {compactMap, safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {parseAddress} from './address';
import {valueInFragment} from './fragment';
import {UrlWatcher} from './UrlWatcher';

const MESSAGE_ID = 'brennick-message-id';

const messageIdOf = (address: string) => {
  const {query, fragment} = parseAddress(address);
  return new URLSearchParams(query).get(MESSAGE_ID) || valueInFragment(fragment, MESSAGE_ID);
};

/** Tells which mails and pushes of the retention service brought members back. */
export class RetentionDeepLinkTracker {
  static readonly shared = singleton(() => new RetentionDeepLinkTracker());

  /** Clicked, and not in the member's analytics yet. */
  private readonly messageId = new BehaviorSubject<string | null>(null);
  readonly brennickMessageId$ = this.messageId.asObservable();

  start(subscription: Subscription) {
    const clicked$ = UrlWatcher.shared().url.pipe(compactMap(messageIdOf), filter(Boolean));
    const seen$ = combineLatest([this.messageId, context.identity.selectors.userId$]);
    subscription.add(
      safeSubscribe(clicked$, messageId => {
        this.messageId.next(messageId);
        reportToRetention('click', messageId);
      }),
    );
    subscription.add(
      safeSubscribe(seen$, ([brennickMessageId, memberId]) => {
        if (brennickMessageId && memberId) {
          Redevu.trackEvent(RedevuEvents.EmailNotificationsViews, {brennickMessageId});
          this.messageId.next(null);
        }
      }),
    );
  }
}
