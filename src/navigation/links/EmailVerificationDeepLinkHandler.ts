import {filter, first, map, type Subscription, switchMap} from 'rxjs';
import {singleton} from '@/core/singleton';
import {compactMap, safeSubscribe} from '@/core/streams';
import {context} from '@/stores/context';
import {emailConfirmationToken} from './fragment';
import {UrlWatcher} from './UrlWatcher';

/** Confirms the member's e-mail address with the link from the mail, once somebody is signed in. */
export class EmailVerificationDeepLinkHandler {
  static readonly shared = singleton(() => new EmailVerificationDeepLinkHandler());

  start(subscription: Subscription) {
    const token$ = UrlWatcher.shared().url.pipe(
      compactMap(emailConfirmationToken),
      filter(Boolean),
      switchMap(token =>
        context.identity.selectors.userId$.pipe(
          first(Boolean),
          map(() => token),
        ),
      ),
    );
    subscription.add(
      safeSubscribe(token$, token => context.emailAddresses.actions.verifyEmail(token)),
    );
  }
}
