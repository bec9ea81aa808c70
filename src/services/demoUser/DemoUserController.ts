import {
  combineLatest,
  concatMap,
  defer,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  mergeMap,
  type Subscription,
} from 'rxjs';
import {api, authorizationOf} from '@/api';
import {finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state/appState';
import {catchErrorJustLog} from '@/core/streams';
import {shareDemoUserToken} from '@/platform/demoUserToken';
import {deviceAddress} from '@/services/pushTokens/DeviceTokenController';
import {PushNotificationsToken} from '@/services/pushTokens/PushNotificationsToken';
import {context} from '@/stores/context';
import {type DemoUser, demoUserStorage} from './demoUserStorage';

const nobodyIsSignedIn = () =>
  appState.state === AppState.AuthRequired && !context.identity.selectors.userId;

const isAccepted = ({token}: DemoUser) =>
  api
    .identity(authorizationOf(token))
    .get()
    .then(
      () => true,
      () => false,
    );

const create = async (): Promise<DemoUser | undefined> => {
  const {actions, selectors} = context.identity;
  // It ends also when somebody signs in and out meanwhile: the next run waits for this one.
  const isMade = await finished(done => actions.createDemoUser(done)).then(
    () => true,
    () => false,
  );
  const {demoUserId: userId, demoUserToken: token} = selectors;
  return isMade && userId && token ? {userId, token} : undefined;
};

/**
 * Pushes go to members' devices. While nobody is signed in, an account of the device's own stands
 * in, so that it can be reached; it is deleted when a member signs in.
 */
export class DemoUserController {
  static readonly shared = singleton(() => new DemoUserController());

  start(subscription: Subscription) {
    const {userId$, demoUserId$} = context.identity.selectors;
    const pushToken$ = PushNotificationsToken.shared().registeredToken;
    const signedOut$ = combineLatest([appState.state$.pipe(distinctUntilChanged()), pushToken$]);

    // One run at a time: two would leave an account behind that nobody deletes.
    subscription.add(
      signedOut$
        .pipe(
          filter(([state, pushToken]) => state === AppState.AuthRequired && Boolean(pushToken)),
          concatMap(([, pushToken]) =>
            defer(() => this.provide(String(pushToken))).pipe(catchErrorJustLog()),
          ),
        )
        .subscribe(),
    );
    subscription.add(
      combineLatest([userId$, demoUserId$])
        .pipe(
          filter(ids => ids.every(Boolean)),
          mergeMap(() => defer(() => this.remove()).pipe(catchErrorJustLog())),
        )
        .subscribe(),
    );
  }

  private async provide(pushToken: string) {
    if (!nobodyIsSignedIn()) {
      return;
    }
    const stored = await demoUserStorage.read();
    const isUsable = stored && (await isAccepted(stored));
    if (isUsable) {
      const {userId, token} = stored;
      context.identity.actions.initDemoUser({demoUserId: userId, demoUserToken: token});
    }
    const demoUser = isUsable ? stored : await create();
    // A member may have signed in meanwhile. Their session stays theirs; the identity model knows of
    // the account, so it is deleted.
    if (!demoUser || !nobodyIsSignedIn()) {
      return;
    }
    api.setCredentials(demoUser.userId, demoUser.token);
    shareDemoUserToken(demoUser.token);
    api.notifications
      .addresses(demoUser.userId)
      .post(deviceAddress(pushToken))
      .catch(logFailure("Changing the demo account's push address"));
    await demoUserStorage.write(demoUser);
  }

  private async remove() {
    const {actions, selectors} = context.identity;
    const {demoUserId = '', demoUserToken = ''} = selectors;
    const pushToken = await firstValueFrom(PushNotificationsToken.shared().registeredToken);
    if (pushToken) {
      await api.notifications
        .addresses(demoUserId)
        .delete(deviceAddress(pushToken), {authorization: authorizationOf(demoUserToken)})
        .catch(logFailure("Changing the demo account's push address"));
    }
    await new Promise(resolve => actions.deleteDemoUser(resolve));
    shareDemoUserToken(null);
    await demoUserStorage.remove();
  }
}
