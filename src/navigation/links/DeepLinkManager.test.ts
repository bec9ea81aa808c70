/*
 * Walks one system link and one push through the manager's gate with fake timers, opening the
 * conditions one after another and checking that nothing arrives early.
 */
import {Flux} from '@/core/flux';
import {AppState, appState} from '@/core/state';
import {UserVerificationCheckerService} from '@/services/verification/UserVerificationCheckerService';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {deepLinkManager, PUSH_OPENED, preloadModules} from './DeepLinkManager';

// Reports its link as soon as someone listens, so the start link is waiting before any push.
jest.mock('@/platform/links', () => ({
  links: {onOpened: (listener: (address: string) => void) => listener('orvel:///start')},
}));

test('links and pushes wait for everything that keeps the member out, then come in their order', () => {
  jest.useFakeTimers();
  const waitingList = WaitingListHandlerService.shared();
  const listener = jest.fn();

  preloadModules();
  Flux.shared().bus.emit(PUSH_OPENED, {uri: 'orvel:///likes', title: 'Anna'});
  // Without a uri it is dropped, and the final list has no entry for it.
  Flux.shared().bus.emit(PUSH_OPENED, {title: 'Nothing to open'});
  appState.setState(AppState.Authorized);
  waitingList.setNotificationState(NotificationState.ShouldNotify);
  UserVerificationCheckerService.shared().setVerificationBlocked(false);
  deepLinkManager.addDeepLinkListener(listener);
  // Only the waiting list is still undecided, and no amount of time replaces its decision.
  jest.advanceTimersByTime(10_000);
  expect(listener).not.toHaveBeenCalled();

  waitingList.setNotificationState(NotificationState.WaitingListBlocked);
  // What changes after the gate has opened changes nothing for them.
  waitingList.setNotificationState(NotificationState.Initial);
  // Each link took its listener along when the gate opened, so removing it now doesn't stop the
  // delivery.
  deepLinkManager.removeDeepLinkListener();
  // 149 and 1 add up to the manager's release delay of 150.
  jest.advanceTimersByTime(149);
  expect(listener).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(listener.mock.calls).toEqual([
    ['orvel:///start', null, 'waiting-list-blocked'],
    ['orvel:///likes', {title: 'Anna'}, 'waiting-list-blocked'],
  ]);
});
