import {BehaviorSubject, NEVER, Observable, of, Subscription} from 'rxjs';
import {LayoutReadyState} from '@/navigation/LayoutReadyState';
import {NavigationService} from '@/navigation/NavigationService';
import {context} from '@/stores/context';
import {PopupProvider} from './PopupProvider';

jest.mock('@/platform/activityState', () => ({
  activityStates: jest.requireActual('rxjs').of('active'),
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
  Object.defineProperty(context, 'identity', {value: {selectors: {userId$: memberId$}}});
  show();
  PopupProvider.start(session);
});
beforeEach(() => {
  opened.length = 0;
  show();
});
afterAll(() => session.unsubscribe());

test('popups wait for the signed-in application, and for one another', () => {
  const first = popup('First');
  PopupProvider.showPopup(first);
  PopupProvider.showPopup(first);
  PopupProvider.showPopup(popup('Second', of(true)));
  expect(opened).toEqual([]);

  LayoutReadyState.shared().updateNavigationState(true);
  expect(opened).toEqual(['First']);

  // The back key closes it without a report.
  show();
  jest.advanceTimersByTime(299);
  expect(opened).toEqual(['First']);
  jest.advanceTimersByTime(1);
  expect(opened).toEqual(['First', 'Second']);
});

test('a popup that reports while it opens is over when its route has left the top', () => {
  jest.advanceTimersByTime(300);
  PopupProvider.showPopup(popup('Early', of(true)));
  PopupProvider.showPopup(popup('Next', of(true)));
  jest.advanceTimersByTime(5000);
  expect(opened).toEqual(['Early']);
  show('Early', 'Chat');
  jest.advanceTimersByTime(300);
  expect(opened).toEqual(['Early', 'Next']);
});

test('one that opens nothing, is not wanted any more or was for another member holds nobody up', () => {
  jest.advanceTimersByTime(300);
  PopupProvider.showPopup(NEVER);
  PopupProvider.showPopup(popup('Unwanted'), () => false);
  PopupProvider.showPopup(popup('Wanted'), () => true);
  PopupProvider.showPopup(popup('Left behind'));
  jest.advanceTimersByTime(2300);
  expect(opened).toEqual(['Wanted']);

  memberId$.next('2');
  show();
  jest.advanceTimersByTime(5000);
  expect(opened).toEqual(['Wanted']);
});
