import {type Observable, Subscription} from 'rxjs';
import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {PopupProvider} from '../popups/PopupProvider';
import {UserVerificationCheckerService} from '../verification/UserVerificationCheckerService';
import {NotificationState} from '../waitingList/notificationState';
import {WaitingListHandlerService} from '../waitingList/WaitingListHandlerService';
import {FreeVozizPremiumPopupService} from './FreeVozizPremiumPopupService';

const standIn = startStandIn();
const service = FreeVozizPremiumPopupService.shared();
const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
jest.spyOn(PopupProvider, 'showPopup').mockImplementation(show => {
  (show as () => Observable<unknown>)().subscribe();
});
let subscription: Subscription;

const told = () =>
  navigate.mock.calls.map(([, params]) => ({...(params as object), onComplete: undefined}));
const history = () => context.benefits.selectors.benefitsHistory;
const grant = (payload: object) => realtimeEvents.emit(WsEventType.BenefitsGranted, payload);

/** The history has come, and the waiting list has not given its permission yet. */
const startWith = async (gift: {days?: number; voziz?: number}) => {
  signIn(standIn.server, standIn.server.control.member({gift}));
  WaitingListHandlerService.shared().setNotificationState(NotificationState.NoNeedToNotify);
  UserVerificationCheckerService.shared().setVerificationBlocked(false);
  service.setCanDisplay(false);
  context.benefits.actions.reset();
  subscription = new Subscription();
  service.start(subscription);
  await until(() => history() !== null);
};

afterEach(() => {
  subscription.unsubscribe();
  navigate.mockClear();
});

test('the event of a grant that the history has told says nothing; a later grant does', async () => {
  await startWith({days: 7, voziz: 50});
  expect(told()).toEqual([]);
  service.setCanDisplay(true);
  grant({voziz: 50});
  expect(told()).toEqual([{premiumDays: 7}, {voziz: 50}]);

  await until(() => history() === null);
  grant({subscription: '7.00:00:00'});
  grant({subscription: '7.00:00:00'});
  expect(told().slice(2)).toEqual([{premiumDays: 7}, {premiumDays: 7}]);
});

test('an event needs no permission, and the history adds only what it has not told', async () => {
  await startWith({days: 1, voziz: 80});
  grant({subscription: '1.00:00:00', voziz: 50});
  service.setCanDisplay(true);
  expect(told()).toEqual([{premiumDays: 1}, {voziz: 50}, {voziz: 30}]);
});

test('a subscription that is no text is not announced, and clears the history', async () => {
  await startWith({});
  grant({subscription: 7});
  await until(() => history() === null);
  expect(told()).toEqual([]);
});
