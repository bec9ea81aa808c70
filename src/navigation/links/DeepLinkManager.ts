import {BehaviorSubject, combineLatest, delay, first, map} from 'rxjs';
import {Flux} from '@/core/flux/Flux';
import {singleton} from '@/core/singleton';
import {AppState, appState} from '@/core/state/appState';
import {safeSubscribe} from '@/core/streams';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {UrlWatcher} from './UrlWatcher';

type LinkParams = Record<string, unknown> | null;

/** Gets a link, what came with it, and whether the member is let in or held by the waiting list. */
export type DeepLinkListener = (
  uri: string,
  params: LinkParams,
  notificationState: NotificationState,
) => void;

export const PUSH_OPENED = 'push-notification.opened';

/** The screens that the gate lets appear draw first. */
const RELEASE_DELAY = 150;

const DECIDED: string[] = [NotificationState.NoNeedToNotify, NotificationState.WaitingListBlocked];

/**
 * Takes in the links that open a screen of the signed-in application, from the system and from
 * pushes. Each waits, as long as it takes, until the member may see its screen.
 */
export class DeepLinkManager {
  private readonly listener = new BehaviorSubject<DeepLinkListener | null>(null);
  readonly deepLinkListener$ = this.listener.asObservable();

  constructor() {
    Flux.shared().bus.addListener(PUSH_OPENED, this.onPushNotificationOpened);
    UrlWatcher.shared().url.subscribe(this.onLink);
  }

  addDeepLinkListener(listener: DeepLinkListener) {
    this.listener.next(listener);
  }

  removeDeepLinkListener() {
    this.listener.next(null);
  }

  onLink = (event?: string | {url?: string}) => {
    const link = typeof event === 'string' ? event : event?.url;
    if (link) {
      this.handleDeepLink(link, null);
    }
  };

  onPushNotificationOpened = (data?: {uri?: string; [field: string]: unknown}) => {
    if (data?.uri) {
      const {uri, ...params} = data;
      this.handleDeepLink(uri, params);
    }
  };

  handleDeepLink(uri: string, params: LinkParams) {
    const released$ = combineLatest([
      appState.state$,
      this.listener,
      UserVerificationCheckerService.shared().verificationBlocked$,
      WaitingListHandlerService.shared().shouldNotifyUser$,
    ]).pipe(
      first(
        ([state, listener, isVerificationBlocked, notificationState]) =>
          state === AppState.Authorized &&
          listener !== null &&
          !isVerificationBlocked &&
          DECIDED.includes(notificationState),
      ),
      map(
        ([, listener, , notificationState]) =>
          () =>
            listener?.(uri, params, notificationState),
      ),
      delay(RELEASE_DELAY),
    );
    safeSubscribe(released$, deliver => deliver());
  }
}

const shared = singleton(() => new DeepLinkManager());

/** The one manager, made at its first use. */
export const deepLinkManager = {
  handleDeepLink: (uri: string, params: LinkParams = null) => shared().handleDeepLink(uri, params),
  addDeepLinkListener: (listener: DeepLinkListener) => shared().addDeepLinkListener(listener),
  removeDeepLinkListener: () => shared().removeDeepLinkListener(),
};

/** The start calls it first of all, so that no link or push comes too early. */
export const preloadModules = () => {
  shared();
};
