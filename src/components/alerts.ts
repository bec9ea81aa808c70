import {showActionSheet, showAlert} from '@/platform/dialogs';
// Not through `Resources`: alerts are part of the start, and animations must not be.
import {strings} from '@/resources/strings';

type Action = () => void;

export const Blocking = {Block: 'block', Report: 'report'} as const;
export type Blocking = (typeof Blocking)[keyof typeof Blocking];

/** An alert with one button, "Close" unless it is named. */
export const showInfoAlert = (
  title: string,
  message: string,
  buttonText?: string,
  onPress?: Action,
) => showAlert(title, message, [{text: buttonText || strings.close, style: 'cancel', onPress}]);

export const showSomethingWentWrongAlert = (onPress?: Action) =>
  showInfoAlert(
    strings['something-went-wrong-alert-title'],
    strings['something-went-wrong-alert-message'],
    strings.close,
    onPress,
  );

export const showEmailVerifiedAlert = (onPress?: Action) =>
  showInfoAlert(
    strings['email-verified-alert-title'],
    strings['email-verified-alert-message'],
    strings['email-verified-alert-button'],
    onPress,
  );

export const showProfileDeletedAlert = (onPress?: Action) =>
  showInfoAlert(
    strings['profile-deleted-alert-title'],
    strings['profile-deleted-alert-message'],
    strings.close,
    onPress,
  );

export const showNotificationsOffAlert = (onPress?: Action) =>
  showInfoAlert(
    strings['notifications-off-alert-title'],
    strings['notifications-off-alert-message'],
    strings['got-it'],
    onPress,
  );

export const showClearAccountAlert = (onPress?: Action) =>
  showInfoAlert(
    strings['clear-account-alert-title'],
    strings['clear-account-alert-message'],
    strings.ok,
    onPress,
  );

/** After somebody was blocked or reported; only its button closes it. */
export const showBlockReportAlert = (kind: Blocking) => {
  const done = kind === Blocking.Report ? 'report' : 'block';
  showAlert(
    strings[`${done}-alert-success-title`],
    strings[`${done}-alert-success-message`],
    [{text: strings.close, style: 'cancel'}],
    {cancelable: false},
  );
};

/** Asks before everything is cleared. */
export const showClearAccountActionSheet = (onConfirm?: Action) =>
  showActionSheet(
    {
      title: strings['clear-account-action-sheet-title'],
      options: [strings['clear-account-action-sheet-option-1'], strings.cancel],
      destructiveIndex: 0,
      cancelIndex: 1,
    },
    index => {
      if (index === 0) {
        onConfirm?.();
      }
    },
  );
