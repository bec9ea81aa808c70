import {showActionSheet, showAlert} from '@/platform/dialogs';
import {
  showBlockReportAlert,
  showClearAccountActionSheet,
  showInfoAlert,
  showNotificationsOffAlert,
} from './alerts';

jest.mock('@/platform/dialogs');

const alert = () => {
  const [title, , buttons, options] = jest.mocked(showAlert).mock.lastCall ?? [];
  return {title, button: buttons?.[0]?.text, press: buttons?.[0]?.onPress, options};
};
const chooseFromSheet = (index: number) => jest.mocked(showActionSheet).mock.lastCall?.[1](index);

beforeEach(() => jest.clearAllMocks());

test('a notice has one button, "Close" unless it is named', () => {
  showInfoAlert('Title', 'Message', '');
  expect(alert()).toMatchObject({title: 'Title', button: 'Close', options: undefined});
  showNotificationsOffAlert();
  expect(alert()).toMatchObject({title: 'Notifications? Off.', button: 'Got It'});
});

test.each([
  {kind: 'report', title: 'Thank you!'},
  {kind: 'block', title: 'Done!'},
] as const)('after a $kind only the button closes the notice', ({kind, title}) => {
  showBlockReportAlert(kind);
  expect(alert()).toMatchObject({title, button: 'Close', options: {cancelable: false}});
});

test('clearing the account: confirmed, told, then what follows', () => {
  const steps: string[] = [];
  jest.mocked(showAlert).mockImplementation(title => void steps.push(title));
  showClearAccountActionSheet(
    () => steps.push('clear'),
    () => steps.push('follow'),
  );
  chooseFromSheet(1);
  expect(steps).toEqual([]);
  chooseFromSheet(0);
  alert().press?.();
  expect(steps).toEqual(['clear', 'Clear Account', 'follow']);
});
