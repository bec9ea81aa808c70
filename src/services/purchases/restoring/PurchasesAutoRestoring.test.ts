import {BehaviorSubject, Subject, Subscription} from 'rxjs';
import {PurchasesAutoRestoring} from './PurchasesAutoRestoring';

const mockFocus = new BehaviorSubject('focused');
const mockSwitch = new BehaviorSubject(false);
const mockRuns: Subject<never>[] = [];
const mockRestore = () => mockRuns[mockRuns.push(new Subject<never>()) - 1];

jest.mock('@/hooks/ApplicationFocus', () => ({
  ApplicationFocus: {shared: () => ({focusState: mockFocus})},
}));
jest.mock('@/core/config/Config', () => ({
  Config: {shared: () => ({purchasesAutoRestoringEnabled: mockSwitch})},
}));
jest.mock('./PurchasesRestoring', () => ({
  PurchasesRestoring: {shared: () => ({restorePayments: mockRestore})},
}));

const runsAfter = (...states: string[]) => {
  for (const state of states) {
    mockFocus.next(state);
  }
  return mockRuns.length;
};

test('while it is on, it restores at once and at each return, also after a failure', () => {
  PurchasesAutoRestoring.shared('9').start(new Subscription());
  expect(runsAfter('gone', 'focused')).toBe(0);
  mockSwitch.next(true);
  expect(runsAfter('unfocused', 'focused')).toBe(1);

  mockRuns[0]?.error(new Error('refused'));
  expect(runsAfter('unfocused', 'gone', 'unfocused', 'focused')).toBe(2);

  mockSwitch.next(false);
  expect(mockRuns[1]?.observed).toBe(false);
});
