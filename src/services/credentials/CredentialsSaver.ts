import {defer, distinctUntilChanged, map, type Subscription, switchMap} from 'rxjs';
import {singleton} from '@/core/singleton';
import {catchErrorJustLog, unwrap} from '@/core/streams';
import {context} from '@/stores/context';
import {CredentialsStorage} from './CredentialsStorage';

/** Keeps every new session token, wherever it came from, for the next start. */
export class CredentialsSaver {
  static readonly shared = singleton(() => new CredentialsSaver());

  start(subscription: Subscription) {
    subscription.add(
      defer(() => context.identity.store.rxState())
        .pipe(
          map(({token}) => token),
          unwrap(),
          distinctUntilChanged(),
          switchMap(token => CredentialsStorage.shared().setToken(token).pipe(catchErrorJustLog())),
        )
        .subscribe(),
    );
  }
}
