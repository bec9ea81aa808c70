import {BehaviorSubject, NEVER, Observable, of, Subscription} from 'rxjs';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import {NavigationService} from '@/navigation/NavigationService';
import {SessionService} from '../session/SessionService';
import {PopupProvider} from './PopupProvider';

jest.mock('@/core/applicationState', () => ({
  applicationState$: jest.requireActual('rxjs').of('active'),
}));

const memberId$ = new BehaviorSubject<string | undefined>('1');
const session = new Subscription();
const opened: string[] = [];

const show = (...routes: string[]) =>
  NavigationService.onNavigationStateChange({
    type: 'stack',
    routes: ['Feed', ...routes].map(name => ({name})),
  });

/** A popup whose route opens at once; `report` is the rest of its stream. */
const popup = (name: string, report: Observable<unknown> = NEVER) =>
  new Observable<unknown>(subscriber => {
    opened.push(name);
    show(name);
    return report.subscribe(subscriber);
  });

beforeAll(() => {
  jest.useFakeTimers();
  jest.spyOn(SessionService, 'shared').mockReturnValue({userId: memberId$} as never);
  show();
  PopupProvider.start(session);
});
beforeEach(() => {
  opened.length = 0;
  show();
});
afterAll(() => session.unsubscribe());

test('popups wait for the signed-in application, and for one another', async () => {
  const first = popup('First');
  PopupProvider.showPopup(first);
  PopupProvider.showPopup(first);
  PopupProvider.showPopup(popup('Second', of(true)));
  expect(opened).toEqual([]);

  LayoutReadyState.shared().updateNavigationState(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(opened).toEqual(['First']);

  // The back key closes it without a report, and it may be due again at once.
  show();
  await jest.advanceTimersByTimeAsync(299);
  expect(opened).toEqual(['First']);
  PopupProvider.showPopup(first);
  await jest.advanceTimersByTimeAsync(1);
  expect(opened).toEqual(['First', 'Second']);
  show();
  await jest.advanceTimersByTimeAsync(300);
  expect(opened).toEqual(['First', 'Second', 'First']);
});

test('the welcome bonus lasts through its e-mail step, where covering it would decline it', async () => {
  await jest.advanceTimersByTimeAsync(300);
  PopupProvider.showPopup(popup('WelcomeBonusModal'));
  PopupProvider.showPopup(popup('Next', of(true)));
  await jest.advanceTimersByTimeAsync(0);
  show('DailyDropConfirmEmail');
  await jest.advanceTimersByTimeAsync(5000);
  expect(opened).toEqual(['WelcomeBonusModal']);
  show();
  await jest.advanceTimersByTimeAsync(300);
  expect(opened).toEqual(['WelcomeBonusModal', 'Next']);
});

test('the boost offer that follows premium by a moment is not covered by the next popup', async () => {
  await jest.advanceTimersByTimeAsync(300);
  PopupProvider.showPopup(popup('BuyPremium', of(true)));
  PopupProvider.showPopup(popup('Next', of(true)));
  await jest.advanceTimersByTimeAsync(0);
  show();
  setTimeout(show, 300, 'BoostProfileAfterPremiumModal');
  await jest.advanceTimersByTimeAsync(5000);
  expect(opened).toEqual(['BuyPremium']);
  show();
  await jest.advanceTimersByTimeAsync(300);
  expect(opened).toEqual(['BuyPremium', 'Next']);
});

test('a popup that reports while it opens is over when its route has left the top', async () => {
  await jest.advanceTimersByTimeAsync(300);
  PopupProvider.showPopup(popup('Early', of(true)));
  PopupProvider.showPopup(popup('Next', of(true)));
  await jest.advanceTimersByTimeAsync(5000);
  expect(opened).toEqual(['Early']);
  show('Early', 'Chat');
  await jest.advanceTimersByTimeAsync(300);
  expect(opened).toEqual(['Early', 'Next']);
});

test('one that opens nothing, is not wanted any more or was for another member holds nobody up', async () => {
  await jest.advanceTimersByTimeAsync(300);
  PopupProvider.showPopup(NEVER);
  PopupProvider.showPopup(popup('Unwanted'), () => false);
  PopupProvider.showPopup(popup('Wanted'), () => true);
  PopupProvider.showPopup(popup('Left behind'));
  await jest.advanceTimersByTimeAsync(2300);
  expect(opened).toEqual(['Wanted']);

  memberId$.next('2');
  show();
  await jest.advanceTimersByTimeAsync(5000);
  expect(opened).toEqual(['Wanted']);
});
