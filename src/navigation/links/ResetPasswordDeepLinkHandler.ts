import {delay, filter, first, map, type Subscription, switchMap} from 'rxjs';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state';
import {compactMap, safeSubscribe} from '@/core/streams';
import {NavigationService} from '../NavigationService';
import {AuthRoutes} from '../routes';
import {passwordResetToken} from './fragment';
import {UrlWatcher} from './UrlWatcher';

const OPEN_DELAY = 300;

/** Opens the screen for a new password, after the sign-out if somebody is signed in. */
export class ResetPasswordDeepLinkHandler {
  static readonly shared = singleton(() => new ResetPasswordDeepLinkHandler());

  start(subscription: Subscription) {
    const signedOut$ = appState.state$.pipe(first(state => state === AppState.AuthRequired));
    const token$ = UrlWatcher.shared().url.pipe(
      compactMap(passwordResetToken),
      filter(Boolean),
      switchMap(token =>
        signedOut$.pipe(
          delay(OPEN_DELAY),
          map(() => token),
        ),
      ),
    );
    subscription.add(
      safeSubscribe(token$, token => NavigationService.navigate(AuthRoutes.ResetPassword, {token})),
    );
  }
}
