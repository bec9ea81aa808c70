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

test('only the first choice clears the account', () => {
  const clear = jest.fn();
  showClearAccountActionSheet(clear);
  chooseFromSheet(1);
  expect(clear).not.toHaveBeenCalled();
  chooseFromSheet(0);
  expect(clear).toHaveBeenCalledTimes(1);
});
