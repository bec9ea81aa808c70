import {BehaviorSubject, combineLatest, filter, type Subscription} from 'rxjs';
import {Redevu, RedevuEvents} from '@/analytics';
import {api} from '@/api';
import {staticConfig} from '@/core/config';
import {ignoreFailure} from '@/core/guard';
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

/** Another server of ours means a trial; its clicks do not count with the members'. */
const endpoint = () => {
  const {host, retentionHost, retentionHostStage} = staticConfig.config;
  return api.server === host ? retentionHost : retentionHostStage;
};

/** Not through the application's own client: the service gets no token. */
const reportClick = (messageId: string) =>
  fetch(`${endpoint()}/messages/click`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json'},
    body: JSON.stringify({messageId}),
  }).catch(ignoreFailure);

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
        reportClick(messageId);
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
